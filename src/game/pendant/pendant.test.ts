/*
 * Tests the pendant screens against hand-made server messages, and at the end the server's own
 * rules. The screen tests feed messages in with receive, tap named nodes, and compare what the
 * client has sent. A call of sent() also empties the record, so a bare call discards what came
 * before and the next comparison covers the later messages alone. The last test enters a server
 * session and asks it directly, without panels.
 */
import { beforeEach, expect, test, vi } from 'vitest';
import { countOf } from '../../../server/bag';
import { isSeen, open, pass, receive, sent, settle, tap, texts } from '../../../test/harness';
import { enter } from '../../../test/world';
import { Hero, RoleAttr } from '../../core';
import type { Sprite } from '../../engine';
import { Alert, CenterBroadcast, RewardCommonPanel } from '../../ui';
import '../hero/HeroHandler';
import { Roster } from '../../../server/roster';
import { SmithyPanel } from '../forge/SmithyPanel';
import { PeiShiListPanel } from './PeiShiListPanel';
import { PeiShiPanel } from './PeiShiPanel';
import './PeishiHandler';
import { Ornaments } from './server';
import { YuPeiBackPanel } from './YuPeiBackPanel';
import { YuPeiData } from './YuPeiData';
import { YuPeiMixPanel } from './YuPeiMixPanel';
import { YuPeiNumSelect } from './YuPeiNumSelect';
import { YuPeiPanel } from './YuPeiPanel';
import { YuPeiResetPanel } from './YuPeiResetPanel';
import { YuPeiSelectPanel } from './YuPeiSelectPanel';

const panel = PeiShiPanel.instance;
const workshop = YuPeiPanel.instance;
const toast = vi.spyOn(CenterBroadcast, 'show');

/**
 * Makes a pendant as the server sends it. Unless told otherwise it is a single plain one of rarity
 * 3 and type 1.
 */
const pendant = (yupeiIdx: number, { id = 10, rare = 3, lv = 0, cnt = 1, type = 1 } = {}) => ({
  id,
  name: `佩${yupeiIdx}`,
  rare,
  cnt,
  yupei: [{ yupeiIdx, yupeiType: type, lv, attrs: [{ key: 101, value: 50 }] }],
});
const bag = (...list: object[]) => receive('GC_YUPEI_BAG_LIST', { list });
const places = () => YuPeiData.getDatas().map(({ index }) => index);

// YuPeiData and the spy on toasts are shared by the tests; without this, pendants and calls of one
// test would show up in the next.
beforeEach(() => {
  YuPeiData.clear();
  toast.mockClear();
});

test('pendants lie in their order, and follow the bag', () => {
  bag(pendant(1, { rare: 2 }), pendant(2, { rare: 5, id: 20 }), pendant(3, { rare: 5, lv: 3 }), pendant(4, { rare: 5, type: 2 }));
  // The three of rarity 5 come before the one of rarity 2, and the strengthened pendant 3 leads
  // them.
  expect(places()).toEqual([3, 4, 2, 1]);
  const [, shown] = YuPeiData.getDatas();
  // Place 4 gets new data, place 3 is emptied by a message without itemData, and place 9, which
  // holds nothing, changes nothing. The object taken out beforehand shows rarity 6 afterwards, so
  // the record is updated in place and not replaced.
  receive('GC_YUPEI_BAG_CHANGE', { itemIndex: 4, itemData: [pendant(4, { rare: 6, type: 2 })] });
  receive('GC_YUPEI_BAG_CHANGE', { itemIndex: 3 });
  receive('GC_YUPEI_BAG_CHANGE', { itemIndex: 9 });
  expect([places(), shown.rare, YuPeiData.getDatasByType(2)]).toEqual([[4, 2, 1], 6, [shown]]);
});

const EMPTY = { state: 1 };
const FILLED = { state: 2, gem: [pendant(0)] };
const LOCKED = { state: 0, holeOpenLV: 6 };
/**
 * The fields of level are spread over the defaults and can replace them. Of the five holes, those
 * not given are locked until level 6.
 */
const ornament = (heroIdx: number, level: object, ...holes: object[]) =>
  receive('GC_PEISHI_MAIN_QUERY', {
    heroIdx,
    heroID: 200 + heroIdx,
    shipingLv: 3,
    peishiLv: 2,
    attrs: [{ key: 101, value: 10 }],
    ...level,
    hole: [0, 1, 2, 3, 4].map(i => ({ holeID: i + 1, ...(holes[i] ?? LOCKED) })),
  });

