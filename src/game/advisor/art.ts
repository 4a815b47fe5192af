/*
 * Registers drawing rules for images under com/consultant/, so that a path asked for as a PNG is
 * answered by shapes drawn in code. Backgrounds, name plates and belts take a degree from the path
 * and get their colour from it; bond emblems take a tier, and the fixed pieces have one path
 * apiece. A drawing is a string of joined fragments in which a later one lies over an earlier one,
 * so the order of the joins decides what is covered.
 */
import {
  at,
  box,
  C,
  corners,
  darker,
  emblem,
  fade,
  hall,
  letters,
  lighter,
  line,
  lozenge,
  medallion,
  picture,
  rule,
  shadow,
  shape,
  things,
} from '#art';

/** By the degree of an advisor's learning; 0 is nobody. */
const degrees = ['#6b6258', '#8a7f70', '#4f7a3f', '#3a6c9b', '#7d4aa0', '#a8681e', '#a8362b', '#9a7a1a'];
/**
 * Path parameters are text, so the digit becomes a number first: '3' gives '#3a6c9b'. The ranges
 * in the rules must stay within the eight colours.
 */
const tone = (degree: string) => degrees[Number(degree)];

rule('com/consultant/gw_bg{degree:0-7}.png', ({ degree }) => {
  const colour = tone(degree);
  return picture(80, 80, () => {
    return (
      box(2, 5, 76, 74, 12, '#000', '', 0, 'opacity=".28"') +
      box(1.5, 1.5, 77, 74, 12, fade(colour, darker(colour, 0.35), darker(colour, 0.55)), C.ink, 2.5) +
      corners(5, 5, 70, 67, line('M1 11V5Q1 1 5 1H11', C.gold, 1.8, 0.8))
    );
  });
});

/** The plate with the name at a seat. */
rule('com/consultant/guw_{degree:1-7}.png', ({ degree }) =>
  picture(160, 62, () => {
    const colour = tone(degree);
    return (
      shape('M8 4H152L157 16V46L152 58H8L3 46V16Z', fade(lighter(colour, 0.1), darker(colour, 0.45)), 3) +
      line('M10 9H150', '#fff', 1.5, 0.3) +
      line('M12 31H148', C.gold, 1.2, 0.5)
    );
  }),
);

/** What somebody of this degree wears on his belt. */
rule('com/consultant/xueshi_{degree:1-7}.png', ({ degree }) =>
  picture(
    56,
    56,
    () => medallion(56, tone(degree)) + letters('童生秀举贡进翰'[Number(degree) - 1], 28, 37, 25, C.cream, { width: 5 }),
  ),
);

/**
 * In order of tier, which counts from 1 in the path: tier 1 takes the first entry, tier 4 the
 * last. A wider range in the rule needs another entry here.
 */
const tiers = [
  ['wheat', '#7a8f5a'],
  ['three-friends', '#3f7fb0'],
  ['scroll-unfurled', '#8a55b8'],
  ['temple-gate', '#c2851f'],
] as const;
rule('com/consultant/jiban_bg{tier:1-4}.png', ({ tier }) => {
  const [name, colour] = tiers[Number(tier) - 1];
  return picture(96, 96, () => emblem(96, name, colour));
});

const piece = (name: string, width: number, height: number, draw: () => string) =>
  rule(`com/consultant/${name}.png`, () => picture(width, height, draw));

// Steps lead up to the lord; his advisors sit to both sides.
piece('hall', 720, 1600, () => {
  const carpet = shape('M268 330H452L560 1600H160Z', fade('#7c2018', '#a83226', '#7c2018'), 4);
  const trim = line('M284 336L184 1600M436 336L536 1600', C.gold, 4, 0.8);
  // Lower steps are wider but stay centred on x 360: the first runs from 190 to 530, the third
  // from 122 to 598.
  const steps = [0, 1, 2]
    .map(i => box(190 - i * 34, 330 + i * 14, 340 + i * 68, 16, 3, fade('#b8a68e', '#7a6a58'), C.ink, 3))
    .join('');
  return (
    hall('#7a3426', '#35554e') + carpet + trim + steps + lozenge(360, 420, 16) + lozenge(360, 900, 20) + lozenge(360, 1300, 24)
  );
});

piece('seat', 160, 76, () => {
  const wood = fade('#a86a3c', '#5a331d');
  return (
    shadow(80, 66, 70, 9, 0.4) +
    shape('M14 34H146L152 58H8Z', wood, 3.5) +
    shape('M12 58H28V72H12ZM132 58H148V72H132Z', '#4a2816', 3) +
    shape('M22 18Q80 6 138 18L144 36H16Z', fade('#c0473a', '#7c2018'), 3.5) +
    line('M30 24Q80 14 130 24', C.gold, 2.5, 0.8)
  );
});

piece('empty', 60, 60, () => emblem(60, 'person', '#5d4a3a', '#cdb692'));
piece('people', 80, 80, () => at(0, 0, things.people(), 0.8));

/**
 * The shape points up; to point down, y becomes 36 - y, so the tip at 3 lands at 33. That 36 is
 * the height of both pieces and has to change with it.
 */
const arrow = (colour: string, isUp: boolean) =>
  `<g transform="${isUp ? '' : 'translate(0 36) scale(1 -1)'}">${shape('M16 3L29 18H21V33H11V18H3Z', fade(lighter(colour, 0.3), colour), 3)}</g>`;
piece('lv_jtou', 32, 36, () => arrow('#3ea457', true));
piece('hong_jtou', 32, 36, () => arrow('#d8503f', false));
