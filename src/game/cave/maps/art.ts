/*
 * Draws each cave map under its number, starting at 1001.
 */
import { drawMap } from '../../isometric/art';
import { caveMaps } from '.';

caveMaps.forEach((map, i) => {
  drawMap(1001 + i, map);
});
