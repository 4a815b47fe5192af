/*
 * Keeps a guild's standing, its teams and the way into the hall together on one screen with two
 * tabs. The answer to the general query is stored in fields, from which the teams' tab is drawn,
 * whether the screen opens, the tab changes or a new answer comes. The hall's own answers are not
 * stored here but passed on to `Hall`, which picks its page by them. `tabIndex` is the tab that is
 * wanted and `shown` the one that is drawn; `onTab` brings the two together.
 */
import { CombatDefine, HelpDefine, Hero, LangManager, Utils } from '../../../core';
import { Event, Handler, timer, view } from '../../../engine';
import { askOnce, type Handlers, Msg, type UnionWarTeamList } from '../../../net';
import { Alert, CenterBroadcast, CommonHelpPanel, countdown, Panel, PanelDefine, type RapidScrollView } from '../../../ui';
import { features } from '../../features';
import { flagOf } from '../flagOf';
import { registerForMembers } from '../forMembers';
import { UnionData } from '../UnionData';
import { GuildBattleIng } from './GuildBattleIng';
import { GuildBattleRankPanel } from './GuildBattleRankPanel';
import { GuildBattleRecordPanel } from './GuildBattleRecordPanel';
import { GuildBattleRewardPanel } from './GuildBattleRewardPanel';
import { GuildBattleSetTeam } from './GuildBattleSetTeam';
import { Hall } from './Hall';
import { teamList } from './teamList';

/**
 * The arguments of a handler as a tuple, so the methods below follow the signatures in `Handlers`
 * and stop compiling when these change.
 */
type Answer<Name extends keyof Handlers['UnionHandler']> = Parameters<Handlers['UnionHandler'][Name]>;

/**
 * With 4 chosen teams signing up is refused, with 5 to 14 the player is asked first, and from 15
 * on it is sent at once.
 */
const LEAST_TEAMS = 5;
const ALL_TEAMS = 15;
const YISHI = 0;
const ZHENGZHAN = 1;

/** The war between the guilds: who fights for the own one, and the hall from where one goes to battle. */
export class GuildBattlePanel extends Panel {
  static readonly instance = new GuildBattlePanel();
  readonly YISHI = YISHI;
  readonly ZHENGZHAN = ZHENGZHAN;
  uiClass = view('guildBattle/GuildBattlePanel');

  /**
   * Outlives the closing of the screen and may run ahead of `shown` until the next answer or
   * opening.
   */
  tabIndex = YISHI;
  hall!: Hall;
  /** Of the phase, as a moment of the local clock. */
  private endTime = 0;
  private score = 0;
  private rank = 0;
  /**
   * The value 1 disables the sign-up button, while any value but 0 lets the rank list be asked
   * for.
   */
  private applied = 0;
  /**
   * The order counts: the chosen teams are the first `selectedCnt`, and the player's place in the
   * list is the number shown for the own team.
   */
  private teamList: readonly UnionWarTeamList[] = [];
  private curTeamCnt = 0;
  private selectedCnt = 0;
  /**
   * With 0 `onTab` refuses the hall, and an answer that brings 0 leads out of it.
   */
  private fightFlag = 0;
  /** What has opened the screen needs no question. */
  private isFirst = false;
  /** The tab whose page is seen. */
  private shown = -1;
  private list!: RapidScrollView<UnionWarTeamList>;

  /** Opens with the teams when the answer comes; another tab is kept for the next opening. */
  show(tabIndex = YISHI): void {
    // If the hall is on screen, `isInHall` is false from here on, so its answers are dropped
    // before the teams are even drawn.
    this.tabIndex = tabIndex;
    if (tabIndex !== YISHI) return;
    this.isFirst = true;
    this.ask();
  }

  GC_UNION_WAR_QUERY(
    ...[seconds, score, rank, applied, teams, curTeamCnt, selectedCnt, , fightFlag]: Answer<'GC_UNION_WAR_QUERY'>
  ): void {
    // The seconds left become a moment, so a later redraw does not start them anew: 60 gives now
    // plus 60,000 ms. Zero or less is kept as 0.
    const endTime = seconds > 0 ? Date.now() + seconds * 1000 : 0;
    this.endTime = endTime;
    this.score = score;
    this.rank = rank;
    this.applied = applied;
    this.teamList = teams;
    this.curTeamCnt = curTeamCnt;
    this.selectedCnt = selectedCnt;
    this.fightFlag = fightFlag;
    // The fields are filled before this call, because the redraw and `onShow` both read them.
    this.showAnswer(() => {
      // A link leads from the hall to the teams, or another season has begun, for which nobody has signed up yet.
      const leavesHall = this.shown === ZHENGZHAN && (this.tabIndex === YISHI || !fightFlag);
      // The change of the index runs `onTab`, which draws the teams itself, so `updateYiShiPanel`
      // is needed only in the other case.
      if (leavesHall) this.ui.btnType.selectedIndex = YISHI;
      else this.updateYiShiPanel();
    });
  }

