import { Matrix, Point } from '../geometry';
import type { Sprite } from '../sprite';
import { localMatrix } from '../transform';

const matrix = new Matrix();
const inside = new Point();

/**
 * The foremost node that takes pointer input, at a point of the given node's own coordinates. A disabled one is found
 * as well: it is in the way.
 */
export function nodeAt(node: Sprite, x: number, y: number): Sprite | null {
  if (cutsOff(node, x, y)) return null;
  const children = node.inDrawOrder;
  for (let i = children.length - 1; i >= 0; i--) {
    const child = children[i];
    if (!child.hearsPointer || !enter(child, x, y)) continue;
    const found = nodeAt(child, inside.x, inside.y);
    if (found !== null) return found;
  }
  if (!node.mouseThrough && node.hitTest(x, y)) return node;
  return node.takesPointer && !hasArea(node) && coversPoint(node, x, y) ? node : null;
}

/** A container without a size of its own is not hit in its gaps, but where one of its parts is. */
function coversPoint(node: Sprite, x: number, y: number): boolean {
  return node.$children.some(child => {
    if (child.mouseEnabled === false || !enter(child, x, y)) return false;
    const at = new Point(inside.x, inside.y);
    if (cutsOff(child, at.x, at.y)) return false;
    return (!child.mouseThrough && child.hitTest(at.x, at.y)) || coversPoint(child, at.x, at.y);
  });
}

function hasArea(node: Sprite): boolean {
  if (node.hitArea !== null) return true;
  if (node.mouseThrough) return false;
  return (node.widthSet && node.heightSet) || (!node.$fitsChildren && node.natural.width > 0);
}

function cutsOff(node: Sprite, x: number, y: number): boolean {
  return node.clip && (x < 0 || y < 0 || x >= node.width || y >= node.height);
}

/** Turns a point of the parent into `inside`, one of the child. False where nothing of the child can be hit. */
function enter(child: Sprite, x: number, y: number): boolean {
  if (!child.visible || child.isMask || child.scaleX === 0 || child.scaleY === 0) return false;
  localMatrix(child, matrix).applyInverse(inside.set(x, y));
  return true;
}
