/*
 * Plays the server's part of the share market: quotes prices, trades shares for silver, ranks
 * players by profit and pays prizes for their places. Prices are computed from the hour alone, so
 * nothing about them is stored; what a player holds, paid and earned lives in his Shares state.
 * Requests enter through answers, which reads that state, changes it through exchange and pushes
 * the result back. The other exports hand the same rules to the ranking, the red dots, the tasks
 * and the help texts.
 */
import type { Answers, Feature, Session } from '../../../../server';
import { charge, countOf, give, records } from '../../../../server/bag';
import { hasCard } from '../../../../server/cards';
import { HOUR, now, today } from '../../../../server/clock';
import { did } from '../../../../server/deeds';
import type { Board } from '../../../../server/feature';
import { type Prizes, payPlace, rangesOf } from '../../../../server/prizes';
import type { Rival } from '../../../../server/world';
import { ItemDefine } from '../../../core/ids/ItemDefine';
import { RoleSystemId } from '../../../core/ids/RoleSystemId';
import { BillboardDefine } from '../../ranking/BillboardDefine';

const { ITEM_GOLD, ITEM_ZUANSHI } = ItemDefine;
const LIMIT = 30;
/** With the card that the exchange offers. */
const LIMIT_WITH_CARD = 50;
const SHOWN = 6;
const CARD_PAGE = 87;

const countries = [
  { id: 1, name: '吴国', price: 84_000, swing: 0.45, phase: 0 },
  { id: 2, name: '蜀国', price: 130_000, swing: 0.35, phase: 2 },
  { id: 3, name: '魏国', price: 180_000, swing: 0.4, phase: 4 },
];
type Country = (typeof countries)[number];

const rumours = [
  '江东丰收，船队满载而归',
  '蜀锦一日千金，客商云集成都',
  '北地互市重开，良马南下',
  '连日大雨，驿道难行',
  '朝廷减赋，百业俱兴',
];

/** The same for everybody, without anything to remember: two tides and a whim of the hour. */
function priceAt({ id, price, swing, phase }: Country, hour: number): number {
  // The weights 0.6 and 0.4 add up to 1, so the tide stays between -1 and 1, and the whim adds at
  // most a tenth either way. With the widest swing, 0.45, a price of 84000 cannot fall below 84000
  // * 0.45 = 37800, so prices stay above zero.
  const tide = Math.sin(hour / 5 + phase) * 0.6 + Math.sin(hour / 13 + phase * 2) * 0.4;
  const whim = (((hour * 7919 + id * 104_729) % 97) / 97 - 0.5) * 0.2;
  return Math.round((price * (1 + swing * tide + whim)) / 100) * 100;
}

const hourNow = () => Math.floor(now() / HOUR);
const priceOf = (country: Country) => priceAt(country, hourNow());

/** The player's shares, and what he has earned with those that he has sold. */
class Shares {
  static readonly kept = 'shares';
  held = new Map<number, number>();
  /** What each share has cost on average. */
  cost = new Map<number, number>();
  earned = 0;
  /** The last day for which his place was paid. */
  paid = today();

  /**
   * A player who is not new starts with 3 shares of country 1 and 6 of country 2, bought at the
   * price of nine hours ago. These 9 fit within the lower limit of 30.
   */
  begin({ isNew }: Session): void {
    if (isNew) return;
    for (const country of countries.slice(0, 2)) {
      this.held.set(country.id, 3 * country.id);
      this.cost.set(country.id, priceAt(country, hourNow() - 9));
    }
    this.earned = 96_000;
  }

  countOf(id: number): number {
    return this.held.get(id) ?? 0;
  }

  get total(): number {
    return countries.reduce((sum, { id }) => sum + this.countOf(id), 0);
  }
}

const hasOffer = (session: Session) => hasCard(session, 'supreme');
const limitOf = (session: Session) => (hasOffer(session) ? LIMIT_WITH_CARD : LIMIT);

/**
 * Sales at a loss can push earned below zero; the ranking counts that as 0.
 */
const profitOf = ({ earned }: Shares) => Math.max(earned, 0);
/**
 * Falls by a twentieth from one rival to the next: number 0 has 1800000, number 1 has 1710000.
 */
const profitOfRival = ({ number }: Rival) => Math.round(1_800_000 * 0.95 ** number);

const board: Board = { own: session => profitOf(session.state(Shares)), other: profitOfRival };
/**
 * A range is given by its last place and begins after the one before it, so the numbers must
 * ascend. The factor 6 - i runs from 6 to 1: the first place brings 180 ITEM_ZUANSHI and 120000
 * ITEM_GOLD, places 31 to 100 bring 30 and 20000.
 */
const prizes: Prizes = {
  title: '钱庄排行奖励',
  text: '昨日主公位列钱庄排行第{1}名，奖励在此，请查收。',
  board,
  ranges: [1, 2, 3, 10, 30, 100].map((last, i) => [
    last,
    [
      [ITEM_ZUANSHI, 30 * (6 - i)],
      [ITEM_GOLD, 20_000 * (6 - i)],
    ],
  ]),
};
const payForPlace = (session: Session) => payPlace(session, session.state(Shares), prizes);

