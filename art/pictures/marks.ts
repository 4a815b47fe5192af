/*
 * Draws marks of rank and reward, from ranking places and guild banners to chests, event icons and
 * league tiers. The rules mostly read a number or id from the file name and turn it into an index
 * into small tables. Some paths count from 1 and others from 0, so the shift is made where the
 * table is read or the chest is called. Tables that belong together, such as bodies with metals or
 * beasts with flags, share one index and must keep the same order and length.
 */
import { RoleSystemId } from '../../src/core/ids/RoleSystemId';
import * as o from '../items/objects';
import { subject } from '../items/subjects';
import {
  at,
  box,
  C,
  corners,
  darker,
  disc,
  fade,
  glow,
  icon,
  letters,
  lighter,
  line,
  medallion,
  mix,
  picture,
  plate,
  rarity,
  rod,
  rowCard,
  shape,
  star,
} from '../kit';
import { namedInFull, rule } from '../rules';
import { starTones } from './grid';

const { tones } = o;
/**
 * Lets drawings use a grid of 100 whatever the final size, so 72 pixels means a scale of 0.72.
 */
const square = (size: number, draw: () => string) => picture(size, size, () => at(0, 0, draw(), size / 100));

// Places in a ranking: gold, silver, bronze, and a plain plate for the rest, whose number is text.
const places = [tones.gold, tones.silver, tones.copper, tones.paper];
/**
 * Five leaves climb one side; the other is its mirror image about x = 50. The angle starts at the
 * foot, because cosine is added to a y that grows downwards: the first leaf lies at 19.2,87.3 and
 * the last, at 2.18 radians, at 32.8,32.3. The factor 57 turns radians into degrees.
 */
const laurel = (side: number) =>
  `<g transform="translate(50 0) scale(${side} 1)">${[0, 1, 2, 3, 4]
    .map(i => {
      const angle = 0.5 + i * 0.42;
      const x = Math.sin(angle) * 40;
      const y = 54 + Math.cos(angle) * 38;
      return `<g transform="translate(${x.toFixed(1)} ${y.toFixed(1)}) rotate(${(-angle * 57 - 20).toFixed(0)})">${shape('M0 9Q-8 0 0 -11Q8 0 0 9Z', '#6fb06a', 2.6)}</g>`;
    })
    .join('')}</g>`;
/**
 * Returns the draw function that square expects. Laurel and numeral belong to the first three and
 * the crown to the first; a number beyond the table falls back to the paper tone.
 */
const place = (number: number) => () => {
  const tone = places[number - 1] ?? places[3];
  return (
    (number < 4 ? laurel(1) + laurel(-1) : '') +
    disc(50, 52, 31, glow(tone.light, tone.base, 0.85, 0.28), 4.5) +
    `<circle cx="50" cy="52" r="24" fill="none" stroke="${tone.deep}" stroke-width="2.5"/>` +
    (number < 4 ? letters(String(number), 50, 67, 42, tone.light, { width: 8, line: darker(tone.deep, 0.4) }) : '') +
    (number === 1 ? shape('M32 22L29 4L41 13L50 0L59 13L71 4L68 22Z', fade('#fff0a8', '#f0b93c'), 3.5) : '')
  );
};
rule('com/billboard/{rank:1-4}.png', ({ rank }) => square(72, place(Number(rank))));
rule('com/billboard/frame_dengji{rank:1-4}.png', ({ rank }) => square(64, place(Number(rank))));

/** A row of a ranking, to be stretched. */
const placeRow = (rank: string) =>
  picture(80, 80, () => {
    // There is no fallback here as in place, so a rank outside 1 to 4 would fail while its tone is
    // taken apart.
    const { light, base, deep } = places[Number(rank) - 1];
    const high = mix('#fffaf0', light, 0.55);
    const low = mix('#f6e7c6', base, 0.35);
    return rowCard([high, mix(high, low, 0.5), low], mix(C.paper3, deep, 0.5), deep);
  });
rule('com/billboard/bg_level{rank:1-4}.png', ({ rank }) => placeRow(rank));

