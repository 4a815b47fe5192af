/** What a cell of the relic holds. */
export const CellState = {
  DARK: 1,
  STAMINA: 2,
  /** May be turned. */
  LIT: 3,
  EMPTY: 4,
  ROCK: 5,
  ITEM: 6,
  HEALING: 7,
  MONSTERS: 8,
  SHOP: 9,
  STATUE: 10,
  CHEST: 11,
  /** Barred until the statue is beaten; so is the strongbox. */
  GATE: 12,
  STAIRS: 13,
  ENERGY: 14,
  /** An explorer of another guild. */
  INTRUDER: 15,
  STRONGBOX: 16,
  UNLOCKED: 17,
} as const;

/** How a cell looks, what a tap does there, and what the explorer who goes on by himself makes of it. */
interface CellKind {
  /** What its picture lies on: slabs cover the ground, things stand on it; those that can be picked up float. */
  lies?: 'slab' | 'thing' | 'floating';
  isGray?: boolean;
  shakes?: boolean;
  /** An effect that plays over it without end. */
  effect?: string;
  /** What the player is told at a tap. */
  note?: string;
  /** Nothing is asked of the server. */
  isIdle?: boolean;
  /** What the player leaves behind when he goes on to the next layer. */
  leaves?: 'item' | 'unexplored';
  /** The explorer turns it, or has nothing left to do there. */
  isTurned?: boolean;
  isFinished?: boolean;
}

const KEY = '10420';

const cellKinds: Readonly<Record<number, CellKind>> = {
  [CellState.DARK]: { lies: 'slab', isGray: true, note: '你只能翻开亮色格子', isIdle: true, leaves: 'unexplored' },
  [CellState.STAMINA]: { lies: 'floating', leaves: 'item', isTurned: true },
  [CellState.LIT]: { lies: 'slab', leaves: 'unexplored', isTurned: true },
  [CellState.EMPTY]: { isIdle: true, isFinished: true },
  [CellState.ROCK]: { lies: 'slab', isIdle: true, isFinished: true },
  [CellState.ITEM]: { lies: 'floating', leaves: 'item', isTurned: true },
  [CellState.HEALING]: { lies: 'floating', leaves: 'item', isTurned: true },
  [CellState.MONSTERS]: { isTurned: true },
  [CellState.SHOP]: { lies: 'thing' },
  [CellState.STATUE]: { lies: 'thing', isTurned: true },
  [CellState.CHEST]: { lies: 'thing', shakes: true, effect: KEY, leaves: 'item', isTurned: true },
  [CellState.GATE]: { lies: 'thing', effect: 'mj_menguan', note: '需要战胜守关雕像获得钥匙后方可进入下一层' },
  [CellState.STAIRS]: { lies: 'thing', effect: 'mj_menkai' },
  [CellState.ENERGY]: { lies: 'floating', isTurned: true },
  [CellState.INTRUDER]: { lies: 'thing' },
  [CellState.STRONGBOX]: { lies: 'thing', shakes: true, note: '需要战胜守关雕像获得钥匙后方能开启宝箱' },
  [CellState.UNLOCKED]: { lies: 'thing', shakes: true, effect: KEY, isTurned: true, isFinished: true },
};

export const kindOf = (status: number): CellKind => cellKinds[status] ?? {};
