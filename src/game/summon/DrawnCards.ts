import type { Magic } from '../../core';
import { type Timeline, timer, type View } from '../../engine';
import { Panel } from '../../ui';

const PAUSE = 200;
const REVEAL = 1200;

/** Shows what a draw has brought: cards that turn after a moment. */
export abstract class DrawnCards extends Panel {
  abstract override uiClass: new () => View & { aniShow: Timeline };
  override showLoading = false;
  /** Nothing can be chosen before all cards have been seen. */
  protected isPlayAni = false;
  protected aniList: Magic[] = [];

  protected reveal(): void {
    this.isPlayAni = true;
    this.ui.aniShow.stop(0);
    timer.once(PAUSE, this, this.turnCards);
    timer.once(REVEAL, this, this.endReveal);
  }

  override onHide(): void {
    this.clear();
  }

  protected clear(): void {
    timer.clear(this, this.turnCards);
    timer.clear(this, this.endReveal);
    this.isPlayAni = false;
    for (const effect of this.aniList) effect.dispose();
    this.aniList = [];
  }

  private turnCards(): void {
    this.ui.aniShow.play(0, false);
  }

  private endReveal(): void {
    this.isPlayAni = false;
  }
}
