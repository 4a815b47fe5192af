import { Body, type Prefab, pool, type Sprite } from '../../engine';

/** From those that have left the road, or a new one. */
export function take(prefab: Prefab): Sprite {
  const item = pool.take(prefab.path, () => prefab.create());
  item.name = prefab.path;
  return item;
}

export function leave(item: Sprite): void {
  pool.give(item.name, item);
}

export const kindOf = (item: Sprite) => item.getComponent(Body)!.kind;
