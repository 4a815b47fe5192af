/*
 * Plays the match-three game through its own screens: buttons and cards are tapped through the
 * harness, then the board, the tray and the player's data are read back. The panels and the player
 * are single instances shared by all tests, so the setup before each test clears the save, opens
 * the start screen and loads the data anew. Most games go through begin, deal and pickKinds, which
 * fix the kinds so that the result can be foretold. After each action the tests let time pass
 * before they look.
 */
import { beforeEach, expect, test, vi } from 'vitest';
import { open, pass, press, resize, settle, tap, texts } from '../../../test/harness';
import { MassLoader } from '../../core';
import { pointer, stage, storage } from '../../engine';
import { ThreeEliminateBagPanel } from './ThreeEliminateBagPanel';
import type { ThreeEliminateCardItem } from './ThreeEliminateCardItem';
import { ThreeEliminateGamePanel } from './ThreeEliminateGamePanel';
import { ThreeEliminateLoginPanel, tables } from './ThreeEliminateLoginPanel';
import { ThreeEliminatePlayerMgr } from './ThreeEliminatePlayerMgr';
import { ThreeEliminateResultPanel } from './ThreeEliminateResultPanel';
import { ThreeEliminateShopPanel } from './ThreeEliminateShopPanel';

const start = ThreeEliminateLoginPanel.instance;
const game = ThreeEliminateGamePanel.instance;
const lost = ThreeEliminateResultPanel.instance;
const player = ThreeEliminatePlayerMgr.Instance;
const KEY = 'Three_Role';

const board = () => game.ui.parentBox.children as ThreeEliminateCardItem[];
/**
 * Sorted by x because the order of the children need not be that of the slots; the copy leaves the
 * box's own list untouched.
 */
const tray = () => [...(game.ui.selectBox.children as ThreeEliminateCardItem[])].sort((a, b) => a.x - b.x);
/** The kinds in the tray from the left, each in its slot. */
const trayKinds = () => tray().map(({ cardType, x }, i) => (x === i * 95 ? cardType : `${cardType} at ${x}`));
/**
 * By place, not by ID: the item with ID 2 is at index 1.
 */
const counts = () => player.ItemList.map(({ num }) => num);

beforeEach(async () => {
  // Here the stage lies lower than the canvas.
  resize(720, 1560);
  // Must come before loadData, which then falls back to 1200 gold, 60 stamina and no items.
  storage.remove(KEY);
  await open(start);
  player.loadData();
});

async function begin(level: number): Promise<void> {
  tap('btn_login');
  await settle();
  // Levels count from 0 here, so 1 is the second one. The login before it costs stamina.
  game.init(level);
  pass(300);
}

/** Gives the cards of the first board these kinds, pile by pile, the lower card of each first. */
function deal(kinds: readonly number[]): void {
  for (const [i, card] of board().entries()) card.refreshCard(kinds[i]);
  pass(300);
}

function pick(card: ThreeEliminateCardItem): void {
  const { x, y, width, height } = card.boundsIn(stage);
  press(x + width / 2, y + height / 2);
  pass(300);
}

/** Takes open cards of these kinds. */
const pickKinds = (...kinds: number[]) => {
  // The board is searched anew for each kind, since every card taken may open another. A kind with
  // no open card makes pick throw.
  for (const kind of kinds) pick(board().find(({ canTouch, cardType }) => canTouch && cardType === kind)!);
};

/** Kind 9 lies below these. */
const over = (...kinds: number[]) => kinds.flatMap(kind => [9, kind]);

test('cards go beside their kind, and three of them vanish', async () => {
  await begin(0);
  deal(over(0, 1, 0, 2, 0, 3, 4, 5, 6));
  // The second 0 is taken last, yet lands beside the first and moves 1 and 2 a slot to the right.
  pickKinds(0, 1, 2, 0);
  expect(trayKinds()).toEqual([0, 0, 1, 2]);
  pickKinds(0);
  expect(trayKinds()).toEqual([1, 2]);
});

