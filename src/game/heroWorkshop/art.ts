import { C, fade, picture, rule, view } from '#art';

/** Where the hero stands who is worked on. */
rule('com/dianjiangtai/stage.jpg', () =>
  picture(
    652,
    316,
    () =>
      view(652, 316, 'workshop of heroes', { mood: 'dawn', place: 'city', horizon: 0.5, open: true }) +
      `<ellipse cx="326" cy="294" rx="150" ry="26" fill="${fade('#d8b070', '#8a5a30')}" stroke="${C.ink}" stroke-width="5"/><ellipse cx="326" cy="289" rx="120" ry="17" fill="none" stroke="${C.gold2}" stroke-width="4"/>`,
  ),
);
