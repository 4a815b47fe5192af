/*
 * Runs the ladder on the server: seasons, matches, promotions, idle income and prizes. The answers
 * at the end are the entry points; they read the kept Ladder through ladderOf, which first settles
 * a season that has ended, so no other code should fetch that state directly. A match takes two
 * messages: the first draws an opponent and stores his number in Match, the second fights all
 * bouts at once, books the result and shows the first bout. The later bouts are handed out from
 * the kept replays through the fights entry. Goals, ranks and red dots are worked out anew from
 * the Ladder whenever they are asked for.
 */
import type { Answers, Feature, Pieces, Session } from '../../../../server';
import { announce } from '../../../../server/announce';
import { charge, give, records, summed } from '../../../../server/bag';
import { type Battle, type Finish, fight, type Side } from '../../../../server/battle';
import { HOUR, now, phaseOf } from '../../../../server/clock';
import { did, done } from '../../../../server/deeds';
import { ownRole } from '../../../../server/player';
import { firstPlace, ownPlace, type Ranked, ranking } from '../../../../server/ranking';
import { rivalTeams } from '../../../../server/sides';
import { PLAYERS, type Rival, rival, roleOf } from '../../../../server/world';
import { itemRecord } from '../../../../server/world/items';
import { ItemDefine } from '../../../core/ids/ItemDefine';
import { RoleSystemId } from '../../../core/ids/RoleSystemId';
import { SEPARATOR } from '../../../net/separators';
import { showBattle } from '../../battle/server';
import { loveIcons } from '../../confidant/server';
import { hasSaved, sidesOf } from '../../lineup/server';
import { send } from '../../mail/server';
import { BillboardDefine } from '../../ranking/BillboardDefine';
import { boutRecords, type Fought, keptBout } from '../server';
import { isPassReady, train } from './pass/server';

/**
 * Kinds of items that prizes and prices are made of. Pieces are pairs of item and amount.
 */
const { ITEM_ZUANSHI, ITEM_GOLD, ITEM_ZHAOJINLIN } = ItemDefine;
const COIN = 500;
/**
 * These two are keys of the fights table below. LINE_UP also names the saved line-up that a match
 * is fought with, SERIES the finish of a played bout.
 */
const LINE_UP = 46;
const SERIES = 47;
const PANEL = 288;
/** Its ranking, for the button at the door to the arenas. */
const BOARD = 7;
/** Seconds of a season. */
const SEASON = [900];

/**
 * Tiers count from 1, so the name of tier n is tiers[n - 1], and tiers[n] is already that of the
 * next. The length of this list sets the highest tier and the number of tier goals.
 */
export const tiers = ['新丁', '勇士', '校尉', '都尉', '骁将', '上将', '大都督', '战神'];
const LAST = tiers.length;
/** Points that fill a tier. The last one has no end. */
const FULL = 100;
/**
 * A win brings more than a loss takes, so a player who wins two of seven matches still holds his
 * ground: 2 × 25 against 5 × 10.
 */
const GAIN = 25;
const LOSS = 10;
/** Where a promotion that fails leaves the player. */
const SET_BACK = 70;
/** Of the best of three games. */
const GAMES = 2;

/**
 * Energy for each day. A purchase adds one more for PRICE of ITEM_ZUANSHI, up to PURCHASES a day.
 */
const ENERGY = 10;
const PURCHASES = 10;
const PRICE = 50;
/**
 * Idle income stops growing after this many hours.
 */
const STORE_HOURS = 12;
/**
 * Older fights fall out of the log, and their replays with them.
 */
const MOST_FIGHTS = 12;

/** How high the player stands. */
class Ladder {
  /**
   * The key of this state among what is kept for the player. Match has none.
   */
  static readonly kept = 'ladder';
  /** Number of the season. */
  round = 0;
  /**
   * From 1 to LAST, never 0: names and totals subtract 1 from it.
   */
  tier = 1;
  score = 0;
  /**
   * The highest tier reached. Tier goals are measured by this and not by the present tier.
   */
  best = 1;
  /** 1 for each game of the promotion that was won, 0 for each that was lost. */
  games: number[] = [];
  wins = 0;
  played = 0;
  /** Until when the idle income has been taken. */
  collected = now();
  /**
   * Ids from goalsOf. Season goals and tier goals share this list, which is why their ids must not
   * overlap.
   */
  claimed: number[] = [];
  fights: Fought[] = [];
  lastFight = 0;

