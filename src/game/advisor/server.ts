/*
 * Runs the advisors' hall on the server. Flags buy a draw, the drawn advisors wait in Office, and
 * the player's decision seats them or turns them into edicts. Learning decides which seats are
 * open and which classes come. The answers change Office and then push its new state; seated
 * advisors and complete bonds feed improvements and bonuses. Ids of advisors, seats and bonds
 * count from 1, so table lookups subtract one.
 */
import type { Answers, Feature, Pieces, Session } from '../../../server';
import { announce } from '../../../server/announce';
import { type Attrs, addAttrs } from '../../../server/attributes';
import { charge, countOf, give, pay } from '../../../server/bag';
import { now } from '../../../server/clock';
import { did, done } from '../../../server/deeds';
import { Player } from '../../../server/player';
import { oneOf } from '../../../server/random';
import { type Owned, strongest } from '../../../server/roster';
import { advisors, bonds, cityAttributes, classes, seats } from '../../../server/world';
import { itemRecord } from '../../../server/world/items';
import { ItemDefine } from '../../core/ids/ItemDefine';
import { RoleSystemId } from '../../core/ids/RoleSystemId';
import { heroShown } from '../summon/server';

const { ITEM_JUXIANQI: FLAG, ITEM_DIANJI: EDICT } = ItemDefine;
const PANEL = 8041;
/** Flags of each tier of a draw, as many as come, and the learning it needs. */
const tiers = [1, 2, 3, 5, 7, 10, 20];
/**
 * Runs parallel to tiers, both read at op - 1: op 4 costs 5 flags and needs learning 8.
 */
const tierLearning = [0, 0, 0, 8, 10, 12, 16];
/** A hundred rescued people bring a flag. */
const RESCUE = { people: 100, seconds: 3, most: 2000 };
/**
 * Classes reach four above the learning, so at 17 they run from 17 to 21.
 */
const LAST_LEARNING = 17;
/** Of those who come, in hundredths of a percent: from the plainest class that comes to the best. */
const shares = [3500, 3000, 2000, 1000, 500];
/**
 * Read at quality - 1. The weight belongs to each single advisor, so a quality with many advisors
 * comes more often than its number alone suggests.
 */
const qualityWeights = [50, 30, 15, 5];
const BEST_HEROES = 12;
const DISMISS = 1;
const REPLACE = 2;
const APPOINT = 3;

interface Advisor {
  /** His number in the world, from 1. */
  id: number;
  lv: number;
  rank: number;
  /** The one whom he strengthens; 0 for the city's. */
  hero: number;
  /**
   * Tells apart those who wait, since the same advisor can be drawn twice and then has the same
   * id. The client names him by it when it decides.
   */
  index: number;
}

/** The player's advisors, and what the hall has learnt. */
class Office {
  static readonly kept = 'advisors';
  /** By seat. */
  seated = new Map<number, Advisor>();
  waiting: Advisor[] = [];
  /** All who ever had a seat: bonds ask for them. */
  known: number[] = [];
  /** Bonds that somebody new belongs to, until the player has read of it. */
  news: { bond: number; advisor: number; index: number }[] = [];
  lv = 1;
  exp = 0;
  learning = 1;
  lastIndex = 0;
  /** Since when people are rescued. */
  since = now();

  begin(session: Session): void {
    // A new player keeps the defaults; others start with a hall in progress. Level and learning
    // are set before the seats are filled, because newcomer reads both. The 750 seconds amount to
    // 250 rescued people, thus two flags.
    if (session.isNew) return;
    this.lv = 12;
    this.exp = 40;
    this.learning = 6;
    this.since = now() - 750;
    for (const [i, { learning }] of seats.slice(0, 7).entries())
      if (learning <= this.learning) this.seat({ ...newcomer(session, this, i * 4 + 1 + (i % 2)), lv: 8 + i });
  }

