/*
 * Registers, as the module loads, what chests, gift boxes and potions do, and answers queries
 * about contents, summons, the equipment book and purchases. The entries in uses run once
 * CG_ITEM_USE has taken the pieces; those in boxes merely make offers there, and are asked again
 * when CG_BOX_GET_ITEM brings the choice. Summons of heroes or gear and purchases take payment
 * first, so a refused one ends the request with nothing given.
 */
import type { Answers, Feature, Pieces, Session } from '../../../../server';
import { type Attrs, attrList } from '../../../../server/attributes';
import { charge, countOf, give, pay, records, reward, summed } from '../../../../server/bag';
import { HOUR } from '../../../../server/clock';
import { oneOf } from '../../../../server/random';
import { heroRecord, Roster, strongest } from '../../../../server/roster';
import { heroes, skins } from '../../../../server/world';
import { gemKinds } from '../../../../server/world/gems';
import { gearOf, type Item, itemRecord, items, keepsakes, worth } from '../../../../server/world/items';
import { ItemDefine } from '../../../core/ids/ItemDefine';
import { ProductId } from '../../../core/ids/ProductId';
import { outputs } from '../../city/server';
import { sew } from '../../hero/skins/server';
import { boxes, uses } from '../server';

const { ITEM_GOLD, ITEM_ZUANSHI } = ItemDefine;

// Chests, one for each grade: what may be in them.

const CHEST = 999;
/**
 * Like CHEST, one below the first id, as grades start at 1: grade 3 has chest 1002 and shard 1102.
 */
const SHARD = 1099;
/** Of a hero, for what he puts on. */
const slots = [1, 2, 3, 4, 6];
/** Of each group one thing, as likely as that of another group. */
const chests = new Map(
  [1, 2, 3, 4, 5, 6, 7].map((grade): [number, readonly Pieces[]] => [
    CHEST + grade,
    [
      [[ITEM_GOLD, 2000 * grade ** 2]],
      [[SHARD + grade, 5]],
      [[ItemDefine.ITEM_JINJIEGUO, 30 * grade]],
      gemKinds.map(([base]) => [base + grade, 1]),
      ...slots.map(slot =>
        gearOf(grade)
          .filter(({ subType }) => subType === slot)
          .map(({ id }) => [id, 1] as const),
      ),
    ],
  ]),
);
// Array.from calls the draw anew for each chest, so 3 chests make 3 independent draws, given as
// one summed reward.
for (const [id, groups] of chests)
  uses.set(id, (session, count) => reward(session, summed(Array.from({ length: count }, () => oneOf(oneOf(groups))))));

// Gifts of which the player chooses.

const ANY_PRODUCT = 961;
const HOURLY = 962;
const MATERIALS = 1024;
const HEROES = 1025;
const KEEPSAKES = 1033;
/** Of all that the city makes: people and land come in no box. */
export const isGoods = (id: number) => id !== ProductId.RENKOU && id !== ProductId.LINGTU;
/**
 * A product with no output is left out, so what is offered depends on the city at that moment.
 */
const products = (session: Session, amount: (speed: number) => number): Pieces =>
  [...outputs(session)].filter(([id, speed]) => speed > 0 && isGoods(id)).map(([id, speed]) => [id, amount(speed)]);

// A flat amount whatever the speed, unlike the next box, which gives an hour's output.
boxes.set(ANY_PRODUCT, { offers: session => products(session, () => 5000) });
boxes.set(HOURLY, { offers: session => products(session, speed => speed * HOUR) });
// The 10 is for one box; CG_BOX_GET_ITEM multiplies it by the count.
boxes.set(MATERIALS, { offers: () => [206, 207, 212, 222, 227].map(id => [id, 10]) });
boxes.set(HEROES, { offers: () => heroes.filter(({ rating }) => rating > 2).map(({ id }) => [id, 50]) });
boxes.set(KEEPSAKES, {
  // Keepsakes already held are missing here, so a request for one finds no offer and costs no box.
  // The list that ask sends does contain them, with status 0.
  offers: session => keepsakes.filter(id => countOf(session, id) === 0).map(id => [id, 1]),
  ask(session): void {
    const list = keepsakes.map(id => ({ data: itemRecord(id), status: Number(countOf(session, id) === 0) }));
    session.push('GC_BOX_CONFIDANT_QUERY', { list });
  },
});

/** Two hours of all that the city makes. */
uses.set(323, (session, count) =>
  reward(
    session,
    products(session, speed => speed * 2 * HOUR * count),
  ),
);

/** What heroes have gained by potions, by their numbers. */
class Potions {
  static readonly kept = 'potions';
  gains = new Map<number, { ATK: number; HP: number }>();
}

