/*
 * Draws the pictures and animations of both looks as SVG text. The loop at the end goes through
 * the looks and registers a drawing function for each path, so the paths there must match those
 * that the layouts ask for. Figures are drawn around their own (0, 0), the hero's at his feet and
 * a monster's at its middle, and the rule then moves them into the picture with at. Whatever comes
 * later in a joined string lies over what came before, so the order of the parts matters
 * throughout.
 */
import {
  animation,
  at,
  bands,
  box,
  C,
  darker,
  disc,
  fade,
  glow,
  land,
  light,
  lighter,
  line,
  type MoodName,
  type Place,
  padlock,
  picture,
  random,
  rod,
  rule,
  shadow,
  shape,
  thing,
  view,
} from '#art';

/**
 * What differs between the looks. Lists are read by the number in a picture's name less one, so
 * their order decides which chapter or monster gets which drawing.
 */
interface Look {
  folder: string;
  /**
   * One for each chapter, in order. The first also sets the mood of the start window's background.
   */
  moods: MoodName[];
  ground: string;
  road: string;
  /** Of the trees beside the road. */
  trees: (() => string)[];
  tile: string;
  /**
   * Colours the banner over the finish. The hero's clothes have their colour in soldier or
   * sorceress, so a change here leaves him as he is.
   */
  cloth: string;
  /**
   * Also the colour of every second disc in the puff.
   */
  bolt: string;
  /**
   * The turn is the part of the running cycle that is done, from 0 up to but not including 1.
   */
  hero(turn: number): string;
  monsters: (() => string)[];
}

/**
 * Paired with the moods by chapter: chapter3.png takes place 2, the camp, and in the first look
 * mood 2, autumn.
 */
const places: Place[] = ['village', 'river', 'camp', 'city'];

/** Seen from behind, his feet on (0, 0), as he runs up the road. */
function runner(turn: number, { cloth, armour, head }: { cloth: string; armour: string; head: string }): string {
  // One full wave per cycle: 0 in frame 1, 1 in frame 3, 0 in frame 5 and -1 in frame 7. A turn of
  // 1 would equal a turn of 0, so the loop closes without a jump.
  const stride = Math.sin(turn * 2 * Math.PI);
  // The absolute value lifts the body twice in a cycle, by 5 at each full stride.
  const up = Math.abs(stride) * 5;
  const leg = (side: number) => {
    // Only one leg is off the ground at a time, because the negative side is cut to 0. At stride 1
    // the leg of side 1 rises by 20 and the other stays. Its lower edge then goes from -8 to -28,
    // and the boot grows from 8 to 14 in height, which shows more of the sole.
    const lift = Math.max(side * stride, 0) * 20;
    return (
      shape(
        `M${side * 13 - 9} -44L${side * 13 - 8} ${-8 - lift}H${side * 13 + 9}L${side * 13 + 10} -44Z`,
        fade(darker(armour, 0.3), '#4a3426'),
      ) + shape(`M${side * 13 - 11} ${-lift - 12}h23v${8 + lift * 0.3}q-11 6 -23 0Z`, '#3a2418', 3.5)
    );
  };
  // Moves only the lower hem, by 7 at most. The upper edge stays fixed to the shoulders, so the
  // cloth swings and does not slide.
  const sway = stride * 7;
  const bow =
    rod('M34 -78V-140', '#8a5a34', 6) +
    rod('M6 -122Q34 -146 62 -122', C.gold, 4.5) +
    line('M6 -122L34 -104L62 -122', '#fff4d8', 2.2) +
    shape('M34 -158L42 -140H26Z', '#e8eef2', 3);
  // Shadow and legs stay on the ground, while everything inside at rises with the step. The bow
  // comes first there so that the back covers its lower end, and the head last so that it lies
  // over the collar.
  return (
    shadow(0, 0, 34, 8, 0.3) +
    leg(-1) +
    leg(1) +
    at(
      0,
      -up,
      bow +
        shape('M-32 -84Q-36 -48 -26 -36H26Q36 -48 32 -84Q0 -98 -32 -84Z', fade(lighter(armour), armour, darker(armour))) +
        line('M-28 -62H28M-27 -50H27', darker(armour, 0.45), 3, 0.7) +
        shape(
          `M-26 -86Q0 -96 26 -86L${34 + sway} -22Q${14 + sway} -12 ${sway} -20Q${-14 + sway} -10 ${-34 + sway} -20Z`,
          fade(lighter(cloth, 0.2), cloth, darker(cloth, 0.3)),
        ) +
        line(`M-8 -84L${-12 + sway} -24M10 -84L${14 + sway} -24`, darker(cloth, 0.4), 3, 0.6) +
        shape('M24 -86Q44 -84 42 -66L36 -58Q24 -62 24 -74Z', fade(lighter(armour), darker(armour, 0.15))) +
        disc(36, -62, 7, '#f0c39a', 3) +
        head,
    )
  );
}

