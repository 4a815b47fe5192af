/*
 * Runs the board on which two guilds fight, from the preparation through the search for a rival to
 * the end. An answer goes into ContestData first, and updatePanel then shows or hides the parts by
 * the phase found there; the duels themselves are left to Duels. When the countdown of the
 * preparation or the search ends, the panel does not change the phase itself but asks the server
 * again. Opening also starts the swaying signs, which onHide must stop.
 */
import { CombatDefine, HelpDefine, Hero, LangManager, MySoundManager, Utils } from '../../../core';
import { Event, Tween, view } from '../../../engine';
import { type Handlers, Msg, type UnionTerrSimpleMsg } from '../../../net';
import { Alert, CenterBroadcast, CommonHelpPanel, countdown, Panel, PanelDefine, PanelManager } from '../../../ui';
import { features } from '../../features';
import { flagOf } from '../../guild/flagOf';
import { UnionData } from '../../guild/UnionData';
import { openScreen, reach } from '../../openScreen';
import { second, showChests, WAYS, type Way } from './board';
import { ContestData } from './ContestData';
import { Duels } from './Duels';
import { FamilyMjRoardListDialog } from './FamilyMjRoardListDialog';
import { FamilyMjTeamPanel } from './FamilyMjTeamPanel';
import { FamilyMjWarSituationPanel } from './FamilyMjWarSituationPanel';
import { FamliyMjRoadChosesDialog } from './FamliyMjRoadChosesDialog';
import { MjFightDetail } from './MjFightDetail';

type Answers = Handlers['UnionTerrHandler'];

const { COMBAT_TYPE25 } = CombatDefine;
const OWN_CHEST = 1;
const RIVAL_CHEST = 2;
const NO_WAY = -1;
const clock = Utils.toClockHMS;
const toast = (text: string) => CenterBroadcast.show(LangManager.getLang(text));

/** How far the signs of the ways rise and sink, and the circle in which a rival is looked for. */
const SWAY = 5;
const SWAY_TIME = 1000;
const RADIUS = 20;
/**
 * Five degrees a step, so 72 steps make a full circle.
 */
const TURN = Math.PI / 36;

/** Two guilds fight for their treasures, on three ways at once. */
export class FamilyMjTreasureFight extends Panel {
  static readonly instance = new FamilyMjTreasureFight();
  uiClass = view('familyMj/FamilyMjTreasureFight');

  /** The player has followed a call to arms: the line-up opens next. */
  isOpenArmy = false;
  /** 1 for who comes back from a duel that he has seen again. */
  isBattleBack = -1;
  /**
   * Made in onFirst, because it needs the ui. The duel answer and prepareNext therefore check
   * inStage before they touch it.
   */
  private duels!: Duels;
  /** Where the signs rest, and the glass that looks for a rival. */
  private arrTy: number[] = [];
  private seekAt = { x: 0, y: 0 };
  private angle = 0;

  /** Opens when the answer comes. */
  show(): void {
    this.request(() => Msg.CG_UNION_TERR_WAR_QUERY());
  }

  /** The player's team is to fight on this way. */
  join(way: number): void {
    this.request(() => Msg.CG_UNION_TERR_CHANGE_WAY(way));
  }

  GC_UNION_TERR_WAR_QUERY(...state: Parameters<Answers['GC_UNION_TERR_WAR_QUERY']>): void {
    // Must come before showAnswer, since both updatePanel and onShow read the phase from
    // ContestData.
    ContestData.GC_UNION_TERR_WAR_QUERY(...state);
    this.showAnswer(() => this.updatePanel());
  }

  GC_UNION_TERR_WAR_ONLINE_MSG(...duels: Parameters<Answers['GC_UNION_TERR_WAR_ONLINE_MSG']>): void {
    // News for a closed board is dropped. Nothing is lost by it: onShow asks for the duels again
    // if there is a fight or a result to show.
    if (this.inStage()) this.duels.GC_UNION_TERR_WAR_ONLINE_MSG(...duels);
  }

