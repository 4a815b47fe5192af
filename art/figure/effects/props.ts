/*
 * Puts together puppets from SVG pictures drawn here or taken from the lights. Each exported
 * function makes a new `Actor`, gives it actions and closes with `done()`. An action has the names
 * it answers to, a length in ticks and a list of shows; a show joins a draw function with a place,
 * a tint and moves that yield a value for a tick. Actions marked `once` play out an event, the
 * others are written as loops, so their movement should end where it began. Key times are plain
 * ticks and don't follow when an action's length is changed.
 */
import { C, clipped, darker, disc, light, lighter, line, shape } from '../../kit';
import { keys, type Puppet, through, wave } from '../puppet';
import { Actor, anyAction, type Show } from './actor';
import { coin, halo, spot } from './lights';

// Things that move by themselves: what a screen shows in place of a picture.

const eggForm = 'M0-96Q44-88 50-34Q52 12 0 14Q-52 12-50-34Q-44-88 0-96Z';
/**
 * A golden zigzag, a highlight and a shadow. They run past the edge of the egg and depend on the
 * clipping in `egg`.
 */
const eggPattern = () =>
  light('M-54-52L-30-36L-8-52L14-36L36-52L56-38V-22L36-36L14-20L-8-36L-30-20L-54-36Z', 0.9, C.gold) +
  light('M8-86Q34-78 38-40Q26-66 6-72Z', 0.55) +
  light('M-54-30Q-40 6 0 6Q30 6 50-20V20H-54Z', 0.16, '#3a1c60');
/**
 * The outline is drawn twice because the pattern, clipped to the form, covers the inner half of
 * the first stroke.
 */
const egg = () => shape(eggForm, '#b58ae6', 5) + clipped(`<path d="${eggForm}"/>`, eggPattern()) + shape(eggForm, 'none', 5);
const crack = 'M-60-44L-34-30L-18-46L2-28L20-46L36-30L60-42';
const halfEgg = (upper: boolean) => () => {
  // Closes the crack into an area above or below it. -140 and 40 lie beyond the egg's top at -96
  // and its bottom at 14, so each half is whole, and both share the same jagged edge.
  const side = `<path d="${crack}V${upper ? -140 : 40}H-60Z"/>`;
  // The crack runs from -60 to 60, wider than the egg, so its ink line is clipped to the shell.
  return clipped(side, egg()) + clipped(`<path d="${eggForm}"/>`, line(crack, C.ink, 5));
};

/**
 * At rest the egg stays upright for 70 ticks, rocks to -9, 8 and -5 degrees, and is upright again
 * from tick 102, so the loop closes without a jump. When it opens, the lower half trembles while
 * the upper one flies off from tick 14. Both have faded by tick 58 of 60, so nothing vanishes
 * abruptly at the end. `idle2` shows a golden halo and no egg.
 */
export function guardianEgg(): Puppet {
  return new Actor()
    .action(['idle', 'animation', 'stand'], 120, [
      { draw: spot(110), tint: '#b060e8', y: -40, moves: { alpha: wave(120, 0.2, 0, 1, 0.6) } },
      {
        draw: egg,
        solid: true,
        moves: {
          turn: through([0, 'a 0 @0'], [70, 'a @0'], [78, 'a @-9'], [86, 'a @8'], [94, 'a @-5'], [102, 'a @0'], [120, 'a @0'])[
            'a.turn'
          ],
          scaleY: wave(120, 0.02, 0, 2, 1),
        },
      },
    ])
    .action(
      ['open', 'animation1', 'cheng'],
      60,
      [
        { draw: halfEgg(false), solid: true, moves: { turn: wave(8, 3), alpha: keys([0, 1], [40, 1], [58, 0]) } },
        {
          draw: halfEgg(true),
          solid: true,
          moves: {
            y: keys([14, 0], [30, -120], [56, -60]),
            x: keys([14, 0], [56, 110]),
            turn: keys([14, 0], [56, 200]),
            alpha: keys([0, 1], [44, 1], [58, 0]),
          },
        },
        {
          draw: spot(220),
          tint: C.gold,
          y: -40,
          moves: { scale: keys([10, 0.1], [22, 1.1], [50, 0.8]), alpha: keys([10, 0], [18, 1], [54, 0]) },
        },
        {
          draw: halo(200),
          tint: C.gold,
          y: -40,
          moves: { scale: keys([14, 0.1], [40, 1.2]), alpha: keys([14, 0], [18, 1], [40, 0]) },
        },
      ],
      { once: true },
    )
    .action(['idle2'], 120, [{ draw: halo(150), tint: C.gold, y: -40, moves: { alpha: wave(120, 0.25, 0, 1, 0.6) } }])
    .done();
}

