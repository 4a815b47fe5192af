/*
 * Keeps the units of the battlefield and their drawing order. A map finds them by number and an
 * array holds the order; addUnit and hideUnit change both together with the display layer. On
 * update the array is sorted and the layer's children are brought into line with it. Lifted units
 * have a map and a layer of their own and take no part in the sorting. The dark mask is itself a
 * unit, so it is sorted in among the others.
 */
import { Debug, features, GameUnit, Global } from '../../core';
import { Sprite } from '../../engine';

const MASK_WIDTH = 1575;
const MASK_HEIGHT = 3120;
/**
 * Kept apart from the units' own numbers, since the map holds one unit for each. At the same band
 * and y, a higher number is drawn further in front.
 */
const MASK_ID = 10000000;

/** All that stands on the battlefield, by its number, and drawn in its depth. */
export class GameUnitManager {
  static readonly unitList = new Map<number, GameUnit>();
  /**
   * Index 0 is drawn furthest back. Holds the same units as the map, except those that report has
   * dropped.
   */
  static readonly sortList: GameUnit[] = [];
  /** Lifted above the others. */
  static readonly movieList = new Map<number, GameUnit>();
  static blackMask: GameUnit | null = null;
  /** The band of the mask, -1 without one. */
  static maskIndex = -1;

  static addUnit(unit: GameUnit, isShow = true, isUpdate = true): void {
    const { unitList, sortList } = GameUnitManager;
    // The second unit with a number is turned away: it gets no parent and is not shown.
    if (unitList.has(unit.id)) {
      console.warn(`Unit ${unit.id} stands already`);
      return;
    }
    unitList.set(unit.id, unit);
    sortList.push(unit);
    Global.unitLayer.addChild(unit);
    unit.show(isShow, isUpdate);
  }

  /**
   * Does not take the unit out of the field's lists. Call hideUnit first, or update will find it
   * there under a foreign parent.
   */
  static addMovie(unit: GameUnit): void {
    const { movieList } = GameUnitManager;
    if (movieList.has(unit.id)) console.log(`Unit ${unit.id} is lifted already`);
    else movieList.set(unit.id, unit);
    Global.unitMiddleLayer.addChild(unit);
  }

  static findMovie(id: number): GameUnit | undefined {
    return GameUnitManager.movieList.get(id);
  }

  /**
   * Empties the map only; the units stay on their layer and are not disposed of.
   */
  static deleteMovieUnit(): void {
    GameUnitManager.movieList.clear();
  }

  static find(id: number): GameUnit | undefined {
    return GameUnitManager.unitList.get(id);
  }

  /**
   * The field goes before the lifted if both hold the number.
   */
  static findUnit(id: number): GameUnit | undefined {
    return GameUnitManager.find(id) ?? GameUnitManager.findMovie(id);
  }

  static delUnitByID(id: number): void {
    const unit = GameUnitManager.find(id);
    if (unit) GameUnitManager.delUnit(unit);
    else console.log(`No unit ${id}`);
  }

  static delUnit(unit: GameUnit): void {
    GameUnitManager.hideUnit(unit);
    unit.dispose();
  }

  /** It leaves the field, and can be used on. */
  static hideUnit(unit: GameUnit): void {
    const { unitList, sortList } = GameUnitManager;
    unitList.delete(unit.id);
    const i = sortList.indexOf(unit);
    // The unit may be missing here after report has dropped it, and splice with -1 would remove
    // the last one instead.
    if (i >= 0) sortList.splice(i, 1);
    unit.removeSelf();
  }

  /**
   * Walks over a copy, as delUnit takes entries out of the map. Units that report dropped are
   * still in the map and so are released too.
   */
  static dispose(): void {
    for (const unit of [...GameUnitManager.unitList.values()]) GameUnitManager.delUnit(unit);
  }

  static update(): void {
    const { sortList } = GameUnitManager;
    const { unitLayer } = Global;
    // More units in the order than children on the layer means that some were removed from
    // outside. They must go before the indexes below are used, as those would no longer match.
    if (sortList.length > unitLayer.childCount) GameUnitManager.report();
    sortList.sort(GameUnitManager.sortUnit);
    for (let i = sortList.length - 1; i >= 0; i--) {
      const unit = sortList[i];
      if (unit.parent !== unitLayer) console.warn(`Unit ${unit.id} has left the field`);
      else if (unitLayer.children[i] !== unit) unitLayer.setChildIndex(unit, i);
    }
  }

  /** Tells the server what was taken off the field behind our back, and drops it from the order. */
  private static report(): void {
    const { sortList } = GameUnitManager;
    const { unitLayer } = Global;
    let text = `排序对象与显示对象数量不一致，当前显示数量：${unitLayer.childCount}，排序对象数量：${sortList.length}，差异对象详情：\n`;
    // Runs backwards, so that removing an entry does not shift those still to be visited.
    for (let i = sortList.length - 1; i >= 0; i--) {
      const unit = sortList[i];
      text += `id:${unit.id} type:${unit.type} name:${unit.name} body:${unit.body}`;
      if (unit.parent !== unitLayer) {
        sortList.splice(i, 1);
        text += ' 不在unitLayaer中';
      }
      text += '\n';
    }
    Debug.sendError(text);
    console.log(text);
  }

  /** From back to front. */
  static sortUnit(a: GameUnit, b: GameUnit): number {
    // The band decides first: a unit in band 1 at y 0 is drawn over one in band 0 at y 500. The
    // number settles ties, so equal units do not change places.
    return a.layer - b.layer || a.y - b.y || a.id - b.id;
  }

  /** Darkens all that stands below its band. */
  static addScreenMask(index = 0, alpha = 1, _time?: number): void {
    if (index < 0) return;
    const mask = (GameUnitManager.blackMask ??= newMask());
    mask.id = MASK_ID;
    // Centres the mask on the stage: at a stage width of 720 it starts at -427.5 and reaches
    // equally far beyond both sides.
    mask.x = -(MASK_WIDTH - Global.STAGE_WIGTH) / 2;
    mask.alpha = alpha;
    mask.layer = index;
    // With a mask already standing, this only warns, but the new band and alpha set above take
    // effect on it.
    GameUnitManager.addUnit(mask);
  }

  static removeMask(): void {
    if (GameUnitManager.blackMask) GameUnitManager.delUnit(GameUnitManager.blackMask);
  }
}

function newMask(): GameUnit {
  const mask = new GameUnit();
  // Begins 100 above the unit's origin, so that the top edge is covered as well.
  const area = mask.addChild(Object.assign(new Sprite(), { y: -100, width: MASK_WIDTH, height: MASK_HEIGHT }));
  area.drawing.rect(0, 0, MASK_WIDTH, MASK_HEIGHT, '#000000');
  return mask;
}

declare global {
  interface Features {
    GameUnitManager: typeof GameUnitManager;
  }
}

// Lets other modules reach the manager through features without importing it.
features.GameUnitManager = GameUnitManager;
