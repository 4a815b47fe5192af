/*
 * Plays the server to the war screens: GC_ messages are fed in through receive(), buttons are
 * tapped, and the texts, the buttons and the CG_ messages going out are compared. The panels are
 * single instances shared by the tests, so what one test leaves open or remembered can reach the
 * next. Reading the sent messages also empties their log, so an expectation covers what went out
 * since the last reading. Times in messages are seconds, while pass() takes milliseconds.
 */
import { beforeEach, expect, test, vi } from 'vitest';
import { isSeen, open, pass, receive, sent, settle, tap, texts } from '../../../test/harness';
import { Hero, RoleAttr } from '../../core';
import { stage } from '../../engine';
import { CenterBroadcast, CommonBuyPanel, RewardCommonPanel } from '../../ui';
import { ZZTeamShapePanel } from '../lineup/ZZTeamShapePanel';
import { ShopBuyPanel } from '../shop/ShopBuyPanel';
import { TownState } from './buildTypes';
import { ProblemPanel } from './stops/ProblemPanel';
import { WarBaoKuPanel } from './stops/WarBaoKuPanel';
import { WarMarketPanel } from './stops/WarMarketPanel';
import { BossTownPanel } from './towns/BossTownPanel';
import { CommonTownPanel } from './towns/CommonTownPanel';
import { ProblemTownPanel } from './towns/ProblemTownPanel';
import { WarRewardPanel } from './WarRewardPanel';
import './WorldWarHandler';
import { WorldWarLogic } from './WorldWarLogic';
import { WorldWarPanel } from './WorldWarPanel';

/**
 * These values also serve as indexes into the expected rows of the test of town types, so
 * renumbering them would shift its columns.
 */
const { CLOSED, OPEN, READY, TAKEN, NEWS, SWEEP } = TownState;
const panel = WorldWarPanel.instance;
/**
 * The spy still lets the real toast through; it merely records the calls, and the last one is read
 * with at(-1).
 */
const toast = vi.spyOn(CenterBroadcast, 'show');
const item = (id: number, cnt = 1) => ({ id, cnt, icon: id, rare: 3, mainType: 1 });
/**
 * This uses up the log as sent() does. A test that needs both the names and the contents has to
 * read sent() once.
 */
const names = () => sent().map(([name]) => name);

/**
 * Town 2 is the first open one in the list, and no two towns share a coordinate, so the middle of
 * the map tells which town was chosen.
 */
const towns = [
  { id: 1, x: 1000, y: 1000, source: 101, name: '一', state: TAKEN },
  { id: 2, x: 1300, y: 1500, source: 102, name: '二', state: OPEN },
  { id: 3, x: 2000, y: 2400, source: 103, name: '三', state: OPEN },
];
const info = { cnt: 5, cntMax: 10, cntTime: 100, leftTime: 90_000, mobaiRed: 0, rewardRed: 0 };
/**
 * Fields given here replace those of info and the rest stay: with cntTime 2, the stamina is still
 * 5 of 10.
 */
const tell = (more = {}) => receive('GC_WORLDWAR_QUERY', { list: towns, info: { ...info, ...more } });
/** Where the middle of the map is. */
const middle = () => {
  // The map is taken to be the lowest child of the stage; anything put beneath it would be
  // measured instead.
  const [map] = stage.children as unknown as [{ nx: number; ny: number }];
  return [map.nx, map.ny];
};

// Opening comes before the clearing, because arriving at the map can itself send a query, which
// would otherwise show up in the first expectation of a test.
beforeEach(async () => {
  await open(panel, () => tell());
  toast.mockClear();
  sent();
});

// Closing by the button and being put away by directClose() must differ. Looking at town 3 is not
// forgotten in the first case, but the map still returns to town 2, the first open one.
test('it opens on the first open town; back from elsewhere, on the town that the player looked at last', async () => {
  await open(panel, () => tell());
  expect(middle()).toEqual([1300, 1500]);
  receive('GC_WORLDWAR_BUILD_COMMON', { data: { id: 3, buildType: 1, state: OPEN } });
  await settle();
  CommonTownPanel.instance.close();
  tap('btnClose');
  await open(panel, () => tell());
  expect(middle()).toEqual([1300, 1500]);
  // A battle puts all screens away.
  panel.directClose();
  // Town 3 has not been looked at again since the button was tapped, so its place must have been
  // kept through the opening in between.
  await open(panel, () => tell());
  expect(middle()).toEqual([2000, 2400]);
  panel.close();
});

