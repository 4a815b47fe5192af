import { camps } from '../pictures/camps';
import { general } from './person/look';
import { person } from './person/person';
import type { Puppet } from './puppet';

/** The puppet behind a skeleton's address, like `res/spine/hero/205012.sk`. */
export function puppetFor(address: string): Puppet {
  const name = address.replace(/^res\/(spine|cg)\//, '').replace(/\.\w+$/, '');
  const id = name.replace(/^.*\//, '');
  return person(general(id, camps[id[0]]?.[1] ?? camps[1][1]));
}
