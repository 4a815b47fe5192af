/*
 * Plays matches through the buttons of the scene, with a mocked Math.random that fixes the enemy's
 * hand and a harness that moves the time on. Each test begins with a freshly opened game; it then
 * reads the score text, the end screen or what was reported with SUBGAME_OVER. The manager, the
 * listener and the spy are shared by all tests, so the order of steps in beforeEach matters.
 */
import { beforeEach, expect, test, vi } from 'vitest';
import { find, isSeen, pass, settle, tap, texts } from '../../../../test/harness';
import { GameEvent, GameEventManager } from '../../../core';
import { features } from '../../../game/features';
import '../managers';
import { Events, SubGame_rps_sys } from './SubGame_rps_sys';

const sys = SubGame_rps_sys.getInstance();

const manager = features.SubGame_rps_manager!;
const over = vi.fn();
GameEventManager.on(GameEvent.SUBGAME_OVER, null, over);
const draw = vi.spyOn(Math, 'random');

const [ROCK, SCISSORS, PAPER] = [0, 1, 2];
/** In ms from a choice: until it is judged, and until the next can be made. */
const JUDGED = 3000;
/**
 * Longer than RESET_DELAY, which is 1300.
 */
const NEXT = 1500;

beforeEach(async () => {
  if (manager.isOpen()) manager.closeGame(0);
  // Cleared only after the closing, so that nothing reported by it counts for the next test.
  over.mockClear();
  await manager.openGame();
  await settle();
  pass(1000);
});

function choose(own: number, foe: number): void {
  // The middle of the foe's third: 0 gives about 0.17, 1 gives 0.5 and 2 about 0.83. Times 3 and
  // rounded down, that is the foe's number again.
  draw.mockReturnValue((foe + 0.5) / 3);
  tap(`btnChoice${own}`);
  pass(JUDGED);
}

function start(): void {
  tap('btn_start');
  pass(1500);
}

test('who leaves before the start has played nothing', () => {
  tap('exitButton');
  expect([over.mock.calls, manager.isOpen()]).toEqual([[[0]], false]);
});

test.each([
  [ROCK, ROCK, '0:0'],
  [ROCK, SCISSORS, '1:0'],
  [ROCK, PAPER, '0:1'],
  [SCISSORS, ROCK, '0:1'],
  [SCISSORS, SCISSORS, '0:0'],
  [SCISSORS, PAPER, '1:0'],
  [PAPER, ROCK, '1:0'],
  [PAPER, SCISSORS, '0:1'],
  [PAPER, PAPER, '0:0'],
])('%i against %i', (own, foe, score) => {
  start();
  choose(own, foe);
  expect(texts(find('scoreText'))).toEqual([`己方 ${score} 对方`]);
});

test('who first wins two hands has won, however many are drawn', () => {
  start();
  // The score goes 1:0, 1:0 and 1:1, so the fourth hand decides, and the draw counts among the
  // four rounds.
  for (const foe of [SCISSORS, ROCK, PAPER]) {
    choose(ROCK, foe);
    pass(NEXT);
  }
  const choices = find('uiView');
  choose(ROCK, SCISSORS);
  pass(NEXT + 1500);
  expect([texts(find('finalScore')), isSeen(choices)]).toEqual([['最终得分：100分'], false]);
  tap('btn_restart');
  expect(over.mock.calls).toEqual([[100]]);
  expect(manager.getGameResult()).toMatchObject({
    playerWins: 2,
    enemyWins: 1,
    totalRounds: 4,
    totalGames: 1,
    winRate: 100,
  });
});

test('a match that is begun anew forgets the last one, also in the middle of a hand', () => {
  start();
  choose(ROCK, SCISSORS);
  pass(NEXT);
  tap('btnChoice0');
  // The hand chosen just before is still running; if it were judged after the restart, the score
  // would not stay 0:0.
  sys.emit(Events.GAME_RESTART);
  pass(JUDGED);
  expect(texts(find('scoreText'))).toEqual(['己方 0:0 对方']);
  start();
  choose(ROCK, PAPER);
  expect(texts(find('scoreText'))).toEqual(['己方 0:1 对方']);
});

test('a match goes on when somebody who listens to it fails', () => {
  const report = vi.spyOn(console, 'error').mockImplementation(() => {});
  const fail = () => {
    throw Error('at every event');
  };
  const types = Object.values(Events);
  for (const type of types) sys.on(type, null, fail);
  start();
  choose(ROCK, SCISSORS);
  pass(NEXT);
  choose(ROCK, PAPER);
  // Taken off before the check, so that a failing check does not leave them to the next tests.
  for (const type of types) sys.off(type, null, fail);
  expect([texts(find('scoreText')), report.mock.calls.length > 0]).toEqual([['己方 1:1 对方'], true]);
  report.mockRestore();
});

test('one choice is made at a time', () => {
  start();
  const other = find('btnChoice1');
  // Scissors for the enemy. The rock wins 1:0; the scissors clicked after it would only draw.
  draw.mockReturnValue(0.5);
  tap('btnChoice0');
  other.emit('click');
  pass(JUDGED);
  expect(texts(find('scoreText'))).toEqual(['己方 1:0 对方']);
});

// At once, in the countdown, when the hands meet, and when the hand is judged.
test.each([0, 1000, 2300, 3200])('who leaves %i ms after a choice gets the least, and no hand is judged any more', ms => {
  start();
  draw.mockReturnValue(0.5);
  tap('btnChoice0');
  pass(ms);
  const judged = vi.fn();
  // Listened to only from here on: after 3200 ms the hand has been judged already, and that one is
  // allowed.
  sys.on(Events.ROUND_RESULT, null, judged);
  tap('exitButton');
  pass(10_000);
  sys.off(Events.ROUND_RESULT, null, judged);
  expect([texts(find('finalScore')), judged.mock.calls]).toEqual([['最终得分：60分'], []]);
  tap('btn_restart');
  expect(over.mock.calls).toEqual([[60]]);
});
