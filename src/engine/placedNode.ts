import { Change } from './change';
import { EventSource } from './eventSource';
import { Layout, measureChildren } from './layout';
import type { Sprite } from './sprite';
import { NONE } from './tree';

export interface Size {
  readonly width: number;
  readonly height: number;
}

const NO_SIZE: Size = { width: 0, height: 0 };

/** What a node knows of its place and size. */
export abstract class PlacedNode extends EventSource {
  $parent: Sprite | null = null;
  $children: readonly Sprite[] = NONE;
  $layout: Layout | null = null;
  /** Whether the natural size is measured from the children. */
  $fitsChildren = false;

  private $x = 0;
  private $y = 0;
  private $width: number | undefined = undefined;
  private $height: number | undefined = undefined;
  private $natural: Size | null = null;
  private $pivotX = 0;
  private $pivotY = 0;
  private $anchorX: number | undefined = undefined;
  private $anchorY: number | undefined = undefined;
  private $scaleX = 1;
  private $scaleY = 1;
  private $rotation = 0;
  private $skewX = 0;
  private $skewY = 0;
  /** Whether a child may be held by its sides. */
  private $holdsChildren = false;

  /** Tells the display what it has to copy. */
  abstract touch(bits: number): void;

  get x(): number {
    if (this.$layout?.x.stale) this.placeX();
    return this.$x;
  }

  set x(value: number) {
    if (value === this.x) return;
    this.$x = value;
    this.moved();
  }

  get y(): number {
    if (this.$layout?.y.stale) this.placeY();
    return this.$y;
  }

  set y(value: number) {
    if (value === this.y) return;
    this.$y = value;
    this.moved();
  }

  get scaleX(): number {
    return this.$scaleX;
  }

  set scaleX(value: number) {
    if (value === this.$scaleX) return;
    this.$scaleX = value;
    this.rescaled();
  }

  get scaleY(): number {
    return this.$scaleY;
  }

  set scaleY(value: number) {
    if (value === this.$scaleY) return;
    this.$scaleY = value;
    this.rescaled();
  }

  /** Degrees clockwise. */
  get rotation(): number {
    return this.$rotation;
  }

  set rotation(value: number) {
    if (value === this.$rotation) return;
    this.$rotation = value;
    this.moved();
  }

  get skewX(): number {
    return this.$skewX;
  }

  set skewX(value: number) {
    if (value === this.$skewX) return;
    this.$skewX = value;
    this.moved();
  }

  get skewY(): number {
    return this.$skewY;
  }

  set skewY(value: number) {
    if (value === this.$skewY) return;
    this.$skewY = value;
    this.moved();
  }

  /** In px; reads 0 while an anchor is set. */
  get pivotX(): number {
    return this.$anchorX === undefined ? this.$pivotX : 0;
  }

  set pivotX(value: number) {
    this.$pivotX = value;
    this.reshaped();
  }

  get pivotY(): number {
    return this.$anchorY === undefined ? this.$pivotY : 0;
  }

  set pivotY(value: number) {
    this.$pivotY = value;
    this.reshaped();
  }

  /** A fraction of the width. Set, it counts instead of the pivot. */
  get anchorX(): number | undefined {
    return this.$anchorX;
  }

  set anchorX(value: number | undefined) {
    this.$anchorX = value;
    this.reshaped();
  }

  get anchorY(): number | undefined {
    return this.$anchorY;
  }

  set anchorY(value: number | undefined) {
    this.$anchorY = value;
    this.reshaped();
  }

  /** The point of the node, in its own px, that stands on x. */
  get originX(): number {
    return this.$anchorX === undefined ? this.$pivotX : this.$anchorX * this.width;
  }

  get originY(): number {
    return this.$anchorY === undefined ? this.$pivotY : this.$anchorY * this.height;
  }

  get width(): number {
    return this.$width ?? this.spanned('x') ?? this.natural.width;
  }

  /** `undefined` gives the natural width back; 0 draws nothing. */
  set width(value: number | undefined) {
    const width = value === undefined ? undefined : value > 0 ? value : 0;
    if (width === this.$width) return;
    this.$width = width;
    this.resized();
  }

  get height(): number {
    return this.$height ?? this.spanned('y') ?? this.natural.height;
  }

  set height(value: number | undefined) {
    const height = value === undefined ? undefined : value > 0 ? value : 0;
    if (height === this.$height) return;
    this.$height = height;
    this.resized();
  }

  /** Whether the width was written or is given by both sides, and is not the natural one. */
  get widthSet(): boolean {
    return this.$width !== undefined || this.spanned('x') !== undefined;
  }

  get heightSet(): boolean {
    return this.$height !== undefined || this.spanned('y') !== undefined;
  }

