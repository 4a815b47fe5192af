/*
 * Tells how to reach both shops: screens 182 and 226, within panel 110.
 */
import { eventPage } from '../ways';

export default { MergeShopPanel: eventPage(110, 182), LongYuExchange2: eventPage(110, 226) };
