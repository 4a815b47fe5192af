/*
 * Draws the pictures of the bear game as SVG and ties each to the file path under which the game
 * loads it. Small helpers return pieces of markup that are joined into scenes, so what comes later
 * in a sum lies on top. The backdrops, the stills and the animations each have a wrapper that
 * makes the rule. One function draws the bear for every animation from a pose, and the frames
 * differ only in how far the turn has come. Several sizes are repeated in the game's code and must
 * agree with it.
 */
import { animation, at, bands, C, disc, fade, glow, light, line, picture, random, rod, rule, shadow, shape } from '#art';

const folder = 'com/MiniGame/BearGame';
const ice = { light: '#ffffff', top: '#e4f6ff', side: '#8fcdf0', deep: '#4d93c8', line: '#1f4b74' };

const blob = (d: string, fill: string, width = 4) =>
  `<path d="${d}" fill="${fill}" stroke="${ice.line}" stroke-width="${width}" stroke-linejoin="round"/>`;

/** A floe whose lower edge is at `h`, with snow on it. */
function floe(w: number, h: number, top: number, colour = ice.side, deep = ice.deep): string {
  // The seam between snow and ice, just over half way down: with h 110 and top 10 it is 10 + 52 =
  // 62. The snow is drawn last and hangs over it.
  const rim = top + (h - top) * 0.52;
  return (
    blob(
      `M6 ${rim}L${w * 0.12} ${h - 14}L${w * 0.3} ${h - 4}L${w * 0.46} ${h - 12}L${w * 0.66} ${h - 3}L${w * 0.86} ${h - 13}L${w - 6} ${rim}Z`,
      fade(colour, deep),
    ) +
    light(`M${w * 0.3} ${h - 6}L${w * 0.36} ${rim + 8}H${w * 0.44}L${w * 0.46} ${h - 14}Z`, 0.35) +
    light(`M${w * 0.66} ${h - 6}L${w * 0.7} ${rim + 8}H${w * 0.78}L${w * 0.84} ${h - 15}Z`, 0.25) +
    blob(
      `M5 ${rim - 4}Q${w * 0.04} ${top + 4} ${w * 0.22} ${top + 6}Q${w * 0.4} ${top - 6} ${w * 0.58} ${top + 3}Q${w * 0.82} ${top - 2} ${w * 0.94} ${top + 14}Q${w} ${rim - 12} ${w - 5} ${rim}Q${w * 0.86} ${rim + 12} ${w * 0.74} ${rim + 4}Q${w * 0.58} ${rim + 16} ${w * 0.44} ${rim + 5}Q${w * 0.28} ${rim + 14} ${w * 0.16} ${rim + 4}Q${w * 0.06} ${rim + 8} 5 ${rim - 4}Z`,
      fade(ice.light, ice.top),
    ) +
    line(`M${w * 0.2} ${top + 16}Q${w * 0.34} ${top + 8} ${w * 0.5} ${top + 13}`, '#b9e0f5', 4, 0.9)
  );
}

const fish = (x: number, y: number, k = 1, turn = 0) =>
  at(
    x,
    y,
    shape('M-26 0Q-8 -17 14 -3L28 -12L25 0L28 13L14 4Q-8 17 -26 0Z', fade('#ffb56b', '#e8743b'), 3.5) +
      disc(-13, -3, 2.6, C.ink, 0),
    k,
    turn,
  );

/**
 * Here x and y are the middle of its foot, and w is half its width.
 */
const crystal = (x: number, y: number, h: number, w: number, colour = '#9fdcf8') =>
  blob(
    `M${x - w} ${y}L${x - w * 0.7} ${y - h * 0.7}L${x} ${y - h}L${x + w * 0.7} ${y - h * 0.66}L${x + w} ${y}Z`,
    fade('#ffffff', colour),
    3.5,
  ) + light(`M${x - w * 0.4} ${y}L${x - w * 0.35} ${y - h * 0.7}L${x} ${y - h}V${y}Z`, 0.5);

