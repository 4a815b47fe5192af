import { Event, Rect, registerNode, stage, view } from '../../engine';
import { Stepper } from './Stepper';

const BARWIDTH = 277;
/** The way of the knob: from 0, where it never stands, to the greatest count. */
const DRAGWIDTH = 264;
const DRAGOX = 59;
const DRAGTX = DRAGOX + DRAGWIDTH;

/** A count chosen with a knob on a bar. */
export class NumberStepperDrag extends view('component/NumberStepperDrag', Stepper) {
  /** Where pointer and knob were when the drag began. */
  private mx = 0;
  private startX = 0;
  private _limit = 0;

  constructor() {
    super();
    // The knob is narrower than a finger.
    this.dragPoint.hitArea = new Rect(-20, -10, 66, 64);
    this.dragPoint.on(Event.MOUSE_DOWN, this, this.onGrab);
  }

  /** No greatest count is to be above it; 0 sets no limit. */
  setLimit(limit: number): void {
    this._limit = limit;
  }

  override setMaxCount(count: number): void {
    super.setMaxCount(this._limit ? Math.min(count, this._limit) : count);
  }

  override setCount(count: number): void {
    const none = this._maxCnt === 0;
    const share = none ? 1 : count / this._maxCnt;
    this.dragPoint.x = DRAGOX + share * DRAGWIDTH;
    this.bar.width = share * BARWIDTH;
    this._nowCount = none ? 1 : count;
    this.showCount();
    this.change?.(none ? 0 : count);
    this.showBounds();
  }

  /** 1 writes the count above the bar, all else behind it. */
  updateCntPos(layout = 1): void {
    Object.assign(this.txtCnt, layout === 1 ? { x: 72, y: -23, align: 'center' } : { x: 412, y: 13, align: 'left' });
  }

  protected override showBounds(): void {
    super.showBounds();
    if (this._maxCnt === 0) this.btnReduce.disabled = this.btnAdd.disabled = true;
  }

  private onGrab(): void {
    if (this._maxCnt === 0) return;
    this.mx = stage.pointerX;
    this.startX = this.dragPoint.x;
    stage.on(Event.MOUSE_MOVE, this, this.onDrag);
    stage.on(Event.MOUSE_UP, this, this.onDrop);
  }

  private onDrag(): void {
    this.dragPoint.x = this.startX + stage.pointerX - this.mx;
    this.settle();
    this.change?.(this._nowCount);
  }

  private onDrop(): void {
    stage.offOwner(this);
    this.settle();
  }

  /** Keeps the knob on the bar, and reads the count from its place. */
  private settle(): void {
    const { dragPoint, bar } = this;
    const space = DRAGWIDTH / this._maxCnt;
    dragPoint.x = Math.min(Math.max(dragPoint.x, DRAGOX + space), DRAGTX);
    bar.width = dragPoint.x === DRAGTX ? BARWIDTH : dragPoint.x + dragPoint.width / 2 - DRAGOX;
    // Rounding errors may put the knob just before its step.
    const count = Math.floor((dragPoint.x - DRAGOX) / space + 1e-6);
    this._nowCount = Math.min(Math.max(count, this._minCnt), this._maxCnt);
    this.showCount();
    this.showBounds();
  }
}

registerNode('component/NumberStepperDrag', NumberStepperDrag);

declare global {
  interface SceneClasses {
    'component/NumberStepperDrag': NumberStepperDrag;
  }
}
