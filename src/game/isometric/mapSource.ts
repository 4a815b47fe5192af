import type { Cell } from './Grid';

/** A map as a developer writes it. README.md explains the format. */
export interface MapSource {
  /** Decides the colours and the trees: one of the names in `art/scenery/view.ts`, such as "day" or "snow". */
  mood: string;
  /** Decides the colour of tents and banners: one of the names in `art.ts`, such as "red". */
  army?: string;
  /** A line for each row, and a character for each column. */
  rows: string;
}

export type Ground = 'meadow' | 'grove' | 'path' | 'paving' | 'water' | 'bridge';

interface Sign {
  /** If it is missing, the ground is the same as in the cell to the left. Beside water it is a meadow. */
  ground?: Ground;
  /** What stands on the cell. It blocks the way. */
  object?: string;
}

/** What the characters mean. The objects are drawn in `art.ts`. */
const signs: Record<string, Sign> = {
  '.': { ground: 'meadow' },
  ',': { ground: 'grove' },
  ':': { ground: 'path' },
  '#': { ground: 'paving' },
  '~': { ground: 'water' },
  '=': { ground: 'bridge' },
  T: { ground: 'grove', object: 'tree' },
  o: { object: 'stone' },
  R: { object: 'rock' },
  A: { object: 'tent' },
  W: { object: 'tower' },
  F: { object: 'palisade' },
  B: { object: 'banner' },
  X: { object: 'barricade' },
  D: { object: 'drum' },
  S: { object: 'spears' },
  C: { object: 'cart' },
  J: { object: 'jars' },
  I: { object: 'fire' },
  H: { object: 'hut' },
  L: { object: 'lantern' },
  V: { object: 'altar' },
};

export interface SourceCell extends Cell {
  sign: string;
  /** Null if the cell is empty. */
  ground: Ground | null;
  /** Empty for none. */
  object: string;
  isWalkable: boolean;
}

export interface ParsedMap {
  cols: number;
  rows: number;
  /** All rows of the first column, then those of the second, and so on. */
  cells: SourceCell[];
}

export function parseMap({ rows: text }: MapSource): ParsedMap {
  const lines = text.split('\n').filter(line => line.trim() !== '');
  const cols = Math.max(...lines.map(line => line.length));
  const cells: SourceCell[] = [];
  for (let col = 0; col < cols; col++)
    for (let row = 0; row < lines.length; row++) {
      const sign = lines[row][col] ?? ' ';
      const ground = groundAt(lines[row], col);
      const object = signs[sign]?.object ?? '';
      const isWalkable = ground !== null && ground !== 'water' && object === '';
      cells.push({ col, row, sign, ground, object, isWalkable });
    }
  return { cols, rows: lines.length, cells };
}

function groundAt(line: string, col: number): Ground | null {
  const sign = line[col] ?? ' ';
  if (sign === ' ') return null;
  const ground = signs[sign]?.ground;
  if (ground) return ground;
  const left = col === 0 ? null : groundAt(line, col - 1);
  return left === null || left === 'water' || left === 'bridge' ? 'meadow' : left;
}

/** The cell that is marked with this digit. */
export function cellMarked(source: MapSource, mark: string): Cell {
  const found = parseMap(source).cells.find(({ sign }) => sign === mark);
  if (!found) throw new Error(`The map has no mark ${mark}`);
  return { col: found.col, row: found.row };
}
