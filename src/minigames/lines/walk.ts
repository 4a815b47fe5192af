import type { Place } from './levels';

/** Px in a second. */
const PACE = 200;
/** Figures that come nearer to one another run into each other. */
const colliderDistance = 80;

export interface Walker {
  x: number;
  y: number;
  path: readonly Place[];
  hasArrived: boolean;
}

/** Where they are after so many ms. Tells whether two have met on the way; who has arrived is in nobody's. */
export function walk(walkers: readonly Walker[], ms: number): boolean {
  for (const walker of walkers) {
    let rest = (ms * PACE) / 1000;
    let [x, y] = walker.path[0];
    walker.hasArrived = walker.path.every(([toX, toY]) => {
      const way = Math.hypot(toX - x, toY - y);
      const share = way > rest ? rest / way : 1;
      x += (toX - x) * share;
      y += (toY - y) * share;
      rest -= way;
      return share === 1;
    });
    walker.x = x;
    walker.y = y;
  }
  const under = walkers.filter(walker => !walker.hasArrived);
  return under.some((one, i) => under.slice(i + 1).some(({ x, y }) => Math.hypot(one.x - x, one.y - y) < colliderDistance));
}
