/*
 * Drives the rune screens with hand-made server messages and compares the requests that their taps
 * send. The last two tests go the other way and put requests to the server's own handlers through
 * `enter`. `sent()` gives what was sent since it was last called, so a bare call discards whatever
 * came before the step under test. Panels and `FuwenData` are shared singletons, which is why each
 * test first brings in its own bag or hero.
 */
import { beforeEach, expect, test, vi } from 'vitest';
import { isSeen, open, pass, receive, sent, settle, tap, texts } from '../../../test/harness';
import { enter } from '../../../test/world';
import { CenterBroadcast, FuwenData } from '../../ui';
import { HeroData } from '../hero/HeroData';
import '../hero/HeroHandler';
import { give } from '../../../server/bag';
import { Roster } from '../../../server/roster';
import { HeroMainPanel } from '../hero/HeroMainPanel';
import { FuWenListPanel } from './FuWenListPanel';
import { FuWenLvPanel } from './FuWenLvPanel';
import { FuWenPanel } from './FuWenPanel';
import { FuwenSkillPanel } from './FuwenSkillPanel';
import './FuwenHandler';
import { HeroFuWenPanel } from './HeroFuWenPanel';
import { Runes } from './server';

const panel = FuWenPanel.instance;
const heroes = HeroMainPanel.instance;
/**
 * The spy records the calls and still lets the real toast run.
 */
const toast = vi.spyOn(CenterBroadcast, 'show');

const skill = (skillID: number, lv: number, isRare = 0) => ({ skillID, skillName: `技${skillID}`, lv, isRare });
/**
 * The outer record is the item, and its `fuwen` array holds the one rune with its bag index. Worn
 * runes are built with index -1, as the server tells them.
 */
const rune = (index: number, id = 80003, skills: object[] = [skill(1, 0)]) => ({
  id,
  name: `符${id}`,
  mainType: 1,
  rare: 4,
  cnt: 1,
  fuwen: [{ id, index, lv: 1, fenjieGet: 40, zhanli: '900', attrs: [{ key: 101, value: 50 }], skills }],
});
/**
 * The id follows from the place, so the rune in place 2 is 80002. `fuwenGrid` has one flag for
 * each place, 1 when it is unlocked.
 */
const wear = (fuwenGrid: number[], ...places: number[]) =>
  receive('GC_HERO_EQUIP_QUERY', {
    id: 201,
    index: 1,
    fuwenGrid,
    fuwens: places.map(pos => ({ pos, fuwen: rune(-1, 80000 + pos) })),
  });

/**
 * Ends by discarding the requests that opening the screen made, so that a test compares only what
 * its own taps send.
 */
async function openHero(hero: { lv: number; star: number }): Promise<void> {
  receive('GC_HERO_BAG_LIST', { list: [{ index: 1, id: 201, uuid: 'u', ...hero }], isFirst: 1 });
  await open(heroes, () => heroes.show(HeroData.getGridDataByIndex(1)!, [], heroes.FUWEN));
  await settle();
  sent();
}

beforeEach(() => {
  FuwenData.clear();
  toast.mockClear();
});

// Level 99 is one short of what place 1 needs, while seven stars are just enough for place 2. So
// the first tap gives only a toast, and the second only a request. Grids are counted from 0 and
// places from 1, hence `grid1` sends pos 2.
test('an empty place tells what opens it, is unlocked, and then filled out of the bag', async () => {
  await openHero({ lv: 99, star: 7 });
  wear([0, 0]);
  tap('grid0');
  expect([toast.mock.calls, sent()]).toEqual([[['武将达到100级解锁兵符']], []]);
  tap('grid1');
  expect(sent()).toEqual([['CG_FUWEN_UNLOCK_GRID', { pos: 2, heroID: 201, heroIndex: 1 }]]);
  receive('GC_FUWEN_UNLOCK_GRID', { result: 1, pos: 2 });
  receive('GC_FUWEN_BAG_LIST', { list: [rune(8)] });
  // The same grid now opens the list, because its place has been unlocked in between.
  await open(FuWenListPanel.instance, () => tap('grid1'));
  tap(FuWenListPanel.instance.ui.panelRunes.find('btnPut')!);
  expect(sent()).toEqual([['CG_FUWEN_PUTON', { heroID: 201, heroIndex: 1, pos: 2, fuwenIndex: 8 }]]);
  receive('GC_FUWEN_PUTON', { heroID: 201, heroIndex: 1, pos: 2, fuwen: rune(-1) });
  expect([HeroFuWenPanel.instance.ui.txtName1.text, HeroFuWenPanel.instance.ui.txtName0.text]).toEqual(['符80003', '无']);
});

// The answer fills only place 1 before the second tap comes, and still exactly one quick request
// may go out.
test('all places are filled at once, and a double tap is not told that there is nothing better', async () => {
  await openHero({ lv: 100, star: 7 });
  wear([1, 1]);
  tap('btnPut');
  receive('GC_FUWEN_PUTON', { heroID: 201, heroIndex: 1, pos: 1, fuwen: rune(-1) });
  tap('btnPut');
  expect(sent()).toEqual([['CG_FUWEN_PUTON_QUICK', { heroID: 201, heroIndex: 1 }]]);
});

