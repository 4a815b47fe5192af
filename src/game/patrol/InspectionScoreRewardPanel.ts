/*
 * Asks the server for the reward tiers when it opens, and lists them once they have come. The
 * answer is stored before `showAnswer`, because `onShow` and `draw` both read it from `list`.
 */
import { LangManager } from '../../core';
import { Handler, type Row, view } from '../../engine';
import { type Handlers, Msg } from '../../net';
import { Panel } from '../../ui';

type Tier = Parameters<Handlers['BusinessHandler']['GC_BUSINESS_PATROL_BILLBOARD_REWARD']>[0][number];

/** What a place among those who tour most brings. */
export class InspectionScoreRewardPanel extends Panel {
  static readonly instance = new InspectionScoreRewardPanel();
  uiClass = view('inspection/InspectionScoreRewardPanel');
  private list: readonly Tier[] = [];

  show(): void {
    this.openAnew();
    this.request(() => Msg.CG_BUSINESS_PATROL_BILLBOARD_REWARD());
  }

  GC_BUSINESS_PATROL_BILLBOARD_REWARD(list: readonly Tier[]): void {
    this.list = list;
    this.showAnswer();
  }

  override onFirst(): void {
    this.setDialog();
    this.ui.list.renderHandler = new Handler(this, this.draw);
  }

  override onShow(): void {
    // A copy, as the stored list is readonly. It keeps the order, so the index in `draw` fits
    // both.
    this.ui.list.array = [...this.list];
  }

  private draw(row: Row<'inspection/InspectionScoreRewardPanel', 'list'>, index: number): void {
    const { lvStart, lvEnd, item } = this.list[index];
    // A tier of a single place names just that one: 1 to 1 gives 第1名, 4 to 10 gives 第4-10名.
    row.txtRanks.text =
      lvStart === lvEnd ? LangManager.getLangArg('第{1}名', [lvStart]) : LangManager.getLangArg('第{1}-{2}名', [lvStart, lvEnd]);
    row.rewards.show(item);
  }
}
