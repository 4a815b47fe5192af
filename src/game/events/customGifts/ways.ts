/*
 * Brings either gift panel to the screen; the dialog opens over the list, with a gift made up from
 * the first six items in the bag.
 */
import { type ItemData, NdCustomNet } from '../../../net';
import { BagData, opened } from '../../../ui';
import { eventPage } from '../ways';
import { GiftSelectPanel } from './GiftSelectPanel';
import { KFSelectGiftPanel } from './KFSelectGiftPanel';

const list = eventPage(110, 8097);

export default {
  KFSelectGiftPanel: list,
  async GiftSelectPanel() {
    await opened(KFSelectGiftPanel.instance, list);
    const offers = BagData.getDatasByBagMainIndex(0)
      .slice(0, 6)
      .map(({ source }) => source as ItemData);
    // Only the first place is given a stored pick.
    const gift = Object.assign(new NdCustomNet(), { first: offers, one: [offers[1]], second: offers });
    GiftSelectPanel.instance.show(gift, KFSelectGiftPanel.instance.actID);
  },
};
