/*
 * Plays the server's part against the panels of the lair: messages are received, seats and buttons
 * are tapped, and the requests that went out are compared. The helper enter opens the map with a
 * known crowd, and enterMine builds on it to open one mine. The panels are single instances shared
 * by all tests, so each test sets the state it relies on through messages. Calling sent empties
 * the list of requests, which is why it also stands alone before a step whose requests matter.
 */
import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import { open, pass, receive, sent, settle, tap, texts, within } from '../../../test/harness';
import { Global, Hero, RoleAttr } from '../../core';
import { pointer } from '../../engine';
import { Alert, CommonBuyPanel, PanelDefine, PanelManager, RewardPanel } from '../../ui';
import { ZZTeamShapePanel } from '../lineup/ZZTeamShapePanel';
import { DragonLairInfoPanel } from './DragonLairInfoPanel';
import { DragonLairListPanel } from './DragonLairListPanel';
import { DragonLairMainPanel } from './DragonLairMainPanel';
import { DragonLairPreRewardPanel } from './DragonLairPreRewardPanel';
import { DragonLairRankPanel } from './DragonLairRankPanel';
import { DragonLairSelectItemPanel } from './DragonLairSelectItemPanel';
import { DragonLairTeamPanel } from './DragonLairTeamPanel';
import './LongxueHandler';

const map = DragonLairMainPanel.instance;
const mine = DragonLairListPanel.instance;
const fight = DragonLairTeamPanel.instance;
/**
 * The team editor never really opens here; the tests look only at the combat type and the string
 * it was called with.
 */
const editor = vi.spyOn(ZZTeamShapePanel.instance, 'show').mockImplementation(() => {});
const toasts = () => {
  const said = texts(Global.broadcastLayer);
  // Lets the toasts run out, so that the next check sees new ones only.
  pass(3000);
  return said;
};

const sites = [
  { id: 1, type: 1, name: '望龙镇', x: 60, y: 600 },
  { id: 2, type: 3, name: '龙鳞矿', x: 400, y: 400 },
  { id: 3, type: 4, name: '龙角矿', x: 100, y: 800 },
  { id: 4, type: 4, name: '龙睛矿', x: 400, y: 1000 },
  { id: 5, type: 5, name: '龙珠矿', x: 700, y: 800 },
].map(site => ({ ...site, maxCnt: 9 }));
const person = (uuid: string, unionUuid = '') => ({ uuid, unionUuid });
type Info = Parameters<typeof receive<'GC_LONGXUE_INFO'>>[1];
/**
 * By default the player is in the town of district 1 with 5 of 10 stamina, 10 minutes before the
 * end of the season and 11 before the closing. A test overrides just the fields it is about.
 */
const info = (fields: Info = {}) =>
  receive('GC_LONGXUE_INFO', {
    index: 1,
    id: 1,
    tiliCnt: 5,
    tiliCntMax: 10,
    leftTime: 600,
    actLeftTime: 660,
    canBuy: 1,
    ...fields,
  });

const enter = (fields: Info = {}) =>
  open(map, () => {
    // The lists and the info arrive before the message that opens the map. The same mine has three
    // people in district 1 and one in district 2, so a mix-up of districts would show.
    const list = [{ id: 2, uuidList: [person('me', 'us'), person('fellow', 'us'), person('foe', 'them')] }];
    receive('GC_LONGXUE_CITY_LIST', { index: 1, list });
    receive('GC_LONGXUE_CITY_LIST', { index: 2, list: [{ id: 2, uuidList: [person('foe', 'them')] }] });
    info(fields);
    receive('GC_LONGXUE_ONCE', { list: sites, uuid: 'me', unionUuid: 'us', bannerID: 2, rewardMaxTime: 300 });
  });
/**
 * Gives a list, since a mine can be missing from a district or stand there more than once.
 */
const city = (id: number) => map.ui.boxCities.children.filter(({ name }) => name === `longxue${id}`);

type Detail = Parameters<typeof receive<'GC_LONGXUE_DETAIL'>>[1];
/**
 * The index is what the client sends back as its choice; it differs from the item's id so that the
 * two can't be confused unnoticed.
 */
