/*
 * Runs the bar below a battle, where the player changes the pace, opens the rules, gives up or
 * skips to the end. Each change of pace goes through setSpeed, which updates label, BattleManager
 * and, where needed, the server. Leaving and skipping both pause the battle before they end it,
 * and what the player may not use yet is shown with a lock.
 */
import { Global, Hero, LangManager, type Magic, Utils } from '../../core';
import { Event, type Picture, view } from '../../engine';
import { Msg } from '../../net';
import { Alert, CenterBroadcast, Panel } from '../../ui';
import { BattleManager } from './BattleManager';
import { BattleRestrainDialog } from './formation/BattleRestrainDialog';
import { BattleEndPanel } from './result/BattleEndPanel';

const FASTEST = 4;
const LEAVE = 10;
const SKIP = 20;
const FOURFOLD = 40;

/** Below a battle: its pace, and the ways out of it. */
export class BattleRt extends Panel {
  static readonly instance = new BattleRt();
  /** The head of the player's pet, -1 without one. */
  static petHead = -1;
  uiClass = view('battle/BattleRt');
  override res = ['battle'];
  override name = 'BattleRt';
  override showLoading = false;

  /**
   * The pace now in force. It outlives a closed panel, because there is one instance.
   */
  private _v = 1;
  /** What the player has chosen last: a short boost leads back to it. */
  private _lastv = 1;
  private zhanGuAnim: Magic | null = null;

  override onFirst(): void {
    const { btnExit, btnSpeed, btnRule, btnBack, txt1 } = this.ui;
    if (Global.isVey()) txt1.text = '能量满后神仙将释放绝技';
    btnExit.on(Event.CLICK, this, this.onExit);
    btnSpeed.on(Event.CLICK, this, this.onChangeSpeed);
    btnRule.on(Event.CLICK, this, this.onRule);
    btnBack.on(Event.CLICK, this, this.onBack);
  }

  override onShow(): void {
    const { jindu, lock, headIcon, boxSkill } = this.ui;
    jindu.width = 0;
    // Applied anew at each opening, since BattleManager.dispose puts the pace back to 1. It is not
    // reported, as the player has changed nothing.
    this.setSpeed(this._v, false);
    this.showSkip();
    showLock(this.ui.imgBack, this.ui.lockBack, this.mayLeave);
    const hasPet = BattleRt.petHead !== -1;
    lock.visible = !hasPet;
    headIcon.visible = boxSkill.visible = hasPet;
    if (hasPet) Utils.loadImage(headIcon, `res/image/com/head/${BattleRt.petHead}.png`);
  }

  override onHide(): void {
    this.hideZhanGuAnim();
  }

  override onResize(): void {
    // Before the first opening there is no ui to place.
    if (!this.initFlag) return;
    this.ui.x = 0;
    this.ui.y = Global.SIGHT_HEIGHT - this.ui.height;
  }

  setSpeed(speed: number, isReport = true): void {
    // Who has never chosen one may come with 0, at which nothing would ever end.
    const value = speed === 3 ? FASTEST : Math.max(speed, 1);
    if (this.initFlag) this.ui.txtSpeed.text = `x${value}`;
    BattleManager.speed = value;
    // A corrected value is reported even when the caller asked for silence.
    if (isReport || value !== speed) Msg.CG_COMBAT_SPEED(value);
    this._v = value;
  }

  onChangeSpeed(): void {
    this._lastv = this.next();
    this.setSpeed(this._lastv);
  }

  /**
   * Goes 1, 2, 4 and back to 1. Without the level or the first purchase, 2 leads to 1 with a
   * message.
   */
  private next(): number {
    if (this._v !== 2) return this._v === 1 ? 2 : 1;
    if (Hero.roleBase.lv >= FOURFOLD || Hero.firstCharge) return FASTEST;
    say(Global.isTest === 1 ? '四倍速需要等级≥40级开启' : '四倍速需要购买6元档首充或等级≥40级开启');
    return 1;
  }

  /** For a short while; 0 ends it. */
  clickAddSpeed(speed = FASTEST, hasDrum = true): void {
    if (speed === 0) {
      this.setSpeed(this._lastv);
      this.hideZhanGuAnim();
      return;
    }
    if (hasDrum) this.showZhanGuAnim();
    // _lastv stays untouched, so a later call with 0 finds the player's own choice.
    this.setSpeed(speed);
  }

  private get mayLeave(): boolean {
    return Hero.roleBase.lv >= LEAVE;
  }

  onBack(): void {
    if (!this.mayLeave) {
      say('10级开启');
      return;
    }
    // Paused before the question appears; any answer but the confirmation lets the battle go on.
    BattleManager.paused();
    Alert.show(LangManager.getLang('是否退出战斗,默认战斗失败'), answer => {
      if (answer === Alert.CONFIRM) BattleManager.endBattle(false);
      else BattleManager.resume();
    });
  }

  private get maySkip(): boolean {
    return Hero.roleBase.lv >= SKIP || Hero.monthCard || BattleEndPanel.instance.isVideo === 1;
  }

  /** Again when the result has come: only that tells whether this is a replay. */
  showSkip(): void {
    if (this.initFlag) showLock(this.ui.imgSkip, this.ui.lockSkip, this.maySkip);
  }

  onExit(): void {
    if (!this.maySkip) {
      say(Global.isTest === 1 ? '等级≥20级' : '开通月卡或等级≥20级');
      return;
    }
    BattleManager.paused();
    BattleManager.endBattle(true);
  }

  onRule(): void {
    BattleRestrainDialog.instance.open();
  }

  showZhanGuAnim(): void {
    // `??=` keeps a running drum instead of starting a second one; hideZhanGuAnim sets null so
    // that the next call can start it again.
    if (this.initFlag) this.zhanGuAnim ??= Utils.playMagic(this.ui.boxZhangu, 0, 0, 'qiaogu', 'animation1', true);
  }

  hideZhanGuAnim(): void {
    this.zhanGuAnim?.dispose();
    this.zhanGuAnim = null;
  }

  /** The pet has a bar of its own. */
  showSpMiddleProgress(_energy: number): void {}
  moshouPlaySkill(): void {}
}

function showLock(sign: Picture, lock: Picture, isOpen: boolean): void {
  sign.alpha = isOpen ? 1 : 0.4;
  lock.visible = !isOpen;
}

const say = (text: string) => CenterBroadcast.show(LangManager.getLang(text));
