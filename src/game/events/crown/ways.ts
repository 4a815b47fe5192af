import { Msg } from '../../../net';
import { KFCrownTopupBoardPanel } from './KFCrownBoardPanel';
import { KFCrownTopupBoardInDialog } from './KFCrownRewardInDialog';

export default {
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
