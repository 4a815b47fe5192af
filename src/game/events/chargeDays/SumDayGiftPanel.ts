/*
 * Shows the gifts for days with a purchase and lets the player claim them. The server's list goes
 * through tell to the base page, and render sorts it and fills the rows. A row's button either
 * claims its gift or leads to the shop for ingots. The wording depends on the player's price type,
 * with a fallback for types that have no words here.
 */
import { Hero, LangManager } from '../../../core';
import { view } from '../../../engine';
import type { JiTianGiftList } from '../../../net';
import { ClaimState, PanelDefine, type RapidScrollView, rapidList } from '../../../ui';
import { VipPanel } from '../charge/VipPanel';
import { WonderfulWelfarePanel } from '../containers';
import { EventPage, enterPage } from '../EventPage';

/** What the page says, by `Hero.showPriceType`: some shops must not speak of money. */
const words = [
  { head: '每日单笔充值一笔可领取超值大礼', need: '充值达{1}天,可领取' },
  { head: '每日单笔获得VIP经验可领取超值大礼', need: '获得VIP经验达{1}天,可领取' },
];

/**
 * A number, so that two gifts can be subtracted in the sort: 1 for taken, 0 for the rest.
 */
const isTaken = ({ state }: JiTianGiftList) => Number(state === ClaimState.TAKEN);

/** Gifts for buying something on several days. */
export class SumDayGiftPanel extends EventPage<readonly JiTianGiftList[]> {
  static readonly instance = new SumDayGiftPanel();
  uiClass = view('yuying/welfare/SumDayGiftPanel');
  private gifts!: RapidScrollView<JiTianGiftList>;

  GC_JITIANGIFT_QUERY(weekPay: readonly JiTianGiftList[]): void {
    this.tell(weekPay);
  }

  override onFirst(): void {
    this.gifts = rapidList(
      this.ui.panelGifts,
      { spacingY: 8 },
      {
        ItemText: ({ txtDesc }, { max }: JiTianGiftList) => {
          // A price type outside the table still gets a plain count of days.
          const { need = '{1}天' } = words[Hero.showPriceType] ?? {};
          txtDesc.text = LangManager.getLangArg(need, [max]);
        },
        ItemRewards: ({ rewards }, gift) => rewards.show(gift.reward, gift.state === ClaimState.TAKEN),
        // The last callback serves gifts whose days are not reached yet: buying ingots is the way
        // to them.
        ItemButton: ({ claim }, { id, state }) =>
          claim.show(
            state,
            () => this.take(id),
            () => VipPanel.instance.show(),
          ),
      },
    );
  }

  override onShow(): void {
    // With an unknown price type the head keeps the text from the scene.
    const { head } = words[Hero.showPriceType] ?? {};
    if (head) this.ui.txtHead.text = head;
    super.onShow();
  }

  protected override claims(gifts: readonly JiTianGiftList[]) {
    return gifts.map(({ id, state, reward }) => ({ id, state, items: reward }));
  }

  protected override render(gifts: readonly JiTianGiftList[]): void {
    // Sorts a copy, since the list is readonly. Gifts 3 (taken), 1 and 2 come out as 1, 2, 3; if 1
    // were taken too, the order would be 2, 1, 3.
    this.gifts.updateView([...gifts].sort((a, b) => isTaken(a) - isTaken(b) || a.id - b.id));
  }
}

enterPage(
  SumDayGiftPanel.instance,
  [PanelDefine.PANEL_ID_82],
  { GC_JITIANGIFT_QUERY: ({ weekPay }) => SumDayGiftPanel.instance.GC_JITIANGIFT_QUERY(weekPay) },
  panelID => WonderfulWelfarePanel.instance.show(panelID),
);
