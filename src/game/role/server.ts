import type { Answers } from '../../../server';
import { tableFor } from '../roleSystem/server';

export const answers: Answers = {
  /** When a feature opens; a condition that is met counts no more. */
  CG_WANFA_TUIJIAN_QUERY(session, { roleSystemID }) {
    const feature = tableFor(session).find(({ id }) => id === roleSystemID);
    if (feature) session.push('GC_WANFA_TUIJIAN_QUERY', { lv: !feature.isOpen ? feature.lv : 0 });
  },
};
