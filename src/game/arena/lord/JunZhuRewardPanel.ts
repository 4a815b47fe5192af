/*
 * Shows the reward tiers and the player's best rank. The answer is stored before showAnswer, so
 * onShow finds both values ready.
 */
import { LangManager } from '../../../core';
import { view } from '../../../engine';
import { Panel, type RapidScrollView } from '../../../ui';
import { type Tier, tierList } from '../rows';

/** What each rank brings, in both arenas across servers. */
export class JunZhuRewardPanel extends Panel {
  static readonly instance = new JunZhuRewardPanel();
  uiClass = view('jingji/JunZhuRewardPanel');

  private tiers: Tier[] = [];
  private bestRank = 0;
  private list!: RapidScrollView<Tier>;

  GC_JJC_CROSS_DAY_REWARD_QUERY(tiers: Tier[], bestRank: number): void {
    this.tiers = tiers;
    this.bestRank = bestRank;
    this.showAnswer();
  }

  override onFirst(): void {
    this.setDialog();
    this.list = tierList(this.ui.panelTiers);
  }

  override onShow(): void {
    this.list.updateView(this.tiers, 'top');
    // A best rank of 0 means none yet and is written as text instead of a number.
    this.ui.txtBest.text = this.bestRank > 0 ? this.bestRank : LangManager.getLang('未上榜');
  }
}

// Ties the panel to this request, which others send, such as the reward button of JunZhuJJPanel;
// hence it needs no show of its own.
JunZhuRewardPanel.instance.answersTo('CG_JJC_CROSS_REWARD_QUERY');
