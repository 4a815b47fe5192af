/*
 * Draws the towers and what belongs to them as SVG, and registers each drawing under the path of
 * an image. `looks` holds the colours, mood and sign of the towers; `storey` draws a floor from
 * them, `land` the background and `entrance` the way in. The loop over `looks` registers three
 * pictures for each tower, and the rules after it add the entrances, the buttons and the light.
 */
import {
  at,
  bands,
  box,
  C,
  camps,
  clipped,
  darker,
  disc,
  emblem,
  fade,
  glow,
  lighter,
  line,
  type MoodName,
  mix,
  picture,
  rule,
  structures,
  view,
} from '#art';

/** A tower, known by its roofs, its land and the sign above its doors. */
interface Look {
  /**
   * The colour of the roofs. In the tower of a camp it is the same as `colour`.
   */
  tile: string;
  /**
   * Sets the scenery behind the tower and its entrance; the floors are drawn without it.
   */
  mood: MoodName;
  sign: string;
  /**
   * The colour of the emblem. A floor out of reach shows a plain disc of it, mixed with mist, and
   * no sign.
   */
  colour: string;
}

/** Each tower of a camp is named after the one whose heroes may enter. */
const ofCamp = (camp: number, mood: MoodName): Look => {
  const [sign, colour] = camps[camp];
  return { tile: colour, mood, sign, colour };
};
/**
 * The keys become part of the file names, so `trial` leads to `img_towertrial.png`. Towers 1 and 3
 * take the looks of camps 3 and 1, the same exchange that `campOf` makes.
 */
export const looks: Readonly<Record<string, Look>> = {
  0: { tile: '#b0432f', mood: 'dawn', sign: 'pagoda', colour: '#a8362b' },
  1: ofCamp(3, 'day'),
  2: ofCamp(2, 'spring'),
  3: ofCamp(1, 'autumn'),
  4: ofCamp(4, 'snow'),
  5: ofCamp(5, 'spirit'),
  6: ofCamp(6, 'dusk'),
  trial: { tile: '#4a5f8a', mood: 'night', sign: 'round-star', colour: '#b98420' },
  timed: { tile: '#2f8a6c', mood: 'spirit', sign: 'cloud-ring', colour: '#2f7a5c' },
};

/**
 * Fits the row in `Storeys`: 50 on either side of 620 make up its width of 720.
 */
const WIDTH = 620;
/**
 * The height of a row as well. `FloorList` lets rows overlap by 70, so the next one begins at 260,
 * just above the railing.
 */
const HEIGHT = 330;
const MIDDLE = WIDTH / 2;
const EAVES = 94;
const FLOOR = 268;

/** A floor from its roof down to its railing, where the roof of the one below begins. Out of reach, it lies in mist. */
function storey({ tile, sign, colour }: Look, isFar = false): string {
  const paint = (tone: string) => (isFar ? mix(tone, '#b9c2cc', 0.62) : tone);
  const wall = paint('#e9cf9f');
  const wood = paint('#7a3a24');
  const dark = paint('#3a1d12');
  const pillar = (x: number) =>
    box(x - 9, EAVES - 4, 18, HEIGHT - EAVES, 4, fade(lighter(wood, 0.2), darker(wood, 0.2)), C.ink, 3.5);
  const lattice = (x: number) =>
    box(x, 128, 74, 96, 6, isFar ? dark : '#ffe0a0', C.ink, 3.5) +
    line(`M${x + 25} 128V224M${x + 49} 128V224M${x} 160H${x + 74}M${x} 192H${x + 74}`, wood, 4);
  // Fifteen posts, 34 apart, from x 72 to 548. The path is drawn twice below, first 9 wide in ink
  // and then 4 wide in wood, which gives the posts their outline.
  const posts = Array.from({ length: 15 }, (_, i) => `M${72 + i * 34} ${FLOOR}V300`).join('');
  // Later pieces cover earlier ones, so the order runs from the wall over windows, doors, pillars
  // and railing to the roof, with the emblem on top.
  return (
    box(84, EAVES - 10, 452, HEIGHT - EAVES, 2, fade(darker(wall, 0.25), wall), C.ink, 4.5) +
    lattice(110) +
    lattice(436) +
    box(
      MIDDLE - 106,
      104,
      212,
      170,
      14,
      isFar ? fade(lighter(dark, 0.2), dark) : glow('#ffd58a', '#6b3018', 0.8, 0.5),
      C.ink,
      4.5,
    ) +
    [92, 198, 422, 528].map(pillar).join('') +
    box(52, FLOOR - 4, 516, 14, 4, fade(lighter(wood, 0.35), wood), C.ink, 3.5) +
    line(posts, C.ink, 9) +
    line(posts, lighter(wood, 0.2), 4) +
    box(40, 298, 540, 30, 5, fade(lighter(wood, 0.1), darker(wood, 0.35)), C.ink, 4) +
    at(MIDDLE, EAVES, structures.roof(500, 86, paint(tile))) +
    at(MIDDLE - 28, 62, isFar ? disc(28, 28, 26, paint(colour), 4) : emblem(56, sign, colour))
  );
}

