/*
 * Gathers the goods that the server sends, puts them in order and hands them to the shelves as
 * offers. A purchase comes back from a shelf as an index into the same sorted array, from which
 * the request is made. The message of goods also carries the floor reached, which decides what is
 * still locked.
 */
import { ItemDefine, LangManager, Utils } from '../../../core';
import { Event, view } from '../../../engine';
import { type GoodNet, Msg } from '../../../net';
import { CenterBroadcast, fillShelves, heldOf, type Offer, Panel } from '../../../ui';

/** The shop of the trial tower: the higher one has come, the more it sells. */
export class ShilianBoxPanel extends Panel {
  static readonly instance = new ShilianBoxPanel();
  uiClass = view('shilian/ShilianBoxPanel');
  override res = ['shilian'];

  /**
   * Shelves refer to goods by their index in here, so this order and the shown one must stay the
   * same.
   */
  private datas: GoodNet[] = [];
  private nowLv = 0;

  override onFirst(): void {
    this.setDialog(true, 0.8, 2);
    this.ui.itemBg1.on(Event.CLICK, this, () => ItemDefine.CG_ITEM_PATH(ItemDefine.ITEM_GOLD));
  }

  override onShow(): void {
    Msg.CG_SHILIAN_TOWER_SHOP_QUERY();
  }

  GC_SHILIAN_TOWER_SHOP_QUERY(nowLv: number, list: readonly GoodNet[], isFirst: number): void {
    // A list with isFirst starts afresh, and any other is added to what is there. Sorting covers
    // the whole, so later goods may move in between earlier ones.
    this.datas = [...(isFirst ? [] : this.datas), ...list].sort(byOrder);
    this.nowLv = nowLv;
    if (!this.inStage()) return;
    this.ui.txtCnt.text = nowLv;
    this.showHeld();
    fillShelves(
      this.ui.list,
      this.datas.map(goods => this.offerOf(goods)),
      (index, count) => this.buy(this.datas[index], count),
    );
  }

  GC_SHILIAN_TOWER_SHOP_BUY(): void {
    CenterBroadcast.show(LangManager.getLang('购买成功'));
  }

  override showHeld(): void {
    // The purse at the top shows the currency of the first goods; while there are none it stays as
    // it is.
    const [goods] = this.datas;
    if (!goods) return;
    this.ui.imgIcon1.skin = `res/image/com/equipment/${goods.needItem.icon}.png`;
    this.ui.txtMoney1.text = Utils.numberFix(heldOf(goods.needItem));
  }

  private offerOf({ itemData, needItem, nowBuyCnt, maxBuyCnt, zhekou, needLv }: GoodNet): Offer {
    return {
      item: itemData,
      currency: needItem.id,
      icon: needItem.icon,
      price: needItem.cnt,
      bought: nowBuyCnt,
      limit: maxBuyCnt,
      // The whole price is no discount.
      discount: zhekou % 100,
      lock: needLv > this.nowLv ? LangManager.getLangArg('{1}层解锁', [needLv]) : undefined,
      // Counted at the tap: the player may have got more money meanwhile.
      get most() {
        // With a limit of 5, 2 bought, 250 held and a price of 100, the smaller of 3 and 2 is 2.
        return Math.min(maxBuyCnt - nowBuyCnt, Math.floor(heldOf(needItem) / needItem.cnt));
      },
    };
  }

  private buy({ order, itemData }: GoodNet, count: number): void {
    // The most that can be bought may be 0, and then no request goes out.
    if (count > 0) Msg.CG_SHILIAN_TOWER_SHOP_BUY(order, itemData.id, count);
  }
}

const isSold = ({ nowBuyCnt, maxBuyCnt }: GoodNet) => nowBuyCnt >= maxBuyCnt;
/**
 * Sold-out goods go last, and order decides within each group: 1 sold out, 2 and 3 on sale give 2,
 * 3, 1.
 */
const byOrder = (a: GoodNet, b: GoodNet) => Number(isSold(a)) - Number(isSold(b)) || a.order - b.order;
