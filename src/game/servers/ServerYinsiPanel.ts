/*
 * Shows the user agreement or the privacy policy in a scrolling dialog. `showText` stores the text
 * and its kind before it opens the panel anew, because `onShow` writes title and body from them.
 */
import { view } from '../../engine';
import { Panel } from '../../ui';
import { write } from './texts';

export type Agreement = 'user' | 'private';

/** The user agreement or the privacy policy. */
export class ServerYinsiPanel extends Panel {
  static readonly instance = new ServerYinsiPanel();
  uiClass = view('server/ServerYinsiPanel');

  private text = '';
  private type: Agreement = 'user';

  showText(text: string, type: Agreement): void {
    this.text = text;
    this.type = type;
    this.openAnew();
  }

  override onFirst(): void {
    this.setDialog();
  }

  override onShow(): void {
    this.ui.txtTitle.text = this.type === 'user' ? '用户协议' : '隐私协议';
    write(this.ui, this.text);
  }
}
