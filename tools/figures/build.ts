import { puppetFor } from '../../art/figure';
import { place } from '../resources/files';
import { buildSkeleton } from './skeleton';

/** Draws the skeleton of an address with its picture into res/. */
export async function drawSkeleton(address: string): Promise<void> {
  if (!/^res\/[\w/-]+\.(sk|png)$/.test(address)) throw new Error(`Not a skeleton of ours: ${address}`);
  const path = address.replace(/\.\w+$/, '');
  const { skeleton, picture } = await buildSkeleton(puppetFor(path));
  await place(`${path}.png`, picture);
  await place(`${path}.sk`, skeleton);
}
