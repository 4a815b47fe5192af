/*
 * Draws the pictures and animated figures of the archery game, each registered under the path of
 * the file it stands for. The field is built on one perspective function, which places stripes,
 * plants and worn spots alike, so all of them shrink towards the same point. Small drawing
 * functions such as arrow are shared between the single pictures, the emblems and the archer. The
 * archer is put together from eight parts whose motion follows four curves, and each of his
 * actions replaces only the curves it needs.
 */
import {
  Actor,
  at,
  bands,
  box,
  C,
  camp,
  darker,
  disc,
  fade,
  figureOf,
  keys,
  land,
  light,
  lighter,
  line,
  picture,
  random,
  rod,
  round,
  rule,
  shadow,
  shape,
  skeleton,
  structures,
  things,
  together,
  wave,
} from '#art';

const folder = 'com/subGame/subGame_archery';

/** Where a depth is seen on a picture as high as a tall phone, and how large; 0 is at the archers' feet, 1 far away. */
const depth = (z: number) => {
  const scale = 1 / (1 + z);
  // Height is linear in scale, so all edges along the road meet at y -800, far above the picture.
  // Depth 0 lies at y 1310 with scale 1, depth 1 at y 255 with scale 0.5.
  return { y: 2110 * scale - 800, scale };
};

/** A meadow that one looks down on, with a road that grows narrow. Its stripes tell how far away somebody is. */
rule(`${folder}/field.jpg`, () =>
  picture(720, 1560, () => {
    const next = random('archery');
    const stripe = (z: number, colour: string, half: number) => {
      const far = depth(z + 0.1);
      const near = depth(z);
      // A trapezium around the middle, x 360, wide at the near edge and narrow at the far one.
      // With half 330 the road reaches from 30 to 690 at depth 0 and from 195 to 525 at depth 1.
      const d = `M${360 - half * near.scale} ${near.y}H${360 + half * near.scale}L${360 + half * far.scale} ${far.y}H${360 - half * far.scale}Z`;
      return `<path d="${d}" fill="${colour}"/>`;
    };
    const stripes = Array.from({ length: 15 }, (_, i) => {
      // Starts at -0.2, which is y 1837 and so below the picture, to leave no gap at the lower
      // edge. The last stripe ends at depth 1.3, y 117; above it the ground box shows, in the
      // green of that stripe.
      const z = i / 10 - 0.2;
      // The meadow's half of 1200 still covers the full width at the farthest edge: 1200 * 0.43 is
      // 521, and 360 are needed.
      return stripe(z, i % 2 ? '#94b95a' : '#8bb053', 1200) + stripe(z, i % 2 ? '#dcc185' : '#d4b878', 330);
    });
    const beside = Array.from({ length: 46 }, () => {
      const { y, scale } = depth(next() * 1.1 - 0.15);
      const side = next() < 0.5 ? -1 : 1;
      // At least 345 from the middle before scaling, so that the plants are rooted outside the
      // road's 330.
      const x = 360 + side * (345 + next() * 300) * scale;
      return { y, art: at(x, y, next() < 0.3 ? land.stone() : land.grass(0, 0, '#4f7a34'), scale * 1.3) };
    });
    // Takes its numbers from the same generator as beside, after it. One more call of next() up
    // there would move every worn spot.
    const worn = Array.from({ length: 26 }, () => {
      const { y, scale } = depth(next() * 1.1 - 0.15);
      const x = 360 + (next() - 0.5) * 560 * scale;
      return `<ellipse cx="${x}" cy="${y}" rx="${(20 + next() * 40) * scale}" ry="${(5 + next() * 6) * scale}" fill="#a98a52" fill-opacity=".3"/>`;
    });
    // Later art lies over earlier. The plants are sorted by height on the picture, so a near one
    // covers those behind it.
    return (
      box(0, 0, 720, 1560, 0, '#8bb053') +
      stripes.join('') +
      worn.join('') +
      beside
        .sort((a, b) => a.y - b.y)
        .map(({ art }) => art)
        .join('')
    );
  }),
);

