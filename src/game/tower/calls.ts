import type { Handlers, KfExtActBoardItem } from '../../net';

declare global {
  interface Features {
    /** The top-ups of those who race up the tower. */
    FLChargePanel: Pick<Handlers['KfExtActHandler'], 'GC_KFEXTACT_BOARD_QUERY'> & {
      GC_KFEXTACT_BOARD_RANK_QUERY(list: readonly KfExtActBoardItem[]): void;
    };
  }
}
