/*
 * Checks the start of the client without a browser: loading and its retries, the choice of
 * language, the data in the page's address and the entry from the native shell. The tests share
 * one `GameWorld`, loader, set of ports and `Global`. Only the fields of `Global` and the
 * browser's languages are put back before each test; whoever replaces `fetch` or resets a load
 * list must see to the rest. `settle` lets pending work finish, and `pass` moves time on for the
 * pauses between attempts.
 */
import { afterAll, beforeEach, expect, test, vi } from 'vitest';
import { pass, settle, tap, texts } from '../../test/harness';
import { Global } from '../core';
import { loader, ports, setPorts, storage } from '../engine';
import { LoginPanel } from '../game/login/LoginPanel';
import { build, native } from '../platform';
import { readAddress } from './address';
import { enterGame } from './entries';
import { GameWorld } from './GameWorld';
import { loadPart } from './loadParts';

const LOGIN = 'res/image/com/config/login/LoginPanel.json';
const GRID = 'res/image/com/config/grid/Grid.json';

/**
 * A shallow copy: fields added later are not removed by the reset, and nested objects stay shared.
 */
const fresh = { ...Global };
beforeEach(() => {
  Object.assign(Global, fresh);
  // Node has languages of its own.
  vi.stubGlobal('navigator', { languages: ['zh-CN'] });
});
// What the starts have asked for still comes, and is logged.
afterAll(settle);

test.each([
  ['unpack.json', 'loadFirstList'],
  [GRID, 'loginSecondList'],
] as const)('%s fails to come: the player is told, and may try again', async (file, join) => {
  const world = GameWorld.instance;
  Global.SHOW_DEBUG_LOGIN = world.isFirstShow = true;
  // This entry is 0 until the list is loaded and 1 afterwards, as the expectations below show. An
  // earlier test may have left it at 1.
  world[join][1] = 0;
  // A file that the loader still holds would not be fetched, and so could not fail.
  loader.remove(file);
  const { fetch } = ports;
  setPorts({ fetch: (asked, kind) => (asked === file ? Promise.reject(new Error('away')) : fetch(asked, kind)) });
  world.init();
  // Three times a failure is followed by 2000 ms without any button. Only after the third pause
  // may the retry be offered.
  for (let retries = 0; retries < 3; retries++) {
    await settle();
    expect(texts()).not.toContain('重试');
    pass(2000);
  }
  await settle();
  expect([texts().includes('资源加载失败，请检查网络'), world[join][1]]).toEqual([true, 0]);
  // The real `fetch` must be back before the tap, or the new attempt would fail as well.
  setPorts({ fetch });
  tap('retry');
  await settle();
  expect([texts().includes('进入游戏'), world[join][1]]).toEqual([true, 1]);
});

test('what comes after the login is not asked for before the player sees the login', async () => {
  const { fetch } = ports;
  const asked: string[] = [];
  let release!: () => void;
  const held = new Promise<void>(done => {
    release = done;
  });
  Global.SHOW_DEBUG_LOGIN = true;
  // The list and the panel are put back to their state before loading, so that `init` has to ask
  // for the login's scene again.
  GameWorld.instance.loadFirstList[1] = 0;
  LoginPanel.instance.dispose();
  for (const file of [LOGIN, GRID]) loader.remove(file);
  setPorts({
    // Each request is noted, but only the login's scene is held back; everything else arrives as
    // usual.
    async fetch(file, kind) {
      asked.push(file);
      if (file === LOGIN) await held;
      return fetch(file, kind);
    },
  });
  GameWorld.instance.init();
  await settle();
  expect([asked.includes(LOGIN), asked.includes(GRID)]).toEqual([true, false]);
  release();
  await settle();
  setPorts({ fetch });
  expect([texts().includes('进入游戏'), asked.includes(GRID)]).toEqual([true, true]);
});

test('a part of the client that failed is asked for again, also where the browser does not name it', async () => {
  // The message holds no address but begins with the words that `loadPart` accepts, so it calls
  // `part` again instead of importing a changed address.
  const failure = new TypeError('Importing a module script failed.');
  const part = vi.fn().mockRejectedValueOnce(failure).mockResolvedValue({});
  const loaded = loadPart(part);
  await settle();
  // Lets the pause in `loadPart` run out; without it `loaded` would stay pending.
  pass(2000);
  await loaded;
  expect(part).toHaveBeenCalledTimes(2);
});

