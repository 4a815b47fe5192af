/*
 * Tests the hero book, the hero page and the level rewards through what the player would tap and
 * see. Most tests feed made-up server answers with receive, then check the nodes and the messages
 * sent; the last one logs in and plays against the test world. Time moves by pass, while settle
 * and open wait for panels. The panels are shared instances, so state carries over from one test
 * to the next unless it is reset.
 */
import { afterEach, expect, test } from 'vitest';
import { logIn, open, pass, receive, sent, settle, tap, texts } from '../../../test/harness';
import { enter } from '../../../test/world';
import { Global } from '../../core';
import { pointer, stage } from '../../engine';
import { HeroSimple } from '../../net';
import { BagData, type DataHero, GridLogic, RewardCommonPanel } from '../../ui';
import '../hero/HeroHandler';
import '../bag/ItemHandler';
import '../summon/reveal/NiceHeroPanel';
import { features } from '../features';
import { HeroCommentPanel } from '../hero/comments/HeroCommentPanel';
import { HeroBookListPanel } from './HeroBookListPanel';
import { HeroBookPanel } from './HeroBookPanel';
import { HeroShareLevelRewardPanel } from './HeroShareLevelRewardPanel';

const book = HeroBookListPanel.instance;
const page = HeroBookPanel.instance;
const levels = HeroShareLevelRewardPanel.instance;

// Lets delayed work of one test run out before the next begins.
afterEach(() => pass(5000));

/** Of an item with the hero's number the player holds ten. */
const entry = (id: number, need: number, { getExp = 0, ...hero }: Partial<HeroSimple> & { getExp?: number } = {}) => ({
  getExp,
  itemList: [{ id, cnt: need }],
  hero: { id, index: id, name: `将${id}`, body: '405010', rating: 3, star: 1, ...hero },
});
/**
 * Reads the ids in the order shown; cell relies on it to find the grid of a hero, so it must be
 * called after the list is drawn.
 */
const order = () => book.ui.listPanel.array.map(({ hero }) => hero.id);
const cell = (id: number) => book.ui.listPanel.cells[order().indexOf(id)].grid;
/**
 * Calling sent also empties the record, so each check sees just the messages since the last call.
 */
const names = () => sent().map(([name]) => name);

/**
 * Opens the book with ten of each item from 1 to 6. The answer for camp 0 is cut in two, with one
 * for camp 2 in between.
 */
async function openBook(list: object[]): Promise<void> {
  receive('GC_BAG_LIST', { list: [1, 2, 3, 4, 5, 6].map(id => ({ id, cnt: 10, mainType: 1 })), isFirst: 1 });
  await open(book, () => book.show());
  receive('GC_HERO_BOOK_QUERY', { camp: 0, list: list.slice(0, 2), lv: 3, exp: 5, expMax: 20 });
  receive('GC_HERO_BOOK_QUERY', { camp: 2, list: list.slice(0, 1), lv: 9, isEnd: 1 });
  // The answer for camp 2 is complete and says level 9, but the book is on camp 0 and must not
  // take it over.
  expect(book.ui.txtLevel.text).not.toBe('共鸣9级');
  receive('GC_HERO_BOOK_QUERY', { camp: 0, list: list.slice(2), lv: 3, exp: 5, expMax: 20, isEnd: 1 });
  pass(400);
  // Empties the record, so that the tests don't see the queries made while opening.
  sent();
}

test('the whole answer is shown in order: whom the player can have, whom he has, then the others', async () => {
  await openBook([
    entry(1, 11),
    entry(2, 11, { isget: 1, star: 5 }),
    entry(3, 10),
    entry(4, 10, { isget: 1 }),
    entry(5, 11, { isget: 1, getExp: 4 }),
    entry(6, 11, { rating: 4 }),
  ]);
  // Ten items are held. Hero 3 needs ten and isn't owned, so he leads. The owned 4, 5 and 2
  // follow, and of the other two, 6 with rating 4 stands before 1 with rating 3.
  expect(order()).toEqual([3, 4, 5, 2, 6, 1]);
  // Of the owned heroes, 4 alone has enough items here, and the button for all stays hidden.
  expect(book.ui.btnUpStar.visible).toBe(false);
  tap(cell(1));
  await settle();
  receive('GC_HERO_BOOK_DYNAMIC_QUERY', { id: 1 });
  expect([page.inStage(), page.curData?.id, page.ui.boxAct.visible]).toEqual([true, 1, false]);
});

