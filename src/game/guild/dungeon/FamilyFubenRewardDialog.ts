/*
 * Keeps three reward lists handed in by the caller and lays them out: a scrolling row for each
 * tier of places, and two strips below for the fight and the kill. `show` stores the lists before
 * it opens the panel, `onFirst` builds the scrolling list, and `onShow` fills it together with the
 * strips.
 */
import { view } from '../../../engine';
import type { ItemData, UnionOneEctypeRankReward } from '../../../net';
import { Panel, type RapidScrollView, rapidList } from '../../../ui';

/** The places that share a reward. The last are open to all who come behind. */
const places: readonly (readonly [first: number, last: number, words?: string])[] = [
  [1, 1],
  [2, 2],
  [3, 3],
  [4, 10],
  [11, 15],
  [16, 20],
  [21, 21, '21-N'],
];

/** What fighting the guild's boss is worth. */
export class FamilyFubenRewardDialog extends Panel {
  static readonly instance = new FamilyFubenRewardDialog();
  uiClass = view('familyFuben/FamilyFubenRewardDialog');

  private rewardList: readonly UnionOneEctypeRankReward[] = [];
  private killReward: readonly ItemData[] = [];
  private dailyReward: readonly ItemData[] = [];
  private list!: RapidScrollView<UnionOneEctypeRankReward>;

  show(rewardList: readonly UnionOneEctypeRankReward[], killReward: readonly ItemData[], dailyReward: readonly ItemData[]): void {
    this.rewardList = rewardList;
    this.killReward = killReward;
    this.dailyReward = dailyReward;
    this.open();
  }

  override onFirst(): void {
    this.setDialog();
    this.list = rapidList(
      this.ui.panelTiers,
      { spacingY: 5 },
      {
        // Tiers match `places` by position alone, so the order of `rewardList` matters: index 3
        // reads 4 to 10, and an index past the table, such as 7, takes the last entry.
        ItemText: ({ ranks }, _tier: UnionOneEctypeRankReward, index) => ranks.setRange(...(places[index] ?? places.at(-1)!)),
        ItemRewards: ({ rewards }, { reward }) => rewards.show(reward),
      },
    );
  }

  override onShow(): void {
    this.list.updateView([...this.rewardList], 'top');
    this.ui.rewardsFight.show(this.dailyReward);
    this.ui.rewardsKill.show(this.killReward);
  }
}
