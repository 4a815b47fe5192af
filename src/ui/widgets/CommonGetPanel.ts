import { features, GameEvent, GameEventManager, Hero, RoleAttr, Utils } from '../../core';
import { Event, Handler, type Picture, timer, view } from '../../engine';
import { type GetWayBuy, type GetWayCard, type GetWayNomal, type GetWayShop, handle, type ItemData, Msg } from '../../net';
import { GridType } from '../grids';
import { BagData } from '../items';
import { Panel } from '../Panel';
import { PanelManager } from '../PanelManager';
import { UIManager } from '../UIManager';
import { heldOf, lacking } from './costs';
import { MoneyItem } from './MoneyItem';

type Way = GetWayNomal | GetWayBuy | GetWayCard | GetWayShop;

/** How long an answer waits, in ms, when the player has asked for something else since. */
const PATIENCE = 1000;
/** Sources with this number have no screen to open. */
const NOWHERE = 200;
/** The steps of the feature tutorials that lead here themselves. */
const isOwnStep = (id: number) => id >= 125 && id <= 128;

/** Says where there is more of what the player lacks: one tab for each thing, with the ways to get it. */
export class CommonGetPanel extends Panel {
  static readonly instance = new CommonGetPanel();
  uiClass = view('tip/CommonGetPanel');

  /** What is needed; `cnt` says how much. */
  itemList: ItemData[] = [];
  dataList: Way[] = [];
  curIndex = -1;
  /** Runs once, when the dialog closes or a full screen puts it away: then whoever asked may be gone as well. */
  callBack: (() => void) | null = null;
  private roleAttrKey = 0;
  /** What there was too little of. Of the rest the player only wants to know where it comes from. */
  private missing: readonly ItemData[] = [];
  /** Questions that are not answered yet. */
  private awaited = 0;

  /** With `RoleAttr.POP` or `RoleAttr.EXP` all people or land count, also what is in use. */
  show(value: ItemData | readonly ItemData[] | null, roleAttrKey = 0): void {
    const list = value ? [value].flat() : [];
    if (list.length === 0) return;
    this.itemList = list;
    this.missing = lacking(list);
    this.roleAttrKey = roleAttrKey;
    this.showAnswer();
  }

  /** How much of each is missing; below 0 where there is more than enough. */
  get needBuyCnt(): number[] {
    return this.itemList.map(item => item.cnt - this.ownedOf(item));
  }

  private ownedOf(item: ItemData): number {
    return this.roleAttrKey ? Hero.getAttr(this.roleAttrKey) : heldOf(item);
  }

  override onFirst(): void {
    this.setDialog();
    this.ui.btnType.selectHandler = new Handler(this, this.choose);
    this.ui.list.renderHandler = new Handler(this, this.drawWay);
    this.ui.grid.setType(GridType.ITEM1);
  }

  override onShow(): void {
    this.showTabs();
    timer.once(500, this, this.endGuide);
  }

  override onHide(): void {
    this.curIndex = -1;
    timer.clear(this, this.check);
    const { callBack } = this;
    this.callBack = null;
    callBack?.();
  }

  /** Goods of the city come in by themselves. */
  showAmount(): void {
    const item = this.itemList[this.curIndex];
    if (item && this.inStage()) this.showItem(item);
  }

  override showHeld(): void {
    this.showAmount();
    // None are there before the answer has come.
    if (this.dataList.length > 0) this.ui.list.refresh();
  }

  /** The bag has changed. */
  updateUI(): void {
    if (this.inStage()) timer.once(200, this, this.check);
  }

  GC_ITEM_GETWAY(places: GetWayNomal[], purchases: GetWayBuy[], cards: GetWayCard[], offers: GetWayShop[]): void {
    // Some have no limit.
    const open = offers.filter(({ item }) => item.maxCanBuy === 0 || item.nowBuy < item.maxCanBuy);
    const ways = [...purchases, ...cards, ...open, ...places];
    this.awaited = Math.max(this.awaited - 1, 0);
    // An answer does not say what it is about: only the last one is sure to fit. That one may never come.
    timer.once(this.awaited > 0 ? PATIENCE : 0, this, this.showWays, [ways]);
  }

