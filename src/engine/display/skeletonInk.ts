import type { Matrix } from '../geometry';
import { valuesPerBone, valuesPerSlot } from '../skeleton/file';
import { Pose } from '../skeleton/pose';
import type { Piece } from '../skeleton/rig';
import type { Skeleton } from '../skeleton/skeleton';
import type { Area, Batch } from './batch';
import { withAlpha } from './colour';
import type { Ink } from './ink';
import { sourceOf } from './uploads';

// Skeletons are drawn one after another: they share the memory for their pose and for the corners of their quads.
const pose = new Pose();
let corners = new Float32Array(64 * 16);
let filled = 0;

export class SkeletonInk implements Ink {
  constructor(private readonly node: Skeleton) {}

  update(): void {}

  draw(batch: Batch, at: Matrix, alpha: number): void {
    const { template, hiddenBones, shown } = this.node;
    const rig = template?.rig;
    const source = template?.page && sourceOf(template.page);
    if (!rig || !source || isBeyond(batch.clip, at, rig.reach)) return;
    // Figures are drawn at many sizes, most of them small.
    source.autoGenerateMipmaps = true;

    // Until an animation is played, it shows the beginning of the file's first one.
    pose.take(rig, shown?.animation ?? rig.animations[0] ?? null, shown?.time ?? 0);
    const before = shown?.before?.animation;
    if (before && shown.age < rig.blend) pose.lean(rig, before, shown.before!.time, 1 - shown.age / rig.blend);
    pose.settle(rig);

    const { slots, bones } = rig;
    const { values } = pose;
    let value = bones.length * valuesPerBone;
    let colour = 0;
    for (let i = 0; i < slots.length; i++, value += valuesPerSlot) {
      const { bone, displays, tint, glow } = slots[i];
      const piece = displays[values[value + 1]];
      const opacity = values[value] * alpha;
      if (piece === undefined || opacity < 0.002 || (hiddenBones.size > 0 && hiddenBones.has(bones[bone]))) continue;
      // Light is a colour without alpha.
      const own = glow ? withAlpha(tint, opacity) & 0xffffff : withAlpha(tint, opacity);
      if (own !== colour) {
        if (filled > 0) batch.quads(source, corners, at, colour, filled);
        filled = 0;
        colour = own;
      }
      if (piece.lines === null) addPlain(piece, bone * 6);
      else addBent(piece);
    }
    if (filled > 0) batch.quads(source, corners, at, colour, filled);
    filled = 0;
  }
}

/** A city is full of people, most of them out of view. */
function isBeyond({ x, y, width, height }: Area, { a, b, c, d, tx, ty }: Matrix, reach: number): boolean {
  const radius = reach * Math.sqrt(a * a + b * b + c * c + d * d);
  return tx + radius < x || ty + radius < y || tx - radius > x + width || ty - radius > y + height;
}

/** Left, top, right, bottom. Taking the lists apart would leave garbage behind, thousands of times a frame. */
function addPlain({ place, page }: Piece, bone: number): void {
  reserve(1);
  corner(bone, place[0], place[1], page[0], page[1]);
  corner(bone, place[2], place[1], page[2], page[1]);
  corner(bone, place[2], place[3], page[2], page[3]);
  corner(bone, place[0], place[3], page[0], page[3]);
}

function corner(bone: number, x: number, y: number, u: number, v: number): void {
  const { world } = pose;
  corners[filled++] = world[bone] * x + world[bone + 2] * y + world[bone + 4];
  corners[filled++] = world[bone + 1] * x + world[bone + 3] * y + world[bone + 5];
  corners[filled++] = u;
  corners[filled++] = v;
}

/** A strip of quads, from each line to the next. */
function addBent({ lines, page }: Piece): void {
  reserve(lines!.length);
  for (let i = 0; i < lines!.length; i++) {
    const { bones, share, ends, v } = lines![i];
    // The line ends the quad above it, from right to left, and begins the one below.
    const end = filled;
    for (let side = 0; side < 2; side++) {
      const from = side * 2;
      let x = 0;
      let y = 0;
      for (let carrier = 0; carrier < 2; carrier++) {
        const { world } = pose;
        const bone = bones[carrier] * 6;
        const part = carrier === 0 ? 1 - share : share;
        const ownX = ends[carrier * 4 + from];
        const ownY = ends[carrier * 4 + from + 1];
        x += part * (world[bone] * ownX + world[bone + 2] * ownY + world[bone + 4]);
        y += part * (world[bone + 1] * ownX + world[bone + 3] * ownY + world[bone + 5]);
      }
      const u = page[side * 2];
      if (i > 0) put(end + (1 - side) * 4, x, y, u, v);
      if (i < lines!.length - 1) put(end + (i > 0 ? 8 : 0) + side * 4, x, y, u, v);
    }
    filled = end + (i > 0 ? 8 : 0) + (i < lines!.length - 1 ? 8 : 0);
  }
}

function put(at: number, x: number, y: number, u: number, v: number): void {
  corners[at] = x;
  corners[at + 1] = y;
  corners[at + 2] = u;
  corners[at + 3] = v;
}

function reserve(quads: number): void {
  const needed = filled + quads * 16;
  if (needed <= corners.length) return;
  const old = corners;
  corners = new Float32Array(Math.max(needed, old.length * 2));
  corners.set(old);
}
