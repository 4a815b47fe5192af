import { Change } from './change';
import { Drawing } from './drawing';
import { ColourFilter } from './filters';
import { Point } from './geometry';
import { loader } from './loader';
import { PlacedNode, type Size } from './placedNode';
import type { Sprite } from './sprite';
import type { Texture, Viewer } from './texture';

const none = new Point();

/** What a node knows of its look. */
export abstract class ShownNode extends PlacedNode implements Viewer {
  /** Has been told that it is on the stage. */
  $entered = false;

  protected $disabled = false;
  /** Those that this node serves as a mask. */
  protected $masked: readonly ShownNode[] | null = null;
  /** Whether a child may have a zOrder. */
  protected $ordersChildren = false;
  protected $drawn: Sprite[] | null = null;

  private $alpha = 1;
  private $visible = true;
  private $zOrder = 0;
  private $clip = false;
  private $mask: Sprite | null = null;
  private $filters: readonly ColourFilter[] | null = null;
  private $texture: Texture | string | null = null;
  private $picture: Texture | null = null;
  private $drawing: Drawing | null = null;
  private $drawnStale = false;
  /** Place among the siblings, as the last reckoning of their order of drawing saw it. */
  private $index = 0;

  get alpha(): number {
    return this.$alpha;
  }

  set alpha(value: number) {
    if (value === this.$alpha) return;
    this.$alpha = value;
    this.touch(Change.Look);
  }

  get visible(): boolean {
    return this.$visible;
  }

  set visible(value: boolean) {
    if (value === this.$visible) return;
    this.$visible = value;
    this.touch(Change.Look);
    if (this.$parent?.$fitsChildren) this.$parent.naturalChanged();
  }

  /** Decides the order of drawing and hits among siblings; the child list stays as it is. */
  get zOrder(): number {
    return this.$zOrder;
  }

  set zOrder(value: number) {
    if (value === this.$zOrder) return;
    this.$zOrder = value;
    this.touch(Change.Look);
    if (this.$parent !== null) this.$parent.childOrdered();
  }

  /** The children from back to front. */
  get inDrawOrder(): readonly Sprite[] {
    if (!this.$ordersChildren) return this.$children;
    if (this.$drawn === null) {
      this.$drawn = this.$children.slice();
      for (let i = 0; i < this.$drawn.length; i++) this.$drawn[i].$index = i;
      this.$drawnStale = true;
    }
    if (this.$drawnStale) {
      // Starts from the last order, which is nearly right where units change places step by step.
      this.$drawn.sort((a, b) => a.$zOrder - b.$zOrder || a.$index - b.$index);
      this.$drawnStale = false;
    }
    return this.$drawn;
  }

  private childOrdered(): void {
    this.$ordersChildren = true;
    this.$drawnStale = true;
    this.touch(Change.Children);
  }

  get clip(): boolean {
    return this.$clip;
  }

  set clip(value: boolean) {
    if (value === this.$clip) return;
    this.$clip = value;
    this.touch(Change.Look);
  }

  /** How far beyond the sides of a node that clips its content is still seen. */
  get overhang(): Readonly<Point> {
    return none;
  }

  get mask(): Sprite | null {
    return this.$mask;
  }

  set mask(mask: Sprite | null) {
    if (mask === this.$mask) return;
    const old = this.$mask;
    if (old !== null) {
      old.$masked = old.$masked!.filter(node => node !== this);
      if (old.$masked.length === 0) old.$masked = null;
      old.touch(Change.Look);
      old.showPicture();
    }
    this.$mask = mask;
    if (mask !== null) {
      mask.$masked = [...(mask.$masked ?? []), this];
      mask.touch(Change.Look);
      mask.showPicture();
    }
    this.touch(Change.Look);
  }

  /** A mask is itself neither drawn nor hit. */
  get isMask(): boolean {
    return this.$masked !== null;
  }

  get filters(): readonly ColourFilter[] | null {
    return this.$filters;
  }

  set filters(value: readonly ColourFilter[] | null) {
    this.$filters = value !== null && value.length > 0 ? value : null;
    this.touch(Change.Look);
  }

  /** The grey look alone; it changes no input. */
  get gray(): boolean {
    return this.$disabled || (this.$filters?.includes(ColourFilter.grey) ?? false);
  }

  set gray(value: boolean) {
    const filters = this.$filters ?? [];
    if (value === filters.includes(ColourFilter.grey)) return;
    this.filters = value ? [...filters, ColourFilter.grey] : filters.filter(filter => filter !== ColourFilter.grey);
  }

  /** A picture of the node's own; reads back as it was written. */
  get texture(): Texture | string | null {
    return this.$texture;
  }

  set texture(value: Texture | string | null) {
    if (value === this.$texture) return;
    this.$texture = value;
    this.$picture?.hide(this);
    this.$picture = typeof value === 'string' && value !== '' ? loader.texture(value) : value || null;
    this.$picture?.prepare(this);
    this.showPicture();
    this.pictureChanged();
  }

  /** The texture behind `texture`, loaded or not. */
  get picture(): Texture | null {
    return this.$picture;
  }

  pictureChanged(): void {
    this.touch(Change.Picture);
    this.naturalChanged();
  }

  /** Keeps the picture of what is on the stage loaded, of masks as well. */
  protected showPicture(): void {
    if (this.$picture === null) return;
    if (this.$entered || this.$masked?.some(node => node.$entered)) this.$picture.show(this);
    else this.$picture.hide(this);
  }

  get drawing(): Drawing {
    return (this.$drawing ??= new Drawing(() => this.touch(Change.Drawing)));
  }

  get hasDrawing(): boolean {
    return this.$drawing !== null;
  }

  protected override measureNatural(): Size {
    return this.$picture !== null && !this.$fitsChildren ? this.$picture : super.measureNatural();
  }
}
