/*
 * Plays the weapon screens against hand-made server messages, and in the last test plays the
 * server itself. The client tests share one pattern: open a screen, feed it an answer with
 * receive, let time pass, tap, then compare what was sent and what is shown. The panels are single
 * instances that live through the whole run, so beforeEach closes the hub and sets up features and
 * heroes again. Calls to sent() whose result is dropped empty the record, so that the next
 * expectation sees only what came after.
 */
import { beforeEach, expect, test, vi } from 'vitest';
import { countOf, give } from '../../../server/bag';
import { isSeen, open, pass, receive, sent, tap, texts } from '../../../test/harness';
import { enter } from '../../../test/world';
import { Hero, RoleSystemId } from '../../core';
import { pointer, stage } from '../../engine';
import { RoleBase, SHENBING_BASE_INFO } from '../../net';
import { CenterBroadcast, type TabPage } from '../../ui';
import { features } from '../features';
import { HeroData } from '../hero/HeroData';
import '../bag/ItemHandler';
import '../hero/HeroHandler';
import { ownStrength, Roster } from '../../../server/roster';
import '../roleSystem/RoleSystemHandler';
import { ShenbingBagDialog } from './ShenbingBagDialog';
import { ShenbingBagItem } from './ShenbingBagItem';
import { ShenbingChooseDialog } from './ShenbingChooseDialog';
import { ShenbingDetail } from './ShenbingDetail';
import { ShenbingMainPanel } from './ShenbingMainPanel';
import { ShenbingPanel } from './ShenbingPanel';
import { ShenbingSoulDialog } from './ShenbingSoulDialog';
import { ShenbingStarPanel } from './ShenbingStarPanel';
import { ShenbingStarSuccessDialog } from './ShenbingStarSuccessDialog';
import './ShenBingHandler';
import { arms } from './server';

const hub = ShenbingMainPanel.instance;
const panel = ShenbingPanel.instance;
/**
 * Spied on once for the whole run; the real method still runs, and beforeEach clears the recorded
 * calls.
 */
const toast = vi.spyOn(CenterBroadcast, 'show');

const { ROLE_SYSTEM_ID10010: WEAPONS, ROLE_SYSTEM_ID10044: CURIOS, ROLE_SYSTEM_ID10045: RUNES } = RoleSystemId;
/**
 * The message names all three features each time, so those left out of the arguments are closed;
 * with no arguments nothing is open.
 */
const openFeatures = (...open: number[]) =>
  receive('GC_ROLESYSTEM_QUERY', {
    list: [WEAPONS, CURIOS, RUNES].map(id => ({ id, lv: 35, isOpen: Number(open.includes(id)) })),
  });

const SILVER = 101;
const ORDER = 148;
const STONE = 212;
/**
 * Tells the client how many of an item the bag holds, as the server would.
 */
const holds = (id: number, cnt: number) => receive('GC_ITEM_BAG_CHANGE', { itemID: id, itemCnt: cnt, itemData: [{ id, cnt }] });
/**
 * The changes are spread last and so win over the defaults. Waking one of these weapons costs 2 of
 * ORDER, and by default the order is the same number as the id.
 */
const weapon = (shenBingID: number, changes: object = {}) => ({
  shenBingID,
  order: shenBingID,
  status: 1,
  name: `兵${shenBingID}`,
  lv: 7,
  star: 2,
  rare: 5,
  body: 5001,
  head: 5001,
  attrs: [{ key: 101, value: 70 }],
  activeItem: { id: ORDER, cnt: 2, name: '神兵令' },
  ...changes,
});
const list = (...all: object[]) => receive('GC_SHENBING_QUERY', { list: all });
/**
 * The price for the next level, as the server would send it: no silver and 3 stones. As the
 * raising test shows, status 1 leads to a level, 2 to an awakening, and 3 means that nothing is
 * left to raise.
 */
