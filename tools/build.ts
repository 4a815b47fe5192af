import { cp } from 'node:fs/promises';
import { build } from 'vite';
import { generate } from './generate';

/** The client for players, with all its pictures, in dist/. */
export async function buildClient(): Promise<void> {
  await generate({ ids: 'world' });
  await build({ logLevel: 'warn' });
  await cp('res', 'dist/res', { recursive: true, filter: path => path !== 'res/root' });
  await cp('res/root', 'dist', { recursive: true });
}

if (import.meta.filename === process.argv[1]) await buildClient();
