/*
 * Lists the floor rewards and lets the player claim them. Every showing empties the list and asks
 * anew, and the answer fills it.
 */
import { view } from '../../../engine';
import { askOnce, Msg, type TPHJReward } from '../../../net';
import { ClaimState, Panel } from '../../../ui';
import { Milestones } from '../Milestones';

/** What the floors of the timed climb bring. */
export class FLCtRewardPanel extends Panel {
  static readonly instance = new FLCtRewardPanel();
  uiClass = view('huanjing/taiping/FLCtRewardPanel');
  override res = ['huanjing'];

  private milestones!: Milestones;

  override onFirst(): void {
    this.setDialog();
    this.milestones = new Milestones(this.ui.listPanel);
  }

  override onShow(): void {
    // Clears what the last showing left, so that no old claim button can be tapped while the
    // answer is on its way.
    this.milestones.show([], 0);
    Msg.CG_TPHUANJING_REWARD_QUERY();
  }

  GC_TPHUANJING_REWARD_QUERY(list: readonly TPHJReward[], finishLv: number): void {
    if (!this.inStage()) return;
    // Waits on the list's answer rather than on that of the claim, since the server sends a fresh
    // list after each reward it gives.
    const claim = (id: number) => askOnce('GC_TPHUANJING_REWARD_QUERY', () => Msg.CG_TPHUANJING_REWARD_GET(id));
    // Claimable rewards come first, then the lower ids: with floors 1 to 11 beaten and nothing
    // claimed, 5 and 10 stand before 15.
    const sorted = [...list].sort((a, b) => b.status - a.status || a.id - b.id);
    this.milestones.show(
      sorted.map(({ id, reward, status, needLv }) => {
        return { need: needLv, items: reward, isReady: status === ClaimState.READY, take: () => void claim(id) };
      }),
      finishLv,
    );
  }
}