/** A rod at the water: waiting, bending, and the catch. */
export function fishingRod(gold: boolean): Puppet {
  const wood = gold ? C.gold : '#8a5a34';
  // A wide ink line under a narrower one in colour gives an outline: 13 against 7 leaves 3 on each
  // side. The hand end is at (0, 0), where the rod turns, and the tip at (150, -150).
  const rod = () =>
    line('M0 0Q60-90 150-150', C.ink, 13) +
    line('M0 0Q60-90 150-150', wood, 7) +
    line('M0 0L26-34', '#3b2317', 11) +
    disc(34, -30, 10, gold ? C.red : '#8d97a3', 3.6);
  // Hangs down from its own (0, 0), so its show has to be placed at the tip of the rod. At rest it
  // runs from -150 for 160 and ends at 10, inside the float.
  const thread = (length: number) => () => line(`M0 0V${length}`, '#f4f0e2', 2.4);
  const float = () => shape('M-8-12Q0-20 8-12L6 8Q0 14-6 8Z', C.red, 3) + light('M-8-2H8L6 8Q0 14-6 8Z', 0.9);
  // Drawn upright with the head at the top, as it is pulled out of the water.
  const fish = () =>
    shape('M-6-46Q24-26 14 14Q8 30 20 44Q0 40-6 46Q-4 30-14 14Q-24-26-6-46Z', '#6aa8d8', 4) +
    light('M-2-34Q12-16 6 16Q0-10-2-34Z', 0.5) +
    `<circle cx="-3" cy="-28" r="3.4" fill="${C.ink}"/>`;
  // What the three actions share: a flat ripple, whatever is in the water, and the rod. `bend` is
  // the angle the rod sways around, and any value but 0, negative ones too, also picks the
  // stronger sway. The ripple has faded at tick 60, which is the full length of `hold` and `fish`
  // but only half of the idle loop.
  const scene = (bend: number, wet: Show[]): Show[] => [
    {
      draw: halo(40),
      tint: '#bfe4ff',
      x: 150,
      y: 24,
      moves: { scaleX: keys([0, 0.5], [60, 1.4]), scaleY: keys([0, 0.16], [60, 0.5]), alpha: keys([0, 1], [60, 0]) },
    },
    ...wet,
    { draw: rod, solid: true, moves: { turn: wave(120, bend ? 2.5 : 1, 0, bend ? 10 : 1, bend) } },
  ];
  // While held, thread and float move along with the bent rod: turning the tip by 9 degrees brings
  // it to about (172, -125), and the thread starts at (170, -134). A change of `bend` therefore
  // needs new places here. The catch passes an empty list, so thread and float are gone and the
  // fish leaps up alone.
  return new Actor()
    .action(
      ['idle', 'animation', 'stand'],
      120,
      scene(0, [
        { draw: thread(160), solid: true, x: 150, y: -150 },
        { draw: float, solid: true, x: 150, y: 14, moves: { y: wave(120, 4, 0, 2) } },
      ]),
    )
    .action(
      ['hold'],
      60,
      scene(9, [
        { draw: thread(176), solid: true, x: 170, y: -134, moves: { turn: wave(60, 4, 0, 4) } },
        { draw: float, solid: true, x: 170, y: 34, moves: { x: wave(60, 7, 0, 4), y: wave(60, 6, 0.2, 6, 6) } },
      ]),
    )
    .action(
      ['fish', 'open'],
      60,
      [
        {
          draw: fish,
          solid: true,
          x: 150,
          y: 24,
          moves: {
            y: keys([0, 20], [26, -150], [60, -120]),
            turn: wave(14, 14),
            scale: keys([0, 0.4], [20, 1.1], [30, 1]),
            alpha: keys([0, 0], [5, 1]),
          },
        },
        ...scene(-14, []),
      ],
      { once: true },
    )
    .done();
}

