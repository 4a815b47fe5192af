/*
 * Shows one egg or jar, whole or broken with its prize in view. setData brings what the server
 * says, and playHammer marks the blow in struckAt, which keeps the egg busy until its broken state
 * arrives or BREAKING has passed.
 */
import { Global, LangManager, Utils } from '../../../core';
import { Event, type Fn, registerNode, view } from '../../../engine';
import type { AbsEgg } from '../../../net';
import { GridType, Widget } from '../../../ui';

const HAMMER = 10332;
const BURST = 10190;
const BROKEN = 1;
const BREAKING = 1500;

/** The middle of the egg. */
const MIDDLE = { x: 75, y: 78 };

/** An egg on its stand, or what was in it. */
export class QMHappyEggItem extends view('quanmin/QMHappyEggItem', Widget) {
  data: AbsEgg | null = null;
  private struckAt = 0;

  constructor() {
    super();
    this.grid.setType(GridType.ITEM1);
  }

  onSmash(owner: object, smash: Fn): void {
    this.egg.on(Event.CLICK, owner, smash, [this]);
  }

  get isWhole(): boolean {
    return this.data?.flag !== BROKEN;
  }

  /** The hammer has just come down, and the egg is about to break. */
  get isStruck(): boolean {
    return Global.now - this.struckAt < BREAKING;
  }

  setData(egg: AbsEgg, isJar: boolean): void {
    // Has to be worked out before data is replaced. Only an egg of the same id that was whole
    // until now bursts, so eggs found broken at the first drawing stay quiet.
    const hasBurst = this.data?.id === egg.id && this.isWhole && egg.flag === BROKEN;
    this.data = egg;
    const { isWhole } = this;
    // Cleared so that a new egg in this place can be struck at once.
    if (!isWhole) this.struckAt = 0;
    this.egg.skin = isJar ? LangManager.getPath('kingwarAct/image_guanzi.png') : 'res/image/com/quanmin/egg.png';
    this.broken.skin = isJar ? LangManager.getPath('kingwarAct/image_suipian.png') : 'res/image/com/quanmin/broken.png';
    this.egg.visible = this.txt.visible = isWhole;
    this.broken.visible = this.grid.visible = !isWhole;
    if (!isWhole) this.grid.setItemData(egg.item[0]);
    if (hasBurst) Utils.playMagicOnce(this, MIDDLE.x, MIDDLE.y, BURST);
  }

  /** The hammer comes down, or only swings to draw attention. */
  playHammer(isHint = false): void {
    const { x, y } = MIDDLE;
    // A hint leaves struckAt alone, so the egg can still be clicked meanwhile.
    if (isHint) Utils.playMagicOnce(this, x + 10, y - 50, HAMMER, undefined, false, 0.8);
    else {
      this.struckAt = Global.now;
      Utils.playMagicOnce(this, x, y, HAMMER);
      Utils.onShakeOnce(this.egg);
    }
  }
}

registerNode('quanmin/QMHappyEggItem', QMHappyEggItem);

declare global {
  interface SceneClasses {
    'quanmin/QMHappyEggItem': QMHappyEggItem;
  }
}
