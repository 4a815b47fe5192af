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

/** In the middle of the room that so many cells have side by side. */
export function showRuneSkills(cells: readonly SkillGrid[], skills: readonly FuwenSkillInfo[], room: number): void {
  const step = room / Math.max(skills.length, 1);
  cells.forEach((cell, i) => {
    const skill = skills[i];
    cell.visible = skill !== undefined;
    if (!skill) return;
    cell.x = step * (i + 0.5) - cell.width / 2;
    cell.setSource(skill);
    cell.setLv(0);
    cell.setName(LangManager.getLang(skill.skillName), skillColour(skill));
  });
}
