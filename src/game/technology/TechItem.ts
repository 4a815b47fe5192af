/*
 * Draws one technology as a sprite that is used again through a pool, and opens its details on a
 * tap. `setData` gives the row and the icon, then `setStatu` or `setKnown` gives the state.
 * Applying a state starts with `rest`, which takes away the shade, the timer and the product
 * listener of the state before. While research runs, the mask and the percentage follow the clock
 * in `TechData`.
 */
import { GameEvent, GameEventManager, LangManager, Utils } from '../../core';
import { Event, type Label, Picture, pool, Rect, Sprite, timer } from '../../engine';
import type { BusinessTech } from '../../net';
import { addLabel, type LabelLook } from '../../ui/widgets/labels';
import { ProductManager } from '../city/ProductManager';
import { TechData } from './TechData';
import { TechItemInfoPanel } from './TechItemInfoPanel';

const KEY = 'TechItem';
const SIZE = 98;
const TECH = 'res/image/com/tech/';
/** How far the ring of those that can be researched stands out. */
const RIM = 17;
const middle: LabelLook = { centerX: 0, centerY: 0, stroke: 4, strokeColor: '#24150e' };

/** A technology in the tree: its picture, dark as long as it is not known. */
export class TechItem extends Sprite {
  /**
   * `rest` leaves the row and the status of an earlier use in place, so `setData` and a state have
   * to follow.
   */
  static getInstance(): TechItem {
    return pool.take(KEY, () => new TechItem());
  }

  isCanGet = false;
  private _data: any[] = [];
  private _statu: BusinessTech | null = null;
  private readonly icon = this.addChild(new Picture());
  private readonly shade = new Picture(`${TECH}jineng_an.png`);
  private readonly imgMask = new Sprite();
  private readonly txtCanGet: Label;
  private readonly txtPerNum: Label;

  constructor() {
    super();
    this.width = this.height = SIZE;
    // Its name, below, is part of it.
    this.hitArea = new Rect(-20, 0, SIZE + 40, SIZE + 54);
    this.icon.name = 'TechItemIcon';
    this.icon.width = SIZE;
    this.icon.height = SIZE;
    this.txtCanGet = addLabel(this.shade, { ...middle, centerY: 24, fontSize: 20, bold: true, color: '#fff5a2' });
    this.txtPerNum = addLabel(this, { ...middle, fontSize: 26, bold: true, color: '#eff3f3' });
    this.on(Event.CLICK, this, () => TechItemInfoPanel.instance.show(this._data, this._statu, this.isCanGet));
  }

  setData(row: any[]): void {
    this._data = row;
    Utils.loadImage(this.icon, `${TECH}icon/${row[4]}.png`);
  }

  getStatu(): BusinessTech | null {
    return this._statu;
  }

  /** `isCanGet`: all that must be known first is known. */
  setStatu(statu: BusinessTech | undefined, isCanGet: boolean): void {
    // Without a status the node stays as it was, its timer and listener included.
    if (!statu) return;
    this._statu = statu;
    this.isCanGet = isCanGet;
    this.rest();
    const isRunning = statu.leftTime > 0;
    this.txtPerNum.visible = isRunning;
    this.txtCanGet.visible = !isRunning && isCanGet;
    // Zero means researched: `rest` has taken the shade off, so the bare icon stays. Above zero it
    // is running, below zero not begun.
    if (statu.leftTime === 0) return;
    this.icon.addChild(this.shade);
    const isReady = !isRunning && isCanGet;
    this.shade.skin = `${TECH}jineng_${isReady ? 'ready' : 'an'}.png`;
    // The ready picture is larger by the rim on each side, so it starts that much further up and
    // left.
    this.shade.x = this.shade.y = isReady ? -RIM : 0;
    this.shade.mask = isRunning ? this.imgMask : null;
    if (isRunning) {
      timer.loop(100, this, this.progress);
      this.progress();
    } else if (isCanGet) {
      this.onProducts();
      GameEventManager.on(GameEvent.UPDATE_PRODUCT, this, this.onProducts);
    }
  }

  /** Older grades are known as a whole, whatever was told of them last. */
  setKnown(): void {
    this.rest();
    // With no status, a tap hands on null, which the dialog shows as researched.
    this._statu = null;
    this.txtPerNum.visible = false;
  }

  /** The bright part grows clockwise from twelve. */
  private progress(): void {
    const { leftTimeValue } = TechData;
    if (!this._statu || leftTimeValue <= 0) return;
    // `TechData` starts its clock one second above `leftTime`; the same second here lets the
    // percentage begin at 0.
    const whole = this._statu.needTime + 1;
    // With `needTime` 99 and 25 left, `left` is 90: the dark part covers 180 to 270 degrees, from
    // nine to twelve, and the text says 75%.
    const left = (leftTimeValue / whole) * 360;
    this.imgMask.drawing.clear().pie(SIZE / 2, SIZE / 2, SIZE / 2, 270 - left, 270, '#ffffff');
    this.txtPerNum.text = `${Math.floor(((whole - leftTimeValue) / whole) * 100)}%`;
  }

  private onProducts(): void {
    // A need for which `ProductManager` has no value counts as met.
    const isShort = this._statu!.needProduct.some(({ id, cnt }) => (ProductManager.getValueByIcon(id) ?? Infinity) < cnt);
    this.txtCanGet.text = LangManager.getLang(isShort ? '材料不足' : '可研发');
  }

  private rest(): void {
    this.shade.removeSelf();
    timer.clearAll(this);
    GameEventManager.off(GameEvent.UPDATE_PRODUCT, this, this.onProducts);
  }

  dispose(): void {
    // Must come before the return to the pool, or the timer and the listener would go on driving a
    // node nobody shows.
    this.rest();
    pool.give(KEY, this);
  }
}
