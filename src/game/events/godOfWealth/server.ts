/*
 * Runs two weekly events on the server. In the prayer an item is paid, a reward is drawn at once
 * and kept in Offering, and bless mails it when the wait is over. In the tasks, deeds counted
 * elsewhere are turned into incense by payTasks, and incense buys the rewards of each group in
 * order. What is used up in a week lies in the counts of each run, while Offering is kept apart so
 * that it outlasts the week. Login catches up on both and sets the watches that go on doing so.
 */
import type { Answers, Feature, Pieces, Session } from '../../../../server';
import { announce } from '../../../../server/announce';
import { charge, countOf, give, records } from '../../../../server/bag';
import { runOf, stillRuns } from '../../../../server/calendar';
import { leftThisWeek, now } from '../../../../server/clock';
import { did, done } from '../../../../server/deeds';
import { oneOf } from '../../../../server/random';
import { itemRecord } from '../../../../server/world/items';
import { ItemDefine } from '../../../core/ids/ItemDefine';
import { SEPARATOR } from '../../../net/separators';
import { PanelDefine } from '../../../ui/PanelDefine';
import { send } from '../../mail/server';
import { isWelcomed, welcome } from '../draws/server';
import { FAIR, ownPages } from '../numbers';

const { ITEM_GOLD, ITEM_ZUANSHI, ITEM_ZHAOJINLIN, ITEM_SHENJIANGLING, ITEM_YINGHUN, ITEM_JINJIEGUO } = ItemDefine;
const INCENSE = 364;
const PRAYER = 8083_001;
const TASKS = 8084_001;

// One offering a day, for a week.

const WAIT = 300;
/**
 * The item and how much of it is taken. An offering is found again by its item id alone, so no
 * item may stand here twice.
 */
const offerings: Pieces = [
  [ITEM_GOLD, 100_000],
  [ITEM_ZUANSHI, 100],
  [ITEM_JINJIEGUO, 200],
  [ITEM_YINGHUN, 200],
  [INCENSE, 20],
  [362, 20],
  [307, 4],
  [308, 4],
];

/** Of each day's rewards one is sent, the later in the week the better. */
const days: readonly Pieces[] = Array.from({ length: 7 }, (_, i) => [
  [ITEM_ZUANSHI, 160 + 20 * i],
  [ITEM_ZHAOJINLIN, 4 + i],
  [ITEM_GOLD, 200_000 + 50_000 * i],
  ...(i > 3 ? ([[ITEM_SHENJIANGLING, 1]] as const) : ([[1003 + i, 1]] as const)),
]);

/**
 * Monday is 1 and Sunday, which getDay gives as 0, becomes 7. That makes day - 1 the place in the
 * table of days.
 */
const weekday = () => new Date().getDay() || 7;

/** What lies before the god. Whoever comes back in another week still gets something for it. */
class Offering {
  static readonly kept = 'wealthOffering';
  /**
   * The id of the offered item; 0 means that nothing lies there, and the other fields then do not
   * count.
   */
  item = 0;
  /**
   * The weekday of the offering, by which the view of rewards can hold back the one not yet sent.
   */
  day = 0;
  /** When the god gives for it, and what. */
  until = 0;
  /**
   * Drawn when the offering is made, so the later mail needs nothing from the run, which may have
   * changed by then.
   */
  reward: Pieces = [];
}

/** `day1` to `day7` are what he gave this week. */
const prayers = (session: Session) => runOf(session, PRAYER).counts;
/**
 * Needs a running event, nothing waiting before the god, and no reward noted for today. An
 * offering still waiting from yesterday therefore blocks a new one.
 */
const canPray = (session: Session) =>
  runOf(session, PRAYER).isOn && !session.state(Offering).item && !prayers(session)[`day${weekday()}`];

/** The reward comes by mail, also when the player has left meanwhile. */
function bless(session: Session): void {
  const offering = session.state(Offering);
  if (!offering.item || offering.until > now()) return;
  // Cleared ahead of the mail: both login and the watch call bless, and a second call must find
  // nothing to send.
  offering.item = 0;
  send(session, '财神赐福', '主公心诚，财神有感，特赐薄礼。', offering.reward);
  tellPrayer(session);
}

