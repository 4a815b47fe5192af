/*
 * Registers the drawn pictures of the contest, each as a rule under com/familyMj with a function
 * that puts the image together from shared shapes. File names are the link to the rest: panels and
 * scenes ask for way1.png, baoxiang2_kai.png or gh_img_shibai.jpg by name, so a new name has to be
 * carried over there. Within a picture the parts are joined in drawing order, and later ones lie
 * on top.
 */
import { at, box, C, clipped, disc, fade, glow, line, picture, rule, shape, structures, things, view } from '#art';

const { painted, tones } = things;
const { gate, tower, wall } = structures;

const piece = (name: string, width: number, height: number, draw: () => string) =>
  rule(`com/familyMj/${name}`, () => picture(width, height, draw));

piece('ghmj_bg_bzzd.jpg', 720, 1640, () => view(720, 1640, 'treasure contest', { mood: 'dusk', place: 'peaks', horizon: 0.24 }));

// Three ways: over the mountains, across the plain, along the river.
const ways = [
  { mood: 'dawn', place: 'peaks' },
  { mood: 'day', place: 'plain' },
  { mood: 'dusk', place: 'river' },
] as const;
ways.forEach((look, i) => {
  // The road runs from -20 to 720, past both edges of the 700 wide picture; clipping it to the
  // frame cuts the ends off.
  const road = () => shape('M-20 214Q170 178 350 186T720 214V236Q540 206 350 212T-20 238Z', fade('#e6cf9c', '#c4a268'), 3);
  const frame = '<rect x="3" y="3" width="694" height="246" rx="18"/>';
  piece(`way${i + 1}.png`, 700, 252, () => {
    const land = view(700, 252, `way ${i + 1}`, { ...look, horizon: 0.4, open: true });
    return (
      clipped(frame, land + road()) + box(3, 3, 694, 246, 18, 'none', C.ink, 5) + box(8, 8, 684, 236, 14, 'none', C.gold, 2.5)
    );
  });
});

/**
 * The gate comes after wall and towers and so stands in front of them; pole and flag are drawn
 * last.
 */
const town = (name: string, tile: string, flag: string) =>
  piece(
    `${name}.png`,
    136,
    150,
    () =>
      at(68, 138, wall(200), 0.62) +
      at(24, 138, tower(tile), 0.62) +
      at(112, 138, tower(tile), 0.62) +
      at(68, 140, gate(150, tile), 0.66) +
      shape('M68 8V52', 'none', 5) +
      shape('M70 8Q88 2 104 12Q90 18 104 30Q86 26 70 32Z', flag, 3),
  );
town('town1', '#a8483a', '#e8574a');
town('town2', '#3f5f8a', '#4a90d8');

const [plain, fine, noble] = [
  [tones.bronze, tones.wood],
  [tones.silver, tones.blue],
  [tones.gold, tones.red],
] as const;
// This order gives the middle way the gold chest: 1 is bronze, 2 gold, 3 silver. Each is drawn
// closed and, with _kai in its name, open, which are the names that showChests builds.
[plain, noble, fine].forEach(([trim, body], i) => {
  for (const isOpen of [false, true])
    piece(`baoxiang${i + 1}${isOpen ? '_kai' : ''}.png`, 96, 96, () => at(2, 2, things.chest(trim, body, isOpen), 0.92));
});

/** Hangs over a way and names it. */
piece(
  'sign.png',
  150,
  52,
  () => shape('M8 6H142L134 26L142 46H8L16 26Z', fade('#c4453a', '#7d1f1a'), 4) + line('M18 12H132M18 40H132', C.gold2, 2.5, 0.9),
);
// Four arrowheads, 54 apart: the first starts at 12, the last at 174 with its tip at 216, inside
// the width of 230.
piece('march.png', 230, 60, () =>
  [0, 1, 2, 3]
    .map(i =>
      shape(
        `M${12 + i * 54} 8H${30 + i * 54}L${54 + i * 54} 30L${30 + i * 54} 52H${12 + i * 54}L${34 + i * 54} 30Z`,
        fade('#ffe9a8', '#e8a83a'),
        3.5,
      ),
    )
    .join(''),
);
// Trodden by those who fight there.
piece(
  'ground.png',
  290,
  44,
  () => `<ellipse cx="145" cy="22" rx="143" ry="20" fill="${glow('#5a3a22', '#5a3a2200', 0.5, 0.5)}" fill-opacity=".55"/>`,
);
piece('seek.png', 96, 96, () => at(0, 0, painted('magnifying-glass', tones.gold), 0.96));
piece(
  'vs.png',
  96,
  96,
  () => disc(48, 48, 44, fade('#e8574a', '#8c1d18'), 4) + at(14, 14, painted('crossed-swords', tones.paper), 0.68),
);

/**
 * light has to be a six-digit colour, since 00 is added to it for the transparent rim: #ffe9a8
 * becomes #ffe9a800.
 */
const outcome = (name: string, mood: 'dawn' | 'night', sign: () => string, light: string) =>
  piece(
    `${name}.jpg`,
    300,
    400,
    () =>
      view(300, 400, name, { mood, place: 'camp', horizon: 0.5, open: true }) +
      `<ellipse cx="150" cy="200" rx="190" ry="190" fill="${glow(light, `${light}00`, 0.5, 0.5)}" fill-opacity=".5"/>` +
      at(90, 226, sign(), 1.2),
  );
outcome('gh_img_shengli', 'dawn', () => things.chest(tones.gold, tones.red, true), '#ffe9a8');
outcome('gh_img_shibai', 'night', () => painted('broken-shield', tones.iron), '#8fb0d8');
