/*
 * Maps two panel names to what eventPage makes of 110 and a number of their own.
 */
import { eventPage } from '../ways';

export default { BlessingCardPanel: eventPage(110, 8072), MergeSealPanel: eventPage(110, 8073) };
