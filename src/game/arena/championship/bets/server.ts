/*
 * Answers the messages about bets and cheers. Bets are kept per season: the first access in a new
 * season grants an allowance and empties the list. Each stage has one featured match, worked out
 * from season and stage, so every answer refers to the same match without storing it. Decided bets
 * are settled before the match is told, so the coin count already includes what they paid. A cheer
 * is kept in the cup as the favourite and its number of cheers.
 */
import type { Answers, Feature, Pieces, Session } from '../../../../../server';
import { announce } from '../../../../../server/announce';
import { charge, countOf, give, pay } from '../../../../../server/bag';
import { now } from '../../../../../server/clock';
import { inParts } from '../../../../../server/parts';
import { PLAYERS, rival } from '../../../../../server/world';
import { itemRecord } from '../../../../../server/world/items';
import { ItemDefine } from '../../../../core/ids/ItemDefine';
import { SEPARATOR } from '../../../../net/separators';
import { powerOfSides, teamRecord } from '../../server';
import {
  cupOf,
  endings,
  FINAL,
  FIRST,
  isBetting,
  isDecided,
  moment,
  NOBODY,
  OWN,
  PREPARATION,
  pair,
  resultOf,
  roleNet,
  teams,
  uuidOf,
  winner,
} from '../season/server';

const COIN = 501;
const ALLOWANCE = 300;
/** What the settlement says that it belongs to. */
const BETS = 2;
const MOST_CHEERS = 100;
/**
 * Contestants per message when the cheering board is sent.
 */
const PART = 40;

interface Bet {
  stage: number;
  match: number;
  /** 1 left, 2 right. */
  side: number;
  stake: number;
  /**
   * In hundredths, and fixed when the bet is placed; later odds don't change what it pays.
   */
  odds: number;
  /** Coins above the stake; less than 0 is lost. Nothing while nobody knows. */
  gain: number;
  /**
   * Keeps a bet from being paid or announced twice.
   */
  isSettled: boolean;
}

/** The bets of a season. */
class Stakes {
  static readonly kept = 'championshipBets';
  season = 0;
  bets: Bet[] = [];
}

/**
 * The keys are the numbers of the client's help topics, such as `HELP_MISC_127`.
 */
export const helps: Feature['helps'] = {
  127: () => [
    '竞猜阶段可为焦点之战的一方下注，每场一次。',
    '猜中按赔率返还竞猜币，猜错则失去押注。',
    '每届巅峰赛开始时可领取一份竞猜币，也可在巅峰商店中花掉它们。',
    '备战期的助威会让选手在本届比赛中更加勇猛。',
  ],
  182: () => ['本阶段没有焦点之战，请等候下一阶段的竞猜。'],
};

function stakesOf(session: Session): Stakes {
  const stakes = session.state(Stakes);
  const { season } = cupOf(session);
  // In the same season nothing is granted again, however often this is called.
  if (stakes.season === season) return stakes;
  give(session, [[COIN, ALLOWANCE]]);
  announce(session, ['新一届巅峰赛，获赠{1}×{2}', itemRecord(COIN).name, ALLOWANCE].join(SEPARATOR));
  // Changes the object that the session holds instead of replacing it, so the new season and the
  // empty list stay in its state.
  return Object.assign(stakes, { season, bets: [] });
}

/** The match of a stage on which everybody bets. */
const featured = (season: number, stage: number): number => (season * 7 + stage * 5) % 2 ** (FINAL - stage);

/** In hundredths: the likelier a victory, the less it pays. */
function oddsOf(session: Session, numbers: readonly number[]): number[] {
  // Squaring widens the gap: twice the power counts as four times the chance.
  const chances = numbers.map(number => powerOfSides(teams(session, number)) ** 2);
  // Equal sides both get 190. With chances of 4 to 1, the favourite gets 95 * 5 / 4, rounded to
  // 119, and the other 475. The limits keep a win above the stake, at 105 or more, and never
  // beyond nine times it.
  return chances.map(chance => Math.min(Math.max(Math.round((95 * (chances[0] + chances[1])) / chance), 105), 900));
}

/** Tells what has become of bets that are decided. */
export function settleBets(session: Session): void {
  const decided = stakesOf(session).bets.filter(({ stage }) => isDecided(stage));
  settle(session, cupOf(session), decided);
}

// Whoever has not come back since is told in the next season.
endings.push((session, cup) => settle(session, cup, session.state(Stakes).bets));

