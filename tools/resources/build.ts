import { existsSync } from 'node:fs';
import { readdir } from 'node:fs/promises';
import { basename, join } from 'node:path';
import {
  artFor,
  atlasOf,
  isGuessed,
  languages,
  namedAddresses,
  numberedAddresses,
  sourceOf,
  statedAnimations,
  statedAtlases,
  statedFiles,
} from '../../art';
import type { AnimationFile } from '../../src/engine';
import { cached, each, once, place, root } from '../files';
import { codeOf } from '../sources';
import { pack } from './atlas';
import { draw, encode } from './draw';
import { named } from './named';

/** Pixels for each design unit. */
const scale = 1.5;

/**
 * Draws the atlases and the single pictures that the rules, the scenes and the code name.
 * `world` adds those addressed by number, so that the result can be served as plain files.
 */
export async function buildResources({ ids = 'none' }: { ids?: 'none' | 'world' } = {}): Promise<void> {
  const { pictures, atlases, scenes } = await named();
  // The house style is stated picture by picture: another name there is a slip of the pen.
  const unknown = pictures.filter(address => address.startsWith('res/image/com/ui/') && isGuessed(address));
  if (unknown.length) throw new Error(`No rule knows ${unknown.join(', ')}`);
  const contents = new Map<string, string[]>(atlases.map(atlas => [atlas, []]));
  const collections = Array.from(statedAtlases(), ([atlas, members]): [string, string[]] => [atlas, [...members()]]);
  const alone: string[] = [];
  for (const address of new Set([...namedAddresses(), ...pictures])) {
    const atlas = atlasOf(address);
    if (atlas) contents.set(atlas, [...(contents.get(atlas) ?? []), address]);
    else alone.push(address);
  }
  for (const [atlas, members] of [...contents])
    if (atlas.startsWith('res/image/cn/'))
      for (const language of languages) {
        const own = (address: string) => address.replace('/cn/', `/${language}/`);
        contents.set(own(atlas), members.map(own));
      }

  // Pictures that were drawn on demand are kept up to date.
  const more = ids === 'world' ? [...numberedAddresses(), ...[...contents.values()].flat()] : await drawnSingles();
  const single = new Set([...alone, ...more]);

  await each([...contents, ...collections], async ([atlas, members]) =>
    once(atlas, await codeFor(members.sort()), () => buildAtlas(atlas, members)),
  );
  await each(single, async address => once(`picture ${address}`, await codeFor([address]), () => drawPicture(address)));
  await each(statedAnimations(), ([address, { interval, frames }]) => {
    const file: AnimationFile = { interval, frames, files: [...new Set(frames.map(frame => atlasOf(frame) ?? frame))] };
    return place(address, JSON.stringify(file));
  });
  await each(statedFiles(), ([address, make]) => place(address, make()));
  await place('res/root/unpack.json', JSON.stringify(alone.filter(address => address.startsWith('res/image/')).sort()));

  const missing = scenes.filter(({ scene }) => !existsSync(join(root, scene)));
  if (missing.length)
    throw new Error(missing.map(({ scene, file }) => `${file} names ${scene}, which does not exist`).join('\n'));
}

const codes = new Map<string, Promise<string>>();

/** Changes with whatever may change the look of one of these pictures. */
async function codeFor(addresses: string[]): Promise<string> {
  const sources = new Set(addresses.map(sourceOf));
  for (const source of sources) if (!codes.has(source)) codes.set(source, codeOf('tools/resources/build.ts', source));
  return [...(await Promise.all(Array.from(sources, source => codes.get(source)))), ...addresses].join();
}

async function drawnSingles(): Promise<string[]> {
  const files = new Set(await readdir(join(root, 'res'), { recursive: true }).catch(() => []));
  // The name of an atlas may itself end in digits.
  const isPage = (file: string) => {
    let name = file.replace(/\.png$/, '');
    while (/\d$/.test(name)) {
      name = name.slice(0, -1);
      if (files.has(`${name}.atlas`)) return true;
    }
    return false;
  };
  return [...files]
    .map(file => `res/${file}`.replace(/^res\/root\//, ''))
    .filter(file => isDrawn(file) && !isPage(file.slice(4)));
}

async function buildAtlas(atlas: string, members: string[]): Promise<void> {
  const folder = atlas.replace(/\.atlas$/, '');
  const name = basename(folder);
  const drawings = members.map(address => {
    const art = artFor(address);
    const name = address.startsWith(`${folder}/`) ? address.slice(folder.length + 1) : address;
    return { name, natural: { width: art.width, height: art.height }, svg: art.svg(scale) };
  });
  const key = JSON.stringify([name, drawings]);

  let packed: Promise<ReturnType<typeof pack>> | undefined;
  const sheets = () =>
    (packed ??= Promise.all(drawings.map(async ({ svg, ...rest }) => ({ ...rest, ...(await draw(svg)) }))).then(pieces =>
      pack(pieces, scale),
    ));
  const index = await cached(`index ${key}`, async () => {
    const { frames, pages } = await sheets();
    return Buffer.from(JSON.stringify({ pages: pages.map((_, i) => `${name}${i}.png`), frames }));
  });
  const pages: string[] = JSON.parse(index.toString()).pages;
  for (const [i, page] of pages.entries())
    await place(join(folder, '..', page), await cached(`page ${i} ${key}`, async () => encode((await sheets()).pages[i], 'png')));
  await place(atlas, index);
}

/** Whether an address is that of a picture which the art rules draw. */
export const isDrawn = (address: string) =>
  /^(?:res\/(?:image|map|cave)|assets\/image)\/.+\.(?:png|jpg)$/.test(address) && !/(?:^|[/\\])\.\.?(?:[/\\]|$)|\0/.test(address);

/** Draws one picture as a file of its own, unless it stands there already. */
export async function drawPicture(address: string): Promise<Buffer> {
  if (!isDrawn(address)) throw new Error(`Not a picture of ours: ${address}`);
  const svg = artFor(address).svg(scale);
  const kind = address.endsWith('.jpg') ? 'jpg' : 'few colours';
  const content = await cached(`${kind} ${svg}`, async () => encode(await draw(svg), kind));
  await place(address.startsWith('res/') ? address : `res/root/${address}`, content);
  return content;
}
