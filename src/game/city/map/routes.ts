type Point = readonly [x: number, y: number];
export type Route = readonly [from: Point, to: Point, name: string];

// Who walks where, in units of the map. The streets lie under these ways. Where a building's name hangs over the street,
// they keep to its far side: the plate may hide feet, no faces.

/** Who is on the road, and rests at its end. */
export const travellers: readonly Route[] = [
  [[1490, 505], [1760, 570], 'bailangqi'],
  [[1608, 781], [1885, 823], 'jinjiahu'],
  [[517, 892], [745, 843], 'nanmanwang'],
  [[1558, 1255], [1786, 1161], 'wazhanshi'],
  [[1857, 950], [1951, 810], 'yaoyaoqie'],
  [[824, 572], [1034, 572], 'bailangqi'],
  [[2041, 822], [2328, 729], 'jinjiahu'],
  [[1816, 1102], [1857, 1282], 'nanmanwang'],
  [[364, 543], [458, 670], 'wazhanshi'],
  [[1291, 817], [1474, 747], 'yaoyaoqie'],
];

/** Who strolls about without end. */
export const townsfolk: readonly Route[] = [
  [[150, 485], [320, 525], 'scholar'],
  [[120, 992], [360, 950], 'maid'],
  [[380, 1180], [760, 1164], 'monk'],
  [[1040, 572], [1190, 552], 'child'],
  [[1280, 1216], [1390, 1188], 'maid'],
  [[1588, 796], [1440, 800], 'child'],
  [[2196, 930], [2190, 1180], 'nanmanwang'],
  [[2400, 736], [2700, 738], 'monk'],
  [[1862, 1330], [1858, 1560], 'maid'],
  [[2330, 588], [2540, 616], 'scholar'],
  [[560, 545], [780, 565], 'yaoyaoqie'],
  [[452, 650], [474, 850], 'child'],
];