function tellPrayer(session: Session): void {
  const { item: offered, until } = session.state(Offering);
  // With item 0 nothing is found, and the client gets no time and an empty list, which it shows as
  // an invitation to offer.
  const offering = offerings.find(([item]) => item === offered);
  session.push('GC_ABS_ACT_CAISHEN_QUERY', {
    getLeftTime: offering ? Math.max(until - now(), 0) : 0,
    leftTime: leftThisWeek(),
    addItem: offering ? records([offering]) : [],
  });
}

// Tasks bring incense.

const tasks: readonly (readonly [deed: string, need: number, incense: number])[] = [
  ['arena', 5, 10],
  ['recruit', 10, 10],
  ['strengthen', 10, 8],
  ['copy', 5, 10],
  ['climb', 5, 10],
  ['bounty', 5, 10],
  ['tour', 10, 8],
  ['wish', 10, 12],
  ['tryLuck', 20, 15],
  ['shop', 5, 8],
];

/**
 * A reward's place in its group is the index the client uses, and the seventh has a need of 0.
 * Kept marks go by group and place, so moving a reward would give its mark to another.
 */
const groups: readonly (readonly (readonly [item: number, count: number, need: number])[])[] = [
  [
    [ITEM_GOLD, 50_000, 2],
    [ITEM_JINJIEGUO, 100, 3],
    [ITEM_YINGHUN, 100, 3],
    [1003, 1, 4],
    [ITEM_ZUANSHI, 60, 5],
    [ITEM_ZHAOJINLIN, 2, 6],
    [ITEM_SHENJIANGLING, 1, 0],
  ],
  [
    [ITEM_GOLD, 100_000, 4],
    [ITEM_JINJIEGUO, 200, 5],
    [ITEM_YINGHUN, 200, 5],
    [1004, 1, 6],
    [ITEM_ZUANSHI, 120, 8],
    [ITEM_ZHAOJINLIN, 4, 10],
    [505026, 30, 0],
  ],
  [
    [ITEM_GOLD, 200_000, 6],
    [ITEM_JINJIEGUO, 400, 8],
    [ITEM_YINGHUN, 400, 8],
    [1005, 1, 10],
    [ITEM_ZUANSHI, 288, 14],
    [ITEM_ZHAOJINLIN, 8, 18],
    [605026, 50, 0],
  ],
];

/**
 * The third reward of group 2 is 23. Numbers stay distinct as long as a group has fewer than ten
 * rewards.
 */
const numberOf = (group: number, index: number) => group * 10 + index;
/**
 * The same counts also hold the paid tasks under the names of their deeds; the dh before the
 * number keeps the two kinds apart.
 */
const exchanges = (session: Session) => runOf(session, TASKS).counts;

/** The next one of a group: the grand one comes last, for nothing. */
const nextOf = (session: Session, group: number) =>
  groups[group - 1]?.findIndex((_, i) => !exchanges(session)[`dh${numberOf(group, i + 1)}`]) + 1;

function tellTasks(session: Session): void {
  // Comes first, so that incense given here is already in the amount sent below.
  welcome(session, TASKS, [[INCENSE, 5]]);
  session.push('GC_ABS_ACT_CAISHEN_TASK_QUERY', {
    xianghuo: itemRecord(INCENSE, countOf(session, INCENSE)),
    leftTime: leftThisWeek(),
    itemGroup: groups.map((items, i) => ({
      groupID: i + 1,
      items: items.map(([item, count, need], j) => ({
        dhID: numberOf(i + 1, j + 1),
        index: j + 1,
        item: itemRecord(item, count),
        state: exchanges(session)[`dh${numberOf(i + 1, j + 1)}`] ?? 0,
        need,
      })),
    })),
  });
}

