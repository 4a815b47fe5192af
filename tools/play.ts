import { join } from 'node:path';
import { build } from 'vite';
import { root } from './files';
import { generate } from './generate';

/** Builds the client for trying out, with the debug login, into a folder of its own. */
export async function buildPlay(folder: string, { quick = false } = {}): Promise<void> {
  await generate();
  await build({
    root,
    mode: 'development',
    logLevel: 'warn',
    build: { outDir: join(root, folder), emptyOutDir: true, sourcemap: !quick, minify: false, reportCompressedSize: false },
  });
}