test('what a hero brings flies to the resonance, and counts when it is there', async () => {
  await openBook([entry(4, 10, { isget: 1, getExp: 15 }), entry(5, 10, { isget: 1, getExp: 2 }), entry(6, 10, { isget: 1 })]);
  // Hero 4 has enough items too, but his waiting experience hides the mark for rising; hero 6 has
  // none waiting and shows it.
  expect([cell(4).imgCanUpStar.visible, cell(6).imgCanUpStar.visible, book.ui.btnUpStar.visible]).toEqual([false, true, true]);
  tap(cell(4));
  expect(sent()).toEqual([['CG_HERO_BOOK_GET_EXP', { id: 4 }]]);
  receive('GC_HERO_BOOK_GET_EXP', { hero: entry(4, 10, { isget: 1 }), exp: 20 });
  // The answer already says 20, yet the text keeps 5 while three pieces are in flight.
  expect([Global.maskLayer.children.length, book.ui.txtProgress.text]).toEqual([3, '5/20']);
  pass(600);
  // On arrival 5 and the 15 from hero 4 make 20 of 20, which fills the bar and lights the red
  // point.
  expect([Global.maskLayer.children.length, book.ui.txtProgress.text, book.ui.redExp.visible]).toEqual([0, '20/20', true]);
  expect(order()).toEqual([4, 5, 6]);
  tap('boxGetLv');
  expect(names()).toEqual(['CG_HERO_BOOK_GET_LV']);
  receive('GC_HERO_BOOK_GET_LV', { lv: 4, exp: 0, expMax: 30 });
  expect(pointer.isEcho(stage.pointerX, stage.pointerY), 'a double tap only raises the level').toBe(true);
  const row = (lv: number) => ({ lv, attr: [], itemList: [{ id: lv, name: `第${lv}级之礼`, cnt: 1 }] });
  receive('GC_HERO_BOOK_GET_QUERY', { isEnd: 1, list: [5, 4, 3, 6].map(row) });
  await settle();
  // Out of four levels just the gift of level 4 is told, and the reward panel stays closed.
  expect([levels.inStage(), texts().filter(text => text.includes('之礼'))]).toEqual([false, ['第4级之礼 X1']]);
  sent();
  tap('boxGetLv');
  // With the bar at 0 of 30 the same box asks for the list of rewards instead of a level.
  expect([names(), book.ui.txtLevel.text]).toEqual([['CG_HERO_BOOK_GET_QUERY'], '共鸣4级']);
  await open(levels, () => receive('GC_HERO_BOOK_GET_QUERY', { isEnd: 1, list: [5, 4, 3, 6].map(row) }));
  // Level 4 is reached, so 5 and 6 come before 3 and 4.
  expect(levels.ui.listPanel.array.map(({ lv }) => lv)).toEqual([5, 6, 3, 4]);
});

test('all rise at once when the player agrees, and only then', async () => {
  await openBook([entry(4, 10, { isget: 1 }), entry(5, 10, { isget: 1 })]);
  // Two rounds, first refused and then confirmed, must leave one message in all.
  for (const button of ['btnCancel', 'btnConfirm']) {
    tap('btnUpStar');
    await settle();
    pass(500);
    tap(button);
  }
  expect(names()).toEqual(['CG_HERO_JUEXING_ONEKEY']);
});

test('a called hero is presented when he arrives', async () => {
  await openBook([entry(3, 10), entry(4, 10)]);
  const shown = features.NiceHeroPanel!;
  tap(cell(3));
  tap(cell(4));
  await settle();
  // The second tap comes before any answer and sends nothing more. The presentation waits for the
  // hero to be added to the bag.
  expect([names(), shown.inStage()]).toEqual([['CG_HERO_BOOK_ACTIVE'], false]);
  await open(shown, () => receive('GC_HERO_BAG_ADD', { data: { id: 3, index: 9, name: '将3', body: '405010' } }));
});

