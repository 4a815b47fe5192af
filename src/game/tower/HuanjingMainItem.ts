/*
 * Draws one entrance to a camp's tower and opens that tower on a tap. Both depend on the player's
 * floor in the tower of all camps, which `setData` keeps for the later click. The panel around it
 * must call `setData` before a tap has any effect.
 */
import { LangManager, MySoundManager } from '../../core';
import { Event, registerNode, view } from '../../engine';
import type { CampTowerCopyNet } from '../../net';
import { CenterBroadcast, PanelManager, Widget } from '../../ui';
import { CAMPS_OPEN_ABOVE, campOf } from './camps';

/** Whether who stands on this floor of the tower of all camps finds those of the camps closed. */
export const isLow = (floor: number): boolean => floor <= CAMPS_OPEN_ABOVE;

/** The way to the tower of a camp. */
export class HuanjingMainItem extends view('huanjing/HuanjingMainItem', Widget) {
  private data: CampTowerCopyNet | null = null;
  private curTowerLv = 0;

  constructor() {
    super();
    this.on(Event.CLICK, this, this.onClick);
  }

  setData(value: CampTowerCopyNet, curTowerLv: number): void {
    this.data = value;
    this.curTowerLv = curTowerLv;
    const { copyID, desc, isOpen, isRed, nowLv } = value;
    // Standing exactly on `CAMPS_OPEN_ABOVE` still counts as low; the entrance opens one floor
    // higher.
    const isNear = !isLow(curTowerLv);
    this.imgType.skin = `res/image/com/huanjing/ttt_rukou_${copyID}.png`;
    this.imgCamp.skin = `res/image/cn/common/icon_camp_${campOf(copyID)}.png`;
    this.txtDesc.text = desc;
    this.txtCnt.text = LangManager.getLangArg('第{1}层', [nowLv]);
    // Text, floor and red dot are held back while the player is too low, so the lock stands alone.
    // Above that, `isOpen` 0 shows the description under the mask, and a positive value shows the
    // open mark without the mask.
    this.txtDesc.visible = this.imgDescDi.visible = isNear && isOpen === 0;
    this.imgOpen.visible = isNear && isOpen > 0;
    this.txtCnt.visible = isNear;
    this.imgRed.visible = isNear && isRed === 1;
    this.imgZhezhao.visible = !isNear || isOpen === 0;
    this.imgLock.visible = !isNear;
  }

  private onClick(): void {
    const { data } = this;
    if (!data) return;
    MySoundManager.playOnClickSound();
    // The floor is checked first, so a player who is too low is told why instead of getting a
    // panel.
    if (isLow(this.curTowerLv)) CenterBroadcast.show(LangManager.getLang('通天塔通关300层后开放'));
    else if (data.camp !== 0) PanelManager.open(data.panelID, [data.copyID]);
  }
}

registerNode('huanjing/HuanjingMainItem', HuanjingMainItem);

declare global {
  interface SceneClasses {
    'huanjing/HuanjingMainItem': HuanjingMainItem;
  }
}
