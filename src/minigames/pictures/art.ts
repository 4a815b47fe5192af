/*
 * Draws the images of the picture puzzle for both of its looks and registers each under its
 * address. One table describes the looks, and a single loop turns each entry into the same set of
 * files, so the scenes can swap folders without other changes. The level pictures are painted by
 * one function, which also serves the cards and the title.
 */
import {
  at,
  bands,
  box,
  C,
  clipped,
  darker,
  fade,
  light,
  line,
  type MoodName,
  type Place,
  padlock,
  picture,
  plaque,
  portrait,
  rule,
  thing,
  things,
  view,
} from '#art';
import { HEIGHT, WIDTH } from './levels';

interface Painting {
  mood: MoodName;
  place: Place;
  /** Who stands there, and where his feet are; mirrored when the scale is negative. */
  people: [id: string, x: number, y: number, scale: number][];
}

/**
 * The folder must match the name that PTYXConfig puts into its path. The mood here is for the
 * backgrounds; each painting has its own.
 */
interface Look {
  folder: string;
  mood: MoodName;
  wood: string;
  paintings: Painting[];
}

/**
 * The order of the paintings is that of the levels, and their first people also appear in the town
 * and on the title.
 */
const looks: Look[] = [
  {
    folder: 'ptyx',
    mood: 'spring',
    wood: '#8a5a38',
    paintings: [
      {
        mood: 'spring',
        place: 'garden',
        people: [
          ['204018', 150, 338, 0.92],
          ['405010', 370, 344, -0.95],
        ],
      },
      { mood: 'autumn', place: 'village', people: [['305011', 270, 346, 0.98]] },
      {
        mood: 'day',
        place: 'camp',
        people: [
          ['105002', 110, 340, 0.85],
          ['305001', 265, 348, 0.9],
          ['205010', 420, 338, -0.85],
        ],
      },
      {
        mood: 'dusk',
        place: 'city',
        people: [
          ['505011', 130, 344, 0.92],
          ['604007', 390, 344, -0.95],
        ],
      },
    ],
  },
  {
    folder: 'ptyx2',
    mood: 'night',
    wood: '#4f5a86',
    paintings: [
      { mood: 'snow', place: 'temple', people: [['605004', 260, 346, 0.98]] },
      {
        mood: 'spirit',
        place: 'garden',
        people: [
          ['504007', 140, 342, 0.92],
          ['205033', 385, 344, -0.92],
        ],
      },
      {
        mood: 'night',
        place: 'village',
        people: [
          ['405035', 120, 342, 0.9],
          ['104016', 380, 342, -0.9],
        ],
      },
      {
        mood: 'war',
        place: 'city',
        people: [
          ['605011', 100, 342, 0.86],
          ['405002', 262, 348, 0.9],
          ['305008', 420, 340, -0.86],
        ],
      },
    ],
  },
];

/**
 * Only the horizontal scale keeps its sign: -0.95 becomes "-0.95 0.95", which mirrors a figure
 * without turning it upside down. People later in the list are drawn over earlier ones.
 */
const paint = ({ mood, place, people }: Painting, seed: string) =>
  view(WIDTH, HEIGHT, seed, { mood, place, horizon: 0.42, open: true }) +
  people.map(([id, x, y, scale]) => at(x, y, portrait(id), `${scale} ${Math.abs(scale)}`)).join('');

const square = (w: number, h: number) => `<rect width="${w}" height="${h}"/>`;

