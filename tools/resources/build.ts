import { existsSync } from 'node:fs';
import { join } from 'node:path';
import { artFor, atlasOf, namedAddresses, numberedAddresses } from '../../art';
import { pack } from './atlas';
import { draw, encode } from './draw';
import { cached, each, place, root } from './files';
import { named } from './named';

/** Pixels per design unit of the pictures below res/image/. */
const scale = 1.5;

/**
 * Draws the atlases and the single pictures that the rules, the scenes and the code name.
 * `world` adds those addressed by number, so that the result can be served as plain files.
 */
export async function buildResources({ ids = 'none' }: { ids?: 'none' | 'world' } = {}): Promise<void> {
  const { pictures, atlases, scenes } = await named();
  const contents = new Map<string, string[]>(atlases.map(atlas => [atlas, []]));
  const single = new Set<string>();
  for (const address of new Set([...namedAddresses().map(name => `res/image/${name}`), ...pictures])) {
    const atlas = atlasOf(address);
    if (atlas) contents.set(atlas, [...(contents.get(atlas) ?? []), address]);
    if (!atlas || ids === 'world') single.add(address);
  }
  if (ids === 'world') for (const name of numberedAddresses()) single.add(`res/image/${name}`);

  await each(contents, ([atlas, members]) => buildAtlas(atlas, members.sort()));
  await each(single, async address => void (await drawPicture(address)));

  const missing = scenes.filter(({ scene }) => !existsSync(join(root, scene)));
  if (missing.length)
    throw new Error(missing.map(({ scene, file }) => `${file} names ${scene}, which does not exist`).join('\n'));
}

async function buildAtlas(atlas: string, members: string[]): Promise<void> {
  const folder = atlas.replace(/\.atlas$/, '');
  const name = folder.replace(/.*\//, '');
  const arts = members.map(address => ({ name: address.slice(folder.length + 1), art: artFor(address) }));
  const drawings = arts.map(({ name, art }) => ({ name, art, svg: art.svg(scale) }));
  const key = drawings.map(({ name, svg }) => `${name}\n${svg}`).join('\n');

  let sheets: ReturnType<typeof pack> | undefined;
  const packed = async () =>
    (sheets ??= pack(
      await Promise.all(
        drawings.map(async ({ name, art, svg }) => ({
          name,
          natural: [art.width, art.height] as [number, number],
          ...(await draw(svg)),
        })),
      ),
    ));
  const index = await cached(`atlas ${name}\n${key}`, async () => {
    const { frames, pages } = await packed();
    return Buffer.from(JSON.stringify({ scale, pages: pages.map((_, i) => `${name}${i}.png`), frames }));
  });
  const pages: string[] = JSON.parse(index.toString()).pages;
  for (const [i, page] of pages.entries())
    await place(
      join(folder, '..', page),
      await cached(`page ${i}\n${key}`, async () => encode((await packed()).pages[i], 'png')),
    );
  await place(atlas, index);
}

/** One picture as a file of its own, drawn into res/ unless it stands there already. */
export async function drawPicture(address: string): Promise<Buffer> {
  if (!/^res\/image\/.+\.(png|jpg)$/.test(address) || /(^|[/\\])\.\.?([/\\]|$)|\0/.test(address))
    throw new Error(`Not a picture of ours: ${address}`);
  const svg = artFor(address).svg(scale);
  const kind = address.endsWith('.jpg') ? 'jpg' : 'few colours';
  const content = await cached(`${kind}\n${svg}`, async () => encode(await draw(svg), kind));
  await place(address, content);
  return content;
}

if (import.meta.filename === process.argv[1]) await buildResources({ ids: process.argv.includes('world') ? 'world' : 'none' });
