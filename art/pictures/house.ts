/*
 * Draws the stretchable parts of the interface and registers them under com/ui and com/common as
 * soon as the module loads. piece hands rule a path and a callback, so the SVG text is put
 * together only when that callback runs. states stacks its variants downwards in one picture with
 * state 0 on top, so a user of it has to step down by the height of one state. Later strings paint
 * over earlier ones, which makes the order within a concatenation matter.
 */
import {
  at,
  bands,
  box,
  button,
  C,
  clipped,
  corners,
  darker,
  disc,
  fade,
  glow,
  light,
  lighter,
  line,
  lozenge,
  padlock,
  panel,
  picture,
  plate,
  question,
  round,
  rowCard,
  shadow,
  shape,
  sweep,
  tick,
} from '../kit';
import { rule } from '../rules';
import { cloud } from '../scenery/land';

// Frames, plates and buttons that every screen is made of. Each is stretched between its fixed borders,
// so ornaments stand in the corners and the middle holds nothing but even colour.

const piece = (name: string, width: number, height: number, draw: () => string) =>
  rule(`com/ui/${name}.png`, () => picture(width, height, draw));
/** Several states, one above the other. */
const states = (name: string, width: number, height: number, draw: (state: number) => string, count = 2) =>
  piece(name, width, height * count, () => Array.from({ length: count }, (_, i) => at(0, i * height, draw(i))).join(''));

piece('dialog', 160, 160, () => panel(160, 160));

piece('title', 260, 64, () => {
  // Written for the right side and mirrored about x = 130, the middle of the picture. The right
  // tail runs from 216 to 258, the left one from 44 out to 2. Both are painted before the body,
  // which spans 34 to 226 and so hides their inner ends.
  const tail = (side: number) =>
    `<g transform="translate(130 0) scale(${side} 1)">${
      shape('M86 18H128L116 38L128 58H86Z', fade('#a52d22', '#6f1712'), 2.5) +
      line('M90 23H119M90 53H119', C.gold2, 1.6) +
      `<path d="M86 18H96V58H86Z" fill="#000" opacity=".3"/>`
    }</g>`;
  // One outline serves the shadow, the filled body and both inner rims. With inset 0 it runs from
  // 34 to 226 and from 2 to 58, with 5 from 39 to 221 and from 7 to 53.
  const body = (inset: number) => {
    const l = 34 + inset;
    const r = 226 - inset;
    const b = 58 - inset;
    return `M${l + 12} ${2 + inset}H${r - 12}Q${r - 11} ${12 + inset * 0.6} ${r} ${14 + inset}V${b - 12}Q${r - 11} ${b - 10} ${r - 12} ${b}H${l + 12}Q${l + 11} ${b - 10} ${l} ${b - 12}V${14 + inset}Q${l + 11} ${12 + inset * 0.6} ${l + 12} ${2 + inset}Z`;
  };
  const mark = (side: number) =>
    `<g transform="translate(130 30) scale(${side} 1)">${line('M84 0Q80 -9 71 -8Q64 -6 67 0Q64 6 71 8Q80 9 84 0Z', C.gold, 1.8)}${lozenge(74, 0, 3.4, C.gold)}</g>`;
  return (
    `<path d="${body(0)}" fill="#000" opacity=".35" transform="translate(0 5)"/>` +
    tail(1) +
    tail(-1) +
    shape(body(0), bands([0, '#e2584a'], [0.5, '#b93228'], [1, '#7d1a14']), 3) +
    `<path d="${body(5)}" fill="none" stroke="#5a120e" stroke-width="4" opacity=".6"/><path d="${body(4.5)}" fill="none" stroke="${fade('#ffe9ac', C.gold, C.gold2)}" stroke-width="2.4"/>` +
    light('M50 9H210V24Q130 30 50 24Z', 0.13) +
    mark(1) +
    mark(-1)
  );
});

