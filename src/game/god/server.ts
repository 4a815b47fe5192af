/*
 * Plays the server's part for gods: it keeps woken pets, eggs and used souls for each session, and
 * answers the CG_ messages. A request that raises something is checked, paid for with charge,
 * applied to the state in Pets and then told back by the tell functions; tellPets comes last, so
 * that totals and red points match the new state. Growth objects are changed in place, so the one
 * that withPet hands out is the one that is kept. A step that cannot be paid for leaves the state
 * as it was.
 */
import type { Answers, Feature, Pieces, Session } from '../../../server';
import { type Attrs, addAttrs, attrList } from '../../../server/attributes';
import { affords, charge, countOf, give, records } from '../../../server/bag';
import type { Pet as FightingPet } from '../../../server/battle';
import { did, done } from '../../../server/deeds';
import { oneOf } from '../../../server/random';
import {
  AWAKENING,
  AWAKENS_AFTER,
  awakeningsOf,
  type Pet,
  petAttack,
  petBonus,
  petSets,
  pets,
  TALENT,
  talentsOf,
} from '../../../server/world';
import { itemRecord } from '../../../server/world/items';
import { ItemDefine } from '../../core/ids/ItemDefine';
import { RoleSystemId } from '../../core/ids/RoleSystemId';
import { SEPARATOR } from '../../net/separators';

const { ITEM_GOLD: SILVER, ITEM_SHOULINGDAN: FOOD } = ItemDefine;
/** What a prayer costs, and what strengthens all pets at once. */
const TICKET = 158;
const SOUL = 159;
const MOST_LEVELS = 100;
const MOST_STARS = 10;
const MOST_SOULS = 50;
const FREE_PRAYERS = 3;
/** Left by a pet that the player has already. */
const FRAGMENTS = 10;

interface Growth {
  lv: number;
  star: number;
}

/**
 * Shared as a pattern, so it is copied before it goes into woken; otherwise raising one pet would
 * raise all newborn ones.
 */
const newborn: Growth = { lv: 1, star: 1 };

/** The pets that the player has woken. */
export class Pets {
  static readonly kept = 'pets';
  woken = new Map<number, Growth>();
  /** Not hatched yet. */
  eggs: number[] = [];
  souls = 0;

  begin(session: Session): void {
    // A new player has no pets and gets the first one as an egg. Others begin with eight woken and
    // the ninth as an egg, so the list must be longer than eight.
    const known = session.isNew ? [] : pets.slice(0, 8);
    // The rarer the pet, the less it has grown: rare 1 gives level 50 and 5 stars, rare 4 level 20
    // and 2 stars.
    for (const { id, rare } of known) this.woken.set(id, { lv: 60 - rare * 10, star: 6 - rare });
    this.eggs = [pets[known.length].id];
    if (session.isNew) give(session, [[TICKET, 3]]);
    else
      give(session, [
        [FOOD, 800],
        [TICKET, 25],
        [pets[0].id, 60],
      ]);
  }
}

const petOf = (id: number) => pets.find(pet => pet.id === id);

// What it costs to raise one.

const awakens = (lv: number) => lv % AWAKENS_AFTER === 0;

/**
 * The price is for leaving level lv. An ordinary level 7 costs 1400 of SILVER and 12 of FOOD; an
 * awakening at level 20 costs 125 of FOOD and pieces of the pet itself, whose item id is the pet's
 * id.
 */
const levelCost = ({ id }: Pet, lv: number): Pieces =>
  awakens(lv)
    ? [
        [FOOD, 5 * (lv + 5)],
        [id, 5 + 5 * awakeningsOf(lv)],
      ]
    : [
        [SILVER, 200 * lv],
        [FOOD, lv + 5],
      ];
/**
 * From 3 stars to 4 it takes 40 pieces.
 */
const starCost = ({ id }: Pet, star: number): Pieces => [[id, 10 + 10 * star]];

/**
 * affords only looks at the bag; the taking is left to charge.
 */
const canLevel = (session: Session, pet: Pet, { lv }: Growth) => lv < MOST_LEVELS && affords(session, levelCost(pet, lv));
const canStar = (session: Session, pet: Pet, { star }: Growth) => star < MOST_STARS && affords(session, starCost(pet, star));

