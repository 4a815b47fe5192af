/*
 * Keeps the statue's level, opened tiers and points, and decides what a rise or a breakthrough
 * costs. Points build up by the clock, but they are added only when a query collects the full
 * spans since the last time. Levels rise one at a time up to the tier's limit, where two fitting
 * heroes and an item open the next tier. Both requests check, charge, change the state and then
 * report, in that order, so a refused one leaves the statue untouched.
 */
import type { Answers, Feature, Pieces, Session } from '../../../../server';
import { announce } from '../../../../server/announce';
import { type Attrs, attrList, timesAttrs } from '../../../../server/attributes';
import { affords, charge, give, purses, records } from '../../../../server/bag';
import { now } from '../../../../server/clock';
import { did } from '../../../../server/deeds';
import { heroRecord, type Owned, Roster, strongest } from '../../../../server/roster';
import { heroOf } from '../../../../server/world';
import { itemRecord } from '../../../../server/world/items';
import { investedInHimself } from '../../hero/training/server';
import { isSeated } from '../resonance/server';

const ORDER = 139;
const POINTS = 170;

const perLevel: Attrs = { ATK: 40, HP: 400, DEF: 15, BAOJI: 5 };
/** Each ten levels heroes of one camp give themselves up for the statue. */
const TIER = 10;
const LAST = 120;
const campOrder = [3, 2, 1, 4, 5, 6];
const VICTIMS = 2;

/** The strongest heroes earn points, so often and for so long. */
const SPAN = 600;
const MOST_SPANS = 72;
const PIOUS = 6;

/** The statue, and what it has been given. */
class Statue {
  static readonly kept = 'statue';
  lv = 0;
  /** How many tiers have been opened. */
  tiers = 0;
  points = 0;
  since = now();

  begin({ isNew }: Session): void {
    if (isNew) {
      // Enough for the first two levels, 20 + 40.
      this.points = 60;
      return;
    }
    this.lv = 18;
    this.tiers = 1;
    this.points = 900;
    // Twelve spans lie ready for the first query.
    this.since = now() - 12 * SPAN;
  }
}

// Lets charge and affords treat the points like an item of the bag, though they live in the
// statue's state.
purses.set(POINTS, {
  count: session => session.state(Statue).points,
  set: (session, count) => void (session.state(Statue).points = count),
});

/**
 * With tiers = 1 the rise stops at level 20 until the tier is opened. At level 120 nothing is due
 * any more.
 */
const isTierDue = ({ lv, tiers }: Statue) => lv < LAST && lv === (tiers + 1) * TIER;
const campOf = ({ tiers }: Statue) => campOrder[tiers % campOrder.length];
/**
 * Tiers 0 to 5 go through the camps for one star; from 6 on they begin again for two.
 */
const starOf = ({ tiers }: Statue) => 1 + Math.floor(tiers / campOrder.length);

/**
 * From level 18 to 19 this is 1 + 3 = 4 of ORDER and 20 * 19 = 380 of POINTS.
 */
const costOf = ({ lv }: Statue): Pieces => [
  [ORDER, 1 + Math.floor(lv / 5)],
  [POINTS, 20 * (lv + 1)],
];
const tierCost = ({ tiers }: Statue): Pieces => [[ORDER, 3 * (tiers + 1)]];

const attrsAt = (lv: number): Attrs => timesAttrs(perLevel, lv);

function tell(session: Session): void {
  const statue = session.state(Statue);
  const done = campOrder.slice(0, statue.tiers % campOrder.length);
  const due = {
    camp: campOf(statue),
    needStar: starOf(statue),
    needCnt: VICTIMS,
    upCost: records(tierCost(statue))[0],
    campActState: done.reduce((bits, camp) => bits | (1 << camp), 0),
    isRed: Number(isStatueReady(session)),
  };
  // At the last level upCost is empty, which the client takes for full.
  session.push('GC_VALHALLA_SHENGXIANG_QUERY', {
    lv: statue.lv,
    shengXiangValue: statue.points,
    upCost: statue.lv < LAST ? records(costOf(statue)) : [],
    nowAttrs: attrList(attrsAt(statue.lv)),
    nextAttrs: attrList(attrsAt(Math.min(statue.lv + 1, LAST))),
    tuPoData: isTierDue(statue) ? [due] : [],
  });
}

