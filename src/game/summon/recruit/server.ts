/*
 * Answers the recruiting messages: draws, wishes, weekly blessings and rewards for complete
 * line-ups. The handlers in answers check a request against the state of the session, change it,
 * and let the tell functions build the messages anew from that state. How often somebody has drawn
 * is not kept in Draws but counted as deeds, in total and by week; advertisements are counted by
 * day. Draws keeps the choices, the rewards taken and the time of the next free draw. In a draw
 * payment comes first, then the count, then the heroes.
 */
import type { Answers, Feature, Session } from '../../../../server';
import { charge, give } from '../../../../server/bag';
import { leftThisWeek, now, thisWeek } from '../../../../server/clock';
import { did, done, hadDone } from '../../../../server/deeds';
import { inParts } from '../../../../server/parts';
import { oneOf } from '../../../../server/random';
import { Roster } from '../../../../server/roster';
import { heroes, heroOf } from '../../../../server/world';
import { itemRecord } from '../../../../server/world/items';
import { ItemDefine } from '../../../core/ids/ItemDefine';
import { RoleSystemId } from '../../../core/ids/RoleSystemId';
import { SEPARATOR } from '../../../net/separators';
import { fragmentsCome, heroJoins, heroShown } from '../server';

const { ITEM_ZHAOJINLIN: TOKEN, ITEM_ZUANSHI: INGOT } = ItemDefine;

const POOL = 1;
/**
 * The number of heroes in a large draw and its price in tokens. The three numbers below are the
 * kinds of draw that a request names.
 */
const SEVERAL = 5;
const ONE = 1;
const MANY = 2;
const AD = 3;
/**
 * In seconds, like now().
 */
const FREE_AFTER = 300;
const ADS = 3;
/** So many draws open those of several. */
const PRACTICE = 20;
/** Records are long, and a message holds only so many bytes. */
const IN_ONE_MESSAGE = 20;

/** What comes, in hundredths of a percent: the hero himself, or fragments of him. */
const odds = [
  { rating: 4, name: 'S级', hero: 150, fragments: 450 },
  { rating: 3, name: 'A级', hero: 400, fragments: 1200 },
  { rating: 2, name: 'B级', hero: 1400, fragments: 2600 },
  { rating: 1, name: 'C级', hero: 1400, fragments: 2400 },
];
/**
 * Each grade gives two entries, one for the hero himself and one for fragments, so a single
 * weighted choice settles both grade and form.
 */
const kinds = odds.flatMap(({ rating, hero, fragments }) => [
  { rating, isWhole: true, weight: hero },
  { rating, isWhole: false, weight: fragments },
]);
/**
 * Three handfuls in a hundred hold 50 fragments, which the hall greets like a whole hero.
 */
const handfuls = [
  { count: 10, weight: 80 },
  { count: 20, weight: 17 },
  { count: 50, weight: 3 },
];

/**
 * The ids of the heroes of one grade, from all six camps unless fewer are named.
 */
const rated = (rating: number, camps = [1, 2, 3, 4, 5, 6]) =>
  heroes.filter(hero => hero.rating === rating && camps.includes(hero.camp)).map(({ id }) => id);

interface Group {
  field: number;
  name: string;
  /** The mark of the place. */
  weightLv: number;
  /** Draws until it opens. */
  after: number;
  heroes: readonly number[];
}

/** The places of the wish list, and who may be wished for. */
const wishes: readonly Group[] = [
  { field: 1, name: 'A级武将', weightLv: 3, after: 0, heroes: rated(3) },
  { field: 2, name: '弓枪骑·S级武将', weightLv: 4, after: 20, heroes: rated(4, [1, 2, 3]) },
  { field: 3, name: '盾与异族·S级武将', weightLv: 5, after: 60, heroes: rated(4, [4, 5, 6]) },
];

/** What the draws of a week lead to: `after` counts them. */
const blessings: readonly Group[] = [
  { field: 1, name: 'A级祝福', weightLv: 3, after: 20, heroes: rated(3) },
  { field: 2, name: 'S级祝福', weightLv: 5, after: 60, heroes: rated(4) },
];
/**
 * Counts all draws ever made, while the `after` of a blessing counts those of the week.
 */
const BLESSED_AFTER = 10;

/**
 * Draws remembers likes and rewards by the position in this list, so a new line-up belongs at the
 * end; put in between, it would take over the marks of another.
 */
