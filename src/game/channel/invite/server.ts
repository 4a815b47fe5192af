/*
 * Rewards players for sharing the game and for the friends that come of it. No friend is stored:
 * their number is worked out from the times in Invitations.sent whenever it is needed, so it grows
 * without any message. Deeds noted by did decide on the first share and the daily group reward,
 * while Invitations keeps the claims and the week's starting count. Weekly numbers hold only after
 * settle has closed the week before, which login and the ranking both see to.
 */
import type { Answers, Feature, Pieces, Session } from '../../../../server';
import { give, records } from '../../../../server/bag';
import { leftThisWeek, now, thisWeek } from '../../../../server/clock';
import { did, done } from '../../../../server/deeds';
import { inApps, isIn } from '../../../../server/host';
import { Player } from '../../../../server/player';
import { firstPlace, ranking } from '../../../../server/ranking';
import { ItemDefine } from '../../../core/ids/ItemDefine';
import { PanelDefine } from '../../../ui/PanelDefine';
import { type CrossBoard, payBoard } from '../../events/crown/server';
import { send } from '../../mail/server';

const { ITEM_ZUANSHI, ITEM_GOLD, ITEM_ZHAOJINLIN, ITEM_JINJIEGUO, ITEM_SPEEDCARD } = ItemDefine;
const { PANEL_ID_147, PANEL_ID_148, PANEL_ID_149, PANEL_ID_150, PANEL_ID_151 } = PanelDefine;
/** In the others, players can't share the game, or nobody tells us that they have. */
const apps = ['wx', 'QQminiGame', 'bilibiliGame', 'AlipayGame', 'taobaoGame'];
/** A friend follows an invitation after so many seconds, at most so many of them a day. */
const ON_THE_WAY = 20;
/**
 * Further shares on the same day still count as deeds, but bring no friend.
 */
const FRIENDS_A_DAY = 3;
/** Before, a new player has enough to learn. */
const FROM_LEVEL = 8;

const forFirst: Pieces = [
  [ITEM_ZUANSHI, 100],
  [ITEM_ZHAOJINLIN, 2],
  [ITEM_GOLD, 20_000],
];
const forGroup: Pieces = [
  [ITEM_ZUANSHI, 20],
  [ITEM_SPEEDCARD, 2],
];

/**
 * A goal's id is its place here plus one, and claimed ids are kept in taken. Moving or inserting a
 * goal would therefore shift what players have already claimed. The goals count all friends so
 * far; a claim uses none up.
 */
const forFriends: readonly (readonly [friends: number, prize: Pieces])[] = [
  [1, [[ITEM_ZUANSHI, 50]]],
  [
    3,
    [
      [ITEM_ZUANSHI, 100],
      [ITEM_ZHAOJINLIN, 1],
    ],
  ],
  [
    5,
    [
      [ITEM_ZUANSHI, 150],
      [ITEM_JINJIEGUO, 200],
    ],
  ],
  [
    10,
    [
      [ITEM_ZUANSHI, 300],
      [ITEM_ZHAOJINLIN, 5],
    ],
  ],
];

class Invitations {
  static readonly kept = 'invitations';
  /** When he has shared the game, as far as a friend came of it. */
  sent: number[] = [];
  taken: number[] = [];
  /**
   * The week that before belongs to; settle moves both on together.
   */
  week = thisWeek();
  /** Friends who had come before this week. */
  before = 0;
}

/**
 * With shares at 100 and 110 and the time at 125, only the first is 20 or more seconds old, so the
 * result is 1.
 */
const friendsOf = (session: Session) => session.state(Invitations).sent.filter(at => now() - at >= ON_THE_WAY).length;
const friendsOfWeek = (session: Session) => friendsOf(session) - session.state(Invitations).before;

function stateOf(session: Session, id: number): number {
  if (session.state(Invitations).taken.includes(id)) return 2;
  // For an id without a goal the comparison is with undefined and thus false, giving 0, so such a
  // claim is refused. With 3 friends, ids 1 and 2 give 1, and id 3 gives 0.
  return Number(friendsOf(session) >= forFriends[id - 1]?.[0]);
}

/**
 * 2 after today's claim, 1 after a share today, otherwise 0; a new day starts at 0 again.
 */
const groupState = (session: Session) =>
  done(session, 'takeGroupShare', 'today') > 0 ? 2 : Number(done(session, 'share', 'today') > 0);

/**
 * The rivals' counts fall with their number: 24 for the first, 15 for the second, 6 for the tenth.
 * Each tier names the last place it covers.
 */
const board: CrossBoard = {
  board: { own: friendsOfWeek, other: ({ number }) => Math.floor(24 / number ** 0.6) },
  words: '',
  tiers: [
    [1, [[ITEM_ZUANSHI, 500]]],
    [2, [[ITEM_ZUANSHI, 300]]],
    [3, [[ITEM_ZUANSHI, 200]]],
    [10, [[ITEM_ZUANSHI, 100]]],
    [20, [[ITEM_ZUANSHI, 50]]],
  ],
};

/** At the end of a week the places are paid. */
function settle(session: Session): void {
  // Pays by the old starting count, so that must be replaced last. With before at 4 and 6 friends
  // now, the week is paid for 2, then before becomes 6 and the new week begins at 0. Within the
  // same week nothing happens, and a week without friends pays nothing.
  const invitations = session.state(Invitations);
  if (invitations.week === thisWeek()) return;
  if (friendsOfWeek(session) > 0) payBoard(session, '邀请排行榜', board, '上周邀请榜，主公名列第{1}，特奉上厚礼。');
  invitations.week = thisWeek();
  invitations.before = friendsOf(session);
}

