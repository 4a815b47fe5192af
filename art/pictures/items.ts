/*
 * Chooses an equipment icon by its name: a head for heroes, pets and skins, divine arms for weapon
 * heads, and an item icon for the rest. Heads are tested first and win if a name is in both sets.
 */
import { heroes, pets, skins, weapons } from '../../server/world';
import { divineArms } from '../figure/battle';
import { items } from '../items/catalogue';
import { itemIcon } from '../items/icon';
import { at, glow, picture } from '../kit';
import { rule } from '../rules';
import { headOf } from './people';

// The fragments of a hero show his face, and pets are shown like items.
const heads = new Set([...[...heroes, ...pets].map(({ body }) => body), ...skins.map(({ id }) => String(id))]);
const arms = new Set(weapons.map(({ head }) => String(head)));
const armsIcon = (icon: string) =>
  picture(96, 96, () => {
    // The colour must be six hex digits, as 00 is appended for zero alpha.
    const { glow: colour, drawing } = divineArms(icon);
    return `<circle cx="48" cy="48" r="46" fill="${glow(colour, `${colour}00`, 0.5, 0.5)}" fill-opacity=".7"/>${at(36, 60, drawing, 0.5, 40)}`;
  });
rule(
  'com/equipment/{icon}.png',
  ({ icon }) => (heads.has(icon) ? headOf(icon) : arms.has(icon) ? armsIcon(icon) : itemIcon(icon)),
  () => [...Object.keys(items), ...heads, ...arms],
);
