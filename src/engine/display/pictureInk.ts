import type { TextureSource } from 'pixi.js';
import { Change } from '../change';
import type { Matrix } from '../geometry';
import type { Sprite } from '../sprite';
import type { Batch } from './batch';
import { withAlpha } from './colour';
import { type Grid, pictureRects } from './pictureRects';
import { sourceOf } from './uploads';

/** A node's own picture, stretched over its size. */
export class PictureInk {
  private source: TextureSource | null = null;
  private version = -1;
  private rects: Float32Array = new Float32Array(0);

  constructor(private readonly node: Sprite & { sizeGrid?: string }) {}

  update(changed: number): void {
    if (changed & (Change.Picture | Change.Size)) this.version = -1;
  }

  draw(batch: Batch, at: Matrix, alpha: number): void {
    const { picture } = this.node;
    if (picture === null) return;
    const { version } = picture.page ?? picture;
    if (version !== this.version) {
      this.version = version;
      this.source = sourceOf(picture);
      if (this.source !== null) this.rects = this.layOut(this.source);
    }
    if (this.source !== null) batch.rects(this.source, this.rects, 0, this.rects.length / 8, at, withAlpha(0xffffffff, alpha));
  }

  private layOut(page: TextureSource): Float32Array {
    const { picture, width, height, sizeGrid } = this.node;
    return pictureRects(picture!, page, width, height, sizeGrid ? gridOf(sizeGrid) : null);
  }
}

/** "top,right,bottom,left", then 1 where the middle is repeated. */
function gridOf(text: string): Grid {
  const [top = 0, right = 0, bottom = 0, left = 0, repeat] = text.split(',').map(part => Number(part) || 0);
  return { top, right, bottom, left, repeat: repeat === 1 };
}
