/*
 * Shows a notice, either a rich text or an item with its cell, on a plate cut to its size. Rows
 * come out of a pool, so showing starts by taking off the cell of an earlier use. CenterBroadcast
 * places the row by the width and height that this leaves, so it has to be filled first.
 */
import { Global, LangManager, Utils } from '../../core';
import { Picture, pool, RichText, Sprite, Tween } from '../../engine';
import type { ItemData } from '../../net';
import { GridType } from '../grids';
import { Grid } from '../widgets/Grid';

const SIDE = 24;
const TOP = 8;
const WIDEST = 600;
const CELL = 52;

/** One row of the notices in the middle of the stage. */
export class BroadcastItem extends Sprite {
  private readonly bg = new Picture('res/image/com/ui/plate.png');
  private readonly label = new RichText();
  private grid: Grid | null = null;

  static getInstance(): BroadcastItem {
    return pool.take('BroadcastItem', () => new BroadcastItem());
  }

  constructor() {
    super();
    this.mouseEnabled = false;
    this.bg.sizeGrid = '18,18,18,18';
    this.label.y = TOP;
    this.label.style.fontSize = 24;
    this.label.style.color = '#fffffe';
    this.label.style.align = 'center';
    this.addChild(this.bg);
    this.addChild(this.label);
  }

  get text(): string {
    return this.label.innerHTML;
  }

  show(value: string | ItemData, text = ''): void {
    const { bg, label } = this;
    const isText = typeof value === 'string';
    this.grid?.removeSelf();
    if (!isText) this.showItem(value);
    label.x = isText ? SIDE : SIDE + CELL;
    // Laid out at the full 600 first, since a reused label still has the width of its last text. A
    // text that then measures 200 makes the row 24 + 200 + 24 = 248 wide, or 300 with a cell.
    label.width = WIDEST;
    label.innerHTML = isText ? LangManager.getLang(value) : text || lineOf(value);
    label.width = label.contentWidth;
    this.width = bg.width = label.x + label.width + SIDE;
    this.height = bg.height = label.contentHeight + 2 * TOP;
  }

  /** Makes room for other notices, which use it again. */
  dispose(): void {
    // A row can go before its fade is over, and the tweens left would move and fade the next
    // notice that takes it.
    Tween.clearAll(this);
    this.alpha = 1;
    pool.give('BroadcastItem', this);
  }

  private showItem(item: ItemData): void {
    this.grid ??= Object.assign(new Grid(), { x: 8, scaleX: CELL / Grid.WIDTH, scaleY: CELL / Grid.WIDTH, centerY: 0 });
    this.grid.setType(GridType.ITEM2);
    this.grid.setItemData(item);
    this.grid.setCount(0);
    this.addChild(this.grid);
  }
}

function lineOf({ name, rare, cnt }: ItemData): string {
  return `${Utils.font(name, Global.color2[rare])} X${Utils.formatNumber(cnt)}`;
}