test('news are shown on the map, and call nobody back to it', async () => {
  await open(panel, () => tell());
  receive('GC_WORLDWAR_REFRESH', {});
  expect(names()).toContain('CG_WORLDWAR_QUERY');
  tell({ bufList: [{ icon: 1, value: 250, leftTime: 60 }] });
  // The value counts hundredths of a percent: 250 becomes 2.5%.
  expect(panel.ui.buff1.txtValue.text).toBe('攻击2.5%');
  receive('GC_WORLDWAR_REFRESH', {});
  await open(ZZTeamShapePanel.instance);
  // This is the late answer to the second refresh. It arrives when the team screen is in front and
  // must leave that screen alone; settle() gives a wrong opening time to happen before the check.
  tell();
  await settle();
  expect([panel.inStage(), ZZTeamShapePanel.instance.inStage()]).toEqual([false, true]);
});

test('back from another screen it does not count the time of a buff anew, and asks for what is new', async () => {
  await open(panel, () => tell({ bufList: [{ icon: 1, value: 250, leftTime: 60 }] }));
  await open(ZZTeamShapePanel.instance);
  pass(20_000);
  receive('GC_WORLDWAR_REFRESH', {});
  // While the map is covered, news sends no query; it goes out on the return.
  expect(names()).not.toContain('CG_WORLDWAR_QUERY');
  await open(panel, () => ZZTeamShapePanel.instance.close());
  // The query is still unanswered here, so the time comes from the old message: 60 seconds less
  // the 20 spent elsewhere leave 40. Starting again from 60 would give the player time he does not
  // have.
  expect([panel.ui.buff1.txtLeftTime.text, names()]).toEqual(['00:00:40', ['CG_WORLDWAR_QUERY']]);
  tell();
  panel.close();
});

test('it asks for the next point of stamina when it is due, and says when the week is over', async () => {
  await open(panel, () => tell({ cntTime: 2, leftTime: 3 }));
  expect([panel.ui.txtIcon.text, panel.ui.boxCntTime.visible]).toEqual(['5/10', true]);
  sent();
  // Four seconds cover both ends: the point of stamina is due after 2 and the week is over after
  // 3.
  pass(4000);
  expect(names()).toContain('CG_WORLDWAR_REFRESH_CNT');
  expect(panel.ui.htmlTime.text).toBe('本周已结束');
  // Stamina is now full, 10 of 10, and nothing is growing. A countdown that ran on from 0 would
  // ask again during the next two seconds.
  receive('GC_WORLDWAR_REFRESH_CNT', { cnt: 10, cntTime: 0 });
  sent();
  pass(2000);
  expect([names(), panel.ui.boxCntTime.visible]).toEqual([[], false]);
  panel.close();
});

test('stamina is bought as far as the ingots go', async () => {
  Hero.setAttrValue(RoleAttr.ZUANSHI, 50);
  await open(CommonBuyPanel.instance, () =>
    receive('GC_WORLDWAR_BUYCNT_QUERY', { itemData: item(184), price: 20, curCnt: 17, maxCnt: 20 }),
  );
  expect(texts(CommonBuyPanel.instance.ui)).toContain('剩余可兑换次数：3');
  // The dialog starts with all that may still be bought: 20 less 17 is 3, at 20 each 60 ingots.
  // With 50 the purchase is refused as a whole, not cut down to 2, and no message leaves; with 60
  // it goes through.
  tap('btnSure');
  expect([toast.mock.calls.at(-1), names()]).toEqual([['元宝不足'], []]);
  Hero.setAttrValue(RoleAttr.ZUANSHI, 60);
  await open(CommonBuyPanel.instance, () =>
    receive('GC_WORLDWAR_BUYCNT_QUERY', { itemData: item(184), price: 20, curCnt: 17, maxCnt: 20 }),
  );
  tap('btnSure');
  expect(sent()).toEqual([['CG_WORLDWAR_BUYCNT', { cnt: 3 }]]);
});

/**
 * The keys are the buildType of the message, and each dialog has to be the one that the handler
 * opens for that type.
 */
