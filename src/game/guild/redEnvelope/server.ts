/*
 * Plays the server's side of the envelopes: it keeps those of the player's guild, lets the other
 * members send and grab, and answers the requests of the client. Logging in starts `tick`, which
 * runs each second and acts for the others; the player acts through `answers`. Both ways meet in
 * `grab` for shares and in `sendOut` for new envelopes. Requests and ticks get the list through
 * `envelopesOf`, which empties it when the guild has changed. What the player may send depends on
 * the deeds counted for today.
 */
import type { Answers, Feature, Session } from '../../../../server';
import { announce } from '../../../../server/announce';
import { charge, give } from '../../../../server/bag';
import { now } from '../../../../server/clock';
import { did, done } from '../../../../server/deeds';
import { ownRole } from '../../../../server/player';
import { oneOf } from '../../../../server/random';
import { rival, roleOf } from '../../../../server/world';
import { itemRecord } from '../../../../server/world/items';
import { ItemDefine } from '../../../core/ids/ItemDefine';
import { Guild, guildDots, note, present } from '../members/server';

const { ITEM_GOLD, ITEM_ZUANSHI, ITEM_UNION_COIN, ITEM_ZHAOJINLIN } = ItemDefine;
const SECOND = 1000;
const MOST = 12;
/** Numbers are told in one byte. */
const LAST_ID = 120;
/** Seconds between two envelopes of the others, and between those who grab. */
const SENDS = 240;
const GRABS = 4;
/** For so long they leave one share to the player. */
const POLITE = 300;
const PLAYER = 0;

/**
 * `amount` must not be below `shares`, as each share holds at least one piece.
 */
interface Contents {
  item: number;
  amount: number;
  shares: number;
}

interface Envelope extends Contents {
  id: number;
  /** Better ones have higher kinds. */
  kind: number;
  /** The number of the player who sent it; 0 is the one who plays. */
  from: number;
  time: number;
  grabs: { who: number; count: number; time: number }[];
}

const gifts: Contents[] = [
  { item: ITEM_GOLD, amount: 60_000, shares: 6 },
  { item: ITEM_UNION_COIN, amount: 400, shares: 5 },
  { item: ITEM_ZUANSHI, amount: 120, shares: 5 },
];

interface Offer extends Contents {
  name: string;
  desc: string;
  /** What he must have done today, or what it costs. */
  deed?: string;
  price?: number;
  /** For the sender, in coins of the guild. */
  thanks: number;
}

const offers: Offer[] = [
  { name: '签到红包', desc: '今日签到后可发', deed: 'guildSignIn', item: ITEM_GOLD, amount: 50_000, shares: 6, thanks: 50 },
  { name: '讨伐红包', desc: '今日挑战副本后可发', deed: 'guildBoss', item: ITEM_UNION_COIN, amount: 500, shares: 6, thanks: 80 },
  { name: '恭喜发财', desc: '请盟友们喝杯茶', price: 50, item: ITEM_GOLD, amount: 300_000, shares: 8, thanks: 100 },
  { name: '大吉大利', desc: '好运气大家分', price: 200, item: ITEM_ZHAOJINLIN, amount: 12, shares: 6, thanks: 400 },
];
const MOST_BOUGHT = 3;

class Envelopes {
  static readonly kept = 'guildEnvelopes';
  last = 0;
  list: Envelope[] = [];
  /** Those of another guild are none of his business. */
  guild = 0;

  begin(session: Session): void {
    const [first, second, third] = present(session);
    if (session.isNew || !third) return;
    // Set before anything is added: `envelopesOf` would otherwise see another guild and throw the
    // first envelopes away.
    this.guild = session.state(Guild).id;
    [first, second, third].forEach(({ number }, i) => {
      this.add(gifts[i], number, i + 1);
    });
  }

  add({ item, amount, shares }: Contents, from: number, kind: number): Envelope {
    // Runs from 1 to 120 and then starts again at 1. As only the newest 12 are kept, no two in the
    // list share an id.
    this.last = (this.last % LAST_ID) + 1;
    const envelope: Envelope = { item, amount, shares, id: this.last, kind, from, time: now(), grabs: [] };
    this.list = [envelope, ...this.list].slice(0, MOST);
    return envelope;
  }
}

