/*
 * Opens the spending page through `eventPage`, by its number 8070.
 */
import { eventPage } from '../ways';

export default { KWArriveGiftPanel: eventPage(110, 8070) };
