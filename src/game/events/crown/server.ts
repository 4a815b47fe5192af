import type { Answers, Feature, Pieces, Session } from '../../../../server';
import { records } from '../../../../server/bag';
import { HOUR, leftThisWeek, thisWeek, today, WEEK } from '../../../../server/clock';
import { done } from '../../../../server/deeds';
import type { Board } from '../../../../server/feature';
import { firstPlace, ownPlace, type Ranked, ranking } from '../../../../server/ranking';
import { ItemDefine } from '../../../core/ids/ItemDefine';
import { SEPARATOR } from '../../../net/separators';
import { send } from '../../mail/server';
import { ownPages } from '../numbers';

const { ITEM_ZUANSHI, ITEM_JINJIEGUO, ITEM_ZHAOJINLIN } = ItemDefine;

/** A ranking across servers. */
export interface CrossBoard {
  board: Board;
  /** What the player reads of his own value, {1}. */
  words: string;
  /** The last place of each range, what it brings, and the value that it takes. */
  tiers: readonly (readonly [last: number, prize: Pieces, least?: number])[];
}

/** What a place in a ranking brings: ingots, orders to recruit with, and what trains heroes. */
export const placePrize = (ingots: number, orders: number, fruits: number): Pieces => [
  [ITEM_ZUANSHI, ingots],
  [ITEM_ZHAOJINLIN, orders],
  [ITEM_JINJIEGUO, fruits],
];

/** An event in which the players of several servers compete. */
export interface Contest {
  /** Seconds until it ends. */
  left(session: Session): number;
  scores?: CrossBoard;
  topUps: CrossBoard;
}

/** By their kinds. Whoever opens one calls `enterContest`. */
export const contests = new Map<number, Contest>();

const CROWN = 1;
const SCORES = 0;
const ARENA = 46;
/** In this state the client counts down to the start. */
const BEFORE = 1;
const RUNNING = 2;
/** In the first hours of a week everybody gets ready. */
const EVE = 3 * HOUR;

/** The client doesn't say whose rankings it asks for: they are those of the event that the player has opened last. */
class Entered {
  kind = CROWN;
}
export const enterContest = (session: Session, kind: number): void => void (session.state(Entered).kind = kind);

interface Place extends Omit<Ranked, 'role'> {
  /** None where nobody has earned the place yet. */
  role: Ranked['role'] | null;
  need: number;
}

/** The places that bring something. Whoever has too little for one waits below it. */
export function placesOf(session: Session, { board, tiers }: CrossBoard): Place[] {
  const [last] = tiers.at(-1)!;
  const needOf = (rank: number) => tiers.find(([to]) => rank <= to)?.[2] ?? 0;
  const waiting = ranking(session, board.other, board.own(session)).filter(({ value }) => value > 0);
  return Array.from({ length: last }, (_, i) => {
    const rank = i + 1;
    const need = needOf(rank);
    const next = waiting[0]?.value >= need ? waiting.shift()! : { role: null, value: 0, rival: null };
    return { ...next, rank, need };
  });
}

const record = ({ rank, role, need, value }: Place) => ({ rank, roleBase: role ? [role] : [], needValue: need, value });

const isOwn = ({ role, rival }: Place) => role !== null && rival === null;

/** As the messages of such rankings have them. */
export function boardRecords(session: Session, cross: CrossBoard) {
  const places = placesOf(session, cross);
  const all = ranking(session, cross.board.other, cross.board.own(session));
  const { role, value, rank } = ownPlace(all);
  // Where nothing has to be paid for a place, those behind the last reward have theirs as well.
  const isRanked = value > 0 && cross.tiers.every(([, , least = 0]) => least === 0);
  const own = places.find(isOwn) ?? { rank: isRanked ? rank : 0, role, need: 0, value, rival: null };
  return {
    top: places.map(record),
    myData: record(own),
    rewards: cross.tiers.map(([last, prize, least = 0], i) => {
      return { id: i + 1, minRank: firstPlace(cross.tiers, i), maxRank: last, value: least, items: records(prize) };
    }),
  };
}

const ACROSS = '您在跨服排行中位列第{1}名，奖励请查收。';

/** At the end of the event: what the player's place brings comes by mail. */
export function payBoard(session: Session, title: string, cross: CrossBoard, text = ACROSS): void {
  const own = placesOf(session, cross).find(isOwn);
  const prize = own && cross.tiers.find(([last]) => own.rank <= last)?.[1];
  if (prize) send(session, title, [text, own.rank].join(SEPARATOR), prize);
}

