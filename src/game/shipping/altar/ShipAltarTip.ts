/*
 * Shows one text in a dialog: show stores it and opens the panel anew, and onShow writes it as
 * HTML.
 */
import { view } from '../../../engine';
import { Panel } from '../../../ui';

/** What a favour does. */
export class ShipAltarTip extends Panel {
  static readonly instance = new ShipAltarTip();
  uiClass = view('ship/ShipAltarTip');

  str = '';

  show(str: string): void {
    this.str = str;
    this.openAnew();
  }

  override onFirst(): void {
    this.setDialog();
  }

  override onShow(): void {
    this.ui.txtDesc.innerHTML = this.str;
  }
}
