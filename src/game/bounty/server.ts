/*
 * Runs the server's side of bounties: a Board kept with each player's session holds what is put
 * up, and the answers read and change it. A bounty goes from waiting to running to done by its end
 * time alone, without any timer. Starting checks the heroes and takes points; claiming gives the
 * prizes and fills the free place; a refresh replaces only what waits. The messages are built by
 * one shared function, so that the client finds the state of a bounty in its times.
 */
import type { Answers, Feature, Pieces, Session } from '../../../server';
import { charge, countOf, give, pay, records } from '../../../server/bag';
import { hasCard } from '../../../server/cards';
import { leftToday, now } from '../../../server/clock';
import { did, done } from '../../../server/deeds';
import { oneOf } from '../../../server/random';
import { type Owned, Roster } from '../../../server/roster';
import { heroOf } from '../../../server/world';
import { itemRecord } from '../../../server/world/items';
import { ItemDefine } from '../../core/ids/ItemDefine';

const { ITEM_XUANSHANGZHI: POINTS, ITEM_XUANSHANGCHONGZHI: TOKEN, ITEM_ZUANSHI, ITEM_GOLD } = ItemDefine;
const { ITEM_ZHAOJINLIN, ITEM_YINGHUN, ITEM_JINJIEGUO } = ItemDefine;
const PANEL = 8042;
const COST = 50;
const MOST_POINTS = 1500;
const FIRST_POINTS = 200;
const REFRESH_PRICE = 20;
const FREE = 2;
const PRIVILEGE = 2;
const PLACES = 8;
/** A newcomer's main task waits for his first one. */
const FIRST_SECONDS = 30;
/**
 * These three go out as op and tell the client why a bounty has changed.
 */
const DELETED = 1;
const NEW = 2;
const STARTED = 3;

interface Kind {
  star: number;
  names: readonly string[];
  /** The more the rarer. */
  heroes: number;
  seconds: number;
  /** How often it is put up next to others. */
  weight: number;
  prizes: Pieces;
}

/**
 * The weights add up to 100, so a bounty of seven stars is drawn about twice in a hundred times.
 * The rows must stay in order of stars, because a kind is found by its place.
 */
const kinds: readonly Kind[] = [
  { star: 1, names: ['寻回走失的耕牛', '修补漏雨的屋顶'], heroes: 1, seconds: 30, weight: 20, prizes: [[ITEM_GOLD, 3000]] },
  { star: 2, names: ['驱赶田里的野猪', '为驿站送信'], heroes: 1, seconds: 60, weight: 25, prizes: [[ITEM_YINGHUN, 60]] },
  { star: 3, names: ['护送商队过境', '清剿河滩水匪'], heroes: 2, seconds: 120, weight: 22, prizes: [[ITEM_JINJIEGUO, 60]] },
  { star: 4, names: ['夜探山贼营寨', '押运军粮'], heroes: 2, seconds: 180, weight: 15, prizes: [[ITEM_ZUANSHI, 50]] },
  { star: 5, names: ['追捕江洋大盗', '解救被掳乡民'], heroes: 2, seconds: 300, weight: 10, prizes: [[ITEM_ZHAOJINLIN, 2]] },
  { star: 6, names: ['刺探敌国军情', '寻访失落的兵书'], heroes: 3, seconds: 420, weight: 6, prizes: [[ITEM_ZUANSHI, 150]] },
  { star: 7, names: ['生擒叛军首领', '护驾还都'], heroes: 3, seconds: 600, weight: 2, prizes: [[ITEM_ZHAOJINLIN, 5]] },
];

interface Bounty {
  id: number;
  star: number;
  name: string;
  camps: number[];
  jobs: number[];
  /** So many stars must each of the heroes have. */
  heroStar: number;
  /** When it is done, in seconds; 0 before it has begun. */
  end: number;
}

/** What is put up for a player. */
class Board {
  static readonly kept = 'bounties';
  bounties: Bounty[] = [];
  lastID = 0;

  /**
   * A player who is not new finds his newest bounty done already: with its end at the present
   * second it can be claimed at once.
   */
  begin(session: Session): void {
    give(session, [[POINTS, FIRST_POINTS]]);
    this.fill(session);
    if (!session.isNew) this.bounties[0].end = now();
  }

