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
  private lastScale = 0;

  constructor(private readonly node: TextNode) {}

  update(changed: number): void {
    if (changed & (Change.Text | Change.Size)) this.text = null;
  }

  draw(batch: Batch, at: Matrix, alpha: number): void {
    const { rects, parts, scale } = this.rectsFor(Math.hypot(at.a, at.b));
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

  /** Glyphs are made for the scale of the stage, and once a text keeps another scale, for that: not while it grows. */
  private rectsFor(scale: number): TextRects {
    const steady = scale === this.lastScale;
    this.lastScale = scale;
    let { text } = this;
    const sharp = text !== null && (scale === text.scale || !steady);
    if (!sharp || this.generation !== glyphs.generation) {
      text = new TextRects(this.node.layout.runs, steady ? scale : frame.scale, glyphs);
      this.text = text;
      this.generation = glyphs.generation;
    }
    if (scale !== text!.scale) frame.wanted = true;
    return text!;
  }
}