const fits = (session: Session, hero: Owned) => {
  const statue = session.state(Statue);
  return heroOf(hero.id).camp === campOf(statue) && hero.star === starOf(statue) && !hero.isLock && !isSeated(session, hero);
};

/** Whether the next step can be taken. */
export function isStatueReady(session: Session): boolean {
  const statue = session.state(Statue);
  if (statue.lv >= LAST) return false;
  if (!isTierDue(statue)) {
    const [order, [, points]] = costOf(statue);
    // Points not yet collected count too, since the client's query collects them before a rise.
    return affords(session, [order]) && statue.points + sumOf(earnings(session)) >= points;
  }
  const heroes = [...session.state(Roster).heroes.values()].filter(hero => fits(session, hero));
  return heroes.length >= VICTIMS && affords(session, tierCost(statue));
}

const pious = (session: Session): Owned[] =>
  strongest(session)
    .slice(0, PIOUS)
    .map(({ hero }) => hero);
const spansOf = ({ since }: Statue) => Math.floor((now() - since) / SPAN);

/** What each of them has earned since the player last looked. */
function earnings(session: Session): number[] {
  const spans = Math.min(spansOf(session.state(Statue)), MOST_SPANS);
  // Two stars at level 85 earn 2 + 9 = 11 per span.
  return pious(session).map(({ star, lv }) => spans * (star + Math.ceil(lv / 10)));
}

const sumOf = (points: readonly number[]) => points.reduce((sum, each) => sum + each, 0);

function collect(session: Session): void {
  const statue = session.state(Statue);
  const spans = spansOf(statue);
  if (spans < 1) return;
  // Must come before since moves, as earnings counts the spans from it.
  const earned = earnings(session);
  const sum = sumOf(earned);
  // Moves by full spans only: after 1500, two are paid and 300 stay for the next one. Spans beyond
  // the cap are used up as well.
  statue.since += spans * SPAN;
  statue.points += sum;
  session.push('GC_VALHALLA_SHENGXIANG_ITEM_GET', {
    heroList: pious(session).map(hero => heroRecord(session, hero)),
    itemList: earned,
    item: itemRecord(POINTS, sum),
  });
}

export const sharedBonuses: Feature['sharedBonuses'] = session => attrsAt(session.state(Statue).lv);
export const deeds: Feature['deeds'] = { statue: ['提升英灵殿雕像{1}次', 320] };
export const path: Feature['path'] = [
  [
    40,
    'statue',
    1,
    '入英灵殿，为雕像注入英灵',
    [
      [ORDER, 1],
      [POINTS, 20],
    ],
  ],
];

export const answers: Answers = {
  CG_VALHALLA_SHENGXIANG_QUERY(session) {
    collect(session);
    tell(session);
  },

  CG_VALHALLA_SHENGXIANG_UP(session) {
    const statue = session.state(Statue);
    // charge stands last because it takes the cost as soon as it succeeds.
    if (statue.lv >= LAST || isTierDue(statue) || !charge(session, costOf(statue))) return;
    statue.lv++;
    did(session, 'statue');
    session.push('GC_VALHALLA_SHENGXIANG_UP', {});
    tell(session);
  },

  CG_VALHALLA_SHENGXIANG_TUPO_DO(session, { heroIdxList }) {
    const statue = session.state(Statue);
    const roster = session.state(Roster);
    // A repeated index counts once, and an unknown one drops out.
    const heroes = [...new Set(heroIdxList)].flatMap(index => roster.get(index) ?? []).filter(hero => fits(session, hero));
    if (!isTierDue(statue)) return;
    // Both counts matter: three named with one unfit leave two fitting heroes, but the request is
    // still refused.
    if (heroes.length !== VICTIMS || heroIdxList.length !== VICTIMS) {
      announce(session, '雕像突破还缺少献身的武将。');
      return;
    }
    if (!charge(session, tierCost(statue))) return;
    for (const { index } of heroes) roster.dismiss(session, index);
    // Whoever was trained leaves behind what that has cost, as in the workshop.
    const back = heroes.flatMap(hero => [...investedInHimself(hero)]);
    give(session, back);
    if (back.length > 0) announce(session, '献身武将的培养材料已全部返还。');
    // The level stays; with the next tier open, isTierDue turns false and rises go on.
    statue.tiers++;
    did(session, 'statue');
    session.push('GC_VALHALLA_SHENGXIANG_UP', {});
    tell(session);
  },
};
