// `npx tsx tools/resources/sheet.ts <address or part of one> ... [--out shots/art.png] [--zoom 1]`: pictures side by side.
import { mkdir } from 'node:fs/promises';
import { dirname } from 'node:path';
import { parseArgs } from 'node:util';
import sharp from 'sharp';
import { artFor, namedAddresses } from '../../art';
import { draw, encode } from './draw';

const { values, positionals } = parseArgs({
  allowPositionals: true,
  options: {
    out: { type: 'string', default: 'shots/art.png' },
    zoom: { type: 'string', default: '1' },
    back: { type: 'string', default: '#b9a27c' },
    width: { type: 'string', default: '1200' },
  },
});
const zoom = Number(values.zoom);
const addresses = positionals.flatMap(expand);

/** Writes out a range like {101..120}. A word without a file ending stands for every address of the rules that contains it. */
function expand(word: string): string[] {
  // `{101..103}` gives three words, each expanded again, so that a second range in the same word
  // is written out too and a word without an ending is still looked up. A range that counts down
  // gives nothing.
  const range = /\{(\d+)\.\.(\d+)\}/.exec(word);
  if (range) {
    const first = Number(range[1]);
    return Array.from({ length: Number(range[2]) - first + 1 }, (_, i) => word.replace(range[0], String(first + i))).flatMap(
      expand,
    );
  }
  return /\.\w+$/.test(word) ? [word] : namedAddresses().filter(address => address.includes(word));
}

const gap = 10;
const width = Number(values.width);
const placed: { input: Buffer; left: number; top: number }[] = [];
/**
 * The corner where the next picture goes; `row` is the height of the tallest picture in the
 * current row.
 */
let left = gap;
let top = gap;
let row = 0;
for (const address of addresses) {
  const drawing = await draw(artFor(address).svg(zoom));
  // At a width of 1200, two pictures of 500 leave `left` at 1030, so a third starts a new row. The
  // first in a row stays put however wide it is, which avoids an empty row.
  if (left + drawing.width + gap > width && left > gap) {
    left = gap;
    top += row + gap;
    row = 0;
  }
  placed.push({ input: await encode(drawing, 'png'), left, top });
  left += drawing.width + gap;
  row = Math.max(row, drawing.height);
}
// sharp does not create the folder for its output.
await mkdir(dirname(values.out), { recursive: true });
await sharp({
  create: { width: Math.max(width, ...placed.map(p => p.left)), height: top + row + gap, channels: 4, background: values.back },
})
  .composite(placed)
  .png()
  .toFile(values.out);
console.log(`${addresses.length} pictures: ${values.out}`);
