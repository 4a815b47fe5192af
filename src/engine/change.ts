import type { Sprite } from './sprite';

/** What changed on a node since it was last drawn. */
export const Change = {
  Place: 1,
  /** Alpha, visibility, filters, grey, mask, clip, own zOrder. */
  Look: 2,
  /** Children came, went or changed their order of drawing. */
  Children: 4,
  Size: 8,
  Picture: 16,
  Drawing: 32,
  Text: 64,
  Skeleton: 128,
} as const;

/** Null until a display asks for changes for the first time. */
let changes: Sprite[] | null = null;

export function noteChange(node: Sprite): void {
  if (changes === null) return;
  node.$noted = true;
  changes.push(node);
}

/** Null at the first call: nothing was kept until then. */
export function takeChanges(): Sprite[] | null {
  const taken = changes;
  changes = [];
  if (taken === null) return null;
  for (const node of taken) node.$noted = false;
  return taken.filter(node => node.$staged);
}
