import { features, LangManager } from '../../core';
import { Event, registerNode, view } from '../../engine';
import type { BuyItem } from '../../net';
import { priceOf } from '../../platform';
import { Widget } from './Widget';

/** Sells something for real money, and gives way to a stamp when it is bought. */
export class PayButton extends view('component/PayButton', Widget) {
  private pay = () => {};

  constructor() {
    super();
    for (const button of [this.btnPay, this.btnFree]) button.on(Event.CLICK, this, () => this.pay());
  }

  /** `null` is free. `pay` takes the place of the purchase, for what is free or has to be asked before. */
  show(product: BuyItem | null, isBought: boolean, pay?: () => void): void {
    this.pay = pay ?? (() => features.ShopDefine?.payItem(product!));
    this.btnPay.visible = !isBought && product !== null;
    this.btnFree.visible = !isBought && product === null;
    this.imgBought.visible = isBought;
    if (product) this.btnPay.label = `${LangManager.PriceChar}${priceOf(product)}`;
  }
}

registerNode('component/PayButton', PayButton);

declare global {
  interface SceneClasses {
    'component/PayButton': PayButton;
  }
}
