/*
 * Shows the town with the boss: its rewards, its limit, the life that is left as a bar, and a
 * button to attack or to claim. onFirst() ties the buttons to handlers inherited from TownDialog,
 * whose setData() stores the latest details and then calls showTown() to draw them.
 */
import { Event, view } from '../../../engine';
import { features } from '../../features';
import { TownState } from '../buildTypes';
import { TownDialog } from './TownDialog';

const BAR = 421;

/** The last town, whose lord falls only to many attacks. */
export class BossTownPanel extends TownDialog {
  static readonly instance = new BossTownPanel();
  uiClass = view('worldwar/BossTownPanel');
  override res = ['worldwar', 'cn/worldwar'];

  override onFirst(): void {
    this.setDialog();
    const { ui } = this;
    this.prepareRow(ui.lineReward, ui.boxReward.width / 2);
    ui.btnFight.on(Event.CLICK, this, this.attack);
    ui.btnGet.on(Event.CLICK, this, this.claim);
  }

  protected override showTown(): void {
    const { ui, data } = this;
    ui.txtTitle.text = data.name;
    ui.lineReward.setDatas(data.ownerRewards);
    ui.txtLimit.text = data.limitDesc;
    ui.txtLimit.visible = data.limitDesc !== '';
    this.showProgress(ui.imgBar, ui.txtBar, BAR, true);
    ui.btnFight.visible = data.state === TownState.OPEN;
    this.showClaim(ui.btnGet, data.state === TownState.READY || data.state === TownState.TAKEN);
    // In a state such as CLOSED neither button shows, so the box around them goes too.
    ui.boxActs.visible = ui.btnFight.visible || ui.btnGet.visible;
  }
}

declare global {
  interface Features {
    BossTownPanel: BossTownPanel;
  }
}

features.BossTownPanel = BossTownPanel.instance;
