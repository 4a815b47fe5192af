import { GameUnit, LangManager, type Magic, Utils } from '../../core';
import { Event, type Sprite, timer, view } from '../../engine';
import { features } from '../../game/features';
import { Panel, ScaleButton } from '../../ui';
import { RodaRozeVovuvir } from '../hub/RodaRozeVovuvir';
import { playSound } from '../playSound';

export const WON = 1;
export const LOST = 2;

const SECONDS = 10;
/** Between the countdown and what it is for. */
const GAP = 6;
/** In ms. Until then a tap was meant for the lanes. */
const DEAF = 600;

/** What came of a level. Whoever does nothing goes on as well. */
export class PlaneWarResultPanel extends Panel {
  static readonly instance = new PlaneWarResultPanel();
  uiClass = view('planeWar/PlaneWarResultPanel');
  override res = ['planeWar'];
  override essential = true;

  private _type = WON;
  private _countdown = SECONDS;
  private _effect: Magic | null = null;

  show(type: number): void {
    this._type = type;
    if (!this.inStage()) this.open();
  }

  override onFirst(): void {
    this.setDialog(false);
    this.ui.btnAgain.on(Event.CLICK, this, this.again);
    this.ui.btnGame.on(Event.CLICK, this, this.toMap);
  }

  override onShow(): void {
    const { effect, bgResult2 } = this.ui;
    const isWon = this._type === WON;
    playSound(isWon ? 'win' : 'lose');
    this._effect?.dispose();
    const title = isWon ? '10100' : '10101';
    this._effect = Utils.playMagic(effect, 360, 400, title, 'animation', false, 1, 1, false, GameUnit.TYPE_LANG);
    this._effect.autoDispose = false;
    Utils.loadImage(bgResult2, `res/image/com/planeWar/bgResult${this._type}_1.png`);
    this.hear(false);
    timer.once(DEAF, this, this.hear, [true]);
    this._countdown = SECONDS;
    this.showWay();
    this.whileShown(1000, this.tick);
  }

  override onHide(): void {
    this._effect?.dispose();
    this._effect = null;
  }

  private hear(isListening: boolean): void {
    this.ui.btnAgain.mouseEnabled = isListening;
    this.ui.btnGame.mouseEnabled = isListening;
  }

  /** After a while both buttons lead on to the city: then one is enough, and says so. */
  private showWay(): void {
    const { btnAgain, btnGame, labCountdown, labTips } = this.ui;
    const isWon = this._type === WON;
    const leadsOn = RodaRozeVovuvir.leadsOn();
    btnAgain.visible = !isWon && !leadsOn;
    btnGame.label = leadsOn ? '前往王城' : '选择关卡';
    btnGame.x = btnAgain.visible ? 72 : 247;
    btnGame.getComponent(ScaleButton)!.updateXY();
    labCountdown.text = LangManager.getLangArg('{1}秒', [this._countdown]);
    labTips.text = LangManager.getLang(btnAgain.visible ? '后重新开始本关' : '后进入三国战场');
    // Both read as one sentence, which is longer in some languages.
    const { parent } = labTips;
    labCountdown.x = ((parent as Sprite).width - labCountdown.width - GAP - labTips.width) / 2;
    labTips.x = labCountdown.x + labCountdown.width + GAP;
  }

  private readonly tick = (): void => {
    if (this._countdown > 0) {
      this._countdown--;
      this.showWay();
    } else if (this._type === WON) this.toMap();
    else this.again();
  };

  private again(): void {
    this.close();
    if (!RodaRozeVovuvir.enterFromXYX()) features.PlaneWarPanel?.againGame();
  }

  private toMap(): void {
    // That the player goes on to his city ends all screens of the game.
    if (RodaRozeVovuvir.enterFromXYX()) return;
    features.PlaneWarPanel?.close();
    features.PlaneWarMapPanel?.show();
    this.close();
  }
}