function envelopesOf(session: Session): Envelopes {
  const envelopes = session.state(Envelopes);
  const { id } = session.state(Guild);
  // `last` is not reset, so the first envelope in the new guild does not take the id of one just
  // dropped.
  if (envelopes.guild !== id) {
    envelopes.guild = id;
    envelopes.list = [];
  }
  return envelopes;
}

const hasGrabbed = ({ grabs }: Envelope, who: number) => grabs.some(grab => grab.who === who);
/**
 * The sender is not asked about, so the player can also grab from his own envelope.
 */
const canGrab = (envelope: Envelope) => envelope.grabs.length < envelope.shares && !hasGrabbed(envelope, PLAYER);
const takenOf = ({ grabs }: Envelope) => grabs.reduce((sum, { count }) => sum + count, 0);

/** By luck: between one piece and twice an even share. The last one gets what is left. */
function grab(envelope: Envelope, who: number): number {
  // At least one share must be left, which the callers check; with none, the division below would
  // be by zero.
  const shares = envelope.shares - envelope.grabs.length;
  const left = envelope.amount - takenOf(envelope);
  // The second bound leaves one piece for each of those still to come. With 5 pieces for 5 shares,
  // twice the even share would allow 2, but 5 - 5 + 1 allows only 1. With 12 for 6 it is the first
  // that counts: 4 against 7.
  const most = Math.min(Math.floor((2 * left) / shares), left - shares + 1);
  const count = shares === 1 ? left : 1 + Math.floor(Math.random() * most);
  envelope.grabs.push({ who, count, time: now() });
  return count;
}

const roleFor = (session: Session, who: number) => (who === PLAYER ? { ...ownRole(session), svrName: '' } : roleOf(rival(who)));

/**
 * The client sorts by `redBagType`, higher ones first, and takes state 1 as open and 2 as taken.
 * An envelope that others have emptied is 2 as well, even if the player got nothing.
 */
const record = (session: Session, envelope: Envelope) => ({
  id: envelope.id,
  redBagType: envelope.kind,
  time: envelope.time,
  state: canGrab(envelope) ? 1 : 2,
  roleBase: roleFor(session, envelope.from),
  redBagItem: itemRecord(envelope.item, envelope.amount),
});

function sendOut(session: Session, contents: Contents, from: number, kind: number): void {
  const envelope = envelopesOf(session).add(contents, from, kind);
  note(session, '{1} {2}发了一个红包', roleFor(session, from).name);
  session.push('GC_UNION_REDBAG_NEW', { redBag: record(session, envelope) });
}

/** 0 not yet, 1 can be sent, 2 has been. */
function stateOf(session: Session, id: number): number {
  const { deed, price } = offers[id - 1];
  if (deed && done(session, deed, 'today') === 0) return 0;
  // Free ones go out once a day, those with a price three times: the third offer is still 1 after
  // two, and 2 after the third.
  return done(session, `guildEnvelope${id}`, 'today') < (price ? MOST_BOUGHT : 1) ? 1 : 2;
}

function tick(session: Session): void {
  const around = present(session);
  if (!session.state(Guild).id || around.length === 0) return;
  const pick = () => oneOf(around).number;
  // The remainders make a timetable only because `tick` comes each second: envelopes at seconds
  // that divide by 240, grabs at those that divide by 4.
  if (now() % SENDS === 0) {
    const kind = Math.floor(Math.random() * gifts.length);
    sendOut(session, gifts[kind], pick(), kind + 1);
  }
  if (now() % GRABS > 0) return;
  for (const envelope of envelopesOf(session).list) {
    // With 6 shares and 5 gone, 5 < 6 - 1 fails and the last one waits for the player. Once he has
    // had his share, or 300 seconds are over, nothing is held back.
    const kept = canGrab(envelope) && now() < envelope.time + POLITE ? 1 : 0;
    const who = pick();
    // One member is drawn for each envelope; if he has already had his share there, nobody grabs
    // from it this time.
    if (envelope.grabs.length < envelope.shares - kept && !hasGrabbed(envelope, who)) grab(envelope, who);
  }
}

