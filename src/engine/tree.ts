import { Event } from './event';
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
  if (child === parent || (child.$children.length > 0 && child.contains(parent)))
    throw new Error('a node cannot be put into itself');

  const old = child.$parent;
  if (old === parent) {
    const children = parent.$children as Sprite[];
    children.splice(children.indexOf(child), 1);
    insert(children, child, index);
  } else {
    if (old !== null) {
      if (child.$staged && !parent.$staged && !leaveStage(child)) return;
      old.$unlink(child);
    }
    if (parent.$children === NONE) parent.$children = [];
    insert(parent.$children as Sprite[], child, index);
    parent.$linked(child);
  }
  parent.$childrenChanged();
  if (parent.$staged && !child.$staged) {
    setStaged(child, true);
    settle(child);
  }
}

export function detach(child: Sprite): void {
  if (child.$parent !== null && (!child.$staged || leaveStage(child))) child.$parent.$unlink(child);
}

function insert(children: Sprite[], child: Sprite, index: number): void {
  if (index >= children.length) children.push(child);
  else children.splice(Math.max(index, 0), 0, child);
}

/**
 * Takes a subtree off the stage while the tree is still whole. False when a handler has put the node elsewhere
 * meanwhile: then that counts.
 */
function leaveStage(node: Sprite): boolean {
  const parent = node.$parent;
  setStaged(node, false);
  settle(node);
  return node.$parent === parent && !node.$staged;
}

function setStaged(node: Sprite, staged: boolean): void {
  node.$staged = staged;
  for (const child of node.$children) setStaged(child, staged);
}

/**
 * Tells each node, the upper ones first, that it has entered or left the stage. A handler may change the tree at will:
 * every change settles its own part at once, and this walk tells only those that still have something to be told.
 */
function settle(node: Sprite): void {
  const staged = node.$staged;
  if (staged !== node.$entered) {
    node.$entered = staged;
    node.$crossed();
    for (const component of node.$components) component.$refresh();
    if (node.$entered === staged) node.emit(staged ? Event.DISPLAY : Event.UNDISPLAY);
  }
  if (node.$children.length > 0) for (const child of node.$children.slice()) settle(child);
}
