import { Change } from '../change';
import type { DrawCommand } from '../drawing';
import { Event } from '../event';
import type { Matrix } from '../geometry';
import { loader } from '../loader';
import type { Sprite } from '../sprite';
import type { Texture, Viewer } from '../texture';
import type { Batch } from './batch';
import { withAlpha } from './colour';
import { frame } from './frame';
import { glyphs } from './glyphs';
import { pictureRects } from './pictureRects';
import { type Shape, shapesOf } from './shapes';
import { sourceOf } from './uploads';

type PictureCommand = Extract<DrawCommand, { kind: 'picture' | 'part' }>;

/** A picture within a drawing. */
class Inset {
  private rects: Float32Array | null = null;

  constructor(
    readonly picture: Texture,
    private readonly command: PictureCommand,
  ) {}

  draw(batch: Batch, at: Matrix, alpha: number): void {
    const source = sourceOf(this.picture);
    if (source === null) return;
    this.rects ??= this.layOut(source);
    batch.rects(source, this.rects, 0, this.rects.length / 8, at, withAlpha(0xffffffff, alpha));
  }

  private layOut(page: { width: number; height: number }): Float32Array {
    const { picture, command } = this;
    const { x, y, w = picture.width, h = picture.height } = command;
    const { sx, sy, sw, sh } = command.kind === 'part' ? command : { sx: 0, sy: 0, sw: picture.width, sh: picture.height };
    const part = { width: sw, height: sh, offsetX: picture.offsetX - sx, offsetY: picture.offsetY - sy, frame: picture.frame };
    return pictureRects(part, page, w, h, null).map((value, i) => (i % 8 > 3 ? value : value + (i & 1 ? y : x)));
  }
}

/** A node's own drawing. */
export class DrawingInk implements Viewer {
  private parts: (Shape | Inset)[] | null = null;

  constructor(private readonly node: Sprite) {}

  update(changed: number): void {
    if (changed & Change.Drawing) this.clear();
  }

  draw(batch: Batch, at: Matrix, alpha: number): void {
    this.parts ??= this.node.drawing.commands.flatMap<Shape | Inset>(command =>
      command.kind === 'picture' || command.kind === 'part' ? this.show(command) : shapesOf(command),
    );
    for (const part of this.parts)
      if (part instanceof Inset) part.draw(batch, at, alpha);
      else batch.triangles(glyphs.pages[0], part.corners, at, withAlpha(part.colour, alpha));
  }

  pictureChanged(): void {
    this.clear();
    frame.wanted = true;
  }

  /** Keeps the picture loaded while the node is on the stage. */
  private show(command: PictureCommand): Inset {
    const picture = typeof command.texture === 'string' ? loader.texture(command.texture) : command.texture;
    picture.show(this);
    this.node.hook(Event.UNDISPLAY, this, this.clear);
    return new Inset(picture, command);
  }

  private clear(): void {
    if (this.parts === null) return;
    for (const part of this.parts) if (part instanceof Inset) part.picture.hide(this);
    this.parts = null;
  }
}
