// Where everything stands in the city, in units of its map. Shared by the picture of the ground and the scene of the map.

/** Size of the city map. */
export const citySize = { width: 2880, height: 1760 };

export type Point = readonly [x: number, y: number];

/**
 * By place number: the middle of a building's lower edge. The city opens from the left to the right, so those that are
 * built first stand in the west. 24 to 28 are places to gather at.
 */
export const plots: Readonly<Record<number, Point>> = {
  1: [632, 838],
  2: [838, 540],
  3: [610, 512],
  4: [345, 492],
  5: [930, 1314],
  6: [960, 820],
  7: [1650, 1052],
  8: [1392, 764],
  9: [2010, 776],
  10: [1905, 528],
  11: [2085, 1314],
  12: [2235, 505],
  13: [235, 800],
  14: [615, 1122],
  15: [935, 1108],
  16: [1385, 1082],
  17: [2060, 1092],
  18: [2455, 470],
  19: [2700, 560],
  20: [2300, 1010],
  21: [2660, 1190],
  22: [2590, 880],
  23: [1490, 402],
  24: [215, 1098],
  25: [648, 1312],
  26: [1075, 536],
  27: [1420, 1312],
  28: [1690, 520],
  29: [2370, 1312],
};

/** Points written as `x,y`. */
const way = (text: string): Point[] => text.split(' ').map(point => point.split(',').map(Number) as [number, number]);

/** The middles of the streets. Those who walk in the city keep to them. */
export const streets = {
  avenues: [
    way('-60,462 120,474 364,543 600,570 824,594 1034,594 1262,564 1490,530 1760,604 1960,588 2200,562 2500,604 2940,650'),
    way('-60,985 200,975 517,918 745,869 1000,872 1291,843 1474,773 1608,781 1885,823 2041,822 2328,729 2560,716 2940,752'),
    way('1951,810 1857,950 1816,1102 1857,1282 1862,1450 1830,1820'),
  ],
  lanes: [
    way('364,543 458,670 462,790 482,926'),
    way('1830,1140 1786,1161 1558,1255 1500,1200 1390,1158 1280,1196 1174,1224 1030,1206 880,1186 640,1180 380,1196 -60,1216'),
    way('1000,872 1048,1010 1060,1120 1034,1206'),
    way('2200,790 2196,960 2186,1180 2230,1440 2200,1820'),
  ],
};

/** Where visitors wait, along the streets. */
export const visitorPlaces = way(
  '470,560 140,967 724,583 790,853 960,597 1130,866 1330,556 1520,784 1586,550 1730,799 1860,930 2250,756',
);

/** What else must be seen: the gatherer, the button beside the houses of newcomers, and a house of the story. */
export const clearings = way('415,1070 372,776 100,740');
