import type { Answers, Pieces, Session } from '../../../server';
import { type Attrs, attrList } from '../../../server/attributes';
import { did } from '../../../server/deeds';
import { inParts } from '../../../server/parts';
import { itemRecord, items, keepsakes } from '../../../server/world/items';
import { ItemDefine } from '../../core/ids/ItemDefine';

const { ITEM_GOLD, ITEM_ZUANSHI, ITEM_JUXIANQI } = ItemDefine;
/** Records are long, and a message holds only so many bytes. */
const IN_ONE_MESSAGE = 40;

/** The client knows them as attributes of the player. */
const money: Record<number, keyof Attrs> = { [ITEM_GOLD]: 'JINBI', [ITEM_ZUANSHI]: 'ZUANSHI' };

/** What lies elsewhere, by item: the city has its goods. */
export const purses = new Map<number, { count(session: Session): number; set(session: Session, count: number): void }>();

/** What comes of an item when it is used. What has no entry, but can be used, turns into silver, the more the better it was. */
export const uses = new Map<number, (session: Session, count: number) => void>();

const USABLE = 1 << ItemDefine.ITEM_OP_USE;

/** Silver, coins and goods are not: they would turn into more than they are worth. */
const isUsable = (id: number) => uses.has(id) || ((items.get(id)?.opflag ?? 0) & USABLE) !== 0;

/** Boxes out of which the player takes one thing of several, by item. */
export const boxes = new Map<number, Box>();

export interface Box {
  offers(session: Session): Pieces;
  /** How it shows them, unless as a list of items. */
  ask?(session: Session): void;
}

/** What the first tasks of a new player take: a wish, a summons, advisors to choose from, colours for a painting. */
const outfit: Record<number, number> = { 120: 1, 124: 1, [ITEM_JUXIANQI]: 2, 230: 5 };

/** Changes mean nothing to a client that has not been told what the bag holds. */
class Listing {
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

export const answers: Answers = {
  CG_ASK_LOGIN(session) {
    const list = [...session.state(Bag).counts].filter(([id]) => !money[id]).map(([id, count]) => itemRecord(id, count));
    for (const { part, isFirst } of inParts(list, IN_ONE_MESSAGE)) session.push('GC_BAG_LIST', { list: part, isFirst });
    session.state(Listing).isSent = true;
  },

  CG_BAG_ITEM_SELL(session, { id, cnt }) {
    const price = items.get(id)?.price;
    if (!price || cnt <= 0 || !pay(session, [[id, cnt]])) return;
    give(session, [[ITEM_GOLD, price * cnt]]);
    session.push('GC_BAG_ITEM_SELL', { id, cnt });
  },

  CG_ITEM_USE(session, { id, cnt }) {
    const box = boxes.get(id);
    if (box && countOf(session, id) > 0) {
      if (box.ask) box.ask(session);
      else session.push('GC_BOX_QUERY', { list: records(box.offers(session)) });
    }
    if (box || cnt <= 0 || !isUsable(id) || !pay(session, [[id, cnt]])) return;
    const use = uses.get(id);
    if (use) use(session, cnt);
    else reward(session, [[ITEM_GOLD, 1000 * cnt * items.get(id)!.rare]]);
  },

  CG_BOX_GET_ITEM(session, { id, selectID, cnt }) {
    const offer = boxes
      .get(id)
      ?.offers(session)
      .find(([item]) => item === selectID);
    if (!offer || cnt <= 0 || !pay(session, [[id, cnt]])) return;
    reward(session, [[selectID, offer[1] * cnt]]);
  },
};
