import { askOnce, type HeroNiceNet, Msg, type ServerFields } from '../../../net';

type Cycle = ServerFields['GC_THOUSAND_QUERY'];

/** Each keeps one group of heroes. The server counts them from 1 on. */
export const QUEUES: readonly number[] = [1, 2, 3];

/** How the thousand draws stand, for all their screens. */
export class ThousandDraws {
  static server_data: Cycle = { leftCnt: 0, leftTime: 0, endTime: 0, idx: 0, status: 0, heroList: [] };
  /** When the server told it, in ms. */
  static toldAt = 0;
  static abs_id = 0;
  /** The queue of the last draw. */
  static chou_index = 1;

  static ask(this: void): void {
    if (ThousandDraws.abs_id !== 0) Msg.CG_ABS_ACT_DETAIL_QUERY(ThousandDraws.abs_id);
  }

  /** Draws a group for a queue. A refusal tells only how the event stands. */
  static draw(queue = ThousandDraws.chou_index): void {
    const isSent = askOnce(['GC_THOUSAND_DRAWCARD_GET', 'GC_THOUSAND_QUERY'], () =>
      Msg.CG_THOUSAND_DRAWCARD_GET(ThousandDraws.abs_id, queue),
    );
    if (isSent) ThousandDraws.chou_index = queue;
  }

  static keep(cycle: Cycle): void {
    for (const { heros } of cycle.heroList) heros.sort(byWorth);
    ThousandDraws.server_data = cycle;
    ThousandDraws.toldAt = Date.now();
  }

  /** Empty while the queue is free. */
  static groupOf(number: number): readonly HeroNiceNet[] {
    return ThousandDraws.server_data.heroList[number - 1]?.heros ?? [];
  }

  /** The numbers of the queues that keep a group. */
  static get kept(): number[] {
    return QUEUES.filter(number => ThousandDraws.groupOf(number).length > 0);
  }
}

/** Whole heroes stand before fragments; larger heaps, and better heroes, before the others. */
function byWorth(a: HeroNiceNet, b: HeroNiceNet): number {
  const heapOf = ({ itemData: [heap] }: HeroNiceNet) => heap?.cnt ?? 0;
  const isHeap = a.itemData.length - b.itemData.length;
  return isHeap || heapOf(b) - heapOf(a) || b.heroSimple[0].rating - a.heroSimple[0].rating;
}
