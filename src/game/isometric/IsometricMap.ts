import { Action, DisplayUtils, Global, LangManager, MassLoader, Utils } from '../../core';
import { ColourFilter, Event, Handler, Picture, Point, type Press, Rect, Sprite, StillLayer, stage, timer } from '../../engine';
import { CenterBroadcast, offerRetry } from '../../ui';
import { CELL_HEIGHT, CELL_WIDTH, type Cell, Grid, isBeside } from './Grid';
import { MapCamera } from './MapCamera';
import { type MapFile, type MapObject, readMap } from './MapFile';
import { MapTile } from './MapTile';
import { MapUnit } from './MapUnit';
import { PathFinder } from './PathFinder';
import { AT_CELL, Camera, Move } from './sceneSteps';
import type { MapSettings } from './settings';

/** Tiles overlap by this many px, so that there are no gaps between them. */
const OVERLAP = 5;
/** The largest area that an object covers, seen from its own position. */
const OBJECT_AREA = new Rect(-160, -224, 320, 260);
/** The same for a figure, with its weapons and what floats above it. */
const FIGURE_AREA = new Rect(-220, -330, 440, 400);
/** A press that moves further than this drags the map, and is no tap. */
const DRAG = 10;
/** Difference in `zOrder` between two layers. It must be greater than the height of any map. */
const LAYER = 100_000;
/** Opacity of trees and other objects that cover somebody. */
const COVER_ALPHA = 0.5;
/** Size of a figure, for taps on it. */
const FIGURE = { width: 60, height: 110 };
const BACKGROUND_SCALE = 2;

const EFFECT_SCALE = 0.25;
const moonlight = new ColourFilter([0.26, 0, 0, 0, 0, 0, 0.34, 0, 0, 0, 0, 0, 0.5, 0, 0, 0, 0, 0, 1, 0]);

const pictureOf = (id: number) => `res/cave/img/${id}.png`;

/** A map on which the player's figure walks to where he taps. README.md shows how to use it. */
export class IsometricMap extends Sprite {
  grid = new Grid(0, 0);
  paths = new PathFinder(0, 0, []);
  camera = new MapCamera(this.grid, () => {});
  /** The player's figure. */
  hero: MapUnit | null = null;
  isLoading = false;
  /** While it is true, taps do nothing. The player can still drag the map. */
  isLocked = false;

  private readonly background = this.addChild(new Picture());
  private readonly tileLayer = this.addChild(new StillLayer());
  private readonly unitLayer = this.addChild(new Sprite());
  private tiles: (MapTile | null)[] = [];
  private units: MapUnit[] = [];
  /** Counts the maps that were loaded, to recognise files that arrive too late. */
  private loadCount = 0;

  /** The part of the map that is on the screen. */
  private shown = new Rect(0, 0, 0, 0);

  private isDragged = false;
  private readonly dragStart = new Point();
  private centreAtStart = new Point();

  constructor(readonly settings: MapSettings) {
    super();
    this.background.scaleX = BACKGROUND_SCALE;
    this.background.scaleY = BACKGROUND_SCALE;
    this.tileLayer.covers = area => this.isGround(area);
    this.on(Event.MOUSE_DOWN, this, this.startDragging);
    this.on(Event.CLICK, this, this.tap);
  }

  // For subclasses.

  /** Called when the map is visible. */
  onMapComplete(): void {}

  /** A unit for this map, which shows nothing yet. */
  createRole(): MapUnit {
    return new MapUnit(this);
  }

  /** Called when a unit has arrived at its target, or has stepped on a trigger. */
  touchObj(_unit: MapUnit, _target: MapUnit): void {}

  /** Returns true if a tap on this unit has no further effect. Units with a negative id are walls. */
  onClickObj(target: MapUnit): boolean {
    if (target.id >= 0) return false;
    CenterBroadcast.show(LangManager.getLang('请打败眼前的敌人'));
    return true;
  }

  // Called with the number of a scene's step when it has ended.
  sendCameraSet(_id: number): void {}
  onMoveEnd(_id: number): void {}
  onActionEnd(_id: number): void {}
  onMagicEnd(_id: number): void {}

  /** Darkens what is visible beyond the edges. The map itself has the colours of its hour. */
  set isNight(value: boolean) {
    this.background.filters = value ? [moonlight] : null;
  }

