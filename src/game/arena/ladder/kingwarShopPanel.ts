/*
 * Shows the goods of one shop type and buys from them. `show` notes the type and asks the server,
 * and the answer stores the goods and brings the panel up, where `onShow` fills the shelves and
 * `showHeld` the purse.
 */
import { MySoundManager, Utils } from '../../../core';
import { Event, view } from '../../../engine';
import { type GOODS, Msg } from '../../../net';
import { fillShelves, heldOf, offerOf, Panel } from '../../../ui';
import { features } from '../../features';
import { SHOP_TYPE10 } from '../../shop/shopTypes';

/** Sells for what the ladder brings. */
export class kingwarShopPanel extends Panel {
  static readonly instance = new kingwarShopPanel();
  uiClass = view('shop/kingwarShopPanel');

  private type = SHOP_TYPE10;
  private list: readonly GOODS[] = [];
  /** The next answer is to open it. Others come when the player buys its goods elsewhere. */
  private isAsked = false;

  /** Opens when the answer comes. */
  show(type: number = SHOP_TYPE10): void {
    this.type = type;
    this.isAsked = true;
    this.request(() => Msg.CG_SHOP_QUERY(type));
  }

  GC_SHOP_QUERY(shopType: number, list: readonly GOODS[]): void {
    // While the panel is on stage an answer nobody asked for still refreshes it; otherwise only
    // the one that `show` awaits gets through.
    if (shopType !== this.type || !(this.isAsked || this.inStage())) return;
    this.isAsked = false;
    this.list = list;
    this.showAnswer();
  }

  override onFirst(): void {
    this.setDialog(true, 0.8, 2);
    this.ui.imgClick.on(Event.CLICK, this, () => {
      MySoundManager.playUISound('back');
      this.close();
    });
  }

  override onShow(): void {
    const { ui, list, type } = this;
    fillShelves(ui.list, list.map(offerOf), (index, count) => {
      // The purchase names the goods by the server's `itemIndex`, not by their place on the shelf.
      const { itemData, itemIndex } = list[index];
      Msg.CG_SHOP_BUY(type, itemData.id, itemIndex, count);
    });
  }

  override showHeld(): void {
    const { ui, list } = this;
    // Taking the first of an empty list apart would throw. The purse shows what the first goods
    // cost, for the whole shop.
    if (list.length === 0) return;
    const [{ needItemID: id }] = list;
    Utils.setItemIcon(ui.icon, id);
    ui.txtCnt.text = Utils.numberFix(heldOf({ id }));
  }

  /** It is full again. */
  protected override onNewDay(): void {
    Msg.CG_SHOP_QUERY(this.type);
  }

  override onHide(isClosed: boolean): void {
    // A panel that is merely hidden for a while keeps its scroll position.
    if (isClosed) this.ui.list.scrollTo(0);
  }
}

declare global {
  interface Features {
    kingwarShopPanel: kingwarShopPanel;
  }
}

features.kingwarShopPanel = kingwarShopPanel.instance;
