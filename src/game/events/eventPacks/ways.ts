import { eventPage } from '../ways';

export default {
  PremiumGiftPanel: eventPage(110, 309),
  KFPremiumGiftPanel: eventPage(110, 406),
  NDShopPanel: eventPage(110, 173),
  MergeGiftPanel: eventPage(110, 184),
  SGShopPanel: eventPage(110, 204),
};