  // What the hall is told counts only while it is seen.

  GC_UNION_WAR_NORMOL_QUERY(...match: Answer<'GC_UNION_WAR_NORMOL_QUERY'>): void {
    if (this.isInHall) this.hall.showMatch(...match);
  }

  GC_UNION_WAR_RIVAL(...rival: Answer<'GC_UNION_WAR_RIVAL'>): void {
    if (this.isInHall) this.hall.showRival(...rival);
  }

  GC_UNION_WAR_REST_QUERY(...pairs: Answer<'GC_UNION_WAR_REST_QUERY'>): void {
    if (this.isInHall) this.hall.showPairs(...pairs);
  }

  GC_UNION_WAR_FINAL_MATCH(...rounds: Answer<'GC_UNION_WAR_FINAL_MATCH'>): void {
    if (this.isInHall) this.hall.showRounds(...rounds);
  }

  /** Two guilds are seen fighting, until `destoryBattleMagic`. */
  PlayBattleMagic(): void {
    GuildBattleIng.instance.open();
  }

  destoryBattleMagic(): void {
    // May be called when no battle is seen; then nothing is closed.
    if (GuildBattleIng.instance.inStage()) GuildBattleIng.instance.close();
  }

  /** How the teams stand. */
  ask(): void {
    this.request(() => Msg.CG_UNION_WAR_QUERY());
  }

  override onFirst(): void {
    this.setDialog(true, 0.8, 2);
    const { ui } = this;
    // `onTab` needs the hall for its pages and the list for the teams, so both are made before it
    // is set as handler.
    this.hall = new Hall(ui);
    this.list = teamList(ui.panelTeams);
    ui.btnType.selectHandler = new Handler(this, this.onTab);
    ui.btnWenhao.on(Event.CLICK, this, () => CommonHelpPanel.instance.show(HelpDefine.HELP_MISC_26));
    ui.btnBaoMing.on(Event.CLICK, this, this.onCombatApply);
    // The dialog takes the first `selectedCnt` teams as chosen, so list and count have to stem
    // from the same answer.
    ui.btnSetting.on(Event.CLICK, this, () => GuildBattleSetTeam.instance.show(this.teamList, this.selectedCnt));
    ui.btnTiaoZheng.on(Event.CLICK, this, () => features.ZZTeamShapePanel?.show(CombatDefine.COMBAT_TYPE16, ''));
    ui.btnTixing.on(Event.CLICK, this, this.onCombatInvite);
    ui.btnReward.on(Event.CLICK, this, () => GuildBattleRewardPanel.instance.request(() => Msg.CG_UNION_WAR_REWARD_QUERY()));
    ui.btnLuxiang.on(Event.CLICK, this, () => GuildBattleRecordPanel.instance.request(() => Msg.CG_UNION_WAR_REPLAY_QUERY()));
    ui.btnRank.on(Event.CLICK, this, () => {
      if (this.applied) GuildBattleRankPanel.instance.request(() => Msg.CG_UNION_WAR_RANK_QUERY());
      else CenterBroadcast.show(LangManager.getLang('没有报名'));
    });
  }

  override onShow(): void {
    const { btnType } = this.ui;
    // No tab has this index, so `onTab` draws the page even if it is the one seen before the
    // screen was closed.
    this.shown = -1;
    // Assigning an index that is already set cannot be relied on to run the handler, so it is
    // called directly.
    if (btnType.selectedIndex === this.tabIndex) this.onTab(this.tabIndex);
    else btnType.selectedIndex = this.tabIndex;
  }

  override onHide(): void {
    Msg.CG_CLOSE_PAGE();
  }

  /**
   * `tabIndex` alone is not enough, as it still names the hall after the screen has been closed
   * there.
   */
  get isInHall(): boolean {
    return this.inStage() && this.tabIndex === ZHENGZHAN;
  }

