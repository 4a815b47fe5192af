/*
 * Chooses the tasks of the day and the week, judges how far they are done and pays for them.
 * Everything is counted as deeds within a span: the work itself, each task or box taken, and the
 * activity points. tasksOf() and boxesOf() work out the present state from these counts on each
 * call, so the red dots, the messages and the claims all judge alike. A claim checks that state,
 * records the deed, gives the prize and answers. Chores alone remembers a choice: which deeds were
 * asked in which round.
 */
import type { Answers, Feature, Pieces, Session } from '../../../../server';
import { give, records } from '../../../../server/bag';
import { leftThisWeek, leftToday, thisWeek, today } from '../../../../server/clock';
import { did, done } from '../../../../server/deeds';
import { ItemDefine } from '../../../core/ids/ItemDefine';
import { RoleSystemId } from '../../../core/ids/RoleSystemId';
import { ClaimState, claimState } from '../../../ui/ClaimState';
import { openDeeds, textOf } from '../server';

const { ITEM_GOLD, ITEM_ZUANSHI, ITEM_ZHAOJINLIN, ITEM_XUANSHANGZHI, ITEM_JINJIEGUO, ITEM_YINGHUN } = ItemDefine;
const { ROLE_SYSTEM_ID101, ROLE_SYSTEM_ID107 } = RoleSystemId;

const DAILY = 1;
const WEEKLY = 2;
/**
 * The factor makes a week's tasks five times as long and as rich: 3000 silver for a daily task
 * becomes 15,000. The points needed for a box are not multiplied.
 */
const periods = {
  [DAILY]: { span: 'today', number: today, left: leftToday, factor: 1 },
  [WEEKLY]: { span: 'week', number: thisWeek, left: leftThisWeek, factor: 5 },
} as const;
type Type = keyof typeof periods;

const LOGIN = 'login';
const MOST = 10;
const POINTS = 10;
const { READY, TAKEN } = ClaimState;

/**
 * Handed out by place in the list, starting over after the fifth: the sixth task brings the same
 * as the first.
 */
const prizes: Pieces = [
  [ITEM_ZUANSHI, 20],
  [ITEM_ZHAOJINLIN, 1],
  [ITEM_XUANSHANGZHI, 20],
  [ITEM_JINJIEGUO, 30],
  [ITEM_YINGHUN, 100],
];
const SILVER = 3000;

/**
 * A task gives 10 points and there are at most 10 tasks, so the last box, at 100, takes a full
 * list with all of it claimed.
 */
const boxes: readonly (readonly [points: number, content: Pieces])[] = [
  [20, [[ITEM_GOLD, 10_000]]],
  [
    50,
    [
      [ITEM_ZUANSHI, 30],
      [ITEM_JINJIEGUO, 50],
    ],
  ],
  [
    80,
    [
      [ITEM_ZHAOJINLIN, 1],
      [ITEM_XUANSHANGZHI, 40],
    ],
  ],
  [
    100,
    [
      [ITEM_ZUANSHI, 80],
      [ITEM_ZHAOJINLIN, 2],
    ],
  ],
];

/** What a player has been asked to do today, and this week. */
class Chores {
  static readonly kept = 'chores';
  rounds = new Map<number, number>();
  asked = new Map<number, string[]>();

  /** Others each day. What he learns in the course of it is added while there is room, so that each keeps its place. */
  of(session: Session, type: Type): string[] {
    // A new round empties the list, and so does the first call, when no round is stored yet. After
    // that asked has an entry for this type.
    const round = periods[type].number();
    if (this.rounds.get(type) !== round) this.asked.set(type, []);
    this.rounds.set(type, round);
    const asked = this.asked.get(type)!;
    if (asked.length >= MOST) return asked;
    // Deeds without a number of times are never asked, nor is one that is already in the list.
    const others = [...openDeeds(session)].flatMap(([name, [, , times]]) => (times && !asked.includes(name) ? name : []));
    // A shuffle that comes out the same for the same deeds, round and type. For i = 2, round 3 and
    // type 1 it is (74 + 33 + 1) % 101 = 7. The login gets -1 and comes first among those added.
    const order = new Map(others.map((name, i) => [name, name === LOGIN ? -1 : (i * 37 + round * 11 + type) % 101]));
    // Newcomers go to the end and fill just the room left: with 7 asked, at most 3 more.
    asked.push(...others.sort((a, b) => order.get(a)! - order.get(b)!).slice(0, MOST - asked.length));
    return asked;
  }
}

