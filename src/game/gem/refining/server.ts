/*
 * Keeps, for each hero whose refining has begun, a level, four gem holes and a soul, and answers
 * the messages that change them. Most changes go through the helper change, which finds the hero,
 * runs the action and sends the new record through tell if the action returns true. Prices are
 * charged before the state is touched, so a refused request leaves everything as it was. The same
 * records feed the hero's bonuses, the red dot, the comparison with rivals and what a dismissed
 * hero gives back.
 */
import type { Answers, Feature, Pieces, Session } from '../../../../server';
import { type AttrList, type Attrs, addAttrs, attrList, timesAttrs } from '../../../../server/attributes';
import { affords, Bag, charge, give, records } from '../../../../server/bag';
import { did } from '../../../../server/deeds';
import { lineUpOf } from '../../../../server/others';
import { heroRecord, type Owned, Roster, strongest, wornRecord } from '../../../../server/roster';
import { rollSoul, type Soul, soulAttrs, soulSkills } from '../../../../server/world/gemSouls';
import { gemKindOf } from '../../../../server/world/gems';
import { itemRecord, items } from '../../../../server/world/items';
import { ItemDefine } from '../../../core/ids/ItemDefine';
import { RoleSystemId } from '../../../core/ids/RoleSystemId';
import { SEPARATOR } from '../../../net/separators';
import { IDTYPE } from '../../role/others/comparison/categories';

const { ITEM_GOLD: SILVER, ITEM_ZUANSHI: INGOT, ITEM_SHENQI_EXP_ID2: DUST, EQUIP_SUBTYPE_SHENQI: TREASURE } = ItemDefine;

/**
 * The last level. It equals what a treasure of grade 7 carries, 7 × 4.
 */
const TOP = 28;
/** A treasure carries so many levels for each of its grades. */
const PER_GRADE = 4;
/**
 * Multiplied by the level, not added up step by step: level 3 gives ATK 180, HP 1800 and DEF 60.
 */
const PER_LEVEL: Attrs = { ATK: 60, HP: 600, DEF: 20 };
/** The levels that open the holes. */
const holes = [1, 5, 10, 15];
/**
 * This and the next three are sent as the state of a hole, so the client depends on the numbers.
 */
const LOCKED = 0;
const OPEN = 1;
const FILLED = 2;
/** Open, and the player has no gem for it. */
const IDLE = 3;

const OPENING: Pieces = [[DUST, 10]];
const RESET: Pieces = [[INGOT, 50]];
/**
 * The first price is for a free recast, the second for one with a locked line. Both the price
 * query and the recast itself pick by this order.
 */
const recast: readonly Pieces[] = [
  [
    [DUST, 3],
    [SILVER, 20_000],
  ],
  [
    [DUST, 8],
    [SILVER, 50_000],
  ],
];
/** Of the strongest heroes, who are worth a red dot. */
const MINDED = 6;
const STARS = 8;

/** How far the refining of one hero's treasure has come. */
interface Refined {
  lv: number;
  /** Items, by hole; 0 leaves it empty. */
  gems: number[];
  /**
   * The soul in use; a recast doesn't touch it until it is saved.
   */
  soul: Soul;
  /** The last recast, until it is saved: one at most. */
  pending: Soul[];
}

/**
 * Rolls a new soul and builds new arrays at each call, so no two heroes share their gems.
 */
const begun = (lv = 1): Refined => ({ lv, gems: [0, 0, 0, 0], soul: rollSoul(), pending: [] });

/** The refining of the heroes' treasures, by the hero's index. */
class Refining {
  static readonly kept = 'refining';
  heroes = new Map<number, Refined>();

  begin(session: Session): void {
    // A new player starts with nothing refined.
    if (session.isNew) return;
    const able = strongest(session).filter(({ hero }) => hero.star >= STARS);
    able.slice(0, 3).forEach(({ hero }, i) => {
      // The spread keeps his other gear. The three get treasures 26601, 26501 and 26401, by
      // strength.
      session.state(Roster).change(session, hero.index, { gear: { ...hero.gear, [TREASURE]: 26_601 - 100 * i } });
      // The gems of the strongest suit the first line of his soul.
      const soul = { ...rollSoul(), ...(i === 0 && { needs: ['110', '210'] as [string, string] }) };
      // Levels are 11, 7 and 3. Level 3 opens just the first hole, so the third hero gets no
      // second gem. The strongest has two gems, so the second line of his soul, '210', which needs
      // three, stays without effect.
      this.heroes.set(hero.index, { ...begun(11 - 4 * i), soul, gems: [1213 + i, i < 2 ? 1233 : 0, 0, 0] });
    });
    give(session, [[DUST, 120]]);
  }
}

