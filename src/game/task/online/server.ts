/*
 * Counts the seconds a player spends online today and gives a reward at each threshold, in order.
 * pass() brings the count up to date and runs every second as well as before each answer or claim.
 * tell() derives the state of all rewards from two numbers, the seconds and how many were claimed.
 * A new day sets both back to zero.
 */
import type { Answers, Pieces, Session } from '../../../../server';
import { give } from '../../../../server/bag';
import { now, today } from '../../../../server/clock';
import { itemRecord } from '../../../../server/world/items';
import { ItemDefine } from '../../../core/ids/ItemDefine';

const { ITEM_ZUANSHI, ITEM_GOLD, ITEM_ZHAOJINLIN, ITEM_JINJIEGUO, ITEM_YINGHUN, ITEM_XUANSHANGZHI } = ItemDefine;
const SECOND = 1000;
const CLAIMED = 0;
const READY = 1;
const LOCKED = 2;

/** What each stay brings. */
const stays: readonly [seconds: number, reward: Pieces[number]][] = [
  [60, [ITEM_GOLD, 2000]],
  [180, [ITEM_YINGHUN, 50]],
  [300, [ITEM_ZHAOJINLIN, 1]],
  [480, [ITEM_JINJIEGUO, 30]],
  [720, [ITEM_ZUANSHI, 50]],
  [900, [ITEM_XUANSHANGZHI, 30]],
  [1200, [ITEM_GOLD, 20_000]],
  [1500, [ITEM_ZHAOJINLIN, 2]],
  [1800, [ITEM_JINJIEGUO, 100]],
  [2400, [ITEM_ZUANSHI, 100]],
];

/** Today's time in the game. */
class Stay {
  static readonly kept = 'stay';
  day = today();
  seconds = 0;
  claimed = 0;
  #seen = now();

  pass(): void {
    // The day is checked before the time is added, so that what has passed since the last look
    // counts for the new day. The tick each second keeps that stretch short.
    if (this.day !== today()) {
      this.day = today();
      this.seconds = 0;
      this.claimed = 0;
    }
    this.seconds += now() - this.#seen;
    this.#seen = now();
  }

  tell(session: Session): void {
    this.pass();
    // After the last claim the index would be 10, past the end; the last reward is then named
    // again.
    const next = stays[Math.min(this.claimed, stays.length - 1)];
    // The first threshold still ahead: after 200 seconds it is 300, which leaves 100. Past 2400
    // there is none, and the time left is 0.
    const [opens] = stays.find(([seconds]) => seconds > this.seconds) ?? [this.seconds];
    session.push('GC_ONLINE_REWARD_DATA', {
      id: this.claimed + 1,
      item: itemRecord(...next[1]),
      allItem: stays.map(([seconds, reward], i) => ({
        ID: i + 1,
        item: itemRecord(...reward),
        status: i < this.claimed ? CLAIMED : this.seconds >= seconds ? READY : LOCKED,
      })),
      leftTime: opens - this.seconds,
      isAllGet: this.isOver,
    });
  }

  claim(session: Session, id: number): void {
    this.pass();
    // An unknown id needs infinite time and so fails the next check, which is why reward is there
    // when it is given.
    const [seconds, reward] = stays[id - 1] ?? [Infinity];
    // Rewards can't be skipped: with 2 claimed, just id 3 is accepted, and not before 300 seconds.
    // A repeated request has the wrong id by then.
    if (id !== this.claimed + 1 || this.seconds < seconds) return;
    this.claimed++;
    give(session, [reward!]);
    // Goes out before tell(), whose message replaces the item that the client is about to
    // announce.
    session.push('GC_ONLINE_GET_REWARD', { isAllGet: this.isOver });
    this.tell(session);
  }

  private get isOver(): number {
    return Number(this.claimed === stays.length);
  }
}

export const answers: Answers = {
  CG_ASK_LOGIN(session) {
    const stay = session.state(Stay);
    stay.tell(session);
    session.every(SECOND, () => stay.pass());
    // The main screen has hidden what was all claimed.
    session.watch(today, () => stay.tell(session));
  },

  CG_ONLINE_REWARD_QUERY: session => session.state(Stay).tell(session),

  CG_ONLINE_GET_REWARD: (session, { ID }) => session.state(Stay).claim(session, ID),
};
