/*
 * Lists the rewards for each range of ranks. Calling show sends the query, the answer stores the
 * ranges, and onShow gives them to the list, whose rows are drawn by GodsWarRankRewardItem.
 */
import { Handler, view } from '../../../engine';
import { Msg } from '../../../net';
import { Panel } from '../../../ui';
import { features } from '../../features';
import type { GodsWarRankRewardItem, Range } from './GodsWarRankRewardItem';
import './GodsWarRankRewardItem';

/** What each place of the championship brings. */
export class KWDianfRankRewardPanel extends Panel {
  static readonly instance = new KWDianfRankRewardPanel();
  uiClass = view('jingji/kingWar/KWDianfRankRewardPanel');

  private ranges: readonly Range[] = [];

  /** Opens when the answer comes. */
  show(): void {
    this.request(() => Msg.CG_KINGWAR_GOD_RANK_REWARD());
  }

  GC_KINGWAR_GOD_RANK_REWARD(ranges: readonly Range[]): void {
    this.ranges = ranges;
    this.showAnswer();
  }

  override onFirst(): void {
    this.setDialog();
    const { list } = this.ui;
    // Reads the list's own array, so row and range share one index. The arrow needs no caller,
    // hence null.
    list.renderHandler = new Handler(null, (item: GodsWarRankRewardItem, i: number) => item.setDataKing(list.array[i]));
  }

  override onShow(): void {
    this.ui.list.array = [...this.ranges];
    // The one instance is used again, so the list returns to its top at each opening.
    this.ui.list.scrollTo(0);
  }
}

declare global {
  interface Features {
    KWDianfRankRewardPanel: KWDianfRankRewardPanel;
  }
}

features.KWDianfRankRewardPanel = KWDianfRankRewardPanel.instance;
