import type { Answers, Session } from '../../../server';
import { give, pay, reward } from '../../../server/bag';
import { buildings } from '../../../server/world';
import { itemRecord, items, keepsakes, worth } from '../../../server/world/items';
import { type Place, places } from '../../../server/world/places';
import { products } from '../../../server/world/products';
import { shops } from '../../../server/world/shops';
import { ItemDefine } from '../../core/ids/ItemDefine';
import { SEPARATOR } from '../../net/separators';
import { featureOf } from '../../ui/featureOf';
import { isGoods } from '../bag/boxes/server';
import { uses } from '../bag/server';
import { City, nameAt, places as sitesOf } from '../city/server';
import { isOpen, opensAt } from '../roleSystem/server';
import { sellersOf } from '../shop/goods/server';
import { exchangeShops, SHOP_TYPE_MARKET, SHOP_TYPE_ZHANFA } from '../shop/shopTypes';

/** What a player has asked about last: purchases and cards give it to him. */
class Asked {
  id = 0;
}

/** Out of these the player takes what the city makes. */
const PRODUCT_BOXES = [962, 961];

/** Out of this one he takes the keepsake of a confidant. */
const KEEPSAKES = 1033;

const CITY = 8007;
const markets = [
  [SHOP_TYPE_MARKET, 2],
  [SHOP_TYPE_ZHANFA, 5060],
] as const;

/** The number of the way that sells packs for ingots. */
const PACK = 1;
const packOf = (id: number) => {
  const num = Math.max(1, Math.round(10 / worth(id)));
  return { num, price: Math.round(worth(id) * num) };
};

/** A card that becomes whatever is asked for, as much as it is worth itself. */
const CARD = 320;
const heldBy = (id: number) => Math.floor(worth(CARD) / worth(id));
uses.set(CARD, (session, count) => {
  const { id } = session.state(Asked);
  const isFit = items.has(id) && id !== ItemDefine.ITEM_ZUANSHI && heldBy(id) > 0;
  // Out of the bag, where nothing is asked for, it brings silver.
  const wanted = isFit ? id : ItemDefine.ITEM_GOLD;
  reward(session, [[wanted, heldBy(wanted) * count]]);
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

/** Not all that they sell is on their shelves at once. */
const marketsOf = (session: Session, id: number) =>
  markets
    .filter(([type, panel]) => {
      const isSold = shops.get(type)!.goods.some(({ item }) => item === id);
      return isSold && (!featureOf[panel] || isOpen(session, featureOf[panel]));
    })
    .map(([type, panel]) => ({ id: type, name: nameOf(type), desc: '货架常换常新，不时有售', icon: '2', panel }));

/** The buildings that make it, also those that he can still put up. Barracks only need it. */
const makersOf = (session: Session, id: number) =>
  sitesOf(session, 'production', 'residence')
    .filter(place => buildings[place - 1].product === id)
    .map(place => ({
      id: CITY + place,
      name: nameAt(session, place),
      desc: session.state(City).levelOf(place) > 0 ? '升级之后，所得更多' : '建成之后，便有产出',
      icon: String(CITY),
      panel: CITY,
      arg: place,
    }));

/** Those that the player can go to come first; the others say when he can. */
function placesOf(session: Session, id: number) {
  const here = places.filter(([, , , items]) => items.includes(id));
  const isThere = ([panel]: Place) => !featureOf[panel] || isOpen(session, featureOf[panel]);
  const wayTo = ([panel, name, , , arg = 0]: Place, desc: string) => ({ id: panel, name, desc, icon: String(panel), panel, arg });
  const isSold = offersOf(session, id).length > 0;
  return [
    ...makersOf(session, id),
    ...(isSold ? [] : marketsOf(session, id)),
    ...here.filter(isThere).map(place => wayTo(place, place[2])),
    ...here
      .filter(place => !isThere(place))
      .map(place => wayTo(place, ['{1}级解锁', opensAt(featureOf[place[0]])].join(SEPARATOR))),
  ];
}

export const answers: Answers = {
  CG_ITEM_PATH(session, { itemID }) {
    if (items.has(itemID)) session.push('GC_ITEM_QUERY', { item: itemRecord(itemID) });
  },

  CG_ITEM_GETWAY(session, { itemID }) {
    session.state(Asked).id = itemID;
    const name = items.get(itemID)?.name ?? '资源';
    const isMoney = itemID === ItemDefine.ITEM_ZUANSHI || !items.has(itemID);
    session.push('GC_ITEM_GETWAY', {
      nomal: placesOf(session, itemID),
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
        ...(isMoney || heldBy(itemID) === 0 ? [] : [{ type: 2, value: heldBy(itemID), item: itemRecord(CARD) }]),
        ...(keepsakes.includes(itemID) ? [{ type: 1, value: 1, item: itemRecord(KEEPSAKES) }] : []),
        ...(itemID in products && isGoods(itemID) ? PRODUCT_BOXES.map(id => ({ type: 1, value: 1, item: itemRecord(id) })) : []),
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
