/*
 * Tests recruiting from both ends: the hall and its panels are fed with messages and tapped, and
 * the last test asks a server session directly. Before each test the hall is opened with a plain
 * pool, and sent() is called to drop what has gone out so far. The panels are single instances
 * that live on from test to test, so some tests end by switching a button back or letting a hold
 * run out. Time moves on by pass, in milliseconds.
 */
import { beforeEach, expect, test } from 'vitest';
import { Bag, countOf } from '../../../../server/bag';
import { Roster } from '../../../../server/roster';
import { open, pass, receive, sent, settle, tap, texts } from '../../../../test/harness';
import { enter } from '../../../../test/world';
import { BagData, MoneyItem } from '../../../ui';
import '../../events/pushedGifts/GiftHandler';
import { GiftPanel } from '../../events/pushedGifts/GiftPanel';
import { HeroBagPanel } from '../../hero/HeroBagPanel';
import './DrawCardHandler';
import { HeroBlessPanel } from './HeroBlessPanel';
import { HeroDrawCardRewardPanel } from './HeroDrawCardRewardPanel';
import { HeroGetTipsPanel } from './HeroGetTipsPanel';
import { HeroWishPanel } from './HeroWishPanel';
import { RecruitPanel } from './RecruitPanel';

const TOKEN = MoneyItem.ZHAOJINLIN;
const hall = RecruitPanel.instance;
const result = HeroDrawCardRewardPanel.instance;

const hero = { id: 105002, name: '燕孤鸿', rating: 4, job: 1, star: 5, icon: 105002, body: '105002' };
/**
 * Without fragments itemData stays empty, which is how a whole hero is told from a handful.
 */
const drawn = (rating: number, fragments = 0) => ({
  heroSimple: [{ ...hero, rating }],
  itemData: fragments ? [{ id: 105002, cnt: fragments }] : [],
  body: '105002',
});
/**
 * What is left out counts as nothing: without adCnt the hall shows (3/3), without time the draw is
 * free. The given pool overrides the fields before it. The first two wish places are open, the
 * third is locked.
 */
const pools = (pool: object) => ({
  list: [{ id: 1, adMaxCnt: 3, items: [{ id: TOKEN, icon: TOKEN, cnt: 1 }], ...pool }],
  bless: { point: 30, pointNode: 20, openCnt: 4 },
  wishCard: { drawCnt: 5, unlockCnt: 20, wishHeros: [1, 2, 3].map(idx => ({ idx, isLock: Number(idx < 3), weightLv: idx + 2 })) },
});

beforeEach(async () => {
  // The hall is a tab of the hero bag, so the bag is opened at that tab and gets its own answer
  // before the hall can appear.
  await open(hall, async () => {
    HeroBagPanel.instance.show(HeroBagPanel.instance.DRAWCARD);
    HeroBagPanel.instance.GC_COMBAT_POS_QUERY_INDEX([], 0);
    await settle();
  });
  receive('GC_DRAWCARD_QUERY', pools({}));
  // Drops the queries of the opening, so that a test sees only the messages it causes.
  sent();
});

test('says when the next draw is free, and how many an advertisement pays for', () => {
  expect(texts(hall.ui)).toEqual(expect.arrayContaining(['免费1次', '(3/3)', '30/20', '5/20次']));
  // The time is in seconds. A good second later the clock is just below one hour; the last digit
  // is left open. All three advertisements are used, so their button goes.
  receive('GC_DRAWCARD_QUERY', pools({ time: 3600, adCnt: 3 }));
  pass(1100);
  expect(hall.ui.txtFree.text).toMatch(/^00:59:5\d$/);
  expect(hall.ui.btnVideo.visible).toBe(false);
});

test('draws once in two seconds, and five at a time only after practice', () => {
  // Three draws are still lacking, so the button for five springs back.
  receive('GC_DRAWCARD_QUERY', pools({ drawCnt: 3 }));
  tap('btnFive');
  expect(hall.ui.btnFive.selected).toBe(false);
  tap('btnDraw');
  // Falls into the hold of the first tap and must send nothing.
  tap('btnDraw');
  pass(2100);
  // Without drawCnt no practice is lacking, and five at a time are allowed.
  receive('GC_DRAWCARD_QUERY', pools({}));
  tap('btnFive');
  tap('btnDraw');
  expect(sent()).toEqual([
    ['CG_DRAWCARD_OP', { id: 1, op: 1 }],
    ['CG_DRAWCARD_OP', { id: 1, op: 2 }],
  ]);
  // The button would stay selected for the tests that follow, and the last draw is still held.
  tap('btnFive');
  pass(2100);
});