function tellFriends(session: Session): void {
  session.push('GC_ABS_SHARE_PLATFORM_REWARDS_QUERY', {
    nowValue: friendsOf(session),
    list: forFriends.map(([needValue, prize], i) => ({
      id: i + 1,
      needValue,
      state: stateOf(session, i + 1),
      rewards: records(prize),
    })),
  });
}

function tellGroup(session: Session): void {
  const nowCnt = done(session, 'share', 'today');
  session.push('GC_ABS_SHARE_PLATFORM_GROUP_QUERY', {
    rewards: records(forGroup),
    maxCnt: 1,
    nowCnt,
    state: groupState(session),
  });
}

/** The app has offered the player's friends the game. */
function share(session: Session): void {
  if (!isIn(session, ...apps)) return;
  const { sent } = session.state(Invitations);
  // Looks at the deeds before this share is noted below; noted earlier, it would never be the
  // first, and the day's limit would be reached one share too soon.
  if (done(session, 'share') === 0) send(session, '首次分享奖励', '主公广邀豪杰，特奉上薄礼。', forFirst);
  if (done(session, 'share', 'today') < FRIENDS_A_DAY) sent.push(now());
  did(session, 'share');
}

const tab = { group: PANEL_ID_147, left: inApps(...apps) };

export const events: Feature['events'] = {
  [PANEL_ID_148]: {
    ...tab,
    screen: PANEL_ID_148,
    name: '首次分享',
    // Stands after the spread tab to replace its left, so this tab goes away with the first share.
    left: session => (done(session, 'share') === 0 ? tab.left(session) : 0),
    tell: session => session.push('GC_ABS_SHARE_PLATFORM_FIRST_TIP', { rewards: records(forFirst) }),
  },
  [PANEL_ID_149]: {
    ...tab,
    screen: PANEL_ID_149,
    name: '邀请有礼',
    red: session => forFriends.some((_, i) => stateOf(session, i + 1) === 1),
    tell: tellFriends,
  },
  [PANEL_ID_150]: {
    ...tab,
    screen: PANEL_ID_150,
    name: '邀请排行',
    tell(session) {
      // Must come first, or friends of last week would count in this week's ranking.
      settle(session);
      const all = ranking(session, board.board.other, friendsOfWeek(session));
      // Whoever has invited nobody gets rank 0, which means no place.
      const places = all.map(({ rank, role, value }) => ({ rank: value > 0 ? rank : 0, roleBase: role, value }));
      // Found through all, since places no longer carry rival, and before the filter, since the
      // player may have no place and still needs his own line.
      const own = places[all.findIndex(({ rival }) => !rival)];
      const list = places.filter(({ rank }) => rank > 0).slice(0, 20);
      session.push('GC_ABS_SHARE_PLATFORM_BOARD_QUERY', { leftTime: leftThisWeek(), list, myData: own });
    },
  },
  [PANEL_ID_151]: {
    ...tab,
    screen: PANEL_ID_151,
    name: '群聊分享',
    red: session => groupState(session) === 1,
    tell: tellGroup,
  },
};

export const shortcuts: Feature['shortcuts'] = { [PANEL_ID_147]: { name: '分享有礼', icon: 34, place: 9, inApp: true } };

export const answers: Answers = {
  CG_ASK_LOGIN(session) {
    if (!isIn(session)) return;
    settle(session);
    if (isIn(session, ...apps) && done(session, 'share') === 0 && session.state(Player).level >= FROM_LEVEL)
      session.push('GC_SHARE_PLATFORM_FIRST_TIP', { rewards: records(forFirst) });
    // Friends come while the player looks on.
    session.watch(
      () => friendsOf(session),
      () => tellFriends(session),
    );
    // This state also changes without a message, when the day turns.
    session.watch(
      () => groupState(session),
      () => tellGroup(session),
    );
  },

  CG_SHARE_PLATFORM_FIRST_INVATE: share,
  CG_SHARE_PLATFORM_GROUP_SHAREOK: share,

  // Only state 1 gives anything, and the id is noted as taken, so a second claim finds 2. The list
  // goes out in any case, as the client waits for it.
  CG_SHARE_PLATFORM_REWARDS_GET(session, { id }) {
    if (stateOf(session, id) === 1) {
      session.state(Invitations).taken.push(id);
      give(session, forFriends[id - 1][1]);
    }
    tellFriends(session);
  },

  // The deed noted here turns the state to 2 for the rest of the day.
  CG_ABS_SHARE_PLATFORM_GROUP_GET(session) {
    if (groupState(session) === 1) {
      did(session, 'takeGroupShare');
      give(session, forGroup);
    }
    tellGroup(session);
  },

  // The tiers hold only their last places, so firstPlace supplies where each begins.
  CG_ABS_SHARE_PLATFORM_BOARD_REWARD(session) {
    session.push('GC_ABS_SHARE_PLATFORM_BOARD_REWARD', {
      list: board.tiers.map(([maxRank, prize], i) => ({
        minRank: firstPlace(board.tiers, i),
        maxRank,
        rewards: records(prize),
      })),
    });
  },
};
