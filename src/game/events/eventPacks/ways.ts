import { opened } from '../../../ui';
import { AbsActiviytPanel } from '../AbsActiviytPanel';
import { eventPage } from '../ways';

/** Of several events with this page the one of this number. */
const packs = (panelID: number) => () => {
  AbsActiviytPanel.instance.show(110, panelID);
  return opened(AbsActiviytPanel.instance);
};

export default {
  PremiumGiftPanel: eventPage(110, 309),
  'PremiumGiftPanel:autumn': packs(5002),
  'PremiumGiftPanel:parade': packs(5052),
  KFPremiumGiftPanel: eventPage(110, 406),
  NDShopPanel: eventPage(110, 173),
  MergeGiftPanel: eventPage(110, 184),
  SGShopPanel: eventPage(110, 204),
};
