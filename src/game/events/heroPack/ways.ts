/*
 * Registers the way to GeneralsGift, passing 110 and 114 to eventPage.
 */
import { eventPage } from '../ways';

export default { GeneralsGift: eventPage(110, 114) };
