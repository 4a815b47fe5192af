import { Point } from '../../engine';

export const CELL_WIDTH = 126;
export const CELL_HEIGHT = 63;

export interface Cell {
  readonly col: number;
  readonly row: number;
}

/** Whether two cells share an edge, or are the same. */
export const isBeside = (a: Cell, b: Cell) => Math.abs(a.col - b.col) + Math.abs(a.row - b.row) <= 1;

/** Converts between cells and positions on the map. Columns run down to the right, rows run down to the left. */
export class Grid {
  /** Size of the map in px. */
  readonly width: number;
  readonly height: number;
  /** Distance of the first cell from the left edge of the map. */
  private readonly indent: number;

  constructor(
    readonly cols: number,
    readonly rows: number,
  ) {
    this.width = ((cols + rows) * CELL_WIDTH) / 2;
    this.height = ((cols + rows) * CELL_HEIGHT) / 2;
    this.indent = ((rows - 1) * CELL_WIDTH) / 2;
  }

  centreOf({ col, row }: Cell): Point {
    const x = (CELL_WIDTH / 2) * (col - row) + this.indent + CELL_WIDTH / 2;
    const y = (CELL_HEIGHT / 2) * (col + row) + CELL_HEIGHT / 2;
    return new Point(x, y);
  }

  /** The cell at a position. It may lie outside the map. */
  cellAt(x: number, y: number): Cell {
    const across = (x - CELL_WIDTH / 2 - this.indent) / CELL_WIDTH;
    const down = y / CELL_HEIGHT;
    return { col: Math.floor(down + across), row: Math.floor(down - across) };
  }
}
