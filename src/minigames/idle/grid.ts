export const RoleDirection = { Up: 0, Left: 1, Down: 2, Right: 3 } as const;
export type RoleDirection = (typeof RoleDirection)[keyof typeof RoleDirection];

/** What the cells of a chapter hold. A monster is 10 and the blows that it still takes. */
export const Cell = { FREE: 0, BLOCK: 1, MONSTER: 10, HERO: 20 } as const;

export type Point = readonly [x: number, y: number];

/** By direction. */
const steps: readonly Point[] = [
  [0, -1],
  [-1, 0],
  [0, 1],
  [1, 0],
];

interface Piece {
  mX: number;
  mY: number;
}

export interface Fighter extends Piece {
  mDir: RoleDirection;
}

export interface Foe extends Piece {
  /** The blows that it still takes. */
  mType: number;
}

export const weaponCosts = [50, 70, 80, 60] as const;

/** The cells that each weapon strikes: how far ahead, and how far to the side. */
const weapons: readonly (readonly Point[])[] = [
  [[1, 0]],
  [
    [1, 0],
    [2, 0],
  ],
  [
    [1, 0],
    [1, -1],
    [1, 1],
  ],
  [[2, 0]],
];

/** The floor of a chapter: who stands where, and what steps and blows do to it. */
export class Grid {
  constructor(
    readonly gridData: number[],
    readonly repeatX: number,
  ) {}

  /** Whoever moves takes his sign along. Tells whether there was room. */
  characterMove(piece: Piece, direction: RoleDirection, sign: number): boolean {
    const [dx, dy] = steps[direction];
    const x = piece.mX + dx;
    const y = piece.mY + dy;
    if (!this.isInside(x, y) || this.gridData[this.indexOf(x, y)] > Cell.FREE) return false;
    this.gridData[this.indexOf(piece.mX, piece.mY)] = Cell.FREE;
    this.gridData[this.indexOf(x, y)] = sign;
    piece.mX = x;
    piece.mY = y;
    return true;
  }

  collectTargetPoints(weapon: number, { mX, mY, mDir }: Fighter): Point[] {
    const [dx, dy] = steps[mDir];
    return weapons[weapon]
      .map(([ahead, aside]): Point => [mX + dx * ahead + Math.abs(dy) * aside, mY + dy * ahead + Math.abs(dx) * aside])
      .filter(([x, y]) => this.isInside(x, y));
  }

  /** Strikes cell after cell, so that a monster may be driven into the next blow. Tells who was hit. */
  strike<F extends Foe>(weapon: number, hero: Fighter, monsters: readonly F[]): Set<F> {
    const hit = new Set<F>();
    for (const [x, y] of this.collectTargetPoints(weapon, hero)) {
      const monster = monsters.find(({ mX, mY, mType }) => mX === x && mY === y && mType > 0);
      if (!monster) continue;
      hit.add(monster);
      monster.mType--;
      if (monster.mType === 0) this.gridData[this.indexOf(x, y)] = Cell.FREE;
      else this.characterMove(monster, hero.mDir, Cell.MONSTER + monster.mType);
    }
    return hit;
  }

  private indexOf(x: number, y: number): number {
    return x + y * this.repeatX;
  }

  private isInside(x: number, y: number): boolean {
    return x >= 0 && x < this.repeatX && y >= 0 && y < this.gridData.length / this.repeatX;
  }
}