  private showWays(ways: Way[]): void {
    this.awaited = 0;
    if (!this.inStage()) return;
    this.dataList = ways;
    this.showItem(this.itemList[this.curIndex]);
    this.ui.list.array = this.dataList;
  }

  private showItem(item: ItemData): void {
    const { txtItemName, txtHaveCnt, txtNeedCnt, imgPro, grid } = this.ui;
    const isExp = this.roleAttrKey === RoleAttr.EXP;
    const owned = this.ownedOf(item);
    const needed = isExp ? Hero.getAttr(RoleAttr.EXP_MAX) : item.cnt;
    txtItemName.text = item.name;
    txtHaveCnt.text = Utils.formatNumber(owned);
    txtHaveCnt.color = owned < needed ? '#ff8282' : '#ffffff';
    txtNeedCnt.text = `/${Utils.formatNumber(needed)}`;
    const share = needed > 0 ? Math.min(owned / needed, 1) : 1;
    imgPro.drawing.clear().rect(0, 0, 416 * share + 1, 30, '#000000');
    grid.setItemData(item);
    grid.setCount(isExp ? MoneyItem.getValue(item.id) : owned);
  }

  private drawWay(cell: { setData(way: Way): void }, index: number): void {
    cell.setData(this.dataList[index]);
  }

  private showTabs(): void {
    const { btnType, boxSingle } = this.ui;
    if (this.itemList.length === 0) {
      this.close();
      return;
    }
    btnType.visible = this.itemList.length > 1;
    boxSingle.visible = !btnType.visible;
    btnType.items.forEach((tab, i) => {
      const item = this.itemList[i];
      tab.visible = item !== undefined;
      if (item) Utils.setItemIcon(tab.childNamed('imgIcon') as Picture, item.icon);
    });
    this.curIndex = 0;
    btnType.selectedIndex = 0;
    this.begin();
  }

  private choose(index: number): void {
    if (index === this.curIndex) return;
    this.curIndex = index;
    this.begin();
  }

  /** The ways to the thing before would get as much of that as is missing of this one. */
  private begin(): void {
    const { list } = this.ui;
    this.showItem(this.itemList[this.curIndex]);
    list.array = this.dataList = [];
    list.isEmpty = false;
    this.ask();
  }

  private ask(): void {
    this.awaited++;
    Msg.CG_ITEM_GETWAY(this.itemList[this.curIndex].id);
  }

  /** Drops what the player has enough of by now. */
  private check(): void {
    const item = this.itemList[this.curIndex];
    if (!item) this.close();
    else if (this.ownedOf(item) < item.cnt || !this.missing.includes(item)) this.ask();
    else {
      this.itemList.splice(this.curIndex, 1);
      this.showTabs();
    }
  }

  /** Also from the places where other screens say that a thing is to be had. */
  follow([panelID, arg]: [number, unknown]): void {
    if (panelID === NOWHERE) return;
    if (features.BattleEndPanel?.inStage()) features.BattleEndPanel.onClose();
    PanelManager.open(panelID, [arg]);
    this.close();
  }

  private endGuide(): void {
    const guide = features.SystemGuideManager;
    const step = guide?.list[guide.curIndex]?.guideList[guide.curStep];
    if (step && isOwnStep(step.id)) guide!.skipStep();
    else UIManager.stopGuide();
  }
}

const dialog = CommonGetPanel.instance;

dialog.answersTo('CG_ITEM_PATH', 'CG_ITEM_QUERY');
GameEventManager.on(GameEvent.OPEN_TUJIN, dialog, dialog.follow);
GameEventManager.on(GameEvent.UPDATE_PRODUCT, dialog, dialog.showAmount);
BagData.changes.on(Event.CHANGE, dialog, dialog.updateUI);
handle('ItemHandler', {
  GC_ITEM_GETWAY: dialog.GC_ITEM_GETWAY.bind(dialog),
  GC_ITEM_QUERY(item): void {
    // An empty record says that there is no such item.
    if (!item.id) return;
    if (features.MainLevelInfoPanel?.inStage()) features.MainLevelInfoPanel.openGetWayPanel(item);
    else if (features.PromotionRewordPanel?.inStage()) features.PromotionRewordPanel.openGetWayPanel(item);
    // Who is refused something is told how much of it was asked for.
    else dialog.show(Object.assign(item, { cnt: Math.max(item.cnt, 1) }));
  },
});
