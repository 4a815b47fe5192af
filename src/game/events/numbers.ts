import { PanelDefine } from '../../ui/PanelDefine';

/** The screens that hold most events. */
export const TIMED = 110;
/** Where the plays are. */
export const FAIR = 501;
export const FESTIVAL = 3760;

/** Pages that the game's server has no number for. The lists of events name them by these of our own. */
export const ownPages = {
  spendingTargets: PanelDefine.PANEL_ID_8070,
  welfareTargets: PanelDefine.PANEL_ID_8071,
  blessingCard: PanelDefine.PANEL_ID_8072,
  mergeSeal: PanelDefine.PANEL_ID_8073,
  eggs: PanelDefine.PANEL_ID_8080,
  fireworks: PanelDefine.PANEL_ID_8081,
  flowers: PanelDefine.PANEL_ID_8082,
  wealthPrayer: PanelDefine.PANEL_ID_8083,
  wealthTasks: PanelDefine.PANEL_ID_8084,
  heroRanking: PanelDefine.PANEL_ID_8085,
  packRanking: PanelDefine.PANEL_ID_8086,
  crown: PanelDefine.PANEL_ID_8095,
  totalTopups: PanelDefine.PANEL_ID_8096,
  customGifts: PanelDefine.PANEL_ID_8097,
};
