/*
 * Main screen of the team arena: it shows the season's ranking, the winners and the own team, and
 * leads to the other team panels. Two streams of data meet here. The season's answer fills this
 * panel's own fields and then shows it, while setMyTeam writes the team to the shared OwnTeam,
 * from which the other panels read. The own rank decides much of the screen: without one the
 * player is sent to form or find a team, with one he goes on to the opponents.
 */
import { CombatDefine, GameEvent, GameEventManager, HelpDefine, LangManager, RoleSystemId, Utils } from '../../../core';
import { Event, view } from '../../../engine';
import { type JJC_CROSS_MEMBER_TEAM, type JJC_CROSS_TEAM, Msg } from '../../../net';
import { CommonHelpPanel, Panel, PanelDefine, PanelManager, type RapidScrollView } from '../../../ui';
import { BattleManager } from '../../battle/BattleManager';
import { features } from '../../features';
import { RoleSystemData } from '../../roleSystem/RoleSystemData';
import { ALLIES } from '../kinds';
import { askSeason, showSeason, showWinners } from '../rows';
import { JJMyTeamPanel } from './JJMyTeamPanel';
import { JJTeamChallengePanel } from './JJTeamChallengePanel';
import { JJTeamChangePanel } from './JJTeamChangePanel';
import { JJTeamFightLastPanel } from './JJTeamFightLastPanel';
import { JJTeamHallPanel } from './JJTeamHallPanel';
import { JJTeamInfoPanel } from './JJTeamInfoPanel';
import { JJTeamRoleInfoPanel } from './JJTeamRoleInfoPanel';
import { SEATS, showMembers, teamRanks } from './members';
import { OwnTeam } from './OwnTeam';

const { PANEL_ID_48 } = PanelDefine;

/** The arena of teams of three players. */
export class JingjiTeamPanel extends Panel {
  static readonly instance = new JingjiTeamPanel();
  uiClass = view('jingji/team/JingjiTeamPanel');

  /**
   * Set before the request, since answers of another type are dropped.
   */
  type = 0;
  /** 0 while the player's team has not entered the season. */
  private ownRank = 0;
  private ownZDL = 0;
  private ownJifen = 0;
  private topList: JJC_CROSS_MEMBER_TEAM[] = [];
  private leftTime = 0;
  private list!: RapidScrollView<JJC_CROSS_MEMBER_TEAM>;

  /** Opens when the answer comes. */
  show(type: number): void {
    this.type = type;
    this.request(() => askSeason(type));
  }

  GC_JJC_CROSS_QUERY_TEAM(
    jjcType: number,
    leftSec: number,
    topList: JJC_CROSS_MEMBER_TEAM[],
    ownJifen: number,
    ownRank: number,
    ownZDL: number,
  ): void {
    // Whoever leaves a battle asks again.
    if (jjcType !== this.type || BattleManager.state === BattleManager.STATE_PLAYING) return;
    // The fields must be filled before showAnswer, because onShow draws from them.
    this.ownRank = ownRank;
    this.ownZDL = ownZDL;
    this.ownJifen = ownJifen;
    this.topList = topList;
    // Kept as a moment, not a duration, so it stays right however late it is drawn: 3600 seconds
    // left become now + 3600000 milliseconds.
    this.leftTime = Date.now() + leftSec * 1000;
    this.showAnswer();
  }

  /** The player's team has changed. */
  setMyTeam(teamID: number, members: readonly JJC_CROSS_TEAM[], name: string, tili: number): void {
    // The power is not among these; JJMyTeamPanel writes it just before it calls this. The data is
    // stored even while the panel is closed, for the next onShow to draw.
    Object.assign(OwnTeam, { id: teamID, members, name, tili });
    if (this.inStage()) this.teamInfo();
  }

  refreshRed(): void {
    if (this.inStage()) this.ui.imgRed.visible = RoleSystemData.isRed(RoleSystemId.ROLE_SYSTEM_ID10009);
  }

