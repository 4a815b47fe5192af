/*
 * Answers the crystal requests in the local world: raising, transforming, previewing and
 * resetting, and comparing with other players. A crystal's state lies in two places: the piece in
 * the hero's gear gives its grade, and `Crystals` holds which attributes it has; `put` writes
 * both. Values and power aren't stored but worked out from grade and kinds by `details`. Each
 * request first looks for a hero who wears a crystal, and a paid one goes on only if `charge`
 * succeeds.
 */
import type { Answers, Feature, Pieces, Session } from '../../../../server';
import { announce } from '../../../../server/announce';
import { type Attrs, attrList } from '../../../../server/attributes';
import { charge, give, records } from '../../../../server/bag';
import { did, done } from '../../../../server/deeds';
import { lineUpOf } from '../../../../server/others';
import { heroRecord, type Owned, Roster, wornRecord } from '../../../../server/roster';
import type { Rival } from '../../../../server/world';
import { itemRecord } from '../../../../server/world/items';
import { ItemDefine } from '../../../core/ids/ItemDefine';
import { RoleSystemId } from '../../../core/ids/RoleSystemId';
import { IDTYPE } from '../../role/others/comparison/categories';
import { fighters } from '../../role/others/server';

const { ITEM_GOLD: SILVER, ITEM_ZUANSHI: INGOT, ITEM_SHUIJING_UPLEVEL_ID: ESSENCE } = ItemDefine;
const { EQUIP_SUBTYPE_SHUIJIN: CRYSTAL } = ItemDefine;

const FIRST = 25101;
const MOST = 7;
/** The next level is the next piece in the catalogue. */
const STEP = 100;
const RESET_PRICE = 50;
const FREE_RESETS = 1;

/** What a crystal can raise, by the square of its grade. */
const kinds: readonly (readonly [attr: keyof Attrs, value: number])[] = [
  ['HP_RATE', 40],
  ['ATK_RATE', 30],
  ['DEF_RATE', 60],
  ['SPEED_RATE', 20],
  ['BAOJI', 25],
  ['GEDANG', 25],
  ['JINGZHUN', 30],
  ['POJIA', 20],
];
/**
 * Places in `kinds`: ATK_RATE, HP_RATE, DEF_RATE and SPEED_RATE.
 */
const best = [1, 0, 2, 3];

/** The attributes of a crystal, by their places among the kinds. */
type Kinds = number[];

class Crystals {
  static readonly kept = 'crystals';
  /** By the hero's place in the roster. */
  kinds = new Map<number, Kinds>();
  /** What the last transformation has offered. */
  offered = new Map<number, Kinds>();
}

const gradeOf = (hero: Owned) => itemRecord(hero.gear[CRYSTAL]).rare;
/**
 * Grade 1 has room for one attribute, 2 and 3 for two, 4 and 5 for three, 6 and 7 for four.
 */
const roomOf = (grade: number) => Math.min(1 + Math.floor(grade / 2), 4);
/**
 * A crystal without a record counts as having the first four kinds. The stored list may be longer
 * than the grade has room for; passing `MOST` as the grade gives all four, including those not
 * visible yet.
 */
const kindsOf = (session: Session, hero: Owned, grade = gradeOf(hero)): Kinds => {
  const known = session.state(Crystals).kinds.get(hero.index) ?? [0, 1, 2, 3];
  return known.slice(0, roomOf(grade));
};

/** Four different ones, in any order. */
function drawn(): Kinds {
  // Each drawn place is taken out of `left`, so none can come twice.
  const left = kinds.map((_, i) => i);
  return Array.from({ length: 4 }, () => left.splice(Math.floor(Math.random() * left.length), 1)[0]);
}

/**
 * Values grow with the square of the grade: HP_RATE at grade 3 is 40 * 9 = 360, and two attributes
 * there make a power of 2 * 9 * 60 = 1080. The first of `args` becomes 1 at grade 7, which tells
 * the client that this is the last level.
 */
function details(grade: number, own: Kinds) {
  const attrs: Attrs = {};
  for (const kind of own) attrs[kinds[kind][0]] = kinds[kind][1] * grade * grade;
  const zhanli = String(own.length * grade * grade * 60);
  return { attr: attrList(attrs), args: [Number(grade >= MOST), 0, 0, 0], zhanli };
}

export const gearFields: Feature['gearFields'] = (session, hero, place) =>
  place === CRYSTAL ? details(gradeOf(hero), kindsOf(session, hero)) : {};

/**
 * Describes a crystal that isn't worn, such as a preview or an offer. The pieces are copied, so
 * the record from the catalogue stays as it was.
 */
