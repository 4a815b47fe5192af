/*
 * Draws a rune tile, with icon and name looked up by camp id and the level written beneath.
 */
import { LangManager, Utils } from '../../../../core';
import { registerNode, view } from '../../../../engine';
import type { CampRune } from '../../../../net';
import { Widget } from '../../../../ui';

/** The runes of a camp. */
export class ComparisonLwItem extends view('comparison/ComparisonLwItem', Widget) {
  /**
   * The first three parameters go unread here; the rune's campID and lv alone decide what is
   * drawn.
   */
  setData(_idType: number, _uuid: string, _side: number, { campID, lv }: CampRune): void {
    this.imgIcon.skin = `res/image/com/valhalla/${Utils.getLingWenIconByCamp(campID)}.png`;
    this.txtName.text = Utils.getLingWenNameByCamp(campID);
    this.txtLevel.text = LangManager.getLangArg('{1}级', [lv]);
  }
}

registerNode('comparison/ComparisonLwItem', ComparisonLwItem);

declare global {
  interface SceneClasses {
    'comparison/ComparisonLwItem': ComparisonLwItem;
  }
}
