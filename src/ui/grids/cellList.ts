import type { ScrollPanel } from '../../engine';
import { type DrawRow, RapidItem, type RapidLayout, RapidScrollView } from '../list';
import { GridAnim } from './GridAnim';
import type { GridBase } from './GridBase';
import { GridBg } from './GridBg';
import { GridIcon } from './GridIcon';
import { GridInfo } from './GridInfo';
import { GridLabel } from './GridLabel';
import type { CellLayers } from './GridsManager';
import { HEIGHT, WIDTH } from './GridType';

const layers = [GridBg, GridIcon, GridAnim, GridInfo, GridLabel];

/** Above and below all cells: their ribbons, red dots and frames stand out. */
const ROOM = { paddingTop: 10, paddingBottom: 10 };

interface CellLayout<Entry> extends RapidLayout {
  /** Flags of `GridType` for every cell; a function where they change from one showing to the next. */
  type: number | (() => number);
  /** What the cell shows, where the entries hold more than that: `recipe => recipe.product`. */
  shows?: (entry: Entry) => object | null;
}

/**
 * A virtual list of items, heroes or whatever cells show. What is put on a cell besides goes to its layers:
 *
 *     this.bag = cellList(this.ui.panelBag, { type: GridType.ITEM2, spacingX: 10, spacingY: 10 }, {
 *       GridBg: cell => cell.setClickCallFun((item, index) => this.choose(item, index)),
 *       GridInfo: (cell, item: GridData) => cell.setChoose(item === this.chosen),
 *     });
 *     this.bag.updateView(BagData.getDatasByBagMainIndex(0), 'top');
 */
export function cellList<Entry>(
  panel: ScrollPanel,
  { type: flags, shows, ...layout }: CellLayout<Entry>,
  draw: DrawRow<CellLayers, Entry> = {},
): RapidScrollView<Entry> {
  const list: RapidScrollView<Entry> = panel.addComponent(RapidScrollView<Entry>);
  list.init({ itemWidth: WIDTH, itemHeight: HEIGHT, ...ROOM, ...layout }, layers);
  list.addListenItemCallFunc((type, cell: GridBase, entry, index) => {
    if (type === 'onInit') {
      cell.setType(typeof flags === 'number' ? flags : flags());
      cell.getComponent(RapidItem)!.isAutoShow = !shows;
    } else if (type === 'onShow') {
      if (shows) cell.setItemModuleInfo(shows(entry), index);
      draw[cell.name as keyof CellLayers]?.(cell as never, entry, index!);
    }
  });
  return list;
}
