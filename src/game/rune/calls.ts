import type { Attr } from '../../net';
import type { DataFuwen, GridData, TabPage } from '../../ui';
import type { RuneSlot } from '../hero/gear/HeroGear';

type Slots = (fuwens: readonly RuneSlot[], lockFuwen: readonly number[]) => void;
type SlotsAt = (fuwens: readonly RuneSlot[], lockFuwen: readonly number[], pos: number) => void;

declare global {
  interface Features {
    /** The rune tab of the hero screen. */
    HeroFuWenPanel: TabPage & {
      GC_HERO_EQUIP_QUERY: Slots;
      GC_FUWEN_UNLOCK_GRID: Slots;
      GC_FUWEN_PUTON: Slots;
      GC_FUWEN_PUTOFF: Slots;
      GC_FUWEN_LV_UP_QUERY(fuwens: readonly RuneSlot[]): void;
    };
    /** One rune, and what can be done with it. */
    FuWenPanel: {
      /** `list` is what the player pages through. */
      show(rune: DataFuwen, list: readonly DataFuwen[]): void;
      GC_HERO_EQUIP_QUERY: Slots;
      GC_FUWEN_UNLOCK_GRID: Slots;
      GC_FUWEN_PUTON: SlotsAt;
      GC_FUWEN_PUTOFF: SlotsAt;
      GC_FUWEN_LV_UP_QUERY(pos: number, curAttrs: readonly Attr[]): void;
    };
    /** The details of a rune that the player owns, and those of any other. */
    BagFuwenPanel: { show(rune: DataFuwen): void };
    FuwenPrePanel: { show(rune: DataFuwen): void };
    /** A rune whose attributes and skills the player chooses himself. */
    FuwenCustomizePanel: { show(item: GridData): void };
  }
}