/** The robbers' camp in the wood. They come out from under its lower edge. */
rule(`${folder}/camp.png`, () =>
  picture(720, 300, () => {
    const next = random('wood');
    const row = (y: number, size: number, colour: string) =>
      Array.from({ length: 15 }, (_, i) => at(i * 52 - 10 + next() * 20, y + next() * 10, land.pine(colour), size)).join('');
    // From back to front: three rows of pines, each lighter than the one behind, then the tents,
    // then single trees. The backdrop ends at 262 of 300, so the things in front stand out below
    // it with an uneven edge.
    return (
      box(0, 0, 720, 262, 0, bands([0, '#1f4438'], [1, '#3f7258'])) +
      row(90, 1.1, '#2b5a48') +
      row(170, 1.15, '#35684f') +
      row(238, 1.1, '#3f7258') +
      at(210, 272, structures.tent('#c9a878', C.red), 0.8) +
      at(510, 272, structures.tent('#b88a62', C.red), 0.8) +
      at(360, 278, structures.tent('#d4b890'), 1) +
      at(120, 286, land.pine('#4a8062'), 1) +
      at(600, 286, land.pine('#4a8062'), 1) +
      at(40, 292, land.tree(), 1) +
      at(690, 292, land.tree(), 1)
    );
  }),
);

/** What the archers stand behind. */
rule(`${folder}/fence.png`, () =>
  picture(720, 90, () => [60, 210, 360, 510, 660].map(x => at(x, 80, camp.barricade())).join('')),
);

/**
 * Returns a drawing function, as picture() takes one; whoever wants the art itself calls the
 * result at once. The tip points up at y 1 in a box of 24 by 80. A trail of #00000000 is
 * invisible, for arrows that are not flying.
 */
const arrow = (shaft: string, head: string, feathers: string, trail: string) => () =>
  `<path d="M9 20H15L13.5 80H10.5Z" fill="${trail}" fill-opacity=".45"/>` +
  rod('M12 14V62', shaft, 3.5, 4) +
  shape('M12 1L20 20L12 16L4 20Z', head, 2.5) +
  shape('M12 50L20 58V72L12 64L4 72V58Z', feathers, 2.5);
rule(`${folder}/arrow.png`, () => picture(24, 80, arrow('#b98a5c', '#e6edf2', '#f4f0e6', '#ffffff')));
rule(`${folder}/arrow1.png`, () => picture(24, 80, arrow('#8c3a1c', '#ffd75e', C.red, '#ffb84a')));

rule('com/subGame/subGame_common/{sign:pause|play}.png', ({ sign }) =>
  picture(72, 72, () =>
    round(
      72,
      'wood',
      sign === 'play'
        ? shape('M28 21L52 35.5L28 50Z', C.cream, 3)
        : box(24, 22, 9, 27, 3, C.cream, C.ink, 3) + box(39, 22, 9, 27, 3, C.cream, C.ink, 3),
    ),
  ),
);

/** What it is about, before it begins. */
const emblems: Record<string, () => string> = {
  bow: () =>
    at(72, 70, rod('M-34 -46Q42 -42 46 0Q42 42 -34 46', '#b98230', 9, 8) + line('M-34 -46L-34 46', '#8a6a4a', 4), 1, -35) +
    at(35, 16, arrow('#b98a5c', '#e6edf2', C.red, '#00000000')(), 1.5, 35),
  target: () =>
    shadow(65, 132, 44, 7) +
    [58, 44, 30, 16].map((r, i) => disc(65, 66, r, ['#fff9e6', C.blue, C.red, C.gold][i], 3)).join('') +
    at(86, 74, arrow('#b98a5c', '#e6edf2', C.red, '#00000000')(), 1.1, -130),
  loot: () => shadow(65, 122, 52, 8) + at(8, 12, things.chest(), 1.14),
};
// The names in the pattern must be keys of emblems. Its type accepts any string, so a missing one
// would not be noticed by the compiler.
rule(`${folder}/{thing:bow|target|loot}.png`, ({ thing }) => picture(130, 140, emblems[thing]));

