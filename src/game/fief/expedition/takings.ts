import { ItemDefine, LangManager } from '../../../core';
import { askOnce, ItemData } from '../../../net';
import { BagData, CenterBroadcast } from '../../../ui';

/** These two are attributes of the player, not items of the bag. */
const money = [
  { id: ItemDefine.ITEM_GOLD, name: '银两', rare: 2 },
  { id: ItemDefine.ITEM_ZUANSHI, name: '元宝', rare: 5 },
];

const held = () => [
  ...money.map(({ id, name, rare }) => {
    return Object.assign(new ItemData(), { id, icon: id, name: LangManager.getLang(name), rare, cnt: BagData.getCountByID(id) });
  }),
  ...Object.values(BagData.datas).map(({ source, cnt }) => Object.assign(new ItemData(), source, { cnt })),
];

/** What the player had when he took something. */
let before: Map<number, number> | null = null;

/** The answer does not tell what it was: what he has more of when it comes is shown. */
export function take(answer: 'GC_GARDEN_COPY' | 'GC_GARDEN_TREASURE_QUERY', send: () => void): void {
  if (askOnce(answer, send)) before = new Map(held().map(({ id, cnt }) => [id, cnt]));
}

export function showTaken(): void {
  if (!before) return;
  const had = before;
  const gains = held().map(item => Object.assign(item, { cnt: item.cnt - (had.get(item.id) ?? 0) }));
  before = null;
  CenterBroadcast.showItem(gains.filter(({ cnt }) => cnt > 0));
}

export function forgetTaken(): void {
  before = null;
}
