import { join } from 'node:path';
import { chromium, type Page, type Request } from 'playwright';
import { loadGame } from '../server/game';
import { split } from '../server/wire';
import { buildClient } from './build';
import { chromiumArgs, findChromium } from './chromium';
import { loadSchema } from './net/schema';
import { serveWeb } from './web';

interface Opened {
  /** What the console of the page called an error. */
  errors: string[];
  megabytes: number;
  /** From the first request to the loaded first phase. */
  seconds: number;
  /** Pictures a second that the city shows without a graphics card. */
  frames: number;
}

/** Builds the client for players and opens it as they do, until it stands in the city with all its pictures. */
export async function openProduction(): Promise<Opened> {
  await buildClient();
  const [web, game, schema, browser] = await Promise.all([
    serveWeb(join(import.meta.dirname, '../dist')),
    loadGame(),
    loadSchema(),
    chromium.launch({ executablePath: findChromium(), args: chromiumArgs }),
  ]);
  const page = await browser.newPage({ viewport: { width: 720, height: 1280 } });
  const quiet = quietOf(page);
  const opened: Opened = { errors: [], megabytes: 0, seconds: 0, frames: 0 };
  page.on('console', message => message.type() === 'error' && opened.errors.push(`${message.text()} ${message.location().url}`));
  page.on('pageerror', error => opened.errors.push(String(error.stack)));
  page.on('requestfinished', async request => {
    const { responseBodySize } = await request.sizes();
    if (!opened.seconds) opened.megabytes += responseBodySize / 1e6;
  });
  const [enteredCity] = schema.client.get('CG_ENTER_CITY_OK')!;
  const start = Date.now();
  const entered = new Promise<void>((done, fail) => {
    setTimeout(() => fail(new Error('The city was not entered')), 30_000);
    page.routeWebSocket(/:8192\//, socket => {
      opened.seconds = (Date.now() - start) / 1000;
      const session = game.join(socket);
      socket.onMessage(async data => {
        const frame = Buffer.from(data);
        await game.receive(session, frame);
        for (const [id] of split(frame)) if (id === enteredCity) done();
      });
    });
  });
  await page.goto(web.url);
  await entered.then(quiet).catch(error => opened.errors.push(String(error)));
  opened.frames = await page.evaluate(async () => {
    const end = performance.now() + 3000;
    let frames = 0;
    for (; performance.now() < end; frames++) await new Promise(requestAnimationFrame);
    return Math.round(frames / 3);
  });
  await browser.close();
  web.server.close();
  return opened;
}

/** Gives a function that waits until the page has had nothing to load for a moment. */
function quietOf(page: Page): () => Promise<void> {
  const loading = new Set<Request>();
  page.on('request', request => loading.add(request));
  page.on('requestfinished', request => loading.delete(request));
  page.on('requestfailed', request => loading.delete(request));
  return async () => {
    do await page.waitForTimeout(700);
    while (loading.size > 0);
  };
}