const EGG = 1;
const LEVEL = 2;
const STAR = 8;

/**
 * A woken pet that can do both gets 2 + 8 = 10, which the client takes apart again in
 * redPoints.ts. EGG is given only before waking, and a pet that is neither woken nor an egg gets
 * 0.
 */
function flagsOf(session: Session, pet: Pet): number {
  const { woken, eggs } = session.state(Pets);
  const growth = woken.get(pet.id);
  if (!growth) return eggs.includes(pet.id) ? EGG : 0;
  return (canLevel(session, pet, growth) ? LEVEL : 0) + (canStar(session, pet, growth) ? STAR : 0);
}

// Records.

/** The pictures of what they do are those of heroes' skills. */
const FIRST_PICTURE = 101;

/**
 * The text comes first in desc and the values for its places, such as {1}, follow, all joined by
 * SEPARATOR.
 */
const skillOf = ({ id, skill, order }: Pet, lv: number, desc: readonly (string | number)[]) => {
  return { id, name: skill, lv, icon: String(FIRST_PICTURE + order), desc: desc.join(SEPARATOR), type: 1 };
};

/** A pet of any level, whoever leads it. */
export function petRecordAt(pet: Pet, { lv, star }: Growth) {
  // This body only makes the ids of the passive skills below; the body and head that are sent are
  // the pet's id.
  const { id, name, rare, order, body } = pet;
  const attack = petAttack(pet, lv, star);
  return {
    petID: id,
    order,
    name,
    lv,
    star,
    rare,
    body: id,
    head: id,
    zhandouli: attack * 3,
    attrs: attrList(petBonus(pet, lv, star)),
    skill: skillOf(pet, lv, ['怒气满时攻击敌方全体，造成约{1}点伤害。', attack]),
    beSkills: talentsOf(star).map((name, i) => {
      const desc = ['绝技伤害提高{1}%。', TALENT].join(SEPARATOR);
      return { id: Number(body) * 10 + i, name, lv: 1, icon: String(FIRST_PICTURE + 12 + i), desc, type: 2 };
    }),
    activeItem: { rare: rare + 2 },
  };
}

export function petRecord(session: Session, pet: Pet) {
  // A pet that is not woken is told with newborn's level and star, and status 0 marks it as not
  // owned.
  const growth = session.state(Pets).woken.get(pet.id);
  return { ...petRecordAt(pet, growth ?? newborn), status: Number(growth !== undefined), redPointFlag: flagsOf(session, pet) };
}

/** As it fights. Without a choice of the player's the strongest does. */
export function fightingPet(session: Session, chosen = 0): (FightingPet & { id: number }) | undefined {
  const { woken } = session.state(Pets);
  const able = pets.flatMap(pet => {
    const growth = woken.get(pet.id);
    const { id, camp } = pet;
    return growth ? { id, body: id, head: id, camp, lv: growth.lv, atk: petAttack(pet, growth.lv, growth.star) } : [];
  });
  // A chosen id that is not among the woken falls back to the strongest, and without any woken pet
  // the result is undefined. The sort works on the new array from flatMap, so pets keeps its
  // order.
  return able.find(({ id }) => id === chosen) ?? able.sort((a, b) => b.atk - a.atk)[0];
}

// What they give to all heroes: each by itself, in sets, and by the souls that were used.

const soulBonus = (souls: number): Attrs => ({ ATK_RATE: 20 * souls, HP_RATE: 20 * souls, DEF_RATE: 20 * souls });

/** From the first level, which all of them being there brings, to that of the most stars. */
const tiersOf = ([, , attr, value]: (typeof petSets)[number]): Attrs[] =>
  Array.from({ length: MOST_STARS + 1 }, (_, i) => ({ [attr]: value * (i + 1) }));

export function sharedBonuses(session: Session): Attrs {
  const { woken, souls } = session.state(Pets);
  // soulBonus makes a new object on each call, so the sums below can be added into it.
  const sum = soulBonus(souls);
  for (const pet of pets) {
    const growth = woken.get(pet.id);
    if (growth) addAttrs(sum, petBonus(pet, growth.lv, growth.star));
  }
  for (const set of petSets) {
    // A member that is not woken counts as 0 and switches the whole set off. Otherwise the weakest
    // decides: stars 3 and 5 pick entry 3, which is four times the set's value.
    const stars = set[1].map(id => woken.get(id)?.star ?? 0);
    if (stars.every(Boolean)) addAttrs(sum, tiersOf(set)[Math.min(...stars)]);
  }
  return sum;
}

