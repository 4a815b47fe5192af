/*
 * Opens a plain dialog with a picture and a line of text; no button of its own is wired.
 */
import { view } from '../../../engine';
import { Panel } from '../../../ui';

/** Packs for the expedition. */
export class ExpeditionGiftPanel extends Panel {
  static readonly instance = new ExpeditionGiftPanel();
  uiClass = view('expedition/ExpeditionGiftPanel');

  show(): void {
    this.open();
  }

  override onFirst(): void {
    this.setDialog();
  }
}
