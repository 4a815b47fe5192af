import type { Answers, Feature, Pieces, Session } from '../../../../server';
import { countOf, give, records } from '../../../../server/bag';
import { leftToday, now, today } from '../../../../server/clock';
import { did, done } from '../../../../server/deeds';
import { Player } from '../../../../server/player';
import { VIP_RATE } from '../../../../server/vip';
import { worth } from '../../../../server/world/items';
import { ItemDefine } from '../../../core/ids/ItemDefine';
import { PanelDefine } from '../../../ui/PanelDefine';
import { sell } from '../../shop/server';

const I = ItemDefine;
const { PANEL_ID_152 } = PanelDefine;

/** Ingots for one of the currency. */
const RATE = 10;

/** What is in a pack that is worth so many percent of its price: half of it ingots. */
function contents(cost: number, percent: number, ...items: readonly number[]): Pieces {
  const value = (cost * RATE * percent) / 100;
  const share = value / 2 / items.length;
  return [
    [I.ITEM_ZUANSHI, Math.round(value / 2)],
    ...items.map(item => [item, Math.max(1, Math.round(share / worth(item)))] as const),
  ];
}

// Packs for certain moments: the player has just done something, and runs out of what it takes.

const MOMENTS = 152_900;
/** Nothing comes between the player and his first tutorials. */
const FROM_LEVEL = 16;
const STAYS = 1800;
/** The next one comes no earlier, in seconds. */
const PAUSE = 600;

interface Moment {
  /** The name by which the client knows it. */
  type: string;
  deed: string;
  /** What he has less than so much of. */
  item: number;
  low: number;
}

const SCROLL = 158;
const HORSESHOE = 228;
const moments: readonly Moment[] = [
  { type: 'onLoveLvUpFail', deed: 'loveGift', item: 308, low: 5 },
  { type: 'onTechUnlock', deed: 'research', item: I.ITEM_SPEEDCARD, low: 5 },
  { type: 'onZhaoMuPop', deed: 'hire', item: I.ITEM_JUXIANQI, low: 3 },
  { type: 'onHeroDraw', deed: 'recruit', item: I.ITEM_ZHAOJINLIN, low: 5 },
  { type: 'onHeroEquip', deed: 'heroLevel', item: I.ITEM_JINJIEGUO, low: 100 },
  { type: 'onBuildRes', deed: 'raise', item: I.ITEM_GOLD, low: 20_000 },
  { type: 'onPetLvUp', deed: 'pray', item: SCROLL, low: 3 },
  { type: 'onMountResLvUp', deed: 'mount', item: HORSESHOE, low: 40 },
  { type: 'onPatrol', deed: 'tour', item: I.ITEM_TILI, low: 5 },
];

/** Price, and the grade of what it is worth. */
const sizes = [
  [6, 4, 800, '小礼包'],
  [30, 2, 1000, '大礼包'],
] as const;

class Offers {
  static readonly kept = 'pushedOffers';
  /** When each ends, by its moment. */
  ends = new Map<string, number>();
  /** The day on which it was made last. */
  days = new Map<string, number>();
  last = 0;
  /** The packs that the player has bought of those on offer. */
  bought: string[] = [];
}

const packs = moments.flatMap(({ type, item }, place) =>
  sizes.map(([cost, fanli, percent, name], i) => {
    const key = `${type}${i}`;
    const reward = contents(cost, percent, item);
    const buyItem = sell(
      { name, cost, icon: item },
      session => {
        session.state(Offers).bought.push(key);
        give(session, reward);
        tellPacks(session, place);
      },
      session => session.state(Offers).bought.includes(key),
    );
    return { id: place * sizes.length + i + 1, place, key, fanli, name, reward, buyItem };
  }),
);

/** Those of a moment that the player can still buy. */
const packsLeft = (session: Session, place: number) =>
  packs.filter(pack => pack.place === place && !session.state(Offers).bought.includes(pack.key));

const leftFor = (session: Session, place: number) => {
  const left = (session.state(Offers).ends.get(moments[place].type) ?? 0) - now();
  return packsLeft(session, place).length > 0 ? Math.max(left, 0) : 0;
};

