// `npx tsx tools/film.ts "game.Msg.CG_COMBAT_BEGIN('', 1)" [--every 200] [--count 40] [--out shots/film.png]`
// Moments of something in motion side by side. The code sets it going, with `game` at hand.
import { mkdir } from 'node:fs/promises';
import { dirname } from 'node:path';
import { parseArgs } from 'node:util';
import { Studio } from './shots/studio';

const { values, positionals } = parseArgs({
  allowPositionals: true,
  options: {
    every: { type: 'string', default: '200' },
    count: { type: 'string', default: '40' },
    out: { type: 'string', default: 'shots/film.png' },
  },
});
await mkdir(dirname(values.out), { recursive: true });
const studio = new Studio();
await studio.open();
await studio.film(positionals.join(' '), Number(values.every), Number(values.count), values.out);
await studio.close();
process.exit();
