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

let changes: Sprite[] = [];

export function noteChange(node: Sprite): void {
  node.$noted = true;
  changes.push(node);
}

export function takeChanges(): Sprite[] {
  const taken = changes;
  changes = [];
  for (const node of taken) node.$noted = false;
  return taken.filter(node => node.onStage);
}
