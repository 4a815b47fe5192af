/*
 * Fills one row of the list of products. Name, icon and amount come from the product itself, while
 * speed and worth are taken from a building that makes it.
 */
import { LangManager, Utils } from '../../../core';
import { registerNode, view } from '../../../engine';
import { Building, type Product } from '../../../net';
import { Widget } from '../../../ui';
import { MapRoleManager } from '../MapRoleManager';

/** One thing that the city makes: how much there is of it, how fast it comes, and what that is worth. */
export class BuildProductItem extends view('build/BuildProductItem', Widget) {
  setData({ id, name, icon, num }: Product): void {
    Utils.setItemIcon(this.imgIcon, icon);
    this.txtName.text = name;
    this.txtNum.text = Utils.formatNumber(num);
    // The list holds other things than buildings, so the class is checked before the product is
    // compared. The first match is used.
    const source = MapRoleManager.buildingDataList.find(place => place instanceof Building && place.product === id) as
      | Building
      | undefined;
    // Without such a building, or with one at speed 0, both speed and worth read 0.
    const isMade = source !== undefined && source.speed > 0;
    this.txtSpeed.text = isMade ? LangManager.getLangArg('{1}/秒', [Utils.formatNumber(source.speed)]) : '0';
    this.txtWorth.text = isMade ? Utils.formatNumber(source.worth) : '0';
  }
}

registerNode('build/BuildProductItem', BuildProductItem);

declare global {
  interface SceneClasses {
    'build/BuildProductItem': BuildProductItem;
  }
}
