import { Event, view } from '../../engine';
import { Panel, PanelDefine, PanelManager } from '../../ui';

/** The month card, with which the army fights by itself. */
export class ZZOneKeyPanel extends Panel {
  static readonly instance = new ZZOneKeyPanel();
  uiClass = view('zhengzhan/ZZOneKeyPanel');

  show(): void {
    this.open();
  }

  override onFirst(): void {
    this.setDialog();
    this.ui.btnCard.on(Event.CLICK, this, () => PanelManager.open(PanelDefine.PANEL_ID_3073));
  }
}
