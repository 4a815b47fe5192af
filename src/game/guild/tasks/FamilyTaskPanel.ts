import { Hero, LangManager } from '../../../core';
import { Event, view } from '../../../engine';
import { handle, Msg, type UnionWarUnionTaskMsg } from '../../../net';
import {
  byClaim,
  CenterBroadcast,
  ClaimState,
  Panel,
  PanelDefine,
  PanelManager,
  type RapidScrollView,
  rapidList,
  showClaimed,
  writeProgress,
} from '../../../ui';
import { flagOf } from '../flagOf';
import { registerForMembers } from '../forMembers';
import { UnionData } from '../UnionData';

const FULL_BAR = 261;
const WORKSHOPS: readonly number[] = [PanelDefine.PANEL_ID_131, PanelDefine.PANEL_ID_132];

/** What the members of the guild have to do each day, and the reward for all of it together. */
export class FamilyTaskPanel extends Panel {
  static readonly instance = new FamilyTaskPanel();
  uiClass = view('family/FamilyTaskPanel');

  private sumTaskMsg: UnionWarUnionTaskMsg | null = null;
  private tasks: readonly UnionWarUnionTaskMsg[] = [];
  private list!: RapidScrollView<UnionWarUnionTaskMsg>;

  GC_UNION_DAILY_TASK_QUERY(tasks: readonly UnionWarUnionTaskMsg[], sum: UnionWarUnionTaskMsg): void {
    const before = this.tasks;
    this.sumTaskMsg = sum;
    this.tasks = [...tasks, sum];
    if (!this.inStage()) return;
    showClaimed(before, this.tasks, ({ state, reward }) => [state, reward]);
    const { ui } = this;
    this.list.updateView(
      [...tasks].sort(
        byClaim(
          ({ state }) => state,
          ({ id }) => id,
        ),
      ),
    );
    const { nowCnt, needCnt, reward, state } = sum;
    ui.imgSum.width = needCnt > 0 ? (FULL_BAR * Math.min(nowCnt, needCnt)) / needCnt : 0;
    ui.txtSum.text = `${nowCnt}/${needCnt}`;
    ui.rewardsSum.show(reward.slice(0, 1));
    ui.btnSum.disabled = state !== ClaimState.READY;
    ui.btnSum.visible = state !== ClaimState.TAKEN;
    ui.imgSumTaken.visible = state === ClaimState.TAKEN;
  }

  override onFirst(): void {
    this.setDialog();
    this.ui.btnSum.on(Event.CLICK, this, () => this.sumTaskMsg && this.take(this.sumTaskMsg));
    this.list = rapidList(
      this.ui.panelTasks,
      { spacingY: 8 },
      {
        ItemText: ({ txtDesc, txtProgress }, { desc, nowCnt, needCnt }: UnionWarUnionTaskMsg) => {
          txtDesc.text = desc;
          writeProgress(txtProgress, nowCnt, needCnt);
        },
        ItemRewards: ({ rewards }, { reward }) => rewards.show(reward.slice(0, 1)),
        ItemButton: ({ claim }, task) =>
          claim.show(
            task.state,
            () => this.take(task),
            () => this.go(task),
          ),
      },
    );
  }

  override onShow(): void {
    this.ui.imgFlag.skin = flagOf(Hero.bannerID || 1);
    Msg.CG_UNION_DAILY_TASK_QUERY();
  }

  override onHide(): void {
    Msg.CG_CLOSE_PAGE();
  }

  private take({ id }: UnionWarUnionTaskMsg): void {
    Msg.CG_UNION_DAILY_TASK_GET_REWARD(id);
  }

  private go({ panelID, needLv }: UnionWarUnionTaskMsg): void {
    // Who comes by a link has not been told the level yet.
    if ((UnionData.unionData?.lv ?? needLv) < needLv) {
      const refusal = WORKSHOPS.includes(panelID) ? '工坊需要联盟等级达到{1}级才开启' : '联盟等级{1}级开启';
      CenterBroadcast.show(LangManager.getLangArg(refusal, [needLv]));
      return;
    }
    this.close();
    PanelManager.open(panelID);
  }
}

handle('UnionHandler', {
  GC_UNION_DAILY_TASK_QUERY: (tasks, sum) => FamilyTaskPanel.instance.GC_UNION_DAILY_TASK_QUERY(tasks, sum),
});
registerForMembers(PanelDefine.PANEL_ID_128, FamilyTaskPanel.instance);
