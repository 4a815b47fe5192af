/*
 * Shows the tasks of the day, those of the week and the achievements, and claims their rewards.
 * Choosing a tab runs onTab, which for tasks sends a query and for achievements draws what is
 * already held. Server messages come in through the handlers at the end, are stored in tasks or
 * achieveArr even while the panel is off stage, and are drawn just when they concern what is on
 * view. Claims are sent from the row buttons and chests. A reward is announced when the answer
 * shows that something claimable has been taken.
 */
import { GameEvent, GameEventManager, Hero, LangManager, RoleSystemId, Utils } from '../../../core';
import { Event, Handler, type Sprite, timer, view } from '../../../engine';
import { type ChengjiuNet, type DailyTaskData, type DailyTaskHuoYueBox, handle, Msg } from '../../../net';
import {
  byClaim,
  CenterBroadcast,
  ClaimState,
  claimState,
  countdown,
  NodeEffectConfig,
  Panel,
  PanelDefine,
  PanelManager,
  type RapidScrollView,
  rapidList,
  writeProgress,
} from '../../../ui';
import { features } from '../../features';
import { RoleSystemData } from '../../roleSystem/RoleSystemData';

const { READY, TAKEN } = ClaimState;
const { ROLE_SYSTEM_ID101, ROLE_SYSTEM_ID106, ROLE_SYSTEM_ID107 } = RoleSystemId;
const { PANEL_ID_6, PANEL_ID_14, PANEL_ID_24, PANEL_ID_25, PANEL_ID_39, PANEL_ID_129, PANEL_ID_130 } = PanelDefine;
const { PANEL_ID_8037, PANEL_ID_8038, PANEL_ID_8042 } = PanelDefine;
const DAY = 24 * 3600;

/** They belong to the player's guild. */
const guildPanels: readonly number[] = [
  ...[PANEL_ID_24, PANEL_ID_25, PANEL_ID_39, PANEL_ID_129, PANEL_ID_130, PANEL_ID_8037, PANEL_ID_8038],
];
/**
 * The level needed before a jump to these panels. A panel that isn't listed needs level 0.
 */
const levels: Record<number, number> = { [PANEL_ID_14]: 20, [PANEL_ID_6]: 30 };

const titles = ['每日任务', '每周任务', '成就'];
/**
 * By tab index. Achievements have no entry, so onTab finds no gate for index 2 and lets it
 * through.
 */
const gates = [ROLE_SYSTEM_ID101, ROLE_SYSTEM_ID107];

/**
 * By tab index too, for the day and the week. Each pair of colours is the fill and then the
 * stroke, in the order in which dress() unpacks them.
 */
const themes = [
  {
    banner: 'richang',
    time: ['#cae6ce', '#2c4a40'],
    points: ['#d9eed8', '#2c4a40'],
    total: ['#fbf0bc', '#2c4a40'],
    format: Utils.toClockHMS1,
  },
  {
    banner: 'zhouchang',
    time: ['#f3db89', '#5c2a1c'],
    points: ['#f3db89', '#5c2a1c'],
    total: ['#fff7e4', '#5c2a1c'],
    // 86,399 seconds still run as a clock; from 86,400, a full day, the other format is used.
    format: (seconds: number) => (seconds < DAY ? Utils.toClockHMS1 : Utils.toDateTwo)(seconds),
  },
];

/** The tasks of a day or a week. */
interface Tasks {
  list: readonly DailyTaskData[];
  boxes: readonly DailyTaskHuoYueBox[];
  points: number;
  /** When others take their place, in ms. */
  until: number;
}

/**
 * Both the progress and the flag are needed: a task that is finished but not yet taken comes out
 * as READY, which the sorting, the button and the announcement rely on.
 */
const stateOf = ({ isGet, finishCnt, maxCnt }: DailyTaskData) => claimState(finishCnt, maxCnt, isGet === 1);

/** What there is to do today, this week and ever, and what it brings. */
export class DailyTaskPanel extends Panel {
  static readonly TASK = 0;
  static readonly WEEK = 1;
  static readonly ACHIEVE = 2;
  static readonly instance = new DailyTaskPanel();
  uiClass = view('dailyTask/DailyTaskPanel');

