import type { Answers } from '../../../server';
import { itemRecord, items } from '../../../server/world/items';
import { ItemDefine } from '../../core/ids/ItemDefine';
import { SEPARATOR } from '../../net/separators';
import { give, pay, uses } from '../bag/server';

/** What a player has asked about last: purchases and cards give it to him. */
class Asked {
  id = 0;
}

/** So many pieces for so many diamonds, by the number of the way. */
const purchases: Record<number, { num: number; price: number }> = { 1: { num: 10, price: 20 } };

/** A card that holds as many pieces of anything. */
const card = { id: 320, value: 50 };
uses.set(card.id, (session, count) => {
  const { id } = session.state(Asked);
  if (items.has(id)) give(session, [[id, card.value * count]]);
});

export const answers: Answers = {
  CG_ITEM_PATH(session, { itemID }) {
    if (items.has(itemID)) session.push('GC_ITEM_QUERY', { item: itemRecord(itemID) });
  },

  CG_ITEM_GETWAY(session, { itemID }) {
    session.state(Asked).id = itemID;
    const name = items.get(itemID)?.name ?? '资源';
    session.push('GC_ITEM_GETWAY', {
      nomal: [
        { id: 1, name: '征战', desc: ['通关章节，有机会获得{1}', name].join(SEPARATOR), icon: '6', panel: 6 },
        { id: 2, name: '资源副本', desc: '每日三次，越打越多', icon: '46', panel: 46 },
      ],
      buy: Object.entries(purchases).map(([id, { num, price }]) => ({
        ...{ id: Number(id), name: `${name} x${num}`, desc: '立即购买并使用', icon: String(itemID), price, num },
      })),
      card: [{ type: 2, value: card.value, item: itemRecord(card.id) }],
      shop: [false, true].map(soldOut => ({
        ...{ shopType: 1, name: '商城', desc: ['每日限购{1}', name].join(SEPARATOR), icon: '2' },
        item: {
          ...{ itemData: items.has(itemID) ? itemRecord(itemID, 5) : {}, itemIndex: 1 },
          ...{ needItemID: ItemDefine.ITEM_GOLD, price: 5000, nowBuy: soldOut ? 5 : 1, maxCanBuy: 5 },
        },
      })),
    });
  },

  CG_ITEM_GETWAY_BUY(session, { id, cnt }) {
    const offer = purchases[id];
    const { id: asked } = session.state(Asked);
    if (!offer || cnt <= 0 || !items.has(asked)) return;
    if (pay(session, [[ItemDefine.ITEM_ZUANSHI, offer.price * cnt]])) give(session, [[asked, offer.num * cnt]]);
    else session.push('GC_BAG_NORMB', {});
  },
};
