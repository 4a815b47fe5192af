/*
 * Shows one player with his line-up, and offers the leader of the own team to hand over the lead
 * or remove him. Name and head come at once from the role passed in; the rest stays blank until
 * the answer arrives. Callers can hide either button, but cannot show one to somebody who does not
 * lead.
 */
import { Hero, LangManager, Utils } from '../../../core';
import { Event, view } from '../../../engine';
import { type JJC_CROSS_DEFENCE_TEAM, Msg, type RoleBase } from '../../../net';
import { Panel } from '../../../ui';
import { ALLIES } from '../kinds';
import { showHead } from '../rows';
import { OwnTeam } from './OwnTeam';
import { operations } from './operations';

/** A player of a team, and what its leader may do with him. */
export class JJTeamRoleInfoPanel extends Panel {
  static readonly instance = new JJTeamRoleInfoPanel();
  uiClass = view('jingji/team/JJTeamRoleInfoPanel');

  private role!: RoleBase;
  private showBtnChange = true;
  private showBtnKickOut = true;

  show(role: RoleBase, showBtnChange = true, showBtnKickOut = true): void {
    this.role = role;
    this.showBtnChange = showBtnChange;
    this.showBtnKickOut = showBtnKickOut;
    this.openAnew();
  }

  GC_JJC_CROSS_TARGET_DETAIL(
    _jjcType: number,
    targetUuid: string,
    targetName: string,
    identity: string,
    unionName: string,
    zhandouli: number,
    [team]: readonly JJC_CROSS_DEFENCE_TEAM[],
  ): void {
    // The player may have gone on to somebody else.
    if (!this.inStage() || targetUuid !== this.role.uuid) return;
    const { ui } = this;
    ui.txtName.text = targetName;
    ui.txtID.text = `ID:${identity}`;
    ui.txtGonghui.text = LangManager.getLangArg('联盟：{1}', [unionName]);
    ui.txtZDL.text = Utils.numberFix(zhandouli);
    // Only the first line-up in the message is used; if there is none, an empty one is drawn.
    ui.lineup.show(team?.defence ?? []);
  }

  override onFirst(): void {
    this.setDialog();
    this.ui.btnChange.on(Event.CLICK, this, this.operate, [operations.TEAM_OPER_TRANSFER]);
    this.ui.btnKickOut.on(Event.CLICK, this, this.operate, [operations.TEAM_OPER_KICK_OUT]);
  }

  override onShow(): void {
    const { ui, role } = this;
    showHead(ui.head, role, null);
    ui.txtName.text = role.name;
    for (const label of [ui.txtID, ui.txtGonghui, ui.txtZDL]) label.text = '';
    ui.lineup.show([]);
    // The leader gets no buttons on his own entry, so he can neither remove himself nor hand the
    // lead to himself.
    const mayOperate = OwnTeam.isLed && role.uuid !== Hero.roleBase.uuid;
    ui.btnChange.visible = mayOperate && this.showBtnChange;
    ui.btnKickOut.visible = mayOperate && this.showBtnKickOut;
    // The box goes too when neither button is left in it.
    ui.boxActs.visible = ui.btnChange.visible || ui.btnKickOut.visible;
    Msg.CG_JJC_CROSS_TARGET_DETAIL(ALLIES, role.uuid);
  }

  private operate(operation: number): void {
    // The uuid is that of the player shown, the one the operation is done to.
    Msg.CG_JJC_CORSS_OPER_TEAM(this.role.uuid, operation);
    this.close();
  }
}
