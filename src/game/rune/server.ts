/*
 * Keeps each player's runes and answers every request about them. A rune is held either in the
 * bag, by its own index, or on a hero, by a key made of hero and place, and moving it between the
 * two maps pushes the change to the client. Requests name a rune by a `Place`, which `at` resolves
 * and `changed` writes back. Raising runs from the state check through payment and the change
 * itself to a fresh report. Other features take part through the exported hooks, and shops and
 * rewards through `purses`.
 */
import type { Answers, Feature, Pieces, Session } from '../../../server';
import { announce } from '../../../server/announce';
import { type Attrs, addAttrs, attrList } from '../../../server/attributes';
import { charge, purses, records, reward } from '../../../server/bag';
import { did } from '../../../server/deeds';
import { lineUpOf } from '../../../server/others';
import { heroRecord, type Owned, Roster, strongest } from '../../../server/roster';
import {
  fragmentsOfRune,
  kindOfRune,
  type Rune,
  rollRune,
  runeAttrs,
  runeBonus,
  runeKinds,
  runeRecord,
  runeSkillRecord,
  runeSkills,
} from '../../../server/world/runes';
import { ItemDefine } from '../../core/ids/ItemDefine';
import { RoleSystemId } from '../../core/ids/RoleSystemId';
import { tellGear } from '../hero/gear/server';
import { IDTYPE } from '../role/others/comparison/categories';
import { fighters } from '../role/others/server';

const { ITEM_GOLD: SILVER, ITEM_JINGHUA: FRAGMENT } = ItemDefine;

/**
 * Counted from 1, because pos 0 in a request stands for the bag.
 */
const places = [1, 2];
/** What opens a hero's places. */
const isMet = (hero: Pick<Owned, 'lv' | 'star'>, pos: number) => (pos === 1 ? hero.lv >= 100 : hero.star >= 7);

const AT_FIRST = 24;
/** The simplest kind. */
const [[PLAIN]] = runeKinds;
/** A rune breaks through after each ten levels, twice at most. */
const STEP = 10;
/**
 * Breakthroughs are due at levels 10 and 20; at 30 the rune is full before a third could be asked
 * for.
 */
const MOST_LEVELS = 30;

/** Where a rune is: on a hero in one of his places, or else in the bag. */
export interface Place {
  heroIndex: number;
  /**
   * 0 for the bag, otherwise the hero's place.
   */
  pos: number;
  /**
   * Looked at only when pos is 0; a worn rune is told with -1 here.
   */
  fuwenIndex: number;
}

/**
 * Hero 12 in place 2 gives 122. Places stay below ten, so no two pairs share a key.
 */
const keyOf = ({ heroIndex, pos }: Pick<Place, 'heroIndex' | 'pos'>) => heroIndex * 10 + pos;

/** The player's runes. */
export class Runes {
  static readonly kept = 'runes';
  /** In the bag, by their index. */
  bag = new Map<number, Rune>();
  /** On heroes, by hero and place. */
  worn = new Map<number, Rune>();
  /** The places that the player has unlocked. */
  open: number[] = [];
  /**
   * The highest index given out so far. It is only counted up, so the index of a rune that is gone
   * does not come back for another.
   */
  last = 0;

  begin(session: Session): void {
    // A new player has only the one with which he learns what they are for.
    for (let i = 0; i < (session.isNew ? 1 : AT_FIRST); i++) {
      // The pattern of eight runs three times for 24 runes: six each of kinds 0 and 1, three each
      // of kinds 2 to 5. For example, i = 13 leaves 5, which is kind 0 again. A new player's
      // single rune has i = 0 and is of the simplest kind.
      const [id] = runeKinds[[0, 1, 2, 3, 4, 0, 1, 5][i % 8]];
      const rune = this.make(id);
      this.bag.set(rune.index, rune);
    }
    if (session.isNew) return;
    // The first hero in the list with stars enough starts with place 2 open and filled. His rune
    // is made for him, so the bag keeps its 24; if nobody qualifies, nothing is worn.
    const hero = strongest(session).find(({ hero }) => isMet(hero, 2))?.hero;
    if (hero) {
      const key = keyOf({ heroIndex: hero.index, pos: 2 });
      this.open.push(key);
      this.worn.set(key, this.make(80004));
    }
  }

  /**
   * The counter rises before it is used, so the first index is 1, and neither 0 nor -1 can be a
   * real one.
   */
  make(id: number): Rune {
    return { index: ++this.last, id, lv: 1, steps: 0, ...rollRune(id) };
  }

  /** Puts a rune into the bag, or tells that it has changed there. */
  put(session: Session, rune: Rune): void {
    this.bag.set(rune.index, rune);
    session.push('GC_FUWEN_BAG_CHANGE', { itemID: rune.id, itemIndex: rune.index, itemData: [runeRecord(rune)] });
  }

