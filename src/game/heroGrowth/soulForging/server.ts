/*
 * Keeps the soul levels of each hero by equipment slot and answers the requests to view, preview,
 * raise and reset them. A raise takes steel, silver and one hero; a reset costs ingots and gives
 * back what the levels took. Raising and resetting both end in tell, which sends the whole state
 * anew, so the client needn't work anything out. The levels belong to the slot, not to the piece,
 * and add attributes only while a red piece is worn there.
 */
import type { Answers, Feature, Pieces, Session } from '../../../../server';
import { type AttrList, type Attrs, addAttrs } from '../../../../server/attributes';
import { affords, charge, give, records, summed } from '../../../../server/bag';
import { did } from '../../../../server/deeds';
import { type Owned, Roster } from '../../../../server/roster';
import { heroOf } from '../../../../server/world';
import { itemRecord } from '../../../../server/world/items';
import { ItemDefine } from '../../../core/ids/ItemDefine';
import { SEPARATOR } from '../../../net/separators';
import { dismiss, givenUp } from '../server';

const { ITEM_GOLD: SILVER, ITEM_ZUANSHI: INGOT } = ItemDefine;
/** 精钢 */
const STEEL = 206;

const slots = [1, 2, 3, 4];
const RED = 6;
const LEAST_STARS = 10;
const MOST = 12;
/** Each level makes the piece so many percent better. */
const STEP = 5;
const SKILL_EVERY = 3;
const RESET_PRICE = 100;
/**
 * So many fragments come back for each hero given up.
 */
const TO_A_HERO = 50;

/** What the soul of each piece knows. */
const skills: readonly (readonly [id: number, name: string, text: string, attr: keyof Attrs, value: number])[] = [
  [521, '剑气纵横', '攻击提升{1}%', 'ATK_RATE', 300],
  [522, '金钟护体', '生命提升{1}%', 'HP_RATE', 400],
  [523, '步步为营', '防御提升{1}%', 'DEF_RATE', 600],
  [524, '心如止水', '速度提升{1}%', 'SPEED_RATE', 300],
];

class Souls {
  static readonly kept = 'equipmentSouls';
  /** By the hero's place in the roster: the levels of his souls, by slot. */
  levels = new Map<number, Record<number, number>>();
}

/**
 * For a hero without souls this is a new object that nobody keeps, so changes have to be put into
 * the map.
 */
const levelsOf = (session: Session, { index }: Owned) => session.state(Souls).levels.get(index) ?? {};

const isRed = (hero: Owned, pos: number) => hero.gear[pos] !== undefined && itemRecord(hero.gear[pos]).rare >= RED;

/** Plain heroes of the same camp take turns. */
const neededHero = (hero: Owned, lv: number) => heroOf(heroOf(hero.id).camp * 100_000 + 2021 + (lv % 2));
/**
 * Takes the level before the raise: the first step, from 0, costs 2 steel and 30,000 silver, the
 * last one, from 11, 24 and 360,000.
 */
const costOf = (lv: number): Pieces => [
  [STEEL, 2 * (lv + 1)],
  [SILVER, 30_000 * (lv + 1)],
];

/**
 * Levels 0 to 2 give 0, level 3 gives 1 and level 12 gives 4.
 */
const skillLevel = (lv: number) => Math.floor(lv / SKILL_EVERY);

function skillRecord(pos: number, lv: number) {
  const [id, name, text, , value] = skills[pos - 1];
  // The values are hundredths of a percent: slot 1 at skill level 2 gives 300 * 2 / 100 = 6. The
  // text travels with its placeholder, and the number follows the separator.
  return { id, icon: String(id), name, lv, desc: [text, (value * lv) / 100].join(SEPARATOR) };
}

/**
 * Needs a piece in the slot, so callers check isRed first.
 */
const ownAttrs = (hero: Owned, pos: number) => (itemRecord(hero.gear[pos]).equip as { attr: AttrList }[])[0].attr;

