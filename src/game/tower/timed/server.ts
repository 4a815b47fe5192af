/*
 * Plays the server's part of the weekly climb: it keeps each player's race, runs the fights, pays
 * prizes and answers the screens. Nearly everything goes through raceOf first, which pays what is
 * due and starts a new week, so that the code after it sees the current race. A victory raises
 * floor, and from floor and claimed follow the milestones, the ranking value and what the client
 * is told.
 */
import type { Answers, Feature, Pieces, Session } from '../../../../server';
import { announce } from '../../../../server/announce';
import { give, records } from '../../../../server/bag';
import type { Fight } from '../../../../server/battle';
import { leftThisWeek, thisWeek } from '../../../../server/clock';
import { done, reached } from '../../../../server/deeds';
import { type Prizes, payPlace } from '../../../../server/prizes';
import { ownPlace, ranking } from '../../../../server/ranking';
import { monsterSide, ofPower } from '../../../../server/sides';
import { CombatDefine } from '../../../core/ids/CombatDefine';
import { ItemDefine } from '../../../core/ids/ItemDefine';
import { boardRecords, type CrossBoard, contests, enterContest, payBoard, topUpsOf, topUpTiers } from '../../events/crown/server';

const { ITEM_ZUANSHI, ITEM_GOLD, ITEM_JINJIEGUO, ITEM_ZHAOJINLIN } = ItemDefine;
const RACE = CombatDefine.COMBAT_TYPE60;
const PANEL = 4200;
/** Among the events across servers. */
const KIND = 4;
const LEVEL = 22;
const TOP = 100;
/**
 * How many floors the client is told of at once, counted from the player's own.
 */
const AHEAD = 30;
const STEP = 5;

/** How high the player has come this week. */
class Race {
  static readonly kept = 'race';
  week = thisWeek();
  /**
   * The floor to fight next, not the last one beaten: it starts at 1 and ends at 101, when all are
   * beaten.
   */
  floor = 1;
  /**
   * Floors whose milestone has been taken; a milestone's id is its floor.
   */
  claimed: number[] = [];
  /** What he had topped up when it began. */
  before = 0;
  /** The last day whose place has been paid. */
  paid = 0;

  begin(session: Session): void {
    // Top-ups made earlier must not count for the race, so the sum so far is remembered and
    // subtracted.
    this.before = done(session, 'charge');
    if (session.isNew) return;
    // An established player starts with 32 floors beaten. The milestones 5 to 25 count as taken,
    // which leaves the one of floor 30 ready to claim.
    this.floor = 33;
    for (let floor = STEP; floor < 30; floor += STEP) this.claimed.push(floor);
  }
}

/**
 * Others climb by their level: level 66 reaches floor 30, and from about 220 on the cap of 100
 * holds. The tiers keep only the last place and the prize of the top-up tiers.
 */
const climbed: CrossBoard = {
  board: { own: session => session.state(Race).floor - 1, other: ({ lv }) => Math.min(Math.round(lv / 2.2), TOP) },
  words: '已登{1}层',
  tiers: topUpTiers.map(([last, prize]) => [last, prize]),
};
/**
 * With 320 topped up when the race began and 500 now, the player's value is 180.
 */
const topUps: CrossBoard = {
  board: { own: session => done(session, 'charge') - session.state(Race).before, other: topUpsOf },
  words: '累计充值：{1}元',
  tiers: topUpTiers,
};
contests.set(KIND, { left: leftThisWeek, topUps });

/**
 * The ranges run from the best place down, and the first whose end is not below the rank counts,
 * so rank 7 falls into the one ending at 10. The infinite last range makes sure that a search
 * always finds one.
 */