const output = (id: number, index: number, cnt = 10) => ({ item: { id, icon: id, name: `物${id}`, cnt }, sec: 30, index });
async function enterMine(detail: Detail = {}, fields: Info = {}, id = 2): Promise<void> {
  await enter(fields);
  await open(mine, () => mine.show(1, id));
  receive('GC_LONGXUE_DETAIL', { index: 1, id, rewardList: [output(151, 1)], ...detail });
  await settle();
  // Drops the requests made on the way in.
  sent();
}
/** The ground of a seat, by its number. */
const seat = (place: number) => within(mine.ui.listPanel, 'imgSeat')[place - 1];

beforeEach(() => {
  Object.assign(Hero, { roleBase: { uuid: 'me', body: '405010' }, attrs: { [RoleAttr.ZUANSHI]: 100 } });
});
afterEach(() => editor.mockClear());

test('the map is asked for by its number, and shows where everybody is', async () => {
  // Opening by number only sends a request; the map itself comes up with the server's messages.
  await PanelManager.open(PanelDefine.PANEL_ID_5010);
  expect(sent()).toEqual([['CG_JUMP_ICON', { panelID: 5010 }]]);
  await enter();
  const { list, role } = map.ui;
  expect(texts(list)).toEqual(['脉区-1', '2', '脉区-2']);
  expect(texts(city(2)[0])).toEqual(['龙鳞矿', '3/9', '联盟']);
  expect([city(5).length, city(3).length, role.body]).toEqual([1, 1, '405010']);
  // Elsewhere there is no best mine, and the player is not there.
  list.selectedIndex = 1;
  // In district 2 nothing stands for mine 5 and mine 3 appears twice. The guild mark is gone as
  // well, as only a stranger sits there.
  expect([city(5).length, city(3).length, role.body, texts(city(2)[0])]).toEqual([0, 2, '', ['龙鳞矿', '1/9']]);
  // A higher maxIndex adds a third district, yet the one the player is looking at stays chosen.
  receive('GC_LONGXUE_CITY_CHANGE', { maxIndex: 3, index: 2, city: { id: 2, uuidList: [] } });
  expect([list.array.length, list.selectedIndex, texts(city(2)[0])]).toEqual([3, 1, ['龙鳞矿', '0/9']]);
  tap('btnClose');
  expect(sent()).toEqual([['CG_LONGXUE_LEAVE', {}]]);
});

test('the map is drawn also if the server tells who and where the player is once it has opened', async () => {
  // Here the sites come first, and the lists and the player's place follow when the map is already
  // open. The info then has to move the choice to his district and draw him there.
  const at = (index: number, uuidList: object[]) => receive('GC_LONGXUE_CITY_LIST', { index, list: [{ id: 2, uuidList }] });
  await enter();
  map.close();
  await open(map, () => receive('GC_LONGXUE_ONCE', { list: sites, uuid: 'me', rewardMaxTime: 300 }));
  at(1, []);
  at(2, [person('foe'), person('me')]);
  info({ index: 2, id: 2 });
  expect([map.ui.list.selectedIndex, texts(city(2)[0]), map.ui.role.body]).toEqual([1, ['龙鳞矿', '2/9'], '405010']);
});

test('a tap on a place leads there; dragging the map does not', async () => {
  await enter();
  const start = map.ui.bg.y;
  const { ui } = map;
  // From a mine on.
  pointer.down(510, 340);
  pointer.move(510, 320);
  pointer.up(510, 320);
  // The drag began on a mine, so it must both move the ground by 20 and send nothing.
  expect([ui.bg.y - start, sent()]).toEqual([-20, []]);
  await open(mine, () => tap(within(city(1)[0], 'iconCity')[0]));
  // He is already in this town, so its details are asked for without a move. From district 1 to
  // the town of district 2 the move has to go out first.
  expect(sent()).toEqual([['CG_LONGXUE_DETAIL', { index: 1, id: 1 }]]);
  expect([mine.ui.txtTitle.text, mine.ui.listPanel.visible]).toEqual(['望龙镇', false]);
  mine.close();
  ui.list.selectedIndex = 1;
  await open(mine, () => tap(within(city(1)[0], 'iconCity')[0]));
  const there = { index: 2, id: 1 };
  expect(sent()).toEqual([
    ['CG_LONGXUE_MOVE', { ...there, status: 2 }],
    ['CG_LONGXUE_DETAIL', there],
  ]);
});

