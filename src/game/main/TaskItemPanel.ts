import { Global } from '../../core';
import { Ease, Event, type Press, Tween, view } from '../../engine';
import type { MainTaskNet } from '../../net';
import { Panel, UIManager } from '../../ui';
import { features } from '../features';
import { passOn } from '../passOn';
import { claimTask } from './claimTask';
import { TaskBox } from './TaskBox';

/** Kinds of tasks that are done in the campaign, which tells of them itself. */
const campaignTasks = [1011, 1024, 1055];

const inTutorial = () => !!features.SystemGuideManager?.list.length;

/** Tells that the main task is done while the main screen is out of view. A tap claims the reward and leads home. */
export class TaskItemPanel extends Panel {
  static readonly instance = new TaskItemPanel();
  uiClass = view('main/TaskItemPanel');
  override res = ['main'];
  override showLoading = false;

  private taskData: MainTaskNet | null = null;
  private box!: TaskBox;

  GC_MAINTASK_QUERY(task: MainTaskNet, isShowZZ = false): void {
    this.taskData = task;
    const { skip, state, type } = task;
    if (skip === 1 || state === 0 || inTutorial()) return;
    // There its own box says so.
    if (features.MainPanel?.inStage() && Global.dialogLayer.childCount === 0) return;
    if ((campaignTasks.includes(type) && !isShowZZ) || !features.MenuPanel?.inStage()) return;
    // It would give away how the battle ends. Afterwards the task is asked for again.
    if (features.BattleManager?.isFighting) return;
    this.openAnew();
  }

  override onFirst(): void {
    this.setParent(Global.broadcastLayer);
    this.setBlackMask(0);
    this.setCloseDialogOnSide(true);
    this.ui.zOrder = 1100;
    this.box = new TaskBox(this.ui);
    this.ui.boxTaskGuide.on(Event.CLICK, this, this.taskClick);
  }

  override onShow(): void {
    const { boxTaskGuide } = this.ui;
    this.box.fill(this.taskData!);
    Tween.clearAll(boxTaskGuide);
    boxTaskGuide.x = -400;
    boxTaskGuide.alpha = 1;
    Tween.to(boxTaskGuide, { x: 8 }, 300, Ease.quadOut, () => {
      Tween.to(boxTaskGuide, { alpha: 0 }, 300, null, () => this.close(), 3000);
    });
  }

  /** A tap beside it closes it, but was meant for what lies there. */
  protected override onMaskPress(press?: Press): void {
    this.close();
    if (press) passOn(press);
  }

  taskClick(): void {
    if (!this.taskData?.state || inTutorial()) return;
    claimTask();
    this.close();
    if (!inTutorial()) UIManager.enterCity();
  }
}
