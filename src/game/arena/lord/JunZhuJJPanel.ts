/*
 * The main panel of the lords' arena, with the ranking, the season's end and the ways to
 * challenge, records, defence and rewards. show merely sends the request; the answer is stored and
 * then opens the panel, so onShow can draw from complete fields. The number of free challenges is
 * kept by JunZhuEnemyPanel, and this panel asks for targets to bring it up to date even while that
 * one is closed.
 */
import { HelpDefine, Hero, RoleAttr } from '../../../core';
import { Event, view } from '../../../engine';
import { JJC_CROSS_MEMBER, Msg, type RoleBase } from '../../../net';
import { CommonHelpPanel, Panel, PanelDefine, PanelManager, type RapidScrollView } from '../../../ui';
import { features } from '../../features';
import { LORDS, TICKETS } from '../kinds';
import { askSeason, initTickets, mayFight, type Ranked, rankList, showOwn, showSeason, showTickets, showWinners } from '../rows';
import { JunZhuChangePanel } from './JunZhuChangePanel';
import { JunZhuEnemyPanel } from './JunZhuEnemyPanel';
import { JunZhuPlayerInfo } from './JunZhuPlayerInfo';
import { JunZhuRecordPanel } from './JunZhuRecordPanel';

const { PANEL_ID_47 } = PanelDefine;

/** The arena of lords with three teams. */
export class JunZhuJJPanel extends Panel {
  static readonly instance = new JunZhuJJPanel();
  uiClass = view('jingji/JunZhuJJPanel');

  /**
   * JunZhuEnemyPanel reads the player's power from here as well.
   */
  myHeroData = new JJC_CROSS_MEMBER();
  private topList: JJC_CROSS_MEMBER[] = [];
  private seasonEnd = 0;
  private list!: RapidScrollView<Ranked>;

  /** Opens when the answer comes. */
  show(): void {
    this.request(() => askSeason(LORDS));
  }

  GC_JJC_CROSS_QUERY(leftSec: number, topList: JJC_CROSS_MEMBER[], myData: JJC_CROSS_MEMBER): void {
    // A player among the leaders is taken from the list, so his own row and the ranking agree.
    // Otherwise his separate data is used, with the level set from the local hero.
    const listed = topList.find(({ roleBase }) => roleBase.uuid === Hero.roleBase.uuid);
    if (!listed) myData.roleBase.lv = Hero.getAttr(RoleAttr.LEVEL);
    // Turned into a moment in milliseconds, so it stays right however late it is drawn: 90 seconds
    // left means now plus 90000.
    this.seasonEnd = Date.now() + leftSec * 1000;
    this.topList = topList;
    this.myHeroData = listed ?? myData;
    this.showAnswer();
  }

  GC_JJC_BUY_TICKET(): void {
    if (this.inStage()) this.showHeld();
  }

  override onFirst(): void {
    this.setFull();
    const { ui } = this;
    initTickets(ui.money);
    const card = (role: RoleBase) => JunZhuPlayerInfo.instance.show(role);
    this.list = rankList(ui.panelRanks, card);
    ui.btnHelp.on(Event.CLICK, this, () => CommonHelpPanel.instance.show(HelpDefine.HELP_MISC_24));
    // No panel is opened here, since JunZhuRewardPanel is bound to the answer of this request.
    ui.btnReward.on(Event.CLICK, this, () => Msg.CG_JJC_CROSS_REWARD_QUERY(LORDS, 1));
    ui.btnChallenge.on(Event.CLICK, this, () => {
      // The free count is the one of the last answer, which onShow has asked for.
      if (mayFight(TICKETS, JunZhuEnemyPanel.instance.leftFreeCnt, '挑战书不足')) JunZhuEnemyPanel.instance.open();
    });
    ui.btnRecord.on(Event.CLICK, this, () => JunZhuRecordPanel.instance.open());
    // Reads myHeroData at the click and not now, because each answer replaces it.
    ui.btnDefence.on(Event.CLICK, this, () => JunZhuChangePanel.instance.show(this.myHeroData.roleBase));
  }

  override onShow(): void {
    const { ui, topList } = this;
    // The answer also says how many challenges are free.
    Msg.CG_JJC_CROSS_TARGET_FIND(LORDS);
    // The callback goes through show, which asks for the season anew and draws with the next
    // answer.
    showSeason(ui, PANEL_ID_47, this.seasonEnd, () => this.show());
    this.list.updateView(topList, 'top');
    // The first three are copied with their points added, so the stored role data stays unchanged.
    showWinners(
      ui,
      topList.slice(0, 3).map(({ roleBase, jifen }) => ({ ...roleBase, points: jifen })),
    );
    showOwn(ui, this.myHeroData);
  }

  override showHeld(): void {
    showTickets(this.ui.money);
  }

  /** There are free challenges again. The answer would replace the opponents among whom the player is choosing. */
  protected override onNewDay(): void {
    if (!JunZhuEnemyPanel.instance.inStage()) Msg.CG_JJC_CROSS_TARGET_FIND(LORDS);
  }
}

// Lets the panel manager find this panel by its id.
PanelManager.register([PANEL_ID_47], JunZhuJJPanel.instance);

declare global {
  interface Features {
    JunZhuJJPanel: JunZhuJJPanel;
  }
}

features.JunZhuJJPanel = JunZhuJJPanel.instance;
