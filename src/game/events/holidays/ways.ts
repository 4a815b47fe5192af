/*
 * Maps page names to the functions that open them.
 */
import { Msg } from '../../../net';
import { opened, PanelManager } from '../../../ui';
import { eventPage } from '../ways';
import { ChristmasNewPanel } from './ChristmasNewPanel';

export default {
  ChristmasNewPanel: eventPage(110, 5001),
  NewYearPanel: () => PanelManager.open(5051),
  // The query needs the actID of the event page, so that page must be open before it is sent. The
  // server's answer then opens the preview.
  ChristmasNewRewardPanel: async () => {
    await eventPage(110, 5001)();
    await opened(ChristmasNewPanel.instance);
    Msg.CG_HOLIDAY_REWARD_QUERY(ChristmasNewPanel.instance.actID);
  },
};
