import { ItemDefine, LangManager, MySoundManager, Utils } from '../../core';
import { type Button, Event, Handler, type Label, view } from '../../engine';
import { type Handlers, Msg } from '../../net';
import { PlatformManager } from '../../platform';
import { CommonHelpPanel, fillShelves, heldOf, offerOf, Panel, PanelDefine } from '../../ui';
import { features } from '../features';
import {
  CAOYUN_SHOP,
  exchangeShops,
  FISH_SHOP,
  FOG_SHOP,
  GUILD_SHOP,
  HUFU_SHOP,
  LONGMAI_SHOP,
  SPORTS_SHOP,
  TRIALS_SHOP,
  ZHEKOU_SHOP,
} from './shopTypes';

const tabs = [
  ...[ZHEKOU_SHOP, SPORTS_SHOP, TRIALS_SHOP, GUILD_SHOP, FOG_SHOP],
  ...[CAOYUN_SHOP, HUFU_SHOP, LONGMAI_SHOP, FISH_SHOP],
];

/** The screens of the features whose currencies they take: where one is hidden, its shop is, too. */
const { PANEL_ID_4000, PANEL_ID_6000, PANEL_ID_515, PANEL_ID_5010 } = PanelDefine;
const screensOf: Record<number, readonly number[]> = {
  [FISH_SHOP]: [PANEL_ID_4000, PANEL_ID_6000],
  [CAOYUN_SHOP]: [PANEL_ID_515],
  [LONGMAI_SHOP]: [PANEL_ID_5010],
};

interface Tab {
  btnTab: Button;
  txtTab: Label;
}

/** Shops that take the currencies of features, a tab each. */
export class ExchangeShopPanel extends Panel {
  static readonly instance = new ExchangeShopPanel();
  uiClass = view('commonpanel/ExchangeShopPanel');

  private shopType = ZHEKOU_SHOP;
  private callBack: (() => void) | null = null;
  private tabType: readonly number[] = [];
  /** The first tab of a showing makes no sound. */
  private isFirst = true;
  /** The help text of the shop. */
  private notice = 0;

  /** `callBack` runs at every closing, until another one is given. */
  show(type: number = ZHEKOU_SHOP, callBack: (() => void) | null = null): void {
    this.shopType = type;
    this.callBack = callBack;
    this.openAnew();
  }

  GC_SHOP_QUERY(...answer: Parameters<Handlers['ShopHandler']['GC_SHOP_QUERY']>): void {
    const [shopType, list] = answer;
    if (shopType !== this.shopType || !this.inStage()) return;
    this.notice = answer[9];
    this.ui.btnWenhao.visible = this.notice > 0;
    const goods = list[0]?.order > 0 ? [...list].sort((a, b) => a.order - b.order) : list;
    fillShelves(
      this.ui.list,
      goods.map(each => ({ ...offerOf(each), tells: true })),
      (index, count) => Msg.CG_SHOP_BUY(shopType, goods[index].itemData.id, goods[index].itemIndex, count),
    );
    if (goods.length > 0) this.showMoney(goods[0].needItemID);
  }

  override onFirst(): void {
    this.setDialog(true, 0.8, 2);
    const isHidden = (type: number) => screensOf[type]?.some(id => PlatformManager.isInCloseList(id));
    this.tabType = tabs.filter(type => !isHidden(type));
    const { tabList, moneyBox, btnWenhao } = this.ui;
    tabList.renderHandler = new Handler(this, this.drawTab);
    tabList.selectHandler = new Handler(this, this.choose);
    tabList.array = [...this.tabType];
    moneyBox.on(Event.CLICK, this, () => ItemDefine.CG_ITEM_PATH(exchangeShops[this.shopType].currency));
    btnWenhao.on(Event.CLICK, this, () => CommonHelpPanel.instance.show(this.notice));
  }

  override onShow(): void {
    this.isFirst = true;
    const { tabList } = this.ui;
    const tab = this.tabType.indexOf(this.shopType);
    tabList.scrollTo(Math.max(tab, 0));
    if (tabList.selectedIndex !== tab) tabList.selectedIndex = tab;
    else if (tab >= 0) this.choose(tab);
    // The wishing wheel leads to a shop that has no tab.
    if (tab < 0) this.ask();
  }

  override onHide(): void {
    this.callBack?.();
  }

  private drawTab({ btnTab, txtTab }: Tab, index: number): void {
    const type = this.tabType[index];
    btnTab.selected = type === this.shopType;
    txtTab.text = exchangeShops[type].title;
    txtTab.color = btnTab.selected ? '#84201a' : '#e8cf9f';
  }

  private choose(index: number): void {
    if (index < 0) return;
    this.shopType = this.tabType[index];
    if (!this.isFirst) MySoundManager.playUISound('page');
    this.isFirst = false;
    this.ask();
  }

  private ask(): void {
    this.ui.txtTitle.text = LangManager.getLang(exchangeShops[this.shopType].title);
    Msg.CG_SHOP_QUERY(this.shopType);
  }

  private showMoney(id: number): void {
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
