import { box, C, disc, fade, glow, line, picture, rule, shape } from '#art';

/** Joins two holes of an ornament. */
rule('com/smithy/cord.png', () =>
  picture(40, 18, () => line('M2 9H38', C.ink, 9) + line('M2 9H38', '#b3261e', 4) + disc(20, 9, 7, C.gold2, 2.5)),
);

/** Where a pendant hangs while it is worked on: a wooden frame over a cushion. */
rule('com/smithy/stand.png', () =>
  picture(360, 300, () => {
    const post = (x: number) => box(x, 40, 18, 210, 5, fade('#9a5a34', '#5f3018'), C.ink, 4);
    return (
      `<ellipse cx="180" cy="140" rx="150" ry="120" fill="${glow('#bfe9c8', '#bfe9c800', 0.5, 0.5)}" fill-opacity=".9"/>` +
      post(40) +
      post(302) +
      shape('M14 42Q180 -6 346 42L338 62Q180 22 22 62Z', fade('#b3683c', '#6d3a20'), 4) +
      disc(180, 27, 8, C.gold2, 3) +
      line('M180 36V62', '#b3261e', 5) +
      shape('M70 236Q180 206 290 236L306 268Q180 288 54 268Z', fade('#c0453a', '#7a1f1c'), 4) +
      box(24, 264, 312, 22, 8, fade('#8a4e2a', '#4f2814'), C.ink, 4) +
      line('M90 246Q180 224 270 246', '#ffb29e', 3, 0.7)
    );
  }),
);
