import type { Answers } from '../../../server';

export const answers: Answers = {
  /** The memorial gate is a festival that has not begun. */
  CG_JIESHI_ENTER_QUERY: session => session.push('GC_JIESHI_ENTER_QUERY', { paiFangOpen: 0 }),
};