const step = (shenBingID: number, status: number) =>
  receive('GC_SHENBING_LV_UP_QUERY', {
    shenBingID,
    lv: 7,
    status,
    curAttrs: [{ key: 101, value: 70 }],
    nextAttrs: [{ key: 101, value: 80 }],
    upNeedItems: [
      { id: SILVER, cnt: 0 },
      { id: STONE, cnt: 3 },
    ],
  });

beforeEach(() => {
  hub.close();
  toast.mockClear();
  openFeatures(WEAPONS, CURIOS, RUNES);
  // Gives heroes u1 and u2 with ids 201 and 202 and the names 将1 and 将2; later tests rely on these
  // numbers.
  receive('GC_HERO_BAG_LIST', {
    list: [1, 2].map(index => ({ uuid: `u${index}`, index, id: 200 + index, name: `将${index}`, lv: 50 })),
    isFirst: 1,
  });
});

test('tabs of closed features give way to the next one, and without any the hub does not open', async () => {
  const page: TabPage = { open: vi.fn(), close: vi.fn(), setParent: vi.fn() };
  // The hub finds the page of the second tab through the features table, so a stub there is enough
  // to see it opened.
  Object.assign(features, { ValhallaQWZPanel: page });
  openFeatures(CURIOS);
  await open(hub, () => hub.show(hub.SHENBING));
  const [, curios] = hub.ui.btnTab.items;
  // The first tab was asked for but is closed, so index 1 is selected and its button moves to the
  // left edge.
  expect([hub.ui.btnTab.selectedIndex, curios.x, hub.ui.imgInfo.visible]).toEqual([1, 0, false]);
  expect(page.open).toHaveBeenCalledOnce();
  openFeatures();
  hub.close();
  sent();
  // One level short of the 35 that the features ask for, which is the number that the message has
  // to name.
  Hero.roleBase = Object.assign(new RoleBase(), { lv: 34 });
  hub.show(hub.SHENBING);
  expect([hub.inStage(), sent(), toast.mock.calls]).toEqual([false, [], [['35级解锁']]]);
});

/**
 * The weapons are handed over after the panel has opened, as the real answer would come, and then
 * a moment passes before anything is tapped or read.
 */
async function openWeapons(...all: object[]): Promise<void> {
  await open(panel, () => hub.show(hub.SHENBING));
  list(...all);
  pass(100);
}

test('a weapon is raised only by its own price, in the way that is due', async () => {
  await openWeapons(weapon(2), weapon(1), weapon(3, { status: 0, lv: 1 }));
  // Weapon 1 is asked about although 2 came first in the message, so the rows do not simply follow
  // the order of arrival.
  expect(sent().at(-1)).toEqual(['CG_SHENBING_LV_UP_QUERY', { shenBingID: 1 }]);
  // This price belongs to weapon 2 while 1 is chosen, so it must not bring up the button.
  step(2, 1);
  tap('btnMain');
  expect(isSeen(panel.ui.btnLvUp)).toBe(false);
  step(1, 1);
  // The gain is the difference of the two values: 80 - 70 gives +10.
  expect(texts(panel.ui.attrs)).toEqual(['攻击', '70', '+10']);
  tap('btnLvUp');
  // Without stones the tap brings a message and no request.
  expect([toast.mock.lastCall, sent()]).toEqual([['材料不足'], []]);
  holds(STONE, 3);
  // Three stones are exactly the price. Of the two taps just one may reach the server, as the list
  // of sent names below confirms.
  for (let i = 0; i < 2; i++) tap('btnLvUp');
  step(1, 2);
  // A quick second tap is not meant for a price that has only just come.
  expect(pointer.isEcho(stage.pointerX, stage.pointerY)).toBe(true);
  tap('btnLvUp');
  expect(sent().map(([name]) => name)).toEqual(['CG_SHENBING_LV_UP', 'CG_SHENBING_JUEXING_UP']);
  step(1, 3);
  expect([isSeen(panel.ui.lvMax), isSeen(panel.ui.btnLvUp)]).toEqual([true, false]);
});

