import type { HeroDynamic, ItemData } from '../../net';
import type { TabPage } from '../../ui';
import type { Shown } from '../features';

declare global {
  interface Features {
    /** Tabs of the hero screen: war souls and tactics. */
    HeroWuHunPanel: TabPage;
    HeroTacticsPanel: TabPage;
    /** Soul forging of what the hero wears, by slot. */
    EquipSoulPanel: Shown & {
      show(equips: readonly (ItemData | null)[]): void;
      /** Before the store takes the new record. */
      showLvUpEffect(index: number, data: HeroDynamic): void;
    };
    ShuiJingTip: { readonly TYPE_CHANGE: number; show(type: number, crystal: ItemData, heroID: number, heroIndex: number): void };
  }
}