  // Loading.

  /** Replaces the map by another one. `done` is called when it is visible: add the player's figure and all other units there. */
  load(id: number, background = '', done: () => void = () => {}): void {
    this.clear();
    this.isLoading = true;
    this.background.skin = background;
    const count = this.loadCount;
    const onFile = (file: ArrayBuffer | undefined) => {
      if (count !== this.loadCount) return;
      if (!file) {
        offerRetry('资源加载失败，请检查网络', () => count === this.loadCount && this.load(id, background, done));
        return;
      }
      // The atlas has all pictures of the map. One that it lacks is loaded by itself.
      const pictures = [`res/cave/data/${id}pictures.atlas`];
      if (background) pictures.push(background);
      const onPictures = () => {
        if (count !== this.loadCount) return;
        this.build(readMap(file));
        this.isLoading = false;
        this.onMapComplete();
        done();
      };
      MassLoader.load(pictures, Handler.create(null, onPictures));
    };
    MassLoader.load(`res/cave/data/${id}.bin`, Handler.create(null, onFile), null, 'bytes');
  }

  private build({ cols, rows, objects, cells }: MapFile): void {
    this.grid = new Grid(cols, rows);
    this.paths = new PathFinder(
      cols,
      rows,
      cells.map(({ isWalkable }) => isWalkable),
    );
    this.camera = new MapCamera(this.grid, () => this.showView(), this.settings.headroom);
    const byId = new Map(objects.map(object => [object.id, object]));
    this.tiles = cells.map((content, i) => {
      const cell = { col: Math.floor(i / rows), row: i % rows };
      const tile = content.tile === 0 ? null : this.addTile(content.tile, cell);
      const object = byId.get(content.object);
      if (object?.isFlat) tile?.addChild(flatPicture(object));
      else if (object) this.addObject(object, cell);
      return tile;
    });
    timer.frame(this, this.update);
    stage.on(Event.RESIZE, this, this.onResize);
  }

  private addTile(id: number, cell: Cell): MapTile {
    const { x, y } = this.grid.centreOf(cell);
    const tile = new MapTile(pictureOf(id), x - CELL_WIDTH / 2 - OVERLAP, y - CELL_HEIGHT / 2 - OVERLAP);
    return this.tileLayer.addChild(tile);
  }

  private addObject({ id, x, y, layer }: MapObject, cell: Cell): void {
    const unit = this.createRole().showObject(pictureOf(id), x, y);
    unit.layer = layer;
    this.add(unit, cell);
  }

  /** Removes everything. To be called when the screen closes. */
  clear(): void {
    this.loadCount++;
    timer.clearAll(this);
    stage.off(Event.RESIZE, this, this.onResize);
    this.stopDragging();
    for (const unit of this.units) unit.dispose();
    for (const node of [...this.tileLayer.children, ...this.unitLayer.children]) node.destroy();
    this.units = [];
    this.tiles = [];
    this.hero = null;
    this.isLocked = false;
    this.isLoading = false;
  }

  protected override onDestroyed(): void {
    this.clear();
  }

  // Units.

  /** Adds the player's figure. `way` is 1 if it faces right, -1 if it faces left. */
  addHero(body: string | number, cell: Cell, way: number): MapUnit {
    const { marker, ring } = this.settings;
    const hero = this.createRole().showFigure(body);
    hero.way = way;
    hero.locationImg(marker, true);
    if (ring) hero.showRing(ring);
    this.add(hero, cell);
    this.hero = hero;
    this.camera.lookAt(hero);
    return hero;
  }

  /** Adds a unit. It replaces one with the same id. */
  add(unit: MapUnit, cell: Cell): void {
    const other = this.unitOf(unit.id);
    if (other) this.remove(other);
    unit.place(cell);
    if (unit.isBlocking) this.paths.setBlocked(cell, true);
    this.units.push(unit);
    this.unitLayer.addChild(unit);
  }

  /** Removes a unit. The cell that it has blocked can then be walked on. */
  remove(unit: MapUnit): void {
    if (!this.units.includes(unit)) return;
    // Whoever waits for a walk waits no longer.
    unit.finishWalk();
    this.units.splice(this.units.indexOf(unit), 1);
    if (unit.isBlocking) this.paths.setBlocked(unit, false);
    for (const other of this.units) if (other.target === unit) other.target = null;
    unit.dispose();
  }

