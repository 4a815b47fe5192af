/*
 * Draws pictures for the shop screens as vector markup and registers each under the path by which
 * it is loaded. Drawings are strings joined with plus, and what comes later in the string lies on
 * top, so the order of the terms matters. Pictures under com/shop go through one helper, on which
 * the market signs build; the others are registered directly, two sets of them in loops that vary
 * the mood or the contents.
 */
import {
  at,
  box,
  bust,
  C,
  clipped,
  disc,
  emblem,
  fade,
  glow,
  land,
  light,
  line,
  picture,
  rod,
  rule,
  shadow,
  shape,
  structures,
  things,
  view,
} from '#art';

/**
 * The name carries its extension: 'vip.png' is registered as com/shop/vip.png.
 */
const piece = (name: string, width: number, height: number, draw: () => string) =>
  rule(`com/shop/${name}`, () => picture(width, height, draw));

/** A board with goods on it, as wide as three of them. */
piece('image_huawen.png', 640, 24, () => {
  return (
    box(0, 4, 640, 20, 4, '#000', '', 0, 'opacity=".35"') +
    box(1.5, 1.5, 637, 17, 4, fade('#c98a52', '#8f5a32'), C.ink, 3) +
    box(6, 4.5, 628, 2.5, 1, '#ffe3b0', '', 0, 'opacity=".6"') +
    box(6, 12.5, 628, 2, 1, C.gold2, '', 0, 'opacity=".9"')
  );
});

// Marks of goods: for whom they are, and what for.
piece('vip.png', 40, 40, () => emblem(40, 'crown', '#b98420'));
piece('zhanfa.png', 40, 40, () => emblem(40, 'crossed-swords', '#a8362b'));

// The front of the market.

/** Stretched between its posts; the left one bears the signs. */
piece('sd_bg_kuangjia.jpg', 160, 140, () => {
  // The light stripe starts 4 to the right of the post's left edge and is 3 wide, whatever the
  // width of the post.
  const post = (x: number, width: number) =>
    box(x, 0, width, 140, 0, '#4a2617', C.ink, 3) + box(x + 4, 0, 3, 140, 0, '#9a5f38', '', 0, 'opacity=".6"');
  return (
    box(0, 0, 160, 140, 0, '#3b2115') +
    box(0, 0, 160, 60, 0, fade('#1d0f08', '#3b2115')) +
    post(0, 74) +
    box(0, 122, 160, 18, 0, '#74462c', C.ink, 3) +
    box(0, 126, 160, 3, 0, C.gold2)
  );
});

piece('sd_bg_wuding.png', 720, 132, () => {
  // A short rod from y 112 to 120. It lies within the beam, which spans 108 to 128, and so has to
  // be drawn after it to be seen.
  const lamp = (x: number) => rod(`M${x} 112V120`, C.gold2, 2, 3);
  return (
    at(360, 108, structures.roof(676, 100, '#3f7d68')) +
    box(20, 108, 680, 20, 5, fade('#b5452f', '#7d2419'), C.ink, 3) +
    box(26, 113, 668, 2.5, 1, C.gold, '', 0, 'opacity=".8"') +
    lamp(60) +
    lamp(660)
  );
});

/**
 * Scales about the centre of the 96 square: at 0.5 the offset is 24 and the drawing covers 24 to
 * 72, at 1 the offset is 0.
 */
const sign = (name: string, draw: () => string, scale = 1) =>
  piece(`${name}.png`, 96, 96, () => at(48 - 48 * scale, 48 - 48 * scale, draw(), scale));
sign('store', () => things.pouch(things.tones.purple));
sign('tactics', () => things.rune(things.tones.blue));
sign('bank', () => things.ingot());
// Does without sign(), whose offsets suit drawings that fill the 96 square from its corner; the
// gate is set at 48, 88 and shrunk to 0.3.
piece('gate.png', 96, 96, () => at(48, 88, structures.gate(300), 0.3));

/** Hangs below the last sign. */
piece('knot.png', 56, 120, () => {
  // The square is turned about its own centre, 28, 34, and so becomes a diamond from about y 14 to
  // 54, which covers the end of the cord at 18. The outer threads end at 104 and the inner two at
  // 112. The collar comes last, to hide the thread tops at 68.
  return (
    line('M28 0V18', C.red, 4) +
    `<g transform="rotate(45 28 34)">${box(14, 20, 28, 28, 5, C.red, C.ink, 3)}${box(20, 26, 16, 16, 3, 'none', C.gold, 2.4)}</g>` +
    disc(28, 60, 6, C.gold, 2.5) +
    [18, 24, 30, 36].map(x => line(`M${x} 68V${x === 18 || x === 36 ? 104 : 112}`, '#d8463a', 4)).join('') +
    box(15, 64, 26, 8, 3, C.gold2, C.ink, 2)
  );
});

