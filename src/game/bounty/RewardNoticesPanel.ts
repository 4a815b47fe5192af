/*
 * Keeps the bounties the server sends and shows them sorted, with buttons to take, speed up,
 * collect or replace them. A base message sets the prices and empties the lists, list messages
 * fill them again, and later messages add, change or remove single bounties. `totalTask` holds all
 * of them and `needShowTask` the ones shown first; both share the same task objects, so counting
 * down in one shows in the other. Time runs on the local clock between messages. Handlers mostly
 * check `inStage` before they touch the screen, as messages also come while it is closed.
 */
import { GameEvent, GameEventManager, HelpDefine, ItemDefine, LangManager, MySoundManager, Utils } from '../../core';
import { Event, timer, view } from '../../engine';
import { askOnce, type BarTaskData, type Handlers, handle, type ItemData, Msg } from '../../net';
import { PlatformManager } from '../../platform';
import {
  Alert,
  BagData,
  CenterBroadcast,
  CommonHelpPanel,
  GridLogic,
  NodeEffectConfig,
  Panel,
  PanelDefine,
  PanelManager,
  type RapidScrollView,
  rapidList,
} from '../../ui';
import { RewardNoticeDetailPanel } from './RewardNoticeDetailPanel';
import { rarities } from './rarities';

type Base = Parameters<Handlers['TaskHandler']['GC_BARTASK_QUERY_BASE']>;

const { ITEM_ZUANSHI, ITEM_XUANSHANGZHI, ITEM_XUANSHANGCHONGZHI } = ItemDefine;
/**
 * Has to match the width of `imgBar` in the scene.
 */
const FULL_BAR = 240;
/**
 * The three states are also the sort order and the index of the button shown in a row, so their
 * values cannot be changed alone.
 */
const DONE = 0;
const WAITING = 1;
const RUNNING = 2;
const NEW = 2;
const REFRESHED = 5;
/** From here on it is a pity to lose one. */
const RARE = 5;

/**
 * With a `needTime` of 3600, a `leftTime` of 0 is done, 1200 is running and 3600 is waiting. Done
 * is tested first, so time counted below zero still ends there.
 */
function stateOf({ leftTime, needTime }: BarTaskData): number {
  if (leftTime <= 0) return DONE;
  return leftTime >= needTime ? WAITING : RUNNING;
}

/**
 * Done comes first, then waiting, then running; within a state more stars come first, and then the
 * higher id.
 */
const byState = (a: BarTaskData, b: BarTaskData) => stateOf(a) - stateOf(b) || b.star - a.star || b.taskID - a.taskID;

/** Where bounties are put up. Heroes earn them. */
export class RewardNoticesPanel extends Panel {
  static readonly instance = new RewardNoticesPanel();
  uiClass = view('rewardNotices/RewardNoticesPanel');

  private totalTask: BarTaskData[] = [];
  /** Those that came with the last lists. */
  private needShowTask: BarTaskData[] = [];
  private refresItem: ItemData | null = null;
  /** Ingots; 0 while no others can come. */
  private refreshNeed = 0;
  private freeCnt = 0;
  /** When there are free refreshes again, in ms. */
  private renewal = Infinity;
  /** What a bounty takes, and what the player has of it. */
  private qingbaoNeed = 0;
  private nowQingBao = 0;
  private qingBaoMax = 0;
  private tequan = 0;
  /** The next list comes in row by row. */
  private isRefresh = false;
  /** Whether a refresh asks first. */
  private alert = true;
  /** Places whose bounties are being replaced. */
  private canRefresh: number[] = [];
  /** Until when the time of those that run has been counted, in ms. */
  private counted = 0;
  /** Another screen has taken its place: the player may come back with more to begin a bounty with. */
  private isAway = false;
  private list!: RapidScrollView<BarTaskData>;

  /** It opens when the server tells what there is. */
  show(): void {
    this.request(() => Msg.CG_BARTASK_QUERY());
  }