  /**
   * Draws arrows on the ground along a path. `pictures` is the address of an arrow to the lower right without its ending 1.png; the one
   * to the upper right ends in 2.png. To remove the arrows, destroy the result.
   */
  showWay(path: readonly Cell[], pictures: string): Sprite {
    const way = this.unitLayer.addChild(new Sprite());
    way.zOrder = -1;
    for (let i = 1; i < path.length; i++) {
      const from = this.grid.centreOf(path[i - 1]);
      const to = this.grid.centreOf(path[i]);
      const arrow = way.addChild(new Picture(`${pictures}${to.y > from.y ? 1 : 2}.png`));
      arrow.anchorX = 0.5;
      arrow.anchorY = 0.5;
      arrow.x = (from.x + to.x) / 2;
      arrow.y = (from.y + to.y) / 2;
      arrow.scaleX = to.x > from.x ? 1 : -1;
    }
    return way;
  }

  unitOf(id: number): MapUnit | null {
    return this.numberedUnits.find(unit => unit.id === id) ?? null;
  }

  /** All units that have an id, in the order of their ids. */
  get numberedUnits(): readonly MapUnit[] {
    return this.units.filter(({ id }) => id !== 0).sort((a, b) => a.id - b.id);
  }

  triggersAt(cell: Cell): MapUnit[] {
    return this.units.filter(unit => unit.isTrigger && unit.col === cell.col && unit.row === cell.row);
  }

  /** The ground of a cell; null if it is empty or outside the map. */
  tileAt({ col, row }: Cell): MapTile | null {
    const isInside = col >= 0 && row >= 0 && col < this.grid.cols && row < this.grid.rows;
    return isInside ? this.tiles[col * this.grid.rows + row] : null;
  }

  /** Whether there is ground all over an area. */
  private isGround({ x, y, right, bottom }: Rect): boolean {
    // Half a cell at most between two points, and the outermost ones on the edge.
    for (let down = y; ; down = Math.min(down + CELL_HEIGHT / 2, bottom)) {
      for (let across = x; ; across = Math.min(across + CELL_WIDTH / 2, right)) {
        const tile = this.tileAt(this.grid.cellAt(across, down));
        if (!tile || tile.isPressed) return false;
        if (across === right) break;
      }
      if (down === bottom) break;
    }
    return true;
  }

  /** Whether a unit on one cell can touch one on the other. */
  isInReach(a: Cell, b: Cell): boolean {
    if (!this.settings.touchesDiagonally) return isBeside(a, b);
    return Math.abs(a.col - b.col) <= 1 && Math.abs(a.row - b.row) <= 1;
  }

  // Drawing.

  private update(): void {
    this.camera.update();
    const { hero } = this;
    const isFollowing = hero?.isWalking && this.camera.isFollowing && !this.camera.isPanning;
    for (const unit of this.units.slice()) unit.update();
    // A unit that has arrived may have caused the map to be cleared.
    if (isFollowing && hero === this.hero) this.camera.lookAt(hero);
    const figures = this.units.filter(({ role }) => role !== null);
    for (const unit of this.units) {
      unit.zOrder = unit.layer * LAYER + unit.y;
      if (unit.role) unit.visible = this.isInView(unit, FIGURE_AREA);
      if (unit.image && unit.visible) unit.alpha = figures.some(figure => unit.covers(figure)) ? COVER_ALPHA : 1;
    }
  }

  /** Moves the layers to where the camera looks, and hides what is outside the view. */
  private showView(): void {
    const { x, y } = this.camera.sight;
    this.background.y = (Global.SIGHT_HEIGHT - Global.STAGE_MAX_HEIGHT) / 2;
    this.hitArea = new Rect(0, this.background.y, Global.STAGE_WIGTH, Global.STAGE_MAX_HEIGHT);
    for (const layer of [this.tileLayer, this.unitLayer]) {
      layer.x = -x;
      layer.y = -y;
    }
    // On tall phones the stage reaches further than the view, above and below.
    const margin = (stage.height - Global.SIGHT_HEIGHT) / 2;
    this.shown = new Rect(x, y - margin, Global.STAGE_WIGTH, Global.SIGHT_HEIGHT + 2 * margin);
    for (const unit of this.units) if (unit.image) unit.visible = this.isInView(unit, OBJECT_AREA);
  }

