import type { Element } from './jsx-runtime';

export interface Scene {
  path: string;
  root: Element;
}

/** A scene, whose file is `res/image/com/config/<path>.json`, and whose view class is `view(path)`. */
export function scene(path: string, root: Element): Scene {
  return { path, root };
}

export interface Ref {
  ref: string;
}

/** In the properties of a component: the node of this name. */
export const ref = (name: string): Ref => ({ ref: name });
