/*
 * Runs the weekly pass on the server: tasks bring merits, merits reach levels, and levels give
 * rewards. Merits, taken levels and the purchase are counts of the current run, so all of them
 * start afresh with the next one. What is open is worked out from these counts at each request.
 * Every claim is answered with the whole page, so the client never has to work out the new state
 * itself.
 */
import type { Answers, Feature, Pieces, Session } from '../../../../server';
import { give, purses, records } from '../../../../server/bag';
import { runOf } from '../../../../server/calendar';
import { leftThisWeek, now, WEEK } from '../../../../server/clock';
import { did, done } from '../../../../server/deeds';
import type { Event } from '../../../../server/feature';
import { itemRecord } from '../../../../server/world/items';
import { ItemDefine } from '../../../core/ids/ItemDefine';
import { SEPARATOR } from '../../../net/separators';
import { PanelDefine } from '../../../ui/PanelDefine';
import { sell } from '../../shop/server';
import { openDeeds, textOf } from '../../task/server';

const { ITEM_GOLD, ITEM_ZUANSHI, ITEM_ZHAOJINLIN, ITEM_SPEEDCARD, ITEM_JINJIEGUO, ITEM_YINGHUN } = ItemDefine;
const { PANEL_ID_208 } = PanelDefine;
const ID = 208_001;
/** The merits that the levels ask for. */
const MERIT = 1119;
const PRICE = 68;

/** Before that there is little that tasks could ask for. */
const FROM_LEVEL = 12;
const LEVELS = 15;
/**
 * Level i, counted from 0, needs 40 * (i + 1) merits: 40 for the first, 600 for the last.
 */
const STEP = 40;

// The states of a level, as the client knows them.
const CLOSED = 0;
const REACHED = 1;
const FREE_TAKEN = 2;
const ALL_TAKEN = 3;

/** They come by turns, more of each on higher levels. */
const prizes: Pieces = [
  [ITEM_GOLD, 5000],
  [ITEM_YINGHUN, 50],
  [ITEM_ZUANSHI, 20],
  [ITEM_JINJIEGUO, 50],
  [ITEM_ZHAOJINLIN, 1],
];
/**
 * The place wraps round the five prizes, so 5 is gold again.
 */
const pick = (place: number, factor: number): readonly [number, number] => {
  const [item, count] = prizes[place % prizes.length];
  return [item, count * factor];
};
/**
 * Levels 0 to 4 give 1, 5 to 9 give 2, and 10 to 14 give 3.
 */
const factorOf = (index: number) => 1 + Math.floor(index / prizes.length);
const freeOf = (index: number): Pieces => [pick(index, factorOf(index))];
/**
 * Twice the free count, and a second prize two places on. Level index 5 has factor 2: free it
 * gives 10000 gold, paid 20000 gold and 80 of ITEM_ZUANSHI.
 */
const paidOf = (index: number): Pieces => [pick(index, 2 * factorOf(index)), pick(index + 2, 2 * factorOf(index))];

/** What the paid tier brings at once. */
const atOnce: Pieces = [
  [ITEM_ZUANSHI, 680],
  [ITEM_ZHAOJINLIN, 5],
  [ITEM_SPEEDCARD, 3],
];

/** What each page of tasks asks for, as far as the player has come so far. */
const pages = {
  2: { span: 'today', merits: 10, deeds: { login: 1, march: 5, recruit: 1, strengthen: 3, arena: 2, tour: 3 } },
  3: { span: 'week', merits: 50, deeds: { login: 3, march: 40, bounty: 5, climb: 10, wish: 5, drill: 6 } },
} as const;
type Page = keyof typeof pages;
const isPage = (type: number): type is Page => type in pages;

/** A player of some weeks has come to the second level when he sees the pass for the first time. */
class Recruit {
  static readonly kept = 'pass';

  begin(session: Session): void {
    if (!session.isNew) countsOf(session).merits = 2 * STEP;
  }
}

/** Of this pass: the next one begins from nothing. */
const countsOf = (session: Session) => runOf(session, ID).counts;

function meritsOf(session: Session): number {
  // Called for its effect, not its result: Recruit may have to set the first merits before they
  // are read.
  session.state(Recruit);
  return countsOf(session).merits ?? 0;
}

// Makes merits an item like others: a task's prize goes through give, and lands in the counts of
// this run.
purses.set(MERIT, {
  count: meritsOf,
  set: (session, count) => void (countsOf(session).merits = count),
});

const isPaid = (session: Session) => countsOf(session).paid === 1;

function stateOf(session: Session, index: number): number {
  // A mark of 2 or 3 wins over the merits; without one they decide. With 50 merits index 0 is
  // reached at 40, and index 1 is closed until 80.
  const taken = countsOf(session)[`level${index}`] ?? 0;
  return taken || (meritsOf(session) < STEP * (index + 1) ? CLOSED : REACHED);
}

/** What the player gets now: what he has taken before he bought the paid tier is not given again. */
function open(session: Session, index: number): Pieces {
  const state = stateOf(session, index);
  return [
    ...(state === REACHED ? freeOf(index) : []),
    ...(isPaid(session) && (state === REACHED || state === FREE_TAKEN) ? paidOf(index) : []),
  ];
}

const levels = Array.from({ length: LEVELS }, (_, i) => i);

