import { askOnce, Msg } from '../../net';

/** A second tap would already be about the next task, and lead to where that is done. */
export const claimTask = (): boolean => askOnce('GC_MAINTASK_QUERY', Msg.CG_MAINTASK_GET);
