import { C, picture, rowCard, rule, shape } from '#art';

/** The cards of confidants, from the plain to the best. */
const cards = [
  [['#fffaf0', '#fdf4e0', '#f6e7c6'], '#c9a877'],
  [['#f4fbff', '#e3f1f8', '#c4dcea'], '#5b8fb0'],
  [['#fbf5ff', '#efe2f7', '#d8c0e8'], '#8a5cb0'],
  [['#fffbe6', '#fdeebd', '#f4d98a'], '#b9821e'],
] as const;
rule('com/confidant/bg{rating:1-4}.png', ({ rating }) => {
  const [tones, edge] = cards[Number(rating) - 1];
  return picture(80, 80, () => rowCard(tones, edge));
});
rule('com/confidant/heart.png', () =>
  picture(32, 32, () => {
    const heart = 'M16 28C4 19 3 12 5 8Q9 2 16 9Q23 2 27 8C29 12 28 19 16 28Z';
    return `${shape(heart, '#e2584a', 2.5)}<path d="M8 11Q9 7 13 9" fill="none" stroke="${C.cream}" stroke-width="2.4" opacity=".8"/>`;
  }),
);
