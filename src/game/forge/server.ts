/*
 * Runs the two crafts of the forge on the server: synthesis, which turns four pieces of one grade
 * into one of the next, and strengthening, which raises the levels of a hero's four places. The
 * recipes are worked out once at load and shared by all sessions, while the levels are kept per
 * session in the Anvil. A request to make or strengthen comes in through the answers, is paid for
 * with charge before anything is given or raised, and ends in a pushed message. The other exports
 * let the rest of the server read, refund, clear or compare the levels.
 */
import type { Answers, Feature, Pieces, Session } from '../../../server';
import { type Attrs, addAttrs, attrList, timesAttrs } from '../../../server/attributes';
import { affords, charge, countOf, give, records } from '../../../server/bag';
import { did } from '../../../server/deeds';
import { lineUpOf } from '../../../server/others';
import { heroRecord, type Owned, Roster, strongest, wornRecord } from '../../../server/roster';
import { FORGED_KINDS, itemRecord, items } from '../../../server/world/items';
import { ItemDefine } from '../../core/ids/ItemDefine';
import { RoleSystemId } from '../../core/ids/RoleSystemId';
import { tellGear } from '../hero/gear/server';
import { IDTYPE } from '../role/others/comparison/categories';

/**
 * Synthesis takes its price in this item, through the same charge call as the pieces.
 */
const SILVER = ItemDefine.ITEM_GOLD;

// Synthesis: pieces of one kind make one of the next grade.

const PIECES = 4;
const places = [1, 2, 3, 4];
const BEST = 7;

/**
 * Made and material are item ids. The price is for one piece made; how many materials that takes
 * is the same for all recipes, PIECES.
 */
interface Recipe {
  made: number;
  material: number;
  price: number;
}

const recipesOf = new Map(
  places.map(place => {
    const recipes: Recipe[] = [];
    // Grades have to rise in the outer loop: makeAll walks the list once and relies on a grade
    // being made before it is looked at as material.
    for (let grade = 2; grade <= BEST; grade++)
      for (let kind = 1; kind <= FORGED_KINDS; kind++) {
        // Place 1, grade 2, kind 1 gives 21201, and 100 less is the same piece one grade lower,
        // 21101. The price is 1000 at grade 2 and five times as much with each further grade, so
        // 3,125,000 at grade 7.
        const made = 20_000 + place * 1000 + grade * 100 + kind;
        // An id that the item table does not have yields no recipe, so the numbering may have
        // gaps.
        if (items.has(made)) recipes.push({ made, material: made - 100, price: 200 * 5 ** (grade - 1) });
      }
    return [place, recipes];
  }),
);

function tellRecipes(session: Session, place: number): void {
  const list = recipesOf.get(place)!.map(({ made, material, price }) => {
    return { itemData: [itemRecord(made), itemRecord(material)], cnt: PIECES, price };
  });
  session.push('GC_EQUIP_HECHENG_QUERY', { pos: place, list });
}

/** What comes of all pieces of a place: what is made serves for the next grade. */
function makeAll(session: Session, place: number): { made: Pieces; cost: Pieces; price: number } {
  // Holds the counts as they would stand after the steps so far. The bag itself is not touched, so
  // the same method serves the preview and the real run; an id missing here still has the count of
  // the bag.
  const counts = new Map<number, number>();
  const held = (id: number) => counts.get(id) ?? countOf(session, id);
  let price = 0;
  for (const recipe of recipesOf.get(place) ?? []) {
    // With 16 of 21101 and nothing higher, grade 2 makes 4 for 4000, and grade 3 makes 1 out of
    // those for 5000. The single piece ends the chain: 16 spent, one 21301 made, 9000 to pay.
    const times = Math.floor(held(recipe.material) / PIECES);
    if (times === 0) continue;
    price += times * recipe.price;
    counts.set(recipe.material, held(recipe.material) - times * PIECES);
    counts.set(recipe.made, held(recipe.made) + times);
  }
  // Only the net change counts. Pieces made and used up on the way come to 0 and land in neither
  // list; otherwise charge would ask for pieces that the player does not hold yet.
  const changes = [...counts].map(([id, count]) => [id, count - countOf(session, id)] as const);
  const spent = changes.filter(([, by]) => by < 0).map(([id, by]) => [id, -by] as const);
  return { made: changes.filter(([, by]) => by > 0), cost: [[SILVER, price], ...spent], price };
}

// Strengthening: the places of a hero, whatever he wears there.

