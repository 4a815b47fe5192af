/*
 * Shows the ranking of a single feature in a dialog of its own. ask sends the request, and the
 * parts of the answer are gathered even while the panel is closed. With the last part the places
 * are stored and showAnswer is called; onShow then draws what was stored. The subclasses only
 * supply the number, the title and whether heads can be tapped.
 */
import { LangManager } from '../../core';
import { view } from '../../engine';
import { type BillBoardGroup, Msg, Pages } from '../../net';
import { Panel } from '../../ui';
import { BillboardDefine } from './BillboardDefine';
import { Board, epochOf, type Place, placeOf } from './Board';
import { showBoards } from './boards';

/**
 * The ranking of one feature, which opens when it has come as a whole. The feature's screen asks for it, and calls it off when
 * the player leaves.
 */
abstract class FeatureRankPanel extends Panel {
  uiClass = view('billboard/FeatureRankPanel');
  protected abstract readonly type: number;
  protected abstract title: string;
  /** Whether a tap on a head opens the player's card. */
  protected hasCards = true;

  private readonly pages = new Pages<BillBoardGroup>();
  private places: Place[] = [];
  private own: Place | null = null;
  private board!: Board;

  show(): void {
    this.open();
  }

  ask(): void {
    this.request(() => Msg.CG_BILLBOARD_QUERY(this.type));
  }

  GC_BILLBOARD_QUERY(_type: number, lists: readonly BillBoardGroup[], ownParam: BillBoardGroup, isEnd: number): void {
    const all = this.pages.add(lists, isEnd);
    if (!all) return;
    // The podium takes the first three as they stand, hence the sorting by rank. Groups without an
    // entry are left out.
    this.places = all.flatMap(group => withEpoch(placeOf(group)) ?? []).sort((a, b) => a.rank - b.rank);
    this.own = withEpoch(placeOf(ownParam));
    // Comes after both fields are set, because onShow draws from them.
    this.showAnswer();
  }

  override onFirst(): void {
    this.setDialog();
    this.ui.txtTitle.text = LangManager.getLang(this.title);
    // Undefined keeps the tap that opens the player's card, null removes it.
    this.board = new Board(this.ui, () => (this.hasCards ? undefined : null));
  }

  override onShow(): void {
    this.board.show(this.places, this.own, '暂未上榜');
  }
}

/**
 * Puts the rank in words where server and guild stood; null stays null, so an unranked player
 * remains so.
 */
const withEpoch = (place: Place | null) => place && { ...place, note: epochOf(place.role) };

export class ShilianRankPanel extends FeatureRankPanel {
  static readonly instance = new ShilianRankPanel();
  protected readonly type = BillboardDefine.ROLE_TYPE_SHILIAN_TOWER;
  protected title = '试炼塔排名';
}

export class InspectionRankPanel extends FeatureRankPanel {
  static readonly instance = new InspectionRankPanel();
  protected readonly type = BillboardDefine.XUNSHI;
  protected title = '巡视排名';
  protected override hasCards = false;
}

showBoards([BillboardDefine.ROLE_TYPE_SHILIAN_TOWER], ShilianRankPanel.instance);
showBoards([BillboardDefine.XUNSHI], InspectionRankPanel.instance);
