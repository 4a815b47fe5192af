/*
 * Maps page names to ways into group 110, each with its panel number; one page has three.
 */
import { eventPage } from '../ways';

export default {
  PremiumGiftPanel: eventPage(110, 309),
  'PremiumGiftPanel:autumn': eventPage(110, 5002),
  'PremiumGiftPanel:parade': eventPage(110, 5052),
  KFPremiumGiftPanel: eventPage(110, 406),
  NDShopPanel: eventPage(110, 173),
  MergeGiftPanel: eventPage(110, 184),
  SGShopPanel: eventPage(110, 204),
};
