/*
 * Stocks the shops from tables of short rows. No price is written by hand: goodsFor reckons each
 * from what the item and the currency are worth, so a change in worth moves the prices. The map is
 * built once, on loading: some shops are written out in it, then the relic traders take
 * consecutive numbers from SHOP_TYPE_UNION_TERR_RELIC_1, and the entries of wares take their
 * currency from exchangeShops. Should two entries share a number, the later one wins.
 */
import { ItemDefine } from '../../src/core/ids/ItemDefine';
import {
  CAOYUN_SHOP,
  exchangeShops,
  FISH_SHOP,
  FOG_SHOP,
  GUILD_SHOP,
  HUFU_SHOP,
  JITAN_SHOP,
  LONGMAI_SHOP,
  RUNE_SHOPS,
  SHOP_TYPE_MARKET,
  SHOP_TYPE_UNION_TERR_RELIC_1,
  SHOP_TYPE_ZHANFA,
  SHOP_TYPE10,
  SPORTS_SHOP,
  TRIALS_SHOP,
  TURNTABLESHOP,
  ZHEKOU_SHOP,
} from '../../src/game/shop/shopTypes';
import { worth } from './items';
import { allPendants, rarityOfPendant } from './pendants';
import { skins } from './skins';

/**
 * Each of these serves below as a currency, and its worth is the divisor of a price, so it has to
 * be above zero.
 */
const { ITEM_GOLD, ITEM_ZUANSHI, ITEM_JINGHUA, ITEM_PATH_110 } = ItemDefine;

/** So many pieces of an item, to be bought so often, for so many percent of what they are worth. */
type Row = readonly [item: number, count: number, limit: number, percent?: number];

/**
 * One lot, as goodsFor makes it from a Row. It carries no number of its own, since its place in
 * the list gives that.
 */
interface Goods {
  /**
   * Heroes' fragments go by the number of the hero and skins by their id, so worth has to know
   * those numbers too.
   */
  item: number;
  count: number;
  /**
   * Counts purchases, not pieces: 100 pieces with a limit of 10 come to 1000 in all.
   */
  limit: number;
  /** In percent of the full price; 0 for none. */
  discount: number;
  /**
   * Kept with the goods and not with the shop, because one shop may take several: SHOP_TYPE10 asks
   * 500 for some lots and 501 for others.
   */
  currency: number;
  /**
   * For the whole lot, with the discount already taken off, so it must not be applied again.
   */
  price: number;
}

/**
 * As places are numbers, a row put in the middle shifts the number of every lot after it. In the
 * market a changed worth can do the same, since cheapestFirst sorts its lots by price times the
 * worth of their currency.
 */
export interface Shop {
  /** What it may have. The place in the list, from 1, is the number of the goods. */
  goods: readonly Goods[];
  /**
   * For shops that show only some of their goods: how many, and the seconds until they change. Others show all, renewed each
   * day.
   */
  changing?: { places: number; every: number };
  /** What a refresh costs, and how many a day are free and paid. */
  refresh?: { item: number; count: number; free: number; paid: number };
}

/**
 * Rounds once, at the end, and never asks less than 1. Ten pieces worth 30 each, at 80 percent, in
 * a currency worth 7, make 30 * 10 * 80 / 7 / 100 = 34.3, so 34. A single piece worth 1 in a
 * currency worth 100 would round to 0 and costs 1. A row without a percentage counts as 100, which
 * is stored as a discount of 0.
 */
const goodsFor = (currency: number, rows: readonly Row[]): Goods[] =>
  rows.map(([item, count, limit, percent = 100]) => ({
    item,
    count,
    limit,
    currency,
    discount: percent === 100 ? 0 : percent,
    price: Math.max(1, Math.round((worth(item) * count * percent) / worth(currency) / 100)),
  }));

/** What heroes grow by, for those who fight. */
const growth: readonly Row[] = [
  [111, 100, 10],
  [112, 100, 10],
  [113, 50, 5],
  [116, 100, 10],
];
/**
 * Two fragments a lot, five times, at full price: fragmentsOf(405010, 305011) gives [405010, 2, 5]
 * and [305011, 2, 5].
 */
const fragmentsOf = (...heroes: number[]): Row[] => heroes.map(hero => [hero, 2, 5]);

