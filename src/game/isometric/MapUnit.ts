import { Action, GameUnit, type Magic, Utils } from '../../core';
import { clock, Picture, Point, Sprite, Tween } from '../../engine';
import { Role } from '../../ui';
import type { Cell } from './Grid';
import type { IsometricMap } from './IsometricMap';

/** Scale of the figures: they are then about 110 px high. */
const SIZE = 0.28;
/** Where the two others of a troop stand, beside the first. */
const troopPlaces = [
  [30, 14],
  [-30, 14],
] as const;

const MARKER_Y = -170;
/** How far a floating marker rises, in px. */
const RISE = 25;

/** A figure is covered if an object hides it at this height, and as far as to this distance from the middle. */
const CHEST = 50;
const SHOULDER = 10;

/**
 * Anything that stands on a map: a figure, an effect, an object such as a tree, or a trigger. A trigger has no picture. It reacts
 * when a figure steps on its cell.
 */
export class MapUnit extends Sprite implements Cell {
  /** The server's number. The player's figure and the objects of the map file have none, and keep 0. */
  id = 0;
  col = 0;
  row = 0;
  /** Whether others have to walk around it. */
  isBlocking = false;
  /** Units on lower layers are drawn first. */
  layer = 1;
  speed = 200;
  /** The unit to touch at the end of the walk. */
  target: MapUnit | null = null;
  /** Called once, at the end of the next walk. */
  onArrival: (() => void) | null = null;

  /** Holds what is mirrored when the unit turns around. */
  readonly body = this.addChild(new Sprite());
  role: Role | null = null;
  effect: Magic | null = null;
  image: Picture | null = null;
  /** The others of a troop. */
  private readonly others: Role[] = [];
  private marker: Picture | null = null;

  /** The cells that are still to be walked. */
  private path: Cell[] = [];
  private readonly stepStart = new Point();
  private stepEnd = new Point();
  private stepBegun = 0;
  private stepDuration = 0;

  constructor(private readonly map: IsometricMap) {
    super();
  }

  // Looks.

  /** Shows a hero, soldier or beast. `isTroop` shows three of them. */
  showFigure(body: string | number, size = SIZE, isTroop = false): this {
    this.role = this.addRole(body, size);
    if (isTroop)
      for (const [x, y] of troopPlaces) {
        const other = this.addRole(body, size);
        other.x = x;
        other.y = y;
        this.others.push(other);
      }
    return this;
  }

  private addRole(body: string | number, size: number): Role {
    const role = Role.getRole(body, false, false);
    role.body = body;
    role.setScale(size);
    this.body.addChild(role);
    role.show();
    return role;
  }

  /** Shows an animation of the folder `ui/`, in a loop. */
  showEffect(body: string | number): this {
    this.effect = Utils.playMagic(this.body, 0, 0, body, Action.DEFAULT, true, SIZE, 1, true, GameUnit.TYPE_UI);
    return this;
  }

  /** Shows a picture with its top left corner at this position. */
  showObject(address: string, x: number, y: number): this {
    this.image = this.body.addChild(new Picture(address));
    this.image.x = x;
    this.image.y = y;
    return this;
  }

  get isTrigger(): boolean {
    return !this.role && !this.effect && !this.image;
  }

  /** Whether this object is drawn over a figure that stands behind it. */
  covers(figure: MapUnit): boolean {
    const { image } = this;
    if (!image || figure.y >= this.y) return false;
    const x = figure.x - this.x - image.x;
    const y = figure.y - this.y - image.y - CHEST;
    return x > SHOULDER && x < image.width - SHOULDER && y > 0 && y < image.height;
  }

  /** 1: it faces right, -1: left. */
  get way(): number {
    return Math.sign(this.body.scaleX);
  }

  set way(value: number) {
    this.body.scaleX = value < 0 ? -1 : 1;
  }

  play(action: string, loop = true): void {
    this.role?.play(action, loop);
    for (const other of this.others) other.play(action, loop);
    this.effect?.play(action, loop);
  }

  /** Plays an effect on the figure, where there is one. */
  addMagic(...effect: Parameters<Role['addMagic']>): void {
    this.role?.addMagic(...effect);
  }

  /** Puts a picture under the unit's feet. */
  showRing(address: string): void {
    const ring = new Picture(address);
    ring.anchorX = 0.5;
    ring.anchorY = 0.5;
    this.addChildAt(ring, 0);
  }

  /** Puts a picture above the unit's head, in place of an earlier one. */
  locationImg(address: string, isFloating = false, y = MARKER_Y): void {
    this.hideMarker();
    const marker = new Picture(address);
    marker.anchorX = 0.5;
    marker.y = y;
    this.marker = this.addChild(marker);
    if (isFloating) this.float(marker, y);
  }

