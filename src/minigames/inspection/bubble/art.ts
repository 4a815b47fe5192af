/*
 * Draws the pictures and skeletons of the bubble game in code, each bound to the path under which
 * the game asks for it. Pictures are joined from strings of SVG, where what comes later covers
 * what came before. The pearl is shared by the still bubbles and by the moving one. Sizes, paths
 * and action names are relied on by the scene and the components, so they have to change together.
 */
import {
  Actor,
  at,
  box,
  C,
  disc,
  fade,
  figureOf,
  glow,
  keys,
  letters,
  light,
  line,
  picture,
  plate,
  renamed,
  rule,
  shadow,
  shape,
  skeleton,
  view,
  wave,
} from '#art';

/**
 * The skeletons put image/ before it, to match the addresses that the player, the score and the
 * scene load.
 */
const folder = 'com/subGame/subGame_bubble';

rule(`${folder}/bg.jpg`, () =>
  picture(720, 1560, () => view(720, 1560, 'bubbles', { mood: 'day', place: 'village', horizon: 0.4, open: true })),
);

/** Soapy water boils in it; the bubbles come out of its mouth. */
rule(`${folder}/pot.png`, () =>
  picture(190, 230, () => {
    const leg = (x: number) => shape(`M${x - 9} 150L${x - 6} 220H${x + 8}L${x + 11} 150Z`, '#7a4e30');
    // Every second one sits 8 higher: the heights are 50, 42, 50, 42.
    const froth = [50, 76, 104, 132].map((x, i) => disc(x, 50 - (i % 2) * 8, 17, '#ffffff', 3)).join('');
    // Back to front: the legs start at 150, above the lower edge of the belly, which is drawn
    // after them and hides their tops.
    return (
      shadow(95, 218, 76, 10) +
      leg(46) +
      leg(144) +
      shape('M22 62Q8 172 95 176Q182 172 168 62Z', fade('#7fb6a6', '#3d7a72', '#1f4c4a')) +
      light('M36 74Q30 136 62 154Q46 118 52 74Z', 0.4) +
      line('M30 108Q95 132 160 108', C.gold, 7) +
      shape('M14 56Q95 84 176 56Q176 40 95 38Q14 40 14 56Z', fade('#e0f4ff', '#a7daf2')) +
      froth +
      shape('M12 56Q95 88 178 56L174 74Q95 102 16 74Z', '#4b8d82')
    );
  }),
);
rule(`${folder}/counter.png`, () => picture(230, 84, () => plate(230, 84, 42)));
rule(`${folder}/drop.png`, () =>
  picture(
    64,
    64,
    () => disc(32, 32, 26, glow('#ffffff', '#8fd6f5', 0.7, 0.3), 3) + light('M16 26Q22 14 34 14Q24 20 22 32Z', 0.95),
  ),
);
// Eleven signs, each in a cell 40 wide, make the 440 of the picture: 0 is centred at 20, x at 420.
// Their order has to be that of the sheet attribute in the scene, or wrong digits appear.
rule(`${folder}/digits.png`, () =>
  picture(440, 56, () =>
    [...'0123456789x'].map((digit, i) => letters(digit, i * 40 + 20, 44, 46, '#fff4d8', { width: 9 })).join(''),
  ),
);

/**
 * Gives back a function, as a skeleton's draw wants it, and draws around 0, 0. The highlights grow
 * with r, but the rings lie a fixed 2 and 6 inside the edge, so r has to be more than 6.
 */
const pearl = (r: number, hue: string) => () =>
  `<circle r="${r}" fill="${glow('#ffffff', hue, 0.62, 0.5)}" fill-opacity=".42"/><circle r="${r - 2}" fill="none" stroke="#ffffff" stroke-width="4" stroke-opacity=".85"/><circle r="${r - 6}" fill="none" stroke="${hue}" stroke-width="5" stroke-opacity=".6"/>` +
  light(
    `M${-r * 0.68} ${-r * 0.12}A${r * 0.7} ${r * 0.7} 0 0 1 ${-r * 0.1} ${-r * 0.68}Q${-r * 0.42} ${-r * 0.46} ${-r * 0.5} ${-r * 0.06}Z`,
    0.95,
  ) +
  `<circle cx="${r * 0.42}" cy="${r * 0.44}" r="${r * 0.09}" fill="#fff" fill-opacity=".8"/>`;