// The store is full at 300 seconds. So 150 turns on the red dot, 10 does not, and 400 is shown as
// 00:05:00 with the full sign in place of the dot. What was gathered stays on show after the seat
// is lost, but not after the season.
test.each([
  ['without a seat', { id: 1, rewardTime: 0, leftTime: 600 }, [false]],
  ['before the seat was lost', { id: 1, rewardTime: 200, leftTime: 600 }, [true, '00:03:20', true, false]],
  ['at first', { id: 2, rewardTime: 10, leftTime: 600 }, [true, '00:00:10', false, false]],
  ['half full', { id: 2, rewardTime: 150, leftTime: 600 }, [true, '00:02:30', true, false]],
  ['full', { id: 2, rewardTime: 400, leftTime: 600 }, [true, '00:05:00', false, true]],
  ['after the season', { id: 2, rewardTime: 200, leftTime: 0 }, [false]],
])('what has been gathered: %s', async (_, fields, [isShown, ...more]) => {
  await enter(fields);
  const { boxGetReward, txtGetTime, redGet, imgFull, htmlTime } = map.ui;
  info(fields);
  expect(boxGetReward.visible).toBe(isShown);
  if (isShown) expect([txtGetTime.text, redGet.visible, imgFull.visible]).toEqual(more);
  // Once no time is left the label switches to the closing time, 660 seconds or 11 minutes.
  expect(htmlTime.text).toBe(fields.leftTime === 0 ? '结算时间:11分0秒' : '剩余时间:10分0秒');
});

test('stamina is bought as far as the ingots and the day allow', async () => {
  await enter();
  // At a price of 30 the 100 ingots pay for three, though the day would still allow eight. With 10
  // of 10 bought there is a toast and no dialog.
  const offer = (curCnt: number) => receive('GC_LONGXUE_BUYCNT_QUERY', { itemData: { id: 118 }, price: 30, curCnt, maxCnt: 10 });
  offer(10);
  expect([CommonBuyPanel.instance.inStage(), toasts()]).toEqual([false, ['今日购买次数已用完']]);
  await open(CommonBuyPanel.instance, () => offer(2));
  expect(texts(CommonBuyPanel.instance.ui)).toContain('剩余可兑换次数：3');
  tap('btnSure');
  expect(sent()).toEqual([['CG_LONGXUE_BUYCNT', { cnt: 1 }]]);
});

// Seat 1 is the player's, 2 a fellow's who still gathers, 3 one whose is full, 4 a stranger's; the others are free.
const seats = [
  { subID: 4, uuid: 'foe', unionUuid: 'them', name: '甲', rewardTime: 90 },
  { subID: 1, uuid: 'me', unionUuid: 'us', rewardTime: 90 },
  { subID: 2, uuid: 'fellow', unionUuid: 'us', rewardTime: 90 },
  { subID: 3, uuid: 'other', unionUuid: 'us', rewardTime: 0 },
];
const target = (place: number) => ['CG_LONGXUE_TARGET', { combatType: 61, args: `1|2|${place}` }];

// The columns are the seat tapped, the mine where the player is, the request expected, and whether
// he is asked first. Mine 2 means that he has a seat to give up, mine 1 that he is in town. Only a
// seat of his own makes the question necessary.
test.each([
  ['his own', 1, 2, ['CG_LONGXUE_GET_REWARD', {}], false],
  ["a fellow's", 2, 2, null, false],
  ["a fellow's that is full", 3, 1, target(3), false],
  ["a stranger's", 4, 1, target(4), false],
  ['a free one', 9, 1, target(9), false],
  ['a free one in place of his own', 9, 2, target(9), true],
  ["a stranger's in place of his own", 4, 2, target(4), true],
] as const)('a tap on a seat: %s', async (_, place, id, message, isAsked) => {
  await enterMine({ list: seats }, { id });
  tap(seat(place));
  if (isAsked) {
    await settle();
    // Nothing may be sent before he has agreed.
    expect([Alert.instance.inStage(), sent()]).toEqual([true, []]);
    pass(500);
    tap('btnConfirm');
  }
  expect(sent()).toEqual(message ? [message] : []);
  expect(toasts()).toEqual(message ? [] : ['同联盟无法进行抢夺矿脉']);
});

