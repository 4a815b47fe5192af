/*
 * Keeps the daily spending targets and gives their rewards. What a player has reached and taken
 * lies in the counts of the event's run, and `reachedBy` moves it on whenever a state is asked
 * for, so even a look at the page can write. Targets are numbered from 1, while their array starts
 * at 0.
 */
import type { Feature, Pieces, Session } from '../../../../server';
import { records } from '../../../../server/bag';
import { runOf } from '../../../../server/calendar';
import { leftThisWeek, today } from '../../../../server/clock';
import { done } from '../../../../server/deeds';
import { ItemDefine } from '../../../core/ids/ItemDefine';
import { SEPARATOR } from '../../../net/separators';
import { ClaimState } from '../../../ui/ClaimState';
import { ownPages, TIMED } from '../numbers';

const { ITEM_GOLD, ITEM_ZUANSHI, ITEM_ZHAOJINLIN, ITEM_SPEEDCARD, ITEM_JINJIEGUO } = ItemDefine;
const ID = ownPages.spendingTargets * 1000 + 1;

const { OPEN, READY, TAKEN } = ClaimState;

/** Ingots to be spent on one day. */
const targets: readonly (readonly [need: number, items: Pieces])[] = [
  [100, [[ITEM_GOLD, 50_000]]],
  [200, [[ITEM_ZHAOJINLIN, 1]]],
  [400, [[ITEM_SPEEDCARD, 2]]],
  [800, [[ITEM_ZHAOJINLIN, 3]]],
  [
    1500,
    [
      [ITEM_ZUANSHI, 150],
      [ITEM_JINJIEGUO, 1000],
    ],
  ],
];

/** How many targets he has reached; today at most one more. */
function reachedBy(session: Session): number {
  const { counts } = runOf(session, ID);
  const { reached = 0 } = counts;
  // `reached` is also the index of the next target, so the check against the length must come
  // before the lookup. With 90 spent, 90 < 100 leaves it at 0; with 390 it becomes 1.
  if (counts.day === today() || reached >= targets.length || done(session, 'spend', 'today') < targets[reached][0])
    return reached;
  // Noting the day shuts the next target until tomorrow: 390 would cover the 200 as well, but
  // counts for one target only.
  counts.day = today();
  counts.reached = reached + 1;
  return reached + 1;
}

const takenAs = (number: number) => `taken${number}`;

function stateOf(session: Session, number: number): number {
  // Asked first, because a target that was taken still counts as reached.
  if (runOf(session, ID).counts[takenAs(number)]) return TAKEN;
  return number <= reachedBy(session) ? READY : OPEN;
}

function spentFor(session: Session, number: number): number {
  const [need] = targets[number - 1];
  const reached = reachedBy(session);
  // A reached target shows its full need, 100 of 100, whatever was spent on that day or later.
  if (number <= reached) return need;
  // The next one waits until tomorrow if one was reached today.
  const counts = number === reached + 1 && runOf(session, ID).counts.day !== today();
  return counts ? done(session, 'spend', 'today') : 0;
}

export const events: Feature['events'] = {
  [ID]: {
    group: TIMED,
    screen: ownPages.spendingTargets,
    name: '消费有礼',
    level: 15,
    left: leftThisWeek,
    red: session => targets.some((_, i) => stateOf(session, i + 1) === READY),
    tell: session =>
      session.push('GC_ABS_ACT_CONSUME_TARGET_QUERY', {
        absActId: ID,
        panelID: ownPages.spendingTargets,
        leftTime: leftThisWeek(),
        curNum: reachedBy(session),
        maxNum: targets.length,
        sunWinScoreMsg: targets.map(([need, items], i) => ({
          id: i + 1,
          desc: ['单日消费{1}元宝', need].join(SEPARATOR),
          cur: spentFor(session, i + 1),
          max: need,
          state: stateOf(session, i + 1),
          reward: records(items),
        })),
      }),
    take(session, number) {
      // A number outside the list has to be refused first, as `spentFor` and the reward both read
      // the array by it.
      if (!targets[number - 1] || stateOf(session, number) !== READY) return null;
      // From here on the state is TAKEN, so a second claim gets null.
      runOf(session, ID).counts[takenAs(number)] = 1;
      return targets[number - 1][1];
    },
  },
};

export const helps: Feature['helps'] = {
  105: () => [
    '一、活动期间，单日消费元宝达到数额，即可领取奖励。',
    '二、每日只可达标一次，次日开启下一档。',
    '三、未达标时，当日消费不计入次日。',
  ],
};
