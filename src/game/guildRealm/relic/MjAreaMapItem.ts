/*
 * Draws one cell of the layer and decides which taps on it count. New data first stops the old
 * effects and plays a flash if the cell has changed; the picture follows a little later. A tap
 * that counts is handed to FamilyMjTreasure, and the node then holds back further taps until the
 * guard time is over. The panel has to call dispose when it hides, or a pending drawing would
 * still run.
 */
import { LangManager, type Magic, Utils } from '../../../core';
import { Event, type Picture, registerNode, timer, view } from '../../../engine';
import type { TerrRelicGrid } from '../../../net';
import { CenterBroadcast, Widget } from '../../../ui';
import { features } from '../../features';
import { CellState, kindOf } from './cells';
import { RelicData } from './RelicData';

const DRAWN_AFTER = 200;
/**
 * In milliseconds, like the other times. Of taps at 0, 500 and 700 on a gate, the first and the
 * third count.
 */
const TAP_GUARD = 600;
/**
 * How long a cell that will change takes no further tap before it has. That would go to what it hides, as down the stairs,
 * or let the wounded team fight an intruder again.
 */
const PATIENCE = 3000;
const FLOAT = 8;
/** A rock is higher than the slabs. */
const ROCK_RISES = 10;
const FLASH = ['yingxiongzhuangbei_uitx', 'animation_lan'] as const;

/** A cell of the relic. */
export class MjAreaMapItem extends view('familyMj/AreaMapItem', Widget) {
  private cell: TerrRelicGrid | null = null;
  /**
   * Lets the very first tap pass the guard.
   */
  private tappedAt = Number.NEGATIVE_INFINITY;
  private isTurning = false;
  private effect: Magic | null = null;
  /**
   * The heights at rest. draw() always starts from them, so the rise of a rock does not add up and
   * a floating thing returns to its place.
   */
  private readonly slabY = this.imgSlab.y;
  private readonly thingY = this.imgThing.y;

  constructor() {
    super();
    this.on(Event.CLICK, this, this.clickFloorBox);
  }

  /** With `changes` it is seen to change. */
  setItemData(cell: TerrRelicGrid, changes: number): void {
    // Comes before the early return: any news of the layer ends the long wait, even if this cell
    // stayed the same. The short guard still holds.
    this.isTurning = false;
    if (cell === this.cell && changes === 0) return;
    this.cell = cell;
    this.still();
    if (changes > 0) this.flash(cell);
    timer.once(DRAWN_AFTER, this, this.draw, [cell]);
  }

  /** Until it is drawn again. */
  dispose(): void {
    timer.clear(this, this.draw);
    this.still();
    this.figure.body = '';
    // Makes the next setItemData draw even if it brings the same object.
    this.cell = null;
  }

  private still(): void {
    this.effect?.dispose();
    this.effect = null;
    Utils.setShake(this.imgThing, false);
  }

  private flash({ id }: TerrRelicGrid): void {
    const x = this.width / 2;
    const y = this.height / 2;
    // The lit cell that the player turned himself bursts open; others that change, such as
    // neighbours now lit, only flash.
    const isTurned = RelicData.curLevelID === id && RelicData.curLevelStatus === CellState.LIT;
    if (isTurned) Utils.playMagicOnce(this, x, y, 'mj_zhakai');
    else Utils.playMagicOnce(this, x, y, ...FLASH, false, 0.3);
  }

  private draw(cell: TerrRelicGrid): void {
    const { imgSlab, imgThing, imgLock, figure } = this;
    const { status, icon, isLock, showBody } = cell;
    const { lies, isGray = false, shakes = false, effect } = kindOf(status);
    const address = `res/image/com/familyMj/map_modules_${status}.png`;
    const show = (picture: Picture, skin: string) => {
      picture.visible = skin !== '';
      if (skin) picture.skin = skin;
    };
    // Either the slab or the thing is seen, never both. A kind without `lies`, or an unknown
    // status, shows neither.
    show(imgSlab, lies === 'slab' ? address : '');
    imgSlab.gray = isGray;
    imgSlab.y = this.slabY - (status === CellState.ROCK ? ROCK_RISES : 0);
    // An item has its own icon, and without one nothing is shown; other things are pictured by
    // their status.
    const thing = status === CellState.ITEM ? (icon > 0 ? `res/image/com/equipment/${icon}.png` : '') : address;
    show(imgThing, lies && lies !== 'slab' ? thing : '');
    imgThing.y = this.thingY;
    Utils.setShake(imgThing, shakes);
    if (lies === 'floating') Utils.tweenObject(imgThing, this.thingY, FLOAT);
    if (effect) this.effect = Utils.playMagic(this.boxEffect, 0, 0, effect, undefined, true);
    figure.body = status === CellState.MONSTERS ? showBody : '';
    imgLock.visible = isLock > 0;
  }

  clickFloorBox(): void {
    const { cell } = this;
    if (!cell) return;
    const { isIdle, note } = kindOf(cell.status);
    Utils.playMagicOnce(this, this.width / 2, this.height / 2, 'mj_dianji');
    // Idle cells answer here and leave the guard untouched.
    if (isIdle) {
      if (note) CenterBroadcast.show(LangManager.getLang(note));
      return;
    }
    const now = Date.now();
    // A refused tap does not move `tappedAt`, so tapping on does not lengthen the wait.
    if (now - this.tappedAt < (this.isTurning ? PATIENCE : TAP_GUARD)) return;
    this.tappedAt = now;
    this.isTurning = cell.status === CellState.LIT || cell.status === CellState.INTRUDER;
    features.FamilyMjTreasure?.clickAreaLevel(cell, this);
  }
}

registerNode('familyMj/AreaMapItem', MjAreaMapItem);

declare global {
  interface SceneClasses {
    'familyMj/AreaMapItem': MjAreaMapItem;
  }
}
