/*
 * Turns laid-out runs into one flat array, eight floats for each rectangle: four canvas positions,
 * then four texture coordinates. The constructor walks the runs twice, and for every rectangle a
 * part is counted up before its eight numbers are appended, so that the parts index the array in
 * drawing order. The numbers gather in a plain list, which can grow, and are copied to a
 * `Float32Array` once at the end.
 */
import { fonts } from '../text/fonts';
import type { GlyphRun } from '../text/textLayout';
import { colourOf } from './colour';
import { type GlyphPage, solidTexel } from './glyphPage';
import type { Glyphs } from './glyphs';

/** Rectangles that share a page and a colour. */
interface TextPart {
  readonly page: GlyphPage;
  readonly colour: number;
  /**
   * Counted in rectangles, not floats, and `to` is exclusive: a part from 2 to 5 owns the floats
   * 16 to 39.
   */
  readonly from: number;
  to: number;
}

/** Laid-out text as rectangles of the glyph pages, in canvas pixels: `scale` of them for a px of the text. */
export class TextRects {
  readonly rects: Float32Array;
  readonly parts: TextPart[] = [];
  private readonly numbers: number[] = [];

  constructor(
    runs: readonly GlyphRun[],
    readonly scale: number,
    private readonly glyphs: Glyphs,
  ) {
    // Outlines first, so that none covers the letter before it.
    for (const run of runs) if (run.stroke > 0) this.write(run, run.stroke, colourOf(run.strokeColor));
    for (const run of runs) {
      this.write(run, 0, colourOf(run.color));
      if (run.underline) this.underline(run);
    }
    this.rects = new Float32Array(this.numbers);
  }

  private write(run: GlyphRun, outline: number, colour: number): void {
    if (colour >>> 24 === 0) return;
    const { glyphs, scale } = this;
    const family = fonts.resolve(run.font);
    const measures = fonts.measures(family, run.bold);
    const set = glyphs.set(family, run.size * scale, run.bold, run.italic, outline * scale);
    // Whole pixels keep the strokes sharp.
    const baseline = Math.round(run.y * scale);
    let pen = run.x;
    for (const character of run.text) {
      const glyph = glyphs.glyph(set, character);
      if (glyph !== null) {
        // The pen itself stays unrounded, so that rounding errors do not add up along the run.
        const x = Math.round(pen * scale);
        this.part(glyph.page, glyph.page.coloured ? colour | 0xffffff : colour).to++;
        this.numbers.push(x + glyph.left, baseline + glyph.top, x + glyph.right, baseline + glyph.bottom);
        this.numbers.push(glyph.u0, glyph.v0, glyph.u1, glyph.v1);
      }
      // Moves on even without a glyph, so that such a character still takes its width.
      pen += measures.widthOf(character) * run.size;
    }
  }

  private underline({ x, y, size, width, color }: GlyphRun): void {
    const { scale } = this;
    const top = Math.round((y + size * 0.1) * scale);
    // At least one pixel, or small text would lose its line: size 12 at scale 0.5 gives 0.375,
    // which rounds to 0.
    const thickness = Math.max(1, Math.round((size / 16) * scale));
    this.part(this.glyphs.pages[0], colourOf(color)).to++;
    this.numbers.push(x * scale, top, (x + width) * scale, top + thickness, solidTexel, solidTexel, solidTexel, solidTexel);
  }

  private part(page: GlyphPage, colour: number): TextPart {
    const last = this.parts.at(-1);
    if (last?.page === page && last.colour === colour) return last;
    const from = last?.to ?? 0;
    const part = { page, colour, from, to: from };
    this.parts.push(part);
    return part;
  }
}
