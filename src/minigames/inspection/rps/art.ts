/*
 * Draws the pictures of the game as SVG text, each under a rule for its path. The variable part of
 * a path, such as the kind of hand or the side, reaches the drawing function as a string and picks
 * the shape, colour or word. The three hands are drawn once as functions and used both for the
 * large hands and for the round choice buttons. Within a picture, what comes later in the text
 * covers what came before.
 */
import {
  at,
  bands,
  box,
  C,
  clipped,
  cloudScroll,
  darker,
  disc,
  fade,
  glow,
  letters,
  light,
  lighter,
  line,
  medallion,
  picture,
  round,
  rule,
  shadow,
  shape,
} from '#art';

const folder = 'com/subGame/subGame_rps';
const skin = { light: '#fbd9b0', plain: '#f0bd8c', deep: '#cf8f60' };

type Point = readonly [x: number, y: number];

/** Fingers, palm and thumb flow into one another: one outline goes around them all. */
function hand(palm: string, fingers: readonly (readonly [from: Point, to: Point, width: number])[], detail: string): string {
  // Each finger becomes one thick line: from [96, 160] to [62, 36] gives `M96 160L62 36`.
  const bones = fingers.map(([from, to, width]) => [`M${from.join(' ')}L${to.join(' ')}`, width] as const);
  const fill = fade(skin.light, skin.plain, skin.plain);
  // All the ink is laid down before any skin. The skin then covers the ink wherever finger and
  // palm overlap, and only the outer rim is left. A finger of width 42 lies on ink of width 52,
  // which leaves 5 on each side, as much as the palm's stroke of 10 shows outside its edge.
  return (
    bones.map(([d, width]) => line(d, C.ink, width + 10)).join('') +
    `<path d="${palm}" fill="${C.ink}" stroke="${C.ink}" stroke-width="10" stroke-linejoin="round"/>` +
    bones.map(([d, width]) => line(d, skin.plain, width)).join('') +
    `<path d="${palm}" fill="${fill}"/>` +
    bones.map(([d, width]) => line(d, skin.light, width * 0.3, 0.55)).join('') +
    detail
  );
}

const crease = (d: string, width = 4) => line(d, skin.deep, width);
/** A folded finger, seen from its knuckles. */
const folded = (x: number, y: number, width: number, height: number) =>
  box(x, y, width, height, width / 2, fade(skin.light, skin.plain, skin.deep), C.ink, 5) +
  light(
    `M${x + 9} ${y + 14}Q${x + width / 2} ${y + 4} ${x + width - 9} ${y + 14}V${y + 24}Q${x + width / 2} ${y + 16} ${x + 9} ${y + 24}Z`,
    0.5,
  );
/**
 * Three lines on one path: ink, skin and a narrow highlight, at the usual width 48, 38 and about
 * 11 wide. The thumb brings its own ink and is added after the palm, so it lies across the fist
 * with a full outline and does not melt into it.
 */
const thumb = (d: string, width = 38) =>
  line(d, C.ink, width + 10) + line(d, skin.plain, width) + line(d, skin.light, width * 0.3, 0.6);

/** 260 by 300, the wrist at the middle of the lower edge. */
const hands: readonly (() => string)[] = [
  () =>
    hand('M52 128Q50 86 92 84H176Q212 86 210 130V196Q206 244 176 262V300H88V262Q54 240 52 196Z', [], '') +
    [52, 91, 130, 169].map(x => folded(x, 78 + Math.abs(x - 110) * 0.12, 42, 84)).join('') +
    thumb('M62 204Q96 188 148 186') +
    crease('M88 268Q130 280 176 268'),
  () =>
    hand(
      'M62 150Q70 130 130 132Q196 130 204 158V208Q200 248 176 262V300H88V262Q58 240 60 200Z',
      [
        [[96, 160], [62, 36], 42],
        [[138, 156], [172, 30], 42],
      ],
      '',
    ) +
    folded(128, 136, 40, 76) +
    folded(167, 144, 38, 70) +
    thumb('M74 214Q106 202 148 204') +
    crease('M88 268Q130 280 176 268'),
  () =>
    hand(
      'M66 150Q130 126 198 152L200 206Q198 246 176 262V300H88V262Q62 240 62 206Z',
      [
        [[84, 166], [54, 62], 36],
        [[114, 150], [104, 28], 38],
        [[148, 150], [158, 28], 38],
        [[180, 166], [208, 66], 34],
        [[84, 226], [26, 168], 38],
      ],
      crease('M78 196Q118 210 132 252') + crease('M96 178Q150 168 188 192') + crease('M88 270Q130 280 176 270'),
    ),
];

// The pattern admits only 0 to 2, so the index always finds a hand.
rule(`${folder}/hand{kind:0-2}.png`, ({ kind }) => picture(260, 300, hands[Number(kind)]));
// At 0.52 the hand measures about 135 by 156 and reaches from y 20 to 176. The circle ends at 168,
// so the clip cuts off the wrist inside the wooden rim.
rule(`${folder}/choice{kind:0-2}.png`, ({ kind }) =>
  picture(180, 180, () =>
    round(180, 'wood', clipped('<circle cx="90" cy="90" r="78"/>', at(22, 20, hands[Number(kind)](), 0.52))),
  ),
);

