import { LangManager } from '../../../core';
import { registerNode, view } from '../../../engine';
import { HeroSimple, type ItemData } from '../../../net';
import { GridType, Widget } from '../../../ui';

interface DayLook {
  day: number;
  /** What there is on this day, or the best of it. */
  icon: ItemData | HeroSimple | undefined;
  title?: string;
  isTaken?: boolean;
  isRed: boolean;
  isChosen: boolean;
}

/** One of seven days. A tap chooses it, also on the item. */
export class SevenPresentItem extends view('yuying/sevenpresent/SevenPresentItem', Widget) {
  show({ day, icon, title = '', isTaken = false, isRed, isChosen }: DayLook): void {
    const { cell } = this;
    this.txtDay.text = LangManager.getLangArg('第{1}天', [day]);
    this.txtTitle.text = title;
    this.imgSelect.visible = isChosen;
    this.imgRed.visible = isRed;
    cell.visible = icon !== undefined;
    if (!icon) return;
    cell.setType(icon instanceof HeroSimple ? GridType.HERO2 : GridType.ITEM2);
    cell.setItemData(icon);
    cell.setChoose(isTaken);
  }
}

registerNode('yuying/sevenpresent/SevenPresentItem', SevenPresentItem);

declare global {
  interface SceneClasses {
    'yuying/sevenpresent/SevenPresentItem': SevenPresentItem;
  }
}
