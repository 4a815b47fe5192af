/*
 * Draws one ship of the expedition map and answers a tap on it. `setData` clears the node and
 * builds it anew from the ship's record, and `clear` hides it and disposes its animations. A tap
 * collects a treasure at once, while for robbers it opens their dialog.
 */
import { type Magic, Utils } from '../../../core';
import { Event, registerNode, view } from '../../../engine';
import { askOnce, type gardenCopyInfo, Msg } from '../../../net';
import { countdown, Widget } from '../../../ui';
import { features } from '../../features';
import { FiefEnemyPanel } from './FiefEnemyPanel';
import { take } from './takings';

const TREASURE = 3;
const BEATEN = 1;
const FULL_BAR = 96;
const BOAT = 'ChuZheng_Boat1';
const WATER = 2019;
const FIRE = 2004;
const SHINE = 10195;
const SIZE = 0.5;

/**
 * The server sends the same time for all ships, so their countdowns end together and each of them
 * calls this.
 */
export const askCopies = (): boolean => askOnce('GC_GARDEN_COPY', () => Msg.CG_GARDEN_COPY());

/** A ship on the map of expeditions: robbers, or a treasure that nobody guards. */
export class FiefNpcCity extends view('fief/FiefNpcCity', Widget) {
  private data: gardenCopyInfo | null = null;
  private effects: Magic[] = [];

  constructor() {
    super();
    this.on(Event.CLICK, this, this.onTap);
  }

  setData(data: gardenCopyInfo): void {
    const { hp, maxHp } = data.monsterHp;
    // With 300 of 400 life left, this is 0.75: the bar is 72 of 96 wide and the text says 75%. A
    // `maxHp` of 0 gives 0 and avoids a division by zero.
    const left = maxHp > 0 ? hp / maxHp : 0;
    const isBeaten = data.state === BEATEN;
    const isTreasure = data.type === TREASURE;
    // Has to come before the rest, since it hides the node and ends the effects that `play` has
    // collected.
    this.clear();
    this.visible = true;
    this.imgContent.visible = isBeaten;
    this.imgBox.visible = isTreasure;
    Utils.setShake(this.imgBox, isTreasure);
    this.boxHp.visible = hp > 0 && !isTreasure;
    this.imgHp.width = FULL_BAR * left;
    this.txtHp.text = `${Math.floor(left * 100)}%`;
    this.updateTime(data);
    this.play(WATER);
    this.play(BOAT, isBeaten ? 'stun' : 'idle');
    if (isBeaten) this.play(FIRE);
    if (isTreasure) this.play(SHINE);
  }

  /** Only the time until other ships come is written anew. */
  updateTime(data: gardenCopyInfo): void {
    // `clear` has just set this to null, and without it `onTap` would ignore the ship.
    this.data = data;
    countdown(this.txtTime, Date.now() + data.time * 1000, { box: this.boxTime, end: askCopies });
  }

  clear(): void {
    this.data = null;
    this.visible = false;
    for (const effect of this.effects) effect.dispose();
    this.effects = [];
  }

  private play(effect: string | number, action?: string): void {
    this.effects.push(Utils.playMagic(this.boxBoat, 0, 0, effect, action, true, SIZE));
  }

  private onTap(): void {
    const { data } = this;
    if (!data || features.FiefExpeditionPanel?.endMove()) return;
    if (data.type === TREASURE) take(this, 'GC_GARDEN_COPY', () => Msg.CG_GARDEN_GET_TREASURE(data.index));
    else FiefEnemyPanel.instance.show(data);
  }
}

registerNode('fief/FiefNpcCity', FiefNpcCity);

declare global {
  interface SceneClasses {
    'fief/FiefNpcCity': FiefNpcCity;
  }
}