// Guild banners.
const beasts = ['dragon-head', 'tiger-head', 'eagle-emblem', 'wolf-head', 'lion', 'bull-horns', 'flame', 'yin-yang'];
const flags = [C.red, '#2f6fa8', '#3f8a5a', '#7d49bd', '#c08a22', '#3a4654', '#b4533f', '#5a3a28'];
rule('com/familyFlag/{id:1-8}.png', ({ id }) =>
  picture(96, 116, () => {
    // The id counts from 1, and the same shifted index picks the beast, which is drawn twice: dark
    // and 3 units lower as a shadow, then in gold.
    const colour = flags[Number(id) - 1];
    const cloth = 'M14 12H82V92L65 84L48 102L31 84L14 92Z';
    return (
      `<path d="${cloth}" fill="#000" fill-opacity=".3" transform="translate(2 5)"/>` +
      shape(cloth, fade(lighter(colour, 0.22), colour, darker(colour, 0.35)), 4) +
      `<path d="M20 16H76V83L64 77L48 93L32 77L20 83Z" fill="none" stroke="${C.gold}" stroke-width="2.4"/>` +
      icon(beasts[Number(id) - 1], 25, 28, 46, C.ink, 'fill-opacity=".45"') +
      icon(beasts[Number(id) - 1], 25, 25, 46, fade('#fff6d8', C.gold)) +
      rod('M8 11H88', '#8a5a34', 5, 5) +
      disc(7, 11, 5, C.gold, 3) +
      disc(89, 11, 5, C.gold, 3)
    );
  }),
);

// Chests: closed, ready and opened, in several grades.
const bodies = [tones.wood, tones.jade, tones.blue, tones.purple, tones.red, tones.dark];
const metals = [tones.copper, tones.silver, tones.silver, tones.gold, tones.gold, tones.gold];
/**
 * The grade counts from 0 and wraps after 6. Callers differ: zhengzhan subtracts 1 from its file
 * number, battle and familyMj do not. Hence number 1 is wood with copper in zhengzhan, but jade
 * with silver in the other two.
 */
const chest = (grade: number, open: boolean) => o.chest(metals[grade % 6], bodies[grade % 6], open);
/**
 * Twelve rays, one every 30 degrees around the middle. They have to be painted before the chest to
 * shine from behind it.
 */
const ready = () =>
  Array.from(
    { length: 12 },
    (_, i) => `<path d="M50 50L44 -4H56Z" fill="#fff3b0" fill-opacity=".5" transform="rotate(${i * 30} 50 50)"/>`,
  ).join('');
// State 0 is closed, 1 is closed with rays and 2 is open. The first digit sets size and grade
// together: img_chest12 is 96 pixels, red with gold and open, while img_chest00 is 76 pixels, blue
// with silver and closed.
rule('com/seventarget/img_chest{big:0|1}{state:0-2}.png', ({ big, state }) =>
  square(big === '1' ? 96 : 76, () => (state === '1' ? ready() : '') + chest(big === '1' ? 4 : 2, state === '2')),
);
rule('com/battle/icon_boxClose{grade:1-5}.png', ({ grade }) => square(80, () => chest(Number(grade), false)));
rule('com/battle/icon_boxOpen{grade:1-5}.png', ({ grade }) => square(80, () => chest(Number(grade), true)));
rule('com/zhengzhan/baoxiang{grade:1-6}.png', ({ grade }) => square(96, () => chest(Number(grade) - 1, false)));
rule('com/zhengzhan/baoxiang{grade:1-6}_k.png', ({ grade }) => square(96, () => chest(Number(grade) - 1, true)));
rule('com/familyMj/baoxiang{way:0-5}.png', ({ way }) => square(88, () => chest(Number(way), false)));
rule('com/familyMj/baoxiang{way:0-5}_kai.png', ({ way }) => square(88, () => chest(Number(way), true)));

// Events. The main icons stand in a row on the city, each a picture of its own on a lacquered disc.
const lacquers = ['#b8342a', '#7d4aa0', '#c87a22', '#2f7a5c', '#2f6ea6', '#a8436a'];
/**
 * Turns an id into a repeatable number by multiplying by 7 and adding each character code. For
 * "12" that is 49 * 7 + 50 = 393, which gives lacquer 393 % 6 = 3 and object 393 % 20 = 13, the
 * hourglass.
 */
const numbered = (id: string) => [...id].reduce((sum, char) => sum * 7 + char.charCodeAt(0), 0);
/**
 * Entries are functions called without arguments, so the chest needs a wrapper. Adding, removing
 * or moving one changes which object an id gets.
 */
const festive = [
  o.gift,
  o.envelope,
  o.lantern,
  o.firework,
  o.peach,
  o.gourd,
  o.lotus,
  o.mooncake,
  o.ingot,
  o.coin,
  o.medal,
  o.pouch,
  o.crystal,
  o.hourglass,
  o.fan,
  o.banner,
  o.tally,
  o.scroll,
  o.gem,
  () => chest(4, true),
];
rule(
  'com/commonpanel/getWayIcon/{icon}.png',
  ({ icon: id }) =>
    picture(72, 72, () => {
      const n = numbered(id);
      return medallion(72, lacquers[n % 6]) + at(13, 11.5, festive[n % festive.length](), 0.46);
    }),
  () => Object.values(RoleSystemId),
);