// Lights up for what costs nothing: a share to grab or a free envelope to send. Those with a price
// are left out, or the dot would stay on until they were bought.
guildDots.redBagDot = session =>
  envelopesOf(session).list.some(canGrab) || offers.some(({ price }, i) => !price && stateOf(session, i + 1) === 1);

/**
 * These are the names counted with `did` below. The count for each single offer, such as
 * `guildEnvelope1`, is kept besides and only serves `stateOf`.
 */
export const deeds: Feature['deeds'] = {
  guildGrab: ['抢联盟红包{1}个', 24, 1],
  guildEnvelope: ['发联盟红包{1}个', 24],
};

export const helps: Feature['helps'] = {
  104: () => ['盟友发出的红包，每人可抢一份，多少全凭运气。', '发红包者另得联盟币，当日做过的事越多，可发的红包越多。'],
};

export const answers: Answers = {
  CG_ASK_LOGIN: session => session.every(SECOND, () => tick(session)),

  CG_UNION_REDBAG_QUERY: session =>
    session.push('GC_UNION_REDBAG_QUERY', { redBag: envelopesOf(session).list.map(each => record(session, each)), isEnd: 1 }),

  /** Whoever looks into one takes his share. */
  CG_UNION_REDBAG_CHECK(session, { id }) {
    const envelope = envelopesOf(session).list.find(each => each.id === id);
    if (!envelope) {
      announce(session, '红包已过期');
      return;
    }
    // Comes before the answer is put together, so that the player's own share and the state 2 are
    // already in it. Looking a second time skips this and only shows the envelope.
    if (canGrab(envelope)) {
      give(session, [[envelope.item, grab(envelope, PLAYER)]]);
      did(session, 'guildGrab');
      session.push('GC_UNION_REDBAG_GET', { id });
    }
    const { grabs, shares, amount } = envelope;
    session.push('GC_UNION_REDBAG_CHECK', {
      redBag: record(session, envelope),
      redBagCnt: {
        getItemCnt: grabs.find(({ who }) => who === PLAYER)?.count,
        totalItemCnt: amount,
        isGetItemCnt: takenOf(envelope),
        totalRedCnt: shares,
        isGetRedCnt: grabs.length,
      },
      getList: grabs.map(({ who, count, time }) => ({ time, getItemCnt: count, roleBase: roleFor(session, who) })),
    });
  },

  // `sendRedID` is the place in `offers` plus one, and `stateOf` counts under that number, so
  // changing the order of the offers would mix up today's counts.
  CG_UNION_REDBAG_SEND_NORMAL_QUERY: session =>
    session.push('GC_UNION_REDBAG_SEND_NORMAL_QUERY', {
      redBagList: offers.map(({ name, desc, item, amount, shares, thanks, price }, i) => ({
        needItem: price ? [itemRecord(ITEM_ZUANSHI, price)] : [],
        redBag: {
          sendRedID: i + 1,
          name,
          desc,
          state: stateOf(session, i + 1),
          totalRedCnt: shares,
          redItem: itemRecord(item, amount),
          sendItem: [itemRecord(ITEM_UNION_COIN, thanks)],
        },
      })),
    }),

  CG_UNION_REDBAG_SEND_DO(session, { sendRedID }) {
    const offer = offers[sendRedID - 1];
    if (!offer || !session.state(Guild).id || stateOf(session, sendRedID) !== 1) return;
    // Paying is the last condition, so nothing is charged for an envelope that could not be sent
    // anyway.
    if (offer.price && !charge(session, [[ITEM_ZUANSHI, offer.price]])) return;
    did(session, `guildEnvelope${sendRedID}`);
    did(session, 'guildEnvelope');
    give(session, [[ITEM_UNION_COIN, offer.thanks]]);
    // The deed has been counted by now, so this is the state after sending: a free one answers 2
    // at once.
    session.push('GC_UNION_REDBAG_SEND_DO', { sendRedID, state: stateOf(session, sendRedID) });
    // Comes last, because its message makes the open panel ask for its list again, and by then
    // everything is counted.
    sendOut(session, offer, PLAYER, offer.price ? 4 : 3);
  },
};
