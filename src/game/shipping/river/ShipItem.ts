/*
 * Draws one ship of the river, moves it along its lane and answers taps on it. Items come from a
 * pool: getInstance takes one, setData dresses it, sail sets it moving, and dispose must give it
 * back. The place is worked out from the arrival time, so a ship drawn late starts where it should
 * be by now.
 */
import { type Magic, Utils } from '../../../core';
import { Event, pool, Tween, view } from '../../../engine';
import { askOnce, DOUBLE_TAP, Msg } from '../../../net';
import { Widget } from '../../../ui';
import { type Ship, ShipData } from '../ShipData';
import { ShipInfoPanel } from '../ShipInfoPanel';
import { Status } from '../Status';
import { runX, runY, shipGoPos } from './lanes';

const KEY = 'ShipItem';
const BEST = 5;
const DETAIL = 'GC_CAOYUN_SHIP_DETAIL';

/** A ship on its way, or what is left of it. */
export class ShipItem extends view('ship/ShipItem', Widget) {
  data: Ship | null = null;

  private effects: Magic[] = [];

  static getInstance(): ShipItem {
    return pool.take(KEY, () => new ShipItem());
  }

  constructor() {
    super();
    this.btnShip.on(Event.CLICK, this, this.onTap);
  }

  /**
   * May be called again on an item in use, as after a salvage. The old effects go first, or the
   * idle boat would play on under the wreck.
   */
  setData(data: Ship): void {
    const { quality, status, head } = data;
    const isBest = quality === BEST;
    const y = isBest ? 0 : -20;
    this.endEffects();
    this.data = data;
    this.boxHead.visible = head > -1;
    if (head > -1) {
      this.head.setHead(head);
      this.head.setHeadBg(-1);
      this.head.setLv(-1);
    }
    const boat = `caoyun_boat${quality}_2`;
    if (status === Status.SAILING) this.play(boat, 'idle', y);
    // An emptied wreck looks the same as a full one; they differ in what a tap does.
    if (status !== Status.WRECK && status !== Status.SALVAGED) return;
    this.play(boat, 'die', y);
    this.play(`houcanyun_boat2_${isBest ? 1 : 2}`, 'animation2', y);
  }

  /** Places the ship by the clock and lets it sail on. Returns false if its kind, and with it the speed, is unknown. */
  sail(): boolean {
    const { data } = this;
    const whole = (ShipData.shipConf.get(data?.quality ?? 0)?.sailTime ?? 0) * 1000;
    if (!data || whole <= 0) return false;
    const left = Math.max(data.arrival - Date.now(), 0);
    // With 600 seconds for the whole way and 150 left, 0.75 of it is done. Time past the arrival
    // counts as 0 left, which puts the ship at the end.
    const done = (whole - left) / whole;
    // Places count from 1; an unknown one falls back to the first.
    const [x, y] = shipGoPos[data.pos - 1] ?? shipGoPos[0];
    this.x = x + done * runX;
    this.y = y - done * runY;
    this.zOrder = data.pos;
    Tween.to(this, { x: x + runX, y: y - runY }, left, null, null, 0, true);
    return true;
  }

  /**
   * The tween has to stop before the item is pooled, or it would go on moving the ship that takes
   * it next. The empty data also tells ShipPanel which items to drop from its list.
   */
  dispose(): void {
    Tween.clearAll(this);
    this.endEffects();
    this.data = null;
    pool.give(KEY, this);
  }

  private play(name: string, action: string, y: number): void {
    this.effects.push(Utils.playMagic(this.boxEffect, 0, y, name, action, true));
  }

  private endEffects(): void {
    for (const effect of this.effects) effect.dispose();
    this.effects = [];
  }

  private onTap(): void {
    const { data } = this;
    // A tap that comes after dispose finds no data and does nothing.
    if (!data) return;
    // The second tap of two is not meant for the details that an emptied wreck shows.
    if (data.status === Status.WRECK) askOnce(['GC_CAOYUN_DALAO', DETAIL], () => Msg.CG_CAOYUN_DALAO(data.id), DOUBLE_TAP);
    else askOnce(DETAIL, () => ShipInfoPanel.instance.request(() => Msg.CG_CAOYUN_SHIP_DETAIL(data.id)));
  }
}
