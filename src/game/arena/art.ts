/*
 * Hands rule a drawing for each picture of the arena: a path below com/jingji, a size and a
 * function that returns SVG markup. Single pieces are given one by one, while the backgrounds and
 * the door pictures come from loops over tables whose keys serve as file names. For the door,
 * drawPlace looks its key up in places and lays scenery, figures, shade and frame over each other
 * in that order. What comes later in a string is painted on top, so the order of the joined parts
 * matters.
 */
import {
  at,
  bands,
  box,
  bust,
  C,
  clipped,
  disc,
  emblem,
  fade,
  glow,
  type MoodName,
  type Place,
  picture,
  rule,
  shape,
  things,
  view,
} from '#art';

const { painted, tones } = things;

/**
 * The draw function gets no size, so the coordinates within it must fit the width and height given
 * beside it.
 */
const piece = (name: string, width: number, height: number, draw: () => string) =>
  rule(`com/jingji/${name}`, () => picture(width, height, draw));

// What lies behind the arenas, darker below, where the lists are.
const grounds = {
  'door/bg_jjc': ['dusk', 'city'],
  qunyingliansai_bg: ['day', 'camp'],
  bg_jingjichang: ['dusk', 'city'],
  bg_zudui: ['spring', 'camp'],
} as const;
// The key is also the name that view gets. The second veil starts at y 560 and lies over the
// first, so 1 - 0.82 * 0.62 gives about 49% shade there, against 18% above.
for (const [name, [mood, place]] of Object.entries(grounds))
  piece(
    `${name}.jpg`,
    720,
    1600,
    () =>
      view(720, 1600, name, { mood, place, horizon: 0.24, open: true }) +
      `<rect width="720" height="1600" fill="#1c0f0a" opacity=".18"/>` +
      `<rect y="560" width="720" height="1040" fill="#1c0f0a" opacity=".38"/>`,
  );

// How a fight ended.
const rosette = (light: string, base: string, rim: string) =>
  shape('M22 48L14 82L28 74L38 84L44 52Z', fade(base, rim), 4) +
  shape('M66 48L74 82L60 74L50 84L44 52Z', fade(base, rim), 4) +
  disc(44, 38, 33, glow(light, base, 0.9, 0.3), 4.5) +
  `<circle cx="44" cy="38" r="26" fill="none" stroke="${rim}" stroke-width="2.5"/>`;
// The ribbons come first in the string, so the disc, which reaches down to y 71, covers their
// upper ends at y 48.
piece('image_win.png', 88, 88, () => rosette('#ffd98a', '#e0862c', '#8a3c14'));
piece('image_lose.png', 88, 88, () => rosette('#a9c4dd', '#5b7fa6', '#2b4666'));

// Two of these let two teams change places.
const swap = (isChosen: boolean) => () =>
  box(3, 3, 66, 66, 16, isChosen ? fade('#ffe08a', '#d9962c') : fade('#a8764a', '#6a4128'), C.ink, 4) +
  shape('M25 14L37 29H30V54H20V29H13Z', isChosen ? '#d8412f' : C.cream, 3) +
  shape('M47 58L35 43H42V18H52V43H59Z', isChosen ? '#d8412f' : C.cream, 3);
// swap already returns the drawing function, so its result goes in without another arrow.
piece('btn_qiehuan.png', 72, 72, swap(false));
piece('btn_qiehuan2.png', 72, 72, swap(true));

piece('chosen.png', 72, 100, () => shape('M36 96L20 78H52Z', fade('#ffe08a', '#d9962c'), 3.5));
piece('leader.png', 48, 48, () => emblem(48, 'flying-flag', '#b98420'));
piece('confidant.png', 72, 72, () => emblem(72, 'hearts', '#84204a'));
piece(
  'seat.png',
  92,
  92,
  () => disc(46, 46, 42, fade('#c9a87a', '#8a6543'), 4) + at(22, 20, painted('team-idea', tones.wood), 0.48),
);
piece(
  'add.png',
  92,
  92,
  () => disc(46, 46, 42, fade('#8fd6a8', '#3f8a5a'), 4) + shape('M40 22H52V40H70V52H52V70H40V52H22V40H40Z', C.cream, 3.5),
);