/**
 * By the number of the shop. Each key needs an entry in exchangeShops, or reading its currency
 * fails on loading. Object keys come back as text, hence the Number(type) at the end. Several
 * shops pick from growth by place, such as slice(1, 3) for 112 and 113, so reordering that list
 * changes what they sell.
 */
const wares: Record<number, readonly Row[]> = {
  [ZHEKOU_SHOP]: [
    [123, 1, 10, 75],
    [122, 1, 2, 80],
    [133, 1, 1],
    [136, 5, 5, 50],
    [129, 1, 1, 90],
    [320, 3, 5],
    [154, 1, 2, 85],
    [1005, 1, 3, 60],
    ...fragmentsOf(405010, 305011),
    // Whoever has just begun finds other clothes for his heroes here.
    ...skins.map(({ id }) => [id, 5, 4] as const),
  ],
  [SPORTS_SHOP]: [...growth.slice(0, 2), [404, 3, 5], [123, 1, 3], [132, 2, 5], [1103, 5, 5], ...fragmentsOf(204018, 105032)],
  [TRIALS_SHOP]: [growth[0], growth[3], [222, 10, 5], [140, 2, 5], [148, 1, 1], [1104, 5, 5], ...fragmentsOf(305007, 405011)],
  [GUILD_SHOP]: [...growth.slice(1, 3), [125, 1, 3], [130, 2, 3], [1102, 10, 5], ...fragmentsOf(104016, 205010)],
  [FOG_SHOP]: [growth[3], [207, 1, 5], [155, 5, 5], [153, 2, 2], ...fragmentsOf(605004, 505011)],
  [CAOYUN_SHOP]: [
    ...allPendants.filter(id => rarityOfPendant(id) < 4).map(id => [id, 1, 3] as const),
    [146, 5, 10],
    [206, 5, 5],
    [307, 5, 10],
    [136, 2, 5],
    ...fragmentsOf(205033),
    // Only these make up suits.
    ...allPendants.filter(id => rarityOfPendant(id) >= 4).map(id => [id, 1, 1] as const),
  ],
  [HUFU_SHOP]: [growth[2], [159, 1, 1], [220, 1, 5], [138, 1, 3], [1104, 5, 5], ...fragmentsOf(504007, 604007)],
  [LONGMAI_SHOP]: [
    [206, 5, 5],
    [207, 2, 5],
    [154, 1, 3],
    [1234, 1, 2],
    [156, 1, 3],
    [406, 1, 1],
    [218, 1, 1],
    ...fragmentsOf(305012),
  ],
  [FISH_SHOP]: [[130, 5, 10], [223, 1, 5], [308, 5, 5], [222, 5, 5], [142, 5, 5], ...fragmentsOf(405035)],
  [JITAN_SHOP]: [[122, 1, 1], [127, 1, 1], ...fragmentsOf(405010, 305011, 205034, 105034), [963, 1, 1]],
  [TURNTABLESHOP]: [[120, 1, 5], [121, 1, 1], [126, 2, 5], [143, 1, 2], ...fragmentsOf(505012)],
};

/** Traders below the guild's realm, one on each layer: the deeper, the better. */
const relicWares: readonly (readonly Row[])[] = [
  [[111, 100, 5, 80], [116, 50, 5, 75], [136, 2, 5], [139, 2, 5, 90], [1102, 5, 5], ...fragmentsOf(204018)],
  [[112, 100, 5, 75], [113, 50, 3, 80], [139, 3, 5, 80], [206, 5, 5], [123, 1, 3, 90], ...fragmentsOf(305011, 105032)],
  [
    [123, 1, 5, 75],
    [139, 5, 3, 75],
    [207, 2, 3, 80],
    [154, 1, 3, 70],
    [122, 1, 1, 80],
    [1043, 1, 1],
    ...fragmentsOf(405010, 605011, 505011),
  ],
];

/** Goods stand in the order of their numbers. */
const cheapestFirst = (goods: Goods[]): Goods[] =>
  goods.sort((a, b) => a.price * worth(a.currency) - b.price * worth(b.currency));

/**
 * In seconds, as `every` counts them.
 */
const TEN_MINUTES = 600;

