import { Utils } from '../../core';
import { type Label, Picture, Sprite } from '../../engine';
import type { CombatBufferConf } from '../../net';

/** Where the count ends. */
const END = 16.5;

/** A buff on the bar of a unit, with how often it lies on it. */
export class BuffIcon extends Sprite {
  private readonly icon = this.addChild(Object.assign(new Picture(), { width: 17, height: 17 }));
  private readonly txtCnt: Label = this.addChild(
    Object.assign(Utils.getNewText(), { y: 6.5, fontSize: 12, color: '#FFFFFF', stroke: 3, strokeColor: '#333333' }),
  );
  private _cnt = 1;

  constructor(
    readonly id: string,
    readonly data: CombatBufferConf,
  ) {
    super();
    this.icon.skin = `res/image/com/buff/${id}.png`;
  }

  get cnt(): number {
    return this._cnt;
  }

  set cnt(value: number) {
    this._cnt = value;
    this.txtCnt.text = value;
    this.txtCnt.x = END - this.txtCnt.width;
    this.txtCnt.visible = value > 1;
  }
}