function tellOffers(session: Session, eventType: string): void {
  const idList = moments.flatMap(({ type }, place) => {
    const time = leftFor(session, place);
    return time > 0 ? { id: place + 1, eventType: type, time } : [];
  });
  session.push('GC_PRESENT_TUISONGLIBAO_LIST', { idList, absActID: MOMENTS, eventType });
}

function tellPacks(session: Session, place: number): void {
  const leftTime = leftFor(session, place);
  // The last one is sold: the screen's button goes as well.
  if (leftTime === 0) tellOffers(session, '');
  else
    session.push('GC_PRESENT_TUISONGLIBAO_QUERY', {
      absActID: MOMENTS,
      isEnd: 1,
      libao: packsLeft(session, place).map(({ id, fanli, name, reward, buyItem }) => ({
        id,
        leftTime,
        desc: name,
        reward: records(reward),
        fanli,
        buyItem,
        event: moments[place].type,
      })),
    });
}

function offer(session: Session, place: number): void {
  const { type, item, low } = moments[place];
  const offers = session.state(Offers);
  const isTime = now() - offers.last >= PAUSE && offers.days.get(type) !== today();
  if (!isTime || session.state(Player).level < FROM_LEVEL || countOf(session, item) >= low) return;
  offers.last = now();
  offers.days.set(type, today());
  offers.ends.set(type, now() + STAYS);
  offers.bought = offers.bought.filter(key => !key.startsWith(type));
  tellOffers(session, type);
}

// Packs of the day, which go one by one.

const DAILY = 152_001;
const daily = (
  [
    [6, 1, 600, '行军在外，<br/>当有余粮', [I.ITEM_GOLD]],
    [12, 2, 800, '练兵千日，<br/>用在一时', [I.ITEM_JINJIEGUO, I.ITEM_YINGHUN]],
    [30, 3, 1000, '千金易得，<br/>一将难求', [I.ITEM_ZHAOJINLIN]],
    [68, 4, 1200, '八方奇珍，<br/>尽入府库', [I.ITEM_SPEEDCARD, I.ITEM_ZHAOJINLIN, I.ITEM_SHENGLINGJZ]],
  ] as const
).map(([cost, fanli, percent, desc, items], i) => {
  const deed = `offer${cost}`;
  const reward = contents(cost, percent, ...items);
  const buyItem = sell(
    { name: '限时礼包', cost, icon: I.ITEM_ZUANSHI },
    session => {
      did(session, deed);
      give(session, reward);
      session.push('GC_PRESENT_TUISONGLIBAO_BUY', { id: i + 1 });
    },
    session => done(session, deed, 'today') > 0,
  );
  return { id: i + 1, deed, fanli, desc, reward, buyItem, giftVipExp: cost * VIP_RATE };
});
const isSold = (session: Session, { deed }: (typeof daily)[number]) => done(session, deed, 'today') > 0;

export const events: Feature['events'] = {
  [DAILY]: {
    group: PANEL_ID_152,
    screen: PANEL_ID_152,
    name: '限时礼包',
    left: session => (daily.every(pack => isSold(session, pack)) ? 0 : leftToday()),
    tell: session =>
      session.push('GC_PRESENT_TUISONGLIBAO_QUERY', {
        absActID: DAILY,
        isEnd: 1,
        libao: daily.map(pack => ({
          ...pack,
          reward: records(pack.reward),
          leftTime: leftToday(),
          isBuy: Number(isSold(session, pack)),
        })),
      }),
  },
};

export const answers: Answers = {
  CG_ASK_LOGIN(session) {
    // Without this the buttons of an offer that is still open would be gone.
    if (moments.some((_, place) => leftFor(session, place) > 0)) tellOffers(session, '');
    session.watch(
      () => moments.map(({ deed }) => done(session, deed)),
      (times, before) => {
        const place = times.findIndex((count, i) => count > before[i]);
        if (place >= 0) offer(session, place);
      },
    );
  },

  CG_PRESENT_TUISONGLIBAO_QUERY(session, { absActID, id }) {
    if (absActID === MOMENTS && moments[id - 1]) tellPacks(session, id - 1);
  },
};
