/*
 * Shows one of two views, depending on the stage: the board for cheering during the preparation,
 * or the match to bet on afterwards. `ask` picks the question from the main panel's state, and the
 * answer decides which box becomes visible. Answers are stored even while the panel is off stage,
 * and drawn only when it is on stage. Placing a bet or a cheer goes on in a separate dialog, whose
 * result comes back here as another answer.
 */
import { HelpDefine, LangManager, MySoundManager, Utils } from '../../../../core';
import { Event, view } from '../../../../engine';
import { type Handlers, type KingWarTeamNet, Msg, Pages, type ZhuWeiRoleNet } from '../../../../net';
import { CenterBroadcast, CommonHelpPanel, Panel, type RapidScrollView, rapidList } from '../../../../ui';
import { features } from '../../../features';
import { KWDFVideoDialog } from '../KWDFVideoDialog';
import { MatchCard } from '../MatchCard';
import { BETTING, FIGHTING, PREPARATION } from '../stages';
import { GodsWarGuessBetPanel } from './GodsWarGuessBetPanel';
import { KWDFZhuweiDialog } from './KWDFZhuweiDialog';

type Told = Handlers['KingWarHandler'];

/** The width that the odds of both sides share. */
const ODDS = 441;

/**
 * The server counts in hundredths: 190 reads as 1.9.
 */
const oddsText = (odds: number): string => LangManager.getLangArg('赔率：{1}', [odds / 100]);

/** Bets on a match of each stage. Before the first match, cheers for the contestants. */
export class KWDFGuessPanel extends Panel {
  static readonly instance = new KWDFGuessPanel();
  uiClass = view('jingji/kingWar/KWDFGuessPanel');

  private jingcaiTeam: readonly KingWarTeamNet[] = [];
  private state = 0;
  private round = 0;
  private isWin = 0;
  /** The side that the player backs: 0 none, 1 left, 2 right. */
  private yaUuid = 0;
  private jingcaiBi = 0;
  private pei: readonly number[] = [0, 0];
  private pairsIndex = 0;
  /** That of the last stake dialog: 0 left, 1 right. */
  private lastBetIndex = -1;
  private zhuWeiMax = 0;
  /** Whom the player has cheered today. */
  private isZhuWei = '';

  /**
   * Gathers the cheering board, which arrives in several parts.
   */
  private readonly pages = new Pages<ZhuWeiRoleNet>();
  private card!: MatchCard;
  private board!: RapidScrollView<ZhuWeiRoleNet>;

  ask(): void {
    // Without a main panel the state counts as unknown, and nothing is asked.
    const state = features.KWDFMainPanel?.state ?? -1;
    if (state === PREPARATION) Msg.CG_KINGWAR_ZHUWEI_QUERY();
    else if (state !== -1) Msg.CG_KINGWAR_GOD_JINGCAI();
  }

  override onFirst(): void {
    const { ui } = this;
    this.card = new MatchCard(ui);
    ui.btnHelp.on(Event.CLICK, this, () => CommonHelpPanel.instance.show(HelpDefine.HELP_MISC_127));
    ui.btnOwn.on(Event.CLICK, this, () => Msg.CG_KINGWAR_GOD_JINGCAI_RECORD());
    ui.btnCheers.on(Event.CLICK, this, () => Msg.CG_KINGWAR_ZHUWEI_RECORD());
    ui.btnVideo.on(Event.CLICK, this, () => KWDFVideoDialog.instance.show(this.state, this.pairsIndex));
    // The index handed to `bet` is 0 for left and 1 for right, one less than the side numbers in
    // `yaUuid`.
    [ui.btnBet1, ui.btnBet2].forEach((button, i) => button.on(Event.CLICK, this, this.bet, [i]));
    this.board = rapidList(
      ui.panelBoard,
      { spacingY: 8 },
      {
        // A rank of 0 or less hides the medal.
        ItemHead: ({ medal, head }, { rank, role: { roleBase } }: ZhuWeiRoleNet) => {
          medal.visible = rank > 0;
          medal.setRank(rank);
          head.showPlayer(roleBase);
        },
        ItemText: ({ txtName }, { role: { roleBase } }) => void (txtName.text = roleBase.name),
        ItemButton: ({ txtPower, txtCounted, txtTotal, btnCheer }, { role: { roleBase }, cnt, totalCnt }) => {
          txtPower.text = Utils.getZdlNum(roleBase.zhandouli);
          // The total may exceed the maximum, so the count stops there: 130 of 100 reads 100/100.
          txtCounted.text = `${Math.min(cnt, this.zhuWeiMax)}/${this.zhuWeiMax}`;
          txtTotal.text = LangManager.getLangArg('{1}次', [totalCnt]);
          btnCheer.gray = roleBase.uuid === this.isZhuWei;
          btnCheer.on(Event.CLICK, this, this.cheer, [roleBase.uuid]);
        },
      },
    );
  }

