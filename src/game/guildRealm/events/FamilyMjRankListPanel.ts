/*
 * Shows the rankings of the guild's realm, with outer tabs for the scope and inner tabs for the
 * figure counted. Both choices add up to one billboard type: the outer tab sets the base, the
 * inner one is added to it, and that type is asked of the server. The answer is drawn only if it
 * still belongs to the type chosen last. Opening the panel goes the same way, starting from the
 * first tab of each kind.
 */
import { HelpDefine, LangManager, MySoundManager } from '../../../core';
import { Event, Handler, view } from '../../../engine';
import { type BillBoardGroup, Msg } from '../../../net';
import { CommonHelpPanel, Panel } from '../../../ui';
import { features } from '../../features';
import { BillboardData } from '../../ranking/BillboardData';
import { BillboardDefine } from '../../ranking/BillboardDefine';
import { Board, epochOf, type Place, placeOf } from '../../ranking/Board';
import { showBoards } from '../../ranking/boards';

/** What each of the inner tabs counts. */
const figures = ['翻开{1}格', '击杀{1}只', '助战{1}次', '击杀{1}人'];

/** Who has done what in the guild's realm: within the guild, and among all. */
export class FamilyMjRankListPanel extends Panel {
  uiClass = view('familyMj/FamilyMjRankListPanel');

  static readonly TYPE_GUILD = BillboardDefine.ROLE_SELF_UNION_GRIDNUM;
  static readonly TYPE_ALL = BillboardDefine.ROLE_ALL_UNION_GRIDNUM;
  static readonly instance = new FamilyMjRankListPanel();

  private toListType: number = FamilyMjRankListPanel.TYPE_GUILD;
  private listType = 0;
  private board!: Board;

  GC_BILLBOARD_QUERY(type: number, _lists: readonly BillBoardGroup[], ownParam: BillBoardGroup): void {
    // An answer to a tab that has been left since is dropped, or it would be drawn under the wrong
    // heading.
    if (!this.inStage() || type !== this.listType) return;
    // Groups that yield no place are left out, as the empty array adds nothing to the result.
    const places = BillboardData.getBillboardDataByType(type).flatMap(group => this.placeOf(group) ?? []);
    this.board.show(places, this.placeOf(ownParam));
  }

  override onFirst(): void {
    this.setDialog();
    const { tabScope, tabFigure, btnRule } = this.ui;
    // The difference is read at the time of writing, so one Board serves all the tabs. A listType
    // two above its base picks the third text.
    const write = (value: number) => LangManager.getLangArg(figures[this.listType - this.toListType], [value]);
    this.board = new Board(this.ui, undefined, write);
    tabScope.selectHandler = new Handler(this, this.onTab);
    tabFigure.selectHandler = new Handler(this, this.onTabInside);
    btnRule.on(Event.CLICK, this, () => CommonHelpPanel.instance.show(HelpDefine.HELP_MISC_67));
  }

  override onShow(): void {
    this.onTab(0);
  }

  onTab(index: number): void {
    const { tabScope } = this.ui;
    if (tabScope.selectedIndex !== index) {
      // This calls it again.
      tabScope.selectedIndex = index;
      return;
    }
    MySoundManager.playUISound('page');
    // The base has to be set before onTabInside, which adds the inner index to it.
    this.toListType = index === 0 ? FamilyMjRankListPanel.TYPE_GUILD : FamilyMjRankListPanel.TYPE_ALL;
    this.onTabInside(0);
  }

  onTabInside(index: number): void {
    const { tabFigure } = this.ui;
    // Setting the index calls this method again through the select handler, so returning here
    // keeps the query from being sent twice.
    if (tabFigure.selectedIndex !== index) {
      tabFigure.selectedIndex = index;
      return;
    }
    this.listType = this.toListType + index;
    Msg.CG_BILLBOARD_QUERY(this.listType);
  }

  /** Within the guild all are of one house. */
  private placeOf(group: BillBoardGroup): Place | null {
    const place = placeOf(group);
    if (!place) return null;
    const isGuild = this.toListType === FamilyMjRankListPanel.TYPE_GUILD;
    return { ...place, note: [epochOf(place.role), isGuild ? '' : place.note].filter(Boolean).join(' · ') };
  }
}

/**
 * Two scopes with four figures each make eight types, taken as consecutive numbers from the
 * guild's first one.
 */
const boards = Array.from({ length: 8 }, (_, i) => BillboardDefine.ROLE_SELF_UNION_GRIDNUM + i);
showBoards(boards, FamilyMjRankListPanel.instance);

declare global {
  interface Features {
    FamilyMjRankListPanel: FamilyMjRankListPanel;
  }
}

features.FamilyMjRankListPanel = FamilyMjRankListPanel.instance;
