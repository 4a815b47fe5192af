type Point = readonly [x: number, y: number];

export interface Cut {
  /** Where it belongs, in the box of the level's pieces. */
  target: Point;
  /** Its corners, in the whole picture. */
  corners: readonly Point[];
  /** Where it lies at first: how far the middle is from that of the table. */
  start: Point;
}

export interface Level {
  title: string;
  seconds: number;
  /** The upper left corner of the whole picture, in the box of the pieces. */
  origin: Point;
  cuts: readonly Cut[];
}

export const WIDTH = 520;
export const HEIGHT = 360;

/** The middle of the table on which the pieces lie, as seen from the corner of the picture. */
export const TABLE = { x: 260, y: 658 };

/** How far a knob reaches beyond the straight edge. */
const KNOB = 24;

const cut = (target: Point, start: Point, ...corners: Point[]): Cut => ({ target, start, corners });

/** The pictures and how they are cut. Neighbours name the corners between them alike, so that their edges fit. */
export const levels: readonly Level[] = [
  {
    title: '第一关',
    seconds: 30,
    origin: [198, 51],
    cuts: [
      cut([280, 51], [-185, 0], [300, 0], [520, 0], [520, 360], [330, 360], [255, 175]),
      cut([198, 133], [140, -105], [0, 190], [255, 175], [330, 360], [0, 360]),
      cut([198, 51], [165, 105], [0, 0], [300, 0], [255, 175], [0, 190]),
    ],
  },
  {
    title: '第二关',
    seconds: 35,
    origin: [190, 23],
    cuts: [
      cut([389, 15], [-165, 110], [255, 0], [520, 0], [520, 185], [270, 175]),
      cut([190, 20], [165, 100], [0, 0], [255, 0], [270, 175], [0, 165]),
      cut([189, 84], [165, -105], [0, 165], [270, 175], [285, 360], [0, 360]),
      cut([189, 23], [-165, -105], [270, 175], [520, 185], [520, 360], [285, 360]),
    ],
  },
  {
    title: '第三关',
    seconds: 40,
    origin: [189, 38],
    cuts: [
      cut([189, 36], [230, -105], [0, 0], [175, 0], [185, 196], [0, 200]),
      cut([185, 202], [-170, -115], [262, 197], [335, 200], [520, 196], [520, 360], [250, 360]),
      cut([185, 33], [-245, 105], [175, 0], [350, 0], [335, 200], [262, 197], [185, 196]),
      cut([238, 38], [-45, 105], [350, 0], [520, 0], [520, 196], [335, 200]),
      cut([184, 138], [190, 115], [0, 200], [185, 196], [262, 197], [250, 360], [0, 360]),
    ],
  },
  {
    title: '第四关',
    seconds: 50,
    origin: [98, 135],
    cuts: [
      cut([225, 135], [90, -105], [175, 172], [290, 182], [300, 360], [160, 360]),
      cut([162, 135], [257, 105], [165, 0], [300, 0], [290, 182], [175, 172]),
      cut([484, 135], [-262, 0], [430, 0], [520, 0], [520, 360], [435, 360], [420, 172]),
      cut([287, 135], [90, 105], [300, 0], [430, 0], [420, 172], [290, 182]),
      cut([98, 135], [-110, 0], [0, 0], [165, 0], [175, 172], [160, 360], [0, 360]),
      cut([355, 135], [257, -105], [290, 182], [420, 172], [435, 360], [300, 360]),
    ],
  },
];

const isBorder = ([x1, y1]: Point, [x2, y2]: Point) =>
  (x1 === x2 && (x1 === 0 || x1 === WIDTH)) || (y1 === y2 && (y1 === 0 || y1 === HEIGHT));

/** The points of an edge after its first, those of its knob included: the same for both neighbours. */
function edge(from: Point, to: Point): Point[] {
  const [dx, dy] = [to[0] - from[0], to[1] - from[1]];
  const length = Math.hypot(dx, dy);
  if (isBorder(from, to) || length < 100) return [to];
  // Whichever neighbour asks, the knob stands on the same side.
  const side = dx + dy > 0 ? 1 : -1;
  const along = (way: number, out: number): Point => [
    from[0] + dx / 2 + (dx * way - dy * side * out) / length,
    from[1] + dy / 2 + (dy * way + dx * side * out) / length,
  ];
  const knob = Array.from({ length: 15 }, (_, i) => {
    const angle = ((i - 7) * Math.PI) / 9.5;
    return along(Math.sin(angle) * 15, KNOB - 15 + Math.cos(angle) * 15);
  });
  return [along(-9, 0), ...knob, along(9, 0), to];
}

/** All around a piece, in the whole picture. */
export const outlineOf = ({ corners }: Cut): Point[] =>
  corners.flatMap((corner, i) => edge(corner, corners[(i + 1) % corners.length]));
