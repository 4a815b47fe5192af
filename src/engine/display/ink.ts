import type { Matrix } from '../geometry';
import type { Sprite } from '../sprite';
import type { Batch } from './batch';

/** Draws what a node shows by itself, without its children. */
export interface Ink {
  /** Some of the node's `Change` bits were set since the last call. */
  update(changed: number): void;
  /** `at` leads from the node's px to canvas pixels. */
  draw(batch: Batch, at: Matrix, alpha: number): void;
}

type NodeKind<T extends Sprite> = abstract new (...args: any[]) => T;

const makers = new Map<unknown, (node: any) => Ink>();

/** Nodes of this class, and of those derived from it, are drawn like this. */
export function drawWith<T extends Sprite>(kind: NodeKind<T>, make: (node: T) => Ink): void {
  makers.set(kind, make);
}

export function makeInk(node: Sprite): Ink | null {
  for (let kind = node.constructor; kind !== Function.prototype; kind = Object.getPrototypeOf(kind)) {
    const make = makers.get(kind);
    if (make !== undefined) return make(node);
  }
  return null;
}
