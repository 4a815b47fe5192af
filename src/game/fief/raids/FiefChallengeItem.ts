/*
 * Draws one treasure in a player's list, either free or with its holder, his power and a burning
 * effect. `setData` can be called again on the same item, so it first undoes what the last call
 * left; the effect is also disposed of when the item leaves the display.
 */
import { Hero, type Magic, Utils } from '../../../core';
import { Event, registerNode, view } from '../../../engine';
import type { gardenTreasureByOne } from '../../../net';
import { Widget } from '../../../ui';

const HELD = 1;
const FIRE = 2004;
const SIZE = 0.5;

/** A treasure of another player, and whoever holds it. */
export class FiefChallengeItem extends view('fief/FiefChallengeItem', Widget) {
  private fire: Magic | null = null;

  constructor() {
    super();
    this.hook(Event.UNDISPLAY, this, this.endFire);
  }

  setData({ state, roleBase, index }: gardenTreasureByOne, sail: (index: number) => void): void {
    const isHeld = state === HELD;
    this.boxHolder.visible = isHeld;
    this.txtFree.visible = !isHeld;
    // What he holds himself he can only look at, or give up.
    this.btnFight.label = isHeld && roleBase.uuid === Hero.uuid ? '查看' : '出征';
    // Without this, every refresh would add another handler, and one tap would call `sail` several
    // times.
    this.btnFight.offAll(Event.CLICK);
    this.btnFight.on(Event.CLICK, null, sail, [index]);
    this.endFire();
    if (!isHeld) return;
    this.head.showPlayer(roleBase);
    this.txtName.text = roleBase.name;
    this.txtPower.text = Utils.getZdlNum(roleBase.zhandouli);
    this.fire = Utils.playMagic(this.boxFire, 0, 0, FIRE, undefined, true, SIZE);
  }

  private endFire(): void {
    this.fire?.dispose();
    this.fire = null;
  }
}

registerNode('fief/FiefChallengeItem', FiefChallengeItem);

declare global {
  interface SceneClasses {
    'fief/FiefChallengeItem': FiefChallengeItem;
  }
}
