import {
  Buffer,
  BufferUsage,
  Geometry,
  Shader,
  State,
  type Texture,
  TexturePool,
  type TextureSource,
  UniformGroup,
  type WebGLRenderer,
} from 'pixi.js';
import { Matrix } from '../geometry';
import type { FilterMatrix } from './filters';
import { GlyphPage } from './glyphPage';
import { filterSlots, quadProgram } from './shader';

/** Whole pixels of the canvas. */
export interface Area {
  readonly x: number;
  readonly y: number;
  readonly width: number;
  readonly height: number;
}

/** A quad has four corners of x, y, u, v, colour and slots. */
const quadWords = 24;
const upright = new Matrix();

/** Consecutive quads that one draw call takes. */
interface Run {
  readonly from: number;
  to: number;
  readonly clip: Area;
  readonly textures: TextureSource[];
  readonly filters: FilterMatrix[];
}

/** What goes onto one surface: the canvas, or the texture of a layer. */
interface Pass {
  readonly area: Area;
  readonly texture: Texture | null;
  readonly runs: readonly Run[];
}

/** A part of the picture that is drawn apart first. */
export interface Layer {
  readonly area: Area;
  readonly texture: Texture;
}

/** Gathers the quads of a frame in one buffer, and draws them with as few calls as their textures allow. */
export class Batch {
  private floats = new Float32Array(1024 * quadWords);
  private words = new Uint32Array(this.floats.buffer);
  private count = 0;
  private canvas!: Area;
  private runs: Run[] = [];
  private run!: Run;
  /** The runs of the surfaces around the present one. */
  private readonly outer: Run[][] = [];
  private layers: (Pass & Layer)[] = [];

  private filterNow: FilterMatrix | null = null;
  private slotsSource: TextureSource | null = null;
  private slotsNow = 0;

  private readonly textureSlots: number;
  private readonly vertices = new Buffer({ data: this.floats, usage: BufferUsage.VERTEX | BufferUsage.COPY_DST });
  private readonly indices = new Buffer({ data: quadIndices(1024), usage: BufferUsage.INDEX | BufferUsage.COPY_DST });
  private readonly geometry: Geometry;
  private readonly view = new Float32Array(4);
  private readonly filters = new Float32Array(filterSlots * 20);
  private readonly uniforms: UniformGroup;
  private readonly shader: Shader;
  private readonly state = State.for2d();

  constructor(private readonly renderer: WebGLRenderer) {
    this.textureSlots = renderer.limits.maxBatchableTextures;
    const corner = { buffer: this.vertices, stride: 24 };
    this.geometry = new Geometry({
      attributes: {
        aPosition: { ...corner, format: 'float32x2', offset: 0 },
        aUV: { ...corner, format: 'float32x2', offset: 8 },
        aColour: { ...corner, format: 'unorm8x4', offset: 16 },
        aSlots: { ...corner, format: 'uint8x4', offset: 20 },
      },
      indexBuffer: this.indices,
    });
    const slots = Int32Array.from({ length: this.textureSlots }, (_, slot) => slot);
    this.uniforms = new UniformGroup(
      {
        uTextures: { value: slots, type: 'i32', size: slots.length },
        uView: { value: this.view, type: 'vec4<f32>' },
        uFilters: { value: this.filters, type: 'vec4<f32>', size: filterSlots * 5 },
      },
      { isStatic: true },
    );
    this.shader = new Shader({ glProgram: quadProgram(slots.length), resources: { uniforms: this.uniforms } });
  }

  /** Starts a frame. */
  begin(canvas: Area): void {
    this.canvas = canvas;
    this.count = 0;
    this.runs = [];
    this.startRun(canvas);
  }

  /** What the quads that follow may cover. */
  get clip(): Area {
    return this.run.clip;
  }

  set clip(area: Area) {
    this.startRun(area);
  }

  /** Changes the colours of the quads that follow. */
  get filter(): FilterMatrix | null {
    return this.filterNow;
  }

  set filter(filter: FilterMatrix | null) {
    this.filterNow = filter;
    this.slotsSource = null;
  }

  /** The quads that follow go into a layer. */
  beginLayer(area: Area): void {
    this.outer.push(this.runs);
    this.runs = [];
    this.startRun(area);
  }

  /** What was drawn since `beginLayer`, in a texture for the area or else for what is covered. Null when that is nothing. */
  endLayer(clip: Area, smooth: boolean, area = this.covered()): Layer | null {
    const { runs } = this;
    this.runs = this.outer.pop()!;
    this.startRun(clip);
    if (area === null) return null;
    const { width, height } = area;
    const texture = TexturePool.getOptimalTexture({ width, height, antialias: smooth && this.renderer.context.supports.msaa });
    const layer = { area, texture, runs };
    this.layers.push(layer);
    return layer;
  }