/**
 * Takes anything with an index, so a handler can look up by heroIdx without fetching the hero
 * first.
 */
const refinedOf = (session: Session, { index }: Pick<Owned, 'index'>) => session.state(Refining).heroes.get(index);

/**
 * Grade 1 carries 4 levels; without a treasure it is 0, which bonuses takes as no effect at all.
 */
const levelsOf = ({ gear }: Owned) => (gear[TREASURE] ? PER_GRADE * items.get(gear[TREASURE])!.rare : 0);

/** Of the level after this one. */
const levelCost = (lv: number): Pieces =>
  lv < TOP
    ? [
        [DUST, 2 + lv],
        [SILVER, 4000 * lv],
      ]
    : [];

/**
 * Adds up the steps from level 1 to lv - 1. Level 4 has cost 3 + 4 + 5 = 12 DUST and 4000 + 8000 +
 * 12,000 = 24,000 SILVER; level 1 gives two zeros, which returned filters out.
 */
function invested({ lv }: Refined): Pieces {
  const costs = Array.from({ length: lv - 1 }, (_, i) => levelCost(i + 1)).flat();
  return [DUST, SILVER].map(item => [item, costs.reduce((sum, [id, count]) => sum + (id === item ? count : 0), 0)] as const);
}

/** What comes back: all that the levels have cost, and the gems. */
const returned = (refined: Refined): Pieces => [
  ...invested(refined).filter(([, count]) => count > 0),
  ...refined.gems.filter(Boolean).map(gem => [gem, 1] as const),
];

// Gem souls. Their lines work when the gems that they need lie in the holes.

const isMet = ({ gems }: Refined, need: string) => {
  // Counts the gems by shape, 1 to 3. A need has one digit for each shape, and more gems than
  // needed do no harm: counts of 1, 2 and 0 meet '110'.
  const counts = [0, 0, 0];
  for (const gem of gems) if (gem) counts[gemKindOf(gem)![1] - 1]++;
  return counts.every((count, i) => count >= Number(need[i]));
};

const attrOf = ({ attr }: Soul): Attrs => ({ [attr]: soulAttrs.find(([name]) => name === attr)![1] });

function skillRecord(id: number) {
  const [, name, text, , value] = soulSkills.find(([skill]) => skill === id)!;
  // Text and number travel as one string. The value is stored a hundredfold, so 500 goes out as 5.
  return { id, icon: String(id), name, desc: [text, value / 100].join(SEPARATOR), type: 2 };
}

/**
 * The needs come from the given soul, the gems from the hero. A recast that is not saved yet thus
 * shows whether it would work with the gems in place now.
 */
function soulRecord(refined: Refined, soul = refined.soul) {
  const [actNeed1, actNeed2] = soul.needs;
  return {
    attr: attrList(attrOf(soul)),
    skill: skillRecord(soul.skill),
    actNeed1,
    actNeed2,
    isActvie1: Number(isMet(refined, actNeed1)),
    isActvie2: Number(isMet(refined, actNeed2)),
  };
}

/** All of it works through the treasure that he wears. */
export function bonuses(session: Session, hero: Owned): Attrs {
  const refined = refinedOf(session, hero);
  const carried = levelsOf(hero);
  // Without a treasure even the gems and the soul give nothing.
  if (!refined || carried === 0) return {};
  // Levels beyond the treasure wait without effect: level 5 on a treasure that carries 4 gives ATK
  // 240. The gems and the soul below have no such limit.
  const attrs = timesAttrs(PER_LEVEL, Math.min(refined.lv, carried));
  for (const id of refined.gems)
    if (id) for (const gem of items.get(id)!.gem as { attrs: AttrList }[]) addAttrs(attrs, gem.attrs);
  const { soul } = refined;
  // The two lines are judged apart, so a soul can work by half.
  if (isMet(refined, soul.needs[0])) addAttrs(attrs, attrOf(soul));
  const [, , , attr, value] = soulSkills.find(([id]) => id === soul.skill)!;
  if (isMet(refined, soul.needs[1])) addAttrs(attrs, { [attr]: value });
  return attrs;
}

