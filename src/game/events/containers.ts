import type { YunYingFuncNet } from '../../net';
import { CenterBroadcast, PanelDefine, PanelManager } from '../../ui';
import { EventDialog, EventScreen } from './EventContainer';

const { PANEL_ID_42, PANEL_ID_43, PANEL_ID_44, PANEL_ID_45, PANEL_ID_293, PANEL_ID_3742, PANEL_ID_3760 } = PanelDefine;
const { PANEL_ID_264: SUMS, PANEL_ID_294: DAILY } = PanelDefine;

// The containers of the groups that don't use `AbsActiviytPanel`. `show` takes the number of the page to open; without one,
// the first page opens.

/** Welfare: daily gifts, packs and gift codes. */
export class WonderfulWelfarePanel extends EventScreen {
  static readonly instance = new WonderfulWelfarePanel();
  protected override opensFirst = true;
  protected override group: number = PANEL_ID_43;

  /** The event whose page is shown. */
  get abs_choice_id(): number {
    return this.list[this.curIndex]?.id ?? 0;
  }

  show(panelID = 0): void {
    this.showPage(panelID === PANEL_ID_3742 ? PANEL_ID_3742 : PANEL_ID_43, panelID);
  }
}

/** The events of a festival. */
export class FuliPanel extends EventScreen {
  static readonly instance = new FuliPanel();
  protected override needsEvents = true;

  show(group: number, panelID = 0): void {
    this.showPage(group, panelID);
  }

  override GC_YUNYING_GROUP_LIST(panelID: number, list: YunYingFuncNet[]): void {
    super.GC_YUNYING_GROUP_LIST(panelID, list);
    if (list.length === 0) CenterBroadcast.notYet();
  }

  protected override get header(): string | undefined {
    return this.nowPanelID === PANEL_ID_3760 ? 'huodong_shangbg3' : super.header;
  }
}

/** The targets of the month. */
export class MonthlyPanel extends EventScreen {
  static readonly instance = new MonthlyPanel();
  protected override opensFirst = true;
  protected override group: number = PANEL_ID_42;

  /** Takes the index of the tab, not the number of the page. */
  show(index = 0): void {
    this.begin(PANEL_ID_42, (_, i) => i === index);
  }
}

/** Rewards for buying ingots. */
export class ChargeMainPanel extends EventScreen {
  static readonly instance = new ChargeMainPanel();
  protected override opensFirst = true;
  protected override group: number = PANEL_ID_293;
  /** The page to open if none is named: the first time that for the top-ups of the day, later that for all top-ups. */
  private start: number = DAILY;

  show(panelID = this.start): void {
    this.showPage(PANEL_ID_293, panelID);
  }

  override onHide(manualClose: boolean): void {
    super.onHide(manualClose);
    this.start = SUMS;
  }
}

/** Privilege cards, which are sold for real money. */
export class TequanMainPanel extends EventDialog {
  static readonly instance = new TequanMainPanel();

  show(panelID = 0, group: number = PANEL_ID_45): void {
    this.showPage(group, panelID);
  }
}

/** Funds: the player pays once, and claims rewards for many days. */
export class FundMainPanel extends EventDialog {
  static readonly instance = new FundMainPanel();

  show(panelID = 0, group: number = PANEL_ID_44): void {
    this.showPage(group, panelID);
  }
}

// An icon on the main screen passes its own record, which does not name a page.
PanelManager.register([PANEL_ID_42], MonthlyPanel.instance, () => MonthlyPanel.instance.show());
PanelManager.register([PANEL_ID_43], WonderfulWelfarePanel.instance, () => WonderfulWelfarePanel.instance.show());
PanelManager.register([PANEL_ID_44], FundMainPanel.instance, () => FundMainPanel.instance.show());
PanelManager.register([PANEL_ID_45], TequanMainPanel.instance, () => TequanMainPanel.instance.show());
PanelManager.register([PANEL_ID_293], ChargeMainPanel.instance, () => ChargeMainPanel.instance.show());
PanelManager.register([PANEL_ID_3742], WonderfulWelfarePanel.instance, () => WonderfulWelfarePanel.instance.show(PANEL_ID_3742));
// A link to a page of this container passes the number of the page as the second argument.
PanelManager.register([PANEL_ID_3760], FuliPanel.instance, (_, panelID?: number) =>
  FuliPanel.instance.show(PANEL_ID_3760, panelID),
);
