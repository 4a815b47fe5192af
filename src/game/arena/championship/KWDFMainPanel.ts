import { HelpDefine, LangManager, Utils } from '../../../core';
import { type Button, Event, view } from '../../../engine';
import { CommonHelpPanel, Panel, TabHub } from '../../../ui';
import { features } from '../../features';
import { KWDFGuessPanel } from './bets/KWDFGuessPanel';
import { KWDFMyPanel } from './KWDFMyPanel';
import { KWDFProgressPanel } from './KWDFProgressPanel';
import { getRoundName, getStateName, PREPARATION } from './stages';

const OWN = 0;
const BETS = 1;
const pages = [KWDFMyPanel.instance, KWDFGuessPanel.instance, KWDFProgressPanel.instance];

/** The championship that follows the season of the ladder. */
export class KWDFMainPanel extends Panel {
  static readonly instance = new KWDFMainPanel();
  uiClass = view('jingji/kingWar/KWDFMainPanel');

  private stage = -1;
  /** The tab with which it opens. */
  private openType = OWN;
  /** When the phase ends; 0 before the first answer. */
  private endTime = 0;
  private hub!: TabHub;

  /** The stage that the server has told last; -1 before. */
  get state(): number {
    return this.stage;
  }

  set state(stage: number) {
    const isNews = this.stage === -1 && stage !== -1;
    this.stage = stage;
    // Without it that page did not know what to ask for.
    if (isNews && KWDFGuessPanel.instance.inStage()) KWDFGuessPanel.instance.ask();
  }

  show(): void {
    this.open();
  }

  /** To the bets, or to the cheers before the first match. */
  openBets(): void {
    this.hub.select(BETS);
  }

  readonly getStateName = getStateName;
  readonly getRoundName = getRoundName;

  setState(stage: number, phase: number, seconds: number): void {
    this.ui.boxStage.visible = true;
    this.ui.txtStage.text = LangManager.getLang(getStateName(stage)) + getRoundName(phase);
    this.endTime = Date.now() + seconds * 1000;
    this.writeTime(seconds);
    this.nameBets();
    this.whileShown(1000, this.onDFTimerState);
  }

  override onFirst(): void {
    this.setFull();
    const { ui } = this;
    this.hub = new TabHub(this, {
      bar: ui.selectTab,
      box: ui.boxPage,
      page: index => pages[index],
      choose: index => void (this.openType = index),
    });
    ui.btnHelp.on(Event.CLICK, this, () => CommonHelpPanel.instance.show(HelpDefine.HELP_MISC_126));
    ui.btnBack.on(Event.CLICK, this, () => {
      this.openType = OWN;
      this.close();
    });
  }

  override onShow(): void {
    this.hub.select(this.openType);
    this.nameBets();
    // Not every page tells the time anew.
    if (this.endTime > 0) this.whileShown(1000, this.onDFTimerState);
  }

  private nameBets(): void {
    const tab = this.ui.selectTab.items[BETS] as Button;
    if (this.state !== -1) tab.label = this.state === PREPARATION ? '助威' : '互动竞猜';
  }

  private writeTime(left: number): void {
    this.ui.txtTime.text = left > 0 ? LangManager.getLangArg('赛季开启倒计时：{1}', [Utils.toDateTwo(left)]) : '同步中...';
  }

  /** Asks again each second until the server tells of more time. */
  private onDFTimerState(): void {
    const left = Math.round((this.endTime - Date.now()) / 1000);
    const isCheering = this.openType === BETS && this.state === PREPARATION;
    if (left > 0) this.writeTime(left);
    // The list of cheers does not tell that the matches have begun.
    else pages[isCheering ? OWN : this.openType].ask();
  }
}

declare global {
  interface Features {
    KWDFMainPanel: KWDFMainPanel;
  }
}

features.KWDFMainPanel = KWDFMainPanel.instance;
