import type { Answers } from '../../../server';
import { spirits } from '../../../server/world/spirits';

export const answers: Answers = {
  CG_QILING_BOOK: session => session.push('GC_QILING_BOOK', { list: spirits, isFirst: 1 }),
};
