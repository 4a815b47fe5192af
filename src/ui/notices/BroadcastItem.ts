import { Global, Utils } from '../../core';
import { Picture, RichText, Sprite } from '../../engine';
import type { ItemData } from '../../net';

const SIDE = 24;
const TOP = 8;
const WIDEST = 600;

/** One row of the notices in the middle of the stage. */
export class BroadcastItem extends Sprite {
  private readonly bg = new Picture('res/image/com/ui/plate.png');
  private readonly label = new RichText();

  constructor() {
    super();
    this.mouseEnabled = false;
    this.bg.sizeGrid = '18,18,18,18';
    this.label.y = TOP;
    Object.assign(this.label.style, { fontSize: 24, color: '#fffffe', align: 'center' });
    this.addChild(this.bg);
    this.addChild(this.label);
  }

  show(value: string | ItemData, text = ''): void {
    const { bg, label } = this;
    label.x = SIDE;
    label.width = WIDEST;
    label.innerHTML = typeof value === 'string' ? value : text || lineOf(value);
    label.width = label.contentWidth;
    this.width = bg.width = label.width + 2 * SIDE;
    this.height = bg.height = label.contentHeight + 2 * TOP;
  }
}

function lineOf({ name, rare, cnt }: ItemData): string {
  return `${Utils.font(name, Global.color2[rare])} X${Utils.formatNumber(cnt)}`;
}