  seat(advisor: Advisor): void {
    // A seat holds one advisor, so the former holder drops out here; whoever still needs him must
    // read him first. known keeps both.
    this.seated.set(advisors[advisor.id - 1].place, advisor);
    if (!this.known.includes(advisor.id)) this.known.push(advisor.id);
  }

  /** It travels in a byte. */
  nextIndex(): number {
    // Runs from 1 to 100 and then starts at 1 again.
    this.lastIndex = (this.lastIndex % 100) + 1;
    return this.lastIndex;
  }

  get rescued(): number {
    // Derived from the time alone, so nothing has to tick. It stops at 2000 people, after 6000
    // seconds, until the flags are collected.
    return Math.min(Math.floor((now() - this.since) / RESCUE.seconds), RESCUE.most);
  }

  get expMax(): number {
    // Grows with the level: 16 points at level 1, 82 at level 12.
    return 10 + 6 * this.lv;
  }
}

function newcomer(session: Session, office: Office, id: number): Advisor {
  // The shares serve as weights and add up to 10000: at learning 6, class 6 comes in 35% of cases
  // and class 10 in 5%.
  const rank = office.learning + oneOf([0, 1, 2, 3, 4], i => shares[i]);
  const hero = advisors[id - 1].cityBonus ? 0 : oneOf(strongest(session).slice(0, BEST_HEROES)).hero.id;
  return { id, lv: office.lv + oneOf([0, 1, 2, 3, 4]), rank, hero, index: office.nextIndex() };
}

/** Whoever comes asks for one of the seats that are open. */
function draw(session: Session, office: Office): Advisor {
  // Yields the ids of those whose seat the present learning has opened.
  const ids = advisors.flatMap(({ place }, i) => (seats[place - 1].learning <= office.learning ? [i + 1] : []));
  return newcomer(
    session,
    office,
    oneOf(ids, id => qualityWeights[advisors[id - 1].quality - 1]),
  );
}

/** One who cares for a single hero does more for him. */
function gainOf({ id, lv, rank }: Advisor): readonly [key: number, value: number] {
  const { cityBonus, heroBonus } = advisors[id - 1];
  // Each advisor must have one of the two bonuses in the table; the city's goes first.
  const [key, value] = (cityBonus ?? heroBonus)!;
  // A hero bonus of 100 at rank 3 and level 20 gives 100 * 3 * 1.2 * 1.2 = 432; the same bonus for
  // the city gives 144.
  return [key, Math.round(value * (cityBonus ? 1 : 3) * (1 + 0.1 * (rank - 1)) * (1 + lv / 100))];
}
const prestigeOf = ({ id, rank }: Advisor) => advisors[id - 1].quality * 120 + rank * 40;
const worthOf = (advisor: Advisor) => gainOf(advisor)[1];

function record(session: Session, advisor: Advisor) {
  const { name, body, place, quality, cityBonus } = advisors[advisor.id - 1];
  const [key, value] = gainOf(advisor);
  const product = (cityBonus && cityAttributes.find(([id]) => id === key)?.[3]) || 0;
  // zhandouli and speed are differences from the holder of the same seat, or full values if it is
  // empty. For a seated advisor the holder is himself, so both are 0.
  const before = session.state(Office).seated.get(place);
  return {
    id: advisor.id,
    name,
    body,
    place,
    quality,
    lv: advisor.lv,
    suLv: advisor.rank,
    index: advisor.index,
    type: cityBonus ? 1 : 2,
    list: [
      {
        attr: { key, value },
        outputId: product,
        item: product ? [itemRecord(product)] : [],
        hero: advisor.hero ? [heroShown(session, advisor.hero)] : [],
      },
    ],
    zhandouli: prestigeOf(advisor) - (before ? prestigeOf(before) : 0),
    speed: worthOf(advisor) - (before ? worthOf(before) : 0),
  };
}

export const ownAdvisors = (session: Session) =>
  [...session.state(Office).seated.values()].map(advisor => record(session, advisor));

