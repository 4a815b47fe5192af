/*
 * Maps three page names to their places in group 110.
 */
import { eventPage } from '../ways';

export default {
  CaiShenGiftPanel: eventPage(110, 233),
  KFCaiShenGiftPanel: eventPage(110, 407),
  NDGiftPanel: eventPage(110, 402),
};
