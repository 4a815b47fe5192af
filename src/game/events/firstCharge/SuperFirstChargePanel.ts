import { type Panel, PanelDefine, PanelManager } from '../../../ui';
import { EventDialog } from '../EventContainer';
import { FirstChargePage } from './FirstChargePage';

const { PANEL_ID_50 } = PanelDefine;

/** The offers for the first purchases of a player. Opens at the last one, which is the most expensive. */
export class SuperFirstChargePanel extends EventDialog {
  static readonly instance = new SuperFirstChargePanel();
  protected override entrance = 1;
  protected override needsEvents = true;

  show(): void {
    this.begin(PANEL_ID_50, () => false);
  }

  protected override get first(): number {
    return this.list.length - 1;
  }

  protected override pageOf(): Panel {
    return FirstChargePage.instance;
  }
}

PanelManager.register([PANEL_ID_50], SuperFirstChargePanel.instance, () => SuperFirstChargePanel.instance.show());
