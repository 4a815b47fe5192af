/** A place that moves: a bone of the later skeleton. Turn in degrees. */
export interface Joint {
  name: string;
  parent: string | null;
  x: number;
  y: number;
  turn?: number;
  scale?: number;
  /** Lags behind its parent like cloth or hair. */
  sway?: Sway;
}

interface Sway {
  /** Length of the link; its free end hangs at (0, length). */
  length: number;
  /** How fast it comes back, in swings a second. */
  speed: number;
  /** What a swing loses: 0 swings for ever, 1 not at all. */
  loss: number;
  /** How much it hangs down whatever its parent does, 0 to 1. */
  hang?: number;
  /** Degrees that the air moves it by itself. */
  wind?: number;
  /** How far it can turn from its rest, in degrees to either side: what hangs down a back does not go through it. */
  free?: [least: number, most: number];
}

/** What is drawn at a joint, in its coordinates. */
export interface Part {
  joint: string;
  /** For motions that change its alpha or display. */
  name?: string;
  /** One drawing for each display. */
  draw: (() => string)[];
  /** Joints further down along which it bends. */
  bend?: string[];
  /** Or which joint carries each height, from top to bottom. */
  carried?: [y: number, joint: string][];
  shown?: number;
  alpha?: number;
  tint?: string;
  /** Light, added to what is behind. */
  glow?: boolean;
}

/** Two bones that reach for a joint elsewhere, such as a leg for its foot. */
export interface Limb {
  upper: string;
  lower: string;
  /** Lengths of the two. */
  lengths: [number, number];
  /** The joints it reaches for. With two, the channel named by `hold` leads from the first to the second. */
  reach: string[];
  hold?: string;
  /** To which side it bends: 1 or -1. */
  side: number;
}

export interface Puppet {
  joints: Joint[];
  /** From back to front. */
  parts: Part[];
  limbs: Limb[];
  motions: Motion[];
  /** Pixels of the page for one unit of the drawing. */
  density: number;
  /** See the skeleton file. */
  blend: number;
  /** The y below which nothing hangs. */
  ground?: number;
}

/** A value over time, in ticks of a sixtieth of a second. */
export type Curve = (tick: number) => number;

export interface Motion {
  names: string[];
  ticks: number;
  loops?: boolean;
  events?: [name: string, tick: number][];
  /** Air that blows against it, as when it runs: 1 is a storm. */
  headwind?: number;
  /**
   * By `<joint>.turn`, `.x`, `.y`, added to the rest, `.scaleX` and `.scaleY`, multiplied into it; and by `<part>.alpha` and
   * `.display`.
   */
  moves: Record<string, Curve>;
}

export type Key = [tick: number, value: number];

/** Runs through its keys without ever passing beyond them, resting at each turning point. */
export function keys(...list: Key[]): Curve {
  const slopes = list.map(([tick, value], i) => {
    const before = list[i - 1];
    const after = list[i + 1];
    if (!before || !after) return 0;
    const from = (value - before[1]) / (tick - before[0]);
    const to = (after[1] - value) / (after[0] - tick);
    return from * to <= 0 ? 0 : (2 * from * to) / (from + to);
  });
  return tick => {
    let i = 0;
    while (i < list.length - 2 && tick >= list[i + 1][0]) i++;
    const [from, a] = list[i];
    const [to, b] = list[i + 1] ?? list[i];
    if (tick <= from || to === from) return a;
    if (tick >= to) return b;
    const span = to - from;
    const t = (tick - from) / span;
    const u = 1 - t;
    return a * (1 + 2 * t) * u * u + b * (3 - 2 * t) * t * t + span * (slopes[i] * t * u * u - slopes[i + 1] * t * t * u);
  };
}

/** Changes at its keys. */
export function jumps(...list: Key[]): Curve {
  return tick => list.findLast(([at]) => tick >= at)?.[1] ?? list[0][1];
}

/** Swings around a middle; `turns` whole swings in `ticks`. */
export function wave(ticks: number, size: number, phase = 0, turns = 1, middle = 0): Curve {
  return tick => middle + size * Math.sin((tick / ticks) * turns * Math.PI * 2 + phase * Math.PI * 2);
}

export const sum =
  (...curves: Curve[]): Curve =>
  tick =>
    curves.reduce((value, curve) => value + curve(tick), 0);

const signs: Record<string, string> = { '@': 'turn', '*': 'scaleX', '^': 'scaleY', '%': 'alpha', '=': 'display' };

/**
 * Reads `hips 4 -2 @10 footN . -5 eyes =2 hold:1`: for each joint or part its x and y (a dot leaves one out), then with a
 * sign its turn (@), scaleX (*), scaleY (^), alpha (%) and display (=). A channel of its own has a colon. Later words win.
 */
function readPose(text: string): Record<string, number> {
  const pose: Record<string, number> = {};
  let name = '';
  let place = 0;
  for (const word of text.split(/\s+/).filter(Boolean)) {
    if (/^[a-z]\w*$/i.test(word)) {
      name = word;
      place = 0;
    } else if (word.includes(':')) pose[word.split(':')[0]] = Number(word.split(':')[1]);
    else if (word[0] in signs) pose[`${name}.${signs[word[0]]}`] = Number(word.slice(1));
    else {
      if (word !== '.') pose[`${name}.${'xy'[place]}`] = Number(word);
      place++;
    }
  }
  return pose;
}

/**
 * From pose to pose: each lists what it sets, and all else passes through. What a motion moves begins and ends at rest,
 * unless its first or last pose says otherwise.
 */
export function through(...list: [tick: number, pose: string][]): Record<string, Curve> {
  const poses = list.map(([tick, text]) => [tick, readPose(text)] as const);
  const first = poses[0][0];
  const last = poses.at(-1)![0];
  const channels = new Set(poses.flatMap(([, pose]) => Object.keys(pose)));
  return Object.fromEntries(
    Array.from(channels, channel => {
      const rest = /scale|alpha/.test(channel) ? 1 : 0;
      const known = poses.flatMap(([tick, pose]): Key[] => (channel in pose ? [[tick, pose[channel]]] : []));
      if (known[0][0] > first) known.unshift([first, rest]);
      if (known.at(-1)![0] < last) known.push([last, rest]);
      return [channel, channel.endsWith('.display') ? jumps(...known) : keys(...known)];
    }),
  );
}

/** Joints and bending for something that hangs in links. */
export function chain(
  name: string,
  parent: string,
  {
    x,
    y,
    turn = 0,
    length,
    links,
    ...sway
  }: Omit<Sway, 'length'> & { x: number; y: number; turn?: number; length: number; links: number },
): { joints: Joint[]; bend: string[] } {
  const step = length / links;
  const names = Array.from({ length: links }, (_, i) => `${name}${i}`);
  return {
    joints: names.map((link, i) => ({
      name: link,
      parent: i === 0 ? parent : names[i - 1],
      x: i === 0 ? x : 0,
      y: i === 0 ? y : step,
      turn: i === 0 ? turn : 0,
      sway: { length: step, ...sway },
    })),
    bend: names.slice(1),
  };
}
