/** On a map of 720 × 900: where soldiers walk, and where the feet of heroes stand. A tall phone shows more ground above and below. */
export interface MapPlan {
  path: readonly (readonly [x: number, y: number])[];
  /** Those on the right look to the left. */
  places: readonly (readonly [x: number, y: number])[];
}

/** What a tall phone shows above the map, and the height of the whole ground. */
export const GROUND = { above: 260, height: 1560 };

/** The last point of each path is a gate. They begin beside the screen, which every phone ends at the same place. */
export const maps: readonly MapPlan[] = [
  {
    path: [
      [-50, 150],
      [600, 150],
      [600, 415],
      [120, 415],
      [120, 680],
      [620, 680],
    ],
    places: [
      [80, 300],
      [270, 305],
      [500, 320],
      [215, 580],
      [490, 520],
      [215, 790],
      [420, 790],
    ],
  },
  {
    path: [
      [770, 150],
      [110, 150],
      [110, 690],
      [610, 690],
      [610, 420],
      [350, 420],
    ],
    places: [
      [210, 320],
      [590, 300],
      [210, 540],
      [510, 590],
      [210, 790],
      [500, 790],
    ],
  },
  {
    path: [
      [-50, 230],
      [200, 140],
      [520, 190],
      [620, 350],
      [470, 480],
      [200, 450],
      [90, 610],
      [230, 740],
      [620, 700],
    ],
    places: [
      [150, 300],
      [490, 350],
      [430, 570],
      [240, 635],
      [255, 835],
      [450, 820],
    ],
  },
  {
    path: [
      [-50, 160],
      [110, 160],
      [110, 720],
      [360, 720],
      [360, 220],
      [610, 220],
      [610, 700],
    ],
    places: [
      [230, 365],
      [480, 365],
      [230, 560],
      [480, 560],
      [230, 815],
      [470, 765],
    ],
  },
];
