/*
 * Receives the crown's messages from the server and passes each to the screen it concerns. The
 * state, the event type or the board type decides which one that is. Screens reached through
 * `features` are skipped if they aren't there.
 */
import { type Handlers, handle } from '../../../net';
import { features } from '../../features';
import { RoleSystemData } from '../../roleSystem/RoleSystemData';
import { KFCrownADFightPanel, KFCrownADPrePanel } from './KFCrownADPanels';
import { KFCrownBoardPanel, KFCrownTopupBoardPanel } from './KFCrownBoardPanel';
import { KFCrownRewardInDialog, KFCrownTopupBoardInDialog } from './KFCrownRewardInDialog';

const TOWER = 4;
const TOP_UPS = 1;
const BEFORE = 1;

export const KfExtActHandler = {
  GC_KFEXTACT_STATE_QUERY(actType) {
    RoleSystemData.GC_KFEXTACT_STATE_QUERY(actType);
    features.MainPanel?.GC_KFEXTACT_STATE_QUERY(actType);
  },

  GC_KFEXTACT_QUERY(...told) {
    const [, , , state] = told;
    // Only state 1 leads to the countdown before the start; any other state goes to the page of
    // the running crown.
    const screen = state === BEFORE ? KFCrownADPrePanel : KFCrownADFightPanel;
    screen.instance.GC_KFEXTACT_QUERY(...told);
  },

  GC_KFEXTACT_BOARD_QUERY(...told) {
    const [type, actType, ...board] = told;
    // The tower is tested first, whatever the board type. Its panel gets the whole message, while
    // the crown's pages get it without `actType`.
    if (actType === TOWER) features.FLChargePanel?.GC_KFEXTACT_BOARD_QUERY(...told);
    else (type === TOP_UPS ? KFCrownTopupBoardPanel : KFCrownBoardPanel).instance.GC_KFEXTACT_BOARD_QUERY(type, ...board);
  },

  GC_KFEXTACT_BOARD_RANK_QUERY(type, actType, list) {
    if (actType === TOWER) features.FLChargePanel?.GC_KFEXTACT_BOARD_RANK_QUERY(list);
    else if (type === TOP_UPS) KFCrownTopupBoardInDialog.instance.GC_KFEXTACT_BOARD_RANK_QUERY(list);
    else KFCrownRewardInDialog.instance.GC_KFEXTACT_BOARD_RANK_QUERY(actType, list);
  },
} satisfies Handlers['KfExtActHandler'];

handle('KfExtActHandler', KfExtActHandler);