/** What each level adds, by place. */
const perLevel: readonly Attrs[] = [
  { ATK: 40, JINGZHUN: 5 },
  { HP: 400, GEDANG: 5 },
  { DEF: 15, HP: 120 },
  { ATK: 15, BAOJI: 5 },
];
const MOST_LEVELS = 200;
/** All four places must have gained so many for the next level of the master. */
const MASTER_STEP = 10;
/**
 * Added once for each level of the master, on top of what the places give.
 */
const MASTER: Attrs = { ATK_RATE: 100, HP_RATE: 100 };
/** What the levels from one on ask for. */
const materials = [
  [120, 207],
  [60, 206],
  [10, 210],
  [0, 212],
] as const;
/**
 * So many of the strongest heroes count for the starting levels, the dot and the comparison.
 */
const MINDED = 6;

/** The levels of the heroes' places, by the hero's index. */
class Anvil {
  static readonly kept = 'anvil';
  levels = new Map<number, number[]>();

  begin(session: Session): void {
    // The first ten levels of a place cost 2 each, so 40 bring two places to level 10.
    if (session.isNew) give(session, [[212, 40]]);
    else {
      strongest(session)
        .slice(0, MINDED)
        .forEach(({ hero }, i) => {
          // The strongest hero starts with 24, 22, 21 and 19, and each one after him with 2 less
          // per place. The sixth has 14, 12, 11 and 9, which leaves him just short of the first
          // master level.
          this.levels.set(
            hero.index,
            [24, 22, 21, 19].map(level => level - 2 * i),
          );
        });
      // Enough to try everything once.
      give(session, [
        ...places.flatMap(place => [1, 2].map(kind => [20_100 + place * 1000 + kind, 9 + kind] as const)),
        ...places.map(place => [20_301 + place * 1000, 5] as const),
        [206, 80],
      ]);
    }
  }

  /**
   * A hero without an entry stands at 0 in all four places, so nothing has to be stored until his
   * first level.
   */
  of({ index }: Owned): readonly number[] {
    return this.levels.get(index) ?? [0, 0, 0, 0];
  }
}

const levelsOf = (session: Session, hero: Owned) => session.state(Anvil).of(hero);

/**
 * The lowest place decides: 24, 22, 21 and 19 give master level 1, and raising the 24 further
 * changes nothing.
 */
const masterOf = (session: Session, hero: Owned) => Math.floor(Math.min(...levelsOf(session, hero)) / MASTER_STEP);

/** Of the level after this one. */
function priceOf(level: number): readonly [item: number, count: number] {
  // The bands run from the highest start down, so the first match is the right one, and the band
  // from 0 catches what is left.
  const [from, item] = materials.find(([from]) => level >= from)!;
  // Level 24 lies in the band from 10: item 210, 2 + floor(14 / 10) = 3 pieces. At level 60 the
  // next band starts again with 2.
  return [item, 2 + Math.floor((level - from) / 10)];
}

/** No place rises above its hero. */
const costOf = (hero: Owned, level: number): Pieces => (level < Math.min(hero.lv, MOST_LEVELS) ? [priceOf(level)] : []);

export function bonuses(session: Session, hero: Owned): Attrs {
  const attrs = timesAttrs(MASTER, masterOf(session, hero));
  // Levels are kept in the order of the places, starting at index 0 for place 1. A level of 24 in
  // place 1 adds 960 ATK and 120 JINGZHUN.
  levelsOf(session, hero).forEach((level, i) => {
    addAttrs(attrs, timesAttrs(perLevel[i], level));
  });
  return attrs;
}

export const wornFields: Feature['wornFields'] = (session, hero) => ({ strengthenLvs: [...levelsOf(session, hero)] });

const slotBonus = (place: number, level: number) => attrList(timesAttrs(perLevel[place - 1], level));

function tellPlaces(session: Session, hero: Owned): void {
  const { id, index, gear } = hero;
  const dataList = levelsOf(session, hero).map((level, i) => {
    // An empty cost means that the place cannot rise now, and then no attributes of a next level
    // are sent either.
    const cost = costOf(hero, level);
    return {
      equipPos: i + 1,
      strengthenLvEquip: level,
      strengthenLvHero: level,
      costItems: records(cost),
      attrsHero: slotBonus(i + 1, level),
      attrsEquip: cost.length > 0 ? slotBonus(i + 1, level + 1) : [],
    };
  });
  session.push('GC_EQUIP_STRENGTHEN_QUERY', {
    heroID: id,
    heroIndex: index,
    needQueryEquip: 1,
    masterLv: masterOf(session, hero),
    strengthenLvMax: MOST_LEVELS,
    equips: places.flatMap(place => (gear[place] ? [wornRecord(session, hero, place)] : [])),
    dataList,
  });
}

