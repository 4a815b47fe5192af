/*
 * Shows one kind of building as a row: how many the player has, what it yields and its picture.
 * FiefCreatePanel fills the row, marks the chosen one and lets it be tapped while isFree holds.
 */
import { LangManager } from '../../../core';
import { registerNode, view } from '../../../engine';
import type { gardenBuildInfo } from '../../../net';
import { Widget } from '../../../ui';
import { showIn } from './pictures';

/** A building that may be chosen for an empty plot. */
export class FiefBuildingItem extends view('fief/FiefBuildingItem', Widget) {
  data: gardenBuildInfo | null = null;

  /** The player may have only so many of each. */
  get isFree(): boolean {
    return this.data !== null && this.data.have < this.data.max;
  }

  setData(data: gardenBuildInfo): void {
    this.data = data;
    // '银两：9/天' becomes '银两' and '9/天'; without the wide colon the value stays empty.
    const [about, value = ''] = LangManager.getLang(data.desc).split('：');
    this.txtCount.text = `${data.have}/${data.max}`;
    this.txtName.text = data.name;
    this.txtAbout.text = LangManager.getLang(about);
    this.txtValue.text = value.replace('/天', LangManager.getLang('/天'));
    this.gray = !this.isFree;
    showIn(this.imgIcon, data.body);
  }

  select(value = true): void {
    this.imgChosen.visible = value;
  }
}

registerNode('fief/FiefBuildingItem', FiefBuildingItem);

declare global {
  interface SceneClasses {
    'fief/FiefBuildingItem': FiefBuildingItem;
  }
}
