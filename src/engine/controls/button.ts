import { Change } from '../change';
import { Event } from '../event';
import type { Handler } from '../handler';
import { Picture } from '../picture';
import type { Size } from '../sprite';
import { Label } from '../text/label';

const PLAIN = 0;
const HOVERED = 1;
const PRESSED = 2;

/**
 * A picture that answers the pointer, with an optional caption. The picture holds one to three looks, one above the
 * other: plain; plain and pressed; plain, hovered and pressed. What is selected looks pressed.
 */
export class Button extends Picture {
  declare labelFont: string;
  declare labelSize: number;
  declare labelBold: boolean;
  declare labelStroke: number;
  declare labelStrokeColor: string;
  declare labelAlign: 'left' | 'center' | 'right';
  declare labelOverflow: Label['overflow'];
  /** "top,right,bottom,left" */
  declare labelPadding: string;

  /** Runs at a click, before the listeners. */
  clickHandler: Handler | null = null;
  /** Whether a click turns `selected` round. */
  toggle = false;

  private $stateNum = 1;
  private $selected = false;
  private $labelColors = '#fff4d8';
  private look = PLAIN;
  private $caption: Label | null = null;

  constructor(skin = '', label = '') {
    super(skin);
    this.label = label;
    this.hook(Event.MOUSE_OVER, this, this.onHover);
    this.hook(Event.MOUSE_OUT, this, this.onLeave);
    this.hook(Event.MOUSE_DOWN, this, this.onPress);
    this.hook(Event.MOUSE_UP, this, this.onHover);
    this.hook(Event.CLICK, this, this.onClick);
  }

  get selected(): boolean {
    return this.$selected;
  }

  /** Raises `Event.CHANGE` when it changes. */
  set selected(value: boolean) {
    if (value === this.$selected) return;
    this.$selected = value;
    this.showLook();
    this.emit(Event.CHANGE);
  }

  /** How many looks the picture holds. */
  get stateNum(): number {
    return this.$stateNum;
  }

  set stateNum(value: number) {
    this.$stateNum = value;
    this.pictureChanged();
  }

  /** Which of the equal bands of the picture is shown, and how many there are. */
  get band(): readonly [index: number, count: number] {
    return [this.lookOf(this.$stateNum), this.$stateNum];
  }

  get label(): string {
    return this.$caption?.text ?? '';
  }

  set label(value: string) {
    if (value === this.label) return;
    this.caption.text = value;
    if (value === '') this.caption.removeSelf();
    else if (this.caption.parent === null) this.addChildAt(this.caption, 0);
    this.naturalChanged();
  }

  /** The caption's node, if there is a caption. */
  get text(): Label | null {
    return this.label === '' ? null : this.$caption;
  }

  /** One colour for each look, parted by commas. */
  get labelColors(): string {
    return this.$labelColors;
  }

  set labelColors(value: string) {
    this.$labelColors = value;
    this.showLook();
  }

  private get caption(): Label {
    if (this.$caption === null) {
      this.$caption = new Label();
      this.$caption.align = 'center';
      this.$caption.valign = 'middle';
      this.onSized();
      this.showLook();
    }
    return this.$caption;
  }

  protected override measureNatural(): Size {
    const { picture } = this;
    if (picture !== null) return { width: picture.width, height: picture.height / this.$stateNum };
    return { width: this.$caption?.textWidth ?? 0, height: this.$caption?.textHeight ?? 0 };
  }

  protected override onSized(): void {
    super.onSized();
    if (this.$caption === null) return;
    this.$caption.width = this.width;
    this.$caption.height = this.height;
  }

  private onHover(): void {
    this.look = HOVERED;
    this.showLook();
  }

  private onLeave(): void {
    this.look = PLAIN;
    this.showLook();
  }

  private onPress(): void {
    this.look = PRESSED;
    this.showLook();
  }

  private onClick(): void {
    if (this.toggle) this.selected = !this.selected;
    this.clickHandler?.run();
  }

  private showLook(): void {
    this.touch(Change.Picture);
    if (this.$caption === null) return;
    const colors = this.$labelColors.split(',');
    this.$caption.color = colors[this.lookOf(colors.length)].trim();
  }

  /** The place of the present look among so many. */
  private lookOf(count: number): number {
    const look = this.$selected ? PRESSED : this.look;
    if (count > PRESSED) return look;
    return look === PRESSED ? count - 1 : 0;
  }
}

const captionProperties = {
  labelFont: 'font',
  labelSize: 'fontSize',
  labelBold: 'bold',
  labelStroke: 'stroke',
  labelStrokeColor: 'strokeColor',
  labelAlign: 'align',
  labelOverflow: 'overflow',
  labelPadding: 'padding',
};

for (const [name, property] of Object.entries(captionProperties))
  Object.defineProperty(Button.prototype, name, {
    get() {
      return this.caption[property];
    },
    set(value: unknown) {
      this.caption[property] = value;
    },
  });
