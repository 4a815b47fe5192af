import type { Answers, Feature, Pieces, Session } from '../../../../server';
import { runOf } from '../../../../server/calendar';
import { did, done } from '../../../../server/deeds';
import { ItemDefine } from '../../../core/ids/ItemDefine';
import { PanelDefine } from '../../../ui/PanelDefine';
import { charge, give, records } from '../../bag/server';
import { ownPower } from '../../hero/server';
import { sell } from '../../shop/server';

const { ITEM_GOLD, ITEM_ZUANSHI, ITEM_ZHAOJINLIN, ITEM_YINGHUN, ITEM_JINJIEGUO, ITEM_SPEEDCARD } = ItemDefine;
const { ITEM_SHENGLINGJZ, ITEM_SHENJIANGLING, ITEM_SHUIJING_UPLEVEL_ID } = ItemDefine;
const { PANEL_ID_8090 } = PanelDefine;
const ID = 8090_001;
const GIFT = 'ownShopGift';
/** The client knows what each kind of limit is called. */
const A_DAY = 2;

interface Goods {
  item: readonly [id: number, count: number];
  /** A price in ingots, or in money. */
  ingots?: number;
  money?: number;
  /** So often a day; 0 for any number. */
  limit: number;
  /** The power that it takes to be sold to. */
  power?: number;
}

const goods: readonly Goods[] = [
  { item: [ITEM_ZHAOJINLIN, 1], ingots: 80, limit: 5 },
  { item: [ITEM_SPEEDCARD, 1], ingots: 60, limit: 5 },
  { item: [ITEM_YINGHUN, 500], ingots: 40, limit: 10 },
  { item: [ITEM_JINJIEGUO, 500], ingots: 40, limit: 10 },
  { item: [ITEM_SHENGLINGJZ, 1], ingots: 150, limit: 2, power: 100_000 },
  { item: [ITEM_SHENJIANGLING, 1], ingots: 300, limit: 1, power: 5_000_000 },
  { item: [ITEM_ZUANSHI, 120], money: 6, limit: 1 },
  { item: [ITEM_ZHAOJINLIN, 10], money: 30, limit: 2 },
  { item: [ITEM_SHUIJING_UPLEVEL_ID, 100], ingots: 20, limit: 0 },
];

const gift: Pieces = [
  [ITEM_ZUANSHI, 20],
  [ITEM_GOLD, 20_000],
];

const nameOf = (index: number) => `ownShop${index}`;
const boughtOf = (session: Session, index: number) => done(session, nameOf(index), 'today');
const hasGift = (session: Session) => runOf(session, ID).isOn && done(session, GIFT, 'today') === 0;

const products = goods.map(({ item, money }, index) =>
  money
    ? sell({ name: '私藏商铺', cost: money, icon: ITEM_ZUANSHI }, session => {
        did(session, nameOf(index));
        give(session, [item]);
        tell(session);
      })
    : null,
);

const tell = (session: Session) =>
  session.push('GC_OWNSHOP_QUERY', {
    panelID: PANEL_ID_8090,
    limitBuy: A_DAY,
    items: goods.map(({ item, ingots, limit, power }, index) => ({
      index,
      item: records([item])[0],
      nowCnt: boughtOf(session, index),
      maxCanBuy: limit,
      costItem: ingots ? records([[ITEM_ZUANSHI, ingots]]) : [],
      BuyItem: products[index] ? [products[index]] : [],
      needZhanDouLi: power,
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
      const { item, ingots, limit, power = 0 } = goods[index] ?? {};
      const left = limit ? limit - boughtOf(session, index) : 1;
      if (!item || !ingots || count < 1 || count > left || ownPower(session) < power) return null;
      if (!charge(session, [[ITEM_ZUANSHI, ingots * count]])) return null;
      did(session, nameOf(index), count);
      return [[item[0], item[1] * count]];
    },
  },
};

export const shortcuts: Feature['shortcuts'] = {
  [PANEL_ID_8090]: { name: '私藏商铺', icon: 24, isLeft: true, place: 16, left: session => runOf(session, ID).left },
};

export const answers: Answers = {
  CG_OWNSHOP_DAY_REWARD(session) {
    if (!hasGift(session)) return;
    did(session, GIFT);
    give(session, gift);
    session.push('GC_OWNSHOP_DAY_REWARD', {});
  },
};
