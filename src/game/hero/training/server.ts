/*
 * Answers the client's messages about raising heroes: levels, qualities, stars, skill texts and
 * resets. A request that changes a hero finds him in the session's Roster by index, checks and
 * charges before it touches his entry, then counts the deed and pushes the reply. The price
 * functions at the top serve the quotes as well as the charges, and a reset adds level and quality
 * prices up again for the refund, so a changed formula shifts all of these together. Viewed
 * remembers which heroes the client looks at and pushes their records when they change.
 */
import type { Answers, Feature, Pieces, Session } from '../../../../server';
import { announce } from '../../../../server/announce';
import { type Attrs, attrList } from '../../../../server/attributes';
import { charge, countOf, give, records, summed } from '../../../../server/bag';
import { did, done } from '../../../../server/deeds';
import { Player } from '../../../../server/player';
import {
  attributesOf,
  heroRecord,
  LEVELS,
  mostQuality,
  type Owned,
  ownStrength,
  Roster,
  strongest,
} from '../../../../server/roster';
import { attackShare, epochs, heroes, heroOf, powerOf, type Skill, skillLevel, skills } from '../../../../server/world';
import { ItemDefine } from '../../../core/ids/ItemDefine';
import { RoleSystemId } from '../../../core/ids/RoleSystemId';
import { SEPARATOR } from '../../../net/separators';
import { clearPlaces, investedInPlaces } from '../../forge/server';
import { clearCrystal, investedInCrystal } from '../../heroGrowth/crystal/server';
import { hasSoulToForge } from '../../heroGrowth/soulForging/server';
import { isSeated } from '../../valhalla/resonance/server';
import { hasSkins } from '../skins/server';

/**
 * The local names differ from the ids: SILVER is ITEM_GOLD and INGOT is ITEM_ZUANSHI. Prices below
 * are written in the local names.
 */
const { ITEM_GOLD: SILVER, ITEM_ZUANSHI: INGOT, ITEM_JINJIEGUO: FRUIT, ITEM_EXP: EXPERIENCE } = ItemDefine;

export const MOST_STARS = 15;
const AT_ONCE = 10;
const RESET_PRICE = 50;
const FREE_RESETS = 1;
/** Of the strongest heroes, who are worth a red dot. */
const MINDED = 6;

/**
 * The end is exclusive, because cost(lv) is the price of going from lv to lv + 1. sumOf(1, 4,
 * cost) adds the costs of 1, 2 and 3, which is what a hero of level 4 has paid; equal bounds give
 * 0.
 */
const sumOf = (from: number, to: number, cost: (lv: number) => number) => {
  let sum = 0;
  for (let lv = from; lv < to; lv++) sum += cost(lv);
  return sum;
};

const capOf = ({ quality }: Owned) => quality * LEVELS;
/** The best of them take as long as the player has played, and the last levels (from about 150 on) weeks. */
const levelPrice = (lv: number) => 50 * Math.round(lv ** 1.6 * (1 + (lv / 60) ** 2 + (lv / 150) ** 12));
/**
 * Silver is ten times the price of a level at the cap of the present quality. The fruits grow
 * faster than linearly: 20 at quality 1, then 226 at quality 2. Callers destructure the result by
 * position, so silver must stay first and fruit second.
 */
const upgradeCost = ({ quality }: Pick<Owned, 'quality'>): Pieces => [
  [SILVER, 10 * levelPrice(quality * LEVELS)],
  [FRUIT, Math.round(20 * quality ** 3.5)],
];
/**
 * The hero's own id is the item id of his pieces. The first promotion, from star 1, takes 10 of
 * them, and the one from star 4 takes 25.
 */
export const starCost = ({ id, star }: Owned): Pieces => [[id, 5 + 5 * star]];

/** No hero outgrows the rank of his lord. */
const rankCap = (session: Session) => epochs[session.state(Player).epoch - 1].heroLevel;

/** What a piece of experience is good for, in silver. */
const LESSON = 100;
const means = (session: Session) => countOf(session, SILVER) + LESSON * countOf(session, EXPERIENCE);

