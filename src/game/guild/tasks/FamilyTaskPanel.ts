/*
 * Shows the guild's daily tasks, the progress of all members together and the rewards. Opening the
 * panel asks the server; the answer arrives through the handler at the end, is stored in the
 * shared instance and drawn if the panel is on stage. A click on a claim sends only the task's id,
 * and rows and buttons change when the next answer comes. A task that is not finished leads to its
 * own panel instead.
 */
import { Hero, LangManager } from '../../../core';
import { Event, Handler, registerNode, view } from '../../../engine';
import { handle, Msg, type UnionWarUnionTaskMsg } from '../../../net';
import {
  byClaim,
  CenterBroadcast,
  ClaimState,
  Panel,
  PanelDefine,
  PanelManager,
  showClaimed,
  Widget,
  writeProgress,
} from '../../../ui';
import { flagOf } from '../flagOf';
import { registerForMembers } from '../forMembers';
import { UnionData } from '../UnionData';

/**
 * Width of imgSum when everything is done, the same as in the scene.
 */
const FULL_BAR = 261;
const WORKSHOPS: readonly number[] = [PanelDefine.PANEL_ID_131, PanelDefine.PANEL_ID_132];

const take = ({ id }: UnionWarUnionTaskMsg) => Msg.CG_UNION_DAILY_TASK_GET_REWARD(id);

/** One of the tasks: leads to where it is done, then gives its reward. */
export class FamilyTaskItem extends view('family/FamilyTaskItem', Widget) {
  setData(task: UnionWarUnionTaskMsg): void {
    const { desc, nowCnt, needCnt, reward, state } = task;
    this.txtDesc.text = desc;
    writeProgress(this.txtProgress, nowCnt, needCnt);
    this.rewards.show(reward.slice(0, 1));
    this.claim.show(
      state,
      () => take(task),
      () => go(task),
    );
  }
}

/**
 * With needLv 3 and a guild of level 2 he gets the refusal and stays here. While the guild's data
 * is unknown, needLv stands in for the level, 3 < 3 is false and the target opens.
 */
function go({ panelID, needLv }: UnionWarUnionTaskMsg): void {
  // Who comes by a link has not been told the level yet.
  if ((UnionData.unionData?.lv ?? needLv) < needLv) {
    const refusal = WORKSHOPS.includes(panelID) ? '工坊需要联盟等级达到{1}级才开启' : '联盟等级{1}级开启';
    CenterBroadcast.show(LangManager.getLangArg(refusal, [needLv]));
    return;
  }
  FamilyTaskPanel.instance.close();
  PanelManager.open(panelID);
}

registerNode('family/FamilyTaskItem', FamilyTaskItem);

declare global {
  interface SceneClasses {
    'family/FamilyTaskItem': FamilyTaskItem;
  }
}

/** What the members of the guild have to do each day, and the reward for all of it together. */
export class FamilyTaskPanel extends Panel {
  static readonly instance = new FamilyTaskPanel();
  uiClass = view('family/FamilyTaskPanel');

  private sumTaskMsg: UnionWarUnionTaskMsg | null = null;
  private tasks: readonly UnionWarUnionTaskMsg[] = [];

  GC_UNION_DAILY_TASK_QUERY(tasks: readonly UnionWarUnionTaskMsg[], sum: UnionWarUnionTaskMsg): void {
    // The old list is kept before it is replaced, because showClaimed needs both. The sum is
    // appended to the new one, so that its claim is covered as well.
    const before = this.tasks;
    this.sumTaskMsg = sum;
    this.tasks = [...tasks, sum];
    if (!this.inStage()) return;
    showClaimed(before, this.tasks, ({ state, reward }) => [state, reward]);
    const { ui } = this;
    // Sorts a copy, since sort works in place and the list given is readonly.
    ui.list.array = [...tasks].sort(
      byClaim(
        ({ state }) => state,
        ({ id }) => id,
      ),
    );
    const { nowCnt, needCnt, reward, state } = sum;
    // With 5 of 20 the bar is 261 * 5 / 20 = 65.25 wide. More than needed does not overshoot, and
    // a need of 0 gives an empty bar instead of a division by zero.
    ui.imgSum.width = needCnt > 0 ? (FULL_BAR * Math.min(nowCnt, needCnt)) / needCnt : 0;
    ui.txtSum.text = `${nowCnt}/${needCnt}`;
    ui.rewardsSum.show(reward.slice(0, 1));
    // Unfinished, the button is visible but disabled; ready, it can be clicked; taken, the picture
    // replaces it.
    ui.btnSum.disabled = state !== ClaimState.READY;
    ui.btnSum.visible = state !== ClaimState.TAKEN;
    ui.imgSumTaken.visible = state === ClaimState.TAKEN;
  }

  override onFirst(): void {
    this.setDialog();
    const { btnSum, list } = this.ui;
    // Before the first answer there is no sum, and a click does nothing.
    btnSum.on(Event.CLICK, this, () => this.sumTaskMsg && take(this.sumTaskMsg));
    list.renderHandler = new Handler(null, (item: FamilyTaskItem, index: number) => item.setData(list.array[index]));
  }

  override onShow(): void {
    this.ui.imgFlag.skin = flagOf(Hero.bannerID || 1);
    Msg.CG_UNION_DAILY_TASK_QUERY();
  }

  /** All of them begin anew. */
  protected override onNewDay(): void {
    Msg.CG_UNION_DAILY_TASK_QUERY();
  }

  override onHide(): void {
    // The server answers this with fresh dots, so the marks elsewhere follow what was claimed
    // here.
    Msg.CG_CLOSE_PAGE();
  }
}

handle('UnionHandler', {
  GC_UNION_DAILY_TASK_QUERY: (tasks, sum) => FamilyTaskPanel.instance.GC_UNION_DAILY_TASK_QUERY(tasks, sum),
});
registerForMembers(PanelDefine.PANEL_ID_128, FamilyTaskPanel.instance);
