/*
 * Opens the panels 3068 and 195 under the names of their pages.
 */
import { PanelManager } from '../../../ui';

export default {
  WonderfulGiftPanel: () => PanelManager.open(3068),
  WorkGiftPanel: () => PanelManager.open(195),
};