const DRINKERS = 3;
uses.set(1123, (session, count) => {
  const { gains } = session.state(Potions);
  // Picked before the gains are added, so this potion cannot change who drinks it. With fewer than
  // three heroes, slice takes those there are.
  const drinkers = strongest(session).slice(0, DRINKERS);
  const list = drinkers.map(({ hero: { index } }, i) => {
    // By turns: with a count of 2 the first and third gain 60 ATK, the second 600 HP.
    const attrs: Attrs = i % 2 ? { HP: 300 * count } : { ATK: 30 * count };
    const { ATK = 0, HP = 0 } = gains.get(index) ?? {};
    // Adds to what earlier potions gave, while the message tells of this one's gain alone.
    gains.set(index, { ATK: ATK + (attrs.ATK ?? 0), HP: HP + (attrs.HP ?? 0) });
    return { index, attr: attrList(attrs) };
  });
  session.push('GC_ITEM_RANDOM_HERO_ATTR', { list });
});

/**
 * A hero who has drunk nothing gets an empty object.
 */
export const bonuses: Feature['bonuses'] = (session, { index }) => session.state(Potions).gains.get(index) ?? {};

/** What fragments of gear become. */
const madeOf = (fragment: Item): Item[] => gearOf(fragment.rare);
const isHero = (id: number) => heroes.some(hero => hero.id === id);
/**
 * Rounded up, so a fraction still costs a whole diamond: 0.2 becomes 1.
 */
const priceOf = (id: number) => Math.ceil(worth(id));

export const answers: Answers = {
  // Looks among chests, then boxes, then fragments of gear; anything else gets an empty list. For
  // chests, flat drops the grouping and keeps the pairs.
  CG_SUIPIAN_HERO_SUMMON_QUERY(session, { id }) {
    const item = items.get(id);
    const contents =
      chests.get(id)?.flat() ?? boxes.get(id)?.offers(session) ?? (item?.suipian ? madeOf(item).map(({ id }) => [id, 1]) : []);
    session.push('GC_SUIPIAN_ITEM_SUMMON_QUERY', { items: records(contents as Pieces) });
  },

  CG_SUIPIAN_HERO_QUERY(session, { id }) {
    if (!isHero(id)) return;
    // Built for display and not recruited, so the roster stays as it is.
    const hero = { index: 0, id, lv: 1, star: 1, quality: 1, gear: {}, isLock: 0 };
    session.push('GC_SUIPIAN_HERO_QUERY', { id, hero: heroRecord(session, hero) });
  },

  CG_SUIPIAN_SUMMON(session, { itemID, itemCnt }) {
    // Skins have their own way of being made and leave before the count of fragments.
    if (skins.some(({ id }) => id === itemID)) return sew(session, itemID);
    const item = items.get(itemID);
    const [part] = (item?.suipian ?? []) as { fullcnt: number }[];
    // The request counts pieces: 120 at a fullcnt of 50 make 2 wholes, 100 are paid and 20 stay.
    // Without a part the result is 0, and the next line returns before it reads part.fullcnt.
    const times = part ? Math.floor(itemCnt / part.fullcnt) : 0;
    if (!item || times < 1 || !pay(session, [[itemID, times * part.fullcnt]])) return;
    if (!isHero(itemID)) {
      reward(
        session,
        Array.from({ length: times }, () => [oneOf(madeOf(item)).id, 1]),
      );
      return;
    }
    // One recruit for each whole, so two wholes add two heroes.
    const summoned = Array.from({ length: times }, () => session.state(Roster).recruit(session, itemID));
    session.push('GC_SUIPIAN_SUMMON', { isHero: 1, heroList: summoned.map(hero => heroRecord(session, hero)) });
  },

  CG_EQUIP_BOOK_QUERY(session, { rare }) {
    session.push('GC_EQUIP_BOOK_QUERY', { rare, list: gearOf(rare).map(({ id }) => itemRecord(id)) });
  },

  CG_ITEM_COMMON_BUY_QUERY(session, { itemID }) {
    if (items.has(itemID)) session.push('GC_ITEM_COMMON_BUY_QUERY', { item: itemRecord(itemID), price: priceOf(itemID) });
  },

  CG_ITEM_COMMON_BUY(session, { itemID, cnt }) {
    // A negative count would turn the charge into a negative sum.
    if (!items.has(itemID) || cnt <= 0) return;
    if (!charge(session, [[ITEM_ZUANSHI, priceOf(itemID) * cnt]])) return;
    give(session, [[itemID, cnt]]);
    session.push('GC_ITEM_COMMON_BUY', { itemID });
  },
};
