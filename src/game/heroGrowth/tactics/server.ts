/*
 * Plays the server for tactics: it keeps the open slots of each hero in the session, answers the
 * client's requests and works out what slots add to a hero. A slot goes from locked to open and
 * empty, then to holding a tactic of level 1 to 5, and forgetting makes it empty again but never
 * locked. A change is checked first, then paid for, then stored, then pushed to the client with
 * the slot's new record and red dot. A request that breaks a rule gets no answer at all.
 */
import type { Answers, Feature, Pieces, Session } from '../../../../server';
import { type Attrs, addAttrs, attrList } from '../../../../server/attributes';
import { affords, charge, give, records } from '../../../../server/bag';
import { did } from '../../../../server/deeds';
import { type Owned, Roster, strongest } from '../../../../server/roster';
import { heroOf } from '../../../../server/world';
import { ItemDefine } from '../../../core/ids/ItemDefine';
import { SEPARATOR } from '../../../net/separators';
import { teamsOf } from '../../lineup/server';
import { dismiss, givenUp } from '../server';

const { ITEM_GOLD: SILVER, ITEM_ZUANSHI: INGOT, ITEM_TIANSHU: BOOK } = ItemDefine;

/**
 * The value is what one level adds, in hundredths of a percent: 200 at level 3 is 600, shown as
 * 6%.
 */
type Tactic = readonly [id: number, name: string, text: string, attr: keyof Attrs, value: number, rare: number, armies: number[]];

/** What each raises with every level, and for which troop types it is made. */
const tactics: readonly Tactic[] = [
  [501, '先登', '攻击提升{1}%', 'ATK_RATE', 200, 3, [2, 3]],
  [502, '固守', '防御提升{1}%', 'DEF_RATE', 400, 3, [4]],
  [503, '养锐', '生命提升{1}%', 'HP_RATE', 250, 3, [1, 4]],
  [504, '疾进', '速度提升{1}%', 'SPEED_RATE', 150, 3, [3]],
  [505, '攻心', '攻击提升{1}%', 'ATK_RATE', 300, 4, [1]],
  [506, '坚壁', '防御提升{1}%', 'DEF_RATE', 600, 4, [2, 4]],
  [507, '以逸待劳', '生命提升{1}%', 'HP_RATE', 400, 4, [4]],
  [508, '兵贵神速', '速度提升{1}%', 'SPEED_RATE', 250, 4, [1, 3]],
  [509, '破釜沉舟', '攻击提升{1}%', 'ATK_RATE', 450, 5, [2, 3]],
  [510, '深沟高垒', '防御提升{1}%', 'DEF_RATE', 900, 5, [4]],
  [511, '背水一战', '生命提升{1}%', 'HP_RATE', 600, 5, [1, 2]],
  [512, '出奇制胜', '攻击提升{1}%', 'ATK_RATE', 400, 5, [1]],
];
const MOST = 5;
/**
 * Paid in ingots and not part of the refund, since spent counts books and silver only.
 */
const FORGET_PRICE = 50;
const SHOWN_RARE = 5;
const CAMPAIGN = 1;

/** Each slot: the stars that it needs, the heroes who are given up for it, and what it brings by itself. */
const slots: readonly { star: number; material: number; count: number; brings: Attrs }[] = [
  { star: 3, material: 1, count: 1, brings: { ATK: 300, HP: 3000 } },
  { star: 5, material: 1, count: 2, brings: { ATK: 600, DEF: 200, HP: 6000 } },
  { star: 8, material: 2, count: 2, brings: { ATK: 1200, DEF: 400, HP: 12000, SPEED: 10 } },
];

/** 0 for a slot that is open and empty. */
interface Slot {
  /**
   * The two fields move together: both are 0 in an empty slot, and learning sets a level of 1.
   */
  tactic: number;
  lv: number;
}

class Tactics {
  static readonly kept = 'tactics';
  /** By the hero's place in the roster: his open slots. */
  open = new Map<number, Record<number, Slot>>();

