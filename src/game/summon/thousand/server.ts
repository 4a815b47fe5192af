/*
 * Runs the event on the server: groups of ten are drawn, at most one is kept in each of three
 * queues, and one queue is taken home. A drawn group first waits undecided in the session's state;
 * keeping moves it into its queue, while another draw overwrites it. Claiming hands out the heroes
 * and closes the cycle. Each request fetches the state through the same function, which starts it
 * afresh when the cycle has changed.
 */
import type { Answers, Feature, Session } from '../../../../server';
import { stillRuns } from '../../../../server/calendar';
import { DAY, leftThisWeek, thisWeek } from '../../../../server/clock';
import { did } from '../../../../server/deeds';
import { oneOf } from '../../../../server/random';
import { heroes, heroOf } from '../../../../server/world';
import { PanelDefine } from '../../../ui/PanelDefine';
import { fragmentsCome, fragmentsOf, heroJoins, heroShown } from '../server';

const { PANEL_ID_276 } = PanelDefine;
const ID = 276_001;
const FROM_LEVEL = 20;
const DRAWS = 1000;
const GROUP = 10;
/** The second cycle of a week begins after so many of its days. */
const FIRST_CYCLE = 4;

/** In percent, by grade; and how many of a hundred come whole. */
const odds = [
  { grade: 5, chance: 4 },
  { grade: 4, chance: 14 },
  { grade: 3, chance: 32 },
  { grade: 2, chance: 50 },
];
const WHOLE = 30;
const heaps = [10, 20, 30, 50];

/** A hero by his number, and how many fragments of him came: 0 is himself. */
interface Drawn {
  id: number;
  fragments: number;
}

class Thousand {
  static readonly kept = 'thousand';
  /** To which cycle the rest belongs. */
  cycle = 0;
  left = DRAWS;
  /** The queue whose group was taken home. */
  claimed = 0;
  /**
   * Queue 1 lies at index 0, and an empty array means that the queue is free.
   */
  queues: Drawn[][] = [[], [], []];
  /** The last group, and the queue that it was drawn for. The player has not kept it yet. */
  group: Drawn[] = [];
  queue = 0;
}

/**
 * Splits a week into four days and three. With five days left the first cycle runs for two more;
 * from exactly three days left on it is the second. Week 10 gives the numbers 20 and 21, so no two
 * cycles share one.
 */
function cycleNow() {
  const week = leftThisWeek();
  const second = (7 - FIRST_CYCLE) * DAY;
  const isFirst = week > second;
  return { number: 2 * thisWeek() + Number(!isFirst), idx: isFirst ? 1 : 2, left: isFirst ? week - second : week, week };
}

/**
 * The stored object is refilled in place, so an undecided group, the kept ones and the claim all
 * end with their cycle.
 */
function stateOf(session: Session): Thousand {
  const state = session.state(Thousand);
  const { number } = cycleNow();
  if (state.cycle !== number) Object.assign(state, new Thousand(), { cycle: number });
  return state;
}

/**
 * Empty itemData marks a whole hero; the client sorts and shows the cards by that.
 */
const record =
  (session: Session) =>
  ({ id, fragments }: Drawn) => ({
    heroSimple: [heroShown(session, id)],
    itemData: fragments > 0 ? [fragmentsOf(id, fragments)] : [],
    body: heroOf(id).body,
    weightLv: heroOf(id).rating,
  });

/**
 * In the second cycle leftTime equals endTime, by which the client knows that it counts down to
 * the end and not to a reset.
 */
function tell(session: Session): void {
  const { left, claimed, queues } = stateOf(session);
  const cycle = cycleNow();
  session.push('GC_THOUSAND_QUERY', {
    leftCnt: left,
    leftTime: cycle.left,
    endTime: cycle.week,
    idx: cycle.idx,
    status: claimed,
    heroList: queues.map(group => ({ heros: group.map(record(session)) })),
  });
}

