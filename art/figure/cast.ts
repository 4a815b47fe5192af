/*
 * Turns ids and picture paths into puppets of people, beasts, riders and crowds. `figureOf` looks
 * for an id in the lists of the world first, then goes by the pattern of its digits, and ends with
 * a general, so it has an answer for unknown ids too. `namedFigure` judges by folder and name,
 * hands many numbers on to `figureOf`, and may answer null. Both depend on the order of their
 * tests. Looks are built from partial ones spread over each other, where the later one wins.
 */
import { confidants, firstBody, heroes, legends, monsters, mounts, people, pets, skins } from '../../server/world';
import { C, darker, lighter, mix } from '../kit';
import { camps } from '../pictures/camps';
import { beast } from './beast/beast';
import { beastLook, type Species } from './beast/look';
import { wall } from './effects/props';
import { looks } from './heroes';
import { legendLooks } from './legends';
import { together } from './merge';
import { chooser, general, type Look, type Weapon } from './person/look';
import { person } from './person/person';
import type { Puppet } from './puppet';

/** The one figure that an id stands for, wherever it is shown. */
export function figureOf(id: string): Puppet {
  const hero = heroes.find(({ body }) => body === id);
  if (hero) return person(general(id, camps[hero.camp][1], armed(hero)));
  // Confidants are numbered from 1, so '7' reads entry 6. '0', or a number past the end of the
  // list, gives undefined and goes on to the tests below.
  const confidant = /^\d\d?$/.test(id) && confidants[Number(id) - 1];
  if (confidant) return person(scholar(id, confidant[6] === '女', camps[confidant[1]][1]));
  const skin = skins.find(skin => String(skin.id) === id);
  // The general is made under the hero's own body id, not the skin's. The hero's weapon comes
  // first, then the clothes of the skin, and what `looks` holds for the skin beats both.
  if (skin)
    return person(general(skin.hero.body, skin.colour, { ...armed(skin.hero), ...festive(skin.colour), ...looks[skin.id] }));
  const legend = legends.find(({ body }) => body === id);
  if (legend) return person(general(id, C.gold, { woman: legend.sex === '女', ...legendLooks[legend.id] }));
  // Obstacles on a map.
  if (/^2\d{4}$/.test(id)) return wall();
  if (/^9\d{4}$/.test(id)) {
    const wild = monsters.find(({ body }) => body === id)?.species as Species | undefined;
    // A body that is in both lists counts as a pet and wears armour. If it is in neither,
    // `beastLook` gets undefined and has just the id to go by.
    const tame = pets.find(({ body }) => body === id)?.species as Species | undefined;
    return beast(beastLook(id, tame ? { species: tame, gear: 'armour' } : wild && { species: wild, gear: 'none' }));
  }
  // Two spellings of type and level: '920011' is type 2 at level 11, '390006' is type 3 at level
  // 6. This must stand before the brigands, whose pattern takes any six digits that begin with 9.
  const troop = /^9([1-4])00(\d\d)$/.exec(id) ?? /^([1-4])900(\d\d)$/.exec(id);
  if (troop) return soldier(Number(troop[1]), Number(troop[2]));
  if (/^9\d{5}$/.test(id)) return person(brigand(id));
  if (/^400[01]\d\d$/.test(id)) return person(scholar(id, chooser(id).chance(0.2)));
  // The player: before he has said who he is, nobody can tell.
  if (id === firstBody) return person(general(id, '#5f7f8f', wanderer));
  if (/^80\d{4}$/.test(id)) return person(general(id, '#b5302a', { ...lord, woman: false, headgear: 'plumes' }));
  if (/^81\d{4}$/.test(id)) return person(general(id, '#c9577e', { ...lord, woman: true, headgear: 'phoenix' }));
  // The first character of the id picks the camp for the colour; where there is no such camp, camp
  // 8 stands in.
  return person(general(id, camps[id[0]]?.[1] ?? camps[8][1]));
}

/** Who is meant by a name in one of the folders of the streets and halls; null where it is nobody. */
export function namedFigure(path: string): Puppet | null {
  // Splits at the last slash: 'build/people/x' gives 'build/people' and 'x', and a bare name gets
  // an empty folder. The path must not be empty or end in a slash, for then nothing matches and
  // this line throws.
  const [, folder = '', name] = /^(?:(.*)\/)?([^/]+)$/.exec(path)!;
  const animal = /xiongmao|wawa|xiong\d|xingxing\d/.test(name) && !folder.endsWith('effect');
  if (animal) return beast(beastLook(name, { species: /\d/.test(name) ? 'bear' : 'panda', gear: 'none' }));
  if (folder === 'mount') {
    const coat = mounts.find(({ body }) => body === name)?.coat;
    const own = coat && { fur: coat, belly: lighter(coat, 0.35), dark: darker(coat, 0.5) };
    // Names that end in 'ma' or 'mache' are horses. Without a coat in the list, `own` is undefined
    // and spreads to nothing.
    return beast(beastLook(name, { gear: 'saddle', ...(/ma(che)?$/.test(name) && { species: 'horse' }), ...own }));
  }
  if (/renqun|qianxi$/.test(name)) return crowd(name);
  // She receives the heroes who are recruited.
  if (path === 'drawCard/104013') return person(general(name, '#c9577e', { woman: true, headgear: 'phoenix', weapon: 'fan' }));
  // Has to follow the test for 'drawCard/104013', which this pattern would take as well.
  if (/^[1-8]\d{5}$/.test(name)) return figureOf(name);
  if (/^(npcBody|buildBody|build\/(people|addPeople))$/.test(folder) || path === 'build/ji') return person(citizen(name));
  // Stands before the folders of confidants and consultants, since effects lie among them:
  // 'consultant/guwen-xsdc' has to give null and not a scholar.
  if (/guang|xsdc|texiao/.test(name)) return null;
  if (folder === 'confidant') return figureOf(name);
  if (folder === 'consultant' || name === 'xuezhe') return person(scholar(name, false));
  if (/xiake/.test(name)) return person(general(name, '#6f8aa8', { woman: false, headgear: 'straw', weapon: 'sword' }));
  if (/archer|shejian/i.test(name)) return person(general(name, '#43934f', { weapon: 'bow' }));
  return null;
}

