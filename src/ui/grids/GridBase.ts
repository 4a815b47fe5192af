import { MySoundManager } from '../../core';
import { Event, pointer, Sprite, stage, timer } from '../../engine';
import { HeroSimple, ItemData, MonsterSimpleData } from '../../net';
import { DataSuiPian, GridData, GridLogic } from '../items';
import { RapidItem } from '../list';
import type { Widget } from '../widgets/Widget';
import { GRID_TYPE4, GRID_TYPE10, HEIGHT, WIDTH } from './GridType';
import { gridTypeOf } from './gridTypeOf';
import { APPEARED, type Content, reveal } from './reveal';

/** Gets what the cell shows, and its index. */
type CellCall = (data: any, index: number) => void;

const records = [ItemData, HeroSimple, MonsterSimpleData];

/**
 * One layer of a cell. Five of them lie on one another, all given the same data and flags: together they show an item, a
 * hero or whatever it is. Each new datum wipes what screens have put on it, so flags come before the data, and marks after.
 */
export abstract class GridBase<View extends Widget & Content = Widget & Content> extends Sprite {
  /** The layer's name, and that of its pool. */
  static readonly sign: string;

  /** Flags of `GridType`. They stay when the cell goes back to its pool. */
  type = 0;
  /** 1 shows a hero or the like, 2 equipment, 0 all else. */
  gridType = 0;
  clickCallFun: CellCall | null = null;
  longClickFun: CellCall | null = null;
  /** How long a finger must rest on the cell, in ms. */
  longTime = 1000;

  /** Whether a mark of the datum stands at the upper right, where its level would end. */
  protected hasCornerMark = false;
  protected _gray = false;
  private _index = 0;
  private _itemModuleData: GridData | null = null;
  /** The record, where the cell was given one: its display data belong to all cells. */
  private _itemData: object | null = null;
  /** The parts that are grey now. */
  private greyed: readonly Sprite[] = [];

  constructor(
    sign: string,
    readonly ui: View,
  ) {
    super();
    this.name = sign;
    this.width = WIDTH;
    this.height = HEIGHT;
    this.mouseEnabled = false;
    this.initItem();
  }

  /** Puts the view into the cell, and makes it one layer of a list. */
  initItem(): void {
    this.addChild(this.ui);
    if (!this.getComponent(RapidItem)) this.addComponent(RapidItem);
  }

  protected get isHero(): boolean {
    return this.gridType === 1;
  }

  onShow(data: object | null, _call: unknown, index: number): void {
    this.setItemModuleInfo(data, index);
  }

  onHide(): void {
    this.resetItemModule();
  }

  /** Takes display data as well as a record of the server. */
  setItemModuleInfo(data: object | null | undefined, index = 0): void {
    const isRecord = !!data && !(data instanceof GridData);
    const info = isRecord ? GridLogic.getStaticGridData(data) : ((data as GridData) ?? null);
    this._itemData = isRecord ? data : null;
    this._itemModuleData = info;
    this._index = index;
    this.gridType = gridTypeOf(info);
    this.hasCornerMark = (this.type & GRID_TYPE4) !== 0 && !(info instanceof DataSuiPian) && !!info?.getImage2();
    this.width = WIDTH;
    this.height = HEIGHT;
    if (info && this.type & GRID_TYPE10) this.setGray(info.getExp() === 0 && info.getExpMax() > 0);
    this.draw(info);
  }

  setItemData(record: object | null | undefined, index = 0): void {
    this.setItemModuleInfo(record, index);
  }

  /** Shows the data from blank. They may change with the next cell: nothing is to be read from them later. */
  protected abstract draw(data: GridData | null): void;

  /** 1 for the record of an item, 2 of a hero, 3 of a monster, 0 for all else. */
  getDataType(value: unknown): number {
    return records.findIndex(record => value instanceof record) + 1;
  }

  getItemModuleInfo(): GridData | null {
    return this._itemModuleData;
  }

  /** What the cell was given: the record or the display data. */
  getData(): any {
    return this._itemData ?? this._itemModuleData;
  }

  /** Back to blank, all but the flags. */
  resetItemModule(): void {
    this.clickCallFun = null;
    this.longClickFun = null;
    // A press that is being held, a tip that is about to open, a flash.
    timer.clearAll(this);
    this.mouseEnabled = false;
    this.offAll(Event.CLICK);
    Object.assign(this, blank);
    this.ui.box.visible = true;
    if (this.ui.ani1.playing) this.ui.ani1.stop(APPEARED);
    this.setGray(false);
    this.setItemModuleInfo(null);
  }

  setType(type: number): void {
    this.type = type;
  }

  getType(): number {
    return this.type;
  }

  /** Only a cell with a callback, or with a tip, is in the way of a tap: the others let it through to the lowest layer. */
  setClickCallFun(call: CellCall | null): void {
    this.clickCallFun = call;
    this.off(Event.CLICK, this, this.onTap);
    if (!call) return;
    this.mouseEnabled = true;
    this.on(Event.CLICK, this, this.onTap);
  }

  /** For a press of a second. It has acted then, and its release gives no click. */
  setLongClickCallFun(call: CellCall | null): void {
    this.longClickFun = call;
    this.on(Event.MOUSE_DOWN, this, this.onPress);
    this.on(Event.MOUSE_MOVE, this, this.endPress);
    this.on(Event.MOUSE_OUT, this, this.endPress);
  }

  private onTap(): void {
    if (!this.clickCallFun) return;
    MySoundManager.playOnClickSound();
    this.clickCallFun(this.getData(), this._index);
  }

  private onPress(): void {
    if (!this.longClickFun) return;
    timer.once(this.longTime, this, this.onLongPress);
    stage.once(Event.MOUSE_UP, this, this.endPress);
  }

  private endPress(): void {
    timer.clear(this, this.onLongPress);
  }

  private onLongPress(): void {
    pointer.callOffClick();
    this.longClickFun?.(this.getData(), this._index);
  }

  /** Asks for something of whichever layer can do it. */
  setFunctionData(name: string, ...args: unknown[]): void {
    const operation = (this as Record<string, unknown>)[name];
    if (typeof operation === 'function') operation.apply(this, args);
    else console.warn(`${this.name}方法未定义：${name}`);
  }

  setGray(on: boolean): void {
    this.grey(on, [this]);
  }

  getGray(): boolean {
    return this._gray;
  }

  setGray1(on: boolean): void {
    this.grey(on, [this.ui.box]);
  }

  /** The picture alone. */
  setGray2(on: boolean): void {
    this._gray = on;
  }

  /** Picture, frame and the mark at the upper left. */
  setGray3(on: boolean): void {
    this._gray = on;
  }

  /** Makes only these parts grey; `false` gives back all colours. */
  protected grey(on: boolean, parts: readonly Sprite[]): void {
    this._gray = on;
    for (const part of this.greyed) part.gray = false;
    this.greyed = on ? parts : [];
    for (const part of this.greyed) part.gray = true;
  }

  PlayGetAni(): void {
    reveal(this, this.ui);
  }

  playAni(): void {
    this.ui.ani1.play(0, false);
  }
}

const blank = {
  x: 0,
  y: 0,
  scaleX: 1,
  scaleY: 1,
  alpha: 1,
  rotation: 0,
  pivotX: 0,
  pivotY: 0,
  zOrder: 0,
  visible: true,
};
