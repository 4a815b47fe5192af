/*
 * Plays the login through its real controls, with the game world replaced by a spy, so that the
 * outcome can be read from the global settings, the storage and the calls to connect. One test
 * follows a player who changes everything and comes back, the other a build that shows no address.
 */
import { beforeEach, expect, test, vi } from 'vitest';
import { open, pass, settle, tap } from '../../../test/harness';
import { Global } from '../../core';
import { storage } from '../../engine';
import { features } from '../features';
import { LoginPanel } from './LoginPanel';

const panel = LoginPanel.instance;
const connect = vi.fn();

// The panel and the spy are shared by the tests, so calls, features and address are put back
// before each.
beforeEach(() => {
  connect.mockClear();
  Object.assign(features, { GameWorld: { connect }, RodaRozeVovuvir: undefined });
  Global.GLOBAL_IP = 'ws://page/';
});

test('remembers what was typed and chosen; a missing version file keeps nobody out', async () => {
  Global.GLOBAL_SHOW_IP = true;
  await open(panel);
  // With nothing stored the fields fall back to the defaults.
  expect([panel.ui.inputName.text, panel.ui.inputPort.text]).toEqual(['test', '8192']);
  panel.ui.inputName.text = 'new1';
  panel.ui.inputPort.text = '9000';
  tap(panel.ui.tabLang.items[2]);
  // Checked before the button is tapped: choosing a language alone already stores the name.
  expect(storage.get('zevName')).toBe('new1');
  tap(panel.ui.tabRegion.items[1]);
  tap(panel.ui.btnEnter);
  expect([Global.GLOBAL_LANG, Global.GLOBAL_REGION, storage.get('lang'), storage.get('region')]).toEqual([
    'hk',
    'TW',
    'hk',
    'TW',
  ]);
  // Differs from the stored choice on purpose: the tab at index 2 below can then come only from
  // storage.
  Global.GLOBAL_LANG = 'cn';
  for (let tries = 0; tries < 4; tries++) {
    await settle();
    pass(2000);
  }
  await settle();
  expect(connect).toHaveBeenCalledOnce();
  expect([Global.GLOBAL_ACCOUNT, Global.GLOBAL_IP]).toEqual(['new1', 'ws://127.0.0.1:9000/']);

  await open(panel);
  const { inputName, inputPort, tabLang, tabRegion } = panel.ui;
  expect([inputName.text, inputPort.text, tabLang.selectedIndex, tabRegion.selectedIndex]).toEqual(['new1', '9000', 2, 1]);
});

test('a build that hides the address keeps its own; a stand-alone game of the build goes first', async () => {
  Global.GLOBAL_SHOW_IP = false;
  const getStandAloneGames = vi.fn(() => true);
  features.RodaRozeVovuvir = { getStandAloneGames, openZavoGame() {} } as never;
  await open(panel);
  expect(panel.ui.boxIp.visible).toBe(false);
  tap(panel.ui.btnEnter);
  // The decision falls in the loader's callback, not in the tap, so time has to pass first.
  for (let tries = 0; tries < 4; tries++) {
    await settle();
    pass(2000);
  }
  await settle();
  expect(getStandAloneGames).toHaveBeenCalledOnce();
  expect(connect).not.toHaveBeenCalled();
  expect(Global.GLOBAL_IP).toBe('ws://page/');
});
