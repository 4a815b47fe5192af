/*
 * Runs the ladder's main screen with its two tabs, the season ladder and the championship. Each
 * tab has its own query: ask sends the one for the chosen tab, and the matching GC_ method takes
 * the answer. The ladder's answer is kept in data, from which draw repaints everything, so the
 * screen can also be painted before a fresh answer arrives. Other panels steer the next showing
 * through public fields: jinji_flag asks for the promotion announcement, and video_back_flag with
 * video_back_id reopens a replayed series.
 */
import { CombatDefine, HelpDefine, LangManager, type Magic, MySoundManager, Utils } from '../../../core';
import { type Button, Event, Handler, timer, view } from '../../../engine';
import { askOnce, type KingBattleNet, type KingWarGodDoorNet, type LoveIcon, Msg } from '../../../net';
import { PlatformManager } from '../../../platform';
import {
  Alert,
  CenterBroadcast,
  CommonHelpPanel,
  countdown,
  Panel,
  PanelDefine,
  PanelLogic,
  PanelManager,
  signals,
} from '../../../ui';
import { BattleEndPanel } from '../../battle/result/BattleEndPanel';
import { showTaskButton } from '../../confidant/taskButton';
import { features } from '../../features';
import { MenuPanel } from '../../main/MenuPanel';
import { openScreen } from '../../openScreen';
import { BillboardDefine } from '../../ranking/BillboardDefine';
import { SHOP_TYPE10 } from '../../shop/shopTypes';
import { outcomePicture, rankText } from '../rows';
import { JJTeamFightDetailPanel } from '../team/JJTeamFightDetailPanel';
import { KingWarJinjiPanel } from './KingWarJinjiPanel';
import { KingWarRecordPanel } from './KingWarRecordPanel';
import { KingWarRewardPanel } from './KingWarRewardPanel';
import { kingwarShopPanel } from './kingwarShopPanel';
import { editLineUp } from './lineUp';
import { KingWarOrderPanel } from './pass/KingWarOrderPanel';

const { PANEL_ID_288, PANEL_ID_7004 } = PanelDefine;
const POINTS = 456;
/**
 * The full width of barImg in the scene; the two have to agree.
 */
const STORE = 170;
/** Seconds after which the player is reminded of his idle income. */
const REMINDER = 4 * 3600;
const kingWar = 'res/image/com/jingji/kingWar/';

/**
 * Gives the filled part of a bar, at most 1: 30 of 120 gives 0.25, and 150 of 120 gives 1. A whole
 * of 0 gives 0 instead of a division by zero.
 */
const share = (value: number, whole: number) => (whole > 0 ? Math.min(value, whole) / whole : 0);

/** The ladder of the season, and the way to its championship. */
export class KingWarMainPanel extends Panel {
  static readonly instance = new KingWarMainPanel();
  uiClass = view('jingji/kingWar/KingWarMainPanel');

  /** None before the first answer. */
  data?: KingBattleNet;
  loveIcon: readonly LoveIcon[] = [];
  /** The player has been here since the start. Until then the city's icon bears a red dot. */
  init_enter = false;
  /** The tab of the ladder itself is chosen, not that of the championship. */
  choice_cgs_flag = true;
  /** Energy that is bought now is spent at once. */
  btn_start_flag = false;
  /** The last match has decided on a promotion. */
  jinji_flag = false;
  /** The player comes back from a replay, of this series. */
  video_back_flag = true;
  video_back_id = '';

  private isPlayPage = false;
  private tier: Magic | null = null;

  /** Opens when the answer comes. */
  show(): void {
    this.init_enter = true;
    this.request(() => Msg.CG_KINGBATTLE_QUERY());
  }

  showDF(): void {
    // The ladder is opened or asked for first, and the championship screen is requested after it.
    this.showtianti();
    openScreen(features.KWDFMainPanel);
  }

  showtianti(): void {
    // Data from an earlier answer is enough to open at once, since onShow asks for a fresh one
    // anyway.
    if (this.data) this.open();
    else this.show();
  }

  GC_KINGBATTLE_QUERY(data: KingBattleNet, loveIcon: readonly LoveIcon[]): void {
    // Both fields are set before showAnswer, because onShow and the callback alike paint from
    // them.
    this.data = data;
    this.loveIcon = loveIcon;
    this.showAnswer(() => this.draw());
  }

