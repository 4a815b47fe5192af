import type { DataFuwen, TabPage } from '../../ui';

/** A tab of the rune screen. Without a hero the rune lies in the bag. */
export type RunePage = Omit<TabPage, 'open'> & {
  show(rune: DataFuwen | null, heroID: number, heroIndex: number, pos: number): void;
};
