/*
 * Tests buying boxes for ingots, first on the page with made-up messages, then on the server with
 * a new player. The page must ask before it sends, and the server must refuse both an empty purse
 * and a box that is sold out.
 */
import { expect, test } from 'vitest';
import { countOf, give } from '../../../../server/bag';
import { Player } from '../../../../server/player';
import { open, receive, sent, settle, tap } from '../../../../test/harness';
import { enter } from '../../../../test/world';
import { ItemDefine } from '../../../core/ids/ItemDefine';
import { Alert, type PayButton, RapidScrollView } from '../../../ui';
import { AbsActiviytPanel } from '../AbsActiviytPanel';
import '../EventHandler';
import { QMGiftPackPanel } from './ingotBoxes';

test('a box is bought after a question', async () => {
  const { instance: page } = QMGiftPackPanel;
  const list = [{ id: 16, panelID: 166 }];
  await open(AbsActiviytPanel.instance, () => receive('GC_YUNYING_GROUP_LIST', { panelID: 110, list }));
  await settle();
  // The first entry has no count left, so it moves behind the other, and the row at the top is box
  // 1.
  const diamondBoxMsg = [{ id: 3 }, { id: 1, cnt: 2, price: 50 }];
  // The same page serves another event, in another screen.
  receive('GC_ABS_ACT_DIAMOND_BOX_QUERY', { panelID: 4407, diamondBoxMsg });
  expect(page.ui.visible).toBe(false);
  receive('GC_ABS_ACT_DIAMOND_BOX_QUERY', { panelID: 166, diamondBoxMsg, diaLeftTime: 60 });
  await settle();
  const row = page.ui.panelPacks.getComponent(RapidScrollView)!.getItemListByIndex(0)!;
  const { pay } = row.find(({ name }) => name === 'ItemButton') as unknown as { pay: PayButton };
  // The record is emptied at the start of each round, so the check at the end sees what confirming
  // has sent.
  for (const answer of ['btnCancel', 'btnConfirm'] as const) {
    sent();
    await open(Alert.instance, () => tap(pay.btnPay));
    tap(Alert.instance.ui[answer]);
    await settle();
  }
  expect(sent()).toEqual([['CG_ABS_ACT_GET', { id: 16, index: 1, subIndex: 0, cnt: 0 }]]);
});

test('a box costs ingots, and none is sold too often', async () => {
  const { ask, session } = await enter('new buyer');
  session.state(Player).set(session, { LEVEL: 20 });
  // A refused purchase brings no answer of this kind, which is how failure is told from success.
  const bought = async () => (await ask('CG_ABS_ACT_GET', { id: 166_001, index: 5 })).GC_ABS_ACT_GET !== undefined;
  expect(await bought()).toBe(false);
  give(session, [[ItemDefine.ITEM_ZUANSHI, 2000]]);
  // Box 5 costs 900 and is sold once: 2000 less 900 leaves 1100, and the second try takes nothing.
  expect([await bought(), await bought(), countOf(session, ItemDefine.ITEM_ZUANSHI)]).toEqual([true, false, 1100]);
});