  get(id: number): Bounty | undefined {
    return this.bounties.find(bounty => bounty.id === id);
  }

  /**
   * New ones go to the front, so after a claim the replacement is at index 0, where the claim's
   * answer looks for it.
   */
  fill(session: Session): void {
    while (this.bounties.length < PLACES) this.bounties.unshift(this.putUp(session));
  }

  /** Nobody is asked for whom the player does not have. */
  private putUp(session: Session): Bounty {
    // The kind decides on stars, prizes and the number of heroes, but the conditions are taken
    // from heroes the player owns.
    const { star, names, heroes } = oneOf(kinds, ({ weight }) => weight);
    const free = [...session.state(Roster).heroes.values()];
    const wanted: Owned[] = [];
    // Drawing from a copy and removing each hero drawn keeps them different. It stops early when
    // the player has fewer heroes than the kind wants.
    while (wanted.length < heroes && free.length > 0) wanted.push(...free.splice(Math.floor(Math.random() * free.length), 1));
    // The second hero gives a job and the others their camps: three heroes make two camps and one
    // job, a single hero makes one camp.
    const byJob = wanted.slice(1, 2);
    const byCamp = wanted.filter((_, i) => i !== 1);
    // Runs from 1 to 30000 and then starts at 1 again, so 0 is not given out.
    this.lastID = (this.lastID % 30_000) + 1;
    return {
      id: this.lastID,
      star,
      name: oneOf(names),
      end: 0,
      camps: byCamp.map(({ id }) => heroOf(id).camp),
      jobs: byJob.map(({ id }) => heroOf(id).army),
      heroStar: Math.min(...wanted.map(hero => hero.star), star),
    };
  }
}

/**
 * Relies on the order of the table: three stars are at index 2.
 */
const kindOf = ({ star }: Bounty) => kinds[star - 1];
const isDone = ({ end }: Bounty) => end > 0 && end <= now();
/**
 * Until the first bounty has been claimed, none takes longer than thirty seconds: one of 600
 * counts as 30, and after the claim as 600.
 */
const secondsOf = (session: Session, bounty: Bounty) =>
  done(session, 'bounty') > 0 ? kindOf(bounty).seconds : Math.min(kindOf(bounty).seconds, FIRST_SECONDS);

/** What he can do for his first one: claim what is done, wait for those on their way, or else take one. */
export function errandOf(session: Session): 'done' | 'away' | '' {
  const { bounties } = session.state(Board);
  if (bounties.some(isDone)) return 'done';
  return bounties.some(({ end }) => end > 0) ? 'away' : '';
}

/** It comes with the lifetime card. */
const isPrivileged = (session: Session) => hasCard(session, 'lifetime');
/**
 * With the card there are four a day, so three used ones leave one; without it there are two.
 */
const freeLeft = (session: Session) =>
  Math.max(FREE + (isPrivileged(session) ? PRIVILEGE : 0) - done(session, 'bountyRefresh', 'today'), 0);

/**
 * The state is told by the times alone: leftTime equal to needTime means waiting, 0 means done,
 * anything between means running. One just begun with 30 seconds is therefore sent as 29.
 */
const recordOf = (session: Session, bounty: Bounty) => {
  const { prizes } = kindOf(bounty);
  const seconds = secondsOf(session, bounty);
  // The full time would mean that the bounty has not begun.
  const leftTime = bounty.end ? Math.min(Math.max(bounty.end - now(), 0), seconds - 1) : seconds;
  return { taskID: bounty.id, name: bounty.name, star: bounty.star, leftTime, needTime: seconds, item: records(prizes) };
};

function tell(session: Session): void {
  const { bounties } = session.state(Board);
  session.push('GC_BARTASK_QUERY_BASE', {
    refreshTime: leftToday(),
    refresItem: itemRecord(TOKEN),
    refreshNeed: REFRESH_PRICE,
    qingbaoNeed: COST,
    nowQingBao: countOf(session, POINTS),
    qingBaoMax: MOST_POINTS,
    freeCnt: freeLeft(session),
    tequan: Number(isPrivileged(session)),
  });
  session.push('GC_BARTASK_QUERY_LIST', { list: bounties.map(bounty => recordOf(session, bounty)) });
}

