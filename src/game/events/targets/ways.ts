/*
 * Opens the target pages by class name, each at one of the panels it serves.
 */
import { PanelManager } from '../../../ui';
import { eventPage } from '../ways';

export default {
  ArriveGiftPanel: eventPage(110, 3084),
  KFArriveGiftPanel: eventPage(110, 405),
  AbsHeroUpgradePanel: eventPage(110, 121),
  SGdabiaoPanel: eventPage(110, 298),
  FestivalDabiaoPanel: () => PanelManager.open(3762),
};
