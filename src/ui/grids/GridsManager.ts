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
export const layerNames = ['GridBg', 'GridIcon', 'GridInfo', 'GridLabel', 'GridAnim'] as const satisfies (keyof CellLayers)[];

/** Made before the login, so that the first lists need not wait for their cells. */
const READY = 20;

/** The cells that all screens share, layer by layer. */
export class GridsManager {
  static isInit = false;

  static initPool(): void {
    if (GridsManager.isInit) return;
    GridsManager.isInit = true;
    for (const name of layerNames) {
      const cells = Array.from({ length: READY }, () => GridsManager.getItemModuleByName(name));
      cells.forEach(GridsManager.recycleItemModule);
    }
  }

  /** It takes data only when it stands on the stage: add it first. */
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
    return name in layers;
  }
}
