import { Component, type RichText, registerComponent } from '../../engine';

/** Gives a rich text the look that its scene has chosen. Until its screen is first shown, code may choose another. */
export class HtmlElement extends Component {
  declare owner: RichText;

  color = '#ffffff';
  fontSize = 20;
  leading = 0;
  align: 'left' | 'center' | 'right' = 'left';
  valign: 'top' | 'middle' | 'bottom' = 'top';
  bold = false;
  stroke = 0;
  strokeColor = '#000000';

  override onAwake(): void {
    const { color, fontSize, leading, align, valign, bold, stroke, strokeColor } = this;
    this.owner.style.color = color;
    this.owner.style.fontSize = fontSize;
    this.owner.style.leading = leading;
    this.owner.style.align = align;
    this.owner.style.valign = valign;
    this.owner.style.bold = bold;
    this.owner.style.stroke = stroke;
    this.owner.style.strokeColor = strokeColor;
  }

  resetPos(x: number, y: number): void {
    this.owner.x = x;
    this.owner.y = y;
  }
}

registerComponent('HtmlElement', HtmlElement);

declare global {
  interface SceneComponents {
    HtmlElement: HtmlElement;
  }
}