const snow = (seed: string, w: number, h: number, count: number) => {
  // Seeded, so the same flakes fall wherever the same seed is used. Radii run from 1.5 to 5.
  const next = random(seed);
  return Array.from(
    { length: count },
    () =>
      `<circle cx="${(next() * w).toFixed(0)}" cy="${(next() * h).toFixed(0)}" r="${(1.5 + next() * 3.5).toFixed(1)}" fill="#fff" fill-opacity="${(0.35 + next() * 0.5).toFixed(2)}"/>`,
  ).join('');
};

/** Ice mountains, sinking into the haze. */
const peaks = (w: number, base: number, height: number, colour: string, seed: string) => {
  const next = random(seed);
  let hills = '';
  let caps = '';
  // Starts left of the picture and ends right of it, so that hills cut off by the edges come too.
  // With a height of 300 they stand 150 to 255 apart and are 165 to 300 high.
  for (let x = -40; x < w + 60; x += height * (0.5 + next() * 0.35)) {
    const h = height * (0.55 + next() * 0.45);
    const half = h * 0.62;
    hills += `M${x - half} ${base}L${x - half * 0.3} ${base - h * 0.72}L${x} ${base - h}L${x + half * 0.36} ${base - h * 0.64}L${x + half} ${base}Z`;
    // The cap runs along the shoulders and tip of the hill above, so the shares 0.3, 0.72, 0.36
    // and 0.64 must be the same in both paths.
    caps += `M${x - half * 0.3} ${base - h * 0.72}L${x} ${base - h}L${x + half * 0.36} ${base - h * 0.64}L${x + half * 0.12} ${base - h * 0.7}L${x - half * 0.04} ${base - h * 0.58}L${x - half * 0.16} ${base - h * 0.7}Z`;
  }
  return `<path d="${hills}" fill="${bands([0, colour], [1, '#d9f1fb'])}"/><path d="${caps}" fill="#fff" fill-opacity=".85"/>`;
};

const ripples = (w: number, from: number, to: number, seed: string) => {
  const next = random(seed);
  let d = '';
  // Rows lie 34 apart. One ripple is 64 long and the next starts at least 120 further on, so two
  // in a row never touch.
  for (let y = from; y < to; y += 34)
    for (let x = next() * 90; x < w; x += 120 + next() * 110)
      d += `M${x.toFixed(0)} ${(y + next() * 20).toFixed(0)}q16 -8 32 0q16 8 32 0`;
  return line(d, '#fff', 4, 0.28);
};

/**
 * Both strokes run from -40 to 780, past the edges of a picture 720 wide, so that their ends stay
 * out of sight.
 */
const aurora = (y: number) =>
  line(`M-40 ${y}Q160 ${y - 130} 360 ${y - 20}T780 ${y - 60}`, '#8ff0cf', 64, 0.18) +
  line(`M-40 ${y + 60}Q200 ${y - 60} 420 ${y + 40}T780 ${y}`, '#b9a5f5', 44, 0.16);

const W = 720;
const H = 1404;
/**
 * The drawing is passed on as a function, as it is in the wrappers below, so its colours are made
 * only once picture calls it.
 */
const backdrop = (name: string, draw: () => string) => rule(`${folder}/${name}.jpg`, () => picture(W, H, draw));
const ground = (...colours: [number, string][]) => `<rect width="${W}" height="${H}" fill="${bands(...colours)}"/>`;

