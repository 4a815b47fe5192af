import { LangManager } from '../core';

/** What the platform calls in the rooms above it. An empty place does nothing. */
export const upper: Partial<{
  /** A short notice in the middle of the stage. */
  toast(text: string): void;
}> = {};

export function toast(text: string): void {
  upper.toast?.(LangManager.getLang(text));
}
