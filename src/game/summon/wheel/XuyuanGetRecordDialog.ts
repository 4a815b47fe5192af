import { Utils } from '../../../core';
import { view } from '../../../engine';
import { Msg } from '../../../net';
import { Log, Panel } from '../../../ui';

type DrawRecord = Readonly<{ record: string }>;

/** What has been won: of a wheel, or a list that the caller has. */
export class XuyuanGetRecordDialog extends Panel {
  static readonly instance = new XuyuanGetRecordDialog();
  uiClass = view('xuyuan/XuyuanGetRecordDialog');

  private type = -1;
  private data: readonly DrawRecord[] = [];
  private log!: Log;

  /** -1 shows `data`; else the server is asked about that wheel. */
  show(type: number, data: readonly DrawRecord[] = []): void {
    this.type = type;
    this.data = data;
    this.open();
  }

  override onFirst(): void {
    this.setDialog();
    this.log = new Log(this.ui.panelLog);
  }

  override onShow(): void {
    this.showRecords(this.type === -1 ? this.data : []);
    if (this.type !== -1) Msg.CG_ZHUANPAN_RECORD_QUERY(this.type);
  }

  GC_ZHUANPAN_RECORD_QUERY(type: number, records: readonly DrawRecord[]): void {
    if (this.inStage() && type === this.type) this.showRecords(records);
  }

  private showRecords(records: readonly DrawRecord[]): void {
    this.log.show(records.map(({ record }) => ({ text: Utils.replaceColor(record) })));
  }
}
