import { picture, rule, view } from '#art';

// Where the loading screen leads on to, with room for the login.
rule('com/server/bg.jpg', () =>
  picture(720, 1680, () => view(720, 1680, 'first login1', { mood: 'dawn', place: 'city', horizon: 0.38, open: true })),
);
