import { Utils } from '../../../core';
import { Box, type EaseFn, Label, Picture, pool, type Sprite, Tween } from '../../../engine';

interface Rise {
  ms: number;
  /** How much of it is still to be seen at the end. */
  alpha?: number;
  ease?: EaseFn;
}

const HEIGHT = 100;

/** "+12", rising from a building, with a picture of what it is. */
export class Gain extends Box {
  private readonly label = Object.assign(new Label(), {
    fontSize: 30,
    bold: true,
    color: '#fff4d8',
    stroke: 5,
    strokeColor: '#24150e',
  });
  private readonly icon = Object.assign(new Picture(), { x: -42, y: -2, width: 40, height: 40 });

  constructor() {
    super();
    this.mouseEnabled = false;
    // Above everything else on its place.
    this.zOrder = 1;
    this.addChild(this.icon);
    this.addChild(this.label);
  }

  /** `icon` 0 is none. */
  static show(parent: Sprite, amount: number, icon: number, y: number, { ms, alpha = 0, ease }: Rise): void {
    const gain = pool.take('Gain', () => new Gain());
    gain.label.text = `+${Utils.formatNumber(amount)}`;
    gain.icon.skin = icon ? `res/image/com/equipment/${icon}.png` : '';
    gain.alpha = 1;
    gain.x = (parent.width - gain.label.width + (icon ? 42 : 0)) / 2;
    gain.y = y;
    parent.addChild(gain);
    Tween.to(gain, { y: y - HEIGHT, alpha }, ms, ease ?? null, () => pool.give('Gain', gain));
  }
}
