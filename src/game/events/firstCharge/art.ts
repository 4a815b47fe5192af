import { picture, rule, view } from '#art';

/** The background of the main reward. */
rule('com/superfirstcharge/stage.jpg', () =>
  picture(628, 300, () => view(628, 300, 'first charge', { mood: 'dusk', place: 'temple' })),
);