export const lineUps = [
  {
    name: '万箭齐发',
    desc: '弓兵居后，盾兵在前。<br/>先手压制敌军后排，三回合内决出胜负。',
    heroes: [105002, 105032, 105034, 405010, 405011],
  },
  {
    name: '铁骑冲阵',
    desc: '骑兵专攻后排，配合<span color="#42b272">回春</span>续航，越战越勇。',
    heroes: [305001, 305007, 305011, 305012, 105035],
  },
  { name: '固若金汤', desc: '四面盾墙，反击制胜。<br/>适合挑战首领与守城。', heroes: [405002, 405010, 405011, 404026, 204018] },
  {
    name: '奇兵',
    desc: '异族勇士与隐士同行，控制与爆发兼备。<br/>阵容成型较晚，宜早作准备。',
    heroes: [505011, 505027, 605004, 605026, 605011],
  },
];
const LINE_UP_REWARD = 200;

class Draws {
  static readonly kept = 'draws';
  /**
   * A moment on the clock of now(). 0 has long passed, so a new player's first single draw is
   * free.
   */
  freeAt = 0;
  /** By place: who is wished for, and by whom the player is blessed. */
  wished: Record<number, number> = {};
  blessed: Record<number, number> = {};
  /** The week whose blessings these are. */
  takenIn: Record<number, number> = {};
  /**
   * Positions in lineUps from 0, here and in rewarded, while the messages carry ids from 1.
   */
  liked: number[] = [];
  rewarded: number[] = [];

  begin(session: Session): void {
    // A session that is not new is credited with 30 draws: enough for five at a time, for the
    // blessings to open and for the second wish place, but not for the third, which needs 60.
    if (!session.isNew) hadDone(session, 'recruit', 30);
  }
}

const drawn = (session: Session) => done(session, 'recruit');
const drawnThisWeek = (session: Session) => done(session, 'recruit', 'week');
const leftUntilFree = (session: Session) => Math.max(session.state(Draws).freeAt - now(), 0);

export const isDrawFree = (session: Session): boolean => leftUntilFree(session) === 0;

/**
 * Since the week itself is stored, a blessing can be taken again in the next week without anything
 * being reset.
 */
const isTaken = (session: Session, field: number) => session.state(Draws).takenIn[field] === thisWeek();
const isBlessed = (session: Session, { field, after }: Group) => drawnThisWeek(session) >= after && !isTaken(session, field);
/**
 * Whoever has not chosen is blessed by the first hero of the group.
 */
const blessingOf = (session: Session, { field, heroes }: Group) => session.state(Draws).blessed[field] ?? heroes[0];

/**
 * Counts the ids that are present, not the copies: a hero owned twice counts once.
 */
export const collected = (session: Session, ids: readonly number[]) =>
  ids.filter(id => [...session.state(Roster).heroes.values()].some(hero => hero.id === id)).length;
/**
 * A line-up that has been rewarded no longer counts as complete, which keeps the reward from being
 * given twice.
 */
const isComplete = (session: Session, index: number) =>
  !session.state(Draws).rewarded.includes(index) && collected(session, lineUps[index].heroes) === lineUps[index].heroes.length;

/** A wished hero comes in every second case in which somebody of his grade comes. */
function chooseHero(session: Session, rating: number): number {
  const { wished } = session.state(Draws);
  const wanted = Object.values(wished).filter(id => heroOf(id).rating === rating);
  // If two wished heroes share the grade, they share this half. The other half is open to the
  // whole grade, the wished ones included.
  return wanted.length > 0 && Math.random() < 0.5 ? oneOf(wanted) : oneOf(rated(rating));
}

/** The very first one comes himself. */
function draw(session: Session, isFirst: boolean) {
  const { rating, isWhole } = oneOf(kinds, ({ weight }) => weight);
  const id = chooseHero(session, rating);
  // For the first draw the form is overruled, but the grade stays as it fell.
  return isWhole || isFirst ? heroJoins(session, id) : fragmentsCome(session, id, oneOf(handfuls, ({ weight }) => weight).count);
}

/**
 * drawCnt counts down to five at a time: after 17 draws it is 3, from 20 on it is 0.
 */
const poolOf = (session: Session) => ({
  id: POOL,
  time: leftUntilFree(session),
  adCnt: Math.min(done(session, 'recruitAd', 'today'), ADS),
  adMaxCnt: ADS,
  drawCnt: Math.max(PRACTICE - drawn(session), 0),
});

function wishCard(session: Session) {
  // Takes the first group that is still closed, so wishes must stay sorted by `after`. With 30
  // draws this gives 60; when all are open, 0 goes out and the hall hides its counter.
  const next = wishes.find(({ after }) => after > drawn(session));
  return {
    drawCnt: drawn(session),
    unlockCnt: next?.after ?? 0,
    wishHeros: wishes.map(({ field, weightLv, after }) => {
      const hero = session.state(Draws).wished[field];
      // isLock is 1 for an open place. The hero is a list, empty while nobody is wished for.
      return { idx: field, weightLv, isLock: Number(drawn(session) >= after), hero: hero ? [heroShown(session, hero)] : [] };
    }),
  };
}

