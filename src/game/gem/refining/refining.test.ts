/*
 * Tests the refining screens with messages fed in by hand, and the server's rules through real
 * requests. In the screen tests receive plays the server and tap the player. A call of sent
 * returns what went out since the last call, so a bare sent() just empties that record before the
 * next step. The last two tests use ask on an entered session and compare bag, power and souls
 * before and after.
 */
import { beforeEach, expect, test, vi } from 'vitest';
import { Bag } from '../../../../server/bag';
import { Roster, strongest } from '../../../../server/roster';
import { isSeen, open, pass, receive, sent, settle, tap, texts } from '../../../../test/harness';
import { enter } from '../../../../test/world';
import { pointer, stage } from '../../../engine';
import { CenterBroadcast } from '../../../ui';
import { SmithyPanel } from '../../forge/SmithyPanel';
import '../LianbaoHandler';
import { BaoshiSelectPanel } from './BaoshiSelectPanel';
import { BaoshiZhihun } from './BaoshiZhihun';
import { LianbaoPanel } from './LianbaoPanel';

const forge = SmithyPanel.instance;
const panel = LianbaoPanel.instance;
const toast = vi.spyOn(CenterBroadcast, 'show');

const item = (id: number, cnt = 1) => ({ id, cnt, name: `件${id}`, mainType: 1, subType: 1, rare: 1 });
const gem = (id: number, gemType: number) => ({
  id,
  cnt: 1,
  rare: 3,
  name: `石${id}`,
  mainType: 3,
  gem: [{ gemType, attrs: [{ key: 123, value: 100 }] }],
});
/**
 * Values are hundredths of a percent: 500 is shown as 5%. The record has no isActvie2 and no
 * skill, so it serves for the first line alone.
 */
const soul = (value: number) => ({ attr: [{ key: 121, value }], isActvie1: 1, actNeed1: '102', actNeed2: '030' });
const first = { heroIdx: 1, heroID: 201 };
const second = { heroIdx: 2, heroID: 202 };
/**
 * Hole 1 holds a gem and hole 2 is open. The last two have no state and count as locked, with just
 * the level that opens them. The default price includes item 101, which the bag of these tests
 * lacks, so a test that wants to pay puts in its own needItem.
 */
const state = (lianbaoLv: number, baowuLv = 20) => ({
  lianbaoLv,
  baowuLv,
  baowu: [item(26101)],
  hole: [{ state: 2, gem: [gem(31, 3)] }, { state: 1 }, { holeOpenLV: 10 }, { holeOpenLV: 15 }],
  attrs: [{ key: 101, value: 50 }],
  attrsNext: [{ key: 101, value: 60 }],
  needItem: [item(155, 3), item(101, 10)],
  soulAttr: soul(500),
});

beforeEach(async () => {
  toast.mockClear();
  // Heroes 201, 202 and 203 get 8, 9 and 2 stars and a power of 100, 200 and 300.
  const list = [8, 9, 2].map((star, i) => ({ index: i + 1, id: 201 + i, star, zhandouli: 100 * (i + 1), uuid: 'u' }));
  receive('GC_HERO_BAG_LIST', { list, isFirst: 1 });
  receive('GC_BAG_LIST', { list: [item(155, 2), gem(11, 1), gem(12, 1), gem(31, 3), gem(32, 3)], isFirst: 1 });
  // Set before the panel opens, because the order of the hero list depends on it.
  panel.teamList = [1];
  await open(forge, () => forge.show(forge.LIANBAO));
  await settle();
});

test('the line-up comes first, and nothing is spent on a hero whose answer is not there', async () => {
  const { ui } = panel;
  // 201 stands in the team and so comes before the stronger 202; 203, the strongest, is missing
  // with his 2 stars.
  expect(ui.heroList.list.array.map(({ id }) => id)).toEqual([201, 202]);
  expect(sent()).toContainEqual(['CG_LIANBAO_MAIN_QUERY', first]);
  // The price is cut to two of item 155, just what the bag holds, so that the upgrade can be paid.
  receive('GC_LIANBAO_MAIN_QUERY', { ...first, ...state(7, 5), needItem: [item(155, 2)] });
  expect([ui.txtLv.text, texts(ui.listAttr), ui.btnReset.visible]).toEqual(['炼宝等级7/5', ['攻击', '50'], true]);
  // The second tap comes before any answer and must not send a second payment.
  tap('btnUpgrade');
  tap('btnUpgrade');
  expect(sent()).toEqual([['CG_LIANBAO_DO_UP', first]]);

  ui.heroList.list.selectedIndex = 1;
  sent();
  tap('btnUpgrade');
  // This answer is for the hero who is no longer selected, so the text stays at 7/5 and the button
  // still sends nothing.
  receive('GC_LIANBAO_MAIN_QUERY', { ...first, ...state(8) });
  tap('btnUpgrade');
  expect([sent(), ui.txtLv.text]).toEqual([[], '炼宝等级7/5']);
  // For a hero not yet begun the opening levels come from holeNeedLV: hole 2 takes the second
  // entry, 5.
  receive('GC_LIANBAO_OPEN_QUERY', { ...second, needItem: [item(155, 3)], holeNeedLV: [1, 5, 10, 15] });
  tap(ui.hole2);
  expect(toast.mock.lastCall).toEqual(['炼宝5级开启']);
  tap('btnUnlock');
  expect(sent()).toEqual([['CG_LIANBAO_OPEN_DO', second]]);
  receive('GC_LIANBAO_MAIN_QUERY', { ...second, ...state(1) });
  expect(pointer.isEcho(stage.pointerX, stage.pointerY), 'a double tap pays for no level').toBe(true);
});

