/*
 * Plays the server and the player against the shipping screens: `receive` feeds in answers, `tap`,
 * `pointer` and `pass` stand for the player and for time, and the checks read ships, texts and
 * requests. The panels are single instances shared by the tests, so what one test leaves in them
 * is still there for the next; `beforeEach` brings the kinds of ships, the chosen lane and the
 * recorded calls back to a known start. `sent` hands over the requests made since it was last
 * called and forgets them, so a bare `sent()` before a step means that what follows is judged
 * alone.
 */
import { beforeEach, expect, test, vi } from 'vitest';
import { isSeen, open, pass, receive, sent, settle, tap, texts } from '../../../test/harness';
import { type Button, clock, pointer } from '../../engine';
import { Alert, CenterBroadcast } from '../../ui';
import { ZZTeamShapePanel } from '../lineup/ZZTeamShapePanel';
import { ShipAltarPanel } from './altar/ShipAltarPanel';
import './CaoyunHandler';
import { ShipRankRewardPanel } from './ranks/ShipRankRewardPanel';
import { ShipPanel } from './river/ShipPanel';
import { ShipInfoPanel } from './ShipInfoPanel';
import { ShipLogPanel } from './ShipLogPanel';
import { ShipLuckyPanel } from './ShipLuckyPanel';
import { ShipPlayerListPanel } from './ShipPlayerListPanel';
import { TransportListPanel } from './TransportListPanel';
import { TransportSupportPanel } from './TransportSupportPanel';

const river = ShipPanel.instance;
const shipping = TransportListPanel.instance;
/**
 * The toast still appears, as a plain spy calls through; the formation screen behind `editor` is
 * replaced by nothing, so its arguments can be checked without opening it.
 */
const toast = vi.spyOn(CenterBroadcast, 'show');
const editor = vi.spyOn(ZZTeamShapePanel.instance, 'show').mockImplementation(() => {});
/**
 * Goes through `sent`, so asking for the names uses up the record as well.
 */
const names = () => sent().map(([name]) => name);

const item = (id: number, cnt: number) => ({ id, icon: id, cnt, name: `item ${id}`, rare: 3, mainType: 1 });
const kind = (quality: number) => ({
  quality,
  body: quality,
  name: ['商船', '走舸', '楼船', '门舰', '龙舰'][quality - 1],
  sailTime: 7200,
  yunshuCost: [item(102, quality * 10)],
  yunshuItems: [item(115, 100)],
  lanjieItems: [item(115, 50), item(101, 50)],
});
/**
 * By default 1800 of the 7200 seconds of `kind` are left, so such a ship is three quarters of the
 * way along.
 */
const ship = (id: number, more = {}) => ({ id, quality: 1, sailTime: 1800, status: 1, pos: 1, head: -1, ...more });
/**
 * Lane 1 counts as the first message of a set unless told otherwise, so `lane(1, …)` begins a new
 * set and `lane(2, …)` adds to the one under way.
 */
const lane = (ind: number, list: object[], isFirst = Number(ind === 1)) => receive('GC_CAOYUN_LIST', { ind, list, isFirst });
const info = (more = {}) =>
  receive('GC_CAOYUN_INFO', { yunshuCnt: 2, yunshuMax: 3, lanjieCnt: 0, lanjieMax: 5, beiLanjieCnt: 1, dotList: 6, ...more });
const lanes = () => texts(river.ui.listLane);
/**
 * Lists the ships of the chosen lane, in the order of their nodes.
 */
const seen = () => river.shipList.map(({ data }) => data!.id);
/**
 * Rounds to tenths, so that the checks do not hang on the last digits of a fraction.
 */
const placeOf = (id: number) => {
  const { x, y } = river.shipList.find(({ data }) => data?.id === id)!;
  return [x, y].map(value => Math.round(value * 10) / 10);
};

// Runs before the lanes are filled, because the place of a ship depends on the whole voyage of its
// kind. The closing `sent()` drops whatever these steps may have asked.
beforeEach(() => {
  toast.mockClear();
  editor.mockClear();
  receive('GC_CAOYUN_SHIP_CONF', { list: [1, 2, 3, 4, 5].map(kind), shipMax: 15 });
  river.curInd = 1;
  sent();
});

