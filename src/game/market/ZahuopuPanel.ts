/*
 * Runs the street market, a frame whose signs switch between two shops, the stock exchange and the
 * memorial gate. Opening it stores the wanted tab, asks whether the gate may be entered, and lets
 * `onShow` select the tab through the hub. The hub calls `prepare`: the exchange and the gate may
 * enter at once, but a shop first requests its goods and enters when `GC_SHOP_QUERY` reports them.
 * Gate access and dots may arrive while the panel is closed, so they are kept in fields and
 * applied on showing.
 */
import { RoleSystemId } from '../../core';
import { view } from '../../engine';
import { Msg } from '../../net';
import { PlatformManager } from '../../platform';
import { Panel, PanelDefine, PanelManager, TabHub } from '../../ui';
import { features } from '../features';
import { RoleSystemData } from '../roleSystem/RoleSystemData';
import { SHOP_TYPE_MARKET, SHOP_TYPE_ZHANFA } from '../shop/shopTypes';

const { ROLE_SYSTEM_ID313, ROLE_SYSTEM_ID315 } = RoleSystemId;
const { PANEL_ID_2, PANEL_ID_317, PANEL_ID_5060, PANEL_ID_7009, PANEL_ID_7010 } = PanelDefine;

/** From one sign to the next. */
const STEP = 142;

/** The street market: shops, the stock exchange and the memorial gate under one roof. */
export class ZahuopuPanel extends Panel {
  uiClass = view('shop/ZahuopuPanel');

  static readonly ZAHUOPU = 0;
  static readonly ZHANFA = 1;
  static readonly QIANZHUANG = 2;
  static readonly HONGXIU = 3;
  static readonly instance = new ZahuopuPanel();

  /**
   * The tab last asked for, which may run ahead of the page the hub is showing while goods are on
   * their way.
   */
  private curType = ZahuopuPanel.ZAHUOPU;
  /** 1 when the player may enter the memorial gate. */
  private paiFangOpen = 0;
  /** Signs with news: a bit for each. */
  private dotList = 0;
  private hub!: TabHub;

  show(tab: number = ZahuopuPanel.ZAHUOPU): void {
    this.curType = tab;
    // The answer may come before or after the panel is on stage; both cases end in updateTabVis.
    Msg.CG_JIESHI_ENTER_QUERY();
    this.openAnew();
  }

  GC_JIESHI_ENTER_QUERY(paiFangOpen: number): void {
    // A platform that closes the gate overrides the server's permission.
    this.paiFangOpen = PlatformManager.isInCloseList(PANEL_ID_7009) ? 0 : paiFangOpen;
    if (this.inStage()) this.updateTabVis();
  }

  /** The goods of the chosen shop are there. */
  GC_SHOP_QUERY(): void {
    const { curType } = this;
    // Goods that arrive after the player has left, or has moved on to the exchange or the gate,
    // must not bring the shop up.
    if (!this.inStage() || curType > ZahuopuPanel.ZHANFA) return;
    // Goods for the shop already in view refresh it in place; otherwise the hub now makes the
    // switch that `prepare` held back.
    if (this.hub.shown === curType && features.ShopPanel?.inStage()) features.ShopPanel.openAnew();
    else this.hub.enter(curType);
  }

  showRed(dotList: number): void {
    this.dotList = dotList;
    if (!this.inStage()) return;
    const { iconRed1, iconRed2, iconRed3 } = this.ui;
    // Bit 0 is unused, as the first sign has no dot. Bits 1 to 3 belong to tabs 1 to 3: a dotList
    // of 6 is 2 + 4 and lights iconRed1 and iconRed2.
    [iconRed1, iconRed2, iconRed3].forEach((dot, i) => {
      dot.visible = (dotList & (2 << i)) !== 0;
    });
  }

  override onFirst(): void {
    this.setDialog(true, 0.8, 2);
    const { ShopPanel } = features;
    this.hub = new TabHub(this, {
      bar: this.ui.btnTab,
      box: this.ui.boxPanel,
      // Indexed by tab number, so the order must follow the four constants. Both shops share one
      // page, which is why curType has to tell them apart.
      page: tab => [ShopPanel, ShopPanel, features.StockPanel, features.StockMemorialGate][tab],
      choose: tab => this.prepare(tab),
    });
  }

  override onShow(): void {
    this.updateTabVis();
    this.showRed(this.dotList);
    this.hub.select(this.curType);
  }

  mainTypeChange(tab: number): void {
    this.hub.select(tab);
  }

  /** A shop waits for its goods. */
  private prepare(tab: number): boolean {
    // Recorded before the request, because GC_SHOP_QUERY uses it to decide which tab to enter.
    this.curType = tab;
    if (tab > ZahuopuPanel.ZHANFA) return true;
    features.ShopPanel?.show(tab === ZahuopuPanel.ZAHUOPU ? SHOP_TYPE_MARKET : SHOP_TYPE_ZHANFA);
    // Holds the hub back until the goods are there.
    return false;
  }

  updateTabVis(): void {
    const { btnTab, imgZs } = this.ui;
    // In tab order, like the signs in the bar.
    const seen = [
      true,
      RoleSystemData.isOpen(ROLE_SYSTEM_ID315, false) && !PlatformManager.isInCloseList(PANEL_ID_5060),
      RoleSystemData.isOpen(ROLE_SYSTEM_ID313, false) && !PlatformManager.isInCloseList(PANEL_ID_7010),
      this.paiFangOpen === 1,
    ];
    // Counts visible signs so that hidden ones leave no gap. With tab 1 hidden, the other three
    // stand at 0, 142 and 284, and the knot goes to 142 * 2 + 140 = 424.
    let count = 0;
    btnTab.items.forEach((sign, tab) => {
      sign.visible = seen[tab];
      if (seen[tab]) sign.y = STEP * count++;
    });
    imgZs.y = STEP * (count - 1) + 140;
  }
}

const market = ZahuopuPanel.instance;

// Three panel ids lead to this one instance and differ in the tab they open on.
PanelManager.register([PANEL_ID_2], market, () => market.show());
PanelManager.register([PANEL_ID_317], market, () => market.show(ZahuopuPanel.QIANZHUANG));
PanelManager.register([PANEL_ID_5060], market, () => market.show(ZahuopuPanel.ZHANFA));

declare global {
  interface Features {
    ZahuopuPanel: ZahuopuPanel;
  }
}

features.ZahuopuPanel = market;
