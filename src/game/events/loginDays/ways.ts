/*
 * Leads to tabs 165 and 400 of group 110.
 */
import { eventPage } from '../ways';

export default { QMLoadGiftPanel: eventPage(110, 165), NDLoadPanel: eventPage(110, 400) };