const dialogs = { 1: CommonTownPanel, 5: BossTownPanel, 6: ProblemTownPanel };
// A row holds the type and then, by the number of the state, the buttons on offer. An empty list
// means that there is nothing to press.
test.each([
  [1, [[], ['btnFight'], ['btnGet'], ['btnGet grey'], [], ['btnSweep']]],
  [5, [[], ['btnFight'], ['btnGet'], ['btnGet grey'], [], []]],
  [6, [['btnGet grey'], ['btnAnswer'], ['btnGet'], ['btnGet grey'], ['btnGet grey'], ['btnGet grey']]],
] as const)('a town of type %i offers what fits its state', async (buildType, expected) => {
  const dialog = dialogs[buildType].instance;
  // The dialog stays open through all six states, so a button left over from the state before
  // would be found too.
  for (const state of [CLOSED, OPEN, READY, TAKEN, NEWS, SWEEP]) {
    await open(dialog, () => receive('GC_WORLDWAR_BUILD_COMMON', { data: { id: 2, buildType, state, value1: 12, value2: 10 } }));
    const offered = ['btnFight', 'btnSweep', 'btnGet', 'btnAnswer'].flatMap(name => {
      // A dialog need not have all four buttons, hence the check before isSeen(). A disabled
      // button counts as offered, but is marked grey.
      const button = dialog.ui.find(name);
      return button && isSeen(button) ? name + (button.disabled ? ' grey' : '') : [];
    });
    expect(offered).toEqual(expected[state]);
  }
  dialog.close();
});

// Both kinds of answer are tried, as the towns and the market have messages of their own.
test('no town opens once the player has left the map', async () => {
  panel.close();
  receive('GC_WORLDWAR_BUILD_COMMON', { data: { id: 3, buildType: 1, state: OPEN } });
  receive('GC_WORLDWAR_BUILD_SHOP', { id: 10 });
  await settle();
  expect([CommonTownPanel.instance.inStage(), WarMarketPanel.instance.inStage()]).toEqual([false, false]);
});

test('a dialog no longer offers a fight against monsters that have moved on', async () => {
  const dialog = CommonTownPanel.instance;
  await open(dialog, () => receive('GC_WORLDWAR_BUILD_COMMON', { data: { id: 3, buildType: 4, state: OPEN } }));
  // The list carries just the one changed town. The open dialog must follow it without a message
  // of its own: it stays, but its button goes.
  receive('GC_WORLDWAR_QUERY', { list: [{ ...towns[2], state: CLOSED }], info });
  expect([dialog.inStage(), dialog.ui.btnFight.visible]).toEqual([true, false]);
});

test('a town shows its progress and rewards in place, and nobody attacks without stamina', async () => {
  const { ui } = CommonTownPanel.instance;
  const data = { id: 2, buildType: 1, state: OPEN, value1: 12, value2: 10, ownerRewards: [item(101), item(102)] };
  const ownerBuffs = [{ icon: 1, value: 1234, leftTime: 60 }];
  await open(CommonTownPanel.instance, () => receive('GC_WORLDWAR_BUILD_COMMON', { data: { ...data, ownerBuffs } }));
  const { x } = ui.lineReward;
  // The same message again must leave the layout where it was; a position worked out from the
  // previous one would drift with each answer.
  receive('GC_WORLDWAR_BUILD_COMMON', { data: { ...data, ownerBuffs } });
  expect([ui.lineReward.x, ui.imgBar.width, ui.txtBar.text, ui.buff.txtValue.text]).toEqual([x, 416, '12/10', '攻击12.34%']);
  // A value2 of 0 means no limit, so there is no bar to fill. The buffs are left out as well, and
  // the one shown before has to disappear.
  receive('GC_WORLDWAR_BUILD_COMMON', { data: { ...data, value2: 0 } });
  expect([ui.boxBar.visible, ui.txtEndless.text, ui.txtLimit.text, ui.buff.visible]).toEqual([false, '无限', '无', false]);

  // Stamina is changed behind the dialog's back, so the check must read it at the moment of the
  // tap. One point is enough to attack.
  WorldWarLogic.info!.cnt = 0;
  tap('btnFight');
  expect([toast.mock.calls.at(-1), names()]).toEqual([['体力不足'], []]);
  WorldWarLogic.info!.cnt = 1;
  tap('btnFight');
  expect(sent()).toEqual([['CG_COMBAT_POS_QUERY', { combatType: 31, param: '2' }]]);
  CommonTownPanel.instance.close();
});

test('two taps sweep once, and what a claim has brought is shown when the town has changed', async () => {
  const data = { id: 2, buildType: 1, ownerRewards: [item(101, 300)] };
  await open(CommonTownPanel.instance, () => receive('GC_WORLDWAR_BUILD_COMMON', { data: { ...data, state: SWEEP } }));
  tap('btnSweep');
  tap('btnSweep');
  expect(sent()).toEqual([['CG_WORLDWAR_BUILD_SAODANG', { id: 2 }]]);
  // This answers the sweep. The rewards are there to be claimed but have not been given, so
  // nothing is announced yet.
  receive('GC_WORLDWAR_BUILD_COMMON', { data: { ...data, state: READY } });
  expect(RewardCommonPanel.instance.showFlag).toBe(false);
  tap('btnGet');
  // The update holds no rewards, so the 300 shown afterwards must come from what the dialog was
  // told earlier.
  receive('GC_WORLDWAR_BUILD_UPDATE', { data: { ...towns[1], state: TAKEN } });
  expect(CommonTownPanel.instance.ui.btnGet.disabled).toBe(true);
  await settle();
  expect(texts(RewardCommonPanel.instance.ui)).toContain('300');
});

