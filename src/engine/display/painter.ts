import { Change } from '../change';
import { ColourFilter } from '../filters';
import { Matrix } from '../geometry';
import type { Sprite } from '../sprite';
import { StillLayer } from '../stillLayer';
import { localMatrix } from '../transform';
import type { Area, Batch } from './batch';
import { withAlpha } from './colour';
import { DrawingInk } from './drawingInk';
import { combine } from './filters';
import { solidTexel } from './glyphPage';
import { glyphs } from './glyphs';
import { type Ink, makeInk } from './ink';
import { PictureInk } from './pictureInk';
import { type Square, StillSquares } from './stillSquares';

const everything = ~0;
// Grey with little contrast, whatever the colours were.
const row = [0.3086 * 0.42, 0.6094 * 0.42, 0.082 * 0.42, 0, 74];
const disabledLook = [new ColourFilter([...row, ...row, ...row, 0, 0, 0, 1, 0])];

/** What the display keeps of a node: plain data that goes with the node. */
class View {
  /** From the node's px to its parent's. */
  readonly local = new Matrix();
  /** From the node's px to canvas pixels. */
  readonly at = new Matrix();
  private readonly ink: Ink | null;
  private picture: PictureInk | null = null;
  private drawing: DrawingInk | null = null;
  readonly still: StillSquares | null;

  constructor(private readonly node: Sprite) {
    this.ink = makeInk(node);
    this.still = node instanceof StillLayer ? new StillSquares(node) : null;
    this.update(everything);
  }

  update(changed: number): void {
    const { node } = this;
    if (changed & Change.Place) localMatrix(node, this.local);
    if (node.picture !== null) this.picture ??= new PictureInk(node);
    if (node.hasDrawing) this.drawing ??= new DrawingInk(node);
    this.picture?.update(changed);
    this.drawing?.update(changed);
    this.ink?.update(changed);
    if (changed & Change.Children) this.still?.outdate();
    node.changed = 0;
  }

  draw(batch: Batch, alpha: number): void {
    this.picture?.draw(batch, this.at, alpha);
    this.drawing?.draw(batch, this.at, alpha);
    this.ink?.draw(batch, this.at, alpha);
  }
}

/** Walks the tree from back to front and puts all that is visible into the batch. */
export class Painter {
  private readonly still = new Set<StillSquares>();

  constructor(private readonly batch: Batch) {}

  paint(node: Sprite, outer: Matrix, alpha: number): void {
    // Some eases shoot beyond 1, which no colour can.
    const opacity = alpha * Math.min(node.alpha, 1);
    if (!node.visible || node.isMask || opacity <= 0) return;
    const { batch } = this;
    const { filter } = batch;
    const at = place(node, outer);
    if (node.filters !== null) batch.filter = combine(node.filters, filter);
    if (node.disabled) batch.filter = combine(disabledLook, batch.filter);
    if (node.clip) this.paintClipped(node, at, opacity);
    else if (node.mask !== null) this.paintMasked(node, at, opacity);
    else this.paintWhole(node, at, opacity);
    if (batch.filter !== filter) batch.filter = filter;
  }

  private paintWhole(node: Sprite, at: Matrix, alpha: number): void {
    const view = node.view as View;
    view.draw(this.batch, alpha);
    if (view.still !== null && isUpright(at) && at.a > 0 && at.d > 0) {
      this.paintStill(node, view.still, at, alpha);
      return;
    }
    const children = node.inDrawOrder;
    for (let i = 0; i < children.length; i++) this.paint(children[i], at, alpha);
  }

  private paintStill(node: Sprite, still: StillSquares, at: Matrix, alpha: number): void {
    const { batch } = this;
    this.still.add(still);
    // Whole pixels keep the squares sharp.
    const shift = new Matrix(1, 0, 0, 1, Math.round(at.tx), Math.round(at.ty));
    const unmoved = new Matrix(at.a, 0, 0, at.d);
    for (const square of still.within(batch.clip, at, shift.tx, shift.ty)) {
      if (square.isOld) this.renew(node, still, square, unmoved);
      if (square.texture !== null)
        batch.rects(square.texture.source, square.rect, 0, 1, shift, withAlpha(0xffffffff, alpha), square.solid);
    }
  }

