/*
 * Keeps the player's woken weapons and soul count in `Armoury`, and answers the client's requests
 * about them. A request that changes something checks its conditions, charges the price, alters
 * the state and then pushes the new figures; one that cannot be met ends without an answer. The
 * same state feeds the rest of the game: bonuses for heroes, looks, red dots and the comparison
 * with rivals. Prices and attributes are reckoned anew from level, star and soul count, so those
 * are what has to be kept right.
 */
import type { Answers, Feature, Pieces, Session } from '../../../server';
import { type Attrs, addAttrs, attrList } from '../../../server/attributes';
import { affords, charge, countOf, give, records } from '../../../server/bag';
import { did } from '../../../server/deeds';
import { armsOf } from '../../../server/others';
import { heroRecord, type Owned, Roster, strongest } from '../../../server/roster';
import {
  bornAttrs,
  gearRates,
  levelAttrs,
  MOST_WEAPON_STARS,
  starAttrs,
  talentRecords,
  type Weapon,
  wakeTalents,
  wakingCost,
  weaponAttrs,
  weaponLook,
  weaponRecord,
  weapons,
} from '../../../server/world';
import { itemRecord } from '../../../server/world/items';
import { ItemDefine } from '../../core/ids/ItemDefine';
import { RoleSystemId } from '../../core/ids/RoleSystemId';
import { bonuses as soulBonuses } from '../heroGrowth/warSoul/server';
import { IDTYPE } from '../role/others/comparison/categories';

const { ITEM_GOLD: SILVER } = ItemDefine;
const STEEL = 206;
const IRON = 207;
const WHETSTONE = 212;
const SOUL = 156;
/**
 * How many of the strongest heroes take part in the comparison with a rival.
 */
const MINDED = 6;

const MOST_LEVELS = 60;
const MOST_SOULS = 100;
/** What the next step of a level is. */
const REFINING = 1;
const BREAKTHROUGH = 2;
const TOP = 3;

/**
 * Changed in place: whoever gets it from `growthOf` holds the very object in the map, so an
 * assignment to a field is all that a change needs.
 */
interface Growth {
  lv: number;
  star: number;
  /** Who wears it, by his index; 0 for nobody. */
  hero: number;
}

/** The divine weapons that the player has woken. */
class Armoury {
  static readonly kept = 'weapons';
  /**
   * By weapon id. A weapon that is not in here is still asleep.
   */
  woken = new Map<number, Growth>();
  souls = 0;

  /**
   * A new player gets just the price of waking the first weapon; any other starts with six woken
   * weapons, three of them worn, and 12 souls.
   */
  begin(session: Session): void {
    if (session.isNew) {
      give(session, [wakingCost(weapons[0])]);
      return;
    }
    const bearers = strongest(session).map(({ hero }) => hero.index);
    [
      { id: 1, lv: 28, star: 4, hero: 0 },
      { id: 3, lv: 19, star: 2, hero: bearers[2] },
      { id: 4, lv: 12, star: 1, hero: 0 },
      { id: 6, lv: 36, star: 5, hero: bearers[1] },
      { id: 8, lv: 24, star: 3, hero: 0 },
      { id: 9, lv: 47, star: 7, hero: bearers[0] },
    ].forEach(({ id, ...growth }) => {
      this.woken.set(id, growth);
    });
    this.souls = 12;
  }
}

const growthOf = (session: Session, id: number): Growth | undefined => session.state(Armoury).woken.get(id);
/**
 * Ids count from 1 and follow the order of `weapons`, so id 1 is at index 0. An id outside the
 * list gives undefined, which the callers check.
 */
const weaponAt = (id: number): Weapon | undefined => weapons[id - 1];
const isWoken = (session: Session, weapon: Weapon) => growthOf(session, weapon.id) !== undefined;

/**
 * A hero wears one weapon at most, since putting one on first frees the other; the first match is
 * therefore the only one.
 */
const wornBy = (session: Session, { index }: Owned): Weapon | undefined =>
  weapons.find(({ id }) => growthOf(session, id)?.hero === index);

export const arms: Feature['arms'] = (session, hero) => {
  const weapon = wornBy(session, hero);
  return weapon && weaponLook(weapon);
};

// What they cost: silver, then the material.

const stepAfter = (lv: number) => (lv >= MOST_LEVELS ? TOP : lv % 10 === 9 ? BREAKTHROUGH : REFINING);

/**
 * With `rare` 5, level 28 is in tier 3 and costs 14,500 silver and 3 whetstones; the breakthrough
 * at 29 costs 15,000 silver and 3 steel. The factor `rare - 4` needs a `rare` of at least 5 to
 * give a price above zero.
 */
