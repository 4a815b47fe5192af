import { Action, type Effect, Utils, upper } from '../../core';
import type { Sprite } from '../../engine';

/** Plays an effect without end, until it is disposed of. */
export function playLoop(
  parent: Sprite,
  x: number,
  y: number,
  body: string | number,
  action: string = Action.DEFAULT,
): Effect | null {
  return upper.Magic ? Utils.playMagic(parent, x, y, body, action, true) : null;
}
