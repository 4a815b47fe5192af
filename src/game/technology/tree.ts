interface Place {
  /** -1 left, 0 in the middle, 1 right. */
  column: number;
  /** From below. */
  row: number;
  /** The positions that come first. */
  after: readonly number[];
}

const shapes: readonly (readonly Place[])[] = [
  [
    { column: 0, row: 0, after: [] },
    { column: -1, row: 1, after: [1] },
    { column: 1, row: 1, after: [1] },
    { column: -1, row: 2, after: [2] },
    { column: 1, row: 2, after: [3] },
    { column: 0, row: 3, after: [4, 5] },
  ],
  [
    { column: 0, row: 0, after: [] },
    { column: -1, row: 1, after: [1] },
    { column: 0, row: 1, after: [1] },
    { column: 1, row: 1, after: [1] },
    { column: -1, row: 2, after: [2] },
    { column: 1, row: 2, after: [4] },
  ],
];

/** How the technologies of a grade stand, by their positions from 1. */
export const treeOf = (group: number): readonly Place[] => shapes[(group - 1) % shapes.length];