  override onFirst(): void {
    this.setFull();
    const { ui } = this;
    this.list = teamRanks(ui.panelRanks, ({ identityMax }) => JJTeamInfoPanel.instance.show(identityMax));
    ui.btnHelp.on(Event.CLICK, this, () => CommonHelpPanel.instance.show(HelpDefine.HELP_MISC_23));
    ui.btnReward.on(Event.CLICK, this, () => Msg.CG_JJC_CROSS_REWARD_QUERY(ALLIES, 1));
    ui.btnRecord.on(Event.CLICK, this, () => JJTeamFightLastPanel.instance.open());
    // The feature may not be registered, and then the click does nothing.
    ui.btnDefind.on(Event.CLICK, this, () => features.ZZTeamShapePanel?.show(CombatDefine.COMBAT_TYPE13, ''));
    ui.btnSetting.on(Event.CLICK, this, () => JJTeamChangePanel.instance.show(this.ownZDL));
    ui.btnTeamHall.on(Event.CLICK, this, this.enter);
    // Registered once and never taken off here, so the event also comes while the panel is closed;
    // refreshRed checks for that.
    GameEventManager.on(GameEvent.REFRESH_RED, this, this.refreshRed);
  }

  override onShow(): void {
    this.setInfo();
    this.teamInfo();
    this.refreshRed();
  }

  /** To the opponents, or else to the own team, or to those that one may join. */
  private enter(): void {
    // The order matters: a ranked team has members as well, and would otherwise land on the screen
    // for forming one.
    if (this.ownRank > 0) JJTeamChallengePanel.instance.open();
    else if (OwnTeam.members.length > 0) JJMyTeamPanel.instance.open();
    else JJTeamHallPanel.instance.open();
  }

  private setInfo(): void {
    const { ui, topList, type } = this;
    this.list.updateView(topList, 'top');
    ui.txtPointsOwn.text = LangManager.getLang('积分：') + this.ownJifen;
    ui.txtPowerOwn.text = Utils.numberFix(this.ownZDL);
    // The callback asks again for the type that was current at this drawing.
    showSeason(ui, PANEL_ID_48, this.leftTime, () => this.show(type));
    showWinners(
      ui,
      topList.slice(0, 3).map(({ member, jifen }) => {
        // The first member marked as master stands for his team on the podium. If none is marked,
        // name and body stay empty, but the points are still shown.
        const leader = member.find(({ isMaster }) => isMaster !== 0)?.roleBase;
        return { name: leader?.name ?? '', body: leader?.body ?? '', points: jifen };
      }),
    );
  }

  private teamInfo(): void {
    const { ui, ownRank } = this;
    const { id, name, tili, members, isLed } = OwnTeam;
    const isRanked = ownRank > 0;
    ui.btnTeamHall.label = LangManager.getLang(isRanked ? '挑战' : '组队大厅');
    // In a ranked team only the leader may go on to a challenge; a player without a ranked team
    // always keeps the way to the hall.
    ui.btnTeamHall.visible = !isRanked || isLed;
    ui.btnSetting.visible = isRanked && isLed;
    ui.medalOwn.setRank(ownRank);
    ui.txtNoTeam.visible = !isRanked;
    ui.boxTeam.visible = isRanked;
    // The box of the team is hidden by now, so its contents need no update.
    if (!isRanked) return;
    ui.txtTeamName.text = name;
    ui.txtID.text = `ID:${id}`;
    ui.txtTili.text = LangManager.getLangArg('剩余挑战：{1}', [tili]);
    const heads = { head1: ui.headOwn1, head2: ui.headOwn2, head3: ui.headOwn3 };
    // From here the lead can be handed over, but nobody can be removed from the ranked team.
    showMembers(heads, members, role => JJTeamRoleInfoPanel.instance.show(role, true, false));
    // The background marks an empty seat: with two members, members[2] is undefined and seat 3
    // shows it.
    for (const seat of SEATS) ui[`imgBgOwn${seat}`].visible = !members[seat - 1];
  }
}

// Whoever opens the panel by its id gets the arena of teams, by way of show and its request.
PanelManager.register([PANEL_ID_48], JingjiTeamPanel.instance, () => JingjiTeamPanel.instance.show(ALLIES));

declare global {
  interface Features {
    JingjiTeamPanel: JingjiTeamPanel;
  }
}

features.JingjiTeamPanel = JingjiTeamPanel.instance;
// A team that is submitted enters the ranking.
JingjiTeamPanel.instance.answersTo('CG_JJC_CORSS_OPER_TEAM');
