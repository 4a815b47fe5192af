import { join } from 'node:path';
import { build } from 'vite';
import { startServer } from '../server';
import { generate } from './generate';
import { serveWeb } from './web';

// `npm start`: builds the client with the debug login, and plays it against the local game server.
await generate();
await build({
  mode: 'development',
  logLevel: 'warn',
  build: { outDir: '.cache/play', emptyOutDir: true, sourcemap: true, minify: false },
});
await startServer();
const { url } = await serveWeb(join(import.meta.dirname, '../.cache/play'), 8080).catch(() =>
  serveWeb(join(import.meta.dirname, '../.cache/play')),
);
console.log(`\nPlay at ${url}`);