// What dismissing yields, and what raises it.

const bonusOfTechnology = (session: Session) => done(session, 'research') * 100;
/**
 * Quality 3 and rank 6 give 9; ten finished researches add 10%, and 9.9 is rounded to 10.
 */
const yieldOf = (session: Session, { id, rank }: Advisor) =>
  Math.round((advisors[id - 1].quality * 2 + rank / 2) * (1 + bonusOfTechnology(session) / 10_000));

// Learning.

const researchFor = (learning: number) => 2 * learning + 2;
/**
 * Rises faster than the learning: 40 edicts at learning 1, 279 at learning 4.
 */
const priceOf = (learning: number): Pieces => [[EDICT, Math.round(40 * learning ** 1.4)]];
/**
 * Only looks and takes nothing; it feeds canUp and the dot. The same conditions stand in
 * CG_BUSINESS_ADVISOR_SU_LVUP and have to change with these.
 */
const mayLearn = (session: Session) => {
  const { learning } = session.state(Office);
  const [[id, price]] = priceOf(learning);
  return learning < LAST_LEARNING && done(session, 'research') >= researchFor(learning) && countOf(session, id) >= price;
};
const sharesAt = (learning: number) => shares.map((value, i) => ({ id: Math.min(learning, LAST_LEARNING) + i, value }));

function tellLearning(session: Session): void {
  const { learning } = session.state(Office);
  const [[id, price]] = priceOf(learning);
  session.push('GC_BUSINESS_ADVISOR_SU_QUERY', {
    list: sharesAt(learning),
    nextList: learning < LAST_LEARNING ? sharesAt(learning + 1) : [],
    suLv: learning,
    techNum: done(session, 'research'),
    techMaxNum: researchFor(learning),
    needItem: itemRecord(id, price),
  });
}

function tell(session: Session): void {
  const office = session.state(Office);
  const { lv, exp, expMax, learning, rescued, waiting } = office;
  session.push('GC_BUSINESS_ADVISOR_QUERY', {
    list: ownAdvisors(session),
    tempList: { isFirst: 1, list: waiting.map(advisor => record(session, advisor)), isEnd: 1 },
    detail: {
      getRes: rescued,
      exp,
      expMax,
      lv,
      sulv: learning,
      canUp: Number(mayLearn(session)),
      noSend: 1,
      juxCalcAdd: bonusOfTechnology(session),
    },
  });
}

function tellWaiting(session: Session): void {
  const tempList = session.state(Office).waiting.map(advisor => record(session, advisor));
  session.push('GC_BUSINESS_ADVISOR_QUERY_TEMP_LIST', { tempList, isStart: 1, isEnd: 1 });
}

// Bonds.

const membersOf = bonds.map(({ members }) => members.map(name => advisors.findIndex(advisor => advisor.name === name) + 1));
/**
 * Goes by known and not by the seats, so a member who has lost his seat still counts for the bond.
 */
const heldOf = (session: Session, bond: number) => {
  const { known } = session.state(Office);
  return membersOf[bond - 1].filter(id => known.includes(id));
};
const completeBonds = (session: Session) =>
  bonds.filter((_, i) => heldOf(session, i + 1).length === membersOf[i].length).flatMap(({ bonuses }) => bonuses);

function tellNews(session: Session): void {
  // The new member is taken out of those held and put last with his mark and index. Otherwise he
  // would stand there twice once he has a seat.
  const bondList = session.state(Office).news.map(({ bond, advisor, index }) => ({
    id: bond,
    idList: [
      ...heldOf(session, bond)
        .filter(id => id !== advisor)
        .map(id => ({ id })),
      { id: advisor, isNew: 1, index },
    ],
  }));
  session.push('GC_BUSINESS_ADVISOR_BONDS_ACTIVE', { isEnd: 1, bondList });
}

