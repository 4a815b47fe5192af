/*
 * Counts the shares of the day and gives the same gift for each of the first three. A rewarded
 * share is counted before the new state is told, because the client recognises its gift by the
 * higher finishCnt.
 */
import type { Answers, Pieces, Session } from '../../../../server';
import { give, records } from '../../../../server/bag';
import { did, done } from '../../../../server/deeds';
import { ItemDefine } from '../../../core/ids/ItemDefine';

const SHARES = 3;
const gift: Pieces = [
  [ItemDefine.ITEM_ZUANSHI, 20],
  [ItemDefine.ITEM_SPEEDCARD, 2],
];

function tell(session: Session): void {
  const finishCnt = Math.min(done(session, 'shareDaily', 'today'), SHARES);
  session.push('GC_DAILYSHARE_QUERY', { data: { taskID: 1, finishCnt, maxCnt: SHARES, itemData: records(gift) } });
}

export const answers: Answers = {
  CG_DAILYSHARE_QUERY: tell,

  /** The app says that the player has shared the game. */
  CG_DAILYSHARE_SET(session) {
    // With three counted, nothing is given or told.
    if (done(session, 'shareDaily', 'today') >= SHARES) return;
    did(session, 'shareDaily');
    give(session, gift);
    tell(session);
  },
};
