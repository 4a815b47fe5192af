import type { Matrix } from '../geometry';
import { Pose } from '../skeleton/pose';
import type { Piece } from '../skeleton/rig';
import type { Skeleton } from '../skeleton/skeleton';
import type { Batch } from './batch';
import { withAlpha } from './colour';
import type { Ink } from './ink';
import { sourceOf } from './uploads';

// Skeletons are drawn one after another: they share the memory for their pose and for their corners.
const pose = new Pose();
let corners = new Float32Array(64 * 16);
let length = 0;

export class SkeletonInk implements Ink {
  constructor(private readonly node: Skeleton) {}

  update(): void {}

  draw(batch: Batch, at: Matrix, alpha: number): void {
    const { template, hiddenBones, shown } = this.node;
    const rig = template?.rig;
    const source = template?.page && sourceOf(template.page);
    if (!rig || !source) return;
    pose.take(rig, shown?.animation ?? null, shown?.time ?? 0);
    const before = shown?.before;
    if (before?.animation && shown!.age < rig.blend)
      pose.lean(rig, before.animation, before.time, 1 - shown!.age / rig.blend);
    pose.settle(rig);

    let colour = 0;
    let value = rig.bones.length * 5;
    for (const slot of rig.slots) {
      const opacity = pose.values[value++] * alpha;
      const piece = slot.displays[pose.values[value++]];
      if (piece === undefined || opacity <= 0.002 || (hiddenBones.size > 0 && hiddenBones.has(rig.bones[slot.bone]))) continue;
      let own = withAlpha(slot.tint, opacity);
      if (slot.glow) own &= 0xffffff;
      if (own !== colour && length > 0) flush();
      colour = own;
      addPiece(piece, slot.bone);
    }
    if (length > 0) flush();

    function flush() {
      batch.quads(source!, corners.subarray(0, length), at, colour);
      length = 0;
    }
  }
}

function addPiece({ place, page, lines }: Piece, bone: number): void {
  const needed = length + (lines === null ? 16 : lines.length * 16);
  if (needed > corners.length) {
    const old = corners;
    corners = new Float32Array(Math.max(needed, old.length * 2));
    corners.set(old);
  }
}