async function openOrnaments(): Promise<void> {
  // The third hero has 9 stars, one short of what the server's wearer asks for.
  const hero = (index: number, star = 10) => ({ index, id: 200 + index, uuid: `u${index}`, lv: 50, star });
  receive('GC_HERO_BAG_LIST', { list: [hero(1), hero(2), hero(3, 9)], isFirst: 1 });
  await open(panel);
  await settle();
}

test('an ornament rises only while its own state is on the screen', async () => {
  await openOrnaments();
  expect(sent().at(-1)).toEqual(['CG_PEISHI_MAIN_QUERY', { heroIdx: 1, heroID: 201 }]);
  const needItem = [{ id: 101, cnt: 5 }];
  // Level 0 is an ornament not yet opened: the unlock button stands in place of the tabs, and the
  // missing present value is shown as 0 beside the gain of 10.
  ornament(1, { peishiLv: 0, needItem, attrsNext: [{ key: 101, value: 10 }], attrs: [] });
  expect([isSeen(panel.ui.btnUnlock), isSeen(panel.ui.tab), texts(panel.ui.attrs)]).toEqual([true, false, ['攻击', '0', '+10']]);
  tap('peishi1');
  expect(toast).toHaveBeenCalledWith('佩饰6级开启');
  tap('btnUnlock');
  expect(sent()).toEqual([['CG_PEISHI_OPEN_DO', { heroIdx: 1, heroID: 201 }]]);
  // Hero 2 is chosen but his state has not come yet. The tap on unlock sends nothing, and neither
  // does the late answer for hero 1, so the query stands alone.
  panel.ui.strip.list.selectedIndex = 1;
  tap('btnUnlock');
  ornament(1, { needItem });
  expect(sent()).toEqual([['CG_PEISHI_MAIN_QUERY', { heroIdx: 2, heroID: 202 }]]);
  // The ornament has level 4 but the crystal level is 3, so the level that counts is given in
  // brackets.
  ornament(2, { needItem, peishiLv: 4 }, EMPTY);
  expect(texts(panel.ui.txtPeishiLv).join('')).toBe('佩饰等级：4(3)');
  tap('btnUpgrade');
  expect(sent()).toEqual([['CG_PEISHI_DO_UP', { heroIdx: 2, heroID: 202 }]]);
  // This message differs from the last in having no needItem, and that marks the ornament as full
  // although its level is 2.
  ornament(2, {}, EMPTY);
  expect([isSeen(panel.ui.imgFullLv), isSeen(panel.ui.btnUpgrade)]).toEqual([true, false]);
});

test('the chosen pendant is strengthened, a locked hole leads back, and an empty one is filled out of the bag', async () => {
  await openOrnaments();
  receive('GC_BAG_LIST', { list: [{ id: 146, cnt: 50, mainType: 1 }], isFirst: 1 });
  ornament(1, {}, FILLED, EMPTY);
  sent();
  panel.ui.tab.selectedIndex = 1;
  const hole = { heroID: 201, heroIndex: 1, holeID: 1 };
  tap('btnStrength');
  expect(sent()).toEqual([['CG_YUPEI_UP_QUERY', hole]]);
  const step = { curLv: 3, maxLv: 20, upNeed: [{ id: 146, cnt: 5 }], upAttrs: [{ key: 101, value: 7 }] };
  // The answer names hero 2 while hero 1 is on the screen, so it brings no price and the next tap
  // still sends nothing.
  receive('GC_YUPEI_UP_QUERY', { ...hole, heroIndex: 2, ...step });
  tap('btnStrength');
  expect(sent()).toEqual([]);
  receive('GC_YUPEI_UP_QUERY', { ...hole, ...step });
  expect([panel.ui.txtLv.text, texts(panel.ui.attrs)]).toEqual(['3/20', ['攻击', '50', '+7']]);
  const dotWith = (itemCnt: number) => {
    receive('GC_ITEM_BAG_CHANGE', { itemID: 146, itemCnt });
    return isSeen(panel.ui.redStrength);
  };
  // The step costs 5, so the dot must be dark at 4 and lit at exactly 5.
  expect([dotWith(4), dotWith(5)]).toEqual([false, true]);
  // One step at a time, each at the price that is shown.
  tap('btnStrength');
  // Three taps lead to one deed: the second finds the first unanswered, and the third comes while
  // the price of the next level is still being asked for.
  tap('btnStrength');
  receive('GC_YUPEI_UP_DO', { ...hole, yupei: pendant(0, { lv: 4 }) });
  tap('btnStrength');
  expect(sent()).toEqual([
    ['CG_YUPEI_UP_DO', hole],
    ['CG_YUPEI_UP_QUERY', hole],
  ]);
  // The locked hole shows its opening level, and the choice returns to hole 1, which is queried
  // again.
  tap('peishi5');
  expect([toast.mock.lastCall, sent()]).toEqual([['佩饰6级开启'], [['CG_YUPEI_UP_QUERY', hole]]]);

  // Hole 2 is empty, so the list opens from btnPut. The message carries both the pendant's id, 30,
  // and its place in the bag, 7.
  bag(pendant(7, { id: 30 }), pendant(8, { type: 2 }));
  tap('peishi2');
  await open(PeiShiListPanel.instance, () => tap('btnPut'));
  tap('btnPuton');
  const wear = { heroIdx: 1, heroID: 201, holeID: 2, yupeiID: 30, yupeiIndex: 7 };
  expect([sent(), PeiShiListPanel.instance.inStage()]).toEqual([[['CG_PEISHI_HOLE_WEAR_DO', wear]], false]);
  tap('peishi1');
  sent();
  await open(PeiShiListPanel.instance, () => tap('btnChange'));
  tap('btnPutoff');
  expect(sent()).toEqual([['CG_PEISHI_HOLE_WEAR_OFF', { heroIdx: 1, heroID: 201, holeID: 1, yupeiID: 10 }]]);
});

