import type { GBPointNet } from '../../net';
import { features } from '../features';
import { IsometricMap } from '../isometric/IsometricMap';
import { MapUnit } from '../isometric/MapUnit';
import { battlefieldMap } from '../isometric/settings';

/** What a point shows: troops are three soldiers, everything else is one figure. */
export const PointType = { TROOP: 1, STRONGHOLD: 2, LEADER: 3 } as const;

const WALL = 20018;
const WALL_SIZE = 0.4;
const sizes: Record<number, number> = { [PointType.STRONGHOLD]: 0.42, [PointType.LEADER]: 0.5 };

/** The land of a chapter. */
export class BattlefieldMap extends IsometricMap {
  /** The chapter that is shown; -1 for none. */
  mapID = -1;

  constructor() {
    super(battlefieldMap);
  }

  /** Armies march past everybody. */
  override touched(unit: MapUnit): void {
    if (unit === this.hero) features.BattlefieldMainPanel?.touchObj(unit);
  }

  addPoint({ id, body, monsterType, way, posX, posY }: GBPointNet): MapUnit {
    const unit = new MapUnit(this).showFigure(body, sizes[monsterType], monsterType === PointType.TROOP);
    return this.addBlock(unit, id, way, posX, posY);
  }

  /** It bars the way to the next point. */
  addWall({ id, wallWay, wallX, wallY }: GBPointNet): MapUnit {
    return this.addBlock(new MapUnit(this).showFigure(WALL, WALL_SIZE), -id, wallWay, wallX, wallY);
  }

  private addBlock(unit: MapUnit, id: number, way: number, col: number, row: number): MapUnit {
    unit.id = id;
    unit.isBlocking = true;
    unit.way = way === 1 ? 1 : -1;
    this.add(unit, { col, row });
    return unit;
  }
}
