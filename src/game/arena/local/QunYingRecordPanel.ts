/*
 * Asks the server for the player's fights on every showing and at each new day, then lists them
 * with ways to replay or avenge them. The same answer brings the number of free challenges, which
 * is kept here because the revenge button checks it later.
 */
import { CombatDefine } from '../../../core';
import { view } from '../../../engine';
import { type JJC_RECORD, Msg } from '../../../net';
import { Panel, type RapidScrollView } from '../../../ui';
import { features } from '../../features';
import { mayFight, recordList } from '../rows';

/** The last fights in the arena. Who has lost may take his revenge. */
export class QunYingRecordPanel extends Panel {
  static readonly instance = new QunYingRecordPanel();
  uiClass = view('jingji/QunYingRecordPanel');

  private leftFreeCnt = 0;
  private list!: RapidScrollView<JJC_RECORD>;

  GC_JJC_RECORD_QUERY(recordList: readonly JJC_RECORD[], leftFreeCnt: number): void {
    if (!this.inStage()) return;
    this.leftFreeCnt = leftFreeCnt;
    // The local server sends time as the age of a fight, so ascending order puts the latest one on
    // top: 60 comes before 3600.
    this.list.updateView(
      recordList.toSorted((a, b) => a.time - b.time),
      'top',
    );
  }

  override onFirst(): void {
    this.setDialog();
    // For a revenge the server takes the rival from the part before the '|', so 'abc|1' names
    // 'abc'.
    this.list = recordList<JJC_RECORD>(this.ui.panelRecords, {
      replay: ({ identity }) => Msg.CG_COMBAT_LOOK_VIDEO(identity, 0),
      revenge: ({ uuid }) => {
        if (mayFight(1, this.leftFreeCnt, '竞技场门票不足'))
          features.ZZTeamShapePanel?.show(CombatDefine.COMBAT_TYPE2, `${uuid}|1`);
      },
    });
  }

  override onShow(): void {
    Msg.CG_JJC_RECORD_QUERY();
  }

  /** There are free challenges again. */
  protected override onNewDay(): void {
    Msg.CG_JJC_RECORD_QUERY();
  }
}
