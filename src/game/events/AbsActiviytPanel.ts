import { GameEvent, GameEventManager, Global } from '../../core';
import { Ease, Handler, Tween, view } from '../../engine';
import { type AbsActMsg, Msg, type YunYingFuncNet } from '../../net';
import { NodeEffectConfig, Panel, PanelManager, TabHub, type WonderfulWelfareItem } from '../../ui';
import { features } from '../features';
import type { EventPage } from './EventPage';

const SECOND = 1000;
/** The group whose chosen tab glows, and how. */
const GLOWING = 110;
const GLOW = 10504;
const LIFT = 25;
const DROP = 150;

const HEADER = 'cm_tubiaodi';
/** The group that has a picture for each of its events. */
const LAIRS = 410;
const lairs: Record<number, string> = { 521: 'huodong_longlingbg', 531: 'huodong_shangbg', 541: 'huodong_guigubg' };

/** Holds the pages of all groups of timed events that have no screen of their own. */
export class AbsActiviytPanel extends Panel {
  static readonly instance = new AbsActiviytPanel();
  uiClass = view('yuying/AbsActiviytPanel');

  list: YunYingFuncNet[] = [];
  nowPanelID = 0;
  curIndex = 0;
  /** The events themselves, in their order, where the server has listed them. */
  absActMsg: readonly AbsActMsg[] = [];

  private openType = 0;
  /** When the seconds in the list were true. */
  private heardAt = 0;
  private hub!: TabHub;

  /** Sub-panels ask for their group, and the answer opens the container. */
  show(group: number): void {
    Msg.CG_YUNYING_GROUP_LIST(group);
  }

  override onFirst(): void {
    this.setFull();
    const { list, boxPage: box } = this.ui;
    list.renderHandler = new Handler(this, this.drawTab);
    this.hub = new TabHub(this, {
      bar: list,
      box,
      page: index => this.pageOf(index),
      choose: (index, page) => this.choose(index, page as EventPage),
    });
  }

  override onShow(): void {
    GameEventManager.event(GameEvent.OPEN_HEAD, this);
    GameEventManager.event(GameEvent.OPEN_MENU, [this]);
    this.updatePanel();
    this.ui.list.getComponent(NodeEffectConfig)?.startEffect(this.ui.list);
  }

  override onHide(manualClose: boolean): void {
    if (manualClose) this.openType = 0;
  }

  GC_YUNYING_GROUP_LIST(panelID: number, list: YunYingFuncNet[]): void {
    this.list = list;
    if (panelID !== this.nowPanelID) this.openType = 0;
    this.nowPanelID = panelID;
    this.heardAt = Global.now;
    list.forEach(fixEnd);
    if (this.inStage()) this.updatePanel();
    else this.open();
  }

  GC_YUNYING_GROUP_UPDATE(_panelID: number, data: YunYingFuncNet): void {
    if (!this.inStage()) return;
    this.age();
    fixEnd(data);
    this.list = this.list.map(event => (event.id === data.id ? data : event));
    this.redraw();
  }

  GC_ABS_ACT_QUERY(panelID: number, list: readonly AbsActMsg[]): void {
    this.absActMsg = [...list].sort((a, b) => a.order - b.order);
    this.nowPanelID = panelID;
    if (this.inStage()) this.updatePanel();
    else this.open();
  }

  GC_ABS_ACT_UINON_ZHULI_BUY(_id: number, _count: number, panelID: number, isRed: number): void {
    const event = this.list.findLast(event => event.panelID === panelID);
    if (!this.inStage() || !event) return;
    event.red = isRed;
    this.redraw();
  }

  /** Draws the tabs anew, and opens the chosen page anew. */
  updatePanel(): void {
    if (!this.inStage()) return;
    this.showHeader();
    this.ui.list.array = this.list;
    if (this.list.length > 0) this.select(this.openType < this.list.length ? this.openType : 0);
    else this.hub.clear();
  }

  /** Goes to the page that has this number. */
  goToShop(panelID: number): void {
    const wanted = PanelManager.getPanel(panelID);
    const index = this.list.findIndex(event => wanted !== undefined && PanelManager.getPanel(event.panelID) === wanted);
    if (!this.inStage() || index < 0) return;
    this.select(index);
    const { list } = this.ui;
    // Begun anew on its way, it would stay where it is.
    if (!Tween.has(list)) Tween.from(list, { y: list.y - list.height / 4 }, DROP, Ease.linear, null, 0, true);
  }

  /** Pages call it; there is nothing to hide any more. */
  hideBtnBack(_flag: boolean): void {}

  private select(index: number): void {
    this.hub.select(index);
    this.ui.list.scrollTo(index);
  }

  private pageOf(index: number): Panel | undefined {
    return this.list[index] && PanelManager.getPanel(this.list[index].panelID);
  }

  /** Tells the page what it is to show. */
  private choose(index: number, page: EventPage): boolean {
    // What runs on a page comes to its end first, and is seen.
    if (index !== this.curIndex && (this.pageOf(this.curIndex) as EventPage | undefined)?.getRun?.()) {
      this.hub.refuse();
      return false;
    }
    this.curIndex = this.openType = index;
    this.age();
    const data = this.list[index];
    const { id: actID, panelID, leftTime: leftTimeValue } = data;
    page.actID = actID;
    page.mainPanelID = this.nowPanelID;
    page.panelID = panelID;
    page.leftTimeValue = leftTimeValue;
    page.setPanelID?.(panelID);
    page.data = data;
    this.hub.enter(index);
    Msg.CG_ABS_ACT_DETAIL_QUERY(actID);
    this.redraw();
    return false;
  }

  /** The time that was left goes on while nobody looks. */
  private age(): void {
    const passed = Math.floor((Global.now - this.heardAt) / SECOND);
    this.heardAt += passed * SECOND;
    for (const event of this.list) event.leftTime = Math.max(event.leftTime - passed, 0);
  }

  private redraw(): void {
    this.ui.list.array = this.list;
  }

  private drawTab(tab: WonderfulWelfareItem, index: number): void {
    const { name, red } = this.list[index];
    const isChosen = index === this.curIndex;
    tab.setData('', name, isChosen, red === 1, isChosen && this.nowPanelID === GLOWING ? GLOW : 0, LIFT);
  }

  private showHeader(): void {
    const picture = this.nowPanelID === LAIRS ? lairs[this.list[0]?.id] : HEADER;
    if (picture) this.ui.imgHeader.skin = `res/image/com/welfare/${picture}.png`;
  }
}

/** Seconds become a moment that stays true. */
function fixEnd(event: YunYingFuncNet): void {
  event.endTime = Global.now + event.endTime * SECOND;
}

declare global {
  interface Features {
    AbsActiviytPanel: AbsActiviytPanel;
  }
}

features.AbsActiviytPanel = AbsActiviytPanel.instance;
for (const group of [110, 410, 501])
  PanelManager.register([group], AbsActiviytPanel.instance, () => AbsActiviytPanel.instance.show(group));
