/*
 * Shows the title scene in one of two looks, with the coins read anew at each showing. It keeps no
 * state, and its one button only closes it.
 */
import { Event, view } from '../../engine';
import { PTYXPanel } from './PTYXPanel';
import { coins } from './progress';

/** The title. */
export class PTYXMainPanel extends PTYXPanel {
  static readonly instance = new PTYXMainPanel();

  uiClass = view('MiniGame/ptyx/IdxScene');
  protected readonly secondLook = view('MiniGame/ptyx2/IdxScene');

  override onFirst(): void {
    super.onFirst();
    // Back to the levels, which it was opened from.
    this.ui.btnStart.on(Event.CLICK, this, this.close);
  }

  override onShow(): void {
    super.onShow();
    this.ui.txtCoins.text = `${coins.value}`;
  }
}