test('the ring is around the weapon that the screen opens on, at each opening', async () => {
  // The second round opens the same panel object again, which shows whether the ring is also set
  // on a panel that has been used before.
  for (let i = 0; i < 2; i++) {
    await open(panel, () => panel.show(2));
    list(weapon(1), weapon(2));
    pass(100);
    expect(panel.ui.heroList.cells.slice(0, 2).map(({ cell }) => cell.selectEffect !== null)).toEqual([false, true]);
    hub.close();
  }
});

test('the arrows lead on from where the row was drawn to, and leave out no weapon', async () => {
  await openWeapons(...Array.from({ length: 14 }, (_, i) => weapon(i + 1)));
  const { heroList } = panel.ui;
  // From 3, the left arrow stops at 0 rather than going below it. The right arrow then leads to 5,
  // and the next tap only to 9, where the last five of the 14 weapons remain.
  heroList.scrollTo(3);
  const places = ['btnLeft', 'btnRight', 'btnRight'].map(arrow => {
    tap(arrow);
    pass(500);
    return heroList.startIndex;
  });
  expect(places).toEqual([0, 5, 9]);
});

test('a woken weapon stays chosen wherever it comes to stand', async () => {
  // The rows stand as 2, 1, 3: the one awake comes first, then the sleeping ones by order. Index 2
  // is therefore weapon 3.
  await openWeapons(weapon(2), weapon(1, { status: 0 }), weapon(3, { status: 0 }));
  panel.ui.heroList.selectedIndex = 2;
  sent();
  tap('btnActive');
  expect([toast.mock.lastCall, sent()]).toEqual([['神兵令不足'], []]);
  // Two is just what the activeItem of the sample weapon asks for.
  holds(ORDER, 2);
  tap('btnActive');
  expect(sent()).toEqual([['CG_SHENBING_ACTIVE', { shenBingID: 3 }]]);
  receive('GC_SHENBING_ACTIVE', { shenBingID: 3 });
  // Now 2 and 3 are awake and 1 still sleeps, so weapon 3 moves from index 2 to 1 and the
  // selection has to move with it.
  list(weapon(3), weapon(2), weapon(1, { status: 0 }));
  expect([panel.ui.heroList.selectedIndex, panel.ui.txtName.text]).toEqual([1, '兵3']);
});

test('a weapon is taken off, given back to whom the screen is about, or to anybody else', async () => {
  const bearer = { index: 1, id: 201, name: '将1' };
  // Names the hero whom the screen is about, the same one who bears weapon 2.
  Object.assign(panel, { heroId: 201, heroIndex: 1 });
  await open(panel, () => panel.show(2));
  list(weapon(1), weapon(2, { putOnHero: [bearer] }));
  pass(100);
  expect(texts(panel.ui.boxHero).join('')).toContain('将1装备中');
  sent();
  await open(ShenbingChooseDialog.instance, () => tap('btnChange'));
  // Closed without a choice: neither the bearer nor the record of sent messages may change by it.
  ShenbingChooseDialog.instance.close();
  pass(500);
  // The second tap comes before the answer and must not send a second request.
  for (let i = 0; i < 2; i++) tap('btnPutOff');
  receive('GC_SHENBING_HERO_PUTOFF', { shenBingID: 2 });
  // With the bearer gone, the box offers the weapon to the hero set above, and there is nothing
  // left to take off.
  expect([texts(panel.ui.boxHero).join(''), isSeen(panel.ui.btnPutOff)]).toEqual([expect.stringContaining('给将1装备？'), false]);
  tap('btnPutOn');
  expect(sent()).toEqual([
    ['CG_SHENBING_HERO_PUTOFF', { shenBingID: 2 }],
    ['CG_SHENBING_HERO_PUTON', { id: 201, index: 1, shenBingID: 2 }],
  ]);
});