test('ships stand where the clock has brought them, also after nobody has looked', async () => {
  lane(1, [ship(1), ship(2, { sailTime: 7200, pos: 2, quality: 5 }), ship(3, { sailTime: 5, pos: 99 })]);
  await open(river, info);
  expect([placeOf(1), placeOf(2), placeOf(3)[0]]).toEqual([[222.5, 345], [90, 660], 289.8]);
  // Ten seconds outlast the five that ship 3 had left, so it goes from the river and from the
  // count of its lane; the 15 is `shipMax`.
  pass(10_000);
  expect([seen(), lanes()]).toEqual([[1, 2], ['河道1: 2/15舰']]);
  river.directClose();
  // No lane message comes while the river is closed, so the new place has to follow from the time
  // that went by and not from frames drawn. Ship 2 had 7200 seconds left and has now sailed 730 of
  // them.
  pass(720_000);
  await open(river);
  // A tenth of the whole voyage, and ten seconds.
  expect(placeOf(2).map(Math.round)).toEqual([117, 621]);
});

test('lanes come in pages; a new set replaces them, and the lane that was chosen if it is gone', async () => {
  lane(1, [ship(1)]);
  lane(2, [ship(2)]);
  // A second page for the same lane adds to the first: one ship and two more make the 3 of 3/15.
  lane(2, [ship(3), ship(4)]);
  await open(river, info);
  expect(lanes()).toEqual(['河道1: 1/15舰', '河道2: 3/15舰']);
  river.ui.listLane.selectedIndex = 1;
  expect(seen().sort()).toEqual([2, 3, 4]);
  // The new set drops ships 1 to 4, but it has a lane 2 again, so the player stays there and sees
  // ship 6.
  lane(1, [ship(5)]);
  lane(2, [ship(6)]);
  info();
  expect([river.curInd, seen()]).toEqual([2, [6]]);
  // The second lane is still on its way.
  river.ask();
  // Between the two pages lane 2 is missing for a whole second. The choice must survive that gap
  // instead of falling back to lane 1.
  lane(1, [ship(5)]);
  pass(1000);
  lane(2, [ship(6)]);
  info();
  expect([river.curInd, seen()]).toEqual([2, [6]]);
  // This set ends without a lane 2, as `info` follows at once, so the choice has to move to lane
  // 1.
  lane(1, [ship(7)]);
  info();
  expect([river.curInd, lanes(), seen()]).toEqual([1, ['河道1: 1/15舰'], [7]]);
  // The counts do not have to follow.
  lane(1, [ship(8)]);
  // With no `info` to end the set, a second of waiting must be enough for the new ships to show.
  pass(1000);
  expect(seen()).toEqual([8]);
});

test('a new ship is shown once, on whichever lane it sails', async () => {
  lane(1, [ship(1)]);
  lane(2, [ship(2)]);
  await open(river, info);
  // Ship 3 joins the lane in view, and the remaining voyages fall from 2 to the 1 of 1/3.
  receive('GC_CAOYUN_ADD_SHIP', { riverInd: 1, ship: ship(3), yunshuCnt: 1 });
  expect([seen(), river.ui.txtYunshu.text]).toEqual([[1, 3], '1/3']);
  // A ship on the other lane takes the view along to lane 2; with no voyage left the red dot goes
  // out.
  receive('GC_CAOYUN_ADD_SHIP', { riverInd: 2, ship: ship(4), yunshuCnt: 0 });
  expect([river.curInd, seen(), river.ui.redYunshu.visible]).toEqual([2, [2, 4], false]);
});

test('a wreck is salvaged by a tap, everywhere; after that it tells of itself', async () => {
  lane(1, [ship(1, { status: 2 })]);
  lane(2, [ship(2, { status: 2 })]);
  await open(river, info);
  const [wreck] = river.shipList;
  // Emits on the button itself, so the position of the ship under the pointer does not matter
  // here.
  const press = () => wreck.btnShip.emit('click');
  press();
  press();
  // Two presses make one request: the second comes while the first is unanswered.
  expect(sent()).toEqual([['CG_CAOYUN_DALAO', { id: 1 }]]);
  expect(river.ui.redSalvage.visible).toBe(true);
  // The answer names both wrecks although just ship 1 was asked for, so ships on lanes out of view
  // must change as well.
  receive('GC_CAOYUN_DALAO', { id: [1, 2] });
  // A tap directly after the answer sends nothing; 600 milliseconds later the same node asks for
  // the details of the ship.
  press();
  expect(sent()).toEqual([]);
  pass(600);
  press();
  expect([sent(), river.ui.redSalvage.visible]).toEqual([[['CG_CAOYUN_SHIP_DETAIL', { id: 1 }]], false]);
  river.ui.listLane.selectedIndex = 1;
  // Ship 2 was out of view when the answer came, yet it has taken the new status too.
  expect(river.shipList[0].data!.status).toBe(3);
});

