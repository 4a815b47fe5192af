/*
 * Paints the hall from the state kept in Hall and turns taps into dialogs or a new round of
 * Recruiting. onShow first draws what is already known, then queries the server; refresh can
 * repaint at any time after that. Recruiting also runs while the hall is closed and calls back
 * through features.ConsultantPanel, so methods check inStage or initFlag before they touch
 * controls.
 */
import { Action, ConfigManager, Hero, LangManager, type Magic, MySoundManager, Utils } from '../../core';
import { Event, Point, stage, Tween, timer, view } from '../../engine';
import { type ItemData, Msg } from '../../net';
import { CenterBroadcast, MoneyItem, Panel, PanelDefine, PanelManager } from '../../ui';
import { features } from '../features';
import { ConsultantJiBanPanel } from './bonds/ConsultantJiBanPanel';
import { ConsultantAutoSelectPanel } from './ConsultantAutoSelectPanel';
import { ConsultantDetailPanel } from './ConsultantDetailPanel';
import { ConsultantFirstGetPanel } from './candidates/ConsultantFirstGetPanel';
import { Hall } from './Hall';
import { ConsultantJiJiuPanel } from './learning/ConsultantJiJiuPanel';
import { ConsultantXueShiPanel } from './learning/ConsultantXueShiPanel';
import { classOf } from './looks';
import { Recruiting } from './Recruiting';
import { isWanted } from './verdicts';

const seats = [1, 2, 3, 4, 5, 6, 7, 8, 9, 10, 11, 12] as const;
const stars = [1, 2, 3, 4, 5] as const;
/** So many rescued people bring a flag. */
const RESCUED = 100;
const AUTO_LEVEL = 5;
const FLIGHT = 600;

/** The hall of the advisors: twelve seats, and whoever is invited to take them. */
export class ConsultantPanel extends Panel {
  static readonly instance = new ConsultantPanel();
  uiClass = view('consultant/ConsultantPanel');

  /**
   * Null while no animation runs; playAutoAni relies on this to avoid starting a second one.
   */
  private autoAni: Magic | null = null;

  show(): void {
    this.open();
  }

  override onFirst(): void {
    this.setFull();
    const { btnStar, btnXueShi, btnAuto, imgJiJiu, imgJiBan } = this.ui;
    btnStar.on(Event.CLICK, this, () => Recruiting.start());
    btnXueShi.on(Event.CLICK, this, this.showXueShiInfo);
    btnAuto.on(Event.CLICK, this, this.showAutoInfo);
    imgJiJiu.on(Event.CLICK, this, this.showJiJiuInfo);
    imgJiBan.on(Event.CLICK, this, this.showJiBanInfo);
    // Both handlers get a count from 0 and add 1 again: a tap on figure4 passes 3 and looks up
    // seat 4.
    for (const seat of seats) {
      this.ui[`figure${seat}`].on(Event.CLICK, this, this.showHeroDetail, [seat - 1]);
      this.ui[`imgLock${seat}`].on(Event.CLICK, this, this.showLockInfo, [seat - 1]);
    }
  }

  override onShow(): void {
    const { sex, epoch } = Hero.roleBase;
    // Epochs 0 and 1 both take the first entry; epoch 4 takes index 3.
    const rank = ConfigManager.epochList[Math.max(epoch, 1) - 1];
    this.ui.figureRole.body = sex === 2 ? rank[15].grilBody : rank[14].manBody;
    // Has to come before the query: with an old decision still pending, autoSelect could return
    // early on the new answer.
    Recruiting.forget();
    this.refresh();
    Msg.CG_BUSINESS_ADVISOR_QUERY();
  }

  refresh(): void {
    // Before the first opening there are no controls to fill; onShow paints them later.
    if (!this.initFlag) return;
    const { ui } = this;
    const { exp, expMax, lv, getRes, canUp, sulv } = Hall.detail;
    ui.txtExp.text = `${exp}/${expMax}`;
    // A maximum of 0 must not be divided by, and surplus must not overfill the bar: 120 of 100
    // gives 1, not 1.2.
    ui.barExp.value = expMax > 0 ? Math.min(exp / expMax, 1) : 0;
    ui.txtLv.text = LangManager.getLangArg('{1}级', [lv]);
    ui.txtCnt1.text = Hall.bondList.length;
    ui.imgJianBanDi.visible = Hall.bondList.length > 0;
    // Full hundreds count: 250 make 2 flags, while 99 make none and hide the badge.
    const flags = Math.floor(getRes / RESCUED);
    ui.txtCnt2.text = flags;
    ui.imgRed.visible = flags > 0;
    ui.imgRedUp.visible = canUp === 1;
    ui.imgRedSelect.visible = MoneyItem.getValue(MoneyItem.JUXIANQI) > 0;
    // A seat opens at exactly its lock level: lock 3 with sulv 3 is open.
    for (const seat of seats) this.showSeat(seat, lockOf(seat) > sulv);
  }

  /**
   * Afterwards exactly one of figure, empty mark and lock is visible. A held seat shows no lock,
   * even if its level is not reached. For an empty seat the method returns early; the old name and
   * stars stay in place, hidden with the plate.
   */
  private showSeat(seat: (typeof seats)[number], isLocked: boolean): void {
    const { ui } = this;
    const advisor = Hall.seatedAt(seat);
    ui[`rare${seat}`].visible = advisor !== undefined;
    ui[`imgEmpty${seat}`].visible = !advisor && !isLocked;
    ui[`imgLock${seat}`].visible = !advisor && isLocked;
    ui[`figure${seat}`].visible = advisor !== undefined;
    ui[`figure${seat}`].body = advisor ? `consultant/${advisor.body}` : '';
    if (!advisor) return;
    const { picture, stars: count } = classOf(advisor);
    ui[`imgPlate${seat}`].skin = `res/image/com/consultant/guw_${picture}.png`;
    ui[`txtName${seat}`].text = advisor.name;
    ui[`txtLevel${seat}`].text = advisor.lv;
    for (const star of stars) ui[`star${seat}_${star}`].visible = star <= count;
  }

