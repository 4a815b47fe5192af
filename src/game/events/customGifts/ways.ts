import type { NdCustomNet } from '../../../net';
import { opened } from '../../../ui';
import { eventPage } from '../ways';
import { GiftSelectPanel } from './GiftSelectPanel';
import { KFSelectGiftPanel } from './KFSelectGiftPanel';

const list = eventPage(110, 8097);

export default {
  KFSelectGiftPanel: list,
  GiftSelectPanel: async () => {
    await list();
    const page = KFSelectGiftPanel.instance;
    await opened(page);
    const gifts = (page as unknown as { told: { giftList: NdCustomNet[] } | null }).told?.giftList ?? [];
    if (gifts[1]) GiftSelectPanel.instance.show(gifts[1], page.actID);
    else GiftSelectPanel.instance.open();
  },
};
