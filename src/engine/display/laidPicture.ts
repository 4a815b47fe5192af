import type { TextureSource } from 'pixi.js';
import type { Matrix } from '../geometry';
import type { Texture } from '../texture';
import type { Batch } from './batch';
import { withAlpha } from './colour';
import { solidRects } from './solid';
import { sourceOf } from './uploads';

export interface PageSize {
  width: number;
  height: number;
}

/** A picture and the rectangles it is drawn with, worked out anew when its page comes or goes. */
export class LaidPicture {
  private source: TextureSource | null = null;
  private page: Texture | null = null;
  private version = -1;
  private rects!: Float32Array;
  private solid: ReadonlySet<number> | null = null;

  constructor(
    readonly picture: Texture,
    private readonly layOut: (page: PageSize) => Float32Array,
  ) {}

  draw(batch: Batch, at: Matrix, alpha: number): void {
    const page = this.picture.page ?? this.picture;
    // A picture of its own may have become part of an atlas meanwhile.
    if (page !== this.page || page.version !== this.version) {
      this.page = page;
      this.version = page.version;
      this.source = sourceOf(page);
      if (this.source !== null) {
        this.rects = this.layOut(page);
        this.solid = solidRects(page, this.rects);
      }
    }
    if (this.source !== null)
      batch.rects(this.source, this.rects, 0, this.rects.length / 8, at, withAlpha(0xffffffff, alpha), this.solid);
  }
}
