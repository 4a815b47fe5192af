/*
 * Shows the packs of the day, lets the player claim the free one and offers the others for money.
 * Each GC_OPENACT_MIAOSHA_QUERY enters through page.tell; claims turns the sale into claim states
 * and render draws it. render also splits the list into free and paid packs and keeps both in
 * fields, because the rows and the click on the free button read them later.
 */
import { Utils } from '../../../core';
import { Event, Handler, type Row, view } from '../../../engine';
import type { OpenActMiaoshaNet, ServerFields } from '../../../net';
import { priceOf } from '../../../platform';
import { ClaimState, PanelDefine } from '../../../ui';
import { WonderfulWelfarePanel } from '../containers';
import { EventPage, enterPage } from '../EventPage';
import { showTier } from '../showTier';

type Sale = ServerFields['GC_OPENACT_MIAOSHA_QUERY'];

/** Packs, rewards of a pack. */
const SHOWN = 3;
const ITEMS = 4;
const BOUGHT = 1;

/** Packs of the day: one is free, the others cost less when they are bought together. */
export class WonderfulGiftPanel extends EventPage<Sale> {
  static readonly instance = new WonderfulGiftPanel();
  uiClass = view('yuying/welfare/WonderfulGiftPanel');

  /** Those for money, the cheapest first. */
  private packs: OpenActMiaoshaNet[] = [];
  private free: OpenActMiaoshaNet | undefined;

  override onFirst(): void {
    this.ui.list.renderHandler = new Handler(this, this.showPack);
    // Looks the free pack up at the click, since it changes with each answer; without one the
    // click does nothing.
    this.ui.btnFree.on(Event.CLICK, this, () => this.free && this.take(this.free.id));
  }

  override onHide(): void {
    // render starts the shaking, so it has to be stopped when the page goes.
    Utils.setShake(this.ui.btnFree, false);
  }

  protected override claims({ list }: Sale) {
    return list.map(({ id, buyItem, isBuy, items }) => {
      // An empty buyItem marks the free pack. A pack for money counts as TAKEN even before it is
      // bought, so it never appears as something to claim.
      return { id, state: buyItem.length === 0 && isBuy !== BOUGHT ? ClaimState.READY : ClaimState.TAKEN, items };
    });
  }

  protected override render({ list, buyItemAll }: Sale): void {
    const { ui } = this;
    const price = ({ buyItem }: OpenActMiaoshaNet) => priceOf(buyItem[0]);
    this.packs = list.filter(({ buyItem }) => buyItem.length > 0).sort((a, b) => price(a) - price(b));
    this.free = list.findLast(({ buyItem }) => buyItem.length === 0);
    const hasFree = this.free !== undefined && this.free.isBuy !== BOUGHT;
    ui.btnFree.visible = hasFree;
    Utils.setShake(ui.btnFree, hasFree);
    // Rows read this.packs by their index, so the sorted packs must be stored before the list gets
    // its array.
    ui.list.array = this.packs.slice(0, SHOWN);
    ui.boxAll.visible = this.hasDiscount;
    ui.payAll.show(buyItemAll, false);
  }

  /** Only while none has been bought alone. */
  private get hasDiscount(): boolean {
    // every is true for an empty list, so the length is checked too: with no packs for money there
    // is no offer for all.
    return this.packs.length > 0 && this.packs.every(({ isBuy }) => isBuy !== BOUGHT);
  }

  private showPack(row: Row<'yuying/welfare/WonderfulGiftPanel', 'list'>, index: number): void {
    const { name, items, buyItem, isBuy } = this.packs[index];
    const shown = items.slice(0, ITEMS);
    // warns holds while the offer for all stands, so that buying a single pack, which ends it, is
    // confirmed first.
    showTier(row, index, { name, items: shown, product: buyItem[0], isBought: isBuy === BOUGHT, warns: this.hasDiscount });
  }
}

const page = WonderfulGiftPanel.instance;
enterPage(page, [PanelDefine.PANEL_ID_3068], { GC_OPENACT_MIAOSHA_QUERY: sale => page.tell(sale) }, panelID =>
  WonderfulWelfarePanel.instance.show(panelID),
);