export function moneyTree(): Puppet {
  const trunk = () =>
    shape('M-26 0Q-14-60-22-120L-70-176L-52-184L-8-150L6-206L20-204L18-146L66-186L78-174L24-112Q20-50 34 0Z', '#8a5a34', 6) +
    light('M-20 0Q-8-60-16-120L-4-120Q2-60-4 0Z', 0.25, '#2a160c');
  // Two passes, as with a cloud: outlined dark discs first, then lighter circles 2 smaller that
  // hide the outlines inside. The three middle ones also sit 8 to 10 lower, which leaves a dark
  // rim along the top.
  const crown = () =>
    [
      [-84, -190, 52],
      [84, -194, 52],
      [0, -236, 66],
      [-44, -232, 50],
      [46, -236, 50],
    ]
      .map(([x, y, r]) => disc(x, y, r, '#3f8f5c', 6))
      .join('') +
    [
      [-84, -190, 50],
      [84, -194, 50],
      [0, -226, 64],
      [-44, -224, 48],
      [46, -226, 48],
    ]
      .map(([x, y, r]) => `<circle cx="${x}" cy="${y}" r="${r}" fill="#4fa86e"/>`)
      .join('') +
    light('M-40-270Q10-300 52-256Q10-276-40-270Z', 0.35);
  // Places of the coins in the crown. There are eight, and the phase `i / 8` below counts on that:
  // a ninth would get phase 1 and swing in step with the first.
  const fruit = [
    [-96, -176],
    [-58, -210],
    [-24, -250],
    [18, -206],
    [50, -252],
    [92, -186],
    [60, -190],
    [-20, -196],
  ];
  return new Actor()
    .action(anyAction, 150, [
      { draw: spot(210), tint: C.gold, y: -200, moves: { alpha: wave(150, 0.12, 0, 1, 0.45) } },
      { draw: trunk, solid: true },
      { draw: crown, solid: true, moves: { turn: wave(150, 1.6), scaleY: wave(150, 0.012, 0.3, 2, 1) } },
      ...fruit.map(
        ([x, y], i): Show => ({
          draw: coin(17),
          solid: true,
          x,
          y,
          moves: { turn: wave(150, 16, i / 8, 1), x: wave(150, 3, 0.02), scaleX: wave(150, 0.3, i / 8, 2, 0.8) },
        }),
      ),
    ])
    .done();
}

export function hammer(): Puppet {
  // The head is drawn upright around its own middle, then moved to the end of the handle and
  // turned by 45 degrees to line up with it. `translate(72-72)` holds two numbers, 72 and -72, not
  // a subtraction.
  const tool = () =>
    line('M0 0L70-70', C.ink, 17) +
    line('M0 0L70-70', '#8a5a34', 9) +
    `<g transform="translate(72-72) rotate(45)">${shape('M-24-36H24V36H-24Z', C.gold, 5)}${light('M4-32H20V32H4Z', 0.35)}</g>`;
  // The hammer is drawn back until tick 10 and swings through 112 degrees by tick 16. Flash and
  // ring start at 14 and 15 and are at full strength at 17, so they seem to come from the blow;
  // move these times together.
  return new Actor()
    .action(
      anyAction,
      32,
      [
        {
          draw: tool,
          solid: true,
          x: 44,
          y: -6,
          moves: { turn: keys([0, 30], [10, 54], [16, -58], [20, -50], [30, 10]), alpha: keys([0, 0], [4, 1], [24, 1], [31, 0]) },
        },
        {
          draw: spot(90),
          tint: C.gold,
          moves: { scale: keys([14, 0.2], [19, 1.1], [28, 0.8]), alpha: keys([14, 0], [17, 1], [28, 0]) },
        },
        { draw: halo(80), tint: '#fff2c0', moves: { scale: keys([15, 0.2], [30, 1.2]), alpha: keys([15, 0], [17, 1], [30, 0]) } },
      ],
      { once: true },
    )
    .done();
}

