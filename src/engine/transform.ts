/*
 * Carries points and rectangles between the coordinates of a node and those of its ancestors.
 * Everything rests on `localMatrix`, applied link by link along `$parent`: outwards in order,
 * inwards inverted and from the outermost link. `step` and `corner` are shared scratch objects, so
 * what they hold must be used up before the next call that fills them.
 */
import { Matrix, Point, Rect } from './geometry';
import type { Sprite } from './sprite';

const degree = Math.PI / 180;

/** From the node's own coordinates to its parent's. */
export function localMatrix(node: Sprite, out: Matrix = new Matrix()): Matrix {
  const { rotation, skewX, skewY, scaleX, scaleY, originX, originY } = node;
  // The same result as below for angles of 0, without sines and cosines.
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
  // Puts the origin at the node's position: with x 100, scale 2 and originX 10, tx is 80, and the
  // origin lands on 80 + 20 = 100.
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
  // Outer links first; the call also fills `step`, so this node's own matrix is made only
  // afterwards.
  if (node.$parent !== null) fromAncestor(point, ancestor, node.$parent);
  return localMatrix(node, step).applyInverse(point);
}

/** The upright rectangle around all that a node and those below it show, in the coordinates of an ancestor. */
export function boundsIn(node: Sprite, ancestor: Sprite): Rect {
  const matrix = new Matrix();
  for (let at: Sprite | null = node; at !== null && at !== ancestor; at = at.$parent) matrix.append(localMatrix(at, step));
  const frame = new Frame();
  include(node, matrix, frame);
  // Nothing was shown, and left is still Infinity: the answer is an empty rectangle at the node's
  // zero point.
  if (frame.left > frame.right) frame.add(matrix, 0, 0);
  return new Rect(frame.left, frame.top, frame.right - frame.left, frame.bottom - frame.top);
}

class Frame {
  left = Infinity;
  top = Infinity;
  right = -Infinity;
  bottom = -Infinity;

  add(matrix: Matrix, x: number, y: number): void {
    matrix.apply(corner.set(x, y));
    this.left = Math.min(this.left, corner.x);
    this.top = Math.min(this.top, corner.y);
    this.right = Math.max(this.right, corner.x);
    this.bottom = Math.max(this.bottom, corner.y);
  }

  addRect(matrix: Matrix, rect: Rect): void {
    // An empty rectangle must not stretch the frame to where it lies.
    if (rect.width === 0 || rect.height === 0) return;
    this.add(matrix, rect.x, rect.y);
    this.add(matrix, rect.right, rect.y);
    this.add(matrix, rect.x, rect.bottom);
    this.add(matrix, rect.right, rect.bottom);
  }
}

const corner = new Point();

function include(node: Sprite, matrix: Matrix, frame: Frame): void {
  frame.addRect(matrix, node.ownBounds());
  // A clipping node counts with its own bounds alone, whatever lies below it.
  if (node.clip) return;
  if (node.hasDrawing) frame.addRect(matrix, node.drawing.bounds());
  for (const child of node.$children) {
    // Each child gets a new matrix, as the parent's is still needed for the siblings.
    if (child.visible && !child.isMask) include(child, localMatrix(child).append(matrix), frame);
  }
}