const lacquer = () => bands([0, '#7b4a2d'], [0.12, '#5c3522'], [0.7, '#3a2116'], [1, '#27150d']);
// Stretched upwards it covers what tall phones show above a page: the light lies where the page begins.
piece('topbar', 64, 92, () => {
  // The bar itself ends at 86. The last 6 rows are black running from 40% opacity to nothing, a
  // shadow that falls on whatever lies below.
  return (
    box(0, 0, 64, 86, 0, bands([0, '#3a2116'], [0.5, '#74462c'], [0.8, '#3a2116'], [1, '#27150d'])) +
    box(0, 0, 64, 2, 0, '#a87246', '', 0, 'opacity=".7"') +
    box(0, 74, 64, 1.5, 0, C.gold3, '', 0, 'opacity=".8"') +
    box(0, 79, 64, 7, 0, C.ink) +
    box(0, 80.5, 64, 4, 0, fade('#ffe6a4', C.gold2)) +
    box(0, 86, 64, 6, 0, bands([0, '#000', 0.4], [1, '#000', 0]))
  );
});
piece('footbar', 64, 64, () => {
  return (
    box(0, 0, 64, 64, 0, lacquer()) +
    box(0, 0, 64, 7, 0, C.ink) +
    box(0, 1.5, 64, 4, 0, fade('#ffe6a4', C.gold2)) +
    box(0, 11, 64, 1.5, 0, C.gold3, '', 0, 'opacity=".8"')
  );
});

const paperFill = () => bands([0, '#f9efd7'], [0.35, '#f6e9cb'], [1, '#ecd9b0']);
piece('sheet', 120, 120, () => {
  // The sides run to 121, one unit past the picture. Only the filled shape is closed with Z; the
  // gold and the inner line stay open, so neither is drawn across the foot and the sheet can run
  // on.
  const edge = (inset: number) =>
    `M${inset} 121V${24 + inset}Q${inset} ${1.5 + inset} ${24 + inset} ${1.5 + inset}H${96 - inset}Q${120 - inset} ${1.5 + inset} ${120 - inset} ${24 + inset}V121`;
  return (
    `<path d="${edge(1.5)}Z" fill="${paperFill()}" stroke="${C.ink}" stroke-width="3"/><path d="${edge(4)}" fill="none" stroke="${C.gold2}" stroke-width="2.4"/><path d="${edge(9)}" fill="none" stroke="${C.paper3}" stroke-width="1.2" opacity=".8"/>` +
    [1, -1]
      .map(
        side =>
          `<g transform="translate(${60 - side * 60} 0) scale(${side} 1)">${line('M15 38V25Q15 16 24 16H38M21 31V26Q21 22 25 22H31', C.gold2, 1.8, 0.8)}</g>`,
      )
      .join('')
  );
});
// Along the foot of a sheet, pale enough to be written on: empty paper is no void. Drawn at half its size.
piece('hills', 348, 240, () => {
  const ink = '#c9a467';
  // The ridge in d has to start at x = 0 and end at x = 348, since the path is closed straight
  // down to 240 and back along the foot. The ink fades out before it gets there, so no hard lower
  // edge shows.
  const hill = (d: string, opacity: number) => `<path d="${d}V240H0Z" fill="${bands([0, ink, opacity], [0.7, ink, 0])}"/>`;
  const mist = (x: number, y: number, k: number) => cloud(x, y, k, '#f9efd7', 0.75);
  return (
    hill(
      'M0 96Q30 78 52 44Q62 26 74 42Q92 78 128 92Q150 98 168 70Q178 56 190 70Q214 104 246 66Q262 24 276 14Q290 20 302 52Q320 84 348 78',
      0.21,
    ) +
    mist(96, 108, 0.62) +
    mist(236, 118, 0.8) +
    hill('M0 124Q40 96 78 122Q122 146 168 120Q212 96 252 124Q298 148 348 104', 0.25) +
    mist(28, 150, 0.7) +
    mist(322, 146, 0.6)
  );
});
piece('paper', 80, 80, () => {
  return (
    box(2, 5, 76, 74, 13, '#000', '', 0, 'opacity=".3"') +
    box(1.5, 1.5, 77, 73, 12, paperFill(), C.ink, 2.5) +
    box(4, 4, 72, 68, 9.5, 'none', C.gold2, 2) +
    corners(4, 4, 72, 68, line('M5 18V10Q5 5 10 5H18', C.gold2, 1.4, 0.7))
  );
});
// Two boxes instead of one, because the opacity would otherwise thin out the border along with the
// white ground.
piece(
  'inset',
  48,
  48,
  () => box(1, 1, 46, 46, 10, '#fff', '', 0, 'opacity=".38"') + box(1, 1, 46, 46, 10, 'none', C.paper3, 1.5),
);
piece(
  'row',
  80,
  80,
  () => rowCard(['#fffaf0', '#fdf4e0', '#f6e7c6']) + box(4, 4, 72, 69, 9, 'none', '#fff', 1.4, 'opacity=".8"'),
);
piece('chosen', 64, 64, () => {
  // Insets 10, 8, 6 and 4 get opacities 0.1, 0.19, 0.28 and 0.37. Strokes of 4 at steps of 2
  // overlap, so the glow grows evenly outwards to the frame, which is painted last.
  const glowing = [10, 8, 6, 4].map((inset, i) =>
    box(inset, inset, 64 - inset * 2, 64 - inset * 2, 13 - inset / 2, 'none', '#ffd75e', 4, `opacity="${0.1 + i * 0.09}"`),
  );
  return (
    glowing.join('') +
    box(3, 3, 58, 58, 12, 'none', C.ink, 6) +
    box(3, 3, 58, 58, 12, 'none', fade('#fff2bd', '#f2bd4a', '#c98a26'), 3.6)
  );
});
piece('plate', 64, 54, () => plate(64, 54, 12) + corners(4, 4, 56, 46, line('M3 12V7Q3 3 7 3H12', C.gold2, 1.2, 0.7)));
piece('pill', 88, 44, () => plate(88, 44, 21));

