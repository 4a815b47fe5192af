import type { Answers, Session } from '../../../server';
import { give, pay } from '../../../server/bag';
import { itemRecord, items, worth } from '../../../server/world/items';
import { products } from '../../../server/world/products';
import { ItemDefine } from '../../core/ids/ItemDefine';
import { RoleSystemId } from '../../core/ids/RoleSystemId';
import { SEPARATOR } from '../../net/separators';
import { uses } from '../bag/server';
import { bringsDaily } from '../copies/server';
import { isOpen } from '../roleSystem/server';
import { sellersOf } from '../shop/goods/server';
import { exchangeShops, SHOP_TYPE_MARKET, SHOP_TYPE_ZHANFA } from '../shop/shopTypes';

/** What a player has asked about last: purchases and cards give it to him. */
class Asked {
  id = 0;
}

/** Out of these the player takes what the city makes. */
const PRODUCT_BOXES = [962, 961];

/** The number of the way that sells packs for ingots. */
const PACK = 1;
const packOf = (id: number) => {
  const num = Math.max(10, Math.round(10 / worth(id)));
  return { num, price: Math.round(worth(id) * num) };
};

/** A card that holds as many pieces of anything. */
const card = { id: 320, value: 50 };
uses.set(card.id, (session, count) => {
  const { id } = session.state(Asked);
  if (items.has(id)) give(session, [[id, card.value * count]]);
});

const names: Record<number, string> = {
  [SHOP_TYPE_MARKET]: '杂货铺',
  [SHOP_TYPE_ZHANFA]: '战法铺',
  7: '符文商店',
  9: '符文商店',
};

const nameOf = (shopType: number) => names[shopType] ?? exchangeShops[shopType]?.title;

/** The traders below the guild's realm have no name: they are met only there. */
const offersOf = (session: Session, id: number) =>
  sellersOf(session, id)
    .filter(({ shopType }) => nameOf(shopType))
    .map(({ shopType, goods }) => ({
      shopType,
      name: nameOf(shopType),
      icon: '2',
      item: goods,
      desc: ['每次可得{1}个', goods.itemData.cnt].join(SEPARATOR),
    }));

export const answers: Answers = {
  CG_ITEM_PATH(session, { itemID }) {
    if (items.has(itemID)) session.push('GC_ITEM_QUERY', { item: itemRecord(itemID) });
  },

  CG_ITEM_GETWAY(session, { itemID }) {
    session.state(Asked).id = itemID;
    const name = items.get(itemID)?.name ?? '资源';
    const isMoney = itemID === ItemDefine.ITEM_ZUANSHI || !items.has(itemID);
    session.push('GC_ITEM_GETWAY', {
      nomal: [
        ...(itemID === ItemDefine.ITEM_GOLD
          ? [{ id: 3, name: '摇钱树', desc: '在杂货铺里，每日可免费摇几次', icon: '2', panel: 2 }]
          : []),
        ...(itemID === ItemDefine.ITEM_UNION_COIN
          ? [{ id: 4, name: '联盟任务', desc: '为联盟出力，每日可得', icon: '128', panel: 128 }]
          : []),
        ...(bringsDaily(itemID) && isOpen(session, RoleSystemId.ROLE_SYSTEM_ID8050)
          ? [{ id: 5, name: '资源副本', desc: '每日挑战，必有所得', icon: '8050', panel: 8050 }]
          : []),
        ...(itemID === ItemDefine.ITEM_WORLDMARKET && isOpen(session, RoleSystemId.ROLE_SYSTEM_ID10015)
          ? [{ id: 6, name: '全民战役', desc: '攻占城池，讨伐妖兽', icon: '191', panel: 191 }]
          : []),
        { id: 1, name: '征战', desc: '通关章节，有机会获得', icon: '6', panel: 54 },
      ],
      buy: isMoney
        ? []
        : [
            {
              ...packOf(itemID),
              id: PACK,
              name,
              desc: ['立即得到{1}个', packOf(itemID).num].join(SEPARATOR),
              icon: String(itemID),
            },
          ],
      card: [
        ...(isMoney ? [] : [{ type: 2, value: card.value, item: itemRecord(card.id) }]),
        ...(itemID in products ? PRODUCT_BOXES.map(id => ({ type: 1, value: 1, item: itemRecord(id) })) : []),
      ],
      shop: offersOf(session, itemID),
    });
  },

  CG_ITEM_GETWAY_BUY(session, { id, cnt }) {
    const { id: asked } = session.state(Asked);
    if (id !== PACK || cnt <= 0 || !items.has(asked)) return;
    const { num, price } = packOf(asked);
    if (pay(session, [[ItemDefine.ITEM_ZUANSHI, price * cnt]])) give(session, [[asked, num * cnt]]);
    else session.push('GC_BAG_NORMB', {});
  },
};
