/*
 * Celebrates a finished refining and settles where the player goes from there. The id of the new
 * rune is kept from show until onHide, which gets no arguments.
 */
import { LangManager } from '../../../core';
import { timer } from '../../../engine';
import type { ItemData } from '../../../net';
import { SuccessDialog } from '../../../ui';
import { FuWenPanel } from '../FuWenPanel';
import { LAST, markPicture, marksOf } from './marks';

/** A rune before and after its refining. */
export class FuWenJinglianSuccess extends SuccessDialog {
  static readonly instance = new FuWenJinglianSuccess();

  private made = 0;

  show(before: ItemData, after: ItemData): void {
    this.made = after.id;
    this.celebrate({
      title: '精炼成功',
      cells: [before, after],
      lines: marksOf(after.id).map((isLit, i) => ({
        icon: markPicture(isLit),
        name: ['初炼', '再炼', '终炼'][i],
        ...(!isLit && { note: '' }),
      })),
      text: [before, after].map(({ name }) => LangManager.getLang(name)).join(' → '),
    });
  }

  /**
   * The last kind closes the rune screen ten frames later. Any other returns to the refining tab,
   * which then asks for the next step.
   */
  override onHide(): void {
    const rune = FuWenPanel.instance;
    if (this.made === LAST) timer.frameOnce(10, rune, rune.close);
    else if (rune.inStage()) rune.onTab(rune.TYPE_JINGLIAN);
  }
}