export function warDrum(): Puppet {
  // The nine studs go from -72 to 72 in steps of 18. Half a sine wave lowers them from 46 at the
  // ends to 63 in the middle, along the curved rim.
  const body = () =>
    shape('M-74-40Q-92 10-74 54Q0 82 74 54Q92 10 74-40Z', C.red, 6) +
    light('M-74-40Q-92 10-74 54Q-50 64-40 66Q-56 10-44-30Z', 0.3, '#3a0c08') +
    Array.from({ length: 9 }, (_, i) => disc(-72 + i * 18, 46 + Math.sin((i / 8) * Math.PI) * 17, 4.6, C.gold, 2)).join('');
  const skin = () =>
    `<ellipse cy="-42" rx="76" ry="24" fill="#f4e2bd" stroke="${C.ink}" stroke-width="6"/><ellipse cy="-42" rx="40" ry="12" fill="none" stroke="${C.gold2}" stroke-width="4"/>`;
  // The red head is at (0, 0), so the stick turns around the end that meets the skin.
  const stick = () => line('M0 0L0-76', C.ink, 13) + line('M0 0L0-76', '#a0622f', 7) + disc(0, 0, 11, C.red, 4);
  // Height of a stick above the skin, from 0 to 1. `Math.abs` folds the sine, so a beat lasts 30
  // ticks: 0 at tick 0, 1 at 15, 0 again at 30. A phase of 0.5 shifts it by 15 ticks, and so the
  // left stick strikes at 0 and 30, the right one at 15 and 45.
  const beat = (phase: number) => (tick: number) => Math.abs(Math.sin((tick / 30 + phase) * Math.PI));
  return new Actor()
    .action(anyAction, 60, [
      { draw: body, solid: true, moves: { scaleY: wave(60, 0.03, 0, 4, 1) } },
      { draw: skin, solid: true, moves: { y: wave(60, 2, 0, 4) } },
      ...[-1, 1].map(
        (side): Show => ({
          draw: stick,
          solid: true,
          x: side * 24,
          y: -46,
          turn: side * 34,
          moves: { y: tick => -44 * beat(side > 0 ? 0.5 : 0)(tick), turn: tick => side * 18 * beat(side > 0 ? 0.5 : 0)(tick) },
        }),
      ),
      {
        draw: halo(90),
        tint: C.gold,
        y: -42,
        moves: {
          // The ring starts anew every 30 ticks, together with the left stick's blow. It grows
          // from 0.5 to 1.4 in width and, flattened like the skin, from 0.16 to 0.44 in height.
          scaleX: tick => 0.5 + ((tick % 30) / 30) * 0.9,
          scaleY: tick => 0.16 + ((tick % 30) / 30) * 0.28,
          alpha: tick => 1 - (tick % 30) / 30,
        },
      },
    ])
    .done();
}

/** Birds that cross a wide sky. */
export function birds(count: number, size: number, colour = '#fdfaf2'): Puppet {
  // The root of the wing is at (0, 0), so a changing `scaleY` beats it around the root, and a
  // negative one folds it below the body.
  const wing = () =>
    shape(
      `M0 0Q${size * 0.2} ${-size * 0.5} ${size * 0.9} ${-size * 0.62}Q${size * 0.7} ${-size * 0.2} ${size * 0.36} 0Z`,
      colour,
      3,
    ) +
    light(
      `M${size * 0.6} ${-size * 0.5}L${size * 0.9} ${-size * 0.62}Q${size * 0.8} ${-size * 0.3} ${size * 0.66} ${-size * 0.2}Z`,
      0.85,
      C.ink,
    );
  const body = () =>
    shape(
      `M${-size * 0.5} ${size * 0.06}Q0 ${-size * 0.16} ${size * 0.42} ${-size * 0.08}L${size * 0.66} ${-size * 0.02}L${size * 0.42} ${size * 0.05}Q0 ${size * 0.2} ${-size * 0.5} ${size * 0.06}Z`,
      colour,
      3,
    );
  const ticks = 480;
  const actor = new Actor();
  const cast: Show[] = [];
  for (let i = 0; i < count; i++) {
    // How far bird `i` has crossed, from 0 up to 1. The share `i / count` spreads the birds over
    // the way, and the remainder brings each back to the start: with 4 birds, bird 1 at tick 400
    // is at 0.833 + 0.25, which becomes 0.083.
    const at = (tick: number) => (tick / ticks + i / count) % 1;
    const path = {
      // From -450 to 450. The leap back to the left stays unseen only if both ends lie outside the
      // view.
      x: (tick: number) => (at(tick) - 0.5) * 900,
      // Rows are 34 apart, and `count * 16` lifts the flock to bring it roughly around the middle:
      // four birds have their rows at -64, -30, 4 and 38, and drift up to 40 from there.
      y: (tick: number) => -Math.sin(at(tick) * 7 + i) * 40 + i * 34 - count * 16,
    };
    const flap = (tick: number) => Math.sin((tick / 26 + i * 0.3) * Math.PI * 2);
    // Three shows make one bird, and they hold together because they all follow `path`. The first
    // wing is a little smaller, the last sits `size * 0.1` further back, so the two don't
    // coincide.
    cast.push(
      { draw: wing, solid: true, moves: { ...path, scaleX: () => 0.9, scaleY: tick => flap(tick) * 0.9 } },
      { draw: body, solid: true, moves: { ...path, turn: tick => flap(tick) * 3 } },
      { draw: wing, solid: true, moves: { x: tick => path.x(tick) - size * 0.1, y: path.y, scaleY: flap } },
    );
  }
  return actor.action(anyAction, ticks, cast).done();
}