test('a covered card cannot be taken, nor one that the finger has left', async () => {
  await begin(0);
  // Two cards to a pile, lower first: indexes 0 and 1 are the first pile, 3 is the top of the
  // second. Pressing the middle of the lower card takes the upper one.
  const [lower, upper, , other] = board();
  pick(lower);
  expect(board()).toContain(lower);
  expect(board()).not.toContain(upper);
  const from = other.toStage();
  // The pointer counts from the canvas, so the stage's offset is added. The finger goes up 240 px
  // below where it went down, off the card.
  pointer.down(from.x + 40, from.y + 60 + stage.y);
  pointer.up(from.x + 40, from.y + 300 + stage.y);
  pass(300);
  expect([board().includes(other), other.face.scaleX, tray().length]).toEqual([true, 1, 1]);
  pointer.down(from.x + 40, from.y + 60 + stage.y);
  pass(300);
  pointer.cancel();
  pass(300);
  expect([board().includes(other), other.face.scaleX, tray().length]).toEqual([true, 1, 1]);
});

test('the seventh card loses unless it completes three of a kind; a revival takes three cards out', async () => {
  await begin(0);
  deal(over(0, 0, 0, 1, 1, 2, 2, 3, 4));
  // The last 0 is the seventh card, but the three 0s vanish and four cards remain. Then 3, 4 and 9
  // fill the tray with no three alike.
  pickKinds(1, 1, 2, 2, 0, 0, 0);
  await settle();
  expect([lost.inStage(), trayKinds()]).toEqual([false, [1, 1, 2, 2]]);
  pickKinds(3, 4, 9);
  await settle();
  expect([lost.inStage(), tray().length]).toEqual([true, 7]);
  // Also while the question is still coming in.
  pick(board().find(({ canTouch }) => canTouch)!);
  expect(tray().length).toBe(7);

  tap('btn_confirm');
  pass(300);
  expect([texts(), tray().length]).toEqual([expect.arrayContaining([player.getString('zero_prop')]), 7]);
  player.addItemByIndex(4, 1);
  pickKinds(9);
  await settle();
  pass(500);
  tap('btn_confirm');
  pass(300);
  // Of 1, 1, 2, 2, 3, 4, 9 and the 9 just picked, the three leftmost go to the end of the board
  // and five stay.
  expect([
    trayKinds(),
    counts()[4],
    board()
      .slice(-3)
      .map(({ cardType }) => cardType),
  ]).toEqual([[2, 3, 4, 9, 9], 0, [1, 1, 2]]);
});

test('a prop that finds nothing to act on is kept; the others act and are used up', async () => {
  for (const i of [1, 2, 3]) player.addItemByIndex(i, 1);
  await begin(0);
  deal(over(0, 1, 2, 3, 4, 5, 6, 7, 8));
  tap('item1');
  tap('item2');
  expect([counts(), texts()]).toEqual([[0, 1, 1, 1, 0], expect.arrayContaining([player.getString('can_not_use_prop')])]);

  // Index 3 is the open 1 of the second pile; its place is noted before it is taken, to compare
  // after the undo.
  const { x, y } = board()[3];
  pickKinds(0, 2, 1);
  tap('item2');
  pass(300);
  // The undo returns the 1, which was taken last, and not the 2, which lies rightmost.
  expect([trayKinds(), board().at(-1)]).toEqual([[0, 2], expect.objectContaining({ x, y, cardType: 1, canTouch: true })]);
  tap('item1');
  pass(300);
  // Moving out works with fewer than three cards: both go back, and all 18 are on the board again.
  expect([trayKinds(), board().length]).toEqual([[], 18]);
  const kinds = () => board().map(({ cardType }) => cardType);
  const before = kinds();
  tap('item3');
  pass(300);
  expect(kinds()).not.toEqual(before);
  expect([kinds().sort(), counts()]).toEqual([before.sort(), [0, 0, 0, 0, 0]]);
  tap('item3');
  expect(texts()).toContain(player.getString('zero_prop'));
});

