import { createHash } from 'node:crypto';
import { readFileSync } from 'node:fs';
import { readdir, readFile, rm } from 'node:fs/promises';
import { join } from 'node:path';
import { puppetFor } from '../../art/figure';
import { place, root } from '../resources/files';
import { buildSkeleton } from './skeleton';

export const isSkeleton = (address: string) => /^res\/(spine|cg)\/[\w/-]+\.(sk|png)$|^res\/[\w/-]+\.sk$/.test(address);

const running = new Map<string, Promise<void>>();

/** Draws the skeleton of an address, and the picture that belongs to it, into res/. */
export function drawSkeleton(address: string): Promise<void> {
  if (!isSkeleton(address)) throw new Error(`Not a skeleton of ours: ${address}`);
  const path = address.replace(/\.\w+$/, '');
  // The client asks for both files at once.
  let work = running.get(path);
  if (!work) {
    work = draw(path).finally(() => running.delete(path));
    running.set(path, work);
  }
  return work;
}

async function draw(path: string): Promise<void> {
  const { skeleton, picture } = await buildSkeleton(puppetFor(path));
  await place(`${path}.png`, picture);
  await place(`${path}.sk`, skeleton);
}
