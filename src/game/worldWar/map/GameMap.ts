import { features, Global, MassLoader } from '../../../core';
import { Event, Handler, Point, pool, Sprite, stage, timer } from '../../../engine';
import { TILE } from './plan';

/** So close to an edge, in px, a throw pushes the map back. */
const EDGE = 20;
/** A throw is as fast as the pointer was in the last few steps. */
const SAMPLES = 3;
const SLOWEST_THROW = 2;
const REST = 0.1;
const UNDRAWN = 100;

/** Views and tiles wait here for their next use. */
const VIEW = 'GameMap';
const PLACE = 'GameMapTile';

/**
 * A large map that the player drags. It is cut into tiles, of which only those in view are loaded; until they come, the
 * thumbnail stands there. It lies below all layers, so the screen over it must let presses through. Each time other tiles
 * come into view it raises `Event.CHANGE`.
 */
export class GameMap extends Sprite {
  static readonly TILE_WIDTH = TILE;
  static readonly TILE_HEIGHT = TILE;
  static readonly THUMB_WIDTH = TILE / 10;
  static readonly THUMB_HEIGHT = TILE / 10;
  static readonly TILE_LOADING = 1;
  static readonly TILE_LOADED = 2;
  static readonly list: GameMap[] = [];

  readonly map = this.addChild(new Sprite());
  /** For what the owner places on the map, in its px. */
  readonly content = this.addChild(new Sprite());
  readonly mapPath = 'res/map/';
  readonly rollRatio = 0.9;
  tiles: Sprite[] = [];
  mapWidth = 0;
  mapHeight = 0;
  maxRow = 0;
  maxCol = 0;
  screen_row = 0;
  screen_col = 0;
  screen_cnt = 0;
  rightBorder = 0;
  bottomBorder = 0;
  /** The upper left corner of the view on the map, and its centre. */
  sightX = 0;
  sightY = 0;
  nx = 0;
  ny = 0;
  /** Column and row of the first tile in view; -1 while nothing is drawn. */
  gx = -1;
  gy = -1;

  private _mapID = 0;
  private thumb = '';
  private _resize = true;
  private tileRes = new Map<string, number>();
  /** Changes with each showing and each end of one: what was loaded for an earlier one comes too late. */
  private showing = 0;
  private dragStart = { centre: new Point(), pointer: new Point() };
  private offsets: Point[] = [];
  private lastPoint = new Point();
  private lastOffset = new Point();

  static getInstance(): GameMap {
    const view = pool.take(VIEW, () => new GameMap());
    GameMap.list.push(view);
    return view;
  }

  static onResize(): void {
    for (const view of GameMap.list) view.setResize(true);
  }

  constructor() {
    super();
    this.map.on(Event.MOUSE_DOWN, this, this.onStartDrag);
  }

  setResize(value: boolean): void {
    this._resize = value;
    timer.later(this, this.onResize);
  }

  setMapID(id: number): void {
    this._mapID = id;
    this.showing++;
    const file = `${this.mapPath}${id}/${id}`;
    this.thumb = `${file}.jpg`;
    MassLoader.load(
      [
        { url: `${file}.dat`, type: 'bytes' },
        { url: this.thumb, type: 'image' },
      ],
      Handler.create(this, this.onThumbLoaded, [this.showing]),
    );
  }

  /** Brings a point of the map into the middle, as far as the edges allow. */
  watch(tx: number, ty: number): void {
    const { TILE_WIDTH, TILE_HEIGHT } = GameMap;
    const halfWidth = stage.width / 2;
    const halfHeight = Global.SIGHT_HEIGHT / 2;
    // Before the header is there nobody knows the edges.
    if (this.mapWidth > 0) {
      tx = Math.min(Math.max(tx - halfWidth, 0), this.rightBorder) + halfWidth;
      ty = Math.min(Math.max(ty - halfHeight, 0), this.bottomBorder) + halfHeight;
    }
    this.nx = tx;
    this.ny = ty;
    this.sightX = tx - halfWidth;
    this.sightY = ty - halfHeight;
    if (this.tiles.length === 0) return;
    this.content.x = Math.round(-this.sightX);
    this.content.y = Math.round(-this.sightY);
    const col = Math.floor(this.sightX / TILE_WIDTH);
    const row = Math.floor(this.sightY / TILE_HEIGHT);
    this.map.x = Math.round(col * TILE_WIDTH - this.sightX);
    this.map.y = Math.round(row * TILE_HEIGHT - this.sightY);
    if (col === this.gx && row === this.gy) return;
    this.gx = col;
    this.gy = row;
    this.tiles.forEach((tile, i) => this.showTile(tile, row + Math.floor(i / this.screen_col), col + (i % this.screen_col)));
    this.emit(Event.CHANGE);
  }

