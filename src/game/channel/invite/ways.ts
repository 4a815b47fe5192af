/*
 * Maps each name to a function that opens one panel by its number. Nothing opens until that
 * function is called.
 */
import { PanelManager } from '../../../ui';

const page = (panelID: number) => () => PanelManager.open(panelID);

export default {
  WxSharePanel: page(147),
  FirstSharePage: page(148),
  InvitePage: page(149),
  InviteBoardPage: page(150),
  GroupSharePage: page(151),
};