/** What lies around a tower: it hangs in the sky above its land. */
const land =
  ({ mood }: Look, name: string) =>
  () =>
    view(720, 1560, `tower ${name}`, { mood, place: 'peaks', horizon: 0.72, open: true }) +
    `<rect width="720" height="1560" fill="${bands([0, '#fff', 0.1], [0.6, '#fff', 0], [1, '#140a06', 0.4])}"/>`;

// The pictures ending in `_1` show the floor in mist. `FloorList` picks them for blank floors,
// whose `lv` is 0.
for (const name in looks) {
  rule(`com/huanjing/img_tower${name}.png`, () => picture(WIDTH, HEIGHT, () => storey(looks[name])));
  rule(`com/huanjing/img_tower${name}_1.png`, () => picture(WIDTH, HEIGHT, () => storey(looks[name], true)));
  rule(`com/huanjing/bg_tower${name}.jpg`, () => picture(720, 1560, land(looks[name], name)));
}
// The floors of the trial tower are registered under these paths too.
rule('com/shilian/tower_huibai.png', () => picture(WIDTH, HEIGHT, () => storey(looks.trial)));
rule('com/shilian/tower_huibai_1.png', () => picture(WIDTH, HEIGHT, () => storey(looks.trial, true)));

// The ways to them.

function entrance({ mood, tile }: Look, name: string, width: number, height: number, size: number): string {
  // The pagoda stands right of the middle, at about 239 of 314, so that the left side stays free
  // for the sign.
  const middle = width * 0.76;
  return clipped(
    `<rect width="${width}" height="${height}" rx="14"/>`,
    view(width, height, `entrance ${name}`, { mood, place: 'peaks', horizon: 0.62 }) +
      `<circle cx="${middle}" cy="${height * 0.5}" r="${height * 0.46}" fill="#fff6d0" opacity=".35"/>` +
      at(middle, height - 12, structures.pagoda(5, tile), size) +
      `<rect width="${width}" height="${height}" fill="${bands([0, '#140a06', 0], [0.45, '#140a06', 0.08], [1, '#140a06', 0.62])}"/>` +
      box(2.5, 2.5, width - 5, height - 5, 12, 'none', C.gold2, 5) +
      box(6, 6, width - 12, height - 12, 9, 'none', C.ink, 2),
  );
}
for (const id of [1, 2, 3, 4, 5, 6])
  rule(`com/huanjing/ttt_rukou_${id}.png`, () => picture(314, 176, () => entrance(looks[id], String(id), 314, 176, 0.62)));
/**
 * Laid over the finished entrance, outside its clipping, in the upper left corner.
 */
const signOf = ({ sign, colour }: Look) => at(14, 12, emblem(56, sign, colour));
rule('com/huanjing/ttt_tower.png', () => picture(640, 300, () => entrance(looks[0], '0', 640, 300, 1.1) + signOf(looks[0])));
rule('com/huanjing/ttt_trial.png', () =>
  picture(640, 150, () => entrance(looks.trial, 'trial', 640, 150, 0.52) + signOf(looks.trial)),
);
// A half-transparent dark sheet with the size and round corners of a camp's entrance, so that it
// covers one exactly.
rule('com/huanjing/ttt_closed.png', () =>
  picture(314, 176, () => box(0, 0, 314, 176, 14, '#140a06', '', 0, 'fill-opacity=".55"')),
);

// What stands beside a tower.
const services = {
  reward: ['trophy-cup', '#b98a2c'],
  rank: ['podium', '#2f6ea6'],
  trial: ['round-star', '#5c3180'],
  camps: ['flying-flag', '#2f7a5c'],
  shop: ['shop', '#2f7a5c'],
  stars: ['stars-stack', '#b98420'],
  plain: ['hearts', '#84204a'],
  charge: ['cash', '#b98420'],
} as const;
for (const [name, [sign, colour]] of Object.entries(services))
  rule(`com/huanjing/btn_${name}.png`, () => picture(84, 84, () => emblem(84, sign, colour)));
rule('com/huanjing/lit.png', () =>
  picture(300, 220, () => `<ellipse cx="150" cy="120" rx="146" ry="100" fill="${glow('#fff2a8', '#ffd24a00', 0.5, 0.5)}"/>`),
);