/** Behind his counter. */
piece('keeper.png', 160, 150, () => {
  // The bust is cut off at y 132, below the counter's upper edge at 122, so the counter drawn over
  // it hides the cut.
  return (
    clipped('<rect x="0" y="0" width="160" height="132"/>', at(84, 92, bust('400012'), 0.92)) +
    box(2, 122, 156, 26, 5, fade('#b57845', '#7a4a2c'), C.ink, 3) +
    box(8, 126, 144, 3, 1, '#ffe3b0', '', 0, 'opacity=".6"')
  );
});
piece('talk.png', 96, 80, () => {
  // The body starts at x 14 and the tail reaches out to x 2. A wider tail has to stay within the
  // margin of 40 in the sizeGrid of ShopPanel's scene, or it is stretched with the middle.
  return shape('M26 2H82Q94 2 94 14V66Q94 78 82 78H26Q14 78 14 66V58L2 62L14 44V14Q14 2 26 2Z', fade('#fffaf0', '#f6e7c6'), 3);
});

// The shop of the rune carvers, by day and by night.
for (const [name, mood] of [
  ['', 'dusk'],
  ['1', 'night'],
] as const)
  rule(`cn/welfare/image_longfu${name}.jpg`, () =>
    picture(720, 460, () => {
      // The shadow grows with the stone and stays under its foot: at scale 2.2 from 252, 100 its
      // centre is about 358, 302.
      const stone = (x: number, y: number, scale: number) =>
        shadow(x + 48 * scale, y + 92 * scale, 40 * scale, 8 * scale) + at(x, y, things.rune(), scale);
      return (
        view(720, 460, 'runes', { mood, place: 'temple' }) +
        `<circle cx="360" cy="230" r="220" fill="${glow('#8fd0ff', '#8fd0ff00', 0.5, 0.5)}" fill-opacity=".45"/>` +
        stone(84, 190, 1.2) +
        stone(520, 190, 1.2) +
        stone(252, 100, 2.2)
      );
    }),
  );

// The clip rounds the upper corners and leaves the lower ones square. The mound's lower edge, 728
// + 44, just meets the bottom at 772.
rule('com/moneyTree/garden.png', () =>
  picture(670, 772, () =>
    clipped(
      '<path d="M0 44Q0 0 44 0H626Q670 0 670 44V772H0Z"/>',
      view(670, 772, 'money tree', { mood: 'day', place: 'garden' }) +
        `<circle cx="335" cy="360" r="330" fill="${glow('#fff1b0', '#fff1b000', 0.5, 0.5)}" fill-opacity=".7"/>` +
        `<ellipse cx="335" cy="728" rx="250" ry="44" fill="${fade('#7bb35c', '#4f8a4c')}" stroke="${C.ink}" stroke-width="4"/>` +
        light('M110 720Q335 680 560 720Q335 704 110 720Z', 0.3) +
        at(110, 744, land.stone(), 0.8),
    ),
  ),
);

// What the resources look like where there are many of them.
const heaps: readonly (readonly [draw: () => string, mood: 'dusk' | 'day' | 'night' | 'autumn'])[] = [
  [() => things.pearl(things.tones.purple, 'ghost'), 'night'],
  [() => things.peach(), 'day'],
  [() => things.pearl(things.tones.orange, 'paw'), 'autumn'],
  [() => things.crystal(things.tones.pink), 'dusk'],
  [() => things.coin(things.tones.jade), 'day'],
];
// The place in heaps decides the file name: the first entry becomes image1_4.png. A new entry
// anywhere but at the end would shift the pictures after it to other names.
heaps.forEach(([draw, mood], i) =>
  rule(`com/resourceLB/image${i + 1}_4.png`, () =>
    picture(576, 400, () => {
      // Takes the centre of the thing, not its corner: 288, 196 at scale 2.5 gives the corner 168,
      // 76 and a width of 240. The big one is drawn last and so stands before the four small ones.
      const one = (x: number, y: number, scale: number) => at(x - 48 * scale, y - 48 * scale, draw(), scale);
      return clipped(
        '<rect width="576" height="400" rx="0"/>',
        view(576, 400, `heap ${i}`, { mood, place: 'plain' }) +
          `<circle cx="288" cy="200" r="190" fill="${glow('#fff1b0', '#fff1b000', 0.5, 0.5)}" fill-opacity=".8"/>` +
          shadow(288, 348, 190, 22) +
          one(150, 300, 1.05) +
          one(426, 300, 1.05) +
          one(220, 318, 1.2) +
          one(356, 318, 1.2) +
          one(288, 196, 2.5),
      );
    }),
  ),
);
