/*
 * Asks for the guild's log each time it opens and shows the lines when they arrive.
 */
import { view } from '../../../engine';
import { type Handlers, Msg } from '../../../net';
import { Log, Panel } from '../../../ui';

type Lines = Parameters<Handlers['UnionHandler']['GC_UNION_GET_LOG']>[0];

/** What has happened in the guild. */
export class FamilyRecordDialog extends Panel {
  static readonly instance = new FamilyRecordDialog();
  uiClass = view('family/FamilyRecordDialog');

  private log!: Log;

  GC_UNION_GET_LOG(lines: Lines): void {
    // An answer that comes after closing is dropped; the next opening asks again, so nothing needs
    // keeping.
    if (this.inStage()) this.log.show(lines.map(({ logMsg: text }) => ({ text })));
  }

  override onFirst(): void {
    this.setDialog();
    this.log = new Log(this.ui.panelLog);
  }

  override onShow(): void {
    Msg.CG_UNION_GET_LOG();
  }
}
