/*
 * Keeps the blessings a player has received and given, and turns them into a bonus on his city's
 * output. Each received blessing is stored only as its time; its worth is computed from the level
 * and its age whenever asked for. Handlers and timers change the Blessings state and then call
 * tellBlessings, which sends the client the whole of it. Daily limits are counted through done and
 * did.
 */
import type { Answers, Feature, Session } from '../../../../server';
import { HOUR, now, today } from '../../../../server/clock';
import { did, done } from '../../../../server/deeds';
import { awayFor } from '../../../../server/others';
import { rivalOf, roleOf } from '../../../../server/world';
import { CityAttribute } from '../../../../server/world/cityAttributes';
import { Friends, strangers } from '../server';

const TO_GIVE = 10;
const FOR_ADS = 3;
const MOST_RECEIVED = 20;
/**
 * Blessings per day that still give experience; what ads give is not counted here.
 */
const MOST_EXP = 20;
/** What each blessing loses in an hour, in hundredths of a percent. */
const FADING = 20;

class Blessings {
  static readonly kept = 'blessings';
  lv = 1;
  exp = 0;
  /** When each was received. */
  times: number[] = [];
  /** Whom the player has blessed today. */
  day = 0;
  blessed: string[] = [];

  /**
   * A player who isn't new starts with three blessings, newest first as in receive. At level 4
   * they are worth 240, 220 and 160, together 620.
   */
  begin({ isNew }: Session): void {
    if (!isNew) {
      this.lv = 4;
      this.exp = 30;
      this.times = [1, 2, 5].map(hours => now() - hours * HOUR);
    }
  }

  get expMax(): number {
    return 20 * this.lv;
  }

  get each(): number {
    return worthAt(this.lv);
  }

  /** What those that still work add to the city's output. */
  get bonus(): number {
    return this.times.reduce((sum, time) => sum + this.left(time), 0);
  }

  /**
   * Uses the present level, so a new level also raises blessings already held. At level 4 one
   * starts at 260, is worth 200 after three hours and nothing after thirteen.
   */
  left(time: number): number {
    return Math.max(this.each - (FADING * (now() - time)) / HOUR, 0);
  }

  receive(exp: number): void {
    // Faded ones are dropped first; if twenty still work, the oldest makes way for the new one.
    this.times = [now(), ...this.times.filter(time => this.left(time) > 0)].slice(0, MOST_RECEIVED);
    this.exp += exp;
    // What is left over carries on: at level 1, 19 + 2 = 21 gives level 2 with 1.
    while (this.exp >= this.expMax) {
      this.exp -= this.expMax;
      this.lv++;
    }
  }
}

const worthAt = (lv: number) => 180 + 20 * lv;

function tellBlessings(session: Session): void {
  const state = session.state(Blessings);
  // The list of those blessed is emptied on the first call of a new day, before it is sent.
  if (state.day !== today()) {
    state.day = today();
    state.blessed = [];
  }
  const { lv, exp, expMax, blessed, each: wishAdd } = state;
  session.push('GC_FRIEND_WISH_REFRESH', {
    lv,
    exp,
    expMax,
    wish: state.times.filter(time => state.left(time) > 0).length,
    wishMax: MOST_RECEIVED,
    wishFdCnt: done(session, 'blessAd', 'today'),
    wishFdMax: FOR_ADS,
    wishToCnt: Math.max(TO_GIVE - done(session, 'bless', 'today'), 0),
    attr: [{ key: CityAttribute.OUTPUT, value: Math.round(state.bonus) }],
    wishList: blessed.map(uuid => ({ uuid })),
    wishAdd,
    wishNext: worthAt(lv + 1),
    wishFactor: FADING,
  });
}

function receiveBlessing(session: Session): void {
  // Read before did counts this one, so the twentieth of the day still pays and the twenty-first
  // doesn't.
  const isPaid = done(session, 'blessed', 'today') < MOST_EXP;
  did(session, 'blessed');
  session.state(Blessings).receive(isPaid ? 1 : 0);
  tellBlessings(session);
}

export const improvements: Feature['improvements'] = session => [
  [CityAttribute.OUTPUT, Math.round(session.state(Blessings).bonus)],
];

export const answers: Answers = {
  CG_ASK_LOGIN(session) {
    tellBlessings(session);
    session.watch(today, () => tellBlessings(session));
    // Now and then a friend thinks of him.
    session.every(300_000, () => receiveBlessing(session));
  },

  CG_FRIEND_WISH_QUERY(session) {
    const friends = session.state(Friends).friends.flatMap(uuid => rivalOf(uuid) ?? []);
    // Friends come first, and strangers leaves them out, so nobody appears twice. Somebody online
    // has been away 0 seconds and gets 30 plus his number instead.
    const list = [...friends, ...strangers(session).slice(0, 12)].map(rival => ({
      role: roleOf(rival),
      ts: awayFor(rival) || 30 + rival.number,
    }));
    session.push('GC_FRIEND_WISH_QUERY', { isEnd: 1, list });
  },

  CG_FRIEND_WISH_DO(session, { uuid, fd }) {
    const state = session.state(Blessings);
    if (fd === 1) {
      if (done(session, 'blessAd', 'today') >= FOR_ADS) return;
      did(session, 'blessAd');
      state.receive(2);
    } else {
      if (!uuid || state.blessed.includes(uuid) || done(session, 'bless', 'today') >= TO_GIVE) return;
      did(session, 'bless');
      // Must come before receiveBlessing, which already sends the list: the client thanks the
      // player once the uuid is in it.
      state.blessed.push(uuid);
      // Many return the favour.
      if ((rivalOf(uuid)?.number ?? 0) % 2 === 0) receiveBlessing(session);
    }
    tellBlessings(session);
  },
};
