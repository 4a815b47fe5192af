/*
 * Draws the pictures of the city map, the building screens, the soldier ladder and the people and
 * guide screens as vector graphics. A rule ties an image path to a function that builds the
 * picture from its width, its height and the markup inside. The markup is joined as strings, and
 * what comes later in the string is painted over what came before, so the order of the parts
 * matters. Small local helpers hold what several pictures share, such as a bubble, a wonder, a
 * switch or a frame.
 */
import {
  at,
  box,
  building,
  C,
  clipped,
  disc,
  fade,
  glow,
  light,
  line,
  picture,
  rod,
  round,
  rule,
  shape,
  structures,
  sweep,
  things,
  view,
} from '#art';

// The map.

const paper = () => fade('#fffaf0', '#f0dfb8');

/** To be stretched: what somebody says, the tail at its lower left. */
rule('com/buildMap/talk.png', () =>
  picture(110, 66, () => {
    // The body ends at y 51, and the tail runs from there to its tip at 32 63, just inside the
    // height of 66.
    const bubble = 'M15 3H95Q107 3 107 15V39Q107 51 95 51H46L32 63L33 51H15Q3 51 3 39V15Q3 3 15 3Z';
    // The gold line lies 4 inside the body on all sides and leaves out the tail.
    return shape(bubble, paper(), 3.4) + box(7, 7, 96, 40, 8, 'none', C.gold2, 1.6);
  }),
);

/**
 * The shared bubble of the 76 by 76 signs, with its tail in the middle at 38 72. The content is
 * added last so that the paper does not cover it.
 */
const thought = (content: string) =>
  shape('M12 3H64Q73 3 73 12V50Q73 59 64 59H48L38 72L28 59H12Q3 59 3 50V12Q3 3 12 3Z', paper(), 3.4) + content;

rule('com/buildMap/bubble.png', () => picture(76, 76, () => thought(at(15, 7, things.pouch(things.tones.orange), 0.46))));
rule('com/buildMap/tip.png', () => picture(76, 76, () => thought(at(15, 8, things.hourglass(), 0.46))));

// How long a visitor is still busy: the ring is cut to the time that is left.
rule('com/buildMap/shijian_jindubg.png', () =>
  picture(66, 66, () => disc(33, 33, 30, '#3a251a', 3.4) + at(15, 13, things.hourglass(), 0.36)),
);
// With radius 24.5 and stroke 7 the ring covers radii 21 to 28. It therefore stays within both its
// own picture of 58 and the dark disc of radius 30 drawn above.
rule('com/buildMap/shijian_jindu.png', () =>
  picture(58, 58, () => `<circle cx="29" cy="29" r="24.5" fill="none" stroke="#5fd08a" stroke-width="7"/>`),
);

rule('com/buildMap/level.png', () =>
  picture(
    40,
    40,
    () =>
      disc(20, 20, 17.5, fade('#f0705a', '#cc3f31', '#96261d'), 3) +
      `<circle cx="20" cy="20" r="14.4" fill="none" stroke="${C.gold}" stroke-width="1.8"/>`,
  ),
);

// The plus is a cross with arms of 7 around 66 66, the centre of the small yellow disc in the
// lower right.
rule('com/buildMap/btn_people.png', () =>
  picture(
    84,
    84,
    () =>
      round(84, 'jade', at(17, 15, things.painted('three-friends', things.tones.paper), 0.5)) +
      disc(66, 66, 13, '#f6c84c', 3) +
      line('M59 66H73M66 59V73', C.ink, 4.4),
  ),
);

/** A plot that waits for its builders. */
rule('com/buildMap/none.png', () =>
  picture(230, 130, () => {
    // A stake stands with its foot at x y and is 34 high. The ropes below are tied 8 under the
    // tops: the back stakes end at y 26 with the rope at 34, the front ones at 72 with the rope at
    // 80. Moving a stake means moving the ropes too.
    const stake = (x: number, y: number) => rod(`M${x} ${y}V${y - 34}`, '#a1703f', 5, 4);
    // From the ground upwards: earth, its edge, a shine, the building material, stakes, ropes and
    // at last the hammer.
    return (
      shape('M34 58Q116 40 196 58L214 104Q116 128 16 104Z', '#c9a468', 0) +
      line('M34 58Q116 40 196 58L214 104Q116 128 16 104Z', '#8f7442', 4) +
      light('M52 66Q116 54 180 66L190 92Q116 106 42 92Z', 0.2) +
      at(128, 28, things.logs(), 0.62) +
      at(34, 46, things.stones(), 0.5) +
      [stake(34, 60), stake(196, 60), stake(214, 106), stake(16, 106)].join('') +
      line('M34 34Q116 50 196 34M16 80Q116 100 214 80M34 34Q28 60 16 80M196 34Q200 60 214 80', '#f4e2b0', 3.4) +
      at(74, 34, things.hammer(), 0.56)
    );
  }),
);

