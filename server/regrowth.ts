import { now } from './clock';

/** How something comes back by itself, such as stamina: a piece every so many seconds, until there are so many. */
export interface Regrowth {
  every: number;
  most: number;
}

/** How many there are by now, and since when the next one has been growing. Bought ones may be more than grow by themselves. */
export function regrown(count: number, since: number, { every, most }: Regrowth): [count: number, since: number] {
  const grown = Math.floor((now() - since) / every);
  const all = Math.max(count, Math.min(count + grown, most));
  return [all, all < most ? since + grown * every : now()];
}

/** Seconds until the next one; 0 when there is no room for more. */
export const untilNext = (count: number, since: number, { every, most }: Regrowth): number =>
  count < most ? since + every - now() : 0;
