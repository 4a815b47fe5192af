/*
 * Shows the name, power and line-ups of one team, chosen by its id. The id is stored before
 * opening, because onShow sends it with the request.
 */
import { Utils } from '../../../core';
import { view } from '../../../engine';
import { type JJC_CROSS_DEFENCE_TEAM, Msg } from '../../../net';
import { Panel } from '../../../ui';
import { showLineUps } from './members';

/** Who fights for a team. */
export class JJTeamInfoPanel extends Panel {
  static readonly instance = new JJTeamInfoPanel();
  uiClass = view('jingji/team/JJTeamInfoPanel');

  private teamID = 0;

  show(teamID: number): void {
    this.teamID = teamID;
    this.openAnew();
  }

  GC_JJC_CROSS_TARGET_DETAIL_TEAM_INFO(
    identityMax: number,
    _rank: number,
    _zhandouli: number,
    _jifen: number,
    teamName: string,
    _joinZdl: number,
    member: readonly JJC_CROSS_DEFENCE_TEAM[],
  ): void {
    // A late answer about a team looked at earlier must not overwrite the present one.
    if (!this.inStage() || identityMax !== this.teamID) return;
    this.ui.txtTeamName.text = teamName;
    // Added up from the members, not taken from the message: 1200, 800 and 1000 give 3000, and no
    // members give 0.
    this.ui.txtZDL.text = Utils.numberFix(member.reduce((sum, { roleBase }) => sum + roleBase.zhandouli, 0));
    showLineUps(this.ui, member, true);
  }

  override onFirst(): void {
    this.setDialog();
  }

  override onShow(): void {
    // Nothing of the team seen before.
    this.ui.txtTeamName.text = this.ui.txtZDL.text = '';
    showLineUps(this.ui, []);
    Msg.CG_JJC_CROSS_TARGET_DETAIL_TEAM_INFO(this.teamID);
  }
}
