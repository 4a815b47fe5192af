import { Event, type Press } from '../event';
import type { Handler } from '../handler';
import { Picture } from '../picture';
import { Sprite } from '../sprite';
import { stage } from '../stage';
import { Label } from '../text/label';
import { Button } from './button';
import { barSkin } from './progressBar';

/** A value chosen by moving a knob from left to right. */
export class Slider extends Sprite {
  /** Runs at every change of the value, with it. */
  changeHandler: Handler | null = null;
  /** The finger chooses only multiples of it, counted from the least value; 0 leaves all values open. */
  tick = 1;
  /** Whether the value stands over the knob while it is held. */
  showLabel = true;

  private readonly track = this.addChild(new Picture());
  /** The knob. */
  readonly bar: Button = this.addChild(new Knob(this));
  private readonly shownValue = this.addChild(new Label());
  private $skin = '';
  private $value = 0;
  private $min = 0;
  private $max = 100;
  /** Where on the knob the finger holds it. */
  private grip = 0;

  constructor(skin = '') {
    super();
    this.track.sizeGrid = '0,16,0,16';
    this.track.centerY = 0;
    this.bar.centerY = 0;
    this.shownValue.visible = false;
    this.shownValue.fontSize = 22;
    this.shownValue.color = '#fff4d8';
    this.shownValue.stroke = 4;
    this.shownValue.strokeColor = '#24150e';
    this.skin = skin;
    this.hook(Event.MOUSE_DOWN, this, this.onPress);
  }

  /** The picture of the track. */
  get skin(): string {
    return this.$skin;
  }

  set skin(address: string) {
    this.$skin = address;
    this.track.skin = address;
    this.bar.skin = barSkin(address);
  }

  get value(): number {
    return Math.max(this.$min, Math.min(this.$value, this.$max));
  }

  set value(value: number) {
    const before = this.value;
    this.$value = value;
    this.place();
    if (this.value === before) return;
    this.changeHandler?.runWith(this.value);
    this.emit(Event.CHANGE, this.value);
  }

  get min(): number {
    return this.$min;
  }

  set min(value: number) {
    this.$min = value;
    this.place();
  }

  get max(): number {
    return this.$max;
  }

  set max(value: number) {
    this.$max = value;
    this.place();
  }

  /** Puts the knob where the value is. */
  place(): void {
    const range = this.$max - this.$min;
    this.track.width = this.width;
    this.bar.x = range > 0 ? ((this.value - this.$min) / range) * (this.width - this.bar.width) : 0;
    if (!this.shownValue.visible) return;
    this.shownValue.text = this.value;
    this.shownValue.x = this.bar.x + (this.bar.width - this.shownValue.width) / 2;
    this.shownValue.y = this.bar.y - this.shownValue.height;
  }

  protected override onSized(): void {
    super.onSized();
    this.place();
  }

  private onPress(press: Press): void {
    // The press may have closed the screen on its way up.
    if (!this.onStage) return;
    const { x } = press.placeOn(this);
    const onKnob = x >= this.bar.x && x < this.bar.x + this.bar.width;
    this.grip = onKnob ? x - this.bar.x : this.bar.width / 2;
    this.shownValue.visible = this.showLabel;
    stage.hook(Event.MOUSE_MOVE, this, this.onMove);
    stage.hook(Event.MOUSE_UP, this, this.onRelease);
    this.onMove(press);
    this.place();
  }

  private onMove(press: Press): void {
    const way = this.width - this.bar.width;
    if (way <= 0) return;
    const chosen = ((press.placeOn(this).x - this.grip) / way) * (this.$max - this.$min);
    this.value = this.$min + (this.tick > 0 ? Math.round(chosen / this.tick) * this.tick : chosen);
  }

  private onRelease(): void {
    this.letGo();
    this.emit(Event.DRAG_END);
  }

  /** Also when its screen closes under the finger. */
  private letGo(): void {
    stage.unhook(Event.MOUSE_MOVE, this, this.onMove);
    stage.unhook(Event.MOUSE_UP, this, this.onRelease);
    this.shownValue.visible = false;
  }

  protected override onUnstaged(): void {
    super.onUnstaged();
    this.letGo();
  }
}

/** Its size is known only when its picture is. */
class Knob extends Button {
  constructor(private readonly slider: Slider) {
    super();
  }

  protected override onSized(): void {
    super.onSized();
    this.slider?.place();
  }
}
