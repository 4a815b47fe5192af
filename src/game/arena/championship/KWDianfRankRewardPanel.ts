import { view } from '../../../engine';
import { type Handlers, Msg } from '../../../net';
import { Panel, type RapidScrollView } from '../../../ui';
import { features } from '../../features';
import { type Tier, tierList } from '../rows';

type Ranges = Parameters<Handlers['KingWarHandler']['GC_KINGWAR_GOD_RANK_REWARD']>[0];

/** What each place of the championship brings. */
export class KWDianfRankRewardPanel extends Panel {
  static readonly instance = new KWDianfRankRewardPanel();
  uiClass = view('jingji/kingWar/KWDianfRankRewardPanel');

  private tiers: Tier[] = [];
  private list!: RapidScrollView<Tier>;

  /** Opens when the answer comes. */
  show(): void {
    Msg.CG_KINGWAR_GOD_RANK_REWARD();
  }

  GC_KINGWAR_GOD_RANK_REWARD(ranges: Ranges): void {
    this.tiers = ranges.map(({ minRank, maxRank, rewards }) => ({ minRank, maxRank, items: rewards }));
    this.open();
  }

  override onFirst(): void {
    this.setDialog();
    this.list = tierList(this.ui.panelTiers);
  }

  override onShow(): void {
    this.list.updateView(this.tiers, 'top');
  }
}

declare global {
  interface Features {
    KWDianfRankRewardPanel: KWDianfRankRewardPanel;
  }
}

features.KWDianfRankRewardPanel = KWDianfRankRewardPanel.instance;
