import { Ease } from '../ease';
import { Event, type Press } from '../event';
import type { Handler } from '../handler';
import type { SceneNode } from '../scene/format';
import { buildLoaded, buildNode, buildNodes, View } from '../scene/view';
import { Box, type Size, Sprite } from '../sprite';
import { Tween } from '../tween';
import { CellGrid, fitting } from './cellGrid';
import { ScrollArea } from './scrollArea';
import type { ScrollBar } from './scrollBar';

/** What the cells of a list are made from: a class, a function that makes a node, or a part of a scene. */
export type CellTemplate = (new () => Sprite) | (() => Sprite) | SceneNode | SceneNode[];

type Cell = Sprite & { dataSource?: any };

/** Given with `Event.CELL_MOUSE`. */
export interface CellPress {
  press: Press;
  index: number;
}

/**
 * Shows data in equal cells. Only those in view exist, and they are used again as the list scrolls. A cell carries its
 * entry in `dataSource`.
 */
export class List extends ScrollArea {
  /** Fills a cell: (cell, index). */
  renderHandler: Handler | null = null;
  /** Runs at every change of the selected index, with it. */
  selectHandler: Handler | null = null;
  /** Hears each press, release and click on a cell: (press, index). */
  mouseHandler: Handler | null = null;
  /** Whether a click on a cell selects it. */
  selectEnable = true;

  private data: any[] = [];
  private template: CellTemplate | null = null;
  private selected = -1;
  private columns = 0;
  private rows = 0;
  private gapX = 0;
  private gapY = 0;

  /** That of the first cell made; all are given the same room. */
  private cellSize: Size | null = null;
  private grid = new CellGrid(0, 1, false, { width: 0, height: 0 }, 0, 0);
  private readonly shown = new Map<number, Cell>();
  private readonly idle: Cell[] = [];
  /** The entries in view, up to and without the end. */
  private first = 0;
  private end = 0;
  private drawings = 0;
  /** A list without a written size changes it as it arranges its cells. */
  private arranging = false;

  get array(): any[] {
    return this.data;
  }

  /** Draws each cell in view once, before the next line runs. */
  set array(value: any[] | null) {
    this.data = value ?? [];
    this.refresh();
  }

  get length(): number {
    return this.data.length;
  }

  get itemRender(): CellTemplate | null {
    return this.template;
  }

  set itemRender(value: CellTemplate | null) {
    this.template = value;
    for (const cell of [...this.shown.values(), ...this.idle]) cell.destroy();
    this.shown.clear();
    this.idle.length = 0;
    this.cellSize = null;
    this.refresh();
  }

  /** Cells side by side; 0 takes as many as fit. */
  get repeatX(): number {
    return this.columns;
  }

  set repeatX(value: number) {
    this.columns = value;
    this.update(false);
  }

  get repeatY(): number {
    return this.rows;
  }

  set repeatY(value: number) {
    this.rows = value;
    this.update(false);
  }

  /** Between two cells; may be negative. */
  get spaceX(): number {
    return this.gapX;
  }

  set spaceX(value: number) {
    this.gapX = value;
    this.update(false);
  }

  get spaceY(): number {
    return this.gapY;
  }

  set spaceY(value: number) {
    this.gapY = value;
    this.update(false);
  }

  get scrollBar(): ScrollBar | null {
    return this.vScrollBar ?? this.hScrollBar;
  }

  /** -1 while nothing is selected. New data leaves it as it is, and it may lie beyond the data. */
  get selectedIndex(): number {
    return this.selected;
  }

  set selectedIndex(index: number) {
    if (index === this.selected) return;
    this.selected = index;
    this.selectHandler?.runWith(index);
    if (index !== this.selected) return;
    this.refresh();
    if (index === this.selected) this.emit(Event.CHANGE, index);
  }

  get selectedItem(): any {
    return this.data[this.selected];
  }

  set selectedItem(item: any) {
    this.selectedIndex = this.data.indexOf(item);
  }

  /** Those in view, in the order of their entries. */
  get cells(): readonly Sprite[] {
    return Array.from({ length: this.end - this.first }, (_, i) => this.shown.get(this.first + i)!);
  }

  /** The cell of an entry, or null when it is out of view. */
  getCell(index: number): Sprite | null {
    return this.shown.get(index) ?? null;
  }

  getItem(index: number): any {
    return this.data[index];
  }

  /** Draws the cell of this entry alone. */
  setItem(index: number, item: any): void {
    this.data[index] = item;
    const cell = this.shown.get(index);
    if (cell === undefined) return;
    cell.dataSource = item;
    this.draw(index);
  }

  /** Draws each cell in view anew. */
  refresh(): void {
    this.update(true);
  }

  /** The first entry in view. */
  get startIndex(): number {
    return this.first;
  }

  set startIndex(index: number) {
    this.scrollTo(index);
  }

  /** Puts an entry at the beginning of the view, as far as the end of the list allows. Fractions are fine. */
  scrollTo(index: number): void {
    this.halt();
    if (this.scrollBar !== null) this.scrollBar.value = this.grid.offsetOf(index);
  }

  tweenTo(index: number, ms = 200, done: Handler | null = null): void {
    this.halt();
    if (this.scrollBar !== null) Tween.to(this.scrollBar, { value: this.grid.offsetOf(index) }, ms, Ease.quadOut, done);
  }

  override $scrolled(): void {
    super.$scrolled();
    this.update(false);
  }