const hasSoul = (session: Session) => session.state(Pets).souls < MOST_SOULS && countOf(session, SOUL) > 0;

export const dots: Feature['dots'] = {
  // Lit by an egg as well as by a level or star that can be paid for, as all of these make the
  // flags more than 0.
  [RoleSystemId.ROLE_SYSTEM_ID10031]: session => hasSoul(session) || pets.some(pet => flagsOf(session, pet) > 0),
};

/**
 * The keys are the names that did() is called with, and path below refers to them too, so they
 * must change together.
 */
export const deeds: Feature['deeds'] = { hatch: ['唤醒神仙{1}位', 38], pray: ['向神仙祈愿{1}次', 8039, 1] };
export const path: Feature['path'] = [
  [60, 'hatch', 1, '打碎仙灵蛋，唤醒第一位神仙'],
  [61, 'pray', 1, '焚一道通灵符，向神仙祈愿'],
];

export const helps: Feature['helps'] = {
  215: () => ['集齐一组图鉴中的神仙，即可激活图鉴属性。', '组中所有神仙的星级越高，图鉴等级越高。', '图鉴属性对所有武将生效。'],
  216: () => ['每次祈愿消耗一道通灵符，必得一位神仙。', '已拥有的神仙会化为碎片，可用于升星。', '每日可观看广告免费祈愿三次。'],
  218: () => [
    '神仙随队出战，怒气满时攻击敌方全体。',
    '升级与升星可提升神仙的伤害，并为所有武将增加属性。',
    '每二十级需突破一次，突破后伤害大幅提升。',
  ],
};

// Messages.

function tellPets(session: Session): void {
  const { woken, eggs } = session.state(Pets);
  // DEF is taken out of the sum and sent under the name DEF_SHOW instead, as 0 when there is none.
  const { DEF = 0, ...attrs } = sharedBonuses(session);
  session.push('GC_PET_QUERY', {
    list: pets.filter(({ id }) => woken.has(id) || eggs.includes(id)).map(pet => petRecord(session, pet)),
    totalAttrs: attrList({ ...attrs, DEF_SHOW: DEF }),
    soulRed: Number(hasSoul(session)),
    toalCnt: pets.length,
  });
}

const NEXT = 1;
const AWAKENS = 2;
const HIGHEST = 3;

function tellLevel(session: Session, pet: Pet, { lv, star }: Growth): void {
  const attrs = attrList(petBonus(pet, lv, star));
  const told = { petID: pet.id, lv, curAttrs: attrs };
  // Neither next attributes nor costs are sent here, and GodUpPanel takes the lack of costs as the
  // sign of the highest level.
  if (lv >= MOST_LEVELS) {
    session.push('GC_PET_LV_UP_QUERY', { ...told, status: HIGHEST });
    return;
  }
  // The skill goes along only before an awakening, and as it will be at lv + 1, so the player sees
  // what the awakening brings.
  session.push('GC_PET_LV_UP_QUERY', {
    ...told,
    status: awakens(lv) ? AWAKENS : NEXT,
    nextAttrs: attrList(petBonus(pet, lv + 1, star)),
    skills: awakens(lv) ? [petRecordAt(pet, { lv: lv + 1, star }).skill] : [],
    upNeedItems: records(levelCost(pet, lv)),
  });
}

function tellStar(session: Session, pet: Pet, { lv, star }: Growth): void {
  const isHighest = star >= MOST_STARS;
  session.push('GC_PET_STAR_UP_QUERY', {
    petID: pet.id,
    star,
    status: isHighest ? HIGHEST : NEXT,
    curAttrs: attrList(petBonus(pet, lv, star)),
    nextAttrs: isHighest ? [] : attrList(petBonus(pet, lv, star + 1)),
    upNeedItems: isHighest ? [] : records(starCost(pet, star)),
  });
}

