/*
 * Paints the dusk backdrop of peaks behind the general.
 */
import { picture, rule } from '#art';
import { scenery } from '../art';

rule('com/kingWorld/bg.jpg', () =>
  picture(640, 360, () => scenery(640, 360, 'king of the world', { mood: 'dusk', place: 'peaks' })),
);
