/*
 * Checks how the client answers messages about entering, disconnecting and levels. The tests play
 * the server with `receive`, let loads and timers run with `settle` and `pass`, then compare the
 * requests sent, the words on the screen and the reports to the platform. Those reports come
 * through hooks that write their names to `told`, which is emptied before each test.
 */
import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import { pass, receive, sent, settle, open as show, texts } from '../../../test/harness';
import { Global, Hero, RoleAttr } from '../../core';
import { Msg } from '../../net';
import { logics } from '../../platform';
import { CommonHelpPanel, DisconnectPanel, PanelManager } from '../../ui';
import { features } from '../features';
import './SceneHandler';
import { MainPanel } from '../main/MainPanel';

const told: string[] = [];

beforeEach(() => {
  told.length = 0;
  const hooks = ['reportCreate', 'reportLogin', 'reportLevelUp', 'onLoginError', 'enterCity'] as const;
  // Filed under 'test', the same name that GLOBAL_PF gets below. Each hook only notes its name, so
  // `told` shows order and number.
  logics.test = Object.fromEntries(hooks.map(name => [name, () => told.push(name)]));
  Object.assign(Global, { GLOBAL_PF: 'test', GAME_PLATFORM: '', noCharge: 0, isFirst: false });
});
afterEach(() => {
  // A disconnect test leaves its own code in Global, which must not reach the next test.
  Global.disconnectCode = 1;
  Msg.isConnect = true;
});

/**
 * `sent` gives only what was sent since it was last read, so each check of `names` starts afresh.
 */
const names = () => sent().map(([name]) => name);

test('the city is loaded at the first entry, and confirmed once for each connection', async () => {
  receive('GC_ZZ_HUMAN_INFO', { roleBase: { uuid: 'u1', name: '云长', lv: 9 }, vipLv: 3, isNew: 1 });
  receive('GC_ENTER_CITY', {});
  // A connection that was lost meanwhile enters again.
  receive('GC_ENTER_CITY', {});
  // Both entries ask at once, but the confirmation waits for the city to load; then one does for
  // the two.
  expect(names()).toEqual(['CG_MAINTASK_QUERY', 'CG_MAINTASK_QUERY']);
  await settle();
  // The main screen asks for itself when it is built.
  expect(names()).toEqual(['CG_ENTER_CITY_OK', 'CG_MAINTASK_QUERY', 'CG_ONLINE_REWARD_QUERY', 'CG_BUSINESS_EPOCH_QUERY']);
  expect(texts()).toContain('云长');
  expect([Hero.uuid, Hero.vipLv, Global.GLOBAL_ISNEW]).toEqual(['u1', 3, 1]);
  // The publisher is told what the player owns as well.
  expect(told).toEqual(['enterCity']);
  // The second round must add no report.
  for (let i = 0; i < 2; i++) receive('GC_ROLE_ATTR', { attrs: [{ key: RoleAttr.LEVEL, value: 9 }] });
  expect(told).toEqual(['enterCity', 'reportCreate', 'reportLogin']);

  receive('GC_ENTER_CITY', {});
  expect(names()).toEqual(['CG_MAINTASK_QUERY']);
  // Within one connection no second confirmation goes out; showing this panel makes the next entry
  // count as a new one.
  DisconnectPanel.instance.show();
  receive('GC_ENTER_CITY', {});
  expect(names()).toEqual(['CG_ENTER_CITY_OK', 'CG_MAINTASK_QUERY']);
});

test.each([
  [2, true, '系统维护中,请重启游戏稍后重试', []],
  [4, true, '账号在别处登录,请重启游戏', ['onLoginError']],
  [10, false, '立即认证', []],
])('code %i of the server: the client ends the connection itself: %s, and says why', async (code, closes, words, reports) => {
  const close = vi.spyOn(Msg.websocket!, 'close');
  receive('GC_DISCONNECT', { code });
  await settle();
  expect(close).toHaveBeenCalledTimes(closes ? 1 : 0);
  pass(1000);
  expect(texts()).toContain(words);
  expect([Global.disconnectCode, told]).toEqual([code, reports]);
  close.mockRestore();
});

test.each([
  [8, 0, '', [3073]],
  [15, 0, '', [3074]],
  [8, 1, '', []],
  [8, 1, 'ios', [3073]],
  [9, 0, '', []],
])('level %i with purchases hidden %i on host "%s" offers %j, but covers nothing', async (newLv, noCharge, host, offers) => {
  await show(MainPanel.instance);
  const opened: number[] = [];
  const open = vi.spyOn(PanelManager, 'open').mockImplementation(id => void opened.push(id));
  Object.assign(Global, { noCharge, GLOBAL_PF: host });
  await show(CommonHelpPanel.instance);
  receive('GC_LEVEL_UP', { data: { newLv, towerLv: 4 } });
  pass(2000);
  // The open help panel holds the offer back; it comes within 3 seconds after the panel closes.
  expect(opened).toEqual([]);
  CommonHelpPanel.instance.close();
  pass(3000);
  // Restored before the last checks, so that a failure there leaves no mock behind; `opened` keeps
  // the ids.
  open.mockRestore();
  expect(opened).toEqual(offers);
  expect([Hero.roleBase.lv, Hero.towerLv]).toEqual([newLv, 4]);
});

test('no level-up screen interrupts a tutorial, and one family of channels counts the login from level 2 on', () => {
  const shown = vi.fn();
  features.RoleLvupPanel = { GC_LEVEL_UP: shown } as never;
  // Step 2 of 3: the tutorial is still running.
  features.GuideManager = { curStep: 2, stepList: [1, 2, 3] } as never;
  Global.GAME_PLATFORM = 'kwmo';
  receive('GC_ZZ_HUMAN_INFO', { roleBase: { lv: 1 } });
  expect(told).toEqual([]);
  receive('GC_LEVEL_UP', { data: { newLv: 2 } });
  expect(told).toEqual(['reportLogin', 'reportLevelUp']);
  expect(shown).not.toHaveBeenCalled();
  features.GuideManager = undefined;
  receive('GC_LEVEL_UP', { data: { newLv: 3 } });
  expect(shown).toHaveBeenCalledOnce();
});
