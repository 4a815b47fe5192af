/*
 * Keeps the offerings a player makes at the two altars and answers the altar panel. Each altar has
 * its own daily count among the player's deeds, and everything else follows from it: offerings
 * left, and favours granted. As the thresholds rise, favourOf's number also says which favours are
 * there: after five offerings it is 2, meaning the first two.
 */
import type { Answers, Session } from '../../../../server';
import { announce } from '../../../../server/announce';
import { charge, give } from '../../../../server/bag';
import { did, done } from '../../../../server/deeds';
import { itemRecord } from '../../../../server/world/items';
import { ItemDefine } from '../../../core/ids/ItemDefine';

const { ITEM_GOLD, ITEM_ZUANSHI, ITEM_YUSHI } = ItemDefine;

/** The first altar is that of those who ship, the second that of those who intercept. */
export const SHIPPING = 1;
export const INTERCEPTING = 2;
const altars: readonly number[] = [SHIPPING, INTERCEPTING];

/** Of each altar, every day. */
const OFFERINGS = 8;

const gifts: readonly (readonly [name: string, item: number, price: number, jade: number])[] = [
  ['清酒', ITEM_GOLD, 10_000, 60],
  ['五谷', ITEM_GOLD, 20_000, 140],
  ['玉帛', ITEM_ZUANSHI, 30, 300],
];

/** After so many offerings. */
const favours: Readonly<Record<number, readonly (readonly [offerings: number, name: string])[]>> = {
  [SHIPPING]: [
    [2, '护航'],
    [5, '丰收'],
    [8, '顺风'],
  ],
  [INTERCEPTING]: [
    [2, '勇武'],
    [5, '厚获'],
    [8, '逐浪'],
  ],
};

/**
 * One key for each altar, so offerings at one never count for the other.
 */
const deedOf = (altar: number) => `shippingAltar${altar}`;
const offered = (session: Session, altar: number) => done(session, deedOf(altar), 'today');

/** How many of its three favours an altar grants today. */
export const favourOf = (session: Session, altar: number): number =>
  favours[altar].filter(([offerings]) => offered(session, altar) >= offerings).length;

/**
 * An unknown altar is ignored, which also keeps favours[altar] from being undefined below.
 */
function tell(session: Session, altar: number): void {
  if (!altars.includes(altar)) return;
  const cnt = offered(session, altar);
  session.push('GC_CAOYUN_JITAN_QUERY', {
    tag: altar,
    list: gifts.map(([name, item, price, jade], i) => ({
      id: i + 1,
      icon: i + 1,
      name,
      item: itemRecord(item, price),
      back: itemRecord(ITEM_YUSHI, jade),
    })),
    jitanBuffList: favours[altar].map(([offerings, name]) => ({ cnt: offerings, name })),
    cnt,
    maxCnt: OFFERINGS,
    jisiCnt: Math.max(OFFERINGS - cnt, 0),
  });
}

export const answers: Answers = {
  CG_CAOYUN_JITAN_QUERY: (session, { tag }) => tell(session, tag),

  CG_CAOYUN_JITAN_DO(session, { tag, id }) {
    // Ids sent to the client start at 1. An id outside the list gives undefined, and the request
    // is dropped before anything is charged.
    const gift = gifts[id - 1];
    if (!gift || !altars.includes(tag)) return;
    const [, item, price, jade] = gift;
    if (offered(session, tag) >= OFFERINGS) announce(session, '今日祭祀次数已用完');
    else if (charge(session, [[item, price]])) {
      give(session, [[ITEM_YUSHI, jade]]);
      // Counted only after the charge has succeeded, and before tell, so the answer already holds
      // the new count. When the day's offerings are used up both answers are still sent; when the
      // charge fails neither is.
      did(session, deedOf(tag));
    } else return;
    session.push('GC_CAOYUN_JITAN_DO', {});
    tell(session, tag);
  },
};