test('a seat fills up while it is watched, and the mine closes when the season is over', async () => {
  await enterMine({ list: seats, unionRate: 250 });
  const labels = () => texts(mine.ui.listPanel).filter(text => /^\d\d:\d\d$|已满/.test(text));
  // The rate comes in hundredths of a percent, so 250 reads 2.5%.
  expect([mine.ui.txtUnionCnt.text, labels().filter(text => text === '已满').length]).toEqual(['2.5%', 1]);
  // The three unfinished seats had 90 seconds to go; a second more turns them all full without a
  // message from the server.
  pass(91_000);
  await settle();
  expect(labels()).toEqual(['已满', '已满', '已满', '已满']);
  // After the end, even a tap on a free seat sends nothing: it brings a toast and closes the mine,
  // and show won't open it again.
  info({ leftTime: 0 });
  tap(seat(9));
  expect([toasts(), mine.inStage(), sent()]).toEqual([['活动已结束'], false, []]);
  mine.show(1, 2);
  expect(mine.inStage()).toBe(false);
});

test('the fight is for the seat that was tapped last, and takes stamina', async () => {
  await enterMine({ list: seats });
  tap(seat(4));
  const defenceList = [{ id: 405010, icon: 405010, index: 2, lv: 30 }];
  await open(fight, () => receive('GC_LONGXUE_TARGET', { roleBase: { lv: 30 }, data: { name: '甲', defenceList } }));
  expect([fight.ui.txtName.text, fight.ui.txtCnt.text]).toEqual(['甲', '5/10']);
  tap('btnFight');
  expect(editor.mock.calls).toEqual([[61, '1|2|4']]);
  // The stamina changes while the dialog is open. The count has to follow, and the button now asks
  // for the offer to buy instead of calling the editor a second time.
  info({ tiliCnt: 0 });
  sent();
  tap('btnFight');
  expect([editor.mock.calls.length, fight.ui.txtCnt.text, sent()]).toEqual([1, '0/10', [['CG_LONGXUE_BUYCNT_QUERY', {}]]]);
});

test('two outputs are chosen: open ones, and never the same', async () => {
  // Outputs 11 and 12 are the ones chosen, 13 is free to choose, and 14 with an amount of 0 is
  // locked.
  const selectList = [output(101, 11), output(105, 12), output(109, 13), output(102, 14, 0)];
  await enterMine({ selectList, selectIndex: 12, selectIndex1: 11 }, {}, 3);
  const { ui } = mine;
  expect([ui.txtReward1.text, ui.txtReward2.text, ui.imgReward3.skin]).toEqual([
    '10/30s',
    '10/30s',
    'res/image/com/equipment/101.png',
  ]);
  const choice = DragonLairSelectItemPanel.instance;
  await open(choice, () => tap('btnSelect3'));
  const shown = () => choice.ui.txtOutput.text;
  const cell = (place: number) => within(choice.ui.panelOutputs, 'cell')[place];
  // Cells count from 0. For the third slot the second slot's choice is grey, and so is the locked
  // one; tapping either changes nothing.
  expect([shown(), cell(1).gray, cell(2).gray, cell(3).gray]).toEqual(['物101  10/30s', true, false, true]);
  tap(cell(1));
  tap(cell(3));
  expect(shown()).toBe('物101  10/30s');
  tap(cell(2));
  expect(shown()).toBe('物109  10/30s');
  sent();
  tap('btnConfirm');
  // The other one, before the answer.
  pass(500);
  await open(choice, () => tap('btnSelect2'));
  pass(500);
  tap('btnConfirm');
  // The two slots have messages of their own. The second still sends 12, so the choice made for
  // the third has not spilled over into it.
  expect(sent()).toEqual([
    ['CG_LONGXUE_SELECT_REWARD_TWO', { selectIndex: 13, id: 3, index: 1 }],
    ['CG_LONGXUE_SELECT_REWARD', { selectIndex: 12, id: 3, index: 1 }],
  ]);
});

