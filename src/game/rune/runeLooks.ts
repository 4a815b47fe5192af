import { Global, LangManager, RoleAttr } from '../../core';
import type { Attr, FuwenSkillInfo } from '../../net';
import { type AttrLine, attrLines, type SkillGrid } from '../../ui';

// How runes look on all their screens.

/** Whatever lies beyond the four that every hero has bears the mark of the rare. */
export function runeLines(attrs: readonly Attr[], sign = ''): AttrLine[] {
  return attrLines(attrs).map((line, i) => ({
    ...line,
    value: line.value ? sign + line.value : '',
    ...(attrs[i].key > RoleAttr.SPEED && { mark: LangManager.getPath('common/image_xiyou.png') }),
  }));
}

export const skillColour = ({ lv }: { lv: number }): string => Global.skillColor[lv] ?? Global.skillColor[0];

/** `places` are their distances from the left, for one skill, for two, and for three. */
export function showRuneSkills(
  cells: readonly SkillGrid[],
  skills: readonly FuwenSkillInfo[],
  places: readonly (readonly number[])[],
): void {
  cells.forEach((cell, i) => {
    const skill = skills[i];
    cell.visible = skill !== undefined;
    if (!skill) return;
    cell.x = places[skills.length - 1][i];
    cell.setSource(skill);
    cell.setLv(0);
    cell.setName(LangManager.getLang(skill.skillName), skillColour(skill));
  });
}
