import { type Button, clock, Event, registerComponent, type Sprite } from '../../engine';
import type { FightWindow } from './FightWindow';
import { START_WAIT } from './values';
import { WindowBase } from './WindowBase';

/** Offers the chapters. Each opens once the one before it is won. */
export class StartWindow extends WindowBase {
  fight: FightWindow | null = null;
  buttons: Button[] = [];
  locks: Sprite[] = [];
  /** Chapters count from 0. */
  private curChapterUnlock = 0;
  private waited = 0;

  override onAwake(): void {
    for (const [chapter, button] of this.buttons.entries()) button.on(Event.CLICK, this, this.choose, [chapter]);
  }

  open(): void {
    this.appear();
    this.waited = 0;
    for (const [chapter, lock] of this.locks.entries()) lock.visible = chapter > this.curChapterUnlock;
  }

  override onUpdate(): void {
    this.waited += clock.delta;
    if (this.waited > START_WAIT) this.choose(0);
  }

  unlock(chapter: number): void {
    this.curChapterUnlock = Math.max(this.curChapterUnlock, chapter);
  }

  private choose(chapter: number): void {
    if (chapter > this.curChapterUnlock) return;
    this.close();
    this.fight!.open(chapter);
  }
}

registerComponent('StartWindow', StartWindow);

declare global {
  interface SceneComponents {
    StartWindow: StartWindow;
  }
}