  /**
   * A player who isn't new starts in the middle: tier 4 with 80 points, one win short of a
   * promotion, and five hours of income to take. Ids 12 and 13 are the goals for tiers 2 and 3, so
   * that of tier 4 is still there to claim.
   */
  begin({ isNew }: Session): void {
    if (isNew) return;
    this.tier = 4;
    this.score = 80;
    this.best = 4;
    this.collected = now() - 5 * HOUR;
    this.claimed = [12, 13];
  }

  get total(): number {
    // One number over all tiers, for ranking and matching: tier 4 with 80 points gives 3 × 100 +
    // 80 = 380. tierOf turns it back into a tier.
    return (this.tier - 1) * FULL + this.score;
  }

  get isPromotion(): boolean {
    // A full score isn't a new tier yet; it opens the best of three. In the last tier the score
    // just goes on growing.
    return this.tier < LAST && this.score >= FULL;
  }

  /** Points that he wins or loses, and whether he has risen where that was decided. */
  advance(won: boolean): { change: number; promoted?: boolean } {
    this.played++;
    if (won) this.wins++;
    // Games of a promotion move no points, so they have to branch off before the score is touched.
    if (this.isPromotion) return { change: 0, promoted: this.decide(won) };
    const after = won ? this.score + GAIN : Math.max(this.score - LOSS, 0);
    // The change is what really happened after both limits, and the log and the result show it.
    // From 80 a win gives 20, not 25, since the score stops at 100; from 4 a loss takes 4.
    const change = (this.tier < LAST ? Math.min(after, FULL) : after) - this.score;
    this.score += change;
    return { change };
  }

  /**
   * Returns undefined while the promotion is open. With 1, 0 and then 1 the second win decides:
   * the games are cleared, the tier rises and the score starts at 0. Two losses leave the tier and
   * set the score to 70, so two more wins are needed to try again.
   */
  private decide(won: boolean): boolean | undefined {
    this.games.push(Number(won));
    if (this.games.filter(game => game === Number(won)).length < GAMES) return undefined;
    this.games = [];
    this.score = won ? 0 : SET_BACK;
    if (won) this.best = Math.max(this.best, ++this.tier);
    return won;
  }
}

/** The match that is being played. */
class Match {
  /** Number of the other player, until the first bout begins. */
  foe = 0;
  /**
   * The id of the fight as a string, since the client sends it back as videoUuid.
   */
  series = '';
  /** The bout that comes next. */
  next = 0;
  param = '';
}

export const helps: Feature['helps'] = {
  122: () => [
    '每日有十次体力，每次匹配消耗一点。',
    '一场比赛按队伍逐一交锋，胜阵多者为胜；平局时以末阵定胜负。',
    '段位积分满后进入晋级赛，三局两胜即可晋升。',
    '浅色进度为再胜一场可得的积分。挂机奖励最多积攒十二小时。',
  ],
};

/** The stronger, the higher, with some luck in each season. */
const totalOf = ({ number }: Rival, round = phaseOf(SEASON).round): number =>
  Math.round((PLAYERS - number) * 6.2) + ((number * 7 + round * 13) % 12);
/**
 * A total of 380 gives floor(3.8) + 1 = tier 4. Anything from 700 up stays in tier 8.
 */
const tierOf = (total: number): number => Math.min(Math.floor(total / FULL) + 1, LAST);

/**
 * Ranks by the round stored in the ladder, not by the current one. That lets ladderOf still find
 * the final place of a season that is over.
 */
const standing = (session: Session, { round, total }: Ladder): Ranked[] =>
  ranking(session, rival => totalOf(rival, round), total);

/**
 * Settles an ended season on the first access after it. The prize must be worked out before the
 * Object.assign below, while round, wins, played and claimed still belong to the old season.
 * Whoever played no match gets no mail. Tier, score, best and an open promotion carry over.
 */
