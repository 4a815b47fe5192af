import { Button, Component, Label, RichText } from '../engine';
import { Global } from './Global';
import { TTF_TYPE, TTFUtils } from './TTFUtils';

/** Gives its owner the font of its kind. Its text is translated where every label's text is. */
export class TTFComponent extends Component {
  customType: number = TTF_TYPE.NONE;

  override onAwake(): void {
    if (this.customType === TTF_TYPE.NONE) this.setLabelFont(Global.font);
    else TTFUtils.getInstance().setCustomTTF(this.customType, font => this.setLabelFont(font));
  }

  /** An empty font means that its file did not load: the present one stays. */
  setLabelFont(font: string): void {
    if (font && this.customType === TTF_TYPE.TEXT1) Global.setDefaultFont(font);
    const { owner } = this;
    if (owner instanceof RichText) {
      if (font) owner.style.font = font;
      owner.innerHTML = Label.translate(owner.innerHTML);
    } else if (owner instanceof Label) {
      if (font) owner.font = font;
      if (owner.stroke) owner.stroke += 2;
    } else if (owner instanceof Button) {
      if (font) owner.labelFont = font;
      if (owner.labelStroke) owner.labelStroke += 2;
    }
  }
}
