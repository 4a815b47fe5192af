/*
 * Fills in what the levels of a node bring, and tells its skill. The first four entries of the
 * node's `list` go to the four bars, and the last one carries the skill, which `skillOf` finds for
 * both `showLevels` and `tellSkill`.
 */
import { features, LangManager, Utils } from '../../../core';
import type { Label, Picture, RichText } from '../../../engine';
import type { SkillNet, WuhunJuexingNet } from '../../../net';
import { DataSkill } from '../../../ui';
import { markReached, type WuHunAttrBar } from './WuHunAttrBar';
import { TOP } from './WuHunSkillItem';

/** What `Levels` makes in a scene. */
interface Levels {
  attr1: WuHunAttrBar;
  attr2: WuHunAttrBar;
  attr3: WuHunAttrBar;
  attr4: WuHunAttrBar;
  imgMax: Picture;
  txtMax: Label;
  txtSkill: RichText;
}

/** The last level of a node brings the skill of its war soul, or makes it stronger. */
export const skillOf = ({ list }: WuhunJuexingNet): SkillNet | undefined => list.at(-1)?.skill[0];

export function showLevels(ui: Levels, node: WuhunJuexingNet, soulName: string): void {
  const { id, lv, list } = node;
  [ui.attr1, ui.attr2, ui.attr3, ui.attr4].forEach((bar, i) => {
    bar.setData(i + 1, lv, list[i]);
  });
  // The fifth entry has to exist, since its `needLv` decides whether the last mark counts as
  // reached.
  markReached(ui.imgMax, ui.txtMax, lv >= list[4].needLv);
  const skill = skillOf(node);
  const words = id === TOP ? '技能"{1}"' : '技能"{1}"获得增强';
  // Without a skill this stays undefined, and the line below is emptied, so no text of an earlier
  // node remains.
  const name = skill && Utils.fontA(LangManager.getLang(skill.name), '', '#a8550f');
  const owner = Utils.font(LangManager.getLang(soulName), '#4a2c1a');
  ui.txtSkill.innerHTML = name ? owner + Utils.SPACE.repeat(2) + LangManager.getLangArg(words, [name]) : '';
}

export function tellSkill(node: WuhunJuexingNet | null): void {
  const skill = node && skillOf(node);
  // Neither a missing node nor one without a skill opens a tip.
  if (!skill) return;
  const data = new DataSkill();
  data.setData(skill);
  features.TipLogic?.show(data, null, false, true);
}
