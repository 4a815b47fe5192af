import type { Answers, Pieces, Session } from '../../../server';
import { Bag, countOf, give, Listing, money, pay, records, reward } from '../../../server/bag';
import { inParts } from '../../../server/parts';
import { itemRecord, items, worth } from '../../../server/world/items';
import { ItemDefine } from '../../core/ids/ItemDefine';

/** Records are long, and a message holds only so many bytes. */
const IN_ONE_MESSAGE = 40;

/** What comes of an item when it is used. What has no entry, but can be used, turns into the silver that it is worth. */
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

export const answers: Answers = {
  CG_ASK_LOGIN(session) {
    const list = [...session.state(Bag).counts].filter(([id]) => !money[id]).map(([id, count]) => itemRecord(id, count));
    for (const { part, isFirst } of inParts(list, IN_ONE_MESSAGE)) session.push('GC_BAG_LIST', { list: part, isFirst });
    session.state(Listing).isSent = true;
  },

  CG_BAG_ITEM_SELL(session, { id, cnt }) {
    const price = items.get(id)?.price;
    if (!price || cnt <= 0 || !pay(session, [[id, cnt]])) return;
    give(session, [[ItemDefine.ITEM_GOLD, price * cnt]]);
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
    else reward(session, [[ItemDefine.ITEM_GOLD, cnt * Math.round(worth(id) / worth(ItemDefine.ITEM_GOLD))]]);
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
