import { pool, type Sprite } from '../../engine';
import { GridAnim } from './GridAnim';
import { GridBase } from './GridBase';
import { GridBg } from './GridBg';
import { GridIcon } from './GridIcon';
import { GridInfo } from './GridInfo';
import { GridLabel } from './GridLabel';

const layers = { GridBg, GridIcon, GridInfo, GridLabel, GridAnim };

export type CellLayers = { [name in keyof typeof layers]: InstanceType<(typeof layers)[name]> };

/** A cell from the lowest layer up. */
export type Cell = readonly [GridBg, GridIcon, GridInfo, GridLabel, GridAnim];

interface Place {
  /** Goes to the callbacks of the cell. */
  index?: number;
  x?: number;
  y?: number;
  scale?: number;
}

/** Made before the login, so that the first lists need not wait for their cells. */
const READY = 20;

/** The cells that all screens share, layer by layer. */
export class GridsManager {
  static isInit = false;

  static initPool(): void {
    if (GridsManager.isInit) return;
    GridsManager.isInit = true;
    for (const name in layers) {
      const cells = Array.from({ length: READY }, () => GridsManager.getItemModuleByName(name)!);
      cells.forEach(GridsManager.recycleItemModule);
    }
  }

  /**
   * Puts a whole cell into a container, with flags of `GridType`. A screen empties the container with
   * `recycleAllItemModule` before it fills it again, and when it closes.
   */
  static addCell(container: Sprite, data: object | null, type: number, { index, x = 0, y = 0, scale = 1 }: Place = {}): Cell {
    const cell = Object.keys(layers).map((name, layer) => {
      const part = container.addChild(GridsManager.getItemModuleByName(name)!);
      part.setType(type);
      part.setItemModuleInfo(data, index);
      return Object.assign(part, { x, y, scaleX: scale, scaleY: scale, zOrder: 10 + layer });
    });
    return cell as unknown as Cell;
  }

  static getItemModuleByName<Name extends keyof CellLayers>(name: Name): CellLayers[Name];
  static getItemModuleByName(name: string): GridBase | null;
  static getItemModuleByName(name: string): GridBase | null {
    if (!GridsManager.checkIsPropItem(name)) {
      console.error('错误日志：获取Grid实例失败', name);
      return null;
    }
    const cell = pool.take<GridBase>(name, () => new layers[name]());
    cell.visible = true;
    return cell;
  }

  /** Leaves a node alone that is no cell. */
  static recycleItemModule(node: Sprite): void {
    if (!(node instanceof GridBase)) return;
    node.resetItemModule();
    node.visible = false;
    pool.give(node.name, node);
  }

  static recycleAllItemModule(container: Sprite): void {
    for (const child of [...container.children].reverse()) GridsManager.recycleItemModule(child);
  }

  static checkIsPropItem(name: string): name is keyof CellLayers {
    return Object.hasOwn(layers, name);
  }
}
