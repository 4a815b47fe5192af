import type { Size } from '../sprite';

/** Where the equal cells of a list stand: lines of cells side by side, one line after the other as the list scrolls. */
export class CellGrid {
  private readonly stepX: number;
  private readonly stepY: number;

  constructor(
    readonly count: number,
    /** How many cells a line has. */
    readonly across: number,
    /** Whether the lines stand from left to right instead of one below the other. */
    readonly sideways: boolean,
    readonly cell: Size,
    private readonly gapX: number,
    private readonly gapY: number,
  ) {
    this.stepX = cell.width + gapX;
    this.stepY = cell.height + gapY;
  }

  get width(): number {
    return this.sideways ? this.lines * this.stepX - this.gapX : Math.min(this.across, this.count) * this.stepX - this.gapX;
  }

  get height(): number {
    return this.sideways ? Math.min(this.across, this.count) * this.stepY - this.gapY : this.lines * this.stepY - this.gapY;
  }

  xOf(index: number): number {
    return this.stepX * (this.sideways ? Math.floor(index / this.across) : index % this.across);
  }

  yOf(index: number): number {
    return this.stepY * (this.sideways ? index % this.across : Math.floor(index / this.across));
  }

  /** How far to scroll until the line of an entry comes first. In a list of single cells fractions count. */
  offsetOf(index: number): number {
    return this.step * (this.across === 1 ? index : Math.floor(index / this.across));
  }

  /** The entries that can be seen through a window of this length, from the first up to and without the last. */
  inView(from: number, length: number): [first: number, end: number] {
    const size = Math.max(this.sideways ? this.cell.width : this.cell.height, 1);
    const first = Math.max(Math.floor((from - size) / this.step) + 1, 0);
    const end = Math.ceil((from + length) / this.step);
    return [Math.min(first * this.across, this.count), Math.min(end * this.across, this.count)];
  }

  private get lines(): number {
    return Math.ceil(this.count / this.across);
  }

  private get step(): number {
    return Math.max(this.sideways ? this.stepX : this.stepY, 1);
  }
}

/** How many cells fit side by side. */
export function fitting(room: number, size: number, gap: number): number {
  return Math.max(Math.floor((room + gap) / Math.max(size + gap, 1) + 0.001), 1);
}