/** The soul works while red equipment is worn there. */
export function bonuses(session: Session, hero: Owned): Attrs {
  const attrs: Attrs = {};
  for (const [slot, lv] of Object.entries(levelsOf(session, hero))) {
    const pos = Number(slot);
    if (!isRed(hero, pos)) continue;
    // Only the surplus is added: an attribute of 1000 at level 4 brings 1000 * 4 * 5 / 100 = 200.
    addAttrs(
      attrs,
      ownAttrs(hero, pos).map(({ key, value }) => ({ key, value: Math.round((value * lv * STEP) / 100) })),
    );
    const [, , , attr, value] = skills[pos - 1];
    addAttrs(attrs, { [attr]: value * skillLevel(lv) });
  }
  return attrs;
}

/** All that a soul has taken, the heroes as fragments. */
const spent = (hero: Owned, lv: number): Pieces =>
  summed(Array.from({ length: lv }, (_, from) => [...costOf(from), [neededHero(hero, from).id, TO_A_HERO] as const]).flat());

/**
 * The refund is counted from the levels, so they are deleted last. Level 2 returns 6 steel, 90,000
 * silver and 50 fragments of each of the two heroes that take turns.
 */
export function dismissed(session: Session, hero: Owned): void {
  for (const lv of Object.values(levelsOf(session, hero))) give(session, spent(hero, lv));
  session.state(Souls).levels.delete(hero.index);
}

const material = (hero: Owned, lv: number) => (each: Owned) => each.id === neededHero(hero, lv).id && each.star === 1;

/**
 * Tells whether a raise would succeed now. The hero can't count as his own material: he needs ten
 * stars, the material has one.
 */
function canForge(session: Session, hero: Owned, pos: number): boolean {
  const lv = levelsOf(session, hero)[pos] ?? 0;
  if (hero.star < LEAST_STARS || !isRed(hero, pos) || lv >= MOST || !affords(session, costOf(lv))) return false;
  return [...session.state(Roster).heroes.values()].some(each => !each.isLock && material(hero, lv)(each));
}

/** The red dot of the hero screen. */
export const hasSoulToForge = (session: Session, hero: Owned) => slots.some(pos => canForge(session, hero, pos));

function tell(session: Session, hero: Owned, pos: number): void {
  const levels = levelsOf(session, hero);
  const lv = levels[pos] ?? 0;
  const isMost = lv >= MOST;
  const { id, name, icon, body, rating, camp, army } = neededHero(hero, lv);
  const own = isRed(hero, pos) ? ownAttrs(hero, pos) : [];
  // The full value, not just the surplus: 1000 becomes 1200 at level 4 and 1250 at level 5.
  const at = (level: number) => own.map(({ key, value }) => ({ key, value: Math.round(value * (1 + (level * STEP) / 100)) }));
  const rank = skillLevel(lv);
  // At level 4 the skill level is 1 and the next skill comes at (1 + 1) * 3 = 6. At the highest
  // level cost and needHero are empty, by which the panel knows that nothing follows. In base,
  // isRed means that the slot can be forged now.
  session.push('GC_HERO_EQUIP_ZHUHUN_QUERY', {
    zhuHun: {
      pos,
      lv,
      canDo: Number(isRed(hero, pos)),
      state: isMost ? 2 : lv > 0 ? 1 : 0,
      canReset: Number(lv > 0),
      upValue: lv * STEP,
      nextValue: (lv + 1) * STEP,
      nextUpLV: (rank + 1) * SKILL_EVERY,
      cost: isMost ? [] : records(costOf(lv)),
      needHero: isMost ? [] : [{ uuid: 'needed', id, name, icon, body, rating, camp, job: army, star: 1, cnt: 1 }],
      nowSkill: [skillRecord(pos, rank), ...(isMost ? [] : [skillRecord(pos, rank + 1)])],
      baseValues: at(lv),
      nextBaseValues: at(lv + 1),
    },
    base: slots.map(slot => ({ lv: levels[slot] ?? 0, isRed: Number(canForge(session, hero, slot)) })),
  });
}

