import { join } from 'node:path';
import { build } from 'vite';
import { generate } from './generate';
import { serveWeb, type WebServer } from './web';

/** Builds the client for trying out, with the debug login, into a folder of its own, and serves it. */
export async function servePlay({ folder = '.cache/play', port = 0, gamePort = 8192, quick = false } = {}): Promise<WebServer> {
  await generate();
  const outDir = join(import.meta.dirname, '..', folder);
  await build({
    mode: 'development',
    logLevel: 'warn',
    build: { outDir, emptyOutDir: true, sourcemap: !quick, minify: false, reportCompressedSize: false },
  });
  return serveWeb(outDir, port, gamePort);
}
