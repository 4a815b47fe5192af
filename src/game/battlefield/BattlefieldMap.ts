import type { GBPointNet } from '../../net';
import { features } from '../features';
import type { Cell } from '../isometric/Grid';
import { IsometricMap } from '../isometric/IsometricMap';
import type { MapUnit } from '../isometric/MapUnit';
import { battlefieldMap } from '../isometric/settings';
import { PointType } from './pointTypes';

const WALL = 20018;
const WALL_SIZE = 0.4;
const sizes: Record<number, number> = { [PointType.STRONGHOLD]: 0.42, [PointType.LEADER]: 0.5 };

/** A figure hides what is nearer to it, in px across and down the screen. */
const COVERED = { across: 120, down: 150 };
/** How many columns and rows the player's figure goes aside at most. */
const ASIDE = 4;

/** The land of a chapter. */
export class BattlefieldMap extends IsometricMap {
  /** The chapter that is shown; -1 for none. */
  mapID = -1;

  constructor() {
    super(battlefieldMap);
  }

  /** Armies march past everybody. */
  override touchObj(unit: MapUnit): void {
    if (unit === this.hero) features.BattlefieldMainPanel?.touchObj(unit);
  }

  override onMapComplete(): void {
    features.BattlefieldMainPanel?.onMapComplete();
  }

  /** The player's figure goes to the nearest place where it doesn't hide what happens on these cells. */
  stepAside(cells: readonly Cell[]): void {
    const { hero, grid, paths, camera } = this;
    const isClear = (place: Cell) =>
      cells.every(cell => {
        const from = grid.centreOf(cell);
        const to = grid.centreOf(place);
        return Math.abs(to.x - from.x) > COVERED.across || Math.abs(to.y - from.y) > COVERED.down;
      });
    if (!hero || isClear(hero)) return;
    const places: Cell[] = [];
    for (let col = hero.col - ASIDE; col <= hero.col + ASIDE; col++)
      for (let row = hero.row - ASIDE; row <= hero.row + ASIDE; row++)
        if (!paths.isBlocked({ col, row }) && isClear({ col, row })) places.push({ col, row });
    const ways = places.map(place => paths.find(hero, place) ?? []).filter(({ length }) => length > 0);
    const [shortest] = ways.sort((a, b) => a.length - b.length);
    if (!shortest) return;
    hero.target = null;
    hero.walk(shortest);
    // The player wants to see the fight, not where his figure goes.
    camera.isFollowing = false;
    hero.onArrival = () => {
      camera.isFollowing = true;
    };
  }

  addPoint({ id, body, monsterType, way, posX, posY }: GBPointNet): MapUnit {
    const unit = this.createRole().showFigure(body, sizes[monsterType], monsterType === PointType.TROOP);
    return this.addBlock(unit, id, way, posX, posY);
  }

  /** It bars the way to the next point. */
  addWall({ id, wallWay, wallX, wallY }: GBPointNet): MapUnit {
    return this.addBlock(this.createRole().showFigure(WALL, WALL_SIZE), -id, wallWay, wallX, wallY);
  }

  private addBlock(unit: MapUnit, id: number, way: number, col: number, row: number): MapUnit {
    unit.id = id;
    unit.isBlocking = true;
    unit.way = way === 1 ? 1 : -1;
    this.add(unit, { col, row });
    return unit;
  }
}
