/*
 * Draws the top-up ranking of the race on the dialog that RaceBoard sets up. Choosing a tab sends
 * the question for that tab, and the answers come back through the two GC methods, which hand what
 * they are told to the shared drawing methods. While initFlag is unset, either answer is dropped.
 */
import { LangManager } from '../../../core';
import { type Handlers, type KfExtActBoardItem, Msg } from '../../../net';
import { features } from '../../features';
import { RaceBoard, REWARDS } from './RaceBoard';

type Told = Parameters<Handlers['KfExtActHandler']['GC_KFEXTACT_BOARD_QUERY']>;

/** Among the rankings across servers that of top-ups. */
const TOP_UPS = 1;

/** Who has topped up most during the race. */
export class FLChargePanel extends RaceBoard {
  static readonly instance = new FLChargePanel();
  protected override readonly labels = ['排行奖励', '充值排行'] as const;
  protected override readonly hasNeeds = true;

  override onShow(): void {
    // Both belong to the ranking of the climb, which shares this scene, so they stay hidden here.
    this.ui.boxNoRank.visible = this.ui.myItemGrid.visible = false;
    super.onShow();
  }

  override onSelectTab(index: number): void {
    super.onSelectTab(index);
    // The index -1, which RaceBoard sets on hiding, sends neither question.
    if (index === REWARDS) Msg.CG_KFEXTACT_BOARD_QUERY(TOP_UPS);
    else if (index > REWARDS) Msg.CG_KFEXTACT_BOARD_RANK_QUERY(TOP_UPS);
  }

  protected override onNewDay(): void {
    Msg.CG_KFEXTACT_BOARD_QUERY(TOP_UPS);
    Msg.CG_KFEXTACT_BOARD_RANK_QUERY(TOP_UPS);
  }

  GC_KFEXTACT_BOARD_QUERY(...[, , top, myData, leftTime, , mydesc, rewards]: Told): void {
    if (!this.initFlag) return;
    // The fields come first, since setRankTop reads top and onTimer reads endTime. A leftTime of
    // 60 puts the end 60,000 ms from now.
    this.top = top;
    this.endTime = Date.now() + leftTime * 1000;
    this.showTiers(rewards);
    this.setRankTop();
    this.onTimer();
    this.showOwn(myData.rank, LangManager.getLangArg(mydesc, [myData.value]));
  }

  GC_KFEXTACT_BOARD_RANK_QUERY(list: readonly KfExtActBoardItem[]): void {
    if (this.initFlag) this.showPlaces(list);
  }
}

declare global {
  interface Features {
    FLChargePanel: FLChargePanel;
  }
}

features.FLChargePanel = FLChargePanel.instance;
