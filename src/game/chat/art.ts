/*
 * Registers how the chat's pictures are drawn, each under the path by which the views ask for it.
 * A rule holds a function that draws the picture when it is called. Bubbles and tips share the
 * colours in papers, so a change there reaches both.
 */
import { at, box, C, disc, fade, picture, redDot, rule, things } from '#art';

const papers = { bubble: ['#fffdf4', '#f8edd3'], bubbleOwn: ['#eef8dc', '#dcefc4'] } as const;
for (const [name, [high, low]] of Object.entries(papers))
  rule(`com/chat/${name}.png`, () =>
    picture(
      60,
      60,
      () => box(3, 5, 54, 53, 15, C.ink, '', 0, 'opacity=".25"') + box(2, 2, 56, 53, 15, fade(high, high, low), C.ink, 2.5),
    ),
  );

/**
 * The path has to stay open: SVG fills it all the same, but draws no outline along the side that
 * meets the bubble.
 */
const tip = (paper: string, path: string) =>
  `<path d="${path}" fill="${paper}" stroke="${C.ink}" stroke-width="2.5" stroke-linejoin="round"/>`;
rule('com/chat/tip.png', () => picture(17, 26, () => tip(papers.bubble[0], 'M17 3L3 10L17 20')));
rule('com/chat/tipOwn.png', () => picture(17, 26, () => tip(papers.bubbleOwn[0], 'M0 3L14 10L0 20')));

const { tones } = things;
/**
 * ChatSysItem.getTipImage builds paths from these same names, so rename them in both places.
 */
const signs = {
  icon_tieshi: ['light-bulb', tones.gold],
  icon_jianwen: ['scroll-unfurled', tones.jade],
  icon_gonggao: ['megaphone', tones.red],
  icon_xitong: ['cog', tones.iron],
} as const;
for (const [name, [sign, tone]] of Object.entries(signs))
  rule(`com/chat/${name}.png`, () => picture(40, 40, () => at(0, 0, things.painted(sign, tone), 0.4)));

// The banner of notices, and the dot of many messages.
rule('com/main/zjm_ltian_nrbg.png', () =>
  picture(40, 42, () => box(1, 1, 38, 40, 8, '#2a1710', C.gold2, 2, 'fill-opacity=".88"')),
);
rule('com/main/frame_tishi2.png', () =>
  picture(32, 32, () => redDot(32) + [10, 16, 22].map(x => disc(x, 16, 1.8, '#fff', 0)).join('')),
);
