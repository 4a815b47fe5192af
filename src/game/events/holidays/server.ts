/*
 * Runs the server side of the two holidays: work brings material, material is spent on makings,
 * and makings and tasks earn prizes. What a player has reached is kept in the counts of the
 * holiday's run, under the deed names, "made", "found", "task1", "gift1" and so on, and task and
 * gift states are worked out from these at each reading. The login sets up the watch that hands
 * out material. Claims and paid makings change the counts, give the prize and then send the whole
 * page anew through tell.
 */
import type { Answers, Feature, Pieces, Session } from '../../../../server';
import { charge, countOf, give, records, summed } from '../../../../server/bag';
import { runOf, stillRuns } from '../../../../server/calendar';
import { did, done } from '../../../../server/deeds';
import type { Event } from '../../../../server/feature';
import { oneOf } from '../../../../server/random';
import { itemRecord } from '../../../../server/world/items';
import { ItemDefine } from '../../../core/ids/ItemDefine';
import { ClaimState, claimState } from '../../../ui/ClaimState';
import { PanelDefine } from '../../../ui/PanelDefine';
import { openDeeds, textOf } from '../../task/server';
import { TIMED } from '../numbers';

const { ITEM_GOLD, ITEM_ZUANSHI, ITEM_ZHAOJINLIN, ITEM_SPEEDCARD, ITEM_JINJIEGUO, ITEM_YINGHUN, ITEM_EXP } = ItemDefine;
const { PANEL_ID_5001, PANEL_ID_5051 } = PanelDefine;
/** What the two buttons make at once. */
const makes: Record<number, number> = { 1: 1, 2: 10 };

const { READY } = ClaimState;

interface Holiday {
  id: number;
  screen: number;
  name: string;
  material: number;
  /**
   * Sent as the labels of the two buttons, in the same order as the entries of makes.
   */
  words: readonly [one: string, ten: string];
  /** What the player does for it, how often, and what it brings besides material. */
  tasks: readonly (readonly [deed: string, need: number, prize: Pieces])[];
}

const holidays: readonly Holiday[] = [
  {
    id: 5001_001,
    screen: PANEL_ID_5001,
    name: '冬至暖宴',
    material: 1117,
    words: ['包1碗汤圆', '包10碗汤圆'],
    tasks: [
      ['march', 5, [[ITEM_ZUANSHI, 30]]],
      ['tour', 3, [[ITEM_ZHAOJINLIN, 1]]],
      ['recruit', 2, [[ITEM_SPEEDCARD, 1]]],
    ],
  },
  {
    id: 5051_001,
    screen: PANEL_ID_5051,
    name: '新春灯会',
    material: 1118,
    words: ['扎1盏花灯', '扎10盏花灯'],
    tasks: [
      ['arena', 2, [[ITEM_ZUANSHI, 30]]],
      ['bounty', 1, [[ITEM_ZHAOJINLIN, 1]]],
      ['climb', 3, [[ITEM_SPEEDCARD, 1]]],
    ],
  },
];

/** Whatever the player does in these ways brings one piece of material, so many in all. */
const work = ['march', 'tour', 'arena', 'bounty', 'climb', 'raise', 'recruit', 'strengthen', 'heroLevel'];
/**
 * Work yields at most 60 pieces per holiday, and its three tasks 10 each. That makes 90, enough
 * for the last gift at 80 makings.
 */
const MOST = 60;
const BY_TASK = 10;

/** In hundredths of a percent. */
const surprises: readonly (readonly [item: number, count: number, weight: number])[] = [
  [ITEM_ZUANSHI, 100, 100],
  [ITEM_ZHAOJINLIN, 1, 500],
  [ITEM_SPEEDCARD, 1, 900],
  [ITEM_ZUANSHI, 10, 1500],
  [ITEM_JINJIEGUO, 20, 2000],
  [ITEM_YINGHUN, 20, 2000],
  [ITEM_EXP, 2000, 1500],
  [ITEM_GOLD, 5000, 1500],
];

