import { LangManager, Utils } from '../../core';
import { registerNode, view } from '../../engine';
import type { PET_BASE_INFO } from '../../net';
import { HeroStars, Widget } from '../../ui';

/** A god that somebody has won. */
export class GodItem extends view('god/GodItem', Widget) {
  private readonly starRow = this.boxStar.addChild(new HeroStars());

  constructor() {
    super();
    this.starRow.setSpace(8);
  }

  setData({ rare, body, lv, star, redPointFlag }: PET_BASE_INFO): void {
    Utils.loadImage(this.imgBg, `res/image/com/god/sx_txbg_${rare + 1}.png`);
    Utils.loadImage(this.imgHead, `res/image/com/god/head/${body}.png`);
    this.txtLv.text = LangManager.getLangArg('{1}级', [lv]);
    this.starRow.setCount(star, 0.6);
    this.imgRed.visible = redPointFlag !== 0;
  }
}

registerNode('god/GodItem', GodItem);

declare global {
  interface SceneClasses {
    'god/GodItem': GodItem;
  }
}
