/*
 * Keeps the guild's daily tasks on the server. Progress is not stored here but read from the deeds
 * counted today, and a claim is itself a deed, so everything starts anew with the day. From these
 * come the records of the single tasks and of the sum over all members, which feed the query, the
 * dot and the check before a reward is paid. After a claim, granted or not, a member gets the
 * whole list again.
 */
import type { Answers, Feature, Pieces, Session } from '../../../../server';
import { give, records } from '../../../../server/bag';
import { DAY, leftToday, now } from '../../../../server/clock';
import { did, done } from '../../../../server/deeds';
import { ItemDefine } from '../../../core/ids/ItemDefine';
import { speakAs } from '../../chat/server';
import { earn, fellows, Guild, guildDots, present } from '../members/server';

const { ITEM_UNION_COIN, ITEM_ZUANSHI, ITEM_GOLD } = ItemDefine;
const SECOND = 1000;
const HUB = 24;
const TASKS = 128;
const DUNGEON = 130;
const ARENA = 46;
const EXP = 40;

interface Task {
  deed: string;
  times: number;
  text: string;
  /** Where it is done, and the level that the guild needs for it. */
  screen: number;
  level?: number;
  reward: Pieces[number];
}

/** What the members have to do each day. The activities enter theirs. */
export const guildTasks: Task[] = [
  { deed: 'guildSignIn', times: 1, text: '联盟签到', screen: HUB, reward: [ITEM_UNION_COIN, 50] },
  { deed: 'guildBoss', times: 2, text: '挑战联盟副本', screen: DUNGEON, reward: [ITEM_UNION_COIN, 100] },
  { deed: 'guildGrab', times: 2, text: '抢联盟红包', screen: HUB, reward: [ITEM_GOLD, 20_000] },
  { deed: 'arena', times: 2, text: '参加竞技', screen: ARENA, level: 3, reward: [ITEM_ZUANSHI, 30] },
];

/** All members together. */
const ALL = 100;
const NEED = 20;
const allReward: Pieces = [[ITEM_ZUANSHI, 100]];

const taken = (session: Session, id: number) => done(session, `guildTask${id}`, 'today') > 0;
/**
 * 2 is taken, 1 ready to be claimed, 0 not finished. The dot and the claim both look for 1.
 */
const stateOf = (session: Session, id: number, isDone: boolean) => (taken(session, id) ? 2 : Number(isDone));

/**
 * The id is the place in guildTasks plus 1, and claims are recorded under it, so the order of the
 * entries matters.
 */
const recordOf = (session: Session, { deed, times, text, screen, level = 0, reward }: Task, i: number) => {
  // Capped, so that a third fight in the arena still shows 2 of 2 and the comparison with times
  // below holds.
  const nowCnt = Math.min(done(session, deed, 'today'), times);
  return {
    id: i + 1,
    desc: text,
    needCnt: times,
    nowCnt,
    panelID: screen,
    needLv: level,
    reward: records([reward]),
    state: stateOf(session, i + 1, nowCnt === times),
  };
};

/** In the course of the day each of the others does three of his. */
function sumOf(session: Session) {
  // The remainder by 4 staggers the members by quarters of a step. Halfway through the day number
  // 17 has 4 * 0.5 + 0.25 = 2.25, so 2 done; at three quarters it is 3.25, so 3. Late in the day
  // the sum can reach 4, hence the cap.
  const others = fellows(session).map(({ number }) => Math.min(Math.floor((4 * (now() % DAY)) / DAY + (number % 4) / 4), 3));
  // The player's own claimed tasks are the starting value, and the others are added up to 20 at
  // most.
  const nowCnt = Math.min(
    others.reduce((sum, count) => sum + count, done(session, 'guildTask', 'today')),
    NEED,
  );
  return { id: ALL, nowCnt, needCnt: NEED, reward: records(allReward), state: stateOf(session, ALL, nowCnt === NEED) };
}

/**
 * The sum has the id 100, so the ids stay distinct as long as there are fewer than 100 tasks.
 */
const all = (session: Session) => [...guildTasks.map((task, i) => recordOf(session, task, i)), sumOf(session)];

guildDots.taskDot = session => all(session).some(({ state }) => state === 1);

export const deeds: Feature['deeds'] = { guildTask: ['完成联盟任务{1}个', TASKS, 2] };

function tell(session: Session): void {
  const unionTaskMsg = guildTasks.map((task, i) => recordOf(session, task, i));
  session.push('GC_UNION_DAILY_TASK_QUERY', { unionTaskMsg, allTaskMsg: sumOf(session), leftTime: leftToday() });
}

const REMINDERS = 420;
const SCREEN = 2;

export const answers: Answers = {
  /** Now and then somebody reminds the others. */
  CG_ASK_LOGIN: session =>
    session.every(SECOND, () => {
      const [fellow] = present(session);
      // Speaks at multiples of 420 seconds, if somebody is present and the player is in a guild.
      if (now() % REMINDERS > 0 || !fellow || !session.state(Guild).id) return;
      speakAs(session, fellow, { desc: '今日的联盟任务还差一点，点此去看看。', panelID: TASKS }, SCREEN);
    }),

  CG_UNION_DAILY_TASK_QUERY: tell,

  CG_UNION_DAILY_TASK_GET_REWARD(session, { id }) {
    if (!session.state(Guild).id) return;
    // What was done yesterday is no longer worth anything: he sees the tasks of today.
    if (all(session).find(task => task.id === id)?.state !== 1) {
      // Also reached with an id that does not exist and with a second claim, whose state is
      // already 2.
      tell(session);
      return;
    }
    // This marks the task as taken and must come before tell, which then shows state 2.
    did(session, `guildTask${id}`);
    // Claiming the sum does not itself count towards the sum.
    if (id !== ALL) did(session, 'guildTask');
    // The check above has found the id, so id - 1 is a valid place in the list.
    give(session, id === ALL ? allReward : [guildTasks[id - 1].reward]);
    earn(session, EXP);
    tell(session);
  },
};
