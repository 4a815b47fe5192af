/*
 * Adds typing and two jump buttons to the base stepper. Typed counts and jumps alike go through
 * `setCount`.
 */
import { Event, registerNode, view } from '../../engine';
import { Stepper } from './Stepper';

/** A count that can be typed, with buttons for the least and the greatest. */
export class NumberStepper extends view('component/NumberStepper', Stepper) {
  constructor() {
    super();
    // The bound is read at the tap, so a maximum changed later is respected.
    this.btnAutoAdd.on(Event.CLICK, this, () => this.setCount(this._maxCnt));
    this.btnAutoReduce.on(Event.CLICK, this, () => this.setCount(this._minCnt));
    this.takeTyping(this.txtCnt, count => this.setCount(count));
  }

  setCenterAndColor(picture: string, color: string, width = 154): void {
    this.imgCenter.skin = picture;
    this.imgCenter.width = width;
    this.txtCnt.color = color;
  }

  protected override showCount(): void {
    this.txtCnt.text = this._nowCount;
  }

  protected override showBounds(): void {
    // The base must run first: the jump buttons copy the state it gives the single-step buttons.
    super.showBounds();
    this.btnAutoReduce.disabled = this.btnReduce.disabled;
    this.btnAutoAdd.disabled = this.btnAdd.disabled;
  }
}

registerNode('component/NumberStepper', NumberStepper);

declare global {
  interface SceneClasses {
    'component/NumberStepper': NumberStepper;
  }
}