/** Experience goes first, silver pays the rest. */
function tuition(session: Session, price: number): { silver: number; cost: Pieces } {
  // Rounding down keeps experience from overpaying; the remainder falls to silver. A price of 250
  // with 5 experience in the bag takes 2 experience and 50 silver, while with only 1 experience it
  // takes that one and 150 silver.
  const lessons = Math.min(countOf(session, EXPERIENCE), Math.floor(price / LESSON));
  const silver = price - LESSON * lessons;
  return { silver, cost: [[SILVER, silver], ...(lessons > 0 ? [[EXPERIENCE, lessons] as const] : [])] };
}

/** How far he comes with what there is: at least one level. */
function stepOf(session: Session, hero: Owned): { levels: number; price: number } {
  // The nearest of three limits counts: his own cap, the cap of the lord's rank, and ten at once.
  // At level 38 with caps of 40 and 60 that leaves 2. The outer maximum keeps a hero at his cap
  // from yielding 0 or less, so a quote can still be made for him.
  const most = Math.max(Math.min(capOf(hero) - hero.lv, rankCap(session) - hero.lv, AT_ONCE), 1);
  const silver = means(session);
  let levels = 1;
  // Each turn asks whether one more level would still be affordable in total. The first level is
  // never tested, so the price returned may exceed what the player has; it is the charge that
  // refuses then.
  while (levels < most && sumOf(hero.lv, hero.lv + levels + 1, levelPrice) <= silver) levels++;
  return { levels, price: sumOf(hero.lv, hero.lv + levels, levelPrice) };
}

/** He can be raised by a level right now. */
export const canTrain = (session: Session, hero: Owned): boolean =>
  hero.lv < Math.min(capOf(hero), rankCap(session)) && means(session) >= levelPrice(hero.lv);

// Skills. The first is the one he fights with; the others come with his quality, and make him stronger.

type Passive = readonly [id: number, name: string, text: string, attr: keyof Attrs, value: number];

/**
 * Values are hundredths of a percent per skill level: 500 at level 3 reads as 15%. A hero's
 * passives are picked by position in this list, so reordering it or changing its length hands
 * existing heroes other skills.
 */
const passives: readonly Passive[] = [
  [201, '铁骨', '生命提升{1}%', 'HP_RATE', 500],
  [202, '锐意', '攻击提升{1}%', 'ATK_RATE', 400],
  [203, '磐石', '防御提升{1}%', 'DEF_RATE', 800],
  [204, '疾行', '速度提升{1}%', 'SPEED_RATE', 300],
  [205, '百战', '攻击提升{1}%', 'ATK_RATE', 600],
  [206, '不屈', '生命提升{1}%', 'HP_RATE', 700],
];
/** The qualities that open them. */
const needs = [2, 4, 6];
/**
 * These carry a name and a text but no attribute, and bonuses reads only the passives, so they add
 * nothing to a hero's strength there.
 */
const civil = [
  [301, '屯田', '坐镇城中时，粮草丰足'],
  [302, '劝学', '坐镇城中时，百工精进'],
  [303, '安民', '坐镇城中时，百姓归心'],
] as const;

/**
 * Steps of 5 through a list of 6 go back by one each time, which gives three different passives.
 * Id 8 gets positions 2, 1 and 0, needing qualities 2, 4 and 6. With a list of 5 entries all three
 * would be the same.
 */
const passivesOf = (id: number) => needs.map((need, i) => ({ need, passive: passives[(id + i * 5) % passives.length] }));

const reaches = { one: '敌方一人', front: '敌方前排', back: '敌方后排', all: '敌方全体', friends: '我方全体' };

/** What each skill does at a level. */
const skillTexts = new Map<number, (lv: number) => { name: string; desc: string }>([
  ...skills.map(skill => [skill.id, (lv: number) => ({ name: skill.name, desc: combatText(skill, lv) })] as const),
  ...passives.map(
    ([id, name, text, , value]) => [id, (lv: number) => ({ name, desc: [text, (value * lv) / 100].join(SEPARATOR) })] as const,
  ),
  ...civil.map(([id, name, desc]) => [id, () => ({ name, desc })] as const),
]);

