import { box, C, corners, darker, fade, line, picture, rule } from '#art';

/** Behind advisors, by the degree of their learning. */
const degrees = ['#8a7f70', '#4f7a3f', '#3a6c9b', '#7d4aa0', '#a8681e', '#a8362b', '#9a7a1a'];
rule('com/consultant/gw_bg{degree:1-7}.png', ({ degree }) => {
  const colour = degrees[Number(degree) - 1];
  return picture(80, 80, () => {
    return (
      box(2, 5, 76, 74, 12, '#000', '', 0, 'opacity=".28"') +
      box(1.5, 1.5, 77, 74, 12, fade(colour, darker(colour, 0.35), darker(colour, 0.55)), C.ink, 2.5) +
      corners(5, 5, 70, 67, line('M1 11V5Q1 1 5 1H11', C.gold, 1.8, 0.8))
    );
  });
});
