import type { Load } from '../../core';

/** The city's map, or the battle's. */
export class MapManager {
  static isInCity = false;
  /** What the city still loads; none before the first entry. */
  static cityRes: Load[] | undefined;
}