  /**
   * Upright rectangles, eight numbers each: left, top, right, bottom, and the same on the texture from 0 to 1. The
   * colour has its alpha multiplied in.
   */
  rects(source: TextureSource, rects: Float32Array, from: number, to: number, at: Matrix, colour: number): void {
    this.addRects(rects, from, to, at, colour, source === this.slotsSource ? this.slotsNow : this.slots(source));
  }

  /** Triangles with x, y, u and v for each corner. */
  triangles(source: TextureSource, corners: Float32Array, at: Matrix, colour: number): void {
    const slots = this.slots(source);
    const { a, b, c, d, tx, ty } = at;
    let o = this.reserve(corners.length / 12);
    const { floats, words } = this;
    for (let i = 0; i < corners.length; i += 12) {
      // The third corner, taken twice, makes a quad of it.
      for (let corner = 0; corner < 4; corner++) {
        const from = i + Math.min(corner, 2) * 4;
        const x = corners[from];
        const y = corners[from + 1];
        floats[o] = a * x + c * y + tx;
        floats[o + 1] = b * x + d * y + ty;
        floats[o + 2] = corners[from + 2];
        floats[o + 3] = corners[from + 3];
        words[o + 4] = colour;
        words[o + 5] = slots;
        o += 6;
      }
    }
  }

  /** A layer as far as the alpha of another, made for the same area, lets it through. */
  masked(content: Layer, mask: Layer): void {
    if (this.run.textures.length + 2 > this.textureSlots) this.startRun(this.clip);
    const { textures } = this.run;
    const slots = slotOf(textures, content.texture.source) | ((slotOf(textures, mask.texture.source) + 1) << 16);
    const { x, y, width, height } = content.area;
    const { x2, y2 } = content.texture.uvs;
    this.addRects(new Float32Array([x, y, x + width, y + height, 0, 0, x2, y2]), 0, 1, upright, 0xffffffff, slots);
  }

  /** Draws all that was gathered, and tells in how many calls. */
  draw(): number {
    const { renderer, layers } = this;
    let calls = 0;
    this.vertices.update(this.count * quadWords * 4);
    renderer.state.set(this.state);
    for (const layer of layers) calls += this.drawPass(layer);
    calls += this.drawPass({ area: this.canvas, texture: null, runs: this.runs });
    for (const { texture } of layers) TexturePool.returnTexture(texture);
    this.layers = [];
    return calls;
  }

  private drawPass({ area, texture, runs }: Pass): number {
    const { renderer } = this;
    const { gl } = renderer;
    const onCanvas = texture === null;
    renderer.renderTarget.bind({
      target: texture ?? renderer.view.renderTarget,
      clear: true,
      clearColor: [0, 0, 0, onCanvas ? 1 : 0],
    });
    this.aim(area, onCanvas);
    gl.enable(gl.SCISSOR_TEST);
    const drawn = runs.filter(run => run.to > run.from);
    for (const run of drawn) this.drawRun(run, area, onCanvas);
    gl.disable(gl.SCISSOR_TEST);
    renderer.renderTarget.finishRenderPass();
    return drawn.length;
  }

  private drawRun({ from, to, clip, textures, filters }: Run, area: Area, onCanvas: boolean): void {
    const { renderer, shader, geometry } = this;
    if (filters.length > 0) {
      for (let slot = 0; slot < filters.length; slot++) this.filters.set(filters[slot], slot * 20);
      this.uniforms.update();
    }
    renderer.shader.bind(shader);
    renderer.geometry.bind(geometry, shader.glProgram);
    for (let slot = 0; slot < textures.length; slot++) renderer.texture.bind(textures[slot], slot);
    // The canvas counts its rows from below, a texture from above.
    const top = clip.y - area.y;
    renderer.gl.scissor(clip.x - area.x, onCanvas ? area.height - top - clip.height : top, clip.width, clip.height);
    renderer.geometry.draw('triangle-list', (to - from) * 6, from * 6);
  }

  /** Canvas pixels become the -1 to 1 of the surface. */
  private aim({ x, y, width, height }: Area, onCanvas: boolean): void {
    const { view } = this;
    const up = onCanvas ? -1 : 1;
    view[0] = 2 / width;
    view[1] = (2 / height) * up;
    view[2] = -1 - x * view[0];
    view[3] = -up - y * view[1];
    this.uniforms.update();
  }

