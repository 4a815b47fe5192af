import { Global } from '../core';
import { timer, view } from '../engine';
import { Panel } from './Panel';

/** Longer than any such animation. One that has broken off must not keep the player from the game. */
const LONGEST = 10000;

/** Takes every press while a short animation must not be interrupted. Nobody sees it. */
export class StageMaskPanel extends Panel {
  static readonly instance = new StageMaskPanel();
  uiClass = view('commonpanel/StageMaskPanel');

  override onFirst(): void {
    // Without an entrance, during which the second tap of two would come through.
    this.setDialog(false, 0, 0);
    this.setParent(Global.dialogLayer);
  }

  override onShow(): void {
    timer.once(LONGEST, this, this.close);
  }

  override onHide(): void {
    timer.clear(this, this.close);
  }
}