  private onTab(index: number): void {
    const { ui } = this;
    if (index < 0 || index === this.shown) return;
    // A refusal leaves `shown` as it was. If the teams are seen, the return to their tab ends at
    // the check above; after an opening, with `shown` at -1, it draws them.
    if (index === ZHENGZHAN && !this.fightFlag) {
      CenterBroadcast.show(LangManager.getLang('没有报名'));
      // Setting the index at once would enter this handler again while the choice of the hall is
      // still being handled.
      timer.once(10, this, () => {
        ui.btnType.selectedIndex = YISHI;
      });
      return;
    }
    this.tabIndex = this.shown = index;
    ui.yiShiBox.visible = index === YISHI;
    // All pages of the hall stay hidden until an answer tells which one the season has reached.
    this.hall.showPage(null);
    if (index === ZHENGZHAN) Msg.CG_UNION_WAR_HALL_QUERY();
    else {
      // What is known is drawn at once, and the fresh answer draws it again. Right after `show`
      // the data has just come, so asking is skipped that one time.
      this.updateYiShiPanel();
      if (!this.isFirst) this.ask();
      this.isFirst = false;
    }
  }

  private updateYiShiPanel(): void {
    const { ui, rank, teamList } = this;
    if (Hero.bannerID > 0) ui.imgFlag.skin = flagOf(Hero.bannerID);
    ui.txtUnion.text = Hero.unionName;
    ui.txtRank.text = LangManager.getLangArg('排名：{1}', [rank || '--']);
    ui.txtScore.text = LangManager.getLang('积分：') + this.score;
    // All teams in the list count here, not just the chosen ones: 16 teams of 10 give 160.
    ui.txtPower.text = Utils.numberFix(teamList.reduce((sum, { zhanli }) => sum + zhanli, 0));
    ui.txtCount.text = `${this.selectedCnt}/${this.curTeamCnt}`;
    this.list.updateView([...teamList], 'top');
    // Without an own team the place is -1, for which the list has no entry: the number becomes
    // '--', the lineup is empty and the red mark appears. At index 2 the number is 3.
    const place = teamList.findIndex(({ roleBase }) => roleBase.uuid === Hero.uuid);
    const own = teamList[place]?.team ?? [];
    ui.txtOwnNo.text = place < 0 ? '--' : place + 1;
    ui.lineupOwn.show(own);
    ui.redOwn.visible = own.length === 0;
    countdown(ui.txtTime, this.endTime, { format: Utils.toClockHMS, over: '--', end: () => this.onPhaseEnd() });
    ui.btnBaoMing.disabled = this.applied === 1;
    ui.btnSetting.visible = UnionData.leads;
  }

  /** The season goes on with another page of the hall, too. */
  private onPhaseEnd(): void {
    // The answer brings the next `endTime`, and drawing it starts the next countdown.
    this.ask();
    if (this.isInHall) Msg.CG_UNION_WAR_HALL_QUERY();
  }

  private onCombatApply(): void {
    if (!UnionData.checkLeads('你没有这个权限')) return;
    if (this.selectedCnt < LEAST_TEAMS) CenterBroadcast.show(LangManager.getLang('请至少出战5个队伍'));
    else if (this.selectedCnt >= ALL_TEAMS) this.apply();
    else
      Alert.show(LangManager.getLang('当前出战队伍不足15支，无法获得最大胜利积分，是否坚持提交?'), answer => {
        if (answer === Alert.CONFIRM) this.apply();
      });
  }

  /** Once until it is answered: a guild that has applied is refused. */
  private apply(): void {
    // The answer waited for is that of the general query, which brings the new `applied` as well,
    // so the button is redrawn from the same data that ends the waiting.
    askOnce('GC_UNION_WAR_QUERY', () => this.request(() => Msg.CG_UNION_WAR_APPLIED()));
  }

  private onCombatInvite(): void {
    if (!UnionData.checkLeads()) return;
    Alert.show(LangManager.getLang('是否发送联盟战邀请到联盟频道？'), answer => {
      if (answer === Alert.CONFIRM) Msg.CG_UNION_WAR_INVITE();
    });
  }
}

declare global {
  // Lets other screens reach this one without importing it. `GuildBattleSetTeam`, which is
  // imported here, asks for the teams this way, and no import cycle arises.
  interface Features {
    GuildBattlePanel: GuildBattlePanel;
  }
}

features.GuildBattlePanel = GuildBattlePanel.instance;
registerForMembers(PanelDefine.PANEL_ID_129, GuildBattlePanel.instance);
