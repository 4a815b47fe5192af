import type { Puppet } from '../puppet';
import { blows } from './blows';
import { missiles } from './flying';
import { greatSkills } from './great';
import { lasting } from './lasting';

export { divineArms } from './arms';
export { divineWeapon } from './lasting';

/** The effects of battles, by name. */
export const battleEffects: Record<string, () => Puppet> = { ...blows, ...missiles, ...lasting, ...greatSkills };
