/** The great map on which the player chooses a chapter: its size, and where the chapters lie on it. */
export const PLAN = { width: 1354, height: 1400 };

/** Size of a chapter's place. Around its picture there is room, as the map is moved until the place lies in its corner. */
export const PLACE = { width: 330, height: 360 };

// On tall phones the uppermost part of the map is never seen.
export const places = [
  { x: 30, y: 290 },
  { x: 390, y: 500 },
  { x: 720, y: 340 },
  { x: 1020, y: 540 },
] as const;

const middleOf = ({ x, y }: { x: number; y: number }) => ({ x: x + 160, y: y + 200 });
const EDGE = { x: -20, y: 800 };
const SWAY = { x: 40, y: 110 };
const MARGIN = 16;

/** The way to each chapter from the one before it, to the first from the edge of the map; and the part of the map that it takes up. */
export const routes = places.map((place, i) => {
  const from = i === 0 ? EDGE : middleOf(places[i - 1]);
  const to = middleOf(place);
  const bend = { x: (from.x + to.x) / 2 + SWAY.x, y: (from.y + to.y) / 2 + SWAY.y };
  const x = Math.min(from.x, to.x) - MARGIN;
  const y = Math.min(from.y, to.y) - MARGIN;
  return {
    path: `M${from.x - x} ${from.y - y}Q${bend.x - x} ${bend.y - y} ${to.x - x} ${to.y - y}`,
    area: {
      x,
      y,
      width: Math.max(from.x, to.x, bend.x) + MARGIN - x,
      height: Math.max(from.y, to.y, bend.y) + MARGIN - y,
    },
  };
});
