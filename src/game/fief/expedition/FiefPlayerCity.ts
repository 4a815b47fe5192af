/*
 * Draws one island of the expedition map, either the player's own or one open to his ships, and
 * decides what a tap on it does. `setData` derives the picture, the words and the countdown from
 * the record, and `isMy` turns the meaning of its state around. A tap on the icon collects if
 * there is something to collect; other taps open a battle or a search.
 */
import { Hero, LangManager, type Magic, Utils } from '../../../core';
import { Event, type Press, registerNode, view } from '../../../engine';
import { askOnce, type gardenTreasure, Msg } from '../../../net';
import { countdown, Widget } from '../../../ui';
import { FiefBattlePanel } from '../raids/FiefBattlePanel';
import { FiefSearchPanel } from '../raids/FiefSearchPanel';
import { take } from './takings';

const BLUE = '#65caff';
const RED = '#ff7a6a';
const GREEN = '#72ff51';
const HELD = 1;
const SHINE = 2001;
const SLOW = 0.3;

export const askTreasures = (): boolean => askOnce('GC_GARDEN_TREASURE_QUERY', () => Msg.CG_GARDEN_TREASURE_QUERY());

/** A place with a treasure: the player's own, or one that his ship may take from others. */
export class FiefPlayerCity extends view('fief/FiefPlayerCity', Widget) {
  private data: gardenTreasure | null = null;
  private isMy = false;
  private shine: Magic | null = null;

  constructor() {
    super();
    this.on(Event.CLICK, this, this.onTap);
    this.boxIcon.on(Event.CLICK, this, this.onIcon);
  }

  setData(data: gardenTreasure, isMy: boolean): void {
    this.data = data;
    this.isMy = isMy;
    const { needLv, state, red, attackTime } = data;
    // Above 0, `needLv` is the level that unlocks the place; 0 or less means that it is open.
    const isOpen = needLv <= 0;
    const isHeld = state === HELD;
    this.imgCity.scaleX = isMy ? -1 : 1;
    this.imgCity.gray = !isOpen;
    this.boxIcon.visible = isOpen;
    this.imgLock.visible = !isOpen;
    this.imgChest.visible = this.isCollectable;
    this.imgFight.visible = isMy && isHeld;
    this.imgSearch.visible = !isMy && !isHeld;
    this.imgRed.visible = isOpen && !isMy && red === 1;
    const [text, color] = this.describe();
    // While time is left, it takes the place of the words. What is lost stays red.
    const until = isOpen && attackTime > 0 ? Date.now() + attackTime * 1000 : 0;
    // An open place with 60 seconds left turns from blue to green, but a captured one keeps its
    // red.
    this.txtState.color = until > 0 && color === BLUE ? GREEN : color;
    countdown(this.txtState, until, { over: text, end: askTreasures });
    // The old shine ends first, because the place may no longer be collectable, and a new one
    // would overwrite its field.
    this.endEffect();
    if (this.isCollectable) this.shine = Utils.playMagic(this.boxShine, 0, 0, SHINE, undefined, true, 1, SLOW);
  }

  endEffect(): void {
    this.shine?.dispose();
    this.shine = null;
  }

  private describe(): [text: string, color: string] {
    const { needLv, state } = this.data!;
    if (needLv > 0) return [LangManager.getLangArg('{1}级解锁', [needLv]), RED];
    if (this.isMy) return state === HELD ? [`${LangManager.getLang('已被俘')}...`, RED] : [LangManager.getLang('可收获'), BLUE];
    return [LangManager.getLang('可出征'), BLUE];
  }

  /** His own treasure, or what he holds. */
  private get isCollectable(): boolean {
    // The two flags must differ: an own place counts while it is not held, another's while it is
    // held. An own place that is held gives true !== true, so nothing can be collected.
    return this.data !== null && this.data.needLv <= 0 && (this.data.state === HELD) !== this.isMy;
  }

  private onIcon(press: Press): void {
    if (!this.isCollectable) return;
    // Stopped only when something is collected, so that `onTap` does not open a panel as well.
    press.stop();
    this.imgRed.visible = false;
    const { index } = this.data!;
    take(this, 'GC_GARDEN_TREASURE_QUERY', () => Msg.CG_GARDEN_TREASURE_GET_RESOURCE(this.isMy ? 1 : 2, index));
  }

  private onTap(): void {
    const { data } = this;
    if (!data || data.needLv > 0) return;
    const { index, state, enemyUuid, enemyIndex } = data;
    if (this.isMy) FiefBattlePanel.instance.show(Hero.uuid, index, index, false);
    else if (state === HELD) FiefBattlePanel.instance.show(enemyUuid, enemyIndex, index);
    else FiefSearchPanel.instance.show(data);
  }
}

registerNode('fief/FiefPlayerCity', FiefPlayerCity);

declare global {
  interface SceneClasses {
    'fief/FiefPlayerCity': FiefPlayerCity;
  }
}
