<<<<<<< HEAD
=======
import type { Attr, ZhanfaViewNet } from '../../net';
>>>>>>> 59393c6 (Tactics and talents: slots that other heroes open, and rows of which one of three options works)
import type { DataFuwen, GridData, TabPage } from '../../ui';

/** A tab of the rune screen. Without a hero the rune lies in the bag. */
export type RunePage = Omit<TabPage, 'open'> & {
  show(rune: DataFuwen | null, heroID: number, heroIndex: number, pos: number): void;
};

declare global {
  interface Features {
<<<<<<< HEAD
    /** Other skills for a rune, and the next kind of it. */
    FuWenResetPanel: RunePage;
    FuWenJinglian: RunePage;
=======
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
    /** A list of the skills that runes may have, or of tactics. It opens when they have come. */
    FuwenSkillPanel: {
      readonly ZHANFA: number;
      show(main: number, type?: number): void;
      GC_ZHANFA_SKILL_VIEW(lv: number, list: readonly ZhanfaViewNet[]): void;
    };
>>>>>>> 59393c6 (Tactics and talents: slots that other heroes open, and rows of which one of three options works)
    /** A rune whose attributes and skills the player chooses himself. */
    FuwenCustomizePanel: { show(item: GridData): void };
  }
}