export const growthFields: Feature['growthFields'] = (session, hero) => {
  const refined = refinedOf(session, hero);
  return refined ? { lianbaoLv: refined.lv, soulAttr: [soulRecord(refined)] } : {};
};

export const dismissed: Feature['dismissed'] = (session, hero) => {
  const refined = refinedOf(session, hero);
  if (!refined) return;
  // Unlike a reset, this returns the opening price as well, and takes no fee.
  give(session, [...OPENING, ...returned(refined)]);
  // The map goes by index, so an entry left here would pass to a hero who took the same index.
  session.state(Refining).heroes.delete(hero.index);
};

function tell(session: Session, hero: Owned): void {
  const refined = refinedOf(session, hero);
  const whose = { heroIdx: hero.index, heroID: hero.id };
  // A hero not yet begun gets the offer to open instead of the main record; the client tells the
  // two apart by the message.
  if (!refined) {
    const offer = { needItem: records(OPENING), holeNeedLV: holes, isRed: Number(affords(session, OPENING)) };
    session.push('GC_LIANBAO_OPEN_QUERY', { ...whose, ...offer, attrs: attrList(PER_LEVEL) });
    return;
  }
  const { lv, gems } = refined;
  const hasGem = [...session.state(Bag).counts.keys()].some(gemKindOf);
  session.push('GC_LIANBAO_MAIN_QUERY', {
    ...whose,
    baowuLv: levelsOf(hero),
    lianbaoLv: lv,
    baowu: hero.gear[TREASURE] ? [wornRecord(session, hero, TREASURE)] : [],
    hole: holes.map((holeOpenLV, i) => {
      // The order matters: the level comes first, then the gem in the hole, and the bag last. At
      // level 5 with a gem in hole 2 and another in the bag the states are 1, 2, 0 and 0.
      const state = lv < holeOpenLV ? LOCKED : gems[i] ? FILLED : hasGem ? OPEN : IDLE;
      return { holeID: i + 1, state, holeOpenLV, gem: gems[i] ? [itemRecord(gems[i])] : [] };
    }),
    attrs: attrList(timesAttrs(PER_LEVEL, lv)),
    attrsNext: lv < TOP ? attrList(timesAttrs(PER_LEVEL, lv + 1)) : [],
    needItem: records(levelCost(lv)),
    soulAttr: soulRecord(refined),
  });
}

// What others see of it.

const fighters = (session: Session) =>
  strongest(session)
    .slice(0, MINDED)
    .map(({ hero }) => hero);

/** His treasure carries the next level. */
function canGrow(session: Session, hero: Owned): boolean {
  const refined = refinedOf(session, hero);
  // The limit of the treasure holds just for a hero who has begun; opening needs the stars and the
  // price alone. At level 4 on a treasure of grade 1 there is no dot, although the level could
  // still be bought.
  if (hero.star < STARS || (refined && refined.lv >= levelsOf(hero))) return false;
  return affords(session, refined ? levelCost(refined.lv) : OPENING);
}

export const dots: Feature['dots'] = {
  [RoleSystemId.ROLE_SYSTEM_ID10041]: session => fighters(session).some(hero => canGrow(session, hero)),
};

/** Other players have refined as far as their level lets them. */
const rivalLevel = (lv: number) => Math.min(Math.floor(lv / 8), TOP);