  private isInView(unit: MapUnit, area: Rect): boolean {
    const { shown } = this;
    return (
      unit.x + area.right > shown.x &&
      unit.x + area.x < shown.right &&
      unit.y + area.bottom > shown.y &&
      unit.y + area.y < shown.bottom
    );
  }

  private onResize(): void {
    this.camera.refresh();
  }

  // Input.

  private startDragging({ stageX, stageY }: Press): void {
    // A press that begins during a pan has no effect at all.
    this.isDragged = this.camera.isPanning;
    if (this.isDragged) return;
    this.dragStart.set(stageX, stageY);
    this.centreAtStart = this.camera.centre;
    stage.on(Event.MOUSE_MOVE, this, this.drag);
    stage.on(Event.MOUSE_UP, this, this.stopDragging);
  }

  private drag({ stageX, stageY }: Press): void {
    if (this.camera.isPanning || this.hero?.isWalking) return;
    const x = stageX - this.dragStart.x;
    const y = stageY - this.dragStart.y;
    if (!this.isDragged && Math.round(Math.hypot(x, y)) <= DRAG) return;
    this.isDragged = true;
    this.camera.lookAt({ x: this.centreAtStart.x - x, y: this.centreAtStart.y - y });
  }

  private stopDragging(): void {
    stage.off(Event.MOUSE_MOVE, this, this.drag);
    stage.off(Event.MOUSE_UP, this, this.stopDragging);
  }

  private tap(press: Press): void {
    const { hero } = this;
    if (this.isDragged || this.isLocked || this.camera.isPanning || !hero) return;
    const point = press.placeOn(this.tileLayer);
    const tapped = this.grid.cellAt(point.x, point.y);
    const target = this.numberedUnits.find(({ col, row }) => col === tapped.col && row === tapped.row) ?? this.figureAt(point);
    const cell = target ?? tapped;
    const tile = this.tileAt(cell);
    tile?.press(this.settings.tileScale);
    hero.target = target;
    if ((target && this.onClickObj(target)) || !tile) return;
    const path = this.paths.find(hero, cell);
    if (path?.length) hero.walk(path);
    else if (target && isBeside(hero, target)) hero.touchTarget();
    else if (!path || this.settings.saysWhenNear) CenterBroadcast.show(LangManager.getLang('目标点不可到达'));
  }

  /** The unit whose figure is drawn at this point, although it stands on another cell. */
  private figureAt({ x, y }: Point): MapUnit | null {
    const isAtPoint = (unit: MapUnit) =>
      !unit.isTrigger && Math.abs(unit.x - x) < FIGURE.width / 2 && y < unit.y && y > unit.y - FIGURE.height;
    const found = this.numberedUnits.filter(isAtPoint).sort((a, b) => b.y - a.y);
    return found[0] ?? null;
  }

  // Scripted scenes, step by step as the server tells them.

  objMove(id: number, objID: number, moveType: number, col: number, row: number, speed: number): void {
    const unit = this.unitOf(objID);
    const cell = { col, row };
    const cameraDone = () => this.sendCameraSet(id);
    const done = () => this.onMoveEnd(id);
    if (moveType === Move.WALK) {
      if (unit) this.walkTo(unit, cell, speed, cameraDone, done);
      else {
        cameraDone();
        done();
      }
    } else if (moveType === Move.JUMP) {
      if (unit) this.jumpTo(unit, cell);
      cameraDone();
    }
  }

  setCamera(
    id: number,
    type: number,
    startCol: number,
    startRow: number,
    endCol: number,
    endRow: number,
    speed: number,
    unit = this.hero,
  ): void {
    const start = { col: startCol, row: startRow };
    const done = () => this.sendCameraSet(id);
    if (type === Camera.PAN) {
      this.pan(start, { col: endCol, row: endRow }, speed, done);
      return;
    }
    if (type === Camera.FOLLOW) this.followHero(unit);
    else if (type === Camera.SHOW_CELL) this.showCell(start);
    else if (type === Camera.SHOW_UNIT) this.showUnit(unit);
    else return;
    done();
  }

  /** A `way` of 0 leaves the unit facing as it does. */
  playAction(id: number, objID: number, action: string, way = 0): void {
    this.act(this.unitOf(objID), action, way, () => this.onActionEnd(id));
  }

