/*
 * Turns a seed into the look of an animal: beastLook draws a species, one of its coats and the
 * remaining details from one chooser, then lays the caller's choices on top. The draws follow one
 * another in a sequence, so adding, removing or reordering them, or the entries of the lists, can
 * change the animal that a known seed yields.
 */
import { C, mix } from '../../kit';
import { chooser } from '../person/look';

export const species = [
  'tiger',
  'wolf',
  'lion',
  'bear',
  'ox',
  'boar',
  'deer',
  'qilin',
  'horse',
  'panda',
  'fox',
  'elephant',
  'turtle',
] as const;
export type Species = (typeof species)[number];

export interface BeastLook {
  species: Species;
  fur: string;
  belly: string;
  dark: string;
  accent: string;
  trim: string;
  /** A cloth with a saddle, an armour, or nothing. */
  gear: 'saddle' | 'armour' | 'none';
  size: number;
}

/**
 * Each coat is read by position as fur, belly, dark. A species needs at least one, because
 * beastLook destructures the coat it draws.
 */
const coats: Record<Species, [fur: string, belly: string, dark: string][]> = {
  tiger: [
    ['#f0a13c', '#fff1d6', '#3a2416'],
    ['#eef0f2', '#ffffff', '#3b4450'],
    ['#5b83c4', '#dfeaff', '#22345c'],
  ],
  wolf: [
    ['#8e99a6', '#e6eaee', '#4a525e'],
    ['#4a4f5c', '#a9afbb', '#262a33'],
    ['#c9773f', '#fbe6cc', '#6e3a1c'],
  ],
  lion: [
    ['#e8b65c', '#fdeccb', '#a0532a'],
    ['#f0e3c4', '#ffffff', '#c23a2e'],
    ['#7a86c8', '#dfe4ff', '#3a3f7a'],
  ],
  bear: [
    ['#8a5a3a', '#d9b48c', '#4a2c1a'],
    ['#5a5f6c', '#b0b6c2', '#2e323c'],
  ],
  ox: [
    ['#7a4b30', '#d9b48c', '#3b2317'],
    ['#4f6a8a', '#c3d3e2', '#263850'],
  ],
  boar: [
    ['#6e5a4a', '#b59c86', '#3a2c22'],
    ['#9c4a3a', '#e6b09a', '#4f1f18'],
  ],
  deer: [
    ['#c98a4e', '#fbe9cf', '#7a4b24'],
    ['#9fc9b0', '#f0fbf2', '#47795c'],
  ],
  qilin: [
    ['#4fb08a', '#f3e2a8', '#1f5a48'],
    ['#d9553f', '#ffe0a0', '#7c1d1a'],
    ['#6a86d9', '#e6ecff', '#2a3a7a'],
  ],
  horse: [
    ['#8a4f2e', '#c98a5c', '#3b1f12'],
    ['#f2efe8', '#ffffff', '#b0a89a'],
    ['#3a3638', '#6a6468', '#17130f'],
    ['#c23a2e', '#e88a72', '#5a1410'],
  ],
  panda: [['#fbf8f0', '#ffffff', '#2a2628']],
  fox: [
    ['#ee8a3c', '#fff4e0', '#7a3a18'],
    ['#f3f1f6', '#ffffff', '#b08ad0'],
  ],
  elephant: [
    ['#9aa6b8', '#cfd8e2', '#5a6678'],
    ['#f0ece2', '#ffffff', '#b8ad98'],
  ],
  turtle: [
    ['#5f9a6a', '#e2d9a0', '#2c5a3c'],
    ['#4a7f9a', '#dfe6c0', '#22465a'],
  ],
};

/** The same seed is always the same animal. */
export function beastLook(seed: string, given: Partial<BeastLook> = {}): BeastLook {
  const { from, next } = chooser(`beast ${seed}`);
  // A given species skips this draw, so the later ones shift: the same seed can then get another
  // coat or accent than it would without it.
  const kind = given.species ?? from(species);
  const [fur, belly, dark] = from(coats[kind]);
  // 'armour' is listed twice to make it likelier than 'none', and 'saddle' comes only from given.
  // As given is spread last it wins outright: a given fur is not lightened, and a given gear still
  // uses up its draw.
  return {
    species: kind,
    fur: mix(fur, '#ffffff', next() * 0.08),
    belly,
    dark,
    accent: from([C.red, C.gold, '#4a7fb0', '#b073dc', '#5fb98a']),
    trim: C.gold,
    gear: from(['armour', 'armour', 'none'] as const),
    size: 1,
    ...given,
  };
}