test('the best free weapon comes first, and is given to the hero of the hero screen', async () => {
  const dialog = ShenbingBagDialog.instance;
  // A destructuring assignment: the first active hero, with index 1 and id 201, becomes the
  // current one.
  [HeroData.curData] = HeroData.getActiveHeros();
  await open(dialog);
  // Another tab is chosen before the answer comes; the answer is expected to bring the dialog back
  // to tab 0.
  dialog.ui.tab.selectedIndex = 2;
  const putOnHero = [{ index: 2 }];
  const sleeping = { status: 0, star: 0 };
  receive('GC_SHENBING_HERO_SELECT_QUERY', {
    list: [
      weapon(1, sleeping),
      weapon(2, { ...sleeping, redPointFlag: 1 }),
      weapon(3, { rare: 7, putOnHero }),
      weapon(4),
      weapon(5),
      weapon(6, { rare: 6 }),
    ],
  });
  const order = () => dialog.ui.list.array.map(({ shenBingID }: SHENBING_BASE_INFO) => shenBingID);
  // Free weapons that are awake come first: 6 by its rarity, then 5 before 4, which are equally
  // rare. Next is 3, rarer than all of them but worn by another hero, then the sleeping 2, which
  // has a red point, and 1 at the end.
  expect([dialog.ui.tab.selectedIndex, order()]).toEqual([0, [6, 5, 4, 3, 2, 1]]);
  sent();
  // Choosing a row opens the detail; void drops the value of the assignment.
  await open(ShenbingDetail.instance, () => void (dialog.ui.list.selectedIndex = 0));
  pass(500);
  tap('btnDo');
  expect(sent()).toEqual([['CG_SHENBING_HERO_PUTON', { id: 201, index: 1, shenBingID: 6 }]]);
  // Both dialogs close with the request, without waiting for an answer.
  expect([ShenbingDetail.instance.inStage(), dialog.inStage()]).toEqual([false, false]);
});

test.each([
  [{ status: 0, rare: 7, redPointFlag: 1 }, '#665e6d', true, true],
  [{ status: 1, rare: 6 }, '#b35c0c', false, false],
])('a row shows whether the weapon %o is awake', (record, colour, sleeps, canWake) => {
  // The row is tried by itself, without a list or a panel around it.
  const row = new ShenbingBagItem();
  row.setData(Object.assign(new SHENBING_BASE_INFO(), record));
  expect([row.txtName.color, row.noAct.visible, row.canAct.visible]).toEqual([colour, sleeps, canWake]);
});

test('a new star is celebrated with the skill that it wakes', async () => {
  await openWeapons(weapon(1, { skillStar: [1, 3] }));
  const stars = ShenbingStarPanel.instance;
  await open(stars, () => tap('btnStar'));
  pass(500);
  sent();
  // Each star is worth 50, so star 2 has 100 now and 150 next. The flag tells whether the second
  // skill is awake; the first one is awake throughout.
  const state = (star: number, flag: number, shenBingID = 1) =>
    receive('GC_SHENBING_STAR_UP_QUERY', {
      shenBingID,
      star,
      status: 1,
      curAttrs: [{ key: 306, value: 50 * star }],
      nextAttrs: [{ key: 306, value: 50 * star + 50 }],
      upNeedItems: [{ id: SILVER }, { id: STONE }],
      beSkills: [{ name: '甲' }, { name: '乙' }],
      beSkillsFlag: [1, flag],
    });
  // Until the first answer has come there is no price, and so no button.
  expect(isSeen(stars.ui.btnLvUp)).toBe(false);
  state(2, 0);
  pass(100);
  for (let i = 0; i < 2; i++) tap('btnLvUp');
  expect(sent()).toEqual([['CG_SHENBING_STAR_UP', { shenBingID: 1 }]]);
  // An answer about weapon 5 must leave the screen of weapon 1 alone. If it counted, the step to
  // star 3 would no longer start from star 2.
  state(9, 1, 5);
  const success = ShenbingStarSuccessDialog.instance;
  await open(success, () => state(3, 1));
  // The values 100 and 150 are hundredths of a percent and are shown as 1 and 1.5%. The skill
  // named is 乙, whose flag went from 0 to 1.
  expect([texts(success.ui.attrs), success.ui.txtSkill.text]).toEqual([['自身攻击', '1', '1.5%'], '乙']);
  // Both are closed by hand, since beforeEach closes just the hub.
  success.close();
  stars.close();
});

