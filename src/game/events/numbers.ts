import { PanelDefine } from '../../ui/PanelDefine';

/** The numbers of pages for which the game has none. Lists of events name them. */
export const ownPages = {
  spendingTargets: PanelDefine.PANEL_ID_8070,
  welfareTargets: PanelDefine.PANEL_ID_8071,
  blessingCard: PanelDefine.PANEL_ID_8072,
  mergeSeal: PanelDefine.PANEL_ID_8073,
};