  override onFirst(): void {
    this.setDialog(true, 0.8);
    const { ui } = this;
    ui.btnHelp.on(Event.CLICK, this, () => CommonHelpPanel.instance.show(HelpDefine.HELP_MISC_4));
    ui.btnRefresh.on(Event.CLICK, this, this.onRefreshTask);
    ui.boxItem.on(Event.CLICK, this, this.showItem);
    ui.btnTequan.on(Event.CLICK, this, () => CommonHelpPanel.instance.show(HelpDefine.HELP_MISC_4));
    ui.boxTequan.visible = !PlatformManager.checkChargeIos();
    if (PlatformManager.isFr()) ui.txtCost.fontSize = 18;
    Utils.setItemIcon(ui.imgItem, ITEM_XUANSHANGCHONGZHI);
    this.list = rapidList(
      ui.panelTasks,
      { spacingY: 8 },
      {
        ItemRewards: ({ rewards }, { item }: BarTaskData) => rewards.show(item.slice(0, 1)),
        ItemText: (row, task) => {
          // Stars count from 1 and the table from 0.
          const [word, color] = rarities[task.star - 1];
          row.txtName.text = task.name;
          row.txtName.color = color;
          row.txtStar.text = LangManager.getLang(word);
          row.txtStar.color = color;
          row.imgName.skin = `res/image/com/rewardNotices/nameDi${task.star}.png`;
          row.imgName.parent!.on(Event.CLICK, this, this.onClickTask, [task]);
          const [picture, text] = this.stateLook(task);
          row.imgState.skin = `res/image/com/${picture}.png`;
          row.txtState.text = text;
        },
        ItemButton: ({ btnGet, btnTask, btnGoto }, task) => {
          // In the order of `DONE`, `WAITING` and `RUNNING`, because the index is compared with
          // the state.
          const buttons = [btnGet, btnTask, btnGoto];
          for (const [state, button] of buttons.entries()) button.visible = state === stateOf(task);
          btnGet.on(Event.CLICK, this, this.onClickGet, [task]);
          btnTask.on(Event.CLICK, this, this.onClickTask, [task]);
          btnGoto.on(Event.CLICK, this, this.onClickGoto, [task]);
        },
      },
    );
  }

  override onShow(): void {
    this.isRefresh = false;
    // Time that passed while the screen was closed is taken off first, so that sorting sees the
    // present states.
    this.countDown();
    this.updatePanel();
    this.refreshTask();
    this.whileShown(1000, this.onTimer);
    // What is already known is drawn at once, and the server is asked again for anything that
    // changed elsewhere.
    if (this.isAway) this.show();
  }

  override onHide(manualClose: boolean): void {
    this.isRefresh = false;
    this.isAway = !manualClose;
  }

  GC_BARTASK_QUERY_BASE(
    ...[refreshTime, refresItem, refreshNeed, qingbaoNeed, nowQingBao, qingBaoMax, freeCnt, tequan]: Base
  ): void {
    this.refresItem = refresItem;
    this.refreshNeed = refreshNeed;
    this.qingbaoNeed = qingbaoNeed;
    this.nowQingBao = nowQingBao;
    this.qingBaoMax = qingBaoMax;
    this.freeCnt = freeCnt;
    this.tequan = tequan;
    this.totalTask = [];
    this.needShowTask = [];
    this.canRefresh = [];
    // The times of the bounties that follow are counted from here.
    this.counted = Date.now();
    // A `refreshTime` of 90 gives a moment 90,000 ms ahead. With 0 or less it is never reached,
    // and the timer does not ask.
    this.renewal = refreshTime > 0 ? this.counted + refreshTime * 1000 : Infinity;
    this.showAnswer(() => this.updatePanel());
  }

  GC_BARTASK_QUERY_LIST(list: readonly BarTaskData[]): void {
    if (list.length === 0) return;
    // Counted before the new ones are added, so that the seconds gone by come off only those
    // already here.
    this.countDown();
    this.totalTask.push(...list);
    this.needShowTask.push(...list);
    if (this.inStage()) this.refreshTask();
  }

  GC_BARTASK_ADD(op: number, task: BarTaskData): void {
    if (op === NEW) this.totalTask.unshift(task);
    else if (op === REFRESHED && this.canRefresh.length > 0) {
      // Places are used up from the end: with `[1, 2, 4]` the first new bounty goes to 4, then 2,
      // then 1. Sorting and drawing wait for the last one, since moving bounties earlier would
      // make the remaining places point at others.
      this.totalTask[this.canRefresh.pop()!] = task;
      if (this.canRefresh.length > 0) return;
      this.totalTask.sort(byState);
    } else return;
    // With this empty, the list shows all bounties again, the new ones among them.
    this.needShowTask = [];
    if (!this.inStage()) return;
    this.updateList();
    this.updatePanel();
  }