export function boat(colour: string, loaded: boolean): Puppet {
  // The crates come first, so that the hull covers their feet. They are 32 wide and 32 apart and
  // thus stand edge to edge.
  const hull = () =>
    (loaded
      ? [-40, -8, 24]
          .map(x => shape(`M${x - 16} 0V-24H${x + 16}V0Z`, '#c98a4e', 4) + line(`M${x - 16}-12H${x + 16}`, C.ink, 3))
          .join('')
      : '') +
    shape('M-92-8Q-60 2 0 2Q60 2 96-14Q88 26 56 34H-54Q-84 26-92-8Z', '#8a5a34', 5.4) +
    line('M-86 8Q-40 16 0 16T88 6', C.gold, 4) +
    light('M-90-6Q-84 24-54 32H-20Q-60 20-74-2Z', 0.3, '#2a160c');
  const sail = () =>
    line('M0 0V-132', C.ink, 11) +
    line('M0 0V-130', '#7a4b30', 5.5) +
    shape('M4-126Q70-110 66-54Q64-24 4-22Z', colour, 5) +
    line('M5-100Q50-92 62-84M5-74Q50-68 66-58M5-48Q44-44 64-36', darker(colour, 0.35), 3.4) +
    shape('M0-132L-30-140L0-150Z', C.red, 3);
  // Sail and hull carry the same waves for `y` and `turn`, which keeps the mast on the deck;
  // change them in both. They are separate shows because only the sail swells, by its `scaleX`.
  // The light on the water doesn't rock with them.
  return new Actor()
    .action(anyAction, 130, [
      {
        draw: halo(100),
        tint: '#d8efff',
        y: 30,
        moves: { scaleX: wave(130, 0.1, 0, 2, 1), scaleY: () => 0.2, alpha: wave(130, 0.2, 0.2, 2, 0.6) },
      },
      { draw: sail, solid: true, moves: { y: wave(130, 4), turn: wave(130, 2.6, 0.2), scaleX: wave(130, 0.06, 0.4, 2, 1) } },
      { draw: hull, solid: true, moves: { y: wave(130, 4), turn: wave(130, 2.6, 0.2) } },
    ])
    .done();
}

/** Whether an answer was right: a tick or a cross thrown onto a card. */
export function verdict(): Puppet {
  const mark = (d: string, colour: string) => () => line(d, C.ink, 30) + line(d, colour, 18);
  // The mark comes in at 2.4 times its size, is pressed to 0.9 at tick 9 and settles at 1. The
  // ring starts at tick 8, just as it lands. The mark has no fading key, so the answer is still
  // visible when the action ends.
  const thrown = (d: string, colour: string): Show[] => [
    {
      draw: mark(d, colour),
      solid: true,
      moves: { scale: keys([0, 2.4], [9, 0.9], [14, 1.05], [18, 1]), alpha: keys([0, 0], [5, 1]) },
    },
    {
      draw: halo(80),
      tint: lighter(colour, 0.3),
      moves: { scale: keys([8, 0.3], [26, 1.3]), alpha: keys([8, 0], [10, 1], [26, 0]) },
    },
  ];
  return new Actor()
    .action(['idle', 'animation'], 96, [{ draw: spot(90), tint: C.gold, moves: { alpha: wave(96, 0.2, 0, 1, 0.5) } }])
    .action(['right'], 40, thrown('M-38 2L-12 30L42-34', '#4fc98a'), { once: true })
    .action(['wrong'], 40, thrown('M-32-32L32 32M32-32L-32 32', '#e8503a'), { once: true })
    .done();
}

