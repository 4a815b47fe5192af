/*
 * Lists what each level of a soul brings. The request goes out first; its answer is stored and
 * then shown, and onShow builds the rows from it.
 */
import { Utils } from '../../../core';
import { view } from '../../../engine';
import { Msg } from '../../../net';
import { Panel } from '../../../ui';
import { EquipSoulPreviewItem, type SoulLevel } from './EquipSoulPreviewItem';

const GAP = 13;

/** All levels that the soul of a piece can have. */
export class EquipSoulPreviewPanel extends Panel {
  static readonly instance = new EquipSoulPreviewPanel();
  uiClass = view('heroSystem/equip/EquipSoulPreviewPanel');
  /**
   * The rows are created in code, so their layout is loaded along with the panel.
   */
  override res = ['res/image/com/config/heroSystem/equip/EquipSoulPreviewItem.json'];

  private attrList: readonly SoulLevel[] = [];

  /** Opens when the answer comes. */
  show(heroID: number, heroIndex: number, pos: number): void {
    this.request(() => Msg.CG_HERO_EQUIP_ZHUHUN_PREVIEW(heroID, heroIndex, pos));
  }

  GC_HERO_EQUIP_ZHUHUN_PREVIEW(attrList: readonly SoulLevel[]): void {
    this.attrList = attrList;
    this.showAnswer();
  }

  override onFirst(): void {
    this.setDialog(false);
    Utils.initScrolPanel(this.ui.panelLevels);
  }

  override onShow(): void {
    const { panelLevels } = this.ui;
    // Loops over a copy, because destroying a child takes it out of the list.
    for (const item of [...panelLevels.children]) item.destroy();
    let y = 0;
    for (const level of this.attrList) {
      const item = panelLevels.addChild(new EquipSoulPreviewItem());
      item.setData(level);
      item.y = y;
      // The height is right only after setData, as long texts make a row higher.
      y += item.height + GAP;
    }
    panelLevels.scrollTo(0, 0);
  }
}