test('the river is dragged within its edges, and a drag is no tap on a ship', async () => {
  lane(1, [ship(1, { pos: 8 })]);
  await open(river, info);
  const { boxRiver } = river.ui;
  // The place of the ship on the stage, so that the first drag can start right on it.
  const { x, y } = river.shipList[0].btnShip.toStage();
  const drag = (fromX: number, fromY: number, toX: number, toY: number) => {
    pointer.down(fromX, fromY);
    pointer.move(toX, toY);
    pointer.up(toX, toY);
  };
  sent();
  // Pulls right and down, where the river already ends: it must stop at 0, 0 and show no gap.
  drag(x + 50, y + 50, 710, 1000);
  expect([boxRiver.x, boxRiver.y]).toEqual([0, 0]);
  // Pulls 700 left and 700 up. The river stops where its right and lower edges meet those of the
  // 720 by 1280 stage, and no request was made for the ship under the finger.
  drag(710, 1000, 10, 300);
  expect([boxRiver.x, boxRiver.y, names()]).toEqual([720 - boxRiver.width, 1280 - boxRiver.height, []]);
});

test('what the screen has asked by itself does not bring it back', async () => {
  lane(1, [ship(1)]);
  await open(river, info);
  // A minute is long enough for the open river to ask for news by itself; the answer is then held
  // back until the screen is closed.
  pass(60_000);
  expect(names()).toContain('CG_CAOYUN_QUERY');
  tap('btnClose');
  info();
  expect(river.inStage()).toBe(false);
  // The refusal must not last: a later answer has to be able to open the river again.
  await open(river, info);
});

const voyages = (more = {}) =>
  receive('GC_CAOYUN_YUNSHU_QUERY', { quality: 1, yunshuCnt: 1, yunshuMax: 3, lucky: 18, effect: 0, yunshuCD: 0, ...more });
/** The last kind stands below the edge of the list. */
const send = (quality: number) => {
  // The price identifies the kind: quality 5 costs 50, so the text '50' shows that the list holds
  // that kind before it is sent.
  const row = texts(shipping.ui.panelKinds);
  expect(row).toContain(String(quality * 10));
  // The cast reaches `send` without a tap, which could not land on a row that is out of view.
  (shipping as unknown as { send(kind: object): void }).send(kind(quality));
};

test('ships are chosen by their kinds; luck is told once', async () => {
  // `effect: 1` brings up the luck dialog; the default of 0, used from here on, must leave it
  // closed.
  await open(ShipLuckyPanel.instance, () => voyages({ effect: 1, yunshuCD: 3725 }));
  expect(ShipLuckyPanel.instance.ui.txtLucky.text).toBe('18%');
  ShipLuckyPanel.instance.close();
  voyages({ yunshuCD: 3725 });
  await settle();
  expect(ShipLuckyPanel.instance.inStage()).toBe(false);
  // 3725 seconds are 1 hour, 2 minutes and 5 seconds; the seconds are left out. With a wait of 0
  // the whole phrase disappears, as checked below.
  expect(shipping.ui.txtCount.text).toBe('1/3  次数恢复：1时2分');
  expect(texts(shipping.ui.panelKinds)).toEqual(expect.arrayContaining(['商船', '2小时', '10']));
  voyages();
  expect(shipping.ui.txtCount.text).toBe('1/3');

  sent();
  await open(Alert.instance, () => send(2));
  tap('btnConfirm');
  expect(sent()).toEqual([['CG_CAOYUN_YUNSHU_DO', { uuid: '', quality: 2 }]]);
  // The confirmation alone does not close the list; the test sends the answer of the server for
  // that.
  receive('GC_CAOYUN_YUNSHU_DO', {});
  expect(shipping.inStage()).toBe(false);
});