  /**
   * Index 0 is the day and 1 the week, one less than the type in the messages. Each gets an object
   * of its own, because the query handler changes their fields in place.
   */
  private readonly tasks: Tasks[] = [0, 1].map(() => ({ list: [], boxes: [], points: 0, until: 0 }));
  private achieveArr: ChengjiuNet[] = [];
  private tabIndex = DailyTaskPanel.TASK;
  /** No tab has been chosen since the screen opened: its lists come in with it. */
  private isFirst = true;
  /**
   * Set when a tab is changed and cleared once its tasks are drawn: the rows can't play their
   * entrance before the answer is there.
   */
  private isChangePage = false;
  private taskList!: RapidScrollView<DailyTaskData>;
  private achieveList!: RapidScrollView<ChengjiuNet>;

  show(_tabIndex?: number): void {
    this.open();
  }

  override onFirst(): void {
    this.setDialog(true, 0.8, 2);
    const { ui } = this;
    ui.btnSelect.selectHandler = new Handler(this, this.onTab);
    ui.btnBounty.on(Event.CLICK, this, () => PanelManager.open(PANEL_ID_8042));
    this.taskList = rapidList(
      ui.panelTasks,
      { spacingY: 8 },
      {
        ItemText: ({ txtDesc, txtProgress }, { desc, finishCnt, maxCnt }: DailyTaskData) => {
          txtDesc.text = LangManager.getLang(desc);
          writeProgress(txtProgress, finishCnt, maxCnt);
        },
        ItemRewards: ({ rewards }, { itemData, isGet }) => rewards.show(itemData, isGet === 1),
        // The type is read at the moment of the tap, and so is that of the tab then chosen.
        ItemButton: ({ claim }, task) =>
          claim.show(
            stateOf(task),
            () => Msg.CG_DAILYTASK_GET_REWARD(this.type, task.taskID),
            () => this.onGotoPanel(task.jump),
          ),
      },
    );
    this.achieveList = rapidList(
      ui.panelAchieves,
      { spacingY: 8 },
      {
        ItemText: ({ txtDesc, txtProgress, imgLine }, { desc, curCnt, maxCnt }: ChengjiuNet) => {
          txtDesc.text = LangManager.getLang(desc);
          txtProgress.text = `${curCnt}/${maxCnt}`;
          // The bar stops at full: 3 of 4 gives 0.75, 5 of 4 gives 1. A maximum of 0 also gives 1
          // rather than a division by zero.
          imgLine.value = curCnt < maxCnt ? curCnt / maxCnt : 1;
        },
        ItemRewards: ({ rewards }, { items, canGet }) => rewards.show(items, canGet === TAKEN),
        // An achievement whose link is 0 or empty has nowhere to lead, and its button gets null
        // instead of a way there.
        ItemButton: ({ claim }, { canGet, groupID, link }) =>
          claim.show(canGet, () => Msg.CG_CHENGJIU_GET(groupID), link ? () => PanelManager.open(link) : null),
      },
    );
    GameEventManager.on(GameEvent.REFRESH_RED, this, this.refreshRed);
  }

  override onShow(): void {
    this.isFirst = true;
    this.isChangePage = false;
    this.refreshRed();
    // The first open gate decides the tab: with the day closed and the week open it is 1. If
    // neither is open, findIndex gives -1 and the achievements are shown.
    const open = gates.findIndex(gate => RoleSystemData.isOpen(gate, false));
    this.ui.btnSelect.selectedIndex = open < 0 ? DailyTaskPanel.ACHIEVE : open;
  }

  override onHide(): void {
    // Leaves no tab chosen, so that the index set at the next opening is a change even if it is
    // the same tab as before. onTab ignores -1.
    this.ui.btnSelect.selectedIndex = -1;
  }

  refreshRed(): void {
    if (!this.inStage()) return;
    const { imgDailyRed, imgWeekRed, imgAchieveRed } = this.ui;
    imgDailyRed.visible = RoleSystemData.isRed(ROLE_SYSTEM_ID101);
    imgWeekRed.visible = RoleSystemData.isRed(ROLE_SYSTEM_ID107);
    imgAchieveRed.visible = RoleSystemData.isRed(ROLE_SYSTEM_ID106);
  }

