import { Global } from '../core';
import { view } from '../engine';
import { Panel } from './Panel';

/** Takes every press while a short animation must not be interrupted. Nobody sees it. */
export class StageMaskPanel extends Panel {
  static readonly instance = new StageMaskPanel();
  uiClass = view('commonpanel/StageMaskPanel');

  override onFirst(): void {
    // Without an entrance, during which the second tap of two would come through.
    this.setDialog(false, 0, 0);
    this.setParent(Global.dialogLayer);
  }
}
