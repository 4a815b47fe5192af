/*
 * Shows the trial against the boss: its figure, the time left, the player's standing, the first
 * three places and up to two bonuses. Opening it sends a question, and the answer is stored before
 * the screen appears, since drawing reads it. The messages for the ranking panel arrive here too
 * and are passed on with the end time or the rank, which this dialog remembers for it. When the
 * time runs out the question is sent again, which brings the next trial.
 */
import { Action, CombatDefine, HelpDefine, LangManager, Utils } from '../../../core';
import { Event, Tween, view } from '../../../engine';
import { type Handlers, handle, Msg, type ServerFields } from '../../../net';
import { CommonHelpPanel, countdown, Panel, PanelDefine, PanelManager } from '../../../ui';
import { features } from '../../features';
import { reach } from '../../openScreen';
import { TrailRankPanel } from './TrailRankPanel';

type Trial = ServerFields['GC_HEROSHILIAN_QUERY'];
type Messages = Handlers['CopyHandler'];

const SECOND = 1000;
/**
 * Bonus icons up to this number stand for troops, higher ones for camps.
 */
const TROOPS = 4;
/** How the arrow beside a bonus rises and sinks, in px and ms. */
const ARROW = { y: 40, rise: 10, time: 500 };
const places = [1, 2, 3] as const;
const bonuses = [0, 1] as const;

/** A boss against whom all players try their strength. What counts is the damage that they do. */
export class TrailDialog extends Panel {
  static readonly instance = new TrailDialog();
  uiClass = view('yuying/trail/TrailDialog');

  /**
   * Unset until the first answer; onShow relies on it and must not run earlier.
   */
  private trial!: Trial;
  /**
   * The moment at which the trial ends, in ms on the local clock, not a duration.
   */
  private leftTime = 0;
  /** The rank that was told last, here or with the ranking. */
  private myRank = 0;
  /**
   * The bonus whose tip was asked for last, or -1 for none since the screen was shown.
   */
  private tipIndex = -1;

  /** The answer opens the screen. */
  show(): void {
    this.request(() => Msg.CG_HEROSHILIAN_QUERY());
  }

  GC_HEROSHILIAN_QUERY(...told: Parameters<Messages['GC_HEROSHILIAN_QUERY']>): void {
    const [monster, rank, buff, leftTime, nowRank, maxHurt, items] = told;
    this.trial = { monster, rank, buff, leftTime, nowRank, maxHurt, items };
    // Seconds left become a fixed moment: 90 means 90,000 ms from now. Both panels can count down
    // to it whenever they open.
    this.leftTime = Date.now() + leftTime * SECOND;
    this.myRank = nowRank;
    // The ranking may be open above it when the next trial begins.
    TrailRankPanel.instance.showTime(this.leftTime);
    // Last, because it leads to onShow, which reads the fields set above.
    this.showAnswer();
  }

  GC_HEROSHILIAN_BOARD(...[list, myRank]: Parameters<Messages['GC_HEROSHILIAN_BOARD']>): void {
    // Kept because the message about the rewards carries no rank of its own.
    this.myRank = myRank.rank;
    TrailRankPanel.instance.GC_HEROSHILIAN_BOARD(list, myRank, this.leftTime);
  }

  GC_HEROSHILIAN_REWARD(...[rewards]: Parameters<Messages['GC_HEROSHILIAN_REWARD']>): void {
    TrailRankPanel.instance.GC_HEROSHILIAN_REWARD(rewards, this.myRank);
  }

  override onFirst(): void {
    this.setFull();
    const { ui } = this;
    ui.btnFight.on(Event.CLICK, this, () =>
      reach(features.ZZTeamShapePanel, editor => editor.show(CombatDefine.COMBAT_TYPE39, '')),
    );
    ui.btnReward.on(Event.CLICK, this, () => TrailRankPanel.instance.open());
    ui.btnRule.on(Event.CLICK, this, () => CommonHelpPanel.instance.show(HelpDefine.HELP_MISC_113));
    // The index is handed to showTip as its argument, so one method serves both bonuses.
    for (const i of bonuses) ui[`buff${i}`].on(Event.CLICK, this, this.showTip, [i]);
  }

  override onShow(): void {
    const { ui } = this;
    const { monster, rank, nowRank, maxHurt, items } = this.trial;
    // Forgets the tip of the last visit, so that the first tap on either bonus opens one.
    this.tipIndex = -1;
    ui.boxTip.visible = false;
    ui.figure.body = monster.body;
    ui.figure.play(Action.ATTACT1, false);
    countdown(ui.txtTime, this.leftTime, {
      words: `${LangManager.getLang('剩余时间：')}{1}`,
      // At midnight the next trial begins.
      end: () => this.show(),
    });
    // Rank 0 means that the player is not placed yet.
    ui.txtRank.text = nowRank || '未上榜';
    ui.txtHurt.text = maxHurt > 0 ? Utils.numberFix(maxHurt) : '无';
    ui.rewards.show(items);
    // Fewer than three entries leave the remaining places with the waiting text.
    for (const place of places) ui[`txtFirst${place}`].text = rank[place - 1]?.roleBase.name ?? LangManager.getLang('虚位以待');
    for (const i of bonuses) this.showBonus(i);
  }

  override onHide(): void {
    // Stops both arrows, moving or not; showBonus starts them afresh at the next showing.
    for (const i of bonuses) Tween.clearAll(this.ui[`imgUp${i}`]);
  }

  private showBonus(index: (typeof bonuses)[number]): void {
    const { ui } = this;
    const bonus = this.trial.buff[index];
    // The list may hold fewer than two bonuses; a missing one hides its button and leaves the rest
    // untouched.
    ui[`buff${index}`].visible = bonus !== undefined;
    if (!bonus) return;
    Utils.tweenObject(ui[`imgUp${index}`], ARROW.y, ARROW.rise, ARROW.time, 0);
    const { icon } = bonus;
    // Icon 3 gives icon_army3 without text; icon 5 gives ck_zhenrong5 with the camp's name and
    // outline colour.
    const isTroop = icon <= TROOPS;
    const text = ui[`txtBuff${index}`];
    ui[`imgBuff${index}`].skin = `res/image/com/common/${isTroop ? 'icon_army' : 'ck_zhenrong'}${icon}.png`;
    text.text = isTroop ? '' : Utils.getCampStr(icon);
    if (!isTroop) text.strokeColor = Utils.getCampTextOutlineColor(icon) ?? '';
  }

  /** A second tap hides it. */
  private showTip(index: number): void {
    const { boxTip, txtTip } = this.ui;
    // Compares with the tap before, so the index is stored afterwards. Tapping 0, 0, 1 shows the
    // tip, hides it, then shows the other; tapping 1 while 0 is open just changes the text.
    boxTip.visible = index !== this.tipIndex || !boxTip.visible;
    this.tipIndex = index;
    txtTip.text = this.trial.buff[index].desc;
  }
}

const dialog = TrailDialog.instance;
handle('CopyHandler', {
  GC_HEROSHILIAN_QUERY: (...trial) => dialog.GC_HEROSHILIAN_QUERY(...trial),
  GC_HEROSHILIAN_BOARD: (...board) => dialog.GC_HEROSHILIAN_BOARD(...board),
  GC_HEROSHILIAN_REWARD: rewards => dialog.GC_HEROSHILIAN_REWARD(rewards),
});
// Opening by number also goes through show, so the data is asked for first.
PanelManager.register([PanelDefine.PANEL_ID_8065], dialog, () => dialog.show());
