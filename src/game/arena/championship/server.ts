/*
 * Answers the client's championship requests by pushing messages worked out from the clock, the
 * draw and the player's cup. Matches are numbered within their stage, and the winner of match m
 * goes on to match m >> 1 of the next one. Results between others are computed again whenever they
 * are asked for, while the player's own match is fought once and kept in the cup. For that reason
 * nothing here may ask for the winner of a stage that is not decided yet.
 */
import type { Answers, Feature, Session } from '../../../../server';
import { records } from '../../../../server/bag';
import { now } from '../../../../server/clock';
import { firstPlace } from '../../../../server/ranking';
import { SEPARATOR } from '../../../net/separators';
import { showBattle } from '../../battle/server';
import { matchTeams, settleBets } from './bets/server';
import {
  boutsOf,
  CLOSED,
  cupOf,
  FINAL,
  FIRST,
  isDecided,
  LINE_UP,
  moment,
  OVER,
  OWN,
  ownMatch,
  PREPARATION,
  pair,
  prizes,
  resultOf,
  roleNet,
  spanOf,
  winner,
} from './season/server';

/**
 * The index is the stage number, from CLOSED at 0 to OVER at 9. The client has the same list in
 * stages.ts, so both must change together.
 */
const names = ['尚未开启', '备战期', '128强', '64强', '32强', '16强', '8强', '4强', '决赛', '活动结束'];
/**
 * One text for each stage, in the order of names: 2 + 7 + 1 = 10. The seven stages from FIRST to
 * FINAL share theirs.
 */
const texts = [
  '新一届巅峰赛即将开启',
  '各路豪杰厉兵秣马，请布好三队阵容',
  ...Array.from({ length: 7 }, () => '三队依次交锋，胜两阵者晋级'),
  '本届巅峰赛已经落幕，名人堂中群雄留名',
];
/** Groups of eight: sixteen of them, then two, then the last four. These are the first numbers of the later ones. */
const SECOND = 17;
/**
 * Also the upper bound to which a requested group is clamped.
 */
const LAST = 19;
/** The stages with which they begin. */
const EIGHTHS = 5;
const SEMIFINALS = 7;

/** The stage with which a group begins, its place among those of its kind, and how many contestants it has. */
function groupAt(number: number): [first: number, index: number, size: number] {
  // Expects a number of at least 1. Group 3 gives index 2, which covers places 16 to 23 of the
  // draw.
  if (number < SECOND) return [FIRST, number - 1, 8];
  // 17 and 18 become indexes 0 and 1 of the eighths; 19 is the one group of four.
  return number < LAST ? [EIGHTHS, number - SECOND, 8] : [SEMIFINALS, 0, 4];
}

export const helps: Feature['helps'] = {
  123: () => [
    '常规赛前128名自动参加巅峰赛。',
    '从备战期到决赛，一路单场淘汰。',
    '每场比赛开打前可以下注，备战期可以为喜爱的选手助威。',
  ],
  126: () => [
    '每场比赛三队依次交锋，胜两阵者晋级。',
    '每个阶段先准备、再竞猜，然后开战并展示结果。',
    '准备阶段可以调整自己的三队阵容。',
  ],
};

/**
 * cupOf comes first because it settles a finished season and starts the new cup, on which
 * everything below depends.
 */
function tellOwn(session: Session): void {
  const cup = cupOf(session);
  settleBets(session);
  const { stage: state, round, left: leftTime } = moment();
  // When all is over, the champion still sees his final.
  const stage = Math.min(state, FINAL);
  // The player's place in the draw, halved once per stage: place 37 plays match 18 in stage 2 and
  // match 9 in stage 3.
  const match = stage >= FIRST ? ownMatch(cup, stage) : 0;
  // He is still in if he won the match before. In the first stage this holds by itself, since the
  // winner before it is whoever the draw put in that place, here the player.
  const isIn = stage < FIRST || winner(session, cup, stage - 1, ownMatch(cup, stage - 1)) === OWN;
  const isShown = isIn && stage >= FIRST;
  session.push('GC_KINGWAR_GOD_MYMATCH_QUERY', {
    state,
    leftTime,
    round,
    in32: Number(isIn && state !== CLOSED),
    teamInfo: isShown ? matchTeams(session, pair(session, cup, stage, match)) : [],
    end32Win: isShown ? resultOf(session, stage, match) : 0,
    pairsIndex: match,
    pairsState: stage,
  });
}