function settle(session: Session, cup: Parameters<typeof pair>[1], bets: readonly Bet[]): void {
  for (const bet of bets) {
    if (bet.isSettled) continue;
    const { stage, match, side } = bet;
    // `side` counts from 1, the pair from 0.
    const isWon = winner(session, cup, stage, match) === pair(session, cup, stage, match)[side - 1];
    // The payment includes the stake: 50 at 190 pays 95, a gain of 45. Fractions are dropped, so
    // 15 at 119 pays 17. A lost 50 pays nothing and gives a gain of -50.
    const paid = isWon ? Math.floor((bet.stake * bet.odds) / 100) : 0;
    bet.isSettled = true;
    bet.gain = paid - bet.stake;
    if (paid > 0) give(session, [[COIN, paid]]);
    // Sent after the payment, so `jingcaiBi` counts the new coins. The amount goes without its
    // sign, and `isWin` tells the direction.
    session.push('GC_KINGWAR_GOD_JINGCAI_WIN', {
      state: BETS,
      items: itemRecord(COIN, Math.abs(bet.gain)),
      jingcaiBi: countOf(session, COIN),
      isWin: Number(isWon),
    });
  }
}

function tellMatch(session: Session): void {
  const cup = cupOf(session);
  // Has to come before the coins are counted for `told`.
  settleBets(session);
  const { stage: state, round, left: leftTime } = moment();
  const told = { state, round, leftTime, jingCaiBi: itemRecord(COIN, countOf(session, COIN)) };
  // Outside the match stages there are no teams to send, and the client decides what to show from
  // the state.
  if (state < FIRST || state > FINAL) {
    session.push('GC_KINGWAR_GOD_JINGCAI', { ...told, pei: [0, 0] });
    return;
  }
  const match = featured(cup.season, state);
  const numbers = pair(session, cup, state, match);
  const bet = stakesOf(session).bets.find(({ stage }) => stage === state);
  session.push('GC_KINGWAR_GOD_JINGCAI', {
    ...told,
    teamInfo: matchTeams(session, numbers),
    pei: oddsOf(session, numbers),
    isGuess: bet?.side ?? 0,
    isWin: resultOf(session, state, match),
    pairsIndex: match,
  });
}

// Cheers.

const gifts: readonly (readonly [item: number, count: number, cheers: number])[] = [
  [ItemDefine.ITEM_GOLD, 5000, 1],
  [ItemDefine.ITEM_ZUANSHI, 20, 3],
  [COIN, 50, 5],
];

/** Of all others, and of the player. */
function cheersFor(session: Session, number: number): number {
  const { season, favourite, cheers } = cupOf(session);
  // Computed from number and season alone, so the board doesn't change between two questions.
  // Lower numbers tend to get more cheers; the player gets 12 to 20.
  const others = number === OWN ? 12 + (season % 9) : Math.round((PLAYERS - number) * 0.9) + ((number * 37 + season * 11) % 40);
  return others + (number === favourite ? cheers : 0);
}

export const matchTeams = (session: Session, numbers: readonly number[]) =>
  numbers.map(number => ({
    roleBase: roleNet(session, number),
    teamList: teams(session, number).map(side => ({ heroList: teamRecord(side).defence })),
    zhuWeiCnt: cheersFor(session, number),
  }));

const cheerNews = (session: Session): { time: number; desc: string }[] => {
  const { season, favourite } = cupOf(session);
  const nameOf = (number: number) => roleNet(session, number).roleBase.name;
  // Twelve cheers derived from the season, newest first: they lie 15, 55, 95 and so on before now.
  const others = Array.from({ length: 12 }, (_, i) => {
    const from = 1 + ((season + 17 * i) % 127);
    const to = 1 + ((season * 3 + 5 * i) % 24);
    return { time: now() - 40 * i - 15, desc: ['{1}为{2}呐喊助威', rival(from).name, nameOf(to)].join(SEPARATOR) };
  });
  if (favourite === NOBODY) return others;
  // The player's own cheer goes in front, so it is among the two news lines that the board shows.
  return [{ time: now(), desc: ['{1}为{2}呐喊助威', nameOf(OWN), nameOf(favourite)].join(SEPARATOR) }, ...others];
};

function tellCheers(session: Session): void {
  const { favourite } = cupOf(session);
  const isZhuWei = favourite === NOBODY ? '' : uuidOf(session, favourite);
  // The number is stored in each entry because sorting separates it from the index; ranks are
  // given after the sort.
  const list = Array.from({ length: PLAYERS }, (_, number) => ({ number, totalCnt: cheersFor(session, number) }))
    .sort((a, b) => b.totalCnt - a.totalCnt)
    .map(({ number, totalCnt }, i) => ({ role: roleNet(session, number), rank: i + 1, cnt: totalCnt, totalCnt }));
  const zwlist = cheerNews(session).slice(0, 2);
  // Each part repeats the news and the favourite, so the client can use whichever part it is
  // handling.
  for (const { part, isFirst, isEnd } of inParts(list, PART))
    session.push('GC_KINGWAR_ZHUWEI_QUERY', {
      list: part,
      isFirst,
      isEnd,
      zhuWeiMax: MOST_CHEERS,
      isZhuWei,
      zwlist,
    });
}

