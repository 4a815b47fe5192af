import { Utils } from '../../core';
import type { Label } from '../../engine';
import type { ItemData } from '../../net';
import { type Grid, GridType, showCost } from '../../ui';

type CostCell = readonly [cell: Grid, text: Label];

/** What something costs, each thing in a cell that tells more of it, with held and needed below. */
export function showCostCells(cells: readonly CostCell[], costs: readonly ItemData[]): void {
  cells.forEach(([cell, label], i) => {
    const item = costs[i];
    cell.visible = label.visible = item !== undefined;
    if (!item) return;
    cell.setType(GridType.ITEM1);
    cell.setItemData(item);
    cell.setCount(0);
    showCost(label, item, { format: count => Utils.numberFix(count) });
  });
}