function levelCost({ rare }: Weapon, lv: number): Pieces {
  const tier = Math.floor(lv / 10) + 1;
  if (stepAfter(lv) === TOP) return [];
  if (stepAfter(lv) === BREAKTHROUGH)
    return [
      [SILVER, 5000 * tier * (rare - 4)],
      [STEEL, tier],
    ];
  return [
    [SILVER, 500 * (lv + 1)],
    [WHETSTONE, tier * (rare - 4)],
  ];
}

/**
 * With `rare` 6, going from star 3 to 4 costs 60,000 silver and 3 iron. At the last star the price
 * is empty, so callers must check the star before they charge.
 */
const starCost = ({ rare }: Weapon, star: number): Pieces =>
  star < MOST_WEAPON_STARS
    ? [
        [SILVER, 10_000 * star * (rare - 4)],
        [IRON, star],
      ]
    : [];

// What they bring.

const soulAttrs = (souls: number): Attrs => ({ ATK: 20 * souls, HP: 200 * souls, DEF_SHOW: 8 * souls });

/**
 * Counts each woken weapon, worn or not. `addAttrs` adds into its first argument, which is
 * harmless to the state because `soulAttrs` builds a new object on each call.
 */
function allAttrs(session: Session): Attrs {
  const { woken, souls } = session.state(Armoury);
  const attrs = soulAttrs(souls);
  for (const [id, { lv, star }] of woken) addAttrs(attrs, weaponAttrs(weapons[id - 1], lv, star));
  return attrs;
}

export const sharedBonuses: Feature['sharedBonuses'] = session => {
  // The client is told `DEF_SHOW`, but this bonus goes by the name `DEF`. Twelve souls give 240
  // ATK, 2,400 HP and 96 DEF.
  const { DEF_SHOW: DEF, ...attrs } = soulAttrs(session.state(Armoury).souls);
  return { ...attrs, DEF };
};

function sumOfStars(session: Session): Attrs {
  const sum: Attrs = {};
  for (const [id, { star }] of session.state(Armoury).woken) addAttrs(sum, starAttrs(weapons[id - 1], star));
  return sum;
}

/**
 * Adds up three things: what the worn weapon itself brings, rates for the hero's gear, and a share
 * of his war soul's attack. The last two come from the stars of all woken weapons, so a hero
 * without a weapon gains from them too.
 */
export const bonuses: Feature['bonuses'] = (session, hero) => {
  const attrs: Attrs = {};
  for (const [id, { star, lv, hero: bearer }] of session.state(Armoury).woken)
    if (bearer === hero.index) addAttrs(attrs, bornAttrs(weapons[id - 1], lv, star));
  const shared = session.reckon(sumOfStars);
  // A rate counts just for a place where the hero has gear. Object keys are strings, hence the
  // `Number`.
  for (const [place, [name, rate]] of Object.entries(gearRates))
    if (hero.gear[Number(place)]) addAttrs(attrs, { [rate]: shared[name] ?? 0 });
  // The rate is in ten-thousandths: a soul attack of 2,000 at a rate of 500 adds 100.
  const { ATK: soul = 0 } = soulBonuses(session, hero);
  return addAttrs(attrs, { ATK: Math.round((soul * (shared.SHENBING_ALL_WS_ATK_RATE ?? 0)) / 10_000) });
};

export const dismissed: Feature['dismissed'] = (session, hero) => {
  const weapon = wornBy(session, hero);
  // The weapon stays woken and becomes free for another hero.
  if (weapon) growthOf(session, weapon.id)!.hero = 0;
};

// What there is to do.

const CAN_WAKE = 1;
const CAN_GAIN_STAR = 8;

/**
 * For a sleeping weapon the dot means that waking it can be paid, for a woken one that its next
 * star can. A level that could be raised lights no dot.
 */
function dotsOf(session: Session, weapon: Weapon): number {
  const growth = growthOf(session, weapon.id);
  if (!growth) return affords(session, [wakingCost(weapon)]) ? CAN_WAKE : 0;
  return growth.star < MOST_WEAPON_STARS && affords(session, starCost(weapon, growth.star)) ? CAN_GAIN_STAR : 0;
}

/**
 * Souls left in the bag no longer count once the limit of 100 is reached.
 */
const hasSouls = (session: Session) => session.state(Armoury).souls < MOST_SOULS && countOf(session, SOUL) > 0;

export const dots: Feature['dots'] = {
  [RoleSystemId.ROLE_SYSTEM_ID10010]: session => hasSouls(session) || weapons.some(weapon => dotsOf(session, weapon) > 0),
};

export const deeds: Feature['deeds'] = { wakeWeapon: ['激活神兵{1}件', 313], weapon: ['精炼神兵{1}次', 313] };
export const path: Feature['path'] = [
  [35, 'wakeWeapon', 1, '激活一件神兵'],
  [36, 'weapon', 1, '精炼神兵，让它更锋利', levelCost(weapons[0], 1)],
];