/** All that the levels of his places have cost. */
export function investedInPlaces(session: Session, hero: Owned): Pieces {
  // A place at level n has paid for the steps from 0 to n - 1. Level 12 comes to 20 of item 212
  // for the first ten steps and 4 of item 210 for the other two.
  const spent = levelsOf(session, hero).flatMap(level => Array.from({ length: level }, (_, i) => priceOf(i)));
  return materials.map(([, item]) => [item, spent.reduce((sum, [id, count]) => sum + (id === item ? count : 0), 0)] as const);
}

export const clearPlaces = (session: Session, { index }: Owned) => void session.state(Anvil).levels.delete(index);

export const dismissed: Feature['dismissed'] = (session, hero) => {
  // The refund is worked out from the levels, so it has to come before they are cleared.
  give(session, investedInPlaces(session, hero));
  clearPlaces(session, hero);
};

/** One level more, if the player can pay for it. */
function strengthen(session: Session, hero: Owned, place: number): boolean {
  // Works on a copy, so the stored levels stay as they are until the step is paid.
  const levels = [...levelsOf(session, hero)];
  const cost = costOf(hero, levels[place - 1]);
  // An empty cost stands for a place at its limit, not for a free step, so it is ruled out before
  // charge is asked.
  if (cost.length === 0 || !charge(session, cost)) return false;
  levels[place - 1]++;
  session.state(Anvil).levels.set(hero.index, levels);
  did(session, 'strengthen');
  return true;
}

const canStrengthen = (session: Session, hero: Owned) =>
  levelsOf(session, hero).some(level => {
    const cost = costOf(hero, level);
    return cost.length > 0 && affords(session, cost);
  });

export const dots: Feature['dots'] = {
  [RoleSystemId.ROLE_SYSTEM_ID10012]: session =>
    strongest(session)
      .slice(0, MINDED)
      .some(({ hero }) => canStrengthen(session, hero)),
};

/** Other players have brought all places of those who fight half as far as they can. */
const rivalPlaces = (lv: number) => ({ strengthenLv: 4 * Math.floor(lv / 2), masterLv: Math.floor(lv / 2 / MASTER_STEP) });
/**
 * Levels 24, 22, 21 and 19 come to a sum of 86 with master level 1. A rival of level 60 is taken
 * to have 4 * 30 = 120 with master level 3.
 */
const ownPlaces = (session: Session, hero: Owned) => {
  return { strengthenLv: levelsOf(session, hero).reduce((sum, level) => sum + level, 0), masterLv: masterOf(session, hero) };
};
const fighters = (session: Session) => strongest(session).slice(0, MINDED);

export const compared: Feature['compared'] = {
  [IDTYPE.QIANGHUA]: {
    name: '强化',
    screen: 9,
    feature: RoleSystemId.ROLE_SYSTEM_ID10012,
    own: session => fighters(session).reduce((sum, { hero }) => sum + ownPlaces(session, hero).strengthenLv, 0),
    // Stands for six heroes at the rival's own level, to match the six that the player's sum
    // covers at most.
    other: ({ lv }) => MINDED * rivalPlaces(lv).strengthenLv,
    tell: (session, rival) =>
      session.push('GC_ROLE_COMPARE_EQUIP_LEVEL', {
        self: fighters(session).map(({ hero }) => ({ hero: heroRecord(session, hero), ...ownPlaces(session, hero) })),
        other: lineUpOf(rival).map(hero => ({ hero, ...rivalPlaces(hero.lv) })),
      }),
  },
};

export const helps: Feature['helps'] = {
  16: () => [
    '1、4件相同的装备可合成一件高一阶的装备，并消耗银两。',
    '2、一键合成会用掉该部位所有可合成的装备，所得装备也会继续合成。',
    '3、武将穿戴的装备不会被消耗。',
  ],
  85: () => [
    '1、强化的是武将的装备部位，更换装备后强化等级保留。',
    '2、强化等级不能超过武将等级。',
    '3、四个部位都强化到下一个10级时，强化大师提升1级，并增加额外属性。',
    '4、重置武将时返还强化所用的材料。',
  ],
};

export const deeds: Feature['deeds'] = { strengthen: ['强化装备{1}次', 9, 3], forge: ['合成装备{1}件', 8044, 1] };
export const path: Feature['path'] = [[12, 'strengthen', 3, '在熔炉强化装备{1}次']];