test('out of the workshop the player comes back to the hero whom he left', async () => {
  const forge = SmithyPanel.instance;
  await openOrnaments();
  panel.close();
  // The panel is opened through the smithy this time, so that the workshop has to cover the smithy
  // and still lead back to hero 2.
  await open(panel, () => forge.show(forge.PEISHI));
  panel.ui.strip.list.selectedIndex = 1;
  ornament(2, {}, EMPTY);
  panel.ui.tab.selectedIndex = 1;
  await open(workshop, () => tap('btnMix'));
  expect(forge.inStage()).toBe(false);
  sent();
  await open(panel, () => workshop.close());
  expect(sent()).toContainEqual(['CG_PEISHI_MAIN_QUERY', { heroIdx: 2, heroID: 202 }]);
});

/** The cells of a list, in their order. */
const cellsIn = (node: Sprite): Sprite[] => (node.name === 'GridBg' ? [node] : node.children.flatMap(cellsIn));

test('up to ten pendants are broken down, precious ones only after a question', async () => {
  bag(pendant(1, { cnt: 7 }), pendant(2, { cnt: 5, rare: 2 }), pendant(3, { rare: 4 }), pendant(4, { rare: 2, lv: 1 }));
  await open(workshop, () => workshop.show());
  await settle();
  pass(1000);
  sent();
  // The least precious first: 2, 4, 1, 3.
  const choose = (place: number) => tap(cellsIn(YuPeiMixPanel.instance.ui.list)[place]);
  // Cell 3 holds the pendant of rarity 4, which raises the question; cancelling leaves it out of
  // the list that is sent below.
  await open(Alert.instance, () => choose(3));
  pass(500);
  tap('btnCancel');
  pass(500);
  tap('btnOneKey');
  tap('qiansanGrid10');
  choose(2);
  await open(YuPeiNumSelect.instance, () => choose(2));
  pass(500);
  tap('btnSure');
  pass(500);
  tap('btnRetire');
  // A place is repeated once for each piece: six of the seven at place 1 and four of the five at
  // place 2 make the limit of ten.
  const yupeiIndexList = [1, 1, 1, 1, 1, 1, 2, 2, 2, 2];
  expect(sent()).toEqual([['CG_YUPEI_FENJIE', { isQuery: 1, yupeiIndexList }]]);
  const resultList = [{ id: 146, cnt: 9 }];
  await open(YuPeiBackPanel.instance, () => receive('GC_YUPEI_FENJIE', { isQuery: 1, resultList }));
  pass(500);
  // The second tap comes before the answer and must not break the pendants down twice.
  tap('btnSure');
  tap('btnSure');
  expect(sent()).toEqual([['CG_YUPEI_FENJIE', { isQuery: 0, yupeiIndexList }]]);
  await open(RewardCommonPanel.instance, () => receive('GC_YUPEI_FENJIE', { resultList }));
  expect(YuPeiBackPanel.instance.inStage()).toBe(false);
  RewardCommonPanel.instance.close();
});

