import type { Sprite } from './sprite';

/**
 * Where a node stands in its parent. Nothing is placed when it is written: a place that is no longer sure is marked
 * stale and worked out when somebody reads it, so that a hundred changes in a row cost one reckoning.
 */
export class Layout {
  left: number | undefined = undefined;
  right: number | undefined = undefined;
  centerX: number | undefined = undefined;
  top: number | undefined = undefined;
  bottom: number | undefined = undefined;
  centerY: number | undefined = undefined;
  staleX = false;
  staleY = false;

  get holdsX(): boolean {
    return this.left !== undefined || this.right !== undefined || this.centerX !== undefined;
  }

  get holdsY(): boolean {
    return this.top !== undefined || this.bottom !== undefined || this.centerY !== undefined;
  }
}

/** The x that puts the node's box, as seen, where its layout wants it. */
export function laidOutX(node: Sprite, layout: Layout, parent: Sprite): number {
  return along(layout.left, layout.right, layout.centerX, parent.width, node.width * node.scaleX, node.originX * node.scaleX);
}

export function laidOutY(node: Sprite, layout: Layout, parent: Sprite): number {
  return along(layout.top, layout.bottom, layout.centerY, parent.height, node.height * node.scaleY, node.originY * node.scaleY);
}

function along(
  start: number | undefined,
  end: number | undefined,
  center: number | undefined,
  room: number,
  size: number,
  origin: number,
): number {
  if (center !== undefined) return room / 2 + center + origin - size / 2;
  if (start !== undefined) return start + origin - Math.min(size, 0);
  return room - end! + origin - Math.max(size, 0);
}
