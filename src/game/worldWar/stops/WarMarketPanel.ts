/*
 * Sells the goods of a market town. The list from the server stays in `list`, and its order
 * matters: a row's place plus one is the number by which the server knows it. Buying itself is
 * left to the shared ShopBuyPanel, and the answer comes back here, where the count goes up, the
 * shelves are refilled and the purchase is shown.
 */
import { Hero, ItemDefine, LangManager, RoleAttr, Utils } from '../../../core';
import { Event, view } from '../../../engine';
import type { ItemData, ShopItemNet } from '../../../net';
import { BagData, fillShelves, Panel, RewardCommonPanel } from '../../../ui';
import { features } from '../../features';

const { ITEM_ZUANSHI, ICON_ZUANSHI, ITEM_WORLDMARKET } = ItemDefine;

/** The market of a town. */
export class WarMarketPanel extends Panel {
  static readonly instance = new WarMarketPanel();
  uiClass = view('worldwar/WarMarketPanel');

  private id = 0;
  private list: ShopItemNet[] = [];

  GC_WORLDWAR_BUILD_SHOP(id: number, list: ShopItemNet[]): void {
    this.id = id;
    this.list = list;
    this.showAnswer();
  }

  GC_WORLDWAR_SHOP_BUY(_id: number, index: number, items: readonly ItemData[]): void {
    // With the panel closed there is nothing to refill.
    if (!this.inStage()) return;
    const goods = this.list[index - 1];
    // The server answers only a purchase that went through, so the count can be raised here
    // without asking for the list again.
    if (goods) goods.buyCnt++;
    this.showGoods();
    if (features.ShopBuyPanel?.inStage()) features.ShopBuyPanel.close();
    RewardCommonPanel.instance.show(items);
  }

  override onFirst(): void {
    this.setDialog();
    const { ui } = this;
    Utils.setItemIcon(ui.imgDiamonds, ITEM_ZUANSHI);
    Utils.setItemIcon(ui.imgCoins, ITEM_WORLDMARKET);
    ui.boxDiamonds.on(Event.CLICK, this, () => ItemDefine.CG_ITEM_PATH(ICON_ZUANSHI));
    ui.boxCoins.on(Event.CLICK, this, () => ItemDefine.CG_ITEM_PATH(ITEM_WORLDMARKET));
  }

  override onShow(): void {
    this.showGoods();
    this.ui.shelves.scrollTo(0);
  }

  override showHeld(): void {
    this.ui.txtDiamonds.text = Utils.numberFix(Hero.getAttr(RoleAttr.ZUANSHI));
    this.ui.txtCoins.text = BagData.getCountByID(ITEM_WORLDMARKET);
  }

  private showGoods(): void {
    // The shelves get fresh offers on each call, so a changed `buyCnt` shows at once: with a limit
    // of 5 and 2 bought, the note says 3.
    const offers = this.list.map((goods, i) => ({
      item: goods.item,
      currency: goods.costItem.icon,
      price: goods.costItem.cnt,
      bought: goods.buyCnt,
      limit: goods.buyCntMax,
      // Without a limit there is nothing to tell.
      note: goods.buyCntMax > 0 ? LangManager.getLangArg('限购：{1}', [goods.buyCntMax - goods.buyCnt]) : '',
      discount: goods.zhe,
      // `i + 1` because the server counts its rows from 1.
      open: () => features.ShopBuyPanel?.show(goods, this.id, [i + 1]),
    }));
    fillShelves(this.ui.shelves, offers, () => {});
  }
}

WarMarketPanel.instance.answersTo('CG_WORLDWAR_BUILD_QUERY');