  /** Whether a thing of this size around a point of the map may be in view before `Event.CHANGE` comes next. */
  isNear(x: number, y: number, size: number): boolean {
    const left = this.gx * GameMap.TILE_WIDTH;
    const top = this.gy * GameMap.TILE_HEIGHT;
    const width = this.screen_col * GameMap.TILE_WIDTH;
    const height = this.screen_row * GameMap.TILE_HEIGHT;
    return this.tiles.length > 0 && x > left - size && x < left + width + size && y > top - size && y < top + height + size;
  }

  /** The owner's things stay on it, and are there again at the next showing. */
  dispose(): void {
    this._resize = true;
    this.showing++;
    this.removeSelf();
    this.endDrag();
    this.freeTiles();
    const pictures = [this.thumb, ...this.tileRes.keys()];
    for (const url of pictures) if (!MassLoader.getRes(url)) MassLoader.clearAndUnloadRes(url);
    // What was drawn a moment ago cannot be freed yet.
    timer.after(UNDRAWN, MassLoader, free, [pictures]);
    this.tileRes.clear();
    this.gx = this.gy = -1;
    this.nx = this.ny = 0;
    this.offsets = [];
    timer.clear(this, this.loop);
    timer.clear(this, this.tweenMove);
  }

  private onThumbLoaded(showing: number): void {
    if (showing !== this.showing) return;
    const header = MassLoader.getRes(`${this.mapPath}${this._mapID}/${this._mapID}.dat`);
    if (!header || !MassLoader.getRes(this.thumb)) {
      console.log('map not found:', this._mapID);
      this.dispose();
      return;
    }
    const bytes = new DataView(header);
    this.mapWidth = bytes.getInt32(4);
    this.mapHeight = bytes.getInt32(8);
    this.maxRow = Math.ceil(this.mapHeight / GameMap.TILE_HEIGHT);
    this.maxCol = Math.ceil(this.mapWidth / GameMap.TILE_WIDTH);
    stage.addChildAt(this, 0);
    this.onResize();
  }

  private onResize(): void {
    if (!this.onStage || !this._resize) return;
    const { TILE_WIDTH, TILE_HEIGHT } = GameMap;
    this._resize = false;
    this.screen_row = Math.ceil(Global.SIGHT_HEIGHT / TILE_HEIGHT) + 1;
    this.screen_col = Math.ceil(stage.width / TILE_WIDTH) + 1;
    this.screen_cnt = this.screen_row * this.screen_col;
    this.rightBorder = this.mapWidth - stage.width;
    this.bottomBorder = this.mapHeight - Global.SIGHT_HEIGHT;
    this.freeTiles();
    for (let i = 0; i < this.screen_cnt; i++) {
      const tile = this.map.addChild(pool.take(PLACE, () => new Sprite()));
      tile.x = (i % this.screen_col) * TILE_WIDTH;
      tile.y = Math.floor(i / this.screen_col) * TILE_HEIGHT;
      this.tiles.push(tile);
    }
    this.map.width = this.mapWidth;
    this.map.height = this.mapHeight;
    this.gx = this.gy = -1;
    this.watch(this.nx, this.ny);
  }

  private freeTiles(): void {
    for (const tile of this.tiles) {
      tile.drawing.clear();
      pool.give(PLACE, tile);
    }
    this.tiles = [];
  }

  // Tiles.

  private showTile(tile: Sprite, row: number, col: number): void {
    if (row < 0 || col < 0 || row >= this.maxRow || col >= this.maxCol) return;
    const { TILE_WIDTH, TILE_HEIGHT, THUMB_WIDTH, THUMB_HEIGHT, TILE_LOADING } = GameMap;
    const url = this.urlOf(row, col);
    const picture = MassLoader.getRes(url);
    tile.drawing.clear();
    if (picture) {
      tile.drawing.picture(picture);
      // `dispose` frees it, even if something else has loaded it.
      if (!this.tileRes.has(url)) this.tileRes.set(url, GameMap.TILE_LOADED);
      return;
    }
    const x = col * THUMB_WIDTH;
    const y = row * THUMB_HEIGHT;
    tile.drawing.part(this.thumb, x, y, THUMB_WIDTH, THUMB_HEIGHT, 0, 0, TILE_WIDTH, TILE_HEIGHT);
    // One that has failed is not asked for again, one that was freed is.
    if (this.tileRes.get(url) === TILE_LOADING) return;
    this.tileRes.set(url, TILE_LOADING);
    const key = this._mapID * 10000 + row * 100 + col;
    MassLoader.load(url, Handler.create(this, this.onTileResLoaded, [key]), null, 'image');
  }

