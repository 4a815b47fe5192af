/*
 * Gives the download gift once per player and remembers it in the session's state. The query
 * answers with an empty list afterwards, which the client takes as the end of the offer.
 */
import type { Answers, Pieces } from '../../../../server';
import { give, records } from '../../../../server/bag';
import { ItemDefine } from '../../../core/ids/ItemDefine';

const gift: Pieces = [
  [ItemDefine.ITEM_ZUANSHI, 200],
  [ItemDefine.ITEM_ZHAOJINLIN, 5],
  [ItemDefine.ITEM_GOLD, 20_000],
];

class Download {
  static readonly kept = 'download';
  isRewarded = false;
}

export const answers: Answers = {
  CG_WEIDUAN_DOWNLOAD_REWARD_QUERY(session) {
    const { isRewarded } = session.state(Download);
    session.push('GC_WEIDUAN_DOWNLOAD_REWARD_QUERY', { reward: isRewarded ? [] : records(gift) });
  },

  CG_WEIDUAN_DOWNLOAD_REWARD_GET(session) {
    const download = session.state(Download);
    if (!download.isRewarded) give(session, gift);
    download.isRewarded = true;
    // Sent on a repeated claim as well, though nothing is given then.
    session.push('GC_WEIDUAN_DOWNLOAD_REWARD_GET', {});
  },
};
