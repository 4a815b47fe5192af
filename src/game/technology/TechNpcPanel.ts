/*
 * Shows the speed cards and the time that `TechData` holds, reading the time anew each second
 * while the panel is up. Collecting goes through `TechPanel`, after which this dialog closes.
 */
import { Utils } from '../../core';
import { Event, view } from '../../engine';
import { Msg } from '../../net';
import { Panel, PanelDefine, PanelManager } from '../../ui';
import { features } from '../features';
import { TechData } from './TechData';

/** The scholar, who prepares speed cards while nothing is researched. */
export class TechNpcPanel extends Panel {
  static readonly instance = new TechNpcPanel();
  uiClass = view('tech/TechNpcPanel');

  override onFirst(): void {
    this.setDialog();
    const { btnGet, btnCard } = this.ui;
    btnGet.on(Event.CLICK, this, () => {
      // Asked through the tree's panel, as this one is closed in the same tap.
      features.TechPanel?.request(() => Msg.CG_BUSINESS_TECH_GET_LOWER_ITEM());
      this.close();
    });
    btnCard.on(Event.CLICK, this, () => PanelManager.open(PanelDefine.PANEL_ID_3073));
  }

  override onShow(): void {
    const { imgSpeedCard, txtCardCnt } = this.ui;
    Utils.setItemIcon(imgSpeedCard, TechData.lowerNum.icon);
    txtCardCnt.text = TechData.lowerNum.cnt;
    this.showTime();
    this.whileShown(1000, this.showTime);
  }

  private showTime(): void {
    // The clock moves in tenths of a second; rounding up shows 59.3 as 60.
    this.ui.txtTime.text = Utils.toClockHMS1(Math.ceil(TechData.lowerTime));
  }
}
