/*
 * Gives for each panel name a function that opens its number.
 */
import { PanelManager } from '../../../ui';

const page = (panelID: number) => () => PanelManager.open(panelID);

export default {
  ZvMainPanel: page(260),
  ZvOrcPanel: page(261),
  WxToH5Panel: page(8100),
};
