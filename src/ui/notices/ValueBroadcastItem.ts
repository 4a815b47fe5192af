/*
 * Lays out a banner in a line (icon, title, old value, arrow, increase), then lets the increase
 * run into the total. ValueBroadcast picks the row, sets its height on the stage and fades it out;
 * here it gets its width and its place across. Showing may hit a banner that is still up, so it
 * first undoes what the last round left behind.
 */
import { Global, Utils } from '../../core';
import { Label, Picture, Sprite, Tween, timer } from '../../engine';
import { NumberTextTweenCom } from '../effects/NumberTextTweenCom';

const kinds = {
  1: { title: '威望', icon: 'res/image/com/commonpanel/icon_fangrong.png' },
  2: { title: '战力', icon: 'res/image/com/commonpanel/icon_zhangli.png' },
  3: { title: '产值', icon: 'res/image/com/commonpanel/icon_changzhi.png' },
};

/**
 * The union 1 | 2 | 3, which are the numbers of the constants in ValueBroadcast.
 */
export type ValueKind = keyof typeof kinds;

/** The old value and the increase, which then runs into the value. */
export class ValueBroadcastItem extends Sprite {
  static readonly HEIGHT = 64;

  type: ValueKind = 1;
  private readonly bg = new Picture('res/image/com/ui/plate.png');
  private readonly icon = new Picture();
  private readonly title = new Label();
  private readonly txtTotalValue = new Label();
  private readonly jianTou = new Picture('res/image/com/commonpanel/jiantou_shangsheng.png');
  private readonly txtAddValue = new Label();

  constructor() {
    super();
    this.mouseEnabled = false;
    this.height = this.bg.height = ValueBroadcastItem.HEIGHT;
    this.bg.sizeGrid = '18,18,18,18';
    this.icon.x = 14;
    this.icon.width = 44;
    this.icon.height = 44;
    this.icon.centerY = 0;
    const look = { fontSize: 30, bold: true, stroke: 4, strokeColor: '#24150e', centerY: -2 };
    Object.assign(this.title, look, { x: 66, fontSize: 24, color: '#ffe27a' });
    Object.assign(this.txtTotalValue, look, { color: '#fffcd0' });
    Object.assign(this.txtAddValue, look, { color: '#bcff7b' });
    this.jianTou.centerY = 0;
    for (const part of [this.bg, this.icon, this.title, this.txtTotalValue, this.jianTou, this.txtAddValue]) this.addChild(part);
    this.txtTotalValue.addComponent(NumberTextTweenCom).startWith0 = false;
  }

  show(old: number, value: number, type: ValueKind): void {
    const { bg, icon, title, txtTotalValue: total, jianTou, txtAddValue: add } = this;
    // Off the stage the roller forgets what it has shown.
    this.removeSelf();
    // Both may be halfway out from the last round. The fade of the banner would end by giving it
    // back to the pool while it is shown anew, and the merge leaves the increase at alpha 0.
    for (const part of [this, add]) {
      Tween.clearAll(part);
      part.alpha = 1;
    }
    this.type = type;
    icon.skin = kinds[type].icon;
    title.text = kinds[type].title;
    total.x = title.x + title.width + 12;
    // The new value is there just to be measured: from 999 to 1000 the arrow already stands clear
    // of four digits. The old one follows at once.
    total.text = value;
    jianTou.x = total.x + total.width + 14;
    total.text = old;
    add.text = `+${value - old}`;
    add.x = jianTou.x + 34;
    jianTou.visible = true;
    this.width = bg.width = add.x + add.width + 26;
    this.x = (Global.STAGE_WIGTH - this.width) / 2;
    Utils.playMagicOnce(this, this.width / 2, this.height / 2, 'piaozi');
    // The increase is gone 800 ms after the merge starts, at 1300, well before the default fade at
    // 2400.
    timer.once(500, this, this.merge, [value]);
  }

  private merge(value: number): void {
    const { txtTotalValue: total, txtAddValue: add } = this;
    this.jianTou.visible = false;
    total.text = value;
    Tween.to(add, { x: total.x + total.width + 8 }, 500);
    Tween.to(add, { alpha: 0 }, 800);
  }
}