export const helps: Feature['helps'] = {
  102: () => [
    '1、神兵的属性与技能归佩戴者所有，每名武将佩戴一件。',
    '2、精炼提升神兵等级，每十级须突破一次。',
    '3、升星可解锁技能，并使全军的装备更强。',
    '4、使用兵魂可提升所有武将的属性。',
  ],
};

// What the client is told.

function recordOf(session: Session, weapon: Weapon) {
  // A sleeping weapon is described as level 1 with no star, whereas waking sets it to star 1.
  const { lv, star, hero } = growthOf(session, weapon.id) ?? { lv: 1, star: 0, hero: 0 };
  const bearer = session.state(Roster).get(hero);
  return {
    ...weaponRecord(weapon, lv, star),
    activeItem: itemRecord(...wakingCost(weapon)),
    putOnHero: bearer ? [heroRecord(session, bearer)] : [],
    redPointFlag: dotsOf(session, weapon),
  };
}

function tellAll(session: Session): void {
  // Sleeping weapons are listed as well. In the total below, power is multiplied by `status`, so a
  // weapon whose status is 0 adds nothing.
  const list = weapons.map(weapon => recordOf(session, weapon));
  const totalAttrs = attrList(allAttrs(session));
  session.push('GC_SHENBING_QUERY', {
    list,
    totalAttrs,
    wsAttrs: totalAttrs.filter(({ key }) => key > 600),
    totalZDL: list.reduce((sum, { status, zhandouli }) => sum + status * zhandouli, 0),
    soulRed: Number(hasSouls(session)),
    upOpen: 1,
  });
}

function tellLevel(session: Session, weapon: Weapon): void {
  const growth = growthOf(session, weapon.id);
  if (!growth) return;
  const { lv } = growth;
  // Tells the client which step is due. `raise` applies the same function, so the two agree on
  // whether to refine or break through.
  const status = stepAfter(lv);
  session.push('GC_SHENBING_LV_UP_QUERY', {
    shenBingID: weapon.id,
    lv,
    status,
    curAttrs: attrList(levelAttrs(weapon, lv)),
    nextAttrs: status === TOP ? [] : attrList(levelAttrs(weapon, lv + 1)),
    upNeedItems: records(levelCost(weapon, lv)),
  });
}

function tellStars(session: Session, weapon: Weapon): void {
  const growth = growthOf(session, weapon.id);
  if (!growth) return;
  const { star } = growth;
  const isTop = star === MOST_WEAPON_STARS;
  // The star panel relies on this shape: status 3 marks the last star, and the price is silver
  // first, then iron. Talents wake in their order, so two awake out of four give the flags 1, 1,
  // 0, 0.
  session.push('GC_SHENBING_STAR_UP_QUERY', {
    shenBingID: weapon.id,
    star,
    status: isTop ? TOP : 1,
    curAttrs: attrList(starAttrs(weapon, star)),
    nextAttrs: isTop ? [] : attrList(starAttrs(weapon, star + 1)),
    upNeedItems: records(starCost(weapon, star)),
    beSkills: talentRecords(weapon),
    beSkillsFlag: weapon.talents.map((_, i) => Number(i < wakeTalents(weapon, star).length)),
  });
}

function tellSouls(session: Session): void {
  const { souls } = session.state(Armoury);
  session.push('GC_SHENBING_SOUL_QUERY', {
    cur: souls,
    max: MOST_SOULS,
    curAttrs: attrList(soulAttrs(souls)),
    nextAttrs: souls < MOST_SOULS ? attrList(soulAttrs(souls + 1)) : [],
    costItem: itemRecord(SOUL),
  });
}

/** By one level, in the way that is due. */
function raise(session: Session, id: number, step: number): void {
  const weapon = weaponAt(id);
  const growth = growthOf(session, id);
  // `charge` must stay last, as it takes the payment: nothing may be refused after it. A refining
  // asked for at level 29 stops at the step check, and at level 60 neither step matches, so the
  // empty price is never charged.
  if (!weapon || !growth || stepAfter(growth.lv) !== step || !charge(session, levelCost(weapon, growth.lv))) return;
  growth.lv++;
  did(session, 'weapon');
  tellAll(session);
  tellLevel(session, weapon);
}

/**
 * A hero without a weapon stays in the list with an empty `shenbings`.
 */
const ownArms = (session: Session) =>
  strongest(session)
    .slice(0, MINDED)
    .map(({ hero }) => {
      const weapon = wornBy(session, hero);
      return { hero: heroRecord(session, hero), shenbings: weapon ? [recordOf(session, weapon)] : [] };
    });

