/** What the player wants of a visitor: to hear what he has come for, to do it, or his thanks. */
export const VisitorOp = { LISTEN: 0, ACT: 1, COLLECT: 2 } as const;
