import { apply, invert, local, type Matrix, type Placed, poser, times } from '../../art/figure/posing';
import type { Joint, Motion, Puppet } from '../../art/figure/puppet';
import { type AnimationSetup, boneChannels, type Channel } from '../../src/engine/skeleton/file';

const degree = Math.PI / 180;
const second = 1 / 60;

/** How far a key may be from the true value: degrees, px, scale, alpha. */
const tolerance: Record<Channel, number> = {
  rotation: 0.8,
  x: 0.35,
  y: 0.35,
  scaleX: 0.006,
  scaleY: 0.006,
  alpha: 0.02,
  display: 0,
};

/** A motion as keys: sampled tick by tick, with what sways following, and thinned out to what is needed. */
export function bakeMotion(puppet: Puppet, motion: Motion): AnimationSetup {
  const { ticks } = motion;
  const swaying = new Swaying(puppet, motion);
  const frames: Placed[][] = [];
  // A loop starts as its last turn left it.
  for (let turn = motion.loops ? 2 : 0; turn >= 0; turn--) {
    frames.length = 0;
    for (let tick = 0; tick <= ticks; tick++) frames.push(swaying.follow(tick));
  }
  if (motion.loops) close(puppet, frames);

  const tracks: AnimationSetup['tracks'] = [];
  const add = (of: number, channel: Channel, values: number[], rest: number) => {
    if (values.every(value => Math.abs(value - rest) <= tolerance[channel])) return;
    const kept = channel === 'display' ? changes(values) : thin(values, tolerance[channel]);
    tracks.push({ of, channel, times: kept, values: kept.map(tick => values[tick]) });
  };
  puppet.joints.forEach(({ turn = 0, x, y, scale = 1 }, i) => {
    const rest: Placed = { turn, x, y, scaleX: scale, scaleY: scale };
    for (const channel of boneChannels) {
      const field = channel === 'rotation' ? 'turn' : channel;
      add(
        i,
        channel,
        frames.map(frame => frame[i][field]),
        rest[field],
      );
    }
  });
  puppet.parts.forEach(({ name, alpha = 1, shown = 0 }, i) => {
    for (const [channel, rest] of [
      ['alpha', alpha],
      ['display', shown],
    ] as const) {
      const curve = name && motion.moves[`${name}.${channel}`];
      if (curve)
        add(
          i,
          channel,
          frames.map((_, tick) => curve(tick)),
          rest,
        );
    }
  });
  return { names: motion.names, duration: ticks, events: motion.events ?? [], tracks };
}

/** The free ends of all that sways, pulled towards their rest and never quite there. */
class Swaying {
  private readonly ends = new Map<Joint, { x: number; y: number; vx: number; vy: number }>();
  private readonly parents: number[];
  /** By joint, whether anything sways that hangs on it. */
  private readonly carries: boolean[];
  private readonly before: number[];
  private readonly poseAt: ReturnType<typeof poser>;
  /** By tick, with all at rest that sways: the turns of a loop share them. */
  private readonly poses: Placed[][] = [];

  constructor(
    private readonly puppet: Puppet,
    private readonly motion: Motion,
  ) {
    const { joints } = puppet;
    this.parents = joints.map(joint => joints.findIndex(each => each.name === joint.parent));
    this.carries = joints.map(() => false);
    joints.forEach((joint, i) => {
      if (joint.sway) for (let at = this.parents[i]; at >= 0; at = this.parents[at]) this.carries[at] = true;
    });
    this.before = joints.map(() => 0);
    this.poseAt = poser(puppet, motion);
    for (let i = 0; i < 90; i++) this.follow(0);
  }

  follow(tick: number): Placed[] {
    this.poses[tick] ??= [...this.poseAt(tick).values()];
    const world: Matrix[] = [];
    return this.puppet.joints.map((joint, i) => {
      let placed = this.poses[tick][i];
      const parent: Matrix = world[this.parents[i]] ?? [1, 0, 0, 1, 0, 0];
      if (joint.sway) {
        this.before[i] = this.turn(joint, placed, parent, tick, this.before[i]);
        placed = { ...placed, turn: this.before[i] };
      }
      if (this.carries[i]) world[i] = times(parent, local(placed));
      return placed;
    });
  }

