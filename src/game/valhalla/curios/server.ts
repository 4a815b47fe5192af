/*
 * Keeps each player's curios on the server and answers the messages about them. Stars, spare
 * copies and chosen bearers live in one state per session, and the bag, the raising of stars, the
 * red dots and the comparison all work on it. A piece enters through the purse of its curio, where
 * the first becomes a star and later ones pay for raising. What stars give is worked out afresh
 * from givenBy whenever it is needed, so no sums are stored that could fall behind.
 */
import type { Answers, Feature, Pieces, Session } from '../../../../server';
import { type Attrs, addAttrs, attrList, timesAttrs } from '../../../../server/attributes';
import { affords, charge, purses, records, reward } from '../../../../server/bag';
import { did } from '../../../../server/deeds';
import { inParts } from '../../../../server/parts';
import { oneOf } from '../../../../server/random';
import { heroRecord, type Owned, Roster } from '../../../../server/roster';
import { CURIO_STARS, type Curio, curioOf, curioSkills, curios, heroOf, portrayed } from '../../../../server/world';
import { RoleSystemId } from '../../../core/ids/RoleSystemId';
import { SEPARATOR } from '../../../net/separators';
import { uses } from '../../bag/server';
import { IDTYPE } from '../../role/others/comparison/categories';

const CLOTH = 231;
const INK = 232;
const CASE = 965;
const HALF = CURIO_STARS / 2;
const COMMON = 1;
const EXCLUSIVE = 2;
/** What each star beyond the first half adds. */
const awakened: Attrs = { ATK_RATE: 40, HP_RATE: 40 };

/** The player's curios: their stars, and spare copies. */
class Pavilion {
  /**
   * A curio is owned once it has an entry in stars; copies may hold an entry of zero without it.
   */
  static readonly kept = 'curios';
  stars = new Map<number, number>();
  copies = new Map<number, number>();
  /** Who carries one, where the player has chosen him. */
  bearers = new Map<number, number>();

  /**
   * A new player starts with nothing, while others get a mixed collection: every fourth curio
   * stays missing, and rarer ones have fewer stars. At rarity 3 the highest sum is CURIO_STARS + 2
   * - 6 + 4, just the ceiling; a lower rarity would go past it.
   */
  begin({ isNew }: Session): void {
    if (isNew) return;
    curios.forEach(({ id, rare }, i) => {
      if (i % 4 === 3) return;
      this.stars.set(id, Math.max(1, CURIO_STARS + 2 - 2 * rare + ((i * 3) % 5)));
      this.copies.set(id, i % 3);
    });
  }
}

const starOf = (session: Session, id: number) => session.state(Pavilion).stars.get(id) ?? 0;

// The first piece goes into its place, all others are copies.
for (const { id } of curios)
  purses.set(id, {
    // Counts the spare copies alone, so the one in its place can't be spent on raising.
    count: session => session.state(Pavilion).copies.get(id) ?? 0,
    set(session, count) {
      const { stars, copies } = session.state(Pavilion);
      // The first piece is taken off the count: receiving 2 of a missing curio leaves star 1 and
      // one copy.
      const isFirst = !stars.has(id) && count > 0;
      copies.set(id, isFirst ? count - 1 : count);
      if (!isFirst) return;
      stars.set(id, 1);
      // Sent after stars and copies are set, because simple reads both.
      session.push('GC_VALHALLA_QIWU_FIRST_GET', { newQiwu: simple(session, curioOf.get(id)!) });
    },
  });

uses.set(CASE, (session, count) => {
  // What is missing comes first.
  for (let i = 0; i < count; i++) {
    // Worked out at each turn, so that a curio gained in an earlier one no longer counts as
    // missing. Even turns draw from the missing: of three cases opened at once, the first and
    // third do, the second draws from all.
    const missing = curios.filter(({ id }) => starOf(session, id) === 0);
    const list = missing.length > 0 && i % 2 === 0 ? missing : curios;
    reward(session, [[oneOf(list).id, 1]]);
  }
});

