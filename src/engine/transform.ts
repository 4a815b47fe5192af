import { Matrix, Point, Rect } from './geometry';
import type { Sprite } from './sprite';

const degree = Math.PI / 180;

/** From the node's own coordinates to its parent's. */
export function localMatrix(node: Sprite, out: Matrix = new Matrix()): Matrix {
  const { rotation, skewX, skewY, scaleX, scaleY, originX, originY } = node;
  if (rotation === 0 && skewX === 0 && skewY === 0) {
    out.a = scaleX;
    out.b = 0;
    out.c = 0;
    out.d = scaleY;
  } else {
    const alongX = (rotation + skewY) * degree;
    const alongY = (rotation - skewX) * degree;
    out.a = Math.cos(alongX) * scaleX;
    out.b = Math.sin(alongX) * scaleX;
    out.c = -Math.sin(alongY) * scaleY;
    out.d = Math.cos(alongY) * scaleY;
  }
  out.tx = node.x - out.a * originX - out.c * originY;
  out.ty = node.y - out.b * originX - out.d * originY;
  return out;
}

const step = new Matrix();

/** Turns a point of the node into one of an ancestor; `null` leads out through the topmost node. Changes the point. */
export function toAncestor(point: Point, node: Sprite, ancestor: Sprite | null): Point {
  for (let at: Sprite | null = node; at !== null && at !== ancestor; at = at.$parent) localMatrix(at, step).apply(point);
  return point;
}

export function fromAncestor(point: Point, ancestor: Sprite | null, node: Sprite): Point {
  if (node === ancestor) return point;
  if (node.$parent !== null) fromAncestor(point, ancestor, node.$parent);
  return localMatrix(node, step).applyInverse(point);
}

const corner = new Point();

/** The upright rectangle around a node's own rectangle, in the coordinates of an ancestor. */
export function boundsIn(node: Sprite, ancestor: Sprite | null): Rect {
  const { width, height } = node;
  let left = Infinity;
  let top = Infinity;
  let right = -Infinity;
  let bottom = -Infinity;
  for (let i = 0; i < 4; i++) {
    toAncestor(corner.set(i & 1 ? width : 0, i & 2 ? height : 0), node, ancestor);
    left = Math.min(left, corner.x);
    top = Math.min(top, corner.y);
    right = Math.max(right, corner.x);
    bottom = Math.max(bottom, corner.y);
  }
  return new Rect(left, top, right - left, bottom - top);
}
