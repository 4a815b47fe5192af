import { Action, type Magic, MySoundManager, Utils } from '../../core';
import { Event, pointer, registerNode, Tween, view } from '../../engine';
import type { HeroSimple, ItemData } from '../../net';
import { ClaimState } from '../ClaimState';
import { RewardPanel } from '../dialogs/RewardPanel';
import { Widget } from './Widget';

const GLOW = 10420;
const SWING = 12;

export interface BoxOfRewards {
  state: number;
  items: readonly (ItemData | HeroSimple)[];
  /** What is written below. */
  need?: number | string;
  /** In place of the usual box. */
  picture?: string;
  /** A tap also tells what was in it when it has been emptied. */
  tells?: boolean;
}

/** A box with rewards. It swings and glows while it can be opened; before that a tap tells what is in it. */
export class RewardBox extends view('component/RewardBox', Widget) {
  private content: BoxOfRewards = { state: ClaimState.OPEN, items: [] };
  private take = () => {};
  private glow: Magic | null = null;

  constructor() {
    super();
    this.on(Event.CLICK, this, this.onTap);
  }

  show(content: BoxOfRewards, take: () => void): void {
    this.content = content;
    this.take = take;
    this.imgBox.skin = content.picture ?? `res/image/com/seventarget/img_chest0${content.state}.png`;
    this.red.visible = this.isReady;
    this.txtNeed.text = content.need ?? '';
    // Whoever taps twice to open it asks for nothing more.
    if (content.state === ClaimState.TAKEN) pointer.spendDoubleTap(this);
    this.move();
  }

  protected override onStaged(): void {
    this.move();
  }

  protected override onUnstaged(): void {
    this.move();
  }

  private get isReady(): boolean {
    return this.content.state === ClaimState.READY;
  }

  private move(): void {
    const moves = this.isReady && this.onStage;
    if (moves === (this.glow !== null)) return;
    if (moves) {
      this.glow = Utils.playMagic(this.boxGlow, 0, 0, GLOW, Action.DEFAULT, true, 0.55);
      this.swing(SWING);
    } else {
      this.glow?.dispose();
      this.glow = null;
      Tween.clearAll(this.imgBox);
      this.imgBox.rotation = 0;
    }
  }

  private swing(angle: number): void {
    Tween.to(this.imgBox, { rotation: angle }, 300, null, () => this.swing(-angle));
  }

  private onTap(): void {
    const { state, items, tells } = this.content;
    if (state === ClaimState.TAKEN && !tells) return;
    MySoundManager.playOnClickSound();
    if (this.isReady) this.take();
    else RewardPanel.instance.show(items);
  }
}

registerNode('component/RewardBox', RewardBox);

declare global {
  interface SceneClasses {
    'component/RewardBox': RewardBox;
  }
}
