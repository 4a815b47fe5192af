/*
 * Shows the packs that are on sale for a short time in a dialog of its own. The server's message
 * reaches render through tell, and render hands the packs to a list that onFirst has built. The
 * list fills the parts of each row with the callbacks given there.
 */
import { LangManager } from '../../../core';
import { view } from '../../../engine';
import type { PremiumGift } from '../../../net';
import { PanelDefine, type RapidScrollView, rapidList } from '../../../ui';
import { enterPage } from '../EventPage';
import { SingleEvent } from '../SingleEvent';

const { PANEL_ID_4010 } = PanelDefine;

/** Packs that are sold for a few hours. */
export class TimeChargePanel extends SingleEvent<readonly PremiumGift[]> {
  static readonly instance = new TimeChargePanel();
  uiClass = view('yuying/fuli/TimeChargePanel');
  protected readonly group = PANEL_ID_4010;
  /**
   * Set in onFirst, so nothing may use it before the view has been opened once.
   */
  private packs!: RapidScrollView<PremiumGift>;

  override onFirst(): void {
    this.setDialog();
    this.packs = rapidList(
      this.ui.panelPacks,
      { spacingY: 8 },
      {
        ItemText: ({ txtName, txtLimit }, { cnt, buyMsg }: PremiumGift) => {
          txtName.text = buyMsg.name;
          // A count of 0 or less leaves the limit blank, and the pay button below is told the
          // same.
          txtLimit.text = cnt > 0 ? LangManager.getLangArg('限购{1}次', [cnt]) : '';
        },
        ItemRewards: ({ rewards }, { item }) => rewards.show(item),
        ItemButton: ({ pay }, { cnt, buyMsg }) => pay.show(buyMsg, cnt <= 0),
      },
    );
  }

  protected override render(gifts: readonly PremiumGift[]): void {
    // The list gets a copy, as the gifts are read-only here.
    this.packs.updateView([...gifts], 'top');
  }
}

const panel = TimeChargePanel.instance;
// Passes on just the packs from the message. The last callback opens the dialog directly, with no
// container around it.
enterPage(panel, [PANEL_ID_4010], { GC_ABS_ACT_PREMIUM_GIFT_QUERY: ({ premiumGiftMsg }) => panel.tell(premiumGiftMsg) }, () =>
  panel.show(),
);
