/*
 * Lets the player write a mail to one addressee, who is set before the window shows. On sending,
 * the text is tested for length, then handed to the platform's check, and what that check returns
 * goes to the server. The server's confirmation closes the window.
 */
import { LangManager, Utils } from '../../core';
import { Event, view } from '../../engine';
import { askOnce, Msg, type RoleBase } from '../../net';
import { PlatformManager } from '../../platform';
import { CenterBroadcast, Panel } from '../../ui';
import { features } from '../features';

/**
 * Counted as string length, in which many emoji take two.
 */
const LONGEST = 150;

/** Whoever a mail can go to. */
type Addressee = Pick<RoleBase, 'identity' | 'svrIndex'> & Partial<Pick<RoleBase, 'name'>>;

/** The player writes to another one. */
export class MailWritePanel extends Panel {
  static readonly instance = new MailWritePanel();
  uiClass = view('mail/MailWritePanel');

  toData: Addressee | null = null;

  show(to: Addressee | null = null): void {
    this.toData = to;
    this.openAnew();
  }

  GC_MAIL_SEND(): void {
    CenterBroadcast.show(LangManager.getLang('邮件发送成功'));
    this.close();
  }

  override onFirst(): void {
    this.setDialog();
    const { txtContent, btnSend } = this.ui;
    Utils.initTextInput(txtContent);
    txtContent.on(Event.CHANGE, this, this.count);
    btnSend.on(Event.CLICK, this, this.send);
  }

  override onShow(): void {
    if (!this.toData) return;
    const { name, identity } = this.toData;
    // Without a name the identity stands alone; with one it follows in brackets, as in "Li (123)".
    this.ui.txtID.text = name ? `${name} (${identity})` : identity;
    this.ui.txtContent.text = '';
  }

  private count(): void {
    this.ui.txtCnt.text = `${this.ui.txtContent.text.length}/${LONGEST}`;
  }

  private send(): void {
    // Held in a local, so that a new addressee set while the check is running doesn't redirect
    // this mail.
    const { toData } = this;
    const { text } = this.ui.txtContent;
    if (text === '') CenterBroadcast.show(LangManager.getLang('邮件内容不能为空'));
    else if (text.length > LONGEST) CenterBroadcast.show(LangManager.getLang('发送失败，邮件内容过长（超过150字）'));
    else if (toData)
      PlatformManager.checkMessage(text, 'mail', checked =>
        askOnce('GC_MAIL_SEND', () => {
          // Sends the checked text, which may differ from the typed one.
          Msg.CG_MAIL_SEND(toData.identity, checked, toData.svrIndex);
          PlatformManager.pavChatContent(checked);
        }),
      );
  }
}

declare global {
  interface Features {
    MailWritePanel: MailWritePanel;
  }
}

// Other modules can open the window through features.
features.MailWritePanel = MailWritePanel.instance;
