import { GameEvent, GameEventManager, ItemDefine, LangManager, RoleSystemId, Utils } from '../../core';
import { Event, pointer, view } from '../../engine';
import { askOnce, type GOODS, type Handlers, Msg } from '../../net';
import { Alert, CenterBroadcast, countdown, fillShelves, heldOf, offerOf, Panel, signals } from '../../ui';
import { features } from '../features';
import { openScreen } from '../openScreen';
import { RoleSystemData } from '../roleSystem/RoleSystemData';
import { currencyName } from './currencyName';
import { ExchangeShopPanel } from './ExchangeShopPanel';
import { MoneyTreePanel } from './moneyTree/MoneyTreePanel';
import { RuneShopPanel } from './RuneShopPanel';
import { ShopZidongListDialog } from './ShopZidongListDialog';
import { SHOP_TYPE_ZHANFA } from './shopTypes';

type Answer = Parameters<Handlers['ShopHandler']['GC_SHOP_QUERY']>;

const GREEN = signals().good;

/** What the last answer said. */
interface Shop {
  type: number;
  list: readonly GOODS[];
  /** When other goods come by themselves, in ms. */
  leftSec: number;
  /** What a paid refresh costs. */
  refreshItemID: number;
  refreshItemCnt: number;
  /** Free refreshes left today, and paid ones used. */
  freeCnt: number;
  freeMax: number;
  diamondCnt: number;
  diamondMax: number;
}

/** A shop of the street market, whose goods change. The market opens it when they are there. */
export class ShopPanel extends Panel {
  static readonly instance = new ShopPanel();
  uiClass = view('shop/ShopPanel');

  private shop!: Shop;
  /** The shop that the player wants to see. Answers also come for others, in which he buys elsewhere. */
  private asked = 0;
  /** Whether a paid refresh is asked about first; until the client starts anew. */
  private alert = true;
  /** 1 while the server buys by itself what the player has chosen. */
  private isActive = 0;
  /** The goods shown last, by their numbers. */
  private laid = '';

  show(type: number): void {
    this.asked = type;
    Msg.CG_SHOP_QUERY(type);
    if (type === SHOP_TYPE_ZHANFA) Msg.CG_SHOP_ACTIVE_QUERY(type);
  }

  GC_SHOP_QUERY(...answer: Answer): void {
    const [type, list, refreshItemID, refreshItemCnt, nextRefreshTime, freeCnt, freeMax, diamondCnt, diamondMax] = answer;
    if (type !== this.asked) return;
    const leftSec = Date.now() + nextRefreshTime * 1000;
    this.shop = { type, list, leftSec, refreshItemID, refreshItemCnt, freeCnt, freeMax, diamondCnt, diamondMax };
    features.ZahuopuPanel?.GC_SHOP_QUERY();
  }

  GC_SHOP_ACTIVE_QUERY(isActive: number, _shopType: number): void {
    this.isActive = isActive;
    if (this.initFlag) this.ui.btnAuto.selected = isActive === 1;
  }

  override onFirst(): void {
    const { btnRefresh, btnAuto, btnList, btnExchange, btnRunes, btnMoney, txtTAlk } = this.ui;
    btnRefresh.on(Event.CLICK, this, this.refresh);
    btnAuto.on(Event.CLICK, this, this.onSelect);
    btnList.on(Event.CLICK, this, this.onZidong);
    btnExchange.on(Event.CLICK, this, () => ExchangeShopPanel.instance.show());
    btnRunes.on(Event.CLICK, this, () => RuneShopPanel.instance.open());
    btnMoney.on(Event.CLICK, this, () => openScreen(MoneyTreePanel.instance));
    GameEventManager.on(GameEvent.REFRESH_RED, this, this.refreshRed);
    const refresh = Utils.font(LangManager.getLang('刷新'), GREEN, 22);
    txtTAlk.innerHTML = LangManager.getLangArg('记得常来看看，点击{1}能刷出珍贵宝物哦！', [refresh]);
  }

  override onShow(): void {
    const { ui, shop, isActive } = this;
    const isTactics = shop.type === SHOP_TYPE_ZHANFA;
    ui.boxStore.visible = !isTactics;
    ui.boxTactics.visible = isTactics;
    ui.btnAuto.selected = isActive === 1;
    this.showGoods();
    this.showRefresh();
    this.refreshRed();
  }

