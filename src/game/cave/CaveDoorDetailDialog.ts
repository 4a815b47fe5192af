/*
 * Shows the details of one cave and lets the player enter it, continue or end the adventure. The
 * server's answer is kept in fields first, then onShow draws from them and the buttons send the
 * stored copyID. Which buttons appear depends on playCopy in CaveDoorPanel, so they are refreshed
 * on every showing and again whenever a new list of caves arrives.
 */
import { LangManager } from '../../core';
import { Event, view } from '../../engine';
import { askOnce, type CaveBoxNet, Msg } from '../../net';
import { Alert, Panel } from '../../ui';
import { CaveDoorPanel } from './CaveDoorPanel';
import { showBox } from './showBox';

/** Width of a full bar. */
const BAR = 160;

/** One cave: its story, and what has been found in it. */
export class CaveDoorDetailDialog extends Panel {
  static readonly instance = new CaveDoorDetailDialog();
  uiClass = view('cave/CaveDoorDetailDialog');
  override res = ['cave'];

  private copyID = 0;
  private cavename = '';
  private desc = '';
  private list: readonly CaveBoxNet[] = [];

  GC_CAVE_COPY_DETAIL(
    copyID: number,
    name: string,
    _bg: number,
    _copyRate: number,
    desc: string,
    list: readonly CaveBoxNet[],
  ): void {
    this.copyID = copyID;
    this.cavename = name;
    this.desc = desc;
    this.list = list;
    this.showAnswer();
  }

  override onFirst(): void {
    this.setDialog();
    const { btnEnter, btnContinud, btnEnd, reward1, reward2 } = this.ui;
    for (const button of [btnEnter, btnContinud]) button.on(Event.CLICK, this, this.enter);
    btnEnd.on(Event.CLICK, this, this.askToEnd);
    // Boxes are numbered from 1 in the request, while their data sit at list[0] and list[1].
    reward1.on(Event.CLICK, this, () => Msg.CG_CAVE_COPY_BOX_SHOW(this.copyID, 1));
    reward2.on(Event.CLICK, this, () => Msg.CG_CAVE_COPY_BOX_SHOW(this.copyID, 2));
  }

  override onShow(): void {
    const { txtTitle, txtDes, panelDesc, txtReward1, imgBar1, txtReward2, imgBar2 } = this.ui;
    txtTitle.text = this.cavename;
    txtDes.text = this.desc;
    panelDesc.scrollTo(0, 0);
    showBox(txtReward1, imgBar1, BAR, this.list[0]);
    showBox(txtReward2, imgBar2, BAR, this.list[1]);
    this.refreshButtons();
  }

  /** An adventure may have ended while the dialog is open. */
  refreshButtons(): void {
    // New lists also arrive while this dialog is closed, and then there is nothing to update.
    if (!this.inStage()) return;
    // Any adventure counts, not just one in the cave shown: with playCopy 3, btnEnter is hidden
    // for cave 5 too.
    const isUnderWay = CaveDoorPanel.instance.playCopy > 0;
    this.ui.btnEnter.visible = !isUnderWay;
    this.ui.boxCon.visible = isUnderWay;
    // The tutorial points at the one that leads in.
    Object.assign(this.ui, { 0: isUnderWay ? this.ui.btnContinud : this.ui.btnEnter });
  }

  private enter(): void {
    // Two messages can answer: the entry itself, or a tip on which CaveHandler asks whether to
    // reset.
    askOnce(['GC_CAVE_ENTER', 'GC_CAVE_COPY_RESET_TIP'], () => Msg.CG_CAVE_COPY_ENTER(this.copyID));
  }

  private askToEnd(): void {
    const question = LangManager.getLang('结束冒险后关卡内敌人和进度都将会重置，奖励不会重置，是否结束冒险？');
    Alert.show(question, answer => {
      if (answer !== Alert.CONFIRM) return;
      Msg.CG_CAVE_COPY_RESET();
      this.close();
    });
  }
}

CaveDoorDetailDialog.instance.answersTo('CG_CAVE_COPY_DETAIL');
