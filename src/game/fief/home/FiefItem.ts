import { LangManager, type Magic, Utils } from '../../../core';
import { Event, type Press, Rect, registerNode, type Sprite, view } from '../../../engine';
import { type gardenBuild, Msg } from '../../../net';
import { CenterBroadcast, Widget } from '../../../ui';
import { Gain } from '../../city/map/Gain';
import { Plot } from '../estate';
import { FiefData } from '../FiefData';
import { FiefCreatePanel } from './FiefCreatePanel';
import { FiefUpgradePanel } from './FiefUpgradePanel';
import { buildImgMap, buildPosMap, pictureOf } from './pictures';

const folder = 'res/image/com/fief/';
/** Size of an empty plot, and the position of the building's picture on it. */
const PLOT = { width: 80, height: 150, x: 40, y: 80 };
/** Position of the bubble with the output, and its distance from the building below. */
const BUBBLE = { y: 23, above: 61 };
/** Height of the bubble with its frame. */
const ABOVE = 68;
const GROUND = { x: 44, y: 125 };
const EMPTY = 10514;
const BUILT = 10513;
const GROWING = 2001;
const FULL = 2002;
const READY = 10515;
const SLOW = 0.3;

/** A plot of the fief, with what stands on it and what that has made. */
export class FiefItem extends view('fief/FiefItem', Widget) {
  data: gardenBuild | null = null;
  private type: number = Plot.GARDEN_MINE;
  isLock = true;

  /** How far the other parts were moved when the plot grew around its building. */
  private moveX = 0;
  private moveY = 0;
  private effects: Magic[] = [];
  /** The player has asked for what lies in store: what is gone when the answer comes rises from here. */
  private isAwaiting = false;

  constructor() {
    super();
    this.on(Event.CLICK, this, this.openUpPanel);
    this.boxBubble.on(Event.CLICK, this, this.onBubble);
  }

  getId(): number {
    return this.data?.id ?? 0;
  }

  setData(data: gardenBuild, type: number): void {
    const before = this.data;
    this.initPos(data);
    this.data = data;
    this.type = type;
    this.isLock = data.id < 0;
    this.clear();
    if (data.id <= 0) this.showPlot(data);
    else this.showBuilding(data);
    if (data === FiefData.nextUnlock) this.showUnlock(data);
    if (this.isAwaiting && before?.id === data.id && before.num > data.num)
      Gain.show(this, Math.floor(before.num - data.num), data.resource, this.boxBubble.y, { ms: 1400 });
    this.isAwaiting = false;
  }

  /** A second has passed. */
  setTime(): void {
    const { data } = this;
    if (!data || data.id === 0 || data.resource === 0 || !this.boxCount.visible) return;
    const count = data.num + data.speed;
    this.imgRed.visible = count >= data.max;
    data.num = Math.min(count, data.max);
    this.txtCount.text = data.num;
  }

  /** To be called before asking for the output, so that its arrival is shown. */
  awaitGain(): void {
    this.isAwaiting = this.boxBubble.visible && this.getId() > 0;
  }

  toGet(): void {
    if (!this.data || !this.boxBubble.visible || this.data.id <= 0) return;
    this.awaitGain();
    Msg.CG_GARDEN_GET_OUTPUT(this.type, this.data.index);
  }

  openUpPanel(): void {
    const { data, type } = this;
    if (!data) return;
    if (this.isLock) CenterBroadcast.show(LangManager.getLangArg('府衙等级达到{1}级解锁！', [data.needLv]));
    else if (data.id === 0) FiefCreatePanel.instance.show(data, type);
    else FiefUpgradePanel.instance.show(data, type);
  }

  private onBubble(press: Press): void {
    // Over a locked plot it tells what opens that.
    if (this.isLock) return;
    press.stop();
    this.toGet();
  }

  private clear(): void {
    for (const effect of this.effects) effect.dispose();
    this.effects = [];
    this.txtName.text = '';
    this.txtUnlock.text = '';
    const hidden = [this.boxBubble, this.imgHere, this.imgFull, this.imgEmpty, this.imgBubble, this.imgLock, this.boxCount];
    for (const part of hidden) part.visible = false;
    this.boxBubble.y = BUBBLE.y + this.moveY;
    Utils.setShake(this.imgHere, false);
  }

