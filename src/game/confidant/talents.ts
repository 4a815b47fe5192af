import { type Attr, ConfigManager, Utils } from '../../core';

/** Each ten levels of favour are a step of the talents, the hundredth level the last one. */
export const LAST_STEP = 10;
export const stepOf = (lv: number) => Math.floor(lv / 10);

/** What the heroes gain at a level of favour. */
export function heroAttrs(id: number, lv: number): Attr[] {
  const [first, value, second, other] = ConfigManager.loveAttr[id - 1][2].attrs;
  return [
    { key: first.key, value: value.value * lv },
    { key: second.key, value: other.value * lv },
  ];
}

/** What the city gains at a step. */
export function talentsAt(id: number, step: number): Attr[] {
  const cells: Record<string, number>[] = ConfigManager.loveAttr[id - 1][3].loveAttr;
  return [0, 3, 6].map(i => ({ key: cells[i].key, value: cells[i + 1].value + cells[i + 2].lvAdd * step }));
}

export const talentName = ({ key }: Attr): string => Utils.getBuildAttr(key)?.[3].name ?? '';
