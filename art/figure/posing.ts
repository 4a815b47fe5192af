/*
 * Works out where the joints of a puppet are at a tick and can turn that into a still SVG picture.
 * The rest places of the joints are combined with the curves of a motion, and then the limbs are
 * bent so that they reach their targets. Matrices are multiplied from a joint up to the one
 * without a parent, which gives its place in the whole drawing. The picture cuts bending parts
 * into bands and sets each band on its own joint.
 */
import { at, clipped } from '../kit';
import type { Motion, Part, Puppet } from './puppet';

/** Turn in degrees, place and scale of a joint in its parent. */
export interface Placed {
  turn: number;
  x: number;
  y: number;
  scaleX: number;
  scaleY: number;
}

/** a, b, c, d, x, y */
export type Matrix = [number, number, number, number, number, number];

export type Pose = Map<string, Placed>;

const degree = Math.PI / 180;

const channels = ['turn', 'x', 'y', 'scaleX', 'scaleY'] as const;

/** How a puppet stands at one moment of a motion, its limbs reaching where they should. Swaying joints are at rest. */
export const poseAt = (puppet: Puppet, motion: Motion | null, tick: number): Pose => poser(puppet, motion)(tick);

/** The same for any moment. */
export function poser(puppet: Puppet, motion: Motion | null): (tick: number) => Pose {
  const joints = puppet.joints.map(({ name, x, y, turn = 0, scale = 1 }) => {
    const moves = channels.flatMap(channel => {
      // Curves are looked up once per motion here, not again at each tick.
      const curve = motion?.moves[`${name}.${channel}`];
      return curve ? [[channel, curve] as const] : [];
    });
    return { name, rest: { turn, x, y, scaleX: scale, scaleY: scale }, moves };
  });
  return tick => {
    const pose: Pose = new Map();
    for (const { name, rest, moves } of joints) {
      // A copy, because the rest values are shared by all ticks and are changed below.
      const placed = { ...rest };
      // Scales multiply and the other channels add: a curve of 0.5 on a rest scale of 1.42 gives
      // 0.71, while 5 on an x of 41 gives 46.
      for (const [channel, curve] of moves)
        if (channel === 'scaleX' || channel === 'scaleY') placed[channel] *= curve(tick);
        else placed[channel] += curve(tick);
      pose.set(name, placed);
    }
    // Comes last, since the targets hang on joints that the motion has just moved.
    reach(puppet, motion, tick, pose);
    return pose;
  };
}

function reach(puppet: Puppet, motion: Motion | null, tick: number, pose: Pose): void {
  for (const limb of puppet.limbs) {
    const hold = motion?.moves[limb.hold ?? 'hold']?.(tick) ?? 0;
    const parent = puppet.joints.find(joint => joint.name === limb.upper)!.parent!;
    // Targets may belong to another branch of the tree, so they are brought into the space in
    // which the upper joint is placed.
    const toParent = invert(matrixOf(puppet, pose, parent));
    const targets = limb.reach.map(name => {
      const [, , , , x, y] = matrixOf(puppet, pose, name);
      return apply(toParent, x, y);
    });
    // With a single target the second equals the first, and hold changes nothing. With two, 0 is
    // the first, 1 the second and 0.5 halfway.
    const [first, second = first] = targets;
    const upper = pose.get(limb.upper)!;
    const lower = pose.get(limb.lower)!;
    const dx = first[0] + (second[0] - first[0]) * hold - upper.x;
    const dy = first[1] + (second[1] - first[1]) * hold - upper.y;
    const [a, b] = limb.lengths;
    const wanted = Math.hypot(dx, dy);
    // Too far away, the limb grows a little: cartoons may.
    const stretch = Math.max(1, wanted / (a + b));
    // The lower bound keeps the distance above zero even for equal lengths, as it is divided by
    // next. An arm of 16 and 15 thus works with 1.01 to 31; a target 40 away stretches it by 40 /
    // 31.
    const way = Math.max(Math.min(wanted / stretch, a + b), Math.abs(a - b) + 0.01);
    // Law of cosines. For lengths of 24 and 24 and a target 24 straight below, both angles are 60
    // degrees; with side -1 the upper link turns to -60 and the lower to 120.
    const bend = Math.acos(clamp((a * a + way * way - b * b) / (2 * a * way)));
    const knee = Math.acos(clamp((a * a + b * b - way * way) / (2 * a * b)));
    // Links hang along their y.
    upper.turn = Math.atan2(dy, dx) / degree - 90 + (limb.side * bend) / degree;
    // Set on the upper link alone, as the lower one inherits it.
    upper.scaleY = stretch;
    lower.turn = (-limb.side * (Math.PI - knee)) / degree;
  }
}

