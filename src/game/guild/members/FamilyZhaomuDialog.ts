/*
 * Sends a text that calls for new members, starting from an empty field each time it opens.
 */
import { LangManager, Utils } from '../../../core';
import { Event, view } from '../../../engine';
import { Msg } from '../../../net';
import { CenterBroadcast, Panel } from '../../../ui';

/** Calls for new members in the chat. */
export class FamilyZhaomuDialog extends Panel {
  static readonly instance = new FamilyZhaomuDialog();
  uiClass = view('family/FamilyZhaomuDialog');

  override onFirst(): void {
    this.setDialog();
    Utils.initTextInput(this.ui.inputText);
    this.ui.btnSend.on(Event.CLICK, this, this.send);
  }

  override onShow(): void {
    this.ui.inputText.text = '';
  }

  private send(): void {
    const { text } = this.ui.inputText;
    // With nothing written the dialog stays open for another try; otherwise it closes right after
    // sending, without waiting for an answer.
    if (!text) {
      CenterBroadcast.show(LangManager.getLang('招募信息不可为空'));
      return;
    }
    Msg.CG_UNION_RECRUIT(text);
    this.close();
  }
}