const daily: Prizes = {
  title: '太平幻境每日奖励',
  text: '您昨日在太平幻境中位列第{1}名，奖励请查收。',
  board: climbed.board,
  ranges: [
    [
      3,
      [
        [ITEM_ZUANSHI, 150],
        [ITEM_ZHAOJINLIN, 2],
        [ITEM_GOLD, 50_000],
      ],
    ],
    [
      10,
      [
        [ITEM_ZUANSHI, 100],
        [ITEM_ZHAOJINLIN, 1],
        [ITEM_GOLD, 30_000],
      ],
    ],
    [
      50,
      [
        [ITEM_ZUANSHI, 60],
        [ITEM_JINJIEGUO, 100],
        [ITEM_GOLD, 20_000],
      ],
    ],
    [
      Number.POSITIVE_INFINITY,
      [
        [ITEM_ZUANSHI, 30],
        [ITEM_GOLD, 10_000],
      ],
    ],
  ],
};

/** A new race begins on Monday. What the places of the last one bring comes by mail. */
function raceOf(session: Session): Race {
  const race = session.state(Race);
  // Has to come before the reset below, which puts floor back to 1 and would lose yesterday's
  // place. Whoever has beaten no floor gets nothing.
  if (race.floor > 1) payPlace(session, race, daily);
  if (race.week === thisWeek()) return race;
  // Both boards read the old floor and the old top-up mark, so they are paid before these are
  // reset. After several weeks away this still runs once, because the week is then set to the
  // present one.
  payBoard(session, '太平幻境爬塔排行', climbed);
  payBoard(session, '太平幻境充值排行', topUps);
  race.week = thisWeek();
  race.floor = 1;
  race.claimed = [];
  race.before = done(session, 'charge');
  return race;
}

// The floors.

const foesAt = (floor: number) => ofPower(monsterSide(20 + floor), 40_000 + 30_000 * floor + 1_600 * floor ** 2);
/**
 * Floor 10 gives 2000 + 400 * 10 = 6000 of ITEM_GOLD.
 */
const rewardOf = (floor: number): Pieces => [
  [ITEM_GOLD, 2000 + 400 * floor],
  [ITEM_JINJIEGUO, 10],
];
const milestoneOf = (floor: number): Pieces => [
  [ITEM_ZUANSHI, 30 + floor],
  [ITEM_GOLD, 1000 * floor],
  [ITEM_ZHAOJINLIN, 1],
];

/**
 * Leaves out what is claimed and keeps the rest in rising order, so the first entry is the lowest
 * one open. The comparison is strict because floor is still to be fought: at floor 5 the milestone
 * of 5 has status 0, at floor 6 it has 1.
 */
const milestones = ({ floor, claimed }: Race) =>
  Array.from({ length: TOP / STEP }, (_, i) => (i + 1) * STEP)
    .filter(need => !claimed.includes(need))
    .map(need => ({ id: need, reward: records(milestoneOf(need)), status: Number(need < floor), needLv: need }));

// What the client is told.

function tell(session: Session): void {
  const race = raceOf(session);
  const finishLv = race.floor - 1;
  const all = ranking(session, climbed.board.other, finishLv);
  // Sent before the state of the race, as are the daily prizes, so that the screen has them stored
  // when GC_TPHUANJING_QUERY makes it draw.
  tellNext(session);
  const { rank } = ownPlace(all);
  session.push('GC_TPHUANJING_DAYRANK_REWARD', { items: records(daily.ranges.find(([last]) => rank <= last)![1]) });
  // At floor 90 the list holds the 11 floors up to 100; at floor 101 it is empty and tarLv stays
  // at 100. A rank of 0 tells the client that the player isn't ranked.
  session.push('GC_TPHUANJING_QUERY', {
    leftTime: leftThisWeek(),
    tarLv: Math.min(race.floor, TOP),
    maxLv: TOP,
    finishLv,
    list: Array.from({ length: Math.min(AHEAD, TOP + 1 - race.floor) }, (_, i) => ({ lv: race.floor + i })),
    top: all.slice(0, 3).map(({ role, value }) => ({ roleBase: role, lv: value })),
    myRank: finishLv > 0 ? rank : 0,
  });
}

