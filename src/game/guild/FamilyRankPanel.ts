/*
 * Asks for the guild billboard at every showing, collects the answer page by page and draws the
 * list once the pages are complete. Groups become places through placeOfGuild, for the list as
 * well as for the player's own guild.
 */
import { LangManager } from '../../core';
import { view } from '../../engine';
import { type BillBoardGroup, Msg, Pages } from '../../net';
import { Panel } from '../../ui';
import { features } from '../features';
import { BillboardDefine } from '../ranking/BillboardDefine';
import { Board, placeOfGuild } from '../ranking/Board';
import { showBoards } from '../ranking/boards';

/** All guilds by their strength. */
export class FamilyRankPanel extends Panel {
  static readonly instance = new FamilyRankPanel();
  uiClass = view('billboard/FeatureRankPanel');

  private readonly pages = new Pages<BillBoardGroup>();
  private board!: Board;

  show(): void {
    this.open();
  }

  GC_BILLBOARD_QUERY(_type: number, lists: readonly BillBoardGroup[], ownParam: BillBoardGroup, isEnd: number): void {
    // Pages that arrive off the stage are dropped; while add yields nothing, the board stays as it
    // is.
    const all = this.inStage() && this.pages.add(lists, isEnd);
    if (!all) return;
    // Groups for which placeOfGuild gives null fall out here instead of leaving gaps.
    const places = all.flatMap(group => placeOfGuild(group) ?? []).sort((a, b) => a.rank - b.rank);
    this.board.show(places, placeOfGuild(ownParam), '暂未上榜');
  }

  override onFirst(): void {
    this.setDialog();
    this.ui.txtTitle.text = LangManager.getLang('联盟排名');
    this.board = new Board(this.ui, () => null);
    this.board.show([], null, '暂未上榜');
  }

  override onShow(): void {
    // Pages left from a showing that was closed halfway would otherwise mix with the new ones.
    this.pages.clear();
    Msg.CG_BILLBOARD_QUERY(BillboardDefine.ROLE_UNION);
  }
}

showBoards([BillboardDefine.ROLE_UNION], FamilyRankPanel.instance);

declare global {
  interface Features {
    FamilyRankPanel: FamilyRankPanel;
  }
}

features.FamilyRankPanel = FamilyRankPanel.instance;
