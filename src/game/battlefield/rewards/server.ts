/*
 * Hands out rewards for taken points, free ones and those of the treasury, and runs the ranking
 * with its prizes and the daily worship. What is ready is worked out from the number of beaten
 * points and the goals already claimed, so nothing has to be noted when a point falls. After a
 * claim the whole list is sent again. The red flag comes from the same test as the claims, so a
 * dot means that there is something to take.
 */
import type { Answers, Feature, Pieces, Session } from '../../../../server';
import { give, records, summed } from '../../../../server/bag';
import { did, done } from '../../../../server/deeds';
import { type Prizes, payPlace, rangesOf } from '../../../../server/prizes';
import { PLAYERS, type Rival } from '../../../../server/world';
import { ItemDefine } from '../../../core/ids/ItemDefine';
import { RoleSystemId } from '../../../core/ids/RoleSystemId';
import { SEPARATOR } from '../../../net/separators';
import { BillboardDefine } from '../../ranking/BillboardDefine';
import { isOpen } from '../../roleSystem/server';
import { sell } from '../../shop/server';
import { fieldOf, SUPPLIES } from '../chapters/server';
import { LAST_POINT } from '../strongholds/server';

const { ITEM_GOLD, ITEM_ZUANSHI, ITEM_ZHAOJINLIN, ITEM_JINJIEGUO } = ItemDefine;

// For each so many points that have fallen there is a reward, and another one for those who have bought the treasury.

const STEP = 5;
/**
 * Gives 5, 10, 15 and so on, up to the last multiple of 5 that LAST_POINT reaches.
 */
const goals = Array.from({ length: LAST_POINT / STEP }, (_, i) => (i + 1) * STEP);

class Rewards {
  static readonly kept = 'battlefieldRewards';
  /** Goals whose reward he has, here and in the treasury. */
  taken: number[] = [];
  treasures: number[] = [];
  /**
   * A number rather than a boolean, because it is sent as isBuy as it stands.
   */
  hasTreasury = 0;
  /** The day whose place in the ranking was paid last. */
  paid = 0;

  begin(session: Session): void {
    if (!session.isNew) this.taken = [5, 10];
  }
}

/**
 * These are also the names of the two lists in Rewards, which are looked up by them.
 */
type Shelf = 'taken' | 'treasures';

/**
 * For goal 10 the free reward has 40 + 20 = 60 ITEM_ZUANSHI and 40,000 gold; the treasury has 240
 * ITEM_ZUANSHI and 200 ITEM_JINJIEGUO.
 */
const prizeOf = (goal: number, shelf: Shelf): Pieces =>
  shelf === 'taken'
    ? [
        [ITEM_ZUANSHI, 40 + 2 * goal],
        [ITEM_GOLD, 4000 * goal],
        [SUPPLIES, 3],
      ]
    : [
        [ITEM_ZUANSHI, 200 + 4 * goal],
        [ITEM_ZHAOJINLIN, 2],
        [ITEM_JINJIEGUO, 20 * goal],
      ];

const isReady = (session: Session, goal: number, shelf: Shelf) => {
  const rewards = session.state(Rewards);
  const isHis = shelf === 'taken' || rewards.hasTreasury === 1;
  // With 12 points beaten, goals 5 and 10 are ready until they are in the list. A treasury bought
  // late opens the goals reached before it as well.
  return isHis && goal <= fieldOf(session).beaten && !rewards[shelf].includes(goal);
};

const hasReady = (session: Session, shelf: Shelf) => goals.some(goal => isReady(session, goal, shelf));

export const hasReward = (session: Session): boolean => hasReady(session, 'taken') || hasReady(session, 'treasures');

/**
 * The panel reads this as two bits: 1 for free rewards, 2 for the treasury, 3 for both.
 */
const redFlag = (session: Session) => Number(hasReady(session, 'taken')) + 2 * Number(hasReady(session, 'treasures'));

/**
 * The status is 2 for claimed, 1 for ready and 0 for not yet reached; claimed is looked up first,
 * as isReady is false for both other cases.
 */
const list = (session: Session, shelf: Shelf) =>
  goals.map(goal => ({
    id: goal,
    reward: records(prizeOf(goal, shelf)),
    status: session.state(Rewards)[shelf].includes(goal) ? 2 : Number(isReady(session, goal, shelf)),
    needCnt: goal,
    desc: ['攻占{1}处据点', goal].join(SEPARATOR),
  }));

/**
 * The function for the purchase names tellTreasury, which is defined further down. That works
 * because it is looked up when the function is called, not when it is made.
 */
const product = sell(
  { name: '战场宝库', cost: 68, icon: SUPPLIES },
  session => {
    session.state(Rewards).hasTreasury = 1;
    tellTreasury(session);
  },
  session => session.state(Rewards).hasTreasury === 1,
);

