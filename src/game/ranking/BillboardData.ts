/*
 * Keeps the rows of each ranking by its number, so that screens can read them whenever they draw.
 */
import { type BillBoardGroup, Pages } from '../../net';

const pages = new Map<number, Pages<BillBoardGroup>>();
const dataDic = new Map<number, BillBoardGroup[]>();

/** The rankings as they have come in, by their numbers. */
export const BillboardData = {
  GC_BILLBOARD_QUERY(type: number, lists: readonly BillBoardGroup[], _ownParam: BillBoardGroup, isEnd: number): void {
    const parts = pages.get(type) ?? new Pages();
    pages.set(type, parts);
    // Before the last part the rows gathered so far are stored, replacing the previous answer.
    dataDic.set(type, parts.add(lists, isEnd) ?? parts.soFar);
  },

  getBillboardDataByType: (type: number): BillBoardGroup[] => dataDic.get(type) ?? [],
};
