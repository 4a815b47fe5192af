import type { QilingEquipNet } from '../../net';
import type { DataHero, GridData, Panel } from '../../ui';

declare global {
  interface Features {
    // What `TipLogic` opens.
    ItemInfoPanel: Pick<Panel, 'inStage' | 'setTip' | 'open' | 'close'> & { isOpenQianghua(): void };

    /** The details of an item; of a piece that a hero wears, with how many of its suit he wears and the spirits in it. */
    BagUsePanel: { show(item: GridData, worn?: [hero: DataHero, suitCount: number, spirits: QilingEquipNet | undefined]): void };
  }
}
