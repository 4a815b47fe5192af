/*
 * Runs the hero book, in which the stars of heroes become experience, experience becomes levels,
 * and levels give attributes and rewards. What a hero brings is the difference between the stars
 * of his best copy and those the book has already counted, so both the roster and the book decide
 * it. Claiming experience closes that difference, and claiming a level spends the experience.
 * Other answers add heroes for fragments, raise their stars and pay a single reward for each hero.
 */
import type { Answers, Feature, Pieces, Session } from '../../../server';
import { type Attrs, attrList } from '../../../server/attributes';
import { charge, countOf, give, records } from '../../../server/bag';
import { did } from '../../../server/deeds';
import { inParts } from '../../../server/parts';
import { heroRecord, LEVELS, type Owned, Roster } from '../../../server/roster';
import { heroes, heroOf, skins } from '../../../server/world';
import { itemRecord } from '../../../server/world/items';
import { ItemDefine } from '../../core/ids/ItemDefine';
import { RoleSystemId } from '../../core/ids/RoleSystemId';
import { ClaimState } from '../../ui/ClaimState';
import { canRise, dynamicRecord, MOST_STARS, starCost, staticRecord } from '../hero/training/server';
import { promoteAll } from '../heroWorkshop/server';

const { ITEM_ZUANSHI: INGOT } = ItemDefine;

/** Fragments that make a hero. */
const WHOLE = 50;
/**
 * As a camp, 0 lets heroes of all armies through the filter in tellBook.
 */
const ALL = 0;
const IN_ONE_MESSAGE = 20;
/** Of the resonance, as far as the list of rewards goes. */
const MOST_LEVELS = 60;
/** Heroes whose last star a player of some weeks has yet to enter. */
const NEW = 5;

/** What the player's collection has brought. */
class Book {
  static readonly kept = 'heroBook';
  lv = 0;
  exp = 0;
  /** Stars that count already, by hero. */
  stars: Record<number, number> = {};
  /** Heroes whose reward was taken. */
  rewarded: number[] = [];

  /**
   * Gives a player who is not new something to do: level 20 with 190 of the 220 experience needed,
   * five heroes with one star not yet counted, and a missing hero with enough fragments to
   * activate. Someone who holds 30 of these gets 20 more.
   */
  begin(session: Session): void {
    if (session.isNew) return;
    this.lv = 20;
    this.exp = 190;
    [...bestCopies(session).values()].forEach(({ id, star }, i) => {
      this.stars[id] = i < NEW ? star - 1 : star;
    });
    const missing = heroes.find(({ id }) => !bestCopies(session).has(id));
    // The lower bound of 0 keeps the amount from going negative when more than 50 are held.
    if (missing) give(session, [[missing.id, Math.max(WHOLE - countOf(session, missing.id), 0)]]);
  }
}

const bookOf = (session: Session) => session.state(Book);

/** The player's heroes, of each the one with the most stars. */
function bestCopies(session: Session): Map<number, Owned> {
  const best = new Map<number, Owned>();
  for (const hero of session.state(Roster).heroes.values()) {
    // On equal stars the copy met first stays. The map holds the roster's own objects, so later
    // changes to a hero show in them.
    const known = best.get(hero.id);
    if (!known || hero.star > known.star) best.set(hero.id, hero);
  }
  return best;
}

/**
 * Level 0 takes 20 to leave, level 20 takes 220.
 */
const expMax = (lv: number) => 20 + 10 * lv;
/**
 * The whole bonus of a level, not its increase: level 20 gives ATK 400 and HP 4000.
 */
const bonusOf = (lv: number): Attrs => ({ ATK: 20 * lv, HP: 200 * lv, DEF: 8 * lv, SPEED: lv });
/**
 * Each fifth level adds 10 of a skin, going round the catalogue. Level 10 brings 30 ingots and the
 * skin at place 2 % skins.length.
 */
