import type { Answers } from '../../../server';
import { did, done } from '../../../server/deeds';
import { epochs } from '../../../server/world';
import { ItemDefine } from '../../core/ids/ItemDefine';
import { give } from '../bag/server';
import { tellEpoch } from '../city/server';
import { Player } from '../login/server';
import { tableFor } from '../roleSystem/server';

export const answers: Answers = {
  /** What his rank pays each day. */
  CG_BUSINESS_EPOCH_GET_DAYREWARD(session) {
    if (done(session, 'pay', 'today')) return;
    did(session, 'pay');
    give(session, [[ItemDefine.ITEM_ZUANSHI, epochs[session.state(Player).epoch - 1].ingots]]);
    tellEpoch(session);
  },

  /** When a feature opens; a condition that is met counts no more. */
  CG_WANFA_TUIJIAN_QUERY(session, { roleSystemID }) {
    const feature = tableFor(session).find(({ id }) => id === roleSystemID);
    if (feature) session.push('GC_WANFA_TUIJIAN_QUERY', { lv: !feature.isOpen ? feature.lv : 0 });
  },
};
