/*
 * Turns a node's drawing commands into drawable parts on the first draw and keeps them until an
 * update reports a changed drawing. Pictures and parts of pictures become laid pictures, which
 * work out their rectangles again when their page changes. The other commands become shapes, sent
 * to the batch as quads on the first glyph page.
 */
import { Change } from '../change';
import type { DrawCommand } from '../drawing';
import type { Matrix } from '../geometry';
import type { Sprite } from '../sprite';
import type { Batch } from './batch';
import { withAlpha } from './colour';
import { glyphs } from './glyphs';
import type { Ink } from './ink';
import { LaidPicture } from './laidPicture';
import { partOf, pictureRects } from './pictureRects';
import { type Shape, shapesOf } from './shapes';
import { keepWhileDrawn } from './uploads';

/** A node's own drawing. */
export class DrawingInk implements Ink {
  private parts: (Shape | LaidPicture)[] | null = null;

  constructor(private readonly node: Sprite) {}

  update(changed: number): void {
    if (changed & Change.Drawing) this.parts = null;
  }

  draw(batch: Batch, at: Matrix, alpha: number): void {
    this.parts ??= this.node.drawing.commands.flatMap<Shape | LaidPicture>(command =>
      command.kind === 'picture' || command.kind === 'part' ? layPicture(command) : shapesOf(command),
    );
    for (const part of this.parts)
      if (part instanceof LaidPicture) {
        keepWhileDrawn(part.picture);
        part.draw(batch, at, alpha);
      } else batch.quads(glyphs.pages[0], part.corners, at, withAlpha(part.colour, alpha));
  }
}

function layPicture(command: Extract<DrawCommand, { kind: 'picture' | 'part' }>): LaidPicture {
  const picture = command.texture;
  return new LaidPicture(picture, page => {
    const { x, y, w = picture.width, h = picture.height } = command;
    const part = command.kind === 'part' ? partOf(picture, command.sx, command.sy, command.sw, command.sh) : picture;
    // Eight values make a rectangle, and the first four are its place on the node, so these alone
    // move by x or y. For i = 9, 9 % 8 is 1 and odd: a top edge, which gets y.
    return pictureRects(part, page, w, h, null).map((value, i) => (i % 8 > 3 ? value : value + (i & 1 ? y : x)));
  });
}
