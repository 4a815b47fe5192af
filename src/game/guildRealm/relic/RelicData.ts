import { pointer } from '../../../engine';
import type { Handlers, HeroSimple, TerrRelicGrid } from '../../../net';
import { CellState } from './cells';

type Layer = Parameters<Handlers['UnionTerrHandler']['GC_UNION_TERR_RELIC_QUERY']>;

const WHOLE = 0;
const WITHOUT_TEAM = 1;

/** The layer of the relic that the player explores, and the heroes who explore it. */
class RelicStore {
  curLayer = 0;
  relicTiLi = 0;
  /** When stamina grows, as a moment of the local clock; 0 while it is full. */
  staminaTime = 0;
  /** The cells; that with the number n is at n - 1. */
  ruinsLevelMsg: TerrRelicGrid[] = [];
  /** Those that the last answer has changed. */
  levelChangeAry: readonly TerrRelicGrid[] = [];
  heroDataAry: readonly HeroSimple[] = [];

  /** The cell that the player has tapped last, and what it held then: all dialogs are about this one. */
  curLevelID = 0;
  curLevelStatus = 0;
  /** The number of that click. */
  click = 0;

  /** Where monsters were tapped who have not come yet. */
  private monstersAt = 0;

  tap({ id, status }: TerrRelicGrid): void {
    this.curLevelID = id;
    this.curLevelStatus = status;
    this.click = pointer.clicks;
    if (status === CellState.MONSTERS) this.monstersAt = id;
  }

  /** Monsters don't tell their cell. Whether it is the one tapped last, which may have held them unseen. */
  meet(): boolean {
    const place = this.monstersAt || this.curLevelID;
    this.monstersAt = 0;
    return place === this.curLevelID;
  }

  GC_UNION_TERR_RELIC_QUERY(...[flag, layer, stamina, , staminaLeft, heroList, gridList]: Layer): void {
    this.curLayer = layer;
    this.relicTiLi = stamina;
    this.staminaTime = staminaLeft > 0 ? Date.now() + staminaLeft * 1000 : 0;
    if (flag !== WITHOUT_TEAM && heroList.length > 0) this.heroDataAry = heroList;
    this.levelChangeAry = flag === WHOLE ? [] : gridList;
    if (flag === WHOLE) this.ruinsLevelMsg = gridList;
    else for (const cell of gridList) if (this.ruinsLevelMsg[cell.id - 1]) this.ruinsLevelMsg[cell.id - 1] = cell;
  }
}

export const RelicData = new RelicStore();
