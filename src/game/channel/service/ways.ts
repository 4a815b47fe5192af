/*
 * Maps three panel names to functions, so that a panel is opened or queried only when called.
 */
import { PanelManager } from '../../../ui';
import { PlatKFPanel } from './PlatKFPanel';
import { VipServicePanel } from './VipServicePanel';

export default {
  PlatKFPanel: () => PlatKFPanel.instance.GC_SUPER_VIP('2'),
  ZvVipServicePanel: () => PanelManager.open(8101),
  VipServicePanel: () => VipServicePanel.instance.GC_CASSOVINE_VIPQQ_QUERY(1000, 648),
};
