/*
 * Draws one slot of a piece from the server's record: the spirit or a lock, its level, and its
 * first attribute in the pill below. The box keeps no state, so its owner calls setData again
 * after each change.
 */
import { RoleAttr } from '../../core';
import { registerNode, view } from '../../engine';
import type { QilingPosNet } from '../../net';
import { Widget } from '../../ui';

export const OPEN = 1;

/** A place for a spirit in a piece of equipment. */
export class QiLingBoxItem extends view('heroSystem/qiling/QiLingBoxItem', Widget) {
  setData({ status, qiling: [spirit] }: QilingPosNet, chosen: boolean, dot: boolean): void {
    this.slot.setSlot(spirit, { locked: status !== OPEN, chosen, dot });
    if (spirit) this.slot.setTopText(`+${spirit.lv}`);
    const attr = spirit?.attrs[0];
    this.boxAttr.visible = attr !== undefined;
    // Without a spirit or an attribute the pill is already hidden, so its old text may stay.
    if (!attr) return;
    const name = RoleAttr.getKeyName(attr.key);
    // Attributes listed in mianyiList show their name alone, without a value.
    this.txtAttr.text = RoleAttr.mianyiList[attr.key] ? name : `${name}+${RoleAttr.getAttrValue(attr)}`;
  }
}

registerNode('heroSystem/qiling/QiLingBoxItem', QiLingBoxItem);

declare global {
  interface SceneClasses {
    'heroSystem/qiling/QiLingBoxItem': QiLingBoxItem;
  }
}
