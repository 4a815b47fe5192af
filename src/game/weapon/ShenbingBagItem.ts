/*
 * Draws one weapon as a row of the bag dialog. `setData` sets text, colour, grey and visibility
 * anew on each call, so a row can pass from one weapon to another without showing traces of the
 * last.
 */
import { Global } from '../../core';
import { registerNode, view } from '../../engine';
import type { SHENBING_BASE_INFO } from '../../net';
import { GridType, Widget } from '../../ui';

const CAN_WAKE = 1;
const PLAIN = '#665e6d';
/** From here on weapons have colours of their own: those of items one grade below. */
const LEGENDARY = 5;

/** A divine weapon among those that a hero could wear. */
export class ShenbingBagItem extends view('shenbing/ShenbingBagItem', Widget) {
  constructor() {
    super();
    this.shenbing.setType(GridType.ITEM2);
    this.hero.setType(GridType.HERO2);
  }

  setData(weapon: SHENBING_BASE_INFO): void {
    const { name, lv, rare, status, redPointFlag } = weapon;
    // Nobody wears it when the list is empty; `bearer` is then undefined and the hero's cell is
    // hidden.
    const [bearer] = weapon.putOnHero;
    const sleeps = status === 0;
    this.shenbing.setItemData(weapon);
    this.shenbing.setTopText(String(lv));
    this.shenbing.setGray(sleeps);
    this.txtName.text = name;
    this.txtName.color = this.getColor(rare, sleeps);
    this.hero.visible = bearer !== undefined;
    if (bearer) this.hero.setItemData(bearer);
    this.noAct.visible = this.iconBad.visible = sleeps;
    this.canAct.visible = (redPointFlag & CAN_WAKE) !== 0;
  }

  getColor(rare: number, isGray: boolean): string {
    // Rare 5 takes `Global.color[4]`; rare 4, or a weapon still asleep, gets the plain colour.
    return isGray || rare < LEGENDARY ? PLAIN : Global.color[rare - 1];
  }
}

// The list in the bag dialog's scene names its rows by this string, so both must stay the same.
registerNode('shenbing/ShenbingBagItem', ShenbingBagItem);

declare global {
  interface SceneClasses {
    'shenbing/ShenbingBagItem': ShenbingBagItem;
  }
}