/**
 * Kept as a deed of its own, such as 'pass2-login', within the span of its page. So a claim lapses
 * with the day or week, and login on one page doesn't mark login on the other.
 */
const takenAs = (type: Page, name: string) => `pass${type}-${name}`;

function tasksOf(session: Session, type: Page) {
  const { span, merits, deeds } = pages[type];
  const known = session.reckon(openDeeds);
  return Object.entries(deeds).flatMap(([name, need], i) => {
    const [text, screen] = known.get(name) ?? [];
    // A deed without a text is left out, but i still counts it, so the ids of the others don't
    // shift.
    if (!text) return [];
    const count = Math.min(done(session, name, span), need);
    const isTaken = done(session, takenAs(type, name), span) > 0;
    const prize: Pieces = [[MERIT, merits], pick(i, 1)];
    return { id: i + 1, name, desc: textOf(text, need), screen, need, count, prize, status: isTaken ? 2 : count < need ? 0 : 1 };
  });
}

const hasTask = (session: Session, type: Page) => tasksOf(session, type).some(({ status }) => status === 1);
const hasLevel = (session: Session) => levels.some(i => open(session, i).length > 0);
/**
 * In the order of the client's tabs, as 0 or 1.
 */
const redsOf = (session: Session) => [hasLevel(session), hasTask(session, 2), hasTask(session, 3)].map(Number);

function times(session: Session) {
  // In seconds; the beginning is reckoned back one week from the end.
  const tsEnd = now() + runOf(session, ID).left;
  return { absActID: ID, tsBegin: tsEnd - WEEK, tsEnd, reds: redsOf(session) };
}

const tellLevels = (session: Session) =>
  session.push('GC_THEMETOKEN_REWARD_QUERY', {
    ...times(session),
    adDesc: '完成任务，积攒战功，逐级领取奖励',
    adItem: itemRecord(MERIT, meritsOf(session)),
    buyQOB: Number(isPaid(session)),
    list: levels.map(i => ({
      id: i + 1,
      rewardFree: records(freeOf(i)),
      rewardLock: records(paidOf(i)),
      status: stateOf(session, i),
      needProcess: STEP * (i + 1),
    })),
  });

const tellTasks = (session: Session, type: Page) =>
  session.push('GC_THEMETOKEN_TASK_QUERY', {
    ...times(session),
    type,
    taskList: tasksOf(session, type).map(({ id, desc, screen, need, count, prize, status }) => ({
      id,
      desc,
      curCnt: count,
      maxCnt: need,
      panelID: screen,
      status,
      reward: records(prize),
    })),
  });

const product = sell(
  { name: '进阶战令', cost: PRICE, icon: ITEM_ZUANSHI },
  session => {
    // Set before the push, since the client answers that by asking for the levels again.
    countsOf(session).paid = 1;
    give(session, atOnce);
    session.push('GC_THEMETOKEN_QOB_BUY', { reward: records(atOnce) });
  },
  isPaid,
);

const tellOffer = (session: Session) =>
  session.push('GC_THEMETOKEN_QOB_QUERY', {
    absActID: ID,
    rewardNow: records(atOnce),
    rewardOther: records(levels.flatMap(paidOf)),
    buyItem: product,
  });

const event: Event = {
  group: PANEL_ID_208,
  screen: PANEL_ID_208,
  name: '战令',
  level: FROM_LEVEL,
  left: leftThisWeek,
  red: session => redsOf(session).includes(1),
  tell: tellLevels,
};
export const events: Feature['events'] = { [ID]: event };

export const helps: Feature['helps'] = {
  90: () => [
    '一、完成每日任务与每周任务，可得战功。',
    '二、战功达到要求，即可领取该级战令的免费奖励。',
    ['三、花费{1}元解锁进阶战令，每级可多领一份进阶奖励，已达成的等级可补领。', PRICE].join(SEPARATOR),
    '四、战令于周日午夜结束，战功清零，未领取的奖励不再补发。',
  ],
};

export const answers: Answers = {
  // The client sends its tab plus one: 1 is the levels, 2 and 3 the tasks. Type 4 is the offer of
  // the paid tier.
  CG_THEMETOKEN_QUERY(session, { type }) {
    if (!runOf(session, ID).isOn) return;
    if (type === 1) tellLevels(session);
    else if (type === 4) tellOffer(session);
    else if (isPage(type)) tellTasks(session, type);
  },

  CG_THEMETOKEN_REWARD_GET(session, { id }) {
    const index = id - 1;
    // Ids run from 1 to 15; others get no answer.
    if (!runOf(session, ID).isOn || !levels.includes(index)) return;
    const prize = open(session, index);
    // The prize is worked out before the mark, for afterwards nothing would be open. A closed
    // level has an empty prize and must stay unmarked, or it would count as taken.
    if (prize.length > 0) countsOf(session)[`level${index}`] = isPaid(session) ? ALL_TAKEN : FREE_TAKEN;
    give(session, prize);
    tellLevels(session);
  },

  CG_THEMETOKEN_TASK_GET(session, { type, id }) {
    if (!runOf(session, ID).isOn || !isPage(type)) return;
    const task = tasksOf(session, type).find(task => task.id === id);
    // Only a finished task that is not yet taken pays; a repeated request just gets the list
    // again.
    if (task?.status === 1) {
      did(session, takenAs(type, task.name));
      give(session, task.prize);
    }
    tellTasks(session, type);
  },
};