// The sharp change from 0.55 to 0.56 is the waterline: 772 to 786 of 1404. The two rows of peaks
// have their feet there, at 775 and 790, and would float or drown if only one of these were moved.
backdrop(
  'start_bg',
  () =>
    ground([0, '#3d78b8'], [0.3, '#8cc9ec'], [0.55, '#e2f5fb'], [0.56, '#62b7e4'], [1, '#2c74b5']) +
    aurora(190) +
    peaks(W, 775, 300, '#8db9dd', 'far') +
    peaks(W, 790, 170, '#b5d8ee', 'near') +
    ripples(W, 820, H, 'sea') +
    snow('start', W, 1100, 90),
);
// No waterline and no ripples here, because TipPage lets a sea of its own rise in front of it.
backdrop(
  'tip_bg',
  () =>
    ground([0, '#5794cf'], [0.45, '#b4def3'], [0.8, '#f2fbfe'], [1, '#c9ebf9']) +
    aurora(260) +
    peaks(W, 1130, 380, '#9cc5e4', 'tips') +
    snow('tips', W, H, 90),
);
// The waterline lies lower than on the start page, at 1011 to 1025, with the feet of the peaks at
// 1022 and the first ripples at 1050.
backdrop(
  'game_bg',
  () =>
    ground([0, '#2f63a6'], [0.4, '#7dbfe8'], [0.72, '#d8f1fa'], [0.73, '#59b1e0'], [1, '#2669ab']) +
    aurora(240) +
    peaks(W, 1022, 330, '#86b4da', 'game') +
    ripples(W, 1050, H, 'play') +
    snow('game', W, 1150, 110),
);

/**
 * PNG, because these have see-through surroundings, which a JPEG like the backdrops cannot hold.
 */
const still = (name: string, w: number, h: number, draw: () => string) =>
  rule(`${folder}/${name}.png`, () => picture(w, h, draw));

