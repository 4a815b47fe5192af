import type { Feature, Pieces, Session } from '../../../../server';
import { records } from '../../../../server/bag';
import { runOf } from '../../../../server/calendar';
import { leftThisMonth, leftThisWeek } from '../../../../server/clock';
import { done } from '../../../../server/deeds';
import { Player } from '../../../../server/player';
import { ItemDefine } from '../../../core/ids/ItemDefine';
import { SEPARATOR } from '../../../net/separators';
import { ClaimState } from '../../../ui/ClaimState';
import { PanelDefine } from '../../../ui/PanelDefine';
import { textOf } from '../../task/server';

const { ITEM_ZUANSHI, ITEM_ZHAOJINLIN, ITEM_SPEEDCARD, ITEM_YINGHUN, ITEM_JINJIEGUO } = ItemDefine;
const { PANEL_ID_43, PANEL_ID_65, PANEL_ID_3760, PANEL_ID_3761, PANEL_ID_8040, PANEL_ID_8091 } = PanelDefine;
const MONTH = 65_001;
const LOGINS = 3761_001;
const DRAWS = 8091_001;
/** As daily tasks count it, once a day. */
const LOGIN = 'login';

const { OPEN, READY, TAKEN } = ClaimState;

/** `isReached` by now; what was taken counts until the event comes anew. */
function stateOf(session: Session, event: number, id: number, isReached: boolean): number {
  if (runOf(session, event).counts[`taken${id}`]) return TAKEN;
  return isReached ? READY : OPEN;
}

interface Entry {
  id: number;
  state: number;
  prize: Pieces;
}

/** An entry that is ready can be taken once. */
function taking(event: number, list: (session: Session) => readonly Entry[]) {
  return {
    red: (session: Session) => list(session).some(({ state }) => state === READY),
    take(session: Session, id: number) {
      const entry = list(session).find(entry => entry.id === id);
      if (entry?.state !== READY) return null;
      runOf(session, event).counts[`taken${id}`] = 1;
      return entry.prize;
    },
  };
}

// The tasks of the month.

const tasks: readonly (readonly [deed: string, need: number, prize: Pieces])[] = [
  [LOGIN, 15, [[ITEM_ZUANSHI, 200]]],
  ['recruit', 60, [[ITEM_ZHAOJINLIN, 5]]],
  ['arena', 40, [[ITEM_ZUANSHI, 150]]],
  ['bounty', 40, [[ITEM_YINGHUN, 3000]]],
  ['tour', 80, [[ITEM_JINJIEGUO, 3000]]],
  ['sweep', 30, [[ITEM_SPEEDCARD, 5]]],
];

const monthTasks = (session: Session) =>
  tasks.map(([deed, max, prize], i) => {
    const id = i + 1;
    const cur = Math.min(done(session, deed, 'month'), max);
    const [text] = session.features.flatMap(({ deeds }) => (deeds?.[deed] ? [deeds[deed]] : []))[0];
    return { id, desc: textOf(text, max), cur, max, prize, state: stateOf(session, MONTH, id, cur >= max) };
  });

// The logins of the week.

const gifts: readonly Pieces[] = [
  [[ITEM_ZUANSHI, 30]],
  [[ITEM_YINGHUN, 500]],
  [[ITEM_ZHAOJINLIN, 1]],
  [[ITEM_JINJIEGUO, 500]],
  [[ITEM_SPEEDCARD, 1]],
  [[ITEM_ZUANSHI, 100]],
  [[ITEM_ZHAOJINLIN, 3]],
];

const weekLogins = (session: Session) =>
  gifts.map((prize, i) => {
    const day = i + 1;
    const isReached = done(session, LOGIN, 'week') >= day;
    return { id: day, day, desc: ['登录{1}天', day].join(SEPARATOR), prize, state: stateOf(session, LOGINS, day, isReached) };
  });

// Orders to recruit with, for levels and days.

const LEVEL = 1;
const DAY = 2;

/** What the next level takes; and where a reward waits each day. */
const ways = { [LEVEL]: PANEL_ID_8040, [DAY]: PANEL_ID_43 };

const draws: readonly (readonly [type: keyof typeof ways, need: number, orders: number])[] = [
  [LEVEL, 5, 2],
  [DAY, 2, 3],
  [LEVEL, 15, 3],
  [DAY, 3, 3],
  [LEVEL, 30, 5],
  [DAY, 5, 5],
  [LEVEL, 60, 8],
];

const drawTasks = (session: Session) =>
  draws.map(([taskType, needCnt, orders], i) => {
    const id = i + 1;
    const have = taskType === LEVEL ? session.state(Player).level : done(session, LOGIN);
    const prize: Pieces = [[ITEM_ZHAOJINLIN, orders]];
    const state = stateOf(session, DRAWS, id, have >= needCnt);
    return { id, taskType, panelID: ways[taskType], nowCnt: Math.min(have, needCnt), needCnt, state, prize };
  });

const isFinished = (session: Session) => drawTasks(session).every(({ state }) => state === TAKEN);

export const events: Feature['events'] = {
  [MONTH]: {
    group: PANEL_ID_43,
    screen: PANEL_ID_65,
    name: '月度任务',
    level: 12,
    left: leftThisMonth,
    tell: session =>
      session.push('GC_MONTHACT_DRUNK_QUERY', {
        leftTime: leftThisMonth(),
        list: monthTasks(session).map(({ prize, ...task }) => ({ ...task, reward: records(prize) })),
      }),
    ...taking(MONTH, monthTasks),
  },
  [LOGINS]: {
    group: PANEL_ID_3760,
    screen: PANEL_ID_3761,
    name: '登录福利',
    left: leftThisWeek,
    tell: session =>
      session.push('GC_VNLOGIN_QUERY', {
        panelID: PANEL_ID_3761,
        leftTime: leftThisWeek(),
        list: weekLogins(session).map(({ prize, ...login }) => ({ ...login, items: records(prize) })),
      }),
    ...taking(LOGINS, weekLogins),
  },
  [DRAWS]: {
    group: PANEL_ID_8091,
    screen: PANEL_ID_8091,
    name: '豪气招贤',
    tell: session =>
      session.push('GC_HAOQICHOU_QUERY', {
        taskList: drawTasks(session).map(({ prize, ...task }) => ({ ...task, reward: records(prize)[0] })),
      }),
    ...taking(DRAWS, drawTasks),
  },
};

export const shortcuts: Feature['shortcuts'] = {
  [PANEL_ID_8091]: {
    name: '豪气招贤',
    icon: 26,
    isLeft: true,
    place: 15,
    // It goes when all is taken.
    left: session => (isFinished(session) ? 0 : -1),
  },
};
