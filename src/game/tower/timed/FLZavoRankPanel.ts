/*
 * Shows the ranking of the climb, its prizes and the player's own place. Unlike the top-up ranking
 * it gets everything in one answer, so changing the tab only redraws from the fields and asks
 * nothing. A new day asks again through show().
 */
import { LangManager } from '../../../core';
import { Msg, TPHJBoardItem, type TPHJBoardReward } from '../../../net';
import { lastOf } from '../../events/crown/tiers';
import { RaceBoard, REWARDS } from './RaceBoard';

/** Who has climbed how high. */
export class FLZavoRankPanel extends RaceBoard {
  static readonly instance = new FLZavoRankPanel();
  protected override readonly labels = ['爬塔奖励', '爬塔排行'] as const;
  protected override readonly hasNeeds = false;

  private data = new TPHJBoardItem();
  private listDc: TPHJBoardReward[] = [];
  private mydesc = '';

  show(): void {
    this.request(() => Msg.CG_TPHUANJING_BOARD_QUERY());
  }

  protected override onNewDay(): void {
    this.show();
  }

  override onShow(): void {
    // The stored answer is drawn first, then the base class selects the rewards tab, which fills
    // in the player's own line.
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
    this.top = list;
    this.data = myData;
    this.endTime = Date.now() + leftTime * 1000;
    this.mydesc = mydesc;
    // Sorted in a copy by id, which is also the order in which refreshReward searches.
    this.listDc = [...rewards].sort((a, b) => a.id - b.id);
    this.showAnswer(() => {
      this.updateView();
      // An answer that finds a tab already chosen changes no selection, so the part that depends
      // on the tab is drawn again here.
      this.onSelectTab(this.ui.btnSelect.selectedIndex);
    });
  }

  override onSelectTab(index: number): void {
    super.onSelectTab(index);
    // Only the ranking tab can say that nobody is ranked; the rewards tab and the index -1 hide
    // the note.
    this.ui.boxNoRank.visible = index > REWARDS && this.top.length === 0;
    if (index === REWARDS) this.refreshReward();
    else if (index > REWARDS) this.showReward(undefined);
  }

  updateView(): void {
    this.showTiers(this.listDc);
    this.showPlaces(this.top);
    this.setRankTop();
    this.onTimer();
  }

  /** Beside the rewards stands what the player's own place brings. */
  refreshReward(): void {
    const { rank } = this.data;
    // With a tier from 4 to 10, rank 7 gets that tier's items. If no tier holds the rank,
    // undefined is passed on and the player's progress is shown instead.
    this.showReward(this.listDc.findLast(tier => tier.minRank <= rank && rank <= lastOf(tier)));
  }

  /** Where there is none, it says how far he has come. */
  private showReward(own: TPHJBoardReward | undefined): void {
    const { rank, value } = this.data;
    const { myItemGrid } = this.ui;
    myItemGrid.visible = own !== undefined;
    if (own) myItemGrid.show(own.items);
    // Items and words share one spot in the scene, so the words are emptied when items are shown.
    // A value of 12 fills '已登{1}层' as '已登12层'.
    this.showOwn(rank, own ? '' : LangManager.getLangArg(this.mydesc, [value]));
  }
}
