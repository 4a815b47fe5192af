import { cp } from 'node:fs/promises';
import { build } from 'vite';
import { generate } from './generate';

// `npm run build`: the client for players, with all its pictures, in dist/.
await generate({ ids: 'world' });
await build({ logLevel: 'warn' });
await cp('res', 'dist/res', { recursive: true, filter: path => path !== 'res/root' });
await cp('res/root', 'dist', { recursive: true });