test('the dot on the next level comes as soon as the player can pay', () => {
  // Level 7 is below the 20 that the treasure carries, so the missing third piece of item 155 is
  // all that holds the dot back.
  receive('GC_LIANBAO_MAIN_QUERY', { ...first, ...state(7), needItem: [item(155, 3)] });
  expect(isSeen(panel.ui.redBtnStrength)).toBe(false);
  // No new query is answered here: the change in the bag alone has to bring the dot.
  receive('GC_ITEM_BAG_CHANGE', { itemID: 155, itemCnt: 3 });
  expect(isSeen(panel.ui.redBtnStrength)).toBe(true);
});

test('a hole is filled from the gems of one shape, with the one in it first', async () => {
  receive('GC_LIANBAO_MAIN_QUERY', { ...first, ...state(7) });
  tap(panel.ui.hole3);
  expect(toast.mock.lastCall).toEqual(['炼宝10级开启']);
  sent();
  const choice = BaoshiSelectPanel.instance;
  await open(choice, () => tap(panel.ui.hole1));
  // The gemType 3 comes from gem 31, which lies in the hole.
  expect(sent()).toEqual([['CG_LIANBAO_HOLE_WEAR_QUERY', { ...first, gemType: 3, holeID: 1 }]]);
  receive('GC_LIANBAO_HOLE_WEAR_QUERY', { gemType: 3, holeID: 1, gemNow: [gem(31, 3)] });
  await settle();
  pass(1000);
  // Gems 11 and 12 are in the bag too, but their type is 1, so they stay out.
  expect(texts(choice.ui.listPanel).filter(text => text.startsWith('石'))).toEqual(['石31', '石32']);
  tap('btnPuton');
  tap('btnPuton');
  expect(sent()).toEqual([['CG_LIANBAO_HOLE_WEAR_DO', { ...first, holeID: 1, gemID: 32 }]]);
  receive('GC_LIANBAO_HOLE_WEAR_DO', {});
  expect([choice.inStage(), toast.mock.lastCall]).toEqual([false, ['镶嵌成功']]);
});

test('a soul is recast with one line kept at most, compared, and saved', async () => {
  receive('GC_LIANBAO_MAIN_QUERY', { ...first, ...state(7) });
  panel.ui.tabType.selectedIndex = 1;
  const recasting = BaoshiZhihun.instance;
  await open(recasting, () => tap('btnRemake'));
  const { ui } = recasting;
  sent();
  // The prices have not come yet, so this tap must send nothing.
  tap(ui.btnRemake);
  expect(sent()).toEqual([]);
  receive('GC_LIANBAO_SOUL_REMAKE_QUERY', { remakeCostAll: [item(155, 1)], remakeCostSingle: [item(155, 3)] });
  // The price text is owned/needed: two of item 155 against one.
  expect([ui.txtCostCnt1.text, ui.btnSave.visible, ui.soulNext1.txtCnt1.text]).toEqual(['2/1', false, '?']);
  expect([ui.soul1.txtCnt1, ui.soul1.txtCnt2, ui.soul1.txtCnt3].map(({ text }) => text)).toEqual(['1', '0', '2']);
  // The first lock raises the price from one piece to three. The second is refused, so the price
  // stays at 2/3, which the bag can't pay.
  tap('lock1');
  tap('lock2');
  expect([toast.mock.lastCall, ui.txtCostCnt1.text]).toEqual([['不能全部锁定'], '2/3']);
  // Without the lock the price is one piece again, and lockType goes out as 0.
  tap('lock1');
  sent();
  tap('btnRemake');
  tap('btnRemake');
  expect(sent()).toEqual([['CG_LIANBAO_SOUL_REMAKE', { ...first, lockType: 0 }]]);
  // An answer for the other hero must not bring up the save button.
  receive('GC_LIANBAO_SOUL_REMAKE', { ...second, soulAttr: soul(900) });
  expect(ui.btnSave.visible).toBe(false);
  receive('GC_LIANBAO_SOUL_REMAKE', { ...first, soulAttr: soul(900) });
  expect([ui.soul1.txtValue.text, ui.soulNext1.txtValue.text]).toEqual(['5%', '9%']);
  tap('btnSave');
  expect(sent()).toEqual([['CG_LIANBAO_SOUL_SAVE', first]]);
  receive('GC_LIANBAO_SOUL_SAVE', { ...first, soulAttr: soul(900) });
  expect([ui.soul1.txtValue.text, ui.soulNext1.txtValue.text, ui.btnSave.visible]).toEqual(['9%', '???', false]);
});

