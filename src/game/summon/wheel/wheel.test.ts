/*
 * Tests the wish panel, the dialog for coins and the event's draw page. Most tests play the server
 * by hand: receive feeds a message in, pass lets milliseconds go by, and sent returns the requests
 * made since it was last called. The last three run against the real answers of the server
 * instead. The panels and Hero are shared by all tests, so what one changes there has to be put
 * back.
 */
import { expect, test } from 'vitest';
import { countOf } from '../../../../server/bag';
import { did } from '../../../../server/deeds';
import { logIn, open, pass, receive, sent, settle, tap } from '../../../../test/harness';
import { enter } from '../../../../test/world';
import { Hero, ItemDefine, RoleAttr } from '../../../core';
import { clock, pointer, stage } from '../../../engine';
import { ItemData } from '../../../net';
import { Grid, RewardPanel } from '../../../ui';
import { AbsActiviytPanel } from '../../events/AbsActiviytPanel';
import '../../events/EventHandler';
import { RewardSuccessPanel } from '../reveal/RewardSuccessPanel';
import { SGDraw } from './SGDraw';
import { XuyuanBuyDialog } from './XuyuanBuyDialog';
import { XuyuanPanel } from './XuyuanPanel';
import './ZhuanpanHandler';

const { ITEM_PATH_120: COIN, ITEM_XINGYUNSHI: STONE } = ItemDefine;
const wishes = XuyuanPanel.instance;
const treasures = SGDraw.instance;
const result = RewardSuccessPanel.instance;

/**
 * Sets what the client holds through the message for the bag, as the server would.
 */
const hold = (id: number, cnt: number) => receive('GC_BAG_LIST', { isFirst: 1, list: [{ id, cnt }] });
/** Eight prizes: the first is one piece, the second two, and so on. */
const slots = (maxCnt = 0) =>
  Array.from({ length: 8 }, (_, i) => ({ id: i + 1, maxCnt, getCnt: 1, item: { id: 300, icon: 300, cnt: i + 1 } }));
/**
 * Reads the counts off the cells in the order shown, and passes over children that are not grids.
 */
const won = () => result.ui.panel.content.children.flatMap(cell => (cell instanceof Grid ? cell.getData().cnt : []));

async function openWishes(): Promise<void> {
  // Just enough for ten wishes at once.
  hold(COIN, 9);
  await open(wishes, () => wishes.show(1));
  const item = { id: COIN, icon: COIN };
  receive('GC_ZHUANPAN_QUERY', { type: 1, refreshTime: 60, freeRefreshTime: 2, item, itemCnt: [1, 9], list: slots() });
  await settle();
  // Throws away what opening has sent, so that a test sees only its own requests.
  sent();
}

test('the better wheel is for those who have come far; others find the plain one in its place', async () => {
  await open(wishes, () => wishes.show(2));
  // The second wheel was asked for, but the request names the first, as neither level nor VIP is
  // enough.
  expect(sent()).toEqual([['CG_ZHUANPAN_QUERY', { type: 1 }]]);
  await openWishes();
  wishes.onTab();
  expect(sent()).toEqual([]);
  // The lowest VIP that opens the second wheel, the same as on the server.
  Hero.vipLv = 3;
  wishes.onTab();
  // Put back before the expectation, so that a failure does not leave VIP 3 to later tests.
  Hero.vipLv = 0;
  expect(sent()).toEqual([['CG_ZHUANPAN_QUERY', { type: 2 }]]);
  wishes.close();
  // Without the VIP the panel has to fall back to the first wheel, even though the second was
  // asked for last.
  await open(wishes, () => wishes.show(2));
  expect(sent()).toEqual([['CG_ZHUANPAN_QUERY', { type: 1 }]]);
});

test('coins are paid for once', async () => {
  await openWishes();
  await open(XuyuanBuyDialog.instance, () => tap('btnAdd'));
  tap('btnSure');
  // Comes before any answer, so it must not send a second purchase.
  tap('btnSure');
  expect(sent()).toEqual([['CG_BUY_ZHUANPAN_CNT', { type: 1, cnt: 1 }]]);
  receive('GC_BUY_ZHUANPAN_CNT', {});
  expect(XuyuanBuyDialog.instance.inStage()).toBe(false);
});

test('who has left to get ingots comes back to as many coins as he can pay for now', async () => {
  const dialog = XuyuanBuyDialog.instance;
  const coin = Object.assign(new ItemData(), { id: COIN, icon: COIN });
  Hero.setAttrValue(RoleAttr.ZUANSHI, 0);
  await open(dialog, () => dialog.show(1, 20, coin));
  dialog.directClose();
  Hero.setAttrValue(RoleAttr.ZUANSHI, 100);
  await open(dialog);
  // 100 ingots at 20 each pay for five coins. The limit has to be worked out anew on opening, not
  // kept from when there were none.
  expect([dialog.ui.numberStep1.getMaxCount(), dialog.ui.txtPrice.text]).toEqual([5, '100/20']);
});