  private renew(node: Sprite, still: StillSquares, square: Square, at: Matrix): void {
    const { batch } = this;
    const { filter, count } = batch;
    batch.filter = null;
    batch.beginLayer(square.area);
    for (const child of node.inDrawOrder) this.paint(child, at, 1);
    if (batch.count > count) batch.endKeptLayer(still.textureFor(square));
    else {
      batch.endLayer(null);
      still.empty(square);
    }
    batch.filter = filter;
  }

  /** To be called after each frame: what was not in it needs no memory. */
  letGoOfUnseen(): void {
    for (const still of this.still) {
      if (!still.isSeen) {
        still.release();
        this.still.delete(still);
      }
      still.isSeen = false;
    }
  }

  /** The graphics card has lost all that was drawn. */
  forget(): void {
    for (const still of this.still) still.outdate();
  }

  private paintClipped(node: Sprite, at: Matrix, alpha: number): void {
    const { x, y } = node.overhang;
    const right = node.width + x;
    const bottom = node.height + y;
    const content = () => (node.mask === null ? this.paintWhole(node, at, alpha) : this.paintMasked(node, at, alpha));
    if (isUpright(at)) this.within(areaOf(at, -x, -y, right + x, bottom + y), content);
    else {
      const rect = new Float32Array([-x, -y, right, bottom, solidTexel, solidTexel, solidTexel, solidTexel]);
      this.through(() => this.batch.rects(glyphs.pages[0], rect, 0, 1, at, 0xffffffff), content);
    }
  }

  /** The mask stands in the node's own coordinates, wherever it hangs. */
  private paintMasked(node: Sprite, at: Matrix, alpha: number): void {
    const mask = node.mask!;
    const maskAt = place(mask, at);
    const content = () => this.paintWhole(node, at, alpha);
    const rect = soleRect(mask);
    if (rect !== null && isUpright(maskAt)) this.within(areaOf(maskAt, rect.x, rect.y, rect.w, rect.h), content);
    else this.through(() => this.paintWhole(mask, maskAt, 1), content);
  }

  /** Paints only what lies within the area. */
  private within(area: Area, content: () => void): void {
    const { batch } = this;
    const outside = batch.clip;
    const inside = overlap(area, outside);
    if (inside === null) return;
    batch.clip = inside;
    content();
    batch.clip = outside;
  }

  /** Paints the content as far as the alpha of the mask lets it through. */
  private through(mask: () => void, content: () => void): void {
    const { batch } = this;
    const { filter } = batch;
    batch.filter = null;
    batch.beginLayer(batch.clip);
    mask();
    const shape = batch.endLayer();
    batch.filter = filter;
    if (shape === null) return;
    batch.beginLayer(shape.area);
    content();
    batch.endMasked(shape);
  }
}

/** Brings the node's view up to date and works out where it stands on the canvas. */
function place(node: Sprite, outer: Matrix): Matrix {
  let view = node.view as View | null;
  if (view === null) node.view = view = new View(node);
  else if (node.changed !== 0) view.update(node.changed);
  return view.at.join(view.local, outer);
}

function isUpright({ a, b, c, d }: Matrix): boolean {
  return (b === 0 && c === 0) || (a === 0 && d === 0);
}

/** The canvas pixels of a rectangle that stands upright. */
function areaOf(at: Matrix, x: number, y: number, width: number, height: number): Area {
  const xs = [at.a * x + at.c * y + at.tx, at.a * (x + width) + at.c * (y + height) + at.tx];
  const ys = [at.b * x + at.d * y + at.ty, at.b * (x + width) + at.d * (y + height) + at.ty];
  const left = Math.round(Math.min(...xs));
  const top = Math.round(Math.min(...ys));
  return { x: left, y: top, width: Math.round(Math.max(...xs)) - left, height: Math.round(Math.max(...ys)) - top };
}

function overlap(a: Area, b: Area): Area | null {
  const x = Math.max(a.x, b.x);
  const y = Math.max(a.y, b.y);
  const width = Math.min(a.x + a.width, b.x + b.width) - x;
  const height = Math.min(a.y + a.height, b.y + b.height) - y;
  return width > 0 && height > 0 ? { x, y, width, height } : null;
}

/** Most masks are a single rectangle, which needs no layer. */
function soleRect(mask: Sprite): { x: number; y: number; w: number; h: number } | null {
  if (!mask.hasDrawing || mask.picture !== null || mask.childCount > 0 || mask.drawing.commands.length !== 1) return null;
  const [command] = mask.drawing.commands;
  return command.kind === 'rect' && command.radius === 0 && command.fill !== null ? command : null;
}
