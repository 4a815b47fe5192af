/*
 * Lists the rewards for floors reached, either in the tower of all camps (camp 0) or in that of
 * one camp. Showing it asks the server, and the answer fills the `Milestones` list, whose entries
 * carry their own claim.
 */
import { view } from '../../engine';
import { askOnce, type CampTowerTGNet, type HuangJingTowerReward, Msg } from '../../net';
import { ClaimState, Panel } from '../../ui';
import { features } from '../features';
import { Milestones } from './Milestones';

/** What the floors bring that the player has reached, once each. */
export class HuangjingRewardPanel extends Panel {
  static readonly instance = new HuangjingRewardPanel();
  uiClass = view('huanjing/HuangjingRewardPanel');
  override res = ['huanjing'];

  private camp = 0;
  private milestones!: Milestones;

  show(camp: number): void {
    // This has to be set before opening, because `onShow` chooses its question by it.
    this.camp = camp;
    this.openAnew();
  }

  override onFirst(): void {
    this.setDialog();
    this.milestones = new Milestones(this.ui.listPanel);
  }

  override onShow(): void {
    // The list is emptied first, so the rewards of another tower don't stand there until the
    // answer comes.
    this.milestones.show([], 0);
    if (this.camp === 0) Msg.CG_HUANGJINGTOWER_REWARD_QUERY();
    else Msg.CG_CAMPTOWER_TONGGUAN_QUERY(this.camp);
  }

  GC_HUANGJINGTOWER_REWARD_QUERY(list: readonly HuangJingTowerReward[], lvMax: number): void {
    if (!this.inStage() || this.camp !== 0) return;
    const claim = (id: number) => askOnce('GC_HUANGJINGTOWER_REWARD_GET', () => Msg.CG_HUANGJINGTOWER_REWARD_GET(id));
    this.milestones.show(
      list.map(({ id, reward, needLv }) => {
        // With `lvMax` 20, a reward that needs floor 20 is ready and one that needs 21 is not.
        return { need: needLv, items: reward, isReady: lvMax >= needLv, take: () => void claim(id) };
      }),
      lvMax,
    );
  }

  GC_CAMPTOWER_TONGGUAN_QUERY(copyID: number, nowLv: number, list: readonly CampTowerTGNet[]): void {
    if (!this.inStage() || this.camp !== copyID) return;
    // The tower is told of it as well, and may be closed by then.
    const ask = (lv: number) => features.HuanjingTowerPanel?.request(() => Msg.CG_CAMPTOWER_TONGGUAN_GET(copyID, lv));
    // A claim is answered by the same message that fills this list, so the list is drawn anew with
    // the new states.
    const claim = (lv: number) => askOnce('GC_CAMPTOWER_TONGGUAN_QUERY', () => ask(lv));
    this.milestones.show(
      list.map(({ lv, items, state }) => {
        return { need: lv, items, isReady: state === ClaimState.READY, take: () => void claim(lv) };
      }),
      nowLv,
    );
  }
}