  protected override onSized(): void {
    super.onSized();
    this.update(false);
  }

  protected override onDestroyed(): void {
    super.onDestroyed();
    for (const cell of this.idle) cell.destroy();
    // Ends the drawing of rows, if one is under way.
    this.shown.clear();
    this.end = this.first;
  }

  private arrange(cell: Size): CellGrid {
    const { columns, rows, gapX, gapY, data } = this;
    const fitX = this.widthSet ? fitting(this.width, cell.width, gapX) : 0;
    const fitY = this.heightSet ? fitting(this.height, cell.height, gapY) : 0;
    if (this.sideways) return new CellGrid(data.length, rows || fitY || 1, true, cell, gapX, gapY);
    if (this.vScrollBar !== null) return new CellGrid(data.length, columns || fitX || 1, false, cell, gapX, gapY);
    // Without scrolling there is no more than the room holds. A list without any limits is a row.
    const lines = rows || fitY;
    const across = columns || fitX || Math.ceil(data.length / (lines || 1)) || 1;
    const count = lines === 0 ? data.length : Math.min(data.length, lines * across);
    return new CellGrid(count, across, false, cell, gapX, gapY);
  }

  private get sideways(): boolean {
    return this.hScrollBar !== null && this.vScrollBar === null;
  }

  /** Puts the cell of an entry where it belongs, wherever a motion has left it. */
  placeCell(index: number): void {
    const cell = this.shown.get(index);
    if (cell === undefined || isLifted(cell, this.content)) return;
    cell.x = this.grid.xOf(index) + cell.originX * cell.scaleX;
    cell.y = this.grid.yOf(index) + cell.originY * cell.scaleY;
  }

  /** Gives each entry in view a cell, and draws those that are new or all. */
  private update(redraw: boolean): void {
    this.isEmpty = this.data.length === 0;
    if (this.arranging || this.destroyed || this.template === null) return;
    if (this.cellSize === null && this.data.length > 0) {
      const cell = this.makeCell();
      this.cellSize = { width: cell.width * Math.abs(cell.scaleX), height: cell.height * Math.abs(cell.scaleY) };
      this.idle.push(cell);
    }
    const grid = this.arrange(this.cellSize ?? { width: 0, height: 0 });
    this.grid = grid;
    this.arranging = true;
    this.content.width = grid.width;
    this.content.height = grid.height;
    super.$scrolled();
    this.arranging = false;

    const open = this.scrollBar === null || !(this.sideways ? this.widthSet : this.heightSet);
    const room = this.sideways ? this.width : this.height;
    [this.first, this.end] = grid.inView(this.scrollBar?.value ?? 0, open ? Infinity : room);
    for (const [index, cell] of this.shown) {
      if (index >= this.first && index < this.end) continue;
      this.shown.delete(index);
      this.idle.push(cell);
    }
    const undrawn: number[] = [];
    for (let index = this.first; index < this.end; index++) {
      if (redraw || !this.shown.has(index)) undrawn.push(index);
      const cell = this.shown.get(index) ?? this.idle.pop() ?? this.makeCell();
      this.shown.set(index, cell);
      this.placeCell(index);
    }
    for (const index of undrawn) this.shown.get(index)!.dataSource = this.data[index];
    this.stack();

    if (redraw) this.drawings++;
    const { drawings } = this;
    // A handler that has all cells drawn anew has drawn the rest of these as well.
    for (const index of undrawn) if (drawings === this.drawings) this.draw(index);
    this.refreshBars();
  }

  /** Puts the cells in view into the content, later ones above earlier ones, and leaves other nodes where they are. */
  private stack(): void {
    const { content, cells } = this;
    const lowest = cells.find(cell => cell.parent === content);
    let at = (lowest === undefined ? content.childCount : content.indexOf(lowest)) - 1;
    for (const cell of cells) {
      if (isLifted(cell, content)) continue;
      if (cell.parent === null) content.addChildAt(cell, at + 1);
      const index = content.indexOf(cell);
      if (index < at) content.setChildIndex(cell, at);
      else at = index;
    }
    for (const cell of this.idle) content.removeChild(cell);
  }

  private draw(index: number): void {
    const cell = this.shown.get(index);
    if (cell !== undefined) this.renderHandler?.runWith(cell, index);
  }

  private makeCell(): Cell {
    const cell = build(this.template!);
    for (const type of [Event.MOUSE_DOWN, Event.MOUSE_UP, Event.CLICK]) cell.hook(type, this, this.onCellMouse);
    return cell;
  }

  private onCellMouse(press: Press): void {
    for (const [index, cell] of this.shown) {
      if (cell !== press.currentTarget) continue;
      if (press.type === Event.CLICK && this.selectEnable) this.selectedIndex = index;
      this.mouseHandler?.runWith(press, index);
      this.emit(Event.CELL_MOUSE, { press, index } satisfies CellPress);
      return;
    }
  }
}

/** Whether a cell is shown elsewhere for a while, as the tutorial does. */
function isLifted(cell: Sprite, content: Sprite): boolean {
  return cell.parent !== null && cell.parent !== content;
}

function build(template: CellTemplate): Sprite {
  if (Array.isArray(template)) return buildNodes(template, new Box());
  if (typeof template !== 'function') return buildNode(template);
  const cell = template.prototype instanceof Sprite ? new (template as new () => Sprite)() : (template as () => Sprite)();
  if (cell instanceof View) buildLoaded(cell);
  return cell;
}
