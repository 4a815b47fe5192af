import { GameEvent, GameEventManager, HelpDefine, Hero, LangManager, type Magic, Utils } from '../../../core';
import { Event, Handler, type Row, type Sprite, timer, view } from '../../../engine';
import { askOnce, type Collect, DOUBLE_TAP, handle, Msg, type OnyKeyItem } from '../../../net';
import { AdPanel, CenterBroadcast, CommonHelpPanel, GridType, Panel, PanelDefine, PanelManager, UIManager } from '../../../ui';
import { features } from '../../features';
import { MapRoleManager } from '../MapRoleManager';
import { GathererOp } from '../operations';

const SECOND = 1000;
const MINUTE = 60;

/** The gatherer of the city: what he brings, and how long he can still work. */
export class BuildCollectPanel extends Panel {
  static readonly instance = new BuildCollectPanel();
  uiClass = view('build/BuildCollectPanel');

  /** The places where he works; he is asked at the first. */
  collect: Collect[] = [];
  private list: OnyKeyItem[] = [];
  private leftCnt = 0;
  /** Counts on between the answers of the server, also while the dialog is closed. */
  private leftTime = 0;
  private isFirstOpen = true;
  private shine: Magic | null = null;

  /** Opens on the server's answer. */
  show(): void {
    this.request(() => this.send(GathererOp.ASK));
  }

  private send(op: number): void {
    if (this.collect.length > 0) Msg.CG_BUSINESS_OP(this.collect[0].id, op, '');
  }

  GC_BUSINESS_ONEKEY_QUERY(list: OnyKeyItem[], leftCnt: number, leftTime: number): void {
    this.list = [...list].sort((a, b) => a.needLv - b.needLv);
    this.leftCnt = leftCnt;
    this.leftTime = leftTime;
    this.showAnswer();
  }

  override onFirst(): void {
    this.setDialog();
    const { ui } = this;
    const tap = (button: Sprite, call: () => void) => button.on(Event.CLICK, this, call);
    ui.list.renderHandler = new Handler(this, this.drawItem);
    ui.checkAuto.selected = true;
    tap(ui.btnCover, () => void (ui.btnCover.visible = false));
    tap(ui.btnStart, this.start);
    tap(ui.btnPause, this.switchWork);
    tap(ui.btnAd, this.watchAd);
    tap(ui.btnMonth, () => PanelManager.open(PanelDefine.PANEL_ID_3073));
    tap(ui.btnHelp, () => CommonHelpPanel.instance.show(HelpDefine.HELP_MISC_210));
    timer.loop(SECOND, this, this.tick);
    GameEventManager.on(GameEvent.COLLECT_AUTO, this, this.onNews);
  }

  override onShow(): void {
    const { ui } = this;
    const { monthCard } = Hero;
    ui.btnCover.visible = this.isFirstOpen && Boolean(features.SystemGuideManager?.list.length);
    this.isFirstOpen = false;
    ui.list.array = this.list;
    ui.checkAuto.visible = monthCard;
    ui.imgCard.gray = !monthCard;
    ui.btnAd.visible = this.leftCnt > 0;
    this.showSwitch();
    this.writeTime();
  }

  private onNews(): void {
    if (!this.inStage()) return;
    const left = features.BuildMapPanel?.leftAutoCollectTime ?? 0;
    // Its own count may be a second behind.
    if (left <= 0 && MapRoleManager.isStart <= 0) this.leftTime = 0;
    this.writeTime();
    this.showSwitch();
    // At midnight he has new time, and all that he may bring in a day.
    if (left > this.leftTime + MINUTE) this.show();
  }

  /** The same request begins and ends his work: only one of the two buttons is there. After his time a card is offered. */
  private showSwitch(): void {
    const { ui, leftTime } = this;
    ui.btnPause.visible = leftTime > 0 && MapRoleManager.isStart > 0;
    ui.btnStart.visible = !ui.btnPause.visible && (leftTime > 0 || Hero.monthCard);
    ui.btnMonth.visible = leftTime <= 0 && !Hero.monthCard;
    this.endShine();
    if (ui.btnMonth.visible) this.shine = Utils.playMagic(ui.btnMonth, 50, 50, 'build/guangquansaoguang', undefined, true);
  }

  /** The second of two taps would undo the first. Who begins is in the city when the server tells how the gatherer stands. */
  private switchWork(): boolean {
    return askOnce('GC_BUSINESS_ONEKEY_REFRESH', () => this.request(() => this.send(GathererOp.SWITCH)), DOUBLE_TAP);
  }

  override onHide(): void {
    this.endShine();
  }

  private endShine(): void {
    this.shine?.dispose();
    this.shine = null;
  }

  private writeTime(): void {
    this.ui.txtTime.text = Utils.toClockHMS1(this.leftTime);
  }

  private drawItem(row: Row<'build/BuildCollectPanel', 'list'>, index: number): void {
    const { item, cur, max, needLv, openDay } = this.list[index];
    const { cell, txtCount } = row;
    const isTooEarly = openDay > Hero.serverOpenDay;
    const isTooHigh = needLv > Hero.roleBase.lv;
    cell.setType(GridType.ITEM1);
    cell.setItemData(item);
    txtCount.color = isTooEarly || isTooHigh ? '#a82a20' : '#6f4c30';
    if (isTooEarly) txtCount.text = LangManager.getLangArg('开服第{1}天', [openDay]);
    else txtCount.text = isTooHigh ? LangManager.getLangArg('{1}级', [needLv]) : `${max - cur}/${max}`;
  }

  private tick(): void {
    if (this.leftTime <= 0 || MapRoleManager.isStart <= 0) return;
    // After a phone's sleep more than a second has passed.
    this.leftTime = Math.max(this.leftTime - Math.round(timer.elapsed / SECOND), 0);
    this.writeTime();
  }

  private start(): void {
    if (this.leftTime <= 0) {
      CenterBroadcast.show(LangManager.getLang('采集时间不足'));
      return;
    }
    if (this.switchWork()) UIManager.enterCity();
  }

  private watchAd(): void {
    const question = '观看广告后，将获取5分钟免费采集时长，是否确定观看？';
    AdPanel.instance.show(LangManager.getLang(question), () => {
      askOnce('GC_BUSINESS_ONEKEY_QUERY', () => this.request(() => this.send(GathererOp.WATCH_AD)));
    });
  }
}

declare global {
  interface Features {
    /** The dialog of the gatherer. */
    BuildCollectPanel: BuildCollectPanel;
  }
}

const dialog = BuildCollectPanel.instance;
features.BuildCollectPanel = dialog;
handle('BusinessHandler', { GC_BUSINESS_ONEKEY_QUERY: dialog.GC_BUSINESS_ONEKEY_QUERY.bind(dialog) });
