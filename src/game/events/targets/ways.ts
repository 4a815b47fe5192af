import { PanelManager } from '../../../ui';
import { eventPage } from '../ways';

export default {
  AbsHeroUpgradePanel: eventPage(110, 121),
  FestivalDabiaoPanel: () => PanelManager.open(3762),
};