still(
  'start_di',
  639,
  357,
  () => floe(639, 352, 40) + crystal(70, 150, 70, 26) + crystal(112, 160, 44, 18) + fish(520, 128, 1.3, -12),
);
still('start_bin', 158, 63, () => floe(158, 61, 8));
still('start_tree', 389, 454, () => {
  // One layer of branches around x 190: y is its skirt, w is half its width, and its tip is 0.95
  // of w higher. Drawn from the lowest up, each covers the tip below it: the first ends at 247,
  // and the skirt of the second hangs at 280.
  const tier = (y: number, w: number) =>
    blob(
      `M${190 - w} ${y}Q${190 - w * 0.5} ${y - 30} 190 ${y - w * 0.95}Q${190 + w * 0.5} ${y - 30} ${190 + w} ${y}Q${190 + w * 0.5} ${y + 20} 190 ${y + 8}Q${190 - w * 0.5} ${y + 20} ${190 - w} ${y}Z`,
      fade('#5fae9a', '#2c6f75'),
    ) +
    light(
      `M${190 - w * 0.82} ${y - 8}Q${190 - w * 0.4} ${y - 32} 190 ${y - w * 0.95}Q${190 + w * 0.4} ${y - 32} ${190 + w * 0.82} ${y - 8}Q${190 + w * 0.4} ${y - 30} ${190 + w * 0.2} ${y - 22}Q190 ${y - 40} ${190 - w * 0.24} ${y - 20}Q${190 - w * 0.5} ${y - 30} ${190 - w * 0.82} ${y - 8}Z`,
      0.95,
    );
  return (
    shadow(190, 432, 120, 16, 0.2) +
    shape('M172 434L178 360H204L210 434Z', '#7a5236') +
    tier(372, 132) +
    tier(280, 108) +
    tier(196, 80) +
    tier(126, 54)
  );
});
// Mountains, then a blue board in front, then snow along its upper edge. There is no lettering in
// the picture.
still(
  'start_title',
  617,
  461,
  () =>
    blob('M40 300L96 150L150 200L206 70L270 150L318 22L372 148L424 84L480 196L530 156L580 300Z', fade('#ffffff', '#a9dcf5'), 6) +
    light('M206 70L270 150L240 290H150Z', 0.5) +
    light('M318 22L372 148L350 290H290Z', 0.5) +
    blob('M20 300Q24 246 84 252H534Q594 246 598 300V372Q594 428 534 422H84Q24 428 20 372Z', fade('#5aaee0', '#276ba9'), 6) +
    `<path d="M40 302Q44 268 88 272H530Q574 268 578 302" fill="none" stroke="#cdeefb" stroke-width="6" stroke-linecap="round"/>` +
    blob(
      'M70 246Q100 226 140 244Q190 220 240 244Q300 224 350 244Q410 222 460 244Q510 226 552 250Q560 274 530 270Q510 292 488 270Q430 282 400 268Q380 300 354 270Q290 282 240 268Q222 290 202 268Q150 282 110 268Q84 286 70 246Z',
      '#ffffff',
      4,
    ),
);
still(
  'start_menu',
  295,
  // The bear stands below it.
  90,
  () =>
    shadow(148, 82, 126, 6, 0.25) +
    shape('M10 41Q10 5 50 5H245Q285 5 285 41Q285 78 245 78H50Q10 78 10 41Z', fade('#ffd873', '#f0a23c', '#c96f1c'), 5) +
    light('M28 34Q30 15 56 15H239Q265 15 267 34Q200 44 148 41Q90 44 28 34Z', 0.38),
);
// The sizes of the three floes stand again in the looks of gameBin, which scales them by a width
// of 243. Change both together, or they come out stretched.
still('game_bin', 243, 112, () => floe(243, 110, 10));
still('game_bin2', 243, 112, () => floe(243, 110, 10, '#ffc46e', '#d97a2a') + fish(62, 40, 0.7, 8) + fish(186, 36, 0.7, -14));
// Its floe is as deep as the others, 98 to 198 against 10 to 110; the extra 88 make room for the
// crystals. Since a floe catches the bear by its lower edge, they do not change where he lands.
still(
  'game_bin3',
  243,
  200,
  () =>
    crystal(52, 132, 92, 26, '#c9a3f3') +
    crystal(196, 130, 112, 28, '#c9a3f3') +
    crystal(160, 122, 66, 18, '#e3c9fb') +
    floe(243, 198, 98, '#b98bea', '#6a3fb0'),
);
// The crystals and the flag come before the floe, so its snow hides their feet. gameBin repeats
// 584 / 632 for the shape, and gameManage sets the bear at 0.78 of the height, which is about 455
// here.
still('end_di', 632, 584, () => {
  const flag =
    rod('M452 330V120', '#8a5a34', 8) +
    shape('M456 124Q500 104 532 130T600 128V198Q560 214 528 196T456 198Z', fade('#f0705a', '#b5302a'), 4);
  return (
    crystal(96, 360, 190, 56) +
    crystal(176, 340, 120, 38) +
    crystal(556, 372, 130, 40) +
    flag +
    floe(632, 578, 262) +
    fish(210, 398, 1.2, 10)
  );
});
still('star', 32, 32, () => light('M16 3L20 12L30 13L22 19L25 29L16 23L7 29L10 19L2 13L12 12Z', 1, '#ffe27a'));
still('over_shui', 288, 216, () => {
  // The middle of the round part is at x and y, and the tip is 1.9 radii higher: for y 66 and r 10
  // it is at 47.
  const drop = (x: number, y: number, r: number) =>
    blob(
      `M${x} ${y - r * 1.9}Q${x + r} ${y - r * 0.3} ${x + r * 0.8} ${y + r * 0.3}A${r * 0.9} ${r * 0.9} 0 0 1 ${x - r * 0.8} ${y + r * 0.3}Q${x - r} ${y - r * 0.3} ${x} ${y - r * 1.9}Z`,
      '#c8efff',
      3,
    );
  return (
    blob(
      'M14 190Q30 120 62 96Q70 140 92 150Q90 70 128 24Q150 90 164 150Q186 96 214 84Q214 130 232 146Q252 116 268 118Q264 170 276 190Q146 224 14 190Z',
      fade('#ffffff', '#7cc8ee'),
    ) +
    light('M110 180Q104 110 128 60Q140 120 146 180Z', 0.6) +
    drop(44, 66, 10) +
    drop(184, 44, 12) +
    drop(250, 78, 9)
  );
});