const tellRewards = (session: Session) =>
  session.push('GC_GARDEN_BATTLE_REWARD_QUERY', { usedCnt: fieldOf(session).beaten, isEnd: 1, list: list(session, 'taken') });

const tellTreasury = (session: Session) =>
  session.push('GC_GARDEN_BATTLE_CHARGE_QUERY', {
    usedCnt: fieldOf(session).beaten,
    isBuy: session.state(Rewards).hasTreasury,
    buyData: product,
    isEnd: 1,
    list: list(session, 'treasures'),
  });

/** All that is ready at once. */
function take(session: Session, shelf: Shelf): void {
  // Collected before the goals are entered below, since from then on isReady turns them down.
  // Goals 5 and 10 together bring 50 + 60 = 110 ITEM_ZUANSHI from the free shelf.
  const ready = goals.filter(goal => isReady(session, goal, shelf));
  if (ready.length === 0) return;
  session.state(Rewards)[shelf].push(...ready);
  const items = summed(ready.flatMap(goal => prizeOf(goal, shelf)));
  give(session, items);
  session.push('GC_GARDEN_BATTLE_REWARD_BAG_GET', { list: [{ item: records(items) }] });
}

// The ranking.

const board = {
  own: (session: Session) => fieldOf(session).beaten,
  // A rival at level 68 with number 4 has 28 / 2.8 = 10, less 4 % 3 = 1, so 9 points. Low levels
  // would fall below zero and are held at 0.
  other: ({ lv, number }: Rival) => Math.min(Math.max(Math.round((lv - 40) / 2.8) - (number % 3), 0), LAST_POINT),
};
export const boards: Feature['boards'] = { [BillboardDefine.BAYE]: board };

/**
 * Each row names the last place of its range, and the range begins after the row before: 3
 * followed by 10 means places 4 to 10.
 */
const prizes: Prizes = {
  title: '战场排名奖励',
  text: '昨日战场排名第{1}，特此犒赏。',
  board,
  ranges: [
    [1, 400, 60_000],
    [2, 300, 50_000],
    [3, 240, 40_000],
    [10, 160, 30_000],
    [20, 100, 20_000],
    [50, 60, 10_000],
    [PLAYERS + 1, 20, 5000],
  ].map(([last, ingots, silver]) => [
    last,
    [
      [ITEM_ZUANSHI, ingots],
      [ITEM_GOLD, silver],
    ],
  ]),
};

const RESPECT: Pieces = [[ITEM_GOLD, 10_000]];
const hasWorshipped = (session: Session) => done(session, 'battlefieldWorship', 'today') > 0;
const tellWorship = (session: Session) =>
  session.push('GC_GARDEN_BATTLE_BOARD_LIST', { isMobai: Number(hasWorshipped(session)) });

export const answers: Answers = {
  CG_ASK_LOGIN(session) {
    // The state goes along because it holds the day that was paid last.
    if (isOpen(session, RoleSystemId.ROLE_SYSTEM_ID10024)) payPlace(session, session.state(Rewards), prizes);
    session.watch(
      () => redFlag(session),
      flag => session.push('GC_GARDEN_BATTLE_REWARD_RED', { redFlag: flag }),
    );
  },

  CG_GARDEN_BATTLE_OPEN: session => session.push('GC_GARDEN_BATTLE_REWARD_RED', { redFlag: redFlag(session) }),

  CG_GARDEN_BATTLE_REWARD_QUERY: tellRewards,
  CG_GARDEN_BATTLE_CHARGE_QUERY: tellTreasury,

  CG_GARDEN_BATTLE_REWARD_GET(session) {
    take(session, 'taken');
    // Sent even if nothing was ready, because the panel waits for this message after a claim.
    tellRewards(session);
  },
  CG_GARDEN_BATTLE_CHARGE_GET(session) {
    take(session, 'treasures');
    tellTreasury(session);
  },

  CG_GARDEN_BATTLE_BOARD_LIST: tellWorship,
  CG_GARDEN_BATTLE_MOBAI(session) {
    if (!hasWorshipped(session)) {
      // Recorded before tellWorship runs, which reads this record to lock the button.
      did(session, 'battlefieldWorship');
      give(session, RESPECT);
      session.push('GC_GARDEN_BATTLE_REWARD_BAG_GET', { list: [{ item: records(RESPECT) }] });
    }
    tellWorship(session);
  },

  CG_GARDEN_BATTLE_BOARD_REWARD_QUERY(session, { rank }) {
    // Rank 0 asks for the whole table, another number for the range around it: 12 finds the one
    // from 11 to 20.
    const ranges = rangesOf(prizes).filter(({ first, last }) => rank === 0 || (rank >= first && rank <= last));
    session.push('GC_GARDEN_BATTLE_BOARD_REWARD_QUERY', {
      rank,
      list: ranges.map(({ first, last, prize }) => ({ range: [first, last], items: records(prize) })),
    });
  },
};
