/*
 * Keeps the spirits of a player in the local world and answers the messages about them. A spirit
 * is counted in the bag or stands in a slot of a hero's gear, and putting it in, taking it out or
 * dismissing the hero moves it between the two. slotsOf turns what is stored into what may be used
 * now, by rarity of the gear and level of the player, and find, the bonuses and the fields sent to
 * the client build on it. put writes the slots back. Handlers check first and change state
 * afterwards, so a refused request leaves things as they were.
 */
import type { Answers, Feature, Session } from '../../../server';
import { announce } from '../../../server/announce';
import { type Attrs, addAttrs } from '../../../server/attributes';
import { charge, countOf, give, records, summed } from '../../../server/bag';
import { did } from '../../../server/deeds';
import { Player } from '../../../server/player';
import { oneOf } from '../../../server/random';
import { type Owned, Roster, strongest, wornRecord } from '../../../server/roster';
import { itemRecord } from '../../../server/world/items';
import { MOST_SPIRIT_LEVEL, spiritRecord, spirits } from '../../../server/world/spirits';
import { ItemDefine } from '../../core/ids/ItemDefine';
import { SEPARATOR } from '../../net/separators';
import { uses } from '../bag/server';
import { tellGear } from '../hero/gear/server';

const { ITEM_GOLD: SILVER } = ItemDefine;

/** The player's level that opens each slot of a piece. */
const openings = [30, 60, 85];
/**
 * Slots of gear above this one, and pieces below the grade that follows, have no room for spirits.
 */
const LAST_SLOT = 4;
const LEAST_GRADE = 6;

/** 仙草, 莲花 */
const GRASS = 222;
const food: Record<number, number> = { [GRASS]: 50, 223: 500 };
/** Its scent lures a spirit out of the woods. */
const FUNGUS = 220;

const [FIRST] = spirits;
const WEAPON = 1;
/**
 * Both marks lie below 1, so id > 0 is the test for a real spirit throughout.
 */
const EMPTY = 0;
const LOCKED = -1;
/** From one level to the next, a spirit has another number. */
const LEVEL = 1000;

class Spirits {
  static readonly kept = 'spirits';
  /** In the bag, by number. */
  counts = new Map<number, number>();
  /** In the gear of heroes, by their places in the roster, and by slots of gear. */
  inside = new Map<number, Record<number, number[]>>();

  /** A new player has one, for a weapon. One of some weeks has all but the divine ones, and one in the weapon of his best hero. */
  begin(session: Session): void {
    if (session.isNew) {
      this.counts.set(FIRST.id, 1);
      return;
    }
    // The rarer, the fewer: two of each at rarity 5, one at rarity 6.
    for (const { id, rare } of spirits) if (rare < 7) this.counts.set(id, 7 - rare);
    // The zeros are stored as empty places; slotsOf decides by the player's level whether they are
    // open.
    this.inside.set(strongest(session)[0].hero.index, { 1: [60105, 0, 0] });
  }

  /** False when there are too few. */
  change(session: Session, id: number, by: number): boolean {
    const count = (this.counts.get(id) ?? 0) + by;
    if (count < 0) return false;
    // A count of 0 is removed and not stored, because canBegin takes has() to mean that the player
    // owns one. The client still hears of the 0 and can drop its entry.
    if (count > 0) this.counts.set(id, count);
    else this.counts.delete(id);
    session.push('GC_QILING_BAG_CHANGE', { data: spiritRecord(id, count) });
    return true;
  }
}

/** What a hero has in one slot of his gear, place by place; nothing for a piece that has no room for spirits. */
function slotsOf(session: Session, hero: Owned, slot: number): number[] {
  if (slot > LAST_SLOT || !hero.gear[slot] || itemRecord(hero.gear[slot]).rare < LEAST_GRADE) return [];
  const inside = session.state(Spirits).inside.get(hero.index)?.[slot] ?? [];
  // A stored spirit counts before the level is looked at. For a player of level 60 with one spirit
  // in the first place this gives [id, 0, -1].
  return openings.map((lv, i) => inside[i] || (session.state(Player).level >= lv ? EMPTY : LOCKED));
}

export const gearFields: Feature['gearFields'] = (session, hero, slot) => ({ qilings: slotsOf(session, hero, slot) });

/**
 * The same slots in the form for a worn hero: positions start at 1, status 2 is a locked place and
 * 1 an open one, and gear without room is left out of the list.
 */
export const wornFields: Feature['wornFields'] = (session, hero) => ({
  qilings: Object.keys(hero.gear).flatMap(slot => {
    const list = slotsOf(session, hero, Number(slot)).map((id, i) => {
      return { pos: i + 1, status: id === LOCKED ? 2 : 1, qiling: id > 0 ? [spiritRecord(id)] : [] };
    });
    return list.length > 0 ? [{ subType: Number(slot), list }] : [];
  }),
});