piece(
  'range',
  72,
  46,
  () => box(1.5, 1.5, 69, 43, 21.5, fade('#fff6df', '#ecd6a4'), C.text, 2.6) + box(5, 5, 62, 36, 18, 'none', C.gold2, 1.6),
);
// The steps of the first three, with their names on the front.
for (const [place, height] of [130, 110, 94].entries())
  piece(`step${place + 1}`, 206, height, () => {
    // place counts from 0 and the file name from 1, so step1 is 130 high and takes the first tone.
    // The slanted top keeps its 24 units at any height; the front takes the rest, here 130 - 26 =
    // 104.
    const tone = ['#b9861f', '#8d959c', '#a8643a'][place];
    return (
      `<path d="M18 2H188L204 24H2Z" fill="${fade(lighter(tone, 0.45), tone)}" stroke="${C.ink}" stroke-width="3" stroke-linejoin="round"/>` +
      box(2, 24, 202, height - 26, 5, fade('#7b3226', '#54180f'), C.ink, 3) +
      box(7, 29, 192, height - 36, 3, 'none', C.gold2, 1.8) +
      corners(7, 29, 192, height - 36, line('M5 16V5H16', C.gold, 1.8, 0.8))
    );
  });

piece('heading', 240, 40, () => {
  // Only the left half is written; the return line repeats it mirrored, so the halves meet at 120
  // with the sweeps at full strength. The outer stops end in 00, an alpha of zero, and fade the
  // heading out to both sides.
  const side = `<g>${box(0, 4, 120, 32, 0, sweep('#a3402c00', '#a3402c'), '', 0, 'opacity=".2"')}${box(0, 4, 120, 1.6, 0, sweep('#b9823000', C.gold2))}${box(0, 34.4, 120, 1.6, 0, sweep('#b9823000', C.gold2))}${lozenge(70, 20, 6, C.red)}${lozenge(70, 20, 3, C.gold)}${line('M58 20H36', C.gold2, 1.6, 0.7)}${lozenge(34, 20, 2.6)}</g>`;
  return `${side}<g transform="translate(240 0) scale(-1 1)">${side}</g>`;
});
// The ends use the same colour with alpha 00, so the hue stays the same while the line fades. Both
// halves meet at 48 in full colour.
piece(
  'line',
  96,
  6,
  () => box(0, 2, 48, 2, 0, sweep('#b98a4a00', '#b98a4a')) + box(48, 2, 48, 2, 0, sweep('#b98a4a', '#b98a4a00')),
);

