/*
 * Plays the bubble game through its real scene, with time moved on by hand. Every test starts from
 * a freshly requested game and ends by closing it, which lets the next request begin anew. The
 * reported score is caught by one mock that listens for SUBGAME_OVER.
 */
import { beforeEach, expect, test, vi } from 'vitest';
import { find, pass, settle, tap } from '../../../../test/harness';
import { GameEvent, GameEventManager } from '../../../core';
import { clock, type Label, pointer, stage } from '../../../engine';
import { features } from '../../../game/features';
import '../managers';
import type { SubGame_bubble_Bubble } from './SubGame_bubble_Bubble';
import { SubGame_bubble_game_sys as sys } from './SubGame_bubble_game_sys';
import { SubGame_bubble_main } from './SubGame_bubble_main';
import { SubGame_bubble_player } from './SubGame_bubble_player';
import { SubGame_bubble_startUI } from './SubGame_bubble_startUI';

const manager = features.SubGame_bubble_manager!;
const over = vi.fn();
// Subscribed once for all tests, hence the mockClear before each.
GameEventManager.on(GameEvent.SUBGAME_OVER, null, over);

beforeEach(async () => {
  over.mockClear();
  // Two who ask at once get one game.
  void manager.openGame();
  await manager.openGame();
  await settle();
  // Also proves that no score is carried over from the test before.
  expect(find('countText')).toMatchObject({ value: 'x0' });
});

const bubbles = () => find('player').getComponent(SubGame_bubble_player)!.getLayerBubble().children;
/**
 * Skips the hit test and hands over the one method of the event, stop.
 */
const burst = (bubble: SubGame_bubble_Bubble['owner']) => bubble.emit('mousedown', { stop() {} });

test('who leaves before the start has played nothing', () => {
  tap('btn_close');
  // Told exactly once, with 0: the minimum of 60 needs a started game.
  expect([over.mock.calls, manager.isOpen()]).toEqual([[[0]], false]);
  expect(pointer.isEcho(stage.pointerX, stage.pointerY), 'a double tap is spent').toBe(true);
});

test('bubbles burst once, and the share of those that burst is the score', async () => {
  tap('btn_start');
  let seen = 0;
  // Stops a second short of the full minute; the 1500 ms further down carry the game over its end.
  for (let second = 0; second < 59; second++) {
    pass(1000);
    await settle();
    const [first] = bubbles();
    if (!first) continue;
    burst(first);
    // The second press on the same bubble must not count, as seen grows by one only.
    burst(first);
    seen++;
  }
  expect([sys.poppedBubbles, find('countText')]).toMatchObject([seen, { value: `x${seen}` }]);
  pass(1500);
  expect(bubbles()).toHaveLength(0);
  // Never below 60: 45 of 120 are 38 percent and give 60, while 90 of 120 give 75.
  const share = Math.max(60, Math.round((seen / sys.totalBubbles) * 100));
  expect((find('finalScore') as Label).text).toBe(`得分: ${share}`);
  pass(1000);
  tap('btn_confirm');
  expect(over.mock.calls).toEqual([[share]]);
});

test('who puts his phone away finds the game where he left it', () => {
  tap('btn_start');
  pass(2000);
  // Ten minutes in one step of the clock cost no playing time: the countdown reads as after the
  // 2.5 seconds that were passed.
  clock.advance(600_000);
  pass(500);
  expect((find('countdownText') as Label).text).toBe('00:58');
  tap('btn_close');
  pass(1000);
  tap('btn_confirm');
});

test('another game can be played in the same scene', () => {
  tap('btn_start');
  pass(5000);
  tap('btn_close');
  pass(1000);
  find('game').getComponent(SubGame_bubble_main)!.showStartUI();
  // Outlasts the 500 ms in which panel and button pop up.
  pass(600);
  find('startUI').getComponent(SubGame_bubble_startUI)!.onStartGame();
  pass(2500);
  // A countdown carried on from the first round would be at 00:55 or less.
  expect((find('countdownText') as Label).text).toBe('00:58');
  expect(() => find('finalScore'), 'the last result is gone').toThrow();
  manager.closeGame(0);
});

test('what was reached counts for who leaves in the middle', () => {
  tap('btn_start');
  pass(5000);
  expect(bubbles().length).toBeGreaterThan(2);
  tap('btn_close');
  pass(1000);
  tap('btn_confirm');
  // Nothing was burst, so this is the bare minimum.
  expect(over.mock.calls).toEqual([[60]]);
});