const soldier = (turn: number) =>
  runner(turn, {
    cloth: '#c23a2e',
    armour: '#8d9aa6',
    head:
      disc(0, -104, 25, fade('#dfe7ec', '#98a6b2', '#66727e')) +
      shape('M-27 -98Q0 -86 27 -98L24 -82Q0 -72 -24 -82Z', fade('#a9b5bf', '#6d7883'), 3.5) +
      light('M-16 -112Q-10 -124 2 -124Q-6 -114 -8 -104Z', 0.6) +
      shape('M-5 -126Q-16 -150 4 -158Q22 -150 8 -126Z', fade('#f0705a', '#b5302a'), 3.5),
  });

const sorceress = (turn: number) =>
  runner(turn, {
    cloth: '#6d5bc4',
    armour: '#d9c3e8',
    head:
      disc(0, -104, 25, fade('#4a3a5c', '#2a2038')) +
      shape('M-20 -92Q-16 -60 -6 -52Q0 -46 6 -52Q16 -60 20 -92Z', fade('#4a3a5c', '#2a2038'), 3.5) +
      disc(0, -132, 13, fade('#5c4a70', '#2a2038')) +
      rod('M-24 -134L24 -128', C.gold, 4, 4) +
      disc(25, -128, 5, '#f0705a', 2.5) +
      line('M-14 -114Q-8 -122 2 -122', '#a999c4', 4, 0.8),
  });

// Those who stand in the way look down the road; the middle of each is at (0, 0).

const boar = () =>
  shadow(0, 46, 46, 9, 0.3) +
  shape('M-34 34V50H-18V36ZM18 36V50H34V34Z', '#4a2f20') +
  shape('M-50 8Q-54 -38 0 -42Q54 -38 50 8Q48 40 0 42Q-48 40 -50 8Z', fade('#a8744c', '#7a4e30', '#4f3120')) +
  shape('M-14 -40L-8 -58L0 -44L8 -60L14 -40Z', '#3a2418', 3.5) +
  shape('M-44 -22L-56 -50L-24 -38ZM44 -22L56 -50L24 -38Z', '#8a5a3a') +
  line('M-32 -14L-14 -6M32 -14L14 -6', C.ink, 6) +
  disc(-20, 2, 6, '#ffe27a', 3) +
  disc(20, 2, 6, '#ffe27a', 3) +
  shape('M-22 20Q-22 6 0 6Q22 6 22 20Q20 34 0 34Q-20 34 -22 20Z', '#e0a080') +
  disc(-8, 20, 3.5, C.ink, 0) +
  disc(8, 20, 3.5, C.ink, 0) +
  shape('M-30 32Q-40 18 -34 4Q-26 16 -20 26ZM30 32Q40 18 34 4Q26 16 20 26Z', '#fff4d8', 3);