export function bonuses(session: Session, hero: Owned): Attrs {
  const attrs: Attrs = {};
  // Spares heroes without spirits the walk through their gear.
  if (!session.state(Spirits).inside.has(hero.index)) return attrs;
  for (const slot in hero.gear)
    for (const id of slotsOf(session, hero, Number(slot))) if (id > 0) addAttrs(attrs, spiritRecord(id).attrs);
  return attrs;
}

export function dismissed(session: Session, hero: Owned): void {
  const own = session.state(Spirits);
  // Reads the stored numbers and not slotsOf, which would return nothing for a slot whose piece
  // has been taken off, and its spirits would be lost with the hero.
  for (const id of Object.values(own.inside.get(hero.index) ?? {}).flat()) if (id > 0) own.change(session, id, 1);
  own.inside.delete(hero.index);
}

function put(session: Session, hero: Owned, slot: number, pos: number, id: number): void {
  const { inside } = session.state(Spirits);
  // Locked places are stored as empty. A stored -1 is truthy, so slotsOf would go on returning it
  // after the player has reached the level that opens the place.
  const ids = slotsOf(session, hero, slot).map(each => Math.max(each, EMPTY));
  ids[pos - 1] = id;
  inside.set(hero.index, { ...inside.get(hero.index), [slot]: ids });
}

const levelOf = (id: number) => spiritRecord(id).lv;
/**
 * Grows with the level and doubles with each rarity: a spirit of rarity 5 needs 100 * 1 * 4 = 400
 * from level 1 and 800 from level 2.
 */
const expFor = (id: number) => 100 * levelOf(id) * 2 ** (spiritRecord(id).rare - 3);
const silverFor = (id: number) => 10_000 * levelOf(id);

/** All levels that are still before it. */
function levelsOf(id: number) {
  // Starts with the present number and ends one step before the highest, so a spirit at the top
  // yields an empty list, which the client reads as full.
  const numbers = Array.from({ length: MOST_SPIRIT_LEVEL - levelOf(id) }, (_, i) => id + i * LEVEL);
  return numbers.map(from => {
    const { lv, attrs } = spiritRecord(from + LEVEL);
    // The price belongs to the level that is left, while lv and attrs belong to the one that is
    // gained.
    return { lv, exp: expFor(from), jinbi: silverFor(from), attrs };
  });
}

interface Place {
  heroID: number;
  heroIndex: number;
  subType: number;
  pos: number;
}

/** The hero, and the spirit that he has there. */
function find(session: Session, { heroIndex, subType, pos }: Place): readonly [Owned, number] | null {
  const hero = session.state(Roster).get(heroIndex);
  const id = hero && slotsOf(session, hero, subType)[pos - 1];
  // An unknown hero, gear without room and a position outside the three end as undefined. An empty
  // place is a valid find with id 0, so callers that need a spirit test the number as well.
  return id === undefined || id === LOCKED ? null : [hero!, id];
}

const tellLevels = (session: Session, { heroID, heroIndex, subType, pos }: Place, id: number) =>
  session.push('GC_QILING_UP_QUERY', { heroID, heroIndex, subType, pos, list: levelsOf(id) });

uses.set(FUNGUS, (session, count) => {
  for (let i = 0; i < count; i++) {
    // The figure handed to oneOf falls to a quarter with each rarity: 1/64 at 3, 1/256 at 4.
    const { id } = oneOf(spirits, ({ rare }) => 4 ** -rare);
    session.state(Spirits).change(session, id, 1);
  }
  announce(session, ['{1}位器灵闻香而来', count].join(SEPARATOR));
});

/** The first one goes into the weapon of the best hero, if that has room for it. */
const canBegin = (session: Session): boolean => {
  const [{ hero }] = strongest(session);
  // The first place is undefined when the weapon has no room, and -1 when it is locked, so
  // comparing with EMPTY refuses both, as well as a place that is taken.
  return session.state(Spirits).counts.has(FIRST.id) && slotsOf(session, hero, WEAPON)[0] === EMPTY;
};

export const deeds: Feature['deeds'] = { spirit: ['镶嵌或培养器灵{1}次', 8047] };
export const path: Feature['path'] = [[66, 'spirit', 1, '为兵器镶嵌一枚器灵', [], canBegin]];

export const helps: Feature['helps'] = {
  199: () => [
    '红色及以上的装备可镶嵌器灵，主公等级达到30、60与85级时各开放一个位置。',
    '仙草、莲花与多余的器灵可令器灵升级，余下的部分以仙草返还。',
    '武将离去时，器灵回到背包。',
    '使用灵芝，可引来器灵。',
  ],
};