const powerOfArms = (list: readonly { shenbings: readonly { zhandouli: number }[] }[]) =>
  list.flatMap(({ shenbings }) => shenbings).reduce((sum, { zhandouli }) => sum + zhandouli, 0);

export const compared: Feature['compared'] = {
  [IDTYPE.SHENBING]: {
    name: '神兵',
    screen: 313,
    feature: RoleSystemId.ROLE_SYSTEM_ID10010,
    // Both sides are summed by the same function, so the two numbers can be compared.
    own: session => powerOfArms(ownArms(session)),
    other: rival => powerOfArms(armsOf(rival)),
    tell: (session, rival) => session.push('GC_ROLE_COMPARE_SHENBING', { self: ownArms(session), other: armsOf(rival) }),
  },
};

export const answers: Answers = {
  CG_SHENBING_QUERY: tellAll,

  CG_SHENBING_ACTIVE(session, { shenBingID }) {
    const weapon = weaponAt(shenBingID);
    // Checked before charging, or a second request would take the price again and set a grown
    // weapon back to level 1.
    if (!weapon || isWoken(session, weapon) || !charge(session, [wakingCost(weapon)])) return;
    session.state(Armoury).woken.set(weapon.id, { lv: 1, star: 1, hero: 0 });
    did(session, 'wakeWeapon');
    session.push('GC_SHENBING_ACTIVE', { shenBingID });
    tellAll(session);
  },

  CG_SHENBING_LV_UP_QUERY(session, { shenBingID }) {
    const weapon = weaponAt(shenBingID);
    if (weapon) tellLevel(session, weapon);
  },

  CG_SHENBING_LV_UP: (session, { shenBingID }) => raise(session, shenBingID, REFINING),
  CG_SHENBING_JUEXING_UP: (session, { shenBingID }) => raise(session, shenBingID, BREAKTHROUGH),

  CG_SHENBING_STAR_UP_QUERY(session, { shenBingID }) {
    const weapon = weaponAt(shenBingID);
    if (weapon) tellStars(session, weapon);
  },

  CG_SHENBING_STAR_UP(session, { shenBingID }) {
    const weapon = weaponAt(shenBingID);
    const growth = growthOf(session, shenBingID);
    // The star is checked first because the price of a full weapon is empty and would not stop the
    // raise.
    if (!weapon || !growth || growth.star >= MOST_WEAPON_STARS || !charge(session, starCost(weapon, growth.star))) return;
    growth.star++;
    tellAll(session);
    // Goes out under the name of the query's answer; the star panel sees the higher star in it and
    // celebrates.
    tellStars(session, weapon);
  },

  CG_SHENBING_HERO_QUERY(session, { heroIndex }) {
    const hero = session.state(Roster).get(heroIndex);
    if (!hero) return;
    const weapon = wornBy(session, hero);
    // The hero's red mark needs both: he wears nothing, and some woken weapon has no bearer.
    const isFree = [...session.state(Armoury).woken.values()].some(growth => growth.hero === 0);
    session.push('GC_SHENBING_HERO_QUERY', {
      isRed: Number(!weapon && isFree),
      shenBing: weapon ? [recordOf(session, weapon)] : [],
    });
  },

  CG_SHENBING_HERO_SELECT_QUERY(session) {
    session.push('GC_SHENBING_HERO_SELECT_QUERY', { list: weapons.map(weapon => recordOf(session, weapon)) });
  },

  CG_SHENBING_HERO_PUTON(session, { index, shenBingID }) {
    const hero = session.state(Roster).get(index);
    const growth = growthOf(session, shenBingID);
    if (!hero || !growth) return;
    const before = wornBy(session, hero);
    // Must come before the next assignment: if the hero already wears this very weapon, both lines
    // change the same object, and the other order would leave it unworn.
    if (before) growthOf(session, before.id)!.hero = 0;
    // A weapon has room for one bearer, so this also takes it from whoever wore it before.
    growth.hero = index;
    tellAll(session);
  },

  CG_SHENBING_HERO_PUTOFF(session, { shenBingID }) {
    const growth = growthOf(session, shenBingID);
    // Stops for a sleeping weapon and for one that nobody wears, whose `hero` is 0.
    if (!growth?.hero) return;
    growth.hero = 0;
    session.push('GC_SHENBING_HERO_PUTOFF', { shenBingID });
  },

  CG_SHENBING_SOUL_QUERY: tellSouls,

  CG_SHENBING_SOUL_USE(session) {
    const armoury = session.state(Armoury);
    // The limit comes before the charge, so that no soul is spent at 100.
    if (armoury.souls >= MOST_SOULS || !charge(session, [[SOUL, 1]])) return;
    armoury.souls++;
    session.push('GC_SHENBING_SOUL_USE', {});
    tellSouls(session);
    tellAll(session);
  },
};
