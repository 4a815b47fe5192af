/*
 * Shrinks every picture to fit a tile and pastes the tiles row by row, in the order given, onto
 * one grey PNG.
 */
import sharp from 'sharp';

export interface Shot {
  screen: string;
  /** Its place among the screens. */
  i: number;
  height: number;
  png: Buffer;
}

const width = 240;
const height = 520;
const gap = 8;
const columns = 8;

/** All pictures on one. */
export async function layOut(shots: Shot[], file: string): Promise<void> {
  const tiles = await Promise.all(shots.map(({ png }) => sharp(png).resize(width, height, { fit: 'inside' }).toBuffer()));
  // Nine tiles give 8 * 248 = 1984 by 2 * 528 = 1056 pixels. Without any, one empty cell keeps
  // both sides above zero.
  const size = {
    width: Math.min(columns, Math.max(tiles.length, 1)) * (width + gap),
    height: Math.max(Math.ceil(tiles.length / columns), 1) * (height + gap),
  };
  await sharp({ create: { ...size, channels: 3, background: '#444' } })
    .composite(
      tiles.map((input, i) => ({ input, left: (i % columns) * (width + gap), top: Math.floor(i / columns) * (height + gap) })),
    )
    .png()
    .toFile(file);
}
