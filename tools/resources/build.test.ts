/*
 * Checks atlas packing and single pictures by their pixels. The first test draws coloured pieces,
 * packs them, encodes the page and decodes it again, then looks for each colour where its frame
 * says it lies. The others go through `drawPicture`, for sizes and for addresses it must refuse.
 */
import sharp from 'sharp';
import { expect, test } from 'vitest';
import { artFor } from '../../art';
import { pack } from './atlas';
import { drawPicture } from './build';
import { draw, encode } from './draw';

const scale = 1.5;

test('puts the frames of an atlas where their pictures lie on the page', async () => {
  const colours = { 'a.png': '#ff0000', 'b.png': '#00ff00', 'c.png': '#0000ff' };
  const pieces = await Promise.all(
    Object.entries(colours).map(async ([name, colour], i) => {
      // Widths of 31, 51 and 71 become 46.5, 76.5 and 106.5 pixels, so the pieces do not end on
      // whole pixels and the SVG is rounded up.
      const natural = { width: 31 + i * 20, height: 40 };
      const art = { width: natural.width * scale, height: natural.height * scale };
      const svg = `<svg xmlns="http://www.w3.org/2000/svg" width="${Math.ceil(art.width)}" height="${art.height}"><rect width="200" height="200" fill="${colour}"/></svg>`;
      return { name, natural, ...(await draw(svg)) };
    }),
  );
  const { frames, pages } = pack(pieces, scale);
  expect(pages).toHaveLength(1);
  const { data, info } = await sharp(await encode(pages[0], 'png'))
    .raw()
    .toBuffer({ resolveWithObject: true });
  const at = (x: number, y: number) =>
    data
      .subarray((Math.floor(y) * info.width + Math.floor(x)) * 4)
      .subarray(0, 3)
      .toString('hex');
  for (const [name, colour] of Object.entries(colours)) {
    const { x, y, w, h } = frames[name];
    // The corners, kept 0.1 units inside the far edges: for a width of 31, 30.9 * 1.5 = 46.35
    // still falls in the last of 47 columns.
    for (const [px, py] of [
      [x, y],
      [x + w - 0.1, y],
      [x, y + h - 0.1],
      [x + w - 0.1, y + h - 0.1],
    ])
      expect(`#${at(px * scale, py * scale)}`, name).toBe(colour);
  }
});

test('draws a picture as large as its rule says', async () => {
  for (const address of ['res/image/com/equipment/101.png', 'res/image/com/fontclip/gold.png']) {
    const { width, height } = await sharp(await drawPicture(address)).metadata();
    const art = artFor(address);
    // A side of 31 units drawn as 47 pixels gives 31.3, so rounding down recovers it.
    expect([Math.floor(width / scale), Math.floor(height / scale)]).toEqual([art.width, art.height]);
  }
});

test.each(['res/image/../../secret.png', 'res/image/com/..\\x.png', 'res/config.json', '/etc/x.png', 'server/x.png'])(
  'refuses %s',
  async address => {
    await expect(drawPicture(address)).rejects.toThrow('Not a picture');
  },
);
