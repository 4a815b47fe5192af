/*
 * Keeps the heroes that a statue asks for and decides when they suffice to topple it. The
 * conditions are computed from relic and layer; Collection only stores who fills them, either one
 * of the player's own heroes or a member's. slots joins the two into the records that
 * tellCollection pushes after a change. Lent separately notes which heroes the player gave to
 * others today, and those cannot be used for his own statue either.
 */
import type { Answers, Feature, Session } from '../../../../../server';
import { records } from '../../../../../server/bag';
import { today } from '../../../../../server/clock';
import { type Owned, Roster } from '../../../../../server/roster';
import { type Hero, heroes, heroOf, type Rival, rival } from '../../../../../server/world';
import { CellState } from '../../relic/cells';
import { rewardOf } from '../../relic/fights/server';
import { relicOf, stateOf } from '../../relic/progress/server';
import { topple } from '../guards/server';
import { CAMP, HERO, JOB } from './kinds';

const OPEN = 0;
const OWN = 1;
const LENT = 2;
const CALL = 3;

/** Which of his heroes the player has lent today: each once. */
class Lent {
  static readonly kept = 'relicLent';
  day = 0;
  heroes: number[] = [];
}

const heroesLent = (session: Session) => {
  const lent = session.state(Lent);
  // The first access on a new day empties the list. The array itself is returned, not a copy,
  // because lendOut adds to it.
  if (lent.day !== today()) {
    lent.day = today();
    lent.heroes = [];
  }
  return lent.heroes;
};

export const isLent = (session: Session, bagIndex: number): boolean => heroesLent(session).includes(bagIndex);
export const lendOut = (session: Session, bagIndex: number): void => void heroesLent(session).push(bagIndex);

/** As messages have them. */
export const lentToday = (session: Session) =>
  heroesLent(session)
    .flatMap(index => session.state(Roster).get(index) ?? [])
    .map(({ index, id }) => ({ bagIndex: index, id }));

/** Whom a statue asks for. */
export interface Condition {
  type: number;
  /** The hero, the camp or the troop type. */
  value: number;
  star: number;
}

/** The three that follow from a number. */
export const conditions = (number: number, star: number): Condition[] => [
  { type: HERO, value: heroes[(number * 17) % heroes.length].id, star },
  { type: CAMP, value: 1 + (number % 6), star },
  { type: JOB, value: 1 + (number % 4), star },
];

export function fits({ type, value, star }: Condition, hero: Owned): boolean {
  const { id, camp, army } = heroOf(hero.id);
  // The kind selects which property of the hero is compared: his id, his camp or his troop type.
  // More stars than asked are fine.
  return hero.star >= star && value === { [HERO]: id, [CAMP]: camp, [JOB]: army }[type];
}

/** As messages have it, with who stands in the slot. A given hero is seen before he is there. */
export function conditionRecord({ type, value, star }: Condition, index: number, placed?: Hero) {
  // For a camp or troop type nobody is known until someone is placed, so id and icon stay 0; a
  // given hero is shown from the start.
  const shown = placed ?? (type === HERO ? heroOf(value) : undefined);
  const camp = type === HERO ? heroOf(value).camp : value;
  const father = type === HERO ? value : 0;
  return { type, index, id: shown?.id ?? 0, icon: shown?.icon ?? 0, camp, star, oldStar: star, father, status: OPEN };
}

/** Who stands before the statue of the player's layer, by slot. */
class Collection {
  static readonly kept = 'relicHeroes';
  relic = 0;
  layer = 0;
  own = new Map<number, number>();
  /** The members who have sent somebody. */
  lenders = new Map<number, number>();
}

function collectionOf(session: Session): Collection {
  const collection = session.state(Collection);
  const { number: relic, layer } = relicOf(session);
  // A new relic or layer clears both maps. The fields are copied onto the existing object, so it
  // stays the one that the session holds.
  if (collection.relic !== relic || collection.layer !== layer) Object.assign(collection, new Collection(), { relic, layer });
  return collection;
}

export function conditionsOf(session: Session): Condition[] {
  const { number, layer } = relicOf(session);
  // Relic 2 on layer 1 gives number 7 and 4 stars: besides a given hero, camp 1 + 7 % 6 = 2 and
  // troop type 1 + 7 % 4 = 4. Deeper layers ask for 5 stars.
  return conditions(number * 3 + layer, layer === 1 ? 4 : 5);
}

