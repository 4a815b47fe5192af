import type { DataSkill, GridData } from '../../ui';

declare global {
  interface Features {
    TipLogic: {
      init(): void;
      show(data: DataSkill, panel: null, locked: boolean, isWuHun: boolean, x: number, y: number): void;
    };
    Skill1TipPanel: { show(skill: DataSkill, locked: boolean): void; setTip(skill: DataSkill): void; open(): void };
    ItemInfoPanel: { isOpenQianghua(): void };
    /** The count dialog of items in use. */
    BagUsePanel: { show(item: GridData): void };
  }
}