const bandit = () =>
  shadow(0, 50, 40, 9, 0.3) +
  rod('M44 34L52 -44', '#8a5a34', 10) +
  disc(53, -48, 12, '#6d7883') +
  shape('M-20 28V50H-4V30ZM4 30V50H20V28Z', '#3b2a20') +
  shape('M-38 -8Q-42 34 -26 38H26Q42 34 38 -8Q0 -20 -38 -8Z', fade('#6f8f5a', '#48633a', '#2f4426')) +
  shape('M-38 10Q0 20 38 10V20Q0 30 -38 20Z', '#8a5a34', 3) +
  disc(0, -26, 28, fade('#f3c79e', '#d99e72')) +
  shape('M-30 -30Q-28 -60 0 -60Q28 -60 30 -30Q0 -42 -30 -30Z', fade('#f0705a', '#a82a20')) +
  shape('M28 -38L50 -50L44 -30Z', '#c23a2e', 3) +
  line('M-18 -28L-6 -23M18 -28L6 -23', C.ink, 5) +
  disc(-10, -19, 3.5, C.ink, 0) +
  disc(10, -19, 3.5, C.ink, 0) +
  shape('M-26 -14Q0 -6 26 -14Q20 6 0 6Q-20 6 -26 -14Z', '#3b2317', 3.5);

/**
 * It floats, so it has a glow where the others have a shadow. The glow's radius of 62 just fits:
 * with its middle at (68, 66) it reaches from 6 to 130 across and from 4 to 128 down, in a picture
 * of 136 by 130.
 */
const lanternGhost = () =>
  `<circle cx="0" cy="0" r="62" fill="${glow('#ffd98a', '#ffb04a', 0.5, 0.5)}" fill-opacity=".28"/>` +
  shape('M-22 -54H22V-42H-22ZM-20 42H20V52H-20Z', C.wood) +
  shape('M-26 -44Q-56 -20 -50 6Q-44 36 -22 44H22Q44 36 50 6Q56 -20 26 -44Z', fade('#fff0c0', '#ffc25a', '#e07a3a')) +
  line('M-44 -24Q0 -14 44 -24M-50 0Q0 10 50 0M-42 24Q0 34 42 24', '#b5582a', 3, 0.6) +
  disc(0, -14, 17, '#ffffff') +
  disc(2, -12, 8, '#7a2a8a', 3) +
  shape('M-30 10Q0 22 30 10Q28 30 0 32Q-28 30 -30 10Z', '#5a1a20') +
  shape('M-8 22Q-12 60 6 62Q20 58 12 22Z', fade('#f0705a', '#c23a4e'), 3.5) +
  light('M-38 -20Q-34 -36 -22 -40Q-30 -20 -32 4Z', 0.6);

/**
 * The strip of paper is the last shape but one, so that it hangs over the hat's brim and the face.
 */
const hopper = () =>
  shadow(0, 52, 40, 8, 0.4) +
  shape('M-22 30V50H-3V32ZM3 32V50H22V30Z', '#22303c') +
  shape('M-34 -6Q-42 36 -30 42H30Q42 36 34 -6Q0 -16 -34 -6Z', fade('#4a6a8a', '#2c4460', '#1c2c40')) +
  disc(0, 16, 12, C.gold, 3) +
  shape('M-36 -2Q-58 4 -58 22L-46 26Q-42 12 -30 12ZM36 -2Q58 4 58 22L46 26Q42 12 30 12Z', '#2c4460') +
  disc(-52, 26, 8, '#9fd0b4', 3) +
  disc(52, 26, 8, '#9fd0b4', 3) +
  disc(0, -26, 27, fade('#bfe6cc', '#86b89c')) +
  shape('M-34 -36Q0 -26 34 -36L28 -48Q0 -66 -28 -48Z', fade('#3a4c60', '#1c2834')) +
  disc(0, -60, 6, '#c23a2e', 3) +
  line('M-18 -24H-8M18 -24H8', C.ink, 5) +
  shape('M-8 -38H8V4H-8Z', '#ffe27a', 3) +
  line('M-3 -32H4V-24H-3V-16H4M0 -10V0', '#c23a2e', 2.6);

