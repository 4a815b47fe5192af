import { drawMap } from '../../isometric/art';
import { caveMaps } from '.';

// `../art.ts` draws the first one.
caveMaps.forEach((map, i) => {
  if (i > 0) drawMap(1001 + i, map);
});