  GC_DAILYTASK_QUERY(
    type: number,
    nextRefreshTime: number,
    list: readonly DailyTaskData[],
    boxes: readonly DailyTaskHuoYueBox[],
    points: number,
  ): void {
    const tasks = this.tasks[type === 1 ? 0 : 1];
    // Has to be gathered before the list is replaced. A claim is answered with the whole list, so
    // what was taken is found by comparison: a task that was READY here and has isGet 1 in the new
    // list has just been claimed. Tasks taken earlier are not announced again.
    const claimable = new Set(tasks.list.filter(task => stateOf(task) === READY).map(({ taskID }) => taskID));
    if (this.inStage())
      for (const { taskID, isGet, itemData } of list)
        if (isGet === 1 && claimable.has(taskID)) CenterBroadcast.showItem(itemData);
    tasks.list = list;
    tasks.boxes = boxes;
    tasks.points = points;
    // The message gives seconds left. Turned into a moment of the local clock, it stays right
    // however late the tab is drawn.
    tasks.until = Date.now() + nextRefreshTime * 1000;
    if (this.inStage() && this.tabIndex !== DailyTaskPanel.ACHIEVE) this.updateTask();
  }

  GC_DAILYTASK_GET_HUOYUEBOX(type: number, boxID: number): void {
    // The answer names the box but doesn't bring the list again, so the stored box is marked here
    // and setBoxData() draws from the same array. An unknown box is ignored.
    const box = this.tasks[type === 1 ? 0 : 1].boxes.find(box => box.boxID === boxID);
    if (!this.inStage() || !box) return;
    box.isGet = 1;
    CenterBroadcast.showItem(box.items);
    if (this.tabIndex !== DailyTaskPanel.ACHIEVE) this.setBoxData();
  }

  GC_CHENGJIU_QUERY(list: readonly ChengjiuNet[]): void {
    // A copy, because sorting and updating change the array in place.
    this.achieveArr = [...list];
  }

  GC_CHENGJIU_UPDATE(info: ChengjiuNet): void {
    const at = this.achieveArr.findIndex(({ groupID }) => groupID === info.groupID);
    if (at < 0) return;
    // splice puts the new state in the same place and hands back the old one, which is needed to
    // tell whether a claim has been answered.
    const [before] = this.achieveArr.splice(at, 1, info);
    if (!this.inStage() || this.tabIndex !== DailyTaskPanel.ACHIEVE) return;
    // The next one of the group is the answer to a claim.
    const isClaimed = info.canGet === TAKEN || before.maxCnt !== info.maxCnt;
    // The old items are shown, since the new entry may already be the next step. If a claimed step
    // of 1 is answered by one of 3 that isn't ready, canGet is not TAKEN but maxCnt differs, and
    // that counts as claimed.
    if (before.canGet === READY && isClaimed) CenterBroadcast.showItem(before.items);
    this.achieveList.updateView(this.sortAchieve());
  }

  /** That of the messages. */
  private get type(): number {
    // Tab 0 is type 1 and tab 1 is type 2. The message handlers turn it back into an index.
    return this.tabIndex + 1;
  }

  private onTab(index: number): void {
    if (index < 0) return;
    const gate = gates[index];
    const { ui } = this;
    // A closed tab leaves tabIndex and the columns as they were. The switch to the achievements
    // waits 10 ms, so the index isn't changed while its own handler is still running.
    if (gate && !RoleSystemData.isOpen(gate)) {
      timer.once(10, this, () => {
        ui.btnSelect.selectedIndex = DailyTaskPanel.ACHIEVE;
      });
      return;
    }
    const isAchieve = index === DailyTaskPanel.ACHIEVE;
    this.tabIndex = index;
    ui.txtTitle.text = titles[index];
    ui.taskBox.visible = !isAchieve;
    ui.achieveBox.visible = isAchieve;
    if (isAchieve) {
      // The list that goes out of sight is emptied, here and in the other branch, so its rows
      // don't linger behind the chosen tab.
      this.taskList.updateView([]);
      this.achieveList.updateView(this.sortAchieve(), 'top');
      if (!this.isFirst) this.enter(ui.panelAchieves);
    } else {
      this.achieveList.updateView([]);
      this.isChangePage = !this.isFirst;
      this.dress();
      // The rows are not drawn here but in updateTask(), once the answer has been stored. Until
      // then the banner already has its new look.
      Msg.CG_DAILYTASK_QUERY(this.type);
    }
    this.isFirst = false;
  }

