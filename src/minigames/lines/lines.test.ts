/*
 * Plays the puzzle with a simulated finger and checks both that each layout needs a detour and
 * that it can be won. The solutions are not written down but searched with the same walk function
 * that the panel uses, so changed layouts or paces are tested without new data. The panel is one
 * shared object, and the number of levels won lies in storage; both are carried from test to test,
 * which is why the level is removed before each.
 */
import { beforeEach, expect, test, vi } from 'vitest';
import { open, pass, tap } from '../../../test/harness';
import { pointer, stage, storage } from '../../engine';
import { RodaRozeVovuvir } from '../hub/RodaRozeVovuvir';
import { ConnectGamePanel } from './ConnectGamePanel';
import { layouts, type Place } from './levels';
import { walk } from './walk';

const panel = ConnectGamePanel.instance;

beforeEach(() => {
  storage.remove('Level');
  // With the rules marked as seen, their box does not cover the field.
  storage.set('Tips', '1');
});

/** Draws a line with the finger. */
function draw(...path: Place[]): void {
  // Places of the layouts are relative to Level and have to be shifted for the pointer.
  const { x: left, y: top } = panel.ui.Level.toStage();
  const at = ([x, y]: Place): [number, number] => [x + left, y + top + stage.y];
  pointer.down(...at(path[0]));
  for (const [i, to] of path.slice(1).entries())
    for (let k = 1; k <= 20; k++)
      pointer.move(...at([path[i][0] + ((to[0] - path[i][0]) * k) / 20, path[i][1] + ((to[1] - path[i][1]) * k) / 20]));
  pointer.up(...at(path.at(-1)!));
  pointer.leave();
}

/** Whether three figures that walk like this get home. */
function isSafe(paths: Place[][]): boolean {
  const walkers = paths.map(path => ({ x: 0, y: 0, path, hasArrived: false }));
  // In steps of 50 ms, in which a figure walks 10 px; little against the 80 px at which two
  // collide.
  for (let ms = 0; !walkers.every(({ hasArrived }) => hasArrived); ms += 50) if (walk(walkers, ms)) return false;
  return true;
}

/** Straight lines, or detours by one point each, that bring everybody home. */
function solve({ roles, homes }: (typeof layouts)[number]): Place[][] | undefined {
  const corners = [60, 240, 480, 660].flatMap(x => [240, 480, 800, 1050].map((y): Place => [x, y]));
  // 16 corners and the straight line make 17 ways for each figure, so at most 17 x 17 x 17 = 4913
  // combinations are tried.
  const ways = roles.map((role, i) => [[role, homes[i]], ...corners.map(corner => [role, corner, homes[i]])]);
  for (const first of ways[0])
    for (const second of ways[1])
      for (const third of ways[2]) {
        const paths = [first, second, third];
        if (isSafe(paths)) return paths;
      }
  return undefined;
}

const straight = ({ roles, homes }: (typeof layouts)[number]) => roles.map((role, i): Place[] => [role, homes[i]]);

test.each(layouts.map((layout, i) => [i + 1, layout] as const))('level %d needs a detour, and has one', async (level, layout) => {
  const leave = vi.spyOn(RodaRozeVovuvir, 'enterFromXYX').mockReturnValue(undefined);
  // So many are won already; the panel opens the one after them.
  storage.set('Level', String(level - 1));
  await open(panel);
  const { result_fail, result_win, quitBtn, currLevel, btn_next } = panel.ui;
  expect([currLevel.text, quitBtn.visible]).toEqual([`第${level}关`, level > 3]);
  tap('startBtn');
  for (const path of straight(layout)) draw(...path);
  pass(8000);
  expect([result_fail.visible, result_win.visible]).toEqual([true, false]);
  tap('btn_continue');
  for (const path of solve(layout)!) draw(...path);
  // Enough for the detours, the pause of 700 ms and, after the fifth level, the 1800 ms until the
  // panel leaves by itself.
  pass(12000);
  expect([storage.get('Level'), result_fail.visible]).toEqual([String(level), false]);
  if (level < layouts.length) {
    tap(btn_next);
    expect(currLevel.text).toBe(`第${level + 1}关`);
  } else expect([leave.mock.calls, panel.inStage()]).toEqual([[[true]], false]);
});

test('only a line to the own house stays, and a new start takes all away', async () => {
  await open(panel);
  const { roles, homes } = layouts[0];
  const count = () => panel.ui.lines.childCount;
  draw(roles[0], homes[0]);
  expect(count()).toBe(0);
  tap('startBtn');
  // To another's house, to the empty field, and from the empty field: none of the three is kept.
  draw(roles[0], homes[1]);
  draw(roles[0], [400, 800]);
  draw([400, 800], homes[0]);
  expect(count()).toBe(0);
  draw(roles[0], homes[0]);
  // The figure has its line already, so this one is not begun.
  draw(roles[0], homes[0]);
  expect(count()).toBe(1);
  pass(61_000);
  expect(panel.ui.timeText.text).toBe('01:01');
  tap('restartBtn');
  expect([count(), panel.ui.timeText.text]).toEqual([0, '00:00']);
});

test('the start leaves everybody where the player has seen him', async () => {
  // From here on the fields are drawn by lot.
  storage.set('Level', '7');
  await open(panel);
  const { Role_1, Role_2, Role_3, currBg } = panel.ui;
  const seen = () => [Role_1, Role_2, Role_3, currBg].map(({ skin }) => skin);
  const before = seen();
  vi.spyOn(Math, 'random').mockReturnValue(0.999);
  tap('startBtn');
  expect(seen()).toEqual(before);
});

test('the rules are shown at the first start', async () => {
  storage.remove('Tips');
  await open(panel);
  expect(panel.ui.TipBox.visible).toBe(false);
  tap('startBtn');
  expect(panel.ui.TipBox.visible).toBe(true);
  tap('closeTip');
  tap('restartBtn');
  expect(panel.ui.TipBox.visible).toBe(false);
});
