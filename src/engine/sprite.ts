import { Change, noteChange } from './change';
import type { Component } from './component';
import { dragging } from './drag';
import { Drawing } from './drawing';
import { Event, isPointerEvent, Press } from './event';
import { EventSource } from './events';
import { ColourFilter } from './filters';
import { Point, Rect } from './geometry';
import { Layout, measureChildren } from './layout';
import { loader } from './loader';
import type { Stage } from './stage';
import type { Texture, Viewer } from './texture';
import { timer } from './timers';
import { boundsIn, fromAncestor, toAncestor } from './transform';
import { attach, detach, NONE } from './tree';
import { Tween } from './tween';

export interface Size {
  readonly width: number;
  readonly height: number;
}

const NO_SIZE: Size = { width: 0, height: 0 };

/**
 * A node of the scene tree: plain data. Fields that start with `$` are the engine's own; other code hangs its free
 * fields on nodes with `_` or a plain name.
 */
export class Sprite extends EventSource implements Viewer {
  [field: `_${string}`]: any;

  name = '';
  mouseThrough = false;
  hitArea: Rect | Drawing | null = null;

  /** Bits of `Change`, cleared by the display once it has copied them. */
  changed = 0;
  /** The display's own object for this node. */
  view: unknown = null;

  $parent: Sprite | null = null;
  $children: readonly Sprite[] = NONE;
  $noted = false;
  /** Attached to the stage through every ancestor. */
  $staged = false;
  /** Has been told that it is on the stage; follows `$staged` node by node. */
  $entered = false;
  $destroyed = false;
  $components: readonly Component[] = NONE;

  /** Whether the natural size is measured from the children. */
  $fitsChildren = false;
  $layout: Layout | null = null;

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
  private $alpha = 1;
  private $visible = true;
  private $zOrder = 0;
  private $clip = false;
  private $mask: Sprite | null = null;
  private $masked: Sprite[] | null = null;
  private $filters: readonly ColourFilter[] | null = null;
  private $disabled = false;
  private $active = true;
  private $texture: Texture | string | null = null;
  private $picture: Texture | null = null;
  private $drawing: Drawing | null = null;

  /** Whether a child may be held by its sides. */
  private $holdsChildren = false;
  /** Whether a child may have a zOrder. */
  private $ordersChildren = false;
  private $drawn: Sprite[] | null = null;
  private $drawnStale = false;
  /** Place among the siblings, as the last reckoning of their order of drawing saw it. */
  private $index = 0;

  private $mouseEnabled: boolean | undefined = undefined;
  private $pointerTypes = 0;
  private $childrenHearing = 0;

