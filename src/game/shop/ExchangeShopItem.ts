/*
 * Draws one tab of the exchange shops, with its title and its chosen or plain look, and registers
 * the class for the scene node of that name.
 */
import { registerNode, view } from '../../engine';
import { Widget } from '../../ui';
import { exchangeShops } from './shopTypes';

/** The tab of a shop. */
export class ExchangeShopItem extends view('shop/ExchangeShopItem', Widget) {
  setData(type: number, isSelect: boolean): void {
    // A type without an entry keeps its former text.
    if (type in exchangeShops) this.txtTab.text = exchangeShops[type].title;
    this.txtTab.color = isSelect ? '#84201a' : '#e8cf9f';
    this.btnTab.selected = isSelect;
  }
}

registerNode('shop/ExchangeShopItem', ExchangeShopItem);

declare global {
  interface SceneClasses {
    'shop/ExchangeShopItem': ExchangeShopItem;
  }
}
