/**
 * Changes the colours of a node and all below it: 20 numbers, a row of five each for red, green, blue and alpha. The
 * fifth of a row is added, 255 being full.
 */
export class ColourFilter {
  readonly matrix: readonly number[];

  constructor(matrix: readonly number[] | string) {
    const numbers = typeof matrix === 'string' ? matrix.split(',').map(Number) : [...matrix];
    if (numbers.length !== 20 || numbers.some(Number.isNaN)) throw new Error(`not a colour matrix: ${matrix}`);
    this.matrix = numbers;
  }

  static readonly grey = new ColourFilter([
    0.3086, 0.6094, 0.082, 0, 0, 0.3086, 0.6094, 0.082, 0, 0, 0.3086, 0.6094, 0.082, 0, 0, 0, 0, 0, 1, 0,
  ]);
  static readonly dim = new ColourFilter([0.5, 0, 0, 0, 0, 0, 0.5, 0, 0, 0, 0, 0, 0.5, 0, 0, 0, 0, 0, 1, 0]);
}
