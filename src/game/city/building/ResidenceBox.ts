/*
 * Shows how many people live in a residence and how fast more arrive, and sends the orders that
 * bring them. show() takes over the server's numbers. From then on tick() carries them forward
 * each second, writing pop, popNum and popFlow into the very record that info() returns, and
 * counting down leftPeopleMoveTimeValue. update() redraws only what depends on stocks, cards and
 * the size of the city. Where a tap needs papers and there are none, findItems() opens the panel
 * for getting them instead of asking the server.
 */
import { Hero, LangManager, RoleAttr, Utils } from '../../../core';
import { Event, type Sprite, timer } from '../../../engine';
import { askOnce, type BuildingInfo, DOUBLE_TAP, type HouseInfo, ItemData, Msg } from '../../../net';
import { CommonGetPanel, MoneyItem, PanelDefine, PanelManager } from '../../../ui';
import { shareOf } from '../../main/shareOf';
import { BuildMapPanel } from '../map/BuildMapPanel';
import { ResidenceOp } from '../operations';
import { ProductManager } from '../ProductManager';
import { BuildPeopleMovePanel } from '../people/BuildPeopleMovePanel';
import { BuildPeopleQuickMovePanel } from '../people/BuildPeopleQuickMovePanel';
import { BuildPeopleUpPanel } from '../people/BuildPeopleUpPanel';
import type { Details } from './details';

/** During a push people come so much faster. */
const PUSH = 10;
/** The city recruits by itself when it is so large. */
const PEOPLE_NEEDED = 60;
const PEOPLE_BAR = 470;
const CROWD = 'build/qianxi';

/** Where people live: how many there is room for, how fast they come, and what brings more of them. */
export class ResidenceBox {
  /** Seconds of the push; below 0 its end has been shown. */
  private leftPeopleMoveTimeValue = 0;

  constructor(
    private readonly ui: Details,
    private readonly info: () => BuildingInfo,
  ) {
    const tap = (button: Sprite, call: () => void) => button.on(Event.CLICK, this, call);
    tap(ui.btnUseItem, this.useAddPeopleItem);
    // Both buttons send the same operation, without the wanted state; show() decides by auto which
    // of the two can be tapped.
    for (const button of [ui.btnSwitchOn, ui.btnSwitchOff])
      tap(button, () => this.ask(ResidenceOp.SWITCH_RECRUITING, DOUBLE_TAP));
    tap(ui.btnSwitchAutoOn, () => this.ask(ResidenceOp.SWITCH_PAPERS, DOUBLE_TAP));
    // Without papers it looks off even while it is on.
    tap(ui.btnSwitchAutoOff, () => (this.papers > 0 ? this.ask(ResidenceOp.SWITCH_PAPERS, DOUBLE_TAP) : this.findItems()));
    tap(ui.btnPeopleInfo, () => BuildPeopleUpPanel.instance.show(info()));
    tap(ui.btnAuto, () => PanelManager.open(PanelDefine.PANEL_ID_3073));
    tap(ui.btnQuickMove, () => BuildPeopleQuickMovePanel.instance.show(info()));
    tap(ui.btnAddMoveSpeed, () => BuildPeopleMovePanel.instance.show(info()));
    tap(ui.btnAddAutoUseItem, this.findItems);
    tap(ui.btnAddOnePeople, () => this.ask(ResidenceOp.ADD_PEOPLE));
    // On both sides of the time that is left.
    for (const x of [8, 172]) Utils.playMagic(ui.boxQuickTag, x, 66, CROWD, undefined, true, 0.17);
  }

  /**
   * The first entry is the record itself and no copy, so what movePeople() subtracts from it is
   * still gone at the next tick.
   */
  private get house(): HouseInfo {
    return this.info().houseInfo[0];
  }

  /** The second of two taps would turn a switch back, or use a second paper. */
  private ask(op: number, rest = 0): void {
    askOnce('GC_BUSINESS_INFO', () => Msg.CG_BUSINESS_OP(this.info().id, op, ''), rest);
  }

  show(): void {
    const { ui, house } = this;
    const { popPushTs } = this.info();
    const { popNum, needSpeedItem, needAutoItem, auto, isDot, isPushDot } = house;
    this.showResidents();
    this.showHomeless();
    ui.txtItemCnt.text = Utils.formatNumber(popNum);
    for (const icon of [ui.imgItemIcon, ui.imgAutoItemIcon]) Utils.setItemIcon(icon, needSpeedItem.icon);
    Utils.setItemIcon(ui.imgProductIcon, needAutoItem.icon);
    ui.btnSwitchOn.visible = auto !== 0;
    ui.btnSwitchOff.visible = auto === 0;
    ui.redPeoplePoint.visible = isDot > 0;
    ui.redMovePoint.visible = isPushDot > 0;
    // Has to be set before showPush(), which reads it for both the clock and the speed.
    this.leftPeopleMoveTimeValue = popPushTs;
    this.showPush();
    const recruits = BuildMapPanel.instance.techAutoZm > 0;
    ui.btnAddOnePeople.visible = !recruits;
    ui.txtAddCnt.visible = ui.boxAuto.visible = recruits;
    this.update();
  }

