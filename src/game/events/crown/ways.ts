import { Msg } from '../../../net';
import { opened } from '../../../ui';
import { KFCrownADFightPanel, KFCrownADPrePanel } from './KFCrownADPanels';
import { KFCrownTopupBoardPanel } from './KFCrownBoardPanel';
import { KFCrownEnterPanel } from './KFCrownEnterPanel';
import { KFCrownTopupBoardInDialog } from './KFCrownRewardInDialog';

export default {
  KFCrownEnterPanel: () => KFCrownEnterPanel.instance.open(),
  KFCrownADFightPanel: async () => {
    KFCrownEnterPanel.instance.open();
    await opened(KFCrownADFightPanel.instance);
  },
  KFCrownADPrePanel: () => KFCrownADPrePanel.instance.GC_KFEXTACT_QUERY(1, 0, 46, 1, '周一3点至周日午夜', 3600, []),
  KFCrownTopupBoardPanel: () => {
    // Else the server tells of the event that was opened last.
    Msg.CG_KFEXTACT_QUERY();
    KFCrownTopupBoardPanel.instance.open();
  },
  KFCrownTopupBoardInDialog: () => {
    Msg.CG_KFEXTACT_QUERY();
    KFCrownTopupBoardInDialog.instance.show();
  },
};
