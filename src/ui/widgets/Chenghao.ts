/*
 * Shows a title by its id: picture, name and a looping or single effect are all set anew by one
 * call of `setData`, which may be repeated on the same widget. The table of places also decides
 * whether picture and name are seen at all.
 */
import { Action, type Magic, Utils } from '../../core';
import { registerNode, view } from '../../engine';
import { CREAM, INK } from '../grids/inks';
import { Widget } from './Widget';

/** Where the name stands, and the middle of the effect, in the titles that have a picture. */
const places: Record<number, readonly [name: number, effect: number]> = {
  91001: [78, 40],
  91002: [70, 33],
  91003: [68, 32],
  7000029: [73, 30],
  7000030: [78, 39],
  7000031: [79, 39],
  8101: [64, 27],
  8102: [66, 27],
  8103: [66, 27],
};

/** A player's title of honour. */
export class Chenghao extends view('component/Chenghao', Widget) {
  private magic: Magic | null = null;

  /** Grey unless `isActive` is 1. */
  setData(id: number, isActive = 1, scale = 1): void {
    const { imgTitle, txtTitle, boxMagic } = this;
    const grey = isActive !== 1;
    // An id outside the table hides picture and name, but its effect still plays, at height 0.
    const [nameY, effectY] = places[id] ?? [0, 0];
    imgTitle.visible = txtTitle.visible = id in places;
    imgTitle.skin = `res/image/com/roleInfo/${id}.png`;
    imgTitle.gray = boxMagic.gray = grey;
    txtTitle.text = Utils.getChenghaoStr(id) ?? '';
    txtTitle.color = grey ? '#dee2e6' : (Utils.getChenghaoTxtColor(id) ?? CREAM);
    txtTitle.strokeColor = grey ? '#5b5b5b' : (Utils.getChenghaoTxtOutlineColor(id) ?? INK);
    txtTitle.y = nameY;
    // The former effect has to go before its handle is overwritten, or it would stay in the box
    // beside the new one.
    this.magic?.dispose();
    this.magic = Utils.playMagic(boxMagic, 0, effectY, id, Action.DEFAULT, true);
    this.scaleX = this.scaleY = scale;
  }
}

registerNode('component/Chenghao', Chenghao);

declare global {
  interface SceneClasses {
    'component/Chenghao': Chenghao;
  }
}
