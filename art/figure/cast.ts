import { camps } from '../pictures/camps';
import { beast } from './beast/beast';
import { beastLook } from './beast/look';
import { chooser, general, type Look } from './person/look';
import { person } from './person/person';
import type { Puppet } from './puppet';

const troops: Partial<Look>[] = [
  { weapon: 'bow', headgear: 'band', dress: 'fur' },
  { weapon: 'spear', headgear: 'pot', dress: 'lamellar' },
  { weapon: 'sabre', headgear: 'crest', dress: 'mirror' },
  { weapon: 'shield', headgear: 'pot', dress: 'lamellar' },
];

/** A soldier of a troop type, 1 to 4, in a camp's colour; all others are brigands. */
function soldier(id: string, troop: number): Look {
  const uniform = troops[troop - 1];
  const common: Partial<Look> = { woman: false, cape: false, girth: 1, beard: 'none', mark: 0.2 };
  if (uniform) return general(`troop ${troop}`, camps[troop][1], { ...common, ...uniform, eyes: chooser(id).next() });
  return general(id, '#6b5a3c', {
    ...common,
    headgear: 'turban',
    beard: 'wild',
    dress: 'plain',
    weapon: chooser(id).from(['sabre', 'axe', 'hammer'] as const),
  });
}

/** Everybody who wears no armour: in the streets, at the gates, in the fields. */
export function citizen(name: string): Look {
  const { from, chance } = chooser(`citizen ${name}`);
  const woman = /woman|nv|laopopo|niang|furen/i.test(name) || chance(0.4);
  const cloth = from(['#7f8f5a', '#b98a5c', '#6f8aa8', '#a8685a', '#8a7aa8', '#c9a45c', '#5f9a8a']);
  return general(name, cloth, {
    woman,
    dress: woman ? 'robe' : from(['plain', 'plain', 'robe'] as const),
    headgear: woman ? from(['bun', 'rings', 'tail'] as const) : from(['straw', 'pin', 'scarf', 'band', 'turban'] as const),
    weapon: 'none',
    cape: false,
    girth: woman ? 0.94 : from([0.96, 1, 1.12]),
    ...(/laopopo|lao/i.test(name) && { hair: '#d8d3ca' }),
  });
}

/** The one figure that an id stands for, wherever it is shown. */
export function figureOf(id: string): Puppet {
  // Five digits from 90000 on are animals, six digits from 900000 on are troops, the second digit being their type.
  if (/^9\d{4}$/.test(id)) return beast(beastLook(id));
  if (/^9\d{5}$/.test(id)) return person(soldier(id, Number(id[1])));
  // The player.
  if (/^80\d{4}$/.test(id))
    return person(
      general(id, '#b5302a', {
        woman: false,
        headgear: 'plumes',
        weapon: 'sword',
        dress: 'mirror',
        cape: true,
        beard: 'none',
        hair: '#2b1c16',
      }),
    );
  if (/^81\d{4}$/.test(id))
    return person(general(id, '#c9577e', { woman: true, headgear: 'phoenix', weapon: 'sword', dress: 'mirror', cape: true }));
  return person(general(id, camps[id[0]]?.[1] ?? camps[8][1]));
}
