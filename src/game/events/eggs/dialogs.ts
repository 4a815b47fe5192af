/*
 * Shows the two dialogs of the egg event: boxes to claim, and what an egg may hold. The first is
 * handed its list by the panel's drawing, whether it is open or not; the second asks the server
 * whenever it is shown and fills when the answer is passed to it.
 */
import { Handler, type Row, view } from '../../../engine';
import { type AbsEggBox, askOnce, Msg, type ServerFields } from '../../../net';
import { ClaimState, GridType, Panel } from '../../../ui';

type Preview = ServerFields['GC_ABS_ACT_SUPER_FUND_REWARD_QUERY']['reward'];

/** Rewards for having broken so many eggs. */
export class QMHappyEggBoxDialog extends Panel {
  static readonly instance = new QMHappyEggBoxDialog();
  uiClass = view('quanmin/QMHappyEggBoxDialog');
  /** The event. */
  actID = 0;
  private nowCnt = 0;
  private list: AbsEggBox[] = [];

  /** Keeps them for when it opens. */
  show(nowCnt: number, list: readonly AbsEggBox[]): void {
    const isTaken = ({ flag }: AbsEggBox) => Number(flag === ClaimState.TAKEN);
    this.nowCnt = nowCnt;
    // Taken boxes sink to the end, the rest go by id: with 1 taken, 2 and 3 not, the order is 2,
    // 3, 1.
    this.list = [...list].sort((a, b) => isTaken(a) - isTaken(b) || a.id - b.id);
    if (this.inStage()) this.ui.list.array = this.list;
  }

  override onFirst(): void {
    this.setDialog();
    this.ui.list.renderHandler = new Handler(this, this.showBox);
  }

  override onShow(): void {
    this.ui.list.array = this.list;
  }

  private showBox({ grid, txtCnt, claim }: Row<'quanmin/QMHappyEggBoxDialog', 'list'>, index: number): void {
    // Rows read this.list by index, so it has to be set before ui.list.array.
    const { id, item, flag, maxCnt } = this.list[index];
    grid.setType(GridType.ITEM1);
    grid.setItemData(item[0]);
    txtCnt.text = `${this.nowCnt}/${maxCnt}`;
    // actID has to be set by then; the panel does so in render.
    claim.show(flag, () => askOnce(['GC_ABS_ACT_GET', 'GC_ABS_ACT_EGG_QUERY'], () => Msg.CG_ABS_ACT_GET(this.actID, id, 0, 0)));
  }
}

/** What may be in an egg. */
export class QMHappyEggRewardDialog extends Panel {
  static readonly instance = new QMHappyEggRewardDialog();
  uiClass = view('quanmin/QMHappyEggRewardDialog');
  private actID = 0;
  private rewards: Preview = [];

  show(actID: number): void {
    this.actID = actID;
    this.open();
  }

  override onFirst(): void {
    this.setDialog();
    this.ui.list.renderHandler = new Handler(this, this.showReward);
  }

  override onShow(): void {
    Msg.CG_ABS_ACT_SUPER_FUND_REWARD_QUERY(this.actID);
  }

  GC_ABS_ACT_SUPER_FUND_REWARD_QUERY(reward: Preview): void {
    // An answer that comes after closing is dropped.
    if (!this.inStage()) return;
    // A copy is sorted, so the message stays as it came.
    this.rewards = [...reward].sort((a, b) => a.index - b.index);
    this.ui.list.array = this.rewards;
  }

  private showReward({ grid }: Row<'quanmin/QMHappyEggRewardDialog', 'list'>, index: number): void {
    grid.setType(GridType.ITEM1);
    grid.setItemData(this.rewards[index].item);
  }
}
