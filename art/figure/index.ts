import {
  advisors,
  epochs,
  firstBody,
  heroes,
  legends,
  monsters,
  mounts,
  people,
  pets,
  skins,
  soldiers,
} from '../../server/world';
import { STATURE } from '../../src/ui/units/stature';
import { cityFigure, citySkeletons } from '../city/figures';
import { figureOf, namedFigure } from './cast';
import { effect, knownEffects } from './effects/catalogue';
import { enlarged } from './merge';
import { matrixOf, poseAt, still } from './posing';
import type { Puppet } from './puppet';
import { statedSkeletons } from './stated';

/** The puppet behind a skeleton's address, like `res/spine/hero/205012.sk`. */
export function puppetFor(address: string): Puppet {
  const stated = statedSkeletons.get(`${address.replace(/\.\w+$/, '')}.sk`);
  if (stated) return stated();
  const path = address.replace(/^res\/(spine|cg|image\/com)\//, '').replace(/\.\w+$/, '');
  if (path.startsWith('hero/')) return enlarged(figureOf(path.replace(/^.*\//, '')), STATURE);
  if (path.startsWith('panel/')) return figureOf(path.replace(/^.*\//, ''));
  return cityFigure(path) ?? namedFigure(path) ?? effect(path);
}

/** Who bears arms or an office in the game's own world, and its lords. */
export const worldBodies = (): string[] => {
  const lords = epochs.flatMap(({ man, woman }) => [man, woman]);
  return [
    ...new Set([
      firstBody,
      ...lords,
      ...[...heroes, ...legends, ...monsters, ...pets, ...soldiers, ...advisors].map(({ body }) => body),
      ...skins.map(({ id }) => String(id)),
    ]),
  ];
};

/** The skeletons of those who live in the game's own world, and the effects that are known by name. */
export function worldSkeletons(): string[] {
  return [
    ...worldBodies().map(body => `hero/${body}`),
    // As settlers, and as visitors on the streets.
    ...people.flatMap(({ figure }) => [`build/people/${figure}`, `npcBody/${figure}`]),
    ...mounts.map(({ body }) => `mount/${body}`),
    ...citySkeletons(),
    ...knownEffects(),
  ].map(path => `res/spine/${path}.sk`);
}

const bustJoints = /^(root|torso|head|.*Pad|tail|beard|cape|trunk)/;

/** Head and shoulders of the one whom an id stands for, some 100 high, the chin at (0, 0). */
export function bust(id: string): string {
  const puppet = figureOf(id);
  const has = (name: string) => puppet.joints.some(joint => joint.name === name);
  // A rider is shown without his horse.
  const own = has('head_0') ? '_0' : '';
  const picture = still(puppet, 'stand', 0, ({ joint }) => bustJoints.test(joint) && joint.endsWith(own));
  const isAnimal = has('trunk') && !own;
  const [size, , , , x, y] = isAnimal ? [1.6, 0, 0, 0, 90, -110] : matrixOf(puppet, poseAt(puppet, null, 0), `head${own}`);
  return `<g transform="scale(${1 / size}) translate(${-x} ${-y})">${picture}</g>`;
}

/** The whole figure on the point (0, 0), some 310 high, at one moment of a movement. */
export const portrait = (id: string, motion = 'stand', tick = 0) => still(figureOf(id), motion, tick);