for (const tone of ['red', 'wood', 'jade', 'gold'] as const) piece(`button-${tone}`, 120, 74, () => button(120, 74, tone));

/** What tabs stand on, alike to the upper edge of a sheet. */
const ledge = () => box(0, 0, 96, 3, 0, C.ink) + box(0, 2.8, 96, 2.4, 0, C.gold2);
piece('ledge', 96, 6, ledge);

/**
 * Shared with the pictures that are drawn by what their names say. The unselected tab carries its
 * own strip of ledge, while the selected one has no line beneath its label and so opens into the
 * sheet.
 */
export function tab(on: boolean): string {
  /** Below it turns outwards into the ledge. */
  const edge = (inset: number, foot = 55) =>
    `M-2 ${foot}H${inset}V${15 + inset / 2}Q${inset} ${inset} ${15 + inset / 2} ${inset}H${81 - inset / 2}Q${96 - inset} ${inset} ${96 - inset} ${15 + inset / 2}V${foot}H98`;
  // The clip cuts off the path ends at -2 and 98 and the foot at 55. In the selected tab the ink
  // stroke of 3 around 49.5 covers 48 to 51, and the gold one of 2.4 around 52 covers 50.8 to
  // 53.2. That is just where the ledge, set down at 48, has its ink and gold, so the edge
  // continues without a step from tab to tab. A change to one needs the same change in the other.
  return clipped(
    `<rect width="96" height="${on ? 54 : 53.2}"/>`,
    on
      ? `<path d="${edge(1.5)}" fill="${fade('#fff9ea', '#f8eed5')}"/><path d="${edge(1.5, 49.5)}" fill="none" stroke="${C.ink}" stroke-width="3"/><path d="${edge(4, 52)}" fill="none" stroke="${C.gold2}" stroke-width="2.4"/>` +
          line('M17 8.5H79', C.red, 4.5) +
          lozenge(17, 8.5, 4, C.gold) +
          lozenge(79, 8.5, 4, C.gold)
      : `<path d="${edge(1.5)}" fill="${fade('#8b5c3b', '#5f3a25', '#472917')}" stroke="${C.ink}" stroke-width="3"/><path d="${edge(4.5)}" fill="none" stroke="${C.gold3}" stroke-width="1.6"/>` +
          line('M17 8H79', '#fff', 2, 0.14) +
          `<path d="M3 42H93V48H3Z" fill="#000" opacity=".22"/>` +
          at(0, 48, ledge()),
  );
}
// States arrive as numbers, so 1 is turned into true here; the unselected tab is state 0 and lies
// on top.
states('tab', 96, 54, on => tab(on === 1));
states('subtab', 96, 48, on =>
  on
    ? box(1.5, 2.5, 93, 44, 22, C.ink, '', 0, 'opacity=".25"') +
      box(1.5, 2.3, 93, 42.2, 21, fade('#e2584a', '#b93228', '#8f241c'), '#5a120e', 2.5) +
      box(4.5, 5.3, 87, 36.2, 18, 'none', '#f3cf7e', 1.8) +
      light('M22 8H74Q84 10 88 19Q48 24 8 19Q12 10 22 8Z', 0.15)
    : box(1.5, 1.5, 93, 43, 21.5, '#fffaf0', '', 0, 'opacity=".86"') + box(1.5, 1.5, 93, 43, 21.5, 'none', C.paper3, 1.8),
);