test('new prizes are free from a moment on', async () => {
  await openWishes();
  expect(wishes.ui.btnRefresh.label).toBe('立即刷新');
  // The board came with two seconds to wait for a free change, so three are enough.
  pass(3000);
  expect(wishes.ui.btnRefresh.label).toBe('免费刷新');
  tap('btnRefresh');
  tap('btnRefresh');
  expect(sent()).toEqual([['CG_ZHUANPAN_REFRESH', { type: 1 }]]);
  receive('GC_ZHUANPAN_QUERY', { type: 1, freeRefreshTime: 60, item: { id: COIN }, itemCnt: [1, 9], list: slots() });
  // The new board has a wait of 60 seconds, so the same button would now cost ingots. Another tap
  // on the same spot must count as an echo of the last one.
  expect(pointer.isEcho(stage.pointerX, stage.pointerY), 'a double tap pays for no others').toBe(true);
});

test('the pointer stops at the last of ten wishes, and all of them are shown', async () => {
  await openWishes();
  tap('btnTen');
  // The wheel is already waiting for the ten, so this tap must send nothing.
  tap('btnOne');
  expect(sent()).toEqual([['CG_ZHUANPAN_GET_REWARD', { type: 1, cnt: 10 }]]);
  // Meant for the other wheel, so it must not start the pointer here.
  receive('GC_ZHUANPAN_GET_REWARD', { type: 2, list: [1] });
  // No slot has the id 99. It must be left out of the result without stopping the rest.
  receive('GC_ZHUANPAN_GET_REWARD', { type: 1, list: [3, 3, 99, 8] });
  pass(5100);
  // Eight places lie 45 degrees apart, with the first at 0, so the eighth is at 7 × 45 = 315.
  expect(wishes.ui.imgPointer.rotation).toBe(315);
  await settle();
  pass(300);
  await settle();
  pass(1000);
  expect(won()).toEqual([3, 3, 8]);
});

test('a tap ends the turning, from two seconds on', async () => {
  await openWishes();
  tap('btnOne');
  receive('GC_ZHUANPAN_GET_REWARD', { type: 1, list: [5] });
  receive('GC_ZHUANPAN_RECORD_QUERY', { type: 1, record: [{ record: '你获得宝箱' }] });
  // Just short of two seconds: the cover is not there yet, and the news that has come is held
  // back, as it would give the prize away.
  pass(1900);
  const news = () => wishes.ui.panelRecords.content.children.length;
  expect([wishes.ui.boxSkip.visible, news()]).toEqual([false, 0]);
  pass(200);
  tap('boxSkip');
  // Ending the turn early must also let the held news in.
  expect(news()).toBe(1);
  pass(350);
  expect([result.inStage(), won()]).toEqual([true, [5]]);
});

test('new prizes that come while the pointer turns take nothing from what it has won', async () => {
  await openWishes();
  tap('btnOne');
  receive('GC_ZHUANPAN_GET_REWARD', { type: 1, list: [5] });
  const item = { id: COIN, icon: COIN };
  // Only the prizes 6 to 8 are left in this board, so the fifth can no longer be found in it. The
  // pointer and the result must go by the board of the wish.
  receive('GC_ZHUANPAN_QUERY', { type: 1, refreshTime: 600, item, itemCnt: [1, 9], list: slots().slice(5) });
  pass(5100);
  // The fifth place of the old board: 4 × 45 = 180.
  expect(wishes.ui.imgPointer.rotation).toBe(180);
  pass(350);
  expect(won()).toEqual([5]);
});

test('a wish that is never answered does not stop the wheel for good', async () => {
  await openWishes();
  tap('btnOne');
  // Asked for before the wish.
  receive('GC_ZHUANPAN_QUERY', { type: 2, item: { id: 121, icon: 121 }, itemCnt: [1, 9], list: slots() });
  // Longer than a whole turn without an answer, after which the button must work again.
  pass(5100);
  tap('btnOne');
  receive('GC_ZHUANPAN_GET_REWARD', { type: 1, list: [5] });
  pass(5100);
  // Two requests, one for each tap on the button: the first was not taken back, and the second was
  // not blocked.
  expect([wishes.ui.imgPointer.rotation, sent().length]).toEqual([180, 2]);
});