  /** The best hero of a player of some weeks knows one tactic, and is about to learn another. */
  begin(session: Session): void {
    // A new player starts without open slots. For others the roster must hold at least one hero,
    // since the first of the strongest is taken apart at once.
    if (session.isNew) return;
    const [{ hero }] = strongest(session);
    this.open.set(hero.index, { 1: { tactic: 501, lv: 3 }, 2: { tactic: 0, lv: 0 } });
  }
}

/**
 * A hero without an entry gets a fresh empty object that is not stored. Writing into it would be
 * lost, so opening a slot has to call set on the map.
 */
const slotsOf = (session: Session, { index }: Owned) => session.state(Tactics).open.get(index) ?? {};
/**
 * An unknown id gives undefined in spite of the type, which is why learning checks the result
 * before using it.
 */
const tacticOf = (id: number) => tactics.find(([number]) => number === id)!;

const skillRecord = ([id, name, text, , value]: Tactic, lv: number) => ({
  id,
  icon: String(id),
  name,
  lv,
  desc: [text, (value * lv) / 100].join(SEPARATOR),
});

/**
 * Rarity 3 costs one book, 4 costs two and 5 costs three.
 */
const learnCost = ([, , , , , rare]: Tactic): Pieces => [[BOOK, rare - 2]];
/**
 * The level is the one being left: going from 2 to 3 with a tactic of rarity 3 takes one book and
 * 40,000 silver.
 */
const raiseCost = ([, , , , , rare]: Tactic, lv: number): Pieces => [
  [BOOK, rare - 2],
  [SILVER, 20_000 * lv],
];

/** All that it has cost so far. */
function spent({ tactic, lv }: Slot): Pieces {
  if (!tactic) return [];
  const own = tacticOf(tactic);
  const all = [...learnCost(own)];
  // Replays each raise up to the present level. Tactic 501 at level 3 gives one book for learning,
  // then one with 20,000 silver and one with 40,000, so three books and 60,000 silver.
  for (let from = 1; from < lv; from++) all.push(...raiseCost(own, from));
  const sum = (item: number) => all.reduce((count, [id, more]) => count + (id === item ? more : 0), 0);
  // Zero sums are left out: a tactic still at level 1 has cost books but no silver.
  return ([BOOK, SILVER] as const).map(item => [item, sum(item)] as const).filter(([, count]) => count > 0);
}

export function bonuses(session: Session, hero: Owned): Attrs {
  const attrs: Attrs = {};
  for (const [pos, { tactic, lv }] of Object.entries(slotsOf(session, hero))) {
    // An open slot brings its own attributes even while it is empty; the tactic adds to them.
    addAttrs(attrs, slots[Number(pos) - 1].brings);
    if (!tactic) continue;
    const [, , , attr, value] = tacticOf(tactic);
    addAttrs(attrs, { [attr]: value * lv });
  }
  return attrs;
}

export function dismissed(session: Session, hero: Owned): void {
  // The refund reads the slots, so it has to come before the entry is deleted.
  for (const slot of Object.values(slotsOf(session, hero))) give(session, spent(slot));
  session.state(Tactics).open.delete(hero.index);
}

function slotRecord(session: Session, hero: Owned, pos: number) {
  const slot = slotsOf(session, hero)[pos];
  const skill = slot?.tactic ? [skillRecord(tacticOf(slot.tactic), slot.lv)] : [];
  // Status 1 is open and 2 is locked. The skill is a list of one record, or an empty list when
  // nothing is learnt.
  return { pos, id: slot?.tactic ?? 0, skill, status: slot ? 1 : 2, star: slots[pos - 1].star };
}

/**
 * Positions count from 1 and the slots array from 0, hence the pos - 1 throughout.
 */
const positions = [1, 2, 3];

