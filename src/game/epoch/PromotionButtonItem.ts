/*
 * Shows a row of module data as an icon with two texts and opens a matching tip panel on a click.
 * setData keeps the row, and showTip reads that same row later, so the tip fits what is drawn.
 */
import { LangManager, type Row, Utils } from '../../core';
import { Event, registerNode, view } from '../../engine';
import { Widget } from '../../ui';
import {
  PromotionArmyTipPanel,
  PromotionAttrTipPanel,
  PromotionBuildTipPanel,
  PromotionPeopleTipPanel,
  PromotionPlayTipPanel,
  PromotionTechTipPanel,
} from './tips';

const BONUSES = 1;
const playable = ['新功能', '新玩法'];

/** Something that a rank brings. An empty row stands for the bonuses of the heroes. */
export class PromotionButtonItem extends view('promotion/PromotionButtonItem', Widget) {
  private row: Row = [];

  constructor() {
    super();
    this.btn.on(Event.CLICK, this, this.showTip);
  }

  setData(row: Row = []): void {
    this.row = row;
    // Columns are read by position: name at 2, icon at 3, label at 4.
    const [, , { name }, { icon }, { label }] =
      row.length > 0 ? row : [{}, {}, { name: '加成提升' }, { icon: BONUSES }, { label: '' }];
    Utils.loadImage(this.imgIcon, `res/image/com/promotion/btnIcon/${icon}.png`);
    this.txtName.text = LangManager.getLang(name);
    this.txtType.text = LangManager.getLang(label);
  }

  /**
   * The first match wins: the label is tested before the flags, so a row labelled 新玩法 that also
   * has newTech opens the play tip. A row that matches nothing opens nothing.
   */
  private showTip(): void {
    const { row } = this;
    if (row.length === 0) PromotionAttrTipPanel.instance.show();
    else if (playable.includes(row[4].label)) PromotionPlayTipPanel.instance.show(row);
    else if (row[7].newTech) PromotionTechTipPanel.instance.show(row);
    else if (row[8].newPop) PromotionPeopleTipPanel.instance.show(row);
    else if (row[9].newBuild) PromotionBuildTipPanel.instance.show(row);
    else if (row[10].newAmry) PromotionArmyTipPanel.instance.show(row);
  }
}

registerNode('promotion/PromotionButtonItem', PromotionButtonItem);

declare global {
  interface SceneClasses {
    'promotion/PromotionButtonItem': PromotionButtonItem;
  }
}
