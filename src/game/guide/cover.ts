import { Global } from '../../core';
import { timer } from '../../engine';
import { Panel, UIManager } from '../../ui';

/** Longer than anything takes that a step has to prepare. */
const PATIENCE = 7000;
/** So often it waits on for a screen that is being loaded. */
const LOADS = 4;

/**
 * Keeps the player from tapping while a step prepares what it shows. The cover comes down by itself: whatever has gone
 * wrong, he can play on.
 */
export function cover(giveUp: () => void): void {
  UIManager.showMaskClick(true);
  timer.once(PATIENCE, cover, uncover, [giveUp, LOADS]);
}

/** A screen is on its way: on a slow line nothing is wrong yet. */
export const isLoading = (): boolean => Panel.all.some(({ loading }) => loading);

function uncover(giveUp: () => void, loads: number): void {
  if (Global.maskLayer.childCount === 0) return;
  if (isLoading() && loads > 0) {
    timer.once(PATIENCE, cover, uncover, [giveUp, loads - 1]);
    return;
  }
  UIManager.showMaskClick(false);
  giveUp();
}
