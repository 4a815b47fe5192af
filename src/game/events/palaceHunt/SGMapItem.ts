import { type Magic, Utils } from '../../../core';
import { Event, type Fn, registerNode, Tween, view } from '../../../engine';
import type { ItemData } from '../../../net';
import { Grid, GridType, Widget } from '../../../ui';

const GLOW = 10491;
const FLASH = ['yingxiongzhuangbei_uitx', 'animation_lan'] as const;
const TURN = 200;

export interface Card {
  /** What was on it; null while it lies face down. */
  item: ItemData | null;
  /** No card can be turned before the player has chosen the prize of this floor. */
  isDark: boolean;
  /** Where the prize was found there is a way to the next floor. */
  isDoor: boolean;
}

/** A card of the palace. */
export class SGMapItem extends view('yuying/shengong/SGMapItem', Widget) {
  private wasDark = false;
  private glow: Magic | null = null;

  constructor() {
    super();
    this.grid.setType(GridType.ITEM2 + Grid.GRID_TYPE12);
  }

  onTap(owner: object, tap: Fn, index: number): void {
    this.on(Event.CLICK, owner, tap, [index]);
  }

  setData({ item, isDark, isDoor }: Card): void {
    this.stopTurning();
    this.imgDark.visible = isDark;
    this.imgLight.visible = !isDark && !item;
    this.imgDoor.visible = isDoor;
    this.imageGrid.visible = !isDark && item !== null && !isDoor;
    if (this.imageGrid.visible) this.grid.setItemData(item);
    if (this.wasDark && !isDark) Utils.playMagicOnce(this.boxEffect, 0, 0, ...FLASH, false, 0.2);
    this.wasDark = isDark;
    this.glow?.dispose();
    this.glow = isDoor ? Utils.playMagic(this.boxEffect, 0, 0, GLOW, 'animation', true) : null;
  }

  /** Its back narrows to a line, out of which its face comes. */
  turn(): void {
    const { imgLight, imageGrid } = this;
    imgLight.visible = true;
    imageGrid.scaleX = 0;
    Tween.to(imgLight, { scaleX: 0 }, TURN, null, () => Tween.to(imageGrid, { scaleX: 1 }, TURN, null, () => this.stopTurning()));
  }

  private stopTurning(): void {
    const { imgLight, imageGrid } = this;
    Tween.clearAll(imgLight);
    Tween.clearAll(imageGrid);
    imgLight.visible = false;
    imgLight.scaleX = imageGrid.scaleX = 1;
  }
}

registerNode('yuying/shengong/SGMapItem', SGMapItem);

declare global {
  interface SceneClasses {
    'yuying/shengong/SGMapItem': SGMapItem;
  }
}
