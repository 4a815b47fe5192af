import { Handler, type Row, view } from '../../../engine';
import { type BillBoardGroup, Msg, Pages, type StockRankRewardNet } from '../../../net';
import { Panel } from '../../../ui';
import { BillboardDefine } from '../../ranking/BillboardDefine';
import { Board, placeOf } from '../../ranking/Board';
import { showBoards } from '../../ranking/boards';

const RANKING = 0;
const REWARDS = 1;

/** Who has earned most with shares, and what that brings. */
export class StockRankPanel extends Panel {
  static readonly instance = new StockRankPanel();
  uiClass = view('shop/StockRankPanel');

  private readonly pages = new Pages<BillBoardGroup>();
  private board!: Board;

  show(): void {
    this.open();
  }

  GC_BILLBOARD_QUERY(_type: number, lists: readonly BillBoardGroup[], ownParam: BillBoardGroup, isEnd: number): void {
    const all = this.pages.add(lists, isEnd);
    if (!all || !this.inStage()) return;
    this.board.show(
      all.flatMap(group => placeOf(group) ?? []),
      placeOf(ownParam),
    );
  }

  GC_STOCK_RANK_REWARD(list: readonly StockRankRewardNet[]): void {
    if (this.inStage()) this.ui.listRewards.array = [...list];
  }

  override onFirst(): void {
    this.setDialog();
    const { tab, listRewards } = this.ui;
    this.board = new Board(this.ui);
    tab.selectHandler = new Handler(this, this.onMainTypeChange);
    listRewards.renderHandler = new Handler(this, this.drawReward);
  }

  override onShow(): void {
    const { tab } = this.ui;
    if (tab.selectedIndex === RANKING) this.onMainTypeChange(RANKING);
    else tab.selectedIndex = RANKING;
  }

  private onMainTypeChange(tab: number): void {
    if (tab < 0) return;
    const { boxRanking, boxRewards, txtTitle } = this.ui;
    boxRanking.visible = tab === RANKING;
    boxRewards.visible = tab === REWARDS;
    txtTitle.text = tab === RANKING ? '钱庄排行' : '排行奖励';
    if (tab === RANKING) Msg.CG_BILLBOARD_QUERY(BillboardDefine.QIANZHAUNG);
    else Msg.CG_STOCK_RANK_REWARD();
  }

  private drawReward(row: Row<'shop/StockRankPanel', 'listRewards'>, index: number): void {
    const { rankMin, rankMax, item }: StockRankRewardNet = this.ui.listRewards.array[index];
    row.ranks.setRange(rankMin, rankMax, rankMin === rankMax ? '' : `${rankMin}~${rankMax}`);
    row.rewards.show(item);
  }
}

showBoards([BillboardDefine.QIANZHAUNG], StockRankPanel.instance);