test('a question has as many answers as it has, and the number of the chosen one is sent', async () => {
  // The numbers run 7, 6, 5, so that sending the position of the button in place of the answer's
  // own number would be noticed.
  const answers = ['甲', '乙', '丙'].map((answer, i) => ({ index: 7 - i, answer }));
  await open(ProblemPanel.instance, () => receive('GC_WORLDWAR_QUESTION_QUERY', { id: 2, question: '何者？', answers }));
  const { ui } = ProblemPanel.instance;
  expect([ui.btnAnswer2.visible, ui.btnAnswer3.visible, ui.txtAnswer1.text]).toEqual([true, false, 'B：乙']);
  tap('btnAnswer1');
  // A second tap on the same answer takes the choice back, which is why btnSure then sends
  // nothing.
  tap('btnAnswer1');
  tap('btnSure');
  expect(sent()).toEqual([]);
  tap('btnAnswer0');
  // Choosing another answer replaces the first: 乙 stands at position 1 and has the number 6.
  tap('btnAnswer1');
  tap('btnSure');
  expect(sent()).toEqual([['CG_WORLDWAR_QUESTION_ANSWER', { id: 2, selectIndex: 6 }]]);
  receive('GC_WORLDWAR_QUESTION_ANSWER', { id: 2 });
  expect(ProblemPanel.instance.inStage()).toBe(false);
});

test('the frame runs once over what is left in a treasury, then on to what was won', async () => {
  const items = [1, 2, 3, 4, 5, 6].map(index => ({ index, item: item(100 + index), isGet: Number(index === 2) }));
  await open(WarBaoKuPanel.instance, () => receive('GC_WORLDWAR_BUILD_BAOKU', { id: 8, leftCnt: 2, items }));
  const { ui } = WarBaoKuPanel.instance;
  tap('btnDraw');
  receive('GC_WORLDWAR_BAOKU_GET', { id: 8, index: 4, items: [item(104)], leftCnt: 1 });
  const path: number[] = [];
  const slots = [ui.slot1, ui.slot2, ui.slot3, ui.slot4, ui.slot5, ui.slot6];
  sent();
  while (ui.imgFrame.visible) {
    // The frame is recognised by its place; if it matched no slot, findIndex() would give -1 and
    // the path a 0.
    path.push(1 + slots.findIndex(({ x, y }) => x === ui.imgFrame.x && y === ui.imgFrame.y));
    // Tapping during the run must not draw again; the empty list of sent messages below proves it.
    tap('btnDraw');
    pass(200);
  }
  // Slot 2 was won before and is skipped. One round goes over 1, 3, 4, 5, 6, and the second stops
  // at 4, the slot in the answer.
  expect([path, sent(), ui.txtLeft.text, ui.imgWon4.visible]).toEqual([[1, 3, 4, 5, 6, 1, 3, 4], [], '1', true]);
  expect(RewardCommonPanel.instance.showFlag).toBe(true);
  await settle();
  RewardCommonPanel.instance.close();

  tap('btnDraw');
  receive('GC_WORLDWAR_BAOKU_GET', { id: 8, index: 1, items: [item(101)], leftCnt: 0 });
  // The panel is closed in the middle of the run. Its timer must not bring up the reward later,
  // however long one waits here.
  WarBaoKuPanel.instance.close();
  pass(5000);
  expect(RewardCommonPanel.instance.showFlag).toBe(false);
});

