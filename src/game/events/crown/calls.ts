import type { Handlers } from '../../../net';

type Told = Handlers['KfExtActHandler'];
type Entry = Pick<Told, 'GC_KFEXTACT_QUERY'>;

declare global {
  interface Features {
    /** Counts down to the start of the crown. */
    KFCrownADPrePanel: Entry;
    /** The first page of the crown while it runs. */
    KFCrownADFightPanel: Entry;
  }
}
