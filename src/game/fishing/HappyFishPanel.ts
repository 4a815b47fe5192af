/*
 * Runs the river screen from the server's status, which setData draws and from which it starts two
 * timers of one second. One writes the clocks, the other waits for the moment when the rod bends.
 * The server's GC_HAPPYFISH_UP_QUERY then plays the catch, and a second later reeled asks for a
 * new status, which begins the next cycle. Hiding the panel stops the timers and drops the rod;
 * the stored status remains, and onShow draws from it.
 */
import { CombatDefine, GameUnit, HelpDefine, Hero, LangManager, type Magic, Utils } from '../../core';
import { Event, timer, view } from '../../engine';
import { type FishBoardNet, type FishLogNet, type Handlers, type ItemData, Msg } from '../../net';
import { CenterBroadcast, CommonHelpPanel, Log, Panel, PanelDefine, PanelManager, RewardCommonPanel } from '../../ui';
import { ZZTeamShapePanel } from '../lineup/ZZTeamShapePanel';
import { initBasket } from './basket';
import { HappyFishGrabDialog } from './HappyFishGrabDialog';
import { HappyFishRankDialog } from './HappyFishRankDialog';
import { HappyFishRecordDialog } from './HappyFishRecordDialog';

/**
 * Taken from the handler's signature, so the positions below are checked against the message.
 */
type Status = Parameters<Handlers['HappyFishHandler']['GC_HAPPYFISH_QUERY']>;

const SECOND = 1000;
const ROD = 10801;
const GOLDEN_ROD = 10802;
/** After this time the rewards close by themselves, in ms. */
const READING = 5000;

/** The river: the rod fishes by itself, in cycles whose times the server sets. */
export class HappyFishPanel extends Panel {
  static readonly instance = new HappyFishPanel();
  uiClass = view('happyFish/HappyFishPanel');

  top3: readonly FishBoardNet[] = [];
  record: readonly FishLogNet[] = [];
  fightCnt = 0;
  isActTequan = 0;
  /** When the contest ends, and when the rod is pulled up, on the local clock. */
  leftTime = 0;
  /**
   * Starts in the distant past, so a screen shown before its first status asks for one in onShow.
   */
  qiGanTime = 0;
  fishList: readonly ItemData[] = [];
  /** The rod. */
  ganMagic: Magic | null = null;

  private log!: Log;

  /** It opens with the answer. */
  enter(): void {
    this.request(() => Msg.CG_HAPPYFISH_QUERY());
  }

  // What the server tells.

  GC_HAPPYFISH_QUERY(...[top3, record, fightCnt, leftTime, qiGanTime, , fishList, , isActTequan]: Status): void {
    this.top3 = top3;
    this.record = record;
    this.fightCnt = fightCnt;
    this.isActTequan = isActTequan;
    // The server sends seconds that are left. Stored as a moment, they stay right even when a tick
    // comes late.
    this.leftTime = Date.now() + leftTime * SECOND;
    // A moment early: the rod bends before the fish comes out.
    this.qiGanTime = Date.now() + (qiGanTime - 1) * SECOND;
    this.fishList = fishList;
    // The dialog keeps a count of its own; both come from the same status, so its check agrees
    // with the red dot here.
    HappyFishGrabDialog.instance.fightCnt = fightCnt;
    this.showAnswer(() => this.setData());
  }

  GC_HAPPYFISH_UP_QUERY(qiGanReward: string): void {
    if (!this.inStage()) return;
    this.ganMagic?.play('fish', false);
    // The catch gets one second before the next status is asked for, because the answer builds a
    // new rod in setData and would cut the animation short.
    timer.once(SECOND, this, this.reeled, [qiGanReward]);
  }

  GC_HAPPYFISH_FISH_GET(fishs: readonly ItemData[]): void {
    if (!this.inStage()) return;
    RewardCommonPanel.instance.show(fishs);
    // The kinds stay in the list with a count of 0: a basket of 0 and 3 fish becomes 0 and 0, not
    // empty.
    for (const fish of this.fishList) fish.cnt = 0;
    this.ui.listFish.array = [...this.fishList];
    timer.once(READING, this, this.endReading);
  }

  // The screen.

  override onFirst(): void {
    this.setFull();
    const { ui } = this;
    this.log = new Log(ui.panelLog);
    initBasket(ui.listFish);
    ui.btnClose.on(Event.CLICK, this, this.leave);
    ui.btnHelp.on(Event.CLICK, this, () => CommonHelpPanel.instance.show(HelpDefine.HELP_MISC_209));
    ui.boxRank.on(Event.CLICK, this, () => HappyFishRankDialog.instance.open());
    ui.btnRecord.on(Event.CLICK, this, () => HappyFishRecordDialog.instance.open());
    ui.btnGrab.on(Event.CLICK, this, () => HappyFishGrabDialog.instance.show());
    ui.btnDefense.on(Event.CLICK, this, () => ZZTeamShapePanel.instance.show(CombatDefine.COMBAT_TYPE68, ''));
    ui.btnPrivilege.on(Event.CLICK, this, () => PanelManager.open(PanelDefine.PANEL_ID_6001));
  }

