/*
 * Draws the city and what belongs to it: the grounds, buildings with and without land, the goods
 * they yield, army frames and the tags over buildings. Names and numbers come from the tables of
 * the server's world, so addresses and pictures follow the same numbering. The bodies, icons and
 * landscapes are drawn elsewhere; here they are scaled, placed and framed.
 */
import { assetId, assets, bodyOf, buildings } from '../../server/world';
import { building } from '../city/buildings';
import { cityGround, villageGround } from '../city/ground';
import { citySize } from '../city/plan';
import { painted, tones } from '../items/objects';
import { at, box, C, cell, clipped, fade, picture, rarity, sweep } from '../kit';
import { namedInFull, rule, upTo } from '../rules';
import { tent } from '../scenery/buildings';
import { view } from '../scenery/view';

// The city is so wide that its ground is drawn at five sixths of its size: the scene shows it as large as `citySize` says.
const ground = (width: number, draw: () => string) =>
  picture(width / 1.2, citySize.height / 1.2, () => at(0, 0, draw(), 1 / 1.2));
rule('com/buildMap/bg.jpg', () => ground(citySize.width, cityGround));
// Narrower than the city but just as high, as `ground` takes the height from `citySize`. 880
// become 733.33 units, and `svg` rounds that up to 734 pixels at scale 1.
rule('com/buildMap/xinshoucun_bg.png', () => ground(880, () => villageGround(880)));
rule('com/buildMap/zhangpeng.png', () => picture(200, 180, () => at(100, 180, tent('#d4b890', C.red), 1.35)));

/**
 * The building's origin is put at the middle of the width, 12 units above the lower edge.
 */
const small = (body: string) => picture(160, 150, () => at(80, 138, building(body), 0.62));
/** On its own piece of land. */
const settled = (body: string) =>
  picture(160, 150, () => {
    // Used twice on the same rectangle, wide ink and then narrow gold, and last of all so that it
    // covers the cut edge of the landscape.
    const frame = (line: string, width: number) => box(2, 2, 156, 146, 12, 'none', line, width);
    return (
      clipped('<rect x="2" y="2" width="156" height="146" rx="12"/>', view(160, 150, 'site', { horizon: 0.5, open: true })) +
      at(80, 132, building(body), 0.62) +
      frame(C.ink, 4) +
      frame(C.gold2, 1.5)
    );
  });
// Buildings count from 1 but looks from 0, hence `i + 1` beside a plain `look`.
rule(
  'com/build/buildIcon/{body}.png',
  ({ body }) => settled(body),
  () => buildings.flatMap(({ names }, i) => names.map((_, look) => bodyOf(i + 1, look))),
);
rule('com/family/buildIcon/{name}.png', ({ name }) => small(name), namedInFull);
// The remainder keeps the index within seven colours: 6 takes the last one, 7 the first again.
rule(
  'com/build/assetsBg/{rare}.png',
  ({ rare }) => picture(110, 110, () => cell(110, rarity[Number(rare) % 7])),
  () => upTo(7),
);
rule(
  'com/build/assetsIcon/{icon}.png',
  ({ icon: id }) =>
    picture(96, 96, () => {
      // The last digit is the place in the building's list, counted from 1, and the rest is the
      // building: 23 is the third thing of building 2. A last digit of 0 finds nothing and throws.
      const [, icon, tone] = assets[Math.floor(Number(id) / 10)][(Number(id) % 10) - 1];
      return at(0, 0, painted(icon, tones[tone]), 0.96);
    }),
  () => Object.entries(assets).flatMap(([building, things]) => things.map((_, i) => assetId(Number(building), i))),
);
// Two levels of an army share a colour.
rule('com/army/kuang{level:0-12}.png', ({ level }) =>
  picture(110, 110, () => cell(110, rarity[Math.max(Math.ceil(Number(level) / 2) - 1, 0)])),
);
rule('com/army/bing_nameBg{rare:0-7}.png', ({ rare }) =>
  picture(160, 36, () => {
    // 0 and 1 share the first rarity. Appending `00` makes a colour transparent, which works only
    // with six-digit hex colours.
    const [high, deep] = rarity[Math.max(Number(rare) - 1, 0)];
    return (
      box(0, 0, 160, 36, 0, sweep(`${deep}00`, deep, `${deep}00`)) + box(0, 0, 160, 2, 0, sweep(`${high}00`, high, `${high}00`))
    );
  }),
);

// What the quick tag over a building offers.
const tags: [icon: string, tone: keyof typeof tones][] = [
  ['up-card', 'jade'],
  ['hammer-nails', 'wood'],
  ['upgrade', 'gold'],
  ['three-friends', 'orange'],
  ['scroll-quill', 'paper'],
  ['up-card', 'orange'],
  ['medicines', 'red'],
  ['crossed-swords', 'silver'],
  ['wheat', 'gold'],
  ['star-medal', 'gold'],
];
// The place in `tags` is the button's number, so add at the end; moving a row changes what the
// buttons show.
tags.forEach(([icon, tone], i) => {
  rule(`com/buildMap/btn_quick${i + 1}.png`, () =>
    picture(64, 72, () => {
      // The tip is at x 32. An icon 100 units wide, at 12 and scaled by 0.4, spans 12 to 52 and
      // stands centred over it.
      const bubble = 'M32 3Q61 3 61 31Q61 54 41 59L32 69L23 59Q3 54 3 31Q3 3 32 3Z';
      return (
        `<path d="${bubble}" fill="${fade('#fffaf0', '#ecd9b0')}" stroke="${C.ink}" stroke-width="3.5"/><path d="M32 8Q56 8 56 31Q56 53 32 54Q8 53 8 31Q8 8 32 8Z" fill="none" stroke="${C.gold2}" stroke-width="2"/>` +
        at(12, 11, painted(icon, tones[tone]), 0.4)
      );
    }),
  );
});