/**
 * Rounding can push a cosine just past 1, and the arc cosine would then be NaN.
 */
const clamp = (value: number) => Math.max(-1, Math.min(1, value));

export function local({ turn, x, y, scaleX, scaleY }: Placed): Matrix {
  const cos = Math.cos(turn * degree);
  const sin = Math.sin(turn * degree);
  return [cos * scaleX, sin * scaleX, -sin * scaleY, cos * scaleY, x, y];
}

/**
 * The second matrix works first, so a parent goes on the left and its child on the right.
 */
export function times([a, b, c, d, x, y]: Matrix, [e, f, g, h, u, v]: Matrix): Matrix {
  return [a * e + c * f, b * e + d * f, a * g + c * h, b * g + d * h, a * u + c * v + x, b * u + d * v + y];
}

export function apply([a, b, c, d, tx, ty]: Matrix, x: number, y: number): [number, number] {
  return [a * x + c * y + tx, b * x + d * y + ty];
}

/**
 * Needs a determinant other than zero, so no ancestor of a limb may be scaled to exactly 0.
 */
export function invert([a, b, c, d, x, y]: Matrix): Matrix {
  const det = a * d - b * c;
  return [d / det, -b / det, -c / det, a / det, (c * y - d * x) / det, (b * x - a * y) / det];
}

export function matrixOf(puppet: Puppet, pose: Pose, name: string): Matrix {
  const joint = puppet.joints.find(each => each.name === name)!;
  const own = local(pose.get(name)!);
  return joint.parent === null ? own : times(matrixOf(puppet, pose, joint.parent), own);
}

/** A puppet at one moment of a motion, as a picture. */
export function still(puppet: Puppet, motionName: string, tick = 0, shows: (part: Part) => boolean = () => true): string {
  // An unknown name gives null, and the puppet is drawn at rest.
  const motion = puppet.motions.find(({ names }) => names.includes(motionName)) ?? null;
  const pose = poseAt(puppet, motion, tick);
  return puppet.parts
    .map(part => {
      const { name, draw, glow } = part;
      // The index of the drawing to show; one without a drawing, such as -1, hides the part.
      const shown = motion?.moves[`${name}.display`]?.(tick) ?? part.shown ?? 0;
      const alpha = motion?.moves[`${name}.alpha`]?.(tick) ?? part.alpha ?? 1;
      if (glow || alpha <= 0 || !draw[shown] || !shows(part)) return '';
      const content = links(puppet, part)
        .map(([joint, from, to]) => {
          const matrix = matrixOf(puppet, pose, joint).map(value => Math.round(value * 1000) / 1000);
          // Stretches overlap a little, so that no gap shows.
          const band = `<rect x="-300" y="${from - 1.5}" width="600" height="${to - from + 3}"/>`;
          const whole = draw[shown]();
          // A drawing is made in the space of its first joint, so a later band is moved up by
          // where it starts: the shin's band begins at 24 and its joint lies there too.
          const stretch = part.bend ? at(0, -Math.max(from, 0), clipped(band, whole)) : whole;
          return `<g transform="matrix(${matrix.join(' ')})">${stretch}</g>`;
        })
        .join('');
      return alpha < 1 ? `<g opacity="${alpha}">${content}</g>` : content;
    })
    .join('');
}

/** The stretches of a part that turn with one joint each. */
function links({ joints }: Puppet, { joint, bend = [] }: Part): [joint: string, from: number, to: number][] {
  // Offsets add up along the bend: a thigh with a shin at y 24 gives the bands -300 to 24 and 24
  // to 300. Without a bend there is one, from -300 to 300.
  let y = 0;
  const ends = bend.map(name => (y += joints.find(each => each.name === name)!.y));
  return [joint, ...bend].map((name, i) => [name, ends[i - 1] ?? -300, ends[i] ?? 300]);
}
