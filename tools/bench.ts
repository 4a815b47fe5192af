/*
 * Prints speed figures without judging them. A development server gives each listed module a page
 * of its own in Chromium, then the build for players is opened and measured, and last one studio
 * paces four scenes. The scenes are snippets of code kept as text and handed to studio.pace().
 * Each step is awaited before the next begins.
 */
import { chromium } from 'playwright';
import { createServer } from 'vite';
import { chromiumArgs, findChromium } from './chromium';
import { generate } from './generate';
import { openProduction } from './production';
import { Studio } from './shots/studio';

// `npm run bench`: figures to look at, not to pass. Each module's own bench() runs in the page.
const modules = ['src/engine/display/bench.ts', 'src/net/bench.ts', 'src/ui/list/bench.ts'];

await generate();
const vite = await createServer({ server: { port: 0 }, logLevel: 'error' });
await vite.listen();
const browser = await chromium.launch({ executablePath: findChromium(), args: chromiumArgs });
for (const module of modules) {
  const page = await browser.newPage({ viewport: { width: 720, height: 1280 } });
  // A stylesheet is opened rather than the game: the page gets the server's origin, against which
  // the import below resolves, and runs no script of its own.
  await page.goto(`${vite.resolvedUrls!.local[0]}page.css`);
  console.log(module, await page.evaluate(`import('/${module}').then(({ bench }) => bench())`));
  await page.close();
}
await browser.close();
await vite.close();
const { megabytes, seconds, frames } = await openProduction();
console.log('first screen of the build for players', { megabytes, seconds });
console.log('city without a graphics card', { frames });

const list = `
  const { ui } = await byHand.show('HeroBagPanel', 1280);
  await byHand.film(2000);
  const bar = ui.panelHeroes.vScrollBar;
  game.timer.frame(null, () => { bar.value = (bar.value + 12) % bar.max; })`;
const battle = `
  game.Msg.CG_COMBAT_BEGIN('rival-30', 7);
  await byHand.film(8000)`;
/**
 * reverse() turns the array round in place, so successive walks aim at alternate ends: first the
 * given field, then the one where the hero stood at the start. A new path is sought only while the
 * hero is not walking.
 */
const walk = (screen: string, col: number, row: number) => `
  const { map } = await byHand.show('${screen}', 1280);
  await byHand.film(2000);
  const { hero } = map;
  const ends = [{ col: hero.col, row: hero.row }, { col: ${col}, row: ${row} }];
  game.timer.frame(null, () => {
    if (!hero.isWalking) hero.walk(map.paths.find(hero, ends.reverse()[0]));
  });`;
const studio = new Studio();
await studio.open();
console.log('a list that scrolls, likewise', { frames: await studio.pace(list) });
console.log('a battle, likewise', { frames: await studio.pace(battle) });
console.log('a walk across a map, likewise', { frames: await studio.pace(walk('IsometricGallery', 12, 14)) });
console.log('a march across the battlefield, likewise', { frames: await studio.pace(walk('BattlefieldMainPanel', 1, 27)) });
await studio.close();
process.exit();
