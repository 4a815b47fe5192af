/*
 * Fills a grid cell with a wanted hero: a throwaway `HeroSimple` carries the request's fields, and
 * the cell's type bits decide which marks it shows.
 */
import { HeroSimple } from '../../../../net';
import type { Grid } from '../../../../ui';
import { GRID_TYPE2, GRID_TYPE3, GRID_TYPE9, GRID_TYPE13 } from '../../../../ui/grids/GridType';
import { JOB } from './kinds';

interface Wanted {
  type: number;
  id: number;
  icon: number;
  /** For `JOB` the troop type. */
  camp: number;
  star: number;
  lv?: number;
}

/** Any hero will do who has so many stars. */
export const anybody = (star: number) => `res/image/com/equipment/${star >= 5 ? 801005 : 801004}.png`;

export function showWanted(cell: Grid, { type, id, icon, camp, star, lv = 0 }: Wanted): void {
  const mark = type === JOB ? GRID_TYPE3 : camp > 0 ? GRID_TYPE13 : 0;
  cell.setType(GRID_TYPE2 + GRID_TYPE9 + mark);
  const place = type === JOB ? { job: camp } : { camp };
  // The rating runs one below the stars and stops at 4: three stars give 2, seven give 4, none
  // gives 0.
  cell.setItemData(
    Object.assign(new HeroSimple(), { id, icon, lv, star, rating: star > 0 ? Math.min(star, 5) - 1 : 0, ...place }),
  );
}