test('the page tells of its hero alone, and pages within its list', async () => {
  const hero = (id: number) => GridLogic.create(Object.assign(new HeroSimple(), { id, rating: 2, camp: 1 })) as DataHero;
  await open(page, () => page.show(hero(8), [hero(7), hero(8)], true));
  const skill = { id: 101, icon: '101' };
  const data = { lv: 3, maxLv: 20, skillID: { ...skill, name: '横扫' }, poliSkill: [{ ...skill, name: '屯田' }] };
  // Hero 8 is on the page, so this answer for 7 is dropped and its level 9 must not appear.
  receive('GC_HERO_BOOK_DYNAMIC_QUERY', { id: 7, data: { ...data, lv: 9 } });
  receive('GC_HERO_BOOK_DYNAMIC_QUERY', { id: 8, data, isget: 1, actReward: { id: 102, cnt: 20 } });
  // Hero 8 is the last of the list, which disables the right button.
  expect([page.ui.txtLv.text, page.ui.boxAct.visible, page.ui.btnRight.disabled]).toEqual(['3/20', true, true]);
  sent();
  tap('boxAct');
  expect(sent()).toEqual([['CG_HERO_BOOK_GET_REWARD', { id: 8 }]]);
  receive('GC_HERO_BOOK_GET_REWARD', { id: 8 });
  await settle();
  expect([page.ui.boxAct.visible, RewardCommonPanel.instance.inStage()]).toEqual([false, true]);
  RewardCommonPanel.instance.close();
  page.ui.tabSkills.selectedIndex = 1;
  expect(texts(page.ui.skill1)).toContain('屯田');
  tap('btnLeft');
  // Nothing is known of hero 7 yet, so paging to him asks for both halves.
  expect(sent()).toEqual([
    ['CG_HERO_BAG_STATIC', { id: 7 }],
    ['CG_HERO_BOOK_DYNAMIC_QUERY', { id: 7 }],
  ]);
  receive('GC_HERO_BAG_STATIC', { data: { id: 7, name: '木人', isPuppet: 1, army: 2 } });
  // A puppet shows the picture in place of the figure.
  expect([page.ui.txtName.text, page.ui.imgRole.visible, page.ui.role.body]).toEqual(['木人', true, '']);
});

test('a page that was put away comes back with its hero', async () => {
  const hero = GridLogic.create(Object.assign(new HeroSimple(), { id: 8, rating: 2, camp: 1 })) as DataHero;
  await open(page, () => page.show(hero));
  await open(HeroCommentPanel.instance, () => tap('btnCommen'));
  page.directClose();
  HeroCommentPanel.instance.close();
  await settle();
  // A manual close would have cleared curData, so the id still being 8 shows that the page was
  // merely put away.
  expect([page.inStage(), page.curData?.id]).toEqual([true, 8]);
});

test('fragments make a hero, stars bring experience, and all rise at once', async () => {
  await logIn();
  await open(book, () => book.show());
  const [first] = book.ui.listPanel.array;
  // Picks up a hero who isn't owned but has at least 50 fragments, so that one tap calls him.
  expect([first.hero.isget, BagData.getCountByID(first.hero.id) >= 50]).toEqual([0, true]);
  tap(book.ui.listPanel.cells[0].grid);
  await settle();
  pass(3000);
  features.NiceHeroPanel!.close();
  await settle();
  expect(book.ui.listPanel.array.find(({ hero }) => hero.id === first.hero.id).hero.isget).toBe(1);

  // From here on the messages go to the world directly, as another player, without panels.
  const { ask } = await enter('collector');
  const { GC_HERO_BOOK_QUERY } = await ask('CG_HERO_BOOK_QUERY', { camp: 0 });
  expect(GC_HERO_BOOK_QUERY).toMatchObject({ isEnd: 1, lv: 20, exp: 190 });
  const { GC_HERO_JUEXING_ONEKEY } = await ask('CG_HERO_JUEXING_ONEKEY');
  const [{ id, rating }] = GC_HERO_JUEXING_ONEKEY.heroList;
  const { GC_HERO_BOOK_GET_EXP } = await ask('CG_HERO_BOOK_GET_EXP', { id });
  // Rising brings at least twice the rating on top of the 190 from before.
  expect(GC_HERO_BOOK_GET_EXP.exp).toBeGreaterThanOrEqual(190 + 2 * rating);
  // The experience was collected just now, so asking again gets no such answer.
  expect(await ask('CG_HERO_BOOK_GET_EXP', { id })).not.toHaveProperty('GC_HERO_BOOK_GET_EXP');
});