/** The next reward, or one that waits to be claimed. */
function tellNext(session: Session): void {
  const race = session.state(Race);
  const [next] = milestones(race);
  // Counts the floors still to beat, the current one included: for milestone 5 at floor 3 that is
  // 3, and from floor 6 on it is 0.
  session.push('GC_TPHUANJING_SHOW_REWARD', {
    showItems: next?.reward.slice(0, 1),
    showNeedLv: next ? Math.max(next.needLv - race.floor + 1, 0) : 0,
    hasReward: next?.status,
  });
}

function tellMilestones(session: Session): void {
  const race = raceOf(session);
  session.push('GC_TPHUANJING_REWARD_QUERY', { list: milestones(race), finishLv: race.floor - 1 });
}

// Fighting.

const fight: Fight = {
  /** Whoever fights once more after a victory goes on to the next floor. */
  refuses(session, param) {
    // A lower floor than the current one is let through, since foes and rewards go by race.floor
    // and not by param. At floor 101 every fight is refused.
    const { floor } = raceOf(session);
    const isOver = floor > TOP;
    if (isOver || Number(param) > floor) announce(session, isOver ? '您已登上幻境之巅' : '当前关卡未开启');
    return isOver || Number(param) > floor;
  },
  // At floor 10 the foes have a power of 40,000 + 300,000 + 160,000 = 500,000.
  foes: session => [foesAt(raceOf(session).floor)],
  ended(session, [{ won }]) {
    const race = raceOf(session);
    // Worked out before floor goes up, so that the reward is that of the floor just beaten. A
    // defeat gives an empty list and changes nothing.
    const reward = won ? rewardOf(race.floor) : [];
    if (won) {
      reached(session, 'race', race.floor);
      race.floor++;
      give(session, reward);
    }
    return { items: records(reward), panelIDs: [PANEL] };
  },
};
export const fights: Feature['fights'] = { [RACE]: fight };

export const deeds: Feature['deeds'] = { race: ['太平幻境登上{1}层', PANEL] };
export const helps: Feature['helps'] = {
  195: () => [
    '各服主公同登一塔，每周一从第一层重新开始。',
    '每日按名次发放奖励，周日午夜再结算爬塔与充值两个排行，均以邮件送达。',
    '每五层另有一份层数奖励。',
  ],
};

/**
 * The lowest open milestone is enough to look at: if it isn't ready, no higher one can be. With
 * all of them claimed there is no entry and no red dot.
 */
const isRed = (session: Session): boolean => milestones(session.state(Race))[0]?.status === 1;
export const shortcuts: Feature['shortcuts'] = {
  [PANEL]: { name: '太平幻境', icon: PANEL, isLeft: true, level: LEVEL, left: leftThisWeek, red: isRed },
};

export const answers: Answers = {
  // Settles an ended day or week at login, so that the prizes come even if the player never opens
  // the screen.
  CG_ASK_LOGIN: session => void raceOf(session),

  CG_JUMP_ICON(session, { panelID }) {
    // The message carries the id of whichever icon was tapped, and only this race's own is
    // answered here.
    if (panelID !== PANEL) return;
    enterContest(session, KIND);
    tell(session);
  },

  CG_TPHUANJING_REWARD_QUERY: tellMilestones,

  CG_TPHUANJING_REWARD_GET(session, { id }) {
    const race = raceOf(session);
    // The client's id is checked against the open milestones, so an unknown, unbeaten or already
    // claimed floor gives nothing.
    if (!milestones(race).some(reward => reward.id === id && reward.status === 1)) return;
    // Marked before the lists are sent, so that they no longer contain it and a second request
    // fails the check above.
    race.claimed.push(id);
    give(session, milestoneOf(id));
    session.push('GC_TPHUANJING_REWARD_GET', {});
    tellMilestones(session);
    tellNext(session);
  },

  CG_TPHUANJING_BOARD_QUERY(session) {
    // Called for its effect: a new week has to begin before the boards are read.
    raceOf(session);
    const leftTime = leftThisWeek();
    session.push('GC_TPHUANJING_BOARD_QUERY', { ...boardRecords(session, climbed), leftTime, mydesc: climbed.words });
  },
};
