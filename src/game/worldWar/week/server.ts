import type { Answers, Pieces, Session } from '../../../../server';
import { announce } from '../../../../server/announce';
import { give, records } from '../../../../server/bag';
import { HOUR, leftThisWeek, now, thisWeek, WEEK } from '../../../../server/clock';
import { ownRole } from '../../../../server/player';
import { firstPlace, ownPlace, ranking } from '../../../../server/ranking';
import { PLAYERS, type Rival } from '../../../../server/world';
import { ItemDefine } from '../../../core/ids/ItemDefine';
import { SEPARATOR } from '../../../net/separators';
import { send } from '../../mail/server';
import { FIRST, townOf } from '../map/plan';

// The player's war: a new one begins each week. What he has taken and done in it brings rewards.

const { ITEM_WORLDMARKET: COIN, ITEM_GOLD, ITEM_ZUANSHI, ITEM_ZHAOJINLIN } = ItemDefine;
/** Stamina that grows by itself ends here. */
export const MOST = 10;

/** How far the player is this week, and what he takes with him from the last. */
export class WorldWar {
  static readonly kept = 'worldWar';
  week = 0;
  /** His own power at the first look: the defenders are measured by it all week. */
  power = 0;
  stamina = MOST;
  /** Since when the next point has been growing. */
  since = now();
  taken: number[] = [];
  /** Towns whose reward he has claimed. */
  claimed: number[] = [];
  /** Villages that he took last week, which fall without a fight. */
  known: number[] = [];
  /** By town: fights won, or what has been done to its master. */
  progress = new Map<number, number>();
  /** Markets and lairs that he has been to. */
  seen: number[] = [];
  /** Attack and life: how much, and until when. */
  buffs = new Map<number, { value: number; until: number }>();
  merit = 0;
  captures: number[] = [];
  hasAll = 0;
  hasWorshipped = 0;
  /** Last week's merit. */
  before = 0;
  /** What he has won in a treasury, by its town. */
  draws = new Map<number, number[]>();
  /** How often he has bought what, by town and place. */
  bought = new Map<string, number>();
  question = 0;
  logs: { text: string; town: number }[] = [];

  begin(session: Session): void {
    this.week = thisWeek();
    if (session.isNew) return;
    this.stamina = 8;
    this.taken = [1, 2, 3, 4, 5, 6, 7, 11];
    this.claimed = [1, 2, 3, 4, 5, 6, 7];
    this.known = [15, 18];
    this.seen = [10];
    this.merit = 620;
    this.before = 900;
    this.captures = [1, 2];
    this.buffs = new Map([[1, { value: 250, until: now() + 2 * HOUR }]]);
    for (const id of this.taken) this.note('攻占了{1}', id);
  }

  note(text: string, town: number): void {
    this.logs.unshift({ text: [text, townOf(town)!.name].join(SEPARATOR), town });
    this.logs.length = Math.min(this.logs.length, 30);
  }
}

/** The war of this week; the last one is paid for when the player comes next. */
export function warOf(session: Session): WorldWar {
  const war = session.state(WorldWar);
  const { week, merit, taken } = war;
  if (week === thisWeek()) return war;
  if (merit > 0) {
    const { rank } = ownPlace(board(session, week, 1, merit));
    send(session, '全民战役周排名奖励', ['上周战绩名列第{1}，特此犒赏。', rank].join(SEPARATOR), prizeOf(rank));
  }
  const fresh = new WorldWar();
  fresh.week = thisWeek();
  fresh.known = taken.filter(id => townOf(id)?.kind === 'village' && id !== FIRST);
  // A week in which he did not fight lies between.
  fresh.before = week === thisWeek() - 1 ? merit : 0;
  fresh.buffs = war.buffs;
  fresh.logs = war.logs;
  return Object.assign(war, fresh);
}

// The ranking.

