/*
 * Shows whether a run was won, and leads on from there. `FightWindow` opens it over the run; a
 * button or the end of the countdown then goes through `leave`, which closes both windows before
 * it opens the next.
 */
import { LangManager } from '../../core';
import { type Button, Event, type Label, registerComponent, type Sprite } from '../../engine';
import { played } from '../played';
import type { FightWindow } from './FightWindow';
import { ProjectManager, RESULT, RUN, START } from './ProjectManager';
import { RESULT_TIME } from './values';
import { WindowBase } from './WindowBase';

/** How a run has ended. */
export class FightPopWindow extends WindowBase {
  fight: FightWindow | null = null;
  victory: Sprite | null = null;
  defeat: Sprite | null = null;
  txtTime: Label | null = null;
  btnRetry: Button | null = null;
  btnBack: Button | null = null;
  /** In ms, until it leads back by itself. */
  private left = 0;

  override OnCreate(): void {
    this.btnRetry!.on(Event.CLICK, this, this.retry);
    this.btnBack!.on(Event.CLICK, this, this.back);
  }

  override OnShow([isVictory]: [boolean]): void {
    this.victory!.visible = isVictory;
    this.defeat!.visible = !isVictory;
    this.left = RESULT_TIME * 1000;
    this.showTime();
  }

  override onUpdate(): void {
    this.left -= played();
    if (this.left > 0) this.showTime();
    else this.back();
  }

  private showTime(): void {
    // Rounded up, so that 1 ms left still reads as 1.
    this.txtTime!.text = LangManager.getLangArg('{1}s后进入主城', [Math.ceil(this.left / 1000)]);
  }

  private retry(): void {
    // The run's window is still open and keeps its chapter, so the same one starts again, even
    // after a victory.
    this.leave(RUN, this.fight!.chapter);
  }

  private back(): void {
    this.leave(START);
  }

  private leave(to: number, ...values: unknown[]): void {
    ProjectManager.CloseWindow(RESULT);
    // Closing the run also clears its road, through `OnClose` there.
    ProjectManager.CloseWindow(RUN);
    ProjectManager.OpenWindow(to, ...values);
  }
}

registerComponent('FightPopWindow', FightPopWindow);

declare global {
  interface SceneComponents {
    FightPopWindow: FightPopWindow;
  }
}
