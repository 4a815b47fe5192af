import type { HeroSimple, QilingEquipNet } from '../../net';
import type { DataHero, DataSkill, GridData, Panel } from '../../ui';

declare global {
  interface Features {
    // What `TipLogic` opens.
    HeroInfoSimple: { show(hero: HeroSimple): void };
    SkillTipPanel: { show(skill: DataSkill, locked: boolean, isWuHun: boolean, x: number, y: number): void };
    ItemInfoPanel: Pick<Panel, 'inStage' | 'setTip' | 'open' | 'close'> & { isOpenQianghua(): void };

    Skill1TipPanel: { show(skill: DataSkill, locked: boolean): void; setTip(skill: DataSkill): void; open(): void };
    /** The details of an item; of a piece that a hero wears, with how many of its suit he wears and the spirits in it. */
    BagUsePanel: { show(item: GridData, worn?: [hero: DataHero, suitCount: number, spirits: QilingEquipNet | undefined]): void };
  }
}
