/*
 * Keeps the player's points for one day, ranks him among the computed rivals and pays him when the
 * day is over. There is no timer: endDay runs before points are added or an answer is made, and
 * settles an old day first. The rivals' points aren't stored but follow from their number, the day
 * and the board, growing with the share of the day that has passed.
 */
import type { Answers, Pieces, Session } from '../../../../server';
import { records } from '../../../../server/bag';
import { DAY, leftToday, today } from '../../../../server/clock';
import { firstPlace, ownPlace, type Ranked, ranking } from '../../../../server/ranking';
import type { Rival } from '../../../../server/world';
import { ItemDefine } from '../../../core/ids/ItemDefine';
import { SEPARATOR } from '../../../net/separators';
import { send } from '../../mail/server';
import { INTERCEPTING, SHIPPING } from '../altar/server';
import { shippers } from '../river/server';

const { ITEM_YUSHI, ITEM_GOLD } = ItemDefine;
const SERVER = '本地';
const SHOWN = 50;

/** By the numbers of the boards, which are those of the altars. */
const names: Readonly<Record<number, string>> = { [SHIPPING]: '运输排行', [INTERCEPTING]: '拦截排行' };

/**
 * In ascending order, since the first tier whose last place is not below the rank is taken. The
 * last one reaches to all shippers and the player himself, so every rank finds a tier.
 */
const tiers: readonly (readonly [last: number, jade: number])[] = [
  [1, 500],
  [2, 400],
  [3, 300],
  [10, 200],
  [20, 100],
  [shippers.length + 1, 50],
];
const prizeOf = (jade: number): Pieces => [
  [ITEM_YUSHI, jade],
  [ITEM_GOLD, jade * 50],
];

/** The player's points of one day. */
class Scores {
  static readonly kept = 'shippingScores';
  day = today();
  points = new Map<number, number>();
}

/** What the others reach by the end of a day, and the share of it that they have by now. */
const pointsOf = ({ number }: Rival, board: number, day: number, share: number) =>
  Math.floor(((number * 37 + day * 53 + board * 19) % 31) * share) * 5;

/**
 * By default the share is the part of today that is over. With number 10, day 2 and board 1 the
 * remainder is 30: at noon that gives 15 × 5 = 75 points, at the end 150.
 */
function standing(session: Session, board: number, share = 1 - leftToday() / DAY): Ranked[] {
  const { day, points } = session.state(Scores);
  return ranking(session, other => pointsOf(other, board, day, share), points.get(board) ?? 0, shippers);
}

/** The places of the last day on which he has scored are paid by mail. */
export function endDay(session: Session): void {
  const state = session.state(Scores);
  if (state.day === today()) return;
  for (const [board, name] of Object.entries(names)) {
    // A board on which he has no points sends no mail.
    if (!state.points.get(Number(board))) continue;
    // A share of 1 takes the rivals' final points, and standing reads the old day from the state.
    // So the day may be changed only after the mails.
    const { rank } = ownPlace(standing(session, Number(board), 1));
    // Place 7 falls in the tier that ends at 10: 200 jade and 10000 gold.
    const [, jade] = tiers.find(([last]) => rank <= last)!;
    send(session, name, ['{1}已经结算，主公位列第{2}名，奖励在此，请查收。', name, rank].join(SEPARATOR), prizeOf(jade));
  }
  state.day = today();
  state.points = new Map();
}

export function score(session: Session, board: number, points: number): void {
  endDay(session);
  // Read after endDay, which may have put a new map in place of the old one.
  const { points: all } = session.state(Scores);
  all.set(board, (all.get(board) ?? 0) + points);
}

/**
 * Without points the rank is sent as 0, whatever place the ranking gives.
 */
const net = ({ rank, role, value }: Ranked) => ({ rank: value > 0 ? rank : 0, roleBase: role, svrName: SERVER, jifen: value });

/** 0 while he has no points. */
export const rankOf = (session: Session, board: number): number => net(ownPlace(standing(session, board))).rank;

export const answers: Answers = {
  CG_CAOYUN_BOARD(session, { tag }) {
    if (!(tag in names)) return;
    endDay(session);
    const all = standing(session, tag);
    // Early in the day many rivals still stand at 0, and these are left out.
    const list = all.filter(({ value }) => value > 0).slice(0, SHOWN);
    session.push('GC_CAOYUN_BOARD', { tag, list: list.map(net), myRank: net(ownPlace(all)) });
  },

  CG_CAOYUN_REWARD(session, { tag }) {
    if (!(tag in names)) return;
    endDay(session);
    session.push('GC_CAOYUN_REWARD', {
      tag,
      list: tiers.map(([last, jade], i) => ({
        range: [firstPlace(tiers, i), last],
        items: records(prizeOf(jade)),
      })),
      myRank: rankOf(session, tag),
    });
  },
};
