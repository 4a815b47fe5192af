/*
 * Plays the jumping game through its real scene, with touches and keys, while pass moves the time
 * on. Each test opens a game anew and closes it afterwards. What the game hands over is read from
 * the SUBGAME_OVER event, and the rest from the nodes on the stage.
 */
import { beforeEach, expect, test, vi } from 'vitest';
import { find, pass, settle, tap } from '../../../../test/harness';
import { GameEvent, GameEventManager, Hero } from '../../../core';
import { type Label, type NumberClip, pointer, stage } from '../../../engine';
import { keys } from '../../../engine/input/keys';
import { features } from '../../../game/features';
import '../managers';
import { JumpBlock } from './JumpBlock';
import { SubGame_jump_sys as sys } from './SubGame_jump_sys';
import { MAX_JUMP_POWER } from './values';

/**
 * Subscribed once for all tests, hence the mockClear before each.
 */
const over = vi.fn();
GameEventManager.on(GameEvent.SUBGAME_OVER, null, over);

Hero.roleBase = { ...Hero.roleBase, body: '800000' };

beforeEach(async () => {
  over.mockClear();
  // One point for each landing.
  vi.spyOn(Math, 'random').mockReturnValue(0.5);
  await features.SubGame_jump_manager!.openGame();
  await settle();
  // Vitest runs the returned function after each test.
  return () => {
    features.SubGame_jump_manager!.closeGame(0);
    vi.restoreAllMocks();
  };
});

const score = () => Number((find('lab_score') as NumberClip).value);
const blocks = () => find('nodePlay').children.filter(node => node.getComponent(JumpBlock));
const isOver = () => stage.find('nodeOver')!.visible;

/** Holds for a share of the time that a full charge takes, and waits until the hero is down. */
function leap(share: number): void {
  pointer.down(300, 900);
  // Half a charge is 0.5 * 72 steps at 60 a second, thus 600 ms.
  pass((share * MAX_JUMP_POWER * 1000) / 60);
  pointer.up(300, 900);
  pass(600);
}

test('who leaves before the start has played nothing', () => {
  // Before the start a touch on the screen must not charge anything.
  leap(0.5);
  tap('btnExit');
  expect(over.mock.calls).toEqual([[0]]);
});

test('a double tap on the start button is no leap', () => {
  tap('btnStart');
  expect(pointer.isEcho(stage.pointerX, stage.pointerY)).toBe(true);
});

test('half a charge leaps onto the next block, and the path goes on', () => {
  tap('btnStart');
  for (let i = 1; i <= 12; i++) {
    leap(0.5);
    const hero = find('hero');
    // After a landing the next block is already there, so the hero stands on the last but one.
    const stand = blocks().at(-2)!;
    // A precision of -1 allows him to be up to 5 px off the middle.
    expect([score(), hero.x - stand.x]).toEqual([i, expect.closeTo(0, -1)]);
  }
  // What lies far behind is gone.
  expect(blocks().length).toBeLessThan(9);
});

// Two shares fall short and two go too far; 3 is cut to a full charge.
test.each([0.02, 0.2, 1, 3])('who holds for %f of a charge falls, and the game hands over what he had', share => {
  tap('btnStart');
  leap(0.5);
  leap(share);
  // He can't save himself on his way down.
  keys.down('Space', ' ');
  leap(0.5);
  pass(1500);
  // One point was made, yet the label shows no less than 60. The event below carries the plain 1.
  expect([isOver(), (find('finalScore') as Label).text]).toEqual([true, '最终得分：60分']);
  tap('btn_restart');
  expect(over.mock.calls).toEqual([[1]]);
  // The fall counts as the second leap, hence 50 percent.
  expect(features.SubGame_jump_manager!.getGameResult()).toMatchObject({ totalJumps: 2, accuracy: 50, bestScore: 1 });
});

test('a touch that the system takes away is no leap', () => {
  tap('btnStart');
  const { y } = find('hero');
  // No leap may follow the hold, so the hero has to be at his old height long after the touch is
  // gone.
  pointer.down(300, 900);
  pass(300);
  pointer.cancel();
  pass(1500);
  expect([isOver(), find('hero').y]).toEqual([false, y]);
  leap(0.5);
  expect(score()).toBe(1);
});

test('the space key starts and leaps, but never in the air', () => {
  keys.down('Space', ' ');
  // The key comes every 50 ms, so most presses meet a hero in the air; one that got through would
  // spoil his landing.
  for (let i = 0; i < 40; i++) {
    keys.down('Space', ' ');
    pass(50);
  }
  expect(score()).toBeGreaterThan(2);
});

test('a game that is begun anew forgets the last one, also in the middle of a leap', () => {
  tap('btnStart');
  leap(0.5);
  keys.down('Space', ' ');
  // Longer than the 50 ms before take-off, so the reset meets him in the air.
  pass(200);
  sys.getInstance().emit(sys.EVENT_GAME_RESTART);
  pass(1000);
  expect([blocks(), isOver()]).toEqual([[], false]);
  tap('btnStart');
  leap(0.5);
  expect(score()).toBe(1);
});

test('when the time is up, a leap that has begun still counts', () => {
  tap('btnStart');
  // 650 ms are left, which the clock rounds up to 00:01.
  pass(89_350);
  expect((find('lab_countdown') as Label).text).toBe('00:01');
  pointer.down(300, 900);
  // The time runs out during the hold, at about 39 of 72 steps. That leap starts by itself and is
  // still in the air here; it lands in the next second, scores, and then the game ends.
  pass(750);
  expect([score(), isOver()]).toEqual([0, false]);
  pass(1000);
  expect([score(), isOver()]).toEqual([1, true]);
});
