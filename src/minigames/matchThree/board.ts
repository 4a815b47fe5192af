export const CARD = { width: 95, height: 100 };

/** From the second level on the board holds more than a hundred: drawn smaller, more of them lie open. */
const CROWDED = 0.7;

type Place = readonly [x: number, y: number];

/** Nine pairs: the second card of each lies on the first. */
const cardPositionLevelArray: readonly (readonly Place[])[] = [
  [200, 400, 600].flatMap(y => [
    [100, y],
    [100, y + 50],
    [300, y + 50],
    [300, y],
    [500, y],
    [500, y + 50],
  ]),
];

const cardTypeCountArray = [5, 16];
const MOST_KINDS = 20;

/** How many kinds of cards a level has. */
export const kindsOf = (level: number) => Math.min(cardTypeCountArray[level] || 10 + 2 * level, MOST_KINDS);

export const scaleOf = (level: number) => (cardPositionLevelArray[level] ? 1 : CROWDED);

/** Where the cards of a level lie, from the lowest up. */
export function placesOf(level: number, width: number, height: number): readonly Place[] {
  const fixed = cardPositionLevelArray[level];
  if (fixed) return fixed;
  const points = gridPoints(width, height);
  return Array.from({ length: 99 + 6 * level }, () =>
    Math.random() > 0.5
      ? points[draw(points.length)]
      : [Math.random() * (width - CARD.width), Math.random() * (height - CARD.height)],
  );
}

/** Half a card apart, about the middle of the board. */
function gridPoints(width: number, height: number): Place[] {
  const columns = Math.floor(height / CARD.width);
  const rows = Math.floor(width / CARD.height);
  const left = (width - ((columns + 1) * CARD.width) / 2) / 2;
  const top = (height - ((rows + 1) * CARD.height) / 2) / 2;
  return Array.from({ length: columns * rows }, (_, i) => [
    left + (Math.floor(i / rows) * CARD.width) / 2,
    top + ((i % rows) * CARD.height) / 2,
  ]);
}

/** A whole number below `count`. */
export const draw = (count: number) => Math.floor(Math.random() * count);