const arms: readonly (readonly Weapon[])[] = [
  ['bow'],
  ['spear', 'halberd', 'snake'],
  ['glaive', 'sabre', 'spear'],
  ['shield', 'hammer', 'axe', 'shield'],
];

/** A hero bears what his troop type does, but those who heal or conjure, and has a look of his own. */
function armed({ id, sex, army, skill }: (typeof heroes)[number]): Partial<Look> {
  const isSage = [103, 105, 109, 119, 120].includes(skill);
  // With one of these skills he gets a fan or staff, except in army 4, which keeps its own arms.
  // Armies count from 1, hence the - 1.
  const weapon = chooser(`arms ${id}`).from(isSage && army !== 4 ? (['fan', 'staff'] as const) : arms[army - 1]);
  return { woman: sex === '女', weapon, marks: [], cape: false, ...looks[id] };
}

/** Other clothes, of silk and gilded plates, in one colour; the person stays who he is. */
const festive = (colour: string): Partial<Look> => ({
  cloth: colour,
  under: darker(colour, 0.5),
  accent: lighter(colour, 0.45),
  trim: C.gold,
  cape: true,
  plate: lighter(mix(colour, C.gold, 0.5), 0.3),
  plate2: mix(colour, C.gold2, 0.6),
});

const lord: Partial<Look> = { weapon: 'sword', dress: 'mirror', cape: true, beard: 'none', hair: '#2b1c16' };

const wanderer: Partial<Look> = {
  ...lord,
  woman: false,
  headgear: 'straw',
  marks: ['veil'],
  dress: 'plain',
  accent: '#8c3a30',
  girth: 1,
};

const troops: Partial<Look>[] = [
  { weapon: 'bow', headgear: 'band' },
  { weapon: 'spear', headgear: 'pot' },
  { weapon: 'spear', headgear: 'crest' },
  { weapon: 'shield', headgear: 'pot' },
];

/** A soldier of a troop type, 1 to 4: the higher his level, the better his gear. */
function soldier(type: number, level: number): Puppet {
  const colour = camps[type][1];
  // Three layers: the common look, that of the type, that of the level. For type 3, level 4 has a
  // turban and plain dress; level 5 a crest, lamellar and gold trim; level 9 wings, mirror, cape
  // and gilded plates. The name holds the type without the level, so a soldier is made under the
  // same name at each level.
  const look = general(`troop ${type}`, colour, {
    woman: false,
    girth: 1,
    beard: 'none',
    hair: '#2b1c16',
    accent: C.red,
    trim: level > 4 ? C.gold : '#cdb692',
    cloth: colour,
    cape: level > 8,
    mark: level > 10 ? 0.9 : 0.2,
    ...troops[type - 1],
    ...(level < 5 ? { dress: 'plain', headgear: 'turban' } : { dress: level < 9 ? 'lamellar' : 'mirror' }),
    ...(level > 8 && { headgear: type === 3 ? 'wings' : 'crest', plate: '#c9a45c', plate2: '#8a6a32' }),
  });
  if (type !== 3) return person(look);
  // The horse does the running, and hides a leg.
  const sitting = /^(run|hit3|dead|jump|enter)/;
  return together(beast(beastLook('troop', { species: 'horse', gear: 'saddle', accent: colour })), {
    puppet: astride(person(look)),
    x: -4,
    y: 24,
    scale: 0.56,
    on: 'trunk',
    // The rider stands still while the horse runs, leaps, enters, falls or takes `hit3`; for other
    // motions he uses the one of the same name. The first name of a motion decides.
    motion: ([name]) => (sitting.test(name) ? 'stand' : name),
    without: joint => /^(bone_Shadow|thighF|footF)$/.test(joint),
  });
}