test('the kinds of ships open although an earlier answer was lost, but not over what the player has gone on to', async () => {
  lane(1, []);
  await open(river, info);
  // A wait of one second runs out during the next three, which makes the list ask again.
  await open(shipping, () => voyages({ yunshuCD: 1 }));
  // It asks anew, and nothing comes.
  pass(3000);
  expect(names()).toContain('CG_CAOYUN_YUNSHU_QUERY');
  shipping.close();
  pass(3000);
  // The question from before is still unanswered. It must not block this tap, whose answer opens
  // the list.
  tap('btnYunshu');
  await open(shipping, voyages);
  shipping.close();
  pass(1000);
  tap('btnYunshu');
  // The player moves on to the altar while the list is still being fetched, so the answer below
  // comes too late to open anything.
  await open(ShipAltarPanel.instance, () => tap('btnAltar'));
  voyages();
  expect(shipping.inStage()).toBe(false);
  // The altar is a shared instance and would otherwise stay open for the tests that follow.
  ShipAltarPanel.instance.close();
});

test('the best ship is guarded by the player, by a friend, or does not leave', async () => {
  await open(shipping, voyages);
  // Opens the question for the best kind, drops earlier requests, lets `how` deal with the
  // question and returns what that alone has sent.
  const answer = async (how: () => void) => {
    await open(Alert.instance, () => send(5));
    pass(500);
    sent();
    how();
    return sent();
  };
  // Closing the question without a choice keeps the ship at home; the cancel button asks for the
  // list of friends instead.
  expect(await answer(() => Alert.instance.close())).toEqual([]);
  expect(await answer(() => tap('btnCancel'))).toEqual([['CG_CAOYUN_FRIEND_QUERY', {}]]);

  // The second friend has status 2, shown as being under way, and cannot be picked; the other two
  // can.
  const friends = ['甲', '乙', '丙'].map((name, i) => ({ roleBase: { uuid: name, name }, heros: [], status: i === 1 ? 2 : 1 }));
  const support = TransportSupportPanel.instance;
  // `isEnd: 0` announces more pages, so the dialog must wait. 甲 from this page still has to appear
  // beside 丙 from the next.
  receive('GC_CAOYUN_FRIEND_QUERY', { list: friends.slice(0, 1), isEnd: 0, svrName: 'S1' });
  expect(support.loading || support.inStage()).toBe(false);
  await open(support, () => receive('GC_CAOYUN_FRIEND_QUERY', { list: friends.slice(1), isEnd: 1, svrName: 'S1' }));
  pass(600);
  const rows = texts(support.ui.panelFriends);
  expect(rows).toEqual(expect.arrayContaining(['[S1]甲', '[S1]丙', '好友运输中']));
  const { x, y } = support.ui.panelFriends.toStage();
  // Rows are 148 high and the finger lands 40 below the top of one: row 2 is touched at 296 + 40 =
  // 336.
  const choose = (row: number) => {
    pointer.down(x + 600, y + 148 * row + 40);
    pointer.up(x + 600, y + 148 * row + 40);
  };
  // He has a ship of his own; then one is chosen and let go again.
  for (const taps of [[1], [0, 0]]) {
    // A tap on the busy friend picks nobody, and a second tap on row 0 takes the first one back;
    // both leave the confirm button with nothing to send.
    for (const row of taps) choose(row);
    tap('btnOk');
    expect(toast).toHaveBeenLastCalledWith('未选择好友');
    toast.mockClear();
  }
  choose(0);
  // A new pick replaces the old one, so 丙 is sent and 甲 is not.
  choose(2);
  // His head only opens his card.
  tap(support.ui.panelFriends.getCell(2)!.find('head')!);
  tap('btnOk');
  expect(sent()).toEqual([['CG_CAOYUN_YUNSHU_DO', { uuid: '丙', quality: 5 }]]);
  // The friend must not stay behind in the list of ships, or the next voyage would name him again.
  expect([support.inStage(), shipping.inStage(), shipping.uuid]).toEqual([false, false, '']);
});

