import { ItemDefine } from '../src/core/ids/ItemDefine';
import type { Pieces, Session } from '.';
import { type Attrs, attrList } from './attributes';
import { did } from './deeds';
import { itemRecord, items, keepsakes } from './world/items';

const { ITEM_GOLD, ITEM_ZUANSHI, ITEM_JUXIANQI } = ItemDefine;
/** The client knows them as attributes of the player. */
export const money: Record<number, keyof Attrs> = { [ITEM_GOLD]: 'JINBI', [ITEM_ZUANSHI]: 'ZUANSHI' };

/** What lies elsewhere, by item: the city has its goods. */
export const purses = new Map<number, { count(session: Session): number; set(session: Session, count: number): void }>();

/** What the first tasks of a new player take: a wish, a summons, advisors to choose from, colours for a painting. */
const outfit: Record<number, number> = { 120: 1, 124: 1, [ITEM_JUXIANQI]: 2, 230: 5 };

/** Changes mean nothing to a client that has not been told what the bag holds. */
export class Listing {
  isSent = false;
}

/** The player's items, silver and ingots. */
export class Bag {
  static readonly kept = 'bag';
  counts = new Map<number, number>();

  begin(session: Session): void {
    if (session.isNew) for (const id in outfit) this.counts.set(Number(id), outfit[id]);
    else fill(this);
    this.counts.set(ITEM_GOLD, session.isNew ? 1000 : 3_580_000);
    this.counts.set(ITEM_ZUANSHI, session.isNew ? 0 : 12_680);
  }

  count(id: number): number {
    return this.counts.get(id) ?? 0;
  }

  get money(): Attrs {
    return { JINBI: this.count(ITEM_GOLD), ZUANSHI: this.count(ITEM_ZUANSHI) };
  }

  /** Gives pieces, or takes them, and tells the client. False when there are too few. */
  change(session: Session, id: number, by: number): boolean {
    const count = countOf(session, id) + by;
    if (!(count >= 0)) return false;
    const record = itemRecord(id, count);
    const purse = purses.get(id);
    if (purse) {
      purse.set(session, count);
      return true;
    }
    const isNew = !this.counts.has(id);
    if (count > 0) this.counts.set(id, count);
    else this.counts.delete(id);
    if (money[id]) session.push('GC_ROLE_ATTR', { attrs: attrList({ [money[id]]: count }) });
    else if (session.state(Listing).isSent)
      session.push('GC_ITEM_BAG_CHANGE', { itemID: id, itemCnt: count, itemData: isNew ? [record] : [] });
    return true;
  }
}

/** How many the player has, wherever they lie. */
export const countOf = (session: Session, id: number): number => purses.get(id)?.count(session) ?? session.state(Bag).count(id);

/** Whether he has all of it. Nothing that costs less than nothing is for sale. */
export function affords(session: Session, cost: Pieces): boolean {
  return cost.every(([, count]) => count >= 0) && [...sums(cost)].every(([id, count]) => countOf(session, id) >= count);
}

/** Takes all of it, or nothing. */
export function pay(session: Session, cost: Pieces): boolean {
  if (!affords(session, cost)) return false;
  for (const [id, count] of sums(cost)) {
    session.state(Bag).change(session, id, -count);
    if (id === ITEM_ZUANSHI) did(session, 'spend', count);
  }
  return true;
}

/** Takes the cost, or shows where to get what is lacking. */
export function charge(session: Session, cost: Pieces): boolean {
  if (pay(session, cost)) return true;
  tellLack(session, ...[...sums(cost)].find(([id, count]) => countOf(session, id) < count)!);
  return false;
}

/** The player lacks something: the ways to it open, or for ingots the question whether to buy some. */
export function tellLack(session: Session, item: number, needed = 1): void {
  if (item === ItemDefine.ITEM_ZUANSHI) session.push('GC_BAG_NORMB', {});
  else session.push('GC_ITEM_QUERY', { item: itemRecord(item, needed) });
}

export function give(session: Session, pieces: Pieces): void {
  for (const [id, count] of sums(pieces)) session.state(Bag).change(session, id, count);
}

/** Gives, and shows what it was while the bag is open. */
export function reward(session: Session, pieces: Pieces): void {
  give(session, pieces);
  session.push('GC_SUIPIAN_SUMMON', { list: records(pieces) });
}

/** As messages carry them. */
export const records = (pieces: Pieces) => pieces.map(([id, count]) => itemRecord(id, count));

/** Each item once. */
export const summed = (pieces: Pieces): [id: number, count: number][] => [...sums(pieces)];

function sums(pieces: Pieces): Map<number, number> {
  const all = new Map<number, number>();
  for (const [id, count] of pieces) all.set(id, (all.get(id) ?? 0) + count);
  return all;
}

/** What summons cost, of which a player of some weeks has put something by. */
const savings: Record<number, number> = { 120: 40, 121: 25, 122: 30, 123: 60, 124: 45, 128: 400, 143: 45 };

/** A player of some weeks has a little of everything, and the less the better it is. Of gear and keepsakes he has every third. */
function fill({ counts }: Bag): void {
  for (const [id, { rare, equip, subType }] of items) {
    // Crystals never lie in a bag: they open on a hero.
    if (purses.has(id) || (equip && subType === ItemDefine.EQUIP_SUBTYPE_SHUIJIN)) continue;
    if (!equip && !keepsakes.includes(id)) counts.set(id, Math.ceil((900 / rare ** 4) * (1 + ((id * 7) % 10))));
    else if (id % 3 === 0) counts.set(id, 1);
  }
  for (const id in savings) counts.set(Number(id), savings[id]);
}