interface Pose {
  /** Up from the ground, and how far it is squeezed: 1 is upright. */
  up?: number;
  /**
   * The width makes up for the height: 0.95 draws him 1.05 times as wide.
   */
  squash?: number;
  /** Of the arms: 0 hang, 1 are up. */
  arms?: number;
  /** Turn of the stride or of the scarf, 0 to 1. */
  turn?: number;
  /**
   * How far the feet swing: 1 is 14 to either side, 0 keeps them still.
   */
  stride?: number;
  happy?: boolean;
}

/** A polar bear, its feet on (0, 0). */
function bear({ up = 0, squash = 1, arms = 0, turn = 0, stride = 0, happy = false }: Pose): string {
  // One whole sine over the turn, so the last frame leads back to the first without a jerk. Legs,
  // arms and scarf all follow it.
  const wave = Math.sin(turn * Math.PI * 2);
  const fur = () => fade('#ffffff', '#eaf3fb', '#c6d9ea');
  // Only the foot moves with the swing; the hip stays where the body covers it.
  const leg = (x: number, swing: number) =>
    blob(
      `M${x - 22} ${-44}Q${x - 26 + swing} -4 ${x - 18 + swing} -2H${x + 22 + swing}Q${x + 28 + swing} -16 ${x + 20} -44Z`,
      fur(),
    );
  const arm = (side: number) => {
    // Hanging arms are turned by 14, raised ones by -114, each with 6 of sway. The side then
    // mirrors the turn for the other arm.
    const lift = -arms * 128 + wave * 6;
    return at(side * 52, -96, blob('M-15 -6Q-22 40 -6 54Q12 58 16 40Q20 14 14 -8Z', fur()), 1, side * (lift + 14));
  };
  // The edge at the neck is fixed and the free end waves. It reaches 150 to the right, farther
  // than any other part of him.
  const scarf =
    shape(
      `M34 -112Q78 ${-118 + wave * 12} 112 ${-104 - wave * 16}L150 ${-112 + wave * 18}L146 ${-82 + wave * 18}Q90 ${-78 - wave * 10} 30 -90Z`,
      fade('#ef6a55', '#b5302a'),
      4,
    ) + line(`M118 ${-104 - wave * 10}L116 ${-84 - wave * 6}`, '#ffd873', 5);
  // A happy eye is a closed arc, the other an open one with a glint.
  const eye = (x: number) =>
    happy
      ? line(`M${x - 7} -148Q${x} -158 ${x + 7} -148`, ice.line, 5)
      : `<ellipse cx="${x}" cy="-148" rx="5.5" ry="7.5" fill="#1c2c40"/><circle cx="${x - 2}" cy="-151" r="2.2" fill="#fff"/>`;
  const head =
    disc(-40, -186, 15, '#eef5fb') +
    disc(30, -188, 15, '#eef5fb') +
    `<circle cx="-40" cy="-185" r="7" fill="#f3b9b4"/><circle cx="30" cy="-187" r="7" fill="#f3b9b4"/>` +
    blob('M-66 -146Q-66 -196 -6 -198Q54 -196 54 -146Q54 -104 -6 -102Q-66 -104 -66 -146Z', fur()) +
    blob('M-42 -134Q-40 -152 -16 -152Q8 -152 10 -134Q8 -114 -16 -113Q-40 -114 -42 -134Z', '#ffffff', 3) +
    `<ellipse cx="-17" cy="-142" rx="10" ry="7" fill="#24384f"/>` +
    line(happy ? 'M-30 -130Q-17 -112 -3 -130' : 'M-17 -135V-127Q-26 -121 -30 -127M-17 -127Q-9 -121 -4 -127', ice.line, 3.5) +
    eye(-40) +
    eye(12) +
    '<ellipse cx="-52" cy="-128" rx="8" ry="5" fill="#f7a8a0" opacity=".7"/><ellipse cx="26" cy="-128" rx="8" ry="5" fill="#f7a8a0" opacity=".7"/>';
  // The order is the depth: the scarf's tail is behind everything. Arms at rest go behind the
  // head, but past 0.5 they are drawn last, or the head would hide the raised paws. The legs take
  // opposite swings, which makes the stride.
  const body =
    scarf +
    leg(-24, -stride * wave * 14) +
    leg(24, stride * wave * 14) +
    blob('M-58 -52Q-62 -116 0 -118Q62 -116 58 -52Q52 -18 0 -18Q-52 -18 -58 -52Z', fur()) +
    light('M-34 -54Q-34 -92 -4 -92Q28 -92 28 -54Q22 -30 -4 -30Q-30 -30 -34 -54Z', 0.9) +
    (arms > 0.5 ? '' : arm(-1) + arm(1)) +
    head +
    shape('M-56 -110Q-4 -84 50 -110Q58 -98 48 -90Q-4 -68 -54 -90Q-62 -100 -56 -110Z', fade('#ef6a55', '#b5302a'), 4) +
    (arms > 0.5 ? arm(-1) + arm(1) : '');
  // His feet are the origin, so squeezing him keeps them on the ground. Up is negative, as y grows
  // downwards.
  return at(0, -up, body, `${2 - squash} ${squash}`);
}