  override onFirst(): void {
    this.setFull();
    const { ui } = this;
    this.duels = new Duels(ui);
    // Read once, before any tween has moved a sign; read later, a position in mid-sway would
    // become the new place of rest.
    this.arrTy = WAYS.map(way => ui[`way${way}`].y);
    // The centre of the circle, half a radius below where the glass lies in the scene: from y 32
    // it becomes 42, and the glass moves between 22 and 62.
    this.seekAt = { x: ui.seekImg.x, y: ui.seekImg.y + RADIUS / 2 };
    ui.btnMyTeam.on(Event.CLICK, this, this.onMyTeam);
    ui.btn_Imformation.on(Event.CLICK, this, () => FamilyMjWarSituationPanel.instance.show(1));
    ui.btnUnionTeam.on(Event.CLICK, this, () => FamilyMjTeamPanel.instance.request(() => Msg.CG_UNION_TERR_WAR_ALL_WAY_QUERY()));
    ui.btnClock.on(Event.CLICK, this, this.onCombatInvite);
    for (const button of [ui.btnHelp, ui.btnHelp2])
      button.on(Event.CLICK, this, () => CommonHelpPanel.instance.show(HelpDefine.HELP_MISC_49));
    for (const way of WAYS) {
      ui[`btn_town${way}`].on(Event.CLICK, this, () => {
        MySoundManager.playUISound('click');
        FamilyMjRoardListDialog.instance.show(way);
      });
      ui[`btnOurBox${way}`].on(Event.CLICK, this, () => Msg.CG_UNION_TERR_REWARD_QUERY(OWN_CHEST, way));
      ui[`btnEnemyBox${way}`].on(Event.CLICK, this, () => Msg.CG_UNION_TERR_REWARD_QUERY(RIVAL_CHEST, way));
    }
  }

  override onShow(): void {
    this.updatePanel();
    this.whileShown(1, this.circleTo);
    for (const way of WAYS) this.upDown(way, SWAY);
    // Who is on no way yet is asked to choose one, but only during the preparation.
    if (ContestData.isPreparing && ContestData.ourTeamStatus === 0) FamliyMjRoadChosesDialog.instance.open();
    if (this.isBattleBack > 0) FamilyMjWarSituationPanel.instance.show(MjFightDetail.instance.way);
    // Cleared after use, or the next ordinary opening would lead to the war report again.
    this.isBattleBack = -1;
    if (ContestData.isFighting || ContestData.isOver) Msg.CG_UNION_TERR_WAR_ONLINE_MSG();
    // The realm tells when the next contest begins. Who has followed a link has not been there.
    Msg.CG_UNION_TERR_QUERY();
  }

  /** A new season has begun: who still looks at the end of the last contest sees the next one prepared. */
  prepareNext(): void {
    if (!this.inStage() || !ContestData.isOver) return;
    // The fallen and the smoke of the last contest go at once, without waiting for the answer that
    // show asks for.
    this.clearRoleList();
    this.show();
  }

  /** Nobody fights on the board any more, until the next duels are told. */
  clearRoleList(): void {
    this.duels.clearRoleList();
  }

  override onHide(): void {
    this.clearRoleList();
    WAYS.forEach((way, i) => {
      const sign = this.ui[`way${way}`];
      // The tween has to go before the sign is put back; it would otherwise pull the sign away
      // again, and its callback would start the next one.
      Tween.clearAll(sign);
      sign.y = this.arrTy[i];
    });
  }

  private updatePanel(): void {
    const { ui } = this;
    const { isPreparing, isMatching, isFighting, isOver, nowTeamCnt, maxTeamCnt, ourUnion } = ContestData;
    // The search does not count: guild names, flags and chests appear once the fight has begun,
    // and stay when it is over.
    const hasRival = isFighting || isOver;
    ui.downTimeBox.visible = isPreparing || isOver;
    ui.boxTime2.visible = isFighting;
    ui.pipaiEnemyBox.visible = isMatching;
    ui.boxHead.visible = !hasRival;
    ui.bothUnionDataBox.visible = hasRival;
    for (const way of WAYS) {
      ui[`teamDataBox${way}`].visible = isFighting;
      ui[`wayEffect${way}`].visible = isPreparing;
      ui[`btnOurBox${way}`].visible = ui[`btnEnemyBox${way}`].visible = hasRival;
    }
    this.showTime();
    if (hasRival) {
      this.showGuilds();
      showChests(ui, ourUnion.result);
    }
    ui.txtUnionTeamCnt.text = `${nowTeamCnt}/${maxTeamCnt}`;
    this.showTeams();
    // Both onShow and an answer come through here, so the wish is cleared right after it is met
    // and the editor opens once.
    if (this.isOpenArmy) this.editLineUp();
    this.isOpenArmy = false;
  }

  private showTime(): void {
    const { ui } = this;
    const { isPreparing, isMatching, isFighting, phaseTime } = ContestData;
    ui.stateFont.text = isPreparing ? '战斗准备中' : '活动已结束';
    ui.downTime.visible = isPreparing;
    // Each of the three countdowns gets phaseTime in its own phase and 0 in the others, so no two
    // of them run towards it at once.
    countdown(ui.downTime, isPreparing ? phaseTime : 0, {
      format: clock,
      end: () => {
        Msg.CG_UNION_TERR_WAR_ONLINE_MSG();
        this.show();
      },
    });
    countdown(ui.pipeiDownTime, isMatching ? phaseTime : 0, {
      format: clock,
      words: '战斗匹配中 {1}',
      end: () => {
        this.show();
        Msg.CG_UNION_TERR_WAR_ONLINE_MSG();
      },
    });
    const words = '战斗中:{1}';
    // Unlike the two above it has no end handler, so it asks nothing of the server at zero; the
    // text for that case is the same sentence with a clock of 0.
    countdown(ui.txttime2, isFighting ? phaseTime : 0, { format: clock, words, over: LangManager.getLangArg(words, [clock(0)]) });
  }

