import { features, LangManager } from '../../core';
import { Event, Rect, view } from '../../engine';
import { Panel } from '../Panel';
import { PanelLogic } from '../PanelLogic';

/** The box to tick, with its distance to the words. */
const TICK = 58;

type Answer = (result: number, checked: boolean) => void;

/** Asks the player a question, or tells something that is to be confirmed. */
export class Alert extends Panel {
  uiClass = view('alert/Alert');

  // Layouts, by the number of buttons.
  static readonly ONE = 1;
  static readonly TWO = 2;
  // Answers. The last one is a tap beside the dialog, or whatever else has closed it: what costs something when the player
  // declines has to ask for `CANCEL`.
  static readonly CONFIRM = 1;
  static readonly CANCEL = 2;
  static readonly BLACK = 3;
  static readonly instance = new Alert();

  private content = '';
  private callback: Answer | null = null;
  private type = Alert.TWO;
  private check = false;
  private txtDesc = '';
  private cancelText = '';
  private confirmText = '';
  private linkBack: ((link: string) => void) | null = null;
  private answered = true;

  /**
   * The content is rich text, in which `Utils.font` and `escapeMarkup` guard what players have typed. `check` adds a box to
   * tick, with `txtDesc` beside it. The callback gets the answer, and whether the box is ticked.
   */
  static show(
    content: string,
    callback: Answer | null = null,
    type = Alert.TWO,
    check = false,
    txtDesc = '本次登录不再提示',
    cancelText = '',
    confirmText = '',
  ): void {
    const { instance } = Alert;
    const unanswered = instance.answered ? null : instance.callback;
    instance.content = content;
    instance.callback = callback;
    instance.type = type;
    instance.check = check;
    instance.txtDesc = txtDesc;
    instance.answered = false;
    instance.cancelText = cancelText || '取消';
    instance.confirmText = confirmText || '确认';
    instance.openAnew();
    unanswered?.(Alert.BLACK, instance.checked);
  }

  /** For the links in the content; stays until another takes its place. */
  static setLinkClick(linkBack: (link: string) => void): void {
    Alert.instance.linkBack = linkBack;
  }

  override onFirst(): void {
    this.setDialog();
    this.ui.btnLogin.centerX = 0;
    const { btnConfirm, btnConfirmOne, btnCancel, txtContent } = this.ui;
    for (const button of [btnConfirm, btnConfirmOne]) button.on(Event.CLICK, this, this.answer, [Alert.CONFIRM]);
    btnCancel.on(Event.CLICK, this, this.answer, [Alert.CANCEL]);
    txtContent.on(Event.LINK, this, (link: string) => this.linkBack?.(link));
  }

  override onShow(): void {
    const { txtContent, btnLogin, btnConfirmOne, boxTwo, txtCancel, txtConfirm } = this.ui;
    txtContent.innerHTML = LangManager.getLang(this.content);
    txtContent.height = Math.max(txtContent.contentHeight, 110);
    txtCancel.text = this.cancelText;
    txtConfirm.text = this.confirmText;
    btnLogin.visible = this.check;
    // What the player has ticked was said of another question.
    btnLogin.selected = false;
    btnLogin.label = this.txtDesc;
    btnLogin.width = TICK + (btnLogin.text?.textWidth ?? 0);
    btnLogin.hitArea = new Rect(0, -10, btnLogin.width, 64);
    btnConfirmOne.visible = this.type === Alert.ONE;
    boxTwo.visible = !btnConfirmOne.visible;
  }

  override close(): void {
    super.close();
    this.report(Alert.BLACK);
  }

  override onHide(manualClose: boolean): void {
    if (manualClose) return;
    // Put away with other screens, it must not come back with them: its question is answered.
    PanelLogic.remove(this);
    this.report(Alert.BLACK);
  }

  private answer(result: number): void {
    if (this.isEcho) return;
    super.close();
    this.report(result);
  }

  /** Each question has one answer. The next question may come from here. */
  private report(result: number): void {
    if (this.answered) return;
    this.answered = true;
    this.callback?.(result, this.checked);
  }

  private get checked(): boolean {
    return this.initFlag && this.ui.btnLogin.selected;
  }
}

declare global {
  interface Features {
    Alert: typeof Alert;
  }
}

features.Alert = Alert;