  override onShow(): void {
    // Both boxes stay hidden until the answer tells which one applies.
    this.ui.boxBet.visible = this.ui.boxCheer.visible = false;
    this.ask();
  }

  override onHide(): void {
    // Odds that arrive later must not be passed on to the stake dialog.
    this.lastBetIndex = -1;
  }

  // The bets.

  GC_KINGWAR_GOD_JINGCAI(...told: Parameters<Told['GC_KINGWAR_GOD_JINGCAI']>): void {
    const [state, leftTime, round, jingcaiTeam, pei, yaUuid, { cnt: jingcaiBi }, isWin, pairsIndex] = told;
    const main = features.KWDFMainPanel!;
    // Set before the check for the stage, so that the next `ask` puts the right question even if
    // this answer came while the panel was hidden.
    main.state = state;
    this.state = state;
    this.round = round;
    this.jingcaiTeam = jingcaiTeam;
    this.pei = pei;
    this.yaUuid = yaUuid;
    this.jingcaiBi = jingcaiBi;
    this.isWin = isWin;
    this.pairsIndex = pairsIndex;
    if (!this.inStage()) return;
    const { ui } = this;
    ui.txtGuess.text = '';
    ui.boxCheer.visible = false;
    // A match needs exactly two contestants; outside the match stages the server sends none.
    ui.boxBet.visible = jingcaiTeam.length === 2;
    if (ui.boxBet.visible) this.initView();
    // The preparation has just begun: there is nothing to bet on yet.
    else if (state === PREPARATION) Msg.CG_KINGWAR_ZHUWEI_QUERY();
    else CommonHelpPanel.instance.show(HelpDefine.HELP_MISC_182);
    main.setState(state, round, leftTime);
    // A video dialog that has raised its flag is shown again with the match just received.
    if (KWDFVideoDialog.instance.video_flag) KWDFVideoDialog.instance.show(state, pairsIndex);
  }

  /**
   * The answer to a bet brings new odds, the backed side and the remaining coins. With `yaUuid` no
   * longer 0, `showBet` disables both buttons.
   */
  GC_KINGWAR_GOD_JINGCAI_DO(_uuid: string, pei: readonly number[], yaUuid: number, jingcaiBi: number): void {
    this.pei = pei;
    this.yaUuid = yaUuid;
    this.jingcaiBi = jingcaiBi;
    if (this.inStage()) this.showBet();
  }

  GC_KINGWAR_GOD_JINGCAI_CHECK(pei: readonly number[]): void {
    this.pei = pei;
    if (this.inStage()) this.updatePeiLv(pei[0], pei[1]);
    // The stake dialog has its own copy of the odds, so it needs the new value for the side it was
    // opened with.
    if (this.lastBetIndex >= 0) GodsWarGuessBetPanel.instance.setPeiLv(pei[this.lastBetIndex], this.lastBetIndex);
  }

  /** Other players' bets may have moved the odds. */
  onUpdatePeilv(): void {
    Msg.CG_KINGWAR_GOD_JINGCAI_CHECK();
  }