for (const { folder: name, mood, wood, paintings } of looks) {
  const folder = `com/MiniGame/${name}` as const;
  // Counts from 0. Picture, card and title share this seed and painting, so they show the same
  // scene.
  const draw = (level: number) => paint(paintings[level], `${name}${level}`);

  for (const i of paintings.keys()) {
    // File names count from 1, as the views do: index 0 becomes picture1.jpg.
    rule(`${folder}/picture${i + 1}.jpg`, () => picture(WIDTH, HEIGHT, () => draw(i)));
    rule(`${folder}/card${i + 1}.png`, () =>
      picture(
        300,
        270,
        () =>
          box(2, 6, 296, 262, 18, '#000', '', 0, 'opacity=".35"') +
          box(3, 3, 294, 258, 17, bands([0, '#f8edd3'], [1, '#e6cf9f']), C.ink, 4) +
          at(16, 16, clipped(square(WIDTH, HEIGHT), draw(i)), 268 / WIDTH) +
          box(16, 16, 268, (268 / WIDTH) * HEIGHT, 2, 'none', C.gold2, 3),
      ),
    );
  }
  // As large as a card, with nothing filled in, so that it can lie over one as a border.
  rule(`${folder}/chosen.png`, () =>
    picture(300, 270, () => box(5, 5, 290, 254, 15, 'none', '#fff4c0', 12) + box(5, 5, 290, 254, 15, 'none', '#e8574a', 7)),
  );
  // Darkens only the part of the card where the picture is.
  rule(`${folder}/lock.png`, () =>
    picture(300, 270, () => box(16, 16, 268, 186, 2, C.ink, '', 0, 'opacity=".62"') + padlock(108, 62, 84)),
  );

  // 24 px of frame on each side, and 4 px more at the bottom for the shadow. The inner field
  // starts at 20 and is 8 px larger than the picture, which leaves a 4 px rim around it.
  rule(`${folder}/frame.png`, () =>
    picture(WIDTH + 48, HEIGHT + 52, () => {
      const w = WIDTH + 48;
      const h = HEIGHT + 48;
      return (
        box(2, 8, w - 4, h - 6, 16, '#000', '', 0, 'opacity=".35"') +
        box(2, 2, w - 4, h - 4, 14, fade('#c89058', wood, darker(wood, 0.4)), C.ink, 4) +
        box(9, 9, w - 18, h - 18, 8, 'none', C.gold, 3) +
        box(20, 20, WIDTH + 8, HEIGHT + 8, 2, '#efe0c0', C.ink, 4)
      );
    }),
  );
  rule(`${folder}/table.png`, () =>
    picture(696, 510, () => {
      let grain = '';
      // Eight lines, from y 46 to 480, gathered into a single path.
      for (let y = 46; y < 490; y += 62) grain += `M22 ${y}H674`;
      return (
        box(2, 8, 692, 500, 26, '#000', '', 0, 'opacity=".35"') +
        box(3, 3, 690, 496, 24, bands([0, '#b98a5c'], [1, darker(wood, 0.1)]), C.ink, 5) +
        line(grain, darker(wood, 0.3), 3, 0.35) +
        `<path d="${plaque(14, 14, 668, 474, 14)}" fill="none" stroke="${C.gold2}" stroke-width="3"/>`
      );
    }),
  );
  rule(`${folder}/coin.png`, () => picture(44, 44, () => at(-2, -2, things.coin(), 0.5)));
  rule(`${folder}/podium.png`, () => picture(200, 200, () => thing('podium', 10, 10, 180, C.gold, 18)));

  rule(`${folder}/ground.jpg`, () =>
    picture(
      720,
      1600,
      () =>
        view(720, 1600, `${name} ground`, { mood, place: 'plain', horizon: 0.3, open: true }) + light('M0 0H720V1600H0Z', 0.12),
    ),
  );
  rule(`${folder}/town.jpg`, () =>
    picture(720, 1600, () => {
      // As many as there are places in stroll; a fifth would find none. Only the id is used, since
      // place and size come from stroll.
      const visitors = paintings.flatMap(({ people }) => people).slice(0, 4);
      // x, y and scale: the lower someone stands, the larger they are drawn, from 0.56 at 900 to
      // 0.9 at 1130.
      const stroll = [
        [170, 940, 0.62],
        [560, 900, 0.56],
        [480, 1060, 0.78],
        [250, 1130, 0.9],
      ];
      return (
        view(720, 1600, `${name} town`, { mood, place: 'village', horizon: 0.46 }) +
        visitors.map(([body], i) => at(stroll[i][0], stroll[i][1], portrait(body), stroll[i][2])).join('')
      );
    }),
  );
  rule(`${folder}/title.jpg`, () =>
    picture(720, 1600, () => {
      // The first person of the first painting stands in front, so that painting must have someone
      // in it.
      const [{ people }] = paintings;
      // The inner shift by half the size puts the picture's middle at x and y, so it turns and
      // shrinks around that point.
      const card = (x: number, y: number, turn: number, i: number) =>
        at(
          x,
          y,
          at(
            -WIDTH / 2,
            -HEIGHT / 2,
            box(-12, -12, WIDTH + 24, HEIGHT + 24, 8, '#fff4d8', C.ink, 5) + clipped(square(WIDTH, HEIGHT), draw(i)),
          ),
          0.72,
          turn,
        );
      // The cards show the second and third paintings, as the index counts from 0. The order
      // matters: the second card overlaps the first, and the figure comes last, over both.
      return (
        view(720, 1600, `${name} title`, { mood, place: 'temple', horizon: 0.41, open: true }) +
        card(230, 760, -9, 1) +
        card(500, 850, 8, 2) +
        at(360, 1130, portrait(people[0][0]), 1.15)
      );
    }),
  );
}
