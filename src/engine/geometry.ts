// The fields have their numbers before the constructors set them: one that was undefined for a moment costs the browser
// an object at every change, and these change thousands of times a frame.

export class Point {
  /** For whoever needs one for a moment only. */
  static readonly TEMP = new Point();

  x = 0;
  y = 0;

  constructor(x = 0, y = 0) {
    this.set(x, y);
  }

  set(x: number, y: number): this {
    this.x = x;
    this.y = y;
    return this;
  }
}

export class Rect {
  constructor(
    public x = 0,
    public y = 0,
    public width = 0,
    public height = 0,
  ) {}

  get right(): number {
    return this.x + this.width;
  }

  get bottom(): number {
    return this.y + this.height;
  }

  contains(x: number, y: number): boolean {
    return x >= this.x && y >= this.y && x < this.x + this.width && y < this.y + this.height;
  }
}

/** x' = a·x + c·y + tx, y' = b·x + d·y + ty */
export class Matrix {
  a = 1;
  b = 0;
  c = 0;
  d = 1;
  tx = 0;
  ty = 0;

  constructor(a = 1, b = 0, c = 0, d = 1, tx = 0, ty = 0) {
    this.a = a;
    this.b = b;
    this.c = c;
    this.d = d;
    this.tx = tx;
    this.ty = ty;
  }

  apply(point: Point): Point {
    const { x, y } = point;
    return point.set(this.a * x + this.c * y + this.tx, this.b * x + this.d * y + this.ty);
  }

  /** The way back. A matrix that flattens everything leads to the origin. */
  applyInverse(point: Point): Point {
    const det = this.a * this.d - this.b * this.c;
    if (det === 0) return point.set(0, 0);
    const x = point.x - this.tx;
    const y = point.y - this.ty;
    return point.set((this.d * x - this.c * y) / det, (this.a * y - this.b * x) / det);
  }

  /** This matrix, then the outer one. */
  append(outer: Matrix): this {
    return this.join(this, outer);
  }

  /** The inner matrix, then the outer one. */
  join({ a, b, c, d, tx, ty }: Matrix, outer: Matrix): this {
    this.a = outer.a * a + outer.c * b;
    this.b = outer.b * a + outer.d * b;
    this.c = outer.a * c + outer.c * d;
    this.d = outer.b * c + outer.d * d;
    this.tx = outer.a * tx + outer.c * ty + outer.tx;
    this.ty = outer.b * tx + outer.d * ty + outer.ty;
    return this;
  }
}
