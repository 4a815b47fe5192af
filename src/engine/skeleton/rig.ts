import { type Matrix, Point } from '../geometry';
import {
  boneChannels,
  type Channel,
  type Display,
  readSkeleton,
  slotChannels,
  ticksPerSecond,
  valuesPerBone,
  valuesPerSlot,
} from './file';
import { Pose } from './pose';

export interface SkeletonEvent {
  readonly name: string;
  /** In ms from the start of the animation. */
  readonly time: number;
}

export interface SkeletonAnimation {
  readonly name: string;
  /** In ms. */
  readonly duration: number;
  readonly events: readonly SkeletonEvent[];
  readonly tracks: readonly Track[];
}

export interface Track {
  /** Place among the values that make a pose. */
  readonly value: number;
  /** Changes at its keys only. */
  readonly jumps: boolean;
  /** In ms. */
  readonly times: Float32Array;
  readonly keys: Float32Array;
}

export interface Slot {
  readonly bone: number;
  readonly displays: readonly Piece[];
  /** As the display reads colours. */
  readonly tint: number;
  readonly glow: boolean;
}

export interface Piece {
  /** Left, top, right, bottom: in px of its bone, and on the page from 0 to 1. */
  readonly place: readonly number[];
  readonly page: readonly number[];
  readonly lines: readonly Line[] | null;
}

/** A line across a piece that bends. */
export interface Line {
  readonly bones: readonly [number, number];
  /** The second bone's. */
  readonly share: number;
  /** Its left and right end as the first bone sees them, then as the second does. */
  readonly ends: readonly number[];
  /** Where it lies on the page. */
  readonly v: number;
}

/** What a skeleton file says, ready to be posed. It never changes. */
export class Rig {
  readonly blend: number;
  readonly bones: readonly string[];
  readonly parents: Int16Array;
  readonly slots: readonly Slot[];
  readonly animations: readonly SkeletonAnimation[];
  /** The values of the pose at rest: the bones' first, then the slots'. */
  readonly rest: Float32Array;
  /** No part ever gets farther than this from the skeleton's own point. */
  readonly reach: number;

  constructor(bytes: ArrayBuffer) {
    const file = readSkeleton(bytes);
    this.blend = file.blend;
    this.bones = file.bones.map(bone => bone.name);
    this.parents = Int16Array.from(file.bones, bone => bone.parent);
    this.rest = Float32Array.from([
      ...file.bones.flatMap(bone => bone.rest),
      ...file.slots.flatMap(({ alpha = 1, shown = 0 }) => [alpha, shown]),
    ]);
    const rest = new Pose().take(this, null, 0).settle(this);
    this.slots = file.slots.map(({ bone, displays, tint: [red, green, blue] = [255, 255, 255], glow = false }) => ({
      bone,
      displays: displays.map(display => pieceOf(display, bone, rest)),
      tint: ((255 << 24) | (blue << 16) | (green << 8) | red) >>> 0,
      glow,
    }));
    this.animations = file.animations.flatMap(({ names, duration, events, tracks }) => {
      const movement = {
        duration: toMs(duration),
        events: events.map(([name, tick]) => ({ name, time: toMs(tick) })),
        tracks: tracks.map(({ of, channel, times, values }) => ({
          value: this.placeOf(of, channel),
          jumps: channel === 'display',
          times: Float32Array.from(times, toMs),
          keys: Float32Array.from(values),
        })),
      };
      return names.map(name => ({ name, ...movement }));
    });
    this.reach = this.measureReach();
  }

  /** Adds up the longest ways from bone to bone: more than the truth, and quickly found. */
  private measureReach(): number {
    const most = this.rest.map(Math.abs);
    for (const { tracks } of this.animations)
      for (const { value, keys } of tracks) for (const key of keys) most[value] = Math.max(most[value], Math.abs(key));
    const far: number[] = [];
    const grown: number[] = [];
    this.parents.forEach((parent, bone) => {
      const [, x, y, scaleX, scaleY] = most.subarray(bone * valuesPerBone);
      const around = grown[parent] ?? 1;
      far.push((far[parent] ?? 0) + around * Math.hypot(x, y));
      grown.push(around * Math.max(scaleX, scaleY));
    });
    let reach = 0;
    const include = (bone: number, x: number, y: number) => {
      reach = Math.max(reach, far[bone] + grown[bone] * Math.hypot(x, y));
    };
    for (const { bone, displays } of this.slots)
      for (const {
        place: [left, top, right, bottom],
        lines,
      } of displays) {
        include(bone, Math.max(-left, right), Math.max(-top, bottom));
        for (const { bones, ends } of lines ?? [])
          for (let i = 0; i < ends.length; i += 2) include(bones[i >> 2], ends[i], ends[i + 1]);
      }
    return reach;
  }

  private placeOf(of: number, channel: Channel): number {
    const inSlot = (slotChannels as readonly string[]).indexOf(channel);
    if (inSlot >= 0) return this.bones.length * valuesPerBone + of * valuesPerSlot + inSlot;
    return of * valuesPerBone + (boneChannels as readonly string[]).indexOf(channel);
  }
}

function toMs(ticks: number): number {
  return (ticks * 1000) / ticksPerSecond;
}

function pieceOf({ place, page, lines }: Display, bone: number, rest: Pose): Piece {
  const [left, top, right, bottom] = place;
  const own = rest.bone(bone);
  const seenBy = (carrier: Matrix, x: number, y: number) => {
    const point = carrier.applyInverse(own.apply(new Point(x, y)));
    return [point.x, point.y];
  };
  return {
    place,
    page,
    lines:
      lines?.map(([y, first, second, share]) => ({
        bones: [first, second],
        share,
        ends: [first, second].flatMap(carrier => [left, right].flatMap(x => seenBy(rest.bone(carrier), x, y))),
        v: page[1] + ((y - top) / (bottom - top)) * (page[3] - page[1]),
      })) ?? null,
  };
}
