/*
 * Registers drawings for two picture paths: the padlock on closed floors and the icon of the race.
 */
import { at, medallion, padlock, picture, rule, things } from '#art';

const { painted, tones } = things;

rule('com/huanjing/taiping/lock.png', () => picture(72, 72, () => padlock(0, 0, 72)));
// Its icon on the main screen.
rule('com/yunying/main/4200.png', () =>
  picture(84, 104, () => medallion(84, '#2f7a5c') + at(13, 10, painted('pagoda', tones.gold), 0.58)),
);
