import { Change, noteChange } from './change';
import type { Component } from './component';
import { dragging } from './drag';
import { Drawing } from './drawing';
import { Event, isPointerEvent, Press } from './event';
import { Point, Rect } from './geometry';
import { ShownNode } from './shownNode';
import type { Stage } from './stage';
import { timer } from './timers';
import { boundsIn, fromAncestor, toAncestor } from './transform';
import { attach, detach, NONE } from './tree';
import { Tween } from './tween';

export type { Size } from './placedNode';

/**
 * A node of the scene tree: plain data. Fields that start with `$` are the engine's own; other code hangs its free
 * fields on nodes with `_` or a plain name.
 */
export class Sprite extends ShownNode {
  [field: `_${string}`]: any;

  name = '';
  mouseThrough = false;
  hitArea: Rect | Drawing | null = null;

  /** Bits of `Change`, cleared by the display once it has copied them. */
  changed = 0;
  /** The display's own object for this node. */
  view: unknown = null;

  /** Attached to the stage through every ancestor. `$entered` follows it node by node. */
  $staged = false;
  $noted = false;
  $destroyed = false;
  $components: readonly Component[] = NONE;

  private $active = true;
  private $mouseEnabled: boolean | undefined = undefined;
  private $pointerTypes = 0;
  private $childrenHearing = 0;

  touch(bits: number): void {
    this.changed |= bits;
    if (this.$staged && !this.$noted) noteChange(this);
    if (this.$masked !== null) for (const node of this.$masked) node.touch(Change.Look);
  }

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
    child.enterParent(this);
    if (child.zOrder !== 0) this.$ordersChildren = true;
    if (child.hearsPointer) this.childHears(1);
  }

  $unlink(child: Sprite): void {
    child.leaveParent();
    const children = this.$children as Sprite[];
    children.splice(children.indexOf(child), 1);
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
    this.mask?.showPicture();
    if (this.$entered) this.onStaged();
    else this.onUnstaged();
  }

  /** Destroys the node and all below it. What a handler of its leaving the stage takes out of the tree survives. */
  destroy(): void {
    if (this.$destroyed) return;
    this.$destroyed = true;
    detach(this);
    // A handler may have put an ancestor back onto the stage meanwhile.
    if (this.$parent !== null) detach(this);
    for (const component of this.$components) component.destroy();
    this.texture = null;
    this.onDestroyed();
    const children = this.$children;
    this.$children = NONE;
    this.$drawn = null;
    for (const child of children) {
      child.$parent = null;
      child.destroy();
    }
    this.mask = null;
    if (this.$masked !== null) for (const node of this.$masked) node.mask = null;
    timer.clearAll(this);
    Tween.clearAll(this);
    this.silence();
  }

  /** For subclasses: let go of what the node holds. */
  protected onDestroyed(): void {}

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
    this.$refreshComponents();
  }

  get activeInTree(): boolean {
    for (let at: Sprite | null = this; at !== null; at = at.$parent) if (!at.$active) return false;
    return true;
  }

  $refreshComponents(): void {
    for (const component of this.$components) component.$refresh();
    for (const child of this.$children.slice()) child.$refreshComponents();
  }
}

/** A container whose natural size is the measure of its visible children. */
export class Box extends Sprite {
  override $fitsChildren = true;
}