  private sortAchieve(): ChengjiuNet[] {
    // Sorts achieveArr itself and returns that same array. Updates look entries up by groupID, so
    // their places may change freely.
    return this.achieveArr.sort(
      byClaim(
        ({ canGet }) => canGet,
        ({ order }) => order,
      ),
    );
  }

  private dress(): void {
    const { ui, tabIndex } = this;
    const { banner, time, points, total } = themes[tabIndex];
    ui.imgBg.skin = `res/image/com/dailyTask/Banner_${banner}.png`;
    ui.imgMaoxian.visible = tabIndex === DailyTaskPanel.TASK;
    ui.imgMaoxian2.visible = tabIndex === DailyTaskPanel.WEEK;
    [ui.txtTime.color, ui.txtTime.strokeColor] = time;
    [ui.txtHuoyuezhi.color, ui.txtHuoyuezhi.strokeColor] = points;
    [ui.totalJnDu.color, ui.totalJnDu.strokeColor] = total;
  }

  private updateTask(): void {
    const { list, until } = this.tasks[this.tabIndex];
    // Sorts a copy and leaves the stored list in the order of the message. Tasks in the same claim
    // state follow their taskID.
    this.taskList.updateView([...list].sort(byClaim(stateOf, ({ taskID }) => taskID)), 'top');
    if (this.isChangePage) this.enter(this.ui.panelTasks);
    this.isChangePage = false;
    const { format } = themes[this.tabIndex];
    // Held for the callbacks: if the countdown ends after a change of tab, it still asks for the
    // type it was started with.
    const { type } = this;
    countdown(this.ui.txtTime, until, { words: '刷新时间: {1}', format, over: null, end: () => Msg.CG_DAILYTASK_QUERY(type) });
    this.setBoxData();
  }

  private setBoxData(): void {
    const { boxes, points } = this.tasks[this.tabIndex];
    // Before the first answer there are no boxes, and the total and chests stay as they are.
    if (boxes.length === 0) return;
    const { type } = this;
    this.ui.totalJnDu.text = points;
    // Each chest's state comes from the points against its need: with 50 points, a chest of 50 not
    // yet taken is ready and one of 80 is not. The mapping keeps the order, so the index of a
    // tapped chest finds its boxID.
    this.ui.boxes.show(
      points,
      boxes.map(({ needHuoYue: need, items, isGet }) => ({ need, items, state: claimState(points, need, isGet === 1) })),
      index => Msg.CG_DAILYTASK_GET_HUOYUEBOX(type, boxes[index].boxID),
    );
  }

  private enter(list: Sprite): void {
    // Starts 50 ms after the rows were handed over. A list without the effect is simply left
    // still.
    timer.once(50, this, () => list.getComponent(NodeEffectConfig)?.startEffect(list));
  }

  /**
   * The guild is checked first, then the level, and the first obstacle met is the one told. At
   * level 19 a jump to PANEL_ID_14 is answered with the 20 it needs. This panel closes just when
   * goTo() reports success, so a refused jump leaves the player where he was.
   */
  private onGotoPanel(target: number): void {
    const level = levels[target] ?? 0;
    if (guildPanels.includes(target) && !Hero.unionIdentity) CenterBroadcast.show(LangManager.getLang('尚未加入联盟'));
    else if (Hero.roleBase.lv < level) CenterBroadcast.show(LangManager.getLangArg('{1}级解锁', [level]));
    else if (PanelManager.goTo(target)) this.close();
  }
}

const panel = DailyTaskPanel.instance;

handle('TaskHandler', {
  GC_DAILYTASK_QUERY: (...tasks) => panel.GC_DAILYTASK_QUERY(...tasks),
  GC_DAILYTASK_GET_HUOYUEBOX: (type, boxID) => panel.GC_DAILYTASK_GET_HUOYUEBOX(type, boxID),
  GC_CHENGJIU_QUERY: list => panel.GC_CHENGJIU_QUERY(list),
  GC_CHENGJIU_UPDATE: info => panel.GC_CHENGJIU_UPDATE(info),
});

declare global {
  interface Features {
    DailyTaskPanel: DailyTaskPanel;
  }
}

features.DailyTaskPanel = panel;
