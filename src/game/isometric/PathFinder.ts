import type { Cell } from './Grid';

interface Node extends Cell {
  isWalkable: boolean;
  /** Steps from the start to this cell. */
  walked: number;
  /** Least number of steps from here to the goal. */
  left: number;
  /** Sum of both. */
  total: number;
  from: Node | null;
}

/** Figures walk to the four cells that share an edge with theirs. The search tries them in this order. */
const neighbours = [
  [1, 0],
  [0, 1],
  [-1, 0],
  [0, -1],
] as const;

const distance = (a: Cell, b: Cell) => Math.abs(a.col - b.col) + Math.abs(a.row - b.row);

/** Finds the shortest path between two cells (A* search), and knows which cells are blocked. */
export class PathFinder {
  private readonly nodes: readonly Node[];

  /** `walkable` has all rows of the first column, then those of the second, and so on. */
  constructor(
    private readonly cols: number,
    private readonly rows: number,
    walkable: readonly boolean[],
  ) {
    this.nodes = walkable.map((isWalkable, i) => ({
      col: Math.floor(i / rows),
      row: i % rows,
      isWalkable,
      walked: 0,
      left: 0,
      total: 0,
      from: null,
    }));
  }

  /** Cells outside the map are blocked. */
  isBlocked(cell: Cell): boolean {
    return !this.nodeAt(cell)?.isWalkable;
  }

  setBlocked(cell: Cell, isBlocked: boolean): void {
    const node = this.nodeAt(cell);
    if (node) node.isWalkable = !isBlocked;
  }

  /**
   * Returns the cells to walk through: without the start, and with the goal. If the goal is blocked, the path ends beside it.
   * The path is empty if there is no need to walk, and null if the goal cannot be reached.
   */
  find(from: Cell, to: Cell): Cell[] | null {
    const start = this.nodeAt(from);
    const goal = this.nodeAt(to);
    if (!start || !goal) return null;

    const open: Node[] = [];
    const closed: Node[] = [];
    const visited = new Set<Node>([start]);
    start.walked = 0;
    start.left = distance(start, goal);
    start.total = start.left;
    start.from = null;

    for (let node = start; node !== goal; ) {
      for (const [across, down] of neighbours) {
        const next = this.nodeAt({ col: node.col + across, row: node.row + down });
        if (!next?.isWalkable) continue;
        const walked = node.walked + 1;
        const left = distance(next, goal);
        if (visited.has(next) && next.total <= walked + left) continue;
        next.walked = walked;
        next.left = left;
        next.total = walked + left;
        next.from = node;
        if (!visited.has(next)) open.push(next);
        visited.add(next);
      }
      closed.push(node);
      if (open.length === 0) {
        const substitute = nearestTo(goal, closed, start);
        return substitute && this.find(start, substitute);
      }
      sort(open);
      node = open.shift()!;
    }
    return pathTo(goal);
  }

  private nodeAt({ col, row }: Cell): Node | undefined {
    const isInside = col >= 0 && row >= 0 && col < this.cols && row < this.rows;
    return isInside ? this.nodes[col * this.rows + row] : undefined;
  }
}

/**
 * Sorts by `total`. Don't replace this by `Array.sort`: the order in which it leaves equal nodes decides which of several
 * equally short paths is taken.
 */
function sort(open: Node[]): void {
  for (let i = 0; i < open.length; i++)
    for (let k = i + 1; k < open.length; k++) {
      if (open[i].total <= open[k].total) continue;
      const node = open[i];
      open[i] = open[k];
      open[k] = node;
    }
}

/** Chooses another goal when the real one cannot be reached: of the cells next to it, the one nearest to the start. */
function nearestTo(goal: Node, reached: readonly Node[], start: Node): Node | null {
  const least = Math.min(...reached.map(node => node.left));
  const nearest = reached.filter(node => node.left === least);
  const end = nearest.reduce((best, node) => (distance(node, start) < distance(best, start) ? node : best));
  const isNextToGoal = Math.abs(end.col - goal.col) < 2 && Math.abs(end.row - goal.row) < 2;
  return isNextToGoal ? end : null;
}

function pathTo(goal: Node): Cell[] {
  const path: Cell[] = [];
  for (let node = goal; node.from !== null; node = node.from) path.unshift({ col: node.col, row: node.row });
  return path;
}
