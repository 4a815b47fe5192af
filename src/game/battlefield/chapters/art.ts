/*
 * Draws the pictures of the great map: the plan, the dotted routes, a framed view for each
 * chapter, two markers and the land of the march. Each drawing is handed to piece as a function.
 * Plan, routes and chapters hang together through their index: lands[i] belongs to places[i] and
 * to the route that leads there. The plan scatters its sights by trial and keeps one only if it is
 * clear of the places and of the sights before it.
 */
import { at, box, C, clipped, glow, land, line, type MoodName, type Place, picture, random, rule, structures, view } from '#art';
import { peak } from '../../worldWar/map/sights/art';
import { PLACE, PLAN, places, routes } from './plan';

// The great map: a land for each chapter, and the ways between them.

const { width, height } = PLAN;
const piece = (name: string, wide: number, high: number, draw: () => string) =>
  rule(`com/battlefield/${name}`, () => picture(wide, high, draw));

interface Land {
  colour: string;
  mood: MoodName;
  place: Place;
  /** What stands around it, and how much room that needs. */
  sights: readonly (readonly [draw: () => string, room: number])[];
}

/**
 * In the order of places, whose index picks the land, so each place needs an entry here.
 */
const lands: readonly Land[] = [
  {
    colour: '#b98a5c',
    mood: 'war',
    place: 'camp',
    sights: [
      [() => land.tree('#8a6a4a'), 88],
      [() => structures.tent('#b98a6a'), 130],
      [() => peak(110, 90, '#8a7466'), 130],
    ],
  },
  {
    colour: '#8fbf8a',
    mood: 'spring',
    place: 'river',
    sights: [
      [() => land.bamboo(), 104],
      [() => land.tree('#7fb56a'), 88],
      [() => structures.pavilion(), 170],
    ],
  },
  {
    colour: '#e6edf2',
    mood: 'snow',
    place: 'peaks',
    sights: [
      [() => peak(130, 120, '#8d9aa8', '#ffffff'), 140],
      [() => land.pine('#6f9490'), 104],
      [() => peak(100, 90, '#9aa6b2', '#ffffff'), 120],
    ],
  },
  {
    colour: '#c9825a',
    mood: 'dusk',
    place: 'city',
    sights: [
      [() => structures.pagoda(3, '#7a3f4a'), 180],
      [() => land.maple(), 88],
      [() => structures.house(), 180],
    ],
  },
];

/**
 * The centre of a chapter's picture within its place. plan.ts has the same sum for the ends of the
 * routes, so both must change together.
 */
const middleOf = ({ x, y }: { x: number; y: number }) => ({ x: x + 160, y: y + 200 });
/**
 * For the first place this keeps out x from 40 to 340 and y from 390 to 670, where its picture and
 * name lie.
 */
const isFree = (x: number, y: number) =>
  places.every(
    place => x < place.x + 10 || x > place.x + PLACE.width - 20 || y < place.y + 100 || y > place.y + PLACE.height + 20,
  );

piece('plan.jpg', width, height, () => {
  const next = random('battlefield plan');
  const ground = box(0, 0, width, height, 0, '#cdb27c', '', 0);
  const soils = places.map((place, i) => {
    const { x, y } = middleOf(place);
    const { colour } = lands[i];
    return `<ellipse cx="${x}" cy="${y}" rx="400" ry="330" fill="${glow(colour, `${colour}00`, 0.5, 0.5)}"/>`;
  });
  const river = 'M300 0Q330 190 250 330T420 640T700 820T760 1300';
  const sights: { x: number; y: number; room: number; draw: string }[] = [];
  // The bound on tries ends the loop even when there is no room for 74 sights.
  for (let tries = 0; tries < 1600 && sights.length < 74; tries++) {
    const x = 40 + next() * (width - 80);
    const y = 130 + next() * (height - 150);
    const nearest = places.map((place, i) => ({ i, far: Math.hypot(middleOf(place).x - x, middleOf(place).y - y) }));
    const { sights: kinds } = lands[nearest.sort((a, b) => a.far - b.far)[0].i];
    const [draw, room] = kinds[Math.floor(next() * kinds.length)];
    // Height counts 1.2 times: two trees of room 88 need more than 88 side by side, but only some
    // 73 one above the other.
    const isApart = sights.every(other => Math.hypot(other.x - x, (other.y - y) * 1.2) > (other.room + room) / 2);
    if (isFree(x, y) && isApart) sights.push({ x, y, room, draw: at(x, y, draw(), 0.62 + next() * 0.25) });
  }
  return (
    ground +
    soils.join('') +
    line(river, '#5d8fa0', 42, 0.9) +
    line(river, '#8fc4d0', 28, 0.9) +
    sights
      .sort((a, b) => a.y - b.y)
      .map(({ draw }) => draw)
      .join('')
  );
});

routes.forEach(({ path, area }, i) =>
  piece(`route${i}.png`, area.width, area.height, () => {
    const dots = (colour: string, size: number) =>
      `<path d="${path}" fill="none" stroke="${colour}" stroke-width="${size}" stroke-linecap="round" stroke-dasharray="3 30"/>`;
    // The wider ink dots lie below and leave a rim of 3.5 around the red. Their half width of 9
    // fits into the MARGIN of 16 that plan.ts adds to the area.
    return dots(C.ink, 18) + dots('#e8503a', 11);
  }),
);

lands.forEach(({ mood, place }, i) =>
  piece(`chapter${i + 1}.png`, 240, 160, () => {
    const scene = view(240, 160, `chapter ${i + 1}`, { mood, place, horizon: 0.5, open: true });
    return (
      clipped('<rect x="4" y="4" width="232" height="152" rx="18"/>', scene) +
      box(4, 4, 232, 152, 18, 'none', C.ink, 6) +
      box(8, 8, 224, 144, 15, 'none', C.gold2, 3)
    );
  }),
);
// It is 8 wider than a chapter's picture on each side, so the scene sets it 8 further left and up.
piece('chapter-here.png', 256, 176, () => box(6, 6, 244, 164, 24, 'none', '#ffe283', 9));
piece('taken.png', 84, 84, () => at(42, 42, box(-38, -22, 76, 44, 8, '#fff4d8', C.red, 4, 'fill-opacity=".88"')));

/** The land through which the army marches. Its right edge goes on with its left one. */
piece(
  'march.jpg',
  1440,
  640,
  () =>
    view(1440, 640, 'marching army', { mood: 'day', horizon: 0.2, open: true, joins: true }) +
    box(0, 0, 1440, 8, 0, C.ink, '', 0),
);
