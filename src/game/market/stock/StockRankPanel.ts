/*
 * Shows a dialog with two tabs, a ranking by profit and the prizes for its places. Opening it or
 * changing the tab leads to onMainTypeChange, which sends one request; the answer comes back
 * through one of the GC_ methods, which fills the list of that tab. A ranking can arrive in
 * several pages, so these are gathered before anything is drawn.
 */
import { Hero, Utils } from '../../../core';
import { Handler, view } from '../../../engine';
import { type BillBoardGroup, Msg, Pages, type RoleBase, type StockRankRewardNet } from '../../../net';
import { Panel } from '../../../ui';
import { BillboardDefine } from '../../ranking/BillboardDefine';
import { placeOf } from '../../ranking/Board';
import { showBoards } from '../../ranking/boards';
import { type StockRankItem, type StockRewardItem, showTrader } from './items';

const RANKING = 0;
const REWARDS = 1;

/** Who has earned most with shares, and what that brings. */
export class StockRankPanel extends Panel {
  static readonly instance = new StockRankPanel();
  uiClass = view('shop/StockRankPanel');

  private readonly pages = new Pages<BillBoardGroup>();

  show(): void {
    this.open();
  }

  GC_BILLBOARD_QUERY(_type: number, lists: readonly BillBoardGroup[], ownParam: BillBoardGroup, isEnd: number): void {
    // Pages are collected even while the panel is off the stage; until the last one has come there
    // is nothing to draw.
    const all = this.pages.add(lists, isEnd);
    if (!all || !this.inStage()) return;
    const { ui } = this;
    // An entry without a place turns into an empty array and drops out, so the podium may get
    // fewer than three.
    const best = all.slice(0, 3).flatMap(entry => placeOf(entry) ?? []);
    ui.podium.show(best.map(({ name, value, role }) => ({ name, note: Utils.numberFix(value), body: role.body })));
    ui.listRanks.array = [...all];
    ui.listRanks.scrollTo(0);
    // A player without a place still gets his own row, with rank 0 and profit 0.
    const role = Hero.roleBase as RoleBase;
    showTrader(ui, placeOf(ownParam) ?? { rank: 0, role, name: role.name, note: '', value: 0 });
  }

  GC_STOCK_RANK_REWARD(list: readonly StockRankRewardNet[]): void {
    if (this.inStage()) this.ui.listRewards.array = [...list];
  }

  override onFirst(): void {
    this.setDialog();
    const { tab, listRanks, listRewards } = this.ui;
    tab.selectHandler = new Handler(this, this.onMainTypeChange);
    listRanks.renderHandler = new Handler(null, (row: StockRankItem, i: number) => row.setData(listRanks.array[i]));
    listRewards.renderHandler = new Handler(null, (row: StockRewardItem, i: number) => row.setData(listRewards.array[i]));
  }

  override onShow(): void {
    this.onMainTypeChange(RANKING);
  }

  onMainTypeChange(tab: number): void {
    const { ui } = this;
    if (tab < 0) return;
    // Setting selectedIndex calls this method again through selectHandler, and that second call
    // does the work. Without the return the request would go out twice.
    if (ui.tab.selectedIndex !== tab) {
      ui.tab.selectedIndex = tab;
      return;
    }
    ui.boxRanking.visible = tab === RANKING;
    ui.boxRewards.visible = tab === REWARDS;
    ui.txtTitle.text = tab === RANKING ? '钱庄排行' : '排行奖励';
    if (tab === RANKING) Msg.CG_BILLBOARD_QUERY(BillboardDefine.QIANZHAUNG);
    else Msg.CG_STOCK_RANK_REWARD();
  }
}

showBoards([BillboardDefine.QIANZHAUNG], StockRankPanel.instance);