test('a second shuffle during the first leaves every card its last kind', async () => {
  player.addItemByIndex(3, 2);
  await begin(0);
  const kinds = () => board().map(({ cardType }) => cardType);
  tap('item3');
  pass(60);
  tap('item3');
  // Read right after the second tap, so that a late step of the first shuffle would show as a
  // difference below.
  const last = kinds();
  pass(60);
  expect(kinds()).toEqual(last);
});

test('a cleared board leads to the next, with three of a kind or six or nine of each', async () => {
  await begin(0);
  // 18 cards give six each of kinds 0, 1 and 2, so every third pick clears the tray.
  deal(board().map((_, i) => Math.floor(i / 6)));
  for (const kind of [0, 1, 2]) pickKinds(kind, kind, kind, kind, kind, kind);
  expect([board().length, tray().length]).toEqual([0, 0]);
  player.addItemByIndex(3, 1);
  tap('item3');
  expect(counts()[3], 'there is nothing to shuffle yet').toBe(1);
  pass(1000);
  expect([board().length, texts(game.ui)]).toEqual([105, expect.arrayContaining(['第2关'])]);
  const kinds = board().map(({ cardType }) => cardType);
  expect(kinds.filter(kind => kinds.filter(other => other === kind).length % 3 !== 0)).toEqual([]);

  // Left in the middle, it begins anew.
  pick(board().at(-1)!);
  tap('btn_back');
  await settle();
  tap('btn_login');
  await settle();
  // Two logins at 12 each leave 36 of 60; moving on to the second level cost nothing.
  expect([board().length, tray().length, player.SP]).toEqual([105, 0, 36]);
});

test('a game costs stamina, a potion gives it back, and the shop sells to whoever has too little', async () => {
  // One less than a game costs.
  player.SP = 11;
  tap('btn_login');
  expect([texts(), player.SP]).toEqual([expect.arrayContaining([player.getString('not_enough_sp')]), 11]);
  player.gold = 50;
  tap('btn_shop');
  await settle();
  // The potion costs 200, yet 50 gold buys it, and the gold stops at 0.
  tap(ThreeEliminateShopPanel.instance.ui.itemList.cells[0].btnBuy);
  expect([player.gold, counts()[0]]).toEqual([0, 1]);
  tap('btn_back');
  await settle();
  tap('btn_bag');
  await settle();
  tap('btn_use');
  expect([player.SP, counts()[0], ThreeEliminateBagPanel.instance.ui.btn_use.visible]).toEqual([111, 0, false]);
  tap('btn_back');
  await settle();
  expect(texts(start.ui)).toEqual(expect.arrayContaining(['0', '111']));
});

// Each row holds the saved text, then the gold, stamina and count of the second item expected.
// Missing fields take their defaults, while null entries, unknown IDs and negative counts add
// nothing.
test.each([
  ['nothing', null, 1200, 60, 0],
  ['a text within a text', JSON.stringify(JSON.stringify({ gold: 7, sp: 8, itemList: [{ ID: 2, num: 3 }] })), 7, 8, 3],
  ['a part', JSON.stringify({ gold: 7, itemList: [null, { ID: 99, num: 5 }, { ID: 2, num: -1 }] }), 7, 60, 0],
  ['a broken text', '{"gold":', 1200, 60, 0],
])('what is saved is read, and what lacks filled in: %s', (_, saved, gold, stamina, held) => {
  if (saved !== null) storage.set(KEY, saved);
  player.loadData();
  expect([player.gold, player.SP, counts()]).toEqual([gold, stamina, [0, held, 0, 0, 0]]);
});

test('when the tables do not come, the player can try again', async () => {
  start.dispose();
  const load = MassLoader.load;
  vi.spyOn(MassLoader, 'load').mockImplementation((url, complete, ...rest) => {
    if (url === tables) complete!.runWith(false);
    else load(url, complete, ...rest);
  });
  await open(start);
  // The real loader must be back before the retry, or that would fail too.
  vi.restoreAllMocks();
  expect(start.ui.visible).toBe(false);
  tap('retry');
  await settle();
  expect(start.ui.visible).toBe(true);
});
