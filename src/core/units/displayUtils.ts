import { Rect, Skeleton, type SkeletonEvent, Sprite } from '../../engine';
import { EmptyArray } from './dataUtils';
import type { GameUnit } from './GameUnit';

export * from './flyHit';

const copied = ['visible', 'x', 'y', 'anchorX', 'anchorY', 'pivotX', 'pivotY', 'scaleX', 'scaleY', 'alpha', 'rotation'] as const;

/** With its children down to a depth. */
export function clone(node: Sprite, deep = 0): Sprite {
  const copy = node instanceof Skeleton ? new Skeleton(node.url) : new Sprite();
  copy.texture = node.texture;
  for (const name of copied) (copy as any)[name] = node[name];
  if (node.widthSet) copy.width = node.width;
  if (node.heightSet) copy.height = node.height;
  if (deep > 0) for (const child of node.children) copy.addChild(clone(child, deep - 1));
  return copy;
}

/** The place it takes up in its parent, unscaled. */
export function getRect({ x, y, originX, originY, width, height }: Sprite): Rect {
  return new Rect(x - originX, y - originY, width, height);
}

/** Where the node stood when it was first asked for. */
export function getNodeDefaultPos(node: Sprite): { readonly x: number; readonly y: number } {
  return (node._startPos ??= { x: node.x, y: node.y });
}

// The movements of a unit.

type Unit = GameUnit | null | undefined;

/** An animation without events does not count. */
export function hasSkeletonAni(unit: Unit, name: string): boolean {
  return getSkeEventsByAction(unit, name).length > 0;
}

/** In ms; 100 for what is not there. */
export function getSkeAniDuration(unit: Unit, name: string): number {
  return unit?.mode?.animation(name)?.duration ?? 100;
}

/** When the first event of this name comes, in ms. */
export function getSkeletonEventTime(unit: Unit, name: string, event: string, byDefault = 0): number {
  return getSkeEventsByAction(unit, name).find(each => each.name === event)?.time ?? byDefault;
}

export function getSkeEventsByAction(unit: Unit, name: string): readonly SkeletonEvent[] {
  return unit?.mode?.animation(name)?.events ?? EmptyArray;
}

export function getSkeEvents(unit: Unit, name: string): readonly SkeletonEvent[] {
  return unit ? getSkeEventsByAction(unit, name) : [];
}

/** In ms; 0 for what is not there. */
export function getSkeTimeOverByName(unit: Unit, name: string): number {
  return unit?.skeleton?.template?.animation(name)?.duration ?? 0;
}
