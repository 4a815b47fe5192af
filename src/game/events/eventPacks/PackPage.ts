import { LangManager, Utils } from '../../../core';
import { Event, view } from '../../../engine';
import type { BuyItem, GiftBadge, ItemData } from '../../../net';
import { CenterBroadcast, ClaimState, type RapidScrollView, rapidList } from '../../../ui';
import { BannerPage } from '../BannerPage';

/** Something that can be bought a few times, whatever the server calls its parts. */
export interface Pack {
  id: number;
  name?: string;
  items: readonly ItemData[];
  left: number;
  /** For real money, or its price in ingots. */
  product: BuyItem | number;
  /** Which of the items are a bargain. */
  badges?: readonly GiftBadge[];
}

export interface Packs {
  leftTime: number;
  list: readonly Pack[];
  /** The free gift of the day. */
  daily?: { isReady: boolean; items: readonly ItemData[] };
}

/** The packs of an event, and a gift for each day. */
export abstract class PackPage extends BannerPage<Packs> {
  uiClass = view('yuying/PackPage');
  /** Packs of which none is left stand last. */
  protected readonly soldLast: boolean = false;
  /** The box of the day also stands there when the server does not say what is in it. */
  protected readonly keepsBox: boolean = false;
  private packs!: RapidScrollView<Pack>;

  override onFirst(): void {
    const { ui } = this;
    ui.boxDaily.on(Event.CLICK, this, this.remind);
    this.packs = rapidList(
      ui.panelPacks,
      { spacingY: 8 },
      {
        ItemText: ({ txtName, txtLimit }, { name, left }: Pack) => {
          const limit = LangManager.getLangArg('限购：{1}', [left]);
          txtName.text = name || limit;
          txtLimit.text = name ? limit : '';
        },
        ItemRewards: ({ rewards }, { items, left, badges = [] }) => {
          rewards.line.setLRIcons(badges, true);
          rewards.show(items, left <= 0);
        },
        ItemButton: ({ pay }, pack) => pay.show(pack.product, pack.left <= 0, this.buyer(pack)),
      },
    );
  }

  override onShow(): void {
    super.onShow();
    this.ui.panelPacks.scrollTo(0, 0);
  }

  protected override claims({ daily }: Packs) {
    return daily ? [{ id: 0, state: daily.isReady ? ClaimState.READY : ClaimState.TAKEN, items: daily.items }] : [];
  }

  protected override render(told: Packs): void {
    super.render(told);
    const { boxDaily } = this.ui;
    const { daily, list } = told;
    const [gift] = daily?.items ?? [];
    boxDaily.visible = daily !== undefined && (gift !== undefined || this.keepsBox);
    boxDaily.show(
      {
        state: daily?.isReady ? ClaimState.READY : ClaimState.TAKEN,
        items: daily?.items ?? [],
        need: gift?.cnt ? Utils.numberFix(gift.cnt) : '',
      },
      () => this.take(),
    );
    const isSold = ({ left }: Pack) => Number(this.soldLast && left <= 0);
    this.packs.updateView(list.toSorted((a, b) => isSold(a) - isSold(b) || a.id - b.id));
  }

  /** What the button does in place of the purchase for money. */
  protected buyer(_pack: Pack): (() => void) | undefined {
    return undefined;
  }

  private remind(): void {
    if (!this.told?.daily?.isReady) CenterBroadcast.show(LangManager.getLang('该奖励已领取'));
  }
}
