/*
 * Shows the ladder's rewards by tab, either as goals to claim or as a list of tiers. Choosing a
 * tab hides both lists and sends a query; the answer arrives at one of the two GC_ methods, which
 * fills its list and uncovers it. Answers for a tab that is no longer chosen are dropped. rtype
 * remembers the kind of the last answer taken and is used when a reward is claimed.
 */
import { LangManager, Utils } from '../../../core';
import { Handler, view } from '../../../engine';
import { askOnce, type KingBattleTaskNet, Msg } from '../../../net';
import { byClaim, Panel, type RapidScrollView, rapidList, showClaimed, writeProgress } from '../../../ui';
import { features } from '../../features';
import { rankText, type Tier, tierList } from '../rows';

/**
 * Types count from 1 while tabs count from 0, so this is the first tab.
 */
const SEASON = 1;

/** What the ladder gives: for goals of the season, for tiers, and for the rank at its end. */
export class KingWarRewardPanel extends Panel {
  static readonly instance = new KingWarRewardPanel();
  uiClass = view('jingji/kingWar/KingWarRewardPanel');

  private rtype = SEASON;
  private list: readonly KingBattleTaskNet[] = [];
  private goals!: RapidScrollView<KingBattleTaskNet>;
  private ranks!: RapidScrollView<Tier>;

  GC_KINGBATTLE_REWARD_QUERY(
    rtype: number,
    score: number,
    lvName: string,
    lvNameMax: string,
    list: KingBattleTaskNet[],
    reds: number,
  ): void {
    if (!this.isChosen(rtype)) return;
    const { ui } = this;
    // Compares the previous list with the new one, so it has to run before both fields are
    // overwritten. After a change of tab the two lists belong to different types and are not
    // compared.
    if (this.rtype === rtype) showClaimed(this.list, list, ({ state, items }) => [state, items]);
    this.list = list;
    this.rtype = rtype;
    // Sorts a copy, so this.list keeps the order in which the goals arrived.
    const sorted = [...list].sort(
      byClaim(
        ({ state }) => state,
        ({ id }) => id,
      ),
    );
    // A restored panel is not sent back to the top of its list.
    this.goals.updateView(sorted, this.isRestore ? undefined : 'top');
    ui.panelGoals.visible = true;
    ui.txtScore.text = score;
    ui.txtState.text = lvName;
    ui.txtBest.text = LangManager.getLang('最高段位：') + LangManager.getLang(lvNameMax);
    this.showReds(reds);
  }

  GC_KINGBATTLE_REWARD_RANK(
    rtype: number,
    _score: number,
    _lvName: string,
    rank: number,
    list: readonly Tier[],
    reds: number,
  ): void {
    if (!this.isChosen(rtype)) return;
    this.rtype = rtype;
    this.ranks.updateView([...list], this.isRestore ? undefined : 'top');
    this.ui.panelTiers.visible = true;
    this.showReds(reds);
    this.ui.txtState.text = rankText(rank);
  }

  override onFirst(): void {
    this.setDialog();
    this.ui.tabType.selectHandler = new Handler(this, this.select);
    this.ranks = tierList(this.ui.panelTiers);
    this.goals = rapidList(
      this.ui.panelGoals,
      { spacingY: 8 },
      {
        ItemText: ({ txtDesc, txtProgress }, { desc, nowValue, maxValue }: KingBattleTaskNet) => {
          txtDesc.text = desc;
          txtProgress.visible = this.rtype === SEASON;
          // Progress beyond the goal is cut off: 12 of 10 counts as 10 of 10.
          writeProgress(txtProgress, Math.min(nowValue, maxValue), maxValue, '({1})');
        },
        ItemRewards: ({ rewards }, { items, state }) => rewards.show(items, state === 2),
        ItemButton: ({ claim }, { id, state }) => claim.show(state, () => this.claim(id)),
      },
    );
  }

  override onShow(): void {
    const { ui } = this;
    const lvIcon = features.KingWarMainPanel?.data?.lvIcon ?? 1;
    Utils.loadImage(ui.imgLv, `res/image/com/jingji/kingWar/duanwei${lvIcon}.png`);
    // The tab handler does not run for an index that is already set, so the first tab is then
    // selected by hand.
    if (ui.tabType.selectedIndex === 0) this.select(0);
    else ui.tabType.selectedIndex = 0;
  }

  private select(index: number): void {
    if (index < 0) return;
    // Both lists stay hidden until the answer, so the goals of the tab just left are not seen
    // under the new one.
    this.ui.panelGoals.visible = this.ui.panelTiers.visible = false;
    Msg.CG_KINGBATTLE_REWARD_QUERY(index + 1);
  }

  private claim(id: number): void {
    // A claim is answered by the same message as a query, so the list is refreshed along with it.
    askOnce('GC_KINGBATTLE_REWARD_QUERY', () => Msg.CG_KINGBATTLE_REWARD_GET(this.rtype, id));
  }

  /** The player may have gone on to another tab. */
  private isChosen(rtype: number): boolean {
    return this.inStage() && rtype === this.ui.tabType.selectedIndex + 1;
  }

  /** A bit for each tab. */
  private showReds(reds: number): void {
    // A value of 2 lights just red1, 4 just red2, and 6 both.
    this.ui.red1.visible = (reds & 2) > 0;
    this.ui.red2.visible = (reds & 4) > 0;
  }
}