/**
 * The price of leaving the given star, not of reaching it. At rarity 5, star 3 below the half
 * costs one copy and 5 * 3 * 3 = 45 cloth; at the half itself it is two copies, 2 ink and 90
 * cloth, and the ink grows by 2 with each star after. The curio's own copies must stay first,
 * since upNeed splits them off by position.
 */
const costOf = (curio: Curio, star: number): Pieces =>
  star < HALF
    ? [
        [curio.id, 1],
        [CLOTH, 5 * star * (curio.rare - 2)],
      ]
    : [
        [curio.id, 2],
        [INK, 2 * (star - HALF + 1)],
        [CLOTH, 30 * (curio.rare - 2)],
      ];

/**
 * A missing curio has star 0 and can't be raised, whatever the bag holds.
 */
const canRaise = (session: Session, curio: Curio) => {
  const star = starOf(session, curio.id);
  return star > 0 && star < CURIO_STARS && affords(session, costOf(curio, star));
};

/** Who carries a curio that is made for one hero: the one the player chose, or the best of that name. */
function bearerOf(session: Session, { id, hero }: Curio): Owned | undefined {
  const roster = session.state(Roster);
  const chosen = roster.get(session.state(Pavilion).bearers.get(id) ?? 0);
  const better = (a: Owned, b: Owned) => b.star - a.star || b.lv - a.lv;
  // A chosen hero who is no longer in the roster gives undefined, and the choice falls back to the
  // most stars, then the highest level. Filtering makes a new array, so sorting leaves the
  // roster's order alone. No hero of that name gives undefined.
  return chosen ?? [...roster.heroes.values()].filter(owned => owned.id === hero).sort(better)[0];
}

/**
 * Stands for the hero in general, at level and star 1, whether or not the player owns him.
 */
const general = (id: number) => ({ ...portrayed(heroOf(id)), lv: 1, star: 1 });

/**
 * The star passed in changes just nowStar; copies, possession and the red mark come from the
 * player's own state. The order puts higher rarity first: id 1023 gets 123 at rarity 6 and 223 at
 * rarity 5.
 */
function simple(session: Session, curio: Curio, star = starOf(session, curio.id)) {
  const { id, name, rare, hero } = curio;
  return {
    id,
    order: 100 * (7 - rare) + (id % 100),
    name,
    icon: id,
    rare,
    cnt: session.state(Pavilion).copies.get(id) ?? 0,
    nowStar: star,
    maxStar: CURIO_STARS,
    forHero: hero ? [general(hero)] : [],
    isGet: Number(starOf(session, id) > 0),
    isRed: Number(canRaise(session, curio)),
  };
}

const sumOf = (bonuses: Curio['bonuses'], star: number): Attrs =>
  Object.fromEntries(bonuses.map(([attr, value]) => [attr, value * star]));

/** What it gives at a star. */
function givenBy({ hero, bonuses, city }: Curio, star: number) {
  // For a hero's curio all bonuses go into the first group; otherwise the first bonus stands there
  // alone and the rest are special.
  const [all, special] = hero ? [bonuses, []] : [bonuses.slice(0, 1), bonuses.slice(1)];
  // Counts the stars past the half: two beyond it add 80 to each awakened rate, at the half itself
  // nothing is added.
  const woken = star > HALF ? timesAttrs(awakened, star - HALF) : {};
  return {
    first: addAttrs(sumOf(all, star), woken),
    second: sumOf(special, star),
    city: city ? [{ key: city[0], value: city[1] * star }] : [],
  };
}

/**
 * Describes the curio at any star, which lets the tip show the first or the full one without
 * touching the player's. At full stars the next values equal the present ones and upNeed is empty.
 * The awakening preview goes once a star past the half is reached, as it is then part of attr1Now.
 * Skill values are divided by 100 for the text, so 250 is shown as 2.5.
 */
