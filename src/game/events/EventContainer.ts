import { GameEvent, GameEventManager, Global, LangManager } from '../../core';
import { Ease, Handler, type List, type Sprite, Tween, type View, view } from '../../engine';
import { Msg, type YunYingFuncNet } from '../../net';
import { NodeEffectConfig, Panel, PanelManager, TabHub, type WonderfulWelfareItem } from '../../ui';
import type { EventPage } from './EventPage';

const SECOND = 1000;

type Wanted = (event: YunYingFuncNet, index: number) => boolean;

/** A screen for a group of events: a tab for each, and the page of the chosen one. `containers.ts` has one for each group. */
export abstract class EventContainer extends Panel {
  abstract override uiClass: new () => View & { list: List; boxPage: Sprite };

  /** The events, in the order of the server. */
  list: YunYingFuncNet[] = [];
  /** The group that `list` belongs to. */
  protected listed = 0;
  curIndex = 0;

  /** The group to ask for. */
  protected group = 0;
  /** Opens first and then asks for the events. Other containers open when the list of events arrives. */
  protected opensFirst = false;
  /** Does not open, or closes, if there are no events. */
  protected needsEvents = false;
  protected hub!: TabHub;

  /** Finds the event to open when the list arrives. */
  private wanted: Wanted | null = null;
  /** The event that was shown last, to open it again after another screen. 0 once the player has closed the container. */
  private lastID = 0;
  /** Events whose tabs were removed. The server may still list them. */
  private readonly retired = new Set<number>();
  /** The time at which `leftTime` of the events was right. */
  private heardAt = 0;

  override onFirst(): void {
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
    if (this.opensFirst) this.ask();
    else this.updatePanel();
    this.ui.list.getComponent(NodeEffectConfig)?.startEffect(this.ui.list);
  }

  override onHide(manualClose: boolean): void {
    if (!manualClose) return;
    this.lastID = 0;
    this.wanted = null;
    this.retired.clear();
  }

  GC_YUNYING_GROUP_LIST(panelID: number, list: YunYingFuncNet[]): void {
    this.list = list.filter(({ id }) => !this.retired.has(id));
    if (panelID !== this.listed) this.lastID = 0;
    this.listed = panelID;
    this.heardAt = Global.now;
    list.forEach(fixEnd);
    const isOver = this.needsEvents && this.list.length === 0;
    if (this.inStage() && isOver) this.close();
    else if (this.opensFirst) this.updatePanel();
    else if (!isOver) this.showAnswer(() => this.updatePanel());
  }

  GC_YUNYING_GROUP_UPDATE(_panelID: number, data: YunYingFuncNet): void {
    if (!this.inStage()) return;
    this.age();
    fixEnd(data);
    this.list = this.list.map(event => (event.id === data.id ? data : event));
    this.redraw();
  }

  /** Draws the tabs, and opens the chosen page again. */
  updatePanel(): void {
    if (!this.inStage()) return;
    const { list, wanted } = this;
    this.ui.list.array = list;
    this.wanted = null;
    if (list.length === 0) {
      this.hub.clear();
      return;
    }
    const last = list.findIndex(({ id }) => id === this.lastID);
    const asked = wanted ? list.findLastIndex(wanted) : -1;
    this.select([asked, last].find(index => index >= 0) ?? this.first);
  }

  goToShop(panelID: number): void {
    const wanted = PanelManager.getPanel(panelID);
    const index = this.list.findIndex(event => wanted !== undefined && PanelManager.getPanel(event.panelID) === wanted);
    if (!this.inStage() || index < 0) return;
    this.select(index);
    dropTabs(this.ui.list);
  }

  retire(actID: number): void {
    this.retired.add(actID);
    if (this.list.every(({ id }) => this.retired.has(id))) this.close();
    else this.ask();
  }

  showPage(group: number, panelID: number): void {
    // From an icon of the city, not back to what the player has left through the tabs below.
    if (panelID === 0 && !this.inStage()) this.lastID = 0;
    this.begin(group, event => event.panelID === panelID);
  }

  redraw(): void {
    this.ui.list.array = this.list;
  }

  /** Asks for a group, and opens at the event that `wanted` finds. */
  protected begin(group: number, wanted: Wanted): void {
    this.group = group;
    this.wanted = wanted;
    if (this.opensFirst) this.openAnew();
    else this.ask();
  }

  /** The tab to open if no event was asked for. */
  protected get first(): number {
    return 0;
  }

  protected pageOf(index: number): Panel | undefined {
    return this.list[index] && PanelManager.getPanel(this.list[index].panelID);
  }

