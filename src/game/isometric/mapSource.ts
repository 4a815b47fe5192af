import type { Cell } from './Grid';

/** A map as a developer writes it. README.md explains the format. */
export interface MapSource {
  /** Decides the colours and the trees: one of the names in `art/scenery/view.ts`, such as "day" or "snow". */
  mood: string;
  /** Decides the colour of tents and banners: one of the names in `art.ts`, such as "red". */
  army?: string;
  /** Colour of the other army, if there are two. */
  rival?: string;
  /** A line for each row, and a character for each column. */
  rows: string;
}

export type Ground = 'meadow' | 'grove' | 'path' | 'paving' | 'water' | 'bridge';

interface Sign {
  /** If it is missing, paths lead through. Elsewhere it is a meadow, unless a grove or paving lies to the left. */
  ground?: Ground;
  /** What stands on the cell. It blocks the way. */
  object?: string;
  /** It belongs to the other army. */
  isRivals?: true;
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
  '%': { ground: 'meadow', object: 'rampart' },
  G: { ground: 'meadow', object: 'bastion', isRivals: true },
  '(': { object: 'tent', isRivals: true },
  ')': { object: 'banner', isRivals: true },
  M: { object: 'crag' },
  E: { object: 'house' },
  P: { object: 'pavilion' },
  Z: { object: 'pagoda' },
  $: { object: 'stall' },
  K: { object: 'well' },
  '&': { object: 'wine' },
  Q: { ground: 'water', object: 'boat' },
  O: { ground: 'water', object: 'lotus' },
  Y: { object: 'willow' },
  N: { object: 'bamboo' },
  '|': { object: 'bareTree' },
  U: { object: 'yurt' },
  '@': { object: 'sheep' },
  '^': { object: 'cairn' },
  '/': { object: 'catapult' },
  '!': { object: 'beacon' },
  '+': { object: 'haystack' },
  '-': { object: 'grave' },
  '*': { object: 'zither' },
  i: { object: 'torch' },
  r: { object: 'rack' },
};

export interface SourceCell extends Cell {
  sign: string;
  /** Null if the cell is empty. */
  ground: Ground | null;
  /** Empty for none. */
  object: string;
  isRivals: boolean;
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
      const ground = groundAt(lines, col, row);
      const { object = '', isRivals = false } = signs[sign] ?? {};
      const isWalkable = ground !== null && ground !== 'water' && object === '';
      cells.push({ col, row, sign, ground, object, isRivals, isWalkable });
    }
  return { cols, rows: lines.length, cells };
}

function groundAt(lines: readonly string[], col: number, row: number): Ground | null {
  const sign = lines[row][col] ?? ' ';
  if (sign === ' ') return null;
  const ground = signs[sign]?.ground;
  if (ground) return ground;
  const groundOf = (line: string | undefined, at: number) => signs[line?.[at] ?? '']?.ground ?? '';
  const isWay = (other: string) => ['path', 'paving', 'bridge'].includes(other);
  const across = [groundOf(lines[row], col - 1), groundOf(lines[row], col + 1)];
  const down = [groundOf(lines[row - 1], col), groundOf(lines[row + 1], col)];
  for (const sides of [across, down]) if (sides.every(isWay)) return sides.includes('paving') ? 'paving' : 'path';
  const left = col === 0 ? null : groundAt(lines, col - 1, row);
  return left === 'grove' || left === 'paving' ? left : 'meadow';
}

/** The cells that are marked for code to find, by their digits and small letters. */
export function marksOf(source: MapSource): Map<string, Cell> {
  const marked = parseMap(source).cells.filter(({ sign }) => sign !== ' ' && !(sign in signs));
  return new Map(marked.map(({ sign, col, row }) => [sign, { col, row }]));
}

export function cellMarked(source: MapSource, mark: string): Cell {
  const found = marksOf(source).get(mark);
  if (!found) throw new Error(`The map has no mark ${mark}`);
  return found;
}