function detail(session: Session, curio: Curio, star: number) {
  const [now, next] = [star, Math.min(star + 1, CURIO_STARS)].map(each => givenBy(curio, each));
  const bearer = curio.hero ? bearerOf(session, curio) : undefined;
  return {
    qiwuSimple: simple(session, curio, star),
    attr1Now: attrList(now.first),
    attr2Now: attrList(now.second),
    attr3Now: now.city,
    attr1Next: attrList(next.first),
    attr2Next: attrList(next.second),
    attr3Next: next.city,
    attr1Preview: star > HALF ? [] : attrList(awakened),
    skills: curio.hero
      ? curioSkills.map(([needStar, text, , value]) => ({
          skillDesc: [text, value / 100].join(SEPARATOR),
          needStar,
          isActive: Number(star >= needStar),
        }))
      : [],
    upNeed: star < CURIO_STARS ? [upNeed(curio, star)] : [],
    state: Number(bearer !== undefined),
    nowHero: bearer ? [heroRecord(session, bearer)] : [],
  };
}

function upNeed(curio: Curio, star: number) {
  const [[, needItself], ...needItems] = costOf(curio, star);
  return { needItself, needItems: records(needItems) };
}

/**
 * Reads the star at the moment of the call, so changes must be stored before it.
 */
const tellDetail = (session: Session, curio: Curio) =>
  session.push('GC_VALHALLA_QIWU_DETAIL', { type: kindOf(curio), detail: detail(session, curio, starOf(session, curio.id)) });

const kindOf = ({ hero }: Curio) => (hero ? EXCLUSIVE : COMMON);

export const canRaiseCurio = (session: Session): boolean => curios.some(curio => canRaise(session, curio));

/**
 * What curios without a hero of their own give to all. Those with one are skipped here and counted
 * in bonuses, so nothing is added twice. addAttrs adds into its first argument, which is why attrs
 * goes there.
 */
export function sharedBonuses(session: Session): Attrs {
  const attrs: Attrs = {};
  for (const [id, star] of session.state(Pavilion).stars) {
    const curio = curioOf.get(id)!;
    if (curio.hero) continue;
    const { first, second } = givenBy(curio, star);
    addAttrs(addAttrs(attrs, first), second);
  }
  return attrs;
}

export function bonuses(session: Session, hero: Owned): Attrs {
  const attrs: Attrs = {};
  for (const [id, star] of session.state(Pavilion).stars) {
    const curio = curioOf.get(id)!;
    // Compares the index as well as the id, because a player may own the same hero twice and just
    // one of them carries the curio.
    if (curio.hero !== hero.id || bearerOf(session, curio)?.index !== hero.index) continue;
    addAttrs(attrs, givenBy(curio, star).first);
    // Every skill whose star is reached counts, and its value goes in undivided, unlike in the
    // text of detail.
    for (const [need, , attr, value] of curioSkills) if (star >= need) addAttrs(attrs, { [attr]: value });
  }
  return attrs;
}

/**
 * City bonuses of all owned curios, a hero's included; one without a city adds no entry.
 */
export const improvements: Feature['improvements'] = session =>
  [...session.state(Pavilion).stars].flatMap(([id, star]) =>
    givenBy(curioOf.get(id)!, star).city.map(({ key, value }) => [key, value] as const),
  );

export const dots: Feature['dots'] = { [RoleSystemId.ROLE_SYSTEM_ID10044]: canRaiseCurio };
export const deeds: Feature['deeds'] = { curio: ['提升珍奇{1}次', 320] };
/**
 * The two pieces of the path become star 1 and one copy, and the cloth is what costOf asks at star
 * 1, so the raise can be paid at once.
 */
const [firstCurio] = curios.filter(({ hero }) => !hero);
/** One to keep, and another to raise it. */
export const path: Feature['path'] = [
  [
    65,
    'curio',
    1,
    '把玩一件珍奇，将它升星',
    [
      [firstCurio.id, 2],
      [CLOTH, 5 * (firstCurio.rare - 2)],
    ],
  ],
];