function ladderOf(session: Session): Ladder {
  const ladder = session.state(Ladder);
  const { round } = phaseOf(SEASON);
  if (ladder.round === round) return ladder;
  if (ladder.played > 0) {
    const { rank } = ownPlace(standing(session, ladder));
    const forRank = ranges.find(([last]) => rank <= last)![1];
    // With what he has earned in the season, but not taken yet.
    const forGoals = goalsOf(ladder, SEASONAL).filter(goal => stateOf(ladder, goal) === 1);
    const prize = summed([...forRank, ...forGoals.flatMap(goal => goal.prize)]);
    send(session, '巅峰之战赛季奖励', ['本赛季已经结束，主公位列第{1}名，特赠厚礼。', rank].join(SEPARATOR), prize);
  }
  // Tier goals, with ids above 10, can be claimed once for good; season goals, 1 to 6, open again.
  const claimed = ladder.claimed.filter(id => id > TIER_GOALS);
  return Object.assign(ladder, { round, wins: 0, played: 0, claimed });
}

/**
 * Derived from the day's counters and not stored, so nothing has to be refilled: 10, plus 2
 * bought, less 11 played leaves 1.
 */
const energy = (session: Session): number => ENERGY + done(session, 'ladderEnergy', 'today') - done(session, 'ladder', 'today');
const purchasesLeft = (session: Session): number => PURCHASES - done(session, 'ladderEnergy', 'today');

/** One for each bout: more the higher he stands, as far as he has heroes for them. */
const countOfTeams = ({ tier }: Ladder): number => (tier < 3 ? 1 : tier < 5 ? 2 : 3);
/**
 * Sides without fighters drop out and the later ones move up, so the length of this list is the
 * number of bouts.
 */
const teamsFor = (session: Session): Side[] =>
  sidesOf(session, LINE_UP, countOfTeams(ladderOf(session))).filter(({ fighters }) => fighters.length > 0);

// The idle income.

const hourly = ({ tier }: Ladder): number => 30 + 10 * tier;
/**
 * At tier 4 an hour yields 30 + 40 = 70, so five hours give 350 and twelve or more 840. The rate
 * is that of the present tier for the whole time, so rising before collecting pays.
 */
const stored = (ladder: Ladder): number =>
  Math.floor((Math.min(now() - ladder.collected, STORE_HOURS * HOUR) / HOUR) * hourly(ladder));

// What there is to claim.

/** Those of the season, by their numbers from 1 on: so often won or played. */
const seasonGoals = [
  ['赛季内完成{1}场比赛', 'played', 1, 50],
  ['赛季内获胜{1}场', 'wins', 1, 80],
  ['赛季内完成{1}场比赛', 'played', 5, 100],
  ['赛季内获胜{1}场', 'wins', 3, 150],
  ['赛季内完成{1}场比赛', 'played', 10, 200],
  ['赛季内获胜{1}场', 'wins', 7, 300],
] as const;
/** The numbers of tiers follow this one. */
const TIER_GOALS = 10;
/**
 * The kinds are also the rtype of the messages and the bit positions in reds: 2 for a season goal
 * to claim, 4 for a tier goal, 6 for both.
 */
const SEASONAL = 1;
const BY_TIER = 2;

/**
 * Builds the goals with their present progress. Season goals read wins or played by name from the
 * ladder. Tier goals begin at tier 2: for i = 2 the id is 14, the name 都尉, the target 4 and the
 * prize 600, 300 and 3. A kind other than SEASONAL yields the tier goals.
 */
const goalsOf = (ladder: Ladder, kind: number) =>
  kind === SEASONAL
    ? seasonGoals.map(([text, deed, maxValue, coins], i) => ({
        id: i + 1,
        desc: [text, maxValue].join(SEPARATOR),
        nowValue: ladder[deed],
        maxValue,
        prize: [[COIN, coins]] as Pieces,
      }))
    : tiers.slice(1).map((name, i) => ({
        id: TIER_GOALS + i + 2,
        desc: ['段位达到{1}', name].join(SEPARATOR),
        nowValue: ladder.best,
        maxValue: i + 2,
        prize: [
          [COIN, 200 * (i + 1)],
          [ITEM_ZUANSHI, 100 * (i + 1)],
          [ITEM_ZHAOJINLIN, i + 1],
        ] as Pieces,
      }));

