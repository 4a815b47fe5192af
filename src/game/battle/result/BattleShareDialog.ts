/*
 * Asks in which chat channel a battle is to be shown and sends the choice to the server. setData
 * has to name the battle first; each button then passes its own channel number to share, which
 * sends it with the stored type and index and closes the dialog.
 */
import { Event, view } from '../../../engine';
import { Msg } from '../../../net';
import { Panel } from '../../../ui';

const WORLD = 1;
const GUILD = 4;
const ALL_SERVERS = 7;

/** Lets others see a battle, in a channel of the chat. */
export class BattleShareDialog extends Panel {
  static readonly instance = new BattleShareDialog();
  uiClass = view('battle/BattleShareDialog');
  override res = ['battle'];
  // The field stays in view.
  override showLoading = false;

  private vedio_type = 0;
  private vedio_index = 0;

  setData(vedio_type: number, vedio_index: number): void {
    this.vedio_type = vedio_type;
    this.vedio_index = vedio_index;
  }

  override onFirst(): void {
    this.setDialog();
    const { btnYes, btnNo, btnKuafu } = this.ui;
    btnYes.on(Event.CLICK, this, this.share, [WORLD]);
    // This button does not cancel: despite its name it shares too, in channel 4.
    btnNo.on(Event.CLICK, this, this.share, [GUILD]);
    btnKuafu.on(Event.CLICK, this, this.share, [ALL_SERVERS]);
  }

  private share(channel: number): void {
    Msg.CG_CHAT_COMBAT_SHARE(channel, this.vedio_type, this.vedio_index);
    this.vedio_type = 0;
    this.close();
  }
}
