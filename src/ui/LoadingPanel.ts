import { features, Global, MassLoader } from '../core';
import { clock, Label, loader, Picture, Sprite, stage, Tween, timer } from '../engine';
import { PlatformManager } from '../platform';
import { LoadingDots } from './LoadingDots';

/** Frames without anything to load after which all is there: what has come may ask for more. */
const QUIET = 4;
const LONGEST_WAIT = 8000;
/** Files that a city takes, more or less. */
const USUAL = 120;

/** Covers everything while the game, the city or a battle is loaded. */
export class LoadingPanel extends Sprite {
  private static _instance: LoadingPanel | undefined;

  /** While this is off the progress stands still. */
  isShowProgText = true;
  private bgUrl = '';
  private quiet = 0;
  private waitsUntil = 0;
  /** What waits until the player sees what lies below. */
  private next: (() => void) | null = null;
  /** Of the progress and of the loader, when the wait began. */
  private begun = { progress: 0, ended: 0 };
  private _progValue = 0;
  private readonly bg2 = new Picture();
  /** For the picture of one caller; gone when it has served. */
  private bg: Picture | null = new Picture();
  private readonly imgLogo = new Picture();
  private readonly di = new Picture();
  private readonly bar = new Picture();
  private readonly dots = new LoadingDots();
  private readonly txt = new Label();
  private readonly txtProgress = new Label();

  static get instance(): LoadingPanel {
    LoadingPanel._instance ??= new LoadingPanel();
    return LoadingPanel._instance;
  }

  private constructor() {
    super();
    this.name = 'LoadingPanel';
    const host = Global.GLOBAL_RESOURCE_HOST;
    this.di.skin = `${host}assets/image/LOADING_jingdutiao2.png`;
    this.bar.skin = `${host}assets/image/LOADING_jingdutiao2bar.png`;
    // All of it is border: a narrower bar is cut off, not squeezed.
    this.bar.sizeGrid = '0,0,0,720';
    this.di.width = 720;
    const outline = { stroke: 3, strokeColor: '#24150e' };
    Object.assign(this.txt, { x: 11, width: 590, overflow: 'shrink', fontSize: 20, color: '#fffefe', ...outline });
    Object.assign(this.txtProgress, {
      x: 607,
      width: 100,
      fontSize: 24,
      color: '#ffffff',
      align: 'right',
      skewX: -7,
      ...outline,
    });
    for (const ground of [this.bg2, this.bg!]) {
      ground.width = Global.STAGE_MAX_WIGTH;
      ground.height = Global.STAGE_MAX_HEIGHT;
      ground.mouseEnabled = true;
    }
    for (const part of [this.bg2, this.bg!, this.imgLogo, this.dots, this.di, this.bar, this.txt, this.txtProgress])
      this.addChild(part);
    this.width = Global.STAGE_MAX_WIGTH;
    this.height = Global.STAGE_MAX_HEIGHT;
  }

  /** Without a picture of the caller's, shows the host's. `showYunying`: with the publisher's logo. */
  open(str = '', bgUrl = '', isShowProgress = true, showYunying = false): void {
    this.stay();
    this.bgUrl = bgUrl;
    this._progValue = 0;
    if (this.bg) {
      this.bg.skin = bgUrl;
      this.bg.visible = bgUrl !== '';
    }
    if (!this.bg?.visible) this.bg2.skin = PlatformManager.getLoadingPathHead();
    const logo = showYunying ? PlatformManager.getLoadingLogoPath() : undefined;
    this.imgLogo.visible = logo !== undefined;
    if (logo) {
      this.imgLogo.x = logo.x;
      this.imgLogo.y = logo.y;
      this.imgLogo.skin = logo.path;
    }
    this.tip = str;
    this.onResize();
    stage.addChild(this);
    for (const part of [this.di, this.bar, this.txt, this.txtProgress]) part.visible = isShowProgress;
    this.dots.running = !isShowProgress;
    this.bar.width = 0;
    this.isShowProgText = isShowProgress;
    this.progValue = 0;
  }

  /** Lets the player see what lies below when its pictures are there, and not piece by piece. Then comes `next`. */
  closeWhenLoaded(next: () => void): void {
    if (!this.inStage()) {
      next();
      return;
    }
    this.next = next;
    this.quiet = 0;
    this.waitsUntil = clock.now + LONGEST_WAIT;
    this.begun = { progress: this._progValue, ended: loader.ended };
    timer.frame(this, this.fadeWhenLoaded);
  }

  private fadeWhenLoaded(): void {
    const { progress, ended } = this.begun;
    this.progValue = progress + (1 - progress) * Math.min((loader.ended - ended) / USUAL, 1);
    this.quiet = loader.busy ? 0 : this.quiet + 1;
    if (this.quiet < QUIET && clock.now < this.waitsUntil) return;
    timer.clear(this, this.fadeWhenLoaded);
    Tween.to(this, { alpha: 0 }, 250, null, () => this.close());
  }

  private stay(): void {
    timer.clear(this, this.fadeWhenLoaded);
    Tween.clearAll(this);
    this.alpha = 1;
  }

  close(): void {
    this.stay();
    if (this.bgUrl && this.bg) {
      this.bg.destroy();
      this.bg = null;
      MassLoader.clearTextureRes(this.bgUrl);
    }
    this.bgUrl = '';
    this.removeSelf();
    this.dots.running = false;
    this.isShowProgText = false;
    const { next } = this;
    this.next = null;
    next?.();
  }

  inStage(): boolean {
    return this.parent !== null;
  }

  set tip(value: string) {
    this.txt.text = value;
  }

  /** From 0 to 1. */
  get progValue(): number {
    return this._progValue;
  }

  set progValue(value: number) {
    if (!this.isShowProgText) return;
    if (value !== 0) this.di.visible = this.bar.visible = true;
    this._progValue = value;
    this.bar.width = value * 720;
    this.txtProgress.text = `${Math.floor(value * 100)}%`;
  }

  getBgRes(): Picture | null {
    return this.bg;
  }

  getAdRes(): Picture {
    return this.bar;
  }

  onResize(): void {
    const height = Global.SIGHT_HEIGHT;
    this.bg2.y = (height - Global.STAGE_MAX_HEIGHT) / 2;
    if (this.bg) this.bg.y = this.bg2.y;
    this.dots.x = Global.STAGE_WIGTH / 2;
    this.dots.y = height - 90;
    this.di.y = this.bar.y = height - 11;
    this.txt.y = height - 39;
    this.txtProgress.y = height - 43;
  }
}

declare global {
  interface Features {
    /** The text line of the loading screen. */
    showTip(text: string): void;
  }
}

features.showTip = text => {
  LoadingPanel.instance.tip = text;
};