test('the rune screen follows what the hero wears, and closes with the last rune', async () => {
  await openHero({ lv: 100, star: 7 });
  // What the hero before him wears is no way to his runes.
  receive('GC_HERO_BAG_ADD', { data: { index: 2, id: 202, uuid: 'u', lv: 100, star: 7 } });
  // Only hero 1 gets runes here; hero 2 is shown next, and his taps must neither send anything nor
  // open the rune screen.
  wear([1, 1], 1, 2);
  heroes.show(HeroData.getGridDataByIndex(2)!, [], heroes.FUWEN);
  sent();
  for (const name of ['grid0', 'btnTrain', 'btnPut']) tap(name);
  expect([sent(), panel.inStage()]).toEqual([[], false]);
  heroes.show(HeroData.getGridDataByIndex(1)!, [], heroes.FUWEN);
  await open(panel, () => tap('btnTrain'));
  await settle();
  sent();
  tap('heroFuWen1');
  tap('btnOff');
  expect(sent()).toEqual([['CG_FUWEN_PUTOFF', { heroID: 201, heroIndex: 1, pos: 2 }]]);
  receive('GC_FUWEN_PUTOFF', { heroID: 201, heroIndex: 1, pos: 2 });
  // This tap comes right after an answer and is swallowed. Only after `pass(600)` does the same
  // button take off the rune that is left, in place 1.
  tap('btnOff');
  expect(sent()).toEqual([]);
  pass(600);
  tap('btnOff');
  expect(sent()).toEqual([['CG_FUWEN_PUTOFF', { heroID: 201, heroIndex: 1, pos: 1 }]]);
  receive('GC_FUWEN_PUTOFF', { heroID: 201, heroIndex: 1, pos: 1 });
  expect(panel.inStage()).toBe(false);
});

test('a rune of the bag is raised only when its own state is there', async () => {
  receive('GC_FUWEN_BAG_LIST', { list: [rune(7), rune(8, 80002)] });
  const all = FuwenData.getDatasByType();
  await open(panel, () => panel.show(all[0], all, 0, panel.TYPE_LV));
  await settle();
  expect(sent().at(-1)).toEqual(['CG_FUWEN_LV_UP_QUERY', { fuwenID: 80003, fuwenIndex: 7, pos: 0, heroID: 0, heroIndex: 0 }]);
  // Status 2 means that level 10 waits for its breakthrough, so `btnTu` is seen instead of
  // `btnUp`, and the next level reads 11.
  const state = {
    status: 2,
    lv: 10,
    upNeedItems: [
      { id: 101, cnt: 5 },
      { id: 117, cnt: 5 },
    ],
  };
  receive('GC_FUWEN_LV_UP_QUERY', { fuwenID: 80003, fuwenIndex: 7, ...state });
  const { ui } = FuWenLvPanel.instance;
  expect([ui.btnUp.visible, isSeen(ui.btnTu), ui.redTu.visible, ui.txtNextLv.text]).toEqual([false, true, false, 'Lv.11']);
  // The screen now shows 80002, whose state has not been told. Neither tap may send anything, even
  // though a late answer for 80003 arrives between them, and its value 99 must not end up on the
  // rune shown, which keeps 50.
  tap('btnRight');
  sent();
  tap(ui.btnTu);
  receive('GC_FUWEN_LV_UP_QUERY', { fuwenID: 80003, fuwenIndex: 7, ...state, curAttrs: [{ key: 101, value: 99 }] });
  expect(all[1].attrs[0].value).toBe(50);
  tap(ui.btnTu);
  expect(sent()).toEqual([]);
  receive('GC_FUWEN_LV_UP_QUERY', { fuwenID: 80002, fuwenIndex: 8, ...state });
  // Two quick taps, and one request.
  tap(ui.btnTu);
  tap(ui.btnTu);
  expect(sent()).toEqual([['CG_FUWEN_TUPO', { fuwenID: 80002, fuwenIndex: 8, pos: 0, heroID: 0, heroIndex: 0 }]]);
  // The status decides here, not the level: with lv still at 10, status 3 hides the button and
  // shows the text for a full rune.
  receive('GC_FUWEN_LV_UP_QUERY', { fuwenID: 80002, fuwenIndex: 8, ...state, status: 3 });
  expect([isSeen(ui.btnTu), ui.txtNextLv.text]).toEqual([false, '已满级']);
});

test('a rune that went to a hero while another screen lay over it gives way to the next', async () => {
  receive('GC_FUWEN_BAG_LIST', { list: [rune(7), rune(8, 80002)] });
  const all = FuwenData.getDatasByType();
  await open(panel, () => panel.show(all[0], all));
  // A bag change without `itemData` removes the rune. The result is the name shown after
  // reopening, or false when the screen does not stay open.
  const comesBackWithout = (itemIndex: number) => {
    panel.directClose();
    receive('GC_FUWEN_BAG_CHANGE', { itemIndex });
    panel.open();
    return panel.inStage() && panel.ui.txtBagFuWen.text;
  };
  expect([comesBackWithout(7), comesBackWithout(8)]).toEqual(['符80002', false]);
});