/** One hero for each condition, and nobody twice. */
function fits(session: Session, { camps, jobs, heroStar }: Bounty, indexes: readonly number[]): boolean {
  // An index without a hero drops out here, and the comparison of lengths below then refuses the
  // whole choice.
  const heroes = indexes.flatMap(index => session.state(Roster).get(index) ?? []);
  const isWanted = ({ id, star }: Owned, i: number) => {
    const { camp, army } = heroOf(id);
    // The first heroes are held against the camps and the rest against the jobs: with one camp and
    // one job, the second hero must have the job. One too many meets undefined and fails.
    return star >= heroStar && (i < camps.length ? camp === camps[i] : army === jobs[i - camps.length]);
  };
  return new Set(indexes).size === camps.length + jobs.length && heroes.length === indexes.length && heroes.every(isWanted);
}

/** Free ones first, then by token, then for ingots. */
function payRefresh(session: Session): boolean {
  // A free refresh costs nothing but is counted, which is what uses up the day's allowance.
  if (freeLeft(session) > 0) did(session, 'bountyRefresh');
  else return pay(session, [[TOKEN, 1]]) || charge(session, [[ITEM_ZUANSHI, REFRESH_PRICE]]);
  return true;
}

export const deeds: Feature['deeds'] = { bounty: ['完成悬赏{1}次', PANEL, 2] };
export const path: Feature['path'] = [[9, 'bounty', 1, '揭下榜文，完成一次悬赏']];
/**
 * The texts name the price of a bounty and the free refreshes in words, so they must be changed
 * together with COST, FREE and PRIVILEGE.
 */
export const helps: Feature['helps'] = {
  4: () => [
    '接取一份悬赏消耗五十点悬赏值，征战与每日任务皆可获得。',
    '派出的武将须符合悬赏所列的阵营、兵种与星级。',
    '每日可免费刷新两次，悬赏特权另加两次；之后消耗悬赏刷新令或元宝。',
    '进行中的悬赏不会被刷新。',
  ],
};

export const answers: Answers = {
  CG_BARTASK_QUERY: tell,

  CG_BARTASK_GET_QUERY(session, { taskID }) {
    const bounty = session.state(Board).get(taskID);
    if (!bounty) return;
    const { camps: camp, jobs: job, heroStar: star } = bounty;
    session.push('GC_BARTASK_GET_QUERY', { star, starCnt: camp.length + job.length, camp, job });
  },

  CG_BARTASK_START(session, { taskID, heroIndex }) {
    const bounty = session.state(Board).get(taskID);
    // Charging comes last, so that a refused start costs no points. A bounty that already has an
    // end is turned away and cannot be paid for twice.
    if (!bounty || bounty.end || !fits(session, bounty, heroIndex) || !charge(session, [[POINTS, COST]])) return;
    bounty.end = now() + secondsOf(session, bounty);
    session.push('GC_BARTASK_UPDATE', { op: STARTED, task: recordOf(session, bounty), nowQingBao: countOf(session, POINTS) });
  },

  CG_BARTASK_SPEED_UP(session, { taskID }) {
    const bounty = session.state(Board).get(taskID);
    if (!bounty?.end) return;
    // The earlier time wins, so one that is already done keeps its end.
    bounty.end = Math.min(bounty.end, now());
    session.push('GC_BARTASK_SPEED_UP', { taskID });
  },

  CG_BARTASK_FINISH_TASK(session, { taskID }) {
    const board = session.state(Board);
    const bounty = board.get(taskID);
    if (!bounty || !isDone(bounty)) return;
    // Counted before the new bounty is made into a record, so that even after the very first claim
    // its full time is sent.
    did(session, 'bounty');
    give(session, kindOf(bounty).prizes);
    board.bounties = board.bounties.filter(other => other !== bounty);
    board.fill(session);
    session.push('GC_BARTASK_DEL', { op: DELETED, taskID });
    session.push('GC_BARTASK_ADD', { op: NEW, task: recordOf(session, board.bounties[0]) });
  },

  CG_BARTASK_REFRESH(session) {
    if (!payRefresh(session)) return;
    const board = session.state(Board);
    // Running and done ones both have an end and stay; only the waiting ones make room.
    board.bounties = board.bounties.filter(({ end }) => end > 0);
    board.fill(session);
    tell(session);
  },
};
