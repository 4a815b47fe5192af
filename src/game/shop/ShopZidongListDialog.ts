import { Utils } from '../../core';
import { Event, Handler, registerNode, view } from '../../engine';
import { type AutoBuyItem, Msg } from '../../net';
import { GridType, Panel, Widget } from '../../ui';
import { ShopBuyRecordDialog } from './ShopBuyRecordDialog';

/** What may be ticked. */
export class ShopZidongItem extends view('shop/ShopZidongItem', Widget) {
  private data!: AutoBuyItem;

  constructor() {
    super();
    this.grid.setType(GridType.ITEM1);
    this.btnCheck.on(Event.CLICK, this, () => ShopZidongListDialog.instance.tick(this.data));
  }

  setData(data: AutoBuyItem): void {
    const { item, needItemID, price, state } = data;
    this.data = data;
    this.grid.setItemData(item);
    this.txtName.text = item.name;
    Utils.setItemIcon(this.imgPrice, needItemID);
    this.txtPrice.text = Utils.numberFix(price);
    this.btnCheck.selected = state === 1;
  }
}

registerNode('shop/ShopZidongItem', ShopZidongItem);

declare global {
  interface SceneClasses {
    'shop/ShopZidongItem': ShopZidongItem;
  }
}

/** What a shop may have, for the player to tick what the server is to buy as soon as it is there. */
export class ShopZidongListDialog extends Panel {
  static readonly instance = new ShopZidongListDialog();
  uiClass = view('shop/ShopZidongListDialog');

  private shopType = 0;
  private goods: readonly AutoBuyItem[] = [];
  /** What is ticked, in the order of the list, then of the ticking. */
  private chosen: number[] = [];

  show(shopType: number): void {
    this.shopType = shopType;
    this.open();
  }

  /** As the server is told it. */
  get buyList(): string {
    return this.chosen.join();
  }

  GC_SHOP_AUTO_LIST_QUERY(autoBuyList: readonly AutoBuyItem[], shopType: number): void {
    this.goods = autoBuyList;
    this.shopType = shopType;
    if (!this.inStage()) return;
    this.showGoods();
    this.ui.btnSure.disabled = false;
  }

  override onFirst(): void {
    this.setDialog();
    const { list, btnSure, btnRecord } = this.ui;
    list.renderHandler = new Handler(this, (row: ShopZidongItem, index: number) => row.setData(this.goods[index]));
    btnSure.on(Event.CLICK, this, this.choose);
    btnRecord.on(Event.CLICK, this, () => ShopBuyRecordDialog.instance.show(this.shopType));
  }

  override onShow(): void {
    this.goods = [];
    this.showGoods();
    // Until the list is there, nothing is ticked: to confirm that would end all purchases.
    this.ui.btnSure.disabled = true;
    Msg.CG_SHOP_AUTO_LIST_QUERY(this.shopType);
  }

  private showGoods(): void {
    this.chosen = this.goods.filter(({ state }) => state === 1).map(({ shopIndex }) => shopIndex);
    this.ui.list.array = [...this.goods];
  }

  /** Or no longer. */
  tick(goods: AutoBuyItem): void {
    goods.state = 1 - goods.state;
    this.chosen = this.chosen.filter(other => other !== goods.shopIndex);
    if (goods.state === 1) this.chosen.push(goods.shopIndex);
  }

  private choose(): void {
    Msg.CG_SHOP_AUTO_LIST_SELECT(this.buyList, this.shopType);
    this.close();
  }
}
