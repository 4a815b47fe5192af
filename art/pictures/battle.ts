/*
 * Draws what a fight shows: landscapes, bars, damage digits and the words for a block. Battle
 * maps, campaign backgrounds, their loading colours and the paintings take mood and place from the
 * one table `fields`, so a change of a row reaches all four. Gradients exist only while a picture
 * is being drawn, which is why `fade` stands inside the drawing functions.
 */
import { advances, type GlyphKind, glyphSizes } from '../../src/ui/units/glyphs';
import { at, box, C, clipped, fade, letters, mix, picture } from '../kit';
import { namedInFull, rule, upTo } from '../rules';
import { battlefield } from '../scenery/battlefield';
import { type MoodName, moods, type Place, view } from '../scenery/view';

// Battlefields by map number: open ground in front, the land behind.
const fields: [mood: MoodName, place: Place][] = [
  ['day', 'city'],
  ['dusk', 'camp'],
  ['snow', 'peaks'],
  ['autumn', 'village'],
  ['desert', 'camp'],
  ['war', 'city'],
  ['spring', 'temple'],
  ['night', 'camp'],
  ['spirit', 'peaks'],
];
// The map's number picks the row of `fields` and also goes into the text handed to `battlefield`.
rule(
  'res/map/{id}/bg.jpg',
  ({ id }) =>
    picture(720, 1660, () => {
      // Maps count from 1, rows from 0: map 1 takes row 0, map 9 row 8, and map 10 starts over.
      // Adding the length first keeps map 0 from index -1; it gets row 8.
      const [mood, place] = fields[(Number(id) + fields.length - 1) % fields.length];
      return battlefield(720, 1660, `field ${id}`, mood, place);
    }),
  () => upTo(9),
);

/**
 * `draw` is passed on as a function, not as finished text, because its gradients need the
 * picture's own list.
 */
const bar = (name: string, width: number, height: number, draw: () => string) =>
  rule(`com/battle/firstBattle/${name}.png`, () => picture(width, height, draw));
/** Lit from above, and with an edge below: a bar that is read at a glance. */
const filling = (width: number, height: number, ...tones: [string, string, string]) =>
  box(0, 0, width, height, 2, fade(...tones)) + box(0, 1, width, height * 0.3, 1, '#ffffff66');
// The well inside is 96 by 18, enough for a filling 10 high and one 5 high, both 95 wide.
bar('bloodDi', 100, 22, () => box(0, 0, 100, 22, 6, C.ink) + box(2, 2, 96, 18, 4.5, fade('#1c0f09', '#4a2f20')));
bar('bloodG', 95, 10, () => filling(95, 10, '#c4f8a8', '#62cf52', '#2f8426'));
bar('bloodR', 95, 10, () => filling(95, 10, '#ffb8a0', '#f0503c', '#9c2419'));
bar('mpBar', 95, 5, () => filling(95, 5, '#d0f0ff', '#52b4f0', '#2a74b0'));
bar(
  'shenxian_buffbg',
  183,
  26,
  () => box(0, 0, 183, 26, 12, C.gold2) + box(2, 2, 179, 22, 10, C.ink) + box(5, 4, 173, 18, 8, fade('#1c0f09', '#4a2f20')),
);
bar('shenxian_buff', 168, 15, () => filling(168, 15, '#fff3b8', '#f0b440', '#b9701c'));

/** Under the name of a divine weapon's skill. */
rule('com/common/frame_shenbingjinengdi.png', () =>
  picture(188, 42, () => box(2, 2, 184, 38, 12, fade('#6b2a20', '#3a1410'), C.gold2, 2.5)),
);

