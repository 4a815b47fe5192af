/*
 * Answers the messages about guild prayers and research help. Little is stored: the player's own
 * wishes, whom he has supported and which requests he has helped with. The rest, such as the
 * voices he receives and what his fellows pray or ask for, is worked out from the clock and the
 * members' numbers at each call, so it agrees between calls and needs no saving. Timers started at
 * login notice when such a value changes, push it to the client and send off the wishes once they
 * are fulfilled.
 */
import type { Answers, Feature, Pieces, Session } from '../../../../server';
import { announce } from '../../../../server/announce';
import { give, records } from '../../../../server/bag';
import { DAY, now, today } from '../../../../server/clock';
import { did, done } from '../../../../server/deeds';
import { ownRole } from '../../../../server/player';
import { oneOf } from '../../../../server/random';
import { type Rival, rivalOf, roleOf, technologies } from '../../../../server/world';
import { ItemDefine } from '../../../core/ids/ItemDefine';
import { ProductId } from '../../../core/ids/ProductId';
import { SEPARATOR } from '../../../net/separators';
import { speak, speakAs } from '../../chat/server';
import { send } from '../../mail/server';
import { earn, fellows, Guild, guildDots, note, present } from '../members/server';

const I = ItemDefine;
const P = ProductId;
const HUB = 24;
const HELP = 321;
const SECOND = 1000;

// Prayers: each member has two wishes a day, and the others lend their voices.

const wishes: readonly [precious: Pieces, plain: Pieces] = [
  [
    [I.ITEM_ZHAOJINLIN, 1],
    [I.ITEM_JINJIEGUO, 500],
    [I.ITEM_YINGHUN, 500],
    [125, 1],
    [126, 1],
    [404, 3],
    [130, 10],
  ],
  [
    [I.ITEM_GOLD, 50_000],
    [P.SHIWU, 5000],
    [P.MUCAI, 5000],
    [P.SHITOU, 3000],
    [P.TIEKUANG, 3000],
    [I.ITEM_SPEEDCARD, 10],
    [I.ITEM_ZHUNATOU, 10],
  ],
];
const VOICES = 6;
const MOST_SUPPORTS = 5;
const THANKS = 30;
/** The others need so many seconds for each voice. */
const A_VOICE = 45;
const GUILD_CHANNEL = 4;
const PRAYER = 9;
const ITEM_CELLS = 2;

/** Nothing on the screens tells what the others thank him with. */
function thank(session: Session, coins: number): void {
  give(session, [[I.ITEM_UNION_COIN, coins]]);
  announce(session, ['盟友以{1}枚联盟币相谢', coins].join(SEPARATOR));
}

/** What the player has prayed for, and whom he has supported. */
class Prayers {
  static readonly kept = 'guildPrayers';
  day = 0;
  wishes: number[] = [];
  since = 0;
  isFulfilled = false;
  /** How often, by the numbers of the members. */
  supported = new Map<number, number>();
}

/**
 * Reads and rolls over in one step: the first call on a new day empties the record, so the other
 * functions here should come through it rather than read the state directly.
 */
function prayersOf(session: Session): Prayers {
  const prayers = session.state(Prayers);
  // A wish that is still open goes on over midnight.
  const isOpen = prayers.wishes.length > 0 && !prayers.isFulfilled;
  // The fields are copied into the same object, so references to it stay valid. While a wish is
  // open nothing is reset, the list of supported members included. A fulfilled wish stays until
  // the day changes, which allows one prayer a day.
  if (prayers.day !== today() && !isOpen) Object.assign(prayers, new Prayers(), { day: today() });
  return prayers;
}

/**
 * An id is looked up in the group at its own position, so the order precious, plain must be kept.
 * The lookup cannot fail for ids that were checked by `CG_UNION_PRAY_DO` or drawn from the groups.
 */
const items = (ids: readonly number[]): Pieces => ids.map((id, i) => wishes[i].find(([item]) => item === id)!);

/** How many of the others have lent him their voices. */
function voicesFor(session: Session): number {
  const { since, wishes } = prayersOf(session);
  // After 100 seconds 2 voices have come, as 100/45 is 2.2; from 270 seconds on it stays at 6.
  return wishes.length > 0 ? Math.min(Math.floor((now() - since) / A_VOICE), VOICES) : 0;
}

const ownPrayer = (session: Session) => {
  const { wishes } = prayersOf(session);
  return {
    role: ownRole(session),
    items: records(items(wishes)),
    state: Number(wishes.length > 0),
    supportCnt: voicesFor(session),
    maxSupportCnt: VOICES,
  };
};

