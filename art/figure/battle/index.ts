import { STATURE } from '../../../src/ui/units/stature';
import { enlarged } from '../merge';
import type { Puppet } from '../puppet';
import { blows } from './blows';
import { missiles } from './flying';
import { greatSkills } from './great';
import { lasting } from './lasting';

export { divineArms } from './arms';
export { divineWeapon } from './lasting';

type Effects = Record<string, () => Puppet>;

const larger = (effects: Effects, times: number, y = 0): Effects =>
  Object.fromEntries(Object.entries(effects).map(([name, make]) => [name, () => enlarged(make(), times, y)]));

/** A blow is seen before the one it strikes: it reaches beyond him, with its middle at his chest. */
const FORCE = 1.5;
const CHEST = 150;

/** The effects of battles, by name. */
export const battleEffects: Effects = {
  ...larger(blows, FORCE, CHEST * (FORCE - STATURE)),
  ...larger(missiles, STATURE),
  ...larger(lasting, STATURE),
  ...greatSkills,
};