  GC_KINGWAR_GOD_DOOR_QUERY(data: KingWarGodDoorNet, isMingRen: number): void {
    const { actState, actLeftTime, stateName, stateDesc, stateStartTS, stateEndTS, stateLeftTS } = data;
    // The championship screen gets its state even if this panel is hidden or on the other tab. The
    // check below then stops a late answer from overwriting the countdown line that the ladder
    // shares.
    if (features.KWDFMainPanel) features.KWDFMainPanel.state = data.state;
    if (!this.inStage() || this.choice_cgs_flag) return;
    const { ui } = this;
    this.writeTime(actState === 1 ? '赛季结算倒计时：' : '赛季开启倒计时：', actLeftTime);
    ui.titleText.text = stateName;
    ui.firstText.text = stateDesc;
    ui.secondText.text = `${Utils.toMonthAndDay(stateStartTS)} - ${Utils.toMonthAndDay(stateEndTS)}`;
    // With the season its last stage ends as well.
    countdown(ui.thirdText, Date.now() + stateLeftTS * 1000, { format: Utils.toDate6, over: null, end: () => this.ask() });
    ui.btn_mingren.visible = isMingRen === 1;
  }

  directStart(): void {
    if (features.ZZTeamShapePanel) features.ZZTeamShapePanel.curCombatType = CombatDefine.COMBAT_TYPE47;
    askOnce(['GC_KINGBATTLE_MATCH', 'GC_KINGBATTLE_MATCH_ERR'], () => Msg.CG_KINGBATTLE_MATCH());
  }

  onRedUpdate(isRed: boolean): void {
    // An update that comes too early for the ui is dropped. Nothing is lost, as draw sets the dot
    // from rewardRed.
    if (this.initFlag) this.ui.JLred.visible = isRed;
  }

  onWarOrderRedUpdate(isRed: boolean): void {
    if (this.initFlag) this.ui.redZL.visible = isRed;
  }

  override onFirst(): void {
    this.setFull();
    const { ui } = this;
    ui.selectTab.selectHandler = new Handler(this, this.onTab);
    const buttons: [Button, () => void][] = [
      [ui.btnReturn, () => MenuPanel.instance.onHomeClick()],
      [ui.btnTips, this.help],
      [ui.btnStart, this.start],
      [ui.btnAdd, this.addEnergy],
      [ui.btnGet, this.collect],
      [ui.btnZR, editLineUp],
      [ui.btnJL, () => KingWarRewardPanel.instance.open()],
      [ui.btnZL, () => KingWarOrderPanel.instance.show()],
      [ui.btnZB, () => KingWarRecordPanel.instance.open()],
      [ui.btnPHB, () => openScreen(features.BillboardMainPanel, BillboardDefine.DIANFENG_NORMAL)],
      [ui.btnShop, () => kingwarShopPanel.instance.show(SHOP_TYPE10)],
      [ui.btn_duihuan, () => kingwarShopPanel.instance.show(SHOP_TYPE10)],
      [ui.btn_mingren, () => openScreen(features.KWDFMingrenDialog)],
      [ui.btn_rank, () => openScreen(features.KWDianfRankRewardPanel)],
      [ui.btn_saicheng, () => openScreen(features.KWDFSaichengDialog)],
      [ui.btnDFEnter, () => openScreen(features.KWDFMainPanel)],
    ];
    // The panel is passed as the caller, so methods such as help and start can stand in the table
    // unbound.
    for (const [button, tap] of buttons) button.on(Event.CLICK, this, tap);
    ui.htmlDesc.innerHTML = LangManager.getLangArg('中午{1}为竞猜下注时间', [
      Utils.font(LangManager.getLang('12点-21点'), signals().good, 24),
    ]);
  }

  override onShow(): void {
    MenuPanel.instance.directClose(true);
    const { ui, choice_cgs_flag, video_back_id } = this;
    ui.selectTab.visible = !PlatformManager.isInCloseList(PANEL_ID_7004);
    // With the tabs closed on this platform the ladder is shown, even if the championship was
    // chosen last.
    const tab = choice_cgs_flag || !ui.selectTab.visible ? 0 : 1;
    // Setting an index the tab already has would not run its handler, so onTab is called directly
    // in that case. Otherwise the change of index runs it.
    if (ui.selectTab.selectedIndex === tab) this.onTab(tab);
    else ui.selectTab.selectedIndex = tab;
    PanelLogic.restoreRecordPanels();
    // On the way back from a replay the promotion is not announced. jinji_flag stays set, so the
    // announcement comes at a later showing.
    if (this.jinji_flag && !this.video_back_flag) KingWarJinjiPanel.instance.open();
    if (this.video_back_flag && video_back_id) {
      KingWarRecordPanel.instance.open();
      JJTeamFightDetailPanel.instance.show1(video_back_id, 1, true);
    }
    // Cleared after both checks above have read it, so the replay windows open for one return and
    // not at every showing.
    this.video_back_flag = false;
    // Set after the tab has been chosen, so that opening the screen makes no page sound and later
    // changes of tab do.
    this.isPlayPage = true;
    this.draw();
  }

