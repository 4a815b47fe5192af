import { at, box, C, clipped, fade, lozenge, picture, rule, sweep } from '#art';

// The band on which rewards are shown, as high as they need. Its middle is even, so that it can be stretched.
rule('com/common/bg_alert4.png', () =>
  picture(720, 160, () => {
    const edge = (y: number, side: 1 | -1) =>
      at(
        0,
        y,
        box(0, 0, 720, 3, 0, sweep(`${C.gold2}00`, C.gold, '#fff0bd', C.gold, `${C.gold2}00`)) +
          box(60, side * 8, 600, 1.5, 0, sweep(`${C.gold2}00`, C.gold2, `${C.gold2}00`)) +
          [-1, 0, 1].map(i => lozenge(360 + i * 22, 1.5, i ? 4 : 8, C.gold)).join(''),
      );
    return (
      box(0, 8, 720, 144, 0, sweep('#2a120c40', '#3a1a10f2', '#4b2114f8', '#3a1a10f2', '#2a120c40')) + edge(8, 1) + edge(149, -1)
    );
  }),
);

/** Light that falls from behind the title. */
rule('com/commonpanel/rays.png', () =>
  picture(720, 300, () => {
    const rays = Array.from({ length: 15 }, (_, i) => {
      const angle = ((i - 7) / 15) * Math.PI;
      const x = 360 + Math.sin(angle) * 300;
      const y = 300 - Math.cos(angle) * 300;
      const spread = i % 2 ? 7 : 18;
      return `<path d="M360 300L${x - spread} ${y}L${x + spread} ${y}Z" fill="${fade('#ffdf8a00', '#ffdf8a55')}"/>`;
    });
    return clipped('<rect width="720" height="300"/>', rays.join(''));
  }),
);
