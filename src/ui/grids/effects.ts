import { Action, type Magic, Utils } from '../../core';
import type { Sprite } from '../../engine';

/** The middle of a cell. */
export const MIDDLE = 55;

/** Of the ring around a chosen cell. */
export const SELECTED = 10488;
const FLASH = 10193;

/** The effects around pictures that are not simply laid over them: how far from the middle, and how large. */
const fitted: Record<number, [x: number, y: number]> = { 10440: [0.5, 0], 10441: [0.5, 0], 10194: [-2, 5], 10443: [0, 0] };

/** Plays an effect without end, so far from the middle of a cell, until it is disposed of. */
export function playAround(
  parent: Sprite,
  id: number | string,
  x = 0,
  y = 0,
  scale = 1,
  speed = 1,
  action: string = Action.DEFAULT,
): Magic {
  return Utils.playMagic(parent, MIDDLE + x, MIDDLE + y, id, action, true, scale, speed);
}

/** The shine around the picture of something precious. */
export function playQuality(parent: Sprite, id: number, isHero: boolean): Magic {
  return playAround(parent, id, ...(fitted[id] ?? [0, 0]), fitted[id] ? 1 : isHero ? 1.25 : 1.1);
}

export function playFlash(parent: Sprite): void {
  Utils.playMagicOnce(parent, MIDDLE, MIDDLE, FLASH);
}

/** Effects that a screen has started on a cell, by their ids. */
export class EffectTable {
  private readonly running = new Map<number, Magic>();

  play(parent: Sprite, id: number, x?: number, y?: number, action?: string): void {
    this.stop(id);
    this.running.set(id, playAround(parent, id, x, y, 1, 1, action));
  }

  get(id: number): Magic | null {
    return this.running.get(id) ?? null;
  }

  stop(id: number): void {
    this.running.get(id)?.dispose();
    this.running.delete(id);
  }

  clear(): void {
    for (const id of [...this.running.keys()]) this.stop(id);
  }
}