  hideMarker(): void {
    this.marker?.destroy();
    this.marker = null;
  }

  /** Moves a marker up and down. The random pause keeps several markers from moving in step. */
  private float(marker: Picture, y: number): void {
    const sink = () => Tween.to(marker, { y }, 1000, null, () => this.float(marker, y));
    Tween.to(marker, { y: y - RISE }, 1000, null, sink, Math.random() * 500);
  }

  // Walking.

  get isWalking(): boolean {
    return this.path.length > 0;
  }

  /** Puts the unit on a cell at once. */
  place(cell: Cell): void {
    if (this.isWalking) this.stop();
    this.setGrid(cell.col, cell.row);
  }

  /** The same, while it goes on walking. */
  setGrid(col: number, row: number): void {
    const { x, y } = this.map.grid.centreOf({ col, row });
    this.col = col;
    this.row = row;
    this.x = x;
    this.y = y;
  }

  /** The cells that are still to be walked. Without any, the unit stops. */
  get route(): readonly Cell[] {
    return this.path;
  }

  set route(path: readonly Cell[] | null) {
    this.walk(path ?? []);
  }

  /** Starts to walk along a path of `PathFinder`, even if the unit is on another path. */
  walk(path: readonly Cell[]): void {
    if (path.length === 0) {
      this.stop();
      return;
    }
    if (!this.isWalking) this.play(Action.RUN);
    this.path = [...path];
    this.startStep(clock.now);
  }

  /** Walks along a path in so many ms, some of which may have passed already. */
  march(path: readonly Cell[], duration: number, passed = 0): void {
    let length = 0;
    let from: Readonly<Point> = new Point(this.x, this.y);
    for (const cell of path) {
      const to = this.map.grid.centreOf(cell);
      length += Math.round(Math.hypot(to.x - from.x, to.y - from.y));
      from = to;
    }
    this.speed = (length * 1000) / (Math.max(duration, 1) * this.map.settings.pace);
    this.walk(path);
    if (this.isWalking) this.startStep(clock.now - passed);
  }

  stop(): void {
    this.path = [];
    this.play(Action.IDLE, false);
  }

  private startStep(now: number): void {
    this.stepStart.set(this.x, this.y);
    this.stepEnd = this.map.grid.centreOf(this.path[0]);
    const length = Math.round(Math.hypot(this.stepEnd.x - this.x, this.stepEnd.y - this.y));
    if (length >= 1) this.way = this.x > this.stepEnd.x ? -1 : 1;
    this.stepBegun = now;
    this.stepDuration = (length / (this.speed * this.map.settings.pace)) * 1000;
  }

  /** To be called in every frame. */
  update(): void {
    while (this.isWalking) {
      if (!clock.reached(this.stepBegun + this.stepDuration)) {
        const share = (clock.now - this.stepBegun) / this.stepDuration;
        this.x = Math.round(this.stepStart.x + share * (this.stepEnd.x - this.stepStart.x));
        this.y = Math.round(this.stepStart.y + share * (this.stepEnd.y - this.stepStart.y));
        return;
      }
      this.endStep(this.path.shift()!);
    }
  }

  private endStep(cell: Cell): void {
    this.setGrid(cell.col, cell.row);
    if (this.isWalking && this.map.triggersAt(cell).length === 0) {
      // The next step starts when this one was due, so that slow frames don't slow down the walk.
      this.startStep(this.stepBegun + this.stepDuration);
      return;
    }
    this.stop();
    this.checkArrive(this.checkGrid());
  }

  /** Touches the triggers on its cell, and returns them. */
  checkGrid(): readonly MapUnit[] {
    const triggers = this.map.triggersAt(this);
    for (const trigger of triggers) this.map.touchObj(this, trigger);
    return triggers;
  }

  /** Ends a walk. `touched` are units that have been touched already. */
  checkArrive(touched: readonly MapUnit[] = []): void {
    this.touchTarget(touched);
    this.finishWalk();
  }

  /** Turns to the target and touches it if it is near enough. */
  touchTarget(touched: readonly MapUnit[] = []): void {
    const { target } = this;
    if (!target) return;
    if (target.x !== this.x) this.way = this.x > target.x ? -1 : 1;
    if (!touched.includes(target) && this.map.isInReach(this, target)) this.map.touchObj(this, target);
  }

  /** Calls `onArrival`. */
  finishWalk(): void {
    const { onArrival } = this;
    this.onArrival = null;
    onArrival?.();
  }

  dispose(): void {
    this.path = [];
    this.target = null;
    this.onArrival = null;
    for (const role of [this.role, ...this.others]) role?.dispose();
    this.effect?.dispose();
    this.role = null;
    this.effect = null;
    this.destroy();
  }
}