test('who is to be intercepted must be chosen, and anew in each list', async () => {
  const targets = (ids: number[]) =>
    receive('GC_CAOYUN_LANJIE_QUERY', {
      list: ids.map(id => ({ id, roleBase: { uuid: `r${id}`, name: `player ${id}` }, svrName: 'S1', quality: 2 })),
      lanjieCnt: 3,
      lanjieMax: 5,
    });
  const panel = ShipPlayerListPanel.instance;
  await open(panel, () => targets([11, 12]));
  pass(600);
  expect(panel.ui.txtCount.text).toBe('3/5');
  const { x, y } = panel.ui.panelShips.toStage();
  // Touches the second row, 60 below its top after a first row of 142, which is why ship 12 is
  // expected and not 11.
  const tapRow = () => {
    pointer.down(x + 560, y + 142 + 60);
    pointer.up(x + 560, y + 142 + 60);
  };
  tapRow();
  tap('btnLanjie');
  expect(editor).toHaveBeenLastCalledWith(54, '12');
  editor.mockClear();
  // The same row now holds ship 14. The old choice must not carry over, so the button answers with
  // a toast and opens no formation.
  targets([13, 14]);
  tap('btnLanjie');
  expect([editor.mock.calls, toast.mock.calls]).toEqual([[], [['请选择你要拦截的船!']]]);
  // An empty list has to say so instead of leaving the former rows on screen.
  targets([]);
  pass(20);
  expect(texts(panel.ui)).toContain('暂无可拦截的船只');
});

test.each([
  [1, '拦截', false],
  [2, '被击毁', true],
  [3, '被击毁', true],
])('a ship of status %i', async (status, label, isDisabled) => {
  const hero = { id: 405010, name: '铁无衣', lv: 9, rank: 4 };
  await open(ShipInfoPanel.instance, () =>
    receive('GC_CAOYUN_SHIP_DETAIL', {
      id: 31,
      quality: 3,
      status,
      roleBase: { uuid: 'rival-1', name: '长庚' },
      svrName: 'S1',
      heros: [hero, hero],
    }),
  );
  const { ui } = ShipInfoPanel.instance;
  // Two heroes were sent, so the second place is filled and the third is hidden.
  expect([ui.btnLanjie.label, ui.btnLanjie.disabled, isSeen(ui.hero2), ui.hero3.visible]).toEqual([
    label,
    isDisabled,
    true,
    false,
  ]);
  expect([texts(ui).includes('长庚的'), texts(ui).includes('全服第4')]).toEqual([true, true]);
});

test('the log tells what was, and what can be done about it', async () => {
  await open(river, info);
  expect(river.ui.redLog.visible).toBe(true);
  const entry = { quality: 2, itemDesc: '玉石×5', svrName: 'S1', name: '<b>长庚', id: 77, uuid: '' };
  // Two entries are of type 5, and of these the one at index 2 gets a `uuid`. That difference
  // decides whether revenge is offered, so the phrase for it occurs once.
  const types = [1, 4, 5, 5, 7];
  await open(ShipLogPanel.instance, () =>
    receive('GC_CAOYUN_LOG', {
      list: types.map((logType, i) => ({ ...entry, logType, logTime: Date.now() / 1000 - 7200, uuid: i === 2 ? 'rival-9' : '' })),
    }),
  );
  const said = texts(ShipLogPanel.instance.ui).join('\n');
  // Names come from players: the `<b>` in this one must show as plain characters, although the log
  // itself uses rich text.
  expect(said).toContain('您的走舸，完好无损抵达目的地，获得了玉石×5。');
  expect(said).toContain('[S1]<b>长庚拦截了您的走舸');
  expect(said).toContain('您护卫了走舸，进入河道开始运输');
  expect(said).toContain('2小时前');
  expect([said.match(/再次拦截/g)?.length, said.match(/点击复仇/g)?.length]).toEqual([1, 1]);
  const lines = ShipLogPanel.instance.ui.panelLog.children as unknown as { btnLine: Button }[];
  // Taps the entries at index 1 and 2, the two that offer an action: the first passes the id of
  // the ship, the second the `uuid` of the rival.
  for (const { btnLine } of lines.slice(1, 3)) tap(btnLine);
  expect(editor.mock.calls).toEqual([
    [54, '77'],
    [56, 'rival-9|2'],
  ]);
  // Opening the log has put out the red dot that was lit at the start.
  expect(river.ui.redLog.visible).toBe(false);
  // Whoever has left before the answer is not brought back by it.
  ShipLogPanel.instance.close();
  pass(1000);
  tap('btnLog');
  river.close();
  info({ dotList: 0 });
  await settle();
  expect(river.inStage()).toBe(false);
});