  override onHide(): void {
    this.laid = '';
  }

  private refreshRed(): void {
    this.ui.redMoney.visible = RoleSystemData.isRed(RoleSystemId.ROLE_SYSTEM_ID402);
  }

  private showGoods(): void {
    const { type, list } = this.shop;
    const marksOf = ({ vipLv, arg }: GOODS) =>
      type === SHOP_TYPE_ZHANFA ? [...(vipLv > 0 ? ['vip'] : []), ...(arg[0] ? ['zhanfa'] : [])] : [];
    const offers = list.map(goods => ({
      ...offerOf(goods),
      marks: marksOf(goods).map(mark => `res/image/com/shop/${mark}.png`),
    }));
    fillShelves(this.ui.scroll, offers, (index, count) => {
      const { itemData, itemIndex } = list[index];
      Msg.CG_SHOP_BUY(type, itemData.id, itemIndex, count);
    });
    // After a purchase the goods are the same, and the list stays where it is.
    const laid = list.map(({ itemIndex }) => itemIndex).join();
    if (laid !== this.laid) this.ui.scroll.scrollTo(0);
    this.laid = laid;
  }

  private showRefresh(): void {
    const { ui, shop } = this;
    countdown(ui.txtTime, shop.leftSec, { format: Utils.toClockHMS, box: ui.boxTime });
    ui.free.visible = shop.freeCnt !== 0;
    ui.noFree.visible = !ui.free.visible;
    ui.txtCnt.text = `(${shop.freeCnt}/${shop.freeMax})`;
    ui.txtCost.text = shop.refreshItemCnt;
    ui.txtRefreshCnt.text = `(${shop.diamondCnt}/${shop.diamondMax})`;
    if (shop.refreshItemID !== 0) Utils.setItemIcon(ui.spZuanshi, shop.refreshItemID);
  }

  private refresh(): void {
    const { freeCnt, diamondCnt, diamondMax } = this.shop;
    if (freeCnt !== 0) this.sendRefresh();
    else if (diamondCnt >= diamondMax) CenterBroadcast.show(LangManager.getLang('今日刷新次数已用完'));
    else if (this.alert) this.askForRefresh();
    else this.payRefresh();
  }

  private askForRefresh(): void {
    const { refreshItemID: id, refreshItemCnt } = this.shop;
    const count = (value: string | number) => Utils.font(value, GREEN, 24);
    const args = [count(refreshItemCnt), currencyName(id), count(Utils.numberFix(heldOf({ id })))];
    Alert.show(
      LangManager.getLangArg('是否花费{1}{2}（拥有：{3}）进行刷新？', args),
      (answer, checked) => {
        this.alert = !checked;
        if (answer === Alert.CONFIRM) this.payRefresh();
      },
      Alert.TWO,
      true,
    );
  }

  private payRefresh(): void {
    const { refreshItemID: id, refreshItemCnt } = this.shop;
    const isMoney = id === ItemDefine.ITEM_GOLD || id === ItemDefine.ITEM_ZUANSHI;
    if (refreshItemCnt <= heldOf({ id })) this.sendRefresh();
    else CenterBroadcast.show(LangManager.getLangArg('{1}不足', [isMoney ? currencyName(id) : '消耗品']));
  }

  /** A second tap would pay where the first has taken the last free one, for goods that nobody has seen. */
  private sendRefresh(): void {
    pointer.spendDoubleTap(this.ui.btnRefresh);
    askOnce('GC_SHOP_QUERY', () => Msg.CG_SHOP_REFRESH(this.shop.type));
  }

  /** Buying by itself goes on or off. */
  onSelect(): void {
    const { type } = this.shop;
    this.isActive = 1 - this.isActive;
    Msg.CG_SHOP_AUTO_BUY_ACTIVE(this.isActive, type);
    Msg.CG_SHOP_ACTIVE_QUERY(type);
  }

  onZidong(): void {
    ShopZidongListDialog.instance.show(this.shop.type);
  }
}

declare global {
  interface Features {
    ShopPanel: ShopPanel;
  }
}

features.ShopPanel = ShopPanel.instance;