  /** A node held at both sides, without a written size, is as large as the parent's size leaves. */
  private spanned(axis: 'x' | 'y'): number | undefined {
    const hold = this.$layout?.[axis];
    const parent = this.$parent;
    if (!hold?.spans || parent === null || !(axis === 'x' ? parent.widthSet : parent.heightSet)) return undefined;
    const [room, scale] = axis === 'x' ? [parent.width, this.$scaleX] : [parent.height, this.$scaleY];
    return Math.max(room - hold.start! - hold.end!, 0) / Math.abs(scale || 1);
  }

  get natural(): Size {
    return (this.$natural ??= this.measureNatural());
  }

  /** For subclasses: the size without a written one. Asked once until `naturalChanged`. */
  protected measureNatural(): Size {
    return this.$fitsChildren ? measureChildren(this.$children) : NO_SIZE;
  }

  /** For subclasses: the natural size is no longer sure. Costs nothing until somebody asks for it again. */
  naturalChanged(): void {
    if (this.$natural === null) return;
    this.$natural = null;
    if (this.$width === undefined || this.$height === undefined) this.resized();
  }

  /** For subclasses: width or height may have changed. */
  protected onSized(): void {}

  protected resized(): void {
    this.touch(Change.Size);
    if (this.$holdsChildren) {
      for (const child of this.$children) {
        if (child.$layout?.spans) child.resized();
        else child.unplace();
      }
    }
    this.reshaped();
    this.onSized();
  }

  /** Held at both sides, a node keeps its size as seen. */
  private rescaled(): void {
    if (this.$layout?.spans) this.resized();
    else this.reshaped();
  }

  /** The box as seen changed. */
  private reshaped(): void {
    this.unplace();
    this.moved();
  }

  private moved(): void {
    this.touch(Change.Place);
    const parent = this.$parent;
    if (parent?.$fitsChildren) parent.naturalChanged();
  }

  get left(): number | undefined {
    return this.$layout?.x.start;
  }

  set left(value: number | undefined) {
    this.hold('x', 'start', value);
  }

  get right(): number | undefined {
    return this.$layout?.x.end;
  }

  set right(value: number | undefined) {
    this.hold('x', 'end', value);
  }

  get centerX(): number | undefined {
    return this.$layout?.x.center;
  }

  set centerX(value: number | undefined) {
    this.hold('x', 'center', value);
  }

  get top(): number | undefined {
    return this.$layout?.y.start;
  }

  set top(value: number | undefined) {
    this.hold('y', 'start', value);
  }

  get bottom(): number | undefined {
    return this.$layout?.y.end;
  }

  set bottom(value: number | undefined) {
    this.hold('y', 'end', value);
  }

  get centerY(): number | undefined {
    return this.$layout?.y.center;
  }

  set centerY(value: number | undefined) {
    this.hold('y', 'center', value);
  }

  private hold(axis: 'x' | 'y', side: 'start' | 'end' | 'center', value: number | undefined): void {
    if (value === undefined && this.$layout === null) return;
    this.$layout ??= new Layout();
    this.settlePlace();
    const hold = this.$layout[axis];
    const spanned = hold.spans;
    hold[side] = value;
    hold.placed = Number.NaN;
    if (this.$parent !== null) this.$parent.$holdsChildren = true;
    if (spanned || hold.spans) this.resized();
    else this.reshaped();
  }

  private unplace(): void {
    if (this.$layout === null) return;
    this.$layout.spoil();
    this.touch(Change.Place);
  }

  /** Works the place out while it still can be: what the layout has placed stays there when nothing holds it any more. */
  protected settlePlace(): void {
    if (this.$layout?.x.stale) this.placeX();
    if (this.$layout?.y.stale) this.placeY();
  }

  private placeX(): void {
    const hold = this.$layout!.x;
    hold.stale = false;
    if (this.$parent === null) return;
    const x = hold.place(this.$parent.width, this.width * this.$scaleX, this.originX * this.$scaleX);
    if (x !== hold.placed) this.$x = hold.placed = x;
  }

  private placeY(): void {
    const hold = this.$layout!.y;
    hold.stale = false;
    if (this.$parent === null) return;
    const y = hold.place(this.$parent.height, this.height * this.$scaleY, this.originY * this.$scaleY);
    if (y !== hold.placed) this.$y = hold.placed = y;
  }

  protected enterParent(parent: Sprite): void {
    this.$parent = parent;
    if (this.$layout === null) return;
    parent.$holdsChildren = true;
    this.$layout.renew();
    if (this.$layout.spans) this.resized();
    else this.touch(Change.Place);
  }

  protected leaveParent(): void {
    this.settlePlace();
    this.$parent = null;
  }
}
