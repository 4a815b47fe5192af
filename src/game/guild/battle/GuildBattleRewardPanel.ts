import { Utils } from '../../../core';
import { view } from '../../../engine';
import type { Handlers } from '../../../net';
import { countdown, Panel, type RapidScrollView, rapidList } from '../../../ui';

type Tier = Parameters<Handlers['UnionHandler']['GC_UNION_WAR_REWARD_QUERY']>[2][number];

/** The last rank of each tier; the worst have no end. */
const lastRanks = [1, 2, 3, 10, 20, 50, 100, 200, 500, 1000, 3000];

/** What a season brings, by the guild's rank. */
export class GuildBattleRewardPanel extends Panel {
  static readonly instance = new GuildBattleRewardPanel();
  uiClass = view('guildBattle/GuildBattleRewardPanel');

  private bestRank = 0;
  /** Of the season, as a moment of the local clock. */
  private endTime = 0;
  private tiers: readonly Tier[] = [];
  private list!: RapidScrollView<Tier>;

  GC_UNION_WAR_REWARD_QUERY(bestRank: number, seconds: number, tiers: readonly Tier[]): void {
    this.bestRank = bestRank;
    this.endTime = Date.now() + seconds * 1000;
    this.tiers = tiers;
    this.openAnew();
  }

  override onFirst(): void {
    this.setDialog();
    this.list = rapidList(
      this.ui.panelTiers,
      { spacingY: 8 },
      {
        ItemText: ({ ranks }, _tier: Tier, place) => {
          const first = (lastRanks[place - 1] ?? 0) + 1;
          ranks.setRange(first, lastRanks[place] ?? first + 1, place < lastRanks.length ? '' : `${first}+`);
        },
        ItemRewards: ({ rewards }, { item }) => rewards.show(item),
      },
    );
  }

  override onShow(): void {
    this.list.updateView([...this.tiers], 'top');
    this.ui.txtRank.text = this.bestRank;
    countdown(this.ui.txtTime, this.endTime, { format: Utils.toClockHMS, over: Utils.toClockHMS(0) });
  }
}
