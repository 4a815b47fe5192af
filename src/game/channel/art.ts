/*
 * Registers the rules that draw channel pictures: icons of the main screen, the states of the
 * recording button and three wide banners. Each rule pairs a path with a function that builds the
 * picture. The scenes name the banners without the leading com/, so gameClub/club.png there is
 * com/gameClub/club.png here, and they repeat the sizes, which have to be changed in both places.
 */
import { at, emblem, picture, rule, things, view } from '#art';

/** Icons that lead out of the game, on the main screen. */
const icons = {
  1000000: 'headphones',
  1000001: 'headphones',
  1000002: 'conversation',
  10304: 'share',
  274: 'imperial-crown',
  10302: 'imperial-crown',
};
for (const [icon, sign] of Object.entries(icons))
  rule(`com/yunying/main/${icon}.png`, () => picture(84, 104, () => emblem(84, sign, '#2c5f7c')));

/** The floating button that records the screen. */
const states = { luzhi: 'video-camera', luzhizhong: 'stop-sign', fasong: 'share' };
// Only luzhizhong is drawn in red; the other two states share the blue of the icons above.
for (const [name, sign] of Object.entries(states))
  rule(`com/platform/ks/cm_btn_${name}.png`, () =>
    picture(96, 96, () => emblem(96, sign, name === 'luzhizhong' ? '#a3231c' : '#2c5f7c')),
  );

rule('com/wxshare/bg_fenxiang.png', () =>
  picture(
    580,
    260,
    () =>
      view(580, 260, 'share', { mood: 'spring', place: 'garden' }) +
      at(150, 70, things.envelope(), 1.3) +
      at(300, 60, things.gift(), 1.5),
  ),
);
rule('com/platform/vellumor/download/bg_weiduan.png', () =>
  picture(
    580,
    260,
    () =>
      view(580, 260, 'download', { mood: 'dawn', place: 'city' }) +
      at(220, 60, things.chest(things.tones.gold, things.tones.red, true), 1.6),
  ),
);
rule('com/gameClub/club.png', () =>
  picture(
    580,
    300,
    () =>
      view(580, 300, 'club', { mood: 'dusk', place: 'garden' }) +
      at(130, 100, things.lantern(), 1.3) +
      at(330, 110, things.wine(), 1.4),
  ),
);
