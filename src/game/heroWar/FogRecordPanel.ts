/*
 * Lists past battles with outcome, opponent and age, and asks for a replay when a row's button is
 * pressed. The answer is stored first, and `onShow` sorts it before it reaches the list.
 */
import { Utils } from '../../core';
import { Event, view } from '../../engine';
import { type HEROWAR_RECORD, Msg } from '../../net';
import { Panel, type RapidScrollView, rapidList } from '../../ui';
import { outcomePicture, writeOutcome } from '../arena/rows';

/** The player's battles, the last one first. Each can be seen again. */
export class FogRecordPanel extends Panel {
  static readonly instance = new FogRecordPanel();
  uiClass = view('fog/FogRecordPanel');
  override res = ['jingji'];

  private record: readonly HEROWAR_RECORD[] = [];
  private list!: RapidScrollView<HEROWAR_RECORD>;

  GC_HEROWAR_RECORD_QUERY(record: readonly HEROWAR_RECORD[]): void {
    this.record = record;
    this.showAnswer();
  }

  override onFirst(): void {
    this.setDialog();
    this.list = rapidList(
      this.ui.panelRecords,
      { spacingY: 6 },
      {
        ItemBg: ({ imgResult }, { isWin }: HEROWAR_RECORD) => void (imgResult.skin = outcomePicture(isWin === 1)),
        ItemHead: ({ head }, { target }) => head.showPlayer(target.role, true),
        ItemText: (row, { target, isWin, ts }) => {
          writeOutcome(row.txtResult, isWin === 1);
          row.txtName.text = target.role.name;
          row.txtServer.text = target.svrName;
          // `ts` is in seconds, `Date.now()` in milliseconds. A battle fought 90 seconds ago gives
          // 90; the lower limit of 1 covers a device whose clock runs behind the server's.
          row.txtTime.text = Utils.toClockHMSBefore(Math.max(Math.floor(Date.now() / 1000) - ts, 1));
        },
        ItemButton: ({ btnVideo }, { vestID }) => btnVideo.on(Event.CLICK, this, this.replay, [vestID]),
      },
    );
  }

  override onShow(): void {
    // Sorts a copy, because `sort` works in place and the stored answer is read-only.
    this.list.updateView(
      [...this.record].sort((a, b) => b.ts - a.ts),
      'top',
    );
  }

  private replay(vestID: string): void {
    Msg.CG_HEROWAR_COMBAT_REPEAT(vestID);
  }
}
