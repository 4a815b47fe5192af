/*
 * Runs a helper who gathers goods while the player is in the game: from login on, work is called
 * each second and adds to a load that stays with him until the player takes it. The Gatherer state
 * holds the switch, the seconds left and the load, while daily amounts and watched advertisements
 * are counted as deeds. Switching him, watching an advertisement or taking the goods changes that
 * state, and tell then sends the client the new figures.
 */
import type { Answers, Feature, Pieces, Session } from '../../../../server';
import { give } from '../../../../server/bag';
import { today } from '../../../../server/clock';
import { did, done } from '../../../../server/deeds';
import { Player } from '../../../../server/player';
import { buildings } from '../../../../server/world';
import { itemRecord } from '../../../../server/world/items';
import { ProductId } from '../../../core/ids/ProductId';
import { comforts } from '../../technology/server';
import { GathererOp } from '../operations';

const { SHIWU, MUCAI, SHITOU, TIEKUANG, TONGKUANG } = ProductId;
const SECOND = 1000;
/** Each day he can work for so long; each advertisement adds some. */
const A_DAY = 7200;
const AN_AD = 300;
const ADS = 3;
const IN_A_SECOND = 5;

/** What the gatherer brings, each from a level of the player on, and no more than so much a day. */
const goods = [SHIWU, MUCAI, SHITOU, TIEKUANG, TONGKUANG].map((item, i) => {
  // The five goods open at levels 1, 11, 21, 31 and 41, with limits from 40,000 down to 16,000. At
  // five a second the first limit takes 8,000 seconds, more than the 7,200 of a plain day, so only
  // advertisements let him reach it.
  return { item, needLv: 1 + 10 * i, max: 40_000 - 6000 * i };
});

class Gatherer {
  static readonly kept = 'gatherer';
  isWorking = false;
  timeLeft = A_DAY;
  day = today();
  /** What waits with him, by item. */
  load = new Map<number, number>();
}

const deedOf = (item: number) => `gather${item}`;
const AD = 'gatherAd';

/** How much of it he has gathered today. */
const gatheredOf = (session: Session, item: number) => done(session, deedOf(item), 'today');

function tell(session: Session): void {
  const { isWorking, timeLeft, load } = session.state(Gatherer);
  session.push('GC_BUSINESS_ONEKEY_REFRESH', {
    isStart: Number(isWorking),
    collectCnt: [...load.values()].reduce((sum, count) => sum + count, 0),
    lefTime: timeLeft,
    ...comforts(session),
  });
}

function tellGatherer(session: Session): void {
  session.push('GC_BUSINESS_ONEKEY_QUERY', {
    list: goods.map(({ item, needLv, max }) => ({ cur: gatheredOf(session, item), max, item: itemRecord(item), needLv })),
    leftCnt: ADS - done(session, AD, 'today'),
    leftTime: session.state(Gatherer).timeLeft,
  });
}

/** A second of work. */
function work(session: Session): void {
  const gatherer = session.state(Gatherer);
  // This comes before the look at the switch, so that an idle gatherer gets his new day too. Time
  // above two hours is kept: 7,500 seconds stay 7,500, while 100 become 7,200.
  if (gatherer.day !== today()) {
    gatherer.day = today();
    gatherer.timeLeft = Math.max(gatherer.timeLeft, A_DAY);
    tell(session);
  }
  if (!gatherer.isWorking) return;
  for (const { item, needLv, max } of goods) {
    const count = Math.min(IN_A_SECOND, max - gatheredOf(session, item));
    if (session.state(Player).level < needLv || count <= 0) continue;
    gatherer.load.set(item, (gatherer.load.get(item) ?? 0) + count);
    did(session, deedOf(item), count);
  }
  gatherer.timeLeft--;
  gatherer.isWorking = gatherer.timeLeft > 0;
  // Zero is a multiple of ten as well, so the client also hears of the second in which he stops.
  if (gatherer.timeLeft % 10 === 0) tell(session);
}

export const helps: Feature['helps'] = {
  210: () => [
    '采集者每日可工作两小时，等级越高，采回的物产种类越多。',
    '每种物产每日都有上限；采回的物产须亲自收取。',
    '观看广告，每日可延长三次，每次五分钟。',
  ],
};

export const answers: Answers = {
  CG_ASK_LOGIN(session) {
    tell(session);
    session.every(SECOND, () => work(session));
    session.watch(
      () => comforts(session),
      () => tell(session),
    );
  },

  CG_BUSINESS_OP(session, { id, op }) {
    // Buildings are numbered from 1. An unknown number yields an empty object, whose kind matches
    // nothing.
    const { kind, product, group } = buildings[id - 1] ?? {};
    if (kind !== 'collect') return;
    const gatherer = session.state(Gatherer);
    switch (op) {
      case GathererOp.COLLECT:
        give(session, [[product, 10 * group]]);
        break;
      case GathererOp.ASK:
        tellGatherer(session);
        break;
      case GathererOp.WATCH_AD:
        if (done(session, AD, 'today') < ADS) {
          did(session, AD);
          gatherer.timeLeft += AN_AD;
        }
        tell(session);
        tellGatherer(session);
        break;
      case GathererOp.SWITCH:
        gatherer.isWorking = !gatherer.isWorking && gatherer.timeLeft > 0;
        tell(session);
        tellGatherer(session);
        break;
      case GathererOp.TAKE_GOODS:
        // The pairs are copied out before the load is cleared; the other way round there would be
        // nothing to give.
        give(session, [...gatherer.load] as Pieces);
        gatherer.load.clear();
        tell(session);
        break;
    }
  },
};