/** The strongest pay most. */
export const topUpTiers: CrossBoard['tiers'] = [
  [
    1,
    [
      [ITEM_ZUANSHI, 2000],
      [ITEM_ZHAOJINLIN, 10],
    ],
    1000,
  ],
  [
    2,
    [
      [ITEM_ZUANSHI, 1200],
      [ITEM_ZHAOJINLIN, 6],
    ],
    500,
  ],
  [
    3,
    [
      [ITEM_ZUANSHI, 800],
      [ITEM_ZHAOJINLIN, 4],
    ],
    300,
  ],
  [
    10,
    [
      [ITEM_ZUANSHI, 400],
      [ITEM_JINJIEGUO, 400],
    ],
    100,
  ],
  [
    20,
    [
      [ITEM_ZUANSHI, 200],
      [ITEM_JINJIEGUO, 200],
    ],
    30,
  ],
];
export const topUpsOf = ({ number }: { number: number }): number => Math.floor(1800 / number ** 1.4) * 6;

/** What the player has done for the crown this week. It is kept until his places are paid. */
class Crown {
  static readonly kept = 'crown';
  week = thisWeek();
  score = 0;
  paid = 0;
}

const crownScores: CrossBoard = {
  board: { own: session => session.state(Crown).score, other: ({ lv }) => Math.round(lv * 1.5) },
  words: '我的积分：{1}',
  tiers: topUpTiers.map(([last, prize]) => [last, prize]),
};
const crownTopUps: CrossBoard = {
  board: { own: session => session.state(Crown).paid, other: topUpsOf },
  words: '累计充值：{1}元',
  tiers: topUpTiers,
};

/** On Monday what the places of the last week have brought comes by mail. */
function settle(session: Session): void {
  const crown = session.state(Crown);
  if (crown.week !== thisWeek()) {
    payBoard(session, '跨服大奖赛', crownScores);
    payBoard(session, '跨服充值', crownTopUps);
    crown.week = thisWeek();
  }
  crown.score = 10 * done(session, 'arena', 'week');
  crown.paid = done(session, 'charge', 'week');
}

contests.set(CROWN, { left: leftThisWeek, scores: crownScores, topUps: crownTopUps });

/** The hero war and the race up the tower: the icon of one of them bears a mark, each day that of the other. */
const inTurn = [2, 4];
const marked = (): number => inTurn[today() % inTurn.length];

const boardOf = ({ scores, topUps }: Contest, type: number) => (type === SCORES ? scores : topUps);

/** Only the crown has a ranking by score. */
function asked(session: Session, type: number): { actType: number; contest: Contest } {
  if (type === SCORES) enterContest(session, CROWN);
  const { kind } = session.state(Entered);
  return { actType: kind, contest: contests.get(kind)! };
}

export const shortcuts: Feature['shortcuts'] = {
  [ownPages.crown]: { name: '跨服大奖赛', icon: 44, isLeft: true, place: 12, level: 30, left: leftThisWeek },
};

export const answers: Answers = {
  CG_ASK_LOGIN(session) {
    session.push('GC_KFEXTACT_STATE_QUERY', { actType: marked() });
    session.watch(marked, actType => session.push('GC_KFEXTACT_STATE_QUERY', { actType }));
    settle(session);
    session.watch(
      () => [thisWeek(), done(session, 'arena', 'week'), done(session, 'charge', 'week')],
      () => settle(session),
    );
  },

  CG_KFEXTACT_QUERY(session) {
    enterContest(session, CROWN);
    const left = contests.get(CROWN)!.left(session);
    const untilStart = left - (WEEK - EVE);
    session.push('GC_KFEXTACT_QUERY', {
      actType: CROWN,
      panelID: ARENA,
      state: untilStart > 0 ? BEFORE : RUNNING,
      desc: '周一3点至周日午夜',
      leftTime: untilStart > 0 ? untilStart : left,
    });
  },

  CG_KFEXTACT_BOARD_QUERY(session, { type }) {
    const { actType, contest } = asked(session, type);
    const board = boardOf(contest, type);
    if (!board) return;
    const { top, myData, rewards } = boardRecords(session, board);
    const leftTime = contest.left(session);
    session.push('GC_KFEXTACT_BOARD_QUERY', {
      type,
      actType,
      top: top.slice(0, 3),
      myData,
      leftTime,
      mydesc: board.words,
      rewards,
    });
  },

  CG_KFEXTACT_BOARD_RANK_QUERY(session, { type }) {
    const { actType, contest } = asked(session, type);
    const board = boardOf(contest, type);
    if (board) session.push('GC_KFEXTACT_BOARD_RANK_QUERY', { type, actType, list: boardRecords(session, board).top });
  },
};