const times = (pieces: Pieces, factor: number): Pieces => pieces.map(([item, count]) => [item, count * factor]);

/** What is asked of the player, and how far he is. */
function tasksOf(session: Session, type: Type) {
  const { span, factor } = periods[type];
  const deeds = openDeeds(session);
  return session
    .state(Chores)
    .of(session, type)
    .flatMap((name, i) => {
      // A deed that is no longer open drops out, but i still counts it, so the tasks after it keep
      // their ids.
      const [text, screen, perDay = 1] = deeds.get(name) ?? [];
      if (!text) return [];
      const need = perDay * factor;
      const now = Math.min(done(session, name, span), need);
      // What was taken is recorded under the place in the list, not the name. If a place changed
      // within the span, the claim would pass to another task.
      const isTaken = done(session, `task${type}-${i + 1}`, span) > 0;
      const prize = times([prizes[i % prizes.length], [ITEM_GOLD, SILVER]], factor);
      return { id: i + 1, text, screen, need, now, prize, state: claimState(now, need, isTaken) };
    });
}

const pointsOf = (session: Session, type: Type) => done(session, `points${type}`, periods[type].span);

const boxesOf = (session: Session, type: Type) =>
  boxes.map(([need, content], i) => {
    const isTaken = done(session, `taskBox${type}-${i + 1}`, periods[type].span) > 0;
    const state = claimState(pointsOf(session, type), need, isTaken);
    return { id: i + 1, need, state, content: times(content, periods[type].factor) };
  });

const isReady = (type: Type) => (session: Session) =>
  [...tasksOf(session, type), ...boxesOf(session, type)].some(({ state }) => state === READY);

export const dots: Feature['dots'] = { [ROLE_SYSTEM_ID101]: isReady(DAILY), [ROLE_SYSTEM_ID107]: isReady(WEEKLY) };
export const deeds: Feature['deeds'] = { [LOGIN]: ['登录{1}天', 53, 1] };

function tell(session: Session, type: Type): void {
  session.push('GC_DAILYTASK_QUERY', {
    type,
    nextRefreshTime: periods[type].left(),
    list: tasksOf(session, type).map(({ id, text, screen, need, now, prize, state }) => ({
      sortID: id,
      taskID: id,
      desc: textOf(text, need),
      finishCnt: now,
      maxCnt: need,
      jump: screen,
      itemData: records(prize),
      isGet: Number(state === TAKEN),
    })),
    huoYueBox: boxesOf(session, type).map(({ id, need, state, content }) => ({
      boxID: id,
      needHuoYue: need,
      items: records(content),
      isGet: Number(state === TAKEN),
    })),
    nowHuoYue: pointsOf(session, type),
  });
}

export const answers: Answers = {
  CG_ASK_LOGIN(session) {
    // Counts a login once a day, however often he enters. Watching the day counts it again for a
    // player who stays past midnight.
    const greet = () => done(session, LOGIN, 'today') || did(session, LOGIN);
    greet();
    session.watch(today, greet);
  },

  CG_DAILYTASK_QUERY(session, { type }) {
    // The type comes from the client. One that is not in periods gets no answer, here and in the
    // claims below.
    if (type in periods) tell(session, type as Type);
  },

  CG_DAILYTASK_GET_REWARD(session, { type, taskID }) {
    if (!(type in periods)) return;
    const task = tasksOf(session, type as Type).find(({ id }) => id === taskID);
    // An unknown id finds no task and ends here as well, like one that is unfinished or already
    // taken.
    if (task?.state !== READY) return;
    // From this record on the task is TAKEN, so a repeated request stops at the check above. The
    // points must be added before tell(), which sends the new total along with the list.
    did(session, `task${type}-${taskID}`);
    did(session, `points${type}`, POINTS);
    give(session, task.prize);
    tell(session, type as Type);
  },

  CG_DAILYTASK_GET_HUOYUEBOX(session, { type, boxID }) {
    if (!(type in periods)) return;
    const box = boxesOf(session, type as Type).find(({ id }) => id === boxID);
    if (box?.state !== READY) return;
    did(session, `taskBox${type}-${boxID}`);
    give(session, box.content);
    // Points are not spent by opening a box. The list isn't sent again; the client marks the box
    // by its id.
    session.push('GC_DAILYTASK_GET_HUOYUEBOX', { type, boxID });
  },
};