/**
 * The grade is chosen first, then a hero of that grade, then his form: a whole hero of grade 5
 * comes in 4% × 30% = 1.2% of draws.
 */
function draw(): Drawn {
  const { grade } = oneOf(odds, ({ chance }) => chance);
  const { id } = oneOf(heroes.filter(hero => hero.grade === grade));
  return { id, fragments: Math.random() * 100 < WHOLE ? 0 : oneOf(heaps) };
}

const mayDraw = ({ left, claimed, queues }: Thousand) => claimed === 0 && left > 0 && queues.some(group => group.length === 0);

export const events: Feature['events'] = {
  [ID]: {
    group: PANEL_ID_276,
    screen: PANEL_ID_276,
    name: '千招选将',
    level: FROM_LEVEL,
    red: session => {
      const state = stateOf(session);
      return state.claimed === 0 && (mayDraw(state) || state.queues.some(group => group.length > 0));
    },
    tell,
    take(session, number) {
      const state = stateOf(session);
      const group = state.queues[number - 1] ?? [];
      if (state.claimed > 0 || group.length === 0) return null;
      // Set before anything is handed out, so a repeated claim is refused above.
      state.claimed = number;
      state.left = 0;
      const heroList = group.map(({ id, fragments }) =>
        fragments > 0 ? fragmentsCome(session, id, fragments) : heroJoins(session, id),
      );
      session.push('GC_THOUSAND_DRAWCARD_REWARD', { heroList });
      return [];
    },
  },
};

export const shortcuts: Feature['shortcuts'] = {
  [PANEL_ID_276]: { name: '千招选将', icon: 31, place: 9, isLeft: true, level: FROM_LEVEL, left: () => cycleNow().left },
};

export const helps: Feature['helps'] = {
  115: () => [
    '一、每轮可招将一千次，每十次为一组。',
    '二、招得的武将可暂存入队列，每个队列一组，存后不可更改。',
    '三、三个队列中，只能领取一组武将。领取后，本轮结束。',
    '四、每周两轮，分别于周一与周五零点开始。',
  ],
};

export const deeds: Feature['deeds'] = { thousand: ['千招选将{1}组', PANEL_ID_276] };

export const answers: Answers = {
  CG_THOUSAND_DRAWCARD_GET(session, { absActID, idx }) {
    if (absActID !== ID || !stillRuns(session, ID)) return;
    const state = stateOf(session);
    // Who has put away the last group without a decision sees it again.
    const isWaiting = state.claimed === 0 && state.left === 0 && state.group.length > 0;
    // A queue number outside 1 to 3 yields undefined, which is not 0 either, and is refused like a
    // full queue.
    if (!(mayDraw(state) || isWaiting) || state.queues[idx - 1]?.length !== 0) {
      tell(session);
      return;
    }
    // A waiting group is bound to the queue now asked for, so it can go elsewhere than where it
    // was first drawn for.
    state.queue = idx;
    if (!isWaiting) {
      state.left -= GROUP;
      state.group = Array.from({ length: GROUP }, draw);
      did(session, 'thousand');
    }
    session.push('GC_THOUSAND_DRAWCARD_GET', { heroList: state.group.map(record(session)), idx, leftCnt: state.left });
  },

  CG_THOUSAND_DRAWCARD_SELECTED(session, { absActID, idx }) {
    if (absActID !== ID) return;
    const state = stateOf(session);
    // Drawn for queue 1, a group cannot be kept in queue 2. A mismatch changes nothing, and the
    // player is told the state all the same.
    if (state.claimed === 0 && state.queue === idx && state.group.length > 0 && state.queues[idx - 1]?.length === 0) {
      state.queues[idx - 1] = state.group;
      state.group = [];
      // With no free queue left the remaining draws are forfeited.
      if (state.queues.every(group => group.length > 0)) state.left = 0;
    }
    tell(session);
  },
};