/** Whom a member of the guild sends, who has every hero. */
const sentBy = ({ number }: Rival, { type, value }: Condition): Hero => {
  const able = heroes.filter(({ id, camp, army }) => value === { [HERO]: id, [CAMP]: camp, [JOB]: army }[type]);
  // The same member sends the same hero for the same condition, so his number is all that has to
  // be stored: with 5 able heroes, member 12 sends the one at position 2.
  return able[number % able.length];
};

function slots(session: Session) {
  const { own, lenders } = collectionOf(session);
  return conditionsOf(session).map((condition, slot) => {
    const hero = session.state(Roster).get(own.get(slot) ?? 0);
    const lender = lenders.get(slot);
    // A lender takes precedence over an own hero. If the own hero is no longer in the roster, the
    // slot counts as open again.
    if (lender) return { ...conditionRecord(condition, slot, sentBy(rival(lender), condition)), status: LENT };
    if (!hero) return conditionRecord(condition, slot);
    return { ...conditionRecord(condition, slot, heroOf(hero.id)), status: OWN, bagIndex: hero.index };
  });
}

const isComplete = (session: Session) => slots(session).every(({ status }) => status !== OPEN);
/**
 * Cell ids start at 1 while the array starts at 0, so a statue at position 4 has id 5.
 */
const statueOf = (session: Session) => relicOf(session).cells.indexOf(CellState.STATUE) + 1;

export const tellCollection = (session: Session): void =>
  session.push('GC_UNION_TERR_RELIC_SJ_QUERY', {
    cond: slots(session),
    reward: records(rewardOf(session, statueOf(session))),
    status: Number(isComplete(session)),
    bagIndex: lentToday(session),
  });

/** Somebody of the guild sends a hero. */
export function lend(session: Session, slot: number, { number }: Rival): void {
  const { own, lenders } = collectionOf(session);
  // A slot that the player has filled himself in the meantime is left alone, and the sent hero is
  // not recorded.
  if (!own.has(slot)) lenders.set(slot, number);
}

export const helps: Feature['helps'] = {
  48: () => [
    '有的雕像不必交战：集齐它所求的三名武将，即可直接战胜。',
    '武将只是在雕像前露个面，不会消耗。',
    '自己没有合适的武将时，可向盟友求助。',
  ],
};

export const answers: Answers = {
  CG_UNION_TERR_RELIC_BOSS_FIGHT_INFO(session, { gridId, oper }) {
    // Only this oper is handled here; fighting and paying with orders belong to the guards'
    // handler of the same message.
    if (oper === CALL && stateOf(session, gridId) === CellState.STATUE) tellCollection(session);
  },

  CG_UNION_TERR_RELIC_SJ_SUBMIT(session, { gridId, index, bagIndex }) {
    const condition = conditionsOf(session)[index];
    if (stateOf(session, gridId) !== CellState.STATUE || !condition) return;
    const { own, lenders } = collectionOf(session);
    const hero = session.state(Roster).get(bagIndex);
    // A hero may stand in one slot only, though submitting him again for the slot he already holds
    // is allowed.
    const isFree = ![...own].some(([slot, other]) => slot !== index && other === bagIndex);
    // An index without a hero in the roster takes the player's own hero out of the slot.
    if (!hero) own.delete(index);
    else if (isFree && !isLent(session, bagIndex) && !lenders.has(index) && fits(condition, hero)) own.set(index, bagIndex);
    // Sent after a refusal too, so the dialog returns to what is really stored.
    tellCollection(session);
  },

  CG_UNION_TERR_RELIC_SJ_CONFIRM(session, { gridId }) {
    // Completeness is worked out again here, so the button's state on the client does not decide.
    if (stateOf(session, gridId) === CellState.STATUE && isComplete(session)) topple(session, gridId);
  },

  CG_UNION_TERR_RELIC_HELP_INDEX_QUERY(session, { index }) {
    const lender = collectionOf(session).lenders.get(index);
    if (!lender) return;
    const { head, name, lv } = rival(lender);
    session.push('GC_UNION_TERR_RELIC_HELP_INDEX_QUERY', { head, name, headFrame: 1, lv });
  },
};