test('the log names who and where, and leads to revenge once', async () => {
  await enter();
  const log = DragonLairInfoPanel.instance;
  const logTime = Math.floor(Date.now() / 1000) - 90;
  const entry = { logTime, svrName: 'S1', name: '<b>甲', id: 2, newId: 1 };
  // The first entry can be avenged; the second has no uuid and reads as avenged already. Type 9 is
  // not among the News numbers, and the log has to show the rest all the same.
  const list = [
    { ...entry, logType: 1, uuid: 'foe' },
    { ...entry, logType: 1 },
    { ...entry, logType: 5 },
    { ...entry, logType: 9 },
  ];
  await open(log, () => receive('GC_LONGXUE_LOG', { list }));
  const text = texts(log.ui.panelLog).join('');
  // The name contains a tag, which must appear as plain text and not be taken for markup.
  expect(text).toContain('[S1]<b>甲攻击你的[龙鳞矿]成功，退至望龙镇');
  expect(text).toContain('我占领[龙鳞矿]，开始挖掘');
  // Splitting gives one piece more than there are matches, so 2 means that the words occur exactly
  // once. The 90 seconds are rounded down to one minute.
  expect([text.split('点击复仇').length, text.split('复仇成功').length, text.includes('1分钟前')]).toEqual([2, 2, true]);
  tap(within(log.ui.panelLog, 'btnLine')[0]);
  expect(editor.mock.calls).toEqual([[63, 'foe']]);
});

test('guilds are ranked, and goals reached are taken first', async () => {
  Object.assign(Hero, { bannerID: 2, unionName: '听雨楼' });
  const board = DragonLairRankPanel.instance;
  await open(board);
  expect(sent()).toEqual([['CG_LONGXUE_BOARD', {}]]);
  const list = [{ rank: 1, bannerID: 3, name: '铁衣营', svrName: 'S1', jifen: 90 }];
  const items = [{ id: 151, cnt: 5 }];
  // The player's guild comes without a rank, which has to read as unranked; its name is taken from
  // Hero.
  receive('GC_LONGXUE_BOARD', { list, myRank: { jifen: 4 }, preview: [{ rank1: 1, rank2: 3, items }] });
  await settle();
  const { ui } = board;
  expect([ui.txtNameTop.text, ui.txtVacant.visible, ui.txtRankOwn.text, ui.txtNameOwn.text]).toEqual([
    '铁衣营',
    false,
    '未上榜',
    '听雨楼',
  ]);
  // An unranked guild's chest brings only a toast, while that of a ranked one opens its rewards.
  tap('btnChestOwn');
  expect(toasts()).toEqual(['暂未奖励']);
  await open(RewardPanel.instance, () => tap(within(ui.panelGuilds, 'btnChest')[0]));
  RewardPanel.instance.close();
  await open(DragonLairPreRewardPanel.instance, () => tap('btnPreview'));
  DragonLairPreRewardPanel.instance.close();

  ui.tab.selectedIndex = 1;
  expect(sent()).toEqual([['CG_LONGXUE_DABIAO', {}]]);
  // The order on screen is by what can be done: goal 3 can be taken, 2 is still open, 1 is already
  // taken.
  const goals = [2, 0, 1].map((status, i) => ({ id: i + 1, jifen: 10 * (i + 1), status, items }));
  receive('GC_LONGXUE_DABIAO', { list: goals, jifen: 20, id: 3 });
  await settle();
  const asked = texts(ui.panelGoals).filter(text => text.startsWith('获得'));
  expect(asked).toEqual(['获得30矿脉积分', '获得20矿脉积分', '获得10矿脉积分']);
  tap(within(ui.claimGoal, 'btnGet')[0]);
  // The claim at the top and the first row stand for the same goal, so two taps in a row may send
  // only one request.
  tap(within(ui.panelGoals, 'btnGet')[0]);
  expect(sent()).toEqual([['CG_LONGXUE_DABIAO_GET', { id: 3 }]]);
});
