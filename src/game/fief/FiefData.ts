import type { gardenBuild, gardenTreasure } from '../../net';

/** What the server has told of the player's fief, whether or not one of its screens is there. */
export class FiefData {
  /** The level of the hall, which is that of the fief. */
  static mainCtiyLv = 1;
  static mainCity: gardenBuild | null = null;
  static builds: readonly gardenBuild[] = [];
  static mines: readonly gardenBuild[] = [];
  /** Orders, which fights cost. */
  static violet = 0;
  /** The plot that will be unlocked next. */
  static nextUnlock: gardenBuild | null = null;
  /** The plot on which the player has just ordered something to be built, until it stands there. */
  static buildingIndex = -1;
  static buildingType = -1;
  /** What the player's ships hold of others. */
  static manors: readonly gardenTreasure[] = [];

  static GC_GARDEN_QUERY(
    mainLv: number,
    mainCity: gardenBuild,
    builds: readonly gardenBuild[],
    mines: readonly gardenBuild[],
    violet: number,
  ): void {
    FiefData.mainCtiyLv = mainLv;
    FiefData.mainCity = mainCity;
    FiefData.builds = builds;
    FiefData.mines = mines;
    FiefData.violet = violet;
    FiefData.nextUnlock = FiefData.getNextUnlock();
  }

  static getNextUnlock(): gardenBuild | null {
    const locked = [...FiefData.builds, ...FiefData.mines].filter(({ needLv }) => needLv > FiefData.mainCtiyLv);
    const lowest = Math.min(...locked.map(({ needLv }) => needLv));
    return locked.find(({ needLv }) => needLv === lowest) ?? null;
  }
}
