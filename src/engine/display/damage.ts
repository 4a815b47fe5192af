import type { TextureSource } from 'pixi.js';
import { type Area, type Batch, type Pass, quadWords, type Run } from './batch';
import type { FilterMatrix } from './filters';

/** Tiles are squares of 16 canvas pixels. */
const shift = 4;
const side = 1 << shift;

/** From left and top to right and bottom. */
export type Box = [left: number, top: number, right: number, bottom: number];

/** Remembers, tile by tile, what the canvas shows: where the next frame is the same, nothing needs to be drawn. */
export class Damage {
  private width = 0;
  private height = 0;
  private across = 0;
  private down = 0;
  private shown = new Int32Array(0);
  private next = new Int32Array(0);
  /** The last quad that hides all that lies behind it in a tile. */
  private lids = new Int32Array(0);
  /** What the textures of layers hold, which are used by turns. */
  private readonly layers = new Map<TextureSource, number>();
  /** What the textures hold that are kept from frame to frame. */
  private readonly kept = new WeakMap<TextureSource, number>();
  private readonly textures: number[] = [];
  private readonly filters: number[] = [];

  /** The canvas no longer shows what was drawn. */
  forget(): void {
    this.across = 0;
  }

  /** Compares a new frame with what the canvas shows. */
  find({ layers, canvas, floats }: Batch): void {
    const { width, height } = canvas.area;
    this.width = width;
    this.height = height;
    const across = Math.ceil(width / side);
    const down = Math.ceil(height / side);
    const isNew = across !== this.across || down !== this.down;
    if (isNew) {
      this.across = across;
      this.down = down;
      this.shown = new Int32Array(across * down);
      this.next = new Int32Array(across * down);
      this.lids = new Int32Array(across * down);
    }
    const words = new Uint32Array(floats.buffer);
    for (const layer of layers) {
      const content = this.read(layer, floats, words, null);
      (layer.isKept ? this.kept : this.layers).set(layer.texture.source, content);
    }
    this.next.fill(0);
    this.lids.fill(0);
    this.read(canvas, floats, words, this.next);
    this.layers.clear();
    // Whatever the canvas showed, no tile shows it still.
    if (isNew) for (let tile = 0; tile < this.next.length; tile++) this.shown[tile] = ~this.next[tile];
    [this.shown, this.next] = [this.next, this.shown];
  }

  /** What differs within a box, in whole tiles, as far as the quad can be seen there. */
  parts([left, top, right, bottom]: Readonly<Box>, quad = Infinity): Box[] {
    const first = left >> shift;
    const end = Math.ceil(right / side);
    const lastRow = Math.ceil(bottom / side);
    const parts: Box[] = [];
    let above: Box[] = [];
    for (let row = top >> shift; row < lastRow; row++) {
      const here: Box[] = [];
      for (let x = first; x < end; x++) {
        const from = x;
        while (x < end && this.isDue(row * this.across + x, quad)) x++;
        if (x === from) continue;
        let part = above.find(other => other[0] === from * side && other[2] === x * side);
        if (part === undefined) parts.push((part = [from * side, row * side, x * side, 0]));
        part[3] = (row + 1) * side;
        here.push(part);
      }
      above = here;
    }
    return parts;
  }

  /** Whether there is any. */
  touches([left, top, right, bottom]: Readonly<Box>, quad: number): boolean {
    const lastRow = Math.ceil(bottom / side);
    const end = Math.ceil(right / side);
    for (let row = top >> shift; row < lastRow; row++)
      for (let x = left >> shift; x < end; x++) if (this.isDue(row * this.across + x, quad)) return true;
    return false;
  }

  /** After a look, `next` holds what was shown before. */
  private isDue(tile: number, quad: number): boolean {
    return this.next[tile] !== this.shown[tile] && this.lids[tile] <= quad;
  }

  /** Notes each quad in the tiles that it touches. The result stands for all of them. */
  private read({ runs }: Pass, floats: Float32Array, words: Uint32Array, tiles: Int32Array | null): number {
    let all = 0;
    for (const run of runs) {
      if (run.from === run.to) continue;
      const seed = this.seed(run);
      for (let quad = run.from * quadWords; quad < run.to * quadWords; quad += quadWords) {
        const slots = words[quad + 5];
        let hash = mix(mix(seed, this.textures[slots & 255]), words[quad + 4]);
        const filter = (slots >> 8) & 255;
        if (filter > 0) hash = mix(hash, this.filters[filter - 1]);
        for (let corner = quad; corner < quad + quadWords; corner += 6)
          hash = mix(mix(mix(mix(hash, words[corner]), words[corner + 1]), words[corner + 2]), words[corner + 3]);
        all = mix(all, hash);
        if (tiles === null) continue;
        const box = boxOf(floats, quad, run.scissor);
        if (slots >>> 24 > 0 && filter === 0 && words[quad + 4] >>> 24 === 255) this.cover(box, quad / quadWords, tiles);
        this.note(hash, box, tiles);
      }
    }
    return all;
  }

  /** An opaque picture covers these tiles: changes behind it need no drawing. */
  private cover([left, top, right, bottom]: Box, quad: number, tiles: Int32Array): void {
    const { across, down } = this;
    const end = right === this.width ? across : right >> shift;
    const lastRow = bottom === this.height ? down : bottom >> shift;
    for (let row = Math.ceil(top / side); row < lastRow; row++)
      for (let tile = row * across + Math.ceil(left / side); tile < row * across + end; tile++) {
        tiles[tile] = 0;
        this.lids[tile] = quad;
      }
  }

  private note(hash: number, [left, top, right, bottom]: Box, tiles: Int32Array): void {
    const lastRow = Math.ceil(bottom / side);
    const end = Math.ceil(right / side);
    for (let row = top >> shift; row < lastRow; row++)
      for (let tile = row * this.across + (left >> shift); tile < row * this.across + end; tile++)
        tiles[tile] = Math.imul(tiles[tile], 31) + hash;
  }

  private seed({ textures, filters, scissor, masks }: Run): number {
    textures.forEach((source, slot) => {
      this.textures[slot] = this.layers.get(source) ?? this.kept.get(source) ?? source.uid;
    });
    filters.forEach((filter, slot) => {
      this.filters[slot] = hashOf(filter);
    });
    return mix(mix(mix(mix(Number(masks), scissor.x), scissor.y), scissor.width), scissor.height);
  }
}

const box: Box = [0, 0, 0, 0];

/** What the quad covers of the area. The same box each time: it is good until the next call. */
export function boxOf(floats: Float32Array, quad: number, { x, y, width, height }: Area): Box {
  const x0 = floats[quad];
  const x1 = floats[quad + 6];
  const x2 = floats[quad + 12];
  const x3 = floats[quad + 18];
  const y0 = floats[quad + 1];
  const y1 = floats[quad + 7];
  const y2 = floats[quad + 13];
  const y3 = floats[quad + 19];
  box[0] = Math.max(Math.min(x0, x1, x2, x3), x);
  box[1] = Math.max(Math.min(y0, y1, y2, y3), y);
  box[2] = Math.min(Math.max(x0, x1, x2, x3), x + width);
  box[3] = Math.min(Math.max(y0, y1, y2, y3), y + height);
  return box;
}

function hashOf(filter: FilterMatrix): number {
  return new Int32Array(filter.buffer).reduce((hash, value) => mix(hash, value), 0);
}

function mix(hash: number, value: number): number {
  const mixed = Math.imul(hash ^ value, 0x9e3779b1);
  return mixed ^ (mixed >>> 15);
}