/**
 * The placeholders are not filled in here. Template and arguments travel as one string joined by
 * SEPARATOR, so the arguments must follow in the order {1}, {2}.
 */
function combatText(skill: Skill, lv: number): string {
  const text = skill.reach === 'friends' ? '为{1}恢复生命，为攻击的{2}%' : '对{1}造成攻击{2}%的伤害';
  return [text, reaches[skill.reach], attackShare(skill, lv)].join(SEPARATOR);
}

/**
 * The lookup is asserted, so an id without an entry in skillTexts throws. Ids that come from the
 * client have to be checked against the map first.
 */
const skillRecord = (id: number, lv: number) => ({ id, icon: String(id), lv, ...skillTexts.get(id)!(lv) });

/**
 * One level, derived from the stars, applies to all his skills. Passives he has not opened yet are
 * listed too, with the quality they need, so this list alone does not say which are active.
 */
export function skillsOf({ id, star }: Pick<Owned, 'id' | 'star'>) {
  const lv = skillLevel(star);
  return {
    skillID: skillRecord(heroOf(id).skill, lv),
    beSkill: passivesOf(id).map(({ need, passive: [number] }) => ({ ...skillRecord(number, lv), need })),
    poliSkill: [0, 1].map(i => skillRecord(civil[(id + i) % civil.length][0], lv)),
  };
}

/** What quality and skills add to a hero. */
export function bonuses(_session: Session, { id, star, quality }: Owned): Attrs {
  // Quality 1 adds nothing, and each further one adds 200 to both rates. A hero with id 8, quality
  // 4 and skill level 2 starts with 600 each, then gains 800 attack and 1600 defence from the two
  // passives he has opened.
  const attrs: Attrs = { ATK_RATE: 200 * (quality - 1), HP_RATE: 200 * (quality - 1) };
  for (const { need, passive } of passivesOf(id)) {
    const [, , , attr, value] = passive;
    // Adding instead of assigning matters: the rate may already hold the share of quality, and one
    // hero can have two passives for the same attribute, such as 201 and 206 for a hero whose id
    // is divisible by 6.
    if (quality >= need) attrs[attr] = (attrs[attr] ?? 0) + value * skillLevel(star);
  }
  return attrs;
}

// Records.

export function staticRecord(id: number) {
  const { name, body, army, rating } = heroOf(id);
  return {
    id,
    name,
    body,
    job: army,
    army,
    isPhy: army % 2,
    maxQuality: mostQuality(id),
    weightLv: [0, 6, 5, 4, 1][rating],
    skin: hasSkins(id),
  };
}

/**
 * Builds the full record from the hero as given, who need not be in the Roster: the preview of a
 * hero passes a temporary one. The two silver prices are separate quotes, each reckoned as if all
 * the experience in the bag were free for it. Fields from the features are spread last and win
 * over fields of the same name.
 */
export function dynamicRecord(session: Session, hero: Owned) {
  const { id, lv, quality } = hero;
  const { levels, price } = stepOf(session, hero);
  const { DEF = 0, ...attrs } = attributesOf(session, hero);
  return {
    id,
    lv,
    quality,
    head: id,
    maxLv: capOf(hero),
    zhandouli: powerOf(ownStrength(session, hero)),
    upLv: 1,
    upLvJinbi: tuition(session, levelPrice(lv)).silver,
    upLvE: levels,
    upLvEJinbi: tuition(session, price).silver,
    attrs: attrList({ ...attrs, DEF, DEF_SHOW: DEF }),
    ...skillsOf(hero),
    zhuHunRed: Number(hasSoulToForge(session, hero)),
    ...Object.assign({}, ...session.features.map(feature => feature.growthFields?.(session, hero))),
  };
}

