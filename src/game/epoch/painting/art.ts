/*
 * Draws the 24 pictures of the wall and the frame around them. The drawings form one array of
 * functions, four groups of six in the order of the tabs, and a picture's number picks its place
 * in it. Each entry is a function, so a drawing is made when its picture is asked for.
 */
import { at, box, C, clipped, fade, glow, land, type MoodName, type Place, picture, portrait, rule, things, view } from '#art';

const WIDTH = 220;
const HEIGHT = 290;
const { painted, tones } = things;

const lands: [MoodName, Place][] = [
  ['dawn', 'river'],
  ['day', 'peaks'],
  ['snow', 'plain'],
  ['dusk', 'city'],
  ['night', 'river'],
  ['spring', 'temple'],
];
const blossoms = [
  () => at(10, 60, things.lotus(), 2),
  () => at(60, 270, land.bamboo(), 1.5) + at(150, 280, land.bamboo('#4f8a4c'), 1.3),
  () => at(110, 270, land.blossom(), 1.7),
  () => at(20, 70, painted('double-fish', tones.orange), 1.8),
  () => at(110, 270, land.maple(), 1.7),
  () => at(24, 30, things.lotus(tones.purple), 1) + at(100, 90, things.lotus(tones.orange), 1) + at(40, 160, things.lotus(), 1.1),
];
const heroes = ['405010', '305011', '204018', '505011', '405012', '605010'];
const tales = ['rooster', 'candle-light', 'gem-pendant', 'bindle', 'sailboat', 'sword-hilt'];

/** Old silk, on which brush and ink have left their colours. */
const silk = () =>
  box(0, 0, WIDTH, HEIGHT, 0, fade('#f6ead0', '#e2cda0')) +
  `<ellipse cx="110" cy="140" rx="130" ry="150" fill="${glow('#fff8e4', '#fff8e400', 0.5, 0.5)}"/>`;

/**
 * The order is a contract with the server, whose painting ids serve as icon names: 1-6 are
 * landscapes, 7-12 blossoms, 13-18 heroes, 19-24 tales. Adding to one group shifts all that
 * follow.
 */
const drawings = [
  ...lands.map(
    ([mood, place]) =>
      () =>
        view(WIDTH, HEIGHT, `${mood} ${place} painting`, { mood, place, horizon: 0.5 }),
  ),
  ...blossoms.map(draw => () => silk() + draw()),
  ...heroes.map(body => () => silk() + at(104, 286, portrait(body), 0.84)),
  ...tales.map((name, i) => () => {
    // One mood for each tale, by index; a seventh tale would have none.
    const mood = (['dawn', 'night', 'autumn', 'snow', 'spring', 'dusk'] as const)[i];
    return view(WIDTH, HEIGHT, name, { mood, place: 'village', horizon: 0.55 }) + at(45, 120, painted(name, tones.paper), 1.3);
  }),
];
// Clipped because drawings run over the edge: the glow on the silk reaches from -20 to 240 on a
// width of 220.
rule('com/painting/icon/{id:1-24}.jpg', ({ id }) =>
  picture(WIDTH, HEIGHT, () => clipped(`<rect width="${WIDTH}" height="${HEIGHT}"/>`, drawings[Number(id) - 1]())),
);

rule('com/painting/frame.png', () =>
  picture(
    250,
    320,
    () => box(1, 1, 248, 318, 10, fade('#8a4a2c', '#4a2416'), C.ink, 3) + box(7, 7, 236, 306, 6, 'none', C.gold, 3),
  ),
);
