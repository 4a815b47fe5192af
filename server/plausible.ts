import type { Fields, FieldType } from '../src/net/schema/format';
import type { WholeSchema } from '../tools/net/schema';
import type { Values } from './wire';
import { heroes } from './world/heroes';

type Random = (from: number, to: number) => number;

const names = ['云长', '子龙', '孔明', '文远', '伯符', '公瑾', '仲谋', '奉先', '孟德', '玄德'];

/** What a number most likely means, by its name; the first rule that fits holds. */
const meanings: [RegExp, (random: Random, position: number) => number][] = [
  [/^(is|can|has)[A-Z]|red|dot|status$/i, random => random(0, 1)],
  [/time|stamp/i, random => Math.floor(Date.now() / 1000) + random(600, 86400)],
  [/star/i, random => random(1, 6)],
  [/rare|quality|color|camp/i, random => random(1, 5)],
  [/lv|level/i, random => random(1, 100)],
  [/rate$/i, random => random(100, 9900)],
  [/^key$/, (_, position) => position + 101],
  // Everywhere a hero's number is also that of a picture.
  [/icon|head$|^body$/i, (_, position) => heroes[position % heroes.length].id],
  [/^(index|pos|rank|id)$/i, (_, position) => position + 1],
  [/max$|^max/i, random => random(50, 100)],
  [/cnt|num|count/i, random => random(1, 50)],
];
/** Most items are plain ones: any of these would make them a piece of equipment, a rune and so on. */
const itemDetails = /^(equip|suipian|fuwen|gem|yupei|qilingItem)$/;
const widest: Record<string, number> = { i8: 3, i16: 300, i32: 9000, u32: 9000, f64: 900_000 };

/** Records that a feature makes up better, by their name. */
export const samples: { [record: string]: (position: number) => Values } = {};

/** Made-up values for a server message, the same at every call; the row's own sample goes first. */
export function plausible(schema: WholeSchema, name: string): Values {
  const [id, , fields, sample] = schema.server.get(name)!;
  const random = seeded(id);

  function all(members: Fields, depth: number, position: number): Values {
    return Object.fromEntries(Object.entries(members).map(([field, type]) => [field, one(field, type, depth, position)]));
  }
  function one(field: string, type: FieldType, depth: number, position: number): any {
    if (typeof type !== 'string' || type.endsWith('[]')) {
      // Records refer to one another in circles, so lists end at some depth.
      const length = depth > 1 || itemDetails.test(field) ? 0 : random(2, 6);
      return Array.from({ length }, (_, i) =>
        typeof type === 'string' ? one(field, type.slice(0, -2) as FieldType, depth + 1, i) : all(type[0], depth + 1, i),
      );
    }
    if (type === 'string') return text(field, random, position);
    if (!widest[type]) return samples[type]?.(position) ?? all(schema.records.get(type)!, depth + 1, position);
    const meaning = meanings.find(([pattern]) => pattern.test(field));
    const value = meaning ? meaning[1](random, position) : random(1, widest[type]);
    return type === 'i8' ? Math.min(value, 127) : type === 'i16' ? Math.min(value, 32767) : value;
  }

  return { ...all(fields, 0, 0), ...sample };
}

function text(field: string, random: Random, position: number): string {
  if (/name|title/i.test(field)) return names[random(0, names.length - 1)];
  if (/icon|body|head/i.test(field)) return String(heroes[position % heroes.length].id);
  return /desc|tip|content|msg/i.test(field) ? '大军已集结于城外，只待主公一声令下。' : '';
}

function seeded(seed: number): Random {
  return (from, to) => {
    seed = (seed * 48271) % 2147483647;
    return from + (seed % (to - from + 1));
  };
}
