/*
 * Shows two rankings and the two lists of their rewards behind four tabs. Choosing a tab asks the
 * server for its content, and the answer fills the list only if that tab is still chosen. Tabs 0
 * and 1 are the boards with tags 1 and 2; tabs 2 and 3 are the rewards for the same tags.
 */
import { LangManager } from '../../../core';
import { Handler, view } from '../../../engine';
import { type CaoyunBoardNet, type CaoyunRewardNet, Msg } from '../../../net';
import { Panel, type RapidScrollView } from '../../../ui';
import { type Ranked, rankList, showOwn, type Tier, tierList } from '../../arena/rows';

const titles = ['运输排行', '拦截排行', '运输奖励', '拦截奖励'];
/**
 * Tabs below this number show boards, the others rewards. It is also the distance from a board to
 * its rewards.
 */
const BOARDS = 2;

/** Who ships and who intercepts most, and what the places bring. */
export class ShipRankRewardPanel extends Panel {
  static readonly instance = new ShipRankRewardPanel();
  uiClass = view('ship/ShipRankRewardPanel');
  override res = ['billboard'];

  private ranks!: RapidScrollView<Ranked>;
  private tiers!: RapidScrollView<Tier>;

  GC_CAOYUN_BOARD(tag: number, list: readonly CaoyunBoardNet[], myRank: CaoyunBoardNet): void {
    if (!this.isChosen(tag - 1)) return;
    this.ranks.updateView(list.map(ranked), 'top');
    showOwn(this.ui, ranked(myRank));
  }

  GC_CAOYUN_REWARD(tag: number, list: readonly CaoyunRewardNet[], myRank: number): void {
    if (!this.isChosen(tag - 1 + BOARDS)) return;
    const { ui } = this;
    // A rank of 0, for a player without points, lies in no range, so his own rewards stay empty.
    const own = list.find(({ range: [first, last] }) => first <= myRank && myRank <= last);
    this.tiers.updateView(list.map(tierOf), 'top');
    ui.medalReward.setRank(myRank);
    ui.rewardsOwn.show(own?.items ?? []);
  }

  override onFirst(): void {
    this.setDialog();
    const { ui } = this;
    this.ranks = rankList(ui.panelRanks);
    this.tiers = tierList(ui.panelTiers);
    ui.tab.selectHandler = new Handler(this, this.showTab);
  }

  override onShow(): void {
    this.ui.tab.selectedIndex = 0;
  }

  override onHide(): void {
    // Leaving no tab chosen makes the 0 of the next onShow a change, so the list is asked for
    // again.
    this.ui.tab.selectedIndex = -1;
  }

  /** The player may have gone on to another tab. */
  private isChosen(index: number): boolean {
    return this.inStage() && this.ui.tab.selectedIndex === index;
  }

  private showTab(index: number): void {
    // The -1 from onHide asks for nothing.
    if (index < 0) return;
    const { ui } = this;
    ui.txtTitle.text = LangManager.getLang(titles[index]);
    ui.boxRanks.visible = index < BOARDS;
    ui.boxTiers.visible = index >= BOARDS;
    // Tab 1 asks for board 2, and tab 3 for the rewards of tag 2.
    if (index < BOARDS) Msg.CG_CAOYUN_BOARD(index + 1);
    else Msg.CG_CAOYUN_REWARD(index + 1 - BOARDS);
  }
}

const ranked = ({ rank, roleBase, jifen }: CaoyunBoardNet) => ({ rank, roleBase, jifen }) as Ranked;

/**
 * Only tiers beyond the third place get words, such as 4~10.
 */
const tierOf = ({ range: [minRank, maxRank], items }: CaoyunRewardNet): Tier => ({
  minRank,
  maxRank,
  items,
  words: minRank > 3 ? `${minRank}~${maxRank}` : '',
});
