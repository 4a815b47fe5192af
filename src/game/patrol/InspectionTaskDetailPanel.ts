/*
 * Feeds an errand from a tour into the panel for errands, with camps as the only conditions, and
 * sends the chosen heroes to the patrol.
 */
import { type BarTaskData, Msg } from '../../net';
import type { DataHero } from '../../ui';
import { ErrandPanel } from '../bounty/ErrandPanel';
import { VisitorOp } from './VisitorOp';

/** An errand that somebody met on a tour has for heroes of certain camps. */
export class InspectionTaskDetailPanel extends ErrandPanel {
  static readonly instance = new InspectionTaskDetailPanel();

  GC_BARTASK_GET_QUERY(data: BarTaskData, camp: readonly number[], heroIndex: readonly number[]): void {
    // A repeated message for the same errand skips the clearing; the first one always clears, as
    // there is no data yet.
    if (data.taskID !== this.data?.taskID) this.clear();
    this.data = data;
    this.ask(
      camp.map(value => ({ kind: 'camp', value })),
      null,
      heroIndex,
    );
    this.openAnew();
  }

  protected override start(heroes: readonly DataHero[]): void {
    // The server gets the heroes' indexes as one text, such as `3|5|8`.
    Msg.CG_BUSINESS_PATROL_OP(this.data.taskID, VisitorOp.ACT, heroes.map(({ index }) => index).join('|'));
  }
}
