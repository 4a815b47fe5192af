/*
 * Plays the server's side of the memorial gate: it deals a board of paired heroes for the day,
 * turns cards for handkerchiefs and hands out rewards for pairs. The board is fetched through
 * boardOf, which deals a new one when the day has changed; reading it from the session directly
 * could give yesterday's. Turned cards go through decide, which stores their state and tells the
 * client. Handkerchiefs come in by the watch set at login, which follows the ingots spent.
 */
import type { Answers, Feature, Pieces, Session } from '../../../../server';
import { countOf, give } from '../../../../server/bag';
import { hasCard } from '../../../../server/cards';
import { leftToday, today } from '../../../../server/clock';
import { did } from '../../../../server/deeds';
import { shuffled } from '../../../../server/random';
import { heroes } from '../../../../server/world';
import { itemRecord } from '../../../../server/world/items';
import { ItemDefine } from '../../../core/ids/ItemDefine';

const { ITEM_ZUANSHI, ITEM_ZHAOJINLIN, ITEM_JUXIANQI } = ItemDefine;
/**
 * Must be even, as half as many heroes are dealt twice.
 */
const CARDS = 12;
/** So many ingots spent bring a handkerchief. */
const STEP = 100;
const ALL_AT_ONCE = 10;
/** Its picture; it never lies in the bag. */
const HANDKERCHIEF = 533;
/**
 * These three match CardState in StockMemorialItem and are sent as they are.
 */
const DOWN = 0;
const WAITS = 1;
const MATCHED = 2;

/**
 * The place in this list, plus 1, is the id that the client sends and that `taken` keeps, so a new
 * order would change what stored ids mean.
 */
const rewards: readonly { need: number; item: Pieces[number] }[] = [
  { need: 2, item: [ITEM_JUXIANQI, 2] },
  { need: 4, item: [ITEM_ZHAOJINLIN, 1] },
  { need: 6, item: [ITEM_ZUANSHI, 120] },
];

/** The board of the day, and how far the player has come with it. */
class Board {
  static readonly kept = 'memorialGate';
  day = 0;
  /** The hero on each card, two of a kind. */
  faces: number[] = [];
  states: number[] = [];
  taken: number[] = [];
  handkerchiefs = 2;
  /** Ingots. */
  spent = 0;

  begin({ isNew }: Session): void {
    if (!isNew) this.handkerchiefs = 14;
  }

  /**
   * Cards are matched in twos or all together, so this is a whole number: 4 matched cards make 2
   * pairs, and one that waits doesn't count.
   */
  get pairs(): number {
    return this.states.filter(state => state === MATCHED).length / 2;
  }
}

function boardOf(session: Session): Board {
  const board = session.state(Board);
  if (board.day === today()) return board;
  const chosen = shuffled(heroes.map((_, i) => i)).slice(0, CARDS / 2);
  // Fills the board that the session holds rather than replacing it. Handkerchiefs aren't listed,
  // so they last into the next day, while ingots short of a full hundred are dropped.
  return Object.assign(board, {
    day: today(),
    spent: 0,
    taken: [],
    states: Array(CARDS).fill(DOWN),
    faces: shuffled([...chosen, ...chosen]),
  });
}

/**
 * 2 is taken, 1 ready, 0 not reached: with 3 pairs the first reward, which needs 2, is at 1 and
 * the second, which needs 4, at 0.
 */
const stateOf = ({ taken, pairs }: Board, i: number) => (taken.includes(i + 1) ? 2 : pairs >= rewards[i].need ? 1 : 0);

export const gateHasNews = (session: Session): boolean => {
  const board = boardOf(session);
  return rewards.some((_, i) => stateOf(board, i) === 1);
};

/** Whether the player may turn all cards at once. */
const turnsAll = (session: Session) => hasCard(session, 'honour') || hasCard(session, 'lifetime');

function tell(session: Session): void {
  const board = boardOf(session);
  session.push('GC_PAIFANG_QUERY', {
    leftTime: leftToday(),
    nowUse: board.spent,
    nowCnt: board.handkerchiefs,
    matchCnt: board.pairs,
    list: board.faces.map((face, i) => {
      const { id, camp, rating } = heroes[face];
      return { id: i + 1, show: id, camp, grade: rating, state: board.states[i] };
    }),
    reward: rewards.map(({ need, item }, i) => ({ id: i + 1, item: itemRecord(...item), need, state: stateOf(board, i) })),
    yjCost: { ...itemRecord(ITEM_JUXIANQI, ALL_AT_ONCE), id: HANDKERCHIEF, icon: HANDKERCHIEF, name: '红丝帕' },
    rongyaoyk: Number(turnsAll(session)),
    costAdd: [STEP, 1],
  });
}

/** These cards are in this state now. */
function decide(session: Session, board: Board, places: readonly number[], state: number): void {
  // Stored before the push, since `pairs` is counted from the states.
  for (const place of places) board.states[place] = state;
  session.push('GC_PAIFANG_SELECT', {
    id: places.map(place => place + 1),
    state,
    nowCnt: board.handkerchiefs,
    matchCnt: board.pairs,
  });
}

export const helps: Feature['helps'] = {
  203: () => [
    '每翻开一张牌消耗一方红丝帕，翻出相同的两位武将即为配对。',
    '花费元宝可得红丝帕，牌面每日零点更换。',
    '配对越多，奖励越丰厚。',
  ],
};

export const answers: Answers = {
  CG_ASK_LOGIN(session) {
    session.watch(
      () => countOf(session, ITEM_ZUANSHI),
      (count, before) => {
        const board = boardOf(session);
        const spent = Math.max(before - count, 0);
        // Counts the hundreds crossed: with 70 spent before and 50 now it is 1 - 0, so one
        // handkerchief, and the 20 left over count on. `spent` must be raised after this, not
        // before.
        board.handkerchiefs += Math.floor((board.spent + spent) / STEP) - Math.floor(board.spent / STEP);
        board.spent += spent;
      },
    );
  },

  CG_PAIFANG_QUERY: tell,

  CG_PAIFANG_SELECT(session, { id }) {
    const board = boardOf(session);
    const place = id - 1;
    // An id off the board has no state and is refused here too, as is the card that waits, so it
    // can't be paired with itself.
    if (board.states[place] !== DOWN || board.handkerchiefs < 1) return;
    board.handkerchiefs--;
    did(session, 'gate');
    const waiting = board.states.indexOf(WAITS);
    if (waiting < 0) decide(session, board, [place], WAITS);
    else decide(session, board, [waiting, place], board.faces[waiting] === board.faces[place] ? MATCHED : DOWN);
  },

  CG_PAIFANG_SELECT_YJ(session) {
    const board = boardOf(session);
    if (!turnsAll(session) || board.handkerchiefs < ALL_AT_ONCE || board.pairs === CARDS / 2) return;
    // The price is the same however many cards are left, and a card that waits is matched along
    // with the rest.
    board.handkerchiefs -= ALL_AT_ONCE;
    decide(
      session,
      board,
      board.states.flatMap((state, place) => (state === MATCHED ? [] : [place])),
      MATCHED,
    );
  },

  CG_PAIFANG_GET(session, { id }) {
    const board = boardOf(session);
    const reward = rewards[id - 1];
    // Once `taken` has the id the state is 2, so a second request gives nothing.
    if (!reward || stateOf(board, id - 1) !== 1) return;
    board.taken.push(id);
    give(session, [reward.item]);
    session.push('GC_PAIFANG_GET', { id });
  },
};
