import { ConfigManager, LangManager, Utils } from '../../core';
import { registerNode, view } from '../../engine';
import { Widget } from '../../ui';

/** The badge of a rank. */
export class EpochItem extends view('promotion/EpochItem', Widget) {
  /** 0 for none. */
  setData(epoch: number): void {
    const rank = ConfigManager.epochList[epoch - 1];
    this.visible = rank !== undefined;
    if (!rank) return;
    const { icon } = rank[1];
    Utils.loadImage(this.imgEpoch, `res/image/com/promotion/pinleiIcon/${icon}.png`);
    this.txtLv.text = LangManager.getLang(rank[3].grade);
    this.txtName.text = LangManager.getLang(rank[2].position);
    this.txtName.color = Utils.getLevelColor(icon);
  }
}

registerNode('promotion/EpochItem', EpochItem);

declare global {
  interface SceneClasses {
    'promotion/EpochItem': EpochItem;
  }
}