/** What one of the others prays for today, and how far he has come. */
function prayerOf(session: Session, fellow: Rival) {
  const { number } = fellow;
  // The factor spreads the members over the day, so they are not all equally far. The share stays
  // below 1, so the clock alone gives at most 5 voices: half a day gives 3, and one voice of the
  // player makes it 4.
  const share = ((now() + number * 7919) % DAY) / DAY;
  const supportCnt = Math.floor(share * VOICES) + (prayersOf(session).supported.get(number) ?? 0);
  // The choice changes with the day and the member. For member 10 on day 3 the first group gives
  // (30 + 3) % 7 = 5, the second (40 + 3) % 7 = 1.
  const ids = wishes.map((group, i) => group[(number * (i + 3) + today()) % group.length][0]);
  return { role: { ...roleOf(fellow), svrName: '本地' }, items: records(items(ids)), supportCnt, maxSupportCnt: VOICES };
}

/**
 * A prayer that reaches 6 voices leaves the list, so a member at 5 vanishes after one voice from
 * the player.
 */
const openPrayers = (session: Session) =>
  fellows(session)
    .map(fellow => prayerOf(session, fellow))
    .filter(({ supportCnt }) => supportCnt < VOICES);

/**
 * Taken from the count of today's deeds, so it is full again on a new day without any reset.
 */
const supportsLeft = (session: Session) => MOST_SUPPORTS - done(session, 'guildSupport', 'today');

function tellPrayers(session: Session): void {
  // Outside a guild the list is empty, which the client turns into no prayer at all.
  const myPray = session.state(Guild).id ? [ownPrayer(session)] : [];
  session.push('GC_UNION_PRAY_QUERY', { isEnd: 1, list: openPrayers(session), myPray, supportCnt: supportsLeft(session) });
}

/** A card in the guild's chat. */
const card = (ids: readonly number[]) => ({
  desc: '祈愿天地，愿得此二物，望盟友相助。',
  support: { gridType: ITEM_CELLS, gridItems: records(items(ids)) },
});

/** All voices have come: the wishes arrive by mail. */
function fulfil(session: Session): void {
  const prayers = prayersOf(session);
  // This runs every second, so the flag must be set for the mail to go out only once.
  if (prayers.isFulfilled || voicesFor(session) < VOICES) return;
  prayers.isFulfilled = true;
  send(session, '祈愿达成', '盟友同声相应，主公所祈之物已经送到。', items(prayers.wishes));
  note(session, '{1} {2}的祈愿达成了', ownRole(session).name);
}

// Help: whoever researches something asks the others to hurry it.

const HANDS = 8;
/** Seconds for which a request stands. */
const REQUEST = 900;

/** The last request of each member that the player has helped with. */
class Helped {
  static readonly kept = 'guildHelped';
  requests = new Map<number, number>();
}

function requestsOf(session: Session) {
  const { requests } = session.state(Helped);
  return fellows(session).flatMap(fellow => {
    const { number } = fellow;
    // Each member's clock is shifted by his number, so that their requests do not all begin at the
    // same moment.
    const time = now() + number * 379;
    const request = Math.floor(time / REQUEST);
    // A member asks in every other span of 900 seconds: number 5 asks in span 10, as 15 is odd,
    // but not in span 11. A span the player has already helped with is left out.
    if ((request + number) % 2 === 0 || requests.get(number) === request) return [];
    const id = 1 + ((request * 7 + number) % technologies.length);
    // The hands still missing go from 8 at the start to 1 at the end; after 450 of the 900 seconds
    // 4 are left.
    const cnt = HANDS - Math.floor(((time % REQUEST) / REQUEST) * HANDS);
    const role = { ...roleOf(fellow), svrName: '本地' };
    return { number, request, record: { id, name: technologies[id - 1].name, role, cnt, maxCnt: HANDS } };
  });
}

const tellRequests = (session: Session) =>
  session.push('GC_UNION_BUILD_HELP_QUERY', { isEnd: 1, list: requestsOf(session).map(({ record }) => record) });
const tellCount = (session: Session) => session.push('GC_UNION_BUILD_HELP_DOT', { helpCnt: requestsOf(session).length });

// The dot is lit only in a guild, and only while there is something to do: a wish to make, a
// request to help with, or a voice to give to an open prayer.
guildDots.helpDot = session =>
  session.state(Guild).id > 0 &&
  (prayersOf(session).wishes.length === 0 ||
    requestsOf(session).length > 0 ||
    (supportsLeft(session) > 0 && openPrayers(session).length > 0));

