import type { Answers } from '../../../server';

export const answers: Answers = {
  CG_JIESHI_ENTER_QUERY: session => session.push('GC_JIESHI_ENTER_QUERY', { paiFangOpen: 1 }),
};
