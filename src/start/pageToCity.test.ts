/*
 * Plays the way from the page to the city in a real Chromium, against a web server and a game
 * server started by the test itself. Servers, browser and build are made once for all tests, while
 * each test gets a page and an error list of its own. As the game is drawn on a canvas, the
 * helpers ask the running game where a node lies and then click there with the mouse. `server` is
 * replaced whenever a test restarts it, so code must read the variable afresh and not keep the old
 * object.
 */
import { rm } from 'node:fs/promises';
import { join } from 'node:path';
import { type Browser, chromium, type Page, type Route } from 'playwright';
import { afterAll, afterEach, beforeAll, beforeEach, expect, test, vi } from 'vitest';
import { type Server, startServer } from '../../server';
import { chromiumArgs, findChromium } from '../../tools/chromium';
import { root } from '../../tools/files';
import { buildPlay } from '../../tools/play';
import { serveWeb, type WebServer } from '../../tools/web';

/**
 * The process id keeps runs that go on at the same time out of each other's folder.
 */
const folder = `.cache/road-${process.pid}`;
const patience = { timeout: 15000 };

let web: WebServer;
let browser: Browser;
let server: Server;
let page: Page;
let errors: string[];

beforeAll(async () => {
  // Must stand before the rest, since the web server is given its port.
  server = await startServer({ port: 0 });
  // The build gives the third result, which is only waited for.
  [web, browser] = await Promise.all([
    serveWeb(join(root, folder), 0, server.port),
    chromium.launch({ executablePath: findChromium(), args: chromiumArgs }),
    buildPlay(folder, { quick: true }),
  ]);
}, 120_000);

afterAll(async () => {
  await browser.close();
  web.server.close();
  await server.close();
  await rm(folder, { recursive: true });
});

beforeEach(async () => {
  errors = [];
  page = await browser.newPage({ viewport: { width: 720, height: 1280 }, locale: 'zh-CN' });
  page.on('console', message => message.type() === 'error' && errors.push(message.text()));
  page.on('pageerror', error => errors.push(String(error.stack)));
});

afterEach(async () => {
  // A failure here counts against the test that has just run, even if all its own steps passed.
  await page.close();
  // The browser itself reports each attempt that the absent game server refuses.
  expect(errors.filter(error => !/ERR_CONNECTION_(REFUSED|RESET)/.test(error))).toEqual([]);
});

/** Looks for a node of the running game by its text or name; the page's own import gives the same module again. */
function place(text: string): Promise<{ x: number; y: number } | null> {
  // Runs inside the page, so the text is put in as JSON to keep its quotes whole. Text or name
  // must match exactly, and a hidden node hides its children from the search. Null means that the
  // script, the stage or the node is not there yet. The result is the middle of the node: with x
  // 100 and width 40 it is 120. The stage's own y is added because the bounds are measured within
  // the stage.
  return page.evaluate(`(async () => {
    const script = performance.getEntriesByType('resource').find(({ name }) => name.includes('/js/game.js'));
    if (!script) return null;
    const { Global } = await import(script.name);
    const stage = Global.uiLayer.parent;
    const look = node => {
      if (!node.visible) return null;
      if ([node.text, node.name].includes(${JSON.stringify(text)})) return node;
      for (const child of node.children) {
        const found = look(child);
        if (found) return found;
      }
      return null;
    };
    const node = stage && look(stage);
    if (!node) return null;
    const { x, y, width, height } = node.boundsIn(stage);
    return { x: x + width / 2, y: y + height / 2 + stage.y };
  })()`);
}

/**
 * Null counts as not yet, so the page is asked again until the node is there or 15 seconds are
 * over, which fails the test.
 */
const sees = (text: string) => vi.waitUntil(() => place(text), patience);

async function tap(text: string): Promise<void> {
  const { x, y } = (await sees(text))!;
  await page.mouse.click(x, y);
}

/** Keeps files from arriving until the returned function is called. */
async function hold(files: string): Promise<() => void> {
  // Set at once, since a promise runs its function while it is being made.
  let release!: () => void;
  const free = new Promise<void>(done => {
    release = done;
  });
  // All matching requests wait for the same promise; those that come after the release go straight
  // through.
  await page.route(files, async route => {
    await free;
    await route.continue();
  });
  return release;
}

const accounts = () => [...server.sessions].map(session => session.name);

async function loseConnection(): Promise<void> {
  // The new server must take the same port, the only one that the web server was told.
  const { port } = server;
  await server.close();
  await sees('网络出现问题，请稍后重试');
  server = await startServer({ port });
  // The page has to log in again by itself: nobody taps anything here.
  await vi.waitUntil(() => accounts()[0] === 'test', patience);
  await vi.waitUntil(async () => !(await place('网络出现问题，请稍后重试')), patience);
  expect(await place('云中君')).not.toBeNull();
}

test('leads from the page through loading and login into the city, and back after the connection was lost', async () => {
  // Both holds must stand before the page is opened. The first keeps the loading screen up, the
  // second keeps the player at the login message.
  const first = await hold('**/data.bytes');
  const second = await hold('**/grid.atlas');
  // What is loaded beside the login comes only when it is asked for again.
  const failed = vi.fn((route: Route) => route.abort('connectionrefused'));
  await page.route('**/js/features-*', failed, { times: 1 });
  await page.goto(web.url);
  await sees('资源加载中...');
  first();
  await tap('进入游戏');
  await sees('正在登录服务器');
  // The connection stands, but its session has no name until the login is through.
  expect(accounts()).toEqual(['']);
  expect(failed).toHaveBeenCalledOnce();
  second();
  await sees('云中君');
  expect(accounts()).toEqual(['test']);

  await loseConnection();
}, 60_000);

test("leads from a publisher's page through the choice of a server into the city, and back to it", async () => {
  await page.goto(`${web.url}_app.html?host=${new URL(web.url).origin}&account=test`);
  await sees('btnClose');
  // `tap` measures the node's place anew after this pause, not when it was first seen.
  await page.waitForTimeout(300);
  await tap('btnClose');
  await tap('46区 天下三分·龙争虎斗');
  await sees('上次登录');
  await page.waitForTimeout(300);
  await tap('21-40区');
  await tap('39区 长坂');
  await tap('进入游戏');
  await sees('云中君');
  expect(accounts()).toEqual(['test']);
  await loseConnection();
}, 60_000);

test('says so when the game itself cannot be loaded, and offers to try again', async () => {
  // Only the first request is refused, so the retry gets through.
  await page.route('**/js/game.js*', route => route.abort('connectionrefused'), { times: 1 });
  await page.goto(web.url);
  await page.click('text=重试');
  await sees('进入游戏');
  // The browser reports the failure as well.
  errors = [];
}, 60_000);

test('waits for a game server that is away at the start', async () => {
  const { port } = server;
  await server.close();
  await page.goto(web.url);
  await tap('进入游戏');
  await sees('网络出现问题，请稍后重试');
  // Kept in the shared variable, so that the last clean-up closes this server and not the one
  // already closed.
  server = await startServer({ port });
  await sees('云中君');
}, 60_000);
