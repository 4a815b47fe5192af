/*
 * Checks how the hub opens a mini game in place of the connection, when it lets the player go on,
 * and whom it offers a tower. The connection is a stub in `features`, and the channel is set
 * through a spy on `isGQ`. Games and towers are loaded by dynamic import, so the tests wait for
 * that before they look at the result.
 */
import { beforeEach, expect, test, vi } from 'vitest';
import { pass, sent, settle } from '../../../test/harness';
import { Global, Hero } from '../../core';
import { sound, storage } from '../../engine';
import { features } from '../../game/features';
import { PlatformManager } from '../../platform';
import { LoadingPanel, Panel, PanelLogic } from '../../ui';
import { RodaRozeVovuvir as hub } from './RodaRozeVovuvir';

const connect = vi.fn();
const isGQ = vi.spyOn(PlatformManager, 'isGQ');

// The hub reads these on every call, so a test may change one of them halfway.
beforeEach(() => {
  connect.mockClear();
  isGQ.mockReturnValue(false);
  Object.assign(features, { GameWorld: { connect } });
  Object.assign(Global, { SMALL_GAME_ID: hub.BEAR_GAME, GLOBAL_SERVER_ID: 7, isTest: 0, XYX_STARTTIME: Date.now() });
});

/**
 * The import may take long the first time, hence the generous limit. The panel is found by its
 * class name, which spares the test an import of the game.
 */
const opened = async () => {
  await vi.waitFor(() => expect(Panel.all.some(panel => panel.constructor.name === 'BearMainPanel')).toBe(true), 20_000);
  await settle();
  return Panel.all.find(panel => panel.constructor.name === 'BearMainPanel')!;
};

test('the game of the build opens in place of the connection; when it is left nothing of it goes on', async () => {
  const stopAll = vi.spyOn(sound, 'stopAll');
  expect(hub.getStandAloneGames()).toBe(true);
  // The choice of a server has left nothing on the stage.
  expect(LoadingPanel.instance.inStage()).toBe(true);
  const panel = await opened();
  expect([panel.inStage(), LoadingPanel.instance.inStage()]).toEqual([true, false]);
  const { btnSkip } = panel.ui as any;
  expect(btnSkip.visible).toBe(false);
  // Just past the delay after which the button shows.
  pass(Global.XYX_DELAYTIME * 1000 + 100);
  expect(btnSkip.visible).toBe(true);
  btnSkip.click();
  expect([connect.mock.calls.length, stopAll.mock.calls.length]).toEqual([1, 1]);
  expect([panel.inStage(), panel.initFlag, PanelLogic.panels]).toEqual([false, false, []]);
});

test('results lead on only after a while', () => {
  // Exactly the delay is not enough, as the comparison is strict; one millisecond more is. The
  // clock has to stand still between these calls.
  Global.XYX_STARTTIME = Date.now() - Global.XYX_DELAYTIME * 1000;
  expect(hub.enterFromXYX()).toBe(false);
  Global.XYX_STARTTIME--;
  expect(hub.enterFromXYX()).toBe(true);
  expect(connect).toHaveBeenCalledOnce();
});

test('on one channel a game is offered once for each server', async () => {
  isGQ.mockReturnValue(true);
  hub.getStandAloneGames();
  // The record is written only when the game has loaded and shown itself, so it can't be checked
  // earlier.
  await opened();
  hub.enterFromXYX(true);
  expect([storage.get('13_7'), hub.getStandAloneGames()]).toEqual(['1', false]);
  // The server is part of the key, so 13_7 doesn't count for server 8.
  Global.GLOBAL_SERVER_ID = 8;
  expect(hub.getStandAloneGames()).toBe(true);
  await opened();
  hub.enterFromXYX(true);
});

// The columns after the title: game number, hero level, whether the channel is the right one, and
// how many requests should go out.
test.each([
  ['a tower, in the city', hub.ZAVO_GAME_1, 8, true, 1],
  ['not below level 8', hub.ZAVO_GAME_1, 7, true, 0],
  ['not on other channels', hub.ZAVO_GAME_2, 8, false, 0],
  ['no other game', hub.BEAR_GAME, 8, true, 0],
  ['none', -1, 8, true, 0],
])('offers %s', async (_, id, lv, isOnChannel, times) => {
  Global.SMALL_GAME_ID = id;
  Hero.roleBase = { lv } as typeof Hero.roleBase;
  isGQ.mockReturnValue(isOnChannel);
  // Neither the towers nor -1 have a folder, so nothing opens before the login. The bear game
  // would open, so it is left out.
  if (id !== hub.BEAR_GAME) expect(hub.getStandAloneGames()).toBe(false);
  hub.openZavoGame();
  await vi.dynamicImportSettled();
  expect(sent().filter(([name]) => name === 'CG_SHENMOHUANJING_MAIN')).toHaveLength(times);
});
