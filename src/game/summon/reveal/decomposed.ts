import { LangManager } from '../../../core';
import type { ItemData } from '../../../net';
import { RewardCommonPanel } from '../../../ui';

/** Tells what has come in place of plain heroes: each item once, by their numbers. */
export function showDecomposed(items: readonly ItemData[]): void {
  if (items.length === 0) return;
  const sums = new Map<number, ItemData>();
  for (const item of items) {
    const known = sums.get(item.id);
    if (known) known.cnt += item.cnt;
    else sums.set(item.id, item);
  }
  const title = LangManager.getPath('commonpanel/font_gongxihuode.png');
  const merged = [...sums.values()].sort((a, b) => a.id - b.id);
  RewardCommonPanel.instance.show(merged, title, LangManager.getLang('1-3星武将自动分解'));
}
