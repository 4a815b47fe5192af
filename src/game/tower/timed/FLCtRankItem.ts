/*
 * Fills one of the three leader plates above the tower.
 */
import { LangManager } from '../../../core';
import { registerNode, view } from '../../../engine';
import type { RoleBase } from '../../../net';
import { Widget } from '../../../ui';

/** One of the three who have climbed highest. */
export class FLCtRankItem extends view('huanjing/taiping/FLCtRankItem', Widget) {
  /**
   * The place goes straight into the picture's path, so it has to be 1, 2 or 3, as the climbing
   * screen passes it.
   */
  setData(place: number, { roleBase, lv }: { roleBase: RoleBase; lv: number }): void {
    this.imgRank.skin = `res/image/com/billboard/frame_dengji${place}.png`;
    // A leader with an empty name is shown as a place that nobody holds.
    this.txtName.text = roleBase.name || LangManager.getLang('无人上榜');
    this.txtFloor.text = LangManager.getLangArg('{1}层', [lv]);
  }
}

registerNode('huanjing/taiping/FLCtRankItem', FLCtRankItem);

declare global {
  interface SceneClasses {
    'huanjing/taiping/FLCtRankItem': FLCtRankItem;
  }
}