// The first language in the browser's order that the game has wins: `fr` is passed over for
// `zh-TW`, which gives `tw`. The region of `en-GB` does not matter, and if none fits the result is
// `cn`.
test.each([
  [['en-GB', 'zh'], 'en'],
  [['fr', 'zh-TW'], 'tw'],
  [['zh-CN'], 'cn'],
  [['fr'], 'cn'],
])('a browser for %s meets a login in %s, until the player chooses', (languages, expected) => {
  vi.stubGlobal('navigator', { languages });
  const lang = () => {
    GameWorld.instance.init();
    return Global.GLOBAL_LANG;
  };
  Global.SHOW_DEBUG_LOGIN = true;
  expect(lang()).toBe(expected);
  // A stored choice goes before the browser's languages. It is removed again below, or the next
  // row would get `vi`.
  storage.set('lang', 'vi');
  expect(lang()).toBe('vi');
  storage.remove('lang');
  vi.unstubAllGlobals();
});

const own = 'https://play.example';

// The whole origin has to match, not just its beginning. In the fourth row the part before the `@`
// is a user name, and the host is what follows it.
test.each([
  ['its own origin', '?host=https://play.example', 'https://play.example/game/getServerList.php'],
  ['a host that the build allows', '?host=https%3A%2F%2Fentry.example', 'https://entry.example/game/getServerList.php'],
  ['any other', '?host=https://play.example.evil.example', ''],
  ['its own as a user name', '?host=https://play.example@evil.example', ''],
  ['none', '', ''],
])('the entry server that a page names: %s', (_, search, expected) => {
  vi.spyOn(console, 'warn').mockImplementation(() => {});
  build.entryHosts = ['https://entry.example'];
  readAddress({ search, origin: own });
  expect([Global.GLOBAL_ALL_SERVER_LIST, Global.GLOBAL_LAST_SERVER_LIST]).toEqual([expected, expected]);
});

test("the page's address gives the login data as the portal wrote it", () => {
  // `myaccount` must not be taken for `account`. `%20` becomes a space, while the plus and the
  // lone percent sign stay as they are.
  readAddress({ search: '?myaccount=x&account=a%20b+c&pf=wx&authkey=100%&v=7', origin: own });
  const { GLOBAL_ACCOUNT, GLOBAL_PF, GLOBAL_AUTHKEY, GLOBAL_TIMESTAMP, GLOBAL_MINI_GAME_VERSION, GLOBAL_PLATEFORM } = Global;
  expect([GLOBAL_ACCOUNT, GLOBAL_PF, GLOBAL_AUTHKEY, GLOBAL_TIMESTAMP]).toEqual(['a b+c', 'wx', '100%', undefined]);
  expect([GLOBAL_MINI_GAME_VERSION, GLOBAL_PLATEFORM]).toEqual([7, true]);
  // An empty version counts as 1.
  readAddress({ search: '?v=', origin: own });
  expect(Global.GLOBAL_MINI_GAME_VERSION).toBe(1);
});

test('the native shell starts the client once its login is valid, and never logs its token', () => {
  const init = vi.spyOn(GameWorld.instance, 'init').mockImplementation(() => {});
  const log: string[] = [];
  const reply = { data: { openid: 'o1' }, resourceHost: 'https://files.example/', userIp: '1.2.3.4' };
  native.SdkBridge = {
    bridge: {},
    isIos: true,
    PLATFORM_CONFIG: { 7: { serverUrl: 'https://entry.example/' } },
    create() {},
    initGame() {},
    log: text => log.push(text),
    // Answers at once, and only if the token has been passed on unchanged.
    login: (start, callback) => start.access_token === 'secret' && callback(reply as any),
  };
  // Channel 8 is not configured above, so no login follows; channel 7 is.
  enterGame(JSON.stringify({ channel_num: 8, access_token: 'secret' }));
  expect(init).not.toHaveBeenCalled();
  enterGame(JSON.stringify({ channel_num: 7, access_token: 'secret', region: 'TW' }));
  expect(init).toHaveBeenCalledOnce();
  const { GLOBAL_PF, GLOBAL_LANG, GLOBAL_REGION, GLOBAL_ACCOUNT, GLOBAL_RESOURCE_HOST, GLOBAL_PLATEFORM } = Global;
  // No language was sent, hence `cn`; the region is the one sent.
  expect([GLOBAL_PF, GLOBAL_LANG, GLOBAL_REGION, GLOBAL_ACCOUNT]).toEqual(['ios', 'cn', 'TW', 'o1']);
  expect([GLOBAL_RESOURCE_HOST, GLOBAL_PLATEFORM]).toEqual(['https://files.example/', true]);
  expect(log.join()).not.toContain('secret');
});
