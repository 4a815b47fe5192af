/*
 * Tells the player that the cave is cleared and offers two ways on. The map number and name are
 * stored before opening, since onShow and leave read them.
 */
import { Event, view } from '../../engine';
import { Msg } from '../../net';
import { Panel } from '../../ui';

/** The cave is cleared. The player leaves, or looks around for what he has missed. */
export class CaveEndDialog extends Panel {
  static readonly instance = new CaveEndDialog();
  uiClass = view('cave/CaveEndDialog');
  override res = ['cave'];

  private mapID = 0;
  private caveName = '';

  show(mapID: number, caveName: string): void {
    this.mapID = mapID;
    this.caveName = caveName;
    this.openAnew();
  }

  override onFirst(): void {
    this.setDialog(false);
    this.ui.btnOut.on(Event.CLICK, this, this.leave);
    // Sends nothing to the server, so the player stays in the cave.
    this.ui.btnState.on(Event.CLICK, this, () => this.close());
  }

  override onShow(): void {
    this.ui.txtDes1.text = '恭喜您已通关';
    this.ui.txtDes2.text = this.caveName;
  }

  private leave(): void {
    Msg.CG_CAVE_LEAVE(this.mapID);
    this.close();
  }
}