  private turn(joint: Joint, placed: Placed, parent: Matrix, tick: number, before: number): number {
    const { length, speed, loss, hang = 0, wind = 0, free = [-Infinity, Infinity] } = joint.sway!;
    const [x, y] = apply(parent, placed.x, placed.y);
    const scale = Math.hypot(parent[0], parent[1]);
    const reach = length * scale;
    // Where it would hang, were it stiff, drawn towards straight down.
    const [restX, restY] = direction(parent, placed.turn);
    const gusts = this.motion.loops ? Math.max(1, Math.round(this.motion.ticks / 130)) / this.motion.ticks : 1 / 130;
    const breeze = Math.sin((tick * gusts + placed.x * 0.013 + length * 0.01) * Math.PI * 2) * wind * degree;
    const aimX = restX * (1 - hang) + Math.sin(breeze) - hang * (this.motion.headwind ?? 0);
    const aimY = restY * (1 - hang) + hang;
    const size = Math.hypot(aimX, aimY) || 1;
    const goal = { x: x + (aimX / size) * reach, y: y + (aimY / size) * reach };

    const end = this.ends.get(joint) ?? { ...goal, vx: 0, vy: 0 };
    const pull = (speed * Math.PI * 2) ** 2;
    const drag = 2 * loss * speed * Math.PI * 2;
    end.vx += (pull * (goal.x - end.x) - drag * end.vx) * second;
    end.vy += (pull * (goal.y - end.y) - drag * end.vy) * second;
    const nextX = end.x + end.vx * second;
    // It lies on the ground rather than go through it.
    const nextY = Math.min(end.y + end.vy * second, Math.max(this.puppet.ground ?? 0, y));
    // It keeps its length.
    const way = Math.hypot(nextX - x, nextY - y) || 1;
    const atX = x + ((nextX - x) / way) * reach;
    const atY = y + ((nextY - y) / way) * reach;
    end.vx = (atX - end.x) / second;
    end.vy = (atY - end.y) / second;
    end.x = atX;
    end.y = atY;
    this.ends.set(joint, end);

    const [localX, localY] = apply(invert([parent[0], parent[1], parent[2], parent[3], 0, 0]), atX - x, atY - y);
    const turn = Math.atan2(localY, localX) / degree - 90;
    const swung = turn + Math.round((placed.turn - turn) / 360) * 360 - placed.turn;
    const held = Math.max(free[0], Math.min(free[1], swung));
    if (held !== swung) {
      const [heldX, heldY] = direction(parent, placed.turn + held);
      end.x = x + heldX * reach;
      end.y = y + heldY * reach;
      end.vx = 0;
      end.vy = 0;
      return placed.turn + held;
    }
    return turn + Math.round((before - turn) / 360) * 360;
  }
}

/** Which way a link points that is turned within its parent. */
function direction(parent: Matrix, turn: number): [number, number] {
  const x = -Math.sin(turn * degree);
  const y = Math.cos(turn * degree);
  const dx = parent[0] * x + parent[2] * y;
  const dy = parent[1] * x + parent[3] * y;
  const size = Math.hypot(dx, dy) || 1;
  return [dx / size, dy / size];
}

/** What is left between the end of a loop and its start is spread over the turn. */
function close(puppet: Puppet, frames: Placed[][]): void {
  const last = frames.length - 1;
  puppet.joints.forEach((joint, i) => {
    if (!joint.sway) return;
    const gap = frames[0][i].turn - frames[last][i].turn;
    frames.forEach((frame, tick) => {
      frame[i].turn += (gap * tick) / last;
    });
  });
}

function changes(values: number[]): number[] {
  return [...values.keys()].filter(i => i === 0 || values[i] !== values[i - 1]);
}

/** The ticks whose values a straight line between the others does not give. */
function thin(values: number[], allowed: number): number[] {
  const keep = new Set([0]);
  const split = (from: number, to: number): void => {
    let worst = allowed;
    let at = -1;
    for (let i = from + 1; i < to; i++) {
      const off = Math.abs(values[i] - values[from] - ((values[to] - values[from]) * (i - from)) / (to - from));
      if (off > worst) {
        worst = off;
        at = i;
      }
    }
    if (at < 0) {
      keep.add(to);
      return;
    }
    split(from, at);
    split(at, to);
  };
  const last = values.length - 1;
  if (values.some(value => Math.abs(value - values[0]) > allowed)) split(0, last);
  return [...keep].sort((a, b) => a - b);
}