const heroAt = (session: Session, index: number): Owned | undefined => session.state(Roster).get(index);

export const answers: Answers = {
  CG_ASK_LOGIN: session => void session.state(Anvil),

  CG_EQUIP_HECHENG_QUERY(session, { pos }) {
    // Position 0 asks for all places; each one is answered with a message of its own.
    for (const place of places) if (pos === 0 || pos === place) tellRecipes(session, place);
  },

  CG_EQUIP_HECHENG_DO(session, { equipID, equipCnt }) {
    const recipe = [...recipesOf.values()].flat().find(({ made }) => made === equipID);
    // Without the check on the count, a negative one would turn the price round.
    if (!recipe || equipCnt <= 0) return;
    const { material, price } = recipe;
    // Pieces and silver go into one charge. Three of 21201 ask for 12 of 21101 and 3000 silver.
    if (
      !charge(session, [
        [material, PIECES * equipCnt],
        [SILVER, price * equipCnt],
      ])
    )
      return;
    give(session, [[equipID, equipCnt]]);
    did(session, 'forge', equipCnt);
    session.push('GC_EQUIP_HECHENG_DO', { item: itemRecord(equipID, equipCnt) });
  },

  CG_EQUIP_HECHENG_QUICK_QUERY(session, { pos }) {
    // Nothing is reserved by this preview; the run itself works everything out again from the bag
    // as it is then.
    const { made, price } = makeAll(session, pos);
    session.push('GC_EQUIP_HECHENG_QUICK_QUERY', { pos, items: records(made), needJinbi: price });
  },

  CG_EQUIP_HECHENG_QUICK_DO(session, { pos }) {
    const { made, cost } = makeAll(session, pos);
    if (made.length === 0 || !charge(session, cost)) return;
    give(session, made);
    did(
      session,
      'forge',
      made.reduce((sum, [, count]) => sum + count, 0),
    );
    session.push('GC_EQUIP_HECHENG_QUICK_DO', { items: records(made) });
  },

  CG_EQUIP_STRENGTHEN_QUERY(session, { heroIndex }) {
    const hero = heroAt(session, heroIndex);
    if (hero) tellPlaces(session, hero);
  },

  CG_EQUIP_STRENGTHEN_DO(session, { heroID, heroIndex, equipPos, oneKey }) {
    const hero = heroAt(session, heroIndex);
    if (!hero || !places.includes(equipPos)) return;
    // Has to be read before the first step, or a rise of the master could not be noticed below.
    const before = masterOf(session, hero);
    if (!strengthen(session, hero, equipPos)) return;
    // With oneKey the place rises until the bag or the limit stops it. At the limit the cost is
    // empty, and strengthen ends the loop by returning false.
    while (
      oneKey === 1 &&
      affords(session, costOf(hero, levelsOf(session, hero)[equipPos - 1])) &&
      strengthen(session, hero, equipPos)
    );
    const level = levelsOf(session, hero)[equipPos - 1];
    // The client takes the first for what comes next.
    const attrsNow = slotBonus(equipPos, level + 1);
    const attrsNext = slotBonus(equipPos, level);
    session.push('GC_EQUIP_STRENGTHEN_DO', { heroID, heroIndex, equipPos, attrsNow, attrsNext, oneKey });
    tellPlaces(session, hero);
    tellGear(session, heroIndex);
    const master = masterOf(session, hero);
    // One run can lift the master by several levels, when the other places were far ahead. A
    // single message then covers the whole rise.
    if (master > before) {
      const [attrsOld, attrsNew] = [before, master].map(lv => attrList(timesAttrs(MASTER, lv)));
      session.push('GC_EQUIP_STRENGTHEN_MASTER_ACTIVE', { masterLvOld: before, masterLvNew: master, attrsOld, attrsNew });
    }
  },

  CG_EQUIP_STRENGTHEN_MASTER_QUERY(session, { heroID, heroIndex }) {
    const hero = heroAt(session, heroIndex);
    if (!hero) return;
    const masterLv = masterOf(session, hero);
    const masterLvMax = MOST_LEVELS / MASTER_STEP;
    const isTop = masterLv === masterLvMax;
    session.push('GC_EQUIP_STRENGTHEN_MASTER_QUERY', {
      heroID,
      heroIndex,
      masterLv,
      masterLvMax,
      nextStrengthenLv: (masterLv + 1) * MASTER_STEP,
      attrsNow: attrList(timesAttrs(MASTER, masterLv)),
      attrsNext: isTop ? [] : attrList(timesAttrs(MASTER, masterLv + 1)),
    });
  },
};