  /**
   * A message without `itemData` tells the client that the rune has left the bag. The caller now
   * holds the only reference and must place it or let it go. An unknown index gives undefined and
   * no message.
   */
  take(session: Session, index: number): Rune | undefined {
    const rune = this.bag.get(index);
    if (rune && this.bag.delete(index)) session.push('GC_FUWEN_BAG_CHANGE', { itemIndex: index });
    return rune;
  }

  /**
   * Undefined for an empty place or an unknown index, and callers stop there.
   */
  at(place: Place): Rune | undefined {
    return place.pos > 0 ? this.worn.get(keyOf(place)) : this.bag.get(place.fuwenIndex);
  }

  /** Replaces the rune at this place. */
  changed(session: Session, place: Place, rune: Rune): void {
    if (place.pos === 0) this.put(session, rune);
    else {
      // A worn rune is not in the bag, so no bag message goes out; the client hears of the hero's
      // gear instead.
      this.worn.set(keyOf(place), rune);
      tellGear(session, place.heroIndex);
    }
  }
}

// Shops and rewards give them like any other item.
for (const [id] of runeKinds) {
  /** The least trained ones first. */
  const held = (session: Session) =>
    [...session.state(Runes).bag.values()].filter(rune => rune.id === id).sort((a, b) => a.lv - b.lv);
  // One purse for each kind, where every rune in the bag counts as one. Worn runes are not counted
  // and cannot be spent.
  purses.set(id, {
    count: session => held(session).length,
    // Brings the number held to `count`: missing runes are newly made, surplus ones are taken from
    // the least trained. With levels 1, 4 and 9 held and a count of 1, those of levels 1 and 4 go.
    set(session, count) {
      const runes = session.state(Runes);
      const before = held(session);
      for (let i = before.length; i < count; i++) runes.put(session, runes.make(id));
      // Without the lower bound of 0, a growing count would give `slice` a negative end: three
      // held and five wanted would make it -2 and take one rune away.
      for (const { index } of before.slice(0, Math.max(before.length - count, 0))) runes.take(session, index);
    },
  });
}

/**
 * Empty places are left out, so each entry carries its own pos and callers cannot rely on the
 * position in the array.
 */
const wornBy = (session: Session, { index }: Owned) =>
  places.flatMap(pos => {
    const rune = session.state(Runes).worn.get(keyOf({ heroIndex: index, pos }));
    return rune ? [{ pos, rune }] : [];
  });

export function bonuses(session: Session, hero: Owned): Attrs {
  const attrs: Attrs = {};
  for (const { rune } of wornBy(session, hero)) addAttrs(attrs, runeBonus(rune));
  return attrs;
}

/**
 * `fuwens` lists only the filled places, while `fuwenGrid` has one flag for every place: [0, 1]
 * means that just the second is unlocked.
 */
export const wornFields: Feature['wornFields'] = (session, hero) => ({
  fuwens: wornBy(session, hero).map(({ pos, rune }) => ({ pos, fuwen: runeRecord(rune, -1) })),
  fuwenGrid: places.map(pos => Number(session.state(Runes).open.includes(keyOf({ heroIndex: hero.index, pos })))),
});

export const dismissed: Feature['dismissed'] = (session, hero) => {
  const runes = session.state(Runes);
  // `wornBy` has built its own array, so entries can be deleted from the map inside the loop. Each
  // rune kept its index while worn and returns under it.
  for (const { pos, rune } of wornBy(session, hero)) {
    runes.worn.delete(keyOf({ heroIndex: hero.index, pos }));
    runes.put(session, rune);
  }
};

export const deeds: Feature['deeds'] = { rune: ['兵符升级{1}次', 30] };
/**
 * Looks only in the bag; a plain rune on a hero does not count.
 */
const hasPlain = (session: Session) => [...session.state(Runes).bag.values()].some(({ id }) => id === PLAIN);
export const path: Feature['path'] = [[33, 'rune', 1, '将一枚兵符升级', [[FRAGMENT, 3]], hasPlain]];

const heroAt = (session: Session, index: number): Owned | undefined => session.state(Roster).get(index);

/**
 * Tells whether the place is open after the call. One that was open already gives true without a
 * message, even if the hero would no longer qualify. Otherwise the client hears 1 or 0, and the
 * key is stored only on success.
 */
function unlock(session: Session, hero: Owned, pos: number): boolean {
  const { open } = session.state(Runes);
  const key = keyOf({ heroIndex: hero.index, pos });
  if (open.includes(key)) return true;
  const isOpen = isMet(hero, pos);
  if (isOpen) open.push(key);
  session.push('GC_FUWEN_UNLOCK_GRID', { result: Number(isOpen), pos });
  return isOpen;
}

