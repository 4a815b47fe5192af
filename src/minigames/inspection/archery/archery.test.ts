/*
 * Plays the archery game from the outside, by taps, touches and time moved on by pass(), and reads
 * the outcome from scene nodes, the shared sys object and the SUBGAME_OVER event. Each test begins
 * with a newly opened game that still waits at its start screen, so one that wants monsters or
 * arrows taps btn_start first. Expected numbers come from the schedule and the values of the game:
 * a change there has to be followed here.
 */
import { beforeEach, expect, test, vi } from 'vitest';
import { find, pass, resize, settle, tap } from '../../../../test/harness';
import { GameEvent, GameEventManager } from '../../../core';
import { type Label, pointer } from '../../../engine';
import { features } from '../../../game/features';
import '../managers';
import { SubGame_archery_Arrow } from './SubGame_archery_Arrow';
import { SubGame_archery_ArrowManager } from './SubGame_archery_ArrowManager';
import { SubGame_archery_game_sys as sys } from './SubGame_archery_game_sys';
import { calculateFinalScore } from './SubGame_archery_gameOver';
import { SubGame_archery_HitArea } from './SubGame_archery_HitArea';
import { SubGame_archery_KillReward } from './SubGame_archery_KillReward';
import type { SubGame_archery_Monster } from './SubGame_archery_Monster';
import { SubGame_archery_MonsterManager } from './SubGame_archery_MonsterManager';
import { SubGame_archery_main } from './SubGame_archery_main';
import { SubGame_archery_player } from './SubGame_archery_player';
import { type KillReward, treasures } from './values';

const over = vi.fn();
// Registered once for the module, so one mock hears every test. Without the clearing in
// beforeEach, the exact lists of calls below would hold those of earlier tests.
GameEventManager.on(GameEvent.SUBGAME_OVER, null, over);

beforeEach(async () => {
  over.mockClear();
  await features.SubGame_archery_manager!.openGame();
  await settle();
  // Vitest runs a function returned from beforeEach after the test, so the game is closed even
  // when an expectation fails.
  return () => features.SubGame_archery_manager!.closeGame(0);
});

const monsters = () => find('layout').getComponent(SubGame_archery_MonsterManager)!.getMonstersInZRange(0, Infinity);
const arrows = () => find('arrowLayout').children.filter(node => node.getComponent(SubGame_archery_Arrow)).length;
/**
 * Nodes without an archer give an empty list, which flatMap drops. It has to be ?? and not ||, as
 * an archer may stand at x 0.
 */
const archers = () => find('layout').children.flatMap(node => node.getComponent(SubGame_archery_player)?.get3DPosition().x ?? []);
const hold = () => pointer.down(300, 700);
const release = () => pointer.up(300, 700);

/** Holds until the band lies over a monster, and waits until the arrows are down. */
function shootAt(monster: SubGame_archery_Monster): void {
  hold();
  const band = find('hitArea').getComponent(SubGame_archery_HitArea)!;
  // The band moves while the touch is held. 600 steps of 17 ms bound the wait to about 10 s, so a
  // band that never arrives makes the test fail instead of hang.
  for (let i = 0; i < 600 && Math.abs(band.getCurrentCenterZ() - monster.get3DPosition().z) > 20; i++) pass(17);
  release();
  pass(1100);
}

test('who leaves before the start has played nothing', () => {
  hold();
  pass(500);
  release();
  expect(arrows()).toBe(0);
  tap('btn_close');
  expect(over.mock.calls).toEqual([[0]]);
});

test('an aimed volley fells the monster once, and its treasure helps', () => {
  tap('btn_start');
  pass(1000);
  const [carrier] = monsters();
  shootAt(carrier);
  const { score, playerCount, arrowBaseDamage } = sys;
  expect([carrier.isAlive, score]).toEqual([false, 15]);
  // The treasures are shuffled, so the test cannot know which one came first. Exactly one of the
  // three effects must show.
  expect([playerCount > 1, arrowBaseDamage > 20, SubGame_archery_KillReward.hasMultiArrowEffect()].filter(Boolean)).toHaveLength(
    1,
  );
  carrier.takeDamage(100);
  expect(sys.score).toBe(15);
});

test('a short touch shoots nothing, and a pause holds everything', () => {
  tap('btn_start');
  pass(5000);
  hold();
  pass(50);
  release();
  hold();
  pass(600);
  // The system has taken the touch away.
  pointer.cancel();
  expect(arrows()).toBe(0);
  hold();
  pass(600);
  release();
  expect(arrows()).toBe(1);
  tap('btn_pause');
  const places = () => monsters().map(monster => ({ ...monster.get3DPosition() }));
  const before = [places(), (find('countdownText') as Label).text, arrows()];
  pass(20_000);
  expect([places(), (find('countdownText') as Label).text, arrows()]).toEqual(before);
  tap('btn_pause');
  pass(1200);
  expect([places(), arrows()]).not.toEqual([before[0], 0]);
});

