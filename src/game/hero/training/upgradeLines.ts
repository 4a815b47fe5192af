import { RoleAttr, Utils } from '../../../core';
import type { Attr, HeroDynamic } from '../../../net';
import { type AttrLine, attrLines } from '../../../ui';

/** The attributes that every comparison of a hero shows. */
const shown = [RoleAttr.ATK, RoleAttr.SPEED, RoleAttr.HP];

const pick = (attrs: readonly Attr[]) => shown.map(key => ({ key, value: attrs.find(attr => attr.key === key)?.value ?? 0 }));

/** What the next quality makes of a hero: he stood at his cap, and has a new one before him. */
export function upgradeLines(
  before: Pick<HeroDynamic, 'lv' | 'zhandouli' | 'attrs'>,
  after: { maxLv: number; zhandouli: number; attrs: readonly Attr[] },
): AttrLine[] {
  return [
    { name: '等级上限', value: before.lv, next: after.maxLv },
    { name: '战力', value: Utils.getZdlNum(before.zhandouli), next: Utils.getZdlNum(after.zhandouli) },
    ...attrLines(pick(before.attrs), pick(after.attrs), 'next'),
  ];
}
