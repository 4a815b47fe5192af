import type { Bitmap2D } from '../ports';
import type { Texture } from '../texture';

/** Smaller ones hide little. */
const worthKnowing = 128 * 128;
/** Larger parts of a page take too long to look at. */
const mostPixels = 300 * 300;

const pen = document.createElement('canvas').getContext('2d', { willReadFrequently: true })!;
const known = new WeakMap<Bitmap2D, Map<string, boolean>>();

/** Which of a picture's rectangles, as `Batch.rects` takes them, have no clear pixel: they hide what lies behind them. */
export function solidRects(page: Texture, rects: Float32Array): ReadonlySet<number> | null {
  const solid = new Set<number>();
  for (let i = 0; i < rects.length; i += 8)
    if ((rects[i + 2] - rects[i]) * (rects[i + 3] - rects[i + 1]) >= worthKnowing && isSolid(page, rects.subarray(i + 4, i + 8)))
      solid.add(i / 8);
  return solid.size > 0 ? solid : null;
}

function isSolid(page: Texture, [u0, v0, u1, v1]: Float32Array): boolean {
  if (page.address.endsWith('.jpg')) return true;
  const bitmap = page.bitmap!;
  // Pixels at the edge take something from their neighbours.
  const left = Math.max(0, Math.floor(u0 * bitmap.width - 0.5));
  const top = Math.max(0, Math.floor(v0 * bitmap.height - 0.5));
  const width = Math.min(bitmap.width, Math.ceil(u1 * bitmap.width + 0.5)) - left;
  const height = Math.min(bitmap.height, Math.ceil(v1 * bitmap.height + 0.5)) - top;
  if (width * height > mostPixels) return false;
  let parts = known.get(bitmap);
  if (parts === undefined) known.set(bitmap, (parts = new Map()));
  const key = [left, top, width, height].join();
  let solid = parts.get(key);
  if (solid === undefined) parts.set(key, (solid = hasNoClearPixel(bitmap.source as ImageBitmap, left, top, width, height)));
  return solid;
}

function hasNoClearPixel(source: ImageBitmap, left: number, top: number, width: number, height: number): boolean {
  pen.canvas.width = width;
  pen.canvas.height = height;
  pen.drawImage(source, left, top, width, height, 0, 0, width, height);
  const { data } = pen.getImageData(0, 0, width, height);
  for (let i = 3; i < data.length; i += 4) if (data[i] < 255) return false;
  return true;
}