/** The heroes on the player's screen, and on a card above it: whatever changes them is told at once. */
class Viewed {
  indexes: number[] = [];

  begin(session: Session): void {
    session.watch(
      () =>
        this.indexes.flatMap(index => {
          const hero = session.state(Roster).get(index);
          return hero ? [{ index, data: dynamicRecord(session, hero) }] : [];
        }),
      (now, before) => {
        // Records are built anew each time, so they are compared by their JSON text and not by
        // identity. A hero who was not in the earlier list is skipped, since the handler that adds
        // him sends his record itself.
        const known = new Map(before.map(hero => [hero.index, JSON.stringify(hero)]));
        for (const hero of now)
          if (known.has(hero.index) && known.get(hero.index) !== JSON.stringify(hero)) session.push('GC_HERO_BAG_DYNAMIC', hero);
      },
    );
  }

  /**
   * The latest goes to the front, without duplicates, and two are kept. From [4, 7], adding 7
   * gives [7, 4], and adding 9 instead gives [9, 4].
   */
  add(index: number): void {
    this.indexes = [index, ...this.indexes.filter(each => each !== index)].slice(0, 2);
  }
}

/** A player of some weeks has what his strongest hero needs for the next star. */
class Supplies {
  static readonly kept = 'heroSupplies';

  begin(session: Session): void {
    if (session.isNew) return;
    const [{ hero }] = strongest(session);
    give(session, [...starCost(hero), [FRUIT, 1500]]);
  }
}

const ownHero = (session: Session, index: number): Owned | undefined => session.state(Roster).get(index);

/** In a seat of resonance he fights at the level of others: one of his own would be paid for nothing. */
function isHeld(session: Session, hero: Owned): boolean {
  // Asking has a side effect: when the answer is true the player has already been told why.
  // Callers can simply return.
  if (!isSeated(session, hero)) return false;
  announce(session, '武将正在英灵殿共鸣，卸下后方可升级');
  return true;
}

export const canRise = (session: Session, hero: Owned) =>
  hero.star < MOST_STARS && starCost(hero).every(([id, count]) => countOf(session, id) >= count);

function tellStar(session: Session, hero: Owned): void {
  const { id, index, star } = hero;
  if (star >= MOST_STARS) {
    session.push('GC_HERO_JUEXING_QUERY_MAX', { id, index });
    return;
  }
  // A copy with one more star, never stored, lets the same attribute code work out the values
  // after promotion. The skill is included only if that star also raises the skill level.
  const next = { ...hero, star: star + 1 };
  const now = attributesOf(session, hero);
  const then = attributesOf(session, next);
  const better = skillLevel(star) < skillLevel(star + 1) ? [skillsOf(hero).skillID] : [];
  session.push('GC_HERO_JUEXING_QUERY', {
    id,
    index,
    nextStar: star + 1,
    maxLv: capOf(hero),
    skill: better,
    itemList: records(starCost(hero)),
    canUp: Number(canRise(session, hero)),
    oldHpRate: star * 1000,
    oldAtkRate: star * 1000,
    newHpRate: (star + 1) * 1000,
    newAtkRate: (star + 1) * 1000,
    oldHpValue: now.HP,
    oldAtkValue: now.ATK,
    newHpValue: then.HP,
    newAtkValue: then.ATK,
  });
}

/** All that his levels and qualities have cost. */
export function investedInHimself({ lv, quality }: Owned): Pieces {
  // Levels are counted at their full price in silver, even where experience paid for part of them,
  // so a refund returns that part as silver. Stars are left out, and a reset does not take them
  // away either.
  let silver = sumOf(1, lv, levelPrice);
  let fruits = 0;
  // Each quality already passed is priced as it was then: quality 3 sums the upgrades from 1 and
  // from 2, for 20 + 226 = 246 fruits. Zero amounts are dropped afterwards, so an untrained hero
  // yields an empty list, which the reset handlers test for.
  for (let from = 1; from < quality; from++) {
    const [[, price], [, count]] = upgradeCost({ quality: from });
    silver += price;
    fruits += count;
  }
  return (
    [
      [SILVER, silver],
      [FRUIT, fruits],
    ] as const
  ).filter(([, count]) => count > 0);
}

