/*
 * Shows a dialog when the soldiers do not suffice for the next fight; its one button leads on to
 * the screen where more are recruited.
 */
import { Event, view } from '../../engine';
import { Panel } from '../../ui';
import { features } from '../features';
import { openScreen } from '../openScreen';

/** The player has too few soldiers. */
export class ZzArmyTipsPanel extends Panel {
  static readonly instance = new ZzArmyTipsPanel();
  uiClass = view('zhengzhan/ZzArmyTipsPanel');

  show(): void {
    this.open();
  }

  override onFirst(): void {
    this.setDialog();
    this.ui.btnAddArmy.on(Event.CLICK, this, () => openScreen(features.BuildConscriptionPanel));
  }
}
