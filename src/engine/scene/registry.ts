import type { Component } from '../component';
import { Entries } from '../entries';
import type { Sprite } from '../sprite';

const nodeTypes = new Entries<string, new () => Sprite>();
const componentTypes = new Entries<string, new () => Component>();

/** Gives a node type of scene files its class. The path of a scene may be a type: where it is nested, it becomes that class. */
export function registerNode(type: string, make: new () => Sprite): void {
  nodeTypes.enter(type, make);
}

export function registerComponent(type: string, make: new () => Component): void {
  componentTypes.enter(type, make);
}

export const nodeType = (type: string) => nodeTypes.get(type);

/** Null for a type that nobody has registered by now: it does nothing, and the console names it once. */
export function componentType(type: string): (new () => Component) | null {
  const known = componentTypes.get(type);
  if (known) return known;
  if (known === undefined) console.warn(`No component is registered as "${type}"`);
  componentTypes.set(type, null!);
  return null;
}