  /** The stocks or cards have changed. */
  update(): void {
    const { ui, house } = this;
    // Both conditions must be met: with 59 people the box is locked, and with 60 it opens only if
    // techAutoZm isn't 0. Once it is open, the month card decides between boxAutoUseInfo and
    // boxNarmal, so those two never show together.
    const isLocked = Hero.getAttr(RoleAttr.POP) < PEOPLE_NEEDED || BuildMapPanel.instance.techAutoZm === 0;
    ui.boxLock.visible = isLocked;
    ui.boxMove.visible = !isLocked;
    ui.boxAutoUseInfo.visible = !isLocked && Hero.monthCard;
    ui.boxNarmal.visible = !isLocked && !Hero.monthCard;
    const { needSpeedItem, needAutoItem } = house;
    ui.txtItemLeftCnt.text = `${Utils.formatNumber(this.papers)}/${needSpeedItem.cnt}`;
    const held = ProductManager.getValueByIcon(needAutoItem.id) ?? 0;
    ui.txtProductCnt.text = `${Utils.formatNumber(held)}/${Utils.formatNumber(needAutoItem.cnt)}`;
    this.showAutoUse();
  }

  /**
   * Read afresh on each use, so that tick() notices papers gained or spent since the last show().
   * A missing value counts as 0.
   */
  private get papers(): number {
    return MoneyItem.getValueByItemId(this.house.needSpeedItem.id) || 0;
  }

  /** Without papers the switch looks off, and works on when there are more. */
  private showAutoUse(): void {
    const { ui, papers } = this;
    const isOn = this.house.autoHuKou !== 0 && papers > 0;
    ui.btnSwitchAutoOn.visible = isOn;
    ui.btnSwitchAutoOff.visible = !isOn;
    ui.txtAutoItemLeftCnt.text = Utils.formatNumber(papers);
  }

  private showResidents(): void {
    const { pop, popMax } = this.info();
    this.ui.txtResidents.text = LangManager.getLangArg('居民:{1}/{2}', [pop, popMax].map(Utils.formatNumber));
    this.ui.imgResidents.width = PEOPLE_BAR * shareOf(pop, popMax);
  }

  private showHomeless(): void {
    const { txtLoseCnt } = this.ui;
    const { popFlow } = this.house;
    txtLoseCnt.visible = popFlow > 0;
    txtLoseCnt.text = LangManager.getLangArg('({1}人无家可归）', [Utils.formatNumber(popFlow)]);
  }

  private get isPushed(): boolean {
    // Above 0 the push runs. At 0 it is over, but tick() still makes one more pass to show that;
    // then the value rests at -1.
    return this.leftPeopleMoveTimeValue > 0;
  }

  private showPush(): void {
    const { ui, isPushed } = this;
    const { speed } = this.info();
    ui.txtQuickMoveTime.visible = ui.boxQuickTag.visible = isPushed;
    ui.txtQuickMoveName.visible = !isPushed;
    ui.txtQuickMoveTime.text = Utils.toClockMS(this.leftPeopleMoveTimeValue);
    // A speed of 3 reads as 30 while the push lasts.
    ui.txtMoveCnt.text = LangManager.getLangArg('{1}人每秒', [isPushed ? speed * PUSH : speed]);
    ui.txtAddCnt.text = LangManager.getLang(isPushed ? '10人/秒' : '1人/秒');
  }

  /** Each second: the numbers go on until the server tells new ones. */
  tick(): void {
    // Comes before the countdown, so the last second of a push still counts at the higher speed.
    // With 1 left, this tick moves people tenfold and sets 0; the next moves them at plain speed,
    // hides the clock and sets -1.
    this.movePeople();
    this.showAutoUse();
    if (this.leftPeopleMoveTimeValue < 0) return;
    this.showPush();
    // After a phone's sleep more than one.
    const seconds = Math.round(timer.elapsed / 1000);
    // Math.max stops at 0 and not below, or the pass that shows the end would be skipped: 5
    // seconds left and 8 gone by give 0, not -3.
    this.leftPeopleMoveTimeValue = this.isPushed ? Math.max(this.leftPeopleMoveTimeValue - seconds, 0) : -1;
  }

  private movePeople(): void {
    const { ui, house } = this;
    // The subtraction below can take popNum under 0, so the text is set to 0 here and nobody moves
    // any more.
    if (house.popNum <= 0) {
      ui.txtItemCnt.text = 0;
      return;
    }
    ui.txtItemCnt.text = house.popNum;
    const info = this.info();
    // With a speed of 2 during a push, 20 come. If popNum is 50 and there is room for 5, pop grows
    // by 5 while popNum falls to 30. The outer Math.max keeps pop from shrinking when it is
    // already above popMax.
    const come = info.speed * (this.isPushed ? PUSH : 1);
    // Whoever arrives moves in.
    info.pop += Math.max(Math.min(come, house.popNum, info.popMax - info.pop), 0);
    this.showResidents();
    house.popNum -= come;
    if (house.popFlow <= 0) return;
    house.popFlow += come + Number(house.auto !== 0);
    this.showHomeless();
  }

  private useAddPeopleItem(): void {
    if (this.papers > 0) this.ask(ResidenceOp.USE_PAPER);
    else this.findItems();
  }

  private findItems(): void {
    // Asks for one more than is held, so 4 papers make it 5. The count goes into a new ItemData,
    // because needSpeedItem still has to hold the house's own number.
    CommonGetPanel.instance.show(Object.assign(new ItemData(), this.house.needSpeedItem, { cnt: this.papers + 1 }));
  }
}