test('a strengthened pendant is reset on the terms that are shown', async () => {
  // Exactly the price of 60 that the answer names below.
  Hero.setAttrValue(RoleAttr.ZUANSHI, 60);
  bag(pendant(1, { lv: 3, rare: 6 }), pendant(2));
  await open(workshop, () => workshop.show(workshop.RESET));
  await open(YuPeiSelectPanel.instance, () => tap('addBackHero'));
  pass(1000);
  sent();
  const cells = cellsIn(YuPeiSelectPanel.instance.ui.list);
  // Pendant 2 is plain and is left out, so one cell remains, and nothing can be confirmed before a
  // choice.
  expect([cells.length, YuPeiSelectPanel.instance.ui.btnSure.disabled]).toEqual([1, true]);
  await open(Alert.instance, () => tap(cells[0]));
  pass(500);
  tap('btnConfirm');
  pass(500);
  tap('btnSure');
  expect(sent()).toEqual([['CG_YUPEI_REMAKE', { isQuery: 1, yupeiIndex: 1 }]]);
  receive('GC_YUPEI_REMAKE', { isQuery: 1, costItem: { id: 102, cnt: 60 }, resultList: [{ id: 146, cnt: 9 }] });
  pass(500);
  expect(texts()).toEqual(expect.arrayContaining(['Lv.3', 'Lv.0', '60']));
  tap('btnReset');
  tap('btnReset');
  expect(sent()).toEqual([['CG_YUPEI_REMAKE', { isQuery: 0, yupeiIndex: 1 }]]);
  await open(RewardCommonPanel.instance, () => receive('GC_YUPEI_REMAKE', { resultList: [{ id: 146, cnt: 9 }] }));
  RewardCommonPanel.instance.close();
  expect(isSeen(workshop.ui.boxPanel) && isSeen(YuPeiResetPanel.instance.ui.boxNull)).toBe(true);
});

test('on the server pendants make their hero stronger, are one of a kind, and come back with all they took', async () => {
  const { ask, session } = await enter('jade wearer');
  const hero = session.state(Roster).get(2)!;
  const own = { heroIdx: hero.index, heroID: hero.id };
  const ornaments = session.state(Ornaments);
  // The session starts its ten-star heroes with level 3 and two pendants; both are taken away so
  // that opening can be tested from level 0.
  ornaments.levels.set(hero.index, 0);
  ornaments.worn.clear();
  const first = await ask('CG_PEISHI_OPEN_DO', own);
  expect(first.GC_PEISHI_MAIN_QUERY.hole.map(({ state }) => state)).toEqual([1, 0, 0, 0, 0]);
  expect((await ask('CG_PEISHI_DO_UP', own)).GC_PEISHI_MAIN_QUERY.peishiLv).toBe(2);

  const held = countOf(session, 30104);
  const [plain] = ornaments.plain(30104);
  const wear = (holeID: number) => ask('CG_PEISHI_HOLE_WEAR_DO', { ...own, holeID, yupeiID: 30104, yupeiIndex: plain });
  const told = await wear(1);
  expect(told.GC_HERO_LIST_ZDL.list.map(({ index }) => index)).toEqual([hero.index]);
  const { GC_YUPEI_UP_DO: stronger } = await ask('CG_YUPEI_UP_DO', { heroID: hero.id, heroIndex: hero.index, holeID: 1 });
  expect(stronger.yupei.yupei[0].lv).toBe(1);
  // The second pendant has the same id and therefore the same kind, so putting it into hole 2
  // empties hole 1.
  expect((await wear(2)).GC_PEISHI_MAIN_QUERY.hole.map(({ state }) => state)).toEqual([1, 2, 0, 0, 0]);
  // Hole 3 needs level 3 and the ornament has 2, so no state is sent back.
  expect((await wear(3)).GC_PEISHI_MAIN_QUERY).toBeUndefined();

  const before = countOf(session, 115);
  const { GC_PEISHI_REMAKE_DO: reset } = await ask('CG_PEISHI_REMAKE_DO', own);
  // Going from level 2 back to 1 returns the cost of that one step, 200 and 100,000, and the plain
  // pendant from hole 2.
  expect(reset.payBackList.map(({ id, cnt }) => [id, cnt])).toEqual([
    [115, 200],
    [101, 100_000],
    [30104, 1],
  ]);
  // The plain pendant is back in the bag. The other one lies there at level 1, and countOf leaves
  // strengthened ones out, hence one fewer than at first.
  expect([countOf(session, 115), countOf(session, 30104)]).toEqual([before + 200, held - 1]);

  const [place, strengthened] = [...ornaments.bag].find(([, { id, lv }]) => id === 30104 && lv === 1)!;
  const { GC_YUPEI_REMAKE: plainAgain } = await ask('CG_YUPEI_REMAKE', { yupeiIndex: place });
  // The object found before the reset ends with a count of 0, and its plain successor brings the
  // number back to where it began.
  expect([strengthened.cnt, plainAgain.resultList.length, countOf(session, 30104)]).toEqual([0, 2, held]);
  // The stack holds fewer than 99, and the request is refused as a whole.
  const { GC_YUPEI_FENJIE: refused } = await ask('CG_YUPEI_FENJIE', { yupeiIndexList: Array(99).fill(plain) });
  expect(refused).toBeUndefined();
});