  private showPlot({ id }: gardenBuild): void {
    this.imgEmpty.visible = true;
    this.imgEmpty.skin = `${folder}fd_kongdi_${this.type === Plot.GARDEN_MINE ? 'zyjz' : 'gnjz'}.png`;
    this.imgIcon.visible = false;
    if (id < 0) return;
    this.play(EMPTY, true);
    this.imgHere.visible = true;
    Utils.setShake(this.imgHere, true);
  }

  private showBuilding(data: gardenBuild): void {
    const isNew = data.index === FiefData.buildingIndex && this.type === FiefData.buildingType;
    if (isNew) {
      FiefData.buildingIndex = -1;
      FiefData.buildingType = -1;
      this.play(BUILT, false);
    }
    this.imgIcon.visible = true;
    Utils.loadImage(this.imgIcon, pictureOf(data.body));
    if (data.resource > 0) this.showOutput(data);
  }

  private showOutput({ body, resource, haveMax }: gardenBuild): void {
    const [, middle, , height] = placeOf(body);
    const isFull = haveMax === 1;
    this.boxBubble.visible = true;
    this.imgBubble.visible = true;
    this.imgOutput.visible = true;
    this.boxCount.visible = true;
    this.imgFull.visible = isFull;
    this.boxBubble.y = this.moveY + middle - height / 2 - BUBBLE.above;
    Utils.setItemIcon(this.imgOutput, resource);
    this.effects.push(Utils.playMagic(this.boxGlow, 0, 0, isFull ? FULL : GROWING, undefined, true, 1, SLOW));
    if (isFull) this.play(READY, true);
  }

  private showUnlock({ needLv }: gardenBuild): void {
    this.boxBubble.visible = true;
    this.imgBubble.visible = false;
    this.imgOutput.visible = false;
    this.imgLock.visible = true;
    this.txtName.text = FiefData.mainCity?.name ?? '';
    this.txtUnlock.text = LangManager.getLangArg('{1}级解锁', [needLv]);
  }

  /** On the ground of the plot. */
  private play(effect: number, loops: boolean): void {
    this.effects.push(Utils.playMagic(this.boxEffect, GROUND.x, GROUND.y, effect, undefined, loops));
  }

  /** The plot grows around its building and the bubble above, so that both can be tapped; nothing moves on the stage. */
  private initPos({ id, body }: gardenBuild): void {
    const { imgIcon } = this;
    if (id > 0 && this.data?.id === id) return;
    this.shift(-this.moveX, -this.moveY);
    this.width = PLOT.width;
    this.height = PLOT.height;
    imgIcon.x = PLOT.x;
    imgIcon.y = PLOT.y;
    imgIcon.hitArea = null;
    if (id <= 0) return;
    const [anchorX, middle, ownWidth, ownHeight, hit] = placeOf(body);
    imgIcon.hitArea = new Rect(...hit);
    const left = Math.max(ownWidth / 2 - anchorX, 0);
    const top = Math.max(ownHeight / 2 + ABOVE - middle, 0);
    this.width = left + Math.max(PLOT.width, anchorX + ownWidth / 2);
    this.height = top + Math.max(PLOT.height, middle + ownHeight / 2);
    imgIcon.x = anchorX + left;
    imgIcon.y = middle + top;
    this.shift(left, top);
  }

  /** Moves the plot one way, and all on it but the building the other way. */
  private shift(x: number, y: number): void {
    for (const part of this.children as readonly Sprite[]) {
      if (part === this.imgIcon) continue;
      part.x += x;
      part.y += y;
    }
    this.x -= x;
    this.y -= y;
    this.moveX += x;
    this.moveY += y;
  }
}

const placeOf = (body: number) => buildPosMap[buildImgMap[body]] ?? buildPosMap[buildImgMap[102]];

registerNode('fief/FiefItem', FiefItem);

declare global {
  interface SceneClasses {
    'fief/FiefItem': FiefItem;
  }
}
