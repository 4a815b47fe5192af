/*
 * Opens the top-up page by panel number, daily or total.
 */
import { PanelManager } from '../../../ui';

export default {
  ChargeActPanel: () => PanelManager.open(294),
  'ChargeActPanel:total': () => PanelManager.open(8096),
};