export const answers: Answers = {
  CG_ASK_LOGIN(session) {
    // Keys of an object come out as strings, hence the Number before the lookup.
    const itemExpList = Object.entries(food).map(([id, addExp]) => ({ item: itemRecord(Number(id)), addExp }));
    session.push('GC_QILING_LOGIN', { openLvlist: openings.map((lv, i) => ({ pos: i + 1, lv })), itemExpList });
    const list = Array.from(session.state(Spirits).counts, ([id, count]) => spiritRecord(id, count));
    session.push('GC_QILING_BAG_LIST', { list, isFirst: 1 });
  },

  CG_QILING_BOOK: session => session.push('GC_QILING_BOOK', { list: spirits, isFirst: 1 }),

  CG_QILING_INFO: (session, { ids }) => session.push('GC_QILING_INFO', { qilings: ids.map(id => spiritRecord(id)) }),

  // An id of 0 empties the place, and needs neither a fitting slot nor a spirit from the bag.
  CG_QILING_PUT(session, { id, ...place }) {
    const found = find(session, place);
    const own = session.state(Spirits);
    if (!found || (id > 0 && !spiritRecord(id).subTypeList.includes(place.subType))) return;
    const [hero, before] = found;
    // This is the last step that can fail, so it stands before the old spirit goes back to the bag
    // and the place is written.
    if (id > 0 && !own.change(session, id, -1)) return;
    if (before > 0) own.change(session, before, 1);
    put(session, hero, place.subType, place.pos, id);
    did(session, 'spirit');
    session.push('GC_QILING_PUT', { ...place, newQiling: id > 0 ? [spiritRecord(id)] : [] });
    tellGear(session, hero.index);
  },

  CG_QILING_UP_QUERY(session, place) {
    const found = find(session, place);
    // An empty place has id 0, which is falsy, and gets no answer.
    if (found?.[1]) tellLevels(session, place, found[1]);
  },

  /** What is left over comes back as food; what does not reach the next level isn't eaten at all. */
  CG_QILING_UP_DO(session, { idList, cntList, ...place }) {
    const found = find(session, place);
    if (!found?.[1]) return;
    const [hero, id] = found;
    const own = session.state(Spirits);
    // Equal ids are added up before the check of what is held. Taken one by one, the same pieces
    // offered twice would pass it twice.
    const offered = summed(idList.map((item, i) => [item, cntList[i]] as const));
    // What the food table doesn't know is taken for a spirit, and is counted and removed in the
    // spirits' own bag.
    const eaten = offered.map(([item, count]) => ({ item, count, isSpirit: !(item in food) }));
    const held = ({ item, isSpirit }: (typeof eaten)[number]) =>
      isSpirit ? (own.counts.get(item) ?? 0) : countOf(session, item);
    // Written as a negation so that a missing count is refused too: undefined > 0 is false, but
    // undefined <= 0 is false as well.
    if (eaten.some(each => !(each.count > 0) || held(each) < each.count)) return;
    let left = eaten.reduce((sum, { item, count }) => sum + count * (food[item] ?? spiritRecord(item).addExp), 0);
    let next = id;
    let silver = 0;
    // A spirit of rarity 5 at level 1 fed with 1000 spends 400 and 10,000 silver, and stops
    // because level 2 asks for 800. The 600 left over make 12 pieces of grass at 50 each.
    while (levelOf(next) < MOST_SPIRIT_LEVEL && left >= expFor(next)) {
      left -= expFor(next);
      silver += silverFor(next);
      next += LEVEL;
    }
    if (next === id) {
      announce(session, '放入的材料还不足以升级');
      return;
    }
    // Paying comes before the materials are removed, so a player who is short of silver keeps
    // them.
    if (!charge(session, [[SILVER, silver]])) return;
    for (const { item, count, isSpirit } of eaten)
      if (isSpirit) own.change(session, item, -count);
      else give(session, [[item, -count]]);
    // Rounded down: 130 left over gives 2 pieces, and the last 30 are gone.
    const back = Math.floor(left / food[GRASS]);
    const rest = back > 0 ? ([[GRASS, back]] as const) : [];
    give(session, rest);
    // Growing means writing another number into the same place; the bag isn't touched, because the
    // spirit was never counted there.
    put(session, hero, place.subType, place.pos, next);
    did(session, 'spirit');
    session.push('GC_QILING_UP_DO', { ...place, item: records(rest), qiling: spiritRecord(next) });
    tellGear(session, hero.index);
  },

  CG_ZHIZUN_UP_QUERY(session, { heroID, heroIndex, subType }) {
    const hero = session.state(Roster).get(heroIndex);
    // Answers for a slot in which the hero wears something, and stays silent otherwise.
    if (hero?.gear[subType])
      session.push('GC_ZHIZUN_UP_QUERY', { heroID, heroIndex, subType, equip: wornRecord(session, hero, subType) });
  },
};
