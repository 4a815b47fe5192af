/*
 * Draws one god as a card and, in the player's own list, opens the panel that fits it: waking for
 * one not yet owned, raising for the others. The index given to setData decides both the egg and
 * the tap.
 */
import { LangManager, Utils } from '../../core';
import { Event, registerNode, view } from '../../engine';
import type { PET_BASE_INFO } from '../../net';
import { HeroStars, Widget } from '../../ui';
import { features } from '../features';
import { canStar } from './redPoints';

const HEADS = 'res/image/com/god/head/';

/** A god that somebody has won, or the egg that it sleeps in. */
export class GodItem extends view('god/GodItem', Widget) {
  /**
   * Set right after super() returns, so the base class must have made boxStar by then.
   */
  private readonly starRow = this.boxStar.addChild(new HeroStars());

  constructor() {
    super();
    this.starRow.setSpace(8);
  }

  /** In the player's own list a tap opens the god at this place. */
  setData(god: PET_BASE_INFO, index = -1): void {
    const { rare, body, lv, star, status, redPointFlag } = god;
    // Without an index the god is drawn as it is, whatever its status.
    const isEgg = index >= 0 && status !== 1;
    Utils.loadImage(this.imgBg, `res/image/com/god/sx_txbg_${rare + 1}.png`);
    Utils.loadImage(this.imgHead, `${HEADS}${isEgg ? 'egg' : body}.png`);
    this.txtLv.text = isEgg ? '' : LangManager.getLangArg('{1}级', [lv]);
    this.starRow.setCount(star, 0.6);
    this.starRow.visible = !isEgg;
    this.imgRed.visible = redPointFlag !== 0;
    if (index >= 0) this.on(Event.CLICK, this, this.choose, [god, index]);
  }

  private choose(god: PET_BASE_INFO, index: number): void {
    const { GodPanel, GodUpPanel, PetActivePanel } = features;
    if (god.status !== 1) {
      PetActivePanel?.show(god);
      return;
    }
    // The index counts in the whole list. It fits this shorter one because GodPanel sorts owned
    // gods to the front, which holds while 1 is the highest status.
    const woken = GodPanel!.list.filter(({ status }) => status === 1);
    GodUpPanel?.show(god, canStar(god) ? GodUpPanel.SHENGXING : GodUpPanel.SHENGJI, woken, index);
  }
}

registerNode('god/GodItem', GodItem);

declare global {
  interface SceneClasses {
    'god/GodItem': GodItem;
  }
}
