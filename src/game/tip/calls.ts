import type { QilingEquipNet } from '../../net';
import type { DataHero, DataSkill, GridData } from '../../ui';
import type { Shown } from '../features';

declare global {
  interface Features {
    TipLogic: {
      init(): void;
      show(data: DataSkill, panel: null, locked: boolean, isWuHun: boolean, x: number, y: number): void;
    };
    Skill1TipPanel: { show(skill: DataSkill, locked: boolean): void; setTip(skill: DataSkill): void; open(): void };
    ItemInfoPanel: Shown & { isOpenQianghua(): void; close(): void };
    /** The details of an item; of a piece that a hero wears, with how many of its suit he wears and the spirits in it. */
    BagUsePanel: { show(item: GridData, worn?: [hero: DataHero, suitCount: number, spirits: QilingEquipNet | undefined]): void };
  }
}
