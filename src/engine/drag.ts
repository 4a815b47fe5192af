import type { Sprite } from './sprite';

/** Filled by the pointer input, which does the dragging. */
export const dragging = {
  start: (_node: Sprite): void => {},
  stop: (_node: Sprite): void => {},
};
