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

/** In the properties of a component: the node of this name, or a component on it. */
export const ref = (name: string, component?: keyof SceneComponents): Ref => ({ ref: component ? `${name}.${component}` : name });

/** The same: another scene, from which code makes nodes. */
export const prefab = (path: keyof ScenePaths): Ref => ({ ref: path });
