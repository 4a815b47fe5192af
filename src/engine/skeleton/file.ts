/** What moves: of each bone its turn in degrees, place and scale, of each slot its alpha and the display it shows. */
export const boneChannels = ['rotation', 'x', 'y', 'scaleX', 'scaleY'] as const;
export const slotChannels = ['alpha', 'display'] as const;
export const valuesPerBone = boneChannels.length;
export const valuesPerSlot = slotChannels.length;
export type Channel = (typeof boneChannels)[number] | (typeof slotChannels)[number];
const channels: readonly Channel[] = [...boneChannels, ...slotChannels];

interface BoneSetup {
  name: string;
  /** Index of an earlier bone, -1 for none. */
  parent: number;
  /** Turn, place and scale at rest, in the order of `boneChannels`. */
  rest: number[];
}

/** A part of the page: its place in px of the slot's bone, then on the page from 0 to 1; left, top, right, bottom each. */
export interface Display {
  place: number[];
  page: number[];
  /**
   * Bends with several bones. For each line across it, from top to bottom: its y, the two bones that carry it, and the
   * second one's share.
   */
  lines?: number[][];
}

export interface SlotSetup {
  bone: number;
  displays: Display[];
  /** The one shown at rest, -1 for none. */
  shown?: number;
  alpha?: number;
  /** Multiplied into the picture: red, green and blue from 0 to 255. */
  tint?: number[];
  /** Adds its light to what is behind. */
  glow?: boolean;
}

export interface Track {
  /** Index of a bone or slot. */
  of: number;
  channel: Channel;
  /** In ticks. */
  times: number[];
  values: number[];
}

export interface AnimationSetup {
  /** One movement may answer to several names. */
  names: string[];
  /** In ticks. */
  duration: number;
  events: [name: string, tick: number][];
  tracks: Track[];
}

interface SkeletonFile {
  /** In how many ms a play takes over from the pose before it. */
  blend: number;
  bones: BoneSetup[];
  slots: SlotSetup[];
  animations: AnimationSetup[];
}

export const ticksPerSecond = 60;

/** Keys are whole numbers in the file: so many for a unit. */
const precision: Record<Channel, number> = {
  rotation: 40,
  x: 20,
  y: 20,
  scaleX: 2000,
  scaleY: 2000,
  alpha: 10000,
  display: 1,
};

// A file is the length of its description, the description as JSON, and the keys.

export function writeSkeleton(file: SkeletonFile): Uint8Array {
  const keys: number[] = [];
  const animations = file.animations.map(animation => ({
    ...animation,
    // Three numbers each, in one list: what moves, its channel, and how many keys it has.
    tracks: animation.tracks.flatMap(({ of, channel, times, values }) => {
      keys.push(...times, ...values.map(value => Math.round(value * precision[channel])));
      return [of, channels.indexOf(channel), times.length];
    }),
  }));
  const description = new TextEncoder().encode(JSON.stringify({ ...file, animations }));
  const bytes = new Uint8Array(4 + description.length + keys.length * 2);
  new DataView(bytes.buffer).setUint32(0, description.length, true);
  bytes.set(description, 4);
  const view = new DataView(bytes.buffer, 4 + description.length);
  for (const [i, key] of keys.entries()) view.setInt16(i * 2, Math.max(-32768, Math.min(32767, key)), true);
  return bytes;
}

export function readSkeleton(bytes: ArrayBuffer): SkeletonFile {
  const length = new DataView(bytes).getUint32(0, true);
  const file = JSON.parse(new TextDecoder().decode(new Uint8Array(bytes, 4, length)));
  const keys = new DataView(bytes, 4 + length);
  let at = 0;
  const take = (count: number, unit: number) =>
    Array.from({ length: count }, () => {
      at += 2;
      return keys.getInt16(at - 2, true) / unit;
    });
  for (const animation of file.animations) {
    const numbers: number[] = animation.tracks;
    animation.tracks = Array.from({ length: numbers.length / 3 }, (_, i): Track => {
      const [of, index, count] = numbers.slice(i * 3);
      const channel = channels[index];
      return { of, channel, times: take(count, 1), values: take(count, precision[channel]) };
    });
  }
  return file;
}
