import { heroes } from '../../server/world';
import { items } from '../items/catalogue';
import { itemIcon } from '../items/icon';
import { rule } from '../rules';
import { headOf } from './people';

const heads = new Set(heroes.map(({ body }) => body));

// The fragments of a hero show his face.
rule(
  'com/equipment/{icon}.png',
  ({ icon }) => (heads.has(icon) ? headOf(icon) : itemIcon(icon)),
  () => [...Object.keys(items), ...heads],
);