  private addRects(rects: Float32Array, from: number, to: number, at: Matrix, colour: number, slots: number): void {
    let o = this.reserve(to - from);
    const { floats, words } = this;
    const { a, b, c, d, tx, ty } = at;
    for (let i = from * 8; i < to * 8; i += 8) {
      const left = rects[i];
      const top = rects[i + 1];
      const right = rects[i + 2];
      const bottom = rects[i + 3];
      floats[o] = a * left + c * top + tx;
      floats[o + 1] = b * left + d * top + ty;
      floats[o + 6] = a * right + c * top + tx;
      floats[o + 7] = b * right + d * top + ty;
      floats[o + 12] = a * right + c * bottom + tx;
      floats[o + 13] = b * right + d * bottom + ty;
      floats[o + 18] = a * left + c * bottom + tx;
      floats[o + 19] = b * left + d * bottom + ty;
      floats[o + 2] = floats[o + 20] = rects[i + 4];
      floats[o + 3] = floats[o + 9] = rects[i + 5];
      floats[o + 8] = floats[o + 14] = rects[i + 6];
      floats[o + 15] = floats[o + 21] = rects[i + 7];
      words[o + 4] = words[o + 10] = words[o + 16] = words[o + 22] = colour;
      words[o + 5] = words[o + 11] = words[o + 17] = words[o + 23] = slots;
      o += quadWords;
    }
  }

  /** The clipped pixels that the present surface's quads touch. */
  private covered(): Area | null {
    let left = Infinity;
    let top = Infinity;
    let right = -Infinity;
    let bottom = -Infinity;
    for (const { from, to, clip } of this.runs)
      for (let i = from * quadWords; i < to * quadWords; i += 6) {
        const x = this.floats[i];
        const y = this.floats[i + 1];
        left = Math.min(left, Math.max(x, clip.x));
        top = Math.min(top, Math.max(y, clip.y));
        right = Math.max(right, Math.min(x, clip.x + clip.width));
        bottom = Math.max(bottom, Math.min(y, clip.y + clip.height));
      }
    const x = Math.floor(left);
    const y = Math.floor(top);
    const width = Math.ceil(right) - x;
    const height = Math.ceil(bottom) - y;
    return width > 0 && height > 0 ? { x, y, width, height } : null;
  }

  /** Makes room for more quads of the present run; the first word of them. */
  private reserve(quads: number): number {
    const from = this.count * quadWords;
    this.count += quads;
    this.run.to = this.count;
    if (this.count * quadWords > this.floats.length) this.grow();
    return from;
  }

  private grow(): void {
    const old = this.floats;
    const capacity = 2 ** Math.ceil(Math.log2(this.count));
    this.floats = new Float32Array(capacity * quadWords);
    this.floats.set(old);
    this.words = new Uint32Array(this.floats.buffer);
    this.vertices.data = this.floats;
    this.indices.data = quadIndices(capacity);
  }

  private startRun(clip: Area): void {
    this.run = { from: this.count, to: this.count, clip, textures: [], filters: [] };
    this.runs.push(this.run);
    this.slotsSource = null;
  }

  /** The slots word for a texture and the present filter, within the present run or else a new one. */
  private slots(source: TextureSource): number {
    const { filterNow, textureSlots } = this;
    const { textures, filters } = this.run;
    const texturesFull = textures.length === textureSlots && !textures.includes(source);
    const filtersFull = filterNow !== null && filters.length === filterSlots && !filters.includes(filterNow);
    if (texturesFull || filtersFull) this.startRun(this.clip);
    let slots = slotOf(this.run.textures, source);
    if (filterNow !== null) slots |= (slotOf(this.run.filters, filterNow) + 1) << 8;
    if (source instanceof GlyphPage) slots |= 1 << 24;
    this.slotsSource = source;
    this.slotsNow = slots;
    return slots;
  }
}

function slotOf<T>(taken: T[], wanted: T): number {
  const slot = taken.indexOf(wanted);
  return slot < 0 ? taken.push(wanted) - 1 : slot;
}

/** Two triangles a quad. */
function quadIndices(quads: number): Uint16Array | Uint32Array {
  const indices = quads > 16384 ? new Uint32Array(quads * 6) : new Uint16Array(quads * 6);
  for (let i = 0, corner = 0; i < indices.length; i += 6, corner += 4) {
    indices[i] = corner;
    indices[i + 1] = corner + 1;
    indices[i + 2] = indices[i + 3] = corner + 2;
    indices[i + 4] = corner + 3;
    indices[i + 5] = corner;
  }
  return indices;
}