/**
 * 2 is claimed, 1 can be claimed, 0 isn't reached. Claimed is tested first, as the progress stays
 * full afterwards.
 */
const stateOf = ({ claimed }: Ladder, { id, nowValue, maxValue }: ReturnType<typeof goalsOf>[number]): number =>
  claimed.includes(id) ? 2 : Number(nowValue >= maxValue);
/** A bit for each tab. */
const reds = (ladder: Ladder): number =>
  [SEASONAL, BY_TIER].reduce(
    (bits, kind) => bits | (goalsOf(ladder, kind).some(goal => stateOf(ladder, goal) === 1) ? 1 << kind : 0),
    0,
  );

/** By the last rank that has it. */
const ranges: readonly (readonly [last: number, prize: Pieces])[] = [1, 2, 3, 10, 30, 60, PLAYERS + 1].map((last, i) => [
  last,
  [
    [COIN, 300 * (7 - i)],
    [ITEM_ZUANSHI, 60 * (7 - i)],
    [ITEM_GOLD, 20_000 * (7 - i)],
  ],
]);

function tellGoals(session: Session, rtype: number): void {
  const ladder = ladderOf(session);
  const told = { score: ladder.score, lvName: tiers[ladder.tier - 1], reds: reds(ladder) };
  // Both kinds of goals share one message; another rtype gets the prizes by rank.
  if (rtype === SEASONAL || rtype === BY_TIER) {
    const list = goalsOf(ladder, rtype).map(goal => ({ ...goal, state: stateOf(ladder, goal), items: records(goal.prize) }));
    session.push('GC_KINGBATTLE_REWARD_QUERY', { rtype, ...told, lvNameMax: tiers[ladder.best - 1], list });
    return;
  }
  // A range stores its last rank only, so the first one comes from the range before it.
  const list = ranges.map(([maxRank, prize], i) => ({ minRank: firstPlace(ranges, i), maxRank, items: records(prize) }));
  session.push('GC_KINGBATTLE_REWARD_RANK', { ...told, rank: ownPlace(standing(session, ladder)).rank, list });
}

// Matches.

/** Whoever wins more bouts; at a tie the last one counts twice. */
const isWon = (bouts: readonly Battle[]): boolean =>
  2 * bouts.filter(({ won }) => won).length + Number(bouts.at(-1)!.won) > bouts.length;

/**
 * Sorts all rivals by how far their totals lie from the player's and draws one of the six nearest,
 * so that pressing again can bring somebody else.
 */
function findFoe(session: Session): Rival {
  const { total, round } = ladderOf(session);
  const distance = (other: Rival) => Math.abs(totalOf(other, round) - total);
  const near = Array.from({ length: PLAYERS }, (_, i) => rival(i + 1)).sort((a, b) => distance(a) - distance(b));
  return near[Math.floor(Math.random() * 6)];
}

/**
 * Splits a total into tier and points: 380 shows as tier 4 with 80. Beyond 700 the points may pass
 * 100, as the last tier has no end.
 */
const roleRecord = (roleBase: object, total: number) => {
  const lvIcon = tierOf(total);
  return { roleBase, lvIcon, lvName: tiers[lvIcon - 1], score: total - (lvIcon - 1) * FULL };
};

/**
 * Fights the whole match at once, though the client sees it bout by bout. It needs at least one
 * own team, because isWon reads the last bout.
 */
