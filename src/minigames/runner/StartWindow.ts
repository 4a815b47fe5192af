/*
 * Shows the chapters with a lock on those beyond ProjectManager.curChapterUnlock, and passes the
 * chosen one, or the first after a long wait, to the run.
 */
import { type Button, Event, registerComponent, type Sprite } from '../../engine';
import { played } from '../played';
import { ProjectManager, RUN, START } from './ProjectManager';
import { START_WAIT } from './values';
import { WindowBase } from './WindowBase';

/** Offers the chapters. Each opens once the one before it is won. */
export class StartWindow extends WindowBase {
  buttons: Button[] = [];
  locks: Sprite[] = [];
  private waited = 0;

  override OnCreate(): void {
    for (const [chapter, button] of this.buttons.entries()) button.on(Event.CLICK, this, this.choose, [chapter]);
  }

  override OnShow(): void {
    this.waited = 0;
    for (const [chapter, lock] of this.locks.entries()) lock.visible = chapter > ProjectManager.curChapterUnlock;
  }

  override onUpdate(): void {
    // Counts only time that was played, so a phone that slept does not start a chapter on waking.
    this.waited += played();
    if (this.waited > START_WAIT) this.choose(0);
  }

  private choose(chapter: number): void {
    // A locked button still sends its click, so the refusal is here. Chapter 0 passes in any case,
    // as the last open chapter is never below 0.
    if (chapter > ProjectManager.curChapterUnlock) return;
    ProjectManager.CloseWindow(START);
    ProjectManager.OpenWindow(RUN, chapter);
  }
}

registerComponent('StartWindow', StartWindow);

declare global {
  interface SceneComponents {
    StartWindow: StartWindow;
  }
}