const rewardOf = (lv: number): Pieces => [
  [INGOT, 10 + 2 * lv],
  ...(lv % 5 === 0 ? [[skins[(lv / 5) % skins.length].id, 10] as const] : []),
];

export const sharedBonuses: Feature['sharedBonuses'] = session => bonusOf(bookOf(session).lv);

/** What the stars of a hero bring who has risen since. */
const gainOf = (session: Session, { id, star }: Owned) => (star - (bookOf(session).stars[id] ?? 0)) * 2 * heroOf(id).rating;

/**
 * Describes a hero the player lacks; it is used for records to send and does not enter the roster.
 */
const fresh = (id: number): Owned => ({ index: 0, id, lv: 1, star: 1, quality: 1, gear: {}, isLock: 0 });

/**
 * A caller that has the map passes the copy in. Undefined triggers the default, so a missing hero
 * is looked up again, with the same outcome.
 */
function entryOf(session: Session, id: number, own = bestCopies(session).get(id)) {
  // With all his stars he needs no more.
  const cost: Pieces = !own ? [[id, WHOLE]] : own.star < MOST_STARS ? starCost(own) : [];
  return {
    canUp: Number(own !== undefined && canRise(session, own)),
    itemList: records(cost),
    getExp: own ? gainOf(session, own) : 0,
    hero: { ...heroRecord(session, own ?? fresh(id)), isget: Number(own !== undefined) },
  };
}

/**
 * Sends the heroes of a camp in parts of up to 20. Level, experience and attributes are repeated
 * in each part.
 */
function tellBook(session: Session, camp: number): void {
  const { lv, exp } = bookOf(session);
  const best = bestCopies(session);
  const list = heroes.filter(({ army }) => camp === ALL || camp === army).map(({ id }) => entryOf(session, id, best.get(id)));
  for (const { part, isEnd } of inParts(list, IN_ONE_MESSAGE))
    session.push('GC_HERO_BOOK_QUERY', {
      camp,
      lv,
      exp,
      expMax: expMax(lv),
      attr: attrList(bonusOf(lv)),
      list: part,
      isEnd,
    });
}

/**
 * A hero's fragments lie in the bag under his own id, so one id serves both checks.
 */
const canActivate = (session: Session) => {
  const best = bestCopies(session);
  return heroes.some(({ id }) => !best.has(id) && countOf(session, id) >= WHOLE);
};

export const dots: Feature['dots'] = {
  // Lit for a level that can be claimed, stars not yet counted, or a hero who can be activated.
  // These are the conditions the answers below check, so the dot goes out once all are used up.
  [RoleSystemId.ROLE_SYSTEM_ID207]: session =>
    bookOf(session).exp >= expMax(bookOf(session).lv) ||
    [...bestCopies(session).values()].some(hero => gainOf(session, hero) > 0) ||
    canActivate(session),
};

const isHero = (id: number) => heroes.some(hero => hero.id === id);
const { OPEN: LOCKED, READY, TAKEN } = ClaimState;

/**
 * The reward is locked until the hero is owned, then ready until its id is in the book.
 */
function rewardState(session: Session, id: number): number {
  if (!bestCopies(session).has(id)) return LOCKED;
  return bookOf(session).rewarded.includes(id) ? TAKEN : READY;
}

/**
 * A hero with rating 4 brings 80.
 */
const findReward = (id: number): Pieces[number] => [INGOT, 20 * heroOf(id).rating];