/** Does something with a pet that the player has woken. */
function withPet(session: Session, id: number, act: (pet: Pet, growth: Growth) => void): void {
  // An unknown pet or one not woken ends here without an answer, so the callers need no check of
  // their own.
  const pet = petOf(id);
  const growth = session.state(Pets).woken.get(id);
  if (pet && growth) act(pet, growth);
}

function raise(session: Session, id: number, isAwakening: boolean): void {
  withPet(session, id, (pet, growth) => {
    const { lv } = growth;
    // charge comes last because it takes the price: nothing may be paid for a step that is then
    // refused. The kind of request must also fit the level, so an ordinary level-up cannot pass an
    // awakening at its other price.
    if (lv >= MOST_LEVELS || awakens(lv) !== isAwakening || !charge(session, levelCost(pet, lv))) return;
    // This is the object kept in woken, so tellLevel below already tells the new level and the
    // price after it.
    growth.lv++;
    tellLevel(session, pet, growth);
    tellPets(session);
  });
}

// Prayers.

/** By how rare the pet is, in hundredths of a percent. */
const chances = [6000, 2800, 1000, 200];

function tellPrayers(session: Session, count: number): void {
  // pro is the chance of the pet's whole rarity, not of that single pet.
  session.push('GC_PET_DROP_QUERY', {
    item: itemRecord(TICKET, count),
    list: pets.map(pet => ({ rare: pet.rare, pro: chances[pet.rare - 1], pet: petRecordAt(pet, newborn) })),
    adCnt: done(session, 'freePrayer', 'today'),
    adMaxCnt: FREE_PRAYERS,
  });
}

function pray(session: Session, count: number): void {
  const { woken, eggs } = session.state(Pets);
  const won: Pet[] = [];
  const left: [number, number][] = [];
  for (let i = 0; i < count; i++) {
    // First the rarity is drawn by its weight, then a pet within it, so each rarity needs at least
    // one pet.
    const rare = oneOf([1, 2, 3, 4], each => chances[each - 1]);
    const pet = oneOf(pets.filter(each => each.rare === rare));
    // Looked up afresh in each round: a pet won earlier in the same ten leaves pieces the second
    // time. A pet still in its egg also leaves pieces, and the egg stays.
    if (woken.has(pet.id) || eggs.includes(pet.id)) left.push([pet.id, FRAGMENTS]);
    else {
      woken.set(pet.id, { ...newborn });
      won.push(pet);
    }
  }
  give(session, left);
  did(session, 'pray', count);
  // The records are made after the pieces have been given, so their red points count what this
  // prayer brought.
  session.push('GC_PET_DROP', { list: records(left), petList: won.map(pet => petRecord(session, pet)) });
  tellPrayers(session, count);
  tellPets(session);
}

const ONCE = 1;
const TEN_TIMES = 2;
const FREE = 3;