const SHOWN = 20;
/** Up to which place, and how many coins, ingots and tokens. */
const bands = [
  [1, 3000, 800, 10],
  [2, 2400, 600, 8],
  [3, 2000, 500, 6],
  [10, 1500, 300, 0],
  [20, 1000, 200, 0],
  [50, 600, 100, 0],
  [PLAYERS + 1, 300, 0, 0],
] as const;
const prizeOf = (place: number): Pieces => {
  const [, coins, ingots, tokens] = bands.find(([last]) => place <= last)!;
  const prize = [[COIN, coins] as const, [ITEM_ZUANSHI, ingots] as const, [ITEM_ZHAOJINLIN, tokens] as const];
  return prize.filter(([, count]) => count > 0);
};
const respect: Pieces = [[ITEM_GOLD, 10_000]];

/** After a share of a week. Who is ahead changes from week to week. */
const board = (session: Session, week: number, share: number, own: number) =>
  ranking(
    session,
    ({ number }: Rival) => Math.round(share * 3200 * 0.982 ** number * (0.8 + (((number * 7 + week * 13) % 11) / 10) * 0.4)),
    own,
  );

const boardNow = (session: Session) => board(session, thisWeek(), 1 - leftThisWeek() / WEEK, warOf(session).merit);
const lastTop = (session: Session) => board(session, thisWeek() - 1, 1, warOf(session).before)[0];
const boardRecord = ({ rank, value, role }: ReturnType<typeof board>[number]) => ({
  rank,
  gongxun: value,
  roleBase: role,
  rewards: records(prizeOf(rank)),
});

// What so many towns bring.

const goals = [1, 3, 5, 8, 12, 16, 20, 24];
const captureOf = (goal: number): Pieces => [
  [ITEM_ZUANSHI, 10 * goal],
  [COIN, 50 + 20 * goal],
];
export const crown: Pieces = [
  [ITEM_ZUANSHI, 1000],
  [COIN, 3000],
  [ITEM_ZHAOJINLIN, 10],
];

const captureState = ({ taken, captures }: WorldWar, id: number) =>
  captures.includes(id) ? 2 : Number(taken.length >= goals[id - 1]);
export const hasCapture = (session: Session) => goals.some((_, i) => captureState(warOf(session), i + 1) === 1);

export const answers: Answers = {
  CG_WORLDWAR_REWARD_LIST(session) {
    const war = warOf(session);
    session.push('GC_WORLDWAR_REWARD_LIST', {
      list: goals.map((cnt, i) => ({ id: i + 1, cnt, rewards: records(captureOf(cnt)), state: captureState(war, i + 1) })),
      nowCnt: war.taken.length,
      cityItems: records(crown),
      cityHadGet: war.hasAll,
    });
  },

  CG_WORLDWAR_REWARD_GET(session, { id }) {
    const war = warOf(session);
    if (!goals[id - 1] || captureState(war, id) !== 1) return;
    war.captures.push(id);
    give(session, captureOf(goals[id - 1]));
    session.push('GC_WORLDWAR_REWARD_GET', { id, rewardRed: Number(hasCapture(session)) });
  },

  CG_WORLDWAR_BOARD_LIST(session) {
    const war = warOf(session);
    const all = boardNow(session);
    const own = ownPlace(all);
    session.push('GC_WORLDWAR_BOARD_LIST', {
      list: all.slice(0, SHOWN).map(boardRecord),
      lastTop: [{ ...lastTop(session).role, hasMobai: war.hasWorshipped }],
      mydata: war.merit > 0 ? boardRecord(own) : { roleBase: ownRole(session) },
    });
  },

  CG_WORLDWAR_BOARD_MOBAI(session) {
    const war = warOf(session);
    if (war.hasWorshipped) return;
    war.hasWorshipped = 1;
    give(session, respect);
    announce(session, ['向{1}致以敬意，获得银两{2}', lastTop(session).role.name, respect[0][1]].join(SEPARATOR));
    session.push('GC_WORLDWAR_BOARD_MOBAI', { mobaiRed: 0 });
  },

  CG_WORLDWAR_BOARD_REWARD_LIST(session) {
    const list = bands.map(([last], i) => {
      const rankMin = firstPlace(bands, i);
      return { rankMin, rankMax: last, rewards: records(prizeOf(last)) };
    });
    session.push('GC_WORLDWAR_BOARD_REWARD_LIST', { list });
  },
};