  /** The registrar waves his flag for those who are invited. */
  playDraw(cost: number, speed: number): void {
    if (!this.inStage()) return;
    const { figureZhuBu, moneyItem } = this.ui;
    MySoundManager.playUISound('huiqi');
    figureZhuBu.role?.play('victory', false, speed);
    // The return to idle keeps pace with the wave: after 1000 ms at speed 1, about 333 ms at speed
    // 3.
    timer.once(1000 / speed, this, this.rest);
    rise(moneyItem, `-${Utils.formatNumber(cost)}`);
  }

  private rest(): void {
    this.ui.figureZhuBu.play(Action.IDLE);
  }

  /** What a decision has yielded flies to its bar. */
  GC_BUSINESS_ADVISOR_COVER({ icon, cnt }: ItemData): void {
    if (!this.inStage()) return;
    const { btnStar, item } = this.ui;
    // The callback may run several times for one yield; the flag keeps the sound to one.
    let isFirst = true;
    Utils.playGetItemAnimation(btnStar, item, icon, 5, () => {
      if (isFirst) MySoundManager.playUISound('diangu');
      isFirst = false;
    });
    timer.after(FLIGHT, this, this.onYield, [cnt]);
  }

  /**
   * The hall may have closed during the delay, so the stage is checked again. The automatic
   * animation is resumed regardless, as the main screen shares it.
   */
  private onYield(count: number): void {
    if (this.inStage()) rise(this.ui.item, `+${Utils.formatNumber(count)}`);
    // While somebody waits for the player, nothing goes on.
    if (Recruiting.isAutoStatus && !Hall.tempList.some(isWanted)) this.playAutoAni();
  }

  GC_BUSINESS_ADVISOR_DO_LVUP(): void {
    if (!this.inStage()) return;
    MySoundManager.playUISound('heroUp');
    Utils.playMagicOnce(this.ui, this.ui.width / 2, this.ui.height * 0.7, 10160);
  }

  playAutoAni(): void {
    // Comes ahead of the check, because the main screen needs its call even if the hall was never
    // opened.
    features.MainPanel?.playAutoAni();
    if (!this.initFlag) return;
    const { btnAuto } = this.ui;
    this.autoAni ??= Utils.playMagic(btnAuto, btnAuto.width / 2, btnAuto.height / 2, 'consultant/saoguang3', undefined, true);
  }

  stopAutoAni(): void {
    features.MainPanel?.stopAutoAni();
    this.autoAni?.dispose();
    // Otherwise the next playAutoAni would keep the disposed animation instead of making a new
    // one.
    this.autoAni = null;
  }

  isReplace(place: number): boolean {
    return Hall.seatedAt(place) !== undefined;
  }

  // What the controls do.

  showXueShiInfo(): void {
    ConsultantXueShiPanel.instance.show();
  }

  showJiJiuInfo(): void {
    ConsultantJiJiuPanel.instance.show();
  }

  showAutoInfo(): void {
    // Level 5 is enough, and Hero.finalCard opens the rules at any level.
    if (Hall.detail.sulv < AUTO_LEVEL && !Hero.finalCard)
      CenterBroadcast.show(LangManager.getLang('学识等级达到5级或购买终身卡解锁'));
    else ConsultantAutoSelectPanel.instance.show();
  }

  /**
   * News of a bond goes first; the summary opens when there is none.
   */
  showJiBanInfo(): void {
    const [bond] = Hall.bondList;
    if (bond) ConsultantFirstGetPanel.instance.show(bond, true);
    else ConsultantJiBanPanel.instance.show();
  }

  /** Seats count from 0 here. */
  showHeroDetail(index: number): void {
    const advisor = Hall.seatedAt(index + 1);
    if (advisor) ConsultantDetailPanel.instance.show(advisor);
  }

  showLockInfo(index: number): void {
    CenterBroadcast.show(LangManager.getLangArg('学识达到{1}级解锁', [lockOf(index + 1)]));
  }
}

const lockOf = (seat: number): number => ConfigManager.staffPlace[seat - 1][1].lock;

/** A change of an amount rises from its bar. */
function rise(bar: MoneyItem, text: string): void {
  // The label hangs on the stage, not in the panel, hence the bar's centre is converted to stage
  // coordinates. It climbs 100 pixels, fades within half a second and is then destroyed, so that
  // labels do not pile up.
  const label = stage.addChild(Utils.getNewLabel(text));
  const { x, y } = bar.toStage(new Point(bar.width / 2, bar.height / 2));
  label.x = x;
  label.y = y;
  label.anchorX = 0.5;
  label.anchorY = 0.5;
  label.fontSize = 30;
  label.color = '#ffffff';
  label.stroke = 4;
  label.strokeColor = '#24150e';
  Tween.to(label, { y: y - 100, alpha: 0 }, 500, null, () => label.destroy());
}

PanelManager.register([PanelDefine.PANEL_ID_8041], ConsultantPanel.instance);

declare global {
  interface Features {
    ConsultantPanel: ConsultantPanel;
  }
}

// Recruiting reaches the hall by this entry, which spares a circular import, as this module
// already imports Recruiting.
features.ConsultantPanel = ConsultantPanel.instance;
