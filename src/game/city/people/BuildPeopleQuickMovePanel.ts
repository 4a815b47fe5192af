/*
 * Offers the push that speeds up arrivals, with its price, the number left and the time still
 * running. show only asks the server; the answer fills the fields and showAnswer brings up the
 * dialog. A push goes the same way, so each answer redraws everything from fresh figures.
 */
import { LangManager, type Magic, Utils } from '../../../core';
import { Event, view } from '../../../engine';
import { askOnce, type BuildingInfo, DOUBLE_TAP, handle, Msg } from '../../../net';
import { CenterBroadcast, countdown, MoneyItem, Panel, showCost } from '../../../ui';
import { ResidenceOp } from '../operations';

const SECOND = 1000;

const purpose =
  "为鼓励人口发展，特此为前来定居者提供百亿补贴。每次推行后，可使接下来<span style='color:#1f6340'>5分钟</span>的迁徙与招募效率提升<span style='color:#1f6340'>10倍</span>。且无需消耗额外食物！";

/** A subsidy that has people come ten times as fast for some minutes. */
export class BuildPeopleQuickMovePanel extends Panel {
  static readonly instance = new BuildPeopleQuickMovePanel();
  uiClass = view('build/BuildPeopleQuickMovePanel');

  private buildInfo!: BuildingInfo;
  private cnt = 0;
  private max = 0;
  private zuanshi = 0;
  /**
   * A moment on the client's own clock, in milliseconds; the server sends the seconds left, so the
   * two clocks needn't agree.
   */
  private until = 0;
  private crowd: Magic | null = null;

  /** Opens on the server's answer. */
  show(buildInfo: BuildingInfo): void {
    this.buildInfo = buildInfo;
    this.send(ResidenceOp.ASK_PUSH);
  }

  private send(op: number): void {
    this.request(() => Msg.CG_BUSINESS_OP(this.buildInfo.id, op, ''));
  }

  GC_BUSINESS_POP_PUSH_QUERY(cnt: number, max: number, zuanshi: number, leftTime: number): void {
    this.cnt = cnt;
    this.max = max;
    this.zuanshi = zuanshi;
    this.until = Date.now() + leftTime * SECOND;
    this.showAnswer();
  }

  override onFirst(): void {
    this.setDialog();
    this.ui.btnMove.on(Event.CLICK, this, this.beginMove);
    this.ui.txtDesc.innerHTML = LangManager.getLang(purpose);
  }

  /** The free push of the day is not one of the paid ones. */
  private get isUsedUp(): boolean {
    // With a max of 5, a count of 5 means one free push and four paid ones, so one more is open; 6
    // means that all are gone.
    return this.cnt > this.max;
  }

  override onShow(): void {
    const { ui, cnt, max, zuanshi, until } = this;
    const isRunning = until > Date.now();
    ui.imgFree.visible = cnt === 0;
    ui.boxPrice.visible = zuanshi > 0;
    showCost(ui.txtPrice, { id: MoneyItem.ZUANSHI, cnt: zuanshi });
    // Grey, it still says why.
    ui.btnMove.gray = this.isUsedUp;
    const action = LangManager.getLang(isRunning ? '继续推行' : '推行');
    // The free push is left out of the count: with a max of 5, counts of 0 and 1 both show 5/5, 2
    // shows 4/5 and 6 shows 0/5.
    ui.btnMove.label = LangManager.getLangArg('{1}({2}/{3})', [action, max - Math.max(cnt - 1, 0), max]);
    // Each answer may draw the dialog again during a push, so the old crowd goes before a new one
    // is played; otherwise they would pile up.
    this.endCrowd();
    if (isRunning) this.crowd = Utils.playMagic(ui.boxEffect, 288, 220, 'build/guliqianxi', 'animation', true, 0.55);
    countdown(ui.txtTime, until, { format: Utils.toClockMS, words: '剩余:{1}', box: ui.imgTime, end: () => this.endCrowd() });
  }

  override onHide(): void {
    this.endCrowd();
  }

  /** The next push is free. */
  protected override onNewDay(): void {
    this.send(ResidenceOp.ASK_PUSH);
  }

  private endCrowd(): void {
    // May be called at any time and more than once, since the field is emptied after the first.
    this.crowd?.dispose();
    this.crowd = null;
  }

  beginMove(): void {
    if (this.isUsedUp) CenterBroadcast.show(LangManager.getLang('今日次数已用尽'));
    // A second tap would pay for another push, even after the free one.
    else askOnce('GC_BUSINESS_POP_PUSH_QUERY', () => this.send(ResidenceOp.PUSH), DOUBLE_TAP);
  }
}

const dialog = BuildPeopleQuickMovePanel.instance;
handle('BusinessHandler', { GC_BUSINESS_POP_PUSH_QUERY: dialog.GC_BUSINESS_POP_PUSH_QUERY.bind(dialog) });
