import { LangManager } from '../../../core';
import { Msg, TPHJBoardItem, type TPHJBoardReward } from '../../../net';
import { lastOf } from '../../events/crown/tiers';
import { RaceBoard, REWARDS } from './RaceBoard';

/** Who has climbed how high. */
export class FLZavoRankPanel extends RaceBoard {
  static readonly instance = new FLZavoRankPanel();
  protected override readonly labels = ['爬塔奖励', '爬塔排行'] as const;
  protected override readonly hasNeeds = false;

  private list: readonly TPHJBoardItem[] = [];
  private data = new TPHJBoardItem();
  private listDc: TPHJBoardReward[] = [];
  private endTime = 0;
  private mydesc = '';

  show(): void {
    Msg.CG_TPHUANJING_BOARD_QUERY();
  }

  override onShow(): void {
    this.updateView();
    super.onShow();
  }

  GC_TPHUANJING_BOARD_QUERY(
    list: readonly TPHJBoardItem[],
    myData: TPHJBoardItem,
    leftTime: number,
    _desc: string,
    mydesc: string,
    rewards: readonly TPHJBoardReward[],
  ): void {
    this.list = list;
    this.data = myData;
    this.endTime = Date.now() + leftTime * 1000;
    this.mydesc = mydesc;
    this.listDc = [...rewards].sort((a, b) => a.id - b.id);
    if (!this.inStage()) {
      this.open();
      return;
    }
    this.updateView();
    this.showTab(this.ui.btnSelect.selectedIndex);
  }

  protected override onSelectTab(index: number): void {
    super.onSelectTab(index);
    if (index >= 0) this.showTab(index);
  }

  private updateView(): void {
    this.showTiers(this.listDc);
    this.showPlaces(this.list);
    this.setRankTop(this.list);
    this.showEnd(this.endTime);
  }

  /** Beside the rewards stands what the player's own place brings, and else how far he has come. */
  private showTab(index: number): void {
    const { myItemGrid, boxNoRank } = this.ui;
    const { rank, value } = this.data;
    const tier = this.listDc.findLast(range => range.minRank <= rank && rank <= lastOf(range));
    const own = index === REWARDS ? tier : undefined;
    boxNoRank.visible = index !== REWARDS && this.list.length === 0;
    myItemGrid.visible = own !== undefined;
    if (own) myItemGrid.show(own.items);
    this.showOwn(rank, own ? '' : LangManager.getLangArg(this.mydesc, [value]));
  }
}
