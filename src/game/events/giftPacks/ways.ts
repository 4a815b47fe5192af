/*
 * Maps two panel names to functions that open them by number.
 */
import { PanelManager } from '../../../ui';

export default {
  TimeChargePanel: () => PanelManager.open(4010),
  FestivalGiftPanel: () => PanelManager.open(3765),
};