export const deeds: Feature['deeds'] = {
  guildPray: ['联盟祈愿{1}次', HELP],
  guildSupport: ['援助盟友祈愿{1}次', HELP],
  guildHelp: ['帮助盟友研究{1}次', HUB],
};

export const answers: Answers = {
  CG_ASK_LOGIN(session) {
    // Looks each second whether the last voice has come, even if no prayer screen is open.
    session.every(SECOND, () => fulfil(session));
    // Who waits there sees the voices come.
    session.watch(
      () => voicesFor(session),
      () => session.push('GC_UNION_PRAY_DO', { myPray: ownPrayer(session) }),
    );
    // Requests come and go with the clock alone, so the count is watched instead of being pushed
    // by an answer.
    session.watch(
      () => requestsOf(session).length,
      () => tellCount(session),
    );
    // The menu forgets what it is told while it is away.
    session.every(20 * SECOND, () => tellCount(session));
    session.every(300 * SECOND, () => {
      // Only members who are present speak, and only while their prayer lacks voices. If there is
      // nobody, this round passes in silence.
      const around = present(session).filter(fellow => prayerOf(session, fellow).supportCnt < VOICES);
      const fellow = oneOf(around);
      if (fellow) speakAs(session, fellow, card(prayerOf(session, fellow).items.map(({ id }) => id)), PRAYER);
    });
  },

  CG_UNION_PRAY_QUERY: tellPrayers,

  CG_UNION_PRAY_MY_QUERY: session => session.push('GC_UNION_PRAY_MY_QUERY', { myPray: ownPrayer(session) }),

  CG_UNION_PRAY_ITEMS: session => session.push('GC_UNION_PRAY_ITEMS', { items: wishes.map(group => ({ list: records(group) })) }),

  CG_UNION_PRAY_DO(session, { itemIDs }) {
    const prayers = prayersOf(session);
    // Each id must come from the group at its own position; the same two in reverse order are
    // refused.
    const isOffered = wishes.every((group, i) => group.some(([id]) => id === itemIDs[i]));
    // A refused prayer changes nothing and gets no answer.
    if (!session.state(Guild).id || prayers.wishes.length > 0 || !isOffered) return;
    // Ids beyond the two groups were not checked, so they are cut off. The wishes and the time
    // must be set before the push below, which reads them.
    prayers.wishes = itemIDs.slice(0, wishes.length);
    prayers.since = now();
    did(session, 'guildPray');
    speak(session, GUILD_CHANNEL, card(prayers.wishes), PRAYER);
    session.push('GC_UNION_PRAY_DO', { myPray: ownPrayer(session) });
  },

  /** Whether the prayer of somebody can still be supported. */
  CG_UNION_PRAY_STATE(session, { uuid }) {
    // State 1 means that it can no longer be supported; that also holds for a uuid that is not
    // among the open prayers.
    const isOpen = openPrayers(session).some(({ role }) => role.uuid === uuid);
    session.push('GC_UNION_PRAY_STATE', { state: Number(!isOpen) });
  },

  CG_UNION_SUPPORT_DO(session, { uuid }) {
    const number = rivalOf(uuid)?.number ?? 0;
    // The uuid must belong to a prayer that is open now, so a voice for a finished one costs
    // nothing and earns nothing.
    if (supportsLeft(session) > 0 && openPrayers(session).some(({ role }) => role.uuid === uuid)) {
      const { supported } = prayersOf(session);
      supported.set(number, (supported.get(number) ?? 0) + 1);
      did(session, 'guildSupport');
      thank(session, THANKS);
    }
    // The list goes out even if the voice was refused, as the client waits for this message and
    // has to learn the true count.
    tellPrayers(session);
  },

  CG_UNION_BUILD_HELP_QUERY: tellRequests,

  CG_UNION_BUILD_HELP_DO(session) {
    // The requests are collected before they are marked, because marked ones no longer appear. One
    // tap helps with all of them: 3 requests bring 30 coins and 15 for `earn`.
    const all = requestsOf(session);
    for (const { number, request } of all) session.state(Helped).requests.set(number, request);
    if (all.length > 0) {
      did(session, 'guildHelp', all.length);
      thank(session, 10 * all.length);
      earn(session, 5 * all.length);
    }
    // Everything just helped with is gone from this list, so the client's screen empties.
    tellRequests(session);
  },
};
