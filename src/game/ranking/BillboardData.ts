import type { BillBoardGroup } from '../../net';

const dataDic = new Map<number, BillBoardGroup[]>();
/** Those of which more is to come. */
const unfinished = new Set<number>();

/** The rankings as they have come in, by their numbers. */
export const BillboardData = {
  GC_BILLBOARD_QUERY(type: number, lists: readonly BillBoardGroup[], _ownParam: BillBoardGroup, isEnd: number): void {
    if (!unfinished.has(type)) dataDic.set(type, []);
    if (isEnd) unfinished.delete(type);
    else unfinished.add(type);
    BillboardData.getBillboardDataByType(type).push(...lists);
  },

  getBillboardDataByType(type: number): BillBoardGroup[] {
    const list = dataDic.get(type) ?? [];
    dataDic.set(type, list);
    return list;
  },
};
