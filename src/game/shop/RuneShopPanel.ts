/*
 * Sells goods for one currency on two tabs, and remembers what each shop has offered so that going
 * back to a tab needs no new request. `choose` draws the remembered goods or asks for them;
 * `GC_SHOP_QUERY` stores the answer and draws it. The memory is emptied at each opening and on a
 * new day, which makes the goods come afresh.
 */
import { Global, HelpDefine, ItemDefine, Utils } from '../../core';
import { Event, Handler, view } from '../../engine';
import { type GOODS, Msg } from '../../net';
import { CommonHelpPanel, fillShelves, heldOf, Panel } from '../../ui';
import { ShopBuyPanel } from './ShopBuyPanel';
import { RUNE_SHOPS } from './shopTypes';

const { ITEM_PATH_110 } = ItemDefine;

/** What there is for rune coins. */
export class RuneShopPanel extends Panel {
  static readonly instance = new RuneShopPanel();
  uiClass = view('welfare/RuneShopPanel');

  /**
   * Decides which answers are taken, so it changes before a request goes out.
   */
  private shopType: number = RUNE_SHOPS[0];
  /** What the shops have, since the screen has opened. */
  private readonly goods = new Map<number, readonly GOODS[]>();

  GC_SHOP_QUERY(shopType: number, list: readonly GOODS[]): void {
    // An answer for a tab already left is dropped and not stored; that shop is asked again when
    // its tab returns.
    if (shopType !== this.shopType) return;
    this.goods.set(shopType, list);
    // An answer after closing is still stored but not drawn, and the next opening clears it.
    if (this.inStage()) this.showGoods(list);
  }

  override onFirst(): void {
    this.setFull();
    const { btnTab, imgIcon, btnHelp, btnPath } = this.ui;
    btnTab.selectHandler = new Handler(this, this.choose);
    Utils.setItemIcon(imgIcon, ITEM_PATH_110);
    btnHelp.on(Event.CLICK, this, () => CommonHelpPanel.instance.show(HelpDefine.HELP_MISC_74));
    btnPath.on(Event.CLICK, this, () => ItemDefine.CG_ITEM_PATH(ITEM_PATH_110));
  }

  override onShow(): void {
    this.goods.clear();
    this.ui.list.array = [];
    // The tab may still be at 0 from last time. Going through -1 makes the 0 a change that reaches
    // `choose`; the -1 itself is ignored there.
    this.ui.btnTab.selectedIndex = -1;
    this.ui.btnTab.selectedIndex = 0;
    Utils.loadLangImage(this.ui.imgBg, `welfare/image_longfu${Global.isTest === 1 ? '1' : ''}.jpg`);
  }

  /** It is full again. */
  protected override onNewDay(): void {
    // Clears both shops, not just the one in view, or the other tab would go on showing what was
    // left the day before.
    this.goods.clear();
    Msg.CG_SHOP_QUERY(this.shopType);
  }

  private choose(index: number): void {
    if (index < 0) return;
    this.shopType = RUNE_SHOPS[index];
    const known = this.goods.get(this.shopType);
    // An empty list counts as known too, so a shop without goods is not asked again.
    if (known) this.showGoods(known);
    else Msg.CG_SHOP_QUERY(this.shopType);
    this.ui.list.scrollTo(0);
  }

  override showHeld(): void {
    this.ui.txtCnt.text = Utils.numberFix(heldOf({ id: ITEM_PATH_110 }));
  }

  private showGoods(list: readonly GOODS[]): void {
    this.showHeld();
    // They stay until those of another tab have come.
    const { shopType } = this;
    // Turns the goods into what the shelves need. `shopType` is held fixed for these offers, so a
    // tap on goods still on screen after a change of tab buys from the shop they came from.
    const offers = list.map(goods => ({
      item: goods.itemData,
      currency: ITEM_PATH_110,
      price: goods.price,
      open: () => ShopBuyPanel.instance.show(goods, shopType),
    }));
    fillShelves(this.ui.list, offers, () => {});
  }
}
