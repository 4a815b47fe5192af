import { Change, noteChange } from './change';
import { type Component, componentsEntered, componentsLeft, refreshComponents } from './component';
import { dragging } from './drag';
import { Drawing } from './drawing';
import { Event, isPointerEvent, Press } from './event';
import { EventSource } from './events';
import { ColourFilter } from './filters';
import { Point, type Rect } from './geometry';
import { Layout, laidOutX, laidOutY } from './layout';
import type { Stage } from './stage';
import type { Texture } from './texture';
import { timer } from './timers';
import { boundsIn, fromAncestor, toAncestor } from './transform';
import { Tween } from './tween';

export interface Size {
  readonly width: number;
  readonly height: number;
}

const NO_SIZE: Size = { width: 0, height: 0 };
const NONE: readonly never[] = Object.freeze([]);

type LayoutSide = 'left' | 'right' | 'centerX' | 'top' | 'bottom' | 'centerY';

/**
 * A node of the scene tree: plain data. Fields that start with `$` are the engine's own; other code hangs its free
 * fields on nodes with `_` or a plain name.
 */
export class Sprite extends EventSource {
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
  $active = true;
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
  private $texture: Texture | string | null = null;
  private $drawing: Drawing | null = null;

  private $placesChildren = false;
  private $ordersChildren = false;
  private $drawn: Sprite[] | null = null;

  private $mouseEnabled: boolean | undefined = undefined;
  private $pointerTypes = 0;
  private $childrenHearing = 0;

  // ── place

  get x(): number {
    const layout = this.$layout;
    if (layout?.staleX && this.$parent !== null) {
      layout.staleX = false;
      this.$x = laidOutX(this, layout, this.$parent);
    }
    return this.$x;
  }

  set x(value: number) {
    if (this.$layout !== null) this.$layout.staleX = false;
    if (value === this.$x) return;
    this.$x = value;
    this.moved();
  }

  get y(): number {
    const layout = this.$layout;
    if (layout?.staleY && this.$parent !== null) {
      layout.staleY = false;
      this.$y = laidOutY(this, layout, this.$parent);
    }
    return this.$y;
  }

  set y(value: number) {
    if (this.$layout !== null) this.$layout.staleY = false;
    if (value === this.$y) return;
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
    return this.$width ?? this.natural.width;
  }

  /** `undefined` gives the natural width back; 0 draws nothing. */
  set width(value: number | undefined) {
    const width = value === undefined ? undefined : value > 0 ? value : 0;
    if (width === this.$width) return;
    this.$width = width;
    this.resized();
  }

  get height(): number {
    return this.$height ?? this.natural.height;
  }

  set height(value: number | undefined) {
    const height = value === undefined ? undefined : value > 0 ? value : 0;
    if (height === this.$height) return;
    this.$height = height;
    this.resized();
  }

  /** Whether the width was written, and is not the natural one. */
  get widthSet(): boolean {
    return this.$width !== undefined;
  }

  get heightSet(): boolean {
    return this.$height !== undefined;
  }

  get natural(): Size {
    return (this.$natural ??= this.measureNatural());
  }

  /** For subclasses: the size without a written one. Asked once until `naturalChanged`. */
  protected measureNatural(): Size {
    return NO_SIZE;
  }

  /** For subclasses: the natural size is no longer sure. Costs nothing while nobody has asked for it. */
  naturalChanged(): void {
    if (this.$natural === null) return;
    this.$natural = null;
    if (this.$width === undefined || this.$height === undefined) this.resized();
  }

  /** For subclasses: width or height may have changed. */
  protected onSized(): void {}

  private resized(): void {
    this.touch(Change.Size);
    if (this.$placesChildren) for (const child of this.$children) child.replace();
    this.reshaped();
    this.onSized();
  }

  /** The box as seen changed: what holds it by its sides must place it anew. */
  private reshaped(): void {
    if (this.$layout !== null) this.replace();
    this.moved();
  }

  private moved(): void {
    this.touch(Change.Place);
    const parent = this.$parent;
    if (parent?.$fitsChildren) parent.naturalChanged();
  }

