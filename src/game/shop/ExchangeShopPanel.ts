/*
 * Shows one shop at a time, with a tab for each shop whose feature is not hidden. `show` stores
 * the shop and opens the panel, `onShow` turns it into a tab, and `choose` and `ask` request the
 * goods. `GC_SHOP_QUERY` fills the board when the answer comes. `shopType` ties these steps
 * together: it names the shop that was asked for last, and answers for other shops are dropped.
 */
import { ItemDefine, LangManager, MySoundManager, Utils } from '../../core';
import { Event, Handler, view } from '../../engine';
import { type GOODS, type Handlers, Msg } from '../../net';
import { PlatformManager } from '../../platform';
import { CommonHelpPanel, heldOf, Panel, PanelDefine } from '../../ui';
import { features } from '../features';
import type { ExchangeShopItem } from './ExchangeShopItem';
import './ExchangeShopItem';
import type { ShopGrid1 } from './ShopGrid1';
import './ShopGrid1';
import {
  CAOYUN_SHOP,
  exchangeShops,
  FISH_SHOP,
  FOG_SHOP,
  GUILD_SHOP,
  HUFU_SHOP,
  JITAN_SHOP,
  LONGMAI_SHOP,
  SPORTS_SHOP,
  TRIALS_SHOP,
  TURNTABLESHOP,
  ZHEKOU_SHOP,
} from './shopTypes';

/**
 * The order here is the order on screen. Shops can be shown without being listed, as JITAN_SHOP
 * and TURNTABLESHOP are not; they then have no tab.
 */
const tabs = [
  ...[ZHEKOU_SHOP, SPORTS_SHOP, TRIALS_SHOP, GUILD_SHOP, FOG_SHOP],
  ...[CAOYUN_SHOP, HUFU_SHOP, LONGMAI_SHOP, FISH_SHOP],
];

/** Goods side by side on a board. */
const COLUMNS = 3;

/** The screens of the features whose currencies they take: where one is hidden, its shop is, too. */
const { PANEL_ID_4000, PANEL_ID_6000, PANEL_ID_515, PANEL_ID_5010 } = PanelDefine;
/**
 * A shop that is missing here is not tied to a screen and keeps its tab.
 */
const screensOf: Record<number, readonly number[]> = {
  [FISH_SHOP]: [PANEL_ID_4000, PANEL_ID_6000],
  [CAOYUN_SHOP]: [PANEL_ID_515],
  [LONGMAI_SHOP]: [PANEL_ID_5010],
};

/** Shops that take the currencies of features, a tab each. */
export class ExchangeShopPanel extends Panel {
  static readonly instance = new ExchangeShopPanel();
  static readonly ZHEKOU_SHOP = ZHEKOU_SHOP;
  static readonly SPORTS_SHOP = SPORTS_SHOP;
  static readonly TRIALS_SHOP = TRIALS_SHOP;
  static readonly GUILD_SHOP = GUILD_SHOP;
  static readonly FOG_SHOP = FOG_SHOP;
  static readonly CAOYUN_SHOP = CAOYUN_SHOP;
  static readonly HUFU_SHOP = HUFU_SHOP;
  static readonly LONGMAI_SHOP = LONGMAI_SHOP;
  static readonly FISH_SHOP = FISH_SHOP;
  static readonly JITAN_SHOP = JITAN_SHOP;
  static readonly TURNTABLESHOP = TURNTABLESHOP;
  uiClass = view('commonpanel/ExchangeShopPanel');

  private shopType = ZHEKOU_SHOP;
  private callBack: (() => void) | null = null;
  private tabType: readonly number[] = [];
  /** The first tab of a showing makes no sound. */
  private isFirst = true;
  /** The help text of the shop. */
  private notice = 0;
  /**
   * Keeps the last answer, also for `showHeld`, which takes the currency from it.
   */
  private goods: readonly GOODS[] = [];

  /** `callBack` runs at every closing, until another one is given. */
  show(type: number = ZHEKOU_SHOP, callBack: (() => void) | null = null): void {
    this.shopType = type;
    this.callBack = callBack;
    this.openAnew();
  }

