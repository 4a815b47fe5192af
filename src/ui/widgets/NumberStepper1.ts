/*
 * Ties a slider, a text field and step buttons to one count. Sliding and typing lead to
 * `setCount`, which moves the slider back in line and stretches the filled part; a flag keeps that
 * from starting another round.
 */
import { Event, Handler, registerNode, timer, view } from '../../engine';
import { Stepper } from './Stepper';

/** A count on a slider, which can be typed as well. */
export class NumberStepper1 extends view('component/NumberStepper1', Stepper) {
  /** Whether the slider only follows the count. */
  private following = false;

  constructor() {
    super();
    this.hslider.showLabel = false;
    this.hslider.changeHandler = new Handler(this, this.onSlide);
    this.hslider.on(Event.DRAG_END, this, this.onSlid);
    this.takeTyping(this.txtCnt, count => this.setCount(count));
  }

  override setMaxCount(count: number): void {
    // The slider gets its new range first, so that a count set by the base method already meets
    // it.
    this.hslider.max = count;
    super.setMaxCount(count);
  }

  override setMinCount(count: number): void {
    // The count drops to the new minimum even if it was higher.
    this._minCnt = count;
    this.setCount(count);
  }

  override setCount(count: number): void {
    super.setCount(count);
    // Setting the slider's value can call `onSlide`, which would set the count again without this
    // flag.
    this.following = true;
    this.hslider.value = this._nowCount;
    this.following = false;
    this.fill();
  }

  /** From now on a slider at its beginning counts as 1. */
  openUpdateUI(): void {
    timer.frame(this, this.updateUI);
  }

  closeUpdateUI(): void {
    timer.clear(this, this.updateUI);
  }

  override stopAddReduceOne(): void {
    super.stopAddReduceOne();
    this.openUpdateUI();
  }

  setBtnDisable(disabled = false): void {
    this.btnReduce.disabled = this.btnAdd.disabled = this.hslider.disabled = disabled;
    this.txtCnt.editable = !disabled;
  }

  setTxtCntAtr(y: number, color: string): void {
    this.txtCnt.y = y;
    this.txtCnt.color = color;
  }

  protected override showBounds(): void {
    this.btnReduce.disabled = this._nowCount <= this._minCnt;
    this.btnAdd.disabled = this._nowCount >= this._maxCnt;
  }

  private onSlide(value: number): void {
    if (!this.following) this.setCount(value);
  }

  private onSlid(): void {
    // While sliding the raw value is taken; on release it is raised to the minimum. With a minimum
    // of 1, a knob left at 0 moves to 1.
    this.setCount(Math.max(this.hslider.value, this._minCnt));
  }

  /**
   * Calls the base `setCount`, since the one here would move the slider too. Once the count is 1
   * the condition fails, so it isn't set anew each frame.
   */
  private updateUI(): void {
    this.fill();
    // The knob stays under the finger.
    if (this.hslider.value === 0 && this._nowCount !== 1) super.setCount(1);
  }

  /** Up to the middle of the knob. */
  private fill(): void {
    const { bar } = this.hslider;
    this.slider.width = bar.x + bar.width / 2;
  }
}

registerNode('component/NumberStepper1', NumberStepper1);

declare global {
  interface SceneClasses {
    'component/NumberStepper1': NumberStepper1;
  }
}
