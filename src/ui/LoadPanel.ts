import { Global } from '../core';
import { Picture, Sprite, timer } from '../engine';

/** What takes longer may never come: the player goes on without it. */
const LONGEST = 20000;

/** Covers everything but the dialogs while a screen is loaded for the first time. */
export class LoadPanel extends Sprite {
  static readonly instance = new LoadPanel();

  private _init = false;
  private readonly bg = new Picture();
  private readonly imgLoading = new Picture();

  open(): void {
    if (this.onStage) return;
    if (!this._init) this.init();
    Global.topuiLayer.addChild(this);
    timer.frame(this, this.turn);
    timer.once(LONGEST, this, this.close);
    this.onResize();
  }

  close(): void {
    this.removeSelf();
    timer.clear(this, this.turn);
    timer.clear(this, this.close);
  }

  onResize(): void {
    this.bg.y = (Global.SIGHT_HEIGHT - Global.STAGE_MAX_HEIGHT) / 2;
    this.imgLoading.x = Global.STAGE_WIGTH / 2;
    this.imgLoading.y = Global.SIGHT_HEIGHT / 2;
  }

  private init(): void {
    this._init = true;
    // Its size is written, as it must stop every press before the picture has come.
    this.width = this.bg.width = Global.STAGE_MAX_WIGTH;
    this.height = this.bg.height = Global.STAGE_MAX_HEIGHT;
    this.bg.mouseEnabled = true;
    this.bg.skin = 'res/image/com/loading/load.jpg';
    this.imgLoading.skin = 'res/image/com/common/image_diandiandian.png';
    this.imgLoading.anchorX = this.imgLoading.anchorY = 0.5;
    this.addChild(this.bg);
    this.addChild(this.imgLoading);
  }

  private turn(): void {
    this.imgLoading.rotation += 6;
  }
}
