/*
 * Uploads the quads that a trimmer keeps of a batch and draws them in passes: first the layers,
 * onto their textures, then the changed part of the canvas. One geometry and one uniform group
 * serve all three shaders, so a pass has to send its view before it draws. The canvas keeps its
 * colours between calls, and the stencil holds drawing to what has changed.
 */
import {
  Buffer,
  BufferUsage,
  CLEAR,
  Geometry,
  type GlProgram,
  Shader,
  State,
  TexturePool,
  UniformGroup,
  type WebGLRenderer,
} from 'pixi.js';
import { type Batch, type Pass, quadWords, type Run } from './batch';
import { blankProgram, filterSlots, quadProgram, textureSlots } from './shader';
import { Trimmer } from './trimmer';

/** Hands what a batch has gathered to the graphics card. */
export class QuadRenderer {
  private readonly vertices = new Buffer({ data: new Float32Array(0), usage: BufferUsage.VERTEX | BufferUsage.COPY_DST });
  private readonly indices = new Buffer({ data: new Uint16Array(0), usage: BufferUsage.INDEX | BufferUsage.COPY_DST });
  private readonly geometry: Geometry;
  /** Scale and shift that turn canvas pixels into the -1 to 1 of the surface. */
  private readonly view = new Float32Array(4);
  private readonly filters = new Float32Array(filterSlots * 20);
  private readonly uniforms: UniformGroup;
  private readonly plain: Shader;
  /** Takes longer for each pixel: only for runs that need it. */
  private readonly filtering: Shader;
  private readonly blank: Shader;
  private readonly state = State.for2d();
  private readonly trimmer = new Trimmer();

  constructor(private readonly renderer: WebGLRenderer) {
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
    const slots = Int32Array.from({ length: textureSlots }, (_, slot) => slot);
    // Being static, the group reaches the card anew after update() has been called, not when one
    // of its arrays is written to.
    this.uniforms = new UniformGroup(
      {
        uTextures: { value: slots, type: 'i32', size: slots.length },
        uView: { value: this.view, type: 'vec4<f32>' },
        uFilters: { value: this.filters, type: 'vec4<f32>', size: filterSlots * 5 },
      },
      { isStatic: true },
    );
    const shader = (glProgram: GlProgram) => new Shader({ glProgram, resources: { uniforms: this.uniforms } });
    this.plain = shader(quadProgram(false));
    this.filtering = shader(quadProgram(true));
    this.blank = shader(blankProgram());
  }

  /** The canvas has been emptied. */
  forget(): void {
    this.trimmer.damage.forget();
  }

  /** Draws what has changed since the last call. Tells in how many calls it was done. */
  draw(batch: Batch): number {
    const calls = this.trimmer.trim(batch) ? this.drawTrimmed(this.trimmer) : 0;
    // Done even when nothing was drawn, or textures lent by the pool would be lost to it. Kept
    // ones stay out.
    for (const { texture, isKept } of batch.layers) if (!isKept) TexturePool.returnTexture(texture);
    return calls;
  }

  private drawTrimmed({ floats, count, layers, canvas, changed }: Trimmer): number {
    // A different array means different room for quads, so the indices are built for all of it;
    // until the next one they fit any number of quads in use.
    if (this.vertices.data !== floats) {
      this.vertices.data = floats;
      this.indices.data = quadIndices(floats.length / quadWords);
    }
    this.vertices.update(count * quadWords * 4);
    this.renderer.state.set(this.state);
    let calls = 0;
    for (const layer of layers) calls += this.drawPass(layer);
    return changed.to > changed.from ? calls + this.drawPass(canvas, changed) : calls;
  }

  private drawPass({ area, texture, runs }: Pass, changed: Run | null = null): number {
    const { renderTarget, view, gl } = this.renderer;
    const onCanvas = texture === null;
    // The canvas has just its stencil cleared: its colours are the last picture, and limitTo needs
    // zeros to mark. A texture starts out clear.
    renderTarget.bind({ target: texture ?? view.renderTarget, clear: onCanvas ? CLEAR.STENCIL : true, clearColor: [0, 0, 0, 0] });
    // The canvas counts its rows from below, a texture from above.
    const down = onCanvas ? -1 : 1;
    const across = 2 / area.width;
    // With x 100 and width 200, across is 0.01 and the shift -2: pixel 100 lands on -1 and pixel
    // 300 on 1.
    this.view.set([across, (2 / area.height) * down, -1 - area.x * across, -down - ((2 * area.y) / area.height) * down]);
    this.uniforms.update();
    // Needs the view just sent, and comes before the scissor, which would cut off changed parts.
    if (changed !== null) this.limitTo(changed);
    gl.enable(gl.SCISSOR_TEST);
    let calls = 0;
    for (const run of runs) {
      if (run.to === run.from) continue;
      const { x, y, width, height } = run.scissor;
      const top = y - area.y;
      // On a canvas 600 high, a scissor 100 high with its top at 50 starts at row 450 from below.
      gl.scissor(x - area.x, onCanvas ? area.height - top - height : top, width, height);
      // A mask adds no colour: it multiplies what is already there by its alpha.
      if (run.masks) gl.blendFunc(gl.ZERO, gl.SRC_ALPHA);
      this.drawRun(run);
      if (run.masks) gl.blendFunc(gl.ONE, gl.ONE_MINUS_SRC_ALPHA);
      calls++;
    }
    // Clearing obeys the scissor too: left on, it would limit the clear of the next pass.
    gl.disable(gl.SCISSOR_TEST);
    gl.disable(gl.STENCIL_TEST);
    renderTarget.finishRenderPass();
    return calls;
  }

  /** Empties the changed parts of the canvas, and keeps the others as they are. */
  private limitTo(changed: Run): void {
    // Blank quads write 1 into the stencil and wipe the colour under them; after that, only pixels
    // holding 1 take colour.
    const { gl } = this.renderer;
    gl.enable(gl.STENCIL_TEST);
    gl.stencilFunc(gl.ALWAYS, 1, 1);
    gl.stencilOp(gl.KEEP, gl.KEEP, gl.REPLACE);
    gl.blendFunc(gl.ZERO, gl.ZERO);
    this.drawQuads(changed, this.blank);
    gl.blendFunc(gl.ONE, gl.ONE_MINUS_SRC_ALPHA);
    gl.stencilFunc(gl.EQUAL, 1, 1);
    gl.stencilOp(gl.KEEP, gl.KEEP, gl.KEEP);
  }

  private drawRun(run: Run): void {
    const { textures, filters } = run;
    if (filters.length > 0) {
      for (let slot = 0; slot < filters.length; slot++) this.filters.set(filters[slot], slot * 20);
      this.uniforms.update();
    }
    for (let slot = 0; slot < textures.length; slot++) this.renderer.texture.bind(textures[slot], slot);
    this.drawQuads(run, filters.length > 0 ? this.filtering : this.plain);
  }

  private drawQuads({ from, to }: Run, quads: Shader): void {
    const { shader, geometry } = this.renderer;
    shader.bind(quads);
    geometry.bind(this.geometry, quads.glProgram);
    geometry.draw('triangle-list', (to - from) * 6, from * 6);
  }
}

/** Two triangles a quad. */
function quadIndices(quads: number): Uint16Array | Uint32Array {
  // 16384 quads have 65536 corners, and the last of them, 65535, still fits into 16 bits.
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