function addNews(office: Office, { id, index }: Advisor): void {
  // Two copies of an unknown advisor in one draw are news once, under the index of the first.
  if (office.known.includes(id) || office.news.some(({ advisor }) => advisor === id)) return;
  membersOf.forEach((members, i) => {
    if (members.includes(id)) office.news.push({ bond: i + 1, advisor: id, index });
  });
}

function gainExperience(session: Session, office: Office, points: number): void {
  office.exp += points;
  if (office.exp < office.expMax) return;
  // One gain can bring several levels, and expMax grows with each. At level 1, 10 points plus 10
  // more make level 2 with 4 left. The client hears of it once, however many levels there were.
  while (office.exp >= office.expMax) {
    office.exp -= office.expMax;
    office.lv++;
  }
  session.push('GC_BUSINESS_ADVISOR_DO_LVUP', {});
}

/** Returns what it yields. */
function decide(session: Session, office: Office, advisor: Advisor, op: number): number {
  office.waiting = office.waiting.filter(other => other !== advisor);
  if (op === DISMISS) {
    // Makes a new array even if nothing drops out; CG_BUSINESS_ADVISOR_COVER recognises a
    // dismissal by that.
    office.news = office.news.filter(({ index }) => index !== advisor.index);
    return yieldOf(session, advisor);
  }
  // Has to be read before seat() overwrites the holder.
  const before = office.seated.get(advisors[advisor.id - 1].place);
  office.seat(advisor);
  const { FLOWER = 0 } = session.state(Player).attrs;
  // Prestige moves by the difference between the two and never falls below 0: 600 in place of 480
  // adds 120.
  session.state(Player).set(session, { FLOWER: Math.max(FLOWER + prestigeOf(advisor) - (before ? prestigeOf(before) : 0), 0) });
  // REPLACE dismisses the former holder at once, and the yield is his. With APPOINT he goes to the
  // head of those waiting under a new index, and the yield is the newcomer's rank.
  if (before && op === REPLACE) return yieldOf(session, before);
  // The advisor who held the seat waits until the player decides about him.
  if (before) office.waiting.unshift({ ...before, index: office.nextIndex() });
  return advisor.rank;
}

export const improvements: Feature['improvements'] = session => [
  ...[...session.state(Office).seated.values()].filter(({ hero }) => hero === 0).map(gainOf),
  ...completeBonds(session),
];

export function bonuses(session: Session, hero: Owned): Attrs {
  const own = [...session.state(Office).seated.values()].filter(advisor => advisor.hero === hero.id);
  return addAttrs(
    {},
    own.map(gainOf).map(([key, value]) => ({ key, value })),
  );
}

export const dots: Feature['dots'] = {
  // Lights up for a flag in the bag, for a flag ready to collect, or for learning that can be
  // raised.
  [RoleSystemId.ROLE_SYSTEM_ID10047]: session =>
    countOf(session, FLAG) > 0 || session.state(Office).rescued >= RESCUE.people || mayLearn(session),
};
export const deeds: Feature['deeds'] = { advisor: ['选拔幕僚{1}名', PANEL] };
export const path: Feature['path'] = [[14, 'advisor', 2, '选拔幕僚{1}名']];

