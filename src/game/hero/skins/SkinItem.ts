/*
 * Draws one skin as a card with its picture, frame, names and the tag for a worn one. The class is
 * registered under its scene name, so that scenes which place this node get an object with
 * setData.
 */
import { Utils } from '../../../core';
import { registerNode, view } from '../../../engine';
import type { SkinBagNet } from '../../../net';
import { Widget } from '../../../ui';

/** A hero in other clothes. */
export class SkinItem extends view('skin/SkinItem', Widget) {
  /** Grey are those that the player does not have. */
  setData({ data, ind, isOn }: Pick<SkinBagNet, 'data' | 'ind' | 'isOn'>): void {
    const { body, quality, name, heroName } = data;
    Utils.loadImage(this.imgIcon, `res/image/com/heroImg/${body}.png`);
    // The frame goes by quality: 4 loads image_heroKuang_4.png.
    Utils.loadImage(this.imgBg, `res/image/com/grid/image_heroKuang_${quality}.png`);
    this.txtHero.text = heroName;
    this.txtName.text = name;
    this.imgOn.visible = isOn !== 0;
    // Just the inner box turns grey; the skin's name and the worn tag lie outside it.
    this.box.gray = ind === 0;
  }
}

registerNode('skin/SkinItem', SkinItem);

declare global {
  interface SceneClasses {
    'skin/SkinItem': SkinItem;
  }
}
