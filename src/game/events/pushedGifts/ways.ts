/*
 * Brings each of the two dialogs on screen by itself. GiftPanel gets its messages by direct calls
 * with made-up packs, while TuisongGiftPanel opens as from its icon and depends on the server's
 * answer.
 */
import { BuyItem, type ItemData, TuiSongLiBao } from '../../../net';
import { BagData, opened, PanelManager } from '../../../ui';
import { GiftPanel } from './GiftPanel';

/** No event of the server: it has offered nothing yet. */
const NOBODYS = 1;

const pack = (desc: string, cost: number, fanli: number) =>
  Object.assign(new TuiSongLiBao(), {
    desc,
    fanli,
    leftTime: 1800,
    reward: BagData.getDatasByBagMainIndex(0)
      .slice(0, 3)
      .map(({ source }) => source as ItemData),
    buyItem: Object.assign(new BuyItem(), { cost }),
  });

export default {
  async GiftPanel() {
    const { instance: dialog } = GiftPanel;
    const moments = ['onHeroDraw', 'onPatrol', 'onMountResLvUp'].map((eventType, i) => ({ id: i + 1, eventType, time: 1800 }));
    // The list has to come first, since it opens the dialog that the packs then fill. onPatrol is
    // the middle entry, so there is a page on either side.
    await opened(dialog, () => dialog.GC_PRESENT_TUISONGLIBAO_LIST(moments, NOBODYS, 'onPatrol'));
    dialog.GC_PRESENT_TUISONGLIBAO_QUERY(NOBODYS, 1, [pack('小礼包', 6, 4), pack('大礼包', 30, 2)]);
  },
  TuisongGiftPanel: () => PanelManager.open(152),
};
