/*
 * Shows up to three packs sorted by price, with a button for the joint pack where one is offered.
 * The three pages differ in banner and numbers and share the rest through one base class. A server
 * message reaches a page through tell; render then splits off the joint pack, keeps the sorted
 * rest in packs and fills the list, whose rows read packs by index.
 */
import { Handler, type Row, view } from '../../../engine';
import type { PremiumGift, ServerFields } from '../../../net';
import { priceOf } from '../../../platform';
import { PanelDefine } from '../../../ui';
import { EventPage, enterPage } from '../EventPage';
import { showTier } from '../showTier';

type Told = ServerFields['GC_ABS_ACT_PREMIUM_GIFT_QUERY'];

/** From the cheapest to the dearest. */
const titles = ['全民礼包', '小资礼包', '尊享礼包'];

/** Three packs by price. Together they may cost less. */
abstract class TierPage extends EventPage<Told> {
  uiClass = view('yuying/TierPage');
  /**
   * File name of the picture without folder or ending, as drawn in art.ts.
   */
  protected abstract readonly banner: string;
  private packs: PremiumGift[] = [];

  /**
   * The handler is set once and reads packs and told at drawing time, so later messages need no
   * new handler.
   */
  override onFirst(): void {
    this.ui.list.renderHandler = new Handler(this, this.showPack);
  }

  override onShow(): void {
    // The pages share one scene, whose own picture is that of wealthPacks, so each puts in its
    // banner when shown.
    this.ui.imgBanner.skin = `res/image/com/events/${this.banner}.jpg`;
    this.ui.txtTitle.text = this.data?.name ?? '';
    super.onShow();
  }

  /**
   * The joint pack is the one whose id equals yjBuyID. The server sends 0 when it is not offered;
   * then no pack matches, boxAll is hidden and the packs count as single ones.
   */
  protected override render({ premiumGiftMsg, yjBuyID }: Told): void {
    const { list, boxAll, payAll } = this.ui;
    const together = premiumGiftMsg.find(({ id }) => id === yjBuyID);
    const packs = premiumGiftMsg.filter(pack => pack !== together);
    // The filter above made a new array, so sorting leaves the message as it came. Prices 30, 1,
    // 68 and 128 become 1, 30, 68; what lies beyond the titles is cut off.
    this.packs = packs.sort((a, b) => priceOf(a.buyMsg) - priceOf(b.buyMsg)).slice(0, titles.length);
    // packs must be set before this, as the rows look themselves up there by index.
    list.array = this.packs;
    boxAll.visible = together !== undefined;
    if (together) payAll.show(together.buyMsg, false);
  }

  private showPack(row: Row<'yuying/TierPage', 'list'>, index: number): void {
    // index is the place by price, which also picks the title: the cheapest pack gets the first
    // one.
    const { id, item, cnt, buyMsg } = this.packs[index];
    // A row needs the last message for badges and for the question, so told must be set before
    // rows are drawn. Badges are found by pack id, not by place, since sorting has moved the
    // packs. A question is asked as long as a joint pack exists.
    const { jiaoBiaos, yjBuyID } = this.told!;
    showTier(row, index, {
      name: titles[index],
      items: item,
      product: buyMsg,
      isBought: cnt === 0,
      badges: jiaoBiaos.find(badges => badges.id === id)?.jiaoBiao,
      warns: yjBuyID !== 0,
    });
  }
}

/** Beside the god of wealth. */
export class CaiShenGiftPanel extends TierPage {
  static readonly instance = new CaiShenGiftPanel();
  protected readonly banner = 'wealthPacks';
}

/** On a young server. */
export class KFCaiShenGiftPanel extends TierPage {
  static readonly instance = new KFCaiShenGiftPanel();
  protected readonly banner = 'openingTiers';
}

/** In the time of a holiday. */
export class NDGiftPanel extends TierPage {
  static readonly instance = new NDGiftPanel();
  protected readonly banner = 'holidayTiers';
}

const { PANEL_ID_233, PANEL_ID_402, PANEL_ID_407, PANEL_ID_3096 } = PanelDefine;
/**
 * Number 3096 leads to the same page as 407, so both share one instance and its state.
 */
const pages: readonly (readonly [TierPage, number[]])[] = [
  [CaiShenGiftPanel.instance, [PANEL_ID_233]],
  [KFCaiShenGiftPanel.instance, [PANEL_ID_407, PANEL_ID_3096]],
  [NDGiftPanel.instance, [PANEL_ID_402]],
];
// Runs on loading the module. The constant page is new in each round, so each handler keeps its
// own.
for (const [page, numbers] of pages) enterPage(page, numbers, { GC_ABS_ACT_PREMIUM_GIFT_QUERY: told => page.tell(told) });