  playMagic(
    id: number,
    effectID: number,
    effectType: number,
    _startCol: number,
    _startRow: number,
    endCol: number,
    endRow: number,
  ): void {
    if (effectType === AT_CELL) this.playEffect(effectID, { col: endCol, row: endRow }, () => this.onMagicEnd(id));
  }

  // The same for units and cells. `done` is called when a step has ended.

  /** Unlocks taps. The camera looks at the unit, and from then on follows the player's figure. */
  followHero(unit: MapUnit | null = this.hero): void {
    this.isLocked = false;
    this.camera.isFollowing = true;
    this.lookAt(unit);
  }

  /** Unlocks taps. The camera looks at the unit, and then stays where it is. */
  showUnit(unit: MapUnit | null = this.hero): void {
    this.isLocked = false;
    this.camera.isFollowing = false;
    this.lookAt(unit);
  }

  /** Locks taps. The camera looks at the cell, and then stays where it is. */
  showCell(cell: Cell): void {
    this.isLocked = true;
    this.camera.isFollowing = false;
    this.lookAt(this.grid.centreOf(cell));
  }

  /** Locks taps. The camera moves slowly from one cell to another, and then stays there. `speed` is in px per second. */
  pan(from: Cell, to: Cell, speed: number, done: () => void): void {
    this.isLocked = true;
    this.camera.isFollowing = false;
    this.camera.startPan(this.grid.centreOf(from), this.grid.centreOf(to), speed, done);
  }

  private lookAt(point: { readonly x: number; readonly y: number } | null): void {
    this.camera.endPan();
    if (point) this.camera.lookAt(point);
  }

  /**
   * Locks taps and lets a unit walk to a cell. The camera moves there as well; `cameraDone` is called when it has arrived. Returns
   * false if the unit cannot walk there. Then `done` is never called.
   */
  walkTo(unit: MapUnit, cell: Cell, speed: number, cameraDone: () => void, done: () => void): boolean {
    // An earlier walk ends here.
    unit.finishWalk();
    const path = this.paths.find(unit, cell);
    const start = this.grid.centreOf(unit);
    const end = path?.at(-1);
    if (end) this.moveBlock(unit, unit, end);
    unit.speed = speed;
    unit.target = unit;
    unit.route = path;
    this.isLocked = true;
    const pan = this.camera.startPan(start, this.grid.centreOf(cell), speed * this.settings.pace, cameraDone);
    if (!end) return false;
    unit.onArrival = () => {
      // Somebody else's trigger may have stopped it on the way.
      this.moveBlock(unit, end, unit);
      this.camera.endPan(pan);
      done();
      // The camera may be busy with the next step of the scene.
      if (!this.camera.isPanning) this.camera.lookAt(unit);
    };
    return true;
  }

  /** Puts a unit on another cell at once, and unlocks taps. */
  jumpTo(unit: MapUnit, cell: Cell): void {
    unit.finishWalk();
    this.moveBlock(unit, unit, cell);
    unit.place(cell);
    this.followHero(unit);
  }

  private moveBlock(unit: MapUnit, from: Cell, to: Cell): void {
    this.paths.setBlocked(from, false);
    this.paths.setBlocked(to, unit.isBlocking);
  }

  /** Plays an action once. A `way` of 0 leaves the unit facing as it does. */
  act(unit: MapUnit | null, action: string, way: number, done: () => void): void {
    const figure = unit?.role ?? unit?.effect;
    if (!unit || !figure) {
      done();
      return;
    }
    // The step ends even if the unit is removed meanwhile.
    timer.after(DisplayUtils.getSkeAniDuration(figure, action), this, done);
    unit.play(action, false);
    if (way !== 0) unit.way = way;
  }

  /** Plays an effect once, in front of all units. */
  playEffect(body: string | number, cell: Cell, done: () => void): void {
    const { x, y } = this.grid.centreOf(cell);
    const effect = Utils.playMagic(this.unitLayer, x, y, body, Action.DEFAULT, false, EFFECT_SCALE);
    effect.zOrder = Number.MAX_SAFE_INTEGER;
    effect.setEnd(this, done);
  }
}

function flatPicture({ id, x, y }: MapObject): Picture {
  const picture = new Picture(pictureOf(id));
  picture.x = x;
  picture.y = y;
  return picture;
}