test('tokens that do not suffice are red, as soon as the bag changes', () => {
  const hold = (itemCnt: number) => {
    // The record goes along only while the bag has none of the tokens; otherwise the new count is
    // enough.
    receive('GC_ITEM_BAG_CHANGE', {
      itemID: TOKEN,
      itemCnt,
      itemData: BagData.getCountByID(TOKEN) ? [] : [{ id: TOKEN, cnt: itemCnt }],
    });
    return hall.ui.money.ui.txtMoney.color;
  };
  // The calls run from left to right, so the colour has to turn red and back again. One token is
  // enough, as five at a time are switched off.
  expect([hold(1), hold(0), hold(1)]).toEqual(['#e6e6e6', '#ff4040', '#e6e6e6']);
});

// The cases lie on both sides of the limits: rating 3 against 2, and 50 fragments against 49. In
// the first row a single great hero among two makes the opening long.
test.each([
  ['an excellent hero', [drawn(1), drawn(3)], 1600],
  ['all fragments of one', [drawn(4, 50)], 1600],
  ['some fragments', [drawn(4, 49)], 800],
  ['a plain hero', [drawn(2)], 800],
])('the gate opens for %s', async (_, heros, ms) => {
  receive('GC_DRAWCARD_OP', { data: { id: 1, heros } });
  // Looks 50 ms before the opening ends and again 50 ms after it.
  pass(ms - 50);
  expect(result.inStage()).toBe(false);
  pass(100);
  await settle();
  expect(result.inStage()).toBe(true);
  // Showing the result is what asks for the pool again.
  expect(sent()).toEqual([['CG_DRAWCARD_QUERY', {}]]);
});

test('a pack that is offered upon a draw comes when the hero has been seen', async () => {
  const offers = (...idList: { id: number; eventType: string; time: number }[]) =>
    receive('GC_PRESENT_TUISONGLIBAO_LIST', { idList, absActID: 7, eventType: 'onHeroDraw' });
  receive('GC_DRAWCARD_OP', { data: { id: 1, heros: [drawn(2)] } });
  offers({ id: 4, eventType: 'onHeroDraw', time: 100 });
  await settle();
  // A plain hero takes 800 ms to appear, so 900 are enough.
  await open(result, () => pass(900));
  expect(GiftPanel.instance.inStage()).toBe(false);
  result.close();
  await open(GiftPanel.instance, () => pass(2000));
  // An empty list withdraws the pack, which would otherwise be left for later tests.
  offers();
});

test('the cards can be put away and drawn anew when all have turned', async () => {
  await open(result, () => {
    receive('GC_DRAWCARD_OP', { data: { id: 1, heros: [drawn(4)] } });
    // A whole hero of rating 4 has the long opening of 1600 ms.
    pass(1700);
  });
  // The last free draw may just have been used.
  const isFree = () => result.ui.txtFree.visible;
  expect(isFree()).toBe(false);
  receive('GC_DRAWCARD_QUERY', pools({}));
  expect(isFree()).toBe(true);
  sent();
  tap('btnAgain');
  // The cards are still turning, so this tap must do nothing.
  expect(sent()).toEqual([]);
  pass(1300);
  tap('btnAgain');
  // Another draw would hide what this one brings.
  tap('btnDraw');
  // Two taps, yet one message: the second falls into the hold of the first. The cards are gone as
  // well.
  expect(sent()).toEqual([['CG_DRAWCARD_OP', { id: 1, op: 1 }]]);
  expect(result.inStage()).toBe(false);
  pass(2100);
});

const group = (more: object) => ({ id: 7, field: 2, name: '传说', isLock: 1, heros: [{ hero, idx: 0 }], ...more });

// Two draws are done. A group that opens after 3 refuses the tap, one that opens after 2 sends the
// wish, so reaching the number exactly is enough.
test.each([
  [3, []],
  [2, [['CG_DRAWCARD_WISH_OP', { id: 7, field: 2, heroID: 105002, op: 1 }]]],
])('a hero who opens after %i draws is wished for after two', async (unlockCnt, messages) => {
  const panel = HeroWishPanel.instance;
  await open(panel);
  receive('GC_DRAWCARD_WISH_QUERY', { ...pools({}), wishCard: { drawCnt: 2 }, wishPool: [group({ unlockCnt })] });
  await settle();
  sent();
  tap('GridBg');
  expect(sent()).toEqual(messages);
});

