/*
 * Checks PlatformManager and the predicates through the state they read: ids in Global, settings
 * in build, and adapters in logics and publishers. Each test sets these ids and adapters by hand
 * and then calls PlatformManager as the client would. The setup before each test clears the host,
 * channel, app id, build settings and host adapters. Tests with time limits run on a fake clock,
 * which makes the exact millisecond testable.
 */
import { beforeEach, expect, test, vi } from 'vitest';
import { Debug, features, Global, Hero } from '../core';
import { BuyItem, Msg } from '../net';
import { build, logics, PlatformManager, publishers } from '.';
import { predicates } from './predicates';

beforeEach(() => {
  Object.assign(Global, { GLOBAL_PF: undefined, GAME_PLATFORM: undefined, GLOBAL_APPID: undefined });
  Object.assign(build, { appIds: {}, traits: [] });
  // Emptied key by key because the imported object itself is shared; a new object would not reach
  // the other modules.
  for (const id in logics) delete logics[id];
});

test('a plain browser page is no special build, and its missing host does nothing', () => {
  // The argument matters only to predicates that take one, such as isApp; the others ignore it.
  // Without an app id isApp must say no even though build.appIds has no entry either.
  const holding = Object.entries(predicates).filter(([, test]) => (test as (of?: unknown) => boolean)('PAV_MT_APPID'));
  expect(holding).toEqual([]);
  PlatformManager.init();
  // The callback fails the test if it runs, so a missing host must not pass for an ad that was
  // watched.
  PlatformManager.playAd(() => expect.unreachable());
  expect(PlatformManager.onShareAppMessage()).toEqual({});
  expect(PlatformManager.loadFont('a.ttf', () => {})).toBe(true);
  expect(PlatformManager.getLoadingPathHead()).toBe('assets/image/login1.jpg');
});

// The rows for 5186 show that host and channel must both fit. isCassovReport goes by channel alone
// here, where kwto counts and kwh5 does not.
test.each([
  ['isRUD2RQ', 'wx', 'rud2', true],
  ['iswx5186', 'wx', '5186', true],
  ['iswx5186', 'QQminiGame', '5186', false],
  ['isCassovReport', '', 'kwto', true],
  ['isCassovReport', '', 'kwh5', false],
  ['checkMinGamePlatform', 'taobaoGame', '', true],
  ['checkMinGamePlatform', 'ios', '', false],
] as const)('%s on host "%s" and channel "%s": %s', (name, host, channel, expected) => {
  Object.assign(Global, { GLOBAL_PF: host, GAME_PLATFORM: channel });
  expect(PlatformManager[name]()).toBe(expected);
});

test('the build decides what no id tells, and knows its apps', () => {
  // No host is set, so the trait isKWUC alone makes isCassovReport true, and the matching app id
  // alone makes checkMinGamePlatform true.
  Object.assign(build, { appIds: { PAV_MT_APPID: 'mt7' }, traits: ['isKWUC'] });
  Global.GLOBAL_APPID = 'mt7';
  Global.GAME_PLATFORM = 'vre2';
  expect([PlatformManager.isCassovReport(), PlatformManager.isFr(), PlatformManager.checkMinGamePlatform()]).toEqual([
    true,
    false,
    true,
  ]);
  // vre2 is missing from KW_allPlat, while kwmo is in it. isKwplat is read as a property, and it
  // follows a change of channel.
  expect(PlatformManager.isKwplat).toBe(false);
  Global.GAME_PLATFORM = 'kwmo';
  expect(PlatformManager.isKwplat).toBe(true);
});

test("the host's adapter gets its hooks; an error of its own stops there", () => {
  // Keeps the expected error out of the output and lets the test count it.
  const faults = vi.spyOn(console, 'error').mockImplementation(() => {});
  const reportLogin = vi.fn();
  const broken = () => {
    throw new Error('not logged in');
  };
  logics.ios = { reportLogin, share: broken, loadFont: url => url === 'own.ttf' };
  PlatformManager.reportLogin();
  // The adapter is already entered, but no host is chosen yet, so it must not be called.
  expect(reportLogin).not.toHaveBeenCalled();
  Global.GLOBAL_PF = 'ios';
  PlatformManager.reportLogin();
  PlatformManager.share();
  expect(reportLogin).toHaveBeenCalledOnce();
  expect(faults).toHaveBeenCalledOnce();
  // The result is turned round: when the adapter returns true for a font, PlatformManager.loadFont
  // gives false.
  expect([PlatformManager.loadFont('own.ttf', () => {}), PlatformManager.loadFont('x.ttf', () => {})]).toEqual([false, true]);
});