// The ways that the door shows.

interface Scenery {
  mood: MoodName;
  place: Place;
  /** Who waits there, by his figure, or what lies there. */
  bodies?: string[];
  /**
   * A function, so that painted runs when drawPlace needs it and not while the table is built.
   */
  thing?: () => string;
}

const places: Record<string, Scenery> = {
  arena: { mood: 'day', place: 'camp', bodies: ['305001', '405010'] },
  throne: { mood: 'autumn', place: 'temple', thing: () => painted('throne-king', tones.gold) },
  ships: { mood: 'dawn', place: 'river', thing: () => painted('caravel', tones.wood) },
  fishing: { mood: 'spring', place: 'river', thing: () => painted('fishing-pole', tones.jade) },
  lords: { mood: 'dusk', place: 'city', thing: () => painted('crossed-swords', tones.silver) },
  teams: { mood: 'spring', place: 'camp', bodies: ['105002', '405002'] },
  ladder: { mood: 'snow', place: 'peaks', thing: () => painted('laurels-trophy', tones.gold) },
  lair: { mood: 'spirit', place: 'peaks', thing: () => painted('spiked-dragon-head', tones.jade) },
};

/** Its texts lie at the left, who or what is there stands at the right. */
function drawPlace(name: string, width: number, height: number): string {
  const { mood, place, bodies = [], thing } = places[name];
  // Between the texts and the buttons.
  const isNarrow = width < 400;
  const middle = width * (isNarrow ? 0.84 : 0.61);
  // A height of 196 gives 0.98; 330 would give 1.65 and is held at 1.25.
  const size = isNarrow ? 0.6 : Math.min(height / 200, 1.25);
  const level = isNarrow ? 50 : height / 2;
  // Two figures at size 1.25 stand 155 apart: i - 0.5 puts them 77.5 to either side of the middle.
  // A single one gets 0 and stands on it.
  const step = 124 * size;
  // The second stop holds from 62% of the width to the right edge, so what stands there is dimmed
  // far less than the side of the texts.
  const shade = `<linearGradient id="shade"><stop stop-color="#140a06" stop-opacity=".82"/><stop offset=".62" stop-color="#140a06" stop-opacity=".12"/></linearGradient>`;
  return clipped(
    `<rect width="${width}" height="${height}" rx="14"/>`,
    view(width, height, name, { mood, place, horizon: 0.5 }) +
      `<circle cx="${middle}" cy="${level}" r="${90 * size}" fill="#fff6d0" opacity=".3"/>` +
      bodies
        .map((body, i) => at(middle + (i - (bodies.length - 1) / 2) * step, height - 76 * size, bust(body), 1.15 * size))
        .join('') +
      (thing ? at(middle - 62 * size, level - 62 * size, thing(), 1.25 * size) : '') +
      `<defs>${shade}</defs><rect width="${width}" height="${height}" fill="url(#shade)"/>` +
      `<rect y="${height * 0.6}" width="${width}" height="${height * 0.4}" fill="${bands([0, '#140a06', 0], [1, '#140a06', 0.55])}"/>` +
      `<rect x="2.5" y="2.5" width="${width - 5}" height="${height - 5}" rx="12" fill="none" stroke="#e9c06a" stroke-width="5"/>` +
      `<rect x="6" y="6" width="${width - 12}" height="${height - 12}" rx="9" fill="none" stroke="#24150e" stroke-opacity=".6" stroke-width="2"/>`,
  );
}

const sizes: Record<string, [width: number, height: number]> = { arena: [672, 330], throne: [330, 196], lords: [330, 196] };
for (const name in places) {
  // Names without an entry in sizes get 672 by 196. A width of 330 also brings the narrow layout,
  // which applies below 400.
  const [width, height] = sizes[name] ?? [672, 196];
  piece(`door/${name}.png`, width, height, () => drawPlace(name, width, height));
}
