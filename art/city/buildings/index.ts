import type { Puppet } from '../../figure/puppet';
import { kinds } from './kinds';
import { type Site, sitePuppet, siteStill } from './life';

/** A body number is stage * 100 + kind. Unknown bodies are one of the kinds as well. */
function siteOf(body: string): Site {
  const number = Number(body) || [...body].reduce((sum, char) => sum + char.charCodeAt(0), 0);
  const stage = Math.min(Math.max(Math.floor(number / 100) % 10, 1), 4);
  return kinds[((number % 100) + kinds.length - 1) % kinds.length](stage);
}

/** A building of the city, standing on (0, 0) and some 200 units wide. */
export const building = (body: string): string => siteStill(siteOf(body));

/** The same, with everything on it that moves. */
export const livingBuilding = (body: string): Puppet => sitePuppet(siteOf(body));
