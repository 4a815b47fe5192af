import { LangManager, MySoundManager, Utils } from '../../core';
import { Event, type Press, registerNode, view } from '../../engine';
import type { GOODS, ItemData } from '../../net';
import { CommonBuyPanel } from '../dialogs/CommonBuyPanel';
import { GridType } from '../grids';
import { signals } from '../grids/inks';
import { CenterBroadcast } from '../notices';
import { heldOf } from './costs';
import { Widget } from './Widget';

/** What a shop sells for something that the player has. */
export interface Offer {
  item: ItemData;
  /** The item that is paid. */
  currency: number;
  /** The number of its picture, where that may be another. */
  icon?: number;
  price: number;
  bought?: number;
  /** How many can be bought at all; 0 for any number. Left out, nothing is said of it. */
  limit?: number;
  /** In place of how many of these were bought. */
  note?: string;
  /** The note names a condition, which the player meets. */
  isMet?: boolean;
  /** Percent of the full price, of which 75 reads "7.5折"; 0 for none. */
  discount?: number;
  /** What opens it, as long as it is locked. */
  lock?: string;
  /** How many can be bought at once, where that is not what is left. */
  most?: number;
  /** Pictures at the right edge, for whom or for what it is. */
  marks?: readonly string[];
  /** A tap on the item itself tells more of it, as it always does when none is left. */
  tells?: boolean;
  /** The price in words, for what is sold for real money. */
  money?: string;
  /** What a tap does in place of asking how many. */
  open?: () => void;
}

export const offerOf = ({ itemData, needItemID, price, nowBuy, maxCanBuy, zhekou }: GOODS): Offer => ({
  item: itemData,
  currency: needItemID,
  price,
  bought: nowBuy,
  limit: maxCanBuy,
  discount: zhekou,
});

/** Something on sale. A tap asks how many of it. */
export class GoodsCell extends view('component/GoodsCell', Widget) {
  private offer!: Offer;
  private buy: (count: number) => void = () => {};

  constructor() {
    super();
    this.on(Event.CLICK, this, this.onTap);
  }

  show(offer: Offer, buy: (count: number) => void): void {
    this.offer = offer;
    this.buy = buy;
    const { item, price, bought = 0, limit, note, isMet, discount = 0, lock, money, marks = [] } = offer;
    this.cell.setType(this.tells ? GridType.ITEM1 : GridType.ITEM2);
    this.txtName.text = item.name;
    this.cell.setItemData(item);
    this.cell.setGray(this.isSold || lock !== undefined);
    this.imgLock.visible = lock !== undefined;
    this.imgSold.visible = this.isSold;
    this.imgDiscount.visible = discount !== 0;
    // Chinese says how much of the price is left, other languages how much is taken off.
    this.txtDiscount.text = LangManager.getLangArg('{1}折', [discount / 10, 100 - discount]);
    this.txtLimit.text = lock ?? note ?? (limit === undefined ? '' : LangManager.getLangArg('限购:{1}', [`${bought}/${limit}`]));
    this.txtLimit.color = isMet ? signals().good : signals().open;
    this.imgCurrency.skin = money === undefined ? this.currencyPicture : '';
    this.txtPrice.text = money ?? Utils.numberFix(price);
    for (const [i, mark] of [this.imgMark1, this.imgMark2].entries()) mark.skin = marks[i] ?? '';
  }

  private get tells(): boolean {
    return this.offer.tells || this.isSold;
  }

  private get isSold(): boolean {
    const { limit = 0, bought = 0 } = this.offer;
    return limit !== 0 && bought >= limit;
  }

  private get currencyPicture(): string {
    const { icon, currency } = this.offer;
    return `res/image/com/equipment/${icon || currency}.png`;
  }

  private onTap({ target }: Press): void {
    const { item, currency, price, bought = 0, limit = 0, lock, open, most = limit > 1 ? limit - bought : 1 } = this.offer;
    if (this.isSold || (this.tells && this.cell.contains(target))) return;
    MySoundManager.playOnClickSound();
    if (lock !== undefined) {
      CenterBroadcast.show(lock);
      return;
    }
    if (open) {
      open();
      return;
    }
    CommonBuyPanel.instance.setMaxCnt(most);
    const held = heldOf({ id: currency });
    // The dialog begins with 0 where there is only one to be had, unless it is to begin with the most.
    CommonBuyPanel.instance.show(item, this.currencyPicture, price, held, this.buy, 1, false, true, most === 1);
  }
}

registerNode('component/GoodsCell', GoodsCell);

declare global {
  interface SceneClasses {
    'component/GoodsCell': GoodsCell;
  }
}
