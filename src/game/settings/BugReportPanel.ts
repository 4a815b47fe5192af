/*
 * Sends what the player has written to the operators. `report` answers an empty text with a
 * message and passes any other to `askOnce`, under the name of the reply that closes the panel.
 */
import { LangManager, Utils } from '../../core';
import { Event, view } from '../../engine';
import { askOnce, Msg } from '../../net';
import { build, PlatformManager } from '../../platform';
import { CenterBroadcast, Panel } from '../../ui';

/** The player tells the operators what is wrong. */
export class BugReportPanel extends Panel {
  static readonly instance = new BugReportPanel();
  uiClass = view('roleInfo/BugReportPanel');

  override onFirst(): void {
    this.setDialog();
    Utils.initTextInput(this.ui.txtInput);
    this.ui.btnReport.on(Event.CLICK, this, this.report);
  }

  override onShow(): void {
    // Off that host, or without a contact, this is falsy and the brackets are left out.
    const contact = PlatformManager.isQuorbel() && build.supportContact;
    // The one instance is reused, so the previous report would still stand here.
    this.ui.txtInput.text = '';
    this.ui.txtDesc.text =
      LangManager.getLang('请详细描述你要反馈的问题或建议') + (contact ? LangManager.getLangArg('（{1}）', [contact]) : '');
  }

  /** It was taken. */
  GC_BUG_REPORT(): void {
    this.close();
  }

  private report(): void {
    const text = this.ui.txtInput.text.trim().replace('"', '');
    if (text === '') CenterBroadcast.show(LangManager.getLang('内容不能为空'));
    else askOnce('GC_BUG_REPORT', () => Msg.CG_BUG_REPORT(0, text));
  }
}