/** Dust and splinters where an arrow comes down. */
skeleton(`image/${folder}/spineboy/SoldierDie_1.sk`, () =>
  new Actor()
    .action(
      ['hit'],
      22,
      [
        {
          draw: () => `<circle r="34" fill="none" stroke="#fff4d8" stroke-width="7"/>`,
          solid: true,
          moves: { scale: keys([0, 0.2], [16, 1.2]), alpha: keys([0, 1], [8, 0.9], [18, 0]) },
        },
        ...Array.from({ length: 8 }, (_, i) => {
          // Eight pieces, 45 degrees apart, stars and discs in turn. Each flies from 8 to 52 px
          // from the middle, flattened to 0.8 in height, and has faded out at tick 21, the last of
          // the 22.
          const angle = (i * Math.PI) / 4;
          const fly = (way: number) => keys([0, way * 8], [18, way * 52]);
          const draw = () =>
            i % 2 ? disc(0, 0, 9, '#e2cda6', 2.5) : shape('M0 -12L4 -3L12 0L4 3L0 12L-4 3L-12 0L-4 -3Z', '#ffd75e', 2.5);
          const moves = {
            x: fly(Math.cos(angle)),
            y: fly(Math.sin(angle) * 0.8),
            scale: keys([0, 1], [21, 0.3]),
            alpha: keys([0, 1], [12, 1], [21, 0]),
          };
          return { draw, solid: true, moves };
        }),
      ],
      { once: true },
    )
    .done(),
);

/** A boar that carries away what the robbers have stolen. */
skeleton(`image/${folder}/spineboy/treasure.sk`, () => {
  const load = new Actor(1.5).action(['run'], 30, [{ draw: () => at(-55, -62, things.chest(), 1.1), solid: true }]).done();
  return together(figureOf('90003'), { puppet: load, x: -20, y: -52, on: 'trunk' });
});

/**
 * Shared by tunic and sleeves, so that they keep matching.
 */
const cloth = '#3f8f58';

/** The lower half of an archer, from behind. His feet are 140 below the arrow. */
const body = () =>
  shadow(0, 140, 38, 9) +
  shape('M-22 114L-24 138Q-14 144 -3 138L-3 114Z', '#5a3a28') +
  shape('M22 114L24 138Q14 144 3 138L3 114Z', '#5a3a28') +
  shape('M-24 72Q0 62 24 72L32 120Q0 130 -32 120Z', fade(lighter(cloth, 0.15), darker(cloth, 0.12))) +
  shape('M-28 97Q0 104 28 97L29 106Q0 113 -29 106Z', C.red, 3) +
  light('M-22 76Q-12 70 -6 70L-12 118Q-24 118 -28 116Z', 0.16);

/**
 * The shafts reach down to y -8 and the case, drawn after them, begins at -12, which hides their
 * ends.
 */
const quiver = () =>
  [-6, 2, 10]
    .map(
      x =>
        rod(`M${x} -8V-26`, '#e6d0a0', 2.5, 3) +
        shape(`M${x - 5} -38L${x} -30L${x + 5} -38V-24L${x} -18L${x - 5} -24Z`, '#f4f0e6', 2.2),
    )
    .join('') +
  shape('M-12 -12H16L12 34Q2 40 -8 34Z', fade('#a1703f', '#6b4128'), 3.5) +
  line('M-10 -2H14M-8 24H12', C.gold, 3);

const head = () =>
  disc(0, 0, 28, fade('#4a3226', '#2b1c16')) +
  shape('M-28 -6Q0 6 28 -6L27 6Q0 18 -27 6Z', C.red, 3) +
  shape('M-4 8L-18 34L-8 36L1 14L10 38L19 33L5 8Z', C.red, 3) +
  shape('M-9 -26Q-12 -42 0 -42Q12 -42 9 -26Z', '#3a261c', 3.5) +
  light('M-18 -14Q-10 -24 2 -23Q-8 -18 -12 -10Z', 0.25);

