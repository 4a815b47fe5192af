import { hold, itemOf, makers, node } from './item';
import type { Element } from './jsx-runtime';
import { type Size, sizeOf } from './sizes';

/** All scenes by path, for those that others are nested in. */
export const scenes = new Map<string, Element>();

export function sceneSize(type: string): Size {
  const root = scenes.get(type);
  if (!root) throw new Error(`<node type="${type}"> is no scene, so it needs a width and a height`);
  return sizeOf(itemOf(root));
}

makers.node = ({ type, children, ...props }, tone) => hold(node(type, props, { natural: () => sceneSize(type) }), children, tone);