  GC_SHOP_QUERY(...answer: Parameters<Handlers['ShopHandler']['GC_SHOP_QUERY']>): void {
    const [shopType, list] = answer;
    // Someone who flips quickly through the tabs gets answers for shops already left; drawing
    // those would put foreign goods under the current title.
    if (shopType !== this.shopType || !this.inStage()) return;
    // The help text is the tenth value of the answer; 0 means there is none, and the button is
    // hidden.
    this.notice = answer[9];
    this.ui.btnWenhao.visible = this.notice > 0;
    // The first article decides for the whole list: with an `order` above 0 a copy is sorted,
    // otherwise the order of the server stays. On an empty list the comparison is false.
    this.goods = list[0]?.order > 0 ? [...list].sort(this.orderlist) : list;
    // Made anew for each answer, so that the cells get the `shopType` these goods belong to.
    this.ui.list.renderHandler = new Handler(null, (cell: ShopGrid1, index: number) => {
      // The picture of the board belongs to a row, so it shows in the cells 0, 3, 6 and so on.
      cell.bgImage.visible = index % COLUMNS === 0;
      cell.setData(this.goods[index], shopType);
    });
    this.ui.list.array = [...this.goods];
    this.showHeld();
  }

  orderlist(a: GOODS, b: GOODS): number {
    return a.order - b.order;
  }

  override onFirst(): void {
    this.setDialog(true, 0.8, 2);
    // One closed screen is enough to hide the shop: FISH_SHOP goes if either of its two is closed.
    const isHidden = (type: number) => screensOf[type]?.some(id => PlatformManager.isInCloseList(id));
    // Worked out once, when the panel is first built, so the positions of the tabs stay the same
    // from then on.
    this.tabType = tabs.filter(type => !isHidden(type));
    const { tabList, moneyBox, btnWenhao } = this.ui;
    tabList.renderHandler = new Handler(this, this.drawTab);
    tabList.selectHandler = new Handler(this, this.choose);
    tabList.array = [...this.tabType];
    // Looks up the shop at the moment of the tap, as one handler serves every tab.
    moneyBox.on(Event.CLICK, this, () => ItemDefine.CG_ITEM_PATH(exchangeShops[this.shopType].currency));
    btnWenhao.on(Event.CLICK, this, () => CommonHelpPanel.instance.show(this.notice));
  }

  override onShow(): void {
    this.isFirst = true;
    const { tabList } = this.ui;
    // Gives -1 for a shop without a tab. Scrolling then goes to the start, no tab is selected, and
    // the goods are asked for below.
    const tab = this.tabType.indexOf(this.shopType);
    tabList.scrollTo(Math.max(tab, 0));
    // A new index reaches `choose` through the select handler. An unchanged one would not, so
    // `choose` is called directly and the goods are still fetched afresh.
    if (tabList.selectedIndex !== tab) tabList.selectedIndex = tab;
    else if (tab >= 0) this.choose(tab);
    // The wishing wheel leads to a shop that has no tab.
    if (tab < 0) this.ask();
  }

  override onHide(): void {
    // Runs when the panel goes, whatever closed it; without a callback nothing happens.
    this.callBack?.();
  }

  /** It is full again. */
  protected override onNewDay(): void {
    Msg.CG_SHOP_QUERY(this.shopType);
  }

  private drawTab(tab: ExchangeShopItem, index: number): void {
    const type = this.tabType[index];
    tab.setData(type, type === this.shopType);
  }

  private choose(index: number): void {
    // Clearing the selection passes -1 here, which must not index `tabType`.
    if (index < 0) return;
    this.shopType = this.tabType[index];
    if (!this.isFirst) MySoundManager.playUISound('page');
    this.isFirst = false;
    this.ask();
  }

  private ask(): void {
    this.ui.txtTitle.text = LangManager.getLang(exchangeShops[this.shopType].title);
    // Starts the next shop at the top instead of where the last one was left.
    this.ui.list.scrollTo(0);
    Msg.CG_SHOP_QUERY(this.shopType);
  }

  override showHeld(): void {
    // Without goods there is no currency to read, so the former icon and amount stay.
    if (this.goods.length === 0) return;
    // The first article stands for the whole shop: its currency is the one shown at the top.
    const [{ needItemID: id }] = this.goods;
    Utils.setItemIcon(this.ui.icon, id);
    this.ui.txtCnt.text = Utils.numberFix(heldOf({ id }));
  }
}

declare global {
  interface Features {
    ExchangeShopPanel: ExchangeShopPanel;
  }
}

features.ExchangeShopPanel = ExchangeShopPanel.instance;