  GC_BARTASK_DEL(op: number, taskID: number): void {
    // A replaced bounty is not removed here, because its place is overwritten when the new one is
    // added; removing it would shift the places in `canRefresh`.
    if (op === REFRESHED) return;
    // Looked up before the filter, as its state decides whether the reward is shown.
    const task = this.totalTask.find(task => task.taskID === taskID);
    this.totalTask = this.totalTask.filter(task => task.taskID !== taskID);
    this.needShowTask = this.needShowTask.filter(task => task.taskID !== taskID);
    if (!this.inStage()) return;
    if (task && stateOf(task) === DONE) CenterBroadcast.showItem(task.item);
    this.freshDiamondCount();
    this.updateList();
  }

  GC_BARTASK_UPDATE(_op: number, task: BarTaskData, nowQingBao: number): void {
    if (!this.inStage()) return;
    CenterBroadcast.show(LangManager.getLang('接受成功'));
    this.nowQingBao = nowQingBao;
    this.updateBar();
    for (const list of [this.totalTask, this.needShowTask]) {
      const at = list.findIndex(({ taskID }) => taskID === task.taskID);
      if (at < 0) continue;
      // The new object goes into both lists, so they keep sharing it.
      list[at] = task;
      list.sort(byState);
    }
    this.updateList();
  }

  /** It has been done at once. */
  GC_BARTASK_SPEED_UP(taskID: number): void {
    const task = this.totalTask.find(task => task.taskID === taskID);
    // A `leftTime` of 0 is all that makes it done; sorting then brings it to the top.
    if (task) task.leftTime = 0;
    if (this.inStage()) this.refreshTask();
  }

  GC_BARTASK_LOCK_TASK(): void {
    if (this.inStage()) this.freshDiamondCount();
  }

  private updatePanel(): void {
    const { ui, tequan } = this;
    this.updateBar();
    ui.txtTequan.visible = tequan === 0;
    ui.btnTequan.gray = tequan === 0;
    this.freshDiamondCount();
  }

  override showHeld(): void {
    this.freshDiamondCount();
  }

  private updateBar(): void {
    const { nowQingBao, qingBaoMax, ui } = this;
    // 100 of 300 gives a width of 80, and more than the maximum stays at 240. A maximum of 0 is
    // replaced by 1, so that 0 of 0 gives an empty bar and not NaN.
    ui.imgBar.width = FULL_BAR * Math.min(nowQingBao / (qingBaoMax || 1), 1);
    ui.txtBar.text = `${nowQingBao}/${qingBaoMax}`;
  }

  private refreshTask(): void {
    this.totalTask.sort(byState);
    this.needShowTask.sort(byState);
    this.updateList();
    this.freshDiamondCount();
  }

  private updateList(): void {
    const { panelTasks } = this.ui;
    this.list.updateView(this.needShowTask.length > 0 ? this.needShowTask : this.totalTask, 'top');
    // Reads the flag that `refreshAll` set and drops it below, so the effect plays for one update
    // and not for each later one.
    if (this.isRefresh) timer.once(50, this, () => panelTasks.getComponent(NodeEffectConfig)?.startEffect(panelTasks));
    this.isRefresh = false;
  }

  /** Shows what it costs to replace the bounties. */
  private freshDiamondCount(): void {
    const { ui, freeCnt, refresItem, refreshNeed } = this;
    // Without a refresh item from the server the count is 0, and the price falls back to ingots.
    // With at least one held, the price is a single item and its icon is shown.
    const held = refresItem ? BagData.getCountByID(refresItem.id) : 0;
    ui.txtItemCnt.text = held;
    ui.boxCost.visible = freeCnt <= 0;
    ui.txtFree.visible = freeCnt > 0;
    Utils.setItemIcon(ui.imgCost, held > 0 ? refresItem!.icon : ITEM_ZUANSHI);
    ui.txtCost.text = held > 0 ? 1 : refreshNeed;
  }

  /** What a bounty takes before it is begun, and then how long it lasts. */
  private stateLook(task: BarTaskData): [picture: string, text: string | number] {
    if (stateOf(task) === DONE) return ['ui/met', '已完成'];
    if (stateOf(task) === WAITING) return [`equipment/${ITEM_XUANSHANGZHI}`, this.qingbaoNeed];
    return ['rewardNotices/hourglass', Utils.toClockHMS(task.leftTime)];
  }