const config = 'com/config/MiniGame/BearGame';
/**
 * Frames count from 1 but the turn from 0: eight frames give 0, 0.125 and so on to 0.875. The full
 * turn is left out, as it would show the first frame twice.
 */
const moving = (
  file: string,
  atlas: string,
  count: number,
  interval: number,
  [w, h]: [number, number],
  draw: (turn: number) => string,
) =>
  animation(`${config}/${file}.ani`, `${folder}/${atlas}/{frame:1-${count}}.png`, interval, frame =>
    picture(w, h, () => draw((frame - 1) / count)),
  );

/** The bear stands left of the middle: there he is caught by the floes. */
const figure: [number, number] = [300, 240];
/**
 * With the feet at 122 the scarf ends near 272 of the 300, which leaves room for it. The walk and
 * both leaps share this place and size, so he does not jump aside when gameManage swaps one for
 * another.
 */
const standing = (pose: Pose) => at(122, 236, bear(pose));

// The arms go from 0 to 0.4 and so stay behind the head. He breathes twice in a loop and smiles in
// the last three of the eight frames.
moving('Start_bear', 'start_bear', 8, 110, [300, 250], turn =>
  at(
    150,
    244,
    bear({
      turn,
      arms: 0.2 + 0.2 * Math.sin(turn * 2 * Math.PI),
      squash: 1 - 0.02 * Math.sin(turn * 4 * Math.PI),
      happy: turn > 0.6,
    }),
  ),
);
// He dips twice in a loop, once for each foot.
moving('Tips_bear', 'tips_bear', 8, 70, figure, turn =>
  standing({ turn, stride: 1, squash: 0.98 + 0.02 * Math.cos(turn * 4 * Math.PI) }),
);
moving('bear_jump', 'bear_jump', 6, 80, figure, turn => standing({ turn, up: 8, arms: 0.9, squash: 1, stride: 0.6 }));
moving('bear_jump3', 'bear_jump3', 6, 60, figure, turn => {
  const sparks = Array.from({ length: 6 }, (_, i) => {
    // The sparks are a sixth of a fall apart, so some are starting while others fade. Even at 60
    // the size is still 1.2 - 60 / 70, about 0.34, and never turns negative.
    const away = ((turn + i / 6) % 1) * 60;
    return at(40 + i * 32, 190 + away * 0.7, shape('M0 -9L3 -3L9 0L3 3L0 9L-3 3L-9 0L-3 -3Z', '#ffe27a', 2), 1.2 - away / 70);
  });
  return sparks.join('') + standing({ turn, up: 8, arms: 1, happy: true, stride: 0.6 });
});
moving('winner_bear', 'winner_bear', 8, 90, [320, 290], turn => {
  // Without its sign the sine gives two hops in a loop. At the top he is 26 up and the shadow has
  // shrunk from 70 to 52; on the ground he is squeezed to 0.95.
  const hop = Math.abs(Math.sin(turn * Math.PI * 2));
  return (
    shadow(160, 280, 70 - hop * 18, 8, 0.25) +
    at(160, 282, bear({ turn, up: hop * 26, arms: 1, happy: true, squash: 1 - 0.05 * (1 - hop) }))
  );
});
moving('winner_yanhua', 'winner_yanhua', 10, 70, [360, 360], turn => {
  // Quick at first, then slower: half way through the turn the rays already have 0.75 of their
  // length.
  const reach = 1 - (1 - turn) ** 2;
  const ray = (i: number) => {
    const colour = ['#ffe27a', '#ff9a8a', '#9fe8ff', '#d9b3ff'][i % 4];
    // Long and short rays take turns. The longest ends 165 from the middle at 180, so with the sag
    // of at most 14 it stays inside the 360.
    const far = (i % 2 ? 165 : 120) * reach;
    const angle = (i * Math.PI) / 12;
    const place = (r: number) =>
      `${(180 + Math.cos(angle) * r).toFixed(1)} ${(180 + Math.sin(angle) * r + turn * turn * 14).toFixed(1)}`;
    // Rays grow thinner and fainter as they go out: in the last frame, at 0.9, the width is 1.8
    // and the opacity 0.25.
    return line(`M${place(far * 0.72)}L${place(far)}`, colour, 9 * (1.1 - turn), 1.15 - turn);
  };
  return `<circle cx="180" cy="180" r="${40 + 130 * reach}" fill="${glow('#fff7d0', '#ffb56b', 0.5, 0.5)}" fill-opacity="${(0.3 * (1 - turn)).toFixed(2)}"/>${Array.from({ length: 24 }, (_, i) => ray(i)).join('')}`;
});
/** The device leans to both sides, and a finger taps. */
moving('Tips_tipbox', 'tips_tipbox', 12, 110, [500, 400], turn => {
  const lean = Math.sin(turn * 2 * Math.PI);
  const phone =
    shape('M-66 -110Q-66 -126 -50 -126H50Q66 -126 66 -110V110Q66 126 50 126H-50Q-66 126 -66 110Z', '#34435c', 6) +
    `<rect x="-54" y="-108" width="108" height="212" rx="6" fill="${fade('#8fd0f2', '#e2f6fd')}"/>` +
    at(lean * 26, 70, bear({ turn, stride: 1 }), 0.46) +
    at(-50, 60, floe(100, 34, 0));
  // Lit while the device leans its way by more than 0.2. Of the twelve frames five light the right
  // arrow, five the left, and the two upright ones neither.
  const arrow = (side: number) =>
    at(250 + side * 168, 200, shape('M0 -44L44 0L0 44V18H-30V-18H0Z', lean * side > 0.2 ? '#ffd873' : '#dcecf7', 5), `${side} 1`);
  return (
    blob('M20 60Q20 16 64 16H436Q480 16 480 60V340Q480 384 436 384H64Q20 384 20 340Z', fade('#ffffff', '#d5edf9'), 6) +
    arrow(-1) +
    arrow(1) +
    at(250, 200, phone, 1, lean * 16)
  );
});
/** As wide as the stage, wherever it leans to. */
moving('Tips_sea', 'tips_sea', 4, 140, [1760, 90], turn => {
  let crest = 'M0 90V40';
  // A wave is a crest and its mirrored trough, 110 long, so sixteen fill the width. The height of
  // the crests differs along the row and shifts with the turn, which makes the swell travel.
  for (let x = 0; x < 1760; x += 110) crest += `q27 ${-34 - 8 * Math.sin((turn + x / 440) * 2 * Math.PI)} 55 0t55 0`;
  // The fill is the colour of the sea that TipPage draws beneath, so no seam shows. The foam
  // starts at the crest, or a white line would run down the left edge.
  return `<path d="${crest}V90Z" fill="#79d0f7"/>${line(crest.replace('M0 90V40', 'M0 40'), '#ffffff', 9, 0.9)}`;
});
