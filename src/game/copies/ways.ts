/*
 * Brings each of the copy panels onto the screen and waits for it, the daily one by its type.
 */
import { Msg } from '../../net';
import { opened } from '../../ui';
import { CopyBuyPanel } from './CopyBuyPanel';
import { CopyDailyPanel } from './CopyDailyPanel';
import { CopyDoor } from './CopyDoor';

const daily = async (type: number): Promise<void> => {
  CopyDailyPanel.instance.show(type);
  await opened(CopyDailyPanel.instance, () => {});
};

export default {
  CopyDoor: async () => {
    CopyDoor.instance.show();
    await opened(CopyDoor.instance, () => {});
  },
  CopyDailyPanel: () => daily(CopyDailyPanel.TYPE1),
  'CopyDailyPanel:tallies': () => daily(4),
  CopyBuyPanel: async () => {
    // The buying panel isn't shown by a call of its own: it follows from the query, asked for the
    // same type as the daily panel beneath.
    await daily(CopyDailyPanel.TYPE2);
    Msg.CG_COPY_BUY_CHALLENGE_QUERY(CopyDailyPanel.TYPE2);
    await opened(CopyBuyPanel.instance, () => {});
  },
};