/** What the story leaves of a house. */
rule('com/buildMap/defeat.png', () =>
  picture(220, 200, () => {
    // The flame is drawn around a foot at 0 0, so x and y say where it stands and k how large it
    // is. A brighter, smaller flame lies inside it.
    const flame = (x: number, y: number, k: number) =>
      at(
        x,
        y,
        shape(
          'M0 0Q-30 -6 -24 -38Q-14 -30 -12 -42Q-12 -70 8 -84Q4 -60 18 -50Q24 -58 22 -66Q40 -38 28 -14Q20 2 0 0Z',
          fade('#ffd75e', '#f0642c'),
          3.4,
        ) + light('M2 -2Q-14 -8 -8 -28Q4 -26 4 -44Q20 -22 14 -8Q10 0 2 -2Z', 1, '#fff0a8'),
        k,
      );
    // The dark veil goes over the house but under the flames, which keep their full brightness.
    return (
      at(110, 170, structures.house({ width: 150, tile: '#5a5048', wall: '#8a7460', pillar: '#4a2c1a' })) +
      `<path d="M40 60H180V170H40Z" fill="#24150e" fill-opacity=".25"/>` +
      flame(66, 104, 0.9) +
      flame(120, 84, 1.05) +
      flame(168, 112, 0.8) +
      flame(96, 168, 0.7)
    );
  }),
);

/** The fence of the first village, with a gate on each of its streets. */
rule('com/buildMap/zhalan.png', () =>
  picture(150, 1400, () => {
    // Heights at which the streets pass through the fence.
    const gates = [232, 508];
    // Thirty posts, 44 apart, from y 86 to 1362, swaying up to 6 to either side of x 92.
    const posts = Array.from({ length: 30 }, (_, i): [number, number] => [92 + Math.sin(i / 4) * 6, 86 + i * 44]);
    // Within 62 of a gate there is no post. Around 232 this drops the posts at 174, 218 and 262;
    // around 508 it drops 482 and 526, while 570 is exactly 62 away and stays.
    const isOpen = (y: number) => gates.some(gate => Math.abs(gate - y) < 62);
    // After slice(1) the index i points at the post before the current one, so a rail joins
    // neighbours. It is left out if either end is missing, which clears the way from 130 to 306 at
    // the first gate.
    const rails = posts
      .slice(1)
      .map(([x, y], i) => (isOpen(y) || isOpen(posts[i][1]) ? '' : `M${posts[i][0]} ${posts[i][1] - 30}L${x} ${y - 30}`))
      .join('');
    // Uprights stand 38 to either side of the middle, and beams, roof and lantern are measured
    // from the same point.
    const gate = (y: number) =>
      at(
        88,
        y,
        rod('M-38 34V-74M38 34V-74', '#a1703f', 9, 5) +
          rod('M-48 -66H48M-42 -48H42', '#b58a54', 7, 5) +
          at(0, -76, structures.roof(102, 24, '#c9a45a')) +
          at(-17, -50, things.lantern(), 0.34),
      );
    // Rails first, then the posts in front of them, then the gates over both.
    return (
      rod(rails, '#b58a54', 6, 5) +
      posts
        .map(([x, y]) =>
          isOpen(y)
            ? ''
            : shape(`M${x - 7} ${y}V${y - 40}L${x} ${y - 50}L${x + 7} ${y - 40}V${y}Z`, fade('#c1935c', '#85592f'), 3),
        )
        .join('') +
      gates.map(gate).join('')
    );
  }),
);

/** Mist over the land that is not the player's yet. */
rule('com/buildMap/zhezhao.png', () =>
  picture(200, 1760, () => {
    // Soft balls of mist along the edge, 38 apart and shifted sideways by a sine, with radii going
    // round through 64, 73, 82 and 91. They fade to transparent, so they overlap without visible
    // rims.
    const puff = (i: number) =>
      `<circle cx="${(118 + Math.sin(i * 2.3) * 30).toFixed(0)}" cy="${310 + i * 38}" r="${64 + (i % 4) * 9}" fill="${glow('#ffffff', '#ffffff00', 0.5, 0.5)}"/>`;
    // The even mist covers y 300 to 1760, and the puffs hide its straight edge. The first puff
    // reaches up to 246, and nothing is drawn above that.
    return box(40, 300, 160, 1460, 0, sweep('#f4faf600', '#f4faf6')) + Array.from({ length: 38 }, (_, i) => puff(i)).join('');
  }),
);

/**
 * Places a building of the map in the middle, 10 above the lower edge: at 75 260 for a picture of
 * 150 by 270.
 */
const wonder = (body: string, width: number, height: number) =>
  picture(width, height, () => at(width / 2, height - 10, building(body)));
rule('com/buildMap/wonder18.png', () => wonder('118', 150, 270));
rule('com/buildMap/wonder19.png', () => wonder('119', 290, 250));
rule('com/buildMap/wonder21.png', () => wonder('121', 150, 330));
rule('com/buildMap/wonder23.png', () => wonder('123', 290, 270));
// The same body and size as wonder19, under a second path.
rule('com/buildMap/wonder29.png', () => wonder('119', 290, 250));

