import { GlyphPage } from './glyphPage';

/** More pages than this are dropped together; what is still on the screen is drawn anew at once. */
const mostPages = 5;

const coloured = /\p{Emoji_Presentation}/u;

/** Where a character's picture goes, as seen from the pen in canvas pixels, and where it lies on its page from 0 to 1. */
export interface Glyph {
  readonly page: GlyphPage;
  readonly left: number;
  readonly top: number;
  readonly right: number;
  readonly bottom: number;
  readonly u0: number;
  readonly v0: number;
  readonly u1: number;
  readonly v1: number;
}

/** The glyphs of one font, size, weight and outline. */
interface GlyphSet {
  readonly font: string;
  readonly outline: number;
  readonly glyphs: Map<string, Glyph | null>;
}

/** Draws each glyph once, white, for all texts that use it. */
export class Glyphs {
  /** Grows when the glyphs are dropped: what was laid out with them is void. */
  generation = 0;
  pages = [new GlyphPage(false)];
  private readonly sets = new Map<string, GlyphSet>();
  private readonly pen = document.createElement('canvas').getContext('2d', { willReadFrequently: true })!;

  drop(): void {
    this.generation++;
    this.sets.clear();
    for (const page of this.pages) page.destroy();
    this.pages = [new GlyphPage(false)];
  }

  /** Called between two frames: the quads of a frame must not lose their glyphs. */
  dropIfFull(): void {
    if (this.pages.length > mostPages) this.drop();
  }

  set(family: string, size: number, bold: boolean, italic: boolean, outline: number): GlyphSet {
    const font = `${italic ? 'italic ' : ''}${bold ? 'bold ' : ''}${size.toFixed(2)}px ${family}`;
    const key = `${font}|${outline}`;
    let set = this.sets.get(key);
    if (set === undefined) this.sets.set(key, (set = { font, outline, glyphs: new Map() }));
    return set;
  }

  /** Null for characters without a picture, like spaces. */
  glyph(set: GlyphSet, char: string): Glyph | null {
    let glyph = set.glyphs.get(char);
    if (glyph === undefined) set.glyphs.set(char, (glyph = this.draw(set, char)));
    return glyph;
  }

  private draw({ font, outline }: GlyphSet, char: string): Glyph | null {
    const { pen } = this;
    const inColour = coloured.test(char);
    if (inColour && outline > 0) return null;
    pen.font = font;
    const box = pen.measureText(char);
    // One clear pixel around, so that a neighbour never shines through.
    const margin = Math.ceil(outline / 2) + 1;
    const left = Math.floor(-box.actualBoundingBoxLeft) - margin;
    const top = Math.floor(-box.actualBoundingBoxAscent) - margin;
    const width = Math.ceil(box.actualBoundingBoxRight) + margin - left;
    const height = Math.ceil(box.actualBoundingBoxDescent) + margin - top;
    if (width <= margin * 2 || height <= margin * 2) return null;

    if (pen.canvas.width < width || pen.canvas.height < height) {
      pen.canvas.width = Math.max(pen.canvas.width, width);
      pen.canvas.height = Math.max(pen.canvas.height, height);
      pen.font = font;
    } else pen.clearRect(0, 0, width, height);
    if (outline > 0) {
      pen.lineWidth = outline;
      pen.lineJoin = 'round';
      pen.strokeText(char, -left, -top);
    } else pen.fillText(char, -left, -top);
    const { data } = pen.getImageData(0, 0, width, height);
    const place = this.lay(width, height, inColour ? new Uint8Array(data.buffer) : alphaOf(data), inColour);
    if (place === null) return null;
    const { page, x, y } = place;
    return {
      page,
      left,
      top,
      right: left + width,
      bottom: top + height,
      u0: x / page.width,
      v0: y / page.height,
      u1: (x + width) / page.width,
      v1: (y + height) / page.height,
    };
  }

  /** Onto the last page of the kind, or a new one. */
  private lay(
    width: number,
    height: number,
    pixels: Uint8Array,
    inColour: boolean,
  ): { page: GlyphPage; x: number; y: number } | null {
    let page = this.pages.findLast(page => page.coloured === inColour);
    let place = page?.add(width, height, pixels) ?? null;
    if (place === null) {
      this.pages.push((page = new GlyphPage(inColour)));
      place = page.add(width, height, pixels);
    }
    return place && { page: page!, ...place };
  }
}

function alphaOf(pixels: Uint8ClampedArray): Uint8Array {
  const alpha = new Uint8Array(pixels.length / 4);
  for (let i = 0; i < alpha.length; i++) alpha[i] = pixels[i * 4 + 3];
  return alpha;
}

export const glyphs = new Glyphs();