/** What he wears there goes back into the bag. */
function putOn(session: Session, hero: Owned, pos: number, fuwenIndex: number): void {
  const runes = session.state(Runes);
  const key = keyOf({ heroIndex: hero.index, pos });
  // Checked before the rune is taken, or it would leave the bag with no place to go to.
  if (!runes.open.includes(key)) return;
  const rune = runes.take(session, fuwenIndex);
  if (!rune) return;
  // Read before the new rune overwrites the entry, or the old one would be lost.
  const old = runes.worn.get(key);
  if (old) runes.put(session, old);
  runes.worn.set(key, rune);
  session.push('GC_FUWEN_PUTON', { heroID: hero.id, heroIndex: hero.index, pos, fuwen: runeRecord(rune, -1) });
}

/**
 * Taken from the record that the client gets, where the power is text, so that the choice made
 * here agrees with the number the player sees.
 */
const powerOfRune = (rune: Rune) => Number(runeRecord(rune).fuwen[0].zhanli);

/** Other players have runes that become their heroes' levels. */
const rivalRunes = ({ lv, star }: Pick<Owned, 'lv' | 'star'>): Rune[] =>
  places
    .filter(pos => isMet({ lv, star }, pos))
    .map(index => {
      // A hero of level 130 has kind 3 (130 / 40) at rune level 16 (130 / 8). The kind stops
      // rising at level 160 and the rune level at 240. The constant 0.5 replaces chance, so that
      // the same rival has the same runes each time; `index` is just the place here.
      const [id] = runeKinds[Math.min(Math.floor(lv / 40), 4)];
      return { index, id, lv: Math.min(Math.floor(lv / 8), MOST_LEVELS), steps: 0, ...rollRune(id, () => 0.5) };
    });
const powerOfAll = (runes: readonly Rune[]) => runes.reduce((sum, rune) => sum + powerOfRune(rune), 0);
const runesOf = (session: Session, hero: Owned) => wornBy(session, hero).map(({ rune }) => rune);

export const compared: Feature['compared'] = {
  [IDTYPE.BINGFU]: {
    name: '兵符',
    screen: 0,
    feature: RoleSystemId.ROLE_SYSTEM_ID322,
    own: session => powerOfAll(fighters(session).flatMap(hero => runesOf(session, hero))),
    other: rival => powerOfAll(lineUpOf(rival).flatMap(rivalRunes)),
    tell: (session, rival) =>
      session.push('GC_ROLE_COMPARE_FUWEN', {
        self: fighters(session).map(hero => {
          return { hero: heroRecord(session, hero), fuwens: runesOf(session, hero).map(rune => runeRecord(rune)) };
        }),
        other: lineUpOf(rival).map(hero => ({ hero, fuwens: rivalRunes(hero).map(rune => runeRecord(rune)) })),
      }),
  },
};

// Levels.

const NOW = { rising: 1, breaking: 2, full: 3 };

/**
 * At level 10 with no steps the limit is 10, so the rune must break through; one step later the
 * limit is 20 and it rises again. Full has to be tested first, since level 30 with two steps would
 * also pass as breaking.
 */
function stateOf({ lv, steps }: Rune): number {
  if (lv >= MOST_LEVELS) return NOW.full;
  return lv >= STEP * (steps + 1) ? NOW.breaking : NOW.rising;
}

/**
 * With rarity 4, rising from level 5 costs 30,000 silver and 9 fragments, and the first
 * breakthrough 160,000 and 80. A full rune has no cost, which leaves the list of needs empty.
 */
function costOf(rune: Rune): Pieces {
  const { rarity } = kindOfRune(rune.id);
  const { lv, steps } = rune;
  if (stateOf(rune) === NOW.full) return [];
  if (stateOf(rune) === NOW.breaking)
    return [
      [SILVER, 40_000 * rarity * (steps + 1)],
      [FRAGMENT, 20 * rarity * (steps + 1)],
    ];
  return [
    [SILVER, 1500 * rarity * lv],
    [FRAGMENT, rarity + lv],
  ];
}

/**
 * Serves both as the answer to a query and as the report after a raise. The next level's values
 * come from a copy, so the rune itself is untouched, and are empty at the highest level.
 */
function tellLevel(session: Session, place: Place): void {
  const rune = session.state(Runes).at(place);
  if (!rune) return;
  const { id, lv } = rune;
  const { heroIndex, pos } = place;
  session.push('GC_FUWEN_LV_UP_QUERY', {
    fuwenID: id,
    fuwenIndex: pos > 0 ? -1 : rune.index,
    pos,
    heroIndex,
    heroID: heroAt(session, heroIndex)?.id,
    lv,
    status: stateOf(rune),
    upNeedItems: records(costOf(rune)),
    curAttrs: attrList(runeAttrs(rune)),
    nextAttrs: lv < MOST_LEVELS ? attrList(runeAttrs({ ...rune, lv: lv + 1 })) : [],
  });
}

