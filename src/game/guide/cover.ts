import { Global } from '../../core';
import { timer } from '../../engine';
import { UIManager } from '../../ui';

/** Longer than anything takes that a step has to prepare. */
const PATIENCE = 7000;

/**
 * Keeps the player from tapping while a step prepares what it shows. The cover comes down by itself: whatever has gone
 * wrong, he can play on.
 */
export function cover(giveUp: () => void): void {
  UIManager.showMaskClick(true);
  timer.once(PATIENCE, cover, uncover, [giveUp]);
}

function uncover(giveUp: () => void): void {
  if (Global.maskLayer.childCount === 0) return;
  UIManager.showMaskClick(false);
  giveUp();
}
