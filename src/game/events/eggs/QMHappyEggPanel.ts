/*
 * Runs the page of the egg event. Each GC_ABS_ACT_EGG_QUERY goes to page.tell, and render hands
 * its parts to the eggs, the progress bar, the records and the box dialog. A click swings the
 * hammer first and sends its message STRIKE later; an egg breaks only when the server's next state
 * says so. Hints run on a timer of their own, stop at a blow, and may start again once the page is
 * shown anew or the eggs are replaced.
 */
import { LangManager, Utils } from '../../../core';
import { Event, timer, view } from '../../../engine';
import { type AbsEggBox, askOnce, type EggNet, Msg, type ServerFields } from '../../../net';
import { Alert, BagData, CenterBroadcast, ClaimState, CommonHelpPanel, countdown } from '../../../ui';
import { showLines } from '../../summon/wheel/lines';
import { EventPage, enterPage } from '../EventPage';
import { toFair } from '../homes';
import { ownPages } from '../numbers';
import { isOwnRecord, recordText } from '../records';
import { QMHappyEggBoxDialog, QMHappyEggRewardDialog } from './dialogs';
import './QMHappyEggItem';
import type { QMHappyEggItem } from './QMHappyEggItem';

type Told = ServerFields['GC_ABS_ACT_EGG_QUERY'];

/** The kind of event in which there are jars in place of eggs. */
const guanziID = 21000;
/**
 * The scene has the nodes egg1 to egg8 to match.
 */
const EGGS = 8;
/**
 * Full width of imgBer, as in the scene.
 */
const BAR = 104;
const HINT = 2000;
const HINTS = 3;
/**
 * Shorter than the egg's BREAKING, so the egg still counts as struck when the message leaves.
 */
const STRIKE = 500;

/** Eight eggs to be broken with a hammer, each with a prize in it. */
export class QMHappyEggPanel extends EventPage<Told> {
  static readonly instance = new QMHappyEggPanel();
  uiClass = view('quanmin/QMHappyEggPanel');

  /** Hints may begin at the next drawing: not after each egg. */
  private isShow = true;
  private animCount = 0;
  /** Asks before all are broken, until the player has ticked that it should not. */
  private alert = true;
  private isAll = true;

  override onFirst(): void {
    const { ui } = this;
    for (const egg of this.eggs) egg.onSmash(this, this.smash);
    ui.btnAll.on(Event.CLICK, this, this.askAll);
    ui.btnRefresh.on(Event.CLICK, this, this.refreshEggs);
    ui.btnGailv.on(Event.CLICK, this, () => this.net && CommonHelpPanel.instance.show(this.net.tips));
    ui.btnPreview.on(Event.CLICK, this, () => QMHappyEggRewardDialog.instance.show(this.eventID));
    ui.btnBox.on(Event.CLICK, this, () => QMHappyEggBoxDialog.instance.open());
    // Both tabs lie in the same place: the visible one names the current list, and a tap on it
    // turns to the other.
    ui.btnTab1.on(Event.CLICK, this, this.chooseRecords, [false]);
    ui.btnTab2.on(Event.CLICK, this, this.chooseRecords, [true]);
  }

  override onShow(): void {
    this.stopHints();
    this.isShow = true;
    this.isAll = true;
    super.onShow();
  }

  override onHide(): void {
    // Otherwise the loop would go on after the page has closed.
    this.stopHints();
    this.isShow = true;
  }

  private get net(): EggNet | undefined {
    return this.told?.eggNet;
  }

  private get eventID(): number {
    return this.net?.id ?? this.actID;
  }

  private get isJar(): boolean {
    return this.told?.ad === guanziID;
  }

  private get eggs(): QMHappyEggItem[] {
    return Array.from({ length: EGGS }, (_, i) => this.ui.find(`egg${i + 1}`) as QMHappyEggItem);
  }

  private get whole(): QMHappyEggItem[] {
    return this.eggs.filter(({ isWhole }) => isWhole);
  }

  protected override claims({ eggNet }: Told) {
    return eggNet.boxInfo.map(({ id, flag, item }) => ({ id, state: flag, items: item }));
  }

  protected override render({ eggNet }: Told): void {
    const { ui, isJar } = this;
    // Sorted on a copy, so the list inside the message keeps its order.
    const boxes = [...eggNet.boxInfo].sort((a, b) => a.id - b.id);
    // Without eggs or boxes the last drawing stays as it is.
    if (eggNet.eggInfo.length === 0 || boxes.length === 0) return;
    this.eggs.forEach((egg, i) => {
      egg.setData(eggNet.eggInfo[i], isJar);
    });
    // After setData, since whole reads the flags just set.
    if (this.isShow && this.whole.length > 0) this.startHints();
    const { smashCost, smashCnt } = eggNet;
    Utils.setItemIcon(ui.imgHammer, smashCost.icon);
    Utils.setItemIcon(ui.imgCost, smashCost.icon);
    this.showHeld();
    ui.txtCnt2.text = LangManager.getLang(isJar ? '砸罐次数：' : '砸蛋次数：') + smashCnt;
    ui.txtPri2.text = smashCost.cnt * this.whole.length;
    ui.btnAll.disabled = this.whole.length === 0;
    this.showProgress(smashCnt, boxes);
    this.showRecords();
    this.showRegain(eggNet);
    QMHappyEggBoxDialog.instance.actID = this.eventID;
    QMHappyEggBoxDialog.instance.show(smashCnt, boxes);
  }

  override showHeld(): void {
    if (this.net) this.ui.txtCnt1.text = BagData.getCountByID(this.net.smashCost.id);
  }