test('all treasures together make four archers with two stronger arrows each', () => {
  tap('btn_start');
  expect(archers()).toEqual([-60]);
  for (const treasure of treasures) SubGame_archery_KillReward.activateReward(treasure);
  // Boosts multiply: 20 * 1.5 * 1.5 = 45, where adding the shares would give 40. The row of four
  // stays centred on -60, the place of the single archer.
  expect([archers(), sys.arrowBaseDamage]).toEqual([[-240, -120, 0, 120], 45]);
  const create = vi.spyOn(find('arrowLayout').getComponent(SubGame_archery_ArrowManager)!, 'createArrow');
  pass(12_000);
  // Without a target in the band there is one for each.
  hold();
  pass(150);
  release();
  expect(create).toHaveBeenCalledTimes(4);
});

test('a game can be begun anew', () => {
  tap('btn_start');
  SubGame_archery_KillReward.activateReward(treasures[0]);
  pass(10_000);
  tap('btn_close');
  pass(500);
  find('game').getComponent(SubGame_archery_main)!.startGame();
  expect([archers(), monsters().length, (find('countdownText') as Label).text]).toEqual([[-60], 0, '01:00']);
  pass(1000);
  expect(monsters()).toHaveLength(1);
  expect(() => find('gameOverUI'), 'the result is gone').toThrow();
});

test('a whole game sends 43 monsters, among them all treasures', () => {
  tap('btn_start');
  // Early enough after the start, as the first wave is due at 300 ms.
  const create = vi.spyOn(find('layout').getComponent(SubGame_archery_MonsterManager)!, 'createSingleMonster');
  pass(59_990);
  const names = (rewards: readonly KillReward[]) => rewards.map(({ name }) => name).sort();
  // Wave 1 comes 19 times, wave 2 ten times and wave 3 five times; six treasure waves and three
  // bosses come once each, which makes 43.
  expect(create).toHaveBeenCalledTimes(43);
  // Pool monsters are created without a reward and drop out here. Both lists are sorted because
  // the schedule deals the treasures in a random order.
  expect(names(create.mock.calls.flatMap(([, reward]) => reward ?? []))).toEqual(names(treasures));
});

test('what helps for a while ends alone', () => {
  tap('btn_start');
  const boost = { type: 'DAMAGE_BOOST', name: '', value: 0.5 } as const;
  SubGame_archery_KillReward.activateReward({ ...boost, duration: 1000 });
  SubGame_archery_KillReward.activateReward(boost);
  const before = sys.arrowBaseDamage;
  pass(1100);
  // After 1100 ms the boost of 1000 ms is over and the lasting one remains: 20 * 1.5 = 30.
  expect([before, sys.arrowBaseDamage]).toEqual([45, 30]);
});

test('on another screen the archers still stand at the fence', () => {
  tap('btn_start');
  const archer = find('layout').children.find(node => node.getComponent(SubGame_archery_player))!;
  const before = archer.y;
  resize(720, 1480);
  const after = archer.y;
  resize(720, 1280);
  expect([after > before + 199, archer.y]).toEqual([true, before]);
});

test('the time runs out, and monsters of this game do not come back hurt', async () => {
  tap('btn_start');
  pass(59_900);
  expect((find('countdownText') as Label).text).toBe('00:01');
  for (const monster of monsters()) monster.takeDamage(1);
  // This touch is held across the end of the game, so letting go must not send an arrow.
  hold();
  pass(600);
  release();
  expect([sys.isGamePlaying, arrows(), (find('txt_score') as Label).text]).toEqual([false, 0, '得分：60']);
  tap('btn_restart');
  expect(over.mock.calls).toEqual([[60]]);

  await features.SubGame_archery_manager!.openGame();
  await settle();
  expect(monsters()).toHaveLength(0);
  tap('btn_start');
  pass(500);
  const [first] = monsters();
  expect([monsters().length, first.isAlive, first.owner.alpha]).toEqual([1, true, 1]);
});

test.each([
  [0, 60],
  [420, 60],
  [427, 61],
  [699, 99],
  [5000, 100],
])('%i points make a score of %i', (points, score) => {
  // The score is the share of 700 points in percent, rounded down and kept from 60 to 100: 699
  // points are 99.86 % and make 99, while 420 are exactly 60 %.
  expect(calculateFinalScore(points)).toBe(score);
});