/** Damage, critical damage, healing, what buffs take, and peerless damage. */
const digitTones: Record<string, readonly [high: string, base: string, edge: string]> = {
  n1_: ['#ffffff', '#ffd9a8', '#7a1a10'],
  n2_: ['#fff8b0', '#ffb01e', '#a0160c'],
  n3_: ['#f0ffe0', '#6be06a', '#0f4a22'],
  n4_: ['#fbe6ff', '#d08af8', '#3f1560'],
  n5_: ['#fffbd8', '#ff7ad0', '#5a0f4a'],
};
rule('com/battle/firstBattle/{kind:n1_|n2_|n3_|n4_|n5_}{sign:0-9|+|-}.png', ({ kind, sign }) => {
  const [high, base, edge] = digitTones[kind];
  const size = glyphSizes[kind as GlyphKind];
  // The text is centred, so the 10 extra units leave 5 on either side of the advance. Half of the
  // outline, a tenth of the size, reaches into them: 4 units at size 40.
  const width = advances[kind as GlyphKind][sign] + 10;
  // The sign hangs a little lower than the digits.
  const line = sign === '-' ? 0.62 : 0.82;
  // The address has a hyphen, but the true minus sign is drawn.
  return picture(width, size + 10, () =>
    letters(sign === '-' ? '−' : sign, width / 2, size * line + 4, size, fade(high, base), { width: size * 0.2, line: edge }),
  );
});

/**
 * Reckons 32 units for a character and 16 for the margins: two Chinese characters make 80, `Block`
 * makes 176. Spreading the text counts whole characters, not UTF-16 units.
 */
const blocked = (text: string, tone: readonly [string, string, string]) =>
  picture([...text].length * 32 + 16, 46, () =>
    letters(text, [...text].length * 16 + 8, 34, 32, fade(tone[0], tone[1]), { width: 7, line: tone[2] }),
  );
const block = ['#ffffff', '#9fd0ff', '#123f6b'] as const;
const peerless = ['#fffbd8', '#ffb01e', '#5a0f4a'] as const;
// Only `en` and `us` get the English word; the other five folders share the Chinese one.
rule('{language:cn|tw|us|vi|kr|ru|en}/battle/zd_txt_gedang.png', ({ language }) =>
  blocked(/en|us/.test(language) ? 'Block' : '格挡', block),
);
rule('{language:cn|tw|us|vi|kr|ru|en}/battle/zd_txt_wushuanggedang.png', ({ language }) =>
  blocked(/en|us/.test(language) ? 'Perfect' : '无双格挡', peerless),
);

// Campaign backgrounds stand side by side in a row.
rule(
  'com/tfcombat/map/{bg}.jpg',
  ({ bg }) =>
    picture(720, 1660, () => {
      // Must pick the same row as the loading colour below, or the colour would not suit the
      // landscape that replaces it.
      const [mood, place] = fields[(Number(bg) + fields.length - 1) % fields.length];
      return clipped(
        '<rect width="720" height="1660"/>',
        view(720, 1660, `campaign ${bg}`, { mood, place, horizon: 0.36, joins: true }),
      );
    }),
  () => upTo(9),
);

/** The colour of such a landscape, until it has loaded. */
rule(
  'com/tfcombat/land/{bg}.png',
  ({ bg }) =>
    picture(16, 16, () => {
      // Only the mood counts here, not the place: the tone is halfway between its two ground
      // colours.
      const [far, near] = moods[fields[(Number(bg) + fields.length - 1) % fields.length][0]].ground;
      return box(0, 0, 16, 16, 0, mix(far, near, 0.5));
    }),
  () => upTo(9),
);

/** A scroll painting in its frame. */
rule(
  'com/painting/icon/{icon}.jpg',
  ({ icon }) =>
    picture(280, 400, () => {
      // A name that is no number becomes 0 and gets the first row. Numbers are not shifted as for
      // the maps: painting 1 has row 1, dusk over a camp.
      const [mood, place] = fields[(Number(icon) || 0) % fields.length];
      return (
        box(0, 0, 280, 400, 0, fade('#8a5a34', '#5a3622')) +
        box(12, 12, 256, 376, 0, '#f4e6c8', C.gold2, 3) +
        at(26, 34, clipped('<rect width="228" height="332"/>', view(228, 332, `painting ${icon}`, { mood, place })))
      );
    }),
  namedInFull,
);