const recordOf = (item: number, own: Kinds) => {
  const record = itemRecord(item);
  const changed = details(record.rare, own.slice(0, roomOf(record.rare)));
  return { ...record, equip: record.equip!.map(piece => ({ ...piece, ...changed })) };
};

/**
 * The price of leaving this grade: from 2 to 3 it is 80,000 silver and 800 essence. Callers take
 * it apart by position, so silver has to stay first.
 */
const raiseCost = (grade: number): Pieces => [
  [SILVER, 20_000 * grade * grade],
  [ESSENCE, 200 * grade * grade],
];
const keepPrice = (grade: number) => 50 * grade;
const changeCost = (grade: number): Pieces => [
  [SILVER, 10_000 * grade],
  [ESSENCE, 100 * grade],
];

/**
 * Adds up the rises below this grade: for grade 3 that is 20,000 * (1 + 4) = 100,000 silver and
 * 1,000 essence. What was paid for keeping attributes or for transformations isn't counted.
 */
function spent(grade: number): Pieces {
  const sum = (at: 0 | 1) => Array.from({ length: grade - 1 }, (_, i) => raiseCost(i + 1)[at][1]).reduce((a, b) => a + b, 0);
  return grade === 1
    ? []
    : [
        [SILVER, sum(0)],
        [ESSENCE, sum(1)],
      ];
}

export const investedInCrystal = (hero: Owned): Pieces => (hero.gear[CRYSTAL] ? spent(gradeOf(hero)) : []);

/** It keeps its attributes, as far as the first level has room for them. */
export function clearCrystal(session: Session, hero: Owned): void {
  // `MOST` saves all four kinds and not just those visible now, so they come back as the crystal
  // rises again with its attributes kept.
  if (hero.gear[CRYSTAL]) put(session, hero, FIRST, kindsOf(session, hero, MOST));
}

export const dismissed = (session: Session, hero: Owned): void => give(session, investedInCrystal(hero));

function wearer(session: Session, heroIndex: number): Owned | undefined {
  // A hero without a crystal counts as none, so callers may read the grade of whatever they get.
  const hero = session.state(Roster).get(heroIndex);
  return hero?.gear[CRYSTAL] ? hero : undefined;
}

function put(session: Session, hero: Owned, item: number, own: Kinds): void {
  session.state(Crystals).kinds.set(hero.index, own);
  session.state(Roster).change(session, hero.index, { gear: { ...hero.gear, [CRYSTAL]: item } });
}

const powerOfAll = (crystals: readonly { rare: number }[]) => crystals.reduce((sum, { rare }) => sum + 60 * rare * rare, 0);
const ownCrystals = (session: Session) =>
  fighters(session).map(hero => {
    // Without a crystal the list is empty and adds nothing to the power.
    return { hero: heroRecord(session, hero), shuiJing: hero.gear[CRYSTAL] ? [wornRecord(session, hero, CRYSTAL)] : [] };
  });
/** Other players have raised theirs with their heroes. */
const rivalCrystals = (rival: Rival) =>
  lineUpOf(rival).map(hero => {
    // A hero at level 30 has grade 2, and from level 180 on it is 7.
    const grade = Math.min(1 + Math.floor(hero.lv / 30), MOST);
    return { hero, shuiJing: [itemRecord(FIRST + STEP * (grade - 1))] };
  });

export const compared: Feature['compared'] = {
  [IDTYPE.XIYING]: {
    name: '水晶',
    screen: 0,
    feature: RoleSystemId.ROLE_SYSTEM_ID205,
    own: session => powerOfAll(ownCrystals(session).flatMap(({ shuiJing }) => shuiJing)),
    other: rival => powerOfAll(rivalCrystals(rival).flatMap(({ shuiJing }) => shuiJing)),
    tell: (session, rival) =>
      session.push('GC_ROLE_COMPARE_SHUIJING', { self: ownCrystals(session), other: rivalCrystals(rival) }),
  },
};

