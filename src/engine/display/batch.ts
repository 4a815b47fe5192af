import { type Texture, TexturePool, type TextureSource } from 'pixi.js';
import { Matrix } from '../geometry';
import type { FilterMatrix } from './filters';
import { GlyphPage } from './glyphPage';
import { filterSlots, textureSlots } from './shader';

/** Whole pixels of the canvas. */
export interface Area {
  readonly x: number;
  readonly y: number;
  readonly width: number;
  readonly height: number;
}

/** A quad has four corners of x, y, u, v, colour and slots. */
export const quadWords = 24;

/** Consecutive quads that one draw call takes. */
export interface Run {
  readonly from: number;
  to: number;
  /** Where the graphics card cuts them off. */
  readonly scissor: Area;
  readonly textures: TextureSource[];
  readonly filters: FilterMatrix[];
  /** The shape is not drawn itself: it keeps what is already there as far as its alpha says, and clears the rest. */
  readonly masks: boolean;
}

/** What goes onto one surface: the canvas, or the texture of a layer. */
export interface Pass {
  readonly area: Area;
  readonly texture: Texture | null;
  readonly runs: readonly Run[];
}

/** A part of the picture that is drawn apart first. */
export interface Layer extends Pass {
  readonly texture: Texture;
  /** Later frames use it, too. */
  readonly isKept: boolean;
}

interface Surface {
  readonly area: Area;
  readonly runs: Run[];
  clip: Area;
}

const unmoved = new Matrix();

/** Gathers the quads of a frame in one buffer, in runs as long as the textures allow. */
export class Batch {
  floats = new Float32Array(1024 * quadWords);
  count = 0;
  /** Finished layers, in the order in which they need one another. */
  layers: Layer[] = [];

  private words = new Uint32Array(this.floats.buffer);
  private surface!: Surface;
  private readonly outer: Surface[] = [];
  private run!: Run;

  private filterMatrix: FilterMatrix | null = null;
  /** The last texture, and its slots word as long as run and filter stay. */
  private lastSource: TextureSource | null = null;
  private lastSlots = 0;

  /** Starts a frame. */
  begin(canvas: Area): void {
    this.count = 0;
    this.layers = [];
    this.startSurface(canvas);
  }

  get canvas(): Pass {
    const { area, runs } = this.surface;
    return { area, runs, texture: null };
  }

  /** What the quads that follow may cover. Upright ones are cut here, so that lists and texts need no call of their own. */
  get clip(): Area {
    return this.surface.clip;
  }

  set clip(area: Area) {
    this.surface.clip = area;
    if (this.run.scissor !== this.surface.area) this.startRun(this.surface.area);
  }

  /** Changes the colours of the quads that follow. */
  get filter(): FilterMatrix | null {
    return this.filterMatrix;
  }

  set filter(filter: FilterMatrix | null) {
    this.filterMatrix = filter;
    this.lastSource = null;
  }

  /** The quads that follow go into a layer. */
  beginLayer(area: Area): void {
    this.outer.push(this.surface);
    this.startSurface(area);
  }

  /** What was drawn since `beginLayer`, on a texture for the area, or else for what is covered. Null when that is nothing. */
  endLayer(area = this.covered()): Layer | null {
    const { runs } = this.surface;
    this.endSurface();
    if (area === null) return null;
    const { width, height } = area;
    const texture = TexturePool.getOptimalTexture({ width, height });
    const layer = { area, texture, runs, isKept: false };
    this.layers.push(layer);
    return layer;
  }

  /** Ends a layer whose texture belongs to the caller, and is still there in the next frames. */
  endKeptLayer(texture: Texture): void {
    const { area, runs } = this.surface;
    this.endSurface();
    this.layers.push({ area, texture, runs, isKept: true });
  }

  private endSurface(): void {
    this.surface = this.outer.pop()!;
    this.startRun(this.surface.area);
  }