  /** The effect on a tab, and how many px above the middle it plays. */
  protected effectOf(event: YunYingFuncNet, _isChosen: boolean): readonly [effect: number, lift: number] {
    return [event.effect, 0];
  }

  /** Called when the page of an event has opened. */
  protected onChosen(_event: YunYingFuncNet): void {}

  private ask(): void {
    const send = () => Msg.CG_YUNYING_GROUP_LIST(this.group);
    if (this.opensFirst) send();
    else this.request(send);
  }

  private select(index: number): void {
    this.hub.select(index);
    this.ui.list.scrollTo(index);
  }

  private choose(index: number, page: EventPage): boolean {
    // Let the player see the end of a draw before the page changes.
    if (index !== this.curIndex && (this.pageOf(this.curIndex) as EventPage | undefined)?.getRun?.()) {
      this.hub.refuse();
      return false;
    }
    this.curIndex = index;
    this.age();
    const event = this.list[index];
    this.lastID = event.id;
    page.begin(event, this.listed, this);
    this.hub.enter(index);
    page.ask();
    this.onChosen(event);
    this.redraw();
    this.reveal(index);
    return false;
  }

  /** Shows a tab that is cut off at an end of the bar, and half of the next one: so the player can tap on from tab to tab. */
  private reveal(index: number): void {
    const { list } = this.ui;
    const { scrollBar } = list;
    const tab = list.getCell(index);
    if (!scrollBar || !tab) return;
    const step = tab.width + list.spaceX;
    const first = scrollBar.value / step;
    const seen = list.width / step;
    if (index < first) list.tweenTo(index - 0.5);
    else if (index + 1 > first + seen) list.tweenTo(index + 1.5 - seen);
  }

  /** Subtracts the time that has passed from `leftTime` of all events. */
  private age(): void {
    const passed = Math.floor((Global.now - this.heardAt) / SECOND);
    this.heardAt += passed * SECOND;
    for (const event of this.list) event.leftTime = Math.max(event.leftTime - passed, 0);
  }

  private drawTab(tab: WonderfulWelfareItem, index: number): void {
    const event = this.list[index];
    const isChosen = index === this.curIndex;
    const name = event.isBuy > 0 ? LangManager.getLangArg('{1}·已购', [event.name]) : event.name;
    tab.setData('', name, isChosen, event.red === 1, ...this.effectOf(event, isChosen));
  }
}

/** The tabs come down from above, to show that another one is chosen. */
export function dropTabs(list: List): void {
  // A second tween would start from where the first one has brought them, and end at the wrong place.
  if (!Tween.has(list)) Tween.from(list, { y: list.y - list.height / 4 }, 150, Ease.linear, null, 0, true);
}

/** Turns the seconds until the end into the time of the end, in ms. */
function fixEnd(event: YunYingFuncNet): void {
  event.endTime = Global.now + event.endTime * SECOND;
}

const HEADER = 'cm_tubiaodi';

/** A container that fills the screen. */
export abstract class EventScreen extends EventContainer {
  uiClass = view('yuying/AbsActiviytPanel');
  /** So that the head bar shows how many the player has. */
  readonly takesIngots = true;

  /** The number of the group. */
  get nowPanelID(): number {
    return this.listed;
  }

  override onFirst(): void {
    super.onFirst();
    this.setFull();
  }

  override onShow(): void {
    GameEventManager.event(GameEvent.OPEN_HEAD, this);
    GameEventManager.event(GameEvent.OPEN_MENU, [this]);
    super.onShow();
  }

  override updatePanel(): void {
    if (!this.inStage()) return;
    const { ui, header: picture } = this;
    if (picture) ui.imgHeader.skin = `res/image/com/welfare/${picture}.png`;
    ui.boxNone.visible = this.list.length === 0;
    super.updatePanel();
  }

  /** The picture behind the tabs. If undefined, the last picture stays. */
  protected get header(): string | undefined {
    return HEADER;
  }
}

/** A container in a dialog. Its title is the name of the chosen event. */
export abstract class EventDialog extends EventContainer {
  uiClass = view('yuying/tequan/TequanMainPanel');
  /** The effect with which the dialog opens, as in `setDialog`. */
  protected entrance = 2;

  /** The number of the page that is shown, or 0. */
  get nowPanelID(): number {
    return (this.inStage() && this.list[this.curIndex]?.panelID) || 0;
  }

  override onFirst(): void {
    super.onFirst();
    this.setDialog(true, 0.8, this.entrance);
  }

  protected override onChosen({ name }: YunYingFuncNet): void {
    this.ui.txtTitle.text = name;
  }
}
