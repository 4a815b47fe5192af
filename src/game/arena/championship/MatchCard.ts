/*
 * Fills the parts of a page that show two contestants, their cheers and the winner, and switches
 * between their teams by a tab. It takes just those parts of the page and builds no view itself.
 * The teams given to show are kept, because onTeamTab reads them at each later change of tab.
 */
import { MySoundManager, Utils } from '../../../core';
import { Event, Handler, type view } from '../../../engine';
import type { KingWarTeamNet } from '../../../net';

type Page = InstanceType<ReturnType<typeof view<'jingji/kingWar/KWDFMyPanel'>>>;
type Side = 'head' | 'txtServer' | 'txtLv' | 'txtName' | 'txtPower' | 'txtCheers' | 'imgWin' | 'lineup';
type Parts = Pick<Page, 'tabTeam' | `${Side}1` | `${Side}2`>;

/** Two contestants with their three teams, of which one shows at a time. */
export class MatchCard {
  private teams: readonly KingWarTeamNet[] = [];

  constructor(private readonly ui: Parts) {
    ui.tabTeam.selectHandler = new Handler(this, this.onTeamTab);
    ui.tabTeam.on(Event.CLICK, null, MySoundManager.playOnClickSound);
  }

  /** `won`: 1 the left side, 2 the right one, else nobody yet. */
  show(teams: readonly KingWarTeamNet[], won: number): void {
    this.teams = teams;
    const { ui } = this;
    // An index that stays the same would bring no call, so the first teams are then drawn
    // directly.
    if (ui.tabTeam.selectedIndex === 0) this.onTeamTab(0);
    else ui.tabTeam.selectedIndex = 0;
    for (const side of [1, 2] as const) {
      // Both entries must be there, or this read throws.
      const { roleBase, svrName } = teams[side - 1].roleBase;
      const head = ui[`head${side}`];
      head.setRoleBase(roleBase);
      head.setLv(-1);
      // Greys the loser: for side 1 that is won === 2, and with 0 neither side.
      head.setHeadGray(won === 3 - side);
      ui[`txtServer${side}`].text = svrName;
      ui[`txtLv${side}`].text = `Lv.${roleBase.lv}`;
      ui[`txtName${side}`].text = roleBase.name;
      ui[`txtPower${side}`].text = Utils.getZdlNum(roleBase.zhandouli);
      ui[`txtCheers${side}`].text = teams[side - 1].zhuWeiCnt;
      ui[`imgWin${side}`].visible = won === side;
    }
  }

  private onTeamTab(index: number): void {
    if (index < 0) return;
    const { ui, teams } = this;
    // A missing contestant or team gives an empty line-up.
    ui.lineup1.show(teams[0]?.teamList[index]?.heroList ?? []);
    ui.lineup2.show(teams[1]?.teamList[index]?.heroList ?? []);
  }
}