/** One leg to each side, and never out of the saddle: the horse does the leaping as well. */
function astride(rider: Puppet): Puppet {
  const forward: Record<string, number> = { thighN: 12, footN: 22 };
  // Returns a copy and leaves `rider` as it was. Joints that `forward` doesn't list stay where
  // they are, and channels that begin with 'body.' are dropped, so the trunk of the horse alone
  // carries him.
  return {
    ...rider,
    joints: rider.joints.map(joint => ({ ...joint, x: joint.x + (forward[joint.name] ?? 0) })),
    motions: rider.motions.map(motion => ({
      ...motion,
      moves: Object.fromEntries(Object.entries(motion.moves).filter(([channel]) => !channel.startsWith('body.'))),
    })),
  };
}

function brigand(id: string): Look {
  const { from, next } = chooser(id);
  // The list of monsters decides, and otherwise chance: 0.7 gives 1 + floor(2.8) = 3, which is the
  // sabre below.
  const army = monsters.find(({ body }) => body === id)?.army ?? 1 + Math.floor(next() * 4);
  return general(id, from(['#6b5a3c', '#5a4a52', '#7a4a36', '#4f5a44']), {
    woman: false,
    cape: false,
    dress: from(['plain', 'bare', 'fur']),
    weapon: (['bow', 'axe', 'sabre', 'hammer'] as const)[army - 1],
    headgear: from(['turban', 'kerchief', 'ox', 'comb', 'furcap', 'skull']),
    beard: from(['wild', 'full', 'walrus', 'braid']),
    face: from(['broad', 'square', 'chubby', 'gaunt']),
    temper: from(['stern', 'grin', 'sly']),
    girth: 1 + next() * 0.28,
    marks: from([['patch'], ['scar'], ['nose'], ['paint'], ['stubble']] as const),
  });
}

const scholar = (name: string, woman: boolean, cloth = woman ? '#c9577e' : '#4a7f7a'): Look =>
  general(name, cloth, {
    woman,
    dress: 'robe',
    cape: false,
    weapon: woman ? 'none' : chooser(name).from(['fan', 'none'] as const),
    headgear: woman
      ? chooser(name).from(['phoenix', 'tiara', 'rings', 'bun'] as const)
      : chooser(name).from(['scarf', 'cap'] as const),
  });

/** What shows somebody's trade. */
const trades: [pattern: RegExp, look: Partial<Look>][] = [
  [/farmer|refugee|salt|solitary/, { headgear: 'straw', dress: 'plain', burden: 'basket' }],
  [/peddler|fisher|tea/, { dress: 'plain', burden: 'pole' }],
  [/mulberry|laopopo/, { burden: 'basket' }],
  [/axeman/, { weapon: 'axe', headgear: 'turban', dress: 'plain' }],
  [/mason|miner|smith|armourer|craftsman/, { weapon: 'maul', headgear: 'band', dress: 'plain' }],
  [/escort|trainer/, { weapon: 'sabre', headgear: 'band', dress: 'plain' }],
  [/duellist/, { weapon: 'sword', headgear: 'straw', dress: 'robe' }],
  [/bowyer/, { weapon: 'bow', headgear: 'band', dress: 'plain' }],
  [/clerk|Clerk|Keeper|master$|physician|Doctor|stargazer|sage/, { headgear: 'cap', dress: 'robe' }],
  [/merchant|tycoon|foreigner/, { headgear: 'scarf', dress: 'robe', girth: 1.16 }],
];

/** Everybody who wears no armour: in the streets, at the gates, in the fields. */
function citizen(name: string): Look {
  const { from, chance } = chooser(`citizen ${name}`);
  const settler = people.find(({ figure }) => figure === name);
  // The sex of a listed settler is final. Of the others, 'laopopo' is always a woman, and the rest
  // are with a chance of 0.4.
  const woman = settler ? settler.sex === '女' : /laopopo/.test(name) || chance(0.4);
  const cloth = from(['#7f8f5a', '#b98a5c', '#6f8aa8', '#a8685a', '#8a7aa8', '#c9a45c', '#5f9a8a']);
  // The first trade that matches is used, and it overrides what was drawn. The layer for women
  // comes last and replaces dress and headgear, but leaves weapon, burden and girth: a woman who
  // is a mason keeps the maul and loses the band.
  return general(name, cloth, {
    woman,
    weapon: 'none',
    cape: false,
    girth: woman ? 0.94 : from([0.96, 1, 1.12]),
    dress: from(['plain', 'plain', 'robe'] as const),
    headgear: from(['straw', 'pin', 'scarf', 'band', 'turban'] as const),
    ...(/laopopo|solitary/.test(name) && { hair: '#d8d3ca' }),
    ...trades.find(([pattern]) => pattern.test(name))?.[1],
    ...(woman && { dress: 'robe', headgear: name === 'nobleWoman' ? 'phoenix' : from(['bun', 'rings', 'tail'] as const) }),
  });
}

/** Several people who watch and talk. */
function crowd(name: string): Puppet {
  // The number becomes part of the name, so the four are made from four different names.
  const one = (i: number) => person(citizen(`${name}${i}`));
  return {
    ...together(one(0), { puppet: one(1), x: -120, y: 24 }, { puppet: one(2), x: 118, y: 30 }, { puppet: one(3), x: 34, y: 56 }),
    ground: 60,
  };
}
