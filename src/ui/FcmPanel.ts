import { Global } from '../core';
import { Event, stage, view } from '../engine';
import { PlatformManager } from '../platform';
import { DisconnectDefine } from './DisconnectDefine';
import { Panel } from './Panel';

/** The play-time rules keep this player out. Only the host's verification leads on. */
export class FcmPanel extends Panel {
  static readonly instance = new FcmPanel();
  uiClass = view('fcm/FcmPanel');

  override onFirst(): void {
    this.setDialog(false);
    // Above the loading screen: most are kept out as they log in.
    this.setParent(stage);
    this.ui.zOrder = 1000;
    this.ui.btnConfirm.on(Event.CLICK, this, this.onConfirm);
  }

  override onShow(): void {
    this.ui.txtContent.text = DisconnectDefine.getTip();
    this.ui.imgFont.text = Global.fcmState === 0 ? '立即认证' : '确认';
  }

  private onConfirm(): void {
    if (Global.fcmState === 0) PlatformManager.fcm();
  }
}
