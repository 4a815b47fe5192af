/*
 * Shows one level as cleared, next or locked, and keeps `type` and `level` for the click handler
 * of PlaneWarMapPanel. The panel calls `setData` on the same item again for another map, and
 * `clear` when it hides.
 */
import { type Magic, Utils } from '../../core';
import { view } from '../../engine';
import { Widget } from '../../ui';
import type { PlaneLevel } from './PlaneConfig';

export const LOCKED = 0;
const NEXT = 1;
const CLEARED = 2;

/** A level on the map. */
export class PlaneMapItem extends view('planeWar/PlaneMapItem', Widget) {
  type = LOCKED;
  level!: PlaneLevel;
  private hint: Magic | null = null;

  /** `progress` is the highest level that the player has won. */
  setData(progress: number, level: PlaneLevel): void {
    // The item is reused, so an old hint has to go before its field is set again.
    this.clear();
    this.level = level;
    // With progress 5, level 5 is cleared, 6 is next and 7 is locked.
    this.type = progress >= level.id ? CLEARED : progress + 1 === level.id ? NEXT : LOCKED;
    const isOpen = this.type !== LOCKED;
    this.figure.body = level.showBody;
    this.imgSelect.visible = this.type === CLEARED;
    this.labName.visible = isOpen;
    this.labName.text = level.level;
    Utils.loadImage(this.bg, `res/image/com/planeWar/imageLevel${isOpen ? 1 : 2}.png`);
    if (this.type === NEXT && level.id === 1)
      this.hint = Utils.playMagic(this, this.width / 2, this.height / 2, 10200, undefined, true);
  }

  clear(): void {
    this.figure.body = '';
    this.hint?.dispose();
    this.hint = null;
  }
}
