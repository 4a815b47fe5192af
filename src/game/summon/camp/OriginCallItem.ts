/*
 * Draws one place in the row of camps. Indexes 0 to 3 get the camp's name in its own outline
 * colour, and a higher index gets the mixed texts instead.
 */
import { Utils } from '../../../core';
import { registerNode, view } from '../../../engine';
import { Widget } from '../../../ui';

const outlines = ['#c55429', '#5e9e6d', '#666ad1', '#3899bf'];

/** A camp to choose. The fifth has heroes of all others. */
export class OriginCallItem extends view('origin/OriginCallItem', Widget) {
  setData(index: number, select: boolean): void {
    const isCamp = index < outlines.length;
    this.imgCamp.skin = `res/image/com/origin/dtbj_zhengying${index + 1}.png`;
    this.imgSelect.visible = select;
    this.txtCamp.visible = isCamp;
    this.txtMixed.visible = this.txtMixedNote.visible = !isCamp;
    // Index 4 must leave here, because outlines has no fifth colour for it.
    if (!isCamp) return;
    this.txtCamp.text = Utils.getCampStr(index + 1);
    this.txtCamp.strokeColor = outlines[index];
  }
}

registerNode('origin/OriginCallItem', OriginCallItem);

declare global {
  interface SceneClasses {
    'origin/OriginCallItem': OriginCallItem;
  }
}
