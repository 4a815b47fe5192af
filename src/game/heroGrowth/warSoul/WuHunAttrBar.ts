/*
 * Fills one line about a level of a node: its number, whether it is reached, and the bonus it
 * brings.
 */
import { RoleAttr } from '../../../core';
import { type Label, type Picture, registerNode, view } from '../../../engine';
import type { WuhunJuexingAttrNet } from '../../../net';
import { Widget } from '../../../ui';

/** Tells by the ground and the colour of its number whether a level is reached. */
export function markReached(image: Picture, label: Label, reached: boolean): void {
  image.skin = `res/image/com/wuhun/cm_frame_shu${reached ? 'zi' : 'zhuii'}di.png`;
  label.color = reached ? '#8d5932' : '#757575';
}

/** What one level of a node brings. */
export class WuHunAttrBar extends view('heroSystem/WuHunAttrBar', Widget) {
  setData(index: number, level: number, { key, value, needLv }: WuhunJuexingAttrNet): void {
    const { imgIndex, txtIndex, txtName, txtValue } = this;
    txtIndex.text = `+${index}`;
    // A level equal to needLv counts as reached.
    markReached(imgIndex, txtIndex, level >= needLv);
    txtName.text = key === 0 ? '' : RoleAttr.getKeyName(key);
    // A key in mianyiList shows its name alone; key 0 leaves both texts blank.
    txtValue.text = key === 0 || RoleAttr.mianyiList[key] ? '' : RoleAttr.formatAttrValue(key, value);
    // Follows the name text, whose width it needs: 60 + 100 + 5 puts the value at 165.
    txtValue.x = txtName.x + txtName.width + 5;
  }
}

registerNode('heroSystem/WuHunAttrBar', WuHunAttrBar);

declare global {
  interface SceneClasses {
    'heroSystem/WuHunAttrBar': WuHunAttrBar;
  }
}
