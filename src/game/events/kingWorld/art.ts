import { box, C, picture, rule, sweep, view } from '#art';

rule('com/kingWorld/bg.jpg', () =>
  picture(
    640,
    360,
    () =>
      view(640, 360, 'king of the world', { mood: 'dusk', place: 'peaks' }) +
      box(0, 0, 460, 360, 0, sweep(`${C.ink}b0`, `${C.ink}00`)),
  ),
);
