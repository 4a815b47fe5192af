/*
 * Sets up rules that draw the task screens' banners and signs, each under the path of its picture.
 * A banner is built in layers: the landscape, a shade that darkens it, an optional object and two
 * frames.
 */
import { at, box, C, clipped, picture, rule, sweep, things, view } from '#art';

const { painted, tones } = things;

// Banners, dark where the words and the boxes stand.
const banner = (name: string, width: number, height: number, land: () => string, shade: string, thing = () => '') =>
  rule(name, () =>
    picture(width, height, () => {
      // The shade needs the form # and six digits, as two more are added for its strength: f0 is
      // nearly solid, 90 a little over half. The object is drawn after it and so stays bright.
      const cover = `<rect width="${width}" height="${height}" fill="${sweep(`${shade}f0`, `${shade}d0`, `${shade}90`)}"/>`;
      return (
        clipped(`<rect x="2" y="2" width="${width - 4}" height="${height - 4}" rx="12"/>`, land() + cover + thing()) +
        box(2, 2, width - 4, height - 4, 12, 'none', C.ink, 4) +
        box(5, 5, width - 10, height - 10, 10, 'none', C.gold2, 2)
      );
    }),
  );
banner(
  'com/dailyTask/Banner_richang.png',
  636,
  218,
  () => view(636, 218, 'day', { mood: 'spring', place: 'village' }),
  '#2c4a40',
);
banner(
  'com/dailyTask/Banner_zhouchang.png',
  636,
  218,
  () => view(636, 218, 'week', { mood: 'autumn', place: 'city' }),
  '#5c2a1c',
);
// The only banner with an object of its own, set towards the right, where the shade is thinnest.
banner(
  'com/onlineReward/imageBg.png',
  616,
  180,
  () => view(616, 180, 'stay', { mood: 'dusk', place: 'city' }),
  '#3a1a12',
  () => at(470, 30, things.hourglass(), 1.2),
);

/**
 * The scale of 0.88 fits a drawing of 100 units into the 88 of the picture.
 */
const sign = (name: string, draw: () => string) =>
  rule(`com/dailyTask/${name}.png`, () => picture(88, 88, () => at(0, 0, draw(), 0.88)));
sign('day', () => painted('sun', tones.gold));
sign('week', () => painted('calendar', tones.red));