const { PANEL_ID_113, PANEL_ID_181, PANEL_ID_201, PANEL_ID_306, PANEL_ID_307, PANEL_ID_308 } = PanelDefine;
const { eggs, fireworks, flowers } = ownPages;
/**
 * The order is a preference: the first of these that runs is where the player is sent.
 */
const plays = [eggs, PANEL_ID_113, PANEL_ID_306, PANEL_ID_307, PANEL_ID_308, PANEL_ID_201, flowers, fireworks, PANEL_ID_181];

/** Where the player can do it. At the fair he is already: there it must be a play that runs. */
function wayTo(session: Session, screen: number): number {
  if (screen !== FAIR) return screen;
  // A run's id is its screen times 1000 plus 1, as 8083 has 8083001. If none of the plays runs,
  // the fair itself remains.
  return plays.find(play => runOf(session, play * 1000 + 1).isOn) ?? screen;
}

function tellList(session: Session): void {
  const { counts } = runOf(session, TASKS);
  // Collects the deeds that the features describe, each with its text first and its screen second.
  // Tasks whose deed has no text are left out of the list below, and taskID counts those that
  // remain.
  const texts = Object.fromEntries(session.features.flatMap(({ deeds = {} }) => Object.entries(deeds)));
  session.push('GC_ABS_ACT_CAISHEN_TASK_LIST', {
    taskList: tasks
      .filter(([deed]) => texts[deed])
      .map(([deed, needCnt, incense], i) => ({
        taskID: i + 1,
        desc: [texts[deed][0], needCnt].join(SEPARATOR),
        needCnt,
        nowCnt: Math.min(done(session, deed, 'week'), needCnt),
        state: counts[deed] ?? 0,
        rewards: records([[INCENSE, incense]]),
        panelID: wayTo(session, texts[deed][1]),
      })),
  });
}

/** Whoever has done a task has its incense at once. */
function payTasks(session: Session): void {
  const { isOn, counts } = runOf(session, TASKS);
  if (!isOn) return;
  // Reached this week and not yet paid. Several tasks may be due at once, for instance at login.
  const reached = tasks.filter(([deed, need]) => !counts[deed] && done(session, deed, 'week') >= need);
  for (const [deed, , incense] of reached) {
    // The mark is what keeps a task from being paid twice, as this function runs again while the
    // week's deeds still reach the need.
    counts[deed] = 1;
    give(session, [[INCENSE, incense]]);
  }
  // One message after the loop tells the sum, however many tasks were paid.
  if (reached.length > 0) session.push('GC_ABS_ACT_CAISHEN_TASK_UPDATE', { xianghuo: countOf(session, INCENSE) });
}

const canExchange = (session: Session) =>
  groups.some((items, i) => {
    // nextOf gives 0 when a whole group has been exchanged, which is then passed over. With two
    // had in group 1 it gives 3, whose need is 3 incense; the seventh needs 0 and so counts even
    // with none.
    const next = nextOf(session, i + 1);
    return next > 0 && items[next - 1][2] <= countOf(session, INCENSE);
  });

export const events: Feature['events'] = {
  [PRAYER]: {
    group: FAIR,
    screen: ownPages.wealthPrayer,
    name: '财神祈愿',
    level: 15,
    left: leftThisWeek,
    red: canPray,
    tell: tellPrayer,
  },
  [TASKS]: {
    group: FAIR,
    screen: ownPages.wealthTasks,
    name: '财神香火',
    level: 15,
    left: leftThisWeek,
    // Also lit before the first visit, when the welcome is still to be had.
    red: session => !isWelcomed(session, TASKS) || canExchange(session),
    tell: tellTasks,
  },
};

export const helps: Feature['helps'] = {
  99: () => [
    '一、完成任务可得香火，每周一重新计算。',
    '二、香火可逐件兑换宝物，前六件皆已换得，便可领取大奖。',
    '三、香火不足时，可在获取途径中购买。',
  ],
};