test('the hall shows a new wish at once', () => {
  const { wishCard } = pools({});
  // Carries the wish card alone; pool and blessings stay as they came before the test.
  receive('GC_DRAWCARD_WISH_QUERY', { wishCard: { ...wishCard, drawCnt: 9 } });
  expect(texts(hall.ui)).toContain('9/20次');
});

test('a blessing that is reached is taken with one tap', async () => {
  const panel = HeroBlessPanel.instance;
  await open(panel);
  // In isReward a 1 means ready to be taken and a 0 not yet reached. Only the first blessing is
  // ready.
  const bless = [50, 100].map((point, i) => ({ field: i + 1, point, isLock: 1, isReward: i ? 0 : 1, heros: [hero] }));
  receive('GC_DRAWCARD_WISH_BLESS', { point: 60, leftTime: 0, bless, wishPool: [group({})] });
  await settle();
  // 60 points of the 100 that the last blessing needs.
  expect([panel.ui.barBless.value, panel.ui.txtTime.text]).toEqual([0.6, '0']);
  sent();
  tap('btnWish1');
  tap('btnWish1');
  tap('btnWish2');
  // Neither the second tap on the same blessing nor the one on the unreached blessing may send
  // anything.
  expect(sent()).toEqual([['CG_DRAWCARD_WISH_BLESS_REWARD', { field: 1 }]]);
});

test('the heroes come in parts, and are shown when all are there', async () => {
  const panel = HeroGetTipsPanel.instance;
  await open(panel);
  // This part lacks isEnd, so nothing of it may be seen yet.
  receive('GC_DRAWCARD_OP_PREVIEW', { list: [{ name: '早了' }], heroList: [{ ...hero, rating: 1 }] });
  expect(panel.ui.boxGrade1.visible).toBe(false);
  const list = [{ name: '传说', weight: 150, weightSuiPian: 450 }];
  receive('GC_DRAWCARD_OP_PREVIEW', { isEnd: 1, list, heroList: [hero] });
  await settle();
  // Weights are hundredths of a percent: 150 is shown as 1.5%, 450 as 4.5%.
  expect(texts(panel.ui)).toEqual(expect.arrayContaining(['传说', '1.5%', '4.5%']));
});

test('the server takes tokens for what it gives, and keeps wishes', async () => {
  const { ask, session } = await enter('recruiter');
  const before = countOf(session, TOKEN);
  const { data } = (await ask('CG_DRAWCARD_OP', { id: 1, op: 2 })).GC_DRAWCARD_OP;
  // Five heroes cost five tokens: the free draw is not spent on them, and so is still there below.
  expect([data.heros.length, countOf(session, TOKEN)]).toEqual([5, before - 5]);
  const joined = data.heros.filter(({ itemData }) => itemData.length === 0);
  // A hero who came himself must stand in the roster under the index that the answer names.
  for (const { heroSimple } of joined) expect(session.state(Roster).get(heroSimple[0].index)?.id).toBe(heroSimple[0].id);

  // The first one is free, the next ones are not.
  await ask('CG_DRAWCARD_OP', { id: 1, op: 1 });
  expect(countOf(session, TOKEN)).toBe(before - 5);
  // The free draw is used up and no token is left, so the next request has to be refused.
  session.state(Bag).counts.delete(TOKEN);
  const refused = await ask('CG_DRAWCARD_OP', { id: 1, op: 1 });
  // A refusal brings no heroes, but a message that names the item that is lacking.
  expect([refused.GC_DRAWCARD_OP, refused.GC_ITEM_QUERY.item.id]).toEqual([undefined, TOKEN]);

  const { GC_DRAWCARD_WISH_QUERY: wishes } = await ask('CG_DRAWCARD_WISH_OP', { id: 2, field: 2, heroID: 105002, op: 1 });
  // Field 2 is the second place, at index 1 of the list.
  expect(wishes.wishCard.wishHeros[1].hero[0].id).toBe(105002);

  const { list } = (await ask('CG_DRAWCARD_OP_PREVIEW')).GC_DRAWCARD_OP_PREVIEW;
  expect(list.reduce((sum, { weight, weightSuiPian }) => sum + weight + weightSuiPian, 0)).toBe(10_000);
});
