import { Change } from '../change';
import type { DrawCommand } from '../drawing';
import { Matrix } from '../geometry';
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

interface PlacedPicture {
  readonly picture: Texture;
  readonly command: PictureCommand;
}

const place = new Matrix();

/** A node's own drawing. */
export class DrawingInk implements Viewer {
  /** Those whose pictures are kept loaded. */
  private static readonly showing = new Set<DrawingInk>();

  private parts: (Shape | PlacedPicture)[] | null = null;
  private lastFrame = 0;

  constructor(private readonly node: Sprite) {}

  /** Lets go of the pictures of drawings that are out of sight. */
  static releaseUnseen(): void {
    for (const ink of DrawingInk.showing) if (ink.lastFrame < frame.number - 1) ink.clear();
  }

  update(changed: number): void {
    if (changed & Change.Drawing) this.clear();
  }

  pictureChanged(): void {
    frame.wanted = true;
  }

  draw(batch: Batch, at: Matrix, alpha: number): void {
    this.parts ??= this.read();
    this.lastFrame = frame.number;
    for (const part of this.parts)
      if ('corners' in part) batch.triangles(glyphs.pages[0], part.corners, at, withAlpha(part.colour, alpha));
      else drawPicture(part, batch, at, alpha);
  }

  private read(): (Shape | PlacedPicture)[] {
    return this.node.drawing.commands.flatMap<Shape | PlacedPicture>(command => {
      if (command.kind !== 'picture' && command.kind !== 'part') return shapesOf(command);
      const picture = typeof command.texture === 'string' ? loader.texture(command.texture) : command.texture;
      picture.show(this);
      DrawingInk.showing.add(this);
      return [{ picture, command }];
    });
  }

  private clear(): void {
    for (const part of this.parts ?? []) if ('picture' in part) part.picture.hide(this);
    DrawingInk.showing.delete(this);
    this.parts = null;
  }
}

function drawPicture({ picture, command }: PlacedPicture, batch: Batch, at: Matrix, alpha: number): void {
  const source = sourceOf(picture);
  if (source === null) return;
  const { x, y, w = picture.width, h = picture.height } = command;
  const { sx, sy, sw, sh } = command.kind === 'part' ? command : { sx: 0, sy: 0, sw: picture.width, sh: picture.height };
  const cut = { width: sw, height: sh, offsetX: picture.offsetX - sx, offsetY: picture.offsetY - sy, frame: picture.frame };
  const rects = pictureRects(cut, source, w, h, null);
  Object.assign(place, at);
  place.tx += at.a * x + at.c * y;
  place.ty += at.b * x + at.d * y;
  batch.rects(source, rects, 0, rects.length / 8, place, withAlpha(0xffffffff, alpha));
}