  /**
   * Rectangles, eight numbers each: left, top, right, bottom, and the same on the texture from 0 to 1. The colour has
   * its alpha multiplied in; one with an alpha of 0 is added as light. `solid` names those that have no clear pixel.
   */
  rects(
    source: TextureSource,
    rects: Float32Array,
    from: number,
    to: number,
    at: Matrix,
    colour: number,
    solid: ReadonlySet<number> | null = null,
  ): void {
    if (at.b === 0 && at.c === 0 && at.a > 0 && at.d > 0) this.addUpright(rects, from, to, at, colour, this.slots(source), solid);
    else {
      this.cutByCard();
      this.addTurned(rects, from, to, at, colour, this.slots(source));
    }
  }

  /** Quads of any form: x, y, u and v for each corner in turn. A triangle has its last corner twice. */
  quads(source: TextureSource, corners: Float32Array, at: Matrix, colour: number, length = corners.length): void {
    this.cutByCard();
    const slots = this.slots(source);
    const { a, b, c, d, tx, ty } = at;
    let o = this.reserve(length / 16);
    const { floats, words } = this;
    for (let i = 0; i < length; i += 4) {
      const x = corners[i];
      const y = corners[i + 1];
      floats[o] = a * x + c * y + tx;
      floats[o + 1] = b * x + d * y + ty;
      floats[o + 2] = corners[i + 2];
      floats[o + 3] = corners[i + 3];
      words[o + 4] = colour;
      words[o + 5] = slots;
      o += 6;
    }
    this.finish(o);
  }

  /** Ends a layer and draws it as far as the alpha of another, whose area it takes, lets it through. */
  endMasked(mask: Layer): void {
    const { filter } = this;
    // What is in the layers has been filtered.
    this.filter = null;
    this.startRun(this.surface.area, true);
    this.addLayer(mask);
    this.addLayer(this.endLayer(mask.area)!);
    this.filter = filter;
  }

  private addLayer({ area: { x, y, width, height }, texture }: Layer): void {
    const { x2, y2 } = texture.uvs;
    this.rects(texture.source, new Float32Array([x, y, x + width, y + height, 0, 0, x2, y2]), 0, 1, unmoved, 0xffffffff);
  }

  private addUpright(
    rects: Float32Array,
    from: number,
    to: number,
    at: Matrix,
    colour: number,
    slots: number,
    solid: ReadonlySet<number> | null,
  ): void {
    let o = this.reserve(to - from);
    const { floats, words, clip } = this;
    const { a, d, tx, ty } = at;
    const leftmost = clip.x;
    const topmost = clip.y;
    const rightmost = leftmost + clip.width;
    const bottommost = topmost + clip.height;
    for (let i = from * 8; i < to * 8; i += 8) {
      let left = a * rects[i] + tx;
      let top = d * rects[i + 1] + ty;
      let right = a * rects[i + 2] + tx;
      let bottom = d * rects[i + 3] + ty;
      if (left >= rightmost || top >= bottommost || right <= leftmost || bottom <= topmost) continue;
      let u0 = rects[i + 4];
      let v0 = rects[i + 5];
      let u1 = rects[i + 6];
      let v1 = rects[i + 7];
      if (left < leftmost || right > rightmost) {
        const texels = (u1 - u0) / (right - left);
        if (right > rightmost) u1 -= (right - rightmost) * texels;
        if (left < leftmost) u0 += (leftmost - left) * texels;
        left = Math.max(left, leftmost);
        right = Math.min(right, rightmost);
      }
      if (top < topmost || bottom > bottommost) {
        const texels = (v1 - v0) / (bottom - top);
        if (bottom > bottommost) v1 -= (bottom - bottommost) * texels;
        if (top < topmost) v0 += (topmost - top) * texels;
        top = Math.max(top, topmost);
        bottom = Math.min(bottom, bottommost);
      }
      floats[o] = floats[o + 18] = left;
      floats[o + 1] = floats[o + 7] = top;
      floats[o + 6] = floats[o + 12] = right;
      floats[o + 13] = floats[o + 19] = bottom;
      floats[o + 2] = floats[o + 20] = u0;
      floats[o + 3] = floats[o + 9] = v0;
      floats[o + 8] = floats[o + 14] = u1;
      floats[o + 15] = floats[o + 21] = v1;
      words[o + 4] = words[o + 10] = words[o + 16] = words[o + 22] = colour;
      words[o + 5] = words[o + 11] = words[o + 17] = words[o + 23] = slots;
      // Not for the shader: it tells that nothing behind needs to be drawn.
      if (solid?.has(i / 8)) words[o + 5] |= 1 << 24;
      o += quadWords;
    }
    this.finish(o);
  }