const looks: Look[] = [
  {
    folder: 'Parkour',
    moods: ['day', 'spring', 'autumn', 'dusk'],
    ground: '#9cc069',
    road: '#dcc08c',
    trees: [() => land.tree(), () => land.pine(), () => land.tree('#6aa35a'), land.blossom],
    tile: '#4f728a',
    cloth: '#c23a2e',
    bolt: '#ffe27a',
    hero: soldier,
    monsters: [boar, bandit],
  },
  {
    folder: 'Parkour2',
    moods: ['night', 'spirit', 'snow', 'war'],
    ground: '#3f5f66',
    road: '#7d83a0',
    trees: [() => land.bamboo('#4f8a7a'), () => land.pine('#2f5a5a'), () => land.bamboo('#5a9a86'), () => land.stone('#6f7a90')],
    tile: '#6a58a0',
    cloth: '#6d5bc4',
    bolt: '#9fe8ff',
    hero: sorceress,
    monsters: [lanternGhost, hopper],
  },
];

/**
 * Must equal ROAD in the scene, which lays these pictures end to end at that distance. Otherwise
 * gaps or overlaps would show.
 */
const ROAD = 900;
/**
 * The paved part lies between LEFT and RIGHT, 460 wide and centred in the 720 of the picture.
 */
const LEFT = 130;
const RIGHT = 590;

/** A piece of road whose upper edge goes on at its lower one. */
function road({ folder, ground, road, trees }: Look): string {
  // Seeded with the folder, so a look gets the same road each time it is drawn. The order of the
  // calls is part of the picture: one more call in between changes everything after it.
  const next = random(folder);
  const drawn: [y: number, art: string][] = [];
  // Something at y 880 gets copies at -20, 880 and 1780. What the lower edge cuts off from the
  // second is then shown by the first at the top. The height kept beside each drawing is the
  // copy's own, for the sorting at the end.
  const put = (x: number, y: number, art: string, k = 1) => {
    // What crosses an edge is drawn at both.
    for (const turn of [-ROAD, 0, ROAD]) drawn.push([y + turn, at(Math.round(x), Math.round(y) + turn, art, k)]);
  };
  let flat = box(0, 0, 720, ROAD, 0, ground);
  for (let i = 0; i < 60; i++)
    put(
      next() * 720,
      next() * ROAD,
      `<ellipse rx="${(20 + next() * 50).toFixed(0)}" ry="${(8 + next() * 16).toFixed(0)}" fill="${next() < 0.5 ? lighter(ground) : darker(ground)}" fill-opacity=".22"/>`,
    );
  // Taking the blotches out of the list here puts them beneath the pavement and keeps them from
  // being sorted and drawn again with the grass and trees.
  flat += drawn
    .splice(0)
    .map(([, art]) => art)
    .join('');
  flat +=
    box(LEFT - 14, 0, RIGHT - LEFT + 28, ROAD, 0, darker(ground, 0.35)) +
    box(LEFT, 0, RIGHT - LEFT, ROAD, 0, road) +
    box(LEFT, 0, 12, ROAD, 0, lighter(road, 0.35)) +
    box(RIGHT - 12, 0, 12, ROAD, 0, darker(road, 0.2));
  // Slabs, laid in rows.
  for (let row = 0; row < 12; row++)
    for (let i = 0; i < 5; i++) {
      // Even rows are shifted 22 to the left, so joints do not line up, and the next two lines cut
      // slabs at the rim. The first slab of row 0 would begin at 122, is cut to 144 and ends at
      // 204. Twelve rows of 75 make exactly 900, and row 11 is odd where row 0 is even, so the
      // pattern goes on across the seam.
      const x = LEFT + 14 + i * 88 + (row % 2 ? 0 : -22);
      const from = Math.max(x, LEFT + 14);
      const to = Math.min(x + 82, RIGHT - 14);
      const tone = next() < 0.5 ? lighter(road, 0.1 + next() * 0.15) : darker(road, 0.04 + next() * 0.08);
      if (to > from) flat += box(from, row * 75 + 3, to - from, 69, 9, tone, darker(road, 0.28), 2.5);
    }
  // One diamond in the middle of each row. The last stands at 862, and the first of the next piece
  // at 937 is again 75 further, so none needs a copy at the edges.
  for (let y = 37; y < ROAD; y += 75) flat += shape(`M360 ${y - 15}L370 ${y}L360 ${y + 15}L350 ${y}Z`, lighter(road, 0.6), 2.5);
  for (let i = 0; i < 26; i++) {
    // Stays within 96 of the outer edge, clear of the pavement's rim at 116. Odd ones stand on the
    // left, even ones on the right.
    const x = next() * 96;
    put(i % 2 ? x : 720 - x, next() * ROAD, land.grass(0, 0, darker(ground, 0.4)), 1.3);
  }
  for (let i = 0; i < 18; i++) {
    const x = 10 + next() * 68;
    // Steps of 50 with up to 20 of chance keep the trees spread along both sides, where chance
    // alone could leave bare stretches.
    put(i % 2 ? x : 720 - x, (i * ROAD) / 18 + next() * 20, trees[Math.floor(next() * trees.length)](), 0.8 + next() * 0.35);
  }
  // Sorted from top to bottom, so that what stands nearer to the viewer covers what is behind it.
  return (
    flat +
    drawn
      .sort(([a], [b]) => a - b)
      .map(([, art]) => art)
      .join('')
  );
}

