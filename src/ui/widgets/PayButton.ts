import { features, LangManager } from '../../core';
import { Event, pointer, registerNode, view } from '../../engine';
import { BuyItem } from '../../net';
import { priceOf } from '../../platform';
import { Widget } from './Widget';

/** Sells something for real money, and gives way to a stamp when it is bought. */
export class PayButton extends view('component/PayButton', Widget) {
  private pay = () => {};

  constructor() {
    super();
    for (const button of [this.btnPay, this.btnFree]) button.on(Event.CLICK, this, () => this.pay());
  }

  /**
   * `null` is free, a number a price in ingots. `pay` takes the place of the purchase, for what costs no money or has to be
   * asked before.
   */
  show(product: BuyItem | number | null, isBought: boolean, pay?: () => void): void {
    this.pay = pay ?? (() => product instanceof BuyItem && features.ShopDefine?.payItem(product));
    this.btnPay.visible = !isBought && product !== null;
    this.btnFree.visible = !isBought && product === null;
    this.imgBought.visible = isBought;
    // Whoever taps twice for what is free isn't asked for money.
    if (this.btnPay.visible) pointer.spendDoubleTap(this.btnFree);
    if (typeof product === 'number') this.btnPay.label = LangManager.getLangArg('{1}元宝', [product]);
    else if (product) this.btnPay.label = `${LangManager.PriceChar}${priceOf(product)}`;
  }
}

registerNode('component/PayButton', PayButton);

declare global {
  interface SceneClasses {
    'component/PayButton': PayButton;
  }
}
