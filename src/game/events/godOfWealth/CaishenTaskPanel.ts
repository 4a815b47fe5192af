/*
 * Shows a board of reward groups and a list of tasks under two tabs. The board is drawn by render
 * from the last message told; later messages change that message in place and redraw, so it stays
 * the one source for groups and incense. The task list is asked for when its tab is chosen and
 * arrives by itself. Two cells take turns to show the groups: turn slides one out and the other
 * in, and onTurned redraws once they rest.
 */
import { HelpDefine, Utils } from '../../../core';
import { Event, Handler, Picture, Tween, view } from '../../../engine';
import { askOnce, type CaiShenTaskListNet, Msg, type ServerFields } from '../../../net';
import { CommonHelpPanel, countdown, PanelManager, type RapidScrollView, rapidList } from '../../../ui';
import { EventPage, enterPage } from '../EventPage';
import { toFair } from '../homes';
import { ownPages } from '../numbers';
import './CsTaskItem';
import type { CsTaskItem } from './CsTaskItem';

type Told = ServerFields['GC_ABS_ACT_CAISHEN_TASK_QUERY'];

/**
 * TASKS and BOARD are the indexes of the tabs in btnTab.
 */
const TASKS = 0;
const BOARD = 1;
const DONE = 1;
const SLIDE = 100;
const DOT = 50;

/** Tasks bring incense, for which the god of wealth gives rewards in groups of seven. */
export class CaishenTaskPanel extends EventPage<Told> {
  static readonly instance = new CaishenTaskPanel();
  uiClass = view('yuying/caishen/CaishenTaskPanel');

  private tasks: readonly CaiShenTaskListNet[] = [];
  private list!: RapidScrollView<CaiShenTaskListNet>;
  /** The group that is shown, and which of the two cells shows it. */
  private rewardIndex = 0;
  /**
   * Flips between 0 and 1 with each turn, while rewardIndex walks through the groups: at the third
   * group, two turns on, it is 0 again.
   */
  private rewardUIIndex = 0;
  /**
   * True while the cells slide. Further turns are then refused and render leaves the cells where
   * they are.
   */
  private isRewardUIMove = false;
  private rewardItem: CsTaskItem[] = [];
  private dianItem: Picture[] = [];

  override onFirst(): void {
    const { ui } = this;
    this.rewardItem = [ui.page0, ui.page1];
    // Bound once for each cell; the cell itself tells which group it shows when it is tapped.
    for (const item of this.rewardItem) item.onExchange((group, reward) => this.exchange(group, reward));
    ui.btnPer.on(Event.CLICK, this, this.turn, [-1]);
    ui.btnNext.on(Event.CLICK, this, this.turn, [1]);
    ui.btnWenhao.on(Event.CLICK, this, () => CommonHelpPanel.instance.show(HelpDefine.HELP_MISC_99));
    ui.btnTab.selectHandler = new Handler(this, this.choose);
    this.list = rapidList(
      ui.panelTasks,
      { spacingY: 8 },
      {
        // The count turns from red to green when the need is reached: 4 of 5 is red, 5 of 5 green.
        ItemText: ({ txtDesc, txtProgress }, { desc, nowCnt, needCnt }: CaiShenTaskListNet) => {
          txtDesc.text = desc;
          txtProgress.text = `(${nowCnt}/${needCnt})`;
          txtProgress.color = nowCnt >= needCnt ? '#1f6340' : '#b33a2a';
        },
        ItemRewards: ({ rewards }, task) => rewards.show(task.rewards, task.state === DONE),
        ItemButton: ({ btnGo, imgGeted }, { state, panelID }) => {
          imgGeted.visible = state === DONE;
          btnGo.visible = state !== DONE;
          btnGo.on(Event.CLICK, this, this.go, [panelID]);
        },
      },
    );
  }

  override onShow(): void {
    const { btnTab } = this.ui;
    // The page opens on the board. If the tab stands there already, its index does not change, so
    // choose is called directly to go back to the first group.
    if (btnTab.selectedIndex === BOARD) this.choose(BOARD);
    else btnTab.selectedIndex = BOARD;
    super.onShow();
  }

  protected override render({ leftTime, itemGroup, xianghuo }: Told): void {
    const { ui } = this;
    countdown(ui.txtTime, this.deadline(leftTime), { words: '剩余时间：{1}' });
    Utils.setItemIcon(ui.icon, xianghuo.icon);
    ui.txtNum.text = xianghuo.cnt;
    // Keeps the shown group when new data comes, but within range: index 2 with two groups becomes
    // 1, and with no groups 0.
    this.rewardIndex = Math.min(this.rewardIndex, Math.max(itemGroup.length - 1, 0));
    this.showDots();
    this.showArrows();
    for (const item of this.rewardItem) item.visible = itemGroup.length > 0;
    // Placing the cells during a slide would make them jump, so it is left to onTurned.
    if (itemGroup.length > 0 && !this.isRewardUIMove) this.placePages();
  }

  GC_ABS_ACT_CAISHEN_TASK_LIST(tasks: readonly CaiShenTaskListNet[]): void {
    // Sorts a copy: open tasks (state 0) come before done ones (state 1), and equal states go by
    // taskID.
    this.tasks = [...tasks].sort((a, b) => a.state - b.state || a.taskID - b.taskID);
    // The answer may come after the player has left the page or gone back to the board. The tasks
    // are kept, but showing them then would lay them over the board.
    if (!this.inStage() || this.ui.btnTab.selectedIndex !== TASKS) return;
    this.ui.boxTasks.visible = true;
    this.list.updateView([...this.tasks]);
  }

