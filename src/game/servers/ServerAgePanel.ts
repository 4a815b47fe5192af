/*
 * Fetches the text about the game's age limit and shows it in a dialog.
 */
import { Global } from '../../core';
import { view } from '../../engine';
import { Panel } from '../../ui';
import { askText, write } from './texts';

/** For what age the game is made. */
export class ServerAgePanel extends Panel {
  static readonly instance = new ServerAgePanel();
  uiClass = view('server/ServerAgePanel');

  private data = '';

  show(): void {
    // Opens only when the text is there, because onShow writes data as it stands.
    askText(Global.GLOBAL_AGE_QUERY, { appid: Global.GLOBAL_APPID }, text => {
      this.data = text;
      this.open();
    });
  }

  override onFirst(): void {
    this.setDialog();
  }

  override onShow(): void {
    write(this.ui, this.data);
  }
}
