export { features } from '../core';

/** One that has no `show` is just opened. The others can be told where to begin. */
export interface Screen {
  open(): void;
  openAnew(): void;
  show?(start?: any): void;
}

export interface Shown {
  inStage(): boolean;
}

/** What a tab of the menu leads to. */
export type TabScreen = Shown & Screen;