  /** A reward has been exchanged. */
  GC_ABS_ACT_CAISHEN_TASK_DH(groupID: number, dhID: number): void {
    for (const group of this.groups.filter(group => group.groupID === groupID)) {
      // Marks the reward inside the told message itself, so that the redraw moves the button on to
      // the next reward without asking the server for the whole board.
      const reward = group.items.find(item => item.dhID === dhID);
      if (reward) reward.state = DONE;
    }
    this.redraw();
  }

  GC_ABS_ACT_CAISHEN_TASK_UPDATE(xianghuo: number): void {
    if (this.told) this.told.xianghuo.cnt = xianghuo;
    this.redraw();
  }

  private get groups(): Told['itemGroup'] {
    return this.told?.itemGroup ?? [];
  }

  private redraw(): void {
    // Hidden, the page just keeps the changed data; nothing is drawn before the first message
    // either.
    if (this.told && this.inStage()) this.render(this.told);
  }

  private choose(tab: number): void {
    const { boxExchange, boxTasks } = this.ui;
    boxExchange.visible = tab === BOARD;
    // The task box stays hidden until the list arrives, so that no old rows show meanwhile.
    boxTasks.visible = false;
    if (tab === TASKS) Msg.CG_ABS_ACT_CAISHEN_TASK_LIST(this.actID);
    if (tab !== BOARD) return;
    // The board begins again with the first group in the first cell, whatever was shown before.
    this.rewardIndex = this.rewardUIIndex = 0;
    this.redraw();
  }

  private go(panelID: number): void {
    PanelManager.open(panelID);
  }

  private exchange(groupID: number, dhID: number): void {
    // A second tap sends nothing while the answer is awaited. Two answers are named because the
    // server replies with the whole board instead when the reward asked for is not the next one.
    askOnce(['GC_ABS_ACT_CAISHEN_TASK_DH', 'GC_ABS_ACT_CAISHEN_TASK_QUERY'], () =>
      Msg.CG_ABS_ACT_CAISHEN_TASK_DH(this.actID, groupID, dhID),
    );
  }

  // One group at a time: two cells take turns.

  private showGroup(cell: CsTaskItem, index: number): void {
    const { icon, cnt } = this.told!.xianghuo;
    // Past the last group there is nothing to show, so the cell keeps its former content;
    // placePages has put it out of view to the right.
    if (this.groups[index]) cell.show(this.groups[index], cnt, icon);
  }

  /**
   * Puts the cells at rest: the shown one at 0 and the other one width to the right, filled with
   * the following group. Both get the present incense.
   */
  private placePages(): void {
    const shown = this.rewardItem[this.rewardUIIndex];
    const other = this.rewardItem[1 - this.rewardUIIndex];
    shown.x = 0;
    other.x = shown.width;
    this.showGroup(shown, this.rewardIndex);
    this.showGroup(other, this.rewardIndex + 1);
  }

  private turn(by: number): void {
    const index = this.rewardIndex + by;
    // An index of -1 or one past the end has no group, so the ends need no check of their own.
    if (this.isRewardUIMove || !this.groups[index]) return;
    const leaving = this.rewardItem[this.rewardUIIndex];
    this.isRewardUIMove = true;
    // The indexes change before the slide, so arrows and a redraw in the midst of it already go by
    // the new group.
    this.rewardIndex = index;
    this.rewardUIIndex = 1 - this.rewardUIIndex;
    const coming = this.rewardItem[this.rewardUIIndex];
    this.showArrows();
    this.showGroup(coming, index);
    // The new cell starts on the side the player turns to. With a width of 600 and by = 1 it comes
    // from 600 to 0 while the old one goes from 0 to -600; with by = -1 the signs are reversed.
    coming.x = by * coming.width;
    Tween.to(leaving, { x: -by * leaving.width }, SLIDE);
    Tween.to(coming, { x: 0 }, SLIDE, null, () => this.onTurned());
  }

  private onTurned(): void {
    this.isRewardUIMove = false;
    // What has been exchanged meanwhile shows as well.
    this.redraw();
  }

  /**
   * Without groups both arrows are disabled: 0 <= 0 holds, and so does 0 >= -1.
   */
  private showArrows(): void {
    this.ui.btnPer.disabled = this.rewardIndex <= 0;
    this.ui.btnNext.disabled = this.rewardIndex >= this.groups.length - 1;
  }

  /** One for each group, in a row about the middle. */
  private showDots(): void {
    const { groups, dianItem } = this;
    // Dots are added when groups outnumber them and are never removed; surplus ones are hidden
    // below.
    while (dianItem.length < groups.length) dianItem.push(this.ui.boxDots.addChild(new Picture()));
    dianItem.forEach((dot, i) => {
      dot.visible = i < groups.length;
      // The 12 is half the width of a dot. Three groups give x = -62, -12 and 38, so the middle
      // dot is centred on 0.
      dot.x = (i - (groups.length - 1) / 2) * DOT - 12;
      dot.skin = `res/image/com/caishen/dot${Number(i === this.rewardIndex)}.png`;
    });
  }
}

const page = CaishenTaskPanel.instance;
enterPage(
  page,
  [ownPages.wealthTasks],
  {
    GC_ABS_ACT_CAISHEN_TASK_QUERY: told => page.tell(told),
    GC_ABS_ACT_CAISHEN_TASK_LIST: ({ taskList }) => page.GC_ABS_ACT_CAISHEN_TASK_LIST(taskList),
    GC_ABS_ACT_CAISHEN_TASK_DH: ({ groupID, dhID }) => page.GC_ABS_ACT_CAISHEN_TASK_DH(groupID, dhID),
    GC_ABS_ACT_CAISHEN_TASK_UPDATE: ({ xianghuo }) => page.GC_ABS_ACT_CAISHEN_TASK_UPDATE(xianghuo),
  },
  toFair,
);
