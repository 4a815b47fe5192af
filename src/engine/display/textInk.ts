import { Change } from '../change';
import { Matrix } from '../geometry';
import type { TextNode } from '../text/textNode';
import type { Batch } from './batch';
import { withAlpha } from './colour';
import { frame } from './frame';
import { glyphs } from './glyphs';
import type { Ink } from './ink';
import { TextRects } from './textRects';

const place = new Matrix();

export class TextInk implements Ink {
  private text: TextRects | null = null;
  private generation = 0;
  private lastSeen = 0;

  constructor(private readonly node: TextNode) {}

  update(changed: number): void {
    if (changed & (Change.Text | Change.Size)) this.text = null;
  }

  draw(batch: Batch, at: Matrix, alpha: number): void {
    // In single precision: a text that turns must not seem to change its size, and have its glyphs made anew.
    const seen = Math.fround(Math.hypot(at.a, at.b));
    if (seen === 0) return;
    const { rects, parts, scale } = this.textFor(seen);
    place.a = at.a / scale;
    place.b = at.b / scale;
    place.c = at.c / scale;
    place.d = at.d / scale;
    // A glyph's pixel on each pixel of the canvas is as sharp as text can be.
    const exact = Math.abs(place.a - 1) + Math.abs(place.b) + Math.abs(place.c) + Math.abs(place.d - 1) < 1e-4;
    place.tx = exact ? Math.round(at.tx) : at.tx;
    place.ty = exact ? Math.round(at.ty) : at.ty;
    for (const { page, colour, from, to } of parts) batch.rects(page, rects, from, to, place, withAlpha(colour, alpha));
  }

  /** Glyphs are made for the scale of the stage, or for another that the text keeps: not for each while it grows. */
  private textFor(seen: number): TextRects {
    const scale = seen === this.lastSeen ? seen : (this.text?.scale ?? frame.scale);
    this.lastSeen = seen;
    if (scale !== seen) frame.wanted = true;
    if (this.text?.scale === scale && this.generation === glyphs.generation) return this.text;
    this.generation = glyphs.generation;
    return (this.text = new TextRects(this.node.layout.runs, scale, glyphs));
  }
}
