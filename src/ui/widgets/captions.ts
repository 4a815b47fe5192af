import { TTFComponent } from '../../core';
import { Button, Component, Label, registerComponent } from '../../engine';

/** Parts the two characters of a Chinese caption, so that it is as wide as its neighbours. */
export class LetterSpace extends Component {
  declare owner: Button | Label;

  isButtonType = false;

  override onEnable(): void {
    this.part();
  }

  /** Code may write another caption at any time. */
  override onUpdate(): void {
    this.part();
  }

  private part(): void {
    const { owner } = this;
    const label = owner instanceof Button ? owner.text : owner;
    if (!this.isButtonType || !label) return;
    // The language table knows the caption only whole.
    const caption = Label.translate(label.text);
    if (/^[\u4e00-\uffff]{2}$/.test(caption)) label.text = [...caption].join(' ');
  }
}

/** The look and the font of a caption. */
export class BButtonLabel extends TTFComponent {
  declare owner: Button | Label;

  /** Written where there is no caption yet. */
  label = '';
  color = '';
  /** A button takes its colours from it; for a text it says only that `color` is to count. */
  labelColor = '';
  /** -1 keeps the size. */
  labelSize = 20;
  labelBold = false;
  labelStroke = 0;
  labelStrokeColor = '';
  labelPadding = '';
  /** Whether the caption is set in height: a text by `centerY`, a button's by `labelPadding`. */
  openCenterY = true;
  centerY = -2;

  override onAwake(): void {
    if (this.owner instanceof Button) this.dressButton(this.owner);
    else this.dressText(this.owner);
    super.onAwake();
  }

  private dressText(text: Label): void {
    if (!text.text) text.text = this.label;
    if (this.labelColor) text.color = this.color;
    if (this.labelSize >= 0) text.fontSize = this.labelSize;
    text.bold = this.labelBold;
    if (this.labelStroke > 0) {
      text.stroke = this.labelStroke;
      text.strokeColor = this.labelStrokeColor;
    }
    if (this.openCenterY) text.centerY = this.centerY;
  }

  private dressButton(button: Button): void {
    if (!button.label) button.label = this.label;
    if (this.labelColor) button.labelColors = this.labelColor;
    if (this.labelSize >= 0) button.labelSize = this.labelSize;
    button.labelBold = this.labelBold;
    if (this.labelStroke > 0) {
      button.labelStroke = this.labelStroke;
      button.labelStrokeColor = this.labelStrokeColor;
    }
    if (this.openCenterY && this.labelPadding) button.labelPadding = this.labelPadding;
  }
}

registerComponent('LetterSpace', LetterSpace);
registerComponent('BButtonLabel', BButtonLabel);

declare global {
  interface SceneComponents {
    LetterSpace: LetterSpace;
    BButtonLabel: BButtonLabel;
  }
}