/** With that of the places of his equipment, and of his crystal. */
const invested = (session: Session, hero: Owned): Pieces =>
  summed([...investedInHimself(hero), ...investedInPlaces(session, hero), ...investedInCrystal(hero)]).filter(
    ([, count]) => count > 0,
  );

const minded = (session: Session) =>
  strongest(session)
    .slice(0, MINDED)
    .map(({ hero }) => hero);

export const dots: Feature['dots'] = {
  [RoleSystemId.ROLE_SYSTEM_ID205]: session => minded(session).some(hero => canRise(session, hero)),
};

/**
 * The keys are the names that the handlers below pass to did, so the two must be changed together.
 */
export const deeds: Feature['deeds'] = {
  heroLevel: ['武将升级{1}次', 8047, 10],
  heroStar: ['武将升星{1}次', 8047],
  heroQuality: ['武将突破{1}次', 8047],
};
export const path: Feature['path'] = [[2, 'heroLevel', 3, '操练武将，提升{1}级']];

export const answers: Answers = {
  CG_ASK_LOGIN(session) {
    session.state(Supplies);
    session.state(Viewed);
  },

  CG_HERO_BAG_DOTS(session) {
    const strong = minded(session);
    // The test by includes relies on the strongest list holding the very objects of the Roster. A
    // hero outside that short list gets no dot, even if he could be promoted.
    const list = Array.from(session.state(Roster).heroes.values(), hero => {
      return { bagIndex: hero.index, isDot: Number(strong.includes(hero) && canRise(session, hero)) };
    });
    session.push('GC_HERO_BAG_DOTS', { list });
  },

  CG_HERO_BAG_STATIC(session, { id }) {
    // A monster has none.
    if (!heroes.some(hero => hero.id === id)) return;
    // A preview at level 1, star 1 and quality 1 that never enters the Roster.
    const hero: Owned = { index: 0, id, lv: 1, star: 1, quality: 1, gear: {}, isLock: 0 };
    session.push('GC_HERO_BAG_STATIC', { data: staticRecord(id), dynamicData: dynamicRecord(session, hero) });
  },

  CG_HERO_SKILL_DETAIL(session, { id }) {
    if (!skillTexts.has(id)) return;
    // Row i shows level i + 1 and the stars it needs: level 1 needs 0, level 2 needs 3, level 3
    // needs 6.
    const list = Array.from({ length: skillLevel(MOST_STARS) }, (_, i) => ({ ...skillRecord(id, i + 1), needStar: 3 * i }));
    session.push('GC_HERO_SKILL_DETAIL', { isEnd: 1, list });
  },

  CG_HERO_BAG_DYNAMIC(session, { index }) {
    const hero = ownHero(session, index);
    if (!hero) return;
    session.state(Viewed).add(index);
    session.push('GC_HERO_BAG_DYNAMIC', { index, data: dynamicRecord(session, hero) });
  },

  CG_HERO_LEVEL_UP(session, { index, op }) {
    const hero = ownHero(session, index);
    if (!hero || isHeld(session, hero)) return;
    // At the cap of his quality he is told so only if no higher quality is left; otherwise the
    // request ends without a word.
    if (hero.lv >= capOf(hero)) {
      if (hero.quality >= mostQuality(hero.id)) announce(session, '武将已达最高等级');
      return;
    }
    if (hero.lv >= rankCap(session)) {
      announce(session, '晋升官职后，武将方可继续升级');
      return;
    }
    // Levels and price are worked out afresh from the bag, and the client only chooses between one
    // level and as many as possible. A failed charge leaves before anything is changed.
    const { levels, price } = op === 2 ? stepOf(session, hero) : { levels: 1, price: levelPrice(hero.lv) };
    if (!charge(session, tuition(session, price).cost)) return;
    session.state(Roster).change(session, index, { lv: hero.lv + levels });
    did(session, 'heroLevel', levels);
    session.compare();
    session.push('GC_HERO_LEVEL_UP', { id: hero.id, index });
  },

  CG_HERO_UPGRADE_QUERY(session, { index }) {
    const hero = ownHero(session, index);
    if (!hero) return;
    const next = { ...hero, quality: hero.quality + 1 };
    const [[, needJinbi], [, needItemCnt]] = upgradeCost(hero);
    const attr = attrList(attributesOf(session, next));
    const data = {
      id: hero.id,
      maxLv: capOf(next),
      zhandouli: powerOf(ownStrength(session, next)),
      attr,
      needJinbi,
      needItemCnt,
    };
    session.push('GC_HERO_UPGRADE_QUERY', { id: hero.id, index, data });
  },

  CG_HERO_UPGRADE_DO(session, { index }) {
    const hero = ownHero(session, index);
    // An upgrade needs a hero at his cap with a quality still ahead of him. The seat is checked
    // before the charge, so a held hero costs nothing.
    if (!hero || hero.lv < capOf(hero) || hero.quality >= mostQuality(hero.id)) return;
    if (isHeld(session, hero) || !charge(session, upgradeCost(hero))) return;
    session.state(Roster).change(session, index, { quality: hero.quality + 1 });
    did(session, 'heroQuality');
    // The client compares with what he has become.
    session.compare();
    session.push('GC_HERO_UPGRADE_DO', { id: hero.id, index });
  },

  CG_HERO_JUEXING_QUERY(session, { index }) {
    const hero = ownHero(session, index);
    if (hero) tellStar(session, hero);
  },

  CG_HERO_JUEXING_DO(session, { index, inputIndexList }) {
    // With others he is promoted in the workshop.
    if (inputIndexList.length > 0) return;
    const hero = ownHero(session, index);
    if (!hero || hero.star >= MOST_STARS || !charge(session, starCost(hero))) return;
    // Both old records must be taken before the change. The new ones are built from the same hero
    // object, so this relies on the Roster updating it in place; if it put a new object there, old
    // and new would show the same star.
    const dataOld = dynamicRecord(session, hero);
    const oldSimple = heroRecord(session, hero);
    session.state(Roster).change(session, index, { star: hero.star + 1 });
    did(session, 'heroStar');
    const dataNew = dynamicRecord(session, hero);
    const newSimple = heroRecord(session, hero);
    session.push('GC_HERO_JUEXING_DO', { id: hero.id, index, dataOld, dataNew, oldSimple, newSimple });
  },

  CG_HERO_RESET_QUERY(session, { heroIndex }) {
    const hero = ownHero(session, heroIndex);
    if (!hero) return;
    const back = invested(session, hero);
    if (back.length === 0) {
      announce(session, '武将尚未培养，无需重置');
      return;
    }
    const leftFreeCnt = Math.max(FREE_RESETS - done(session, 'heroReset', 'today'), 0);
    session.push('GC_HERO_RESET_QUERY', { needZuanshi: RESET_PRICE, leftFreeCnt, items: records(back) });
  },

  CG_HERO_RESET(session, { heroID, heroIndex }) {
    const hero = ownHero(session, heroIndex);
    // The refund has to be summed before anything is cleared, because it is read from the places,
    // the crystal, the level and the quality that the lines below reset.
    const back = hero ? invested(session, hero) : [];
    if (!hero || back.length === 0) return;
    // Read before did counts this reset; afterwards the first one of the day would no longer pass
    // as free.
    const isFree = done(session, 'heroReset', 'today') < FREE_RESETS;
    if (!isFree && !charge(session, [[INGOT, RESET_PRICE]])) return;
    give(session, back);
    clearPlaces(session, hero);
    clearCrystal(session, hero);
    session.state(Roster).change(session, heroIndex, { lv: 1, quality: 1 });
    did(session, 'heroReset');
    session.push('GC_HERO_RESET', { heroID, heroIndex, items: records(back) });
  },
};