// A tablet that hangs at the side of what it opens.
states('sign', 80, 130, on => {
  const [edge, trim] = on ? ['#5a120e', C.gold2] : [C.ink, C.gold3];
  return (
    box(3, 5, 76, 124, 10, '#000', '', 0, 'opacity=".3"') +
    box(1.5, 1.5, 77, 123, 10, on ? fade('#fff9ea', '#f3e3bd') : fade('#8b5c3b', '#5f3a25', '#472917'), edge, 3) +
    box(5.5, 5.5, 69, 115, 7, 'none', trim, 2) +
    box(20, 10, 40, 4, 2, on ? C.red : '#000', '', 0, `opacity="${on ? 1 : 0.25}"`) +
    corners(5.5, 5.5, 69, 115, line('M4 13V7Q4 4 7 4H13', trim, 1.4, 0.8))
  );
});

// The mark keeps to the left 44 units of the 64; the rest stays empty in both states, as it does
// for the radio.
states('check', 64, 44, on =>
  [
    box(3, 3, 38, 38, 9, fade('#d9c294', '#fbf2dc'), C.text, 2.6),
    box(6.4, 6.4, 31.2, 31.2, 6, 'none', C.paper3, 1.6),
    on ? tick(9, 15, 27) : '',
  ].join(''),
);
states('radio', 64, 44, on =>
  [
    `<circle cx="22" cy="22" r="18.5" fill="${fade('#d9c294', '#fbf2dc')}" stroke="${C.text}" stroke-width="2.6"/><circle cx="22" cy="22" r="15" fill="none" stroke="${C.paper3}" stroke-width="1.6"/>`,
    on
      ? disc(22, 22, 10, glow('#ff9a80', C.red, 0.8, 0.25), 2.6) +
        `<ellipse cx="19" cy="17.5" rx="4" ry="2.4" fill="#fff" opacity=".6"/>`
      : '',
  ].join(''),
);
piece('field', 64, 60, () => {
  return (
    box(1.5, 1.5, 61, 57, 11, bands([0, '#e2cda0'], [0.16, '#f8efda'], [1, '#fdf7e8']), C.soft, 2.2) +
    box(4, 4, 56, 52, 8.5, 'none', C.paper3, 1.2, 'opacity=".7"')
  );
});

/**
 * Drawn on the same 48 by 22 ground as its fillings, so the two fit on each other without an
 * offset: the borders end at 2.6 and a filling begins at 3.
 */
const track = () =>
  box(1, 1, 46, 20, 10, fade('#140a06', '#3a251a'), C.gold3, 2) +
  box(2.2, 2.2, 43.6, 17.6, 8.8, 'none', C.gold2, 0.8, 'opacity=".6"');
/**
 * Returns a draw function and not a string, because piece needs something to call later.
 */
const filling = (a: string, b: string, c: string) => () =>
  box(3, 3, 42, 16, 8, fade(a, b, c)) + box(7, 5, 34, 4, 2, '#fff', '', 0, 'opacity=".4"');
// The tracks look alike whatever their name. The colour comes from the matching $bar picture,
// whose dollar sign is plain text in these quotes.
for (const name of ['track', 'track-red', 'track-gold', 'track-blue']) piece(name, 48, 22, track);
piece('track$bar', 48, 22, filling('#a4e6be', '#4fae7c', '#2c6c4a'));
piece('track-red$bar', 48, 22, filling('#ff9d86', '#dc4837', '#95251b'));
piece('track-gold$bar', 48, 22, filling('#fff0b4', '#f0b93c', '#b9781c'));
piece('track-blue$bar', 48, 22, filling('#b4e2ff', '#4f9ade', '#285d96'));

