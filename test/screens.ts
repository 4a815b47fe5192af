import { expect, test } from 'vitest';
import { namedAddresses, numberedAddresses } from '../art';
import { loader } from '../src/engine';
import { NewsPanel } from '../src/game/main/NewsPanel';
import { Panel } from '../src/ui';
import { named } from '../tools/resources/named';
import { logIn, open, pass, resize, settle } from './harness';

const modules = import.meta.glob<object>(['../src/{game,minigames}/**/*.ts', '!**/*.test.ts', '!**/{server,art,ways}.ts'], {
  eager: true,
});
/**
 * A screen that needs to be told what to show has an entry, by the name of its class, in the `ways.ts` of its feature;
 * its further states have one each, as `Screen:state`.
 */
const ways: Record<string, () => void | Promise<void>> = Object.assign(
  {},
  ...Object.values(import.meta.glob('../src/{ui,game,minigames}/**/ways.ts', { eager: true, import: 'default' })),
);

await logIn();

/** Whoever tests some features opens their screens only. */
const folders = process.env.SCREENS_OF?.split(' ').map(folder => `../${folder}/`);
const theirs = new Set(
  Object.keys(modules)
    .filter(path => folders?.some(folder => path.startsWith(folder)))
    .flatMap(path => Object.values(modules[path]!)),
);

const screens = Panel.all.flatMap(panel => {
  if (folders && !theirs.has(panel.constructor)) return [];
  const own = panel.constructor.name.replace(/^_/, '');
  const states = Object.keys(ways).filter(way => way.startsWith(`${own}:`));
  return [own, ...states].map(name => [name, panel] as const);
});

const held = new Set([...namedAddresses(), ...numberedAddresses(), ...(await named()).pictures]);

/** Pictures that are drawn here when they are first asked for, but that the build for players would lack. */
function missingPictures(): string[] {
  const textures = [...loader.allTextures()];
  const pages = new Set(textures.map(({ page }) => page));
  const missing = textures.filter(({ address, page }) => {
    const isOurs = /^res\/(image|map|cave)\/.*[^/]\.\w+$/.test(address);
    return isOurs && !page && !held.has(address);
  });
  const found = missing.filter(texture => !pages.has(texture)).map(({ address }) => address);
  for (const address of found) held.add(address);
  return found;
}

/** They are shared out among test files, which run side by side. The first opens all where only some are asked for. */
const PARTS = 4;

/** News that came meanwhile may cover what a screen points at: they are read first then. */
async function show(name: string, panel: Panel): Promise<void> {
  await open(panel, ways[name]).catch(() => {
    for (const news of Panel.all) if (news instanceof NewsPanel) news.close();
    pass(1000);
    return open(panel, ways[name]);
  });
}

export function openScreens(part: number): void {
  const own = folders ? screens : screens.filter((_, i) => i % PARTS === part - 1);
  test.each(own)('%s opens, follows the size of the stage, closes and opens again', async (name, panel) => {
    await show(name, panel);
    pass(1000);
    resize(360, 780);
    pass(100);
    panel.close();
    // Some slide out.
    pass(300);
    expect(panel.inStage()).toBe(false);
    pass(1000);
    await show(name, panel);
    resize(720, 1280);
    await settle();
    const missing = missingPictures();
    if (!name.endsWith('Gallery')) expect(missing, 'no rule of art.ts states these numbers').toEqual([]);
  });
}
