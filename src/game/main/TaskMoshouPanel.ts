/*
 * Shows a chapter of tasks and its rewards as two lists, both drawn from one stored chapter.
 * Opening asks the server and meanwhile draws what is stored; the answer replaces the chapter and
 * is drawn at once if the panel is in view. The row renderers look up their data in the stored
 * chapter by index, so it has to be set before the lists receive their arrays.
 */
import { Hero, LangManager, Utils } from '../../core';
import { Event, Handler, view } from '../../engine';
import { type ItemData, Msg } from '../../net';
import { CenterBroadcast, GridType, Panel, PanelDefine, PanelManager, signals } from '../../ui';
import { claimTask } from './claimTask';

const ChapterView = view('taskMoshou/TaskMoshouPanel');
type Rewards = InstanceType<typeof ChapterView>['listRewards']['cells'][number];
type Row = InstanceType<typeof ChapterView>['listTasks']['cells'][number];

const TO_GO = 0;
const DONE = 1;
const CLAIMED = 2;
const inks = signals();
const MOST = 4;

interface ChapterTask {
  desc: string;
  nowCnt: number;
  maxCnt: number;
  state: number;
  /** The screen on which it is done. */
  panelID: number;
  item: ItemData;
}

export interface Chapter {
  nowCnt: number;
  maxCnt: number;
  rewards: readonly ItemData[];
  tasks: readonly ChapterTask[];
}

/** A chapter of the main task: its tasks, and the reward for all of them. */
export class TaskMoshouPanel extends Panel {
  static readonly instance = new TaskMoshouPanel();
  uiClass = ChapterView;

  private chapter: Chapter | null = null;

  override onFirst(): void {
    this.setDialog(true, 0.8, 2);
    const { btnGet, txtClose, listRewards, listTasks } = this.ui;
    btnGet.on(Event.CLICK, this, this.onGet);
    txtClose.on(Event.CLICK, this, () => this.close());
    listRewards.renderHandler = new Handler(this, this.drawReward);
    listTasks.renderHandler = new Handler(this, this.drawTask);
  }

  override onShow(): void {
    Msg.CG_MAINTASK_QUERY();
    this.draw();
  }

  GC_MAINTASK_QUERY(chapter: Chapter): void {
    this.chapter = chapter;
    if (this.inStage()) this.draw();
  }

  private draw(): void {
    // At the first opening the answer may still be on its way, and there is nothing to draw.
    if (!this.chapter) return;
    const { nowCnt, maxCnt, rewards, tasks } = this.chapter;
    const { txtTaskJD, btnGet, listRewards, listTasks } = this.ui;
    txtTaskJD.text = `${nowCnt}/${maxCnt}`;
    txtTaskJD.color = nowCnt < maxCnt ? inks.open : inks.good;
    // The reward for the chapter can be claimed only when the count is full: 3/5 leaves the button
    // disabled, 5/5 enables it.
    btnGet.disabled = nowCnt < maxCnt;
    listRewards.array = [...rewards];
    // Cut from the front, so that a row's index is also the index of its task in the chapter, on
    // which `drawTask` relies.
    listTasks.array = tasks.slice(0, MOST);
  }

  private drawReward({ cell }: Rewards, index: number): void {
    cell.setType(GridType.ITEM1);
    cell.setItemData(this.chapter!.rewards[index]);
  }

  private drawTask({ cell, txtTitle, txtCnt, imgGet, btnGo }: Row, index: number): void {
    const task = this.chapter!.tasks[index];
    const short = (count: number) => Utils.numberFix(count, 10000);
    cell.setType(GridType.ITEM1);
    cell.setItemData(task.item);
    txtTitle.text = task.desc;
    txtCnt.text = `(${short(task.nowCnt)}/${short(task.maxCnt)})`;
    txtCnt.color = task.nowCnt < task.maxCnt ? inks.open : inks.good;
    imgGet.visible = task.state === CLAIMED;
    btnGo.visible = !imgGet.visible;
    btnGo.skin = `res/image/com/ui/button-${task.state === DONE ? 'jade' : 'wood'}.png`;
    btnGo.label = task.state === DONE ? '领取' : '前往';
    // A row is rendered again with each draw. Without this the earlier listeners would stay, and
    // one tap would run `onGo` several times, also with outdated tasks.
    btnGo.offAll(Event.CLICK);
    btnGo.on(Event.CLICK, this, this.onGo, [task]);
  }

  onGet(): void {
    claimTask();
  }

  /**
   * A finished task is claimed through the same call as the chapter's reward, an open one leads to
   * its screen, and a claimed one does nothing.
   */
  onGo({ state, panelID }: ChapterTask): void {
    if (state === DONE) this.onGet();
    if (state !== TO_GO) return;
    if (panelID === PanelDefine.PANEL_ID_24 && !Hero.unionIdentity) {
      CenterBroadcast.show(LangManager.getLang('尚未加入联盟'));
      return;
    }
    // The panel stays open when `goTo` reports that it led nowhere.
    if (PanelManager.goTo(panelID)) this.close();
  }
}
