/*
 * Draws the pictures of the fishing screens from shared parts and shapes of its own. Each is
 * registered under its path with a function that draws it, and the scenes use it by the same name.
 * Within a picture, what is added later covers what came before.
 */
import { at, bands, box, C, clipped, emblem, land, line, picture, rule, things, view } from '#art';

const { painted, tones } = things;

const piece = (name: string, width: number, height: number, draw: () => string) =>
  rule(`com/happyFish/${name}`, () => picture(width, height, draw));

/**
 * A leaf seen at a slant: two straight edges leave a notch at x, y, and the arc is 0.4 times as
 * high as it is wide.
 */
const pad = (x: number, y: number, size: number) =>
  `<path d="M${x} ${y}L${x + size} ${y - size * 0.16}A${size} ${size * 0.4} 0 1 1 ${x + size * 0.8} ${y - size * 0.28}Z" fill="#6fae6a" stroke="#2f5d46" stroke-width="3"/>`;
const lily = (x: number, y: number, size: number) =>
  pad(x - 34 * size, y + 10 * size, 30 * size) +
  pad(x + 40 * size, y + 4 * size, 26 * size) +
  at(x - 34 * size, y - 58 * size, things.lotus(), 0.68 * size);
/** Reeds on the shore. */
const reeds = (x: number, y: number) =>
  line(`M${x} ${y}q-4-40-16-62M${x + 8} ${y}q2-46 4-78M${x + 16} ${y}q6-34 20-54`, '#4f7a3c', 5) +
  line(`M${x - 14} ${y - 56}l-5-20M${x + 12} ${y - 74}v-22M${x + 34} ${y - 50}l7-19`, '#8a5a34', 9);

// The dark veil comes last, so it lies over the land, the boat and the lilies.
piece(
  'river.jpg',
  720,
  1600,
  () =>
    view(720, 1600, 'fishing river', { mood: 'spring', place: 'river', horizon: 0.2, open: true }) +
    at(70, 640, land.blossom(), 1.5) +
    at(176, 560, land.tree('#7db763'), 1.2) +
    at(540, 470, painted('sailboat', tones.wood), 1.1) +
    reeds(306, 640) +
    reeds(276, 700) +
    lily(640, 690, 0.9) +
    lily(590, 900, 1.1) +
    lily(420, 960, 0.8) +
    `<rect width="720" height="1600" fill="${bands([0, '#0e1c22', 0.05], [0.5, '#0e1c22', 0.1], [1, '#0e1c22', 0.45])}"/>`,
);
// Drawn at 92, a little larger than the 84 at which the screen shows it.
piece('btn_privilege.png', 92, 92, () => emblem(92, 'fishing-pole', '#b8862a'));
piece('btn_record.png', 92, 92, () => emblem(92, 'archive-register', '#6b4a8a'));
// The frame's line is 5 wide and starts at 2.5, so its outer edge meets the edge of the picture:
// 2.5 + 575 + 2.5 = 580.
piece('invitation.png', 580, 240, () =>
  clipped(
    '<rect width="580" height="240" rx="14"/>',
    view(580, 240, 'invitation', { mood: 'spring', place: 'river', horizon: 0.45, open: true }) +
      at(120, 76, painted('fishing-pole', tones.wood), 1.4) +
      at(320, 110, painted('salmon', tones.jade), 1.1) +
      at(430, 90, painted('double-fish', tones.orange), 1.1) +
      box(2.5, 2.5, 575, 235, 12, 'none', C.gold2, 5),
  ),
);