export const answers: Answers = {
  // Asks for the book at login and drops the result; nothing is sent.
  CG_ASK_LOGIN: session => void bookOf(session),

  CG_HERO_BOOK_QUERY: (session, { camp }) => tellBook(session, camp),

  CG_HERO_BOOK_GET_EXP(session, { id }) {
    const hero = bestCopies(session).get(id);
    // A hero the book has no entry for counts from 0 stars: with 3 stars and rating 4 he brings 3
    // * 2 * 4 = 24.
    const gain = hero ? gainOf(session, hero) : 0;
    if (!hero || gain <= 0) return;
    const book = bookOf(session);
    book.exp += gain;
    // Must precede entryOf, which works out the remaining gain from this number and so reports 0.
    // It also makes a repeated request end at the check above.
    book.stars[id] = hero.star;
    session.push('GC_HERO_BOOK_GET_EXP', { hero: entryOf(session, id), exp: book.exp });
  },

  CG_HERO_BOOK_GET_LV(session) {
    const book = bookOf(session);
    if (book.exp < expMax(book.lv)) return;
    // The price of the old level goes off before lv rises, as the next one costs more. From level
    // 20 with 230 experience, 10 are left at level 21. One request climbs one level, even if more
    // could be paid.
    book.exp -= expMax(book.lv);
    book.lv++;
    give(session, rewardOf(book.lv));
    const { lv, exp } = book;
    session.push('GC_HERO_BOOK_GET_LV', { lv, exp, expMax: expMax(lv), attr: attrList(bonusOf(lv)) });
  },

  CG_HERO_BOOK_GET_QUERY(session) {
    // Starts at level 1, since level 0 is where a book begins and has no reward.
    const list = Array.from({ length: MOST_LEVELS }, (_, i) => {
      return { lv: i + 1, attr: attrList(bonusOf(i + 1)), itemList: records(rewardOf(i + 1)) };
    });
    session.push('GC_HERO_BOOK_GET_QUERY', { isEnd: 1, lv: bookOf(session).lv, list });
  },

  CG_HERO_BOOK_ACTIVE(session, { id, camp }) {
    // The charge stands last because it takes the fragments; an unknown or owned hero must be
    // turned away before that.
    if (!isHero(id) || bestCopies(session).has(id) || !charge(session, [[id, WHOLE]])) return;
    session.state(Roster).recruit(session, id);
    tellBook(session, camp);
  },

  /** All whose fragments suffice rise as far as they can. */
  CG_HERO_JUEXING_ONEKEY(session) {
    // When promoteAll reports that it did something, the request ends here and no stars are
    // raised.
    if (promoteAll(session)) return;
    const risen = [...bestCopies(session).values()].filter(hero => {
      // Remembers the stars from before, because the change below alters this same object. The
      // comparison at the end relies on that.
      const { star } = hero;
      // The cost is worked out anew in each round, for it depends on the stars just reached. The
      // loop ends when the hero cannot rise or the bag cannot pay.
      while (canRise(session, hero) && charge(session, starCost(hero))) {
        session.state(Roster).change(session, hero.index, { star: hero.star + 1 });
        did(session, 'heroStar');
      }
      return hero.star > star;
    });
    session.push('GC_HERO_JUEXING_ONEKEY', { isEnd: 1, heroList: risen.map(hero => heroRecord(session, hero)) });
  },

  /** A hero as he can become. */
  CG_HERO_BOOK_DYNAMIC_QUERY(session, { id }) {
    if (!isHero(id)) return;
    const { maxQuality: quality } = staticRecord(id);
    // Shows the hero at his highest quality, with LEVELS levels for each step of it, though still
    // with one star.
    const data = dynamicRecord(session, { ...fresh(id), quality, lv: quality * LEVELS });
    const [item, count] = findReward(id);
    session.push('GC_HERO_BOOK_DYNAMIC_QUERY', { id, data, isget: rewardState(session, id), actReward: itemRecord(item, count) });
  },

  CG_HERO_BOOK_GET_REWARD(session, { id }) {
    // Ready implies owned, so no separate look at the roster is needed.
    if (!isHero(id) || rewardState(session, id) !== READY) return;
    bookOf(session).rewarded.push(id);
    give(session, [findReward(id)]);
    session.push('GC_HERO_BOOK_GET_REWARD', { id });
  },
};