function playMatch(session: Session, foe: Rival): void {
  const match = session.state(Match);
  const ladder = ladderOf(session);
  const own = teamsFor(session);
  const others = rivalTeams(foe);
  const bouts = own.map((side, i) => fight(side, others[i], Date.now() + i));
  // With two bouts, one each, a won last bout makes 2 + 1 > 2 and a lost one 2 + 0, which isn't
  // more. With three, a single win never suffices: 3 isn't more than 3.
  const won = isWon(bouts);
  const { change, promoted } = ladder.advance(won);
  // This count is what spends the energy, so drawing an opponent costs nothing until the match is
  // played.
  did(session, 'ladder');
  train(session, won);

  const id = ++ladder.lastFight;
  const fought = { id, rival: foe.number, won, change, time: now(), isAttack: true, replays: bouts.map(({ replay }) => replay) };
  // Makes a new list with the newest first, cut to its limit.
  ladder.fights = [fought, ...ladder.fights].slice(0, MOST_FIGHTS);

  const { score } = roleRecord({}, totalOf(foe));
  // He has no points below 0 to lose.
  const theirs = Math.max(-change, -score);
  // In this order: won, own points after, his points after, own change, his change. From 20
  // against 85 a win gives 1|45|60|25|-25. A sixth part, 1 or 0, follows only when this match
  // decided a promotion.
  const outcome = [Number(won), ladder.score, score + theirs, change, theirs];
  const param = [...outcome, ...(promoted === undefined ? [] : [Number(promoted)])].join('|');
  // Cleared so that a repeated confirmation finds no opponent and can't play, or pay for, a second
  // match.
  match.foe = 0;
  match.series = String(id);
  // The first bout is shown below, so the client will ask for the second.
  match.next = 2;
  match.param = param;
  session.push('GC_KINGBATTLE_AFTER_FIGHT_TEAM', { videoUuid: match.series, teamCnt: bouts.length });
  showBattle(session, bouts[0], finishOf(match));
}

const finishOf = ({ param }: Match): Finish => ({ type: SERIES, isVideo: 0, param });

export const fights: Feature['fights'] = {
  [LINE_UP]: { foes: () => [], teams: session => countOfTeams(ladderOf(session)), ended: () => null },
  [SERIES]: {
    foes: () => [],
    ended: () => null,

    /** The next bout of the present match, or one that the player wants to see again. */
    kept(session, id, bout) {
      const found = keptBout(ladderOf(session), id, bout, PANEL);
      const match = session.state(Match);
      if (!found) return;
      // A replay from the log, or a bout out of turn, keeps only its own result. Without this,
      // watching an old fight would show the points of the present match again and move its
      // counter.
      if (id !== match.series || bout !== match.next) return { ...found, finish: { ret: found.finish.ret } };
      match.next++;
      return { ...found, finish: finishOf(match) };
    },
  },
};

/**
 * Sends the whole state of the main screen. The cached score is what one more win would reach and
 * isn't capped: at 80 it is 105 against a maximum of 100. In the last tier the maximum is 0 and
 * the next name is empty.
 */
function tell(session: Session): void {
  const ladder = ladderOf(session);
  const { tier, score } = ladder;
  const isLast = tier === LAST;
  session.push('GC_KINGBATTLE_QUERY', {
    data: {
      state: 1,
      leftTime: phaseOf(SEASON).left,
      rank: ownPlace(standing(session, ladder)).rank,
      score,
      maxScore: isLast ? 0 : FULL,
      cacheScore: isLast || ladder.isPromotion ? 0 : score + GAIN,
      lvIcon: tier,
      lvName: tiers[tier - 1],
      lvNameNext: tiers[tier] ?? '',
      upgradeResults: ladder.games,
      rewardRed: Number(reds(ladder) > 0),
      warOrderRed: Number(isPassReady(session)),
      teamCnt: teamsFor(session).length,
      tiliCnt: energy(session),
      tiliCost: PRICE,
      tiliLeftBuyCnt: purchasesLeft(session),
      hangOutCnt: stored(ladder),
      hangOutCntMax: STORE_HOURS * hourly(ladder),
      hangOutPer: hourly(ladder),
      hangTime: now() - ladder.collected,
    },
    loveIcon: loveIcons(session, 'ladder'),
  });
}