export const answers: Answers = {
  CG_SHUIJING_UPLV_QUERY(session, { heroID, heroIndex }) {
    const hero = wearer(session, heroIndex);
    if (!hero || gradeOf(hero) >= MOST) return;
    const grade = gradeOf(hero);
    const [[, needJinbi], [, needItemCnt]] = raiseCost(grade);
    // `grade + 1` gives the preview the room of the next level: from 3 to 4 a third attribute
    // appears.
    const list = [recordOf(hero.gear[CRYSTAL] + STEP, kindsOf(session, hero, grade + 1))];
    session.push('GC_SHUIJING_UPLV_QUERY', { heroID, heroIndex, needJinbi, needItemCnt, list, needZuanshi: keepPrice(grade) });
  },

  /** The second way keeps the attributes, for ingots. */
  CG_SHUIJING_UPLV_DO(session, { type, heroID, heroIndex }) {
    const hero = wearer(session, heroIndex);
    if (!hero || gradeOf(hero) >= MOST) return;
    const grade = gradeOf(hero);
    const isKept = type === 2;
    // Both ways are charged in a single call, and if it fails the crystal stays as it is.
    if (!charge(session, [...raiseCost(grade), ...(isKept ? [[INGOT, keepPrice(grade)] as const] : [])])) return;
    // Keeping passes on all four kinds, so a place that opens later shows what was stored for it;
    // the plain way draws four new ones.
    put(session, hero, hero.gear[CRYSTAL] + STEP, isKept ? kindsOf(session, hero, MOST) : drawn());
    did(session, 'crystal');
    // Built after `put`, so that it shows the new level.
    session.push('GC_SHUIJING_UPLV_DO', { heroID, heroIndex, item: wornRecord(session, hero, CRYSTAL) });
  },

  CG_SHUIJING_BEST_QUERY(session, { heroID, heroIndex }) {
    if (!wearer(session, heroIndex)) return;
    // Always of grade 7, whatever the hero wears; half of the time with the fixed set, otherwise
    // with a random one.
    const bestShuijing = recordOf(FIRST + (MOST - 1) * STEP, Math.random() < 0.5 ? best : drawn());
    session.push('GC_SHUIJING_BEST_QUERY', { bestShuijing, heroId: heroID, heroIndex });
  },

  CG_SHUIJING_TRANS_QUERY(session, { heroID, heroIndex }) {
    const hero = wearer(session, heroIndex);
    if (!hero) return;
    const [[, needJinbi], [, needItemCnt]] = changeCost(gradeOf(hero));
    session.push('GC_SHUIJING_TRANS_QUERY', { heroID, heroIndex, needJinbi, needItemCnt });
  },

  CG_SHUIJING_TRANS_DO(session, { heroID, heroIndex }) {
    const hero = wearer(session, heroIndex);
    if (!hero || !charge(session, changeCost(gradeOf(hero)))) return;
    const offer = drawn();
    // The crystal itself doesn't change yet: the offer waits here for the player to keep it, and
    // another transformation replaces it.
    session.state(Crystals).offered.set(heroIndex, offer);
    did(session, 'crystal');
    session.push('GC_SHUIJING_TRANS_DO', { heroID, heroIndex, item: recordOf(hero.gear[CRYSTAL], offer) });
  },

  CG_SHUIJING_TRANS_SAVE(session, { heroIndex }) {
    const hero = wearer(session, heroIndex);
    const offer = session.state(Crystals).offered.get(heroIndex);
    if (!hero || !offer) return;
    // An offer can be kept once; a second request finds none and gets no answer.
    session.state(Crystals).offered.delete(heroIndex);
    put(session, hero, hero.gear[CRYSTAL], offer);
    session.push('GC_SHUIJING_TRANS_SAVE', {});
  },

  CG_SHUIJING_RESET_QUERY(session, { heroIndex }) {
    const hero = wearer(session, heroIndex);
    if (!hero) return;
    if (gradeOf(hero) === 1) {
      announce(session, '饰品尚未升级，无需重置');
      return;
    }
    // Never below 0, even after more resets in a day than are free.
    const leftFreeCnt = Math.max(FREE_RESETS - done(session, 'crystalReset', 'today'), 0);
    // The client leaves out the first item: this has to be the crystal itself.
    const items = [wornRecord(session, hero, CRYSTAL), ...records(spent(gradeOf(hero)))];
    session.push('GC_SHUIJING_RESET_QUERY', {
      items,
      cost: leftFreeCnt > 0 ? 0 : RESET_PRICE,
      maxFreeCnt: FREE_RESETS,
      leftFreeCnt,
    });
  },

  CG_SHUIJING_RESET_DO(session, { heroID, heroIndex }) {
    const hero = wearer(session, heroIndex);
    if (!hero || gradeOf(hero) === 1) return;
    // Has to be read before `did` counts this reset, or the free one would already seem used.
    const isFree = done(session, 'crystalReset', 'today') < FREE_RESETS;
    if (!isFree && !charge(session, [[INGOT, RESET_PRICE]])) return;
    // Worked out before `clearCrystal` puts the first piece back, since at grade 1 there would be
    // nothing to return.
    const back = spent(gradeOf(hero));
    give(session, back);
    did(session, 'crystalReset');
    clearCrystal(session, hero);
    session.push('GC_HERO_RESET', { heroID, heroIndex, items: records(back) });
  },
};
