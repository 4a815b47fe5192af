/*
 * Opens both ingot box pages by name, through group 110.
 */
import { eventPage } from '../ways';

export default { QMGiftPackPanel: eventPage(110, 166), NDGiftPackPanel: eventPage(110, 401) };
