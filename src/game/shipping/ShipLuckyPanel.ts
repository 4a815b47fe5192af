/*
 * Shows a percentage in a dialog. The number is stored before the panel opens, because onShow
 * reads it there: 15 becomes "15%".
 */
import { view } from '../../engine';
import { Panel } from '../../ui';

/** The luck of the day. */
export class ShipLuckyPanel extends Panel {
  static readonly instance = new ShipLuckyPanel();
  uiClass = view('ship/ShipLuckyPanel');

  lucky = 0;

  show(lucky: number): void {
    this.lucky = lucky;
    this.openAnew();
  }

  override onFirst(): void {
    this.setDialog();
  }

  override onShow(): void {
    this.ui.txtLucky.text = `${this.lucky}%`;
  }
}