test('each purchase counts once towards the limit of the market', async () => {
  const goods = { item: item(123), costItem: item(119, 30), buyCntMax: 2, zhe: 85 };
  // The second article has neither discount nor limit, the first has 85, shown as 8.5, and may be
  // bought twice.
  await open(WarMarketPanel.instance, () =>
    receive('GC_WORLDWAR_BUILD_SHOP', { id: 10, list: [goods, { ...goods, zhe: 0, buyCntMax: 0 }] }),
  );
  const { ui } = WarMarketPanel.instance;
  expect(texts(ui.shelves)).toEqual(expect.arrayContaining(['8.5折', '限购：2', '30']));
  await open(ShopBuyPanel.instance, () => tap(ui.shelves.getCell(0)!.find('goods')!));
  tap('btnThird');
  // The index counts from 1, so cell 0 of the shelves is sent as 1.
  expect(sent()).toEqual([['CG_WORLDWAR_SHOP_BUY', { id: 10, index: 1 }]]);
  // The limit falls with the answer: 2, then 1, then 0.
  receive('GC_WORLDWAR_SHOP_BUY', { id: 10, index: 1, items: [item(123)] });
  expect(texts(ui.shelves)).toContain('限购：1');
  receive('GC_WORLDWAR_SHOP_BUY', { id: 10, index: 1, items: [item(123)] });
  expect(texts(ui.shelves)).toContain('限购：0');
  await settle();
});

test('rewards that can be claimed come first; whoever was honoured is not honoured again', async () => {
  const rewards = WarRewardPanel.instance;
  await open(panel, () => tell({ mobaiRed: 1, rewardRed: 1 }));
  await open(rewards, () => tap('btnReward'));
  expect(names()).toContain('CG_WORLDWAR_BOARD_LIST');
  // A rank of 0 stands for no place at all.
  receive('GC_WORLDWAR_BOARD_LIST', { list: [{ rank: 1 }], lastTop: [{ name: '长庚' }], mydata: { rank: 0 } });
  expect([rewards.ui.txtRankOwn.text, rewards.ui.txtTop.text]).toEqual(['未上榜', '长庚']);
  tap('btnWorship');
  tap('btnWorship');
  expect(sent()).toEqual([['CG_WORLDWAR_BOARD_MOBAI', {}]]);
  receive('GC_WORLDWAR_BOARD_MOBAI', { mobaiRed: 0 });
  expect([rewards.ui.btnWorship.disabled, rewards.ui.redBoard.visible, rewards.ui.redCapture.visible]).toEqual([
    true,
    false,
    true,
  ]);

  rewards.ui.tab.selectedIndex = rewards.TYPE1;
  const list = [0, 1, 2, 1].map((state, i) => ({ id: i + 1, cnt: i + 1, state }));
  receive('GC_WORLDWAR_REWARD_LIST', { list, nowCnt: 2 });
  await settle();
  const order = () => texts(rewards.ui.panelCapture).filter(text => /攻占/.test(text));
  // State 1 can be claimed, 0 not yet, and 2 is done. That puts 2 and 4 in front, then 1, then 3;
  // within a state the order of the ids stays.
  expect(order()).toEqual(['攻占2座城池', '攻占4座城池', '攻占1座城池', '攻占3座城池']);
  receive('GC_WORLDWAR_REWARD_GET', { id: 2, rewardRed: 1 });
  await settle();
  // Town goal 2 is now claimed and moves behind 1, but before 3, as its id is smaller.
  expect(order()).toEqual(['攻占4座城池', '攻占1座城池', '攻占2座城池', '攻占3座城池']);
});

// The same answer comes twice: first while the player waits for it on the map, then after he has
// opened the rewards, where it must be dropped.
test.each([
  ['town', CommonTownPanel.instance, () => receive('GC_WORLDWAR_BUILD_COMMON', { data: { id: 2, buildType: 1, state: OPEN } })],
  ['market', WarMarketPanel.instance, () => receive('GC_WORLDWAR_BUILD_SHOP', { id: 2 })],
  ['treasury', WarBaoKuPanel.instance, () => receive('GC_WORLDWAR_BUILD_BAOKU', { id: 2 })],
] as const)('a %s opens with the answer, but not over what the player has gone on to', async (_, dialog, answer) => {
  tap('spBuild');
  await open(dialog, answer);
  dialog.close();
  tap('spBuild');
  await open(WarRewardPanel.instance, () => tap('btnReward'));
  answer();
  await settle();
  expect(dialog.inStage()).toBe(false);
});

test('whoever leaves a town after sweeping it is not brought back', async () => {
  const dialog = CommonTownPanel.instance;
  const data = { id: 2, buildType: 1 };
  await open(dialog, () => receive('GC_WORLDWAR_BUILD_COMMON', { data: { ...data, state: SWEEP } }));
  tap('btnSweep');
  dialog.close();
  // With the dialog open this answer would refresh it in place; after closing, it must not count
  // as a reason to open it.
  receive('GC_WORLDWAR_BUILD_COMMON', { data: { ...data, state: READY } });
  await settle();
  expect(dialog.inStage()).toBe(false);
});
