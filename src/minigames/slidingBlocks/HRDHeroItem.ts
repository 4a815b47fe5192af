import { MySoundManager } from '../../core';
import { Event, Picture, type Press, Tween } from '../../engine';
import { type Entry, HeroType, HRDGameConfig, MoveType, shapes, steps } from './HRDGameConfig';

const { HERO_ITEM_WIDTH: CELL, EXIT } = HRDGameConfig;

/** The way to its cell once the finger has let go, in ms. */
const SETTLE = 90;

/** How far from its cell, in px, a block can still change to the other axis. */
const SLACK = 20;

/** What a block asks of the board, and tells it. */
export interface Board {
  checkItemMove(direction: MoveType, item: HRDHeroItem): boolean;
  checkGuideMove(item: HRDHeroItem): void;
  gameOver(): void;
}

/** A block on the board. It follows the finger along one axis, as far as the board is free. */
export class HRDHeroItem extends Picture {
  readonly type: HeroType;
  readonly columns: number;
  readonly rows: number;
  /** The cell of its upper left corner. */
  column: number;
  row: number;

  private _startTouch = false;
  /** It has come to another cell while the finger was down. */
  private _isMove = false;
  private _moveType: MoveType | null = null;
  /** Where the pointer was at the press or the last step. */
  private _lastX = 0;
  private _lastY = 0;

  constructor(
    private readonly board: Board,
    [column, row, type, icon]: Entry,
  ) {
    super(`res/image/com/hrdGame/${icon}${type === HeroType.GENERAL2 ? '_2' : ''}.png`);
    this.type = type;
    [this.columns, this.rows] = shapes[type];
    this.column = column;
    this.row = row;
    this.width = this.columns * CELL;
    this.height = this.rows * CELL;
    this.x = this.initX;
    this.y = this.initY;
    this.on(Event.MOUSE_DOWN, this, this.onTouchBegin);
    this.on(Event.MOUSE_MOVE, this, this.onTouchMove);
    this.on(Event.MOUSE_UP, this, this.onTouchEnd);
    this.on(Event.MOUSE_OUT, this, this.onTouchEnd);
  }

  get initX(): number {
    return this.column * CELL;
  }

  get initY(): number {
    return this.row * CELL;
  }

  private onTouchBegin(press: Press): void {
    this._startTouch = true;
    this._isMove = false;
    this._moveType = null;
    this._lastX = press.stageX;
    this._lastY = press.stageY;
  }

  private onTouchMove(press: Press): void {
    if (!this._startTouch) return;
    const dX = press.stageX - this._lastX;
    const dY = press.stageY - this._lastY;
    this._moveType = this.directionOf(dX, dY);
    Tween.clearAll(this);
    this.x = this.initX;
    this.y = this.initY;
    if (this._moveType === null) return;
    const [columns, rows] = steps[this._moveType];
    const way = Math.abs(columns ? dX : dY);
    if (way < CELL) {
      this.x += columns * way;
      this.y += rows * way;
      return;
    }
    this.step(this._moveType);
    this.x = this.initX;
    this.y = this.initY;
    this._lastX = press.stageX;
    this._lastY = press.stageY;
  }

  /** A finger seldom sets out straight: the longer way decides, until the block has clearly left its cell. */
  private directionOf(dX: number, dY: number): MoveType | null {
    let isAcross = Math.abs(dX) >= Math.abs(dY);
    if (this._moveType !== null && Math.hypot(this.x - this.initX, this.y - this.initY) >= SLACK)
      isAcross = steps[this._moveType][0] !== 0;
    return isAcross ? this.checkMoveX(dX) : this.checkMoveY(dY);
  }

  private checkMoveX(way: number): MoveType | null {
    return way === 0 ? null : this.allowed(way > 0 ? MoveType.RIGHT : MoveType.LEFT);
  }

  private checkMoveY(way: number): MoveType | null {
    return way === 0 ? null : this.allowed(way > 0 ? MoveType.DOWN : MoveType.UP);
  }

  private allowed(direction: MoveType): MoveType | null {
    return this.board.checkItemMove(direction, this) ? direction : null;
  }

  private step(direction: MoveType): void {
    const [columns, rows] = steps[direction];
    this.column += columns;
    this.row += rows;
    this._isMove = true;
  }

  /** Any way towards a free cell leads into it. */
  private onTouchEnd(): void {
    if (!this._startTouch) return;
    this._startTouch = false;
    if (this._moveType !== null && (this.x !== this.initX || this.y !== this.initY)) this.step(this._moveType);
    Tween.to(this, { x: this.initX, y: this.initY }, SETTLE, null, () => this.settled());
    if (!this._isMove) return;
    MySoundManager.playUISound('slide1');
    this.board.checkGuideMove(this);
  }

  private settled(): void {
    if (this.type === HeroType.BOSS && this.column === EXIT.column && this.row === EXIT.row) this.board.gameOver();
  }
}
