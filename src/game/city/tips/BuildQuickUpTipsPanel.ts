import { view } from '../../../engine';
import { Panel } from '../../../ui';

/** Explains how many levels are raised in one go. */
export class BuildQuickUpTipsPanel extends Panel {
  static readonly instance = new BuildQuickUpTipsPanel();
  uiClass = view('build/BuildQuickUpTipsPanel');

  override onFirst(): void {
    this.setDialog(true, 0);
  }
}
