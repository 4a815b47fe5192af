import { type Art, at, pick, picture, random } from '../kit';
import { items } from './catalogue';
import * as o from './objects';

const kinds = [
  o.pouch,
  o.scroll,
  o.book,
  o.crystal,
  o.gem,
  o.flask,
  o.rune,
  o.medal,
  o.gift,
  o.tablet,
  o.roll,
  o.pearl,
  o.ticket,
  o.shard,
];
const tones = [
  o.tones.jade,
  o.tones.blue,
  o.tones.purple,
  o.tones.orange,
  o.tones.red,
  o.tones.gold,
  o.tones.pink,
  o.tones.copper,
];

/** What lies in a cell, on a clear ground: an item, an equipment, a currency. Unknown numbers get a thing of their own as well. */
export function itemIcon(id: string, size = 96): Art {
  return picture(size, size, () => {
    const draw = items[Number(id)]?.[1] ?? (() => pick(kinds, `kind ${id}`)(tones[Math.floor(random(id)() * tones.length)]));
    return at(size * 0.03, size * 0.02, draw(), (size * 0.94) / 100);
  });
}
