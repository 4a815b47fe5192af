import { ExtensionType, extensions, type GLTextureUploader, TextureSource } from 'pixi.js';

export const pageSize = 2048;

/** The corner of every page that is filled, for lines and shapes. */
const solidSize = 4;
export const solidTexel = solidSize / 2 / pageSize;

interface Patch {
  x: number;
  y: number;
  width: number;
  height: number;
  alpha: Uint8Array;
}

/** A texture that many glyphs share. It holds alpha alone, a quarter of what colours would take. */
export class GlyphPage extends TextureSource {
  override uploadMethodId = 'glyphs';
  /** Not yet in the graphics memory. */
  readonly patches: Patch[] = [];
  private readonly rows: { y: number; height: number; used: number }[] = [];
  private bottom = 0;

  constructor() {
    super({ width: pageSize, height: pageSize, autoGarbageCollect: false });
    this.place(solidSize, solidSize);
    this.put({ x: 0, y: 0, width: solidSize, height: solidSize, alpha: new Uint8Array(solidSize ** 2).fill(255) });
  }

  /** A free place in a row of about that height, or null when the page is full. */
  place(width: number, height: number): { x: number; y: number } | null {
    let row = this.rows.find(row => row.height >= height && row.height <= height * 1.3 && row.used + width <= pageSize);
    if (row === undefined) {
      if (this.bottom + height > pageSize || width > pageSize) return null;
      this.rows.push((row = { y: this.bottom, height, used: 0 }));
      this.bottom += height;
    }
    const x = row.used;
    row.used += width;
    return { x, y: row.y };
  }

  put(patch: Patch): void {
    this.patches.push(patch);
  }

  /** Sends what is new to the graphics memory. */
  flush(): void {
    if (this.patches.length > 0) this.update();
  }
}

const uploader: GLTextureUploader = {
  id: 'glyphs',
  upload(source, texture, gl) {
    if (texture.width !== pageSize) {
      gl.texImage2D(gl.TEXTURE_2D, 0, gl.ALPHA, pageSize, pageSize, 0, gl.ALPHA, gl.UNSIGNED_BYTE, null);
      texture.width = texture.height = pageSize;
    }
    const { patches } = source as GlyphPage;
    gl.pixelStorei(gl.UNPACK_ALIGNMENT, 1);
    for (const { x, y, width, height, alpha } of patches)
      gl.texSubImage2D(gl.TEXTURE_2D, 0, x, y, width, height, gl.ALPHA, gl.UNSIGNED_BYTE, alpha);
    gl.pixelStorei(gl.UNPACK_ALIGNMENT, 4);
    patches.length = 0;
  },
};
extensions.add({ type: ExtensionType.TextureUploaderWebGL, name: 'glyphs', ref: uploader });
