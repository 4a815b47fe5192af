/*
 * Opens the three fund pages by their panel numbers.
 */
import { PanelManager } from '../../../ui';

export default {
  FundPanel: () => PanelManager.open(8066),
  'FundPanel:heroes': () => PanelManager.open(8067),
  GodFundPanel: () => PanelManager.open(171),
};