  private showGuilds(): void {
    const { ui } = this;
    const { ourUnion, emyUnion } = ContestData;
    ui.ourFlagImg.skin = flagOf(ourUnion.bannerID);
    ui.enemyFlagImg.skin = flagOf(emyUnion.bannerID);
    ui.ourUnionName.text = ourUnion.name;
    ui.enemyUnionName.text = emyUnion.name;
    ui.serveName1.text = ourUnion.svrName;
    ui.serveName2.text = emyUnion.svrName;
    ui.zhanliTxt1.text = Utils.getZdlNum(ourUnion.zdl);
    ui.zhanliTxt2.text = Utils.getZdlNum(emyUnion.zdl);
  }

  /** How many teams stand on each way. Those of the rival are known from the search on. */
  private showTeams(): void {
    const { ui } = this;
    const { isPreparing, isOver, ourUnion, emyUnion } = ContestData;
    const write = (label: { text: string | number }, { teamCnt, teamAllCnt }: UnionTerrSimpleMsg, way: Way) => {
      const count = teamCnt[way - 1];
      // A negative count leaves the label as it is, while 0 is written. With 3 of 12 teams the
      // label says 3 during the preparation and 3/12 afterwards.
      if (count >= 0) label.text = isPreparing ? count : `${count}/${teamAllCnt[way - 1]}`;
    };
    // Once the contest is over, the rival's labels are not touched and keep what they said last.
    for (const way of WAYS) {
      write(ui[`teamerCnt${second[way]}`], ourUnion, way);
      // Those of the last contest say nothing of the next one.
      if (isPreparing) ui[`teamerCnt${way}`].text = '';
      else if (!isOver) write(ui[`teamerCnt${way}`], emyUnion, way);
    }
  }

  private upDown(way: Way, by: number): void {
    const sign = this.ui[`way${way}`];
    // Each end starts the way back with the sign turned round. From a rest at 10 the sign goes to
    // 15, then 5, then 15: the first stretch is 5 long, the later ones 10, all in the same time.
    Tween.to(sign, { y: this.arrTy[way - 1] + by }, SWAY_TIME, null, () => this.upDown(way, -by), 0, true);
  }

  private circleTo(): void {
    const { seekImg, pipaiEnemyBox } = this.ui;
    // The angle stands still while the box is hidden, so the glass goes on from where it stopped.
    if (!pipaiEnemyBox.visible) return;
    this.angle += TURN;
    seekImg.x = this.seekAt.x + RADIUS * Math.cos(this.angle);
    seekImg.y = this.seekAt.y + RADIUS * Math.sin(this.angle);
  }

  private onMyTeam(): void {
    // A startTime of 0 covers both the search and the fight. Before them it is positive and
    // afterwards -1, and in both cases the line-up may be edited.
    if (ContestData.startTime === 0 && ContestData.endTime !== 0) toast('活动中不能设置队伍');
    else this.editLineUp();
  }

  private editLineUp(): void {
    FamilyMjRoardListDialog.instance.index = NO_WAY;
    reach(features.ZZTeamShapePanel, editor => editor.show(COMBAT_TYPE25, ''));
  }

  private onCombatInvite(): void {
    // The right to invite is checked first, then whether the contest is over; the invitation goes
    // out only after the player has confirmed.
    if (!UnionData.checkLeads()) return;
    if (ContestData.isOver) toast('活动已结束');
    else
      Alert.show(LangManager.getLang('是否发送宝藏争夺邀请到联盟频道'), answer => {
        if (answer === Alert.CONFIRM) Msg.CG_UNION_TERR_WAR_INVITE();
      });
  }
}

declare global {
  interface Features {
    FamilyMjTreasureFight: FamilyMjTreasureFight;
  }
}

// The line-up dialog calls join through this entry. This module imports the dialog, so a direct
// import back would close a circle.
features.FamilyMjTreasureFight = FamilyMjTreasureFight.instance;
// Who has no guild yet finds one first.
PanelManager.register([PanelDefine.PANEL_ID_135], FamilyMjTreasureFight.instance, () =>
  Hero.unionName ? FamilyMjTreasureFight.instance.show() : openScreen(features.FamilyPanel),
);
