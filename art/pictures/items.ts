import { items } from '../items/catalogue';
import { itemIcon } from '../items/icon';
import { rule } from '../rules';

rule(
  'com/equipment/{icon}.png',
  ({ icon }) => itemIcon(icon),
  () => Object.keys(items),
);
