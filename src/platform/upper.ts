import { LangManager } from '../core';
import { type Upper as Lower, upper as table } from '../net/upper';

/** What the platform calls in the rooms above it. */
export type Upper = Lower & {
  /** A short notice in the middle of the stage. */
  toast(text: string): void;
};

export const upper = table as Partial<Upper>;

export function toast(text: string): void {
  upper.toast?.(LangManager.getLang(text));
}
