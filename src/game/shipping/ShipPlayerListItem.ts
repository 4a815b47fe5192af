/*
 * Draws a row of the list of ships to intercept, and registers the class under the view's name so
 * that the list's rows can be made from it. The caller decides which row is marked as chosen.
 */
import { Utils } from '../../core';
import { registerNode, view } from '../../engine';
import type { CaoyunLanjieNet } from '../../net';
import { Widget } from '../../ui';
import { ShipData } from './ShipData';

/** Names that are wider are written smaller. */
const WIDE = 156;
const PREY = 3;

/** A ship that may be intercepted. */
export class ShipPlayerListItem extends view('ship/ShipPlayerListItem', Widget) {
  setData({ roleBase, svrName, quality }: CaoyunLanjieNet, isSelect: boolean): void {
    const { txtName } = this;
    const kind = ShipData.shipConf.get(quality);
    // Without a known kind the quality stands in for the body, and the goods stay empty.
    const body = kind?.body ?? quality;
    this.imgRow.skin = `res/image/com/ship/bg_ship${body}.png`;
    this.imgShip.skin = `res/image/com/ship/frame_ship${body}.png`;
    this.imgChosen.visible = isSelect;
    this.head.showPlayer(roleBase);
    // Back to full size before measuring: a row that last held a wide name would otherwise keep
    // the small letters.
    txtName.fontSize = 24;
    txtName.text = `[${svrName}]${roleBase.name}`;
    if (txtName.textWidth > WIDE) txtName.fontSize = 21;
    this.txtPower.text = Utils.getZdlNum(roleBase.zhandouli);
    this.rewards.show(kind?.lanjieItems.slice(0, PREY) ?? []);
  }
}

registerNode('ship/ShipPlayerListItem', ShipPlayerListItem);

declare global {
  interface SceneClasses {
    'ship/ShipPlayerListItem': ShipPlayerListItem;
  }
}