/** For so many makings. */
const gifts: readonly (readonly [need: number, prize: Pieces])[] = [
  [5, [[ITEM_GOLD, 20_000]]],
  [15, [[ITEM_ZUANSHI, 30]]],
  [30, [[ITEM_ZHAOJINLIN, 1]]],
  [45, [[ITEM_ZUANSHI, 80]]],
  [60, [[ITEM_ZHAOJINLIN, 2]]],
  [
    80,
    [
      [ITEM_ZUANSHI, 200],
      [ITEM_ZHAOJINLIN, 3],
    ],
  ],
];

/**
 * The live record of this holiday's run, not a copy: the callers below write into it to store
 * progress.
 */
const countsOf = (session: Session, { id }: Holiday) => runOf(session, id).counts;

/** How often the player has done it since the holiday began. */
function timesOf(session: Session, holiday: Holiday, deed: string): number {
  const counts = countsOf(session, holiday);
  // The first reading stores the total so far as the starting point, and later readings subtract
  // it. With 12 marches at first sight and 15 now, the result is 3. As this writes, even a check
  // for the red dot starts the count.
  counts[deed] ??= done(session, deed);
  return done(session, deed) - counts[deed];
}

/**
 * Tasks with their progress and state. The number comes from the place in the holiday's table,
 * before any are dropped, so "task3" means the same task even when the second isn't offered.
 * Reordering the table would mix up claims already stored.
 */
function tasksOf(session: Session, holiday: Holiday) {
  const known = session.reckon(openDeeds);
  return holiday.tasks.flatMap(([deed, need, prize], i) => {
    const [text] = known.get(deed) ?? [];
    // A deed without a text among the open ones is left out, so it can be neither seen nor
    // claimed.
    if (!text) return [];
    // Capped for display: seven marches against a need of 5 read as 5 of 5.
    const have = Math.min(timesOf(session, holiday, deed), need);
    const state = claimState(have, need, countsOf(session, holiday)[`task${i + 1}`] > 0);
    return { id: i + 1, desc: textOf(text, need), have, need, state, prize: [...prize, [holiday.material, BY_TASK]] as Pieces };
  });
}

const madeOf = (session: Session, holiday: Holiday) => countsOf(session, holiday).made ?? 0;

/**
 * Gifts measured by the makings so far. Unlike tasks, all share one count, so 16 makings make both
 * the gift at 5 and the one at 15 ready unless they are taken.
 */
const giftsOf = (session: Session, holiday: Holiday) =>
  gifts.map(([need, prize], i) => {
    const isTaken = countsOf(session, holiday)[`gift${i + 1}`] > 0;
    return { index: i + 1, need, prize, state: claimState(madeOf(session, holiday), need, isTaken) };
  });

/**
 * Sends the whole state of the page. The prizes are taken out of tasks and gifts and sent as item
 * records, under "item" for a task and "reward" for a gift.
 */
function tell(session: Session, holiday: Holiday): void {
  const { id, screen, material, words } = holiday;
  session.push('GC_HOLIDAY_QUERY', {
    absActID: id,
    leftTime: runOf(session, id).left,
    cnt: madeOf(session, holiday),
    task: tasksOf(session, holiday).map(({ prize, ...task }) => ({ ...task, item: records(prize) })),
    giftTask: giftsOf(session, holiday).map(({ prize, ...gift }) => ({ ...gift, id: gift.index, reward: records(prize) })),
    needItem: [itemRecord(material, makes[1]), itemRecord(material, makes[2])],
    panelID: screen,
    ad: 1,
    opDesc1: words[0],
    opDesc2: words[1],
  });
}

const isReady = ({ state }: { state: number }) => state === READY;

function eventOf(holiday: Holiday): [number, Event] {
  const { id, screen, name, material } = holiday;
  // The dot shows when ten can be made at once or something waits to be claimed. Nine pieces alone
  // don't light it.
  const red = (session: Session) =>
    countOf(session, material) >= makes[2] || tasksOf(session, holiday).some(isReady) || giftsOf(session, holiday).some(isReady);
  return [id, { group: TIMED, screen, name, inTurn: true, red, tell: session => tell(session, holiday) }];
}