piece('slider', 48, 16, () => box(1, 2, 46, 12, 6, fade('#2a160d', '#6b4a30'), C.gold3, 1.8));
piece('slider$bar', 44, 44, () => round(44, 'red', disc(22, 21.5, 6, glow('#fff0b8', C.gold2), 2)));

const sign = (d: string) => line(d, C.ink, 10) + line(d, C.cream, 5.5);
/**
 * Signs are drawn around 0,0 and moved to 30,27, slightly above the middle of the button. The
 * arrows further down are given in the button's own coordinates instead, since round gets them
 * unshifted.
 */
const square = (content: string) => button(60, 60, 'wood') + at(30, 27, content);
piece('minus', 60, 60, () => square(sign('M-10 0H10')));
piece('plus', 60, 60, () => square(sign('M-10 0H10M0 -10V10')));
piece('least', 60, 60, () => square(sign('M1 -9L-9 0L1 9M13 -9L3 0L13 9')));
piece('most', 60, 60, () => square(sign('M-1 -9L9 0L-1 9M-13 -9L-3 0L-13 9')));
const arrow = (d: string) => line(d, '#140a06', 11) + line(d, C.gold, 6.5);
piece('left', 60, 60, () => round(60, 'dark', arrow('M35 17L22 30L35 43')));
piece('right', 60, 60, () => round(60, 'dark', arrow('M25 17L38 30L25 43')));

piece('lock', 48, 48, () => padlock(0, 0, 48));

piece('nothing', 180, 150, () => {
  const soft = (d: string, width = 3) => line(d, '#a98458', width);
  // The group opened in the first string is closed in the last one, so added parts must stay
  // between them to share its opacity.
  return (
    `<g opacity=".9">${shadow(90, 134, 64, 8, 0.12)}` +
    `<path d="M42 46H128V118H42Z" fill="#f3e3bf" stroke="#a98458" stroke-width="3"/>` +
    [34, 112].map(y => box(32, y, 106, 14, 7, '#dcc08c', '#a98458', 3)).join('') +
    soft('M56 64H96M56 78H84M56 92H90', 2.6) +
    `<g transform="translate(128 62) rotate(28)">${box(-5, -56, 10, 62, 5, '#cfae78', '#a98458', 3)}<path d="M-7 6H7L5 20Q2 32 0 38Q-2 32 -5 20Z" fill="#8a6543" stroke="#a98458" stroke-width="3" stroke-linejoin="round"/></g>` +
    soft('M20 60q8-10 16 0M146 118q8-8 14 0', 2.6) +
    '</g>'
  );
});

piece('hall', 720, 1600, () => hall());

