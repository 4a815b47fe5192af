import { Global } from '../../core';
import { timer } from '../../engine';
import { BattleManager } from './BattleManager';

/** After a time at the present pace of the battle; what still waits when it ends never comes. */
export function wait(ms: number, call: () => void): void {
  timer.after(ms / Global.playSpeed, BattleManager, call);
}

/** The same, whatever slow motion does. */
export function waitSteadily(ms: number, call: () => void): void {
  timer.after(ms / BattleManager.playSpeed, BattleManager, call);
}

export function nextStep(ms: number): void {
  wait(ms, () => BattleManager.start());
}