test('power is reported at most every 15 seconds', () => {
  vi.useFakeTimers({ now: 1e6 });
  const reportPowerChange = vi.fn();
  logics.ios = { reportPowerChange };
  Global.GLOBAL_PF = 'ios';
  // The calls come at 0, 14999, 15000 and 29998 ms after the start. The first and third go out;
  // the second is 1 ms early, and so is the fourth, counted from the third.
  for (const wait of [0, 14999, 1, 14999]) {
    vi.advanceTimersByTime(wait);
    PlatformManager.reportPowerChange();
  }
  expect(reportPowerChange).toHaveBeenCalledTimes(2);
  vi.useRealTimers();
});

test('one channel has its own advertisements', () => {
  const asked: string[] = [];
  logics.ios = { playAd: () => asked.push('host') };
  // The host still offers its own playAd, so the second call proves that the publisher is
  // preferred on this channel.
  publishers.RBLogic = { playAd: () => asked.push('publisher'), checkWords() {} };
  Global.GLOBAL_PF = 'ios';
  PlatformManager.playAd(() => {});
  Global.GAME_PLATFORM = 'torvik';
  PlatformManager.playAd(() => {});
  expect(asked).toEqual(['host', 'publisher']);
});

test('an order goes to the first who can take it, and the next one has to wait', () => {
  vi.useFakeTimers({ now: 2e6 });
  const taken: unknown[] = [];
  const order = (item: Partial<BuyItem>) => Object.assign(new BuyItem(), item);
  // The name holds &money=0 to show that the query is escaped: unescaped, it would add a second
  // money field. As isFirst is 1, the expected price is firstCost 6 and not cost 30.
  const sword = order({ buyID: 7, name: '刀&money=0', cost: 30, firstCost: 6, isFirst: 1 });
  vi.spyOn(Msg, 'CG_CHAT').mockImplementation((...fields) => taken.push(fields));
  vi.spyOn(Msg, 'CG_BUY_TOKEN').mockImplementation(id => taken.push(['token', id]));
  features.toast = text => taken.push(text);
  logics.ios = { pay: item => taken.push(['host', item.buyID]) };
  globalThis.loadPayPage = query => taken.push(Object.fromEntries(new URLSearchParams(query)));
  Object.assign(Hero, { uuid: 'u1', roleBase: { name: '云长' } });
  Object.assign(Global, { GLOBAL_PF: 'ios', GAME_PLATFORM: 'qqgame', GLOBAL_ACCOUNT: 'me', GLOBAL_SERVER_ID: 3 });
  Debug.isDebug = true;

  // Each step removes the taker that has just served, so the order falls to the next: debug chat,
  // pay page, token, host, and at last only a toast. The final step does nothing but makes the
  // fifth round happen.
  const goesAway = [
    () => (Debug.isDebug = false),
    () => (globalThis.loadPayPage = undefined),
    () => (Global.GAME_PLATFORM = ''),
    () => (Global.GLOBAL_PF = ''),
    () => {},
  ];
  for (const leave of goesAway) {
    PlatformManager.pay(sword);
    leave();
    // At 2999 ms the second order is still turned away, and 1 ms later the next round may pay. The
    // refused try therefore doesn't start the wait again.
    vi.advanceTimersByTime(2999);
    PlatformManager.pay(sword);
    vi.advanceTimersByTime(1);
  }
  const wait = '操作过于频繁，清稍等再试';
  const page = { account: '3-me', payid: '7', role: '云长', money: '6', cnt: '1', name: '刀&money=0', desc: '', sid: '3' };
  // Each line is one round: who took the first order, then the text that turned the second away.
  expect(taken).toEqual([
    ...[[1, 'buy 7'], wait],
    ...[{ ...page, uuid: 'u1', openid: '' }, wait],
    ...[['token', 7], wait],
    ...[['host', 7], wait],
    ...['功能尚未开放，敬请期待', wait],
  ]);
  vi.useRealTimers();
  vi.restoreAllMocks();
});