test('who has no soul sees only what he has, and may use one all the same', async () => {
  const dialog = ShenbingSoulDialog.instance;
  await open(dialog);
  pass(500);
  sent();
  const souls = {
    cur: 3,
    max: 9,
    curAttrs: [{ key: 101, value: 30 }],
    nextAttrs: [{ key: 101, value: 40 }],
    costItem: { id: 156 },
  };
  receive('GC_SHENBING_SOUL_QUERY', souls);
  // With none of item 156 in the bag the next value, 40, is left out.
  expect([dialog.ui.txtCount.text, texts(dialog.ui.attrs)]).toEqual(['3/9', ['攻击', '30']]);
  // The request is sent even so; the decision is left to the server.
  tap('btnUse');
  expect(sent()).toEqual([['CG_SHENBING_SOUL_USE', {}]]);
  holds(156, 2);
  // The same answer comes again after the bag has changed, and now the next value is drawn too.
  receive('GC_SHENBING_SOUL_QUERY', souls);
  expect(texts(dialog.ui.attrs)).toEqual(['攻击', '30', '40']);
  dialog.close();
});

test('on the server weapons grow step by step, and strengthen the one who wears them', async () => {
  const { ask, session } = await enter('swordsman');
  const told = await ask('CG_SHENBING_ACTIVE', { shenBingID: 2 });
  // Weapon 2 stands at position 1 of the list.
  expect(told.GC_SHENBING_QUERY.list[1]).toMatchObject({ status: 1, lv: 1, star: 1 });
  // Waking it a second time brings no answer of that kind.
  expect((await ask('CG_SHENBING_ACTIVE', { shenBingID: 2 })).GC_SHENBING_ACTIVE).toBeUndefined();
  give(session, [
    [STONE, 100],
    [206, 5],
    [207, 5],
  ]);
  // Eight rounds lead from level 1 to 9. There a plain level is refused, and the awakening brings
  // level 10 and status 1 again.
  for (let lv = 1; lv < 9; lv++) await ask('CG_SHENBING_LV_UP', { shenBingID: 2 });
  expect((await ask('CG_SHENBING_LV_UP', { shenBingID: 2 })).GC_SHENBING_LV_UP_QUERY).toBeUndefined();
  expect((await ask('CG_SHENBING_JUEXING_UP', { shenBingID: 2 })).GC_SHENBING_LV_UP_QUERY).toMatchObject({ lv: 10, status: 1 });
  expect((await ask('CG_SHENBING_STAR_UP', { shenBingID: 2 })).GC_SHENBING_STAR_UP_QUERY.star).toBe(2);

  const roster = session.state(Roster);
  const [hero, other] = [20, 21].map(index => roster.get(index)!);
  // Measured before anything is worn, as the base for the comparisons below.
  const before = ownStrength(session, hero).atk;
  await ask('CG_SHENBING_HERO_PUTON', { id: hero.id, index: 20, shenBingID: 2 });
  expect([ownStrength(session, hero).atk > before, arms!(session, hero)?.id]).toEqual([true, 2]);
  await ask('CG_SHENBING_HERO_PUTON', { id: other.id, index: 21, shenBingID: 2 });
  // Giving the weapon to the second hero takes it from the first, whose attack falls back to
  // exactly the old number.
  expect([ownStrength(session, hero).atk, arms!(session, hero)]).toEqual([before, undefined]);
  // Dismissing the bearer has to set the weapon free, or it would stay bound to a hero who is
  // gone.
  roster.dismiss(session, 21);
  const { GC_SHENBING_QUERY: free } = await ask('CG_SHENBING_QUERY');
  expect(free.list[1].putOnHero).toEqual([]);

  const souls = countOf(session, 156);
  expect((await ask('CG_SHENBING_SOUL_USE')).GC_SHENBING_SOUL_QUERY.cur).toBe(13);
  // One soul is spent, and the first hero grows stronger although he wears no weapon now.
  expect([countOf(session, 156), ownStrength(session, hero).atk > before]).toEqual([souls - 1, true]);
});