/** There is something to learn, to raise or to unlock. Nobody is urged to give up those who fight for him. */
function isReady(session: Session, hero: Owned): boolean {
  const open = slotsOf(session, hero);
  const [fighters] = teamsOf(session, CAMPAIGN);
  return positions.some(pos => {
    const slot = open[pos];
    if (!slot) {
      // Heroes in the first campaign team don't count as spare, though the player may still choose
      // to give them up.
      const spare = materials(session, hero, pos).filter(({ index }) => !fighters.includes(index));
      return hero.star >= slots[pos - 1].star && spare.length >= slots[pos - 1].count;
    }
    // One book is the lowest price. Four tactics have rarity 3 and the other two slots can hold
    // only two of them, so one at that price is always left to learn.
    if (!slot.tactic) return affords(session, [[BOOK, 1]]);
    return slot.lv < MOST && affords(session, raiseCost(tacticOf(slot.tactic), slot.lv));
  });
}

/**
 * The stars must be equal, not just enough. The same test serves for the red dot and for the
 * heroes that the client sends in.
 */
const fits = (hero: Owned, pos: number) => (each: Owned) =>
  each.star === slots[pos - 1].material && heroOf(each.id).camp === heroOf(hero.id).camp;

const materials = (session: Session, hero: Owned, pos: number) =>
  [...session.state(Roster).heroes.values()].filter(each => each !== hero && !each.isLock && fits(hero, pos)(each));

const tellAll = (session: Session, hero: Owned) =>
  session.push('GC_ZHANFA_QUERY', {
    ind: hero.index,
    red: Number(isReady(session, hero)),
    list: positions.map(pos => slotRecord(session, hero, pos)),
  });

function tellSlot(session: Session, hero: Owned, pos: number): void {
  const red = Number(isReady(session, hero));
  session.push('GC_ZHANFA_UPDATE', { ind: hero.index, zhanfaGrid: slotRecord(session, hero, pos), red });
}

/** What a slot leads to: it is opened, filled or raised. */
function tellNext(session: Session, hero: Owned, pos: number): void {
  const key = { ind: hero.index, pos };
  const slot = slotsOf(session, hero)[pos];
  const { camp, army } = heroOf(hero.id);
  if (!slot) {
    const { star, material, count, brings } = slots[pos - 1];
    // With too few stars nothing is pushed, so no dialog opens.
    if (hero.star < star) return;
    session.push('GC_ZHANFA_LOCK_QUERY', { ...key, attr: attrList(brings), cond: { type: 1, camp, star: material, cnt: count } });
  } else if (!slot.tactic) {
    // Empty slots put 0 into this list, which does no harm because no tactic has that id.
    const known = Object.values(slotsOf(session, hero)).map(({ tactic }) => tactic);
    const list = tactics
      .filter(([id]) => !known.includes(id))
      .map(tactic => ({
        id: tactic[0],
        skill: skillRecord(tactic, 1),
        cost: records(learnCost(tactic))[0],
        tuijian: Number(tactic[6].includes(army)),
      }));
    session.push('GC_ZHANFA_JIHUO_QUERY', { ...key, list });
  } else {
    const tactic = tacticOf(slot.tactic);
    // The present level and the next one, such as 2 and 3. At level 5 there is a single record and
    // an empty cost.
    const levels = slot.lv < MOST ? [slot.lv, slot.lv + 1] : [slot.lv];
    const upCost = slot.lv < MOST ? records(raiseCost(tactic, slot.lv)) : [];
    session.push('GC_ZHANFA_UP_QUERY', { ...key, skillList: levels.map(lv => skillRecord(tactic, lv)), upCost });
  }
}

const own = (session: Session, ind: number) => session.state(Roster).get(ind);

export const deeds: Feature['deeds'] = { tactic: ['领悟或提升战法{1}次', 8047] };

export const helps: Feature['helps'] = {
  205: () => [
    '武将达到三星、五星与八星时，各可解锁一个战法位，须献出同阵营的武将。',
    '每个战法位可领悟一种战法，最高五级；同一武将不能重复领悟。',
    '遗忘战法时，领悟与升级的消耗全部返还。',
  ],
};

