/*
 * Shows the ranking of the trial and the rewards for its places on two tabs. Choosing a tab sends
 * its question; the answer goes to the trial dialog, which calls back here with the end time or
 * the player's rank added. Answers that arrive while the panel is closed are dropped, as the next
 * opening asks again.
 */
import { Handler, view } from '../../../engine';
import { type HeroShiLianBoardNet, Msg } from '../../../net';
import { countdown, Panel } from '../../../ui';
import { type Band, hurtText, type TrailRankItem, type TrailRewardItem } from './items';

/**
 * Index of the ranking tab; any other index counts as the rewards.
 */
const RANKS = 0;

/** Who has done how much damage to the boss of the trial, and what the places are worth. */
export class TrailRankPanel extends Panel {
  static readonly instance = new TrailRankPanel();
  uiClass = view('yuying/trail/TrailRankPanel');

  showTime(until: number): void {
    // The trial dialog calls this whenever a trial is told, even with this panel closed.
    if (this.inStage()) countdown(this.ui.txtTime, until, { over: '0' });
  }

  GC_HEROSHILIAN_BOARD(list: HeroShiLianBoardNet[], own: HeroShiLianBoardNet, leftTime: number): void {
    if (!this.inStage()) return;
    const { ui } = this;
    this.showTime(leftTime);
    ui.listRanks.array = list;
    // Back to the top, since the list may have been scrolled with the previous data.
    ui.listRanks.scrollTo(0);
    ui.boxOwn.visible = true;
    ui.medalOwn.setRank(own.rank);
    ui.headOwn.showPlayer(own.roleBase);
    ui.txtNameOwn.text = own.roleBase.name;
    ui.txtServerOwn.text = own.svrName;
    ui.txtHurtOwn.text = hurtText(own.hurt);
  }

  GC_HEROSHILIAN_REWARD(bands: Band[], rank: number): void {
    if (!this.inStage()) return;
    const { listRewards, txtRank } = this.ui;
    listRewards.array = bands;
    listRewards.scrollTo(0);
    txtRank.text = rank;
  }

  override onFirst(): void {
    this.setDialog();
    const { tab, listRanks, listRewards } = this.ui;
    tab.selectHandler = new Handler(this, this.choose);
    // The row looks up its entry when it is drawn, so it follows whatever array was set last.
    listRanks.renderHandler = new Handler(null, (row: TrailRankItem, i: number) => row.setData(listRanks.array[i]));
    listRewards.renderHandler = new Handler(null, (row: TrailRewardItem, i: number) => row.setData(listRewards.array[i]));
  }

  override onShow(): void {
    // Stays hidden until the ranking arrives, so that no figures of an earlier visit show.
    this.ui.boxOwn.visible = false;
    // If the tab is chosen already, the question is sent directly; otherwise the change of index
    // calls choose through the handler.
    if (this.ui.tab.selectedIndex === RANKS) this.choose(RANKS);
    else this.ui.tab.selectedIndex = RANKS;
  }

  /** The places of the last trial are paid. */
  protected override onNewDay(): void {
    // Asks again for the tab in view; the other one is asked for when it is chosen.
    this.choose(this.ui.tab.selectedIndex);
  }

  private choose(tab: number): void {
    const { ui } = this;
    const isRanks = tab === RANKS;
    ui.txtTitle.text = isRanks ? '伤害排行' : '排行奖励';
    ui.boxRanks.visible = isRanks;
    ui.boxRewards.visible = !isRanks;
    if (isRanks) Msg.CG_HEROSHILIAN_BOARD();
    else Msg.CG_HEROSHILIAN_REWARD();
  }
}