// Buildings.

const switchOf = (isOn: boolean) => () => {
  // The two places of the knob mirror each other around 46, the middle of the 92 wide picture.
  const x = isOn ? 68 : 24;
  const [high, deep] = isOn ? ['#7cc79a', '#2c6c4a'] : ['#b9a58a', '#7a6650'];
  return (
    box(2, 4, 88, 40, 20, fade(high, deep), C.ink, 3.4) +
    disc(x, 24, 18, fade('#fffaf0', '#e2cfa6'), 3.4) +
    `<circle cx="${x}" cy="24" r="12" fill="none" stroke="${C.gold2}" stroke-width="2"/>`
  );
};
rule('com/build/switch-on.png', () => picture(92, 48, switchOf(true)));
rule('com/build/switch-off.png', () => picture(92, 48, switchOf(false)));

/**
 * The tone must be one of the names in things.tones, which the type checks.
 */
const sign = (name: string, tone: keyof typeof things.tones) =>
  picture(40, 40, () => at(0, 0, things.painted(name, things.tones[tone]), 0.4));
rule('com/build/jz_icon_rongyao.png', () => picture(40, 40, () => at(0, 0, things.lantern(), 0.4)));
rule('com/build/jz_icon_tunbing.png', () => sign('three-friends', 'orange'));

// The ladder of soldiers.

/** A terrace for three of them, open to the right. */
rule('com/army/ground.png', () =>
  picture(308, 136, () => {
    // The front edge of this surface is the same curve as the upper edge of the side drawn before
    // it, so no gap shows between them. Change both together.
    const top = 'M8 74Q30 40 150 38Q270 36 300 70Q280 100 150 104Q30 106 8 74Z';
    return (
      shape('M8 74Q30 106 150 104Q280 100 300 70V92Q280 126 150 130Q30 130 8 98Z', fade('#b58a54', '#7a5230'), 4) +
      shape(top, fade('#c9de8a', '#8fb45c'), 4) +
      light('M30 66Q70 46 150 45Q240 44 276 62Q220 52 150 54Q70 56 30 66Z', 0.3)
    );
  }),
);
/** Up to the next terrace. */
rule('com/army/step.png', () =>
  picture(86, 92, () => {
    // The way ends at y 40, a little inside the arrowhead whose base is at 44, so the two join
    // without a gap.
    const way = 'M10 84Q54 82 56 40';
    return rod(way, '#f0b93c', 13, 7) + shape('M56 6L80 44H32Z', fade('#ffe9a0', '#f0b93c'), 4) + line(way, '#ffe9a0', 4, 0.8);
  }),
);
rule('com/army/level.png', () =>
  picture(44, 44, () => disc(22, 22, 19, fade('#f0705a', '#96261d'), 3.4) + disc(22, 22, 15, 'none', 0)),
);

// People.

rule('com/people/down.png', () => picture(32, 28, () => shape('M4 4H28L16 24Z', fade('#ffe9a0', '#e0a030'), 3)));

/**
 * The content is clipped to the same rounded rectangle that the ink border follows, so the border
 * covers the cut. The gold line runs 3 further in, with its corner radius smaller by the same 3.
 */
const framed = (width: number, height: number, content: string) =>
  clipped(`<rect x="2" y="2" width="${width - 4}" height="${height - 4}" rx="14"/>`, content) +
  box(2, 2, width - 4, height - 4, 14, 'none', C.ink, 4) +
  box(5, 5, width - 10, height - 10, 11, 'none', C.gold2, 1.6);

// The size is given to the picture, the frame and the view, and all three must agree.
rule('com/people/road.png', () =>
  picture(576, 250, () => framed(576, 250, view(576, 250, 'road', { place: 'village', horizon: 0.5, open: true }))),
);
/** They sleep in tents before the wall. */
rule('com/people/homeless.png', () =>
  picture(560, 220, () =>
    framed(
      560,
      220,
      view(560, 220, 'camp', { mood: 'night', place: 'plain', horizon: 0.46, open: true }) +
        [90, 250, 420].map((x, i) => at(x, 176 + (i % 2) * 18, structures.tent('#b99a72'), 0.9)).join('') +
        at(166, 150, things.lantern(), 0.5) +
        at(330, 160, things.lantern(), 0.44),
    ),
  ),
);

// What the city has made, and who goes to see the world.

rule('com/output/card.png', () =>
  picture(
    100,
    64,
    () =>
      box(3, 5, 94, 54, 9, fade('#ffe7a6', '#d98a1c'), C.ink, 3.4) +
      at(26, 6, things.painted('imperial-crown', things.tones.gold), 0.48),
  ),
);
rule('com/guide/square.png', () =>
  picture(576, 260, () => framed(576, 260, view(576, 260, 'square', { place: 'city', horizon: 0.5, open: true }))),
);
