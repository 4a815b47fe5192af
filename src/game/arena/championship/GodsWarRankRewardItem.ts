/*
 * Fills one row of the reward list from a range of ranks and its rewards, and registers the class
 * under the path of its view.
 */
import { registerNode, view } from '../../../engine';
import type { ServerFields } from '../../../net';
import { Widget } from '../../../ui';

export type Range = ServerFields['GC_KINGWAR_GOD_RANK_REWARD']['godWarReward'][number];

/** What some of the places in the championship bring. */
export class GodsWarRankRewardItem extends view('jingji/kingWar/GodsWarRankRewardItem', Widget) {
  setDataKing({ minRank, maxRank, rewards }: Range): void {
    // A minRank of 0 or less leaves the ranks untouched; the rewards are set regardless.
    if (minRank > 0) this.ranks.setRange(minRank, maxRank);
    this.rewards.show(rewards);
  }
}

registerNode('jingji/kingWar/GodsWarRankRewardItem', GodsWarRankRewardItem);

declare global {
  interface SceneClasses {
    'jingji/kingWar/GodsWarRankRewardItem': GodsWarRankRewardItem;
  }
}