/**
 * Entry 0 draws buff1.png and entry 3 buff4.png. Another order changes the pictures only, not what
 * a buff does.
 */
const buffs: [icon: string, colour: string][] = [
  ['broadsword', '#e8574a'],
  ['fast-arrow', '#f0a23c'],
  ['high-shot', '#5d9fe0'],
  ['striking-arrows', '#7fbf6a'],
];

for (const look of looks) {
  const fight = `com/MiniGame/${look.folder}/ArtAssets/FightWindow` as const;
  const start = `com/MiniGame/${look.folder}/ArtAssets/StartWindow` as const;
  const config = `com/config/MiniGame/${look.folder}/ArtAssets/FightWindow` as const;

  rule(`${start}/bg.jpg`, () => picture(720, 1600, () => view(720, 1600, look.folder, { mood: look.moods[0], place: 'peaks' })));
  rule(`${start}/chapter{number:1-4}.png`, ({ number }) =>
    picture(600, 170, () => {
      // The number comes out of the file's name as text and counts from 1.
      const i = Number(number) - 1;
      return (
        box(2, 8, 596, 160, 22, '#000', '', 0, 'opacity=".35"') +
        at(
          8,
          8,
          `<svg width="584" height="148">${view(584, 148, `${look.folder}${number}`, { mood: look.moods[i], place: places[i], horizon: 0.5 })}</svg>`,
        ) +
        box(4, 4, 592, 156, 20, 'none', C.ink, 8) +
        box(6, 6, 588, 152, 18, 'none', C.gold, 4)
      );
    }),
  );
  // As large as the chapter picture and with the same inset, so it darkens just that card when
  // laid on the button at (0, 0). The chapter's name follows the lock in the layout and stays
  // readable over it.
  rule(`${start}/lock.png`, () =>
    picture(600, 170, () => box(4, 4, 592, 156, 20, C.ink, '', 0, 'opacity=".62"') + padlock(480, 40, 84)),
  );

  rule(`${fight}/road.jpg`, () => picture(720, ROAD, () => road(look)));
  rule(`${fight}/eaves.png`, () =>
    picture(720, 224, () => {
      const { tile } = look;
      let tiles = '';
      // Eighteen tiles of 40 fill the width of 720 exactly.
      for (let x = 0; x < 720; x += 40)
        tiles +=
          shape(`M${x} 150H${x + 40}V196Q${x + 20} 216 ${x} 196Z`, fade(lighter(tile, 0.2), tile, darker(tile, 0.35)), 3) +
          disc(x + 20, 194, 9, C.gold, 2.5);
      return (
        box(0, 190, 720, 34, 0, bands([0, '#000000', 0.4], [1, '#000000', 0])) +
        box(0, 0, 720, 160, 0, bands([0, '#2f1a10'], [0.6, '#5d3723'], [1, '#7d4c2e'])) +
        line('M0 106H720M0 146H720', C.gold2, 4) +
        tiles
      );
    }),
  );
  rule(`${fight}/bolt.png`, () =>
    picture(18, 52, () => box(5.5, 14, 7, 30, 2, look.bolt, C.ink, 2) + shape('M9 2L17 18H1Z', lighter(look.bolt, 0.4), 2.5)),
  );
  rule(`${fight}/monster{number:1-2}.png`, ({ number }) =>
    picture(136, 130, () => at(68, 66, look.monsters[Number(number) - 1]())),
  );
  rule(`${fight}/buff{number:1-4}.png`, ({ number }) =>
    picture(108, 108, () => {
      const [icon, colour] = buffs[Number(number) - 1];
      return (
        `<circle cx="54" cy="54" r="53" fill="${glow(lighter(colour, 0.5), colour, 0.5, 0.5)}" fill-opacity=".35"/>` +
        disc(54, 54, 42, fade(lighter(colour, 0.45), colour, darker(colour, 0.3)), 4) +
        `<circle cx="54" cy="54" r="36" fill="none" stroke="${C.gold}" stroke-width="3"/>` +
        thing(icon, 27, 25, 54, C.cream, 30)
      );
    }),
  );
  rule(`${fight}/finish.png`, () =>
    picture(500, 190, () => {
      // The posts at 24 and 476 stand 452 apart, close to the 460 of the pavement.
      const post = (x: number) => rod(`M${x} 180V14`, '#a8483a', 16) + disc(x, 12, 12, C.gold) + shadow(x, 184, 24, 6, 0.3);
      return (
        post(24) +
        post(476) +
        shape('M24 30Q250 46 476 30V92Q250 108 24 92Z', fade(lighter(look.cloth, 0.25), look.cloth, darker(look.cloth, 0.25))) +
        line('M28 40Q250 56 472 40M28 82Q250 98 472 82', C.gold, 4)
      );
    }),
  );

  // Frames give turns from 0 to 7/8, so the step from the last back to the first is as large as
  // the others. His feet are placed 8 above the lower edge, which leaves room for the shadow.
  animation(`${config}/hero.ani`, `${fight}/hero/{frame:1-8}.png`, 60, frame =>
    picture(150, 176, () => at(74, 168, look.hero((frame - 1) / 8))),
  );
  animation(`${config}/puff.ani`, `${fight}/puff/{frame:1-6}.png`, 45, frame =>
    picture(150, 150, () => {
      const turn = (frame - 1) / 6;
      return Array.from({ length: 8 }, (_, i) => {
        const angle = (i * Math.PI) / 4 + 0.3;
        // The root makes the discs fly out fast and then slow down: 16 from the middle in frame 1,
        // about 34 in frame 2 and about 56 in frame 6.
        const away = 16 + 44 * Math.sqrt(turn);
        // The last turn is 5/6, so the radius shrinks from 21 or 15.75 to about 4.3 or 3.3 and
        // never reaches 0. Even the farthest disc stays inside the 75 that the picture has on each
        // side.
        return disc(
          75 + Math.cos(angle) * away,
          75 + Math.sin(angle) * away,
          (i % 2 ? 20 : 15) * (1.05 - turn),
          i % 2 ? '#ffffff' : look.bolt,
          3 * (1 - turn),
        );
      }).join('');
    }),
  );
}
