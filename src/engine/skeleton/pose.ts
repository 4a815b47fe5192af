import { Matrix } from '../geometry';
import { valuesPerBone } from './file';
import type { Rig, SkeletonAnimation, Track } from './rig';

const degree = Math.PI / 180;

/** The bones of a skeleton at one moment. One object serves any number of skeletons, one after another. */
export class Pose {
  /** Turn, place and scale of each bone in its parent; then alpha and display of each slot. */
  values = new Float32Array(0);
  /** a, b, c, d, tx, ty of each bone in the skeleton. */
  world = new Float32Array(0);
  private other = new Float32Array(0);

  /** The values of an animation at a time in ms; without one, those at rest. */
  take(rig: Rig, animation: SkeletonAnimation | null, time: number): this {
    if (this.values.length < rig.rest.length) {
      this.values = new Float32Array(rig.rest.length);
      this.other = new Float32Array(rig.rest.length);
      this.world = new Float32Array((rig.rest.length / valuesPerBone) * 6 + 6);
    }
    this.values.set(rig.rest);
    if (animation !== null) for (const track of animation.tracks) this.values[track.value] = valueAt(track, time);
    return this;
  }

  /** Leans back towards another moment: all of it at a share of 1. */
  lean(rig: Rig, animation: SkeletonAnimation, time: number, share: number): this {
    const { values, other } = this;
    this.values = other;
    this.take(rig, animation, time);
    this.values = values;
    const turning = rig.bones.length * valuesPerBone;
    for (let i = 0; i < rig.rest.length; i++) {
      let way = other[i] - values[i];
      // The short way round.
      if (i < turning && i % valuesPerBone === 0) way -= Math.round(way / 360) * 360;
      if (i < turning) values[i] += way * share;
    }
    return this;
  }

  settle({ parents }: Rig): this {
    const { values, world } = this;
    for (let bone = 0, v = 0, w = 0; bone < parents.length; bone++, v += valuesPerBone, w += 6) {
      const turn = values[v] * degree;
      const cos = Math.cos(turn);
      const sin = Math.sin(turn);
      const a = cos * values[v + 3];
      const b = sin * values[v + 3];
      const c = -sin * values[v + 4];
      const d = cos * values[v + 4];
      const x = values[v + 1];
      const y = values[v + 2];
      const p = parents[bone] * 6;
      if (p < 0) {
        world[w] = a;
        world[w + 1] = b;
        world[w + 2] = c;
        world[w + 3] = d;
        world[w + 4] = x;
        world[w + 5] = y;
        continue;
      }
      const pa = world[p];
      const pb = world[p + 1];
      const pc = world[p + 2];
      const pd = world[p + 3];
      world[w] = pa * a + pc * b;
      world[w + 1] = pb * a + pd * b;
      world[w + 2] = pa * c + pc * d;
      world[w + 3] = pb * c + pd * d;
      world[w + 4] = pa * x + pc * y + world[p + 4];
      world[w + 5] = pb * x + pd * y + world[p + 5];
    }
    return this;
  }

  bone(index: number): Matrix {
    const [a, b, c, d, tx, ty] = this.world.subarray(index * 6, index * 6 + 6);
    return new Matrix(a, b, c, d, tx, ty);
  }
}

function valueAt({ times, keys, jumps }: Track, time: number): number {
  const last = times.length - 1;
  if (time <= times[0]) return keys[0];
  if (time >= times[last]) return keys[last];
  let from = 0;
  let to = last;
  while (to - from > 1) {
    const middle = (from + to) >> 1;
    if (times[middle] <= time) from = middle;
    else to = middle;
  }
  if (jumps) return keys[from];
  return keys[from] + ((keys[to] - keys[from]) * (time - times[from])) / (times[to] - times[from]);
}
