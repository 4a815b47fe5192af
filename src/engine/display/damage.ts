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
  /** What differs between the last two frames. */
  boxes: Box[] = [];
  private across = 0;
  private down = 0;
  private shown = new Int32Array(0);
  private next = new Int32Array(0);
  /** What the textures of layers hold, which are used by turns. */
  private readonly layers = new Map<TextureSource, number>();
  private readonly textures: number[] = [];
  private readonly filters: number[] = [];

  /** The canvas no longer shows what was drawn. */
  forget(): void {
    this.across = 0;
  }

  find({ layers, canvas, floats }: Batch): void {
    const { width, height } = canvas.area;
    const across = Math.ceil(width / side);
    const down = Math.ceil(height / side);
    const isNew = across !== this.across || down !== this.down;
    if (isNew) Object.assign(this, { across, down, shown: new Int32Array(across * down), next: new Int32Array(across * down) });
    const words = new Uint32Array(floats.buffer);
    for (const layer of layers) this.layers.set(layer.texture.source, this.read(layer, floats, words, null));
    this.next.fill(0);
    this.read(canvas, floats, words, this.next);
    this.layers.clear();
    // Whatever the canvas showed, no tile shows it still.
    if (isNew) for (let tile = 0; tile < this.next.length; tile++) this.shown[tile] = ~this.next[tile];
    this.boxes = this.compare();
    [this.shown, this.next] = [this.next, this.shown];
  }

  touches([left, top, right, bottom]: Box): boolean {
    // After a look, `next` holds what was shown before.
    const { shown, next, across } = this;
    const lastRow = Math.ceil(bottom / side);
    const end = Math.ceil(right / side);
    for (let row = top >> shift; row < lastRow; row++)
      for (let tile = row * across + (left >> shift); tile < row * across + end; tile++)
        if (next[tile] !== shown[tile]) return true;
    return false;
  }

  private compare(): Box[] {
    const { across, down, shown, next } = this;
    const boxes: Box[] = [];
    let above: Box[] = [];
    for (let row = 0; row < down; row++) {
      const here: Box[] = [];
      for (let x = 0; x < across; x++) {
        const from = x;
        while (x < across && next[row * across + x] !== shown[row * across + x]) x++;
        if (x === from) continue;
        const left = from * side;
        const right = x * side;
        let box = above.find(other => other[0] === left && other[2] === right);
        if (box === undefined) boxes.push((box = [left, row * side, right, 0]));
        box[3] = (row + 1) * side;
        here.push(box);
      }
      above = here;
    }
    return boxes;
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
        if (tiles !== null) this.note(hash, boxOf(floats, quad, run.scissor), tiles);
      }
    }
    return all;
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
      this.textures[slot] = this.layers.get(source) ?? source.uid;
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
