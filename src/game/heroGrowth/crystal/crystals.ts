import { RoleAttr } from '../../../core';
import type { Label } from '../../../engine';
import type { ItemData } from '../../../net';
import { type Attributes, type AttrLine, Grid, type Grid as GridCell } from '../../../ui';

/** A crystal has room for so many attributes. */
const MOST = 4;

const attrsOf = ({ equip: [details] }: ItemData) => details?.attr.slice(0, MOST) ?? [];

/** At its last level it can still be transformed. */
export const isFull = ({ equip: [details] }: ItemData) => (details?.args[0] ?? 0) !== 0;

export const linesOf = (crystal: ItemData): AttrLine[] =>
  attrsOf(crystal).map(attr => ({
    icon: `res/image/com/ui/attrs/${attr.key}.png`,
    name: RoleAttr.getKeyName(attr.key),
    value: RoleAttr.mianyiList[attr.key] ? '' : `+${RoleAttr.getAttrValue(attr)}`,
  }));

/** Question marks in place of attributes that are not decided yet. */
export const unknownLines = (crystal: ItemData): AttrLine[] => attrsOf(crystal).map(() => ({ name: '？' }));

export function showCrystal(cell: GridCell, name: Label, attrs: Attributes, crystal: ItemData, lines = linesOf(crystal)): void {
  cell.setType(Grid.GRID_TYPE8);
  cell.setItemData(crystal);
  name.text = crystal.name;
  attrs.setLines(lines);
}
