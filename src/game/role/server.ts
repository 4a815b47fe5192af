import type { Answers } from '../../../server';
import { Player } from '../login/server';
import { tableFor } from '../roleSystem/server';

export const answers: Answers = {
  /** When a feature opens; a condition that is met counts no more. */
  CG_WANFA_TUIJIAN_QUERY(session, { roleSystemID }) {
    const player = session.state(Player);
    const feature = tableFor(player).find(({ id }) => id === roleSystemID);
    if (feature) session.push('GC_WANFA_TUIJIAN_QUERY', { lv: player.attrs.LEVEL! < feature.lv ? feature.lv : 0 });
  },
};
