import { LangManager, Utils } from '../../../core';
import { Event, view } from '../../../engine';
import { askOnce, DOUBLE_TAP, Msg } from '../../../net';
import { PanelDefine, signals } from '../../../ui';
import { WonderfulWelfarePanel } from '../containers';
import { EventPage, enterPage } from '../EventPage';

/** The player types a gift code. The server shows a notice that says whether the code was valid. */
export class CDKeyPanel extends EventPage {
  static readonly instance = new CDKeyPanel();
  uiClass = view('yuying/welfare/CDKeyPanel');

  override onFirst(): void {
    const { txtDesc, btnSend } = this.ui;
    const words = ['兑换码', '奖励'].map(word => Utils.font(LangManager.getLang(word), signals().good, 30));
    txtDesc.innerHTML = LangManager.getLangArg('输入{1}可兑换{2}', words);
    btnSend.on(Event.CLICK, this, this.send);
  }

  override onShow(): void {
    this.ui.inputCDKey.text = '';
  }

  /** This page has no details to ask for. */
  override ask(): void {}

  /** Sends once: a second tap would show that the code is already used. */
  private send(): void {
    askOnce('GC_CDK', () => Msg.CG_CDK(this.ui.inputCDKey.text), DOUBLE_TAP);
  }
}

enterPage(CDKeyPanel.instance, [PanelDefine.PANEL_ID_84], {}, panelID => WonderfulWelfarePanel.instance.show(panelID));