  private onTimer(): void {
    if (this.countDown()) this.list.updateItem();
    if (Date.now() < this.renewal) return;
    // Set before asking, so that the next ticks do not ask again while the answer is on its way.
    this.renewal = Infinity;
    this.show();
  }

  /** By the clock: heroes are on their way also while another screen or another page is open. */
  private countDown(): boolean {
    const seconds = Math.round((Date.now() - this.counted) / 1000);
    // Moves on by the whole seconds counted, not to the present moment. After 1400 ms, 1 second is
    // taken off and the other 400 ms count towards the next tick, so rounding does not add up.
    this.counted += seconds * 1000;
    // Picked before the seconds come off, so the tick that finishes the last bounty still returns
    // true and the row is redrawn as done.
    const running = this.totalTask.filter(task => stateOf(task) === RUNNING);
    for (const task of running) task.leftTime -= seconds;
    return running.length > 0;
  }

  private onClickTask(task: BarTaskData): void {
    MySoundManager.playOnClickSound();
    // Only a waiting bounty can fail for lack of points; one that runs or is done opens its
    // details regardless.
    if (stateOf(task) === WAITING && this.nowQingBao < this.qingbaoNeed) CenterBroadcast.show(LangManager.getLang('悬赏值不足'));
    else RewardNoticeDetailPanel.instance.show(task);
  }

  private onClickGet({ taskID }: BarTaskData): void {
    askOnce('GC_BARTASK_DEL', () => Msg.CG_BARTASK_FINISH_TASK(taskID));
  }

  private onClickGoto({ taskID }: BarTaskData): void {
    Msg.CG_BARTASK_SPEED_UP(taskID);
  }

  private showItem(): void {
    MySoundManager.playOnClickSound();
    GameEventManager.event(GameEvent.OPEN_TIP, GridLogic.getStaticGridData(this.refresItem));
  }

  private onRefreshTask(): void {
    // Without any of these it would be paid for nothing.
    const replaced = this.totalTask.filter(task => stateOf(task) === WAITING);
    const isPity = replaced.some(({ star }) => star >= RARE);
    if (this.refreshNeed === 0 || replaced.length === 0) CenterBroadcast.show(LangManager.getLang('当前不可刷新'));
    else if (this.alert && isPity)
      Alert.show(
        LangManager.getLang('有稀有以上的悬赏任务未接取，是否继续？'),
        (answer, isTicked) => {
          if (answer !== Alert.CONFIRM) return;
          // The tick counts only with a confirmation. It is kept on the one instance, so the
          // question stays away when the screen is opened again.
          this.alert = !isTicked;
          this.refreshAll();
        },
        Alert.TWO,
        true,
      );
    else this.refreshAll();
  }

  private refreshAll(): void {
    // If nothing was sent, the places and the flag of a refresh already under way stay as they
    // are.
    if (!askOnce('GC_BARTASK_QUERY_BASE', () => this.request(() => Msg.CG_BARTASK_REFRESH()))) return;
    this.isRefresh = true;
    // Remembers places and not ids, because the new bounties arrive one at a time and take over
    // these positions. States of done, waiting, waiting and running give `[1, 2]`.
    this.canRefresh = [...this.totalTask.keys()].filter(at => stateOf(this.totalTask[at]) === WAITING);
  }
}

const panel = RewardNoticesPanel.instance;

handle('TaskHandler', {
  GC_BARTASK_QUERY_BASE: (...base) => panel.GC_BARTASK_QUERY_BASE(...base),
  GC_BARTASK_QUERY_LIST: list => panel.GC_BARTASK_QUERY_LIST(list),
  GC_BARTASK_ADD: (op, task) => panel.GC_BARTASK_ADD(op, task),
  GC_BARTASK_DEL: (op, taskID) => panel.GC_BARTASK_DEL(op, taskID),
  GC_BARTASK_UPDATE: (op, task, nowQingBao) => panel.GC_BARTASK_UPDATE(op, task, nowQingBao),
  GC_BARTASK_SPEED_UP: taskID => panel.GC_BARTASK_SPEED_UP(taskID),
  GC_BARTASK_LOCK_TASK: () => panel.GC_BARTASK_LOCK_TASK(),
});
PanelManager.register([PanelDefine.PANEL_ID_8042], panel);
