import { mkdir, rm } from 'node:fs/promises';
import { join, resolve } from 'node:path';
import { parseArgs } from 'node:util';
import { chromium, type Page } from 'playwright';
import sharp from 'sharp';
import { startServer } from '../server';
import { chromiumArgs, findChromium } from './chromium';
import { servePlay } from './play';
import { quietOf } from './quiet';

// `npm run shots [Screen ...]`: pictures of the screens, at both heights, with a contact sheet, in shots/.
// Without names, of all screens. `Screen:code` runs code in the page when the screen is open, with `panel` and `game` at hand.
const { values, positionals } = parseArgs({
  allowPositionals: true,
  options: { out: { type: 'string', default: 'shots' }, account: { type: 'string', default: 'shots' } },
});
const heights = [1280, 1560];
const out = resolve(import.meta.dirname, '..', values.out);
await rm(out, { recursive: true, force: true });
await mkdir(out, { recursive: true });

const game = await startServer({ port: 0 });
const web = await servePlay({ folder: `.cache/shots-${process.pid}`, quick: true });
const browser = await chromium.launch({ executablePath: findChromium(), args: chromiumArgs });
const files = (await Promise.all(heights.map(shoot))).flat().sort();
await browser.close();
await sheet(files);
await rm(join(import.meta.dirname, `../.cache/shots-${process.pid}`), { recursive: true });
console.log(`${files.length} pictures in ${values.out}/`);
process.exit();

async function shoot(height: number): Promise<string[]> {
  const page = await browser.newPage({ viewport: { width: 720, height } });
  page.on('console', message => message.type() === 'error' && console.log(`${height}:`, message.text()));
  page.on('pageerror', error => console.log(`${height}:`, error.stack));
  // Pictures that no build has drawn yet take their time.
  const quiet = quietOf(page);
  await page.goto(`${web.url}debug.html`);
  await logIn(page);
  const wanted = positionals.length ? positionals : await page.evaluate(() => (globalThis as any).screenNames());
  const taken: string[] = [];
  for (const entry of wanted) {
    const [name, code] = entry.split(/:(.*)/s);
    const found = await page.evaluate(
      `(async () => { const panel = await showScreen(${JSON.stringify(name)}); if (panel) { ${code ?? ''} } return !!panel; })()`,
    );
    if (!found) {
      console.log(`No screen is called ${name}`);
      continue;
    }
    await quiet();
    const file = join(out, `${String(taken.length).padStart(3, '0')}-${name}-${height}.png`);
    await page.screenshot({ path: file });
    taken.push(file);
  }
  return taken;
}

async function logIn(page: Page): Promise<void> {
  await page.waitForFunction('globalThis.logIn');
  await page.evaluate(
    ([account, port]) => (globalThis as any).logIn(account, `ws://localhost:${port}/`),
    [values.account, game.port],
  );
}

async function sheet(files: string[]): Promise<void> {
  const [width, height, columns] = [240, 520, 8];
  const tiles = await Promise.all(files.map(file => sharp(file).resize(width, height, { fit: 'inside' }).toBuffer()));
  const rows = Math.ceil(tiles.length / columns);
  await sharp({ create: { width: columns * (width + 8), height: rows * (height + 8), channels: 3, background: '#444' } })
    .composite(
      tiles.map((input, i) => ({ input, left: (i % columns) * (width + 8), top: Math.floor(i / columns) * (height + 8) })),
    )
    .png()
    .toFile(join(out, 'sheet.png'));
}
