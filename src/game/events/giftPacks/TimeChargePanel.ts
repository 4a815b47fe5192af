import { LangManager } from '../../../core';
import { view } from '../../../engine';
import { hear, Msg, type PremiumGift } from '../../../net';
import { CenterBroadcast, Panel, PanelDefine, PanelManager, type RapidScrollView, rapidList } from '../../../ui';

const { PANEL_ID_4010 } = PanelDefine;

/** Packs that are sold for a few hours. */
export class TimeChargePanel extends Panel {
  static readonly instance = new TimeChargePanel();
  uiClass = view('yuying/fuli/TimeChargePanel');
  private gifts: readonly PremiumGift[] = [];
  private packs!: RapidScrollView<PremiumGift>;

  /** Opens when the server has named the event and its packs. */
  show(): void {
    Msg.CG_YUNYING_GROUP_LIST(PANEL_ID_4010);
  }

  GC_YUNYING_GROUP_LIST(_panelID: number, [event]: readonly { id: number }[]): void {
    if (event) Msg.CG_ABS_ACT_DETAIL_QUERY(event.id);
    else CenterBroadcast.notYet();
  }

  tell(gifts: readonly PremiumGift[]): void {
    this.gifts = gifts;
    this.openAnew();
  }

  override onFirst(): void {
    this.setDialog();
    this.packs = rapidList(
      this.ui.panelPacks,
      { spacingY: 8 },
      {
        ItemText: ({ txtName, txtLimit }, { cnt, buyMsg }: PremiumGift) => {
          txtName.text = buyMsg.name;
          txtLimit.text = cnt > 0 ? LangManager.getLangArg('限购{1}次', [cnt]) : '';
        },
        ItemRewards: ({ rewards }, { item }) => rewards.show(item),
        ItemButton: ({ pay }, { cnt, buyMsg }) => pay.show(buyMsg, cnt <= 0),
      },
    );
  }

  override onShow(): void {
    this.packs.updateView([...this.gifts], 'top');
  }
}

PanelManager.register([PANEL_ID_4010], TimeChargePanel.instance, () => TimeChargePanel.instance.show());
hear('GC_ABS_ACT_PREMIUM_GIFT_QUERY', ({ panelID, premiumGiftMsg }) => {
  if (panelID === PANEL_ID_4010) TimeChargePanel.instance.tell(premiumGiftMsg);
});
