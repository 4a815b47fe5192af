import { type Texture, TexturePool } from 'pixi.js';
import { type Matrix, Rect } from '../geometry';
import type { Sprite } from '../sprite';
import type { StillLayer } from '../stillLayer';
import type { Area } from './batch';

/** In canvas pixels. */
const side = 512;
/** In px: pictures may reach a little beyond their size. */
const margin = 12;

const isSolid: ReadonlySet<number> = new Set([0]);

/** A part of a layer that keeps still, in canvas pixels from the layer's own origin. */
export interface Square {
  readonly area: Area;
  /** As `Batch.rects` takes it. */
  readonly rect: Float32Array;
  /** It shows what the layer no longer looks like, or nothing yet. */
  isOld: boolean;
  /** Null where the layer is empty. */
  texture: Texture | null;
  solid: ReadonlySet<number> | null;
  isSeen: boolean;
}

/** What the display keeps of a `StillLayer`: the squares that are in view. */
export class StillSquares {
  isSeen = false;
  private readonly squares = new Map<string, Square>();
  /** Canvas pixels for each px of the layer. */
  private scaleX = 0;
  private scaleY = 0;

  constructor(private readonly layer: StillLayer) {}

  /** Those that lie in an area of the canvas. */
  within({ x, y, width, height }: Area, { a, d }: Matrix, left: number, top: number): Square[] {
    if (a !== this.scaleX || d !== this.scaleY) this.release();
    this.scaleX = a;
    this.scaleY = d;
    this.findChanges();
    this.isSeen = true;
    const seen: Square[] = [];
    for (let row = Math.floor((y - top) / side); row * side + top < y + height; row++)
      for (let col = Math.floor((x - left) / side); col * side + left < x + width; col++) seen.push(this.squareAt(col, row));
    for (const square of seen) square.isSeen = true;
    for (const [key, square] of this.squares) {
      if (!square.isSeen) {
        letGo(square);
        this.squares.delete(key);
      }
      square.isSeen = false;
    }
    return seen;
  }

  /** The texture onto which a square is drawn anew. */
  textureFor(square: Square): Texture {
    const { x, y } = square.area;
    const area = new Rect(x / this.scaleX, y / this.scaleY, side / this.scaleX, side / this.scaleY);
    square.isOld = false;
    square.solid = this.layer.covers(area) ? isSolid : null;
    square.texture ??= TexturePool.getOptimalTexture({ width: side, height: side });
    return square.texture;
  }

  /** There is nothing to be drawn on this square. */
  empty(square: Square): void {
    square.isOld = false;
    letGo(square);
  }

  /** Lets go of all squares. */
  release(): void {
    for (const square of this.squares.values()) letGo(square);
    this.squares.clear();
  }

  /** All squares are to be drawn anew. */
  outdate(): void {
    for (const square of this.squares.values()) square.isOld = true;
  }

  private squareAt(col: number, row: number): Square {
    const key = `${col} ${row}`;
    let square = this.squares.get(key);
    if (square === undefined) {
      const x = col * side;
      const y = row * side;
      square = {
        area: { x, y, width: side, height: side },
        rect: new Float32Array([x, y, x + side, y + side, 0, 0, 1, 1]),
        isOld: true,
        texture: null,
        solid: null,
        isSeen: false,
      };
      this.squares.set(key, square);
    }
    return square;
  }

  private findChanges(): void {
    for (const child of this.layer.inDrawOrder) {
      if (!hasChanged(child)) continue;
      const shown = (child.view as { local: Matrix } | null)?.local;
      this.outdateAround(child, child.x, child.y);
      if (shown) this.outdateAround(child, shown.tx, shown.ty);
    }
  }

  private outdateAround({ width, height }: Sprite, x: number, y: number): void {
    const left = (x - margin) * this.scaleX;
    const top = (y - margin) * this.scaleY;
    const right = (x + width + margin) * this.scaleX;
    const bottom = (y + height + margin) * this.scaleY;
    for (const square of this.squares.values()) {
      const { area } = square;
      if (left < area.x + side && right > area.x && top < area.y + side && bottom > area.y) square.isOld = true;
    }
  }
}

function hasChanged(node: Sprite): boolean {
  if (node.changed !== 0) return true;
  const { children } = node;
  for (let i = 0; i < children.length; i++) if (hasChanged(children[i])) return true;
  return false;
}

function letGo(square: Square): void {
  if (square.texture !== null) TexturePool.returnTexture(square.texture);
  square.texture = null;
}
