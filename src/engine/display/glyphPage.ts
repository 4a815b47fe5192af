import { ExtensionType, extensions, type GLTextureUploader, TextureSource } from 'pixi.js';

interface Patch {
  x: number;
  y: number;
  width: number;
  height: number;
  pixels: Uint8Array;
}

const plainSize = 2048;
/** Emoji are few, and each pixel takes four times as much. */
const colouredSize = 512;

/** The corner of every plain page that is filled, for lines and shapes. */
const solidSize = 4;
export const solidTexel = solidSize / 2 / plainSize;
/** From here to there it fades: what lies beside it begins with a clear pixel. */
export const lastSolidTexel = (solidSize - 0.5) / plainSize;
export const clearTexel = (solidSize + 0.5) / plainSize;

/** A texture that many glyphs share. A plain one holds alpha alone, to be drawn in any colour. */
export class GlyphPage extends TextureSource {
  override uploadMethodId = 'glyphs';
  /** Not yet in the graphics memory. */
  readonly patches: Patch[] = [];
  private readonly rows: { y: number; height: number; used: number }[] = [];
  private bottom = 0;

  constructor(readonly coloured: boolean) {
    const size = coloured ? colouredSize : plainSize;
    super({ width: size, height: size, autoGarbageCollect: false });
    if (!coloured) this.add(solidSize, solidSize, new Uint8Array(solidSize ** 2).fill(255));
  }

  /** Where the pixels lie now, in a row of about their height. Null when the page is full. */
  add(width: number, height: number, pixels: Uint8Array): { x: number; y: number } | null {
    const { rows, width: size } = this;
    let row = rows.find(row => row.height >= height && row.height <= height * 1.3 && row.used + width <= size);
    if (row === undefined) {
      if (this.bottom + height > size || width > size) return null;
      rows.push((row = { y: this.bottom, height, used: 0 }));
      this.bottom += height;
    }
    const place = { x: row.used, y: row.y };
    row.used += width;
    this.patches.push({ ...place, width, height, pixels });
    return place;
  }

  /** Sends what is new to the graphics memory. */
  flush(): void {
    if (this.patches.length > 0) this.update();
  }
}

const uploader: GLTextureUploader = {
  id: 'glyphs',
  upload(source, texture, gl) {
    const { patches, coloured, width: size } = source as GlyphPage;
    const format = coloured ? gl.RGBA : gl.ALPHA;
    if (texture.width !== size) {
      gl.texImage2D(gl.TEXTURE_2D, 0, format, size, size, 0, format, gl.UNSIGNED_BYTE, null);
      texture.width = texture.height = size;
    }
    gl.pixelStorei(gl.UNPACK_ALIGNMENT, 1);
    for (const { x, y, width, height, pixels } of patches)
      gl.texSubImage2D(gl.TEXTURE_2D, 0, x, y, width, height, format, gl.UNSIGNED_BYTE, pixels);
    gl.pixelStorei(gl.UNPACK_ALIGNMENT, 4);
    patches.length = 0;
  },
};
extensions.add({ type: ExtensionType.TextureUploaderWebGL, name: 'glyphs', ref: uploader });