  // ── relative layout

  get left(): number | undefined {
    return this.$layout?.left;
  }

  set left(value: number | undefined) {
    this.hold('left', value);
  }

  get right(): number | undefined {
    return this.$layout?.right;
  }

  set right(value: number | undefined) {
    this.hold('right', value);
  }

  get centerX(): number | undefined {
    return this.$layout?.centerX;
  }

  set centerX(value: number | undefined) {
    this.hold('centerX', value);
  }

  get top(): number | undefined {
    return this.$layout?.top;
  }

  set top(value: number | undefined) {
    this.hold('top', value);
  }

  get bottom(): number | undefined {
    return this.$layout?.bottom;
  }

  set bottom(value: number | undefined) {
    this.hold('bottom', value);
  }

  get centerY(): number | undefined {
    return this.$layout?.centerY;
  }

  set centerY(value: number | undefined) {
    this.hold('centerY', value);
  }

  private hold(side: LayoutSide, value: number | undefined): void {
    if (value === undefined && this.$layout === null) return;
    // What stands now stays when the last side is cleared.
    if (value === undefined) void (this.x + this.y);
    this.$layout ??= new Layout();
    this.$layout[side] = value;
    if (this.$parent !== null) this.$parent.$placesChildren = true;
    this.replace();
    this.moved();
  }

  private replace(): void {
    const layout = this.$layout;
    if (layout === null) return;
    layout.staleX = layout.holdsX;
    layout.staleY = layout.holdsY;
    this.touch(Change.Place);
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
    if (this.$parent !== null) this.$parent.reorder(true);
  }

  /** The children from back to front. */
  get inDrawOrder(): readonly Sprite[] {
    if (!this.$ordersChildren) return this.$children;
    return (this.$drawn ??= this.$children.toSorted((a, b) => a.$zOrder - b.$zOrder));
  }

