/*
 * Puts a magic effect into each of the scene's named boxes once, when the panel is first set up.
 */
import { Utils } from '../../core';
import { type Sprite, view } from '../../engine';
import { Panel } from '../../ui';

/** Generals in all that they do, soldiers, beasts and effects. */
export class FiguresGallery extends Panel {
  static readonly instance = new FiguresGallery();
  uiClass = view('gallery/FiguresGallery');

  override onFirst(): void {
    this.setFull();
    ['2001', 'lieyan', 'bingdong', 'buff_tuteng', 'xuanyun'].forEach((effect, i) => {
      // 70 is the middle of the box's width of 140, and 190 lies near the bottom of its height of
      // 210.
      Utils.playMagic(this.ui.childNamed(`place${i}`) as Sprite, 70, 190, effect, undefined, true, 0.56);
    });
  }
}
