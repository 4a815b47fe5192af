import { Entries } from '../../src/engine/entries';
import type { Puppet } from './puppet';

/** The skeletons that features draw themselves, by their addresses below res/. */
export const statedSkeletons = new Entries<string, () => Puppet>();

/** States a skeleton of a feature's own, as in `skeleton('image/com/pond/frog.sk', () => new Actor().action(…).done())`. */
export function skeleton(address: string, draw: () => Puppet): void {
  statedSkeletons.enter(`res/${address}`, draw);
}

/** The same puppet, whose movements go by other names as well: `{ daiji: 'stand' }`. */
export function renamed(puppet: Puppet, names: Record<string, string>): Puppet {
  const motions = puppet.motions.map(motion => ({
    ...motion,
    names: [...motion.names, ...Object.keys(names).filter(name => motion.names.includes(names[name]))],
  }));
  return { ...puppet, motions };
}
