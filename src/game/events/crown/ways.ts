/*
 * Maps the names of the crown's panels to functions that bring them up, mostly by way of the hub.
 */
import { Msg } from '../../../net';
import { opened, type Panel } from '../../../ui';
import { KFCrownADFightPanel, KFCrownADPrePanel } from './KFCrownADPanels';
import { KFCrownBoardPanel, KFCrownTopupBoardPanel } from './KFCrownBoardPanel';
import { KFCrownEnterPanel } from './KFCrownEnterPanel';
import { KFCrownTopupBoardInDialog } from './KFCrownRewardInDialog';

const hub = KFCrownEnterPanel.instance;

/**
 * The first page has to be up before a tab is chosen, so the two steps are awaited in turn.
 */
const board = (panel: Panel, tab: number) => async () => {
  await opened(KFCrownADFightPanel.instance, () => hub.openAnew());
  await opened(panel, () => {
    hub.ui.list.selectedIndex = tab;
  });
};

export default {
  KFCrownEnterPanel: () => hub.openAnew(),
  KFCrownADFightPanel: () => opened(KFCrownADFightPanel.instance, () => hub.openAnew()),
  // Hands the panel an answer directly instead of asking the server: state 1 with 3600 seconds, an
  // hour, to go.
  KFCrownADPrePanel: () => KFCrownADPrePanel.instance.GC_KFEXTACT_QUERY(1, 0, 46, 1, '周一3点至周日午夜', 3600, []),
  KFCrownBoardPanel: board(KFCrownBoardPanel.instance, 1),
  KFCrownTopupBoardPanel: board(KFCrownTopupBoardPanel.instance, 2),
  KFCrownTopupBoardInDialog: () => {
    // Else the server tells of the event that was opened last.
    Msg.CG_KFEXTACT_QUERY();
    KFCrownTopupBoardInDialog.instance.show();
  },
};
