/*
 * Shows the standings and the rewards of the places on two tabs. The board is asked for whenever
 * the dialog is shown, and one answer fills both lists as well as the player's own place and
 * reward. The rows are shared with the arena, so the entries are first brought into its shape.
 */
import { LangManager } from '../../core';
import { Handler, view } from '../../engine';
import { type FishBoardNet, type FishRankNet, Msg } from '../../net';
import { Panel, type RapidScrollView } from '../../ui';
import { type Ranked, rankList, showOwn, type Tier, tierList } from '../arena/rows';

/** Who has caught most, and what the places bring. */
export class HappyFishRankDialog extends Panel {
  static readonly instance = new HappyFishRankDialog();
  uiClass = view('happyFish/HappyFishRankDialog');
  override res = ['billboard'];

  private ranks!: RapidScrollView<Ranked>;
  private tiers!: RapidScrollView<Tier>;

  GC_HAPPYFISH_BOARD_QUERY(list: readonly FishBoardNet[], myRank: FishBoardNet, dclist: readonly FishRankNet[]): void {
    // The answer may come after the dialog was closed; it is then dropped, as the next showing
    // asks again.
    if (!this.inStage()) return;
    const { ui } = this;
    this.ranks.updateView(list.map(ranked), 'top');
    showOwn(ui, ranked(myRank));
    this.tiers.updateView([...dclist], 'top');
    // Both bounds belong to the tier: place 12 falls into 11 to 20. Rank 0 lies below a first tier
    // that starts at 1, so no tier is found and the reward list is empty.
    const tier = dclist.find(({ minRank, maxRank }) => minRank <= myRank.rank && myRank.rank <= maxRank);
    ui.medalReward.setRank(myRank.rank);
    ui.rewardsOwn.show(tier?.items ?? []);
  }

  override onFirst(): void {
    this.setDialog();
    const { ui } = this;
    this.ranks = rankList(ui.panelRanks);
    this.tiers = tierList(ui.panelTiers);
    // Set before the first tab is selected, so that the handler is there for that selection.
    ui.tab.selectHandler = new Handler(this, this.showTab);
    ui.tab.selectedIndex = 0;
  }

  override onShow(): void {
    Msg.CG_HAPPYFISH_BOARD_QUERY();
  }

  private showTab(index: number): void {
    const { ui } = this;
    ui.boxRanks.visible = index === 0;
    ui.boxTiers.visible = index === 1;
    ui.txtTitle.text = LangManager.getLang(index === 0 ? '积分排行' : '排行奖励');
  }
}

/**
 * The shared rows read jifen, while the message spells it jiFen.
 */
const ranked = ({ rank, roleBase, jiFen }: FishBoardNet) => ({ rank, roleBase, jifen: jiFen }) as Ranked;
