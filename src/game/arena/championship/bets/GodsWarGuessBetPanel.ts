/*
 * Lets the player choose a stake for one contestant and sends it as a bet. `show` stores the
 * contestant, odds and coins before opening, because `onShow` reads them from the fields. The
 * stepper then reports each count to `showStake`, which keeps the amount that the confirm button
 * sends. Fresh odds can come in through `setPeiLv` while the dialog is open.
 */
import { LangManager } from '../../../../core';
import { Event, view } from '../../../../engine';
import { askOnce, Msg, RoleBase } from '../../../../net';
import { Panel } from '../../../../ui';

/** Coins of one step, and the most steps. */
const STEP = 10;
/**
 * At 10 coins a step, this caps a stake at 3500.
 */
const MOST = 350;
const arrow = 'res/image/com/jingji/kingWarSaicheng/jiantou_';

/** How much the player stakes on one of two contestants. */
export class GodsWarGuessBetPanel extends Panel {
  static readonly instance = new GodsWarGuessBetPanel();
  uiClass = view('jingji/kingWar/GodsWarGuessBetPanel');

  private srvName = '';
  private roleBase = new RoleBase();
  private jingcaiBi = 0;
  private peiLv = 0;
  private isLeft = true;
  private betCoinCnt = 0;

  /** `peiLv` in hundredths. */
  show(srvName: string, roleBase: RoleBase, jingcaiBi: number, peiLv: number, isLeft: boolean): void {
    this.srvName = srvName;
    this.roleBase = roleBase;
    this.jingcaiBi = jingcaiBi;
    this.peiLv = peiLv / 100;
    this.isLeft = isLeft;
    this.open();
  }

  setPeiLv(value: number, index: number): void {
    this.peiLv = value / 100;
    this.isLeft = index === 0;
    // The odds can arrive after the dialog was closed; then only the fields change.
    if (this.inStage()) this.showOdds();
  }

  override onFirst(): void {
    this.setDialog();
    const { ui } = this;
    ui.stepper.unit = STEP;
    ui.stepper.change = count => this.showStake(count);
    // Reads the fields at the click, so one handler serves whichever contestant was shown last.
    ui.btnSure.on(Event.CLICK, this, () => {
      // Until the answer comes, the buttons that lead here know of no bet.
      askOnce('GC_KINGWAR_GOD_JINGCAI_DO', () => Msg.CG_KINGWAR_GOD_JINGCAI_DO(this.roleBase.uuid, this.betCoinCnt));
      this.close();
    });
  }

  override onShow(): void {
    const { ui, roleBase, jingcaiBi } = this;
    ui.head.setRoleBase(roleBase);
    ui.head.setTopLeftLv1(roleBase.lv);
    ui.txtServer.text = this.srvName;
    ui.txtName.text = roleBase.name;
    this.showOdds();
    // Whole steps only: 57 coins allow 5 steps, a stake of 50.
    const steps = Math.min(Math.floor(jingcaiBi / STEP), MOST);
    ui.stepper.setMaxCount(steps);
    if (steps > 0) ui.stepper.openUpdateUI();
  }

  override onHide(): void {
    this.ui.stepper.closeUpdateUI();
  }

  private showOdds(): void {
    const { txtOdds, imgArrow } = this.ui;
    txtOdds.text = LangManager.getLangArg('赔率：{1}', [this.peiLv]);
    txtOdds.color = this.isLeft ? '#2c5a88' : '#a82a20';
    imgArrow.skin = `${arrow}${this.isLeft ? 'shangshen' : 'xiajiang'}.png`;
  }

  private showStake(count: number): void {
    const { ui } = this;
    this.betCoinCnt = count * STEP;
    ui.stepper.txtCnt.text = this.betCoinCnt;
    // The scene labels this as the return at odds of 2, so it ignores the real odds: a stake of
    // 120 shows 240.
    ui.txtCnt.text = 2 * this.betCoinCnt;
    // Who has too few coins for one step cannot bet.
    ui.btnSure.disabled = count * STEP > this.jingcaiBi || count === 0;
  }
}