/**
 * One form for wishes and blessings. isLock is 1 when the group is open, and unlockDesc is empty
 * then, which the client takes as leave to choose. While closed it carries the text and its
 * number, joined by SEPARATOR. idx is 1 for the hero who is chosen.
 */
const groupRecord = (session: Session, group: Group, chosen: number | undefined, isOpen: boolean, unlockCnt: number) => ({
  id: group.field,
  field: group.field,
  name: group.name,
  weightLv: group.weightLv,
  isLock: Number(isOpen),
  unlockCnt,
  unlockDesc: isOpen ? '' : ['招募{1}次后开放', unlockCnt].join(SEPARATOR),
  heros: group.heroes.map(id => ({ hero: heroShown(session, id), idx: Number(id === chosen) })),
});

function tellWishes(session: Session): void {
  session.push('GC_DRAWCARD_WISH_QUERY', {
    wishCard: wishCard(session),
    wishPool: wishes.map(group =>
      groupRecord(session, group, session.state(Draws).wished[group.field], drawn(session) >= group.after, group.after),
    ),
    recommendFlag: Number(lineUps.some((_, i) => isComplete(session, i))),
  });
}

function tellBlessings(session: Session): void {
  // isReward below is 0 for not reached, 1 for ready and 2 for taken this week. maxPoint comes
  // from the last blessing, so that one must need the most draws.
  session.push('GC_DRAWCARD_WISH_BLESS', {
    point: drawnThisWeek(session),
    maxPoint: blessings.at(-1)!.after,
    leftTime: leftThisWeek(),
    bless: blessings.map(group => ({
      field: group.field,
      point: group.after,
      weightLv: group.weightLv,
      isLock: 1,
      isReward: isTaken(session, group.field) ? 2 : Number(isBlessed(session, group)),
      heros: [heroShown(session, blessingOf(session, group))],
    })),
    wishPool: blessings.map(group => groupRecord(session, group, blessingOf(session, group), true, 0)),
    drawCnt: drawn(session),
  });
}

function tellLineUps(session: Session): void {
  const { liked, rewarded } = session.state(Draws);
  // flag is 2 once rewarded, 1 when complete and 0 before. The likes start from a fixed number for
  // each position, 862 for the first and 689 for the second, and the player's own adds one.
  session.push('GC_DRAWCARD_WISH_RECOMMEND', {
    list: lineUps.map(({ name, desc, heroes: ids }, i) => ({
      id: i + 1,
      name,
      desc,
      reward: itemRecord(INGOT, LINE_UP_REWARD),
      flag: rewarded.includes(i) ? 2 : Number(isComplete(session, i)),
      like: 862 - i * 173 + Number(liked.includes(i)),
      isLike: Number(liked.includes(i)),
      progress: collected(session, ids),
      maxProgress: ids.length,
      heros: ids.map(id => ({ hero: heroShown(session, id) })),
    })),
  });
}

function tell(session: Session): void {
  // The hall shows the first blessing not yet taken this week. With 30 draws that is 30 of 20, and
  // after taking it 30 of 60. When all are taken, the last one stays.
  const next = blessings.find(group => !isTaken(session, group.field)) ?? blessings.at(-1)!;
  const openCnt = Math.max(BLESSED_AFTER - drawn(session), 0);
  session.push('GC_DRAWCARD_QUERY', {
    list: [{ ...poolOf(session), items: [itemRecord(TOKEN, 1), itemRecord(TOKEN, SEVERAL)] }],
    wishCard: wishCard(session),
    bless: {
      point: drawnThisWeek(session),
      pointNode: next.after,
      openCnt,
      isOpen: Number(openCnt === 0),
      heros: [heroShown(session, blessingOf(session, next))],
    },
  });
}

/** Free draws are for one hero, like those that an advertisement pays for. */
function payFor(session: Session, op: number): boolean {
  // An advertisement costs nothing but one of the day's three, which is counted here, before the
  // heroes are drawn.
  if (op === AD) {
    if (done(session, 'recruitAd', 'today') >= ADS) return false;
    did(session, 'recruitAd');
    return true;
  }
  // Only a single draw uses up the free one and starts the wait anew; five at a time always cost
  // tokens.
  if (op === ONE && leftUntilFree(session) === 0) {
    session.state(Draws).freeAt = now() + FREE_AFTER;
    return true;
  }
  return charge(session, [[TOKEN, op === MANY ? SEVERAL : 1]]);
}

function recruit(session: Session, op: number): void {
  // payFor must stand last in this condition, because it already charges or counts. An unknown
  // kind or a lack of practice has to be turned away before that.
  if (![ONE, MANY, AD].includes(op) || (op === MANY && drawn(session) < PRACTICE) || !payFor(session, op)) return;
  const count = op === MANY ? SEVERAL : 1;
  // Read before the draw is counted; afterwards the number would no longer be 0.
  const isFirst = drawn(session) === 0;
  did(session, 'recruit', count);
  const heros = Array.from({ length: count }, () => draw(session, isFirst));
  // poolOf runs after payment and count, so the answer already has the new waiting time and the
  // draws still lacking.
  session.push('GC_DRAWCARD_OP', { data: { ...poolOf(session), op, heros, drawSc: 1 } });
}

