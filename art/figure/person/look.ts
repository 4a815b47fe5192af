import { C, darker, lighter, mix, random } from '../../kit';
import type { Burden } from './burdens';
import type { Friend } from './friends';
import type { hair } from './hair';
import type { Shield } from './shields';
import type { Stance } from './stances';

const headgears = {
  man: ['crest', 'wings', 'horns', 'plumes', 'pin', 'cap', 'scarf', 'crown', 'band'],
  woman: ['bun', 'rings', 'tail', 'phoenix', 'tiara'],
} as const;
type Headgear = (typeof headgears)['man' | 'woman'][number] | 'turban' | 'pot' | 'straw' | 'bald' | keyof typeof hair;

export const weapons = ['spear', 'glaive', 'halberd', 'snake', 'sword', 'sabre', 'axe', 'hammer', 'bow', 'fan', 'staff'] as const;
export type Weapon =
  | (typeof weapons)[number]
  | ('shield' | 'maul' | 'none')
  | ('trident' | 'scythe' | 'spade' | 'broom' | 'greatsword' | 'brush' | 'whisk' | 'flute' | 'lantern' | 'star' | 'wolfstaff');

type Beard = 'none' | 'moustache' | 'goatee' | 'full' | 'long' | 'wild' | 'walrus' | 'fork' | 'braid' | 'huge';
export type Face = 'round' | 'square' | 'pointed' | 'broad' | 'long' | 'chubby' | 'gaunt';
/** How somebody looks at the world when nothing happens. */
type Temper = 'smile' | 'grin' | 'stern' | 'sly' | 'serene' | 'wide' | 'weary';
export type Mark =
  | ('blossom' | 'scar' | 'paint' | 'wrinkles' | 'freckles' | 'stubble' | 'mask' | 'runes' | 'third' | 'tears')
  | ('patch' | 'glasses' | 'veil' | 'half' | 'fangs' | 'nose' | 'smoke');
type Dress = 'mirror' | 'lamellar' | 'robe' | 'fur' | 'plain' | 'bare';

/** All that tells one person from another. */
export interface Look {
  woman: boolean;
  skin: string;
  hair: string;
  /** Main cloth, second cloth, metal, dark metal, trim, and the one bright colour. */
  cloth: string;
  under: string;
  plate: string;
  plate2: string;
  trim: string;
  accent: string;
  dress: Dress;
  headgear: Headgear;
  weapon: Weapon;
  beard: Beard;
  /** 0 to 1 each. */
  jaw: number;
  eyes: number;
  brows: number;
  mark: number;
  cape: boolean;
  /** Breadth of the body: 1 is usual. */
  girth: number;
  /** Of the whole, and of the head: 1 is usual. Children have large ones. */
  height?: number;
  skull?: number;
  face?: Face;
  temper?: Temper;
  /** In place of the marks that follow from `mark`. */
  marks?: readonly Mark[];
  /** Eyes of one colour, as no human has them. */
  gaze?: string;
  stance?: Stance;
  burden?: Burden;
  /** Besides that of a shieldman. */
  shield?: Shield;
  friend?: Friend;
}

const skins = ['#f6d0aa', '#f3c9a0', '#f0bf96', '#e6ae84', '#d99a70'];
const hairs = ['#2b1c16', '#2b1c16', '#1f1a20', '#4a2f1e'];
const plates = [
  ['#98a2ae', '#5f6975'],
  ['#c9a45c', '#8a6a32'],
  ['#dfe6ec', '#a9b6c2'],
  ['#646b78', '#3c424d'],
  ['#b97c54', '#7a4b30'],
];

export const chooser = (seed: string) => {
  const next = random(seed);
  return {
    next,
    from: <T>(list: readonly T[]): T => list[Math.floor(next() * list.length)],
    chance: (share: number) => next() < share,
  };
};

/** A general: the same seed is always the same person, dressed in the colour of the camp. */
export function general(seed: string, camp: string, given: Partial<Look> = {}): Look {
  const { next, from, chance } = chooser(`person ${seed}`);
  const woman = given.woman ?? chance(0.3);
  const old = !woman && chance(0.16);
  const cloth = mix(camp, from([C.ink, '#ffffff', C.red, C.gold, '#2a3a6a']), next() * 0.28);
  const [plate, plate2] = from(plates);
  const weapon = from(weapons);
  const scholar = weapon === 'fan' || weapon === 'staff';
  const headgear = woman ? from(headgears.woman) : scholar ? from(['cap', 'scarf', 'pin'] as const) : from(headgears.man);
  return {
    woman,
    skin: from(skins),
    hair: old ? from(['#d8d3ca', '#9b958c']) : from(hairs),
    cloth: scholar ? lighter(cloth, 0.35) : cloth,
    under: darker(mix(cloth, from([C.red2, '#23305a', '#3b2317', C.jade2]), 0.45), 0.25),
    plate,
    plate2,
    trim: from([C.gold, C.gold, '#f1dca0', '#dfe6ec']),
    accent: from([C.red, C.gold, '#4a7fb0', '#b073dc', '#5fb98a', '#e88a3c']),
    dress: scholar
      ? 'robe'
      : woman
        ? from(['mirror', 'lamellar', 'robe'] as const)
        : from(['mirror', 'lamellar', 'fur'] as const),
    headgear,
    weapon,
    beard: woman
      ? 'none'
      : old
        ? from(['long', 'goatee', 'long'] as const)
        : from(['none', 'none', 'moustache', 'goatee', 'full', 'long', 'wild'] as const),
    jaw: next(),
    eyes: next(),
    brows: next(),
    mark: next(),
    cape: chance(scholar ? 0.35 : 0.75),
    girth: woman ? 0.94 : 0.96 + next() * 0.16,
    ...given,
  };
}
