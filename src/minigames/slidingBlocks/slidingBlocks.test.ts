/*
 * Plays the sliding block game through its panels with a simulated pointer. For each level solve()
 * searches the shortest list of moves on plain data, and drag() then carries them out on the real
 * board, so a level passes only if it has a solution and the panel accepts every step. The other
 * tests cover the guided first game, how a block follows the finger, and leaving the opening scene
 * early. Progress lives in storage, which is emptied before each test.
 */
import { beforeEach, expect, test } from 'vitest';
import { open, pass, settle, tap } from '../../../test/harness';
import { pointer, stage, storage } from '../../engine';
import { type Entry, HRDGameConfig, MoveType, shapes, steps } from './HRDGameConfig';
import { HRDGamePanel } from './HRDGamePanel';
import { HRDLoadPanel } from './HRDLoadPanel';
import { HRDResultPanel } from './HRDResultPanel';

const { CONFIG_LIST, HERO_ITEM_WIDTH: CELL, MAP_X, MAP_Y, EXIT } = HRDGameConfig;
const panel = HRDGamePanel.instance;

type Move = [column: number, row: number, direction: MoveType];

// Without these two entries the panel opens as for a new player, with the guide. Tests that want a
// certain level store it before they open the panel.
beforeEach(() => {
  storage.remove('hrdLevel');
  storage.remove('hrdGameGuide');
});

/** Drags the block on a cell, by a whole cell unless told otherwise. */
function drag([column, row, direction]: Move, way = CELL, aside = 0): void {
  const { x: left, y: top } = panel.ui.boxContent.toStage();
  const x = left + (column + 0.5) * CELL;
  const y = top + (row + 0.5) * CELL + stage.y;
  // The direction is a unit step, so one of dx and dy is 0. That makes `dy && aside` shift a
  // vertical drag sideways and `dx && aside` shift a horizontal one up or down.
  const [dx, dy] = steps[direction];
  pointer.down(x, y);
  // Six small moves, 25 each for a whole cell, stand for a finger that slides and does not jump.
  for (let i = 1; i <= 6; i++) pointer.move(x + (dx * way * i) / 6 + (dy && aside), y + (dy * way * i) / 6 + (dx && aside));
  pointer.up(x + dx * way + (dy && aside), y + dy * way + (dx && aside));
  pointer.leave();
  pass(120);
}

/** What is in each cell: the shape of a block, or nothing. */
function board(blocks: readonly Entry[]): string[] {
  // Row by row, so with four columns the cell in column 2, row 3 has index 14.
  const cells = Array<string>(MAP_X * MAP_Y).fill('-');
  for (const [column, row, type] of blocks)
    for (let x = 0; x < shapes[type][0]; x++)
      for (let y = 0; y < shapes[type][1]; y++) cells[(row + y) * MAP_X + column + x] = `${type}`;
  return cells;
}

interface State {
  blocks: readonly Entry[];
  /** How it came about. */
  move?: Move;
  from?: State;
}

const wayTo = ({ move, from }: State): Move[] => (move && from ? [...wayTo(from), move] : []);

/** The shortest way to the exit. */
function solve(start: readonly Entry[]): Move[] | undefined {
  // Searches breadth first: states holds all positions reached after the same number of moves, so
  // the first one that gets to the exit is a shortest way.
  const seen = new Set<string>();
  let states: State[] = [{ blocks: start }];
  while (states.length > 0) {
    const next: State[] = [];
    for (const state of states) {
      const { blocks } = state;
      const cells = board(blocks);
      // The key holds shapes but not icons, so positions that differ only in which of two
      // like-shaped blocks stands where count as one.
      const key = cells.join('');
      if (seen.has(key)) continue;
      seen.add(key);
      // Its mirror image is as far from the exit.
      seen.add(key.replace(/(.)(.)(.)(.)/g, '$4$3$2$1'));
      for (const [i, [column, row, type, icon]] of blocks.entries())
        for (const direction of Object.values(MoveType)) {
          const [dx, dy] = steps[direction];
          const [w, h] = shapes[type];
          // The cells that the block comes to stand on.
          const x = dx > 0 ? column + w : column + dx;
          const y = dy > 0 ? row + h : row + dy;
          const others = dx ? Array.from({ length: h }, (_, k) => [x, y + k]) : Array.from({ length: w }, (_, k) => [x + k, y]);
          // Only x needs its own check, as a column of -1 would land in the row above. A row
          // outside the board reads undefined, which is not '-' and so blocks the move too.
          if (others.some(([x, y]) => x < 0 || x >= MAP_X || cells[y * MAP_X + x] !== '-')) continue;
          const moved: State = {
            blocks: blocks.with(i, [column + dx, row + dy, type, icon]),
            move: [column, row, direction],
            from: state,
          };
          if (type === 0 && column + dx === EXIT.column && row + dy === EXIT.row) return wayTo(moved);
          next.push(moved);
        }
    }
    states = next;
  }
  return undefined;
}