async function openTreasures(): Promise<void> {
  hold(STONE, 30);
  await open(treasures, async () => {
    // The page opens through the list of events; the group 110 and the screen 205 are those that
    // the server names.
    receive('GC_YUNYING_GROUP_LIST', { panelID: 110, list: [{ id: 7, panelID: 205, name: '夺宝' }] });
    await settle();
  });
  const itemDraw = { id: STONE, icon: STONE };
  receive('GC_ABS_ACT_DRAWTREASURE_QUERY', { panelID: 205, leftTime: 90, itemDraw, list: slots(), drawList: [{ cnt: 1 }] });
  await settle();
  sent();
}

/**
 * The count marks which answer is on show, while the place on the wheel stays the same.
 */
const draw = (cnt: number) => receive('GC_ABS_ACT_DRAWTREASURE_DRAW', { panelID: 205, list: [{ id: 300, cnt }], getList: [2] });

test('a draw that is not answered yet shows nothing of the one before', async () => {
  await openTreasures();
  tap('btnOne');
  draw(1);
  pass(6000);
  await settle();
  expect(won()).toEqual([1]);
  result.close();
  result.close();
  tap('btnOne');
  // Taps before and after the two seconds, both without an answer: neither may bring up the
  // earlier result.
  tap('boxSkip');
  pass(2100);
  tap('boxSkip');
  pass(1000);
  expect(result.inStage()).toBe(false);
  // It may never be answered.
  sent();
  // More than three seconds have gone by since the unanswered draw, so a new one must go out.
  tap('btnOne');
  expect(sent()).toHaveLength(1);
  pass(2100);
  draw(4);
  pass(100);
  tap('boxSkip');
  pass(600);
  // The count of the new answer, not the 1 of the first.
  expect(won()).toEqual([4]);
});

test('a page lands before another one takes its place', async () => {
  await openTreasures();
  expect(treasures.getRun()).toBe(false);
  tap('btnOne');
  draw(2);
  pass(2100);
  // The order matters: getRun is called before the cover is looked at, which must then be hidden
  // although two seconds have passed.
  expect([treasures.getRun(), treasures.ui.boxSkip.visible]).toEqual([true, false]);
  expect(AbsActiviytPanel.instance.inStage()).toBe(true);
});

test('a preview that comes late does not open over what the player has gone on to', async () => {
  await openTreasures();
  const tell = () => receive('GC_ABS_ACT_SHENGONG_REWARD_PREVIEW', { panelID: 205, itemReward: [{ id: 300, cnt: 1 }] });
  await open(RewardPanel.instance, tell);
  RewardPanel.instance.close();
  // With the page itself gone, the same message as before must open nothing.
  AbsActiviytPanel.instance.close();
  tell();
  await settle();
  expect(RewardPanel.instance.inStage()).toBe(false);
});

test('who waits at the wheel sees the next prizes come', async () => {
  const session = await logIn('waiting wisher');
  await open(wishes, () => wishes.show(1));
  // One second more than a board lasts.
  clock.advance(601_000);
  pass(2000);
  expect(wishes.ui.txtRefresh.text).toBe('');
  // Makes the session look at its watches, where the one from login finds the board over and tells
  // the next.
  session.compare();
  // A second may already have been counted off, so both readings will do.
  expect(wishes.ui.txtRefresh.text).toMatch(/^00:(10:00|09:59)/);
});

test('the better wheel turns for a beginner with VIP 3', async () => {
  const { ask, session } = await enter('new wisher');
  // The server gives no answer to a wheel that is not allowed, rather than a refusal.
  expect((await ask('CG_ZHUANPAN_QUERY', { type: 2 })).GC_ZHUANPAN_QUERY).toBeUndefined();
  // Enough charged for VIP 3, with the level left as it is, so that VIP alone must open the wheel.
  did(session, 'charge', 98);
  expect((await ask('CG_ZHUANPAN_QUERY', { type: 2 })).GC_ZHUANPAN_QUERY.type).toBe(2);
});

test('the server takes coins for wishes, and stones for treasures', async () => {
  const { ask, session } = await enter('wisher');
  const coins = countOf(session, COIN);
  const { GC_ZHUANPAN_GET_REWARD: answer, GC_ZHUANPAN_QUERY: wheel } = await ask('CG_ZHUANPAN_GET_REWARD', { type: 1, cnt: 10 });
  expect([answer.list.length, countOf(session, COIN)]).toEqual([10, coins - 9]);
  // Every id that was won must be on the board sent along with it, or the pointer would have
  // nowhere to stop.
  expect(wheel.list.map(({ id }) => id)).toEqual(expect.arrayContaining(answer.list));
  for (const { getCnt, maxCnt } of wheel.list) if (maxCnt) expect(getCnt).toBeLessThanOrEqual(maxCnt);

  const { GC_ABS_ACT_DRAWTREASURE_DRAW: drawn } = await ask('CG_ABS_ACT_DRAWTREASURE_DRAW', { absActID: 205_001, cnt: 10 });
  expect([drawn.list.length, drawn.getList.length]).toEqual([10, 10]);
});
