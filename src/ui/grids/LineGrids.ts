import { LangManager } from '../../core';
import { type Label, registerNode, Sprite } from '../../engine';
import { HeroSimple } from '../../net';
import type { GridInfo } from './GridInfo';
import type { GridLabel } from './GridLabel';
import { type Cell, GridsManager } from './GridsManager';
import { GRID_TYPE5, GRID_TYPE7, WIDTH } from './GridType';

/** Between two cells, before what a screen adds. */
const GAP = 18;
/** What stands below a cell makes room for its bar. */
const BAR = 24;
const DOUBLE = 2;

/**
 * A row of cells that does not scroll: rewards, costs, the heroes of a line-up. What is set counts from the next
 * `setDatas` on. Off the stage the row is empty, so that others have its cells.
 */
export class LineGrids extends Sprite {
  private _gridType = 0;
  private _spaceX = 0;
  private _centerX = -1;
  private _gridClick: ((index: number) => void) | null = null;
  private _graySingle = false;
  private bottomText = false;
  private bottomName = false;
  private below: [color: string, align: Label['align'], size: number] = ['#000000', 'center', 22];
  /** Words on the corner of a cell, by item. */
  private marked: ReadonlyMap<number, string> = new Map();
  private expSkin: [bar: string, ground: string] = ['', ''];
  private cells: Cell[] = [];

  setGridType(type: number): void {
    this._gridType = type;
  }

  /** Added to the gap between two cells. */
  setSpaceX(space: number): void {
    this._spaceX = space;
  }

  /** The x on which the middle of the row stands; -1 leaves the row where it is. */
  setCenterX(x: number): void {
    this._centerX = x;
  }

  resetCenterX(): void {
    if (this._centerX !== -1) this.x = this._centerX - (this.width * this.scaleX) / 2;
  }

  setGridClick(call: (index: number) => void): void {
    this._gridClick = call;
  }

  /** The count below each hero. */
  setBottomText(on: boolean, color = '#000000', align: Label['align'] = 'center'): void {
    this.bottomText = on;
    this.below = [color, align, 22];
  }

  /** The name below each hero, in place of the count. */
  setBottomName(on: boolean, color = '#665e6d', align: Label['align'] = 'center', size = 22): void {
    this.bottomName = on;
    this.below = [color, align, size];
  }

  /** Marks the items of these records as a bargain; a `jiaoBiao` of 2 says that they are twice as many, 0 says nothing. */
  setLRIcons(records: readonly { itemID: number; jiaoBiao?: number }[], on = false): void {
    const shown = on ? records.filter(({ jiaoBiao = 1 }) => jiaoBiao > 0) : [];
    this.marked = new Map(shown.map(({ itemID, jiaoBiao }) => [itemID, jiaoBiao === DOUBLE ? '双倍' : '超值']));
  }

  /** Of the heroes' hit points. */
  setExpSkin(bar: string, ground: string): void {
    this.expSkin = [bar, ground];
  }

  /** Shows heroes grey that the player does not have. */
  setSingleGray(on = false): void {
    this._graySingle = on;
  }

  /** Without a list the row is only emptied. */
  setDatas(entries?: readonly any[] | null): void {
    this.clear();
    if (!entries) return;
    this.cells = entries.map((entry, i) => this.makeCell(entry, i));
    const last = this.cells.at(-1)?.[0];
    this.width = last ? last.x + WIDTH : 0;
    this.resetCenterX();
  }

  private makeCell(entry: any, index: number): Cell {
    const cell = GridsManager.addCell(this, entry, this._gridType, { index, x: (WIDTH + this._spaceX + GAP) * index });
    const [bg, , info, label] = cell;
    if (this._gridClick) bg.setClickCallFun((_, i) => this._gridClick?.(i));
    if (entry instanceof HeroSimple) this.addHero(entry, info, label);
    const isMissing = this._graySingle && entry instanceof HeroSimple && entry.isget === 0;
    // Others may be grey by their flags: the fallen.
    if (isMissing) for (const part of cell) part.setGray(true);
    const mark = this.marked.get(entry.id);
    if (mark) for (const part of [info, label]) part.setLeftCorner(LangManager.getLang(mark));
    return cell;
  }

  private addHero(hero: HeroSimple, info: GridInfo, label: GridLabel): void {
    const [bar, ground] = this.expSkin;
    const hasBar = (this._gridType & (GRID_TYPE5 | GRID_TYPE7)) !== 0;
    if (hasBar && ground) info.setExp1(hero.hp, hero.hpMax, true, ground, bar);
    const text = this.bottomName ? hero.name : this.bottomText ? `x${hero.cnt}` : '';
    label.setOverBottomText(text, ...this.below, 0, '', hasBar ? BAR : 0);
  }

  setGray(on = false): void {
    for (const part of this.cells.flat()) part.setGray(on);
  }

  setChoose(on: boolean): void {
    for (const [, , info] of this.cells) info.setChoose(on);
  }

  /** The layers of one cell from the lowest up; none where there is no such cell. */
  getItemListByIndex(index = 0): Cell | [] {
    return this.cells[index] ?? [];
  }

  clear(): void {
    this.cells = [];
    GridsManager.recycleAllItemModule(this);
  }

  protected override onUnstaged(): void {
    this.clear();
  }
}

registerNode('LineGrids', LineGrids);

declare global {
  interface SceneClasses {
    LineGrids: LineGrids;
  }
}
