import type { HeroDynamic, ItemData, QilingData, QilingOpenLvNet } from '../../net';
import type { DataHero, GridData } from '../../ui';
import type { Shown } from '../features';

declare global {
  interface Features {
    /** Soul forging of what the hero wears, by slot. */
    EquipSoulPanel: Shown & {
      show(equips: readonly (ItemData | null)[]): void;
      /** Before the store takes the new record. */
      showLvUpEffect(index: number, data: HeroDynamic): void;
    };
    ShuiJingTip: { readonly TYPE_CHANGE: number; show(type: number, crystal: ItemData, heroID: number, heroIndex: number): void };
    /** Spirits, which lie in equipment. */
    QiLingPanel: { show(hero: DataHero, subType: number): void };
    QiLingBagData: {
      /** By slot. */
      openLvlist: readonly QilingOpenLvNet[];
      fetch(id: number): QilingData | undefined;
      /** Calls back when `fetch` knows all of them. */
      queryData(ids: readonly number[], callback: () => void): void;
    };
    /** The next level of an artifact. */
    BaoWuPanel: { show(artifact: GridData, heroID: number, heroIndex: number): void };
    // They show how many crystals for levels there are.
    ShuiJingUpPanel: Shown & { updateCnt(): void };
    ShuiJingChange: Shown & { updateCnt(): void };
  }
}
