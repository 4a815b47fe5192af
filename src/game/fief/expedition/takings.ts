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

/** What is on its way: from where, and what the player had before. */
let taking: { from: object; had: Map<number, number> } | null = null;
/** Where the player has tapped meanwhile. */
const next = new Map<object, () => void>();

/** The answer does not tell what it was: what he has more of when it comes is shown. */
export function take(from: object, answer: 'GC_GARDEN_COPY' | 'GC_GARDEN_TREASURE_QUERY', send: () => void): void {
  if (askOnce(answer, send)) taking = { from, had: new Map(held().map(({ id, cnt }) => [id, cnt])) };
  else if (from !== taking?.from) next.set(from, () => take(from, answer, send));
}

export function showTaken(): void {
  if (taking) {
    const { had } = taking;
    const gains = held().map(item => Object.assign(item, { cnt: item.cnt - (had.get(item.id) ?? 0) }));
    CenterBroadcast.showItem(gains.filter(({ cnt }) => cnt > 0));
  }
  taking = null;
  const waiting = [...next.values()];
  next.clear();
  for (const goOn of waiting) goOn();
}

export function forgetTaken(): void {
  taking = null;
  next.clear();
}
