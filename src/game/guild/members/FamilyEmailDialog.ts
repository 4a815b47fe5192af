/*
 * Takes a letter, has the platform check its text and sends what comes back from the check. The
 * server's flag then decides: success closes the dialog, and closing empties the text, while a
 * refusal leaves both as they are.
 */
import { LangManager, Utils } from '../../../core';
import { Event, view } from '../../../engine';
import { askOnce, Msg } from '../../../net';
import { PlatformManager } from '../../../platform';
import { CenterBroadcast, Panel } from '../../../ui';

const LONGEST = 150;
const SENT = 0;

/** Writes to all members of the guild. */
export class FamilyEmailDialog extends Panel {
  static readonly instance = new FamilyEmailDialog();
  uiClass = view('mail/MailWritePanel');

  /**
   * Only shown in txtID: the request carries the text and no receiver.
   */
  private receiver = '';

  show(emailer: string): void {
    this.receiver = emailer;
    this.open();
  }

  /** What the server has refused stays there to be sent later. */
  GC_UNION_MAIL(flag: number): void {
    // The result is told only while the dialog is open.
    if (this.inStage()) CenterBroadcast.show(LangManager.getLang(flag === SENT ? '邮件发送成功' : '邮件发送失败，请稍后再试'));
    if (flag === SENT) this.close();
  }

  override onFirst(): void {
    this.setDialog();
    const { txtContent, btnSend } = this.ui;
    Utils.initTextInput(txtContent);
    txtContent.prompt = '邮件内容';
    txtContent.on(Event.CHANGE, this, this.count);
    btnSend.on(Event.CLICK, this, this.send);
  }

  override onShow(): void {
    this.ui.txtID.text = this.receiver;
    // Counted by hand, since the text was emptied on hiding: it starts at 0/150.
    this.count();
  }

  override onHide(): void {
    this.ui.txtContent.text = '';
  }

  private count(): void {
    this.ui.txtCnt.text = `${this.ui.txtContent.text.length}/${LONGEST}`;
  }

  private send(): void {
    const { text } = this.ui.txtContent;
    if (!text) CenterBroadcast.show(LangManager.getLang('邮件内容不能为空'));
    else PlatformManager.checkMessage(text, 'union', checked => askOnce('GC_UNION_MAIL', () => Msg.CG_UNION_MAIL(checked)));
  }
}
