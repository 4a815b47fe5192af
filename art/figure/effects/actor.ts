import type { Curve, Joint, Motion, Part, Puppet } from '../puppet';

export interface Show {
  draw: () => string;
  /** Added as light unless it is something solid. */
  solid?: boolean;
  tint?: string;
  x?: number;
  y?: number;
  turn?: number;
  /** By `x`, `y`, `turn`, `scaleX`, `scaleY`, `scale` for both, and `alpha`; see `Motion`. */
  moves?: Record<string, Curve>;
  /** Another sprite that carries it. */
  on?: string;
}

/** Builds the puppet of an effect action by action. What belongs to one action is not seen in the others. */
export class Actor {
  private readonly joints: Joint[] = [];
  private readonly parts: Part[] = [];
  private readonly motions: Motion[] = [];

  constructor(private readonly density = 1) {}

  action(names: string[], ticks: number, cast: Show[], { once = false, events = [] as Motion['events'] } = {}): this {
    const moves: Record<string, Curve> = {};
    for (const { draw, solid = false, tint, x = 0, y = 0, turn = 0, on = null, moves: own = {} } of cast) {
      const name = `s${this.joints.length}`;
      this.joints.push({ name, parent: on, x, y, turn });
      this.parts.push({ joint: name, name, draw: [draw], alpha: 0, glow: !solid, tint });
      moves[`${name}.alpha`] = () => 1;
      for (const [channel, curve] of Object.entries(own))
        for (const each of channel === 'scale' ? ['scaleX', 'scaleY'] : [channel]) moves[`${name}.${each}`] = curve;
    }
    this.motions.push({ names, ticks, loops: !once, events, moves });
    return this;
  }

  done(): Puppet {
    return { density: this.density, blend: 0, joints: this.joints, parts: this.parts, limbs: [], motions: this.motions };
  }
}

/** Callers ask for the one movement of an effect by many names. */
export const anyAction = [
  ...['animation', 'idle', 'animation1', 'animation2', 'animation3', 'animation4', 'animation5', 'animation6', 'animation7'],
  ...['enter', 'open', 'stand', 'dianji', 'attack1', 'run', 'move', 'daiji', 'baoza', 'yanse_1'],
];
