// How ships move on the river, in px of its picture.

/** Where they start, by their place on the lane from 1 on. */
export const shipGoPos: readonly (readonly [x: number, y: number])[] = [
  [20, 630],
  [90, 660],
  [150, 680],
  [210, 700],
  [270, 740],
  [330, 770],
  [400, 800],
  [470, 830],
  [520, 865],
  [590, 900],
  [650, 930],
  [700, 960],
  [770, 990],
  [845, 1020],
  [910, 1050],
];

/** How far they get, to the right and up. */
export const runX = 270;
export const runY = 380;

/** Height of a row that names a lane. */
export const LANE = 25;
