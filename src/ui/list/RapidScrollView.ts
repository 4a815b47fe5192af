import { MySoundManager, Utils } from '../../core';
import { Component, Event, type ScrollPanel, type Sprite, stage, timer } from '../../engine';
import type { ItemCall } from './RapidItem';
import { type Layer, RowNodes } from './RowNodes';
import { type RapidLayout, SlotGrid } from './SlotGrid';

/** Requests to scroll wait so long, in ms, for what else the screen does with its data. */
const SETTLING = 50;

/**
 * A long list, on a scroll panel. Only the rows in and around the view have nodes, which are used again as the player
 * scrolls. Screens set one up with `rapidList` or `cellList`.
 */
export class RapidScrollView<Entry = any> extends Component {
  declare owner: ScrollPanel;

  private layout: RapidLayout = {};
  private grid!: SlotGrid;
  /** None while the list has nothing to show entries with. */
  private rows: RowNodes | null = null;
  private entries: Entry[] = [];
  private call: ItemCall | null = null;
  private isInit = false;
  private emptiesOnDisable = true;
  /** How far the list was scrolled when it last looked which rows can be seen. */
  private rolledTo = 0;
  /** Keeps what the list does to its own content from being taken for a scroll. */
  private isFitting = false;
  /** To be drawn when it comes onto the stage: elsewhere cells take no data. */
  private isDue = false;

  init(layout: RapidLayout, layers: readonly Layer[] | null, isDisableRemoveItem = true): void {
    this.isInit = true;
    this.emptiesOnDisable = isDisableRemoveItem;
    if (!layers?.length) {
      console.warn('_itemChildList item没有RapidItem组件!!!');
      return;
    }
    const { owner } = this;
    const { width, height } = 'props' in layers[0] ? layers[0].props : {};
    this.layout = layout;
    this.measure(layout.itemWidth || width, layout.itemHeight || height);
    this.rows = new RowNodes(owner, layers);
    owner.vScrollBarSkin ??= '';
    owner.vScrollBar!.on(Event.CHANGE, this, this.onScroll);
    owner.contentWidth = owner.width;
    this.fit();
  }

  getInit(): boolean {
    return this.isInit;
  }

  addListenItemCallFunc(call: ItemCall): void {
    this.call = call;
  }

  /** "top" and "bottom" scroll there, otherwise the list stays where it is. With `isFirst` the rows appear one after another. */
  updateView(entries: Entry[] | null, scrollType?: 'top' | 'bottom' | '' | null, isFirst = false): void {
    this.entries = entries ?? [];
    if (scrollType === 'top') this.toTop(isFirst);
    else if (scrollType === 'bottom') this.toBottom(isFirst);
    else this.refresh(isFirst);
  }

  updateDataList(entries: Entry[] | null): void {
    this.updateView(entries);
  }

  /** Draws one row again, with another entry if one is given. */
  updateIndex(index: number, entry?: Entry): void {
    if (entry !== undefined) this.entries[index] = entry;
    if (this.rows?.has(index)) this.show(index);
  }

  updateItemData(entry: Entry): void {
    this.updateIndex(this.entries.indexOf(entry));
  }

  getListData(): Entry[] {
    return this.entries;
  }

  /** Rows out of view have no nodes. */
  getItemList(index: number, layer = 0): Sprite | undefined {
    return this.rows?.of(index)?.[layer];
  }

  /** From the lowest layer up. */
  getItemListByIndex(index: number): readonly Sprite[] | undefined {
    return this.rows?.of(index);
  }

  /** What the upper layers of its row draw over a node. */
  getItemsOver(node: Sprite): readonly Sprite[] {
    return this.rows?.over(node) ?? [];
  }

  /** Counts the layers from the second on. */
  getItemByData(entry: Entry, upperLayer = 0): Sprite | null {
    return this.rows?.of(this.entries.indexOf(entry))?.[upperLayer + 1] ?? null;
  }

  /** Changes distances; the size of the slots and the number of columns stay. */
  updateLayoutData(layout: RapidLayout): void {
    this.layout = layout;
    if (this.rows) this.grid = new SlotGrid(layout, this.grid.slot, this.owner.width, this.grid.columns);
    this.updateItem();
  }

  updateItem(): void {
    this.refresh();
  }

  /** 0 keeps the present width or height. */
  resetItemSize(width: number, height: number): void {
    if (!this.rows) return;
    const { slot } = this.grid;
    this.measure(width || slot.width, height || slot.height);
    this.refresh();
  }

