/*
 * Shows the reward tiers of the chosen tab and, above them, the tier into which the player's own
 * rank falls. Choosing a tab stores its type and sends the request; the answer is drawn if that
 * type is still the chosen one. The own rank comes with another message, GC_JJC_QUERY, and is
 * stored even while the panel is closed.
 */
import { LangManager, MySoundManager } from '../../../core';
import { Handler, view } from '../../../engine';
import { Msg } from '../../../net';
import { Panel, type RapidScrollView } from '../../../ui';
import { type Tier, tierList } from '../rows';

const NONE = -1;
const DAY = 1;
const SEASON = 2;

/** What each rank brings, every day and at the end of the season. */
export class QunYingRewardPanel extends Panel {
  static readonly instance = new QunYingRewardPanel();
  uiClass = view('jingji/QunYingRewardPanel');

  private type = NONE;
  private selfRank = 0;
  private list!: RapidScrollView<Tier>;

  GC_JJC_QUERY(ownRank: number): void {
    this.selfRank = ownRank;
  }

  GC_JJC_DAY_REWARD_QUERY(type: number, bestRank: number, _leftSec: number, list: Tier[]): void {
    // The one for the tab before may come late.
    if (!this.inStage() || type !== this.type) return;
    const { ui, selfRank } = this;
    // Both bounds count: rank 5 belongs to a tier from 4 to 10. If no tier fits, the row with the
    // own reward is hidden.
    const own = list.find(({ minRank, maxRank }) => minRank <= selfRank && selfRank <= maxRank);
    ui.boxOwnTier.visible = own !== undefined;
    ui.rewardsOwn.show(own?.items ?? []);
    this.list.updateView(list, 'top');
    ui.boxDay.visible = type === DAY;
    ui.txtSeason.visible = type === SEASON;
    const write = (rank: number) => (rank > 0 ? rank : LangManager.getLang('未上榜'));
    ui.txtBest.text = write(bestRank);
    ui.txtRank.text = write(selfRank);
  }

  override onFirst(): void {
    this.setDialog();
    this.ui.tabType.selectHandler = new Handler(this, this.select);
    this.list = tierList(this.ui.panelTiers);
  }

  override onShow(): void {
    // Without this reset, select(0) would take a reopened first tab for a repeat and ask for
    // nothing.
    this.type = NONE;
    if (this.ui.tabType.selectedIndex === 0) this.select(0);
    else this.ui.tabType.selectedIndex = 0;
  }

  private select(index: number): void {
    // Tabs count from 0 and types from 1, so tab 0 asks for DAY and tab 1 for SEASON.
    if (this.type === index + 1) return;
    MySoundManager.playUISound('page');
    this.type = index + 1;
    Msg.CG_JJC_REWARD_QUERY(this.type);
  }
}
