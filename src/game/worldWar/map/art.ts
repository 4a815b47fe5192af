/*
 * Makes the world war map's files from one drawing function: a header with its size, a thumbnail
 * and the tiles.
 */
import { file, picture, rule } from '#art';
import { worldPart } from './landscape/art';
import { mapSize, TILE } from './plan';

const { width, height } = mapSize;
const MAP = 'res/map/10001';

file(`${MAP}/10001.dat`, () => {
  const bytes = new DataView(new ArrayBuffer(12));
  // DataView writes big-endian unless told otherwise, so whatever reads these numbers must expect
  // that order.
  [8, width, height].forEach((value, i) => void bytes.setInt32(i * 4, value));
  return new Uint8Array(bytes.buffer);
});

rule('res/map/10001/10001.jpg', () =>
  picture(width / 10, height / 10, () => `<g transform="scale(.1)">${worldPart(0, 0, width, height)}</g>`),
);

rule(`res/map/10001/{row:0-${height / TILE - 1}}_{col:0-${width / TILE - 1}}.jpg`, ({ row, col }) =>
  picture(TILE, TILE, () => worldPart(Number(col) * TILE, Number(row) * TILE, TILE, TILE)),
);
