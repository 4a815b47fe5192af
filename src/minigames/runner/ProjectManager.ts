import { Component, pointer, registerComponent } from '../../engine';
import { CHAPTERS } from './values';
import type { WindowBase } from './WindowBase';

/** The windows by their places. `RUN` is given its chapter, `RESULT` whether it is a victory. */
export const START = 0;
export const RUN = 1;
export const RESULT = 2;

/** Whenever the game comes onto the stage, it begins with the chapters, and only the first is open. */
export class ProjectManager extends Component {
  private static shown: WindowBase[] = [];
  /** The last chapter that is open. They count from 0. */
  static curChapterUnlock = 0;

  start: WindowBase | null = null;
  fight: WindowBase | null = null;
  result: WindowBase | null = null;

  override onEnable(): void {
    ProjectManager.shown = [this.start!, this.fight!, this.result!];
    ProjectManager.curChapterUnlock = 0;
    for (const window of ProjectManager.shown) window.OnCreate();
    ProjectManager.OpenWindow(START);
    ProjectManager.CloseWindow(RUN);
    ProjectManager.CloseWindow(RESULT);
  }

  static OpenWindow(index: number, ...values: unknown[]): void {
    const window = ProjectManager.shown[index];
    window.owner.visible = window.owner.active = true;
    // The second half of a double tap would choose a chapter.
    pointer.spendDoubleTap();
    window.OnShow(values);
  }

  static CloseWindow(index: number): void {
    const window = ProjectManager.shown[index];
    window.owner.visible = window.owner.active = false;
    window.OnClose();
  }

  static UnlockNextChapter(chapter: number): void {
    if (chapter < CHAPTERS) ProjectManager.curChapterUnlock = Math.max(ProjectManager.curChapterUnlock, chapter);
  }
}

registerComponent('ProjectManager', ProjectManager);

declare global {
  interface SceneComponents {
    ProjectManager: ProjectManager;
  }
}