test.each(CONFIG_LIST.map((blocks, i) => [i + 1, blocks] as const))('level %d can be won by drags', async (level, blocks) => {
  // The entry counts the levels won: 2 opens level 3, and winning that one stores 3.
  storage.set('hrdLevel', String(level - 1));
  await open(panel);
  expect(panel.ui.labName.text).toBe(`第${level}关`);
  const way = solve(blocks)!;
  for (const move of way) drag(move);
  await settle();
  expect([HRDResultPanel.instance.inStage(), storage.get('hrdLevel')]).toEqual([true, String(level)]);
  pass(500);
  tap('btnGame');
  // After the last level the remainder is 0, so the first one follows.
  expect(panel.ui.labName.text).toBe(`第${(level % CONFIG_LIST.length) + 1}关`);
});

test('the first time a hand shows each move, and only that one can be made', async () => {
  await open(panel);
  const guided: Move[] = [
    [3, 1, MoveType.UP],
    [1, 2, MoveType.RIGHT],
    [1, 3, MoveType.UP],
    [2, 3, MoveType.LEFT],
  ];
  // Only the first ten children, the blocks, are compared; whatever is added after them does not
  // matter.
  const free = () => panel.ui.boxContent.children.map(({ x, y }) => [x, y]).slice(0, 10);
  for (const move of guided) {
    const before = free();
    // Down into the free cell, from where nothing would go on.
    drag([1, 3, MoveType.DOWN]);
    expect(free()).toEqual(before);
    // A drag of 20 is enough here for a whole cell: the later moves need the earlier ones to be
    // complete.
    drag(move, 20);
  }
  await settle();
  expect(HRDResultPanel.instance.inStage()).toBe(true);
});

test('a block follows the longer way of the finger, and goes home when the finger comes back', async () => {
  storage.set('hrdLevel', '1');
  await open(panel);
  const general = panel.ui.boxContent.children[9];
  expect([general.x, general.y]).toEqual([150, 600]);
  // 30 to the left against 12 aside: the block goes left, and all the way to the next cell.
  drag([1, 4, MoveType.LEFT], 30, 12);
  expect([general.x, general.y]).toEqual([0, 600]);
  const { x, y } = general.toStage();
  pointer.down(x + 50, y + 50 + stage.y);
  pointer.move(x + 90, y + 50 + stage.y);
  expect(general.x).toBe(40);
  pointer.move(x + 40, y + 50 + stage.y);
  // The finger ends 10 to the left of where it went down, after having been 40 to the right.
  pointer.up(x + 40, y + 50 + stage.y);
  pass(120);
  expect(general.x).toBe(0);
});

test('a finger that sets out a little askew, or presses against a neighbour, moves nothing aside', async () => {
  storage.set('hrdLevel', '5');
  await open(panel);
  const soldier = panel.ui.boxContent.children[8];
  const general = panel.ui.boxContent.children[6];
  // The way lists offsets from where the finger went down, the middle of the block's first cell.
  // The finger lifts at the last of them.
  const slide = (block: typeof soldier, way: [number, number][]) => {
    const { x, y } = block.toStage();
    pointer.down(x + 75, y + 75 + stage.y);
    for (const [dx, dy] of way) pointer.move(x + 75 + dx, y + 75 + dy + stage.y);
    const [dx, dy] = way.at(-1)!;
    pointer.up(x + 75 + dx, y + 75 + dy + stage.y);
    pass(120);
    return [block.x, block.y];
  };
  // The cell to the right is free, the one above is not.
  expect(
    slide(soldier, [
      [1, 0],
      [2, -30],
      [3, -60],
    ]),
  ).toEqual([0, 600]);
  // The cells below are free, those to the right are not.
  expect(
    slide(general, [
      [20, 1],
      [50, 3],
    ]),
  ).toEqual([150, 450]);
});

test('the opening scene leads to the board at any moment, and leaves nobody behind', async () => {
  await open(HRDLoadPanel.instance);
  pass(1500);
  tap('btnSkip');
  await settle();
  // Long enough for anything the opening scene still had under way to show up in boxRole.
  pass(4000);
  expect([panel.inStage(), HRDLoadPanel.instance.ui.boxRole.childCount]).toEqual([true, 0]);
});
