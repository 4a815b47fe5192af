import { Event } from './event';
import { guard } from './failures';
import type { Sprite } from './sprite';

/** Shared by all nodes without children. */
export const NONE: readonly never[] = [];

/** Puts a child at an index of its new or present parent. */
export function attach(parent: Sprite, child: Sprite, index: number): void {
  if (child.destroyed) return;
  if (parent.destroyed) {
    detach(child);
    return;
  }
  if (isWithin(parent, child)) throw new Error('a node cannot be put into itself');

  const old = child.$parent;
  const wasActive = old?.activeInTree;
  if (old === parent) {
    const children = parent.$children as Sprite[];
    children.splice(children.indexOf(child), 1);
    insert(children, child, index);
  } else {
    if (old !== null) {
      if (!parent.$staged && !cross(child, false)) return;
      old.$unlink(child);
      // What handlers have done meanwhile counts.
      if (child.$parent !== null || parent.destroyed || isWithin(parent, child)) return;
    }
    if (parent.$children === NONE) parent.$children = [];
    insert(parent.$children as Sprite[], child, index);
    parent.$linked(child);
  }
  parent.$childrenChanged();
  if (!parent.$staged || child.$parent !== parent) return;
  cross(child, true);
  if (wasActive !== undefined && wasActive !== child.parent?.activeInTree) child.$refreshComponents();
}

export function detach(child: Sprite): void {
  const parent = child.$parent;
  if (parent !== null && cross(child, false)) parent.$unlink(child);
}

function isWithin(node: Sprite, other: Sprite): boolean {
  return node === other || (other.$children.length > 0 && other.contains(node));
}

function insert(children: Sprite[], child: Sprite, index: number): void {
  if (index >= children.length) children.push(child);
  else children.splice(Math.max(index, 0), 0, child);
}

/** How many walks that tell nodes of their entering or leaving are going on. */
let walks = 0;

/**
 * Takes a subtree onto the stage, or off it while the tree is still whole. False when a handler has put the node
 * elsewhere meanwhile: then that counts.
 */
function cross(node: Sprite, staged: boolean): boolean {
  const parent = node.$parent;
  if (node.$staged !== staged) setStaged(node, staged);
  else if (walks === 0) return true;
  walks++;
  try {
    settle(node);
  } finally {
    walks--;
  }
  return node.$parent === parent && node.$staged === staged;
}

function setStaged(node: Sprite, staged: boolean): void {
  node.$staged = staged;
  for (const child of node.$children) setStaged(child, staged);
}

/**
 * Tells each node, the upper ones first, that it has entered or left the stage. A handler may change the tree at will:
 * every change settles its own part at once, and this walk tells only those that still have something to be told. An error
 * of a handler must not leave half a screen standing.
 */
function settle(node: Sprite): void {
  const staged = node.$staged;
  if (staged !== node.$entered) {
    node.$entered = staged;
    guard(() => node.$crossed());
    for (const component of node.$components) guard(() => component.$refresh());
    if (node.$entered === staged) guard(() => node.emit(staged ? Event.DISPLAY : Event.UNDISPLAY));
  }
  if (node.$children.length > 0) for (const child of node.$children.slice()) settle(child);
}