/** Other features add theirs. */
export const shops = new Map<number, Shop>([
  [
    SHOP_TYPE_MARKET,
    {
      goods: cheapestFirst([
        ...goodsFor(ITEM_GOLD, [
          [222, 10, 5],
          [130, 5, 5, 80],
          [307, 2, 5],
          [308, 5, 5],
          [212, 10, 3],
          [210, 5, 3],
          [206, 2, 3],
          [313, 5, 5],
        ]),
        ...goodsFor(ITEM_GOLD, [
          [111, 50, 5],
          [112, 50, 5, 75],
          [116, 50, 5],
          [1001, 2, 5],
          [1101, 10, 3],
        ]),
        // For the stable and the painted walls.
        ...goodsFor(ITEM_GOLD, [
          [228, 10, 10],
          [229, 2, 5],
          [227, 1, 5],
          [230, 5, 5],
        ]),
        // For the hall of the fallen, and its curios.
        ...goodsFor(ITEM_GOLD, [
          [139, 2, 5],
          [231, 10, 5],
        ]),
        ...goodsFor(ITEM_ZUANSHI, [
          [965, 1, 3, 80],
          [232, 1, 3],
        ]),
        ...goodsFor(ITEM_ZUANSHI, [
          [123, 1, 3, 85],
          [136, 2, 3],
          [320, 1, 5, 90],
          [323, 1, 2],
          [962, 1, 3],
          [961, 2, 3],
          [153, 2, 5],
          [1024, 1, 1],
          [1033, 1, 2],
          [1123, 1, 3],
          [1003, 1, 3],
          [113, 100, 2, 60],
        ]),
        ...goodsFor(ITEM_ZUANSHI, [[122, 1, 1, 90], [1025, 1, 1, 90], ...fragmentsOf(204018, 305008)]),
      ]),
      changing: { places: 9, every: TEN_MINUTES },
      refresh: { item: ITEM_ZUANSHI, count: 20, free: 3, paid: 10 },
    },
  ],
  [
    SHOP_TYPE_ZHANFA,
    {
      goods: goodsFor(ITEM_JINGHUA, [
        ...([
          [158, 1, 3],
          [963, 1, 1, 90],
          [1040, 2, 5],
          [1212, 1, 3],
          [1233, 1, 1, 75],
          [129, 1, 1, 50],
          [1100, 20, 5],
        ] as const),
        ...([
          [1102, 5, 3],
          [206, 2, 5],
          [207, 1, 2, 80],
          [110, 100, 3],
          [128, 1, 1],
          [1101, 10, 3, 70],
          [136, 1, 3],
          [1002, 2, 3, 85],
        ] as const),
      ]),
      changing: { places: 9, every: TEN_MINUTES },
      refresh: { item: ITEM_JINGHUA, count: 100, free: 1, paid: 5 },
    },
  ],
  [
    RUNE_SHOPS[0],
    {
      goods: goodsFor(ITEM_PATH_110, [
        [80001, 1, 10],
        [80002, 1, 5],
        [80003, 1, 2],
        [117, 200, 1],
        [206, 5, 10],
        [1040, 3, 10],
        [158, 1, 1],
        [136, 3, 5],
        [1001, 3, 10],
        [1232, 2, 5],
        [212, 10, 5],
        [207, 1, 3],
      ]),
    },
  ],
  [
    RUNE_SHOPS[1],
    {
      goods: goodsFor(ITEM_PATH_110, [
        [963, 1, 1],
        [1214, 1, 3],
        [129, 1, 1],
        [1005, 1, 1],
        [26501, 1, 1],
        [21502, 1, 1],
        [22503, 1, 1],
        [23501, 1, 1],
        [24501, 1, 1],
      ]),
    },
  ],
  [
    SHOP_TYPE10,
    {
      goods: [
        ...goodsFor(500, [
          [122, 1, 2],
          [123, 2, 5],
          [127, 1, 1],
          [112, 100, 10],
          [113, 50, 5],
          [159, 1, 1, 80],
          ...fragmentsOf(405010, 305011, 605011),
        ]),
        ...goodsFor(501, [
          [320, 1, 5],
          [1003, 1, 3],
          [124, 1, 1],
        ]),
      ],
    },
  ],
  ...relicWares.map((rows, i): [number, Shop] => [
    SHOP_TYPE_UNION_TERR_RELIC_1 + i,
    { goods: goodsFor(ItemDefine.ITEM_UNION_COIN, rows) },
  ]),
  ...Object.entries(wares).map(([type, rows]): [number, Shop] => [
    Number(type),
    { goods: goodsFor(exchangeShops[Number(type)].currency, rows) },
  ]),
]);
