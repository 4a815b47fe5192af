import { Action, ResManager } from '../../../core';
import { Skeleton, type Sprite } from '../../../engine';

interface Playing {
  action?: string;
  loop?: boolean;
  scale?: number;
}

/** It stays in memory while the player is elsewhere: the city is not to come back empty. */
export function keep(url: string): string {
  ResManager.outCaches.add(url);
  return url;
}

/** Somebody or something that lives on the map. It stands on its place. */
export function figure(parent: Sprite, name: string, x: number, y: number, playing: Playing = {}): Skeleton {
  const { action = Action.IDLE, loop = true, scale = 1 } = playing;
  const skeleton = new Skeleton(keep(`res/spine/${name}.sk`));
  skeleton.x = x;
  skeleton.y = y;
  skeleton.scaleX = scale;
  skeleton.scaleY = scale;
  parent.addChild(skeleton);
  skeleton.play(action, loop);
  return skeleton;
}
