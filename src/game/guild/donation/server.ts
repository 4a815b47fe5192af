/*
 * Answers the donation requests of a guild member and keeps the day's limits, prices and chests.
 * Nothing is stored but deeds: the counts of today's donations and opened chests are read back
 * through `done`, and the guild's progress is worked out from them and the clock. Both requests
 * that change something end in `tell`, which sends the whole state anew. The module also adds its
 * dot, its task and its pastime to what the other guild modules share.
 */
import type { Answers, Feature, Pieces, Session } from '../../../../server';
import { charge, give, records } from '../../../../server/bag';
import { DAY, now } from '../../../../server/clock';
import { did, done } from '../../../../server/deeds';
import { ownRole } from '../../../../server/player';
import { ItemDefine } from '../../../core/ids/ItemDefine';
import { earn, fellows, Guild, guildDots, note, pastimes } from '../members/server';
import { guildTasks } from '../tasks/server';

const { ITEM_UNION_COIN, ITEM_ZUANSHI, ITEM_GOLD, ITEM_JINJIEGUO, ITEM_ZHAOJINLIN } = ItemDefine;
const HUB = 24;

/** What the donations of a day cost. */
const prices = [0, 20, 40, 60, 80, 100];
const MOST_ADS = 3;
/** What each of them does for the guild. */
const PROGRESS = 10;
const EXP = 40;
const reward: Pieces = [
  [ITEM_UNION_COIN, 60],
  [ITEM_GOLD, 10_000],
];

/**
 * A chest's id is its place here plus 1, and its deed `guildChest1` and so on is built from that
 * id, so reordering the list would mix up what has been taken today.
 */
const boxes: readonly (readonly [need: number, gift: Pieces[number]])[] = [
  [40, [ITEM_GOLD, 20_000]],
  [80, [ITEM_UNION_COIN, 100]],
  [120, [ITEM_ZUANSHI, 30]],
  [180, [ITEM_JINJIEGUO, 200]],
  [240, [ITEM_ZHAOJINLIN, 1]],
];

const paid = (session: Session) => done(session, 'guildDonatePaid', 'today');
/**
 * `guildDonate` counts both kinds of donation, so what is left after the paid ones came from ads.
 */
const afterAds = (session: Session) => done(session, 'guildDonate', 'today') - paid(session);

/** Each of the others comes once early on, and twice more in the course of the day. */
function totalOf(session: Session): number {
  // The part of the day that has passed, from 0 up to but not including 1.
  const share = (now() % DAY) / DAY;
  // The remainder of the member's number shifts the visits, so that they don't all fall together.
  // At noon a remainder of 0 gives 1 + floor(1.5) = 2 visits, and 3 gives 1 + floor(2.25) = 3.
  // Late in the day the sum can reach 3, which the cap holds at 2.
  const others = fellows(session).map(({ number }) => 1 + Math.min(Math.floor(share * 3 + (number % 4) / 4), 2));
  // The sum starts from the player's own donations: one of those and five visits of others make
  // 60.
  return PROGRESS * others.reduce((sum, count) => sum + count, done(session, 'guildDonate', 'today'));
}

/**
 * 2 is a chest already taken, 1 one that can be taken, 0 one whose need isn't reached yet.
 */
function stateOf(session: Session, id: number): number {
  if (done(session, `guildChest${id}`, 'today') > 0) return 2;
  return Number(totalOf(session) >= boxes[id - 1][0]);
}

function tell(session: Session): void {
  if (!session.state(Guild).id) return;
  session.push('GC_UNION_BUILD_QUERY', {
    list: boxes.map(([need, gift], i) => ({ id: i + 1, need, reward: records([gift]), status: stateOf(session, i + 1) })),
    total: totalOf(session),
    reward: records(reward),
    zuanshi: prices[paid(session)] ?? 0,
    adCnt: afterAds(session),
    adMaxCnt: MOST_ADS,
    leftCnt: prices.length - paid(session),
  });
}

// Lit until the day's first donation without an ad, which costs nothing, and whenever a chest
// waits.
guildDots.buildDot = session => paid(session) === 0 || boxes.some((_, i) => stateOf(session, i + 1) === 1);

guildTasks.push({ deed: 'guildDonate', times: 2, text: '参与联盟建设', screen: HUB, reward: [ITEM_UNION_COIN, 80] });

pastimes.push((session, { name }) => {
  earn(session, EXP);
  note(session, '{1} {2}参与了联盟建设，联盟经验+{3}', name, EXP);
});

export const deeds: Feature['deeds'] = { guildDonate: ['参与联盟建设{1}次', HUB, 1] };
export const path: Feature['path'] = [[17, 'guildDonate', 1, '为联盟出一份力，参与建设']];

export const answers: Answers = {
  CG_UNION_BUILD_QUERY: tell,

  CG_UNION_BUILD(session, { type: isAfterAd }) {
    if (!session.state(Guild).id) return;
    if (isAfterAd ? afterAds(session) >= MOST_ADS : paid(session) >= prices.length) return;
    // The price is read before the donation is counted, since `paid` moves on with it. A price of
    // 0 skips the charge, and a charge that fails ends the request with nothing recorded or given.
    const price = isAfterAd ? 0 : prices[paid(session)];
    if (price > 0 && !charge(session, [[ITEM_ZUANSHI, price]])) return;
    did(session, 'guildDonate');
    // A donation without an ad counts under both deeds; with this one alone, `afterAds` would fall
    // below 0.
    if (!isAfterAd) did(session, 'guildDonatePaid');
    give(session, reward);
    earn(session, EXP);
    note(session, '{1} {2}参与了联盟建设，联盟经验+{3}', ownRole(session).name, EXP);
    tell(session);
  },

  CG_UNION_BUILD_GET(session, { id }) {
    // Ids start at 1, so 0 or one past the last chest finds nothing here and ends the request.
    if (!session.state(Guild).id || !boxes[id - 1]) return;
    // It may have been yesterday's, and is closed again.
    if (stateOf(session, id) === 1) {
      // Once this is recorded the chest's state is 2, so a second request on the same day gives
      // nothing.
      did(session, `guildChest${id}`);
      give(session, [boxes[id - 1][1]]);
    }
    // Sent even when nothing was given, so that a panel with an outdated chest catches up.
    tell(session);
  },
};
