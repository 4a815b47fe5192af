import { Utils } from '../../../core';
import { Handler, registerNode, view } from '../../../engine';
import type { Handlers } from '../../../net';
import { countdown, Panel, Widget } from '../../../ui';

type Tier = Parameters<Handlers['UnionHandler']['GC_UNION_WAR_REWARD_QUERY']>[2][number];

/** The last rank of each tier; the worst have no end. */
const lastRanks = [1, 2, 3, 10, 20, 50, 100, 200, 500, 1000, 3000];

/** What the guilds of a tier get. */
export class GuildBattleRewardItem extends view('guildBattle/GuildBattleRewardItem', Widget) {
  /** Its place among the tiers, from 1 on, tells the ranks. */
  setData({ item }: Tier, index: number): void {
    const first = (lastRanks[index - 2] ?? 0) + 1;
    this.ranks.setRange(first, lastRanks[index - 1] ?? first + 1, index <= lastRanks.length ? '' : `${first}+`);
    this.rewards.show(item);
  }
}

registerNode('guildBattle/GuildBattleRewardItem', GuildBattleRewardItem);

declare global {
  interface SceneClasses {
    'guildBattle/GuildBattleRewardItem': GuildBattleRewardItem;
  }
}

/** What a season brings, by the guild's rank. */
export class GuildBattleRewardPanel extends Panel {
  static readonly instance = new GuildBattleRewardPanel();
  uiClass = view('guildBattle/GuildBattleRewardPanel');

  private bestRank = 0;
  /** Of the season, as a moment of the local clock. */
  private endTime = 0;
  private tiers: readonly Tier[] = [];

  GC_UNION_WAR_REWARD_QUERY(bestRank: number, seconds: number, tiers: readonly Tier[]): void {
    this.bestRank = bestRank;
    this.endTime = Date.now() + seconds * 1000;
    this.tiers = tiers;
    this.showAnswer();
  }

  override onFirst(): void {
    this.setDialog();
    this.ui.list.renderHandler = new Handler(this, (row: GuildBattleRewardItem, place: number) =>
      row.setData(this.tiers[place], place + 1),
    );
  }

  override onShow(): void {
    this.ui.list.array = [...this.tiers];
    this.ui.list.scrollTo(0);
    this.ui.txtRank.text = this.bestRank;
    countdown(this.ui.txtTime, this.endTime, { format: Utils.toClockHMS, over: Utils.toClockHMS(0) });
  }
}