/** A dark wooden hall: beam and lattice above, pillars at the sides, an even wall between. */
export function hall(colour = '#933024', beams = '#2c5f57'): string {
  // Cells of 40 fill the area of the pale box behind them, 15 across and 3 down. Each is a square
  // with four struts that meet those of its neighbours. All cells form one path, so the opacity is
  // applied once and touching strokes do not get darker.
  let lattice = '';
  for (let x = 60; x < 660; x += 40)
    for (let y = 60; y < 180; y += 40)
      lattice += `M${x + 8} ${y + 8}H${x + 32}V${y + 32}H${x + 8}ZM${x} ${y + 20}H${x + 8}M${x + 32} ${y + 20}H${x + 40}M${x + 20} ${y}V${y + 8}M${x + 20} ${y + 32}V${y + 40}`;
  let boards = '';
  for (let y = 300; y < 1360; y += 132) boards += `M56 ${y}H664`;
  // x is the left edge. At -12 and 672 the picture cuts the 60 wide shaft, which leaves 48 of it
  // visible on either side.
  const pillar = (x: number) =>
    box(x, 84, 60, 1440, 0, sweep(darker(colour, 0.55), colour, darker(colour, 0.55)), C.ink, 3) +
    box(x + 13, 84, 7, 1440, 0, '#fff', '', 0, 'opacity=".08"') +
    box(x - 6, 108, 72, 22, 4, fade(C.gold, C.gold3), C.ink, 3) +
    box(x - 9, 1490, 78, 48, 8, fade('#8f8474', '#4e463b'), C.ink, 3);
  // Within hall this hides the imported cloud: it is a mere gold outline for the beam.
  const cloud = (x: number) =>
    line(`M${x} 58q-14 0-14-11t13-11q4-13 17-9q14-5 16 9q13 0 13 11t-14 11M${x + 10} 50q-1-9 8-8`, C.gold2, 2.5, 0.75);
  // Painted from back to front. The shafts begin at 84, inside the gold band of the beam, so they
  // must follow it. The floor begins at 1530 and covers the lowest 8 units of the pillar bases,
  // which end at 1538.
  return (
    box(0, 0, 720, 1600, 0, bands([0, '#4a2c1d'], [0.3, '#54331f'], [0.62, '#452818'], [1, '#24140c'])) +
    `<ellipse cx="360" cy="620" rx="420" ry="620" fill="${glow('#a06a3c', '#a06a3c00', 0.5, 0.5)}" opacity=".55"/>` +
    line(boards, '#1d0f08', 3, 0.35) +
    line(boards.replaceAll('M56', 'M57'), '#fff', 1, 0.03) +
    box(60, 60, 600, 120, 0, '#e9b866', '', 0, 'opacity=".16"') +
    line(lattice, '#23120a', 5, 0.75) +
    // The bar of a full screen hides all this, also on tall phones.
    box(56, 176, 608, 12, 0, fade('#7a4a2c', '#3b2115'), C.ink, 2.5) +
    box(0, 0, 720, 92, 0, fade(beams, darker(beams, 0.45)), C.ink, 3) +
    box(0, 84, 720, 14, 0, fade(C.gold, C.gold3), C.ink, 2.5) +
    [90, 250, 410, 570].map(cloud).join('') +
    pillar(-12) +
    pillar(672) +
    box(0, 1530, 720, 70, 0, fade('#3a2216', '#1c0f08')) +
    line('M0 1531H720', C.ink, 4)
  );
}

const common = (name: string, size: number, draw: () => string) =>
  rule(`com/common/${name}.png`, () => picture(size, size, draw));
common('btn_close', 60, () =>
  round(
    60,
    'red',
    line('M21 20.5L39 38.5M39 20.5L21 38.5', '#5a120e', 11) + line('M21 20.5L39 38.5M39 20.5L21 38.5', C.cream, 6.5),
  ),
);
common('btn_fanhui', 64, () =>
  round(64, 'red', line('M36 19L23 32L36 45', '#5a120e', 12) + line('M36 19L23 32L36 45', C.cream, 7)),
);
common('btn_wenhao', 52, () => round(52, 'wood', question(13.5, 12.5, 25)));
common('frame_tishi', 32, () => redDot(32));

/**
 * The margins are fixed amounts and not shares. At size 32 the dot has a radius of 9.5 and its
 * white ring ends at 10.8. The size must be above 13, or the radius r - 6.5 is no longer positive.
 */
export function redDot(size: number): string {
  const r = size / 2;
  return `<circle cx="${r}" cy="${r + 1}" r="${r - 5.5}" fill="#000" opacity=".35"/><circle cx="${r}" cy="${r}" r="${r - 6.5}" fill="${glow('#ff7a5c', '#e2231a', 0.8, 0.25)}" stroke="#fff" stroke-width="2.6"/><ellipse cx="${r - 2}" cy="${r * 0.68}" rx="${r * 0.22}" ry="${r * 0.12}" fill="#fff" opacity=".7"/>`;
}