export const compared: Feature['compared'] = {
  [IDTYPE.LIANBAO]: {
    name: '炼宝',
    screen: 9,
    feature: RoleSystemId.ROLE_SYSTEM_ID10041,
    // Heroes who have not begun count as 0. Both sides are sums over six heroes: a rival of level
    // 40 gets 6 × 5 = 30.
    own: session => fighters(session).reduce((sum, hero) => sum + (refinedOf(session, hero)?.lv ?? 0), 0),
    other: ({ lv }) => MINDED * rivalLevel(lv),
    tell: (session, rival) =>
      session.push('GC_ROLE_COMPARE_LIANBAO', {
        self: fighters(session).map(hero => ({
          hero: heroRecord(session, hero),
          baowuLv: levelsOf(hero),
          lianbaoLv: refinedOf(session, hero)?.lv ?? 0,
          baowu: hero.gear[TREASURE] ? [wornRecord(session, hero, TREASURE)] : [],
        })),
        other: lineUpOf(rival).map(hero => {
          // A rival's treasure is worked out from the hero's level: 70 gives grade 4, so item
          // 26401, 16 levels carried and 8 refined. The grade stops at 7, from level 175 on.
          const grade = Math.min(2 + Math.floor(hero.lv / 35), 7);
          const levels = { baowuLv: PER_GRADE * grade, lianbaoLv: rivalLevel(hero.lv) };
          return { hero, ...levels, baowu: [itemRecord(26_001 + 100 * grade)] };
        }),
      }),
  },
};

/**
 * The second line names the levels in holes, so the two must be changed together.
 */
export const helps: Feature['helps'] = {
  193: () => [
    '1、炼宝提升武将所佩宝物的威力；宝物品阶越高，能承载的炼宝等级越高。',
    '2、炼宝1、5、10、15级各开启一个宝石孔。',
    '3、孔中宝石的形状与数量相合，宝石之魂便会生效。',
    '4、重铸可换一种宝石之魂，保存后才会替换。',
  ],
};

/**
 * The opening counts as a step of refining too. A recast counts when it is made, whether it is
 * saved or not.
 */
export const deeds: Feature['deeds'] = { refine: ['炼宝提升{1}级', 9], recast: ['重铸宝石之魂{1}次', 9] };
export const path: Feature['path'] = [
  [31, 'refine', 1, '在熔炉开启炼宝', OPENING, session => strongest(session).some(({ hero }) => hero.star >= STARS)],
];

// What the player does.

type Whose = { heroIdx: number };

/** Who is meant, if the player has him. */
const heroAt = (session: Session, { heroIdx }: Whose): Owned | undefined => session.state(Roster).get(heroIdx);

/** For a hero whose refining has begun. What it changes is told. */
function change(session: Session, whose: Whose, act: (refined: Refined, hero: Owned) => boolean): void {
  const hero = heroAt(session, whose);
  const refined = hero && refinedOf(session, hero);
  // The main record is sent only when act returns true, so act returns false for a refusal and
  // also when its own message says enough.
  if (refined && act(refined, hero)) tell(session, hero);
}

/** Puts a gem into a hole, or takes out what lies there when there is none. */
function setGem(session: Session, refined: Refined, holeID: number, gem: number): boolean {
  const place = holeID - 1;
  // For a holeID outside 1 to 4 holes[place] is undefined and the comparison is false, so the
  // negated test refuses it. The kind is checked before the charge, so no other item is spent; a
  // gem of 0 skips both.
  if (!(refined.lv >= holes[place]) || (gem && (!gemKindOf(gem) || !charge(session, [[gem, 1]])))) return false;
  // The old gem goes back only after the new one has been paid, so a refusal leaves the hole as it
  // was.
  if (refined.gems[place]) give(session, [[refined.gems[place], 1]]);
  refined.gems[place] = gem;
  return true;
}

const whoseSoul = (refined: Refined, { index, id }: Owned, soul?: Soul) => {
  return { heroIdx: index, heroID: id, soulAttr: soulRecord(refined, soul) };
};

