/*
 * Fills one row of the deeds list from a task: texts, reward, progress bar and claim button.
 * Status 0 means that the goal is not reached, which colours the description as bad and disables
 * the button. The click itself is wired by PaintingFengBeiPanel, which knows the task's id.
 */
import { LangManager, Utils } from '../../../core';
import { registerNode, view } from '../../../engine';
import type { WallPaintTask } from '../../../net';
import { signals, Widget } from '../../../ui';

const FULL_BAR = 212;

/** A great deed with its progress and its reward. */
export class PaintingFengBeiItem extends view('painting/PaintingFengBeiItem', Widget) {
  setData({ name, desc, cur, max, status, item }: WallPaintTask): void {
    this.txtName.text = LangManager.getLang(name);
    this.txtDesc.text = LangManager.getLang(desc);
    this.txtDesc.color = signals()[status === 0 ? 'bad' : 'good'];
    this.listItem.show(item);
    this.txtPro.text = `${Utils.formatNumber(cur)}/${Utils.formatNumber(max)}`;
    // Capped at the full bar: 30 of 100 gives 63.6 wide, 120 of 100 still 212.
    this.imgPro.width = Math.min(cur / max, 1) * FULL_BAR;
    this.btnGet.disabled = status === 0;
  }
}

registerNode('painting/PaintingFengBeiItem', PaintingFengBeiItem);

declare global {
  interface SceneClasses {
    'painting/PaintingFengBeiItem': PaintingFengBeiItem;
  }
}
