import { Point, type Rect } from '../../engine';

interface XY {
  readonly x: number;
  readonly y: number;
}

/** A point to reckon with. Its operations change it and return it; angles are in radians. */
export class Vector2D extends Point {
  static create(x = 0, y = 0): Vector2D {
    return new Vector2D(x, y);
  }

  copy(other: XY): this {
    return this.set(other.x, other.y);
  }

  setPoint(point: XY): this {
    return this.copy(point);
  }

  setTempPoint(): this {
    return this.copy(Point.TEMP);
  }

  setXY(x: number, y: number): void {
    this.set(x, y);
  }

  clone(): Vector2D {
    return new Vector2D(this.x, this.y);
  }

  zero(): this {
    return this.set(0, 0);
  }

  isZero(): boolean {
    return this.x === 0 && this.y === 0;
  }

  rotate(angle: number): this {
    const { x, y } = this;
    const cos = Math.cos(angle);
    const sin = Math.sin(angle);
    return this.set(x * cos - y * sin, x * sin + y * cos);
  }

  rotateBy(centre: XY, angle: number): this {
    return this.subtract(centre).rotate(angle).add(centre);
  }

  /** Length 1; a zero vector comes to lie along x. */
  normalize(): this {
    return this.isZero() ? this.set(1, 0) : this.divide(this.length);
  }

  isNormalized(): boolean {
    return this.length === 1;
  }

  truncate(max: number): this {
    this.length = Math.min(max, this.length);
    return this;
  }

  reverse(): this {
    return this.set(-this.x, -this.y);
  }

  dotProd(other: XY): number {
    return this.x * other.x + this.y * other.y;
  }

  crossProduct(other: XY): number {
    return this.x * other.y - this.y * other.x;
  }

  /** On which side of this one the other lies: -1 or 1. */
  sign(other: XY): number {
    return this.perp.dotProd(other) < 0 ? -1 : 1;
  }

  dist(other: XY): number {
    return Math.sqrt(this.distSQ(other));
  }

  distSQ(other: XY): number {
    return (other.x - this.x) ** 2 + (other.y - this.y) ** 2;
  }

  add(other: XY): this {
    return this.set(this.x + other.x, this.y + other.y);
  }

  subtract(other: XY): this {
    return this.set(this.x - other.x, this.y - other.y);
  }

  multiply(factor: number): this {
    return this.set(this.x * factor, this.y * factor);
  }

  divide(divisor: number): this {
    return this.set(this.x / divisor, this.y / divisor);
  }

  equals(other: XY, epsilon = 0.000001): boolean {
    return Math.abs(this.x - other.x) < epsilon && Math.abs(this.y - other.y) < epsilon;
  }

  override toString(): string {
    return `[Vector2D(x:${this.x}y:${this.y})]`;
  }

  projectionOn(axis: Vector2D): number {
    return this.dotProd(axis.clone().normalize());
  }

  /** It points along the axis, also when this vector points against it. */
  projectionVector(axis: Vector2D): Vector2D {
    const projection = axis.clone();
    projection.length = Math.abs(this.projectionOn(axis));
    return projection;
  }

  /** A part of the way to the other; all of it by default. */
  lerp(other: XY, amount = 1): this {
    if (amount === 1) return this.copy(other);
    return this.set(this.x + (other.x - this.x) * amount, this.y + (other.y - this.y) * amount);
  }

  get length(): number {
    return Math.sqrt(this.lengthSQ);
  }

  set length(value: number) {
    const { angle } = this;
    this.set(Math.cos(angle) * value, Math.sin(angle) * value);
  }

  get lengthSQ(): number {
    return this.x * this.x + this.y * this.y;
  }

  get angle(): number {
    return Math.atan2(this.y, this.x);
  }

  set angle(value: number) {
    const { length } = this;
    this.set(Math.cos(value) * length, Math.sin(value) * length);
  }

  get perp(): Vector2D {
    return new Vector2D(-this.y, this.x);
  }

  /** The edges count. */
  inrect({ x, y, right, bottom }: Rect): boolean {
    return x <= this.x && this.x <= right && y <= this.y && this.y <= bottom;
  }

  incircle(centre: XY, radius: number): boolean {
    return this.distSQ(centre) <= radius * radius;
  }

  circlep(radius: number, angle: number): Vector2D {
    return new Vector2D(this.x + radius * Math.cos(angle), this.y + radius * Math.sin(angle));
  }

  /** Somewhere on a circle around this one. */
  radiusp(radius = 1): Vector2D {
    return this.circlep(radius, Math.random() * Math.PI * 2);
  }

  /** Somewhere in a sector around this one, more often near it; `start` and `end` in degrees. */
  random_sectorp(radius: number, start = 0, end = 90): Vector2D {
    const angle = start + Math.random() * (end - start);
    return this.circlep(Math.random() * radius, (angle * Math.PI) / 180);
  }
}
