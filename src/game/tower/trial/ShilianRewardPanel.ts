/*
 * Shows what the stars of the trial tower can be exchanged for, on two tabs that share one
 * milestone list. Selecting a tab empties the list and asks the server; the answer fills it,
 * unless the panel is closed or the other tab is selected by then. The star total comes with the
 * reward answer alone, so opening on that tab also supplies the number the record tab measures
 * against.
 */
import { LangManager } from '../../../core';
import { Handler, view } from '../../../engine';
import { askOnce, type BuyItem, Msg, type ShilianTowerRewardNet } from '../../../net';
import { Panel } from '../../../ui';
import { Milestones } from '../Milestones';
import { RECORD, REWARDS } from './redStates';

const STARS = 0;

/** What the stars of the trial tower bring, and what its secret record adds to that. */
export class ShilianRewardPanel extends Panel {
  static readonly instance = new ShilianRewardPanel();
  uiClass = view('shilian/ShilianRewardPanel');
  override res = ['shilian'];

  private sumStar = 0;
  private redState = 0;
  private milestones!: Milestones;

  override onFirst(): void {
    this.setDialog();
    this.milestones = new Milestones(this.ui.listPanel, '累计获得{1}星');
    this.ui.btnTab.selectHandler = new Handler(this, this.onTab);
  }

  override onShow(): void {
    this.ui.btnTab.selectedIndex = STARS;
    this.showRed();
  }

  override onHide(): void {
    // Reported to onTab at most as -1, which it ignores, so closing asks the server nothing.
    this.ui.btnTab.selectedIndex = -1;
  }

  GC_SHILIAN_TOWER_REWARD_QUERY(sumStar: number, list: readonly ShilianTowerRewardNet[]): void {
    // Kept even if the answer is too late to be drawn, because the record tab needs the total and
    // its own answer carries none.
    this.sumStar = sumStar;
    if (!this.inStage() || this.ui.btnTab.selectedIndex !== STARS) return;
    this.showList(list, id => {
      askOnce('GC_SHILIAN_TOWER_REWARD_QUERY', () => Msg.CG_SHILIAN_TOWER_REWARD_GET(id));
    });
  }

  GC_SHILIAN_TOWER_GIFT_QUERY(
    isBuy: number,
    buyData: BuyItem,
    _vipExp: number,
    giftList: readonly ShilianTowerRewardNet[],
  ): void {
    if (!this.inStage() || this.ui.btnTab.selectedIndex === STARS) return;
    this.ui.btnBuy.visible = true;
    this.ui.btnBuy.show(buyData, isBuy !== 0);
    // The id is dropped here, as one request claims all that is ready.
    this.showList(giftList, () => {
      askOnce('GC_SHILIAN_TOWER_GIFT_QUERY', () => Msg.CG_SHILIAN_TOWER_GIFT_GET());
    });
  }

  GC_SHILIAN_TOWER_DOT(redState: number): void {
    this.redState = redState;
    if (this.inStage()) this.showRed();
  }

  private showRed(): void {
    // The state is a set of bits: 6 lights both dots, 2 this one alone.
    this.ui.redReward.visible = (this.redState & REWARDS) !== 0;
    this.ui.redMilu.visible = (this.redState & RECORD) !== 0;
  }

  private onTab(index: number): void {
    if (index < 0) return;
    const { ui } = this;
    const isRecord = index !== STARS;
    // Clears the other tab's rewards while the answer is under way.
    this.milestones.show([], this.sumStar);
    ui.txtTitle.text = LangManager.getLang(isRecord ? '试炼秘录' : '试炼奖励');
    ui.boxReward.visible = !isRecord;
    ui.boxMilu.visible = isRecord;
    // Until its price is known.
    ui.btnBuy.visible = false;
    if (isRecord) Msg.CG_SHILIAN_TOWER_GIFT_QUERY();
    else Msg.CG_SHILIAN_TOWER_REWARD_QUERY();
  }

  private showList(list: readonly ShilianTowerRewardNet[], take: (id: number) => void): void {
    this.milestones.show(
      list.map(({ id, reward, needStar }) => {
        // With 18 stars the steps 6, 12 and 18 are ready and 24 is not.
        return { need: needStar, items: reward, isReady: this.sumStar >= needStar, take: () => take(id) };
      }),
      this.sumStar,
    );
  }
}
