import { ItemDefine, RoleAttr } from '../../core';
import { ItemData } from '../../net';
import { BagData } from '../../ui';

/** They lie in no bag. */
const money: readonly [id: number, attribute: number][] = [
  [ItemDefine.ITEM_GOLD, RoleAttr.JINBI],
  [ItemDefine.ITEM_ZUANSHI, RoleAttr.ZUANSHI],
];

/** For what the server hands out without a word: the answer tells what the player has gained since. */
export function watchGains(): () => ItemData[] {
  const before = new Map(owned().map(({ id, cnt }) => [id, cnt]));
  return () =>
    owned()
      .map(item => Object.assign(new ItemData(), item, { cnt: item.cnt - (before.get(item.id) ?? 0) }))
      .filter(({ cnt }) => cnt > 0);
}

function owned(): ItemData[] {
  const coins = money.map(([id, attribute]) =>
    Object.assign(new ItemData(id, BagData.getCountByID(id)), { icon: id, name: RoleAttr.getAttrNameByKey(attribute), rare: 5 }),
  );
  return [...coins, ...Object.values(BagData.datas).map(({ source }) => source as ItemData)];
}
