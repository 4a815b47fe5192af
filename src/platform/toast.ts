import { features, LangManager } from '../core';

/** A short notice in the middle of the stage. */
export function toast(text: string): void {
  features.toast?.(LangManager.getLang(text));
}