export const plays: Feature['plays'] = {
  [PANEL]: () => ({ actType: 2, state: 1, leftTime: phaseOf(SEASON).left, boardType: BOARD }),
};
export const boards: Feature['boards'] = {
  [BillboardDefine.DIANFENG_NORMAL]: { own: session => ladderOf(session).total, other: rival => totalOf(rival) },
};
export const deeds: Feature['deeds'] = { ladder: ['参加巅峰之战{1}场', PANEL] };
export const path: Feature['path'] = [[41, 'ladder', 1, '参加一场巅峰之战，争取段位']];
export const dots: Feature['dots'] = {
  [RoleSystemId.ROLE_SYSTEM_ID10007]: session => reds(ladderOf(session)) > 0 || isPassReady(session),
};

export const answers: Answers = {
  CG_KINGBATTLE_QUERY: tell,

  CG_KINGBATTLE_MATCH(session) {
    if (!hasSaved(session, LINE_UP) || teamsFor(session).length === 0) {
      session.push('GC_KINGBATTLE_MATCH_ERR', { ret: 1, teamIndex: 1 });
      return;
    }
    if (energy(session) <= 0) {
      session.push('GC_KINGBATTLE_MATCH_ERR', { ret: 2 });
      return;
    }
    // The number is kept here because the confirmation carries no opponent. Drawing again replaces
    // it.
    const foe = findFoe(session);
    session.state(Match).foe = foe.number;
    session.push('GC_KINGBATTLE_MATCH', {
      me: roleRecord(ownRole(session), ladderOf(session).total),
      target: roleRecord(roleOf(foe), totalOf(foe)),
    });
  },

  /** Sent again by each further press. */
  CG_KINGBATTLE_MATCH_OK(session) {
    const { foe } = session.state(Match);
    if (foe) playMatch(session, rival(foe));
  },

  CG_KINGBATTLE_TILI_BUY(session) {
    // The limit is tested before charging, so a player without purchases left isn't charged.
    if (purchasesLeft(session) <= 0 || !charge(session, [[ITEM_ZUANSHI, PRICE]])) return;
    did(session, 'ladderEnergy');
    session.push('GC_KINGBATTLE_TILI_BUY', {});
    tell(session);
  },

  CG_KINGBATTLE_HANG_GET(session) {
    const ladder = ladderOf(session);
    const coins = stored(ladder);
    // With less than one coin stored the time is left alone and goes on adding up. Taking coins
    // restarts it, and the fraction of a coin is dropped.
    if (coins > 0) {
      give(session, [[COIN, coins]]);
      announce(session, ['领取了{1}×{2}', itemRecord(COIN).name, coins].join(SEPARATOR));
      ladder.collected = now();
    } else announce(session, '暂无挂机奖励');
    tell(session);
  },

  CG_KINGBATTLE_LOGS(session) {
    session.push('GC_KINGBATTLE_LOGS', {
      list: ladderOf(session).fights.map(({ id, rival: number, won, change, time, replays }) => ({
        time,
        roleBase: roleOf(rival(number)),
        isWin: Number(won),
        videoUuid: String(id),
        jifenChange: change,
        teamCnt: replays.length,
      })),
    });
  },

  CG_KINGBATTLE_LOG_QUERY(session, { videoUuid }) {
    const fought = ladderOf(session).fights.find(({ id }) => String(id) === videoUuid);
    if (!fought) return;
    // The sides of the first bout stand for the whole fight.
    const [atkRoleBase, defRoleBase] = fought.replays[0].map(side => (side as Side).role);
    session.push('GC_KINGBATTLE_LOG_QUERY', { atkRoleBase, defRoleBase, ...boutRecords(fought) });
  },

  CG_KINGBATTLE_REWARD_QUERY: (session, { rtype }) => tellGoals(session, rtype),

  CG_KINGBATTLE_REWARD_GET(session, { rtype, id }) {
    // This may close the season first. Goals that were still open have then gone out by mail and
    // their progress is back at 0, so they aren't paid twice.
    const ladder = ladderOf(session);
    const goal = goalsOf(ladder, rtype).find(goal => goal.id === id);
    // The client sends just an id; the server itself decides whether the goal exists and is ready.
    if (goal && stateOf(ladder, goal) === 1) {
      ladder.claimed.push(id);
      give(session, goal.prize);
    }
    // Also when it belongs to a season that has just ended.
    tellGoals(session, rtype);
  },
};