  private onTileResLoaded(key: number): void {
    const id = Math.floor(key / 10000);
    const row = Math.floor((key % 10000) / 100);
    const col = key % 100;
    const url = this.urlOf(row, col, id);
    // The map was closed meanwhile, or another one is shown.
    if (id !== this._mapID || !this.tileRes.has(url)) {
      MassLoader.clearAndUnloadRes(url);
      return;
    }
    const picture = MassLoader.getRes(url);
    if (!picture) {
      console.log('tile not found:', url);
      return;
    }
    this.tileRes.set(url, GameMap.TILE_LOADED);
    const [x, y] = [col - this.gx, row - this.gy];
    if (this.gx < 0 || x < 0 || y < 0 || x >= this.screen_col || y >= this.screen_row) return;
    this.tiles[y * this.screen_col + x].drawing.clear().picture(picture);
  }

  private urlOf(row: number, col: number, id = this._mapID): string {
    return `${this.mapPath}${id}/${row}_${col}.jpg`;
  }

  // The finger.

  private onStartDrag(): void {
    this.endDrag();
    this.dragStart = { centre: new Point(this.nx, this.ny), pointer: pointerNow() };
    stage.on(Event.MOUSE_MOVE, this, this.onMoveDrag);
    stage.on(Event.MOUSE_UP, this, this.onStopDrag);
    stage.on(Event.MOUSE_OUT, this, this.onStopDrag);
    this.starLoop();
  }

  private starLoop(): void {
    timer.clear(this, this.tweenMove);
    this.offsets = [];
    this.lastPoint = pointerNow();
    timer.frame(this, this.loop);
  }

  private loop(): void {
    const now = pointerNow();
    this.offsets.push(new Point(this.lastPoint.x - now.x, this.lastPoint.y - now.y));
    this.lastPoint = now;
  }

  private onMoveDrag(): void {
    const { centre, pointer } = this.dragStart;
    const now = pointerNow();
    this.watch(centre.x + pointer.x - now.x, centre.y + pointer.y - now.y);
  }

  private onStopDrag(): void {
    this.endDrag();
    this.starTween();
  }

  private endDrag(): void {
    stage.off(Event.MOUSE_MOVE, this, this.onMoveDrag);
    stage.off(Event.MOUSE_UP, this, this.onStopDrag);
    stage.off(Event.MOUSE_OUT, this, this.onStopDrag);
  }

  /** The map goes on for a while as fast as it was dragged. */
  private starTween(): void {
    timer.clear(this, this.loop);
    const last = this.offsets.slice(-SAMPLES);
    if (last.length === 0) return;
    const thrown = new Point(
      last.reduce((sum, { x }) => sum + x, 0),
      last.reduce((sum, { y }) => sum + y, 0),
    );
    const back = this.pushBack();
    const sum = new Point(back.x || thrown.x, back.y || thrown.y);
    this.lastOffset = new Point(sum.x / last.length, sum.y / last.length);
    if (Math.abs(sum.x) > SLOWEST_THROW || Math.abs(sum.y) > SLOWEST_THROW) timer.frame(this, this.tweenMove);
  }

  private tweenMove(): void {
    const { lastOffset } = this;
    lastOffset.x *= this.rollRatio;
    lastOffset.y *= this.rollRatio;
    if (Math.abs(lastOffset.x) > REST || Math.abs(lastOffset.y) > REST) {
      this.watch(this.nx + lastOffset.x, this.ny + lastOffset.y);
      return;
    }
    this.offsets = [];
    timer.clear(this, this.tweenMove);
    const back = this.pushBack();
    if (back.x === 0 && back.y === 0) return;
    this.lastOffset = new Point(back.x / SAMPLES, back.y / SAMPLES);
    timer.frame(this, this.tweenMove);
  }

  /** How far to push the map back from an edge that is near. */
  private pushBack(): Point {
    const away = (sight: number, border: number) => {
      // A map that is hardly larger than the view would be pushed to and fro for ever.
      if (border < 2 * EDGE) return 0;
      return sight >= border - EDGE ? -EDGE : sight <= EDGE ? EDGE : 0;
    };
    return new Point(away(this.sightX, this.rightBorder), away(this.sightY, this.bottomBorder));
  }
}

const free = (urls: string[]) => urls.forEach(MassLoader.clearTextureRes);
const pointerNow = () => new Point(stage.pointerX, stage.pointerY);

declare global {
  interface Features {
    GameMap: typeof GameMap;
  }
}

features.GameMap = GameMap;