/**
 * Side is -1 or 1 and mirrors the bend. The ink stroke of 19 under the cloth stroke of 12 leaves
 * an outline of 3.5 on either side.
 */
const arm = (side: number) => () =>
  line(`M0 0Q${side * 14} -22 ${side * 2} -44`, C.ink, 19) +
  line(`M0 0Q${side * 14} -22 ${side * 2} -44`, cloth, 12) +
  disc(side * 2, -46, 8, '#f0c8a0', 3);

const bow = () => rod('M-50 22Q-34 -4 0 -8Q34 -4 50 22', '#b98230', 6, 6);
/** From tip to tip, pulled back by its full height. */
const string = () => line('M-50 0L0 30L50 0', '#fff4d8', 2.6);
const nocked = () => at(-12, -34, arrow('#b98a5c', '#e6edf2', '#f4f0e6', '#00000000')());

/** An archer from behind, who shoots up the screen. */
skeleton(`image/${folder}/spineboy/tavrelinde.sk`, () => {
  type Curves = Record<'pull' | 'bow' | 'body' | 'arrow', ReturnType<typeof keys>>;
  // What an action leaves out: the string almost straight, the bow lowered by 26, the body still
  // and the nocked arrow invisible.
  const rest: Curves = { pull: () => 0.06, bow: () => 26, body: () => 0, arrow: () => 0 };
  const cast = (own: Partial<Curves>): Parameters<Actor['action']>[2] => {
    const { pull, bow: raise, body: rise, arrow: shown } = { ...rest, ...own };
    const sum = (a: typeof raise, b: typeof raise) => (tick: number) => a(tick) + b(tick);
    // Bow, string and arrow add the body's motion to their own, so they breathe and jump along
    // with him.
    const held = sum(raise, rise);
    // The order is that of painting, with the head on top. The string hangs at y 22, where the bow
    // has its tips, and its pull is a vertical scale: 1 draws the middle back by 30, and -0.1 lets
    // it spring 3 px forward.
    return [
      { draw: body, solid: true, moves: { y: rise } },
      { draw: bow, solid: true, moves: { y: held } },
      { draw: string, solid: true, y: 22, moves: { y: held, scaleY: pull } },
      { draw: nocked, solid: true, moves: { y: (tick: number) => held(tick) + 18 * pull(tick), alpha: shown } },
      { draw: arm(-1), solid: true, x: -22, y: 80, moves: { y: rise } },
      { draw: arm(1), solid: true, x: 24, y: 82, moves: { y: (tick: number) => rise(tick) + 10 * pull(tick) } },
      { draw: quiver, solid: true, x: 10, y: 82, turn: 18, moves: { y: rise } },
      { draw: head, solid: true, y: 50, moves: { y: (tick: number) => rise(tick) + 3 * pull(tick) } },
    ];
  };
  const breath = wave(90, 1.5);
  // Actions join where their curves meet. xuli ends with pull 1 and the bow at 0, just where sheji
  // begins, and sheji ends in the resting pose. The nocked arrow shows only in xuli, so it is gone
  // as soon as sheji lets go. The jump in victory starts and ends at 0, so it can repeat without a
  // jerk.
  return new Actor(1.5)
    .action(['daiji'], 90, cast({ body: breath }))
    .action(['move'], 60, cast({ body: wave(60, 2) }))
    .action(['xuli'], 26, cast({ pull: keys([0, 0.06], [20, 1]), bow: keys([0, 26], [8, 0]), arrow: () => 1 }), { once: true })
    .action(['sheji'], 30, cast({ pull: keys([0, 1], [3, -0.1], [6, 0.06]), bow: keys([0, 0], [3, -8], [12, 0], [29, 26]) }), {
      once: true,
    })
    .action(['victory'], 44, cast({ bow: () => -6, body: keys([0, 0], [12, -34], [24, 0], [28, 3], [43, 0]) }))
    .done();
});
