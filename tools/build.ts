import { cp } from 'node:fs/promises';
import { join } from 'node:path';
import { build } from 'vite';
import { each, filesIn, placed } from './files';
import { generate } from './generate';

/** The client for players, with all its pictures, in dist/. */
export async function buildClient(): Promise<void> {
  await generate({ ids: 'world' });
  await build({ logLevel: 'warn' });
  // Fonts are not cut anew each time. The folder may hold more: pictures that somebody has only looked at.
  const files = [...placed, ...(await filesIn('res/font', /./))].filter(path => path.startsWith('res/'));
  await each(files, path => cp(path, join('dist', path.replace(/^res\/root\//, ''))));
}

if (import.meta.filename === process.argv[1]) await buildClient();
