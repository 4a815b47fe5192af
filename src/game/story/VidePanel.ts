import { Global, LangManager, MySoundManager } from '../../core';
import { clock, Event, Tween, timer, view } from '../../engine';
import { Panel } from '../../ui';

interface Shot {
  picture: string;
  words: string;
  ms: number;
}

const shot = (picture: string, words: string): Shot => ({ picture: `res/image/com/guide/${picture}.jpg`, words, ms: 3600 });

const films: Record<string, readonly Shot[]> = {
  1: [
    shot('film_fire', '夜半，敌军突至，火光照彻山村'),
    shot('film_fight', '乡勇力战至天明，终究寡不敌众'),
    shot('film_road', '你带着余下的乡亲离去，立誓重建家园'),
  ],
};
const FADE = 500;

/** A film of the story: pictures that draw near, with words below. */
export class VidePanel extends Panel {
  static readonly instance = new VidePanel();
  uiClass = view('video/VideoPanel');
  /** On a slow line a picture would come when its words have gone. */
  override res = Object.values(films).flatMap(shots => shots.map(({ picture }) => picture));

  private videoUrl = '';
  private complete: (() => void) | null = null;
  /** The music was silenced for the film. */
  private openMusic = false;
  private shots: Shot[] = [];
  private shownAt = 0;

  show(videoUrl: string, fn: (() => void) | null = null): void {
    this.videoUrl = videoUrl;
    this.complete = fn;
    this.openAnew();
  }

  override onFirst(): void {
    this.setCloseDialogOnSide(false);
    this.setBlackMask(1);
    this.setParent(Global.broadcastLayer);
    this.ui.zOrder = 2000;
    this.ui.on(Event.CLICK, this, this.goOn);
  }

  override onShow(): void {
    this.ui.btnSkip.visible = false;
    if (!MySoundManager.getStopMusic()) {
      MySoundManager.stopMusic(true);
      this.openMusic = true;
    }
    this.shots = [...(films[this.videoUrl] ?? [])];
    this.play();
  }

  /** Who has read the words need not wait for the next picture. */
  private goOn(): void {
    if (clock.now - this.shownAt < FADE) return;
    timer.clear(this, this.play);
    this.play();
  }

  private play(): void {
    const next = this.shots.shift();
    if (!next) {
      this.close();
      return;
    }
    this.shownAt = clock.now;
    const { box, imgShot, txtWords } = this.ui;
    imgShot.skin = next.picture;
    txtWords.text = LangManager.getLang(next.words);
    Tween.clearAll(box);
    Tween.clearAll(imgShot);
    box.alpha = 0;
    imgShot.scaleX = 1;
    imgShot.scaleY = 1;
    Tween.to(box, { alpha: 1 }, FADE);
    Tween.to(imgShot, { scaleX: 1.12, scaleY: 1.12 }, next.ms);
    timer.once(next.ms, this, this.play);
  }

  override onHide(): void {
    timer.clear(this, this.play);
    if (this.openMusic) MySoundManager.stopMusic(false);
    this.openMusic = false;
    this.end();
  }

  /** Without a film, because it could not be loaded, the story goes on as well. */
  override close(): void {
    super.close();
    this.end();
  }

  private end(): void {
    const { complete } = this;
    this.complete = null;
    complete?.();
  }
}