test('the player pages past a rune that was used up meanwhile', async () => {
  receive('GC_FUWEN_BAG_LIST', { list: [rune(7), rune(8, 80002), rune(9, 80001)] });
  const all = FuwenData.getDatasByType();
  await open(panel, () => panel.show(all[0], all));
  // `all` was handed over with three runes and still holds the removed one, so paging right has to
  // pass over 80002 and land on 80001.
  receive('GC_FUWEN_BAG_CHANGE', { itemIndex: 8 });
  tap('btnRight');
  expect(panel.ui.txtBagFuWen.text).toBe('符80001');
});

test('rare skills come first, and answers for another tab or after the end are dropped', async () => {
  const viewer = FuwenSkillPanel.instance;
  // Showing only asks; the viewer comes up with the answer for the tab that was asked for, and an
  // answer of type 1 leaves it closed.
  viewer.show(viewer.FUWEN, 2);
  receive('GC_FUWEN_RARE_SKILL_QUERY', { type: 1, skillInfo: [skill(1, 0)] });
  expect(viewer.inStage()).toBe(false);
  await open(viewer, () =>
    receive('GC_FUWEN_RARE_SKILL_QUERY', { type: 2, skillInfo: [skill(3, 1), skill(9, 1, 1), skill(1, 1)] }),
  );
  // Skill 9 is the rare one and leads; the others follow by id, though 3 was sent before 1.
  expect(texts(viewer.ui.list).filter(text => text.startsWith('技'))).toEqual(['技9', '技1', '技3']);
  expect(sent()).toEqual([['CG_FUWEN_RARE_SKILL_QUERY', { type: 2 }]]);
  viewer.ui.btnTab.selectedIndex = 0;
  viewer.close();
  receive('GC_FUWEN_RARE_SKILL_QUERY', { type: 1 });
  expect(viewer.inStage()).toBe(false);
});

test('on the server a worn rune makes its hero stronger, grows with him and comes back', async () => {
  const { ask, session } = await enter('rune bearer');
  const runes = session.state(Runes);
  const roster = session.state(Roster);
  // Needs a hero with stars enough for place 2 who wears nothing there yet. `index * 10 + 2` is
  // the key under which the server keeps that place.
  const hero = [...roster.heroes.values()].find(({ index, star }) => star >= 7 && !runes.worn.has(index * 10 + 2))!;
  const place = { heroID: hero.id, heroIndex: hero.index, pos: 2 };
  const count = runes.bag.size;
  const [rune] = runes.bag.values();
  // A fixed attribute keeps the outcome from depending on what was rolled.
  rune.attrs = ['ATK'];
  // The place is still locked, so the server gives no answer and the rune stays in the bag.
  expect((await ask('CG_FUWEN_PUTON', { ...place, fuwenIndex: rune.index })).GC_FUWEN_PUTON).toBeUndefined();
  expect((await ask('CG_FUWEN_UNLOCK_GRID', { ...place, pos: 1 })).GC_FUWEN_UNLOCK_GRID.result).toBe(0);
  await ask('CG_FUWEN_UNLOCK_GRID', place);
  const told = await ask('CG_FUWEN_PUTON', { ...place, fuwenIndex: rune.index });
  expect([told.GC_FUWEN_PUTON.fuwen.fuwen[0].index, runes.bag.size]).toEqual([-1, count - 1]);
  expect(told.GC_HERO_LIST_ZDL.list.map(({ index }) => index)).toEqual([hero.index]);
  const { GC_FUWEN_LV_UP_QUERY: level } = await ask('CG_FUWEN_LV_UP', { ...place, fuwenID: rune.id, fuwenIndex: -1 });
  expect([level.lv, level.status]).toEqual([2, 1]);
  // Dismissing the hero brings the rune back under its old index, with the level it gained while
  // worn.
  roster.dismiss(session, hero.index);
  expect([runes.bag.size, runes.bag.get(rune.index)!.lv]).toEqual([count, 2]);
});

test('runes can be bought, and each is one of its own', async () => {
  const { ask, session } = await enter('new rune buyer');
  const { bag } = session.state(Runes);
  const shopType = 7;
  const { list } = (await ask('CG_SHOP_QUERY', { shopType })).GC_SHOP_QUERY;
  const { itemIndex, price, itemData } = list.find(({ itemData }) => itemData.fuwen.length > 0)!;
  give(session, [[110, 2 * price]]);
  await ask('CG_SHOP_BUY', { shopType, itemIndex, itemID: itemData.id, buyCnt: 2 });
  // The one rune a new player starts with is of the same kind as the two bought. All three are
  // listed, since the bag is keyed by index and equal kinds do not merge.
  expect([...bag.values()].map(({ id }) => id)).toEqual([itemData.id, itemData.id, itemData.id]);
});
