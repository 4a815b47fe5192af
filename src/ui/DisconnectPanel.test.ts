/*
 * Checks the panel for a lost connection and the play-time notice. Connecting, the calls to the
 * host and the page's reload are replaced by mocks, so the tests count calls instead of leaving
 * the page. `Global.disconnectCode` decides whether the panel reconnects quietly or shows a final
 * message. The panels are single instances, so each test has to leave them closed for the next.
 */
import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import { open, pass, press, tap, texts } from '../../test/harness';
import { features, Global } from '../core';
import { Msg } from '../net';
import { logics, PlatformManager } from '../platform';
import { DisconnectPanel, FcmPanel, LoadingPanel } from '.';

const notice = DisconnectPanel.instance;
const connect = vi.spyOn(Msg, 'connect').mockImplementation(() => {});
const exit = vi.spyOn(PlatformManager, 'exitMiniProgram').mockImplementation(() => {});
const loginError = vi.spyOn(PlatformManager, 'onLoginError').mockImplementation(() => {});
const verify = vi.spyOn(PlatformManager, 'fcm').mockImplementation(() => {});
const reload = vi.fn();
vi.stubGlobal('location', { reload });
// One host offers functions of its own and the other none; for the latter a reload is expected.
logics.shell = { onLoginError() {}, exitMiniProgram() {} };
logics.portal = {};

beforeEach(() => {
  Msg.isConnect = false;
  Global.GLOBAL_PF = 'shell';
  vi.clearAllMocks();
});
afterEach(() => {
  // A standing connection makes a waiting panel close itself within the next 20 ms.
  Msg.isConnect = true;
  pass(20);
});

test('a lost connection is made anew, at once and then every second, until it stands', async () => {
  Global.isFirst = true;
  await open(notice, () => notice.show());
  expect([connect.mock.calls.length, Global.isFirst]).toEqual([1, false]);
  expect(notice.ui.box.visible).toBe(false);
  // One attempt at once and one after each full second: 1 + 3 = 4.
  pass(3100);
  expect(connect).toHaveBeenCalledTimes(4);
  // What the failed attempt reports lets the next one come sooner, but not at once.
  notice.show();
  pass(100);
  expect(connect).toHaveBeenCalledTimes(4);
  // Without the report the next attempt would be due some 900 ms after the last check; here it has
  // come after 100 + 450 ms.
  pass(450);
  expect(connect).toHaveBeenCalledTimes(5);
  Msg.isConnect = true;
  pass(20);
  expect(notice.inStage()).toBe(false);
});

test.each([true, false])('the loading screen stays behind it unless the city is there: %s', async inCity => {
  // Stands in for the city with the one method that is asked.
  features.MainPanel = { inStage: () => inCity } as never;
  LoadingPanel.instance.open();
  await open(notice, () => notice.show());
  expect(LoadingPanel.instance.inStage()).toBe(!inCity);
  features.MainPanel = undefined;
});

test('while it waits for a new connection, the server may end that for good', async () => {
  await open(notice, () => notice.show());
  expect(notice.ui.box.visible).toBe(false);
  Global.disconnectCode = 8;
  // The panel is already open: the second call must turn it from waiting to the final message.
  notice.show();
  expect(texts(notice.ui)).toContain('您已被系统封号,可联系GM解决');
  tap(notice.ui.btnConfirm);
  expect(exit).toHaveBeenCalledOnce();
  notice.close();
});

// Code 4 goes to the host's login error, the others to its exit. Code 99 has no text of its own
// and gets the general one.
test.each([
  [4, '账号在别处登录,请重启游戏', loginError],
  [7, '网络出现问题，请稍后重试', exit],
  [99, '网络出现问题，请稍后重试', exit],
])('code %i is final: its text, and a button for the host, or else for a new start', async (code, text, reaction) => {
  Global.disconnectCode = code;
  await open(notice, () => notice.show());
  pass(3000);
  // A press beside the box must not close the panel.
  press(20, 20);
  expect(texts(notice.ui)).toContain(text);
  tap(notice.ui.btnConfirm);
  expect([reaction.mock.calls.length, reload.mock.calls.length]).toEqual([1, 0]);
  // With no host, or one without functions, each tap reloads the page: two taps, two reloads, and
  // the host's count stays at 1.
  for (const host of [undefined, 'portal']) {
    Global.GLOBAL_PF = host;
    tap(notice.ui.btnConfirm);
  }
  expect([reaction.mock.calls.length, reload.mock.calls.length]).toEqual([1, 2]);
  expect([connect.mock.calls.length, notice.inStage()]).toEqual([0, true]);
  notice.close();
  // Closing puts the code back to 1, so that the next loss leads to reconnecting again.
  expect(Global.disconnectCode).toBe(1);
});

test('the play-time notice stays, and leads only those who are not verified to the verification', async () => {
  Global.disconnectCode = 10;
  const { instance } = FcmPanel;
  LoadingPanel.instance.open();
  await open(instance);
  press(20, 20);
  tap(instance.ui.btnConfirm);
  expect(texts(instance.ui)).toContain('立即认证');
  expect([verify.mock.calls.length, instance.inStage()]).toEqual([1, true]);
  instance.close();
  Global.fcmState = 1;
  await open(instance);
  tap(instance.ui.btnConfirm);
  expect(texts(instance.ui)).toContain('确认');
  // Still the one call from before: the second tap added none.
  expect(verify).toHaveBeenCalledOnce();
});
