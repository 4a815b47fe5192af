/*
 * Plays the server's part against the two pack panels: messages are fed in by hand and the texts
 * on screen are read back. One test follows a dialog from its opening to the end of its run, the
 * other checks the order of packs on a page inside FuliPanel.
 */
import { expect, test } from 'vitest';
import { open, receive, sent, settle, texts } from '../../../../test/harness';
import { PanelManager } from '../../../ui';
import { FuliPanel } from '../containers';
import '../EventHandler';
import { FestivalGiftPanel } from './FestivalGiftPanel';
import { TimeChargePanel } from './TimeChargePanel';

const product = { buyID: 7, cost: 30 };

test('the packs of a few hours open when the server has told of them', async () => {
  const { instance: dialog } = TimeChargePanel;
  PanelManager.open(4010);
  receive('GC_YUNYING_GROUP_LIST', { panelID: 4010, list: [{ id: 5, panelID: 4010 }] });
  expect(sent().map(([name]) => name)).toEqual(['CG_YUNYING_GROUP_LIST', 'CG_ABS_ACT_DETAIL_QUERY']);
  // An answer for another panel, 309, comes first; the dialog's own packs follow below.
  receive('GC_ABS_ACT_PREMIUM_GIFT_QUERY', { panelID: 309, premiumGiftMsg: [] });
  expect(dialog.loading).toBe(false);
  const premiumGiftMsg = [3, 0].map(cnt => ({ cnt, buyMsg: product }));
  await open(dialog, () => receive('GC_ABS_ACT_PREMIUM_GIFT_QUERY', { panelID: 4010, premiumGiftMsg }));
  await settle();
  // Of the counts 3 and 0 just the first leaves its limit and price on screen.
  expect(texts(dialog.ui.panelPacks)).toEqual(['限购3次', '￥30']);
  // The hours are over.
  receive('GC_YUNYING_GROUP_LIST', { panelID: 4010, list: [] });
  expect(dialog.inStage()).toBe(false);
  // A payment may end when the player has long gone on.
  receive('GC_ABS_ACT_PREMIUM_GIFT_QUERY', { panelID: 4010, premiumGiftMsg });
  // The same packs that opened the dialog before must not bring it back now.
  expect(dialog.inStage()).toBe(false);
});

test('festival packs that are sold out stand last', async () => {
  const { instance: page } = FestivalGiftPanel;
  await open(FuliPanel.instance, () => {
    PanelManager.open(3765);
    receive('GC_YUNYING_GROUP_LIST', { panelID: 3760, list: [{ id: 8, panelID: 3765 }] });
  });
  await settle();
  const pack = (id: number, leftCnt: number) => ({ id, leftCnt, name: `礼${id}`, buyItem: product });
  receive('GC_ABS_SHOP_QUERY', { panelID: 3765, leftTime: 600, list: [pack(5, 0), pack(7, 2), pack(1, 0)] });
  await settle();
  // Pack 7 has 2 left and leads; 5 and 1 are sold out and follow by rising id, though 5 was sent
  // first.
  expect(texts(page.ui.panelPacks).filter(text => text.startsWith('礼'))).toEqual(['礼7', '礼1', '礼5']);
});