/** The contestants of a group, level by level as far as it is decided, and the numbers of its matches. */
function groupOf(session: Session, group: number) {
  const cup = cupOf(session);
  const [first, index, size] = groupAt(group);
  // A group of eight has four levels of 8, 4, 2 and 1 contestants. Level 0 holds those who enter,
  // which are the winners of the stage before the group's first.
  const levels = Array.from({ length: Math.log2(size) + 1 }, (_, level) => {
    const stage = first - 1 + level;
    // Of the two groups of the second round, two go on each.
    const isThere = (level === 0 ? moment().stage >= first : isDecided(stage)) && !(first === EIGHTHS && level === 3);
    const count = size / 2 ** level;
    // Undecided levels stay empty. Levels become known in order, so the flat list is only ever cut
    // short at its end and a position still tells its level.
    return isThere ? Array.from({ length: count }, (_, i) => winner(session, cup, stage, index * count + i)) : [];
  });
  // The first draw is known before the first match.
  if (first === FIRST && moment().stage === PREPARATION)
    levels[0] = Array.from({ length: size }, (_, i) => winner(session, cup, PREPARATION, index * size + i));
  // Numbers count through the whole stage, not the group: group 3 has matches 8 to 11, then 4 and
  // 5, then 2.
  const pairsList = Array.from({ length: Math.log2(size) }, (_, level) => {
    const count = size / 2 ** (level + 1);
    return Array.from({ length: count }, (_, i) => index * count + i);
  });
  return { roles: levels.flat().map(number => roleNet(session, number)), pairsList: pairsList.flat() };
}

export const fights: Feature['fights'] = { [LINE_UP]: { foes: () => [], ended: () => null } };

export const answers: Answers = {
  CG_KINGWAR_GOD_DOOR_QUERY(session) {
    cupOf(session);
    settleBets(session);
    const { stage: state, left: stateLeftTS } = moment();
    const [stateStartTS, stateEndTS] = spanOf(state);
    // While closed, the countdown runs to the start of the preparation; afterwards it runs to the
    // end of the season. The stages add up to 900 seconds and the closed one takes 30, so the
    // preparation begins with 870 left.
    const isRunning = state !== CLOSED;
    session.push('GC_KINGWAR_GOD_DOOR_QUERY', {
      data: {
        actState: Number(isRunning),
        actLeftTime: isRunning ? spanOf(OVER)[1] - now() : stateLeftTS,
        state,
        stateName: names[state],
        stateDesc: texts[state],
        stateStartTS,
        stateEndTS,
        stateLeftTS,
      },
      isMingRen: 1,
    });
  },

  CG_KINGWAR_GOD_MYMATCH_QUERY: tellOwn,

  CG_KINGWAR_GOD_MATCH_SCHEDULE_QUERY(session, { group }) {
    const queryType = Math.min(Math.max(group, 1), LAST);
    const { stage: state, round, left: leftTime } = moment();
    // At the preparation ownMatch is the bare place in the draw, so place 37 belongs to group 5.
    // This names his group of the first round, even later on.
    const myZu = Math.floor(ownMatch(cupOf(session), PREPARATION) / 8) + 1;
    session.push('GC_KINGWAR_GOD_MATCH_SCHEDULE_QUERY', {
      queryType,
      myZu,
      state,
      round,
      leftTime,
      ...groupOf(session, queryType),
    });
  },

  CG_KINGWAR_SAICHENG_QUERY(session) {
    session.push('GC_KINGWAR_SAICHENG_QUERY', {
      day: moment().stage,
      list: names.flatMap((name, day) =>
        day >= PREPARATION && day < OVER
          ? { day, startTS: spanOf(day)[0], desc: day === PREPARATION ? name : ['{1}比赛', name].join(SEPARATOR) }
          : [],
      ),
    });
  },

  CG_KINGWAR_GOD_COMBATVIDEO_QUERY(session, { state, pairsIndex }) {
    // An undecided stage gets no answer. Looking into it would fight the player's match early and
    // keep that result.
    if (state < FIRST || state > FINAL || !isDecided(state)) return;
    // Wraps the number into the stage: stage 6 has four matches, so 5 becomes 1.
    const match = pairsIndex % 2 ** (FINAL - state);
    session.push('GC_KINGWAR_GOD_COMBATVIDEO_QUERY', {
      state,
      pairsIndex: match,
      isWin: resultOf(session, state, match),
      roleBase: pair(session, cupOf(session), state, match).map(number => roleNet(session, number)),
    });
  },

  CG_KINGWAR_GOD_COMBATVIDEO(session, { state, pairsIndex, index }) {
    if (state < FIRST || state > FINAL || !isDecided(state)) return;
    // Bouts are counted from 1 by the client. An index beyond the last finds nothing, and no
    // battle is shown.
    const bout = boutsOf(session, cupOf(session), state, pairsIndex % 2 ** (FINAL - state))[index - 1];
    if (bout) showBattle(session, bout, { type: LINE_UP, isVideo: 1 });
  },

  CG_KINGWAR_GOD_RANK_REWARD(session) {
    session.push('GC_KINGWAR_GOD_RANK_REWARD', {
      godWarReward: prizes.map(([maxRank, prize], i) => ({
        minRank: firstPlace(prizes, i),
        maxRank,
        rewards: records(prize),
      })),
    });
  },
};
