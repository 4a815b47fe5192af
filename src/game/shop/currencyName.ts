import { Global, ItemDefine, LangManager } from '../../core';
import { BagData } from '../../ui';

const { ITEM_GOLD, ITEM_ZUANSHI, ITEM_JINGHUA } = ItemDefine;

/** What the player knows a currency by, in the words of his edition. */
export function currencyName(id: number): string {
  const [gold, diamonds] = Global.isTessaly() ? ['金币', '钻石'] : ['银两', '元宝'];
  const names: Record<number, string> = { [ITEM_GOLD]: gold, [ITEM_ZUANSHI]: diamonds, [ITEM_JINGHUA]: '兵符残片' };
  return LangManager.getLang(names[id] ?? BagData.getGridDataByID(id)?.name ?? '消耗品');
}