/** Floats, and bursts. */
export function bubble(colour: string): Puppet {
  const ball = () =>
    `<circle r="60" fill="${colour}" fill-opacity=".42" stroke="#fff" stroke-width="4" stroke-opacity=".9"/>` +
    light('M-40-20Q-34-46-6-48Q-28-36-32-14Z', 0.9) +
    light('M30 36Q44 22 44 4Q50 28 34 42Z', 0.6);
  // Width and height swing half a cycle apart, so the bubble gets flatter as it gets wider. In the
  // burst it is gone by tick 6, when the ring and the drops, which start at tick 3, have taken
  // over.
  return new Actor()
    .action(['daiji', 'idle', 'animation', 'stand'], 110, [
      {
        draw: ball,
        solid: true,
        moves: { scaleX: wave(110, 0.03, 0, 2, 1), scaleY: wave(110, 0.03, 0.5, 2, 1), y: wave(110, 3) },
      },
    ])
    .action(
      ['baoza', 'open'],
      24,
      [
        { draw: ball, solid: true, moves: { scale: keys([0, 1], [4, 1.2]), alpha: keys([0, 1], [4, 0.8], [6, 0]) } },
        { draw: halo(90), tint: colour, moves: { scale: keys([3, 0.6], [18, 1.2]), alpha: keys([3, 0], [5, 1], [18, 0]) } },
        ...Array.from({ length: 8 }, (_, i): Show => {
          const angle = (i / 8) * Math.PI * 2;
          // A drop flies from 50 to 104 away from the middle and sinks by another 14 on the way,
          // as if it had weight. Drop 2, at 90 degrees, goes straight down from 50 to 118.
          return {
            draw: spot(16),
            tint: lighter(colour, 0.4),
            moves: {
              x: keys([3, Math.cos(angle) * 50], [22, Math.cos(angle) * 104]),
              y: keys([3, Math.sin(angle) * 50], [22, Math.sin(angle) * 104 + 14]),
              alpha: keys([3, 0], [5, 1], [22, 0]),
            },
          };
        }),
      ],
      { once: true },
    )
    .done();
}

/** What stands in the way on maps: it shakes when it is struck, and falls apart. */
export function wall(): Puppet {
  const stones = () => {
    // Bricks are 42 wide at steps of 44, which leaves joints of 2. Odd rows are shifted by 22,
    // half a step, and what sticks out at the sides is cut off by the clipping below.
    const bricks = [0, 1, 2, 3, 4].flatMap(row =>
      [-2, -1, 0, 1].map(i =>
        shape(`M${i * 44 + (row % 2) * 22 - 10} ${-30 - row * 30}h42v28h-42z`, row % 2 ? '#a79c8c' : '#b8ad9b', 3),
      ),
    );
    const form = 'M-84 0V-128H-60V-152H-30V-128H-12V-152H18V-128H36V-152H66V-128H84V0Z';
    return (
      shape(form, '#8d8374', 5) +
      clipped(`<path d="${form}"/>`, bricks.join('') + light('M-90-160H-56V4H-90Z', 0.22, '#2a2018')) +
      shape(form, 'none', 5)
    );
  };
  // All three actions show the same stones. The wall's foot is at y 0, so the shrinking `scaleY`
  // brings it down towards the ground while it shakes, and it fades only from tick 28, when it is
  // already low.
  return new Actor()
    .action(['stand', 'idle', 'animation', 'run', 'show', 'enter'], 60, [{ draw: stones, solid: true }])
    .action(
      ['hit', 'hit2', 'hit3', 'stun'],
      20,
      [{ draw: stones, solid: true, moves: { x: keys([0, 0], [3, 6], [7, -5], [11, 3], [16, 0]) } }],
      { once: true },
    )
    .action(
      ['dead', 'dead2', 'die'],
      40,
      [
        {
          draw: stones,
          solid: true,
          moves: {
            y: keys([0, 0], [38, 30]),
            scaleY: keys([0, 1], [38, 0.1]),
            x: wave(8, 4),
            alpha: keys([0, 1], [28, 1], [38, 0]),
          },
        },
      ],
      { once: true },
    )
    .done();
}