export const answers: Answers = {
  // First settles what came due while the player was away, then watches for the rest of the
  // session.
  CG_ASK_LOGIN(session) {
    // The same condition as in bless, put as a plain yes or no that changes when the wait ends.
    const isDue = () => session.state(Offering).item > 0 && session.state(Offering).until <= now();
    payTasks(session);
    bless(session);
    session.watch(isDue, () => bless(session));
    // What is watched is one flag for each task and not the counts: going from 1 to 4 of 5 leaves
    // the list alike, and the fifth changes it.
    session.watch(
      () => tasks.map(([deed, need]) => done(session, deed, 'week') >= need),
      () => payTasks(session),
    );
  },

  CG_ABS_ACT_CAISHEN_ADD_QUERY(session, { absActID }) {
    if (absActID === PRAYER) session.push('GC_ABS_ACT_CAISHEN_ADD_QUERY', { items: records(offerings) });
  },

  CG_ABS_ACT_CAISHEN_ADD(session, { absActID, itemID }) {
    const offering = offerings.find(([item]) => item === itemID);
    if (absActID !== PRAYER || !offering || !stillRuns(session, PRAYER)) return;
    if (!canPray(session)) {
      announce(session, '今日已祈愿，请明日再来');
      return;
    }
    // The last thing that can refuse. Nothing is written before the price is paid, and nothing
    // after it turns back.
    if (!charge(session, [offering])) return;
    const day = weekday();
    const rewards = days[day - 1];
    const reward = oneOf(rewards);
    const laid = session.state(Offering);
    laid.item = itemID;
    laid.day = day;
    laid.until = now() + WAIT;
    laid.reward = [reward];
    // The id of the drawn item does two things: it marks the day as used for canPray and tells the
    // view which reward to show as sent.
    prayers(session)[`day${day}`] = reward[0];
    // An offering is itself a deed, and counts towards the task that asks for tryLuck 20 times.
    did(session, 'tryLuck');
    tellPrayer(session);
  },

  CG_ABS_ACT_CAISHEN_VIEW(session, { absActID }) {
    if (absActID !== PRAYER) return;
    const counts = prayers(session);
    const { item: offered, day: offeredOn } = session.state(Offering);
    // The reward is noted as soon as it is drawn. While the offering still lies there its day
    // counts as not sent, so the player does not learn the reward before the mail.
    const isSent = (day: number) => counts[`day${day}`] && !(offered && offeredOn === day);
    session.push('GC_ABS_ACT_CAISHEN_VIEW', {
      canAddItems: days.map((items, i) => ({
        day: i + 1,
        items: records(items),
        addItem: isSent(i + 1) ? records(items.filter(([item]) => item === counts[`day${i + 1}`])) : [],
      })),
    });
  },

  CG_ABS_ACT_CAISHEN_TASK_LIST(session, { absActID }) {
    if (absActID === TASKS) tellList(session);
  },

  CG_ABS_ACT_CAISHEN_TASK_DH(session, { absActID, groupID, dhID }) {
    if (absActID !== TASKS || !stillRuns(session, TASKS)) return;
    // The server works out for itself which reward is due and then compares the client's dhID with
    // it. With two had in group 1 the due one is 13, so a request for 17 gets the board anew. A
    // finished or unknown group has no reward and ends the same way.
    const index = nextOf(session, groupID);
    const reward = groups[groupID - 1]?.[index - 1];
    // The board was drawn in another week.
    if (!reward || numberOf(groupID, index) !== dhID) {
      tellTasks(session);
      return;
    }
    // For the grand one this charges 0, so it goes through with no incense held.
    if (!charge(session, [[INCENSE, reward[2]]])) return;
    exchanges(session)[`dh${dhID}`] = 1;
    give(session, [[reward[0], reward[1]]]);
    // The first message marks the reward on the page, the second brings the incense that is left
    // after the payment.
    session.push('GC_ABS_ACT_CAISHEN_TASK_DH', { groupID, dhID });
    session.push('GC_ABS_ACT_CAISHEN_TASK_UPDATE', { xianghuo: countOf(session, INCENSE) });
  },
};
