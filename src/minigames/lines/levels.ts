/** The middles of a figure, of a house. */
export type Place = readonly [x: number, y: number];

interface Layout {
  roles: readonly [Place, Place, Place];
  homes: readonly [Place, Place, Place];
}

/** Where three figures and their houses stand on a field of 720 by 1280. Who goes straight home meets another on the way. */
export const layouts: readonly Layout[] = [
  {
    roles: [
      [110, 300],
      [360, 650],
      [610, 1000],
    ],
    homes: [
      [610, 650],
      [110, 1000],
      [360, 300],
    ],
  },
  {
    roles: [
      [110, 640],
      [610, 640],
      [360, 290],
    ],
    homes: [
      [610, 990],
      [110, 290],
      [360, 990],
    ],
  },
  {
    roles: [
      [140, 980],
      [360, 980],
      [580, 980],
    ],
    homes: [
      [360, 330],
      [140, 330],
      [580, 330],
    ],
  },
  {
    roles: [
      [110, 330],
      [610, 330],
      [360, 1000],
    ],
    homes: [
      [610, 960],
      [110, 960],
      [360, 280],
    ],
  },
  {
    roles: [
      [140, 980],
      [360, 980],
      [580, 980],
    ],
    homes: [
      [580, 330],
      [360, 330],
      [140, 330],
    ],
  },
];
