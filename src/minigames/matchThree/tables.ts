export interface Item {
  ID: number;
  name: string;
  desc: string;
  /** Its picture. */
  image: string;
  /** In gold. */
  cost: number;
}

/** What the shop sells. The game knows them by their places here. */
export const items: readonly Item[] = [
  { ID: 1, name: '体力丹', desc: '增加100体力', image: 'stamina.png', cost: 200 },
  { ID: 2, name: '移出', desc: '牌槽最左边的三张牌回到牌堆', image: 'out.png', cost: 120 },
  { ID: 3, name: '撤销', desc: '刚放入牌槽的牌回到原处', image: 'undo.png', cost: 80 },
  { ID: 4, name: '洗牌', desc: '打乱牌堆里的图案', image: 'shuffle.png', cost: 100 },
  { ID: 5, name: '复活丹', desc: '牌槽满时移出三张牌', image: 'revive.png', cost: 250 },
];

export const texts = {
  not_enough_sp: '体力不足，请先使用体力丹',
  sp_add_success: '体力增加100',
  buy_item_success: '购买成功，已放入背包',
  zero_prop: '道具不足，可在商店购买',
  can_not_use_prop: '牌槽里没有牌',
};
export type TextKey = keyof typeof texts;