/** The arm reaches as far as the edge of tall phones. */
rule(`${folder}/sleeve{side:own|foe}.png`, ({ side }) => {
  const colour = side === 'own' ? C.blue : '#6d4a8c';
  return picture(220, 680, () => {
    // The three folds bend differently: the one from x 70 curves by way of 78 to 74, while the one
    // from 150 goes by way of 146 and comes back to 150.
    const folds = [70, 112, 150].map((x, i) =>
      line(`M${x} 90Q${x + 8 - i * 6} 360 ${x + 4 - i * 2} 680`, darker(colour, 0.35), 6, 0.6),
    );
    // The sleeve runs down to 690 in a picture 680 high, so its lower outline is cut off and the
    // arm seems to go on. The cuff comes after it and hides its upper edge at 26.
    return (
      shape('M30 26L14 690H206L190 26Z', fade(lighter(colour, 0.15), colour, darker(colour, 0.2)), 6) +
      folds.join('') +
      box(18, 8, 184, 62, 18, fade('#fff9e6', '#f0d9a0', '#d0a45a'), C.ink, 6) +
      line('M40 40H180', C.gold2, 5) +
      [60, 110, 160].map(x => disc(x, 40, 7, colour, 3)).join('')
    );
  });
});

/** The opponent's side above, the player's own below. */
rule(`${folder}/bg.jpg`, () =>
  picture(720, 1560, () => {
    // Six rows of four clouds, every other row moved by half a step. Number 5 is in column 1 of
    // row 1, so it stands at x 90 + 180 + 90 = 360 and 120 below `top`.
    const clouds = (colour: string, top: number) =>
      `<g opacity=".16">${Array.from({ length: 24 }, (_, i) => at(90 + (i % 4) * 180 + (Math.floor(i / 4) % 2) * 90, top + Math.floor(i / 4) * 120, line('M-40 12Q-58 10 -54 -6Q-46 -20 -30 -12Q-24 -32 0 -26Q20 -38 34 -20Q56 -22 56 -2Q56 12 38 12Z', colour, 5))).join('')}</g>`;
    // The upper field fills the whole picture and the lower one is laid over it, with its clouds
    // clipped to its slanting edge. That edge falls from 535 at the right to 735 at the left and
    // passes 635 in the middle, which is the centre of the disc. The gold band starts and ends
    // outside the picture, so its ends do not show.
    return (
      box(0, 0, 720, 1560, 0, bands([0, '#5d1512'], [0.25, '#a43a2c'], [0.42, '#c65a41'])) +
      clouds('#ffd7a0', 60) +
      `<path d="M0 735L720 535V1560H0Z" fill="${bands([0, '#5fb088'], [0.35, '#37805d'], [1, '#143b2b'])}"/>` +
      clipped('<path d="M0 735L720 535V1560H0Z"/>', clouds('#d8ffe6', 800)) +
      line('M-20 741L740 529', C.ink, 26) +
      line('M-20 741L740 529', C.gold, 14) +
      line('M-20 737L740 525', '#fff3cf', 4, 0.8) +
      shadow(360, 647, 150, 150, 0.3) +
      disc(360, 635, 140, glow('#fff6dc', '#e9cf98', 0.7), 8) +
      `<circle cx="360" cy="635" r="126" fill="none" stroke="${C.gold2}" stroke-width="5"/>` +
      `<g opacity=".5">${at(360, 595, cloudScroll(0, 0, 1), 0.9)}${at(360, 685, cloudScroll(0, 0, -1), 0.9)}</g>`
    );
  }),
);

/** What can be chosen lies on it; the player's arm comes up behind it. */
rule(`${folder}/table.png`, () =>
  picture(
    720,
    440,
    () =>
      box(-10, 8, 740, 450, 0, fade('#8f5c36', '#5a3420'), C.ink, 5) +
      line('M0 18H720', '#ffd98a', 4, 0.8) +
      line('M0 120H720M0 240H720M0 340H720', '#3a2014', 3, 0.3),
  ),
);

/** 3, 2, 1 and off. */
rule(`${folder}/count{step:0-3}.png`, ({ step }) =>
  picture(260, 220, () => {
    const word = ['3', '2', '1', 'GO'][Number(step)];
    const size = word === 'GO' ? 130 : 190;
    // Text is placed by its baseline, so 0.36 of the size is added to bring the letters to the
    // middle at 110: 178.4 for a digit of size 190, 156.8 for the smaller GO.
    return letters(word, 130, 110 + size * 0.36, size, fade('#fffbe8', '#ffd76a', '#e2902c'), { width: 22 });
  }),
);

const results = { win: C.gold2, lose: '#6b6157', draw: C.blue };
// The pattern lets only the three keys of `results` through. The cast merely satisfies the type
// check, and `result` may be any of them.
rule(`${folder}/{result:win|lose|draw}.png`, ({ result }) => picture(170, 170, () => medallion(170, results[result as 'win'])));
