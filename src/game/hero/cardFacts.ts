import { LangManager, RoleAttr } from '../../core';
import type { Label, Picture } from '../../engine';
import type { Attr, SkillNet } from '../../net';
import type { SkillGrid } from '../../ui';

const { ATK, DEF, DEF_SHOW, HP, SPEED, TF_ATK_SPEED } = RoleAttr;
/** By place; the first that the hero has. */
const lines = [[ATK], [DEF, DEF_SHOW], [HP], [SPEED, TF_ATK_SPEED]];
const places = [1, 2, 3, 4] as const;
type Place = (typeof places)[number];

/** What all cards of heroes show of his attributes. */
export function showMainAttributes(
  ui: Record<`iconAttr${Place}`, Picture> & Record<`txtAttr${Place}`, Label>,
  attrs: readonly Attr[],
): void {
  lines.forEach((keys, i) => {
    const attr = keys.map(key => attrs.find(each => each.key === key)).find(Boolean);
    ui[`iconAttr${places[i]}`].skin = `res/image/com/ui/attrs/${attr?.key ?? keys[0]}.png`;
    ui[`txtAttr${places[i]}`].text = attr ? textOf(attr) : '';
  });
}

function textOf({ key, value }: Attr): string | number {
  if (key !== TF_ATK_SPEED) return Math.round(value);
  return LangManager.getLangArg('{1}次/秒', [(value / 10000).toFixed(1)]);
}

/** As many as there are cells. Those are grey that wait for a higher quality than the hero's. */
export function showSkills(cells: readonly SkillGrid[], skills: readonly SkillNet[], quality = Infinity): void {
  cells.forEach((cell, i) => {
    cell.visible = i < skills.length;
    if (!cell.visible) return;
    cell.setSource(skills[i]);
    cell.setName(skills[i].name);
    cell.unLock = quality;
  });
}
