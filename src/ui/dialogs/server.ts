/*
 * Answers the messages of the shop dialogs: what an item costs and how many have been bought
 * today, and the purchase itself. The daily count is kept per item in the session's deeds, which
 * the query reads and the purchase raises.
 */
import type { Answers } from '../../../server';
import { charge, give } from '../../../server/bag';
import { did, done } from '../../../server/deeds';
import { itemRecord, items, worth } from '../../../server/world/items';

const DIAMONDS = 102;
const LIMIT = 30;

const TEN = 10;

/** In ingots; a pack of ten costs as much as nine. */
const priceOf = (id: number, size: number) => Math.ceil(worth(id)) * (size === TEN ? 9 : 1);

/** How often a day is counted for each item. */
const deedOf = (id: number) => `buyItem${id}`;

export const answers: Answers = {
  CG_ITEM_BUY_QUERY(session, { id }) {
    session.push('GC_ITEM_BUY_QUERY', {
      item: [itemRecord(id)],
      costOne: [itemRecord(DIAMONDS, priceOf(id, 1))],
      costTen: [itemRecord(DIAMONDS, priceOf(id, TEN))],
      buyCnt: done(session, deedOf(id), 'today'),
      maxCnt: LIMIT,
    });
  },

  CG_ITEM_BUY(session, { id, buyType, cnt }) {
    if (!items.has(id) || cnt < 1 || done(session, deedOf(id), 'today') + cnt > LIMIT) return;
    // Payment comes before counting and giving, so a failed charge changes nothing. Two packs of
    // ten of an item worth 50 cost 50 × 9 × 2 = 900, give 20 pieces and count as 2 towards the
    // limit.
    if (!charge(session, [[DIAMONDS, priceOf(id, buyType) * cnt]])) return;
    did(session, deedOf(id), cnt);
    give(session, [[id, buyType === TEN ? cnt * TEN : cnt]]);
    session.push('GC_ITEM_BUY', { id });
  },

  CG_BUSINESS_PLAY_AD() {},
};
