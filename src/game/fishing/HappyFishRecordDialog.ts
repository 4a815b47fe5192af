/*
 * Lists the robberies with their age. The record is asked for when the dialog is shown, and an
 * answer that comes after it was closed is dropped.
 */
import { Utils } from '../../core';
import { view } from '../../engine';
import { type FishLogNet, Msg } from '../../net';
import { Log, Panel } from '../../ui';

/** Who has robbed whom. */
export class HappyFishRecordDialog extends Panel {
  static readonly instance = new HappyFishRecordDialog();
  uiClass = view('happyFish/HappyFishRecordDialog');

  private log!: Log;

  GC_HAPPYFISH_FIGHT_RECORD_QUERY(record: readonly FishLogNet[]): void {
    // Times below 1 are raised to 1 before the age is written.
    if (this.inStage())
      this.log.show(record.map(({ desc, time }) => ({ text: desc, age: Utils.toClockHMSBefore(Math.max(time, 1)) })));
  }

  override onFirst(): void {
    this.setDialog();
    this.log = new Log(this.ui.panelLog);
  }

  override onShow(): void {
    Msg.CG_HAPPYFISH_FIGHT_RECORD_QUERY();
  }
}
