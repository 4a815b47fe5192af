/*
 * Paints a posed skeleton onto a sheet of floats in plain arithmetic, pixel by pixel. A page is
 * decoded to raw bytes, and `drawPose` turns each visible slot of the rig into four-cornered
 * pieces, moves them to their place on the sheet and splits each into two triangles. For every
 * pixel centre inside a triangle, a colour is sampled from the page and blended into the sheet at
 * once, so later slots cover earlier ones. Sheets gather any number of poses before they are saved
 * as PNG.
 */
import sharp from 'sharp';
import type { Pose } from '../../src/engine/skeleton/pose';
import type { Piece, Rig } from '../../src/engine/skeleton/rig';

/**
 * Four floats a pixel, row by row, where 1 is full strength. Glowing pieces may push a colour
 * above 1, which is cut off only on saving.
 */
export interface Sheet {
  data: Float32Array;
  width: number;
  height: number;
}

interface Page {
  data: Buffer;
  width: number;
  height: number;
}

/**
 * `u` and `v` are fractions of the page's width and height, not pixels.
 */
type Corner = [x: number, y: number, u: number, v: number];

export async function readPage(png: Buffer): Promise<Page> {
  const { data, info } = await sharp(png).ensureAlpha().raw().toBuffer({ resolveWithObject: true });
  return { data, width: info.width, height: info.height };
}

/** Draws a pose without a graphics card. `at` is the skeleton's origin on the sheet. */
export function drawPose(sheet: Sheet, rig: Rig, pose: Pose, page: Page, at: { x: number; y: number; scale: number }): void {
  // Five values for each bone come first, then two for each slot: with 30 bones, the first slot
  // reads 150 and 151. Both must be read before a slot is skipped, or all later slots would read
  // the wrong values.
  let value = rig.bones.length * 5;
  for (const { bone, displays, tint, glow } of rig.slots) {
    const alpha = pose.values[value++];
    const piece = displays[pose.values[value++]];
    if (!piece || alpha <= 0) continue;
    // The lowest byte of the tint is red, so 0x0000ff gives [1, 0, 0].
    const colour = [tint & 255, (tint >> 8) & 255, (tint >> 16) & 255].map(part => part / 255);
    for (const [a, b, c, d] of quadsOf(piece, bone, pose).map(quad =>
      quad.map(([x, y, u, v]): Corner => [x * at.scale + at.x, y * at.scale + at.y, u, v]),
    )) {
      triangle(sheet, page, [a, b, c], alpha, colour, glow);
      triangle(sheet, page, [a, c, d], alpha, colour, glow);
    }
  }
}

/**
 * Corners go round the outline, since the caller cuts each quad along the line from its first
 * corner to its third.
 */
function quadsOf(
  { place: [left, top, right, bottom], page: [u0, v0, u1, v1], lines }: Piece,
  bone: number,
  pose: Pose,
): Corner[][] {
  const through = (index: number, x: number, y: number) => {
    const { a, b, c, d, tx, ty } = pose.bone(index);
    return [a * x + c * y + tx, b * x + d * y + ty];
  };
  if (!lines) {
    const corner = (x: number, y: number, u: number, v: number): Corner => [...(through(bone, x, y) as [number, number]), u, v];
    return [[corner(left, top, u0, v0), corner(right, top, u1, v0), corner(right, bottom, u1, v1), corner(left, bottom, u0, v1)]];
  }
  // A bending piece is a strip cut by cross lines. Each line holds its two ends twice, four
  // numbers as seen from the first bone and four from the second; `share` 0 follows the first
  // bone, 1 the second.
  const ends = lines.map(({ bones, share, ends: own, v }) =>
    [0, 1].map((side): Corner => {
      const [x, y] = through(bones[0], own[side * 2], own[side * 2 + 1]);
      const [x2, y2] = through(bones[1], own[side * 2 + 4], own[side * 2 + 5]);
      return [x + (x2 - x) * share, y + (y2 - y) * share, side ? u1 : u0, v];
    }),
  );
  // Neighbouring lines enclose a quad, so three lines give two. The further line is taken
  // backwards to keep the corners going round.
  return ends.slice(1).map((line, i) => [ends[i][0], ends[i][1], line[1], line[0]]);
}