export const answers: Answers = {
  /** Who waits in the hall sees the next flag come. While he has to decide about somebody, the same message would ask him again. */
  CG_ASK_LOGIN(session) {
    const office = session.state(Office);
    session.watch(
      () => Math.floor(office.rescued / RESCUE.people),
      () => office.waiting.length === 0 && office.news.length === 0 && tell(session),
    );
  },

  CG_BUSINESS_ADVISOR_QUERY(session) {
    tellNews(session);
    tell(session);
  },

  CG_BUSINESS_ADVISOR_DO(session, { op }) {
    const office = session.state(Office);
    const count = tiers[op - 1];
    // An op outside 1 to 7 finds no count and ends here, as does a tier that the learning has not
    // reached.
    if (!count || office.learning < tierLearning[op - 1]) return;
    // Nobody may be waiting, and that is asked before paying, so no flags go for a refused draw.
    // The list sent below then shows those who still wait.
    if (office.waiting.length === 0 && pay(session, [[FLAG, count]])) {
      for (let i = 0; i < count; i++) {
        const advisor = draw(session, office);
        office.waiting.push(advisor);
        addNews(office, advisor);
      }
      did(session, 'advisor', count);
      gainExperience(session, office, count);
      tellNews(session);
    }
    tellWaiting(session);
  },

  /** The hall as it is then follows: it leads to the next decision. */
  CG_BUSINESS_ADVISOR_COVER(session, { index, op }) {
    const office = session.state(Office);
    const { news } = office;
    const yields = index.flatMap((wanted, i) => {
      // index and op are parallel lists. Each step looks among those who wait at that moment, so
      // an index sent twice finds nobody the second time, and one displaced by APPOINT is not
      // decided here unless his new index was sent.
      const advisor = office.waiting.find(each => each.index === wanted);
      return advisor && [DISMISS, REPLACE, APPOINT].includes(op[i]) ? [decide(session, office, advisor, op[i])] : [];
    });
    const count = yields.reduce((sum, each) => sum + each, 0);
    if (count > 0) {
      give(session, [[EDICT, count]]);
      session.push('GC_BUSINESS_ADVISOR_COVER', { item: itemRecord(EDICT, count) });
    }
    // The player is just reading of whom he appoints.
    if (office.news !== news) tellNews(session);
    tell(session);
  },

  CG_BUSINESS_ADVISOR_GETRES(session) {
    const office = session.state(Office);
    const flags = Math.floor(office.rescued / RESCUE.people);
    if (flags > 0) {
      // Keeps the people short of a flag: 250 rescued give two flags, and since is set 150 seconds
      // back for the other 50.
      office.since = now() - (office.rescued % RESCUE.people) * RESCUE.seconds;
      give(session, [[FLAG, flags]]);
    }
    tell(session);
  },

  CG_BUSINESS_ADVISOR_AUTO_QUERY(session) {
    const { learning } = session.state(Office);
    // Near the highest learning the ids can run past the known classes, and those are dropped.
    session.push('GC_BUSINESS_ADVISOR_AUTO_QUERY', { list: sharesAt(learning).filter(({ id }) => id <= classes.length) });
  },

  CG_BUSINESS_ADVISOR_SU_QUERY: tellLearning,

  CG_BUSINESS_ADVISOR_SU_LVUP(session) {
    const office = session.state(Office);
    const { learning } = office;
    if (learning >= LAST_LEARNING) announce(session, '已达最高等级');
    else if (done(session, 'research') < researchFor(learning)) announce(session, '研究的科技不足');
    else if (charge(session, priceOf(learning))) {
      office.learning++;
      // learning was read before the increase, so it is still the old level.
      session.push('GC_BUSINESS_ADVISOR_SU_LVUP', { suLv: learning, nextLv: learning + 1 });
    }
  },

  CG_BUSINESS_ADVISOR_BONDS(session) {
    session.push('GC_BUSINESS_ADVISOR_BONDS', {
      list: bonds.map((_, i) => ({ id: i + 1, cnt: heldOf(session, i + 1).length })),
      attr: completeBonds(session).map(([key, value]) => ({ key, value })),
      gradeList: [1, 2, 3, 4],
    });
  },

  CG_BUSINESS_ADVISOR_BONDS_DETAIL(session, { id }) {
    // An unknown bond gets no answer.
    if (bonds[id - 1]) session.push('GC_BUSINESS_ADVISOR_BONDS_DETAIL', { list: heldOf(session, id) });
  },

  /** The player has read of this bond, or of all with 0. */
  CG_BUSINESS_ADVISOR_BONDS_ACTIVE(session, { id }) {
    const office = session.state(Office);
    office.news = id === 0 ? [] : office.news.filter(({ bond }) => bond !== id);
    tellNews(session);
  },
};