const quoteOf = (session: Session, country: Country) => {
  const shares = session.state(Shares);
  const { id: countryID } = country;
  return { countryID, nowPrice: priceOf(country), myGet: shares.countOf(countryID), avgPrice: shares.cost.get(countryID) ?? 0 };
};

/**
 * An unknown country gets no answer. The price list covers six hours and ends with the current
 * one: at hour 100 it runs from 95 to 100, so its last point equals the quoted price.
 */
function tell(session: Session, countryID: number): void {
  const country = countries.find(({ id }) => id === countryID);
  if (!country) return;
  payForPlace(session);
  const hour = hourNow();
  session.push('GC_STOCK_QUERY', {
    countryID,
    isCanExchange: 1,
    refreshTime: (hour + 1) * HOUR,
    txtMsg: rumours[hour % rumours.length],
    buyLimit: limitOf(session),
    isBigYueKa: Number(hasOffer(session)),
    buyCnt: session.state(Shares).total,
    tips: '商票价格每个整点变动，低价兑入，高价兑出',
    stockList: countries.map(each => quoteOf(session, each)),
    trendList: { priceList: Array.from({ length: SHOWN }, (_, i) => priceAt(country, hour - SHOWN + 1 + i)) },
  });
}

/** Shares that bring a fifth more than they have cost. */
const isRipe = (session: Session, country: Country) => {
  const { myGet, nowPrice, avgPrice } = quoteOf(session, country);
  // Shares that cost 1000 are ripe from 1200 on. The check for myGet matters because the average
  // stays in the map after the last share is sold.
  return myGet > 0 && nowPrice >= 1.2 * avgPrice;
};

/** Below 0 the player gives shares back. */
function exchange(session: Session, country: Country, count: number): boolean {
  const shares = session.state(Shares);
  const held = shares.countOf(country.id);
  const price = priceOf(country);
  const average = shares.cost.get(country.id) ?? 0;
  // The limit binds buying alone, so a player who holds more than it allows can still sell.
  if (count === 0 || held + count < 0 || (count > 0 && shares.total + count > limitOf(session))) return false;
  if (count > 0) {
    // Payment comes before any change to the shares, so a refused charge leaves them untouched.
    if (!charge(session, [[ITEM_GOLD, price * count]])) return false;
    // The average is weighted by number: 2 shares at 1000 and 2 more at 2000 give 1500. With none
    // held, the old average counts for nothing.
    shares.cost.set(country.id, Math.round((average * held + price * count) / (held + count)));
  } else {
    give(session, [[ITEM_GOLD, -price * count]]);
    // The count is negative here, which turns the signs round: 3 shares with an average of 1000
    // sold at 1200 give (1000 - 1200) * -3 = 600. The average of those that remain does not
    // change.
    shares.earned += (average - price) * count;
  }
  shares.held.set(country.id, held + count);
  return true;
}

export const boards: Feature['boards'] = { [BillboardDefine.QIANZHAUNG]: board };
export const dots: Feature['dots'] = {
  [RoleSystemId.ROLE_SYSTEM_ID313]: session => countries.some(country => isRipe(session, country)),
};
export const deeds: Feature['deeds'] = { stock: ['在钱庄兑换{1}次', 317] };
export const path: Feature['path'] = [
  [50, 'stock', 1, '在钱庄兑入一张商票', [], session => countOf(session, ITEM_GOLD) >= 2 * priceOf(countries[0])],
];

export const helps: Feature['helps'] = {
  189: () => [
    '以银两兑入三国商票，价格每个整点变动一次。',
    '兑出所得高于兑入所费，便是盈利，计入钱庄排行。',
    '每日按排行发放奖励。',
    '持有至尊月卡时，仓储上限由30张增至50张。',
  ],
};

export const answers: Answers = {
  CG_ASK_LOGIN: payForPlace,
  CG_STOCK_QUERY: (session, { countryID }) => tell(session, countryID),
  CG_STOCK_BIGYUEKA_TIP_QUERY: session => session.push('GC_STOCK_BIGYUEKA_TIP_QUERY', { panelID: CARD_PAGE }),

  // A refused trade is answered with silence and does not count as a deed. The reply is built
  // after the exchange, so it carries the new holding and average.
  CG_STOCK_EXCHANGE(session, { countryID, cnt }) {
    const country = countries.find(({ id }) => id === countryID);
    if (!country || !exchange(session, country, cnt)) return;
    did(session, 'stock');
    session.push('GC_STOCK_EXCHANGE', {
      countryID,
      stock: quoteOf(session, country),
      buyCnt: session.state(Shares).total,
    });
  },

  CG_STOCK_RANK_REWARD(session) {
    const list = rangesOf(prizes).map(({ first, last, prize }, i) => {
      return { id: i + 1, rankMin: first, rankMax: last, item: records(prize) };
    });
    session.push('GC_STOCK_RANK_REWARD', { list });
  },
};
