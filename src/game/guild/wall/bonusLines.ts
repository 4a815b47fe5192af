import { LangManager } from '../../../core';
import type { UnionBuilingAttr } from '../../../net';
import { type AttrLine, attrLines, cityLines } from '../../../ui';

type Bonus = Pick<UnionBuilingAttr, 'attrs' | 'buildAttr' | 'helpCnt' | 'leftTime'>;

/** What a level of the wall gives: to the heroes, to the city, or to those whose research the guild hurries. */
export function bonusLines({ attrs, buildAttr, helpCnt, leftTime }: Bonus): AttrLine[] {
  const lines = [...signed(attrLines(attrs), attrs), ...signed(cityLines(buildAttr), buildAttr)];
  if (lines.length === 0) {
    if (leftTime > 0) lines.push({ name: LangManager.getLang('联盟互助时间'), value: `+${Math.floor(leftTime / 60)}m` });
    if (helpCnt > 0) lines.push({ name: LangManager.getLang('联盟互助次数'), value: `+${helpCnt}` });
  }
  return lines;
}

/** Some bonuses lower a time or a price. */
function signed(lines: readonly AttrLine[], attrs: readonly { value: number | string }[]): AttrLine[] {
  return lines.map((line, i) => ({ ...line, value: `${Number(attrs[i].value) < 0 ? '-' : '+'}${line.value}` }));
}
