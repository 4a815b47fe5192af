import { type Curve, type Motion, through } from '../puppet';
import { moods, mouths } from './face';

export type Poses = Parameters<typeof through>;

export const [, shut, fierce, hurt] = moods.keys();
export const [, open, teeth] = mouths.keys();

export const ready = `eyes =${fierce}`;
export const shout = `eyes =${fierce} mouth =${open}`;
export const pain = `eyes =${hurt} mouth =${teeth}`;
export const calm = 'eyes =0 mouth =0';

/** `behind` in a pose is 1 from there on while the weapon goes behind the head. */
export function act(names: string[], poses: Poses, events: Motion['events'] = [], more: Record<string, Curve> = {}): Motion {
  const { behind, ...moves } = through(...poses);
  if (behind)
    for (const part of ['weapon', 'farHand']) {
      moves[`${part}.display`] = tick => (behind(tick) ? -1 : 0);
      moves[`${part}Behind.display`] = tick => (behind(tick) ? 0 : -1);
    }
  return { names, ticks: poses.at(-1)![0], events, moves: { ...moves, ...more } };
}