  private reorder(byZOrder: boolean): void {
    this.$drawn = null;
    if (byZOrder) this.$ordersChildren = true;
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
    }
    this.$mask = mask;
    if (mask !== null) {
      mask.$masked = [...(mask.$masked ?? []), this];
      mask.touch(Change.Look);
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
    const others = this.$filters?.filter(filter => filter !== ColourFilter.grey) ?? [];
    this.filters = value ? [...others, ColourFilter.grey] : others;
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

  /** A picture of the node's own. */
  get texture(): Texture | string | null {
    return this.$texture;
  }

  set texture(value: Texture | string | null) {
    if (value === this.$texture) return;
    this.$texture = value;
    this.touch(Change.Picture);
    this.naturalChanged();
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

  /** An own child goes to the top. */
  addChild<T extends Sprite>(child: T): T {
    this.attach(child, this.$children.length);
    return child;
  }

  addChildAt<T extends Sprite>(child: T, index: number): T {
    this.attach(child, index);
    return child;
  }

  removeChild(child: Sprite): void {
    if (child.$parent === this) child.detach();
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
    this.detach();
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
    if (child.$parent === this) this.attach(child, index);
  }

  contains(node: Sprite): boolean {
    for (let at: Sprite | null = node; at !== null; at = at.$parent) if (at === this) return true;
    return false;
  }

  private attach(child: Sprite, index: number): void {
    if (child.$destroyed) return;
    if (this.$destroyed) {
      child.detach();
      return;
    }
    if (child === this || (child.$children.length > 0 && child.contains(this)))
      throw new Error('a node cannot be put into itself');
    const old = child.$parent;
    if (old !== null) {
      if (child.$staged && !this.$staged && !child.leave()) return;
      old.unlink(child);
    }
    const children = this.$children === NONE ? (this.$children = []) : (this.$children as Sprite[]);
    if (index >= children.length) children.push(child);
    else children.splice(Math.max(index, 0), 0, child);
    child.$parent = this;
    if (child.$layout !== null) {
      this.$placesChildren = true;
      child.replace();
    }
    this.reorder(child.$zOrder !== 0);
    if (this.$fitsChildren) this.naturalChanged();
    if (child.hearsPointer) this.childHearing(1);
    if (this.$staged && !child.$staged) {
      child.setStaged(true);
      child.settle();
    }
  }

  private detach(): void {
    if (this.$parent === null || (this.$staged && !this.leave())) return;
    this.$parent.unlink(this);
  }

  private unlink(child: Sprite): void {
    // What the layout had placed stays where it is.
    if (child.$layout !== null) void (child.x + child.y);
    const children = this.$children as Sprite[];
    children.splice(children.indexOf(child), 1);
    child.$parent = null;
    this.reorder(false);
    if (this.$fitsChildren) this.naturalChanged();
    if (child.hearsPointer) this.childHearing(-1);
  }

  /**
   * Takes the subtree off the stage while the tree is still whole. False when a handler of the leaving has put the
   * node elsewhere meanwhile: then that counts.
   */
  private leave(): boolean {
    const parent = this.$parent;
    this.setStaged(false);
    this.settle();
    return this.$parent === parent && parent !== null && !this.$staged;
  }

  private setStaged(staged: boolean): void {
    this.$staged = staged;
    for (const child of this.$children) child.setStaged(staged);
  }

  /**
   * Tells each node, the upper ones first, when it has entered or left the stage. Every change of the tree settles its
   * own part, so whatever the handlers do, what is left to tell here is told once.
   */
  private settle(): void {
    if (this.$staged !== this.$entered) {
      this.$entered = this.$staged;
      if (this.$staged) this.enter();
      else this.exit();
    }
    if (this.$children.length > 0) for (const child of this.$children.slice()) child.settle();
  }

  private enter(): void {
    this.onStaged();
    if (this.$components.length > 0) componentsEntered(this);
    if (this.$listeners !== null) this.emit(Event.DISPLAY);
  }

  private exit(): void {
    if (this.$components.length > 0) componentsLeft(this);
    this.onUnstaged();
    if (this.$listeners !== null) this.emit(Event.UNDISPLAY);
  }

  /** For subclasses: the node entered the stage. */
  protected onStaged(): void {}

  protected onUnstaged(): void {}

  /** Destroys the node and all below it. What a handler of the leaving takes out of the tree survives. */
  destroy(): void {
    if (this.$destroyed) return;
    this.detach();
    if (this.$destroyed) return;
    this.$destroyed = true;
    for (const component of this.$components.slice()) component.destroy();
    this.onDestroyed();
    for (const child of this.$children.slice()) child.destroy();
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

  boundsIn(ancestor: Sprite): Rect {
    return boundsIn(this, ancestor);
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

  private childHearing(by: number): void {
    const heard = this.hearsPointer;
    this.$childrenHearing += by;
    this.passHearing(heard);
  }

  private passHearing(before: boolean): void {
    const hears = this.hearsPointer;
    if (hears !== before && this.$parent !== null) this.$parent.childHearing(hears ? 1 : -1);
  }

  /**
   * Whether the node itself is under a point of its own coordinates: its hit area, or the rectangle of a written size
   * or of its picture or text.
   */
  hitTest(x: number, y: number): boolean {
    const area = this.hitArea;
    if (area !== null) return area instanceof Drawing ? area.hit(x, y) : area.contains(x, y);
    if (this.$fitsChildren && (this.$width === undefined || this.$height === undefined)) return false;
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
    if (this.$entered) refreshComponents(this);
  }
}

/** A container whose natural size is the measure of its visible children. */
export class Box extends Sprite {
  override $fitsChildren = true;

  protected override measureNatural(): Size {
    let width = 0;
    let height = 0;
    for (const child of this.$children) {
      if (!child.visible) continue;
      const across = child.width * child.scaleX;
      const down = child.height * child.scaleY;
      width = Math.max(width, child.x - child.originX * child.scaleX + Math.max(across, 0));
      height = Math.max(height, child.y - child.originY * child.scaleY + Math.max(down, 0));
    }
    return { width, height };
  }
}
