/*
 * Draws one node of a war soul with its picture, frame, level and colour; the name and the mark of
 * choice are switched apart by whoever holds it.
 */
import { Utils } from '../../../core';
import { registerNode, view } from '../../../engine';
import type { WuhunJuexingNet } from '../../../net';
import { Widget } from '../../../ui';

/** The one for which the others prepare. */
export const TOP = 5;
/**
 * Statuses drawn in colour; a node with 3 turns gray.
 */
const AWAKE = [1, 2];

/** A node of a war soul. It stands by its middle. */
export class WuHunSkillItem extends view('heroSystem/WuHunSkillItem', Widget) {
  constructor() {
    super();
    // Positions given to a node mean its middle, so 60, 60 centres it in a box of 120.
    this.anchorX = this.anchorY = 0.5;
    this.showSkillName(false);
  }

  setData({ id, icon, lv, name, status }: WuhunJuexingNet, kind: number): void {
    const { imgFrame, imgTop, imgSkill, boxIcon, txtName } = this;
    // Filling a node hides its name, until the tab shows that of the chosen one.
    this.showSkillName(false);
    imgTop.visible = id === TOP;
    imgFrame.visible = !imgTop.visible;
    imgFrame.skin = `res/image/com/wuhun/icon_bg${kind}.png`;
    imgTop.skin = `res/image/com/wuhun/icon_max${kind}.png`;
    Utils.loadImage(imgSkill, `res/image/com/skill/${icon}.png`);
    this.setLv(lv);
    boxIcon.gray = !AWAKE.includes(status);
    txtName.text = name;
  }

  /** 0 for none. */
  setLv(lv: number): void {
    this.txtLv.text = `+${lv}`;
    this.imgLv.visible = lv !== 0;
  }

  showSkillName(show: boolean): void {
    this.txtName.visible = show;
  }

  showSelect(show: boolean): void {
    this.imgChosen.visible = show;
  }
}

registerNode('heroSystem/WuHunSkillItem', WuHunSkillItem);

declare global {
  interface SceneClasses {
    'heroSystem/WuHunSkillItem': WuHunSkillItem;
  }
}