export const answers: Answers = {
  // Just reaches for the state, so that it exists from the login on.
  CG_ASK_LOGIN: session => void session.state(Refining),

  CG_LIANBAO_MAIN_QUERY(session, whose) {
    const hero = heroAt(session, whose);
    if (hero) tell(session, hero);
  },

  CG_LIANBAO_OPEN_DO(session, whose) {
    const hero = heroAt(session, whose);
    // The charge stands last, so nothing is paid for a hero who is missing or has already begun.
    if (!hero || refinedOf(session, hero) || !charge(session, OPENING)) return;
    session.state(Refining).heroes.set(hero.index, begun());
    did(session, 'refine');
    tell(session, hero);
  },

  CG_LIANBAO_DO_UP: (session, whose) =>
    change(session, whose, refined => {
      // levelCost is an empty list at TOP, so the end must be tested by itself.
      if (refined.lv >= TOP || !charge(session, levelCost(refined.lv))) return false;
      refined.lv++;
      did(session, 'refine');
      return true;
    }),

  CG_LIANBAO_HOLE_WEAR_QUERY(session, { gemType, holeID, ...whose }) {
    // An empty hole, or a hero who has not begun, is answered with an empty gemNow.
    const gem = refinedOf(session, { index: whose.heroIdx })?.gems[holeID - 1];
    session.push('GC_LIANBAO_HOLE_WEAR_QUERY', { gemType, holeID, gemNow: gem ? [itemRecord(gem)] : [] });
  },

  CG_LIANBAO_HOLE_WEAR_DO: (session, { holeID, gemID, ...whose }) =>
    change(session, whose, refined => {
      // To setGem a 0 means taking out, so it must be stopped here.
      if (gemID <= 0 || !setGem(session, refined, holeID, gemID)) return false;
      session.push('GC_LIANBAO_HOLE_WEAR_DO', {});
      return true;
    }),

  CG_LIANBAO_HOLE_WEAR_OFF: (session, { holeID, ...whose }) =>
    change(session, whose, refined => {
      if (!refined.gems[holeID - 1] || !setGem(session, refined, holeID, 0)) return false;
      session.push('GC_LIANBAO_HOLE_WEAR_OFF', {});
      return true;
    }),

  CG_LIANBAO_REMAKE_QUERY(session, { heroIdx, heroID }) {
    const refined = refinedOf(session, { index: heroIdx });
    if (!refined) return;
    const [needItem] = records(RESET);
    session.push('GC_LIANBAO_REMAKE_QUERY', { heroIdx, heroID, needItem, payBackList: records(returned(refined)) });
  },

  CG_LIANBAO_REMAKE_DO: (session, whose) =>
    change(session, whose, refined => {
      // Refused at level 1 before anything is charged.
      if (refined.lv === 1 || !charge(session, RESET)) return false;
      // Must come before the two lines below, as returned reads the level and gems that they wipe.
      // The soul and a waiting recast stay.
      give(session, returned(refined));
      refined.lv = 1;
      refined.gems = [0, 0, 0, 0];
      return true;
    }),

  CG_LIANBAO_SOUL_PREVIEW(session) {
    session.push('GC_LIANBAO_SOUL_PREVIEW', {
      attrList: soulAttrs.flatMap(([attr, value]) => attrList({ [attr]: value })),
      skillList: soulSkills.map(([id]) => skillRecord(id)),
    });
  },

  CG_LIANBAO_SOUL_REMAKE_QUERY(session, whose) {
    const refined = refinedOf(session, { index: whose.heroIdx });
    if (!refined) return;
    const [remakeCostAll, remakeCostSingle] = recast.map(records);
    const tempSoulAttr = refined.pending.map(soul => soulRecord(refined, soul));
    session.push('GC_LIANBAO_SOUL_REMAKE_QUERY', { remakeCostAll, remakeCostSingle, tempSoulAttr });
  },

  CG_LIANBAO_SOUL_REMAKE: (session, { lockType, ...whose }) =>
    change(session, whose, (refined, hero) => {
      // Any lock, 1 or 2, costs the second price: 8 DUST and 50,000 SILVER. Other values are
      // refused before the charge.
      if (![0, 1, 2].includes(lockType) || !charge(session, recast[lockType > 0 ? 1 : 0])) return false;
      // Replaces a recast that was not saved. It is rolled from the soul in use, so a locked line
      // comes from there and not from the last recast.
      refined.pending = [rollSoul(refined.soul, lockType)];
      did(session, 'recast');
      session.push('GC_LIANBAO_SOUL_REMAKE', whoseSoul(refined, hero, refined.pending[0]));
      // False although it worked: the soul in use is the same, so the main record has nothing new
      // to tell.
      return false;
    }),

  CG_LIANBAO_SOUL_SAVE: (session, whose) =>
    change(session, whose, (refined, hero) => {
      const [soul] = refined.pending;
      if (!soul) return false;
      refined.soul = soul;
      // Emptied so that a second save finds nothing and is refused.
      refined.pending = [];
      session.push('GC_LIANBAO_SOUL_SAVE', whoseSoul(refined, hero));
      return true;
    }),
};
