/*
 * Fills one row of the preview from a level's data and fits its height to the skill's text. The
 * preview panel reads that height to place the next row.
 */
import { LangManager, Utils } from '../../../core';
import { registerNode, view } from '../../../engine';
import type { SkillNet } from '../../../net';
import { Widget } from '../../../ui';

const LEAST = 172;

/** What one level of a soul brings. */
export interface SoulLevel {
  lv: number;
  /** In percent. */
  upValue: number;
  skill: SkillNet;
}

/** A level of a soul, as high as its text needs. */
export class EquipSoulPreviewItem extends view('heroSystem/equip/EquipSoulPreviewItem', Widget) {
  setData({ lv, upValue, skill }: SoulLevel): void {
    const { txtLv, txtUp, txtName, txtDesc, imgBg } = this;
    txtLv.text = LangManager.getLangArg('铸魂{1}级', [lv]);
    txtUp.text = `+${upValue}%`;
    txtName.text = `${LangManager.getLang(skill.name)}${Utils.SPACE.repeat(2)}Lv${skill.lv}`;
    txtDesc.innerHTML = skill.desc;
    this.skill.setSource(skill);
    // The text must be set before it is measured. It starts at 94: 100 high gives 94 + 100 + 20 =
    // 214, while 40 high gives 154 and stays at 172.
    this.height = imgBg.height = Math.max(txtDesc.y + txtDesc.contentHeight + 20, LEAST);
  }
}

registerNode('heroSystem/equip/EquipSoulPreviewItem', EquipSoulPreviewItem);

declare global {
  interface SceneClasses {
    'heroSystem/equip/EquipSoulPreviewItem': EquipSoulPreviewItem;
  }
}