  private addTurned(rects: Float32Array, from: number, to: number, at: Matrix, colour: number, slots: number): void {
    let o = this.reserve(to - from);
    const { floats, words } = this;
    const { a, b, c, d, tx, ty } = at;
    for (let i = from * 8; i < to * 8; i += 8) {
      for (let corner = 0; corner < 4; corner++) {
        // Clockwise from the upper left.
        const across = corner === 1 || corner === 2 ? i + 2 : i;
        const down = corner > 1 ? i + 3 : i + 1;
        const x = rects[across];
        const y = rects[down];
        floats[o] = a * x + c * y + tx;
        floats[o + 1] = b * x + d * y + ty;
        floats[o + 2] = rects[across + 4];
        floats[o + 3] = rects[down + 4];
        words[o + 4] = colour;
        words[o + 5] = slots;
        o += 6;
      }
    }
    this.finish(o);
  }

  /** The clipped pixels that the present surface's quads touch. */
  private covered(): Area | null {
    let left = Infinity;
    let top = Infinity;
    let right = -Infinity;
    let bottom = -Infinity;
    for (const { from, to, scissor } of this.surface.runs)
      for (let i = from * quadWords; i < to * quadWords; i += 6) {
        const x = this.floats[i];
        const y = this.floats[i + 1];
        left = Math.min(left, Math.max(x, scissor.x));
        top = Math.min(top, Math.max(y, scissor.y));
        right = Math.max(right, Math.min(x, scissor.x + scissor.width));
        bottom = Math.max(bottom, Math.min(y, scissor.y + scissor.height));
      }
    const x = Math.floor(left);
    const y = Math.floor(top);
    const width = Math.ceil(right) - x;
    const height = Math.ceil(bottom) - y;
    return width > 0 && height > 0 ? { x, y, width, height } : null;
  }

  /** Makes room for more quads; the word where they begin. */
  private reserve(quads: number): number {
    const needed = (this.count + quads) * quadWords;
    if (needed > this.floats.length) {
      const old = this.floats;
      this.floats = new Float32Array(Math.max(needed, old.length * 2));
      this.floats.set(old);
      this.words = new Uint32Array(this.floats.buffer);
    }
    return this.count * quadWords;
  }

  /** Quads now end at this word. */
  private finish(word: number): void {
    this.run.to = this.count = word / quadWords;
  }

  private startSurface(area: Area): void {
    this.surface = { area, runs: [], clip: area };
    this.startRun(area);
  }

  private startRun(scissor: Area, masks = false): void {
    this.run = { from: this.count, to: this.count, scissor, textures: [], filters: [], masks };
    this.surface.runs.push(this.run);
    this.lastSource = null;
  }

  private cutByCard(): void {
    if (this.run.scissor !== this.clip) this.startRun(this.clip);
  }

  /** The slots word for a texture and the present filter. Where there is no slot left, a new run begins. */
  private slots(source: TextureSource): number {
    if (source === this.lastSource) return this.lastSlots;
    const { filterMatrix: filter } = this;
    const { textures, filters, scissor } = this.run;
    const texturesFull = textures.length === textureSlots && !textures.includes(source);
    const filtersFull = filter !== null && filters.length === filterSlots && !filters.includes(filter);
    if (texturesFull || filtersFull) this.startRun(scissor);
    let slots = slotOf(this.run.textures, source);
    if (filter !== null) slots |= (slotOf(this.run.filters, filter) + 1) << 8;
    if (source instanceof GlyphPage && !source.coloured) slots |= 1 << 16;
    this.lastSource = source;
    this.lastSlots = slots;
    return slots;
  }
}

function slotOf<T>(taken: T[], wanted: T): number {
  const slot = taken.indexOf(wanted);
  return slot < 0 ? taken.push(wanted) - 1 : slot;
}