test('an altar takes only what it has asked for, and shows how far its favours are', async () => {
  const panel = ShipAltarPanel.instance;
  const offers = [1, 2, 3].map(id => ({ id, item: item(101, 500_000), back: item(115, 60) }));
  const buffs = [2, 5, 8].map(cnt => ({ cnt, name: `favour ${cnt}` }));
  // `tag` says which altar answers, and the offerings made and those left add up to 8.
  const altar = (tag: number, cnt: number) =>
    receive('GC_CAOYUN_JITAN_QUERY', { tag, list: offers, jitanBuffList: buffs, cnt, maxCnt: 8, jisiCnt: 8 - cnt });
  await open(panel);
  expect(sent()).toEqual([['CG_CAOYUN_JITAN_QUERY', { tag: 1 }]]);
  tap('btnOffer1');
  // Nothing has been answered yet, so there is no offer that a tap could stand for.
  expect(sent()).toEqual([]);
  altar(1, 5);
  const { ui } = panel;
  // Five of eight offerings fill 450 × 5 / 8 = 281.25. The favour due at 5 has the colour of a
  // reached one, the favour due at 8 does not.
  expect([ui.imgBar.width, ui.boxBuff3.x, ui.txtBuff2.color, ui.txtBuff3.color]).toEqual([281.25, 575, '#60d676', '#e6a66c']);
  tap('btnOffer2');
  expect(sent()).toEqual([['CG_CAOYUN_JITAN_DO', { tag: 1, id: 2 }]]);
  // More offerings than the maximum must not push the bar past its full 450.
  altar(1, 20);
  expect(ui.imgBar.width).toBe(450);
  ui.tab.selectedIndex = 1;
  // The answer about the first altar comes late.
  altar(1, 6);
  // The second altar is chosen but unanswered. The late answer for the first must not fill it, or
  // this tap would make an offering at the wrong altar.
  tap('btnOffer2');
  expect(sent()).toEqual([['CG_CAOYUN_JITAN_QUERY', { tag: 2 }]]);
});

test('whoever has the altar or the ships to intercept open at midnight sees what the new day allows', async () => {
  for (const [dialog, question] of [
    [ShipAltarPanel.instance, 'CG_CAOYUN_JITAN_QUERY'],
    [ShipPlayerListPanel.instance, 'CG_CAOYUN_LANJIE_QUERY'],
  ] as const) {
    await open(dialog);
    // Drops the question asked at opening; the one found below then comes from the change of day.
    sent();
    // A step of 24 hours crosses midnight whatever the hour of the test; the second that follows
    // gives the dialog time to notice.
    clock.advance(86_400_000);
    pass(1000);
    expect(names()).toContain(question);
  }
});

test('rankings and their rewards, each with what is the player’s', async () => {
  const panel = ShipRankRewardPanel.instance;
  await open(panel);
  expect(sent()).toEqual([['CG_CAOYUN_BOARD', { tag: 1 }]]);
  // Rank 0 means that the player is not placed, and is shown in words instead of as a number.
  receive('GC_CAOYUN_BOARD', {
    tag: 1,
    list: [{ rank: 1, roleBase: { name: '长庚' }, jifen: 80 }],
    myRank: { rank: 0, jifen: 5 },
  });
  pass(600);
  expect(texts(panel.ui)).toEqual(expect.arrayContaining(['长庚', '积分：80', '未上榜']));
  // The last tab turns from rankings to rewards, and to those of the second ranking, hence `tag:
  // 2`.
  panel.ui.tab.selectedIndex = 3;
  expect([sent(), panel.ui.txtTitle.text]).toEqual([[['CG_CAOYUN_REWARD', { tag: 2 }]], '拦截奖励']);
  const tiers = [
    [1, 1],
    [4, 10],
  ].map(range => ({ range, items: [item(115, range[1])] }));
  // Rank 7 falls into the tier from 4 to 10, so the player's own reward is the count of 10 from
  // that tier and not the 1 from the first.
  receive('GC_CAOYUN_REWARD', { tag: 2, list: tiers, myRank: 7 });
  pass(600);
  expect(texts(panel.ui)).toContain('4~10');
  expect(texts(panel.ui.rewardsOwn)).toContain('10');
});