  initView(): void {
    if (this.jingcaiTeam.length === 2) this.card.show(this.jingcaiTeam, this.isWin);
    // There is a video only once the fighting has begun.
    this.ui.btnVideo.visible = this.round >= FIGHTING;
    this.showBet();
  }

  private showBet(): void {
    const { ui, yaUuid, round, pei } = this;
    ui.txtCoins.text = this.jingcaiBi;
    [ui.btnBet1, ui.btnBet2].forEach((button, i) => {
      // Betting closes with the betting round, or earlier once either side is backed, since a
      // match takes one bet.
      button.disabled = round !== BETTING || yaUuid !== 0;
      button.label = yaUuid === i + 1 ? '已下注' : '下注';
    });
    this.updatePeiLv(pei[0], pei[1]);
  }

  /** Shows one of the three teams of both contestants, counted from 0. */
  onTeamTab(type: number): void {
    this.ui.tabTeam.selectedIndex = type;
  }

  /** In hundredths. */
  updatePeiLv(left: number, right: number): void {
    // Kept because `bet` reads the odds from here when it opens the stake dialog.
    this.pei = [left, right];
    const { ui } = this;
    ui.txtOdds1.text = oddsText(left);
    ui.txtOdds2.text = oddsText(right);
    // Each bar takes its side's part of the sum. Odds of 150 and 300 give a share of one third:
    // the left bar is 147 wide, and the right one starts at 147 and is 294 wide. When both are 0,
    // the halves avoid a division by zero.
    const share = left + right > 0 ? left / (left + right) : 0.5;
    ui.barOdds1.width = ODDS * share;
    ui.barOdds2.width = ODDS * (1 - share);
    ui.barOdds2.x = ODDS * share;
  }

  private bet(index: number): void {
    MySoundManager.playOnClickSound();
    // Must be set before the odds are asked for, because their answer uses it to find the side to
    // update.
    this.lastBetIndex = index;
    const { roleBase, svrName } = this.jingcaiTeam[index].roleBase;
    GodsWarGuessBetPanel.instance.show(svrName, roleBase, this.jingcaiBi, this.pei[index], index === 0);
    // The dialog opens at once with the known odds, and this request brings the current ones.
    this.onUpdatePeilv();
  }

  // The cheers.

  GC_KINGWAR_ZHUWEI_QUERY(...told: Parameters<Told['GC_KINGWAR_ZHUWEI_QUERY']>): void {
    const [page, isFirst, isEnd, zhuWeiMax, isZhuWei, news] = told;
    // The first part starts a new board, so a repeated question doesn't append to the old one.
    if (isFirst) this.pages.clear();
    // Parts are gathered before the check for the stage; otherwise one that arrives off stage
    // would be missing from the board.
    const all = this.pages.add(page, isEnd === 1);
    if (!this.inStage()) return;
    const { ui } = this;
    ui.txtGuess.text = '';
    // The news comes with each part, so it can be shown before the board is complete. A missing
    // entry clears its line.
    [ui.txtNews1, ui.txtNews2].forEach((line, i) => {
      line.innerHTML = LangManager.getLang(news[i]?.desc ?? '');
    });
    // Nothing to draw until the last part is in.
    if (!all) return;
    this.zhuWeiMax = zhuWeiMax;
    this.isZhuWei = isZhuWei;
    ui.boxBet.visible = false;
    ui.boxCheer.visible = true;
    this.board.updateView(all, 'top');
  }

  private cheer(uuid: string): void {
    MySoundManager.playOnClickSound();
    if (this.isZhuWei) {
      CenterBroadcast.show(LangManager.getLang('今天已助威'));
      return;
    }
    // The dialog sends this uuid with the chosen gift, so it is set before the question whose
    // answer opens the dialog.
    KWDFZhuweiDialog.instance.uuid = uuid;
    Msg.CG_KINGWAR_ZHUWEI_DO_QUERY();
  }
}

declare global {
  interface Features {
    KWDFGuessPanel: KWDFGuessPanel;
  }
}

features.KWDFGuessPanel = KWDFGuessPanel.instance;
