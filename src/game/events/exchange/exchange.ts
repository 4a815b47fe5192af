/*
 * Shows the exchange shops and sends what players buy. An answer from the server reaches a page
 * through `tell`, and `render` sorts its goods, turns them into offers and fills the shelves. The
 * two pages differ only in banner, order and ending, so shared behaviour belongs in the abstract
 * class.
 */
import { LangManager } from '../../../core';
import { view } from '../../../engine';
import type { AbsActShop, ServerFields } from '../../../net';
import { fillShelves, heldOf, type Offer, PanelDefine } from '../../../ui';
import { BannerPage } from '../BannerPage';
import { enterPage } from '../EventPage';

type Told = ServerFields['GC_ABS_ACT_ITEM_EXCHANGE_QUERY'];

/**
 * A number, so that two can be subtracted when sorting: 0 while some are left, 1 once sold out.
 */
const isSold = ({ cnt }: AbsActShop) => Number(cnt <= 0);

/**
 * With 3 left an offer reads 0 bought of 3. With none left it reads 1 of 1, so it counts as used
 * up without a limit of 0.
 */
const offerOf = ({ item, cnt, needItem, zhekou }: AbsActShop): Offer => ({
  item,
  currency: needItem.id,
  icon: needItem.icon,
  price: needItem.cnt,
  discount: zhekou,
  // The server tells how many are left, not how many there were.
  bought: cnt > 0 ? 0 : 1,
  limit: Math.max(cnt, 1),
  note: LangManager.getLangArg('限购：{1}', [cnt]),
});

/** Sells for a currency of the event. */
abstract class ShopPage extends BannerPage<Told> {
  uiClass = view('yuying/ShopPage');
  protected readonly soldLast: boolean = false;

  override onFirst(): void {
    this.ui.money.init();
  }

  protected override render(told: Told): void {
    super.render(told);
    const { money, txtNote, shelves } = this.ui;
    const { absActShop, absActCake, adDesc } = told;
    txtNote.text = adDesc;
    money.visible = absActCake.id > 0;
    money.setIcon(`res/image/com/equipment/${absActCake.icon}.png`);
    this.showHeld();
    const entries = absActShop.toSorted((a, b) => (this.soldLast ? isSold(a) - isSold(b) : 0) || a.id - b.id);
    // `index` counts in the sorted order, so the id must come from `entries` and not from
    // `absActShop`.
    fillShelves(shelves, entries.map(offerOf), (index, count) => this.take(entries[index].id, 0, count));
  }

  override showHeld(): void {
    // Which currency to count is known only from an answer, so before the first one there is
    // nothing to show.
    if (this.told) this.ui.money.updateMoney(heldOf(this.told.absActCake));
  }
}

/** On merged servers. */
export class MergeShopPanel extends ShopPage {
  static readonly instance = new MergeShopPanel();
  protected readonly banner = 'mergeShop';
  protected override readonly soldLast = true;
  protected override readonly atEnd = 'closes';
}

/** At a discount. */
export class LongYuExchange2 extends ShopPage {
  static readonly instance = new LongYuExchange2();
  protected readonly banner = 'exchange';
}

const { PANEL_ID_182, PANEL_ID_226, PANEL_ID_3092 } = PanelDefine;
enterPage(MergeShopPanel.instance, [PANEL_ID_182, PANEL_ID_3092], {
  GC_ABS_ACT_ITEM_EXCHANGE_QUERY: told => MergeShopPanel.instance.tell(told),
});
enterPage(LongYuExchange2.instance, [PANEL_ID_226], {
  GC_ABS_ACT_ITEM_EXCHANGE_QUERY: told => LongYuExchange2.instance.tell(told),
});
