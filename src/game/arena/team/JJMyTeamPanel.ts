/*
 * Shows the seats of the own team, where players can ask others in or quit, and the leader can
 * dismiss the team or submit it. The team itself lives in OwnTeam, which the main arena screen
 * shares; this panel keeps just the list of applicants. An answer about the team is written to
 * OwnTeam first and drawn from there, so the writing must come before setInfo. Operations go out
 * after the player confirms them, and the panel then closes without waiting for an answer.
 */
import { Hero, LangManager, Utils } from '../../../core';
import { Event, view } from '../../../engine';
import { type JJC_CROSS_TEAM, Msg } from '../../../net';
import { Alert, Panel } from '../../../ui';
import { features } from '../../features';
import { showHead } from '../rows';
import { JJTeamInvatePanel } from './JJTeamInvatePanel';
import { JJTeamRoleInfoPanel } from './JJTeamRoleInfoPanel';
import { SEATS } from './members';
import { OwnTeam } from './OwnTeam';
import { operations } from './operations';
import { TeamReceiveApplyPanel } from './TeamReceiveApplyPanel';

/** The player's team while it is being formed. */
export class JJMyTeamPanel extends Panel {
  static readonly instance = new JJMyTeamPanel();
  uiClass = view('jingji/team/JJMyTeamPanel');

  private applyMember: readonly JJC_CROSS_TEAM[] = [];

  get member(): readonly JJC_CROSS_TEAM[] {
    return OwnTeam.members;
  }

  get zhandouli(): number {
    return OwnTeam.power;
  }

  get identityMax(): number {
    return OwnTeam.id;
  }

  GC_JJC_CROSS_TEAM_QUERY(
    identityMax: number,
    zhandouli: number,
    teamName: string,
    member: readonly JJC_CROSS_TEAM[],
    tiLi: number,
  ): void {
    OwnTeam.power = zhandouli;
    // Writes the id, members, name and challenges to OwnTeam, even while this panel is closed.
    // setInfo reads them from there, so it must run later.
    features.JingjiTeamPanel?.setMyTeam(identityMax, member, teamName, tiLi);
    if (!this.inStage()) return;
    if (member.length > 0) this.setInfo();
    else this.close();
  }

  GC_JJC_CROSS_QUEST_APPLY_LIST(member: readonly JJC_CROSS_TEAM[]): void {
    if (!this.inStage()) return;
    this.applyMember = member;
    this.ui.imgApplyRed.visible = member.length > 0;
  }

  override onFirst(): void {
    this.setDialog();
    const { ui } = this;
    for (const seat of SEATS) ui[`btnAdd${seat}`].on(Event.CLICK, this, () => JJTeamInvatePanel.instance.open());
    // The list is read at the click, so the newest answer is passed on and not the empty list from
    // the start.
    ui.btnApply.on(Event.CLICK, this, () => TeamReceiveApplyPanel.instance.show(this.applyMember));
    ui.btnDismiss.on(Event.CLICK, this, this.ask, ['是否解散队伍?', operations.TEAM_OPER_DISS]);
    ui.btnQuit.on(Event.CLICK, this, () => {
      if (OwnTeam.isLed) this.ask('确定提交(提交后不可更改队伍)?', operations.TEAM_OPER_SUBMIT);
      else this.ask('确定退出队伍吗?', operations.TEAM_OPER_LIVE);
    });
  }

  override onShow(): void {
    this.setInfo();
    // Applicants from an earlier opening are dropped before the new request; its answer lights the
    // red mark again if there are some.
    this.applyMember = [];
    this.ui.imgApplyRed.visible = false;
    Msg.CG_JJC_CROSS_QUEST_APPLY_LIST(OwnTeam.id);
  }

  private ask(question: string, operation: number): void {
    Alert.show(LangManager.getLang(question), answer => {
      if (answer !== Alert.CONFIRM) return;
      Msg.CG_JJC_CORSS_OPER_TEAM(Hero.roleBase.uuid, operation);
      this.close();
    });
  }

  private setInfo(): void {
    const { ui } = this;
    const { members, isLed } = OwnTeam;
    const isFull = members.length === SEATS.length;
    ui.txtID.text = `ID:${OwnTeam.id}`;
    ui.txtZDL.text = Utils.getZdlNum(OwnTeam.power);
    // Seats count from 1 and members from 0, so seat 3 takes members[2]. Past the end this is
    // undefined, which showSeat draws as an open seat.
    for (const seat of SEATS) this.showSeat(seat, members[seat - 1]);
    ui.btnDismiss.visible = isLed;
    ui.btnApply.visible = isLed && !isFull;
    // With three seats, a leader of two players sees dismiss and applicants; once the third has
    // joined, dismiss and submit. Anybody else just sees quit.
    ui.btnQuit.visible = !isLed || isFull;
    ui.btnQuit.label = LangManager.getLang(isLed ? '提交' : '退出');
  }

  private showSeat(seat: (typeof SEATS)[number], member: JJC_CROSS_TEAM | undefined): void {
    const { ui } = this;
    const head = ui[`head${seat}`];
    const power = ui[`txtZdl${seat}`];
    head.visible = ui[`boxZdl${seat}`].visible = member !== undefined;
    ui[`btnAdd${seat}`].visible = ui[`txtWait${seat}`].visible = member === undefined;
    ui[`imgDui${seat}`].visible = member?.isMaster === 1;
    ui[`txtName${seat}`].text = member?.roleBase.name ?? '???';
    power.text = member ? Utils.getZdlNum(member.roleBase.zhandouli) : '';
    if (member) showHead(head, member.roleBase, role => JJTeamRoleInfoPanel.instance.show(role));
  }
}