function triangle(sheet: Sheet, page: Page, [a, b, c]: Corner[], alpha: number, colour: number[], glow: boolean): void {
  // The sign depends on the direction of the corners. Dividing by it below cancels that, so
  // mirrored pieces are drawn too.
  const area = (b[0] - a[0]) * (c[1] - a[1]) - (c[0] - a[0]) * (b[1] - a[1]);
  if (Math.abs(area) < 1e-6) return;
  const left = Math.max(0, Math.floor(Math.min(a[0], b[0], c[0])));
  const right = Math.min(sheet.width - 1, Math.ceil(Math.max(a[0], b[0], c[0])));
  const top = Math.max(0, Math.floor(Math.min(a[1], b[1], c[1])));
  const bottom = Math.min(sheet.height - 1, Math.ceil(Math.max(a[1], b[1], c[1])));
  for (let y = top; y <= bottom; y++)
    for (let x = left; x <= right; x++) {
      const px = x + 0.5;
      const py = y + 0.5;
      const s = ((px - a[0]) * (c[1] - a[1]) - (c[0] - a[0]) * (py - a[1])) / area;
      const t = ((b[0] - a[0]) * (py - a[1]) - (px - a[0]) * (b[1] - a[1])) / area;
      if (s < 0 || t < 0 || s + t >= 1) continue;
      const u = a[2] + s * (b[2] - a[2]) + t * (c[2] - a[2]);
      const v = a[3] + s * (b[3] - a[3]) + t * (c[3] - a[3]);
      blend(sheet, (y * sheet.width + x) * 4, texel(page, u * page.width, v * page.height), alpha, colour, glow);
    }
}

/**
 * Mixes the four pixels around a point. At `u` 10.25, pixel 9 counts for a quarter and pixel 10
 * for three quarters, as pixel centres lie at halves. Colours come back already multiplied by
 * opacity, so clear pixels don't stain the edges.
 */
function texel({ data, width, height }: Page, u: number, v: number): number[] {
  const x = Math.max(0, Math.min(width - 2, u - 0.5));
  const y = Math.max(0, Math.min(height - 2, v - 0.5));
  const fx = x - Math.floor(x);
  const fy = y - Math.floor(y);
  const result = [0, 0, 0, 0];
  for (const [dx, dy, share] of [
    [0, 0, (1 - fx) * (1 - fy)],
    [1, 0, fx * (1 - fy)],
    [0, 1, (1 - fx) * fy],
    [1, 1, fx * fy],
  ]) {
    const i = ((Math.floor(y) + dy) * width + Math.floor(x) + dx) * 4;
    const opacity = (data[i + 3] / 255) * share;
    for (let part = 0; part < 3; part++) result[part] += (data[i + part] / 255) * opacity;
    result[3] += opacity;
  }
  return result;
}

function blend(
  { data }: Sheet,
  i: number,
  [red, green, blue, alpha]: number[],
  opacity: number,
  colour: number[],
  glow: boolean,
): void {
  // With 0.4 on the sheet and a half-opaque texel of 0.5, an ordinary piece gives 0.4 * 0.5 + 0.5
  // = 0.7, a glowing one 0.9.
  const behind = glow ? 1 : 1 - alpha * opacity;
  data[i] = data[i] * behind + red * colour[0] * opacity;
  data[i + 1] = data[i + 1] * behind + green * colour[1] * opacity;
  data[i + 2] = data[i + 2] * behind + blue * colour[2] * opacity;
}

export function newSheet(width: number, height: number, [red, green, blue]: number[]): Sheet {
  const data = new Float32Array(width * height * 4);
  for (let i = 0; i < data.length; i += 4) data.set([red, green, blue, 1], i);
  return { data, width, height };
}

export async function saveSheet({ data, width, height }: Sheet, file: string): Promise<void> {
  // A byte array wraps round instead of stopping: without the limit, 1.2 would become 306 and end
  // up as 50.
  const bytes = Buffer.from(Uint8Array.from(data, value => Math.min(255, value * 255)));
  await sharp(bytes, { raw: { width, height, channels: 4 } })
    .png()
    .toFile(file);
}