export const dots: Feature['dots'] = {
  // The dot shows when a draw is free, a blessing is ready or a line-up can be rewarded.
  [RoleSystemId.ROLE_SYSTEM_ID305]: session =>
    leftUntilFree(session) === 0 ||
    blessings.some(group => isBlessed(session, group)) ||
    lineUps.some((_, i) => isComplete(session, i)),
};

export const helps: Feature['helps'] = {
  // These texts spell out FREE_AFTER, ADS and PRACTICE, and have to change along with them.
  221: () => [
    '消耗招募令可招募武将，每五分钟可免费招募一次。',
    '观看广告，每日可额外免费招募三次。',
    '累计招募二十次后，可一次招募五名武将。',
    '集齐五十枚碎片，便可请该武将出山。',
  ],
  226: () => ['每周的招募次数达到要求后，可领取所选的祝福武将。', '招募次数于周日24点重置，未领取的祝福随之失效。'],
};

export const deeds: Feature['deeds'] = { recruit: ['招募武将{1}次', 1, 1] };

export const path: Feature['path'] = [[2, 'recruit', 1, '招募一名武将']];

export const answers: Answers = {
  CG_DRAWCARD_QUERY: tell,

  CG_DRAWCARD_OP(session, { id, op }) {
    if (id === POOL) recruit(session, op);
  },

  CG_DRAWCARD_OP_PREVIEW(session) {
    const all = odds.flatMap(({ rating }) => rated(rating)).map(id => heroShown(session, id));
    const list = odds.map(({ rating, name, hero, fragments }) => ({ id: rating, name, weight: hero, weightSuiPian: fragments }));
    // The client waits for the part marked isEnd, so the odds travel with that one alone.
    for (const { part, isEnd } of inParts(all, IN_ONE_MESSAGE))
      session.push('GC_DRAWCARD_OP_PREVIEW', { isEnd, list: isEnd ? list : [], heroList: part });
  },

  CG_DRAWCARD_WISH_QUERY: tellWishes,

  CG_DRAWCARD_WISH_OP(session, { field, heroID }) {
    const group = wishes.find(each => each.field === field);
    // The hero must belong to the group and the place must be open. The client checks too, but the
    // decision falls here.
    if (!group?.heroes.includes(heroID) || drawn(session) < group.after) return;
    session.state(Draws).wished[field] = heroID;
    tellWishes(session);
    // The hall shows the wishes as well, so it gets its own message besides the list.
    tell(session);
  },

  CG_DRAWCARD_WISH_RECOMMEND: tellLineUps,

  CG_DRAWCARD_WISH_RECOMMEND_LIKE(session, { id }) {
    const { liked } = session.state(Draws);
    // An id outside the list or a second like changes nothing; the list is sent again in either
    // case.
    if (lineUps[id - 1] && !liked.includes(id - 1)) liked.push(id - 1);
    tellLineUps(session);
  },

  CG_DRAWCARD_WISH_RECOMMEND_REWARD(session, { id }) {
    if (!lineUps[id - 1] || !isComplete(session, id - 1)) return;
    // Noted along with the gift, since isComplete relies on it to refuse the next request.
    session.state(Draws).rewarded.push(id - 1);
    give(session, [[INGOT, LINE_UP_REWARD]]);
    tellLineUps(session);
  },

  CG_DRAWCARD_WISH_BLESS: tellBlessings,

  CG_DRAWCARD_WISH_BLESS_OP(session, { field, heroID }) {
    const group = blessings.find(each => each.field === field);
    // The choice can be made before enough draws are done, but not once the blessing of this week
    // has been taken.
    if (!group?.heroes.includes(heroID) || isTaken(session, field)) return;
    session.state(Draws).blessed[field] = heroID;
    tellBlessings(session);
    tell(session);
  },

  /** The hero comes like one that was drawn. */
  CG_DRAWCARD_WISH_BLESS_REWARD(session, { field }) {
    const group = blessings.find(each => each.field === field);
    if (!group || !isBlessed(session, group)) return;
    // Marks the week, so that a repeated request fails at isBlessed. The hero is not counted as a
    // draw, so a blessing does not bring the next one nearer.
    session.state(Draws).takenIn[field] = thisWeek();
    const heros = [heroJoins(session, blessingOf(session, group))];
    // Sent as the answer to a single draw, so the client shows the hero in the same way.
    session.push('GC_DRAWCARD_OP', { data: { ...poolOf(session), op: ONE, heros, drawSc: 1 } });
    tellBlessings(session);
  },
};