/** The player has thought about it until the next phase began. */
const tellLate = (session: Session) => announce(session, '来迟一步，本阶段已经结束');

export const answers: Answers = {
  CG_KINGWAR_GOD_JINGCAI: tellMatch,

  CG_KINGWAR_GOD_JINGCAI_CHECK(session) {
    const { stage } = moment();
    const cup = cupOf(session);
    if (stage < FIRST || stage > FINAL) return;
    session.push('GC_KINGWAR_GOD_JINGCAI_CHECK', {
      pei: oddsOf(session, pair(session, cup, stage, featured(cup.season, stage))),
    });
  },

  CG_KINGWAR_GOD_JINGCAI_DO(session, { uuid, yaCnt: stake }) {
    const { stage } = moment();
    const cup = cupOf(session);
    const { bets } = stakesOf(session);
    if (!isBetting() || stage < FIRST) return tellLate(session);
    // One bet per stage, and only for a positive stake; others are dropped without an answer.
    if (stake <= 0 || bets.some(bet => bet.stage === stage)) return;
    const match = featured(cup.season, stage);
    const numbers = pair(session, cup, stage, match);
    // An unknown uuid gives -1 + 1 = 0, which the next line rejects.
    const side = numbers.findIndex(number => uuidOf(session, number) === uuid) + 1;
    // Paying comes last among the checks, so a rejected bet costs nothing.
    if (side === 0 || !pay(session, [[COIN, stake]])) return;
    const pei = oddsOf(session, numbers);
    bets.push({ stage, match, side, stake, odds: pei[side - 1], gain: 0, isSettled: false });
    session.push('GC_KINGWAR_GOD_JINGCAI_DO', { uuid, pei, isGuess: side, jingCaiBi: countOf(session, COIN) });
  },

  CG_KINGWAR_GOD_JINGCAI_RECORD(session) {
    const cup = cupOf(session);
    // Splits the gain into two amounts that are never negative: -50 becomes a win of 0 and a loss
    // of 50. An open bet has 0 in both.
    session.push('GC_KINGWAR_GOD_JINGCAI_RECORD', {
      jingcaiRecord: stakesOf(session).bets.map(({ stage, match, side, stake, gain }) => ({
        roles: pair(session, cup, stage, match).map(number => roleNet(session, number)),
        state: stage,
        win: resultOf(session, stage, match),
        jingCai: side,
        yaCnt: stake,
        pairsIndex: match,
        yaWinCnt: Math.max(gain, 0),
        yaLosCnt: Math.max(-gain, 0),
      })),
    });
  },

  /** Who still waits before the board when the matches begin goes on to the bets. */
  CG_KINGWAR_ZHUWEI_QUERY: session => (moment().stage === PREPARATION ? tellCheers(session) : tellMatch(session)),

  CG_KINGWAR_ZHUWEI_DO_QUERY(session) {
    session.push('GC_KINGWAR_ZHUWEI_DO_QUERY', {
      list: gifts.map(([icon, cnt]) => ({ icon, cnt })),
      add: gifts.map(([, , cheers]) => cheers),
    });
  },

  CG_KINGWAR_ZHUWEI_DO(session, { uuid, type }) {
    const cup = cupOf(session);
    // Types count from 1; one outside the list finds no gift and is dropped below.
    const gift = gifts[type - 1];
    if (moment().stage !== PREPARATION) return tellLate(session);
    // One cheer per season: a favourite, once set, bars the next.
    if (!gift || cup.favourite !== NOBODY) return;
    const [item, count, cheers] = gift;
    const favourite = Array.from({ length: PLAYERS }, (_, i) => i).find(number => uuidOf(session, number) === uuid);
    const cost: Pieces = [[item, count]];
    // The contestant is checked before charging, so an unknown uuid costs nothing.
    if (favourite === undefined || !charge(session, cost)) return;
    Object.assign(cup, { favourite, cheers });
    // Sends the whole board again, with the new total and ranks.
    tellCheers(session);
  },

  CG_KINGWAR_ZHUWEI_RECORD: session => session.push('GC_KINGWAR_ZHUWEI_RECORD', { list: cheerNews(session) }),
};
