import { randomUUID } from 'node:crypto';
import { mkdir, rm, writeFile } from 'node:fs/promises';
import { join } from 'node:path';
import { type Browser, chromium, type Page } from 'playwright';
import { loadGame } from '../../server/game';
import { chromiumArgs, findChromium } from '../chromium';
import { root } from '../files';
import { buildPlay } from '../play';
import { serveWeb, type WebServer } from '../web';
import { layOut, type Shot } from './sheet';

export interface Wish {
  /** `Screen`, `Screen:state` as its feature's `ways.ts` names it, or `Screen:code` to run when it is open. */
  screens: string[];
  out: string;
  account: string;
  lang: string;
}

// Any page of an event may be wanted.
process.env.EVENTS = 'all';

const heights = [1280, 1560];
/** One page shows about as many screens a second as a processor can draw. */
const screensForEachPage = 12;
const mostPages = 4;

/** Takes pictures of the screens, of the sources as they are at each call. */
export class Studio {
  private readonly folder = `.cache/shots-${randomUUID()}`;
  private browser!: Browser;
  private web!: WebServer;
  private pages: Page[] = [];
  /** What the open pages show. */
  private shown = '';

  /** `lost` is called when the browser is gone, for whatever reason. */
  async open(lost = () => {}): Promise<void> {
    [this.browser, this.web] = await Promise.all([
      chromium.launch({ executablePath: findChromium(), args: chromiumArgs }),
      serveWeb(join(root, this.folder), 0, 1),
    ]);
    this.browser.on('disconnected', lost);
  }

  async close(): Promise<void> {
    await rm(join(root, this.folder), { recursive: true, force: true });
    this.web.server.close();
    await this.browser.close();
  }

  /** `sources` tells their present state: pages that show it already are used again. */
  async shoot({ screens, out, account, lang }: Wish, sources: string): Promise<void> {
    const wanted = JSON.stringify([sources, account, lang]);
    if (this.shown !== wanted) {
      this.shown = '';
      await Promise.all(this.pages.splice(0).map(page => page.close()));
      await buildPlay(this.folder, { quick: true });
    }
    const first = (this.pages[0] ??= await this.enter(account, lang));
    // What fails leaves no page behind that might be broken.
    this.shown = '';
    const names = await first.evaluate<string[]>('byHand.names()');
    const list = (screens.length > 0 ? screens : names).flatMap(wish => {
      const [name] = wish.split(':');
      if (names.includes(name)) return wish === name ? names.filter(other => other.split(':')[0] === name) : wish;
      console.log(`No screen is called ${name}`);
      return [];
    });

    const count = Math.min(mostPages, Math.ceil(list.length / screensForEachPage));
    while (this.pages.length < count) this.pages.push(await this.enter(account, lang));
    const waiting = [...new Set(list)].map((screen, i) => ({ screen, i }));
    const shots: Shot[] = [];
    const work = async (page: Page) => {
      for (let next = waiting.shift(); next; next = waiting.shift())
        for (const height of heights) shots.push({ ...next, height, png: await this.take(page, next.screen, height) });
    };
    await Promise.all(this.pages.slice(0, count).map(work));
    await Promise.all(this.pages.splice(1).map(page => page.close()));

    await save(shots, out);
    this.shown = wanted;
    console.log(`${shots.length} pictures in ${out}/`);
  }

  /** Moments of something in motion, which code in the page sets going. */
  async film(code: string, every: number, count: number, file: string): Promise<void> {
    await buildPlay(this.folder, { quick: true });
    const page = await this.enter('film', 'cn');
    await page.evaluate(`(async () => { ${code} })()`);
    const shots: Shot[] = [];
    for (let i = 0; i < count; i++) {
      const png = Buffer.from(await page.evaluate<string>(`byHand.film(${every})`), 'base64');
      shots.push({ screen: 'film', i, height: heights[0], png });
    }
    await layOut(shots, file);
  }

  /** Pictures a second that the page shows once code has set something going. */
  async pace(code: string): Promise<number> {
    await buildPlay(this.folder, { quick: true });
    const page = await this.enter('pace', 'cn');
    const frames = await page.evaluate<number>(`(async () => { ${code}; return byHand.run(4000); })()`);
    await page.close();
    return frames;
  }

  /** A page that stands in the city, in a world of its own. */
  private async enter(account: string, lang: string): Promise<Page> {
    const game = await loadGame();
    const page = await this.browser.newPage({ viewport: { width: 720, height: heights[0] } });
    page.on('console', message => {
      const { url } = message.location();
      if (message.type() === 'error' && !url.endsWith('favicon.ico')) console.log(message.text(), url);
    });
    page.on('pageerror', error => console.log(error.stack));
    await page.routeWebSocket(/:1\//, socket => {
      const session = game.join(socket);
      socket.onMessage(async data => {
        await game.receive(session, Buffer.from(data));
        await page.evaluate('byHand.answered()').catch(() => {});
      });
      socket.onClose(() => session.end());
    });
    // Any file that is no page, so that nothing runs yet.
    await page.goto(`${this.web.url}page.css`);
    await page.evaluate(
      `import('/js/debug/Main.js').then(() => byHand.logIn(${JSON.stringify(account)}, ${JSON.stringify(lang)}))`,
    );
    return page;
  }

  private async take(page: Page, screen: string, height: number): Promise<Buffer> {
    const [, name, code = ''] = /^(\w+(?::[\w-]+$)?):?(.*)$/s.exec(screen)!;
    const picture = `(async () => {
      const panel = await byHand.show(${JSON.stringify(name)}, ${height});
      ${code}
      return byHand.draw();
    })()`;
    return Buffer.from(await page.evaluate<string>(picture), 'base64');
  }
}

/** Writes each picture into a file, and all of them onto one sheet. Deletes what the folder held. */
async function save(shots: Shot[], out: string): Promise<void> {
  await rm(out, { recursive: true, force: true });
  await mkdir(out, { recursive: true });
  shots.sort((a, b) => a.i - b.i || a.height - b.height);
  await Promise.all([
    layOut(shots, join(out, 'sheet.png')),
    ...shots.map(({ screen, i, height, png }) => {
      const name = screen
        .replace(/[^\w:]+/g, '_')
        .slice(0, 60)
        .replaceAll(':', '-');
      return writeFile(join(out, `${String(i).padStart(3, '0')}-${name}-${height}.png`), png);
    }),
  ]);
}
