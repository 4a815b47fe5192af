/*
 * Draws the banner for the gift event and the two small marks that its rows use.
 */
import { C, disc, line, picture, rule, things } from '#art';
import { banner } from '../art';

const { tones, gift, chest, scroll } = things;

banner(
  'customGifts',
  { mood: 'spring', place: 'city' },
  () => gift(tones.purple),
  () => chest(),
  scroll,
);

// The same cross twice: a wide dark one below, a narrower gold one above, which leaves a dark
// outline.
rule('com/events/plus.png', () =>
  picture(22, 22, () => line('M11 3V19M3 11H19', C.ink, 8) + line('M11 4V18M4 11H18', '#ffd76a', 4)),
);
/** Something else can be put there. */
rule('com/events/change.png', () =>
  picture(30, 30, () => disc(15, 15, 12, '#2f7a5c', 2.5) + line('M9 13H20L17 9M21 17H10L13 21', C.cream, 2.6)),
);
