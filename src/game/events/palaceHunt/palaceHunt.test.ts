/*
 * Tests the palace from both ends. The first three tests feed the panel made-up server messages,
 * tap its nodes and look at what it sends; the last one talks to the server's own code and plays
 * through a whole floor. In the panel tests the list of sent messages is emptied between steps, so
 * each check sees just what its own step caused.
 */
import { expect, test, vi } from 'vitest';
import { countOf, give } from '../../../../server/bag';
import { open, pass, receive, sent, settle, tap } from '../../../../test/harness';
import { enter } from '../../../../test/world';
import { Alert, CommonGetPanel, PanelManager, RewardCommonPanel, RewardPanel } from '../../../ui';
import { AbsActiviytPanel } from '../AbsActiviytPanel';
import '../EventHandler';
import { ShenGongPanel } from './ShenGongPanel';

const page = ShenGongPanel.instance;
const prize = { id: 102, icon: 102, name: '元宝', rare: 5, cnt: 288 };
const turned = (gridIndex: number, isBig = 0) =>
  receive('GC_ABS_ACT_SHENGONG_FANPAI', { panelID: 201, gridIndex, isBig, item: { id: 300, icon: 300, cnt: 1 } });

/**
 * Opens the page as a listed event with id 7, then describes the floor. The given fields come last
 * and so override the defaults, which have no prize and the first of three floors. What was sent
 * on the way is thrown away at the end.
 */
async function show(fields: object): Promise<void> {
  await open(page, async () => {
    PanelManager.open(201);
    receive('GC_YUNYING_GROUP_LIST', { panelID: 201, list: [{ id: 7, panelID: 201 }] });
    await settle();
  });
  receive('GC_ABS_ACT_SHENGONG_QUERY', { panelID: 201, leftTime: 60, curLv: 1, maxLv: 3, itemFanpai: { icon: 363 }, ...fields });
  await settle();
  sent();
}

test('no card can be turned before a prize is chosen; where it lay there is a gate', async () => {
  await show({});
  tap('card3');
  expect(sent()).toEqual([]);
  receive('GC_ABS_ACT_SHENGONG_SET_REWARD_BIG', { itemBig: prize });
  // The second tap on card3 falls within the wait for its answer and sends nothing, while card5
  // has a wait of its own.
  for (const card of ['card3', 'card3', 'card5']) tap(card);
  expect(sent().map(([, { index }]) => index)).toEqual([3, 5]);
  // No lamp was left for the last one.
  await open(CommonGetPanel.instance, () => receive('GC_ITEM_QUERY', { item: { id: 363 } }));
  CommonGetPanel.instance.close();
  sent();
  // The lamp message cleared the waits, so card5 can be asked for again at once.
  tap('card5');
  expect(sent()).toHaveLength(1);
  turned(3);
  pass(500);
  // Its item is known by now, so a tap does nothing.
  tap('card3');
  expect(sent()).toEqual([]);
  // The prize on floor 1 of 3 makes card4 the gate.
  turned(4, 1);
  await settle();
  RewardCommonPanel.instance.close();
  pass(500);
  expect(page.ui.btnReSelect.visible).toBe(false);
  await open(Alert.instance, () => tap('card9'));
  tap(Alert.instance.ui.btnCancel);
  pass(300);
  // The single message expected here also shows that the cancelled question turned no card.
  tap('card4');
  expect(sent()).toEqual([['CG_ABS_ACT_SHENGONG_GONEXT', { absActID: 7 }]]);
});

test('the last floor has no gate', async () => {
  // With curLv equal to maxLv the card of the prize keeps its item instead of becoming a gate.
  await show({ curLv: 3, itemBig: [prize], itemList: [{ index: 4, item: [prize] }], bigIndex: 4 });
  expect([page.ui.card4.imgDoor.visible, page.ui.card4.imageGrid.visible]).toEqual([false, true]);
  // Without a gate there is no question whether to stay, so the turn is sent directly.
  tap('card9');
  expect(sent()).toHaveLength(1);
});

test('a preview that comes late does not open over what the player has gone on to', async () => {
  await show({});
  const tell = () => receive('GC_ABS_ACT_SHENGONG_REWARD_PREVIEW', { panelID: 201, itemReward: [prize] });
  await open(RewardPanel.instance, tell);
  RewardPanel.instance.close();
  AbsActiviytPanel.instance.close();
  tell();
  await settle();
  expect(RewardPanel.instance.inStage()).toBe(false);
});

test('the prize lies under one of all cards, and the next floor begins anew', async () => {
  vi.stubEnv('EVENTS', 'all');
  const { ask, session } = await enter('palace guest');
  const id = 201_001;
  give(session, [[363, 100]]);
  const before = countOf(session, 363);
  // This treasure opens on floor 5, so on floor 1 the choice is refused, and the turn below gets
  // no answer for want of one.
  await ask('CG_ABS_ACT_SHENGONG_SET_REWARD_BIG', { absActID: id, itemID: 505027 });
  expect((await ask('CG_ABS_ACT_GET', { id, index: 1 })).GC_ABS_ACT_SHENGONG_FANPAI).toBeUndefined();
  await ask('CG_ABS_ACT_SHENGONG_SET_REWARD_BIG', { absActID: id, itemID: 102 });
  let found = 0;
  // Turning all the cards must find the prize exactly once, since the chance reaches 1 on the last
  // card.
  for (let index = 1; index <= 35; index++)
    found += (await ask('CG_ABS_ACT_GET', { id, index })).GC_ABS_ACT_SHENGONG_FANPAI.isBig;
  expect([found, countOf(session, 363)]).toEqual([1, before - 35]);
  const { GC_ABS_ACT_SHENGONG_QUERY: next } = await ask('CG_ABS_ACT_SHENGONG_GONEXT', { absActID: id });
  expect([next.curLv, next.itemList, next.itemBig, next.bigIndex]).toEqual([2, [], [], 0]);
  vi.unstubAllEnvs();
});
