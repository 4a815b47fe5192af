/*
 * Checks the battlefield and its camera through MapManager, with time moved on by hand. The bare
 * imports matter: loading them registers MapView and Shake in features.
 */
import { expect, test } from 'vitest';
import { pass, settle } from '../../../../test/harness';
import { Global } from '../../../core';
import { MapManager } from '../../city/MapManager';
import './MapView';
import './Shake';

const place = () => [Global.shakeLayer.x, Global.shakeLayer.y, Global.unitLayer.x, Global.shakeLayer.scaleX].map(Math.round);

test('a battlefield that comes late is shown all the same', async () => {
  MapManager.enterBattle(7);
  const shown = () => MapManager.battleBg.map(({ drawing }) => drawing.commands.length);
  expect(shown()).toEqual([0, 0, 0]);
  await settle();
  pass(50);
  expect(shown()).toEqual([1, 1, 1]);
  MapManager.leaveBattle();
});

test('the camera pans, zooms and quakes, and comes back to rest', () => {
  MapManager.initCamera();
  MapManager.moveCamera(200, true, 300, 0, 30);
  MapManager.scaleCamera(2, 300);
  // Longer than the 300 of both tweens, so they have arrived.
  pass(350);
  expect(place()).toEqual([0, 30, -200, 2]);
  MapManager.resetCamera();
  expect(place()).toEqual([0, 0, 0, 1]);
  const swing: number[] = [];
  // Type 1 with the odd index 3 turns the swing, hence the first step to the left.
  MapManager.quake(20, 0, 300, 1, 3);
  // Twenty steps of 16 make 320, past the end of the quake.
  for (let step = 0; step < 20; step++) {
    pass(16);
    swing.push(Global.shakeLayer.x);
  }
  expect([swing[0] < 0, Math.max(...swing) > 5, Math.round(swing.at(-1)!)]).toEqual([true, true, 0]);
  MapManager.quake(20, 20, 300);
  pass(50);
  MapManager.stopQuake();
  expect(place()).toEqual([0, 0, 0, 1]);
});
