/*
 * Names the drawings of eyes and mouth by their index and builds motions from poses.
 */
import { type Curve, type Motion, through } from '../puppet';
import { moods, mouths } from './face';

export type Poses = Parameters<typeof through>;

export const [, shut, fierce, hurt] = moods.keys();
export const [, open, teeth] = mouths.keys();

export const ready = `eyes =${fierce}`;
export const shout = `eyes =${fierce} mouth =${open}`;
export const pain = `eyes =${hurt} mouth =${teeth}`;
export const calm = 'eyes =0 mouth =0';

/** A blow may only ask for a reaction that has an event. */
export const hurts: Motion['events'] = [['Hurt', 0]];

/**
 * The last pose sets the length, so there must be at least one. Curves in `more` replace those of
 * the same channel.
 */
export function act(names: string[], poses: Poses, events: Motion['events'] = [], more: Record<string, Curve> = {}): Motion {
  return { names, ticks: poses.at(-1)![0], events, moves: { ...through(...poses), ...more } };
}
