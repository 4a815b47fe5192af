import type { TextureSource } from 'pixi.js';
import { type Batch, type Layer, type Pass, quadWords, type Run } from './batch';
import { type Box, boxOf, Damage } from './damage';

/** Smaller quads are not worth being cut. */
const worthCutting = 1024;

/** Takes out of a batch what would only draw the same again. */
export class Trimmer {
  floats = new Float32Array(1024 * quadWords);
  count = 0;
  layers: Layer[] = [];
  canvas!: Pass;
  /** Covers what differs from the last frame. Quads may reach beyond it. */
  changed!: Run;
  readonly damage = new Damage();
  private words = new Uint32Array(this.floats.buffer);
  /** The batch's buffer as whole numbers. Copied as floats, some colours would change. */
  private given!: Uint32Array;

  /** Whether there is anything to draw. */
  trim(batch: Batch): boolean {
    const { damage } = this;
    damage.find(batch);
    const { area, runs } = batch.canvas;
    const changed = damage.parts([0, 0, area.width, area.height]);
    if (changed.length === 0 && !batch.layers.some(({ isKept }) => isKept)) return false;
    this.count = 0;
    this.given = new Uint32Array(batch.floats.buffer);
    this.changed = this.take({ from: 0, to: 0, scissor: area, textures: [], filters: [], masks: false }, () => {
      for (const box of changed) this.add(box);
    });
    const kept = runs
      .flatMap(run => this.splitByFilters(this.take(run, () => this.cut(batch.floats, run))))
      .filter(({ from, to }) => from < to);
    this.canvas = { area, runs: kept, texture: null };
    this.layers = this.neededLayers(batch, kept);
    return true;
  }

  /** Those whose textures are drawn. Each may use those before it. */
  private neededLayers({ layers }: Batch, runs: readonly Run[]): Layer[] {
    const needed = new Set<TextureSource>(runs.flatMap(({ textures }) => textures));
    const kept: Layer[] = [];
    for (let i = layers.length - 1; i >= 0; i--) {
      const layer = layers[i];
      if (!layer.isKept && !needed.has(layer.texture.source)) continue;
      for (const { textures } of layer.runs) for (const source of textures) needed.add(source);
      kept.unshift({ ...layer, runs: layer.runs.map(run => this.take(run, () => this.copyAll(run))) });
    }
    return kept;
  }

  private take(run: Run, fill: () => void): Run {
    const from = this.count;
    fill();
    return { ...run, from, to: this.count };
  }

  private cut(floats: Float32Array, { from, to, scissor }: Run): void {
    const { damage } = this;
    for (let quad = from * quadWords; quad < to * quadWords; quad += quadWords) {
      const box = boxOf(floats, quad, scissor);
      const number = quad / quadWords;
      if ((box[2] - box[0]) * (box[3] - box[1]) >= worthCutting && isUpright(floats, quad))
        for (const part of damage.parts(box, number)) this.copyPart(floats, quad, part);
      else if (damage.touches(box, number)) this.copy(quad);
    }
  }

  /** Colour filters take longer for each pixel, be it filtered or not: quads before the first and after the last go without. */
  private splitByFilters(run: Run): Run[] {
    if (run.filters.length === 0) return [run];
    let { from, to } = run;
    while (from < to && !this.isFiltered(from)) from++;
    while (from < to && !this.isFiltered(to - 1)) to--;
    return [
      { ...run, to: from, filters: [] },
      { ...run, from, to },
      { ...run, from: to, filters: [] },
    ];
  }

  private isFiltered(quad: number): boolean {
    return ((this.words[quad * quadWords + 5] >> 8) & 255) > 0;
  }

  private copyAll({ from, to }: Run): void {
    for (let quad = from; quad < to; quad++) this.copy(quad * quadWords);
  }

  private copy(quad: number): void {
    const at = this.reserve();
    for (let i = 0; i < quadWords; i++) this.words[at + i] = this.given[quad + i];
  }

  /** Corners move inwards, and the places on the picture with them. */
  private copyPart(floats: Float32Array, quad: number, [x0, y0, x1, y1]: Box): void {
    const left = floats[quad];
    const top = floats[quad + 1];
    const right = floats[quad + 12];
    const bottom = floats[quad + 13];
    if (x0 >= right || x1 <= left || y0 >= bottom || y1 <= top) return;
    this.copy(quad);
    const at = (this.count - 1) * quadWords;
    const out = this.floats;
    const u = (floats[quad + 14] - floats[quad + 2]) / (right - left);
    const v = (floats[quad + 15] - floats[quad + 3]) / (bottom - top);
    if (x0 > left) {
      out[at] = out[at + 18] = x0;
      out[at + 2] = out[at + 20] += (x0 - left) * u;
    }
    if (y0 > top) {
      out[at + 1] = out[at + 7] = y0;
      out[at + 3] = out[at + 9] += (y0 - top) * v;
    }
    if (x1 < right) {
      out[at + 6] = out[at + 12] = x1;
      out[at + 8] = out[at + 14] -= (right - x1) * u;
    }
    if (y1 < bottom) {
      out[at + 13] = out[at + 19] = y1;
      out[at + 15] = out[at + 21] -= (bottom - y1) * v;
    }
  }

  private add([left, top, right, bottom]: Box): void {
    this.floats.set(
      [left, top, 0, 0, 0, 0, right, top, 0, 0, 0, 0, right, bottom, 0, 0, 0, 0, left, bottom, 0, 0, 0, 0],
      this.reserve(),
    );
  }

  /** The word where the next quad goes. */
  private reserve(): number {
    const at = this.count++ * quadWords;
    if (at === this.floats.length) {
      const old = this.floats;
      this.floats = new Float32Array(old.length * 2);
      this.floats.set(old);
      this.words = new Uint32Array(this.floats.buffer);
    }
    return at;
  }
}

/** The picture on it as well. */
function isUpright(floats: Float32Array, quad: number): boolean {
  for (let i = 0; i < 4; i += 2)
    if (
      floats[quad + i] !== floats[quad + i + 18] ||
      floats[quad + i + 6] !== floats[quad + i + 12] ||
      floats[quad + i + 1] !== floats[quad + i + 7] ||
      floats[quad + i + 13] !== floats[quad + i + 19]
    )
      return false;
  return floats[quad] < floats[quad + 12] && floats[quad + 1] < floats[quad + 13];
}
