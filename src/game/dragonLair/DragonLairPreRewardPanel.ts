/*
 * Shows the player's rank and, below it, the prizes for each range of places. The message handler
 * only stores its values, and `onShow` draws them, so they have to be there before the panel is
 * shown.
 */
import { view } from '../../engine';
import type { LongxueBoardNet, LongxuePreviewNet } from '../../net';
import { Panel, type RapidScrollView } from '../../ui';
import { type Tier, tierList } from '../arena/rows';

/** What the places of the guild ranking bring. */
export class DragonLairPreRewardPanel extends Panel {
  static readonly instance = new DragonLairPreRewardPanel();
  uiClass = view('dragonlair/DragonLairPreRewardPanel');
  override res = ['billboard'];

  private myRank: LongxueBoardNet | null = null;
  private preview: readonly LongxuePreviewNet[] = [];
  private tiers!: RapidScrollView<Tier>;

  GC_LONGXUE_BOARD(myRank: LongxueBoardNet, preview: readonly LongxuePreviewNet[]): void {
    this.myRank = myRank;
    this.preview = preview;
  }

  override onFirst(): void {
    this.setDialog();
    this.tiers = tierList(this.ui.panelTiers);
  }

  override onShow(): void {
    this.ui.txtRank.text = this.myRank?.rank ?? 0;
    // Renames the two bounds to what the shared list of tiers takes; the items pass through as
    // they are.
    const tiers = this.preview.map(({ rank1, rank2, items }) => ({ minRank: rank1, maxRank: rank2, items }));
    this.tiers.updateView(tiers, 'top');
  }
}
