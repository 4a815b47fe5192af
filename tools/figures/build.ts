/*
 * Draws skeletons and their pictures into res/, either in bulk through buildSkeletons() or one
 * address at a time through drawSkeleton(). A hash of the drawing sources goes into the cache
 * keys, so changed code leads to new drawings. The hash is also kept as a stamp, by which a bulk
 * run sees that the files in res/ are out of date. Both ways share the map of running work, so a
 * skeleton asked for twice at once is drawn once.
 */
import { createHash } from 'node:crypto';
import { readFileSync } from 'node:fs';
import { readdir, readFile, rm } from 'node:fs/promises';
import { join } from 'node:path';
import '../../art';
import { puppetFor, worldSkeletons } from '../../art/figure';
import { statedSkeletons } from '../../art/figure/stated';
import { cached, each, filesIn, once, place, root } from '../files';
import { codeOf } from '../sources';
import { buildSkeleton } from './skeleton';

const art = ['city', 'figure', 'items', 'kit', 'scenery'].map(folder => `art/${folder}`);
const sources = sourcesOf(...art, 'tools/figures', 'src/engine/skeleton');
const featureArt = filesIn('src', /\/art\.ts$/).then(files => codeOf(...files));

/** Removes the skeletons that older sources drew. `world` draws all that the game's own world has, to be served as plain files. */
export async function buildSkeletons({ ids = 'none' }: { ids?: 'none' | 'world' } = {}): Promise<void> {
  const stamp = '.cache/skeletons';
  // A missing stamp reads as empty text and so counts as outdated. The new stamp is written after
  // the removal: a run that breaks off in between clears the folders again next time.
  if ((await readFile(join(root, stamp), 'utf8').catch(() => '')) !== (await sources)) {
    // Another run may be drawing into them.
    const options = { recursive: true, force: true, maxRetries: 9 };
    for (const folder of ['res/spine', 'res/cg']) await rm(join(root, folder), options);
    await place(stamp, await sources);
  }
  if (ids === 'world') await each(worldSkeletons(), drawSkeleton);
  const code = `${await sources} ${await featureArt}`;
  await each(statedSkeletons.keys(), address => once(`skeleton ${address}`, code, () => drawSkeleton(address)));
}

async function sourcesOf(...folders: string[]): Promise<string> {
  const hash = createHash('sha1');
  for (const folder of folders) {
    const names = await readdir(join(root, folder), { recursive: true });
    // Sorting makes the hash independent of the order in which the folder is listed. Only contents
    // are hashed, not names.
    for (const name of names.filter(name => name.endsWith('.ts')).sort()) hash.update(readFileSync(join(root, folder, name)));
  }
  return hash.digest('hex');
}

/**
 * Pictures count only under res/spine and res/cg, .sk files anywhere in res/. The path before the
 * extension may hold no dot, so '..' does not match.
 */
export const isSkeleton = (address: string) => /^res\/(spine|cg)\/[\w/-]+\.(sk|png)$|^res\/[\w/-]+\.sk$/.test(address);

const running = new Map<string, Promise<void>>();

/** Draws the skeleton of an address, and the picture that belongs to it, into res/. */
export function drawSkeleton(address: string): Promise<void> {
  if (!isSkeleton(address)) throw new Error(`Not a skeleton of ours: ${address}`);
  const path = address.replace(/\.\w+$/, '');
  // The client asks for both files at once.
  let work = running.get(path);
  if (!work) {
    // The entry goes when the work settles, even by failing, so a later request tries again.
    work = draw(path).finally(() => running.delete(path));
    running.set(path, work);
  }
  return work;
}

async function draw(path: string): Promise<void> {
  const input = `${path} ${await sources}${statedSkeletons.has(`${path}.sk`) ? await featureArt : ''}`;
  let made: ReturnType<typeof buildSkeleton> | undefined;
  // Both files come from one build, which starts only if the cache lacks one of them.
  const make = () => (made ??= buildSkeleton(puppetFor(path)));
  await place(`${path}.png`, await cached(`picture ${input}`, async () => (await make()).picture));
  await place(`${path}.sk`, await cached(`skeleton ${input}`, async () => (await make()).skeleton));
}
