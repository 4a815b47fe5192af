import { Utils } from '../../core';
import { Component, Ease, type EaseName, type Label, NumberClip, registerComponent, Tween } from '../../engine';

/** Lets the number of a label or of picture digits roll to each new one that is written into it. */
export class NumberTextTweenCom extends Component {
  declare owner: Label | NumberClip;

  duration = 1000;
  ease: EaseName = 'quadOut';
  /** Whether each roll begins at 0, and not at the last number. */
  startWith0 = true;
  /** Shows the first number at once. */
  skipInit = true;
  /** With two decimals. */
  supportFloat = false;
  /** Shows a power, shortened with its unit. The number is given by `zdlValue`, as the text does not tell it any more. */
  zdlUnit = false;

  private target = 0;
  /** What it has rolled to, or is rolling to. */
  private realValue = 0;
  private _value = 0;
  private written = '';

  /** The number being shown. */
  get value(): number {
    return this._value;
  }

  set value(value: number) {
    this._value = value;
    const shown = this.supportFloat ? Math.trunc(value * 100 + 1e-6) / 100 : Math.trunc(value);
    this.text = this.written = this.zdlUnit ? Utils.getZdlNum(shown) : String(shown);
  }

  set zdlValue(value: number) {
    this.target = value;
  }

  override onUpdate(): void {
    const { alpha } = this.owner;
    // One that is fading in waits until the player can read it.
    if (alpha > 0 && alpha < 1) return;
    this.read();
    if (this.target !== this.realValue) this.roll(this.skipInit && this._value === 0);
  }

  override onDisable(): void {
    Tween.clearAll(this);
    this._value = this.realValue = 0;
  }

  /** Counts up to the present number again. */
  replay(): void {
    this.read();
    this.value = 0;
    this.roll(false);
  }

  private read(): void {
    if (this.zdlUnit || this.text === this.written) return;
    this.written = this.text;
    this.target = (this.supportFloat ? Number.parseFloat(this.text) : Number.parseInt(this.text, 10)) || 0;
  }

  private roll(atOnce: boolean): void {
    this.realValue = this.target;
    Tween.clearAll(this);
    if (atOnce) {
      this.value = this.target;
      return;
    }
    if (this.startWith0) this.value = 0;
    Tween.to(this, { value: this.target }, this.duration, Ease[this.ease]);
  }

  private get text(): string {
    const { owner } = this;
    return String(owner instanceof NumberClip ? owner.value : owner.text);
  }

  private set text(text: string) {
    const { owner } = this;
    if (owner instanceof NumberClip) owner.value = text;
    else owner.text = text;
  }
}

registerComponent('NumberTextTweenCom', NumberTextTweenCom);

declare global {
  interface SceneComponents {
    NumberTextTweenCom: NumberTextTweenCom;
  }
}
