/*
 * Shows a drawn painting with its story and bonuses. It asks the server nothing: the list entry
 * handed to show() already holds all that onShow() needs, so it opens at once. The painting must
 * be stored before openAnew(), because onShow() reads it.
 */
import { LangManager, Utils } from '../../../core';
import { view } from '../../../engine';
import type { WallPaintNet } from '../../../net';
import { Panel } from '../../../ui';
import { pictureOf, showBonuses } from './bonuses';

/** A painting that is drawn, with its story and its bonuses. */
export class PaintingTipsPanel extends Panel {
  static readonly instance = new PaintingTipsPanel();
  uiClass = view('painting/PaintingTipsPanel');

  private painting!: WallPaintNet;

  show(painting: WallPaintNet): void {
    this.painting = painting;
    this.openAnew();
  }

  override onFirst(): void {
    this.setDialog();
  }

  override onShow(): void {
    const { ui, painting } = this;
    Utils.loadImage(ui.imgIcon, pictureOf(painting));
    ui.txtTitle.text = ui.txtName.text = LangManager.getLang(painting.name);
    ui.txtDesc.text = LangManager.getLang(painting.desc);
    // The boxes go in order of size, since showBonuses() picks one by the number of bonuses.
    showBonuses([ui.boxAttr1, ui.boxAttr2, ui.boxAttr3, ui.boxAttr4], painting);
  }
}
