import { Utils } from '../../core';
import { registerNode, view } from '../../engine';
import type { LoveLy } from '../../net';
import { Widget } from '../../ui';

/** The card of a confidant. */
export class ConfidantItem extends view('confidant/ConfidantItem', Widget) {
  setData({ name, rating, icon, desc, lv, status }: LoveLy): void {
    Utils.loadImage(this.imgBg, `res/image/com/confidant/bg${rating}.png`);
    Utils.loadImage(this.imgHero, `res/image/com/confidant/heroImg/${icon}.png`);
    this.txtName.text = name;
    this.txtDesc.text = desc;
    this.txtLv.text = lv;
    this.boxLv.visible = status === 1;
    this.imgLock.visible = this.imgHero.gray = status === 0;
  }
}

registerNode('confidant/ConfidantItem', ConfidantItem);

declare global {
  interface SceneClasses {
    'confidant/ConfidantItem': ConfidantItem;
  }
}
