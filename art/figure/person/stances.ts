import { type Curve, sum, wave } from '../puppet';

/** How somebody stands while nothing happens, added to how all stand: read like the poses of a movement. */
const stances = {
  /** A hand on the hip, the chin up. */
  proud: { 'free.x': 7, 'free.y': 4, 'torso.turn': -4, 'head.turn': -3, 'footN.x': -5, 'footF.x': 4 },
  /** Low and wide, about to leap. */
  crouched: { 'hips.y': 9, 'torso.turn': 9, 'head.turn': -7, 'footN.x': -11, 'footF.x': 10, 'free.x': -13, 'free.y': -4 },
  /** The weapon points ahead. */
  forward: {
    'weapon.turn': 34,
    'weapon.x': -2,
    'torso.turn': 4,
    'hips.x': 3,
    'footN.x': -8,
    'footF.x': 8,
    'free.x': -12,
    'free.y': -5,
  },
  /** Its point rests on the ground. */
  lowered: { 'weapon.turn': 112, 'weapon.y': 6, 'weapon.x': -4, 'torso.turn': -2, 'free.x': 4 },
  /** Like a tower: legs apart, shoulders back. */
  firm: { 'footN.x': -11, 'footF.x': 10, 'hips.y': 4, 'torso.turn': -3, 'free.x': -8, 'free.y': 3 },
  /** Bent by the years. */
  bent: { 'hips.y': 5, 'torso.turn': 13, 'head.turn': -8, 'free.x': 12, 'free.y': -4 },
  /** Not quite on the ground. */
  afloat: {
    'body.y': -15,
    'footN.turn': 26,
    'footF.turn': 30,
    'footF.x': -7,
    'footF.y': 4,
    'free.x': -15,
    'free.y': -7,
    'torso.turn': -3,
  },
  /** Up on the toes, and curious. */
  eager: { 'torso.turn': 5, 'head.turn': 5, 'free.x': -15, 'free.y': -9, 'footN.x': -4, 'weapon.y': -8 },
} satisfies Record<string, Record<string, number>>;
export type Stance = keyof typeof stances;

/** A loop that is gone through in this stance. */
export function standing(stance: Stance | undefined, ticks: number, moves: Record<string, Curve>): Record<string, Curve> {
  if (!stance) return moves;
  const own = Object.entries(stances[stance]).map(([channel, value]): [string, Curve] => [
    channel,
    channel in moves ? sum(moves[channel], () => value) : () => value,
  ]);
  const floats = stance === 'afloat' && {
    'body.y': wave(ticks, 5, 0.2, Math.round(ticks / 116), -15),
    'bone_Shadow.scaleX': wave(ticks, 0.05, 0.2, Math.round(ticks / 116), 0.82),
  };
  return { ...moves, ...Object.fromEntries(own), ...floats };
}
