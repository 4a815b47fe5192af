/*
 * Shows an item's icon with the count needed, coloured by whether the bag holds enough.
 */
import { Utils } from '../../core';
import { registerNode, view } from '../../engine';
import { signals } from '../grids/inks';
import { BagData } from '../items';
import { Widget } from './Widget';

/** What something costs, red while the player has less. */
export class MoneyItem3 extends view('component/MoneyItem3', Widget) {
  setIcon(icon: number | string): void {
    Utils.setItemIcon(this.iconItem, icon);
  }

  setCount(itemID: number, count: number): void {
    this.txtNeedItemCnt.text = Utils.numberFix(count);
    // Having exactly enough counts as enough: 5 of 5 is open, 4 of 5 is bad. The colour isn't
    // renewed until the next call.
    this.txtNeedItemCnt.color = BagData.getCountByID(itemID) < count ? signals().bad : signals().open;
  }
}

registerNode('component/MoneyItem3', MoneyItem3);

declare global {
  interface SceneClasses {
    'component/MoneyItem3': MoneyItem3;
  }
}
