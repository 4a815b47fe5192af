/*
 * Follows the drawer from the main screen to an opened game and back, with a publisher that
 * answers at once. Each pass(200) outlasts the slide of 100, so the next tap meets a drawer at
 * rest.
 */
import { expect, test } from 'vitest';
import { logIn, open, pass, tap } from '../../../../test/harness';
import { Global } from '../../../core';
import { publishers } from '../../../platform';
import '../../city/SceneHandler';
import { MainPanel } from '../../main/MainPanel';
import { GamerecommendPanel } from './GamerecommendPanel';

test('one publisher lists its other games at the edge of the main screen, and leads to them', async () => {
  const { instance: panel } = GamerecommendPanel;
  const opened: string[] = [];
  const games = ['a', 'b'].map(jmpid => ({ icon: 'res/image/com/yunying/main/1.png', jmpid, parm: '', share: '' }));
  publishers.DnhLogic = { listGames: show => show(games), openGame: game => void opened.push(game.jmpid) };
  await logIn();
  await open(MainPanel.instance);
  // The platform values are not set yet, so opening the main screen must leave the panel closed.
  expect(panel.inStage()).toBe(false);
  Object.assign(Global, { GLOBAL_PF: 'wx', GAME_PLATFORM: 'durnhollow' });
  await open(panel, () => panel.onMainPanelOpen());
  tap('btnShow');
  pass(200);
  // Cell 1 is the second game, so 'b' must be the one that is opened.
  tap(panel.ui.list.getCell(1)!);
  tap('btnHide');
  pass(200);
  expect([opened, panel.ui.btnShow.visible]).toEqual([['b'], true]);
  // Global outlives this test, so the platform values are taken back.
  Object.assign(Global, { GLOBAL_PF: undefined, GAME_PLATFORM: undefined });
});
