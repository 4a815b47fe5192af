/*
 * Hands the server's messages about copies to the panels that keep their state. The bought count
 * goes to CopyDailyPanel and not to the dialog that ordered it, since the count is shown there and
 * that panel closes the dialog. Importing it is enough to register the handlers.
 */
import { type Handlers, handle } from '../../net';
import { CopyBuyPanel } from './CopyBuyPanel';
import { CopyDailyPanel } from './CopyDailyPanel';
import { CopyDoor } from './CopyDoor';

export const CopyHandler = {
  GC_COPY_LIST_QUERY: list => CopyDoor.instance.GC_COPY_LIST_QUERY(list),
  GC_COPY_CHALLENGE_QUERY: (...state) => CopyDailyPanel.instance.GC_COPY_CHALLENGE_QUERY(...state),
  GC_COPY_CHALLENGE_SAODANG: (...sweep) => CopyDailyPanel.instance.GC_COPY_CHALLENGE_SAODANG(...sweep),
  GC_COPY_CHALLENGE_RED: (type, isRed) => CopyDailyPanel.instance.GC_COPY_CHALLENGE_RED(type, isRed),
  GC_COPY_BUY_CHALLENGE_QUERY: (...terms) => CopyBuyPanel.instance.GC_COPY_BUY_CHALLENGE_QUERY(...terms),
  GC_COPY_BUY_CHALLENGE_CNT: (...counts) => CopyDailyPanel.instance.GC_COPY_BUY_CHALLENGE_CNT(...counts),
} satisfies Partial<Handlers['CopyHandler']>;

handle('CopyHandler', CopyHandler);