  toTop(isFirst = false): void {
    timer.clearAll(this);
    timer.after(SETTLING, this, this.scrollTo, [0, 0, isFirst]);
  }

  toBottom(isFirst = false): void {
    timer.clearAll(this);
    timer.after(SETTLING, this, this.scrollTo, [0, Infinity, isFirst]);
  }

  toScrollPos(x: number, y: number): void {
    timer.after(SETTLING, this, this.scrollTo, [x, y]);
  }

  /** It is about to scroll, and to draw its rows. */
  get isWaiting(): boolean {
    return timer.has(this, this.scrollTo);
  }

  /** Ends a running scroll. */
  offScroll(): void {
    this.owner.vScrollBar?.stopScroll();
  }

  /** Empties every row. */
  destroyScroll(): void {
    this.rows?.clear();
  }

  override onEnable(): void {
    stage.on(Event.RESIZE, this, this.onResize);
    if (this.isDue) this.refresh();
  }

  override onDisable(): void {
    stage.off(Event.RESIZE, this, this.onResize);
    timer.clearAll(this);
    if (this.emptiesOnDisable) this.destroyScroll();
  }

  override onDestroy(): void {
    this.destroyScroll();
  }

  private measure(width: number, height: number): void {
    this.grid = new SlotGrid(this.layout, { width, height }, this.owner.width);
  }

  /** What the rows take, be it less than the panel has. */
  get rowsHeight(): number {
    return this.rows ? this.grid.heightOf(this.entries.length) : 0;
  }

  /** Gives the content the height of its rows. */
  private fit(): void {
    const { owner, grid, entries } = this;
    this.isFitting = true;
    owner.contentHeight = Math.max(grid.heightOf(entries.length), owner.height);
    owner.refresh();
    this.isFitting = false;
  }

  private scrollTo(x: number, y: number, isFirst?: boolean): void {
    if (!this.rows) return;
    this.fit();
    this.isFitting = true;
    this.owner.scrollTo(x, y);
    this.isFitting = false;
    this.refresh(isFirst);
  }

  private onScroll(value: number): void {
    // Above the view no row is kept ready.
    const moved = value - this.rolledTo;
    if (!this.isFitting && (moved < 0 || moved > this.grid.slot.height / 2) && this.roll()) playSound();
  }

  private onResize(): void {
    // The panel itself has its new size only when all have heard of the stage's.
    timer.later(this, this.refresh);
  }

  /** Draws all rows in view. */
  private refresh(isFirst = false): void {
    const { owner, rows } = this;
    owner.isEmpty = this.entries.length === 0;
    this.isDue = !owner.onStage;
    if (!rows || this.isDue) return;
    this.fit();
    const [from, to] = this.look();
    // As with a scroll: nodes that are still coming in would go on to the places of the rows that they have left.
    if (rows.keep(from, to)) owner.emit(Event.SCROLL);
    for (let i = from; i < to; i++) if (rows.has(i)) this.show(i);
    if (isFirst) {
      rows.tidy();
      timer.frame(this, this.fillNext);
      this.fillNext();
    } else this.fill(from, to);
  }

  /** Moves the nodes of rows that have left the view to those that have come into it. Tells whether there were any. */
  private roll(): boolean {
    const [from, to] = this.look();
    const left = this.rows!.keep(from, to);
    return this.fill(from, to) || left;
  }

  /** The rows in and around the view. */
  private look(): [from: number, to: number] {
    const { owner } = this;
    this.rolledTo = owner.vScrollBar!.value;
    return this.grid.band(this.entries.length, this.rolledTo, owner.height);
  }

  private fill(from: number, to: number): boolean {
    let added = false;
    for (let i = from; i < to; i++) {
      if (this.rows!.has(i)) continue;
      this.add(i);
      added = true;
    }
    this.rows!.tidy();
    return added;
  }

  /** Whole rows: by single cells a grid would take more than half a second. */
  private fillNext(): void {
    let [next, to] = this.look();
    while (next < to && this.rows!.has(next)) next++;
    if (next < to) this.fill(next, Math.min(next + this.grid.columns, to));
    else timer.clear(this, this.fillNext);
  }

  private add(index: number): void {
    this.rows!.add(index, this.grid);
    this.show(index);
  }

  private show(index: number): void {
    this.rows!.show(index, this.grid, this.entries[index], this.call);
  }
}

function playSound(): void {
  MySoundManager.playUISound(`slide${Utils.random(1, 3)}`);
}
