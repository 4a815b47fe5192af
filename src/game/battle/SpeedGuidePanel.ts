/*
 * Shows a prompt to tap and speeds the battle up for a short while after each tap. A tap sets a
 * countdown that update lowers every frame; when it runs out, the drum stops and the speed-up is
 * taken back. IDLE marks that no countdown is running.
 */
import { Action, Global, type Magic, Utils } from '../../core';
import { Event, timer, view } from '../../engine';
import { Panel } from '../../ui';
import { BattleRt } from './BattleRt';

/**
 * Three taps speed the battle up; the fourth closes the panel.
 */
const TAPS = 3;
const IDLE = -1;
/**
 * With 0.016 taken off per frame, 0.5 lasts 32 frames. The countdown ends just below zero, at
 * -0.012, and so cannot be mistaken for IDLE.
 */
const BURST = 0.5;
const STEP = 0.016;

/** Asks the player to tap quickly: the battle runs faster as long as he does. */
export class SpeedGuidePanel extends Panel {
  static readonly instance = new SpeedGuidePanel();
  uiClass = view('battle/BattleSpeedGuide');

  touchCnt = 0;
  private _addSpeedTime = IDLE;
  private guAnim: Magic | null = null;

  constructor() {
    super();
    this.setParent(Global.uiLayer);
  }

  show(): void {
    this.openAnew();
  }

  override onFirst(): void {
    this.ui.boxContent.on(Event.CLICK, this, this.onTap);
  }

  override onShow(): void {
    this.touchCnt = 0;
    this._addSpeedTime = IDLE;
    this.ui.txtSpeak.text = '快速点击屏幕';
    this.ui.npcAnim.play(Action.STAND);
    timer.frame(this, this.update);
  }

  override onHide(): void {
    timer.clear(this, this.update);
    this.stopDrum();
  }

  private onTap(): void {
    if (this.touchCnt >= TAPS) {
      this._addSpeedTime = IDLE;
      BattleRt.instance.clickAddSpeed(0);
      this.close();
      return;
    }
    this.touchCnt++;
    // Only the first tap of a burst starts the drum. Further taps just set the countdown back to
    // its full length.
    if (this._addSpeedTime === IDLE) {
      this.guAnim ??= Utils.playMagic(this.ui.boxGu, 0, 0, 'qiaogu', 'animation1', true);
      BattleRt.instance.clickAddSpeed();
    }
    this._addSpeedTime = BURST;
    BattleRt.instance.clickAddSpeed(4, false);
  }

  private update(): void {
    if (this._addSpeedTime === IDLE) return;
    if (this._addSpeedTime > 0) {
      this._addSpeedTime -= STEP;
      return;
    }
    // Reached one frame after the countdown has dropped to zero or below.
    this._addSpeedTime = IDLE;
    this.stopDrum();
    BattleRt.instance.clickAddSpeed(0);
  }

  private stopDrum(): void {
    this.guAnim?.dispose();
    this.guAnim = null;
  }
}
