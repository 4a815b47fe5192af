import { camps } from '../pictures/camps';
import { effect } from './effects/catalogue';
import { general } from './person/look';
import { person } from './person/person';
import type { Puppet } from './puppet';

/** The puppet behind a skeleton's address, like `res/spine/hero/205012.sk`. */
export function puppetFor(address: string): Puppet {
  const path = address.replace(/^res\/(spine|cg)\//, '').replace(/\.\w+$/, '');
  const id = path.replace(/^.*\//, '');
  if (path.startsWith('hero/')) return person(general(id, camps[id[0]]?.[1] ?? camps[1][1]));
  return effect(path);
}