  private showProgress(smashCnt: number, boxes: readonly AbsEggBox[]): void {
    const { txtCnt, imgBer, boxRed } = this.ui;
    const target = targetOf(boxes);
    txtCnt.text = `${smashCnt}/${target}`;
    // With 6 broken and a target of 8 the bar is 78 wide. A target of 0 gives the full width,
    // without a division by it.
    imgBer.width = smashCnt < target ? (smashCnt / target) * BAR : BAR;
    boxRed.visible = boxes.some(({ flag }) => flag === ClaimState.READY);
  }

  private showRegain({ freeCntMax, leftTime }: EggNet): void {
    // 0 is passed when there is nothing to wait for; at the end of a countdown the state is asked
    // for anew.
    const until = freeCntMax === 0 || leftTime <= 0 ? 0 : this.deadline(leftTime);
    countdown(this.ui.txtTime, until, { format: regainText, end: () => Msg.CG_ABS_ACT_DETAIL_QUERY(this.eventID) });
  }

  // Records.

  private chooseRecords(isAll: boolean): void {
    this.isAll = isAll;
    this.showRecords();
  }

  private showRecords(): void {
    const { ui, isAll } = this;
    const all = this.net?.record ?? [];
    ui.btnTab1.visible = isAll;
    ui.btnTab2.visible = !isAll;
    showLines(
      ui.list,
      (isAll ? all : all.filter(isOwnRecord)).map(each => recordText(each, { player: '#8a655f', times: 'x', onPaper: true })),
    );
  }

  // A hammer swings now and then over an egg, as a hint.

  private startHints(): void {
    // Turned off here, or each drawing after a broken egg would start the hints again.
    this.isShow = false;
    this.animCount = 0;
    timer.loop(HINT, this, this.hint);
  }

  private stopHints(): void {
    timer.clear(this, this.hint);
  }

  private hint(): void {
    const { whole } = this;
    if (whole.length === 0) return;
    whole[Utils.random(0, whole.length - 1)].playHammer(true);
    if (++this.animCount >= HINTS) this.stopHints();
  }

  // What the player does.

  private smash(egg: QMHappyEggItem): void {
    // A second click during the blow is dropped, so that it does not send the same egg twice.
    if (!this.net || !egg.data || egg.isStruck) return;
    if (BagData.getCountByID(this.net.smashCost.id) <= 0) {
      CenterBroadcast.show(LangManager.getLang('幸运锤不足！'));
      return;
    }
    this.stopHints();
    egg.playHammer();
    // The id is read now, as setData may put another egg here before the message goes. The 0 means
    // not all.
    timer.after(STRIKE, this, this.send, [egg.data.id, 0]);
  }

  private askAll(): void {
    if (!this.alert) {
      this.smashAll();
      return;
    }
    const question = this.isJar ? '你确定砸开所有罐子吗？' : '你确定砸开所有金蛋吗？';
    const answered = (answer: number, checked: boolean) => {
      // The tick counts even when he declines, and lasts as long as the page instance.
      this.alert = !checked;
      if (answer === Alert.CONFIRM) this.smashAll();
    };
    Alert.show(question, answered, Alert.TWO, true);
  }

  private smashAll(): void {
    // Leaves out eggs under a blow of their own; if no others are whole, nothing is sent.
    const eggs = this.whole.filter(({ isStruck }) => !isStruck);
    if (eggs.length === 0) return;
    this.stopHints();
    for (const egg of eggs) egg.playHammer();
    timer.after(STRIKE, this, this.send, [0, 1]);
  }

  private send(egg: number, all: number): void {
    Msg.CG_ABS_ACT_SMASH_EGG(this.eventID, egg, all);
  }

  private refreshEggs(): void {
    // The blow that is under way would meet the new eggs: all of them, where he meant the last two.
    if (this.whole.some(({ isStruck }) => isStruck)) return;
    askOnce('GC_ABS_ACT_EGG_QUERY', () => {
      // Lets the drawing of the new eggs start the hints.
      this.isShow = true;
      Msg.CG_ABS_ACT_REFRESH_EGG(this.eventID);
    });
  }
}

/** How many eggs the box takes that comes next: one that can be opened, or else one that is still closed. */
export function targetOf(boxes: readonly AbsEggBox[]): number {
  const ready = boxes.find(({ flag }) => flag === ClaimState.READY);
  if (ready) return ready.maxCnt;
  // Counts on boxes in id order. For 3, 5 and 8: with the first taken and the others OPEN the
  // target is 5, and with all taken it stays 8.
  const last = boxes.at(-1);
  if (last?.flag === ClaimState.TAKEN) return last.maxCnt;
  return boxes.find(({ flag }) => flag === ClaimState.OPEN)?.maxCnt ?? 0;
}

function regainText(seconds: number): string {
  // 3900 seconds read as 1 hour 5 minutes, 300 as 5 minutes alone, and less than a minute as
  // nothing.
  const hours = Math.floor((seconds % 86400) / 3600);
  const minutes = Math.floor((seconds % 3600) / 60);
  if (hours > 0) return LangManager.getLangArg('{1}时{2}分后+1次', [hours, minutes]);
  return minutes > 0 ? LangManager.getLangArg('{1}分后+1次', [minutes]) : '';
}

const page = QMHappyEggPanel.instance;
enterPage(
  page,
  [ownPages.eggs],
  {
    GC_ABS_ACT_EGG_QUERY: told => page.tell(told),
    // The reward list goes to its dialog alone, past the page.
    GC_ABS_ACT_SUPER_FUND_REWARD_QUERY: ({ reward }) =>
      QMHappyEggRewardDialog.instance.GC_ABS_ACT_SUPER_FUND_REWARD_QUERY(reward),
  },
  toFair,
);
