import type { Handlers } from '../../net';

type Tower = Handlers['BattleHandler'];
type Entry = Pick<Tower, 'GC_SHENMOHUANJING_MAIN' | 'GC_SHENMOHUANJING_QUERY'>;
type Battle = Pick<
  Tower,
  | 'GC_SHENMOHUANJING_COPY_DO'
  | 'GC_SHENMOHUANJING_COPY_FIGHT'
  | 'GC_SHENMOHUANJING_COPY_GRID_SHOW'
  | 'GC_SHENMOHUANJING_COPY_ISWIN'
>;

interface End {
  inStage(): boolean;
}

declare global {
  interface Features {
    /** The screens of the two towers: to choose a stage, to climb, and what came of it. */
    ShenmoPanel: Entry;
    GGPanel: Entry;
    ShenmoBattlePanel: Battle;
    GGBattlePanel: Battle;
    ShenmoEnd: End;
    GGEnd: End;
  }
}