const own = (session: Session, heroIndex: number) => session.state(Roster).get(heroIndex);

export const helps: Feature['helps'] = {
  121: () => [
    '十星武将穿戴的红色装备方可铸魂，每级令该装备的属性提升5%，最高十二级。',
    '每三级，器魂的技能精进一层。',
    '铸魂须献出一名同阵营的一星武将；重铸时，所献武将化为碎片返还。',
  ],
};

export const answers: Answers = {
  CG_HERO_EQUIP_ZHUHUN_QUERY(session, { heroIndex, pos }) {
    const hero = own(session, heroIndex);
    if (hero && slots.includes(pos)) tell(session, hero, pos);
  },

  CG_HERO_EQUIP_ZHUHUN_PREVIEW(session, { pos }) {
    if (!slots.includes(pos)) return;
    const attrList = Array.from({ length: MOST }, (_, i) => {
      // Levels 1 and 2 have no skill yet; the preview shows the first one there instead of a skill
      // of level 0.
      return { lv: i + 1, upValue: (i + 1) * STEP, skill: skillRecord(pos, Math.max(skillLevel(i + 1), 1)) };
    });
    session.push('GC_HERO_EQUIP_ZHUHUN_PREVIEW', { attrList });
  },

  CG_HERO_EQUIP_ZHUHUN_UP(session, { heroIndex, pos, targetIndex }) {
    const hero = own(session, heroIndex);
    if (!hero || !isRed(hero, pos) || hero.star < LEAST_STARS) return;
    const lv = levelsOf(session, hero)[pos] ?? 0;
    const heroes = givenUp(session, hero, [targetIndex], 1, material(hero, lv));
    // charge stands last, because it takes the price: nothing may be paid when the level or the
    // hero doesn't fit.
    if (lv >= MOST || !heroes || !charge(session, costOf(lv))) return;
    dismiss(session, heroes);
    session.state(Souls).levels.set(heroIndex, { ...levelsOf(session, hero), [pos]: lv + 1 });
    did(session, 'equipmentSoul');
    session.compare();
    // Filled only when the raise reaches a new skill level, as from 2 to 3; from 3 to 4 it stays
    // empty.
    const newSkill = skillLevel(lv + 1) > skillLevel(lv) ? [skillRecord(pos, skillLevel(lv + 1))] : [];
    session.push('GC_HERO_EQUIP_ZHUHUN_UP', { oldValue: lv * STEP, nowValue: (lv + 1) * STEP, newSkill });
    tell(session, hero, pos);
  },

  CG_HERO_EQUIP_ZHUHUN_RESET_QUERY(session, { heroIndex, pos }) {
    const hero = own(session, heroIndex);
    const lv = hero && levelsOf(session, hero)[pos];
    // Covers an unknown hero, a slot never raised and level 0 alike.
    if (!lv) return;
    const [cost] = records([[INGOT, RESET_PRICE]]);
    session.push('GC_HERO_EQUIP_ZHUHUN_RESET_QUERY', { items: records(spent(hero, lv)), cost });
  },

  CG_HERO_EQUIP_ZHUHUN_RESET(session, { heroIndex, pos }) {
    const hero = own(session, heroIndex);
    const lv = hero && levelsOf(session, hero)[pos];
    if (!lv || !charge(session, [[INGOT, RESET_PRICE]])) return;
    // Reckoned from the level that the next lines remove, so the order matters.
    give(session, spent(hero, lv));
    // Leaves out this slot and keeps the hero's other souls.
    const { [pos]: _, ...others } = levelsOf(session, hero);
    session.state(Souls).levels.set(heroIndex, others);
    tell(session, hero, pos);
  },
};