// The levels cost 3, 4, 5 and 6 of item 155 and 4000 to 16,000 of item 101, well within what the
// bag is given here.
test('on the server refining counts as far as the treasure carries it, and a reset gives all back', async () => {
  const { ask, session } = await enter('new refiner');
  const bag = session.state(Bag);
  const hero = { heroIdx: 1, heroID: 402022 };
  const power = () => strongest(session).find(({ hero }) => hero.index === 1)!.power;
  for (const [id, count] of [
    [155, 1000],
    [101, 1_000_000],
    [102, 50],
    [1043, 2],
  ])
    bag.change(session, id, count);
  expect((await ask('CG_LIANBAO_MAIN_QUERY', hero)).GC_LIANBAO_OPEN_QUERY.needItem[0].cnt).toBe(10);
  await ask('CG_LIANBAO_OPEN_DO', hero);
  // Counted after the opening has been paid, because a reset doesn't return that price.
  const before = [155, 101, 1043].map(id => bag.count(id));
  const bare = power();
  session.state(Roster).change(session, 1, { gear: { 6: 26_101 } });
  // Three steps from level 1 lead to level 4, the last that this treasure carries.
  for (let i = 0; i < 3; i++) await ask('CG_LIANBAO_DO_UP', hero);
  const carried = power();
  expect(carried).toBeGreaterThan(bare);
  // A treasure of the first grade carries four levels.
  expect((await ask('CG_LIANBAO_DO_UP', hero)).GC_LIANBAO_MAIN_QUERY.lianbaoLv).toBe(5);
  // Level 5 was paid for and is stored, but adds no power with this treasure.
  expect(power()).toBe(carried);

  const put = (holeID: number) => ask('CG_LIANBAO_HOLE_WEAR_DO', { ...hero, holeID, gemID: 1043 });
  // Hole 3 opens at level 10, so the request is refused without an answer and the gem stays in the
  // bag.
  expect((await put(3)).GC_LIANBAO_MAIN_QUERY).toBeUndefined();
  // Level 5 opens hole 2. Hole 1 reads 1 and not 3, since the second gem 1043 is still in the bag.
  expect((await put(2)).GC_LIANBAO_MAIN_QUERY.hole.map(({ state }) => state)).toEqual([1, 2, 0, 0]);
  expect(power()).toBeGreaterThan(carried);

  await ask('CG_LIANBAO_REMAKE_DO', hero);
  expect([155, 101, 1043].map(id => bag.count(id))).toEqual(before);
  // The 50 pieces of item 102 were the price of the reset, which doesn't come back.
  expect(bag.count(102)).toBe(0);
});

test('on the server a recast waits to be saved, and keeps the line that was locked', async () => {
  const { ask } = await enter('veteran refiner');
  const [{ hero }] = strongest((await enter('veteran refiner')).session);
  const whose = { heroIdx: hero.index, heroID: hero.id };
  const now = async () => (await ask('CG_LIANBAO_MAIN_QUERY', whose)).GC_LIANBAO_MAIN_QUERY.soulAttr;
  const old = await now();
  // lockType 2 locks the second line, so the skill and its needs must come out unchanged.
  const made = (await ask('CG_LIANBAO_SOUL_REMAKE', { ...whose, lockType: 2 })).GC_LIANBAO_SOUL_REMAKE.soulAttr;
  expect([made.skill, made.actNeed2]).toEqual([old.skill, old.actNeed2]);
  expect(made.attr).not.toEqual(old.attr);
  // The main query still gives the soul in use, not the recast one.
  expect(await now()).toEqual(old);
  await ask('CG_LIANBAO_SOUL_SAVE', whose);
  expect(await now()).toEqual(made);
  // The first save used up the waiting recast, so a second has nothing to save and gets no answer.
  expect((await ask('CG_LIANBAO_SOUL_SAVE', whose)).GC_LIANBAO_SOUL_SAVE).toBeUndefined();
});
