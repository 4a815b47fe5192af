import { heroes, pets, skins } from '../../server/world';
import { items } from '../items/catalogue';
import { itemIcon } from '../items/icon';
import { rule } from '../rules';
import { headOf } from './people';

// The fragments of a hero show his face, and pets are shown like items.
const heads = new Set([...[...heroes, ...pets].map(({ body }) => body), ...skins.map(({ id }) => String(id))]);
rule(
  'com/equipment/{icon}.png',
  ({ icon }) => (heads.has(icon) ? headOf(icon) : itemIcon(icon)),
  () => [...Object.keys(items), ...heads],
);
