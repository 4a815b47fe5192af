import type { DataFuwen, GridData, TabPage } from '../../ui';

/** A tab of the rune screen. Without a hero the rune lies in the bag. */
export type RunePage = Omit<TabPage, 'open'> & {
  show(rune: DataFuwen | null, heroID: number, heroIndex: number, pos: number): void;
};

declare global {
  interface Features {
    /** Other skills for a rune, and the next kind of it. */
    FuWenResetPanel: RunePage;
    FuWenJinglian: RunePage;
    /** A rune in exchange for what the furnace holds. */
    SmithyRewardPanel: { show(RLVal: number): void };
    /** A rune whose attributes and skills the player chooses himself. */
    FuwenCustomizePanel: { show(item: GridData): void };
  }
}