export const answers: Answers = {
  // Nobody asks for them: they come with the hero.
  CG_HERO_BAG_DYNAMIC(session, { index }) {
    const hero = own(session, index);
    if (hero) tellAll(session, hero);
  },

  CG_ZHANFA_GRID_QUERY(session, { ind, pos }) {
    const hero = own(session, ind);
    // A position outside 1 to 3 finds no slot and is ignored.
    if (hero && slots[pos - 1]) tellNext(session, hero, pos);
  },

  CG_ZHANFA_LOCK_DO(session, { ind, pos, inputIndexList }) {
    const hero = own(session, ind);
    const slot = slots[pos - 1];
    // A slot that is already open is refused; opening it again would overwrite its tactic with an
    // empty one.
    if (!hero || !slot || hero.star < slot.star || slotsOf(session, hero)[pos]) return;
    // Nothing has changed up to here, so a list of heroes that is turned down costs the player
    // nothing.
    const heroes = givenUp(session, hero, inputIndexList, slot.count, fits(hero, pos));
    if (!heroes) return;
    dismiss(session, heroes);
    session.state(Tactics).open.set(ind, { ...slotsOf(session, hero), [pos]: { tactic: 0, lv: 0 } });
    session.push('GC_ZHANFA_LOCK_DO', { ind, pos });
    tellSlot(session, hero, pos);
  },

  CG_ZHANFA_JIHUO_DO(session, { ind, pos, id }) {
    const hero = own(session, ind);
    const tactic = tacticOf(id);
    const open = hero && slotsOf(session, hero);
    // The slot must be open and empty, the id known, and the tactic not yet held in another slot
    // of this hero.
    if (!hero || !open?.[pos] || open[pos].tactic || !tactic || Object.values(open).some(slot => slot.tactic === id)) return;
    if (!charge(session, learnCost(tactic))) return;
    Object.assign(open[pos], { tactic: id, lv: 1 });
    did(session, 'tactic');
    session.push('GC_ZHANFA_JIHUO_DO', { ind, pos, skill: skillRecord(tactic, 1) });
    tellSlot(session, hero, pos);
  },

  CG_ZHANFA_UP_DO(session, { ind, pos }) {
    const hero = own(session, ind);
    const slot = hero && slotsOf(session, hero)[pos];
    // The charge stands last in the chain, so it runs only once every other condition is met.
    if (!hero || !slot?.tactic || slot.lv >= MOST || !charge(session, raiseCost(tacticOf(slot.tactic), slot.lv))) return;
    slot.lv++;
    did(session, 'tactic');
    session.push('GC_ZHANFA_UP_DO', { ind, pos });
    tellSlot(session, hero, pos);
    // Sends the new level and the price of the next one right after the raise.
    tellNext(session, hero, pos);
  },

  CG_ZHANFA_RESET_QUERY(session, { ind, pos }) {
    const hero = own(session, ind);
    const slot = hero && slotsOf(session, hero)[pos];
    if (!slot?.tactic) return;
    session.push('GC_ZHANFA_RESET_QUERY', { ind, pos, list: records(spent(slot)), resetCost: records([[INGOT, FORGET_PRICE]]) });
  },

  CG_ZHANFA_RESET_DO(session, { ind, pos }) {
    const hero = own(session, ind);
    const slot = hero && slotsOf(session, hero)[pos];
    if (!hero || !slot?.tactic || !charge(session, [[INGOT, FORGET_PRICE]])) return;
    // The refund comes before the slot is cleared, because spent returns nothing for an empty one.
    give(session, spent(slot));
    slot.tactic = 0;
    slot.lv = 0;
    session.push('GC_ZHANFA_RESET_DO', { ind, pos });
    tellSlot(session, hero, pos);
  },

  CG_ZHANFA_SKILL_VIEW(session, { lv }) {
    const list = tactics.map((tactic, i) => {
      const [, , , , , rare] = tactic;
      // Levels above the highest are shown as 5, while the answer repeats the level as it was
      // asked for.
      return { rare, special: Number(rare === SHOWN_RARE), order: i + 1, skill: skillRecord(tactic, Math.min(lv, MOST)) };
    });
    session.push('GC_ZHANFA_SKILL_VIEW', { lv, list });
  },
};
