/*
 * Sells the goods of the shop within their daily limits and hands out one gift a day. Goods with a
 * percent are paid in ingots through take, those with money through products made with sell. Both
 * ways count what was bought as a deed of the day under the same name, which the limits and the
 * message to the client read back.
 */
import type { Answers, Feature, Pieces, Session } from '../../../../server';
import { charge, give, records } from '../../../../server/bag';
import { runOf, stillRuns } from '../../../../server/calendar';
import { did, done } from '../../../../server/deeds';
import { ownPower } from '../../../../server/roster';
import { worth } from '../../../../server/world/items';
import { ItemDefine } from '../../../core/ids/ItemDefine';
import { PanelDefine } from '../../../ui/PanelDefine';
import { sell } from '../../shop/server';

const { ITEM_GOLD, ITEM_ZUANSHI, ITEM_ZHAOJINLIN, ITEM_YINGHUN, ITEM_JINJIEGUO, ITEM_SPEEDCARD } = ItemDefine;
const { ITEM_SHENGLINGJZ, ITEM_SHENJIANGLING, ITEM_SHUIJING_UPLEVEL_ID } = ItemDefine;
const { PANEL_ID_8090 } = PanelDefine;
const ID = 8090_001;
const GIFT = 'ownShopGift';
/** The client knows what each kind of limit is called. */
const A_DAY = 2;

interface Goods {
  /**
   * What a single purchase brings; the price and the limit count purchases, not pieces.
   */
  item: readonly [id: number, count: number];
  /** So many percent of what it is worth, in ingots; or a price in money. */
  percent?: number;
  /**
   * Goods priced this way have no percent, and that is how take knows to refuse them.
   */
  money?: number;
  /** So often a day; 0 for any number. */
  limit: number;
  /** The power that it takes to be sold to. */
  power?: number;
}

const goods: readonly Goods[] = [
  { item: [ITEM_ZHAOJINLIN, 1], percent: 75, limit: 5 },
  { item: [ITEM_SPEEDCARD, 1], percent: 60, limit: 5 },
  { item: [ITEM_YINGHUN, 1000], percent: 70, limit: 10 },
  { item: [ITEM_JINJIEGUO, 1000], percent: 70, limit: 10 },
  { item: [ITEM_SHENGLINGJZ, 1], percent: 80, limit: 2, power: 100_000 },
  { item: [ITEM_SHENJIANGLING, 1], percent: 80, limit: 1, power: 5_000_000 },
  { item: [ITEM_ZUANSHI, 120], money: 6, limit: 1 },
  { item: [ITEM_ZHAOJINLIN, 5], money: 30, limit: 2 },
  { item: [ITEM_SHUIJING_UPLEVEL_ID, 500], percent: 100, limit: 0 },
];

/**
 * Multiplies before dividing and rounds once. A thousand pieces worth 10 each at 70 percent would
 * cost 7000.
 */
const priceOf = ({ item: [id, count], percent = 0 }: Goods) => Math.round((worth(id) * count * percent) / 100);

const gift: Pieces = [
  [ITEM_ZUANSHI, 20],
  [ITEM_GOLD, 20_000],
];

/**
 * Purchases are counted by position, so moving goods within the list gives them the counts of
 * others for that day.
 */
const nameOf = (index: number) => `ownShop${index}`;
const boughtOf = (session: Session, index: number) => done(session, nameOf(index), 'today');
const hasGift = (session: Session) => runOf(session, ID).isOn && done(session, GIFT, 'today') === 0;

/**
 * Keeps the positions of goods, with null where there is no price in money. The last function
 * tells sell when the limit is used up.
 */
const products = goods.map(({ item, money, limit }, index) =>
  money
    ? sell(
        { name: '私藏商铺', cost: money, icon: ITEM_ZUANSHI },
        session => {
          did(session, nameOf(index));
          give(session, [item]);
          tell(session);
        },
        session => boughtOf(session, index) >= limit,
      )
    : null,
);

/**
 * Each of the goods has either costItem or BuyItem filled, and the client chooses the way to pay
 * by that.
 */
const tell = (session: Session) =>
  session.push('GC_OWNSHOP_QUERY', {
    panelID: PANEL_ID_8090,
    limitBuy: A_DAY,
    items: goods.map((one, index) => ({
      index,
      item: records([one.item])[0],
      nowCnt: boughtOf(session, index),
      maxCanBuy: one.limit,
      costItem: one.percent ? records([[ITEM_ZUANSHI, priceOf(one)]]) : [],
      BuyItem: products[index] ? [products[index]] : [],
      needZhanDouLi: one.power,
    })),
    dayState: Number(hasGift(session)),
  });

export const events: Feature['events'] = {
  [ID]: {
    group: PANEL_ID_8090,
    screen: PANEL_ID_8090,
    name: '私藏商铺',
    inTurn: true,
    red: hasGift,
    tell,
    take(session, index, count) {
      const one = goods[index];
      // An index outside the list ends here as well, since there is nothing to read a percent
      // from.
      if (!one?.percent || count < 1 || ownPower(session) < (one.power ?? 0)) return null;
      // With a limit of 5 and 3 bought, up to 2 pass. Goods without a limit go one at a time.
      if (count > (one.limit ? one.limit - boughtOf(session, index) : 1)) return null;
      // Comes after all other checks, because from here on the ingots are spent.
      if (!charge(session, [[ITEM_ZUANSHI, priceOf(one) * count]])) return null;
      did(session, nameOf(index), count);
      // Two purchases of a thousand pieces come back as one entry of 2000.
      return [[one.item[0], one.item[1] * count]];
    },
  },
};

export const shortcuts: Feature['shortcuts'] = {
  [PANEL_ID_8090]: { name: '私藏商铺', icon: 24, isLeft: true, place: 16, left: session => runOf(session, ID).left },
};

export const answers: Answers = {
  CG_OWNSHOP_DAY_REWARD(session) {
    // The button may be stale, so the run and the gift are both checked again before anything is
    // given.
    if (!stillRuns(session, ID) || !hasGift(session)) return;
    did(session, GIFT);
    give(session, gift);
    session.push('GC_OWNSHOP_DAY_REWARD', {});
  },
};
