/*
 * Shows the ranking of this arena, its three winners and the player's own place, and opens the
 * panels for challenging, records, rewards and defence. Each opening sends a query, and its answer
 * fills the screen; a new day sends it again, because the free challenges are part of that answer.
 * The two team lists are set from outside and serve a separate check, which marks a weak defence.
 */
import { CombatDefine, HelpDefine, Hero, LangManager, RoleAttr, RoleSystemId, Utils } from '../../../core';
import { Event, timer, view } from '../../../engine';
import { JJC_MEMBER, type LoveIcon, Msg } from '../../../net';
import { CommonHelpPanel, countdown, Panel, PanelDefine, PanelManager, type RapidScrollView } from '../../../ui';
import { showTaskButton } from '../../confidant/taskButton';
import { features } from '../../features';
import { HeroData } from '../../hero/HeroData';
import { RoleSystemData } from '../../roleSystem/RoleSystemData';
import { initTickets, type Ranked, rankList, showOwn, showTickets, showWinners } from '../rows';
import { ChooseEnemyPanel } from './ChooseEnemyPanel';
import { QunYingRecordPanel } from './QunYingRecordPanel';
import { QunYingRewardPanel } from './QunYingRewardPanel';

/** The arena of the player's own server. */
export class QunYingJJPanel extends Panel {
  static readonly instance = new QunYingJJPanel();
  uiClass = view('jingji/QunYingJJPanel');

  /** By bag index, the heroes of the campaign and of the defence. */
  teamList: readonly number[] = [];
  teamList1: readonly number[] = [];

  private list!: RapidScrollView<Ranked>;

  show(): void {
    this.open();
  }

  GC_JJC_QUERY(
    leftSec: number,
    topList: JJC_MEMBER[],
    ownJifen: number,
    ownRank: number,
    ownZDL: number,
    loveIcon: readonly LoveIcon[],
    leftFreeCnt: number,
    maxCnt: number,
  ): void {
    // The answer may arrive after the player has left.
    if (!this.inStage()) return;
    const { ui } = this;
    showTaskButton(ui, loveIcon);
    // The server sends seconds that remain; the countdown wants a moment in milliseconds on the
    // client's clock.
    countdown(ui.txtTime, Date.now() + leftSec * 1000, { over: Utils.toClockHMS(0), box: ui.txtSeason });
    this.list.updateView(topList, 'top');
    showWinners(
      ui,
      topList.slice(0, 3).map(({ roleBase, jifen }) => ({ ...roleBase, points: jifen })),
    );
    // A copy: elsewhere the player's power is that of his strongest heroes.
    const role = { ...Hero.roleBase, zhandouli: ownZDL, lv: Hero.getAttr(RoleAttr.LEVEL) };
    // Made up in the shape of a ranking row for a player who isn't in the list. If he is, the
    // server's row is used.
    const own = Object.assign(new JJC_MEMBER(), { rank: ownRank, jifen: ownJifen, roleBase: role });
    showOwn(ui, topList.find(({ roleBase }) => roleBase.uuid === Hero.roleBase.uuid) ?? own);
    // With 3 of 5 free challenges left the label reads 免费挑战(3/5); with none it is just 挑战.
    ui.btnChallenge.label =
      leftFreeCnt > 0 ? LangManager.getLangArg('免费挑战({1}/{2})', [leftFreeCnt, maxCnt]) : LangManager.getLang('挑战');
  }

  GC_JJC_BUY_TICKET(): void {
    if (this.inStage()) this.showHeld();
  }

  override onFirst(): void {
    this.setFull();
    const { ui } = this;
    initTickets(ui.money);
    // In a battle across servers a click on a row shows no details.
    this.list = rankList(ui.panelRanks, role => {
      if (!RoleSystemData.isKuaFuBattle(RoleSystemId.ROLE_SYSTEM_ID301)) features.HeroInfoDialog?.show(role);
    });
    ui.btnHelp.on(Event.CLICK, this, () => CommonHelpPanel.instance.show(HelpDefine.HELP_MISC_22));
    ui.btnReward.on(Event.CLICK, this, () => QunYingRewardPanel.instance.open());
    ui.btnChallenge.on(Event.CLICK, this, () => ChooseEnemyPanel.instance.open());
    ui.btnRecord.on(Event.CLICK, this, () => QunYingRecordPanel.instance.open());
    ui.btnDefence.on(Event.CLICK, this, () => features.ZZTeamShapePanel?.show(CombatDefine.COMBAT_TYPE3, ''));
  }

  override onShow(): void {
    Msg.CG_JJC_QUERY();
    // Both stay hidden until something is known: the button until the answer comes, the red dot
    // until the teams are compared.
    this.ui.btnConfidant.visible = false;
    this.ui.redDefence.visible = false;
    // The delay leaves time for the team lists to be filled; the comparison runs once for each
    // opening.
    timer.once(1000, this, this.compareTeams);
  }

  override showHeld(): void {
    showTickets(this.ui.money);
  }

  /** There are free challenges again. */
  protected override onNewDay(): void {
    Msg.CG_JJC_QUERY();
  }

  /** Stronger heroes march than defend: the player may have forgotten them. Nothing is known before he has seen both teams. */
  private compareTeams(): void {
    const power = (team: readonly number[]) =>
      team.reduce((sum, index) => sum + (HeroData.getGridDataByIndex(index)?.zhandouli ?? 0), 0);
    // A defence of 500,000 against a campaign team of 600,000 lights the dot; equal power doesn't.
    // An empty defence list counts as unknown, not as weak. Heroes no longer in the bag add 0.
    this.ui.redDefence.visible = this.teamList1.length > 0 && power(this.teamList1) < power(this.teamList);
  }
}

// Lets the panel be opened by its number as well as through features.
PanelManager.register([PanelDefine.PANEL_ID_46], QunYingJJPanel.instance);

declare global {
  interface Features {
    QunYingJJPanel: QunYingJJPanel;
  }
}

features.QunYingJJPanel = QunYingJJPanel.instance;
