import { features, Global } from '../core';
import { Event, stage, timer, view } from '../engine';
import { Msg } from '../net';
import { logics, PlatformManager } from '../platform';
import { DisconnectDefine } from './DisconnectDefine';
import { LoadingPanel } from './LoadingPanel';
import { Panel } from './Panel';
import { UIManager } from './UIManager';

const lost = 1;
const enteredElsewhere = 4;

/** The connection has ended. Was it merely lost, this makes a new one by itself. */
export class DisconnectPanel extends Panel {
  static readonly instance = new DisconnectPanel();
  uiClass = view('disconnect/DisconnectPanel');
  override showLoading = false;

  /** Of the last attempt, in ms. */
  private connectCD = 0;
  /** From when on the next attempt waits. */
  private checkTime = 0;

  show(): void {
    if (!Msg.isConnect) UIManager.onDisconnect();
    // The next city entry is the first of a new connection, whether or not this notice is ever seen.
    Global.isFirst = false;
    this.openAnew();
    this.checkTime = 0;
    timer.loop(1, this, this.tick);
  }

  override onFirst(): void {
    this.setDialog(false);
    this.setParent(stage);
    this.ui.zOrder = 1000;
    this.ui.btnConfirm.on(Event.CLICK, this, this.onConfirm);
  }

  override onShow(): void {
    const reconnects = Global.disconnectCode === lost;
    this.ui.txtContent.text = this.ui.txtLoading.text = DisconnectDefine.getTip();
    this.ui.boxLoading.visible = reconnects;
    this.ui.box.visible = !reconnects;
    this.setBlackMask(reconnects ? 0 : 0.8);
    // Before the city there is nothing else to see behind this.
    if (features.MainPanel?.inStage()) LoadingPanel.instance.close();
  }

  override onHide(): void {
    Global.disconnectCode = lost;
  }

  private tick(): void {
    if (Msg.isConnect) {
      timer.clear(this, this.tick);
      this.close();
      return;
    }
    if (Global.disconnectCode === lost && Global.now - this.checkTime > 1000) this.connect();
    if (this.initFlag) this.ui.imgLoading.rotation += 5;
  }

  private connect(): void {
    if (Global.now - this.connectCD <= 500) return;
    this.checkTime = this.connectCD = Global.now;
    if (features.CavePanel?.inStage()) features.CavePanel.close();
    Msg.connect(Global.GLOBAL_IP, Global.getAccount());
  }

  private onConfirm(): void {
    const host = logics[Global.GLOBAL_PF ?? ''];
    if (Msg.isConnect) this.close();
    else if (Global.disconnectCode === lost) this.connect();
    else if (Global.disconnectCode === enteredElsewhere && host?.onLoginError) PlatformManager.onLoginError();
    else if (host?.exitMiniProgram) PlatformManager.exitMiniProgram();
    // The notice asks for a new start, and here is nobody else who could see to it.
    else location.reload();
  }
}

declare global {
  interface Features {
    showDisconnect(): void;
  }
}

features.showDisconnect = () => DisconnectPanel.instance.show();