export const events: Feature['events'] = Object.fromEntries(holidays.map(eventOf));

const rules = [
  '二、每次制作都有一份惊喜，制作越多，礼盒开得越多。',
  '三、完成节日任务，另有奖励。活动结束后，未领取的奖励不再补发。',
];
/**
 * The two texts differ just in the material they name; the shared rules follow.
 */
export const helps: Feature['helps'] = {
  196: () => ['一、活动期间出征、巡视、练将，凡有作为，皆可得糯米粉。', ...rules],
  201: () => ['一、活动期间出征、巡视、练将，凡有作为，皆可得彩纸。', ...rules],
};

/** That which is named, if it runs. */
const runningOf = (session: Session, id: number) => holidays.find(holiday => holiday.id === id && stillRuns(session, id));

/** All that he has done today, in whatever way. What he is said to have done long before brings nothing. */
const workOf = (session: Session) => work.reduce((sum, deed) => sum + done(session, deed, 'today'), 0);

export const answers: Answers = {
  CG_ASK_LOGIN(session) {
    // Compares today's work with the last value seen and pays out the difference. The count is by
    // day, so when a new day begins it drops, the difference is negative and nothing is given.
    session.watch(
      () => workOf(session),
      (now, before) => {
        for (const holiday of holidays) {
          const { isOn, counts } = runOf(session, holiday.id);
          // Cut to what is left under the limit: with 58 found and five new deeds, 2 pieces are
          // given. Each holiday keeps its own count.
          const found = Math.min(now - before, MOST - (counts.found ?? 0));
          if (!isOn || found <= 0) continue;
          counts.found = (counts.found ?? 0) + found;
          give(session, [[holiday.material, found]]);
        }
      },
    );
  },

  CG_HOLIDAY_MAKE(session, { absActID, op }) {
    const holiday = runningOf(session, absActID);
    const count = makes[op];
    // The charge stands last because it takes the material. An ended holiday or an unknown button
    // number must be refused before anything is paid.
    if (!holiday || !count || !charge(session, [[holiday.material, count]])) return;
    countsOf(session, holiday).made = madeOf(session, holiday) + count;
    did(session, 'holiday', count);
    // Each making is its own draw by weight, so ten may bring the same surprise several times. The
    // weights add up to 10,000.
    const won = Array.from({ length: count }, () => oneOf(surprises, ([, , weight]) => weight));
    // Equal items are added together, so two draws of 10 and one of 100 of the same item are given
    // and shown as 120.
    const prize = summed(won.map(([item, count]) => [item, count] as const));
    give(session, prize);
    session.push('GC_ABS_ACT_GET', { id: absActID, index: op, item: records(prize) });
    tell(session, holiday);
  },

  CG_HOLIDAY_GET_TASK(session, { absActID, id }) {
    const holiday = runningOf(session, absActID);
    if (!holiday) return;
    // The state is worked out afresh here, so the number sent by the client decides nothing but
    // which task is meant.
    const task = tasksOf(session, holiday).find(task => task.id === id);
    if (task?.state === READY) {
      // Marked before the prize is given, and the mark is what turns the state to taken, so a
      // second request finds nothing ready.
      countsOf(session, holiday)[`task${id}`] = 1;
      give(session, task.prize);
    }
    tell(session, holiday);
  },

  CG_HOLIDAY_GET_GIFT(session, { absActID, index }) {
    const holiday = runningOf(session, absActID);
    if (!holiday) return;
    const gift = giftsOf(session, holiday).find(gift => gift.index === index);
    if (gift?.state === READY) {
      countsOf(session, holiday)[`gift${index}`] = 1;
      give(session, gift.prize);
    }
    // Sent even when nothing was given, which brings a page with an outdated state up to date.
    tell(session, holiday);
  },

  // The numbers follow the order of the table, and the weights go out as they are, in hundredths
  // of a percent.
  CG_HOLIDAY_REWARD_QUERY: session =>
    session.push('GC_HOLIDAY_REWARD_QUERY', {
      list: surprises.map(([item, count, weight], i) => ({ id: i + 1, item: itemRecord(item, count), weight })),
    }),
};
