import { LangManager, Utils } from '../../core';
import { type Button, Event, type Label, type TextInput, timer } from '../../engine';
import { Widget } from './Widget';

/** A count between two bounds, with a button for one more and one for one less, which go on while they are held. */
export class Stepper extends Widget {
  declare btnAdd: Button;
  declare btnReduce: Button;
  declare txtCnt: Label;

  /** Told of every step, also of one that changes nothing any more. */
  change: ((count: number) => void) | null = null;
  /** What a step is worth, where the owner writes that in place of the count: then it is typed as well. */
  unit = 1;
  protected _minCnt = 1;
  protected _maxCnt = 0;
  protected _nowCount = 0;
  private _changeSpeed = 100;
  private input: TextInput | null = null;

  constructor() {
    super();
    for (const [button, by, patience] of [
      [this.btnAdd, 1, 500],
      [this.btnReduce, -1, 350],
    ] as const) {
      button.on(Event.MOUSE_DOWN, this, this.onHold, [button, by, patience]);
      button.on(Event.MOUSE_UP, this, this.stopAddReduceOne);
      button.on(Event.MOUSE_OUT, this, this.stopAddReduceOne);
    }
  }

  getCount(): number {
    return this._nowCount;
  }

  getMaxCount(): number {
    return this._maxCnt;
  }

  /** The count becomes the greatest one. */
  setMaxCount(count: number): void {
    this._maxCnt = count;
    this.setCount(count);
  }

  /** The count stays, if it isn't above the new greatest one. So does what is being typed. */
  moveMaxCount(most: number): void {
    if (most === this._maxCnt || this.input?.focused) return;
    const count = Math.min(this._nowCount, most);
    this.setMaxCount(most);
    this.setCount(count);
  }

  /** The count becomes the least one; the next that is set shows. */
  setMinCount(count: number): void {
    this._minCnt = this._nowCount = count;
  }

  /** Takes what lies beyond the bounds as well. */
  setCount(count: number): void {
    this._nowCount = count;
    this.showCount();
    this.change?.(count);
    this.showBounds();
  }

  /** Between two steps while a button is held, in ms. */
  setChangeSpeed(ms: number): void {
    this._changeSpeed = ms;
  }

  stopAddReduceOne(): void {
    timer.clearAll(this);
  }

  protected step(by: number): void {
    const count = this._nowCount + by;
    this.setCount(by > 0 ? Math.min(count, this._maxCnt) : Math.max(count, this._minCnt));
  }

  protected showCount(): void {
    this.txtCnt.text = LangManager.getLangArg('数量：{1}/{2}', [this._nowCount, this._maxCnt]);
  }

  protected showBounds(): void {
    this.btnReduce.disabled = this._nowCount === this._minCnt;
    this.btnAdd.disabled = this._nowCount === this._maxCnt;
  }

  /** Lets the player type the count. */
  protected takeTyping(input: TextInput, typed: (count: number) => void): void {
    this.input = input;
    Utils.initTextInput(input);
    input.on(Event.FOCUS, this, () => {
      input.text = this._nowCount * this.unit;
    });
    input.on(Event.BLUR, this, () => {
      const count = Math.floor(Number.parseInt(input.text, 10) / this.unit);
      typed(Number.isNaN(count) ? this._nowCount : Math.max(Math.min(count, this._maxCnt), this._minCnt, 1));
    });
  }

  private onHold(button: Button, by: number, patience: number): void {
    this.step(by);
    timer.once(patience, this, this.goOn, [button, by]);
  }

  private goOn(button: Button, by: number): void {
    if (!button.disabled) timer.loop(this._changeSpeed, this, this.step, [by]);
  }
}