  override onShow(): void {
    this.ui.angler.body = Hero.roleBase.body;
    this.setData();
    // The stored moment has passed, so the status is out of date. A qiGanTime of 1 also ends here:
    // less the early second it means now, and the next status is asked for at once.
    if (secondsTo(this.qiGanTime) <= 0) this.enter();
  }

  override onHide(): void {
    // This also drops a waiting reeled, which would otherwise send a question and show its text
    // after the player has left.
    timer.clearAll(this);
    this.ganMagic?.dispose();
    this.ganMagic = null;
    this.ui.angler.body = '';
  }

  private leave(): void {
    Msg.CG_HAPPYFISH_LEAVE();
    this.close();
  }

  private setData(): void {
    const { ui } = this;
    // setData runs on showing and again for an answer while the panel is shown, so the rod of the
    // previous cycle has to go first.
    this.ganMagic?.dispose();
    const rod = this.isActTequan ? GOLDEN_ROD : ROD;
    this.ganMagic = Utils.playMagic(ui.boxRod, 0, 0, rod, 'idle', true, 1, 1, true, GameUnit.TYPE_MAGIC);
    // The panel disposes of the rod itself: here before the next one is made, and in onHide.
    this.ganMagic.autoDispose = false;
    [ui.txtName1, ui.txtName2, ui.txtName3].forEach((name, i) => {
      // Found by rank and not by position: if the list holds just rank 2, the second row is filled
      // and the other two show that the place is free.
      const winner = this.top3.find(({ rank }) => rank === i + 1);
      name.text = winner?.roleBase.name ?? LangManager.getLang('虚位以待');
      [ui.txtPoints1, ui.txtPoints2, ui.txtPoints3][i].text = winner?.jiFen ?? '';
    });
    ui.redGrab.visible = this.fightCnt > 0;
    ui.listFish.array = [...this.fishList];
    this.log.show(this.record.map(({ desc }) => ({ text: desc })));
    // Called once directly, or the clocks would show old text until the first tick.
    this.onTimer();
    timer.loop(SECOND, this, this.onTimer);
    // A wait from the previous status may still be running. It starts again only if the new moment
    // lies ahead.
    timer.clear(this, this.firstWaitTimer);
    if (this.qiGanTime > Date.now()) timer.loop(SECOND, this, this.firstWaitTimer);
  }

  // The cycle of the rod.

  private get isOver(): boolean {
    // Seconds are rounded down, so the contest counts as over when less than one full second is
    // left.
    return secondsTo(this.leftTime) <= 0;
  }

  private onTimer(): void {
    const { ui, isOver } = this;
    ui.txtTime.text = isOver ? '' : LangManager.getLang('剩余时间：') + Utils.toClockMS(secondsTo(this.leftTime));
    if (isOver) {
      timer.clear(this, this.onTimer);
      this.rest();
    }
    // The rod that is in the water at the end stays there.
    const left = LangManager.getLangArg('{1}秒', [isOver ? 0 : Math.max(secondsTo(this.qiGanTime), 0)]);
    ui.txtReel.innerHTML = `<span style='color:#fff283'>${left}</span>${LangManager.getLang('后收竿')}`;
  }

  private firstWaitTimer(): void {
    // With a qiGanTime of 30 the moment lies 29 seconds after the status, and the rod bends on the
    // tick that reaches it.
    if (this.qiGanTime > Date.now()) return;
    timer.clear(this, this.firstWaitTimer);
    if (this.isOver) this.rest();
    else this.ganMagic?.play('hold', true);
  }

  private rest(): void {
    // An idle rod is left alone, so its animation does not start over.
    if (this.ganMagic?.action !== 'idle') this.ganMagic?.play('idle', true);
  }

  private reeled(qiGanReward: string): void {
    this.enter();
    this.ganMagic?.play('idle', false);
    CenterBroadcast.show(qiGanReward);
  }

  private endReading(): void {
    if (RewardCommonPanel.instance.inStage()) RewardCommonPanel.instance.close();
  }
}

/**
 * Rounded down: 29.9 seconds give 29, and a moment just past gives -1, which is why the reel text
 * is held at 0 or more.
 */
const secondsTo = (moment: number) => Math.floor((moment - Date.now()) / SECOND);

// Whoever opens the river by its id goes through enter, so the server is asked before the screen
// appears.
PanelManager.register([PanelDefine.PANEL_ID_6000], HappyFishPanel.instance, () => HappyFishPanel.instance.enter());