  /** There is new energy. */
  protected override onNewDay(): void {
    this.ask();
  }

  override onHide(): void {
    this.tier?.dispose();
    this.tier = null;
    this.isPlayPage = false;
  }

  private onTab(index: number): void {
    if (index < 0) return;
    if (this.isPlayPage) MySoundManager.playUISound('page');
    const isLadder = index === 0;
    // Has to be set before drawLand and ask, which both read it to choose the picture and the
    // query.
    this.choice_cgs_flag = isLadder;
    const { ui } = this;
    ui.txtTitle.text = isLadder ? '常规赛' : '巅峰赛';
    ui.spCGS.visible = isLadder;
    ui.spDFS.visible = !isLadder;
    this.drawLand();
    this.ask();
  }

  /** Also when a season or a stage has ended before the player's eyes. */
  private ask(): void {
    if (this.choice_cgs_flag) this.request(() => Msg.CG_KINGBATTLE_QUERY());
    else Msg.CG_KINGWAR_GOD_DOOR_QUERY();
  }

  /** Every second tier of the ladder lies in another land. */
  private drawLand(): void {
    // Tiers 1 and 2 give cgs_bg1, tiers 3 and 4 give cgs_bg2, and tier 5 gives cgs_bg3. Before the
    // first answer tier 1 is assumed; the championship has one fixed picture.
    const tier = this.data?.lvIcon ?? 1;
    Utils.loadImage(this.ui.bg, `${kingWar}${this.choice_cgs_flag ? `cgs_bg${Math.ceil(tier / 2)}` : 'bg1'}.jpg`);
  }

  // The ladder.

  private draw(): void {
    const { ui, data } = this;
    // The old ticking stops before the data is looked at. It starts again below just when the
    // season is running and hangTime is not negative, so an answer without idle time leaves it
    // stopped.
    timer.clear(this, this.tickIdle);
    showTaskButton(ui, this.loveIcon);
    if (!data) return;
    // Skipped on the championship tab, whose own answer writes the same line. When the time runs
    // out, the next state is asked for.
    if (this.choice_cgs_flag) this.writeTime(data.state === 1 ? '赛季倒计时：' : '开启倒计时：', data.leftTime, () => this.ask());
    this.drawTier(data);
    ui.JLred.visible = data.rewardRed === 1;
    ui.redZL.visible = data.warOrderRed === 1;
    ui.txtCount.text = data.tiliCnt;
    ui.moshi2.gray = data.teamCnt <= 1;
    ui.moshi3.gray = data.teamCnt <= 2;
    if (data.state === 1 && data.hangTime > -1) {
      this.tickIdle();
      this.whileShown(1000, this.tickIdle);
    }
    ui.barImg.width = share(data.hangOutCnt, data.hangOutCntMax) * STORE;
    ui.ItemText1.text = data.hangOutPer + LangManager.getLang('/小时');
    // A maxScore of 0 means no promotion at this tier. Otherwise reaching the maximum is enough:
    // 100 of 100 already swaps the points bar for the game marks.
    const isPromotion = data.maxScore > 0 && data.score >= data.maxScore;
    ui.boxPT.visible = !isPromotion;
    ui.boxJJ.visible = isPromotion;
    if (isPromotion) this.drawPromotion(data);
    else this.drawPoints(data);
  }

  private drawTier({ lvIcon, lvName, rank }: KingBattleNet): void {
    const { ui } = this;
    this.drawLand();
    this.tier?.dispose();
    // The icons count from 1 and the effects from 0, so tier 1 plays 7000100 and tier 3 plays
    // 7000102. The old effect is disposed of first, as this runs again with each draw.
    this.tier = Utils.playMagic(ui.splevel, 0, 0, `700010${lvIcon - 1}`, undefined, true, 0.8);
    Utils.loadImage(ui.imgLv, `${kingWar}duanwei${lvIcon}.png`);
    ui.txtHCQ.text = lvName;
    ui.txtRank.text = rankText(rank);
  }

