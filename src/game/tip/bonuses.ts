import { LangManager, RoleAttr, Utils } from '../../core';
import type { Attr, Equip, SuitNet, YupeiNet } from '../../net';
import { type AttrLine, attrLines } from '../../ui';

/** What a thing gives only together with others, or to some heroes. */
export interface Bonus {
  title: string;
  lines: readonly AttrLine[];
}

/** Rates are told in parts of this. A higher one means "always". */
const WHOLE = 10_000;

/** Of an immunity that never fails, the rate isn't written. */
export const itemLines = (attrs: readonly Attr[]): AttrLine[] =>
  attrLines(attrs).map((line, i) =>
    attrs[i].key === RoleAttr.STATUS_MIANYI_RATE1 && attrs[i].value > WHOLE ? { ...line, value: '' } : line,
  );

/** `worn` is how many pieces of its suit a hero has on. */
export function gearBonus({ suit, job, jobAttr, camp, campAttr }: Equip, worn?: number): Bonus | null {
  const { getLang, getLangArg } = LangManager;
  if (suit[0]?.id) {
    const title = getLang(suit[0].name) + getLangArg('（{1}件）', [suit[0].num]);
    return { title, lines: suit.flatMap(part => suitLines(part, worn)) };
  }
  if (jobAttr.length > 0)
    return { title: getLangArg('兵种属性限定激活：{1}', [Utils.getJobStr(job)]), lines: itemLines(jobAttr) };
  if (campAttr.length > 0)
    return { title: getLangArg('阵营限定激活：{1}', [Utils.getCampStr(camp)]), lines: itemLines(campAttr) };
  return null;
}

/** Pale while he wears too few of them. */
function suitLines({ num, attr }: SuitNet, worn = num): AttrLine[] {
  const isActive = worn >= num;
  return itemLines(attr).map(line => (isActive ? line : { ...line, note: `${worn}/${num}` }));
}

export function pendantBonus({ job, jobAttrs }: Pick<YupeiNet, 'job' | 'jobAttrs'>): Bonus | null {
  if (jobAttrs.length === 0) return null;
  return { title: LangManager.getLangArg('职业限定激活：{1}', [Utils.getJobStr(job)]), lines: itemLines(jobAttrs) };
}
