export { features } from '../core';

/** One that has no `show` is just opened. */
export interface Screen {
  open(): void;
  show?(tab?: number): void;
}

export interface Shown {
  inStage(): boolean;
}

/** What a tab of the menu leads to. */
export type TabScreen = Shown & Screen;