  // ── place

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
    this.reshaped();
  }

  get scaleY(): number {
    return this.$scaleY;
  }

  set scaleY(value: number) {
    if (value === this.$scaleY) return;
    this.$scaleY = value;
    this.reshaped();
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

  // ── size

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
    return this.$fitsChildren ? measureChildren(this) : (this.$picture ?? NO_SIZE);
  }

  /** For subclasses: the natural size is no longer sure. Costs nothing until somebody asks for it again. */
  naturalChanged(): void {
    if (this.$natural === null) return;
    this.$natural = null;
    if (this.$width === undefined || this.$height === undefined) this.resized();
  }

  /** For subclasses: width or height may have changed. */
  protected onSized(): void {}

  private resized(): void {
    this.touch(Change.Size);
    if (this.$holdsChildren)
      for (const child of this.$children) {
        if (child.$layout?.spans) child.resized();
        else child.unplace();
      }
    this.reshaped();
    this.onSized();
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

  // ── relative layout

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
  private settlePlace(): void {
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

  // ── look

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

  /** Grey, deaf with all below, and still in the way of what lies behind. */
  get disabled(): boolean {
    return this.$disabled;
  }

  set disabled(value: boolean) {
    if (value === this.$disabled) return;
    const heard = this.hearsPointer;
    this.$disabled = value;
    this.passHearing(heard);
    this.touch(Change.Look);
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
  private showPicture(): void {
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

  /** Tells the display what it has to copy. */
  touch(bits: number): void {
    this.changed |= bits;
    if (this.$staged && !this.$noted) noteChange(this);
    if (this.$masked !== null) for (const node of this.$masked) node.touch(Change.Look);
  }

  // ── tree

  get parent(): Sprite | null {
    return this.$parent;
  }

  get children(): readonly Sprite[] {
    return this.$children;
  }

  get childCount(): number {
    return this.children.length;
  }

  get stage(): Stage | null {
    if (!this.$staged) return null;
    let top: Sprite = this;
    while (top.$parent !== null) top = top.$parent;
    return top as Stage;
  }

  get onStage(): boolean {
    return this.$staged;
  }

  get destroyed(): boolean {
    return this.$destroyed;
  }

  /** Moves the child from its old parent; an own child goes to the top. */
  addChild<T extends Sprite>(child: T): T {
    attach(this, child, this.$children.length);
    return child;
  }

  addChildAt<T extends Sprite>(child: T, index: number): T {
    attach(this, child, index);
    return child;
  }

  removeChild(child: Sprite): void {
    if (child.$parent === this) detach(child);
  }

  removeChildAt(index: number): Sprite | null {
    const child = this.childAt(index);
    if (child !== null) this.removeChild(child);
    return child;
  }

  /** Removes the children from one index up to, not including, another. */
  removeChildren(from = 0, to = Infinity): void {
    for (const child of this.children.slice(from, to)) this.removeChild(child);
  }

  removeSelf(): this {
    detach(this);
    return this;
  }

  childAt(index: number): Sprite | null {
    return this.children[index] ?? null;
  }

  childNamed(name: string): Sprite | null {
    return this.children.find(child => child.name === name) ?? null;
  }

  /** Depth first, this node included. */
  find(name: string): Sprite | null {
    if (this.name === name) return this;
    for (const child of this.$children) {
      const found = child.find(name);
      if (found !== null) return found;
    }
    return null;
  }

  indexOf(child: Sprite): number {
    return this.children.indexOf(child);
  }

  setChildIndex(child: Sprite, index: number): void {
    if (child.$parent === this) attach(this, child, index);
  }

  contains(node: Sprite): boolean {
    for (let at: Sprite | null = node; at !== null; at = at.$parent) if (at === this) return true;
    return false;
  }

  $linked(child: Sprite): void {
    child.$parent = this;
    if (child.$layout !== null) {
      this.$holdsChildren = true;
      child.$layout.renew();
      if (child.$layout.spans) child.resized();
    }
    if (child.$zOrder !== 0) this.$ordersChildren = true;
    if (child.hearsPointer) this.childHears(1);
  }

  $unlink(child: Sprite): void {
    child.settlePlace();
    const children = this.$children as Sprite[];
    children.splice(children.indexOf(child), 1);
    child.$parent = null;
    if (child.hearsPointer) this.childHears(-1);
    this.$childrenChanged();
  }

  $childrenChanged(): void {
    this.$drawn = null;
    this.touch(Change.Children);
    if (this.$fitsChildren) this.naturalChanged();
  }

  /** For subclasses: the node entered the stage, before its components and listeners hear of it. */
  protected onStaged(): void {}

  protected onUnstaged(): void {}

  $crossed(): void {
    this.showPicture();
    this.$mask?.showPicture();
    if (this.$entered) this.onStaged();
    else this.onUnstaged();
  }

  /** Destroys the node and all below it. What a handler of its leaving the stage takes out of the tree survives. */
  destroy(): void {
    if (this.$destroyed) return;
    this.$destroyed = true;
    detach(this);
    for (const component of this.$components) component.destroy();
    this.texture = null;
    this.onDestroyed();
    const children = this.$children;
    this.$children = NONE;
    for (const child of children) {
      child.$parent = null;
      child.destroy();
    }
    this.mask = null;
    if (this.$masked !== null) for (const node of this.$masked) node.mask = null;
    timer.clearAll(this);
    Tween.clearAll(this);
    this.$listeners = null;
  }

  /** For subclasses: let go of what the node holds. */
  protected onDestroyed(): void {}

  // ── coordinates

  /** The same place in the coordinates of another node. */
  toNode(point: Point, other: Sprite): Point {
    return other.fromStage(this.toStage(point));
  }

  toStage(point: Point = new Point()): Point {
    return toAncestor(new Point(point.x, point.y), this, this.stage);
  }

  fromStage(point: Point): Point {
    return fromAncestor(new Point(point.x, point.y), this.stage, this);
  }

  /** The upright rectangle, in an ancestor's coordinates, around all that the node shows. */
  boundsIn(ancestor: Sprite): Rect {
    return boundsIn(this, ancestor);
  }

  /** For subclasses that show something outside the rectangle of their size. */
  ownBounds(): Rect {
    return new Rect(0, 0, this.width, this.height);
  }

  // ── pointer

  /** Undecided, a listener makes the node take input. `false` takes out the whole subtree. */
  get mouseEnabled(): boolean | undefined {
    return this.$mouseEnabled;
  }

  set mouseEnabled(value: boolean | undefined) {
    const heard = this.hearsPointer;
    this.$mouseEnabled = value;
    this.passHearing(heard);
  }

  /** Whether the node itself takes pointer input. */
  get takesPointer(): boolean {
    return this.$mouseEnabled ?? (this.$pointerTypes > 0 || this.$disabled);
  }

  /** Whether the node or something below it takes pointer input. */
  get hearsPointer(): boolean {
    return this.$mouseEnabled ?? (this.$pointerTypes > 0 || this.$childrenHearing > 0 || this.$disabled);
  }

  protected override onListening(type: string, any: boolean): void {
    if (!isPointerEvent(type)) return;
    const heard = this.hearsPointer;
    this.$pointerTypes += any ? 1 : -1;
    this.passHearing(heard);
  }

  private childHears(by: number): void {
    const heard = this.hearsPointer;
    this.$childrenHearing += by;
    this.passHearing(heard);
  }

  private passHearing(before: boolean): void {
    const hears = this.hearsPointer;
    if (hears !== before && this.$parent !== null) this.$parent.childHears(hears ? 1 : -1);
  }

  /**
   * Whether the node itself is under a point of its own coordinates: its hit area, or the rectangle of a written size
   * or of its picture or text.
   */
  hitTest(x: number, y: number): boolean {
    const area = this.hitArea;
    if (area !== null) return area instanceof Drawing ? area.hit(x, y) : area.contains(x, y);
    if (this.$fitsChildren && !(this.widthSet && this.heightSet)) return false;
    return x >= 0 && y >= 0 && x < this.width && y < this.height;
  }

  startDrag(): void {
    dragging.start(this);
  }

  stopDrag(): void {
    dragging.stop(this);
  }

  /** A click sent by code: the node's own reaction and its listeners, without a climb. */
  click(): void {
    this.emit(Event.CLICK, new Press(Event.CLICK, this));
  }

  // ── components

  get components(): readonly Component[] {
    return this.$components;
  }

  /** On the stage it wakes inside this call. */
  addComponent<T extends Component>(type: new () => T, props?: Partial<T>): T {
    const component = new type();
    if (props !== undefined) Object.assign(component, props);
    this.attachComponent(component);
    return component;
  }

  attachComponent(component: Component): void {
    if (this.$destroyed) return;
    component.owner = this;
    this.$components = [...this.$components, component];
    component.$refresh();
  }

  getComponent<T extends Component>(type: abstract new (...args: any[]) => T): T | null {
    for (const component of this.$components) if (component instanceof type) return component;
    return null;
  }

  /** `false` disables the components of the node and of all below it; the node is still drawn. */
  get active(): boolean {
    return this.$active;
  }

  set active(value: boolean) {
    if (value === this.$active) return;
    this.$active = value;
    this.refreshComponents();
  }

  private refreshComponents(): void {
    for (const component of this.$components) component.$refresh();
    for (const child of this.$children.slice()) child.refreshComponents();
  }
}

/** A container whose natural size is the measure of its visible children. */
export class Box extends Sprite {
  override $fitsChildren = true;
}