/**
 * Makes up another player's stars from level and place in the list. At level 100 the third curio
 * gets 6 - 2 + 1 = 5; low levels end at 0, which means missing. The same input gives the same
 * star, so the total and the list agree.
 */
const othersStar = (lv: number, i: number) => Math.max(0, Math.min(CURIO_STARS, Math.floor(lv / 16) - (i % 6) + 1));

export const compared: Feature['compared'] = {
  [IDTYPE.QIWU]: {
    name: '珍奇',
    screen: 320,
    feature: RoleSystemId.ROLE_SYSTEM_ID10044,
    own: session => [...session.state(Pavilion).stars.values()].reduce((sum, star) => sum + star, 0),
    other: ({ lv }) => curios.reduce((sum, _, i) => sum + othersStar(lv, i), 0),
    tell(session, { lv }) {
      session.push('GC_ROLE_COMPARE_QIWU_SELF', { isEnd: 1, list: curios.map(curio => simple(session, curio)) });
      const list = curios.map((curio, i) => {
        const star = othersStar(lv, i);
        // Possession has to be set again, since simple judges it by the stars of the player who
        // asks.
        return { ...simple(session, curio, star), isGet: Number(star > 0) };
      });
      session.push('GC_ROLE_COMPARE_QIWU_OTHER', { isEnd: 1, list });
    },
  },
};

const IN_ONE_MESSAGE = 20;

export const answers: Answers = {
  CG_ASK_LOGIN: session => void session.state(Pavilion),

  CG_VALHALLA_QIWU_QUERY(session, { type }) {
    const shown = curios.filter(curio => kindOf(curio) === type);
    const red = (kind: number) => curios.some(curio => kindOf(curio) === kind && canRaise(session, curio));
    // Both bits are found whichever kind was asked for, as the panel sets both dots from one
    // answer: 2 for exclusive, 4 for common, 6 for both.
    const redState = (red(EXCLUSIVE) ? 2 : 0) | (red(COMMON) ? 4 : 0);
    // Long lists go out in parts; the client gathers them and draws after the one marked as the
    // end.
    for (const { part, isEnd } of inParts(shown, IN_ONE_MESSAGE))
      session.push('GC_VALHALLA_QIWU_QUERY', { type, redState, isEnd, qiwuList: part.map(curio => simple(session, curio)) });
  },

  CG_VALHALLA_QIWU_DETAIL(session, { id }) {
    const curio = curioOf.get(id);
    if (curio && starOf(session, id) > 0) tellDetail(session, curio);
  },

  CG_VALHALLA_QIWU_MAXSTAR_QUERY(session, { id, type }) {
    const curio = curioOf.get(id);
    // Needs no possession, so the tip works for missing curios: a type other than zero shows full
    // stars, zero the first.
    if (curio) session.push('GC_VALHALLA_QIWU_MAXSTAR_QUERY', { type, detail: detail(session, curio, type ? CURIO_STARS : 1) });
  },

  CG_VALHALLA_QIWU_UP(session, { id }) {
    const curio = curioOf.get(id);
    const star = starOf(session, id);
    // Payment comes last in the chain, so that a raise refused for another reason costs nothing.
    if (!curio || star === 0 || star === CURIO_STARS || !charge(session, costOf(curio, star))) return;
    session.state(Pavilion).stars.set(id, star + 1);
    did(session, 'curio');
    // Judged after the new star is stored, so it tells whether the next step can be paid too.
    session.push('GC_VALHALLA_QIWU_UP', { isRed: Number(canRaise(session, curio)) });
    tellDetail(session, curio);
  },

  CG_VALHALLA_HERO_QIWU_SELECT(session, { qiwuID, heroIdx }) {
    const curio = curioOf.get(qiwuID);
    // The number must belong to an owned hero of the kind that the curio is made for; bearerOf
    // takes the stored choice without checking that again.
    if (!curio?.hero || session.state(Roster).get(heroIdx)?.id !== curio.hero) return;
    session.state(Pavilion).bearers.set(qiwuID, heroIdx);
    tellDetail(session, curio);
  },
};