  private drawPoints({ score, maxScore, cacheScore }: KingBattleNet): void {
    const { expBar, expBar2, txtExp } = this.ui;
    // A score of 60 out of 120 gives half of 456, a bar of 228. Without a maximum the bar is empty
    // and the text shows the bare score.
    expBar.width = share(score, maxScore) * POINTS;
    txtExp.text = maxScore > 0 ? `${score}/${maxScore}` : score;
    expBar2.visible = cacheScore > 0;
    expBar2.width = share(cacheScore, maxScore) * POINTS;
  }

  private drawPromotion({ upgradeResults }: KingBattleNet): void {
    const { ui } = this;
    ui.txtNextLevel.text = '晋级: 3局2胜';
    [ui.imgGame1, ui.imgGame2, ui.imgGame3].forEach((mark, i) => {
      // Marks for games not yet played stay hidden: results of [1, 0] show a win, a loss and no
      // third mark.
      mark.visible = i < upgradeResults.length;
      if (mark.visible) mark.skin = outcomePicture(upgradeResults[i] === 1);
    });
  }

  private tickIdle(): void {
    const { ui, data } = this;
    if (!data) return;
    // Counts in the received data itself, so a redraw before the next answer goes on from the
    // current figure.
    data.hangTime++;
    // The dot needs both 14400 seconds and something in the store to collect.
    ui.redGet.visible = data.hangTime >= REMINDER && data.hangOutCnt > 0;
    ui.txtGet.text = Utils.toClockHMS(Math.max(data.hangTime, 0));
  }

  private collect(): void {
    this.request(() => Msg.CG_KINGBATTLE_HANG_GET());
    // Emptied at once, without waiting for the answer; the next draw sets the width from the data
    // again.
    this.ui.barImg.width = 0;
  }

  private start(): void {
    if (!this.data) return;
    // Set before the energy is checked, since the match may have to wait for a purchase. addEnergy
    // clears it, as the player there wants just the energy.
    this.btn_start_flag = true;
    BattleEndPanel.instance.dianfengFight = true;
    const { tiliCnt, tiliLeftBuyCnt } = this.data;
    if (tiliCnt > 0) this.directStart();
    else this.offerEnergy(tiliLeftBuyCnt > 0);
  }

  private addEnergy(): void {
    if (!this.data) return;
    this.btn_start_flag = false;
    this.offerEnergy(this.data.tiliCost > 0 && this.data.tiliLeftBuyCnt > 0);
  }

  private offerEnergy(isOnSale: boolean): void {
    if (!isOnSale) {
      CenterBroadcast.show(LangManager.getLang('已达到每日兑换上限'));
      return;
    }
    // The assertion holds because start and addEnergy both return early when there is no data. A
    // refusal in the dialog sends nothing.
    const question = LangManager.getLang('是否消耗') + this.data!.tiliCost + LangManager.getLang('元宝购买体力？');
    Alert.show(question, answer => {
      if (answer === Alert.CONFIRM) this.request(() => Msg.CG_KINGBATTLE_TILI_BUY());
    });
  }

  private help(): void {
    const { HELP_MISC_122, HELP_MISC_123 } = HelpDefine;
    // The visible body decides which text is shown, so the help follows the chosen tab.
    CommonHelpPanel.instance.show(this.ui.spCGS.visible ? HELP_MISC_122 : HELP_MISC_123);
  }

  /** Both tabs tell theirs there. */
  private writeTime(words: string, seconds: number, end?: () => void): void {
    this.ui.txtDesc.text = words;
    // The server sends seconds that remain, while countdown is given an end as a moment in
    // milliseconds.
    countdown(this.ui.txtTime, Date.now() + seconds * 1000, { format: Utils.toDate6, over: null, end });
  }
}

// Opening by this id goes through show, which queries first. KingWarEndPanel returns to the ladder
// this way, so the player sees the points after the match.
PanelManager.register([PANEL_ID_288], KingWarMainPanel.instance, () => KingWarMainPanel.instance.show());

declare global {
  interface Features {
    KingWarMainPanel: KingWarMainPanel;
  }
}

features.KingWarMainPanel = KingWarMainPanel.instance;