/**
 * The request must fit the rune's state, so asking for a level while a breakthrough is due does
 * nothing. `charge` stands last in the condition because it takes the payment, which must not
 * happen for a request that is turned down.
 */
function raise(session: Session, place: Place, state: number): void {
  const runes = session.state(Runes);
  const rune = runes.at(place);
  if (!rune || stateOf(rune) !== state || !charge(session, costOf(rune))) return;
  if (state === NOW.rising) rune.lv++;
  else rune.steps++;
  did(session, 'rune');
  // The rune was changed in place and the map already holds this object, so what counts here is
  // the message to the client.
  runes.changed(session, place, rune);
  tellLevel(session, place);
}

export const helps: Feature['helps'] = {
  120: () => ['武将达到100级与七星时，各开放一个兵符位。', '兵符每升十级须突破一次，最高三十级。', '武将离去时，兵符回到背包。'],
};

export const answers: Answers = {
  CG_ASK_LOGIN(session) {
    // The client's bag starts from this list; later changes reach it one rune at a time.
    session.push('GC_FUWEN_BAG_LIST', { list: Array.from(session.state(Runes).bag.values(), rune => runeRecord(rune)) });
  },

  CG_FUWEN_UNLOCK_GRID(session, { pos, heroIndex }) {
    const hero = heroAt(session, heroIndex);
    // Any other pos could fall on a different hero's key: hero 1 with pos 12 would give 22, which
    // is place 2 of hero 2.
    if (hero && places.includes(pos)) unlock(session, hero, pos);
  },

  CG_FUWEN_PUTON(session, { heroIndex, pos, fuwenIndex }) {
    const hero = heroAt(session, heroIndex);
    if (hero) putOn(session, hero, pos, fuwenIndex);
  },

  /** The strongest runes of the bag go where they are better than what he wears. */
  CG_FUWEN_PUTON_QUICK(session, { heroIndex }) {
    const hero = heroAt(session, heroIndex);
    const runes = session.state(Runes);
    if (!hero) return;
    if (!places.some(pos => isMet(hero, pos))) {
      announce(session, '武将达到100级或七星，方可镶嵌兵符');
      return;
    }
    let isBetter = false;
    for (const pos of places) {
      // Opens a place on the way when the hero meets its condition, so the player need not unlock
      // it first.
      if (!isMet(hero, pos) || !unlock(session, hero, pos)) continue;
      const worn = runes.worn.get(keyOf({ heroIndex, pos }));
      // Sorted anew for each place, since filling the first takes a rune out of the bag and may
      // put another back. With 900 and 700 in the bag, an empty place 1 takes the 900, and an 800
      // in place 2 stays because 700 does not beat it.
      const [best] = [...runes.bag.values()].sort((a, b) => powerOfRune(b) - powerOfRune(a));
      if (!best || (worn && powerOfRune(best) <= powerOfRune(worn))) continue;
      putOn(session, hero, pos, best.index);
      isBetter = true;
    }
    if (!isBetter) announce(session, '没有更好的兵符');
  },

  CG_FUWEN_PUTOFF(session, { heroID, heroIndex, pos }) {
    const runes = session.state(Runes);
    const key = keyOf({ heroIndex, pos });
    const rune = runes.worn.get(key);
    // An empty place gets no answer. A rune that is taken off leaves its place unlocked.
    if (!rune) return;
    runes.worn.delete(key);
    runes.put(session, rune);
    session.push('GC_FUWEN_PUTOFF', { heroID, heroIndex, pos });
  },

  CG_FUWEN_FENJIE(session, { fuwenIndex }) {
    // Looks only in the bag, so a worn rune has to be taken off before it can be broken up.
    const rune = session.state(Runes).take(session, fuwenIndex);
    if (!rune) return;
    session.push('GC_FUWEN_FENJIE', {});
    reward(session, [[FRAGMENT, fragmentsOfRune(rune)]]);
  },

  /** One grade of all skills, by the tab. */
  CG_FUWEN_RARE_SKILL_QUERY(session, { type }) {
    // Tabs count from 1 and grades from 0, so tab 2 shows every skill at grade 1.
    session.push('GC_FUWEN_RARE_SKILL_QUERY', { type, skillInfo: runeSkills.map(([id]) => runeSkillRecord(id, type - 1)) });
  },

  CG_FUWEN_LV_UP_QUERY: tellLevel,
  CG_FUWEN_LV_UP: (session, place) => raise(session, place, NOW.rising),
  CG_FUWEN_TUPO: (session, place) => raise(session, place, NOW.breaking),
};
