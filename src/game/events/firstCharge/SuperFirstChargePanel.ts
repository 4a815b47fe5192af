import { type Handlers, handle } from '../../../net';
import { type Panel, PanelDefine, PanelManager } from '../../../ui';
import { EventDialog } from '../EventContainer';
import { FirstChargePage } from './FirstChargePage';

type Told = Parameters<Handlers['AbsActHandler']['GC_FIRST_CHARGE_GIFT_QUERY']>;

const { PANEL_ID_50 } = PanelDefine;
const page = FirstChargePage.instance;

/** The offers for the first purchases of a player. Opens at the last one, which is the most expensive. */
export class SuperFirstChargePanel extends EventDialog {
  static readonly instance = new SuperFirstChargePanel();
  protected override entrance = 1;
  protected override needsEvents = true;

  /** The event of the chosen offer. */
  get abs_id(): number {
    return page.actID;
  }

  /** Whether the player has bought it. */
  get isBuy(): boolean {
    return page.isBought;
  }

  show(): void {
    this.begin(PANEL_ID_50, () => false);
  }

  GC_FIRST_CHARGE_GIFT_QUERY(...[list, value, actID, model, desc, open, buyItem, buyReward]: Told): void {
    // The player may have opened another tab since.
    if (actID === page.actID) page.tell({ list, value, actID, model, desc, open, buyItem, buyReward });
  }

  protected override get first(): number {
    return this.list.length - 1;
  }

  protected override pageOf(): Panel {
    return page;
  }
}

handle('AbsActHandler', {
  GC_FIRST_CHARGE_GIFT_QUERY: (...told) => SuperFirstChargePanel.instance.GC_FIRST_CHARGE_GIFT_QUERY(...told),
});

PanelManager.register([PANEL_ID_50], SuperFirstChargePanel.instance, () => SuperFirstChargePanel.instance.show());