export const answers: Answers = {
  CG_PET_QUERY: tellPets,

  CG_PET_ACTIVE(session, { petID }) {
    const state = session.state(Pets);
    // Once hatched, the id is gone from eggs, so a repeated request ends here and cannot set a
    // grown pet back to level 1.
    if (!state.eggs.includes(petID)) return;
    state.eggs = state.eggs.filter(egg => egg !== petID);
    state.woken.set(petID, { ...newborn });
    did(session, 'hatch');
    session.push('GC_PET_ACTIVE', { petID });
    tellPets(session);
  },

  CG_PET_LV_UP_QUERY: (session, { petID }) => withPet(session, petID, (pet, growth) => tellLevel(session, pet, growth)),
  CG_PET_LV_UP: (session, { petID }) => raise(session, petID, false),
  CG_PET_JUEXING_UP: (session, { petID }) => raise(session, petID, true),
  CG_PET_STAR_UP_QUERY: (session, { petID }) => withPet(session, petID, (pet, growth) => tellStar(session, pet, growth)),

  CG_PET_STAR_UP(session, { petID }) {
    // Without an id, or with 0, the request is for all pets at once.
    if (petID) {
      withPet(session, petID, (pet, growth) => {
        if (growth.star >= MOST_STARS || !charge(session, starCost(pet, growth.star))) return;
        growth.star++;
        tellStar(session, pet, growth);
      });
    } else {
      // Every one that can.
      for (const { id } of pets)
        withPet(session, id, (pet, growth) => {
          // The price is worked out again in each round. From 1 star with 60 pieces it takes 20,
          // then 30, and stops at 3 stars, since the next star costs 40 and 10 are left.
          while (canStar(session, pet, growth) && charge(session, starCost(pet, growth.star))) growth.star++;
        });
    }
    tellPets(session);
  },

  CG_PET_MAX_PREVIEW(session, { petID }) {
    const pet = petOf(petID);
    if (pet) session.push('GC_PET_MAX_PREVIEW', { pet: petRecordAt(pet, { lv: MOST_LEVELS, star: MOST_STARS }) });
  },

  /** What each awakening adds to the strike of a pet. */
  CG_HERO_SKILL_DETAIL(session, { id }) {
    const pet = petOf(id);
    if (!pet) return;
    // One entry for each awakening up to the highest level, told at the first level after it, as
    // the strike is stronger from there on.
    const list = Array.from({ length: awakeningsOf(MOST_LEVELS) }, (_, i) =>
      skillOf(pet, (i + 1) * AWAKENS_AFTER + 1, ['绝技伤害提高{1}%。', (i + 1) * AWAKENING]),
    );
    session.push('GC_HERO_SKILL_DETAIL', { isEnd: 1, list });
  },

  CG_PET_DROP_QUERY: (session, { op }) => tellPrayers(session, op === TEN_TIMES ? 10 : 1),

  CG_PET_DROP(session, { op }) {
    if (op === FREE) {
      // The limit holds for the day. The prayer is counted before pray runs, so the adCnt that
      // goes out with it includes this one.
      if (done(session, 'freePrayer', 'today') >= FREE_PRAYERS) return;
      did(session, 'freePrayer');
      pray(session, 1);
    } else if (op === ONCE || op === TEN_TIMES) {
      const count = op === ONCE ? 1 : 10;
      // The tickets are taken first, and without enough of them nothing is drawn or told.
      if (charge(session, [[TICKET, count]])) pray(session, count);
    }
  },

  CG_PET_TUJIAN_QUERY(session) {
    const { woken } = session.state(Pets);
    // petRecord would give a pet that is not woken newborn's single star, so the star is set over
    // it, to 0 if the pet is missing.
    const member = (id: number) => ({ ...petRecord(session, petOf(id)!), star: woken.get(id)?.star ?? 0 });
    session.push('GC_PET_TUJIAN_QUERY', {
      list: petSets.map((set, i) => {
        const [name, members] = set;
        return {
          id: i + 1,
          name,
          petList: members.map(member),
          petAttr: tiersOf(set).map(attrs => ({ attrs: attrList(attrs) })),
        };
      }),
    });
  },

  CG_PET_TUJIAN_INFO(session, { id }) {
    // Set ids start at 1, as CG_PET_TUJIAN_QUERY numbers them; an id outside the list is answered
    // with no members.
    const members = petSets[id - 1]?.[1] ?? [];
    session.push('GC_PET_TUJIAN_INFO', { pet: members.map(member => petRecord(session, petOf(member)!)) });
  },

  CG_PET_SOUL_QUERY: tellSouls,

  CG_PET_SOUL_USE(session) {
    const state = session.state(Pets);
    // The limit is checked before charge, so that at 50 used no further soul is taken.
    if (state.souls >= MOST_SOULS || !charge(session, [[SOUL, 1]])) return;
    state.souls++;
    session.push('GC_PET_SOUL_USE', {});
    tellSouls(session);
    tellPets(session);
  },
};

function tellSouls(session: Session): void {
  const { souls } = session.state(Pets);
  // At the limit the next attributes equal the current ones, as 51 is cut back to 50. Below it
  // they differ by one soul: 3 used give 60 of each rate, 4 give 80.
  session.push('GC_PET_SOUL_QUERY', {
    cur: souls,
    max: MOST_SOULS,
    curAttrs: attrList(soulBonus(souls)),
    nextAttrs: attrList(soulBonus(Math.min(souls + 1, MOST_SOULS))),
    costItem: itemRecord(SOUL),
  });
}