/** As many as they are small. */
rule(`${folder}/bubbles{count:1-3}.png`, ({ count }) =>
  picture(130, 140, () => {
    // One list for each count, every entry being x, y and radius. The count comes from the file
    // name: bubbles3 picks index 2, with three bubbles.
    const few = [
      [[65, 70, 58]],
      [
        [46, 86, 40],
        [94, 42, 30],
      ],
      [
        [38, 42, 30],
        [92, 62, 32],
        [52, 106, 26],
      ],
    ][Number(count) - 1];
    // The pearl's body is only 42 percent opaque, so a pale disc goes beneath it. The extra call
    // turns the draw function into its markup.
    return few.map(([x, y, r]) => disc(x, y, r, '#bfe6f7', 3) + at(x, y, pearl(r, '#7ccaf6')())).join('');
  }),
);

/** Its radius is 50; the game scales it. */
skeleton(`image/${folder}/spineboy/qipao.sk`, () =>
  new Actor(2)
    .action(['daiji'], 60, [
      { draw: pearl(50, '#7ccaf6'), solid: true, moves: { scaleX: wave(60, 0.02, 0, 1, 1), scaleY: wave(60, 0.02, 0.5, 1, 1) } },
    ])
    .action(
      ['baoza'],
      16,
      [
        {
          draw: pearl(50, '#7ccaf6'),
          solid: true,
          moves: { scale: keys([0, 1], [5, 1.3]), alpha: keys([0, 1], [2, 1], [6, 0]) },
        },
        ...Array.from({ length: 9 }, (_, i) => {
          // Nine drops, 40 degrees apart.
          const angle = (i * Math.PI * 2) / 9;
          // Starts at 40, inside the shell's radius of 50, and ends at 70, 82 or 94 by turns,
          // which keeps the ring uneven. Drop 1 has a cosine of 0.77 and flies to about 63 across.
          const fly = (way: number) => keys([0, way * 40], [14, way * (70 + (i % 3) * 12)]);
          // A drop is fully seen at 2, just as the shell begins to fade, and is gone at 15, the
          // last step of the 16.
          const moves = {
            x: fly(Math.cos(angle)),
            y: fly(Math.sin(angle)),
            scale: keys([0, 1], [15, 0.2]),
            alpha: keys([0, 0], [2, 1], [15, 0]),
          };
          return { draw: () => disc(0, 0, 8, '#d9f3ff', 3), solid: true, moves };
        }),
      ],
      { once: true },
    )
    .done(),
);

/** Shines up behind the count. */
skeleton(`image/${folder}/spineboy/texiao.sk`, () =>
  new Actor()
    .action(
      ['yanse_1'],
      26,
      Array.from({ length: 10 }, (_, i) => {
        // Ten sparks, 36 degrees apart.
        const angle = (i * Math.PI * 2) / 10;
        const fly = (way: number) => keys([0, way * 10], [22, way * 74]);
        const draw = () => shape('M0 -12L4 -4L12 0L4 4L0 12L-4 4L-12 0L-4 -4Z', i % 2 ? '#ffe27a' : '#bfeaff', 2.5);
        // The factor 0.6 flattens the ring to suit the wide counter: 74 to the sides, but only
        // about 44 up and down.
        return {
          draw,
          solid: true,
          moves: { x: fly(Math.cos(angle)), y: fly(Math.sin(angle) * 0.6), alpha: keys([0, 1], [12, 1], [25, 0]) },
        };
      }),
      { once: true },
    )
    .done(),
);

// The player asks for shenli on victory, a name that is tied here to the figure's show; gongji and
// daiji need no entry.
skeleton(`image/${folder}/spineboy/yezhu.sk`, () => renamed(figureOf('400106'), { shenli: 'show' }));

// The first box lies 3 lower at a quarter of the opacity and shows as a shadow under the second.
rule(`${folder}/board.png`, () =>
  picture(
    120,
    120,
    () =>
      box(2, 5, 116, 112, 26, '#000', '', 0, 'opacity=".25"') + box(2, 2, 116, 112, 26, fade('#fffdf4', '#e6f5fb'), '#2c6d8f', 4),
  ),
);