// Tiers of the league: a shield that grows wings, gems and a crown.
rule('com/jingji/kingWar/duanwei{tier:1-9}.png', ({ tier }) =>
  picture(240, 240, () => {
    const n = Number(tier);
    const tone = [
      tones.wood,
      tones.iron,
      tones.copper,
      tones.silver,
      tones.jade,
      tones.blue,
      tones.purple,
      tones.orange,
      tones.gold,
    ][n - 1];
    const wing = (side: number) =>
      `<g transform="translate(60 0) scale(${side} 1)">${shape('M30 40Q52 20 58 24Q56 40 48 46Q56 46 55 52Q50 62 42 62Q48 66 44 72Q36 80 28 74Z', fade('#fff6cf', tones.gold.base), 3)}</g>`;
    // Wings come with tier 4 and the crown with tier 7. The gems count 1 to 3 within each group of
    // three tiers, so tier 5 has two. Three gems lie at x 47, 60 and 73, the outer ones 4 units
    // higher. Spreading Array is needed because map skips empty slots. The drawing is laid out on
    // 120 units and doubled.
    const whole =
      (n > 3 ? wing(1) + wing(-1) : '') +
      shape('M60 18L92 30V62Q90 92 60 108Q30 92 28 62V30Z', fade(tone.light, tone.base, tone.deep), 4.5) +
      `<path d="M60 28L84 37V62Q82 84 60 97Q38 84 36 62V37Z" fill="none" stroke="${tone.light}" stroke-width="2.5"/>` +
      star(60, 64, 17, starTones.gold) +
      (n > 6 ? shape('M42 18L38 0L51 8L60 -4L69 8L82 0L78 18Z', fade('#fff0a8', '#f0b93c'), 3.5) : '') +
      [...Array(((n - 1) % 3) + 1)]
        .map((_, i, all) =>
          disc(60 + (i - (all.length - 1) / 2) * 13, 90 - Math.abs(i - (all.length - 1) / 2) * 4, 4.5, tones.red.base, 2.5),
        )
        .join('');
    return at(0, 0, whole, 2);
  }),
);

// Ground of an item's details, by rarity.
rule('com/common/Tips_bg_{rare:0-8}.png', ({ rare }) =>
  picture(160, 120, () => {
    // The rarity is shifted by 1 and held within 0 to 6, so 0 looks like 1 and 8 like 7.
    const [high, deep] = rarity[Math.min(Math.max(Number(rare) - 1, 0), 6)];
    return (
      box(0, 0, 160, 120, 12, C.ink) +
      box(2, 2, 156, 116, 10.5, fade('#fff0bf', C.gold2)) +
      box(5, 5, 150, 110, 8, fade(mix(high, deep, 0.45), darker(deep, 0.35))) +
      corners(5, 5, 150, 110, line('M8 26V14Q8 8 14 8H26', lighter(high, 0.4), 2, 0.6))
    );
  }),
);

// Curios.
rule('com/qiwu/{icon}.png', ({ icon: id }) => square(96, () => festive[(numbered(id) * 3) % festive.length]()), namedInFull);
rule('com/buildMap/cj_hudong1.png', () => square(64, subject('talk')));
rule('com/buildMap/btn_baoxiang.png', () => square(72, () => ready() + chest(4, false)));

// Titles of honour: a plate whose words are text.
rule(
  'com/roleInfo/{title}.png',
  ({ title }) =>
    picture(180, 56, () => {
      const colour = lacquers[numbered(title) % 6];
      // Drawn for the right end around the middle of the plate at 90,28 and mirrored for the left.
      // Both ends are painted last, over the rims of the plate and the coloured field.
      const end = (side: number) =>
        `<g transform="translate(90 28) scale(${side} 1)">${shape('M66 -16Q88 -20 86 0Q88 20 66 16Z', fade('#fff0bf', C.gold2), 3)}${disc(76, 0, 5, colour, 2.5)}</g>`;
      return (
        plate(180, 56, 14) + box(10, 8, 160, 40, 9, fade(lighter(colour, 0.2), darker(colour, 0.3)), C.gold, 2) + end(1) + end(-1)
      );
    }),
  namedInFull,
);
