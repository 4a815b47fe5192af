/*
 * Draws the pictures for the gift dialogs, the service portraits, and the icons and buttons that
 * go with them. Most of the work is in tables: an entry names a scene or sign, and a rule turns it
 * into layers. The layers are joined as strings from back to front, so the order of the terms
 * decides what covers what.
 */
import { at, box, C, fade, medallion, picture, portrait, rule, shadow, shape, sweep, things, view } from '#art';

const { tones, painted } = things;

/** What the pictures of the dialogs show: where, and what stands there. */
const scenes: Record<string, readonly [options: Parameters<typeof view>[3], main: () => string, beside: () => string]> = {
  gift: [{ mood: 'spring', place: 'city' }, () => things.gift(), () => things.lantern()],
  friends: [{ mood: 'spring', place: 'garden' }, things.people, () => things.envelope()],
  group: [{ mood: 'dusk', place: 'village' }, () => painted('conversation', tones.white), things.people],
  desktop: [{ mood: 'dawn', place: 'city' }, () => things.tablet(tones.gold, 'castle'), () => things.key()],
  phone: [{ mood: 'day', place: 'temple' }, () => painted('smartphone', tones.silver), () => things.key()],
  follow: [{ mood: 'day', place: 'city' }, () => things.scroll(), () => things.banner(tones.red, 'megaphone')],
  praise: [{ mood: 'dawn', place: 'peaks' }, () => things.medal(), () => things.firework()],
  service: [{ mood: 'night', place: 'garden' }, () => painted('ringing-bell', tones.gold), () => things.lantern()],
  move1: [{ mood: 'day', place: 'river' }, () => painted('sailboat', tones.white), () => things.sack()],
  move2: [{ mood: 'autumn', place: 'plain' }, () => painted('horseshoe', tones.bronze), () => things.sack()],
};

rule(
  'com/channel/{name}.jpg',
  ({ name }) =>
    picture(672, 260, () => {
      // A name without an entry gets the gift scene instead of failing.
      const [options, main, beside] = scenes[name] ?? scenes.gift;
      // For service the objects move to the right, with the shadow at 530 instead of 336, the
      // middle of 672. The left 460 is covered with ink whose alpha runs from b0, about 69 %, to
      // 00.
      const isAtSide = name === 'service';
      return (
        view(672, 260, `channel ${name}`, options) +
        (isAtSide ? box(0, 0, 460, 260, 0, sweep(`${C.ink}b0`, `${C.ink}00`)) : '') +
        shadow(isAtSide ? 530 : 336, 222, 170, 14) +
        at(isAtSide ? 450 : 240, 30, main(), 1.9) +
        at(isAtSide ? 570 : 450, 120, beside(), 1)
      );
    }),
  () => Object.keys(scenes),
);

/** Those who serve important customers, each in her own garden. */
const moods = ['spring', 'night', 'autumn', 'dawn', 'snow', 'dusk', 'day', 'spirit', 'desert'] as const;
// The id comes as text and counts from 1, the list from 0: id 1 is spring and 9 is desert. Nine
// ids need nine moods, while the portrait is the same in each.
rule('cn/vjkf/{id:1-9}.png', ({ id }) =>
  picture(
    628,
    640,
    () =>
      view(628, 640, `service ${id}`, { mood: moods[Number(id) - 1], place: 'garden', open: true }) +
      shadow(314, 580, 150, 20) +
      at(314, 586, portrait('810001'), 1.66) +
      at(470, 60, things.lantern(), 1.2),
  ),
);

/** Icons of the main screen that only apps and pages of publishers have. */
const bell = () => painted('ringing-bell', tones.gold);
const phone = () => painted('smartphone', tones.silver);
/**
 * The entries are functions, so one drawing can serve several icons, as phone does for 271 and
 * 291.
 */
const icons: Record<string, () => string> = { 271: phone, 291: phone, 10313: () => things.scroll(), 10317: bell };
for (const [icon, draw] of Object.entries(icons))
  rule(`com/yunying/main/${icon}.png`, () => picture(84, 104, () => medallion(84, '#b8342a') + at(13, 10, draw(), 0.58)));
// Covers 900001 to 900009 with the same bell; the id does not change the picture.
rule('com/yunying/main/90000{id:1-9}.png', () => picture(84, 104, () => medallion(84, '#7d4aa0') + at(13, 10, bell(), 0.58)));

/** The buttons that record the screen, and share it. */
const records = { luzhi: 'video-camera', luzhi1: 'stop-sign', luzhi2: 'paper-plane' };
// Only luzhi1, the stop sign, gets the red ground.
for (const [name, sign] of Object.entries(records))
  rule(`com/video/${name}.png`, () =>
    picture(
      88,
      88,
      () => medallion(88, name === 'luzhi1' ? '#b8342a' : '#2f6ea6') + at(20, 18, painted(sign, tones.white), 0.48),
    ),
  );

/** The tab of the other games, at the edge of the screen. */
rule('com/channel/gamesTab.png', () =>
  picture(
    56,
    120,
    () =>
      shape('M-6 4H38Q52 4 52 18V102Q52 116 38 116H-6Z', fade('#c8553e', '#7d1a14'), 3.5) +
      at(4, 38, painted('joystick', tones.gold), 0.42),
  ),
);
