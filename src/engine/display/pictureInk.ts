/*
 * Draws a node's picture over the node's width and height, with an optional grid of fixed borders
 * and an optional band cut from the picture. The layout is made on the first draw and kept until
 * the picture or the size changes.
 */
import { Change } from '../change';
import type { Matrix } from '../geometry';
import type { Sprite } from '../sprite';
import type { Batch } from './batch';
import type { Ink } from './ink';
import { LaidPicture } from './laidPicture';
import { type Grid, partOf, pictureRects } from './pictureRects';
import { keepWhileDrawn } from './uploads';

/** A node's own picture, stretched over its size. */
export class PictureInk implements Ink {
  private laid: LaidPicture | null = null;

  constructor(private readonly node: Sprite & { sizeGrid?: string; band?: readonly [index: number, count: number] }) {}

  update(changed: number): void {
    if (changed & (Change.Picture | Change.Size)) this.laid = null;
  }

  draw(batch: Batch, at: Matrix, alpha: number): void {
    const { node } = this;
    const { picture } = node;
    if (picture === null) return;
    if (!node.onStage) keepWhileDrawn(picture);
    this.laid ??= new LaidPicture(picture, page => {
      const { width, height, sizeGrid, band: [index, count] = [0, 1] } = node;
      const bandHeight = picture.height / count;
      // Bands are equal slices from top to bottom. With a height of 90 and the band [1, 3], the
      // part starts at 30 and is 30 high.
      const part = partOf(picture, 0, index * bandHeight, picture.width, bandHeight);
      return pictureRects(part, page, width, height, sizeGrid ? gridOf(sizeGrid) : null);
    });
    this.laid.draw(batch, at, alpha);
  }
}

/** "top,right,bottom,left", then 1 where the middle is repeated. */
function gridOf(text: string): Grid {
  // Missing or unreadable numbers count as 0: "5,x" gives a top of 5, no other borders and no
  // repeating.
  const [top = 0, right = 0, bottom = 0, left = 0, repeat] = text.split(',').map(part => Number(part) || 0);
  return { top, right, bottom, left, repeat: repeat === 1 };
}
