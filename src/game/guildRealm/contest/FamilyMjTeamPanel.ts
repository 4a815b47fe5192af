/*
 * Shows three lists of teams with their counts. An answer is stored first and shown then: onShow
 * hands each list its array, and the rows read their team from teamList by way and index.
 */
import { Handler, view } from '../../../engine';
import type { Handlers } from '../../../net';
import { Panel } from '../../../ui';
import { features } from '../../features';
import type { FamilyMjTeamItem } from './FamilyMjTeamItem';
import './FamilyMjTeamItem';

type Ways = Parameters<Handlers['UnionTerrHandler']['GC_UNION_TERR_WAR_ALL_WAY_QUERY']>[0];

/** All teams of the guild, way by way. */
export class FamilyMjTeamPanel extends Panel {
  static readonly instance = new FamilyMjTeamPanel();
  uiClass = view('familyMj/FamilyMjTeamPanel');

  private teamList: Ways = [];

  GC_UNION_TERR_WAR_ALL_WAY_QUERY(teamList: Ways): void {
    this.teamList = teamList;
    this.showAnswer();
  }

  override onFirst(): void {
    this.setDialog();
    this.lists.forEach((list, i) => {
      // Set once, yet good for later answers too, since teamList is looked up when a row is drawn
      // and not when the handler is made.
      list.renderHandler = new Handler(this, (item: FamilyMjTeamItem, index: number) =>
        item.setData(this.teamList[i].terrTeamList[index]),
      );
    });
  }

  override onShow(): void {
    const { txtCnt1, txtCnt2, txtCnt3 } = this.ui;
    [txtCnt1, txtCnt2, txtCnt3].forEach((label, i) => {
      // A way that the answer leaves out counts as empty: the label says 0 and the list loses its
      // old rows.
      const teams = this.teamList[i]?.terrTeamList ?? [];
      label.text = teams.length;
      this.lists[i].array = [...teams];
    });
  }

  private get lists() {
    const { list, list2, list3 } = this.ui;
    return [list, list2, list3];
  }
}

declare global {
  interface Features {
    FamilyMjTeamPanel: FamilyMjTeamPanel;
  }
}

features.FamilyMjTeamPanel = FamilyMjTeamPanel.instance;
