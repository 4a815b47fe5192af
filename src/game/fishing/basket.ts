import { Handler, type Label, type List } from '../../engine';
import type { ItemData } from '../../net';
import { type Grid, GridType } from '../../ui';

interface Row {
  cell: Grid;
  txtCount: Label;
}

/** Fish with their counts, also those of which there are none. */
export function initBasket(list: List): void {
  list.renderHandler = new Handler(null, ({ cell, txtCount }: Row, index: number) => {
    const fish: ItemData = list.array[index];
    cell.setType(GridType.ITEM1);
    cell.setItemData(fish);
    // The cell would leave out 0 and 1.
    cell.setCount(0);
    txtCount.text = fish.cnt;
    txtCount.color = fish.cnt === 0 ? NONE : SOME;
  });
}

const NONE = '#ff5a5e';
const SOME = '#ffffff';
