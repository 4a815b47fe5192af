/*
 * Lists the teams that have invited the player and sends his answer to one of them. The teams and
 * a callback come in through show, and onShow draws them when the panel opens. Any answer closes
 * the panel and asks the server for the remaining invitations; agreeing also runs the callback and
 * leads on to the player's team, if its members are known by then.
 */
import { LangManager, Utils } from '../../../core';
import { Event, view } from '../../../engine';
import { type JJC_CROSS_MEMBER_TEAM, Msg } from '../../../net';
import { Panel, type RapidScrollView, rapidList } from '../../../ui';
import { JJMyTeamPanel } from './JJMyTeamPanel';
import { JJTeamRoleInfoPanel } from './JJTeamRoleInfoPanel';
import { showMembers, showSeats } from './members';
import { OwnTeam } from './OwnTeam';

/**
 * Third argument of CG_JJC_CROSS_TEAM_AGREE, next to the 1 for applications: the uuid sent with it
 * is that of the inviter.
 */
const INVITATION = 2;

/** Teams that want the player. */
export class TeamReceiveInvatePanel extends Panel {
  static readonly instance = new TeamReceiveInvatePanel();
  uiClass = view('jingji/team/TeamReceiveInvatePanel');

  private teamList: readonly JJC_CROSS_MEMBER_TEAM[] = [];
  /**
   * Does nothing by default, so answer can call it unchecked. Each show overwrites it, which keeps
   * a callback from an earlier opening from running again.
   */
  private joined = () => {};
  private list!: RapidScrollView<JJC_CROSS_MEMBER_TEAM>;

  /** `joined` is called when the player agrees to one of them. */
  show(teamList: readonly JJC_CROSS_MEMBER_TEAM[], joined = () => {}): void {
    this.teamList = teamList;
    this.joined = joined;
    this.openAnew();
  }

  override onFirst(): void {
    this.setDialog();
    this.list = rapidList(
      this.ui.panelTeams,
      { spacingY: 10 },
      {
        // Works as a pair with the heads below: for a team of two, showSeats leaves the background
        // of seat 3 alone visible, while showMembers shows heads 1 and 2.
        ItemBg: (row, { member }: JJC_CROSS_MEMBER_TEAM) => showSeats(row, member),
        ItemHead: (row, { member }) => showMembers(row, member, role => JJTeamRoleInfoPanel.instance.show(role, false, false)),
        ItemText: ({ txtName, txtZdl, txtNeedZDL }, { teamName, zhandouli, joinZdl }) => {
          txtName.text = teamName;
          txtZdl.text = LangManager.getLangArg('队伍战力：{1}', [Utils.getZdlNum(zhandouli)]);
          txtNeedZDL.text = LangManager.getLangArg('入队战力：{1}', [Utils.getZdlNum(joinZdl)]);
        },
        ItemButton: ({ btnYes, btnNo }, team) => {
          btnYes.on(Event.CLICK, this, this.answer, [team, 1]);
          btnNo.on(Event.CLICK, this, this.answer, [team, 0]);
        },
      },
    );
  }

  override onShow(): void {
    this.list.updateView([...this.teamList], 'top');
  }

  /**
   * The answer is addressed to the first member of the team, who is undefined when the member list
   * is empty; then only the message is left out, and the rest runs as usual.
   */
  private answer({ member: [inviter] }: JJC_CROSS_MEMBER_TEAM, isAgree: number): void {
    // A team that everybody has left invites nobody.
    if (inviter) Msg.CG_JJC_CROSS_TEAM_AGREE(inviter.roleBase.uuid, isAgree, INVITATION);
    // Closes first, so that this panel is out of the way before the callback or JJMyTeamPanel puts
    // up something else.
    this.close();
    if (isAgree) {
      this.joined();
      // OwnTeam holds what the server has told last; while it has no members there is nothing for
      // JJMyTeamPanel to show.
      if (OwnTeam.members.length > 0) JJMyTeamPanel.instance.open();
    }
    Msg.CG_JJC_CROSS_QUEST_INIV_LIST();
  }
}
